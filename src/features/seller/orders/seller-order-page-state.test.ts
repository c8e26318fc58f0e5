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

const [orderCall, deliverCall] = ['GET /market/seller/orders/M1', 'POST /market/seller/orders/M1/deliver']

/** The unit of the order, before anything was sent and after. */
function serverWith(before: string, after: string): FakeServer {
  const server = new FakeServer()
  const status = () => (server.received(deliverCall).length === 0 ? before : after)
  return server.on(orderCall, () => answerWith({ order: orderOf(status()) }))
}

test.each([
  ['is told as done once the unit is delivered', 'pending', 'delivered', [null, 0]],
  ['can be tried again while the unit waits', 'pending', 'pending', [expect.any(String), 1]],
  ['is not taken for what a second phone had delivered before', 'delivered', 'delivered', [null, 1]],
])('a delivery to which a proxy answers in place of the server %s', async (_, before, after, outcome) => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const server = serverWith(before, after).on(deliverCall, { status: 504, body: '<h1>Gateway Time-out</h1>' })
  const page = new SellerOrderPageState(testContainer(server), 'M1')
  page.open()
  page.write('u1', 'XXXX-1')
  await page.deliver(MarketOrder.fromJson(orderOf('pending')))
  expect([page.state.error, page.state.contents.size]).toEqual(outcome)
})

test.each([
  ['that was changed since is not told as delivered', 'XXXX-2', 'warning'],
  ['that is the same is', 'XXXX-1', 'success'],
])('after a lost answer a text %s', async (_, content, tone) => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const server = serverWith('pending', 'pending').on(deliverCall, refuseWith('SERVER_ERROR', 500))
  const page = new SellerOrderPageState(testContainer(server), 'M1')
  page.open()
  page.write('u1', 'XXXX-1')
  const order = MarketOrder.fromJson(orderOf('pending'))
  await page.deliver(order)
  server.on(orderCall, answerWith({ order: orderOf('delivered') }))
  page.write('u1', content)
  await page.deliver(order)
  expect(server.received(deliverCall)).toHaveLength(1)
  expect(toastQueue.state.at(-1)?.tone).toBe(tone)
})

test('a delivery that was refused is not taken for the one from a second phone', async () => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const server = serverWith('pending', 'delivered').on(deliverCall, refuseWith('ACTION_NOT_ALLOWED', 409))
  const page = new SellerOrderPageState(testContainer(server), 'M1')
  page.open()
  page.write('u1', 'XXXX-1')
  const order = MarketOrder.fromJson(orderOf('pending'))
  await page.deliver(order)
  await page.deliver(order)
  expect([toastQueue.state.at(-1)?.tone, page.state.contents.size]).toEqual(['danger', 1])
})
