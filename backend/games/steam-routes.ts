/*
 * Serves the Steam part of the shop: front list, search, pages for unlisted games, game pages and
 * orders. Two collections carry it: games, those with a Steam offer, and pages, the ones that can
 * be opened and bought. Search runs over the first and marks hits without a page; posting an app
 * id adds the game to the second, and from then on its page and orders work. That set is kept in
 * memory and starts afresh with each set-up.
 */
import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { newCode } from '#backend/core/ids.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { delivered } from '#backend/core/orders.ts'
import { addPastOrders } from '#backend/core/past-orders.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import type { Feature } from '#backend/parts.ts'
import { gamePicture } from './game-picture.ts'
import { pastGameOrders } from './past-orders.ts'
import { type Game, sampleGames, wordsOf } from './sample-games.ts'
import { steamGameJson, steamHitJson, steamOffersOf, steamSummaryJson } from './steam-json.ts'

const featuredCount = 4

export const steamRoutes: Feature = (backend) => {
  const { files, idempotent, orders } = backend
  const routes = newRoutes()
  // Building the past orders reads picture files, so a missing one stops the set-up here.
  addPastOrders(backend, pastGameOrders(files))
  const games = sampleGames.filter(({ steam }) => steam)
  /** Those with a page in the shop. */
  const pages = new Set(games.filter(({ steam }) => !steam?.isUnlisted))
  const picture = (game: Game) => gamePicture(files, game)

  // Looks in pages, not in games: an unlisted game is a 404 until its page has been made.
  const find = (slug: string): Game =>
    [...pages].find((game) => game.slug === slug) ?? fail('NOT_FOUND', 404, 'این بازی پیدا نشد.')

  routes.get('/games/steam', (c) => {
    const shown = [...pages].map((game) => steamSummaryJson(game, picture(game)))
    const lists = { featured: shown.slice(0, featuredCount), games: shown.slice(featuredCount) }
    return ok(c, { ...lists, wallet_open: true, search_open: true })
  })

  routes.get('/games/steam/search', (c) => {
    const { q } = readQuery(c, { q: z.string().min(1) })
    const found = search(games, q, (game) => [wordsOf(game)])
    return ok(c, { items: found.map((game) => steamHitJson(game, picture(game), pages.has(game))) })
  })

  routes.post('/games/steam/apps/:appId', (c) => {
    // A path that isn't a number becomes NaN, which equals nothing, and ends in the same 404 as an
    // unknown id.
    const game = games.find(({ steam }) => steam?.appId === Number(c.req.param('appId')))
    if (!game) fail('NOT_FOUND', 404, 'این بازی در استیم پیدا نشد.')
    // Adding a game again changes nothing, so the request can be repeated. A Set keeps insertion
    // order, which puts a new page at the end of the front list.
    pages.add(game)
    return ok(c, { slug: game.slug })
  })

  routes.get('/games/steam/games/:slug', (c) => {
    const game = find(c.req.param('slug'))
    return ok(c, { game: steamGameJson(game, picture(game)) })
  })

  routes.post('/games/steam/games/:slug/orders', signedIn, idempotent, async (c) => {
    const game = find(c.req.param('slug'))
    const asked = await readBody(c, {
      offer: z.string().min(1),
      quantity: z.number().int().min(1),
      invite_url: z.string().min(1).optional(),
    })
    const offer = steamOffersOf(game).find(({ id }) => id === asked.offer)
    // Covers an offer the game doesn't have, such as a gift for a key-only game, and a quantity
    // above its limit: 5 global keys pass, 6 don't, nor do 2 gifts.
    if (!offer || asked.quantity > offer.max)
      fail('PRODUCT_UNAVAILABLE', 409, 'این گزینه همین حالا تمام شد. گزینهٔ دیگری را انتخاب کنید.')
    const isGift = offer.form === 'gift'
    // The schema leaves the link optional because keys need none; for a gift, a missing one
    // becomes '' and fails the pattern. A link sent with a key order is not used.
    if (isGift && !/^https:\/\/s\.team\/p\/\S+$/.test(asked.invite_url ?? '')) {
      refuse('invite_url', 'این لینک دعوت استیم نیست؛ آن را از بخش Add a Friend کپی کنید.')
    }
    const { region, toman } = offer
    const form = isGift ? 'گیفت' : 'سی‌دی‌کی'
    const order = orders.create(c.var.customer, {
      family: 'gaming',
      title: `${form} استیم ${game.name}`,
      imageUrl: picture(game),
      items: [
        {
          title: game.name,
          description: `${form}، ${region.name}`,
          quantity: asked.quantity,
          subtotal: toman * asked.quantity,
        },
      ],
      // A gift hands over the link of its recipient; a key order gets one new code per unit, made
      // when this function is called.
      deliver: () => [
        delivered({
          product: game.name,
          variant: `${form}، ${region.name}`,
          content: isGift
            ? { kind: 'recipient', recipient: asked.invite_url }
            : { kind: 'codes', codes: Array.from({ length: asked.quantity }, () => ({ code: newCode(3, 5) })) },
        }),
      ],
    })
    return ok(c, { order: orderJson(order) })
  })

  return routes
}
