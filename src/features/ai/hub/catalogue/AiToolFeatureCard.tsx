import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiFeatureEntry } from '../tools/ai-feature-entry.ts'
import { aiFeatureArtKey, aiFeatureBlurb } from '../tools/known-tools.ts'
import { AiEntryCard } from './AiEntryCard.tsx'

/** A featured tool above the others. */
export function AiToolFeatureCard({ entry }: { entry: AiFeatureEntry }) {
  const art = aiFeatureArtKey(entry)
  return (
    <AiEntryCard entry={entry} glow={0.8}>
      <Row gap={8}>
        <Column grow gap={4}>
          <Text type="heading-5" weight={900} lines={2}>
            {entry.title}
          </Text>
          <Text type="body-3" lines={3}>
            {aiFeatureBlurb(entry)}
          </Text>
          <ChevronBadge size={32} />
        </Column>
        {art && <ArtImage artKey={art} size={110} />}
      </Row>
    </AiEntryCard>
  )
}
