import { Text } from '#ui/text/Text.tsx'
import styles from './playstation.module.css'

interface PsBadgeProps {
  label: string
  /** As CSS writes it; the badge is dark in both themes. */
  color?: string
  dot?: boolean
}

/** A short fact on a game's picture. */
export function PsBadge({ label, color = 'white', dot = false }: PsBadgeProps) {
  return (
    <span className={styles.badge} style={{ color }}>
      {dot && <span className={styles.dot} />}
      <Text type="label-3" weight={800} color="inherit" lines={1}>
        {label}
      </Text>
    </span>
  )
}
