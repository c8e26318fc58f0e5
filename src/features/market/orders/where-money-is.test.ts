import { expect, test } from 'vitest'
import { MarketOrder } from '../records/market-order.ts'
import { whereMoneyIs } from './where-money-is.ts'

const paid = { paid_at: '2026-09-30T10:00:00Z' }
const units = (...statuses: string[]) => ({ items: [{ units: statuses.map((status) => ({ status })) }] })

test.each([
  ['unpaid', units('pending'), null],
  ['paid, with a unit still to come', { ...paid, ...units('delivered', 'pending') }, /نزد وارنلو می‌ماند/],
  ['paid back', { ...paid, ...units('refunded') }, null],
  ['over', { ...paid, ...units('delivered', 'replaced') }, null],
  ['delivered, to be inspected', { ...paid, ...units('delivered'), can_confirm: true }, /نزد وارنلو است/],
  ['delivered, but withheld', { ...paid, ...units('delivered'), can_dispute: true }, /نزد وارنلو می‌ماند/],
  ['disputed', { ...paid, ...units('disputed'), open_dispute: { id: 'DSP-1' } }, /مسدود/],
])('the money of an order that is %s', (_, json, text) => {
  const told = whereMoneyIs(MarketOrder.fromJson(json))
  if (text) expect(told).toMatch(text)
  else expect(told).toBeNull()
})
