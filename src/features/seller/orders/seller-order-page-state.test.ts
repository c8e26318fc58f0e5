import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { MarketOrder } from '#features/market/records/market-order.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { SellerOrderPageState } from './seller-order-page-state.ts'

const orderOf = (status: string) => ({
  id: 'M1',
  can_deliver: status === 'pending',
  items: [{ title: 'کارت', units: [{ id: 'u1', status }] }],
})

test.each([
  ['is told as done once the unit is delivered', 'delivered', null],
  ['can be tried again while the unit waits', 'pending', expect.any(String)],
])('a delivery to which a proxy answers in place of the server %s', async (_, status, error) => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const server = new FakeServer()
    .on('GET /market/seller/orders/M1', answerWith({ order: orderOf(status) }))
    .on('POST /market/seller/orders/M1/deliver', { status: 504, body: '<h1>Gateway Time-out</h1>' })
  const page = new SellerOrderPageState(testContainer(server), 'M1')
  page.open()
  page.write('u1', 'XXXX-1')
  await page.deliver(MarketOrder.fromJson(orderOf('pending')))
  expect([page.state.error, page.state.contents.size]).toEqual([error, error === null ? 0 : 1])
})
