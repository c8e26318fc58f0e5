import type { ReactNode } from 'react'
import styles from './CountBadge.module.css'

/** Puts a count on the corner of an icon, if there is anything to count. */
export function CountBadge({ count, children }: { count: number; children: ReactNode }) {
  if (count < 1) return children
  return (
    <span className={styles.badged}>
      {children}
      <span className={styles.count}>
        <bdi dir="ltr">{count > 99 ? '99+' : count}</bdi>
      </span>
    </span>
  )
}
