import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { PaymentRecord } from '#features/payments/payment-record.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { findEarlierPurchase } from './find-earlier-purchase.ts'

test('a purchase that the bank has yet to confirm is found though another order can’t be read', async () => {
  const order = (id: string, key: string) => answerWith({ order: { id, title: 'گیفت کارت', status: { key } } })
  const server = new FakeServer()
    .on('GET /orders/VL-1', refuseWith('NOT_FOUND', 404))
    .on('GET /orders/VL-2', order('VL-2', 'payment_pending'))
    .on('GET /orders/VL-3', order('VL-3', 'awaiting_payment'))
  const container = testContainer(server)
  const pending = container.read(pendingPaymentsProvider)
  for (const id of ['VL-1', 'VL-2']) pending.note(PaymentRecord.fromJson({ id: `pay ${id}`, order_id: id }))
  expect(await findEarlierPurchase(container, 'VL-3')).toBe('VL-2')
})
