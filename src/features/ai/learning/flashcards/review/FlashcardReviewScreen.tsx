/*
 * Steps through a review one card at a time, with all progress held in a `FlashcardReviewState`
 * that the card and the footer share. The footer first offers to show the answer and then the
 * ratings; a rating that has arrived moves the state on, and this screen renders the next card.
 * After the last rating the summary takes over. Without a card it shows a failure, a loading
 * skeleton or an empty notice.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { LayersIcon, ShowIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { flashcardsPath } from '../../locations.ts'
import type { FlashcardReviewSession } from '../../records/flashcard-deck.ts'
import { StudyFailure } from '../../StudyFailure.tsx'
import type { ReviewWishes } from './begin-review.ts'
import { FlashcardReviewState } from './flashcard-review-state.ts'
import { ReviewCard } from './ReviewCard.tsx'
import { ReviewRatingBar } from './ReviewRatingBar.tsx'
import { ReviewSummary } from './ReviewSummary.tsx'

interface FlashcardReviewScreenProps {
  tool: AiToolDefinition
  wishes: ReviewWishes
  /**
   * Handed over by the opener when it has already started one; otherwise the state starts a
   * session itself once it opens.
   */
  session?: FlashcardReviewSession
}

export function FlashcardReviewScreen({ tool, wishes, session: begun }: FlashcardReviewScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const [values, state] = useToolState(tool, (tool) => new FlashcardReviewState(container, tool, wishes, begun))
  const { config, session, failure, index, isRevealed, finished } = values
  // Once cards are on the screen this is the key of the rating being sent, because `rate` performs
  // its action under that key.
  const { action } = useNotifierState(state.actions)
  // Undefined before a session has arrived and when it has no cards. The index can't run past the
  // end, as the last rating sets `finished` instead of raising it.
  const card = session?.cards[index]
  const title = session?.kindLabel || optionLabel(config.reviewKinds, wishes.kind, copyText('مرور'))

  // Has to come before the card: after the last rating `session` and `index` stay as they were, so
  // the last card would still be found below.
  if (finished) {
    return (
      <PageFrame title={title}>
        <ReviewSummary session={finished} onClose={() => navigator.pop(true)} />
      </PageFrame>
    )
  }
  // `begin` clears the failure first, so a retry goes back to the skeleton. A session that is
  // there but has no cards gets the empty notice.
  if (!session || !card) {
    return (
      <PageFrame title={title}>
        {failure && (
          <StudyFailure
            slug={tool.slug}
            error={failure}
            onRetry={() => void state.begin()}
            elsewhere={{ label: copyText('فلش‌کارت‌ها'), location: flashcardsPath }}
            message={copyText('برای ادامهٔ مرور وارد حساب خود شوید.')}
          />
        )}
        {!failure && !session && <SkeletonList />}
        {session && <EmptyState icon={LayersIcon} title={copyText('فعلاً کارتی برای مرور نیست.')} />}
      </PageFrame>
    )
  }
  // The session's own ratings win over those of the config, which fill in when the session brings
  // none.
  const bar = isRevealed ? (
    <ReviewRatingBar
      ratings={session.ratings.length > 0 ? session.ratings : config.ratings}
      sending={action}
      onRate={(rating) => void state.rate(rating)}
    />
  ) : (
    <AppButton
      icon={ShowIcon}
      label={copyText('نمایش پاسخ')}
      onPress={() => state.reveal()}
      data-testid="review-reveal"
    />
  )
  // The key gives each card a fresh component, and with it a new scroll to the top. Without it,
  // the mount effect in `ReviewCard` wouldn't run again for the next card.
  return (
    <PageFrame title={title} footer={bar}>
      <ReviewCard key={card.id} tool={tool} state={state} card={card} count={session.cards.length} />
    </PageFrame>
  )
}
