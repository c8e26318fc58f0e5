import katex from 'katex'
import 'katex/dist/katex.min.css'
import styles from './FormulaView.module.css'

interface FormulaViewProps {
  tex: string
  /** In the large form, for a formula that stands by itself. */
  display?: boolean
}

/** A typeset formula; one that can't be read shows as it was written. */
export function FormulaView({ tex, display = false }: FormulaViewProps) {
  const markup = typeset(tex, display)
  if (markup === null) {
    return (
      <code dir="ltr" className={styles.source}>
        {tex}
      </code>
    )
  }
  return (
    <span
      role="math"
      aria-label={tex}
      dir="ltr"
      className={`${styles.formula} ${display ? styles.display : ''}`}
      // KaTeX escapes all text, and without trust it makes no links.
      dangerouslySetInnerHTML={{ __html: markup }}
    />
  )
}

function typeset(tex: string, displayMode: boolean): string | null {
  try {
    // The size stops a formula from covering the page; letters of any script are welcome.
    return katex.renderToString(tex, { displayMode, output: 'html', trust: false, maxSize: 10, strict: 'ignore' })
  } catch {
    return null
  }
}
