import { wrapLtrRuns } from '#core/ltr-runs.ts'
import styles from './slide.module.css'

/** Between Persian words the sign would change sides: "-20" must not read "20-". */
const signedNumber = /^[-+−][\d۰-۹.,٫٬]+ ?[%٪]?$/

interface CutTextProps {
  className?: string
  /** What is longer ends in an ellipsis. */
  lines: number
  children: string
}

/** A text on a slide. */
export function CutText({ className = '', lines, children: text }: CutTextProps) {
  return (
    <div className={`${styles.cut} ${className}`} style={{ WebkitLineClamp: lines }}>
      {signedNumber.test(text.trim()) ? `\u2066${text.trim()}\u2069` : wrapLtrRuns(text)}
    </div>
  )
}
