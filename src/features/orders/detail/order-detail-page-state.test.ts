/*
 * Runs the state behind an order's page against a fake server and a fake clock, and judges it
 * mostly by how many requests arrive. Each test first calls openOrder, which loads the order and
 * builds the page without opening it, and then reopen, which swaps the server's answer and opens
 * the page. Only from then on do the page's listeners, pollers and countdown work. Time moves only
 * when a test advances it, which also lets waiting promises settle.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { OrderAction } from '../order-detail.ts'
import { type PaymentLauncher, paymentLauncherProvider } from '../payment-launcher.tsx'
import { orderDeliveriesProvider, orderDetailProvider, orderTransfersProvider } from '../providers.ts'
import { OrderDetailPageState } from './order-detail-page-state.ts'

// Set before a test builds its page, so that poller waits, the countdown and Date.now() all follow
// the same fake clock.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * The page compares current.id with its own pageId to tell whether it is on top. All tests share
 * this object, so one that changes the id has to set it back to 1.
 */
const navigator = { current: { id: 1 } } as Navigator

/**
 * The 'pay' key is what the page looks for when it starts a payment by itself; tests empty the
 * actions to get an order that no longer offers it.
 */
const payable = { id: 'VL-1', family: 'gift_card', actions: [{ key: 'pay' }] }

/** An order's page, its order already known to a page beneath it. */
async function openOrder(order: JsonMap, { opensPayment = false, pageId = 1 } = {}) {
  const server = new FakeServer().on('GET /orders/VL-1', answerWith({ order }))
  const launch = vi.fn(async () => undefined)
  const container = testContainer(server).override(paymentLauncherProvider, { launch } as unknown as PaymentLauncher)
  // Reads at once, as a view does.
  container.cell(orderDetailProvider('VL-1')).subscribe(() => container.read(orderDetailProvider('VL-1')))
  // Starts the first load, which is over after the 10 ms below, so the page is built with an order
  // already known.
  container.read(orderDetailProvider('VL-1'))
  container.listen(orderTransfersProvider('VL-1'), () => {})
  await vi.advanceTimersByTimeAsync(10)
  // Not opened yet: reopen does that once the server has its new answer.
  const page = new OrderDetailPageState(container, navigator, { pageId, orderId: 'VL-1', opensPayment })
  const reopen = async (changed: JsonMap) => {
    // Must precede open(), which with opensPayment throws away a loaded order and asks for it
    // again at once.
    server.on('GET /orders/VL-1', answerWith({ order: changed }))
    page.open()
    await vi.advanceTimersByTimeAsync(10)
  }
  // loads counts from the first load on, so tests compare it with a number taken after reopen.
  return { server, container, page, launch, reopen, loads: () => server.received('GET /orders/VL-1').length }
}

test('the payment starts by itself only for an order that can still be paid, and once', async () => {
  const { container, launch, reopen } = await openOrder(payable, { opensPayment: true })
  // The known order still offers payment, but opening loads it again and the payment waits for
  // that load. The fresh answer has no 'pay' action, so nothing starts.
  await reopen({ ...payable, actions: [] })
  expect(launch).not.toHaveBeenCalled()
  const { container: other, launch: launchOther, reopen: reopenOther } = await openOrder({}, { opensPayment: true })
  await reopenOther(payable)
  expect(launchOther).toHaveBeenCalledExactlyOnceWith(navigator, { orderId: 'VL-1', family: 'gift_card' })
  // The reloaded order still offers payment, yet the page cleared its flag before the first
  // launch, so no second one follows.
  other.invalidate(orderDetailProvider('VL-1'))
  await vi.advanceTimersByTimeAsync(10)
  expect(launchOther).toHaveBeenCalledOnce()
  container.dispose()
  other.dispose()
})

test('the payment does not start over another page that was opened while the order loaded', async () => {
  // The page has id 2 while the navigator stays at 1, so the page counts as covered when the order
  // arrives.
  const { container, launch, reopen } = await openOrder({}, { opensPayment: true, pageId: 2 })
  await reopen(payable)
  expect(launch).not.toHaveBeenCalled()
  container.dispose()
})

