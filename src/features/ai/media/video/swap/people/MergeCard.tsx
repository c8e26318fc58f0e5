/*
 * Offers to join two people found in the clip who may be the same person. The suggestion holds
 * only ids, so both are looked up in the current list, and the card shows their pictures and
 * labels. The merge itself is left to the caller's `onMerge`.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { FaceMergeSuggestion, VideoPerson } from '../../video-project.ts'
import { RoundPicture } from './RoundPicture.tsx'

interface MergeCardProps {
  pair: FaceMergeSuggestion
  people: readonly VideoPerson[]
  /**
   * Undefined leaves the button without a handler.
   */
  onMerge: (() => void) | undefined
}

/** Two people who may be one. Nothing once one of them is gone. */
export function MergeCard({ pair, people, onMerge }: MergeCardProps) {
  const copyText = useCopyText()
  // Keeps the order of the pair, which the text and the test ids follow. An id that is no longer
  // in the list gives undefined, and then there is no card.
  const [a, b] = [pair.a, pair.b].map((id) => people.find((person) => person.id === id))
  if (!a || !b) return null
  return (
    <AppCard padding={12} fill="accent-soft" data-testid={`merge-${a.id}-${b.id}`}>
      <Row gap={8}>
        <RoundPicture picture={a.crop} size={40} />
        <RoundPicture picture={b.crop} size={40} />
        <Text style={{ flex: 1 }}>
          {wrapLtrRuns(copyText('«{a}» و «{b}» احتمالاً یک نفرند.', { a: a.label, b: b.label }))}
        </Text>
        <AppButton
          variant="ghost"
          fullWidth={false}
          label={copyText('یکی کن')}
          onPress={onMerge}
          data-testid={`merge-do-${a.id}-${b.id}`}
        />
      </Row>
    </AppCard>
  )
}
