/*
 * Runs the sheet's state and `PayoutAttempt` against a fake server whose answers are swapped or
 * held back in the middle of a test. The cases are lost answers, sheets closed while they send,
 * sheets opened again and amounts changed on the way; they look at how many requests went out and
 * which amounts the seller was told. Attempts made on one container share what is kept there, so
 * two sheets work on the same payout.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { sellerPayoutsProvider } from './finance-repository.ts'
import { PayoutAttempt } from './payout-attempt.ts'
import { PayoutRequestSheetState } from './payout-request-sheet-state.ts'
import { SellerPayouts } from './seller-finance.ts'

toastQueue.subscribe(() => {})

const [list, call] = ['GET /market/seller/payouts', 'POST /market/seller/payouts']

/** A page that watches the list of payouts. */
async function openPage(server: FakeServer) {
  const container = testContainer(server)
  container.listen(sellerPayoutsProvider, () => {})
  // With the list loaded, `ask` can note which payouts are older. Without that `takeArrived` would
  // not recognise the new one.
  await container.reload(sellerPayoutsProvider)
  return container
}

/** Opens the sheet anew, and asks for a payout there. */
function press(container: Container, amount: string, tell = () => {}) {
  const sheet = new PayoutRequestSheetState(
    container,
    new PayoutAttempt(container),
    { walletTransferEnabled: true },
    tell,
  )
  sheet.open()
  sheet.change({ amount })
  // `sending` is handed back without waiting for it, so a test can close this sheet or press in
  // another while the request hangs.
  return { sheet, sending: sheet.submitPayoutRequest() }
}

test.each([
  ['arrived, is not followed by a second one', [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }], 1],
  ['never arrived, gives way to the changed one', [], 2],
])('a payout whose answer got lost, and that %s', async (_, payouts, sent) => {
  const server = new FakeServer().on(list, answerWith({ payouts: [] }))
  const container = testContainer(server)
  await container.load(sellerPayoutsProvider)
  container.listen(sellerPayoutsProvider, () => {})
  await container.load(sellerPayoutsProvider)
  const close = vi.fn()
  const sheet = new PayoutRequestSheetState(
    container,
    new PayoutAttempt(container),
    { walletTransferEnabled: true },
    close,
  )
  sheet.open()
  // The call gives no clear answer and the list can't be read either, so the 500,000 stays
  // unanswered when the sheet is pressed again.
  server.on(list, refuseWith('SERVER_ERROR', 500)).on(call, refuseWith('SERVER_ERROR', 500))
  sheet.change({ amount: '500,000' })
  await sheet.submitPayoutRequest()

  server.on(list, answerWith({ payouts })).on(call, answerWith({}))
  sheet.change({ amount: '700,000' })
  // 700,000 is no repeat of 500,000, so the list is loaded first. If it holds 'new', the sheet
  // closes with 500,000 and the count stays at 1; if it is empty, 700,000 goes out as the second
  // request.
  await sheet.submitPayoutRequest()
  expect(server.received(call)).toHaveLength(sent)
  expect(close.mock.calls).toEqual([[sent === 1 ? '500,000' : '700,000']])
})

test.each([
  ['types on', '500,000', '5,000,000', false],
  ['has changed the amount before', '700,000', '700,000', false],
  ['has to press twice as the answer is lost and the list fails', '700,000', '700,000', true],
])('whoever opens the sheet again while it still sends, and %s, gets one payout', async (_, pressed, typed, fails) => {
  // Does nothing until the server has been called, when it becomes the function that releases the
  // held answer.
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, answerWith({ payouts: [] }))
    .on(
      call,
      () => new Promise((resolve) => (letGo = () => resolve(fails ? refuseWith('SERVER_ERROR', 500) : answerWith({})))),
    )
  const container = await openPage(server)
  const tell = vi.fn()
  press(container, '500,000', tell).sheet.close()
  // The first request has to be at the server before the second press, so that its attempt is
  // already kept and `letGo` has something to release.
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  const { sheet, sending } = press(container, pressed, tell)
  sheet.change({ amount: typed })
  const arrived = answerWith({ payouts: [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }] })
  // Where the answer is lost, the list fails as well, so the second sheet's first press can't find
  // out what became of the 500,000.
  server.on(call, answerWith({})).on(list, fails ? refuseWith('SERVER_ERROR', 500) : arrived)
  letGo()
  await sending
  server.on(list, arrived)
  // Now the list shows 'new': this press finds the payout there and sends nothing, although
  // 700,000 is typed.
  if (fails) await sheet.submitPayoutRequest()
  expect([server.received(call).length, tell.mock.calls]).toEqual([1, [['500,000']]])
})

