import type { CatalogProduct } from '#features/catalog/catalog-product.ts'
import type { CatalogRepository } from '#features/catalog/catalog-repository.ts'
import type { GamesRepository } from '../games-repository.ts'
import type { PsGameSummary } from '../playstation/ps-game-summary.ts'
import type { SteamSearchHit } from '../steam/steam-search-hit.ts'
import { type GamingHub, linkedProductSlugs } from './gaming-hub.ts'
import { nullOnFailure } from './load-gaming-hub.ts'

/** Of which place the results are shown. */
export type GamingSearchScope = 'all' | 'steam' | 'playstation' | 'products'

/** What was found in each place; nothing where the place gave no answer. */
export interface GamingSearchResults {
  readonly steamHits: readonly SteamSearchHit[]
  readonly playStationGames: readonly PsGameSummary[]
  readonly playStationHasMore: boolean
  readonly products: readonly CatalogProduct[]
}

interface SearchPlaces {
  readonly hub: GamingHub | null
  readonly catalogue: CatalogRepository
  readonly games: GamesRepository
  readonly signal: AbortSignal
}

/** Looks in all three places at once; fails only when none of them answers. */
export async function runGamingSearch(q: string, { hub, catalogue, games, signal }: SearchPlaces) {
  const searchesSteam = !hub || hub.steam?.searchOpen === true
  const searchesPlayStation = !hub || hub.playStationGames !== null
  const found = catalogue.fetchProducts({ q, signal })
  const [steamHits, playStation, products] = await Promise.all([
    searchesSteam ? nullOnFailure(games.searchSteam(q)) : null,
    searchesPlayStation ? nullOnFailure(games.fetchPlayStationGames({ q })) : null,
    nullOnFailure(found),
  ])
  // Then the catalogue's failure tells what is wrong.
  if (!steamHits && !playStation && !products) await found
  const forGamers = hub && linkedProductSlugs(hub)
  return {
    steamHits: steamHits ?? [],
    playStationGames: playStation?.items ?? [],
    playStationHasMore: playStation?.hasMore ?? false,
    products: products?.items.filter(({ slug }) => forGamers?.has(slug)) ?? [],
  } satisfies GamingSearchResults
}
