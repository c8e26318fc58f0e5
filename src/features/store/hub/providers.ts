/*
 * Provides the gaming hub and the searches that run over it. A search first gets the hub, then
 * passes it with the two repositories to runGamingSearch.
 */
import { apiClientProvider, preferencesProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { asyncProvider, family } from '#core/state/providers.ts'
import { catalogRepositoryProvider } from '#features/store/catalog/providers.ts'
import { gamesRepositoryProvider } from '#features/store/games/providers.ts'
import type { GamingHub } from './gaming-hub.ts'
import { loadGamingHub, nullOnFailure } from './load-gaming-hub.ts'
import { runGamingSearch } from './run-gaming-search.ts'

/** One for all pages of the hub. */
export const gamingHubProvider = asyncProvider('gamingHub', (ref) =>
  loadGamingHub({
    api: ref.watch(apiClientProvider),
    cache: ref.watch(preferencesProvider),
    catalogue: ref.watch(catalogRepositoryProvider),
    games: ref.watch(gamesRepositoryProvider),
  }),
)

/** A hub that has failed is asked for again: without it no search finds any products. */
async function hubToSearch(container: Container): Promise<GamingHub | null> {
  // Read before the load, so that its error tells of a failure from before this search.
  const last = container.read(gamingHubProvider)
  const hub = await nullOnFailure(container.load(gamingHubProvider))
  if (hub) return hub
  // Only an older failure earns a second request; a hub that failed just now isn't asked for again
  // at once.
  const next = last.error === undefined ? null : await nullOnFailure(container.reload(gamingHubProvider))
  // If the old state had an error and a value, and both requests fail, the search goes on with
  // that older value. Null is left when there was none.
  return next ?? last.value ?? null
}

export const gamingSearchProvider = family((query: string) =>
  asyncProvider(`gamingSearch(${query})`, async (ref) => {
    const request = new AbortController()
    // Registered before the hub is awaited, so leaving during that wait already aborts the signal
    // that the search gets.
    ref.onDispose(() => request.abort())
    return runGamingSearch(query, {
      hub: await hubToSearch(ref.container),
      catalogue: ref.read(catalogRepositoryProvider),
      games: ref.read(gamesRepositoryProvider),
      signal: request.signal,
    })
  }),
)
