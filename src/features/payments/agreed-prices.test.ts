/*
 * Notes one agreed price per row, compares it with an order total, and expects the grouped agreed
 * price, or undefined where there is nothing to tell.
 */
import { expect, test } from 'vitest'
import { Container } from '#core/state/container.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { type AgreedPrice, agreedPricesProvider } from './agreed-prices.ts'

test.each<[string, AgreedPrice, string, string | undefined]>([
  ['a risen price', { toman: '290000' }, '490,000', '290,000'],
  ['a fallen price', { toman: '490,000' }, '290,000', '490,000'],
  ['the same price, written differently', { toman: '290000' }, '290,000', undefined],
  ['a discount that was expected', { toman: '490000', mayBeLess: true }, '290,000', undefined],
  ['a risen price in spite of a discount', { toman: '290000', mayBeLess: true }, '490,000', '290,000'],
  ['a price that the page did not know', { toman: null }, '490,000', undefined],
])('%s', (_, agreed, total, expected) => {
  // Needs a new container per row: the last row notes nothing, so a price left under `VL-1` would
  // be compared instead.
  const prices = new Container().read(agreedPricesProvider)
  prices.note('VL-1', agreed)
  expect(prices.changedFrom('VL-1', sampleMoney(total))).toBe(expected)
})
