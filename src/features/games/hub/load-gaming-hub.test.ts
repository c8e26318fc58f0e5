/*
 * Runs the hub and search providers against a fake server, from the HTTP answers to the values
 * that pages read. The tests share one menu and one product list, and each opens its own shop,
 * then replaces single routes to make a part fail or close. A route set later with on takes the
 * place of the earlier one, even after a container has loaded from it.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { productsOfKind } from './gaming-hub.ts'
import { gamingHubProvider, gamingSearchProvider } from './providers.ts'

const link = (path: string) => ({ url: `https://shop.test${path}` })

/**
 * Each entry tries one rule of reading the menu. The home group is ignored, so apple is not
 * linked; /gift-cards/steam/us gives the slug steam, /gift-cards gives none, and the http link is
 * dropped. The section without links disappears, which leaves two.
 */
const menu: JsonMap = {
  groups: [
    { key: 'home', sections: [{ key: 'x', links: [link('/gift-cards/apple')] }] },
    {
      key: 'gaming',
      sections: [
        {
          key: 'cards',
          links: [link('/gift-cards/steam/us'), link('/gift-cards'), { url: 'http://shop.test/gift-cards/xbox' }],
        },
        { key: 'game-credit', links: ['pubg', 'nitro', 'steam', 'gone'].map((slug) => link(`/gift-cards/${slug}`)) },
        { key: 'empty', links: [] },
      ],
    },
  ],
}

const products = [{ slug: 'pubg' }, { slug: 'apple' }, { slug: 'nitro', type: 'subscription' }, { slug: 'steam' }]

/** A shop with one product on each page of its catalogue, which ends before the hub would. */
function openShop() {
  return new FakeServer()
    .on('GET /navigation', answerWith(menu))
    .on('GET /catalog/products', ({ url }) => {
      // With four products, page 4 is the last to have a product and says there are no more. The
      // hub asks for pages 2 to 5 together, so page 5 is refused with a 404 that must not fail the
      // load.
      const page = Number(url.searchParams.get('page'))
      if (page > products.length) return refuseWith('NOT_FOUND', 404)
      return answerWith({ products: products.slice(page - 1, page) }, { has_more: page < products.length })
    })
    .on('GET /games/steam', answerWith({ search_open: true }))
    .on('GET /games/steam/search', answerWith({ items: [{ name: 'Portal' }] }))
    .on('GET /games/playstation', answerWith({ games: [{ slug: 'gta' }] }))
}

test('the hub has what the menu links to, by kind', async () => {
  const hub = await testContainer(openShop()).load(gamingHubProvider)
  // The order is that of the menu's links, not of the catalogue: steam comes first from the cards
  // section. The slug gone is linked too, but has no product and falls out.
  expect(hub.giftCards.map(({ slug }) => slug)).toEqual(['steam', 'pubg', 'nitro'])
  const kinds = (['gift-cards', 'top-ups', 'subscriptions'] as const).map((kind) =>
    productsOfKind(hub, kind).map(({ slug }) => slug),
  )
  // Steam is linked from both sections, and being in game-credit makes it a top-up, so no gift
  // card is left. Nitro is in game-credit as well, but its subscription type is looked at first.
  expect(kinds).toEqual([[], ['steam', 'pubg'], ['nitro']])
})

test.each([
  ['GET /games/steam', 'steam'],
  ['GET /games/playstation', 'playStationGames'],
] as const)('the hub loads without %s', async (call, member) => {
  const hub = await testContainer(openShop().on(call, refuseWith('FEATURE_DISABLED', 403))).load(gamingHubProvider)
  expect(hub.giftCards).toHaveLength(3)
  // Exactly one null shows that the refused part did not take the other one with it.
  expect([hub.steam, hub.playStationGames].filter((part) => part === null)).toHaveLength(1)
  expect(hub[member]).toBeNull()
})

test('without a connection the last menu stands in, but not for missing products', async () => {
  // Shared by the first two containers, so the menu stored by the first load is there for the
  // second. The third container gets no such store and has to fail.
  const preferences = new MemoryPreferences()
  const shop = openShop()
  await testContainer(shop, { preferences }).load(gamingHubProvider)
  shop.on('GET /navigation', refuseWith('SERVER_ERROR', 500))
  expect((await testContainer(shop, { preferences }).load(gamingHubProvider)).sections).toHaveLength(2)
  await expect(testContainer(shop).load(gamingHubProvider)).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
})

test('a search leaves out what is closed and what is not for gamers', async () => {
  const shop = openShop()
    .on('GET /catalog/products', answerWith({ products }))
    .on('GET /games/steam', answerWith({ search_open: false }))
  const found = await testContainer(shop).load(gamingSearchProvider('apple'))
  // The fake catalogue ignores the query and returns all four products, so it is the menu that
  // removes apple. What remains keeps the catalogue's order.
  expect(found.products.map(({ slug }) => slug)).toEqual(['pubg', 'nitro', 'steam'])
  expect([found.steamHits.length, found.playStationGames.length]).toEqual([0, 1])
  expect(shop.received('GET /games/steam/search')).toEqual([])
})

test('a search finds gift cards again once the hub can be loaded', async () => {
  const shop = openShop().on('GET /navigation', refuseWith('SERVER_ERROR', 500))
  const container = testContainer(shop)
  // Keeps the hub provider in use between the two searches, so the second one meets the failed hub
  // and has to reload it.
  container.listen(gamingHubProvider, () => {})
  expect((await container.load(gamingSearchProvider('steam'))).products).toEqual([])
  shop.on('GET /navigation', answerWith(menu))
  expect((await container.load(gamingSearchProvider('pubg'))).products).toHaveLength(1)
})

test('a search fails only when no place answers', async () => {
  const failure = refuseWith('SERVER_ERROR', 500)
  const shop = openShop().on('GET /navigation', failure).on('GET /catalog/products', failure)
  // With no hub to say what is closed, every place is searched, and Steam's one hit is enough for
  // a result.
  expect((await testContainer(shop).load(gamingSearchProvider('portal'))).steamHits).toHaveLength(1)
  shop.on('GET /games/steam/search', failure).on('GET /games/playstation', failure)
  await expect(testContainer(shop).load(gamingSearchProvider('portal'))).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
})
