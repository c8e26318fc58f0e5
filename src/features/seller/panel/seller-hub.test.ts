import { expect, test } from 'vitest'
import { SellerHub } from './seller-hub.ts'

test.each([
  [
    { registration_open: true, awaiting_delivery: 3 },
    { isSeller: false, registrationOpen: true, awaitingDelivery: 0 },
  ],
  [
    { seller: { status: 'pending_review' }, registration_open: true },
    { hasStore: false, registrationOpen: false },
  ],
  [
    { seller: { status: 'suspended' }, terms_current: false },
    { hasStore: true, balances: null, termsCurrent: false },
  ],
])('the seller of %j', (json, hub) => {
  expect(SellerHub.fromJson(json)).toMatchObject(hub)
})

test('balances keep the order of the server, and their key where they have no label', () => {
  const amount = { toman: '1,000', irr: '10000' }
  const { balances } = SellerHub.fromJson({
    seller: {},
    balance: { pending: amount, hold: amount, odd: 5 },
    balance_labels: { pending: 'در انتظار' },
  })
  expect(balances).toMatchObject([
    { key: 'pending', label: 'در انتظار', amount: { formatted: '1,000' } },
    { key: 'hold', label: 'hold' },
    { key: 'odd', amount: null },
  ])
})
