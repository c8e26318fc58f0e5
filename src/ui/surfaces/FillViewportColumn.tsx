import type { ReactNode } from 'react'
import { type Padding, paddingStyle } from '#ui/layout/spacing.ts'
import styles from './FillViewportColumn.module.css'

interface FillViewportColumnProps {
  children: ReactNode
  padding?: Padding
  'data-testid'?: string
}

/** Scrolls what is taller than the screen and centres what is shorter. */
export function FillViewportColumn({ children, padding, 'data-testid': testId }: FillViewportColumnProps) {
  return (
    <div className={styles.viewport} data-testid={testId}>
      <div className={styles.column} style={paddingStyle(padding)}>
        {children}
      </div>
    </div>
  )
}
