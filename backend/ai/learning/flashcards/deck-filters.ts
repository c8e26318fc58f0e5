import { type Card, stateOf } from './cards.ts'
import type { Deck } from './decks.ts'

/** Which cards of a deck a quiz may ask about. */
export const deckFilters = [
  { key: 'all', label: 'همهٔ کارت‌ها' },
  { key: 'difficult', label: 'کارت‌های سخت' },
  { key: 'missed', label: 'بلد نبودم' },
  { key: 'topic', label: 'یک مبحث' },
]

const fits: Record<string, (card: Card, topic?: string) => boolean> = {
  all: () => true,
  difficult: (card) => card.schedule.lapses > 0 || card.schedule.difficulty > 6 || card.difficulty === 'hard',
  missed: (card) => card.isMissed || (stateOf(card) === 'learning' && card.schedule.lapses > 0),
  topic: (card, topic) => card.topic === topic,
}

export const cardsFor = (deck: Deck, { filter = 'all', topic }: { filter?: string; topic?: string }): Card[] =>
  deck.cards.filter((card) => fits[filter]?.(card, topic))
