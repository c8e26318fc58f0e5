/*
 * Shows the review held in the editor's state, quality checks first and then a line for each
 * notice, and scrolls to it when it arrives. Until there is a review it renders nothing.
 */
import { useEffect, useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import type { EditorViewProps } from './editor-view.ts'
import { QualityChecks } from './QualityChecks.tsx'

/** What the AI has to say of each section, once it was asked. */
export function ReviewResult({ state }: EditorViewProps) {
  const copyText = useCopyText()
  const { review } = useNotifierState(state)
  const card = useRef<HTMLDivElement>(null)
  // Effects run after the card is in the page, so the ref is already set when a review first
  // appears. A new review object scrolls again; other changes of the state leave the scroll
  // position alone.
  useEffect(() => {
    if (review) reveal(card.current, 'start')
  }, [review])
  // Stays below the hooks, which React needs to be called in the same order on each render.
  if (!review) return null
  return (
    <Column ref={card} gap={10} style={{ scrollMarginBlock: 16 }} data-testid="resume-quality">
      <SectionTitle title={copyText('بررسی رزومه')} padding={0} />
      <AppCard padding={16}>
        <Column gap={14}>
          <QualityChecks state={state} quality={review} />
          {review.notices.map((notice) => (
            <ToneLine key={notice} icon={InfoIcon} tone="info">
              {notice}
            </ToneLine>
          ))}
        </Column>
      </AppCard>
    </Column>
  )
}
