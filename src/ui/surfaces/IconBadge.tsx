import type { CSSProperties } from 'react'
import { Icon, type IconDrawing } from '../icons.tsx'
import styles from './badges.module.css'

export function IconBadge({ icon, size = 48 }: { icon: IconDrawing; size?: number }) {
  return (
    <span aria-hidden className={styles.icon} style={{ '--size': `${size}px` } as CSSProperties}>
      <Icon icon={icon} size={size / 2} color="readable-accent" />
    </span>
  )
}
