import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { otherWay } from '#features/payments/locations.ts'
import { PaymentRecord } from '#features/payments/payment-record.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { type PaymentRequest, paymentLauncherProvider } from './payment-launcher.tsx'
import { orderDetailProvider } from './providers.ts'

/** The payment sheet of an order, open. */
function launch(request: Partial<PaymentRequest> = {}) {
  const server = new FakeServer().on('GET /orders/VL-1/payment-options', answerWith({}))
  const container = testContainer(server)
  let closeResult: (result?: string) => void = () => {}
  const push = vi.fn(() => new Promise<string | undefined>((resolve) => (closeResult = resolve)))
  const done = vi.fn()
  const navigator = { push, current: { path: '/ai' } } as unknown as Navigator
  const order = { orderId: 'VL-1', family: 'ai_credit' }
  void container
    .read(paymentLauncherProvider)
    .launch(navigator, { ...order, ...request })
    .then(done)
  const sheet = overlayStack.state.at(-1)!
  return { server, container, sheet, push, done, closeResult: (result?: string) => closeResult(result) }
}

test('whoever waits for the result goes on when its page is closed', async () => {
  const { sheet, push, done, closeResult } = launch({ returnTag: 'video', waitsForResult: true })
  sheet.close('pay_1')
  await vi.waitFor(() => expect(push).toHaveBeenCalledExactlyOnceWith('/payments/pay_1?back=video'))
  expect(done).not.toHaveBeenCalled()
  closeResult()
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith('pay_1'))
})

test.each([
  ['refused by the bank', { status: 'failed', outcome: 'failed' }, undefined],
  ['paid back, as its order had lapsed', { status: 'refunded', outcome: 'success' }, undefined],
  ['taken', { status: 'paid', outcome: 'success' }, 'pay_1'],
])('whoever waits for a payment that was %s learns it at once', async (_, payment, expected) => {
  const { server, container, sheet, push, done, closeResult } = launch({ returnTag: 'video', waitsForResult: true })
  server.on('GET /orders/VL-1', () => new Promise(() => {}))
  sheet.close('pay_1')
  await vi.waitFor(() => expect(push).toHaveBeenCalledOnce())
  const record = PaymentRecord.fromJson({ id: 'pay_1', order_id: 'VL-1', terminal: true, ...payment })
  container.read(pendingPaymentsProvider).note(record)
  closeResult()
  await vi.waitFor(() => expect(done).toHaveBeenCalledExactlyOnceWith(expected))
})

test('whoever waits for the result and wants to pay in another way chooses again', async () => {
  const { sheet, push, done, closeResult } = launch({ returnTag: 'video', waitsForResult: true })
  sheet.close('pay_1')
  await vi.waitFor(() => expect(push).toHaveBeenCalledOnce())
  closeResult(otherWay)
  await vi.waitFor(() => expect(overlayStack.state.at(-1)).not.toBe(sheet))
  expect(done).not.toHaveBeenCalled()
  overlayStack.state.at(-1)!.close('pay_2')
  await vi.waitFor(() => expect(push).toHaveBeenLastCalledWith('/payments/pay_2?back=video'))
})

test('the sheet does not outlive the session of the user who opened it', async () => {
  const { container, push, done } = launch()
  container.read(sessionCounterProvider.notifier).incrementSessionCounter()
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith(undefined))
  expect(push).not.toHaveBeenCalled()
})

test.each([
  ['paid already', { paid_at: '2026-09-30T10:00:00Z' }],
  ['paid on another phone, which the bank has yet to confirm', { status: { key: 'payment_pending' } }],
])('when the order turns out to be %s, it shows in place of the sheet', async (_, order) => {
  const { server, container, push, done } = launch()
  server.on('GET /orders/VL-1', answerWith({ order: { id: 'VL-1', ...order } }))
  container.invalidate(orderDetailProvider('VL-1'))
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith(undefined))
  expect(push).toHaveBeenCalledExactlyOnceWith('/orders/VL-1')
})
