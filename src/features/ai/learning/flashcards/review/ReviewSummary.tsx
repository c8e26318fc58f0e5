/*
 * Closes a review with the counts of the finished session and a single button that leads back
 * through `onClose`.
 */
import { PartyPopper } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { HaloIcon } from '#ui/status/HaloIcon.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { FlashcardReviewSession } from '../../records/flashcard-deck.ts'

/** What came of a review. */
export function ReviewSummary({ session, onClose }: { session: FlashcardReviewSession; onClose: () => void }) {
  const copyText = useCopyText()
  // These come from the session the server returned on completion, not from a tally kept on the
  // page.
  const { reviewed, known, missed } = session
  // Each part is translated on its own and then joined with the Persian comma. With 12 reviewed, 9
  // known and 3 missed, the line names 12, 9 and 3 in that order.
  const counts = [
    copyText('{n} کارت مرور شد', { n: reviewed }),
    copyText('{n} بلد بودید', { n: known }),
    copyText('{n} بلد نبودید', { n: missed }),
  ]
  return (
    <Column gap={16} data-testid="review-summary">
      <AppCard padding={{ x: 16, y: 28 }} fill="accent-soft" edge="accent">
        <Column gap={10} align="center">
          <HaloIcon icon={PartyPopper} iconSize={40} />
          <Text as="h2" type="heading-3">
            {copyText('مرور تمام شد')}
          </Text>
          <Text color="text-secondary" align="center" lineHeight={1.8}>
            {counts.join('، ')}
          </Text>
        </Column>
      </AppCard>
      <AppButton label={copyText('بازگشت')} onPress={onClose} data-testid="review-back-home" />
    </Column>
  )
}
