/*
 * Checks that an action whose POST fails with a 500 is reported by what the server holds
 * afterwards, not by the failed answer. Each row of the table runs its action twice against a fake
 * server: once the record shows the change after the POST, and once it doesn't. The tone of the
 * last toast is the result that is compared. A separate test covers a stock that already has the
 * wanted value when it is saved.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { SellerApplicationState } from './application/seller-application-state.ts'
import { SellerOfferPageState } from './offers/seller-offer-page-state.ts'
import { PriceOfferDecisionState } from './replies/price-offer-decision-state.ts'
import { SellerOffer } from './seller-offer.ts'

toastQueue.subscribe(() => {})

/**
 * Opens the page before handing it back, as the page states here are made without a component
 * around them. The generic keeps the page's own type, so its methods can be called on the result.
 */
function opened<Page extends { open(): void }>(page: Page) {
  page.open()
  return page
}
const offerPage = (container: Container) => opened(new SellerOfferPageState(container, 'O1'))
const proposals = (key: string) => ({ proposals: [{ id: 'P1', status: { key } }] })
const decide = (container: Container) => opened(new PriceOfferDecisionState(container, () => {})).decide('P1', 'accept')

const codeThatIs = (status: string) => ({ offer: { id: 'O1', codes: { recent: [{ id: 'C1', status }] } } })

/**
 * The code has to be ticked first, since voidCodes works on the selection and has nothing to send
 * without one.
 */
async function voidCode(container: Container) {
  const page = offerPage(container)
  page.toggleCode('C1', true)
  await page.voidCodes()
}

// Both paths follow /market/seller: the first is posted to, the second is read. A row gives
// "before" only where the record that wasn't changed differs from what stood there earlier: the
// code is available at first, then delivered instead of voided.
test.each<
  [
    string,
    (container: Container) => unknown,
    call: string,
    list: string,
    done: JsonMap,
    undone: JsonMap,
    before?: JsonMap,
  ]
>([
  [
    'proposal that was accepted',
    decide,
    '/price-offers/P1',
    '/price-offers',
    proposals('accepted'),
    proposals('pending'),
  ],
  [
    'application that was sent',
    (container) => opened(new SellerApplicationState(container)).submit(),
    '/onboarding/submit',
    '/onboarding',
    { seller: { editable: false } },
    { seller: { editable: true } },
  ],
  [
    'sale that was stopped',
    (container) => offerPage(container).changeState('pause'),
    '/offers/O1/state',
    '/offers/O1',
    { offer: { id: 'O1', actions: ['resume'] } },
    { offer: { id: 'O1', actions: ['pause'] } },
  ],
  [
    'stock that was changed',
    (container) => offerPage(container).saveStock('7', SellerOffer.fromJson({ stock: { total: 5 } })),
    '/offers/O1/stock',
    '/offers/O1',
    { offer: { id: 'O1', stock: { total: 7 } } },
    { offer: { id: 'O1', stock: { total: 5 } } },
  ],
  [
    'code that was withdrawn',
    voidCode,
    '/offers/O1/codes/void',
    '/offers/O1',
    codeThatIs('voided'),
    // A buyer was faster.
    codeThatIs('delivered'),
    codeThatIs('available'),
  ],
])(
  'a %s is told as the server has it, though no answer came',
  async (_, act, call, list, done, undone, before = undone) => {
    // Every POST is refused, in both passes, so only the GET can tell whether the change was made.
    const server = new FakeServer().on(`POST /market/seller${call}`, refuseWith('SERVER_ERROR', 500))
    const tones = []
    for (const data of [done, undone]) {
      // The server is shared by both passes and its received calls add up. The second pass starts
      // with those of the first, so it has to wait for more than that count.
      const sent = server.received(`POST /market/seller${call}`).length
      const isSent = () => server.received(`POST /market/seller${call}`).length > sent
      // The answer is chosen when the request comes in: reads ahead of the POST see the old
      // record, later ones the outcome of this pass.
      server.on(`GET /market/seller${list}`, () => answerWith(isSent() ? data : before))
      // Not awaited yet: an action that asks for confirmation would wait for the overlay, which
      // the next line closes with true. Where no overlay is open, the optional call does nothing.
      const acting = act(testContainer(server))
      overlayStack.state.at(-1)?.close(true)
      await acting
      tones.push(toastQueue.state.at(-1)?.tone)
    }
    // In the order of the loop: the change that was found is a success, the one that wasn't is a
    // danger.
    expect(tones).toEqual(['success', 'danger'])
  },
)

// The form started from 5 and wants 7, while the server has 7 already, as after a save whose
// answer was lost. The difference between 5 and 7 must not be taken for an edit by someone else.
test('a stock that is saved once more, as no answer came, is nobody else’s change', async () => {
  const server = new FakeServer().on(
    'GET /market/seller/offers/O1',
    answerWith({ offer: { id: 'O1', stock: { total: 7 } } }),
  )
  await offerPage(testContainer(server)).saveStock('7', SellerOffer.fromJson({ stock: { total: 5 } }))
  expect(toastQueue.state.at(-1)?.tone).toBe('success')
})
