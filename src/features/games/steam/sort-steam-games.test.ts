import { expect, test } from 'vitest'
import { sortSteamGames } from './sort-steam-games.ts'
import { SteamHome } from './steam-home.ts'

test('games without a price come last in either order', () => {
  const prices = ['2450000', null, '2150000', 'soon', '10000000']
  const { games } = SteamHome.fromJson({ games: prices.map((from) => ({ from })) })
  const sorted = (order: 'cheapest' | 'priciest') => sortSteamGames(games, order).map(({ from }) => from)
  expect(sorted('cheapest')).toEqual(['2150000', '2450000', '10000000', null, 'soon'])
  expect(sorted('priciest')).toEqual(['10000000', '2450000', '2150000', null, 'soon'])
})
