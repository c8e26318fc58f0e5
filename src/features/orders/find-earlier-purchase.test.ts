/*
 * Checks which other order counts as an earlier purchase of VL-3: it must have the same title and
 * a payment still being confirmed.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { findEarlierPurchase } from './find-earlier-purchase.ts'

const order = (id: string, key: string, title = 'گیفت کارت') => ({ id, title, status: { key } })

test.each([
  ['is found, whichever phone paid it', [order('VL-2', 'payment_pending')], 'VL-2'],
  ['is another thing', [order('VL-2', 'payment_pending', 'شماره مجازی')], undefined],
  ['has yet to be paid', [order('VL-2', 'awaiting_payment')], undefined],
])('an earlier order of the same that %s', async (_, others, found) => {
  const own = order('VL-3', 'awaiting_payment')
  // The list leaves VL-3 out, so its title has to come from the request for that single order.
  const server = new FakeServer()
    .on('GET /orders', answerWith({ orders: others }))
    .on('GET /orders/VL-3', answerWith({ order: own }))
  expect(await findEarlierPurchase(testContainer(server), 'VL-3')).toBe(found)
})
