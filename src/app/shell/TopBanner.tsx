import { type ReactNode, useState } from 'react'
import styles from './TopBanner.module.css'

interface TopBannerProps {
  isOpen: boolean
  banner: ReactNode
  children: ReactNode
}

/** Slides a banner in at the top; what is below makes room. */
export function TopBanner({ isOpen, banner, children }: TopBannerProps) {
  // Once drawn it stays, to slide out.
  const [wasOpen, setWasOpen] = useState(isOpen)
  if (isOpen && !wasOpen) setWasOpen(true)
  return (
    <div className={styles.frame}>
      <div className={styles.slot} data-open={isOpen}>
        <div className={styles.clip}>
          <div className={styles.banner}>{wasOpen && banner}</div>
        </div>
      </div>
      <div className={styles.below}>{children}</div>
    </div>
  )
}
