/*
 * Follows price and stock alerts through simulated time: the clock is advanced past the looks, 20
 * seconds apart, and past the pretend seller's step after 60 seconds, then the customer's
 * notifications are read.
 */
import { expect, test } from 'vitest'
import { createBackend } from '#backend/create-backend.ts'
import { buy } from './buy.ts'

function openAlerts() {
  const { accounts, clock, market, notifications } = createBackend()
  const customer = accounts.create('09351112233')
  const news = () => notifications.of(customer).map(({ title, route }) => [title, route])
  return { clock, customer, market, news }
}

test('an alert tells once that the price has fallen to its target', () => {
  const { clock, customer, market, news } = openAlerts()
  const offer = market.offer('ofr-steam-10-us-arman')
  market.alerts.set({ customer, product: offer.product, type: 'price', target: 1_000_000 })
  // Long enough for the pretend seller's turn as well: the target lies below 85% of the price, so
  // nothing is lowered.
  clock.advance(120)
  expect(news()).toEqual([])
  offer.price = 990_000
  clock.advance(60)
  expect(news()).toEqual([['محصولی که منتظرش بودید ارزان شد', '/market/products/steam-10-us']])
  expect(market.alerts.of(customer)).toEqual([])
})

test('a pretend seller goes down to a target that is not far below, and fills an empty shelf', () => {
  const { clock, customer, market, news } = openAlerts()
  const set = (slug: string, type: 'price' | 'stock', target?: number) =>
    market.alerts.set({ customer, product: market.product(slug), type, ...(target && { target }) })
  set('steam-10-us', 'price', 1_600_000)
  set('nintendo-35-us', 'stock')
  // The sellers act at 60 seconds, and a later look within these 100 notices both changes.
  clock.advance(100)
  expect(news()).toHaveLength(2)
  expect(buy(market, customer, { offer: 'ofr-steam-10-us-arman', quantity: 1 }).unitPrice).toBe(1_600_000)
})

test('a stock alert on what can be bought waits until that was gone', () => {
  const { clock, customer, market, news } = openAlerts()
  const offer = market.offer('ofr-visa-10-arman')
  market.alerts.set({ customer, product: offer.product, type: 'stock' })
  clock.advance(100)
  // A stock alert needs a look that finds nothing to buy; 40 seconds hold at least one.
  offer.status = 'paused'
  clock.advance(40)
  expect(news()).toEqual([])
  offer.status = 'active'
  clock.advance(40)
  expect(news()).toHaveLength(1)
})
