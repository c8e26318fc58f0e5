import { colorOf, type KitColor } from '#ui/colors.ts'
import styles from './decorations.module.css'

/** The outline of an area that takes files; lies over the positioned box around it. */
export function DashedBorder({ color = 'accent' }: { color?: KitColor }) {
  return (
    <svg aria-hidden className={styles.dashes} style={{ stroke: colorOf(color) }}>
      <rect width="100%" height="100%" rx={18} />
    </svg>
  )
}
