import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiFeatureEntry } from '../tools/ai-feature-entry.ts'
import styles from './AiToolGrid.module.css'

const columns = columnsFrom([[601, 4]], 3)

export function AiToolGrid({ entries }: { entries: readonly AiFeatureEntry[] }) {
  return (
    <EqualColumns columns={columns} gap={8}>
      {entries.map((entry) => (
        <AiToolTile key={entry.key} entry={entry} />
      ))}
    </EqualColumns>
  )
}

function AiToolTile({ entry }: { entry: AiFeatureEntry }) {
  const navigator = useNavigator()
  const { title, description, icon, route } = entry
  return (
    <AppCard
      radius="var(--radius-tile)"
      padding={12}
      label={description ? `${title}، ${description}` : title}
      onPress={opening(navigator, route)}
    >
      <div className={styles.tile}>
        <IconBadge icon={icon} size={40} />
        <Text type="heading-6" align="center" lines={2} lineHeight={1.5}>
          {title}
        </Text>
      </div>
    </AppCard>
  )
}
