/*
 * Offers the game data as async providers that all fetch through one shared repository. The
 * repository is built on the API client, and each provider watches it, so a new client leads to a
 * new repository and fresh fetches.
 */
import { apiClientProvider } from '#core/api/providers.ts'
import { asyncProvider, family, provider } from '#core/state/providers.ts'
import { GamesRepository } from './games-repository.ts'

export const gamesRepositoryProvider = provider(
  'gamesRepository',
  (ref) => new GamesRepository(ref.watch(apiClientProvider)),
)

/**
 * The slug is part of the provider's name, so each game has a name of its own.
 */
export const playStationGameProvider = family((slug: string) =>
  asyncProvider(`playStationGame(${slug})`, (ref) => ref.watch(gamesRepositoryProvider).fetchPlayStationGame(slug)),
)

export const steamHomeProvider = asyncProvider('steamHome', (ref) =>
  ref.watch(gamesRepositoryProvider).fetchSteamHome(),
)

export const steamGameProvider = family((slug: string) =>
  asyncProvider(`steamGame(${slug})`, (ref) => ref.watch(gamesRepositoryProvider).fetchSteamGame(slug)),
)

/**
 * Keyed by the exact query text: 'doom' and 'doom ' are two separate searches.
 */
export const steamSearchProvider = family((query: string) =>
  asyncProvider(`steamSearch(${query})`, (ref) => ref.watch(gamesRepositoryProvider).searchSteam(query)),
)

export const steamWalletProvider = asyncProvider('steamWallet', (ref) =>
  ref.watch(gamesRepositoryProvider).fetchSteamWallet(),
)
