/*
 * Draws a translation as pairs, each source segment above its target, with a divider before every
 * pair but the first. It keeps no state and takes both directions ready-made from its caller. The
 * `data-selectable` marks tell the selection bar which side the selected words are from.
 */
import { Fragment } from 'react'
import { formatPlaybackClock } from '#ui/format/clock.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { TranslationSegment } from './translation-result.ts'

type Direction = 'rtl' | 'ltr' | undefined

interface BilingualSegmentsViewProps {
  segments: readonly TranslationSegment[]
  /**
   * Also used for a target that equals its source: such a segment was left as it stood, so the
   * target language's direction would not suit it.
   */
  sourceDirection: Direction
  targetDirection: Direction
}

/** Each sentence above its translation. */
export function BilingualSegmentsView({ segments, sourceDirection, targetDirection }: BilingualSegmentsViewProps) {
  // Times are tested against null, so a segment starting at 0 ms still shows its clock. A null
  // `endMs` becomes false and is filtered out before joining: start 0 with no end gives one time
  // and no dash, while two times are joined by a dash.
  return (
    <Column gap={12} data-testid="translation-bilingual-view">
      {segments.map(({ source, target, startMs, endMs }, index) => (
        <Fragment key={index}>
          {index > 0 && <Divider />}
          <Column gap={4}>
            {startMs !== null && (
              <Text type="body-3" color="text-muted" dir="ltr" tabular>
                {[startMs, endMs]
                  .map((at) => at !== null && formatPlaybackClock(at))
                  .filter(Boolean)
                  .join('–')}
              </Text>
            )}
            <Text color="text-secondary" lineHeight={1.7} dir={sourceDirection} data-selectable="source">
              {source}
            </Text>
            <Text
              type="body-1"
              lineHeight={1.8}
              dir={target === source ? sourceDirection : targetDirection}
              data-selectable="translation"
            >
              {target}
            </Text>
          </Column>
        </Fragment>
      ))}
    </Column>
  )
}
