import type { KitColor } from '#ui/colors.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './IconLine.module.css'
import { Text, type TextProps } from './Text.tsx'

interface IconLineProps extends Omit<TextProps, 'lines' | 'inline' | 'className'> {
  iconSize?: number
  icon: IconDrawing
  iconColor?: KitColor
}

/** A small fact on one line, with an icon that says what it is. */
export function IconLine({
  icon,
  iconSize = 14,
  iconColor = 'readable-accent',
  type = 'body-3',
  ...text
}: IconLineProps) {
  return (
    <div className={styles.line}>
      <Icon icon={icon} size={iconSize} color={iconColor} />
      <Text {...text} type={type} lines={1} />
    </div>
  )
}
