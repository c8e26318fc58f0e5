/*
 * Draws a small label over a product; an instant one gets a bolt and the accent colour, any other
 * one plain secondary text.
 */
import { BoltIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ProductTile.module.css'

export function ProductTileBadge({ text, instant }: { text: string; instant: boolean }) {
  return (
    <span className={styles.badge}>
      {instant && <Icon icon={BoltIcon} size={10} color="accent" />}
      <Text type="label-3" lines={1} color={instant ? 'accent' : 'text-secondary'} className={styles.badgeText}>
        {text}
      </Text>
    </span>
  )
}
