/*
 * Checks two functions on games that PsGame.fromJson has parsed: what psSelection settles on for a
 * choice, and which capacity recommendCapacity advises. The builders fill in the JSON that a row
 * doesn't care about, so each row shows only what decides its outcome.
 */
import { expect, test } from 'vitest'
import { PsGame } from './ps-game.ts'
import { type PsChoice, psSelection } from './ps-selection.ts'
import { type PlayStyle, type Priority, recommendCapacity } from './recommend-capacity.ts'

const both = ['PS4', 'PS5']
/**
 * The rest is spread last, so a row can replace the platform, the price or the availability.
 */
const capacity = (key: string, rest: object = {}) => ({
  platform: 'PS5',
  capacity: key,
  price: '1',
  available: true,
  ...rest,
})
const recommendsC2 = { capacity_info: { cards: { c2: { badge: { style: 'recommended' } } } } }
/**
 * The edition costs 9 and a capacity 1 by default, so the expected price tells which of the two
 * was taken.
 */
const inCapacities = (...capacities: object[]) => ({
  ...recommendsC2,
  capacity_mode: true,
  editions: [{ id: 'a', platforms: ['PS5'], price: '9', capacities }],
})
/**
 * Edition a is for PS5 alone and b for both consoles, so only b is left on PS4.
 */
const plain = {
  editions: [
    { id: 'a', platforms: ['PS5'], price: '5' },
    { id: 'b', platforms: both, price: '7' },
  ],
}

// The expected values are the console, the edition's id, the capacity, the price and whether it is
// for sale, in this order.
test.each<[string, object, Partial<PsChoice>, unknown[]]>([
  ['the newest console first', plain, {}, ['PS5', 'a', undefined, '5', true]],
  [
    'another console has its own editions',
    plain,
    { console: 'PS4', editionId: 'a' },
    ['PS4', 'b', undefined, '7', true],
  ],
  [
    'a console that the game lacks',
    { editions: [plain.editions[0]] },
    { console: 'PS4' },
    ['PS5', 'a', undefined, '5', true],
  ],
  ['not for sale yet', { ...plain, soon: 'بهار' }, {}, ['PS5', 'a', undefined, '5', false]],
  ['no editions', {}, {}, ['PS5', undefined, undefined, null, false]],
  ['the recommended capacity', inCapacities(capacity('c1'), capacity('c2')), {}, ['PS5', 'a', 'c2', '1', true]],
  [
    'the recommended one is sold out',
    inCapacities(capacity('c1'), capacity('c2', { available: false })),
    {},
    ['PS5', 'a', 'c1', '1', true],
  ],
  ['the chosen one', inCapacities(capacity('c1'), capacity('c2')), { capacity: 'c1' }, ['PS5', 'a', 'c1', '1', true]],
  [
    'the chosen one is sold out',
    inCapacities(capacity('c1', { available: false }), capacity('c2')),
    { capacity: 'c1' },
    ['PS5', 'a', 'c2', '1', true],
  ],
  ['all sold out', inCapacities(capacity('c1', { available: false })), {}, ['PS5', 'a', undefined, null, false]],
  [
    'none for this console',
    inCapacities(capacity('c1', { platform: 'PS4' })),
    {},
    ['PS5', 'a', undefined, null, false],
  ],
  ['an edition that is sold as a whole', inCapacities(), {}, ['PS5', 'a', undefined, '9', true]],
])('%s', (_, json, choice, expected) => {
  // Nothing is tapped unless the row says so.
  const nothing = { console: null, editionId: null, capacity: null }
  const selection = psSelection(PsGame.fromJson({ ...json }), { ...nothing, ...choice })
  const { console, edition, option, price, isForSale } = selection
  expect([console, edition?.id, option?.capacity, price, isForSale]).toEqual(expected)
})

/**
 * The modes become feature keys, which is what recommendCapacity compares with the play style.
 */
const playable = (key: string, price: string, modes: string[], available = true) =>
  capacity(key, { price, available, feature_list: modes.map((mode) => ({ key: mode })) })

// In the first row c2 is looked at first but can't be played offline, so c3 wins. Prices are
// compared as numbers: 900000 is below 1500000, though as text it would sort after it. At equal
// prices c1 wins by the order in which recommendCapacity looks capacities up, not by the order of
// the options. Feature keys are case-sensitive, so "Online" doesn't count.
test.each<[PlayStyle, Priority, object[], string | undefined]>([
  ['both', 'daily', [playable('c2', '9', ['online']), playable('c3', '5', ['online', 'offline'])], 'c3'],
  ['online', 'daily', [playable('c3', '1', ['online']), playable('c2', '9', ['online'])], 'c2'],
  ['offline', 'price', [playable('c1', '1500000', ['offline']), playable('c2', '900000', ['offline'])], 'c2'],
  ['offline', 'price', [playable('c2', '5', ['offline']), playable('c1', '5', ['offline'])], 'c1'],
  ['online', 'price', [playable('c1', '1', ['Online']), playable('c3', '2', ['online'], false)], undefined],
  ['both', 'own', [playable('full', '9', []), playable('c2', '1', ['online', 'offline'])], 'full'],
  ['online', 'own', [playable('full', '9', [], false), playable('c2', '1', ['online'])], undefined],
])('for playing %s with %s in mind, of %j', (playStyle, priority, capacities, expected) => {
  const { editions } = PsGame.fromJson(inCapacities(...capacities))
  expect(recommendCapacity(editions[0]!.capacities, playStyle, priority)?.capacity).toBe(expected)
})
