import { expect, test } from 'vitest'
import { createBackend } from '#backend/create-backend.ts'
import { buy } from './buy.ts'
import type { MarketOrder } from './market-order.ts'
import { marketOrderJson } from './market-order-json.ts'
import type { CodeStock } from './stock.ts'

const hour = 3600

function openMarket() {
  const backend = createBackend()
  const { accounts, market, payments, wallets } = backend
  const buyer = accounts.create('09351112233')
  wallets.add(buyer, 'deposit', 100_000_000)
  const purchase = (offer: string, request: Partial<Parameters<typeof buy>[2]> = {}) =>
    buy(market, buyer, { offer: `ofr-${offer}`, quantity: 1, ...request })
  const pay = ({ checkout }: MarketOrder) => payments.payOrder(checkout, { method: 'wallet', useWallet: true })
  const earned = ({ offer: { store } }: MarketOrder) =>
    (['pending', 'blocked', 'available'] as const).map((account) => market.ledger.balance(store, account))
  return { ...backend, buyer, purchase, pay, earned }
}

const codesOf = ({ units }: MarketOrder) => units.map(({ content }) => content)

test('what a buyer pays waits for the inspection and then goes to the seller, but for the commission', () => {
  const { buyer, clock, earned, pay, purchase, wallets } = openMarket()
  const order = purchase('steam-10-us-arman', { quantity: 5, coupon: 'arman10' })
  const [pending, blocked, available] = earned(order)
  expect(order.unitPrice).toBe(Math.round(order.offer.price * 0.95 * 0.9))
  pay(order)
  expect(wallets.balance(buyer)).toBe(100_000_000 - 5 * order.unitPrice)
  expect(new Set(codesOf(order)).size).toBe(5)
  const net = 5 * (order.unitPrice - Math.round(order.unitPrice * 0.04))
  expect(earned(order)).toEqual([pending! + net, blocked, available])
  clock.advance(25 * hour)
  expect([order.stage, order.checkout.status]).toEqual(['over', 'completed'])
  expect(earned(order)[2]).toBe(available! + net)
})

test('a refund takes from the seller exactly what it was for, and the rest can be inspected again', () => {
  const { buyer, clock, earned, market, pay, purchase, wallets } = openMarket()
  const order = purchase('apple-50-us-sib', { quantity: 3 })
  const before = earned(order)
  pay(order)
  const unitIds = [order.units[1]!.id]
  const dispute = market.disputes.open(order, { reason: 'invalid_code', description: 'خطا می‌دهد', unitIds, files: [] })
  expect(earned(order)).toEqual([before[0], before[1]! + 3 * order.unitNet, before[2]])
  clock.advance(60)
  expect([dispute.status, order.stage, order.checkout.status]).toEqual(['refunded', 'inspection', 'partially_refunded'])
  expect(wallets.balance(buyer)).toBe(100_000_000 - 2 * order.unitPrice)
  expect(earned(order)).toEqual([before[0]! + 2 * order.unitNet, before[1], before[2]])
  clock.advance(23.99 * hour)
  expect(order.stage).toBe('inspection')
})

test('what was paid back once is not paid back again with a second complaint', () => {
  const { buyer, clock, market, pay, purchase, wallets } = openMarket()
  const order = purchase('apple-50-us-sib', { quantity: 3 })
  pay(order)
  const complain = (unitIds: string[]) => {
    market.disputes.open(order, { reason: 'invalid_code', description: 'خطا می‌دهد', unitIds, files: [] })
    clock.advance(60)
  }
  complain([order.units[1]!.id])
  expect(() => complain([order.units[1]!.id])).toThrow('پیش‌تر برگشته است')
  complain([])
  expect(order.stage).toBe('refunded')
  expect(wallets.balance(buyer)).toBe(100_000_000)
})

test('who got a used code gets another one', () => {
  const { clock, market, pay, purchase } = openMarket()
  const order = purchase('steam-50-us-kelid')
  pay(order)
  const [used] = codesOf(order)
  market.disputes.open(order, { reason: 'used_code', description: 'استفاده شده', unitIds: [], files: [] })
  clock.advance(60)
  expect(order.units[0]).toMatchObject({ status: 'replaced', content: expect.not.stringContaining(used!) })
  expect(order.checkout.refunds).toEqual([])
})

test('the last unit is sold once, and free again when nobody pays for it', () => {
  const { clock, purchase } = openMarket()
  const order = purchase('elden-ring-pixel')
  expect(() => purchase('elden-ring-pixel')).toThrow('تمام شد')
  clock.advance(31 * 60)
  expect([order.stage, order.units[0]!.status]).toEqual(['lapsed', 'cancelled'])
  expect(purchase('elden-ring-pixel').stage).toBe('unpaid')
})

