import { expect, test } from 'vitest'
import { OrderDetail } from './order-detail.ts'

test('an order with nothing in it still reads', () => {
  const order = OrderDetail.fromJson({
    deliveries: 'none',
    actions: [null, { key: 'pay', confirm: 'sure?' }],
    image: 'x',
  })
  expect(order).toMatchObject({
    summary: {
      id: '',
      status: { key: '', tone: 'neutral' },
      amount: { amount: '0' },
      isPayable: false,
      imageUrl: null,
    },
    total: { amount: '0' },
    refunded: null,
    deliveryNotice: null,
    deliveries: [],
    actions: [{ key: 'pay', style: 'secondary', confirmTitle: null, confirmMessage: null }],
    tracksTransfers: false,
  })
})

test.each([
  [undefined, 1],
  [2.7, 2],
  ['3', 3],
])('a quantity of %j counts as %i', (quantity, units) => {
  expect(OrderDetail.fromJson({ items: [{ quantity }] }).items[0]?.quantity).toBe(units)
})

const paidTransfer = { paid_at: '2026-09-30T10:00:00Z', deliveries: [{ product_slug: 'utopia-top-up' }] }

test.each([
  [paidTransfer, true],
  [{ ...paidTransfer, paid_at: null }, false],
  [{ ...paidTransfer, delivery_notice: {} }, false],
  [{ ...paidTransfer, deliveries: [{ product_slug: 'apple' }] }, false],
])('transfers are followed only for paid orders that have some, without a notice: %j', (json, tracks) => {
  expect(OrderDetail.fromJson(json).tracksTransfers).toBe(tracks)
})
