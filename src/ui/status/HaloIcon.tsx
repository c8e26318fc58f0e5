import { colorOf, type KitColor } from '#ui/colors.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './HaloIcon.module.css'

interface HaloIconProps {
  icon: IconDrawing
  size?: number
  iconSize?: number
  /** A colour of its own, for what went wrong; otherwise the accent, shining around the disc too. */
  tone?: KitColor
  /** Shines more, where it is all there is to see. */
  bright?: boolean
}

/** The large icon of views that stand in place of content. */
export function HaloIcon({ icon, size = 84, iconSize = 36, tone, bright = false }: HaloIconProps) {
  const light = tone ? '' : bright ? styles.bright : styles.shining
  const style = { '--size': `${size}px`, '--tone': colorOf(tone ?? 'accent') }
  return (
    <span aria-hidden className={`${styles.disc} ${light}`} style={style}>
      <Icon icon={icon} size={iconSize} color={tone ?? 'readable-accent'} thin />
    </span>
  )
}
