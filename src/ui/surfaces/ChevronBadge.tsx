import { ForwardIcon, Icon } from '#ui/icons.tsx'
import styles from './badges.module.css'

/** The round mark at the end of a tile that leads on. */
export function ChevronBadge({ size = 34 }: { size?: number }) {
  return (
    <span aria-hidden className={styles.chevron} style={{ '--size': `${size}px` }}>
      <Icon icon={ForwardIcon} size={size / 2} />
    </span>
  )
}
