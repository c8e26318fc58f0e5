import type { ReactNode } from 'react'
import styles from './FullBleedBuilder.module.css'

interface FullBleedBuilderProps {
  /** Added at both sides, such as the page's own padding. */
  extraInset?: number
  /** Gets the CSS length to put before the first and after the last item. */
  children: (sidePadding: string) => ReactNode
}

/** Lets a strip that scrolls sideways reach both screen edges while its items line up with the column around it. */
export function FullBleedBuilder({ extraInset = 0, children }: FullBleedBuilderProps) {
  return (
    <div className={styles.column}>
      <div className={styles.strip}>{children(`calc(var(--bleed) + ${extraInset}px)`)}</div>
    </div>
  )
}
