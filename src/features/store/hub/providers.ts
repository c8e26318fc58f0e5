import { apiClientProvider, preferencesProvider } from '#core/api/providers.ts'
import { asyncProvider, family } from '#core/state/providers.ts'
import { catalogRepositoryProvider } from '#features/store/catalog/providers.ts'
import { gamesRepositoryProvider } from '#features/store/games/providers.ts'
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

export const gamingSearchProvider = family((query: string) =>
  asyncProvider(`gamingSearch(${query})`, async (ref) => {
    const request = new AbortController()
    ref.onDispose(() => request.abort())
    return runGamingSearch(query, {
      hub: await nullOnFailure(ref.container.load(gamingHubProvider)),
      catalogue: ref.read(catalogRepositoryProvider),
      games: ref.read(gamesRepositoryProvider),
      signal: request.signal,
    })
  }),
)
