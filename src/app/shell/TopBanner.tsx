import type { ReactNode } from 'react'
import styles from './TopBanner.module.css'

interface TopBannerProps {
  isOpen: boolean
  banner: ReactNode
  children: ReactNode
}

/** Slides a banner in at the top; what is below makes room. */
export function TopBanner({ isOpen, banner, children }: TopBannerProps) {
  return (
    <div className={styles.frame}>
      <div className={styles.slot} data-open={isOpen}>
        <div className={styles.clip}>
          <div className={styles.banner}>{banner}</div>
        </div>
      </div>
      <div className={styles.below}>{children}</div>
    </div>
  )
}
