/*
 * Checks how a delivery time is worded and which number counts as an offer's stock.
 */
import { expect, test } from 'vitest'
import { deliveryLabel } from './delivery-label.ts'
import { SellerOffer, shownStock } from './seller-offer.ts'

// 90 minutes stay minutes while 120 become 2 hours; 0 and null both drop the bracket.
test.each([
  ['instant', 90, 'تحویل آنی'],
  ['manual', 90, 'تحویل دستی (حدود 90 دقیقه)'],
  ['manual', 120, 'تحویل دستی (حدود 2 ساعت)'],
  ['manual', 0, 'تحویل دستی'],
  ['manual', null, 'تحویل دستی'],
] as const)('delivery "%s" in %s minutes', (type, minutes, label) => {
  expect(deliveryLabel(type, minutes)).toBe(label)
})

test('the stock is what the seller has set, units of open orders included; a list knows only what is free', () => {
  const json = { available: 3, stock: { total: 5, reserved: 2 }, uses_codes: false }
  expect(shownStock(SellerOffer.fromJson(json))).toBe(5)
  // fromListJson doesn't pass "stock" on, so there is no total and shownStock falls back to the
  // available 3.
  expect(shownStock(SellerOffer.fromListJson(json))).toBe(3)
})
