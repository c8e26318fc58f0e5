import { expect, test } from 'vitest'
import { OrderDelivery } from './order-delivery.ts'

test.each([
  [{ kind: 'codes' }, { isSecret: true, isTransfer: false }],
  [
    { kind: 'codes', transfer: {} },
    { isSecret: false, isTransfer: true },
  ],
  [{ kind: 'account' }, { isSecret: true, account: null }],
  [{ kind: 'done' }, { isSecret: false }],
  [{ transfer: { stage: { key: 'awaiting_payment' }, to: ' ' } }, { transfer: { isPending: true, to: null } }],
  [{ transfer: { stage: { key: 'queued' }, receipt: { hash: '' } } }, { transfer: { isPending: false } }],
  [{ transfer: { stage: { key: 'sent' } } }, { transfer: { isPending: false } }],
])('the delivery %j reads as %j', (json, delivery) => {
  expect(OrderDelivery.fromJson(json)).toMatchObject(delivery)
})
