/*
 * Keeps the decks of each owner and computes what is shown about them. Cards live inside their
 * deck's array, whose order gives them their numbers, and new ones enter as drafts through `add`
 * or `insert`. States, counts and what is due today are worked out from the cards and the clock at
 * each call, so there are no stored totals to keep in step.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import type { CardSource } from './card-source.ts'
import { type Card, type CardDraft, cardJson, isDue, newCard, stateOf } from './cards.ts'

export interface Deck {
  id: string
  owner: Owner
  title: string
  language: string
  /** Both only where the two sides of its cards differ. */
  frontLanguage?: string
  backLanguage?: string
  sourceType: string
  pages?: { start: number; end: number }
  cards: Card[]
  /** For further cards and explanations. */
  source: CardSource
  status: 'generating' | 'ready' | 'failed'
  run?: Run
  updatedAt: string
}

export const sources = optionsOf({
  text: 'متن',
  document: 'فایل',
  topic: 'موضوع',
  questions: 'سؤال‌های حل‌شده',
  mistakes: 'اشتباه‌های آزمون',
  transcript: 'نتیجهٔ ابزار دیگر',
})

/** How many new cards are for one day. */
const newCardsADay = 10

/**
 * Cards are left out because `add` takes them as drafts and makes their ids and schedules itself.
 */
type DeckDetails = Pick<Deck, 'owner' | 'title' | 'sourceType'> & Partial<Omit<Deck, 'cards'>>

export class Decks {
  readonly #all = new OwnedThings<Deck>('این دسته پیدا نشد؛ شاید حذف شده باشد.')

  constructor(private readonly clock: Clock) {}

  /**
   * The details are spread last, so they win over the defaults: a deck being generated comes in
   * with its own status and run.
   */
  add(details: DeckDetails, cards: readonly CardDraft[] = []): Deck {
    return this.#all.add({
      id: newId('dck'),
      language: 'fa',
      cards: cards.map((draft) => newCard(draft, this.clock)),
      source: {},
      status: 'ready',
      updatedAt: this.clock.iso(),
      ...details,
    })
  }

  of(owner: Owner): Deck[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): Deck {
    return this.#all.find(owner, id)
  }

  /**
   * Searches only this owner's decks, so someone else's card gets the same 404 as one that does
   * not exist.
   */
  findCard(owner: Owner, id: string): { deck: Deck; card: Card } {
    for (const deck of this.of(owner)) {
      const card = deck.cards.find((one) => one.id === id)
      if (card) return { deck, card }
    }
    fail('NOT_FOUND', 404, 'این کارت پیدا نشد؛ شاید حذف شده باشد.')
  }

  remove(deck: Deck): void {
    this.#all.remove(deck)
  }

  /** Puts new cards in a card's place, or at the end. */
  insert(deck: Deck, drafts: readonly CardDraft[], replaced?: Card): void {
    const cards = drafts.map((draft) => newCard(draft, this.clock))
    // A replaced card must be in this deck: for a stranger `indexOf` gives -1, and `splice` would
    // take out the last card. Replacing B in A, B, C by two cards gives A, B1, B2, C.
    const place = replaced ? deck.cards.indexOf(replaced) : deck.cards.length
    deck.cards.splice(place, replaced ? 1 : 0, ...cards)
    this.touch(deck)
  }

  /**
   * Code that changes a card or the array directly has to call this itself.
   */
  touch(deck: Deck): void {
    deck.updatedAt = this.clock.iso()
  }

  /** What is for today: whatever is due, and a few new ones. */
  forToday(decks: readonly Deck[]): { due: Card[]; fresh: Card[] } {
    // Due cards have no cap. The ten new ones are the first in deck order over the decks passed
    // in, so the result depends on which decks are asked about together.
    const cards = decks.flatMap((deck) => deck.cards)
    return {
      due: cards.filter((card) => isDue(card, this.clock.now())),
      fresh: cards.filter((card) => stateOf(card) === 'new').slice(0, newCardsADay),
    }
  }

  reviewJson(decks: readonly Deck[]): Json {
    const { due, fresh } = this.forToday(decks)
    return { due: due.length, new: fresh.length, total: due.length + fresh.length }
  }

  json(deck: Deck, { inList = false } = {}): Json {
    const { id, title, language, frontLanguage = null, backLanguage = null, sourceType, pages, cards, run } = deck
    // A run with work in hand means generating. A deck still marked generating whose run has no
    // work left was not finished, so it shows as failed; otherwise the stored status holds.
    const status = run?.work ? 'generating' : deck.status === 'generating' && run ? 'failed' : deck.status
    const count = (state: string) => cards.filter((card) => stateOf(card) === state).length
    // Cards without a topic add nothing, and topics keep the order of their first card.
    const topics = [...new Set(cards.flatMap(({ topic }) => topic ?? []))]
    return {
      id,
      title,
      language,
      front_language: frontLanguage,
      back_language: backLanguage,
      source_type: sourceType,
      source_label: sources.find(({ key }) => key === sourceType)?.label ?? '',
      source_scope: pages ? { page_start: pages.start, page_end: pages.end } : null,
      source_only: sourceType !== 'topic',
      status,
      stage: run?.work?.stage?.key ?? null,
      failure_code: status === 'failed' ? (run?.members.failure_code ?? null) : null,
      progress: {
        total: cards.length,
        new: count('new'),
        learning: count('learning'),
        review: count('review'),
        mastered: count('mastered'),
        due_today: cards.filter((card) => isDue(card, this.clock.now())).length,
        reviews_completed: cards.reduce((sum, { schedule }) => sum + schedule.reps, 0),
      },
      // Only what was calculated has been verified.
      quality: {
        verification:
          cards.length > 0 && cards.every(({ isVerified }) => isVerified)
            ? { verified: cards.length, repaired: 0, replacements: 0, rejected: 0, unverified: 0 }
            : null,
      },
      updated_at: deck.updatedAt,
      topics: topics.map((topic) => {
        const own = cards.filter((card) => card.topic === topic)
        const countOwn = (state: string) => own.filter((card) => stateOf(card) === state).length
        return { topic, label: topic, total: own.length, new: countOwn('new'), mastered: countOwn('mastered') }
      }),
      cards: inList ? [] : cards.map((card, index) => cardJson(card, deck, index + 1)),
      review: this.reviewJson([deck]),
    }
  }
}
