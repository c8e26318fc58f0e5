/*
 * Covers the two pure steps behind the service grid: which tiles are built, in what order and
 * state, and how many columns and what sizes a width gives. Neither needs rendering, so plain
 * objects are enough as input.
 */
import { expect, test } from 'vitest'
import type { ServiceTileConfig } from '#core/config/app-config.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { buildServiceTiles } from './service-tiles.ts'
import { tileGridLayout } from './tile-grid-layout.ts'

const configured = (key: string, state = 'available') =>
  ({ key, state, title: key, route: `/${key}` }) as ServiceTileConfig

/**
 * An empty object will do: the handlers are created but never pressed.
 */
const navigator = {} as Navigator

test('tiles stand in the order of the shop, games with the gift cards that pay for them', () => {
  const keys = (...tiles: ServiceTileConfig[]) => buildServiceTiles(tiles, navigator, copyText).map(({ key }) => key)
  // 'wallet' is dropped as it is no tile of the grid, and 'gaming' appears though nobody
  // configured it, because 'gift_cards' is there.
  expect(keys(configured('vps'), configured('wallet'), configured('ai'), configured('gift_cards'))).toEqual([
    'gift_cards',
    'gaming',
    'ai',
    'vps',
  ])
  // The other way round, a configured 'gaming' without gift cards gives no tile.
  expect(keys(configured('virtual_numbers'), configured('gaming'))).toEqual(['virtual_numbers'])
})

// Under maintenance the gift cards can still be pressed and carry a badge, while the games are
// already disabled.
test.each([
  ['available', true, undefined, true],
  ['maintenance', true, copyText('به‌زودی'), false],
  ['unavailable', false, undefined, false],
])('gift cards that are %s', (state, enabled, badge, hasGames) => {
  const [giftCards, gaming] = buildServiceTiles([configured('gift_cards', state)], navigator, copyText)
  expect(giftCards).toMatchObject({ enabled, badge })
  expect(gaming).toMatchObject({ enabled: hasGames })
})

// With 0 columns the layout chooses by width: 2 at 400 and 3 at 600. Any other number is followed,
// with 2.6 giving 3.
test.each([
  ['home', 400, 0, { count: 2, wide: false, artSize: 60, textWidth: 166 }],
  ['home', 600, 0, { count: 3, wide: false }],
  ['home', 1000, 2, { count: 2, wide: true, artSize: 68, textWidth: 390 }],
  ['store', 1000, 2, { count: 2, wide: false, artSize: 92 }],
  ['store', 400, 2.6, { count: 3 }],
] as const)('%s, %d wide, %d columns asked for', (layout, width, columns, expected) => {
  expect(tileGridLayout(layout, width, columns)).toMatchObject(expected)
})
