import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import type { CatalogProduct } from '#features/catalog/catalog-product.ts'
import type { CatalogRepository } from '#features/catalog/catalog-repository.ts'
import type { GamesRepository } from '../games-repository.ts'
import { type GamingHub, linkedSlugs, NavSection } from './gaming-hub.ts'

interface GamingHubDeps {
  readonly api: ApiClient
  readonly cache: JsonCache
  readonly catalogue: CatalogRepository
  readonly games: GamesRepository
}

/** Steam and PlayStation may be missing; without the menu or the products there is no hub. */
export async function loadGamingHub({ api, cache, catalogue, games }: GamingHubDeps): Promise<GamingHub> {
  const [sections, products, steam, playStation] = await Promise.all([
    fetchNavigationConfig(api, cache),
    fetchHubProducts(catalogue),
    nullOnFailure(games.fetchSteamHome()),
    nullOnFailure(games.fetchPlayStationGames()),
  ])
  const bySlug = new Map(products.map((product) => [product.slug, product]))
  const giftCards = [...linkedSlugs(sections)].flatMap((slug) => bySlug.get(slug) ?? [])
  return { sections, giftCards, steam, playStationGames: playStation?.items ?? null }
}

export const nullOnFailure = <T>(call: Promise<T>): Promise<T | null> => call.catch(() => null)

const fetchNavigationConfig = (api: ApiClient, cache: JsonCache): Promise<NavSection[]> =>
  cache.load('navigation.v1', {
    fetch: () => api.get('/navigation', asIs),
    read: ({ data }) => readGamingSections(data),
  })

function readGamingSections(navigation: JsonMap): NavSection[] {
  const group = readMapList(navigation, 'groups').find((one) => readStringField(one, 'key') === 'gaming') ?? {}
  return readMapList(group, 'sections')
    .map(NavSection.fromJson)
    .filter(({ links }) => links.length > 0)
}

const furtherPages = [2, 3, 4, 5]

/** The first hundred products. The first page tells whether there are more, which are then asked for together. */
async function fetchHubProducts(catalogue: CatalogRepository): Promise<CatalogProduct[]> {
  const pages = [await catalogue.fetchProducts()]
  const calls = pages[0]!.hasMore ? furtherPages.map((page) => catalogue.fetchProducts({ page })) : []
  // A page past the last one may be refused, which matters to nobody.
  void Promise.allSettled(calls)
  for (const call of calls) {
    if (pages.at(-1)!.hasMore) pages.push(await call)
  }
  return pages.flatMap(({ items }) => items)
}
