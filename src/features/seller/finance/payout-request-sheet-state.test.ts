import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { sellerPayoutsProvider } from './finance-repository.ts'
import { PayoutAttempt } from './payout-attempt.ts'
import { PayoutRequestSheetState } from './payout-request-sheet-state.ts'
import { SellerPayouts } from './seller-finance.ts'

toastQueue.subscribe(() => {})

test.each([
  ['arrived, is not followed by a second one', [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }], 1],
  ['never arrived, gives way to the changed one', [], 2],
])('a payout whose answer got lost, and that %s', async (_, payouts, sent) => {
  const [list, call] = ['GET /market/seller/payouts', 'POST /market/seller/payouts']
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
  server.on(list, refuseWith('SERVER_ERROR', 500)).on(call, refuseWith('SERVER_ERROR', 500))
  sheet.change({ amount: '500,000' })
  await sheet.submitPayoutRequest()

  server.on(list, answerWith({ payouts })).on(call, answerWith({}))
  sheet.change({ amount: '700,000' })
  await sheet.submitPayoutRequest()
  expect(server.received(call)).toHaveLength(sent)
  expect(close.mock.calls).toEqual([[sent === 1 ? '500,000' : '700,000']])
})

test.each([
  ['types on', '500,000', '5,000,000', false],
  ['has changed the amount before', '700,000', '700,000', false],
  ['has to press twice as the answer is lost and the list fails', '700,000', '700,000', true],
])('whoever opens the sheet again while it still sends, and %s, gets one payout', async (_, pressed, typed, fails) => {
  const [list, call] = ['GET /market/seller/payouts', 'POST /market/seller/payouts']
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, answerWith({ payouts: [] }))
    .on(
      call,
      () => new Promise((resolve) => (letGo = () => resolve(fails ? refuseWith('SERVER_ERROR', 500) : answerWith({})))),
    )
  const container = testContainer(server)
  container.listen(sellerPayoutsProvider, () => {})
  await container.reload(sellerPayoutsProvider)
  const tell = vi.fn()
  const press = (amount: string) => {
    const attempt = new PayoutAttempt(container)
    const sheet = new PayoutRequestSheetState(container, attempt, { walletTransferEnabled: true }, tell)
    sheet.open()
    sheet.change({ amount })
    return { sheet, sending: sheet.submitPayoutRequest() }
  }
  press('500,000').sheet.close()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  const { sheet, sending } = press(pressed)
  sheet.change({ amount: typed })
  const arrived = answerWith({ payouts: [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }] })
  server.on(call, answerWith({})).on(list, fails ? refuseWith('SERVER_ERROR', 500) : arrived)
  letGo()
  await sending
  server.on(list, arrived)
  if (fails) await sheet.submitPayoutRequest()
  expect([server.received(call).length, tell.mock.calls]).toEqual([1, [['500,000']]])
})

test.each([
  ['an answer', answerWith({})],
  ['a failure', refuseWith('SERVER_ERROR', 500)],
])('a payout that the list tells of while its closed sheet still waits is not told again by %s', async (_, answer) => {
  const [list, call] = ['GET /market/seller/payouts', 'POST /market/seller/payouts']
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, answerWith({ payouts: [] }))
    .on(call, () => new Promise((resolve) => (letGo = () => resolve(answer))))
  const container = testContainer(server)
  container.listen(sellerPayoutsProvider, () => {})
  await container.reload(sellerPayoutsProvider)
  const attempt = new PayoutAttempt(container)
  const tell = vi.fn()
  const sheet = new PayoutRequestSheetState(container, attempt, { walletTransferEnabled: true }, tell)
  sheet.open()
  sheet.change({ amount: '500,000' })
  const sending = sheet.submitPayoutRequest()
  sheet.close()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  const payouts = [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }]
  expect(attempt.takeArrived(SellerPayouts.fromJson({ payouts }).payouts)?.id).toBe('new')
  const next = new PayoutRequestSheetState(container, attempt, { walletTransferEnabled: true }, tell)
  next.open()
  next.change({ amount: '500,000' })
  const another = next.submitPayoutRequest()
  server.on(call, answerWith({}))
  letGo()
  await sending
  expect([tell.mock.calls, toastQueue.current]).toEqual([[], undefined])
  await another
  expect([server.received(call).length, tell.mock.calls], 'the next one is another').toEqual([2, [['500,000']]])
})

test('a payout that was pressed for in two sheets, both closed before the list tells of it, is made once', async () => {
  const [list, call] = ['GET /market/seller/payouts', 'POST /market/seller/payouts']
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, answerWith({ payouts: [] }))
    .on(call, () => new Promise((resolve) => (letGo = () => resolve(answerWith({})))))
  const container = testContainer(server)
  container.listen(sellerPayoutsProvider, () => {})
  await container.reload(sellerPayoutsProvider)
  const attempt = new PayoutAttempt(container)
  const pressAndClose = () => {
    const sheet = new PayoutRequestSheetState(container, attempt, { walletTransferEnabled: true }, () => {})
    sheet.open()
    sheet.change({ amount: '500,000' })
    const sending = sheet.submitPayoutRequest()
    sheet.close()
    return sending
  }
  void pressAndClose()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  const again = pressAndClose()
  const payouts = [{ id: 'new', amount: { toman: '500,000' }, destination: 'bank' }]
  server.on(list, answerWith({ payouts })).on(call, answerWith({}))
  attempt.takeArrived(SellerPayouts.fromJson({ payouts }).payouts)
  letGo()
  await again
  expect(server.received(call)).toHaveLength(1)
})

test('an amount that is changed while a closed sheet still looks for an older payout makes no second one', async () => {
  const [list, call] = ['GET /market/seller/payouts', 'POST /market/seller/payouts']
  const server = new FakeServer().on(list, answerWith({ payouts: [] })).on(call, refuseWith('SERVER_ERROR', 500))
  const container = testContainer(server)
  container.listen(sellerPayoutsProvider, () => {})
  await container.reload(sellerPayoutsProvider)
  const tell = vi.fn()
  const press = (amount: string) => {
    const attempt = new PayoutAttempt(container)
    const sheet = new PayoutRequestSheetState(container, attempt, { walletTransferEnabled: true }, tell)
    sheet.open()
    sheet.change({ amount })
    const sending = sheet.submitPayoutRequest()
    return { sending, close: () => sheet.close() }
  }
  const lost = press('500,000')
  await lost.sending
  lost.close()

  let letGo = () => {}
  server
    .on(call, answerWith({}))
    .on(list, () => new Promise((resolve) => (letGo = () => resolve(answerWith({ payouts: [] })))))
  const closed = press('600,000')
  closed.close()
  const changed = press('700,000')
  server.on(list, answerWith({ payouts: [] }))
  letGo()
  await Promise.all([closed.sending, changed.sending])
  expect(server.received(call).map(({ body }) => (body as { amount_toman: unknown }).amount_toman)).toEqual([
    '500000',
    '600000',
  ])
  expect(tell.mock.calls).toEqual([['600,000']])
})

test('a payout into the wallet that was begun while there was such a thing goes on to the bank', () => {
  const container = testContainer()
  const open = (walletTransferEnabled: boolean) =>
    new PayoutRequestSheetState(container, new PayoutAttempt(container), { walletTransferEnabled }, () => {})
  open(true).change({ amount: '500,000', destination: 'wallet' })
  expect([true, false].map((isOffered) => open(isOffered).state.fields)).toEqual([
    { amount: '500,000', destination: 'wallet' },
    { amount: '500,000', destination: 'bank' },
  ])
})
