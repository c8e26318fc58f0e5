import type { CSSProperties } from 'react'
import { colorOf, type KitColor } from '../colors.ts'
import { Icon, type IconDrawing } from '../icons.tsx'
import styles from './HaloIcon.module.css'

interface HaloIconProps {
  icon: IconDrawing
  size?: number
  iconSize?: number
  /** A colour of its own, for what went wrong; otherwise the accent, shining around the disc too. */
  tone?: KitColor
}

/** The large icon of views that stand in place of content. */
export function HaloIcon({ icon, size = 84, iconSize = 36, tone }: HaloIconProps) {
  const style = { '--size': `${size}px`, '--tone': tone && colorOf(tone) } as CSSProperties
  return (
    <span aria-hidden className={`${styles.disc} ${tone ? '' : styles.shining}`} style={style}>
      <Icon icon={icon} size={iconSize} color={tone ?? 'readable-accent'} thin />
    </span>
  )
}
