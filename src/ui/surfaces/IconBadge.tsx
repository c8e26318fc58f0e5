import { colorOf, type KitColor } from '#ui/colors.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './badges.module.css'

interface IconBadgeProps {
  icon: IconDrawing
  size?: number
  color?: KitColor
  /** A plain one, in place of the accent's gradient and edge. */
  background?: KitColor
}

export function IconBadge({ icon, size = 48, color = 'readable-accent', background }: IconBadgeProps) {
  const plain = background && { background: colorOf(background), borderColor: 'transparent' }
  return (
    <span aria-hidden className={styles.icon} style={{ '--size': `${size}px`, ...plain }}>
      <Icon icon={icon} size={size / 2} color={color} />
    </span>
  )
}
