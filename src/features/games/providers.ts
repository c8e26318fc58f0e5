/*
 * Makes the games repository from the API client and declares the shared reads that go through it.
 * Reads that depend on a slug or a query are families, with that key in the provider's name too,
 * so that each key has a name of its own.
 */
import { apiClientProvider } from '#core/api/providers.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { GamesRepository } from './games-repository.ts'

/**
 * PlayStationGamesState reads this one directly, as its list is fetched page by page and with
 * filters; no shared read below covers it.
 */
export const gamesRepositoryProvider = provider(
  'gamesRepository',
  (ref) => new GamesRepository(ref.watch(apiClientProvider)),
)

export const playStationGameProvider = family((slug: string) =>
  sharedDataProvider(`playStationGame(${slug})`, (ref) =>
    ref.watch(gamesRepositoryProvider).fetchPlayStationGame(slug),
  ),
)

export const steamHomeProvider = sharedDataProvider('steamHome', (ref) =>
  ref.watch(gamesRepositoryProvider).fetchSteamHome(),
)

export const steamGameProvider = family((slug: string) =>
  sharedDataProvider(`steamGame(${slug})`, (ref) => ref.watch(gamesRepositoryProvider).fetchSteamGame(slug)),
)

export const steamSearchProvider = family((query: string) =>
  sharedDataProvider(`steamSearch(${query})`, (ref) => ref.watch(gamesRepositoryProvider).searchSteam(query)),
)

export const steamWalletProvider = sharedDataProvider('steamWallet', (ref) =>
  ref.watch(gamesRepositoryProvider).fetchSteamWallet(),
)
