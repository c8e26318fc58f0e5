import { colorOf, type KitColor } from '#ui/colors.ts'
import styles from './decorations.module.css'

/** A soft round light. */
export function GlowDot({ size, color = 'accent' }: { size: number; color?: KitColor }) {
  const style = { '--color': colorOf(color), inlineSize: size, blockSize: size }
  return <span aria-hidden className={styles.dot} style={style} />
}
