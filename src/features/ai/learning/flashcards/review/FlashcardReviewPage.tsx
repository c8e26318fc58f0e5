import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export interface ReviewStart {
  /** "today", "deck" or "topic". */
  readonly kind: string
  readonly deckId?: string
  readonly topic?: string
}

export const FlashcardReviewPage = placeholderPage<ReviewStart>('مرور کارتها')
