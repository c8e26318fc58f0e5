/*
 * Shows how many cards are due today over the user's decks and starts their review. The counts
 * come from the parent and may still be missing, which the text, the label and the button each
 * handle in their own way. Beginning a review goes through openReview with the maker state, so it
 * takes its turn with the other actions there.
 */
import { CalendarCheck } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PlayIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { FlashcardReviewCounts } from '../../records/flashcard-deck.ts'
import type { FlashcardMakerState } from '../flashcard-maker-state.ts'
import { openReview, reviewAction } from '../review/begin-review.ts'

interface TodayReviewProps {
  state: FlashcardMakerState
  /** Not there while they are on their way. */
  counts: FlashcardReviewCounts | null | undefined
}

/**
 * Kept outside the component because it doesn't depend on props. The same value starts the review
 * and identifies it for the loading sign.
 */
const wishes = { kind: 'today' }

/** What is due today, of all decks. */
export function TodayReview({ state, counts }: TodayReviewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config } = useNotifierState(state)
  const { action, isRun } = useNotifierState(state.actions)
  // A run in progress leaves the button usable; other actions block it.
  const isFree = action === undefined || isRun
  // Missing counts become 0 here only for the label, which then names no number. The button looks
  // at counts itself: unknown counts leave it usable, a known total of 0 disables it.
  const total = counts?.total ?? 0
  return (
    <AppCard padding={16} data-testid="fc-today">
      <Column gap={14}>
        <Row gap={12}>
          <IconBadge icon={CalendarCheck} size={44} />
          <Column grow gap={2}>
            <Text as="h2" type="heading-5">
              {optionLabel(config.reviewKinds, 'today', copyText('مرور امروز'))}
            </Text>
            <Text color="text-secondary" data-testid="fc-today-counts">
              {countsText(counts, copyText)}
            </Text>
          </Column>
        </Row>
        <AppButton
          haptic
          icon={PlayIcon}
          label={total > 0 ? copyText('شروع مرور ({n} کارت)', { n: total }) : copyText('شروع مرور')}
          loading={action === reviewAction(wishes)}
          onPress={isFree && counts?.total !== 0 ? () => void openReview(navigator, state, wishes) : undefined}
          data-testid="fc-review-today"
        />
      </Column>
    </AppCard>
  )
}

/**
 * Missing counts read as still loading, which differs from a known total of 0. Otherwise due and
 * new cards are named separately: due 3 and new 2 gives two parts joined by a Persian comma, even
 * if one of them is 0.
 */
function countsText(counts: TodayReviewProps['counts'], copyText: CopyText): string {
  if (!counts) return copyText('در حال خواندن…')
  if (counts.total === 0) return copyText('امروز کارتی برای مرور نیست.')
  return [copyText('{n} کارت برای مرور', { n: counts.due }), copyText('{n} کارت تازه', { n: counts.new })].join('، ')
}
