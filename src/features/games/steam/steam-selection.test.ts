/*
 * Checks steamSelection on games parsed from raw JSON, so the defaults of SteamGame.fromJson take
 * part. Each row gives a game, what differs from an untouched choice, and the expected offer id,
 * form, quantity and total.
 */
import { expect, test } from 'vitest'
import { SteamGame } from './steam-game.ts'
import { type SteamChoice, steamSelection } from './steam-selection.ts'

/**
 * Quantity 1 is raised to 2 and costs 200; 9 is cut to 5 and costs 500.
 */
const key = { id: 'key', price: '100', min: 2, max: 5 }
/**
 * Without min and max both are read as 1, so asking for 3 gives one for 70.
 */
const single = { id: 'single', price: '70' }
/**
 * Its max has no effect: a gift is sold singly, so asking for 3 still gives one for 80.
 */
const gift = { id: 'gift', price: '80', max: 5 }

const nothingChosen: SteamChoice = { isGift: false, offerId: null, quantity: 1 }

test.each<[object, Partial<SteamChoice>, unknown[]]>([
  [{ keys: [key, single], gifts: [{ regions: [gift] }] }, {}, ['key', false, 2, '200']],
  [{ keys: [key, single] }, { quantity: 9 }, ['key', false, 5, '500']],
  [{ keys: [key, single] }, { offerId: 'single', quantity: 3 }, ['single', false, 1, '70']],
  [{ keys: [key], gifts: [{}, { regions: [gift] }] }, { isGift: true, quantity: 3 }, ['gift', true, 1, '80']],
  [{ keys: [key], gifts: [{ regions: [gift] }] }, { isGift: true, offerId: 'key' }, ['gift', true, 1, '80']],
  [{ keys: [key] }, { isGift: true }, ['key', false, 2, '200']],
  [{ gifts: [{ regions: [gift] }] }, {}, ['gift', true, 1, '80']],
  [{ keys: [{ id: 'free' }] }, {}, ['free', false, 1, null]],
  [{}, { isGift: true }, [undefined, false, 1, null]],
])('%j under %j', (game, choice, expected) => {
  const { offer, isGift, quantity, total } = steamSelection(SteamGame.fromJson({ ...game }), {
    ...nothingChosen,
    ...choice,
  })
  expect([offer?.id, isGift, quantity, total]).toEqual(expected)
})
