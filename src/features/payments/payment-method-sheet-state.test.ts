/*
 * Drives `PaymentMethodSheetState` against a fake server, from loading the ways to pay through
 * submitting to closing. `openSheet` sets up each visit except the one that starts with a failed
 * load, and hands back spies for closing, opening the bank's page and announced changes. Payment
 * answers are queued and used up in order, one per request. By default the bank's page never
 * reports back, so a test that gets there has to end the wait through `endBankPageWait` or give
 * the spy another result.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider, changeEventsProvider } from '#core/api/providers.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { endBankPageWait } from './bank-page.ts'
import { PaymentMethodSheetState } from './payment-method-sheet-state.ts'

const total = { formatted: '300,000' }
const wallet = { key: 'wallet' }
const bank = { key: 'gateway' }
const payment = answerWith({ payment: { id: 'pay_1' } })
const bankPayment = answerWith({ payment: { id: 'pay_1', checkout_url: 'https://bank.test/1' } })

afterEach(() => void vi.restoreAllMocks())

/**
 * Returns only once the options are loaded, because `submit` does nothing while no method is
 * selected. The `close` spy really closes the sheet, so the payer stops being open just as its
 * result is handed over.
 */
async function openSheet(options: object = { methods: [bank, wallet] }, isPaid?: () => Promise<boolean>) {
  const server = new FakeServer().on('GET /orders/VL-1/payment-options', answerWith({ total, ...options }))
  const container = testContainer(server)
  const openBank = vi.spyOn(externalBrowser, 'openOver').mockReturnValue(new Promise(() => {}))
  const changes: string[] = []
  container.read(changeEventsProvider).listen(({ scope, subjectId }) => changes.push(`${scope} ${subjectId ?? ''}`))
  const sheet = new PaymentMethodSheetState(container, { orderId: 'VL-1', family: 'gift_card' }, isPaid)
  sheet.open()
  await vi.waitFor(() => expect(sheet.state.options).toBeDefined())
  const close = vi.fn(() => sheet.close())
  // Once the queue is empty a payment gets a network failure, so a request too many cannot pass as
  // a success.
  const answerPayments = (...answers: FakeAnswer[]) =>
    server.on('POST /orders/VL-1/payments', () => answers.shift() ?? refuseWith('NETWORK'))
  return { server, container, sheet, close, openBank, changes, answerPayments }
}

// The wallet comes first only if it covers the total and is also offered; otherwise the first
// method in the list wins. In the fourth row it covers the total but is not among the methods,
// which gives `gateway`.
test.each([
  [{ methods: [bank, wallet], wallet: { covers_total: true } }, 'wallet'],
  [{ methods: [bank, wallet], wallet: { covers_total: false } }, 'gateway'],
  [{ methods: [wallet, bank] }, 'wallet'],
  [{ methods: [bank], wallet: { covers_total: true } }, 'gateway'],
  [{ methods: [] }, undefined],
])('of the options %j the first choice is %s', async (options, first) => {
  expect((await openSheet(options)).sheet.state.selected).toBe(first)
})

test('ways to pay that leave out the amount are a failure, and can be asked for again', async () => {
  const options = 'GET /orders/VL-1/payment-options'
  const server = new FakeServer().on(options, answerWith({ methods: [wallet] }))
  const sheet = new PaymentMethodSheetState(testContainer(server), { orderId: 'VL-1', family: 'gift_card' })
  sheet.open()
  await vi.waitFor(() => expect(sheet.state.error).toMatchObject({ kind: 'UNKNOWN' }))
  server.on(options, answerWith({ total, methods: [wallet] }))
  await sheet.reload()
  expect(sheet.state).toMatchObject({ error: undefined, selected: 'wallet' })
})

test('a late answer with the ways to pay leaves the one that was chosen', async () => {
  const { server, container, sheet } = await openSheet({ methods: [wallet, bank], wallet: { covers_total: true } })
  sheet.select('gateway')
  // A wallet change makes an idle sheet load its options again. The wallet still covers the total,
  // so `firstChoice` would answer `wallet` if the selection were not kept.
  container.read(appEventBusProvider).emit(new ChangeEvent('wallet'))
  await vi.waitFor(() => expect(server.received('GET /orders/VL-1/payment-options')).toHaveLength(2))
  // The request has been received but its answer may not have reached the state yet; one timer
  // turn lets it arrive before the selection is checked.
  await new Promise((resolve) => setTimeout(resolve))
  expect(sheet.state.selected).toBe('gateway')
})

test('a payment whose answer got lost is sent again under the same key', async () => {
  const { server, sheet, close, answerPayments } = await openSheet()
  answerPayments(refuseWith('SERVER_ERROR', 500), payment)
  sheet.select('wallet')
  sheet.setUseWallet(true)
  // Two presses at once must send one payment. A second request would take the successful answer
  // from the queue and close the sheet.
  await Promise.all([sheet.submit(close), sheet.submit(close)])
  expect(close).not.toHaveBeenCalled()
  await sheet.submit(close)
  expect(close.mock.calls).toEqual([['pay_1']])
  const sent = server.received('POST /orders/VL-1/payments')
  expect(sent.map(({ body }) => body)).toEqual(Array(2).fill({ method: 'wallet', use_wallet: true }))
  expect(new Set(sent.map(({ headers }) => headers['Idempotency-Key'])).size).toBe(1)
})

