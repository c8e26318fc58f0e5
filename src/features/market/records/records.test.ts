/*
 * Checks how the market's readers treat scanty or odd JSON: missing fields, list entries that are
 * not maps, statuses given as plain text and flags that are not booleans. It also covers working
 * hours, from parsing them to joining neighbouring days that are alike.
 */
import { expect, test } from 'vitest'
import { MarketOffer } from './market-offer.ts'
import { MarketOrder } from './market-order.ts'
import { MarketProduct } from './market-product.ts'
import { MarketStatus } from './market-status.ts'
import { PriceOffer } from './price-offer.ts'
import { alikeDays, parseWorkingHours } from './working-hours.ts'

test('amounts of the market are shown in tomans and compared in rials', () => {
  // The amount is the `irr` text, ten times the toman figure, and the toman text keeps its commas
  // for display.
  const { fromPrice } = MarketProduct.fromJson({ from_price: { toman: '150,000', irr: '1500000' } })
  expect(fromPrice).toEqual({ amount: '1500000', formatted: '150,000', unit: 'تومان' })
})

test('an offer that says nothing of its quantity or delivery sells one unit at once', () => {
  // Three entries give two tiers, because the bare 7 is not a map and is dropped. A field missing
  // from a tier becomes 0.
  expect(MarketOffer.fromJson({ tiers: [{ min_quantity: 5 }, 7, { discount_percent: 7.5 }] })).toMatchObject({
    minQuantity: 1,
    maxQuantity: 1,
    deliveryType: 'instant',
    etaMinutes: null,
    tiers: [
      { minQuantity: 5, discountPercent: 0 },
      { minQuantity: 0, discountPercent: 7.5 },
    ],
  })
})

test.each([
  ['paid', { key: 'paid', label: 'paid', tone: null }],
  [{ key: 'paid' }, { key: 'paid', label: 'paid', tone: null }],
  [
    { key: 'paid', label: 'پرداخت شد', tone: 'success' },
    { key: 'paid', label: 'پرداخت شد', tone: 'success' },
  ],
  [undefined, { key: '', label: '', tone: null }],
])('the status %j is read', (json, status) => {
  expect(MarketStatus.parse(json)).toEqual(status)
})

test('a day without both times is closed', () => {
  const sunday = { from: '09:00', to: '18:00' }
  // Saturday lacks its closing time and Monday is not a map, so just Sunday is left.
  expect([...parseWorkingHours({ sat: { from: '09:00' }, sun: sunday, mon: 'closed' })]).toEqual([['sun', sunday]])
  expect(parseWorkingHours([sunday]).size).toBe(0)
})

test.each([
  [{ sat: 18, sun: 18, mon: 18, tue: 18, wed: 18, thu: 18, fri: 18 }, ['sat–fri until 18']],
  [{ sat: 18, sun: 18, tue: 18, wed: 13, thu: 13 }, ['sat–sun until 18', 'tue–tue until 18', 'wed–thu until 13']],
])('the closing times %j take the lines %j', (closings, lines) => {
  // Every day opens at 9, so only the closing time or a missing day can end a run. In the second
  // row Monday is missing, which keeps Sunday and Tuesday apart although both close at 18.
  const json = Object.entries(closings).map(([day, to]) => [day, { from: 9, to }])
  const runs = alikeDays(parseWorkingHours(Object.fromEntries(json)))
  expect(runs.map(({ first, last, to }) => `${first}–${last} until ${to}`)).toEqual(lines)
})

test('nothing may be done with an order of which the server says nothing', () => {
  // Neither the text 'true' nor the number 1 may pass for a true flag.
  const { status, items, ...order } = MarketOrder.fromJson({ items: [{ units: [{ revealable: 'true' }] }], held: 1 })
  expect(items[0]?.units[0]?.revealable).toBe(false)
  // Looks through all the remaining top-level fields, so a flag added to the order later is
  // checked as well.
  expect(Object.entries(order).filter(([, value]) => value === true)).toEqual([])
  expect(PriceOffer.fromJson({})).toMatchObject({ quantity: 1, usable: false, cancellable: false, canDecide: false })
})
