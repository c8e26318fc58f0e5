/*
 * Sends requests for flashcard decks, single cards and review sessions, and turns the JSON that
 * comes back into records. Methods that answer with a single record unwrap it from a named key of
 * the response, while deletions, card events and ratings drop what the server says. A review
 * begins with a session, sends that session's id along with each rating, and ends with a call that
 * answers with the session once more. Nothing is cached here; the class holds only the API client.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readMapOrNull } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { Flashcard, FlashcardDeck, FlashcardReviewCounts, FlashcardReviewSession } from './flashcard-deck.ts'

type CardEvent = 'source_viewed' | 'card_revealed' | 'review_source_opened'

interface ReviewWishes {
  readonly kind: string
  readonly deckId?: string
  readonly topic?: string
}

const sessions = '/ai/flashcards/review/sessions'

/** Decks, their cards and reviews, as the server keeps them. */
class FlashcardRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchDecks() {
    const { data } = await this.api.get('/ai/flashcard-decks', asIs)
    // Null when the response has no review counts, which the result passes on as null, so callers
    // can tell "no counts" from counts of zero.
    const review = readMapOrNull(data, 'review')
    return {
      decks: readMapList(data, 'decks').map(FlashcardDeck.fromJson),
      review: review && FlashcardReviewCounts.fromJson(review),
    }
  }

  async fetchDeck(id: string): Promise<FlashcardDeck> {
    const { data } = await this.api.get(apiPath`/ai/flashcard-decks/${id}`, asIs)
    return FlashcardDeck.fromJson(readMadeRecord(data, 'deck'))
  }

  async deleteDeck(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/flashcard-decks/${id}`, asIs)
  }

  /** Only the sides that have changed are sent. */
  async updateCard(id: string, sides: { readonly front?: string; readonly back?: string }): Promise<Flashcard> {
    const { data } = await this.api.patch(apiPath`/ai/flashcards/${id}`, { ...sides }, asIs)
    return Flashcard.fromJson(readMadeRecord(data, 'card'))
  }

  async deleteCard(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/flashcards/${id}`, asIs)
  }

  async recordCardEvent(id: string, name: CardEvent): Promise<void> {
    await this.api.post(apiPath`/ai/flashcards/${id}/events`, asIs, { body: { name } })
  }

  async startReviewSession({ kind, deckId, topic }: ReviewWishes): Promise<FlashcardReviewSession> {
    // Spreading `false` adds nothing, so a wish that is undefined leaves its key out of the body.
    // With kind 'today' alone the body is { kind: 'today' }; a deckId of '7' adds deck_id: '7'. An
    // empty string is not undefined and is still sent.
    const body = { kind, ...(deckId !== undefined && { deck_id: deckId }), ...(topic !== undefined && { topic }) }
    const { data } = await this.api.post(sessions, asIs, { body })
    return readSession(data)
  }

  async reviewCard(id: string, rating: string, sessionId: string): Promise<void> {
    await this.api.post(apiPath`/ai/flashcards/${id}/review`, asIs, { body: { rating, session_id: sessionId } })
  }

  async completeReviewSession(id: string): Promise<FlashcardReviewSession> {
    const { data } = await this.api.post(sessions + apiPath`/${id}/complete`, asIs)
    return readSession(data)
  }
}

/**
 * Shared by starting and completing, which both answer under 'session'. It may stand below the
 * class because the methods run only after the module has loaded.
 */
const readSession = (data: JsonMap) => FlashcardReviewSession.fromJson(readMadeRecord(data, 'session'))

export const flashcardRepositoryProvider = provider(
  'flashcardRepository',
  (ref) => new FlashcardRepository(ref.watch(apiClientProvider)),
)
