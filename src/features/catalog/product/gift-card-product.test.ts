/*
 * Covers how product JSON becomes a product: when it can be bought, how buy-back terms fall back
 * to defaults, and which incomplete links and companions are dropped. All cases go through
 * GiftCardProduct.fromJson, so they also show that it accepts JSON with nearly every key absent.
 */
import { expect, test } from 'vitest'
import { canBuy, GiftCardProduct } from './gift-card-product.ts'

const read = GiftCardProduct.fromJson
const variants = [{ id: 'a' }]

test.each([
  [{}, false],
  [{ variants }, true],
  [{ variants, directions: ['sell'] }, false],
  [{ directions: ['buy', 'sell'] }, true],
])('%j can be bought: %s', (json, expected) => {
  expect(canBuy(read(json))).toBe(expected)
})

test('what the platform buys back reads its terms with their defaults', () => {
  // The 'card' method is dropped and 'wallet' stays. With 'card' alone nothing would be left, so
  // 'bank' stands in. Bank '017' is dropped because its name is empty.
  const sell = { payout_methods: ['card', 'wallet'], banks: { iban: { '017': '', '012': 'ملت' }, card: null } }
  expect(read({ sell }).sell).toMatchObject({
    faceCurrency: 'UUSD',
    decimals: 2,
    payoutMethods: ['wallet'],
    ibanBanks: new Map([['012', 'ملت']]),
  })
  expect(read({ sell: { payout_methods: ['card'] } }).sell?.payoutMethods).toEqual(['bank'])
  expect(read({ sell: true }).sell).toBeNull()
})

test('links without an address and a companion without a page are left out', () => {
  const product = read({ companion: { name: 'x' }, quick_links: [{ label: 'a' }, { url: 'https://pay.test' }] })
  expect([product.companion, product.quickLinks.map(({ url }) => url)]).toEqual([null, ['https://pay.test']])
})
