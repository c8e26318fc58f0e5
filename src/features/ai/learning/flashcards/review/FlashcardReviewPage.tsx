/*
 * Loads the flashcard tool's definition and hands it to the review screen, with the review's
 * wishes and any session that has already begun.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import type { FlashcardReviewSession } from '../../records/flashcard-deck.ts'
import type { ReviewWishes } from './begin-review.ts'
import { FlashcardReviewScreen } from './FlashcardReviewScreen.tsx'

interface FlashcardReviewPageProps extends ReviewWishes {
  /** As it has just begun; without one the page begins it. */
  readonly session?: FlashcardReviewSession
}

/**
 * Takes `session` apart from the rest, so that `wishes` holds just `kind`, `deckId` and `topic`,
 * which is what starting a session needs.
 */
export function FlashcardReviewPage({ session, ...wishes }: FlashcardReviewPageProps) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="flashcard_generator" title={copyText('مرور')}>
      {(tool) => <FlashcardReviewScreen tool={tool} wishes={wishes} session={session} />}
    </AiToolLoader>
  )
}
