/*
 * Provides the hub, shared by the pages that show it, and one search provider for each query. A
 * search first gets the hub, because the hub decides which places are asked and which products
 * count as being for gamers.
 */
import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import type { Container } from '#core/state/container.ts'
import { family } from '#core/state/providers.ts'
import { catalogRepositoryProvider } from '#features/catalog/providers.ts'
import { gamesRepositoryProvider } from '../providers.ts'
import type { GamingHub } from './gaming-hub.ts'
import { loadGamingHub, nullOnFailure } from './load-gaming-hub.ts'
import { runGamingSearch } from './run-gaming-search.ts'

/** One for all pages of the hub. */
export const gamingHubProvider = sharedDataProvider('gamingHub', (ref) =>
  loadGamingHub({
    api: ref.watch(apiClientProvider),
    cache: ref.watch(jsonCacheProvider),
    catalogue: ref.watch(catalogRepositoryProvider),
    games: ref.watch(gamesRepositoryProvider),
  }),
)

/** A hub that has failed is asked for again: without it no search finds any products. */
async function hubToSearch(container: Container): Promise<GamingHub | null> {
  // Read before the reload, so that a value from an earlier load can still serve if the new
  // attempt fails. With neither, the search goes on with null and finds no products.
  const { error, value = null } = container.read(gamingHubProvider)
  const hub = error === undefined ? container.load(gamingHubProvider) : container.reload(gamingHubProvider)
  return (await nullOnFailure(hub)) ?? value
}

export const gamingSearchProvider = family((query: string) =>
  sharedDataProvider(`gamingSearch(${query})`, async (ref) => {
    // Set up before the first await, so leaving while the hub still loads also aborts the
    // catalogue request.
    const request = new AbortController()
    ref.onDispose(() => request.abort())
    return runGamingSearch(query, {
      hub: await hubToSearch(ref.container),
      catalogue: ref.read(catalogRepositoryProvider),
      games: ref.read(gamesRepositoryProvider),
      signal: request.signal,
    })
  }),
)
