import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiFeatureEntry } from '../tools/ai-feature-entry.ts'
import { aiFeatureArtKey, aiFeatureBlurb } from '../tools/known-tools.ts'
import { AiEntryCard } from './AiEntryCard.tsx'
import styles from './HomeAiTools.module.css'

// The AI tools on home, from the largest card to the smallest.

interface CardProps {
  entry: AiFeatureEntry
}

export function AiToolHeroCard({ entry }: CardProps) {
  const art = aiFeatureArtKey(entry)
  return (
    <AiEntryCard entry={entry} glow={1} padding={16}>
      <Row gap={8} style={{ minBlockSize: 168 }}>
        <Column grow gap={12}>
          <IconBadge icon={entry.icon} size={46} />
          <Column gap={4}>
            <Text type="heading-4" weight={900}>
              {entry.title}
            </Text>
            <Text type="body-3" lineHeight={1.6}>
              {aiFeatureBlurb(entry)}
            </Text>
          </Column>
          <ChevronBadge size={40} />
        </Column>
        {art && <ArtImage artKey={art} size={148} />}
      </Row>
    </AiEntryCard>
  )
}

export function AiToolCard({ entry }: CardProps) {
  const art = aiFeatureArtKey(entry)
  return (
    <AiEntryCard entry={entry}>
      <div className={styles.card}>
        <div className={styles.art}>
          {art ? <ArtImage artKey={art} size={96} /> : <IconBadge icon={entry.icon} size={56} />}
        </div>
        <Text type="heading-5" weight={900} align="center">
          {entry.title}
        </Text>
        <Text type="body-3" lineHeight={1.55} align="center">
          {aiFeatureBlurb(entry)}
        </Text>
        <div className={styles.onward}>
          <ChevronBadge size={36} />
        </div>
      </div>
    </AiEntryCard>
  )
}

export function AiToolWideCard({ entry }: CardProps) {
  const art = aiFeatureArtKey(entry)
  return (
    <AiEntryCard entry={entry} glow={0.35}>
      <Row gap={8}>
        <Column grow gap={4} padding={{ start: 8 }}>
          <Text type="heading-5" weight={900}>
            {entry.title}
          </Text>
          <Text type="body-3" lineHeight={1.55}>
            {aiFeatureBlurb(entry)}
          </Text>
        </Column>
        {art && <ArtImage artKey={art} size={104} />}
        <ChevronBadge size={36} />
      </Row>
    </AiEntryCard>
  )
}