test('transfers are asked for until their receipt is there, also after a failure; then the order loads again', async () => {
  const transferOrder = { ...payable, paid_at: '2026-09-30T10:00:00Z', deliveries: [{ product_slug: 'utopia-top-up' }] }
  const transfer = (json: JsonMap) => answerWith({ deliveries: [{ id: 'd1', transfer: json }] })
  const { server, page, reopen, loads } = await openOrder({})
  // One answer for each request, in this order. The refusal in second place must not end the
  // polling, and the receipt must, as a fifth request would find nothing left.
  const answers = [
    transfer({ stage: { key: 'queued' } }),
    refuseWith('SERVER_ERROR', 500),
    transfer({ stage: { key: 'awaiting_confirmation' } }),
    transfer({ receipt: { amount: '20' } }),
  ]
  server.on('GET /orders/VL-1/deliveries', () => answers.shift()!)
  await reopen(transferOrder)
  // Opening without opensPayment does not invalidate the order, so this is what brings in
  // transferOrder and its transfers.
  page.reload()
  await vi.advanceTimersByTimeAsync(10)
  const before = loads()
  await vi.advanceTimersByTimeAsync(10 * 60_000)
  expect(answers).toEqual([])
  // The one further load comes from the page telling others of the change once no transfer is
  // under way.
  expect(loads()).toBe(before + 1)
  page.close()
})

test('an order whose time to pay runs out while it shows loads again until it says so', async () => {
  // Fixed before openOrder and reopen, which use up 20 ms of this minute.
  const until = new Date(Date.now() + 60_000).toISOString()
  const unpaid = { ...payable, is_payable: true, payable_until: until }
  const { server, page, reopen, loads } = await openOrder(unpaid)
  await reopen(unpaid)
  const before = loads()
  // Ends at about 59.02 s, just before the deadline. The next step ends at about 64.02 s: the
  // countdown has run out at 60 s and the poller, with its first wait of 3 s, has asked once.
  await vi.advanceTimersByTimeAsync(59_000)
  expect(loads()).toBe(before)
  await vi.advanceTimersByTimeAsync(5_000)
  expect(loads()).toBe(before + 1)
  server.on('GET /orders/VL-1', answerWith({ order: { ...payable, status: { key: 'expired' } } }))
  await vi.advanceTimersByTimeAsync(10 * 60_000)
  // A poller that never stopped would ask about 40 times in ten minutes at its longest wait of 15
  // s. Fewer than five shows that the expired status ended it.
  expect(loads()).toBeLessThan(before + 5)
  page.close()
})

test('the order loads again when it or something it sold has changed, not for another order', async () => {
  const { container, page, reopen, loads } = await openOrder(payable)
  await reopen(payable)
  const before = loads()
  const bus = container.read(appEventBusProvider)
  // Neither matches: the first names another order, and the page does not act on the wallet scope.
  for (const event of [new ChangeEvent('order', 'VL-2'), new ChangeEvent('wallet')]) bus.emit(event)
  await vi.advanceTimersByTimeAsync(10)
  expect(loads()).toBe(before)
  // An order event without an id matches this order too, and a vps event counts whatever its id.
  // Each event must cause exactly one load: the count is before + 1 after the first and before + 4
  // after the last.
  for (const [index, event] of [
    new ChangeEvent('order', 'VL-1'),
    new ChangeEvent('order'),
    new ChangeEvent('vps', 'srv_1'),
    new ChangeEvent('all'),
  ].entries()) {
    bus.emit(event)
    await vi.advanceTimersByTimeAsync(10)
    expect(loads()).toBe(before + index + 1)
  }
  page.close()
})