test.each([
  ['an answer', answerWith({})],
  ['a failure', refuseWith('SERVER_ERROR', 500)],
])('a payout that the list tells of while its closed sheet still waits is not told again by %s', async (_, answer) => {
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, answerWith({ payouts: [] }))
    .on(call, () => new Promise((resolve) => (letGo = () => resolve(answer))))
  const container = await openPage(server)
  const attempt = new PayoutAttempt(container)
  const tell = vi.fn()
  const { sheet, sending } = press(container, '500,000', tell)
  sheet.close()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  const payouts = [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }]
  // The list is quicker than the answer here. Taking the payout ends the attempt, so the closed
  // sheet's key is no longer awaited.
  expect(attempt.takeArrived(SellerPayouts.fromJson({ payouts }).payouts)?.id).toBe('new')
  // Nothing is kept at this moment, so the same amount gets a new key and counts as a payout of
  // its own.
  const another = press(container, '500,000', tell)
  server.on(call, answerWith({}))
  letGo()
  await sending
  // `stopIfTold` ends the closed sheet's request in the same way after an answer and after a
  // failure, so neither `tell` nor a toast follows.
  expect([tell.mock.calls, toastQueue.current]).toEqual([[], undefined])
  await another.sending
  expect([server.received(call).length, tell.mock.calls], 'the next one is another').toEqual([2, [['500,000']]])
})

test('a payout that was pressed for in two sheets, both closed before the list tells of it, is made once', async () => {
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, answerWith({ payouts: [] }))
    .on(call, () => new Promise((resolve) => (letGo = () => resolve(answerWith({})))))
  const container = await openPage(server)
  const attempt = new PayoutAttempt(container)
  press(container, '500,000').sheet.close()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  // Takes the attempt that is still on its way along as `before`, which it keeps even when the
  // stored one is cleared.
  const again = press(container, '500,000')
  again.sheet.close()
  const payouts = [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }]
  server.on(list, answerWith({ payouts })).on(call, answerWith({}))
  // Clears the stored attempt, so the second press is no longer a repeat. It loads the list, finds
  // 'new' by its own `before` and leaves the count at 1.
  attempt.takeArrived(SellerPayouts.fromJson({ payouts }).payouts)
  letGo()
  await again.sending
  expect(server.received(call)).toHaveLength(1)
})

test('an amount that is changed while a closed sheet still looks for an older payout makes no second one', async () => {
  const server = new FakeServer().on(list, answerWith({ payouts: [] })).on(call, refuseWith('SERVER_ERROR', 500))
  const container = await openPage(server)
  const tell = vi.fn()
  const lost = press(container, '500,000', tell)
  // Ends with the 500,000 unanswered, which makes the next sheet look into the list before it
  // sends.
  await lost.sending
  lost.sheet.close()

  let letGo = () => {}
  server
    .on(call, answerWith({}))
    .on(list, () => new Promise((resolve) => (letGo = () => resolve(answerWith({ payouts: [] })))))
  // Is held up by the list, so at this point it has neither a key for 600,000 nor a request under
  // way.
  const closed = press(container, '600,000', tell)
  closed.sheet.close()
  const changed = press(container, '700,000', tell)
  server.on(list, answerWith({ payouts: [] }))
  letGo()
  await Promise.all([closed.sending, changed.sending])
  // The 500,000 is the lost request. The empty list shows that it never arrived, so 600,000 goes
  // out from the closed sheet, and 700,000 gives way to it.
  expect(server.received(call).map(({ body }) => (body as { amount_toman: unknown }).amount_toman)).toEqual([
    '500000',
    '600000',
  ])
  expect(tell.mock.calls).toEqual([['600,000']])
})

test('a payout into the wallet that was begun while there was such a thing goes on to the bank', () => {
  const container = testContainer()
  // Each call makes a new state over the same container, so its fields come from the kept draft.
  const open = (walletTransferEnabled: boolean) =>
    new PayoutRequestSheetState(container, new PayoutAttempt(container), { walletTransferEnabled }, () => {})
  open(true).change({ amount: '500,000', destination: 'wallet' })
  // With the wallet on offer the draft comes back as it was; without it the constructor changes
  // the destination alone and leaves the amount.
  expect([true, false].map((isOffered) => open(isOffered).state.fields)).toEqual([
    { amount: '500,000', destination: 'wallet' },
    { amount: '500,000', destination: 'bank' },
  ])
})
