import { optionsOf } from '#backend/ai/hub/options.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { type Card, cardJson, type RatingKey, rate, ratings } from './cards.ts'
import type { Decks } from './decks.ts'

export const reviewKinds = optionsOf({ today: 'مرور امروز', deck: 'مرور این دسته', topic: 'مرور یک مبحث' })

interface Session {
  id: string
  owner: Owner
  kind: string
  deckId?: string
  topic?: string
  cards: Card[]
  /** What each card was before its rating, so that another one takes the place of the first. */
  rated: Map<string, { before: Pick<Card, 'schedule' | 'isMissed'>; rating: RatingKey }>
  completedAt?: string
}

interface Wishes {
  kind: string
  deck_id?: string
  topic?: string
}

/** The sessions in which cards are reviewed. */
export class Reviews {
  readonly #sessions = new OwnedThings<Session>('این مرور پیدا نشد؛ از نو شروع کنید.')

  constructor(
    private readonly clock: Clock,
    private readonly decks: Decks,
  ) {}

  start(owner: Owner, { kind, deck_id: deckId, topic }: Wishes): Session {
    const decks = deckId ? [this.decks.find(owner, deckId)] : this.decks.of(owner)
    const { due, fresh } = this.decks.forToday(decks)
    const today = [...due, ...fresh]
    const all = decks.flatMap(({ cards }) => cards)
    // Who wants to review one deck may do so although nothing is due.
    const cards =
      kind === 'topic' ? all.filter((card) => card.topic === topic) : today.length > 0 || kind === 'today' ? today : all
    return this.#sessions.add({ id: newId('rev'), owner, kind, deckId, topic, cards, rated: new Map() })
  }

  rate(owner: Owner, { id, cardId, rating }: { id: string; cardId: string; rating: RatingKey }): Card {
    const session = this.#sessions.find(owner, id)
    const { card } = this.decks.findCard(owner, cardId)
    if (!session.cards.includes(card)) fail('NOT_FOUND', 404, 'این کارت در این مرور نیست.')
    const before = session.rated.get(cardId)?.before ?? { schedule: card.schedule, isMissed: card.isMissed }
    session.rated.set(cardId, { before, rating })
    card.schedule = rate(before.schedule, rating, this.clock.now())
    card.isMissed = rating === 'again'
    return card
  }

  complete(owner: Owner, id: string): Session {
    const session = this.#sessions.find(owner, id)
    session.completedAt ??= this.clock.iso()
    return session
  }

  json({ id, owner, kind, deckId, topic, cards, rated, completedAt }: Session): Json {
    const given = [...rated.values()]
    const missed = given.filter(({ rating }) => rating === 'again').length
    return {
      id,
      kind,
      kind_label: reviewKinds.find(({ key }) => key === kind)!.label,
      deck_id: deckId ?? null,
      topic: topic ?? null,
      size: cards.length,
      completed_at: completedAt ?? null,
      reviewed: given.length,
      known: given.length - missed,
      missed,
      ratings,
      cards: this.decks
        .of(owner)
        .flatMap((deck) => deck.cards.map((card, index) => ({ card, json: cardJson(card, deck, index + 1) })))
        .filter(({ card }) => cards.includes(card))
        .sort((a, b) => cards.indexOf(a.card) - cards.indexOf(b.card))
        .map(({ json }) => json),
    }
  }
}
