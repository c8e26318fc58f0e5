import { followRecord } from '#core/api/follow-record.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { family } from '#core/state/providers.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { type FlashcardDeck, type FlashcardVerification, isDeckPending } from '../records/flashcard-deck.ts'
import { flashcardRepositoryProvider } from '../records/flashcard-repository.ts'

/** All decks of the user's without their cards, and what is to be reviewed today. */
export const decksProvider = userDataProvider(
  'flashcardDecks',
  (ref) => ref.watch(flashcardRepositoryProvider).fetchDecks(),
  { reloadOn: ['ai'] },
)

export const deckProvider = family((id: string) =>
  userDataProvider('flashcardDeck', (ref) => ref.watch(flashcardRepositoryProvider).fetchDeck(id), {
    reloadOn: ['ai'],
  }),
)

/** A deck as the run that made it has brought it. */
export interface MadeDeck {
  readonly deck: FlashcardDeck
  readonly verification: FlashcardVerification | null
  readonly run: AiToolRun
}

/** Shows a deck as a run has brought it, whether or not it can be read again. */
export function showDeck(container: Container, deck: FlashcardDeck) {
  // An answer may only name the deck that it has changed.
  const isWhole = deck.cards.length >= deck.progress.total
  if (isWhole) container.replace(deckProvider(deck.id), { loading: false, value: deck })
  // The run may have ended long ago, and the deck have changed since.
  container.invalidate(deckProvider(deck.id))
}

const rereadAfter = 3000

/** Reads a deck again until the server has finished it. Gives the function that ends this. */
export function followDeck(container: Container, id: string): () => void {
  const stop = new AbortController()
  const options = { isActive: isDeckPending, wait: () => rereadAfter, signal: stop.signal }
  const follow = async () => {
    for await (const _ of followRecord(() => container.reload(deckProvider(id)), options));
  }
  follow().catch(unlessRefused)
  return () => stop.abort()
}

/** After a review, which moves cards to other days. */
export function reloadDecks(container: Container, id?: string) {
  container.invalidate(decksProvider)
  if (id) container.invalidate(deckProvider(id))
}
