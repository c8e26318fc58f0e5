import { colorOf, type KitColor } from '#ui/colors.ts'
import styles from './LevelBars.module.css'

interface LevelBarsProps {
  /** Dancing, as long as somebody speaks. */
  isActive: boolean
  count: number
  color?: KitColor
}

/** A row of bars that stands for a voice. */
export function LevelBars({ isActive, count, color = 'readable-accent' }: LevelBarsProps) {
  const middle = (count - 1) / 2
  return (
    <span aria-hidden className={styles.bars} data-active={isActive} style={{ color: colorOf(color) }}>
      {Array.from({ length: count }, (_, i) => {
        const weight = 1 - (0.7 * Math.abs(i - middle)) / (middle + 1)
        return <span key={i} className={styles.bar} style={{ '--weight': weight, '--place': i }} />
      })}
    </span>
  )
}
