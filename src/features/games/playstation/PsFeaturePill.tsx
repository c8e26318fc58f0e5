/*
 * Shows a short promise or feature as a label next to an icon in a round disc.
 */
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './playstation.module.css'

/**
 * The disc class is shared, and each user sets the size inline: 28 here, 30 on the game card, 34
 * in the step header.
 */
export function PsFeaturePill({ icon, label }: { icon: IconDrawing; label: string }) {
  return (
    <span className={styles.feature}>
      <span className={styles.disc} style={{ inlineSize: 28, blockSize: 28 }}>
        <Icon icon={icon} size={15} color="readable-accent" />
      </span>
      <Text type="label-3" weight={700} color="text">
        {label}
      </Text>
    </span>
  )
}
