/*
 * Runs orders through a whole back end whose clock moves only when a test advances it, so
 * half-hour deadlines and delayed deliveries pass at once. `openShop` gives one customer a single
 * unpaid order of 300000 tomans and records in `told` what the feature hears; each test then
 * drives the order and checks its status, the callbacks and the wallet.
 */
import { expect, test } from 'vitest'
import { createBackend } from '#backend/create-backend.ts'
import { delivered, type OrderDraft } from './orders.ts'

/**
 * The draft is spread last, so a test can add or replace members such as `deliver` or `onlyOnce`.
 */
function openShop(draft: Partial<OrderDraft> = {}) {
  const { accounts, clock, orders, wallets } = createBackend()
  const customer = accounts.create('09351112233')
  const told: string[] = []
  const order = orders.create(customer, {
    family: 'vps',
    title: 'سرور مجازی',
    items: [{ title: 'سرور مجازی', subtotal: 300_000 }],
    onPaid: () => told.push('paid'),
    onLapsed: () => told.push('lapsed'),
    ...draft,
  })
  return { clock, customer, order, orders, told, wallets }
}

test('a feature hears once that its order was paid, and ends it when it likes', () => {
  const { clock, order, orders, told } = openShop()
  orders.markPaid(order)
  // Without `deliver` nothing is scheduled after payment, and the payment deadline that passes
  // here finds the order no longer waiting.
  clock.advance(3600)
  expect([told, order.status]).toEqual([['paid'], 'processing'])
  orders.complete(order, [delivered({})])
  expect([order.status, order.deliveries.length]).toEqual(['completed', 1])
})

test('a feature hears once that its order lapsed, whether time ran out or the customer cancelled', () => {
  const late = openShop()
  late.clock.advance(3600)
  expect([late.told, late.order.status]).toEqual([['lapsed'], 'expired'])

  const cancelled = openShop()
  cancelled.orders.cancel(cancelled.order)
  // The timer set at creation still fires after 30 minutes, but it must leave a cancelled order
  // alone, or "lapsed" would appear twice.
  cancelled.clock.advance(3600)
  expect([cancelled.told, cancelled.order.status]).toEqual([['lapsed'], 'cancelled'])
})

test('money goes back to the wallet, never more than was paid, and nothing is delivered for it any more', () => {
  const { clock, customer, order, orders, wallets } = openShop({ deliver: () => [delivered({})] })
  expect(() => orders.refund(order)).toThrow()
  orders.markPaid(order)
  orders.refund(order, 100_000)
  expect(order.status).toBe('partially_refunded')
  // Of 300000 tomans 100000 went back, so 200000 are left and this is one too many.
  expect(() => orders.refund(order, 200_001)).toThrow()
  orders.refund(order)
  // Payment scheduled a delivery for five seconds later; when it comes due it finds the order
  // refunded and delivers nothing.
  clock.advance(3600)
  expect([order.status, order.deliveries]).toEqual(['refunded', []])
  expect(wallets.movements(customer).map(({ type, amount, orderId }) => [type, amount, orderId])).toEqual([
    ['refund', 200_000, order.id],
    ['refund', 100_000, order.id],
  ])
  expect(() => orders.refund(order)).toThrow()
})

test('what nobody needs twice is ordered once until it is paid, with the whole time to pay it', () => {
  const { clock, customer, order, orders } = openShop({ onlyOnce: 'renewal' })
  const { items, title } = order
  const again = (onlyOnce?: string) =>
    orders.create(customer, { family: 'vps', title, items, ...(onlyOnce && { onlyOnce }) })
  // Only the same `onlyOnce` name leads back to the open order; another name, or none, makes a new
  // one.
  expect([again('renewal'), again('another') === order, again() === order]).toEqual([order, false, false])
  clock.advance(29 * 60)
  // Ordering again at minute 29 moves the deadline to minute 59. The first timer, at minute 30,
  // sees a changed `payableUntil` and does nothing, so the order is still open at minute 58.
  again('renewal')
  clock.advance(29 * 60)
  expect(order.status).toBe('awaiting_payment')
  orders.awaitConfirmation(order)
  // A payment that the bank has yet to confirm still counts as unpaid, so no second order is made.
  expect(again('renewal')).toBe(order)
  orders.markPaid(order)
  expect(again('renewal')).not.toBe(order)
})
