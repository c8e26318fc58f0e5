import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { type PaymentRequest, paymentLauncherProvider } from './payment-launcher.tsx'
import { orderDetailProvider } from './providers.ts'

/** The payment sheet of an order, open. */
function launch(request: Partial<PaymentRequest> = {}) {
  const server = new FakeServer().on('GET /orders/VL-1/payment-options', answerWith({}))
  const container = testContainer(server)
  let closeResult = () => {}
  const push = vi.fn(() => new Promise<void>((resolve) => (closeResult = resolve)))
  const done = vi.fn()
  const navigator = { push, current: { path: '/ai' } } as unknown as Navigator
  const order = { orderId: 'VL-1', family: 'ai_credit' }
  void container
    .read(paymentLauncherProvider)
    .launch(navigator, { ...order, ...request })
    .then(done)
  const sheet = overlayStack.state.at(-1)!
  return { server, container, sheet, push, done, closeResult: () => closeResult() }
}

test('whoever waits for the result goes on when its page is closed', async () => {
  const { sheet, push, done, closeResult } = launch({ returnTag: 'video', waitsForResult: true })
  sheet.close('pay_1')
  await vi.waitFor(() => expect(push).toHaveBeenCalledExactlyOnceWith('/payments/pay_1?back=video'))
  expect(done).not.toHaveBeenCalled()
  closeResult()
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith('pay_1'))
})

test('the sheet does not outlive the session of the user who opened it', async () => {
  const { container, push, done } = launch()
  container.read(sessionCounterProvider.notifier).incrementSessionCounter()
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith(undefined))
  expect(push).not.toHaveBeenCalled()
})

test('when the order turns out to be paid already, it shows in place of the sheet', async () => {
  const { server, container, push, done } = launch()
  server.on('GET /orders/VL-1', answerWith({ order: { id: 'VL-1', paid_at: '2026-09-30T10:00:00Z' } }))
  container.invalidate(orderDetailProvider('VL-1'))
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith(undefined))
  expect(push).toHaveBeenCalledExactlyOnceWith('/orders/VL-1')
})