test('an order that could not be loaded again after its payment stops offering it as soon as it can', async () => {
  const { server, container, page, reopen, loads } = await openOrder(payable)
  await reopen(payable)
  server.on('GET /orders/VL-1', refuseWith('NETWORK'))
  // This reload fails, and the error alone keeps the poller going, although the order itself is
  // not one that is waited for.
  container.read(appEventBusProvider).emit(new ChangeEvent('order', 'VL-1'))
  await vi.advanceTimersByTimeAsync(10_000)
  server.on('GET /orders/VL-1', answerWith({ order: { ...payable, actions: [] } }))
  await vi.advanceTimersByTimeAsync(10_000)
  expect(container.read(orderDetailProvider('VL-1')).value?.actions).toEqual([])
  // Taken after a load without error, which stops the poller; the next minute must add nothing.
  const before = loads()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(loads()).toBe(before)
  page.close()
})

test('an order that is being processed is asked for until it is ready, while its page is on top; then all hear of it', async () => {
  const processing = { id: 'VL-1', status: { key: 'processing' } }
  const { container, server, page, reopen, loads } = await openOrder(processing)
  await reopen(processing)
  const news: string[] = []
  container.read(appEventBusProvider).listen(({ scope }) => news.push(scope))
  const before = loads()
  // Covers the page: its poller keeps ticking, but each check answers false before it reaches the
  // server.
  Object.assign(navigator.current, { id: 2 })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(loads()).toBe(before)
  Object.assign(navigator.current, { id: 1 })
  // During the covered minute the wait has grown to its maximum of 15 s, so 16 s hold exactly one
  // check.
  await vi.advanceTimersByTimeAsync(16_000)
  expect(loads()).toBe(before + 1)
  server.on('GET /orders/VL-1', answerWith({ order: { id: 'VL-1', status: { key: 'completed' } } }))
  await vi.advanceTimersByTimeAsync(60_000)
  // The last time with whatever else shows it.
  expect(loads()).toBe(before + 3)
  // Told once, at the end: the checks that found the order still processing sent no news.
  expect(news).toEqual(['order', 'wallet'])
  page.close()
})

test('what the order delivered is asked for again while it is shown', async () => {
  const { server, container, page, reopen } = await openOrder(payable)
  await reopen(payable)
  server.on('GET /orders/VL-1/deliveries', answerWith({ deliveries: [] }))
  const close = container.listen(orderDeliveriesProvider('VL-1'), () => {})
  await vi.advanceTimersByTimeAsync(10)
  server.on('GET /orders/VL-1/deliveries', answerWith({ deliveries: [{ id: 'd1' }] }))
  // Nobody calls reload() here; the page hears the event and invalidates the deliveries itself.
  container.read(appEventBusProvider).emit(new ChangeEvent('order', 'VL-1'))
  await vi.advanceTimersByTimeAsync(10)
  expect(container.read(orderDeliveriesProvider('VL-1')).value).toMatchObject([{ id: 'd1' }])
  close()
  page.close()
})

test('an action that wants to be confirmed asks first, and a second press while it runs does nothing', async () => {
  const { server, page, reopen } = await openOrder(payable)
  await reopen(payable)
  server.on('POST /orders/VL-1/cancel', answerWith({}))
  const action = { key: 'cancel', label: 'لغو', endpoint: '/orders/VL-1/cancel', method: 'POST' }
  const asking = OrderAction.fromJson({ ...action, confirm: { message: 'مطمئن هستید؟' } })
  // Both carry the key 'cancel', so the second finds the first still running and opens no second
  // sheet.
  const runs = [page.runAction(asking), page.runAction(asking)]
  await vi.advanceTimersByTimeAsync(10)
  expect(overlayStack.state).toHaveLength(1)
  expect(server.received('POST /orders/VL-1/cancel')).toHaveLength(0)
  // Stands for the user's yes; the request is sent only after it.
  overlayStack.state[0]!.close(true)
  await Promise.all(runs)
  expect(server.received('POST /orders/VL-1/cancel')).toHaveLength(1)
  // The stack is shared by the whole module, so nothing may be left on it for another test.
  overlayStack.dropAll()
  page.close()
})
