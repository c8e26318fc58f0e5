/*
 * Serves the PlayStation part of the shop: a searchable list, the page of a game and the ordering
 * of an account. They share the sample games with a PlayStation offer, filtered once at set-up. An
 * order is checked step by step, first the game, then edition and console, then capacity, and the
 * later steps rely on fail not returning. The price is worked out here and not taken from the
 * request.
 */
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { delivered } from '#backend/core/orders.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import type { Feature } from '#backend/parts.ts'
import { capacities, capacityInfo, isAvailable, wholeAccount } from './capacities.ts'
import { consoleAccount } from './console-account.ts'
import { gamePicture } from './game-picture.ts'
import {
  consolesOf,
  editionsOf,
  playStationGameJson,
  playStationSummaryJson,
  priceOfEdition,
} from './playstation-json.ts'
import { type Game, sampleGames, wordsOf } from './sample-games.ts'

/**
 * Repeats the keys of capacities by hand; one added there but not here would be listed yet
 * rejected in filters and orders.
 */
const capacityKey = z.enum(['c1', 'c2', 'c3', 'full'])
const consoleName = z.enum(['PS5', 'PS4'])

export const playStationRoutes: Feature = ({ files, idempotent, orders }) => {
  const routes = newRoutes()
  const games = sampleGames.filter(({ playStation }) => playStation)

  const find = (slug: string): Game =>
    games.find((game) => game.slug === slug) ?? fail('NOT_FOUND', 404, 'این بازی پیدا نشد.')

  routes.get('/games/playstation', (c) => {
    const { q, platform, capacity, ...page } = readQuery(c, {
      ...pageQuery,
      q: z.string().default(''),
      platform: consoleName.optional(),
      capacity: capacityKey.optional(),
    })
    // Whole-only games and games still to come are listed until a capacity is asked for; then both
    // drop out, as neither can be bought that way.
    const found = search(games, q, (game) => [wordsOf(game)]).filter(
      (game) =>
        (!platform || consolesOf(game).includes(platform)) &&
        (!capacity || (!game.playStation?.isWhole && !game.playStation?.soon && isAvailable(game, capacity))),
    )
    const shown = found.map((game) => playStationSummaryJson(game, gamePicture(files, game)))
    const data = {
      capacity_mode: true,
      capacities: capacities.map(({ key, label }) => ({ key, label })),
      capacity_guide_url: capacityInfo.guide_url,
    }
    return pagedList(c, 'games', shown, { ...page, data })
  })

  routes.get('/games/playstation/games/:slug', (c) => {
    const game = find(c.req.param('slug'))
    return ok(c, { game: playStationGameJson(game, gamePicture(files, game)) })
  })

  routes.post('/games/playstation/games/:slug/orders', signedIn, idempotent, async (c) => {
    const game = find(c.req.param('slug'))
    // capacity is optional here because whole-only games take none; whether it was needed is
    // settled further down, once the game is known.
    const asked = await readBody(c, {
      edition: z.string().min(1),
      platform: consoleName,
      capacity: capacityKey.optional(),
      accept_terms: z.literal(true),
    })
    const edition = editionsOf(game).find(({ id }) => id === asked.edition)
    // An unknown edition gives undefined, which the negation turns into true, so this one test
    // also covers a game still to come and a deluxe edition asked for on PS4.
    if (!edition?.platforms.includes(asked.platform))
      fail('PRODUCT_UNAVAILABLE', 409, 'این نسخه همین حالا تمام شد. نسخهٔ دیگری را انتخاب کنید.')
    const capacity = capacities.find(({ key }) => key === asked.capacity)
    const needsCapacity = !game.playStation?.isWhole
    // Fails both ways: a capacity missing where one is needed, and a capacity sent for a
    // whole-only game.
    if (needsCapacity !== Boolean(capacity)) fail('VALIDATION_FAILED', 422, 'ظرفیت را انتخاب کنید.')
    if (capacity && !isAvailable(game, capacity.key)) {
      fail('PRODUCT_UNAVAILABLE', 409, 'این ظرفیت همین حالا تمام شد. ظرفیت دیگری را انتخاب کنید.')
    }
    // filter(Boolean) drops the missing capacity of a whole-only game, so no separator trails at
    // the end.
    const description = [asked.platform, edition.label, capacity?.label].filter(Boolean).join('، ')
    const order = orders.create(c.var.customer, {
      family: 'gaming',
      title: `اکانت پلی‌استیشن با بازی ${game.name}`,
      imageUrl: gamePicture(files, game),
      items: [{ title: game.name, description, subtotal: priceOfEdition(edition, capacity?.share) }],
      deliverAfter: 3600,
      // An order without a capacity gets the advice of the whole account; its price follows suit,
      // as an undefined share falls back to 1.
      deliver: () => [
        delivered({
          product: game.name,
          variant: description,
          ...consoleAccount((capacity ?? wholeAccount).advice),
        }),
      ],
    })
    return ok(c, { order: orderJson(order) })
  })

  return routes
}
