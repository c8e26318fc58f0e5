import type { IconDrawing } from '#ui/icons.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './FeatureStrip.module.css'

interface Feature {
  icon: IconDrawing
  caption: string
}

export function FeatureStrip({ items }: { items: readonly Feature[] }) {
  return (
    <ul className={styles.strip}>
      {items.map(({ icon, caption }) => (
        <li key={caption} className={styles.cell}>
          <IconBadge icon={icon} size={46} />
          <Text type="body-3" lineHeight={1.5} color="text" className={styles.caption}>
            {caption}
          </Text>
        </li>
      ))}
    </ul>
  )
}
