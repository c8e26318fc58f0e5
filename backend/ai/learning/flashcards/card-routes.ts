/*
 * Answers the web calls for stored decks, cards and reviews. A handler takes the owner from the
 * request, lets `decks` or `reviews` find or change things for that owner, and turns the outcome
 * into JSON. Cards are changed in place inside their deck, so a handler that edits or deletes one
 * also calls `decks.touch`. Making cards from a source is not done here but in the flashcard tool.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import { cardJson, type RatingKey, ratings } from './cards.ts'
import type { Decks } from './decks.ts'
import { type Reviews, reviewKinds } from './reviews.ts'

/**
 * The flashcard tool sends both limits to clients as well, so a form and the edit call below agree
 * on them.
 */
export const longestFront = 300
export const longestBack = 1000

/** The calls for decks, their cards and reviews. */
export function cardRoutes(decks: Decks, reviews: Reviews): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/flashcard-decks', (c) => {
    const own = decks.of(c.var.owner)
    // The review counts cover the decks together: two decks with eight new cards each give 10 new,
    // not 16, because the daily cap applies once.
    return ok(c, { decks: own.map((deck) => decks.json(deck, { inList: true })), review: decks.reviewJson(own) })
  })

  routes.get('/ai/flashcard-decks/:id', (c) => ok(c, { deck: decks.json(decks.find(c.var.owner, c.req.param('id'))) }))

  routes.delete('/ai/flashcard-decks/:id', (c) => {
    decks.remove(decks.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.post('/ai/flashcards/review/sessions', signedIn, async (c) => {
    const wishes = await readBody(c, {
      kind: keysOf(reviewKinds),
      deck_id: z.string().optional(),
      topic: z.string().optional(),
    })
    return ok(c, { session: reviews.json(reviews.start(c.var.owner, wishes)) })
  })

  routes.post('/ai/flashcards/review/sessions/:id/complete', signedIn, (c) =>
    ok(c, { session: reviews.json(reviews.complete(c.var.owner, c.req.param('id'))) }),
  )

  routes.patch('/ai/flashcards/:id', async (c) => {
    // Looked up before the body is read, so an unknown card answers 404 whatever was sent.
    const { deck, card } = decks.findCard(c.var.owner, c.req.param('id'))
    // Trimming comes first, so a side of mere spaces becomes '' and is refused below, while a side
    // left out stays undefined and passes.
    const sides = await readBody(c, { front: z.string().trim().optional(), back: z.string().trim().optional() })
    if (sides.front === '') refuse('front', 'روی کارت را بنویسید.')
    if (sides.back === '') refuse('back', 'پشت کارت را بنویسید.')
    refuseLong('front', sides.front ?? '', longestFront)
    refuseLong('back', sides.back ?? '', longestBack)
    Object.assign(card, sides)
    decks.touch(deck)
    return ok(c, { card: cardJson(card, deck, deck.cards.indexOf(card) + 1) })
  })

  routes.delete('/ai/flashcards/:id', (c) => {
    const { deck, card } = decks.findCard(c.var.owner, c.req.param('id'))
    deck.cards.splice(deck.cards.indexOf(card), 1)
    decks.touch(deck)
    return ok(c)
  })

  routes.post('/ai/flashcards/:id/review', signedIn, async (c) => {
    const { rating, session_id: id } = await readBody(c, { rating: keysOf(ratings), session_id: z.string() })
    const cardId = c.req.param('id')
    const card = reviews.rate(c.var.owner, { id, cardId, rating: rating as RatingKey })
    // Rating gives back only the card; its deck is needed for the languages and for its place,
    // counted from 1.
    const { deck } = decks.findCard(c.var.owner, cardId)
    const json = cardJson(card, deck, deck.cards.indexOf(card) + 1)
    return ok(c, { review: { card: json, state: json.state, next_due: json.due_at } })
  })

  routes.post('/ai/flashcards/:id/events', async (c) => {
    decks.findCard(c.var.owner, c.req.param('id'))
    await readBody(c, { name: z.enum(['source_viewed', 'card_revealed', 'review_source_opened']) })
    return ok(c)
  })

  return routes
}
