import { FormulaView } from '#ui/text/FormulaView.tsx'
import styles from './markdown.module.css'

/** A formula on lines of its own; one that is still arriving shows as it is written. */
export function MathBlockView({ tex, closed }: { tex: string; closed: boolean }) {
  if (!closed || !tex) {
    return (
      <div dir="ltr" className={styles.openFormula}>
        {tex}
      </div>
    )
  }
  return (
    <div dir="ltr" className={styles.formula}>
      <FormulaView tex={tex} display />
    </div>
  )
}
