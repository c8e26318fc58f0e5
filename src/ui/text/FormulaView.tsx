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

const longestFormula = 8000
const definition = /\\(?:[egx]?def|let|futurelet|(?:new|renew|provide)command)(?![A-Za-z])/
/** In letters. A short formula that repeats what it defines could else grow until the phone stands still. */
const mostGrowth = 20_000

function typeset(tex: string, displayMode: boolean): string | null {
  if (tex.length > longestFormula) return null
  try {
    return katex.renderToString(tex, {
      displayMode,
      output: 'html',
      trust: false,
      // Stops a formula from covering the page.
      maxSize: 10,
      ...(definition.test(tex) && { maxExpand: Math.floor(mostGrowth / tex.length) }),
      // Letters of any script are welcome.
      strict: 'ignore',
    })
  } catch {
    return null
  }
}