test.each([
  ['its result', payment, ['pay_1']],
  ['its order, where that gets no answer either', refuseWith('SERVER_ERROR', 500), []],
])('a payment that went through without an answer leads to %s', async (_, second, closedWith) => {
  // `isPaid` answers true, so after the lost first answer `#createPayment` sends again under the
  // same key. If that fails too, the sheet closes without an id, which the spy records as one call
  // with no arguments.
  const { server, sheet, close, answerPayments } = await openSheet(undefined, async () => true)
  answerPayments(refuseWith('SERVER_ERROR', 500), second)
  await sheet.submit(close)
  expect(close.mock.calls).toEqual([closedWith])
  const keys = server.received('POST /orders/VL-1/payments').map(({ headers }) => headers['Idempotency-Key'])
  expect(new Set(keys).size).toBe(1)
})

test("the bank's return link ends the wait for its page and opens nothing itself", async () => {
  const { sheet, close, openBank, answerPayments } = await openSheet()
  answerPayments(bankPayment)
  const paying = sheet.submit(close)
  // The visit is registered just before the browser is asked to open, so from here on the return
  // link can find it.
  await vi.waitFor(() => expect(openBank).toHaveBeenCalledOnce())
  expect(endBankPageWait('/payments/pay_2')).toBe(false)
  expect(close).not.toHaveBeenCalled()
  expect(endBankPageWait('/payments/pay_1')).toBe(true)
  await paying
  expect(close).toHaveBeenCalledWith('pay_1')
  // The visit was removed when the wait ended, so the same link is no longer claimed and may open
  // the result itself.
  expect(endBankPageWait('/payments/pay_1')).toBe(false)
})

test('a bank page that the browser kept shut opens within the next press, unless the choice has changed', async () => {
  const { server, sheet, close, openBank, answerPayments } = await openSheet()
  answerPayments(bankPayment, bankPayment)
  // False means the browser opened nothing. The payment is then kept with its choice, `gateway
  // false`, for the next press.
  openBank.mockResolvedValueOnce(false)
  await sheet.submit(close)
  expect([close.mock.calls, sheet.state.busy]).toEqual([[], false])

  openBank.mockClear().mockResolvedValue(false)
  const again = sheet.submit(close)
  // Checked before anything is awaited: the kept payment must reach the browser within the press
  // itself, or the page would be kept shut again.
  expect(openBank).toHaveBeenCalledOnce()
  await again
  expect(server.received('POST /orders/VL-1/payments')).toHaveLength(1)

  openBank.mockResolvedValue(true)
  // Turns the choice into `gateway true`, which no longer matches the kept payment, so a second
  // one is requested.
  sheet.setUseWallet(true)
  await sheet.submit(close)
  expect(server.received('POST /orders/VL-1/payments')).toHaveLength(2)
  expect(close.mock.calls).toEqual([['pay_1']])
})

test('a bank address that is none leads on to the result', async () => {
  const { sheet, close, answerPayments } = await openSheet()
  answerPayments(answerWith({ payment: { id: 'pay_1', checkout_url: 'bank://1' } }))
  await sheet.submit(close)
  expect(close.mock.calls).toEqual([['pay_1']])
})

test.each([
  ['the payment', bankPayment],
  ['a failure', refuseWith('SERVER_ERROR', 500)],
])('when %s arrives after the sheet was dismissed, no bank page opens and the order loads again', async (_, answer) => {
  const { sheet, close, openBank, changes, answerPayments } = await openSheet()
  answerPayments(answer)
  const paying = sheet.submit(close)
  // Closes while the request is still running. `leave` holds back then, and the end of the attempt
  // announces the change, so it is told once and not twice.
  sheet.close()
  await paying
  expect(openBank).not.toHaveBeenCalled()
  expect(close).not.toHaveBeenCalled()
  expect(changes).toEqual(['order VL-1', 'wallet '])
})

test('a sheet that closes after a lost answer has the order load again, one that was never used does not', async () => {
  const unused = await openSheet()
  unused.sheet.close()
  const { sheet, close, changes, answerPayments } = await openSheet()
  answerPayments(refuseWith('NETWORK'))
  await sheet.submit(close)
  // Nothing is announced while the sheet is open, since another press can still lead to the
  // result; closing it makes up for that.
  expect(changes).toEqual([])
  sheet.close()
  await vi.waitFor(() => expect(changes).toEqual(['order VL-1', 'wallet ']))
  expect(unused.changes).toEqual([])
})

test('a wallet that was emptied elsewhere is shown as it is now, and the bank offered', async () => {
  const { server, sheet, close, answerPayments } = await openSheet({
    methods: [wallet, bank],
    wallet: { covers_total: true, balance: { amount: '9' } },
  })
  // The wallet is still offered here, so a kept selection would stay on it. The refusal clears the
  // selection before loading again, which lets the bank, now first, be chosen.
  server.on('GET /orders/VL-1/payment-options', answerWith({ total, methods: [bank, wallet], wallet: { balance: {} } }))
  answerPayments(refuseWith('INSUFFICIENT_BALANCE', 422))
  await sheet.submit(close)
  await vi.waitFor(() => expect(sheet.state.options?.walletBalance?.amount).toBe('0'))
  expect(sheet.state.selected).toBe('gateway')
})

test.each([
  ['ORDER_NOT_PAYABLE', true],
  ['ORDER_ALREADY_COMPLETED', true],
  ['IDEMPOTENCY_CONFLICT', true],
  ['INSUFFICIENT_BALANCE', false],
])('after the refusal %s the sheet closes: %s', async (code, closes) => {
  const { sheet, close, answerPayments } = await openSheet()
  answerPayments(refuseWith(code, 409))
  await sheet.submit(close)
  // `[[]]` is one call without an id: the sheet closes and leaves the order to show what happened.
  expect(close.mock.calls).toEqual(closes ? [[]] : [])
  expect(sheet.state.busy).toBe(false)
})
