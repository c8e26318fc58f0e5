import { Text } from '#ui/text/Text.tsx'
import styles from './NumberBadge.module.css'

/** The place of something in its order. */
export function NumberBadge({ number, muted = false }: { number: number; muted?: boolean }) {
  return (
    <span className={`${styles.badge} ${muted ? styles.muted : ''}`}>
      <Text type="label-2" color="inherit" tabular>
        {number}
      </Text>
    </span>
  )
}
