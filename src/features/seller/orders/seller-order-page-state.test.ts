import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { MarketOrder } from '#features/market/records/market-order.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { SellerOrderPageState } from './seller-order-page-state.ts'

toastQueue.subscribe(() => {})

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

test.each([
  ['that was changed since is not told as delivered', 'XXXX-2', 'warning'],
  ['that is the same is', 'XXXX-1', 'success'],
])('after a lost answer a text %s', async (_, content, tone) => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const server = new FakeServer(refuseWith('SERVER_ERROR', 500))
  const page = new SellerOrderPageState(testContainer(server), 'M1')
  page.open()
  page.write('u1', 'XXXX-1')
  const order = MarketOrder.fromJson(orderOf('pending'))
  await page.deliver(order)
  server.on('GET /market/seller/orders/M1', answerWith({ order: orderOf('delivered') }))
  page.write('u1', content)
  await page.deliver(order)
  expect(server.received('POST /market/seller/orders/M1/deliver')).toHaveLength(1)
  expect(toastQueue.state.at(-1)?.tone).toBe(tone)
})

test('a delivery that was refused is not taken for the one from a second phone', async () => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const server = new FakeServer()
    .on('GET /market/seller/orders/M1', answerWith({ order: orderOf('delivered') }))
    .on('POST /market/seller/orders/M1/deliver', refuseWith('ACTION_NOT_ALLOWED', 409))
  const page = new SellerOrderPageState(testContainer(server), 'M1')
  page.open()
  page.write('u1', 'XXXX-1')
  const order = MarketOrder.fromJson(orderOf('pending'))
  await page.deliver(order)
  await page.deliver(order)
  expect([toastQueue.state.at(-1)?.tone, page.state.contents.size]).toEqual(['danger', 1])
})
