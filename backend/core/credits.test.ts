/*
 * Checks credits against the test back end: holds, the order in which batches are spent, and
 * credits bought through an order. Each test opens its own test client, and time passes by
 * `clock.advance` instead of waiting.
 */
import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'
import { delivered } from './orders.ts'

function openAccount() {
  const { backend, ...client } = openTestClient()
  const customer = backend.accounts.create('09351112233')
  return { ...client, ...backend, customer }
}

test('credits set aside are neither spent twice nor lost', () => {
  const { credits, customer } = openAccount()
  credits.add(customer, 'purchased', 10)
  const first = credits.reserve(customer, 6)
  expect([credits.available(customer), credits.reserved(customer)]).toEqual([4, 6])
  // Ten were bought, but six are held, so 4.1 is more than the 4 left.
  expect(() => credits.reserve(customer, 4.1)).toThrow('کافی نیست')

  expect(credits.charge(first, 1.5)).toBe(1.5)
  // The charge already ended the hold and gave back 4.5, so this must change nothing; giving back
  // six once more would make 14.5.
  credits.release(first)
  expect([credits.available(customer), credits.reserved(customer)]).toEqual([8.5, 0])
})

test('what lapses first is spent first, and a lapsed gift counts no more', () => {
  const { clock, credits, customer } = openAccount()
  credits.add(customer, 'purchased', 5)
  credits.add(customer, 'promotional', 3, { days: 2 })
  // Comes out of the gift, though that was added last, because it lapses and the purchase doesn't:
  // 3 − 0.2 = 2.8.
  credits.charge(credits.reserve(customer, 0.2))
  expect(credits.json(customer)).toMatchObject({
    total: '7.8000',
    purchased: '5.0000',
    promotional: '2.8000',
    expires_next_amount: '2.8000',
  })
  clock.advance(2 * 86_400)
  expect(credits.json(customer)).toMatchObject({ total: '5.0000', promotional: '0.0000', expires_next_at: null })
})

test('a paid order raises the credits that home shows', async () => {
  const { call, clock, credits, orders, payments, accounts, signIn } = openAccount()
  const { access_token: token } = await signIn(sampleMobile)
  const onHome = async () => (await call('GET', '/home', { token })).data.account.ai_credits.label
  expect(await onHome()).toBe('1,200 اعتبار')

  const customer = accounts.byMobile(sampleMobile)!
  const order = orders.create(customer, {
    family: 'ai',
    title: 'خرید 500 اعتبار',
    items: [{ title: '500 اعتبار', subtotal: 90_000 }],
    // Credits are added only on delivery, so 1,200 + 500 on home shows that the paid order was
    // delivered.
    deliver: () => {
      credits.add(customer, 'purchased', 500)
      return [delivered({ product: '500 اعتبار' })]
    },
  })
  payments.answerBank(payments.payOrder(order, { method: 'gateway', useWallet: false }), 'pay')
  clock.advance(5)
  expect(await onHome()).toBe('1,700 اعتبار')
})
