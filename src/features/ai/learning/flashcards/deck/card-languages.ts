import type { Flashcard, FlashcardDeck } from '../../records/flashcard-deck.ts'

/** In which language each side of a card is. */
export function cardLanguages(card: Flashcard, { language, frontLanguage, backLanguage }: FlashcardDeck) {
  const isBilingual = frontLanguage !== null && backLanguage !== null
  return {
    front: card.frontLanguage ?? (isBilingual ? frontLanguage : language),
    back: card.backLanguage ?? (isBilingual ? backLanguage : language),
  }
}
