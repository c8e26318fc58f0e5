import type { SteamGameSummary } from './steam-home.ts'

/** `suggested` is the server's own order. */
export type SteamSort = 'suggested' | 'cheapest' | 'priciest'

/** Games without a price come last, as they stood. */
export function sortSteamGames(games: readonly SteamGameSummary[], order: SteamSort): readonly SteamGameSummary[] {
  if (order === 'suggested') return games
  const isPriced = ({ from }: SteamGameSummary) => /^\d+$/.test(from ?? '')
  const direction = order === 'cheapest' ? 1 : -1
  const priced = games.filter(isPriced).sort((a, b) => direction * (Number(a.from) - Number(b.from)))
  return [...priced, ...games.filter((game) => !isPriced(game))]
}
