import { isolateSignedNumbers } from './signed-numbers.ts'
import styles from './slide.module.css'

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
      {isolateSignedNumbers(text)}
    </div>
  )
}
