import { expect, test } from 'vitest'
import { createBackend } from '#backend/create-backend.ts'

function openShop({ balance = 0 } = {}) {
  const { accounts, clock, orders, payments, wallets } = createBackend()
  const customer = accounts.create('09351112233')
  if (balance > 0) wallets.add(customer, 'deposit', balance)
  const order = orders.create(customer, {
    family: 'gift_card',
    title: 'گیفت کارت اپل',
    items: [{ title: 'گیفت کارت اپل', subtotal: 300_000 }],
    deliver: () => [{ id: 'd1', state: 'delivered', stateLabel: 'تحویل شد', content: { kind: 'codes' } }],
  })
  return { clock, customer, order, orders, payments, wallets }
}

const gateway = { method: 'gateway', useWallet: false } as const

test('an order paid at the bank is delivered after a while', () => {
  const { clock, order, payments } = openShop()
  const payment = payments.payOrder(order, gateway)
  expect(order.status).toBe('awaiting_payment')
  payments.answerBank(payment, 'pay')
  expect([payment.status, order.status]).toEqual(['paid', 'processing'])
  clock.advance(5)
  expect([order.status, order.deliveries.length]).toEqual(['completed', 1])
})

test('an order paid twice is charged once', () => {
  const { customer, order, payments, wallets } = openShop()
  const first = payments.payOrder(order, gateway)
  const second = payments.payOrder(order, gateway)
  payments.answerBank(first, 'pay')
  payments.answerBank(second, 'pay')
  expect(wallets.balance(customer)).toBe(300_000)
  expect(() => payments.payOrder(order, gateway)).toThrow('پیش‌تر پرداخت شده')
})

test.each([
  ['pay', 0, 'processing'],
  ['fail', 100_000, 'awaiting_payment'],
] as const)('the wallet pays its part only when the bank says "%s"', (answer, balance, status) => {
  const { customer, order, payments, wallets } = openShop({ balance: 100_000 })
  const payment = payments.payOrder(order, { method: 'gateway', useWallet: true })
  expect([payments.throughBank(payment), wallets.balance(customer), wallets.reserved(customer)]).toEqual([
    200_000, 0, 100_000,
  ])
  payments.answerBank(payment, answer)
  expect([wallets.balance(customer), wallets.reserved(customer), order.status]).toEqual([balance, 0, status])
})

test('an order that nobody pays lapses, and money that comes too late goes to the wallet', () => {
  const { clock, customer, order, payments, wallets } = openShop()
  clock.advance(29 * 60)
  const payment = payments.payOrder(order, gateway)
  clock.advance(2 * 60)
  expect(order.status).toBe('expired')
  payments.answerBank(payment, 'pay')
  expect([payment.status, wallets.balance(customer)]).toEqual(['refunded', 300_000])
})

test("whoever leaves the bank's page can pay in another way, with what was set aside there", () => {
  const { customer, order, payments, wallets } = openShop({ balance: 100_000 })
  const left = payments.payOrder(order, { method: 'gateway', useWallet: true })
  wallets.add(customer, 'deposit', 200_000)
  expect(payments.balanceFor(order)).toBe(300_000)
  payments.payOrder(order, { method: 'wallet', useWallet: false })
  expect([order.status, wallets.balance(customer)]).toEqual(['processing', 0])
  payments.answerBank(left, 'pay')
  expect(wallets.balance(customer)).toBe(200_000)
})

test('a payment that was left at the bank still buys its order, though another way to pay was tried in vain', () => {
  const { customer, order, payments, wallets } = openShop({ balance: 100_000 })
  const left = payments.payOrder(order, { method: 'gateway', useWallet: true })
  expect(() => payments.payOrder(order, { method: 'wallet', useWallet: false })).toThrow('کافی نیست')
  payments.answerBank(left, 'pay')
  expect([left.status, order.status, wallets.balance(customer)]).toEqual(['paid', 'processing', 0])
})

test('a payment whose part in the wallet was spent elsewhere buys nothing, and its order can still be paid', () => {
  const { clock, customer, order, payments, wallets } = openShop({ balance: 100_000 })
  const left = payments.payOrder(order, { method: 'gateway', useWallet: true })
  payments.payOrder(order, gateway)
  wallets.pay(customer, 100_000, {})
  payments.answerBank(left, 'later')
  clock.advance(10)
  expect([left.status, order.status, wallets.balance(customer)]).toEqual(['refunded', 'awaiting_payment', 200_000])
})

test("what a payment has set aside comes back with the end of its order, and the bank's part when it pays after all", () => {
  const { customer, order, orders, payments, wallets } = openShop({ balance: 100_000 })
  const payment = payments.payOrder(order, { method: 'gateway', useWallet: true })
  orders.cancel(order)
  expect([wallets.balance(customer), wallets.reserved(customer)]).toEqual([100_000, 0])
  payments.answerBank(payment, 'pay')
  expect(wallets.balance(customer)).toBe(300_000)
})
