import { clamp } from '#core/clamp.ts'
import { colorOf, type KitColor } from '#ui/colors.ts'
import styles from './ProgressBar.module.css'

interface ProgressBarProps {
  /** What goes on, for screen readers. */
  label: string
  /** The part that is done, from 0 to 1; without it the bar only shows that something goes on. */
  share?: number
  height?: number
  track?: KitColor
}

export function ProgressBar({ label, share, height = 6, track = 'sunken' }: ProgressBarProps) {
  const done = share === undefined ? undefined : clamp(share, 0, 1)
  return (
    <div
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={done === undefined ? undefined : Math.round(done * 100)}
      className={styles.track}
      style={{ blockSize: height, background: colorOf(track) }}
    >
      <div
        className={done === undefined ? styles.moving : styles.done}
        style={done === undefined ? undefined : { inlineSize: `${done * 100}%` }}
      />
    </div>
  )
}
