/*
 * Checks what users are told when the server fails or refuses a call that may have taken effect
 * all the same. Each case runs a real page state against a FakeServer: the action gets an error,
 * the page reads the data again, and the tone of the last toast shows what it concluded. The toast
 * queue and the overlay stack are shared by all cases.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import type { PagedListController } from '#ui/lists/paged-list-controller.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import type { MarketCheckout } from './checkout/market-checkout.ts'
import { sellerStorefrontProvider } from './market-repository.ts'
import { PriceOffersPageState } from './offers/price-offers-page-state.ts'
import { MarketOrderPageState } from './orders/market-order-page-state.ts'
import { MarketOrder } from './records/market-order.ts'
import { PriceOffer } from './records/price-offer.ts'
import { AlertsScreenState } from './saved/alerts-screen-state.ts'
import { MarketAlert } from './saved/market-alert.ts'
import { StorefrontState } from './storefront/storefront-state.ts'

toastQueue.subscribe(() => {})
// Whatever a page asks through overlayStack.show is answered with true at once, so the actions go
// on without a tap.
vi.spyOn(overlayStack, 'show').mockResolvedValue(true)

/**
 * The list can do nothing but reload and the checkout is an empty object: a cancel that used more
 * of them would fail here.
 */
function cancelProposal(container: Container) {
  const list = { reload: () => {} } as unknown as PagedListController<PriceOffer>
  const page = new PriceOffersPageState(container, list, {} as MarketCheckout)
  page.open()
  return page.cancel(PriceOffer.fromJson({ id: 'P1' }))
}

function deleteAlert(container: Container) {
  const page = new AlertsScreenState(container)
  page.open()
  return page.delete(MarketAlert.fromJson({ id: 7, product: {} }))
}

/**
 * The load must come before the toggle. No follow has reached the server yet, so the page starts
 * from `before`, where following is false.
 */
async function follow(container: Container) {
  const storefront = sellerStorefrontProvider('arman')
  container.listen(storefront, () => {})
  await container.load(storefront)
  const page = new StorefrontState(container, {} as Navigator, 'arman')
  page.open()
  await page.toggleFollow()
}

const proposals = (key: string) => ({ proposals: [{ id: 'P1', status: { key } }] })
const store = (following: boolean) => ({ seller: { slug: 'arman', name: 'آرمان', following } })

// Each row gives a name, the action, the call that fails, the path read afterwards, and the
// server's data before and after the action.
test.each<[string, (container: Container) => unknown, call: string, list: string, before: JsonMap, after: JsonMap]>([
  [
    'withdrawn proposal',
    cancelProposal,
    'POST /market/price-offers/P1/cancel',
    '/market/price-offers',
    proposals('pending'),
    proposals('cancelled'),
  ],
  ['deleted alert', deleteAlert, 'DELETE /market/alerts/7', '/market/alerts', { alerts: [{ id: 7 }] }, { alerts: [] }],
  ['followed store', follow, 'POST /market/sellers/arman/follow', '/market/sellers/arman', store(false), store(true)],
])('a %s is told as the server has it, though no answer came', async (_, act, call, list, before, after) => {
  // The first round plays a server that did the work and lost the answer, the second one that did
  // nothing.
  const failures = []
  for (const outcome of [after, before]) {
    // A new server for each round, so that the count of received calls starts from zero.
    const server = new FakeServer().on(call, refuseWith('SERVER_ERROR', 500))
    // Answers `before` until the failing call has come in, then the outcome of the round. For the
    // alert, that is an empty list in the first round and alert 7 again in the second.
    server.on(`GET ${list}`, () => answerWith(server.received(call).length > 0 ? outcome : before))
    await act(testContainer(server))
    failures.push(toastQueue.state.at(-1)?.tone === 'danger')
  }
  // No danger toast when the data shows the change, one when it doesn't.
  expect(failures).toEqual([false, true])
})

test.each([
  ['has arrived before', 'delivered', 'success'],
  ['comes after the money went back', 'refunded', 'danger'],
])('a confirmation that is refused, as it %s, is told so', async (_, status, tone) => {
  // One order with one unit, whose status alone decides the tone: 'delivered' makes the refusal a
  // success, 'refunded' a failure.
  const order = { id: 'MK-1', items: [{ units: [{ id: 'U1', index: 1, status }] }] }
  const server = new FakeServer()
    .on('POST /market/orders/MK-1/confirm', refuseWith('ACTION_NOT_ALLOWED', 409))
    .on('GET /market/orders/MK-1', answerWith({ order }))
  const page = new MarketOrderPageState(testContainer(server), {} as Navigator, 'MK-1')
  page.open()
  // The record passed in may be confirmed, while the server's copy has no can_confirm.
  await page.confirmOrderReceipt(MarketOrder.fromJson({ ...order, can_confirm: true }))
  expect(toastQueue.state.at(-1)?.tone).toBe(tone)
})