test('an accepted price is good for one order, and again when that one was never paid', () => {
  const { buyer, clock, market, purchase } = openMarket()
  const offer = market.offer('ofr-fc-26-kelid')
  const { id } = market.priceOffers.propose({ buyer, offer, quantity: 1, unitPrice: offer.price - 500_000 })
  const atThatPrice = () => purchase('fc-26-kelid', { priceOffer: id })
  expect(atThatPrice).toThrow('دیگر قابل استفاده نیست')
  clock.advance(15)
  expect(atThatPrice().unitPrice).toBe(offer.price - 500_000)
  expect(atThatPrice).toThrow('پیش‌تر سفارش داده‌اید')
  clock.advance(31 * 60)
  expect(atThatPrice().stage).toBe('unpaid')
})

test('a buyer gets what was agreed, whatever the seller changes before the payment', () => {
  const { clock, pay, purchase } = openMarket()
  clock.freeze()
  const order = purchase('telegram-premium-3-nova')
  const { terms } = order.offer
  Object.assign(order.offer, { terms: 'پس از خرید، وجه بازنمی‌گردد.', etaMinutes: 4320 })
  pay(order)
  expect(marketOrderJson(order, 'buyer')).toMatchObject({
    items: [{ terms }],
    manual_deadline_at: clock.iso(45 * 60),
  })
})

test('nobody pays more for having proposed a price', () => {
  const { buyer, clock, market, purchase } = openMarket()
  const offer = market.offer('ofr-fc-26-kelid')
  const { id } = market.priceOffers.propose({ buyer, offer, quantity: 1, unitPrice: offer.price - 100_000 })
  clock.advance(15)
  offer.price -= 500_000
  expect(purchase('fc-26-kelid', { priceOffer: id }).unitPrice).toBe(offer.price)
})

test('a seller who delivers by hand does so in time, or the money comes back', () => {
  const { buyer, clock, pay, purchase, wallets } = openMarket()
  const punctual = purchase('telegram-premium-3-nova')
  pay(punctual)
  const late = purchase('pubg-660-turbo', { quantity: 2 })
  pay(late)
  clock.advance(30)
  expect([punctual.stage, late.stage]).toEqual(['inspection', 'awaiting_delivery'])
  const { left } = late.offer.stock
  clock.advance(50 * 60)
  expect([late.stage, late.checkout.status, late.offer.stock.left]).toEqual(['refunded', 'refunded', left + 2])
  expect(wallets.balance(buyer)).toBe(100_000_000 - punctual.unitPrice)
})

test('no code is stored twice, whoever offers it or has delivered it by hand', () => {
  const { market, pay, purchase } = openMarket()
  const { stock } = market.offer('ofr-steam-10-us-arman')
  const [sold] = (stock as CodeStock).codes
  const other = market.offer('ofr-apple-10-us-sib')
  expect(() => market.addCodes(other, ['AAAA-1', sold!.text])).toThrow('1 کد تکراری')
  // As a text processor writes it, with a mark that nobody sees.
  expect(() => market.addCodes(other, ['AAAA-1', 'aaaa–1\u200c'])).toThrow('1 کد تکراری')
  const order = purchase('telegram-premium-3-nova')
  pay(order)
  market.orders.deliver(order, new Map([[order.units[0]!.id, 'HAND-1']]))
  expect(() => market.addCodes(other, ['hand 1'])).toThrow('1 کد تکراری')
  market.addCodes(other, ['AAAA-1'])
  expect((other.stock as CodeStock).codes[0]).toMatchObject({ text: 'AAAA-1', status: 'available' })
})

test('a code is sold to the shop or in a store, not to both; who bought it may sell it on once it is theirs for good', () => {
  const { accounts, buyer, clock, market, pay, purchase, sales } = openMarket()
  const offer = { slug: 'steam', name: 'Steam', amount: '10', currency: 'USD', unitPrice: 1, fee: 0, total: 10 }
  sales.create(buyer, { offer, code: 'AAAA-1111', receipt: { method: 'wallet' } })
  expect(() => market.addCodes(market.offer('ofr-apple-10-us-sib'), ['aaaa1111'])).toThrow('1 کد تکراری')

  const order = purchase('steam-10-us-arman')
  pay(order)
  const [bought] = codesOf(order)
  expect(market.whyTaken(bought!, accounts.create('09351112244'))).toContain('پیش‌تر')
  expect(market.whyTaken(bought!, buyer)).toContain('پس از پایان مهلت')
  clock.advance(25 * hour)
  expect(market.whyTaken(bought!, buyer)).toBeUndefined()
})

test('while a code is withheld the seller is not paid; the buyer has the whole time to inspect it afterwards', () => {
  const { clock, pay, purchase } = openMarket()
  const order = purchase('steam-10-us-arman')
  pay(order)
  order.isWithheld = true
  clock.advance(30 * hour)
  order.isWithheld = false
  expect(order.stage).toBe('inspection')
  clock.advance(24 * hour)
  expect(order.stage).toBe('over')
})
