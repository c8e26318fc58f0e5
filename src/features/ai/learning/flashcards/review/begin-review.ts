import type { Navigator } from '#core/navigation/navigator.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import type { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { reviewLocation } from '../../locations.ts'
import { flashcardRepositoryProvider } from '../../records/flashcard-repository.ts'

export interface ReviewWishes {
  /** "today", "deck" or "topic". */
  readonly kind: string
  readonly deckId?: string
  readonly topic?: string
}

/** What runs while a review is being prepared. */
export const reviewAction = ({ kind, deckId, topic }: ReviewWishes): string => `review:${topic ?? deckId ?? kind}`

/** Opens a review, unless there is nothing to review. */
export async function openReview(
  navigator: Navigator,
  { actions, container }: Pick<ToolState<unknown>, 'actions' | 'container'>,
  wishes: ReviewWishes,
) {
  const location = reviewLocation(wishes.kind, wishes.deckId, wishes.topic)
  // Nobody has to wait with that for cards that are still being made: the page begins it by itself.
  if (actions.state.isRun) return void navigator.push(location)
  const begin = () => container.read(flashcardRepositoryProvider).startReviewSession(wishes)
  const session = await actions.perform(reviewAction(wishes), begin, { onRefused: tellRefusal })
  if (!session) return
  if (session.cards.length === 0) return showToast(copyText('فعلاً کارتی برای مرور نیست.'))
  void navigator.push(location, session)
}
