/*
 * Picks the cards of a deck that match a named filter, judging by their learning record,
 * difficulty or topic.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
import { type Card, stateOf } from './cards.ts'
import type { Deck } from './decks.ts'

/** Which cards of a deck a quiz may ask about. */
export const deckFilters = optionsOf({
  all: 'همهٔ کارت‌ها',
  difficult: 'کارت‌های سخت',
  missed: 'بلد نبودم',
  topic: 'یک مبحث',
})

const fits: Record<string, (card: Card, topic?: string) => boolean> = {
  all: () => true,
  difficult: (card) => card.schedule.lapses > 0 || card.schedule.difficulty > 6 || card.difficulty === 'hard',
  // A lapsed card rated well since still counts until its interval reaches three days.
  missed: (card) => card.isMissed || (stateOf(card) === 'learning' && card.schedule.lapses > 0),
  topic: (card, topic) => card.topic === topic,
}

/**
 * An unknown filter name matches no card.
 */
export const cardsFor = (deck: Deck, { filter = 'all', topic }: { filter?: string; topic?: string }): Card[] =>
  deck.cards.filter((card) => fits[filter]?.(card, topic))
