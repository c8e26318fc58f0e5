import { colorOf, type KitColor } from '#ui/colors.ts'
import styles from './Spinner.module.css'

interface SpinnerProps {
  size?: number
  stroke?: number
  color?: KitColor
}

export function Spinner({ size = 24, stroke = 2.5, color = 'accent' }: SpinnerProps) {
  const radius = (size - stroke) / 2
  return (
    <svg aria-hidden width={size} height={size} className={styles.spinner} style={{ color: colorOf(color) }}>
      <circle cx={size / 2} cy={size / 2} r={radius} strokeWidth={stroke} pathLength={100} />
    </svg>
  )
}
