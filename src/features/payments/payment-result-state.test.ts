/*
 * Runs `PaymentResultState` on fake timers, so that polling over minutes takes no real time and
 * slow answers can overtake each other in a fixed order. `openResult` queues the answers with
 * their delays, opens the result and collects the changes it announces. When the queue runs out,
 * checks fail with a server error.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { changeEventsProvider } from '#core/api/providers.ts'
import { haptics } from '#platform/haptics.ts'
import { PaymentResultState } from './payment-result-state.ts'
import { pendingPaymentsProvider } from './pending-payments.ts'

const pending = answerWith({ payment: { id: 'pay_1', order_id: 'VL-1' } })
const paid = answerWith({ payment: { id: 'pay_1', order_id: 'VL-1', outcome: 'success', terminal: true } })

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(haptics, 'mediumImpact').mockReturnValue()
})
afterEach(() => void vi.useRealTimers())

/** A result page whose checks are answered in turn, each after its delay. */
function openResult(...answers: [FakeAnswer, delay?: number][]) {
  const server = new FakeServer().on('GET /payments/pay_1', async () => {
    const [answer, delay = 0] = answers.shift() ?? [refuseWith('SERVER_ERROR', 500)]
    await new Promise((resolve) => setTimeout(resolve, delay))
    return answer
  })
  const container = testContainer(server)
  const changes: string[] = []
  container.read(changeEventsProvider).listen(({ scope, subjectId }) => changes.push(`${scope} ${subjectId ?? ''}`))
  const pendingPayments = container.read(pendingPaymentsProvider)
  const result = new PaymentResultState(container, 'pay_1')
  result.open()
  return { result, pendingPayments, changes, checks: () => server.received('GET /payments/pay_1').length }
}

test('a success is told once and ends the polling; a slow early check does not undo it', async () => {
  // The check sent at 0 ms is answered at 4000, the one sent at 3000 at once. At 3500 the payment
  // is final, so the pending answer that follows is dropped.
  const { result, changes, checks } = openResult([pending, 4000], [paid])
  await vi.advanceTimersByTimeAsync(3500)
  expect(result.state.payment?.outcome).toBe('success')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(result.state.payment?.outcome).toBe('success')
  expect(changes).toEqual(['order VL-1', 'wallet '])
  expect(checks()).toBe(2)
})

test('what was known stays while checks fail, and one more check can be asked for after the end', async () => {
  const { result, checks } = openResult([pending])
  // Goes past the polling's cap of 30 minutes, after which `checkAgain` finds no poller and makes
  // a single check.
  await vi.advanceTimersByTimeAsync(35 * 60_000)
  expect(result.state).toMatchObject({ payment: { outcome: 'pending' }, error: { kind: 'SERVER_ERROR' } })
  const before = checks()
  result.checkAgain()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(checks()).toBe(before + 1)
  result.close()
})

const failed = answerWith({ payment: { order_id: 'VL-1', outcome: 'failed', terminal: true } })

// A final payment announces its change when the answer arrives, any other on closing, so neither
// does it twice. Without an answer the order's id is unknown, hence the bare `order `.
test.each([
  ['is still pending', pending, 'order VL-1'],
  ['could not be asked for', refuseWith('NETWORK'), 'order '],
  ['has failed', failed, 'order VL-1'],
])('whoever leaves a payment that %s finds the order and the wallet loaded anew, once', async (_, answer, order) => {
  const { result, changes } = openResult([answer])
  await vi.advanceTimersByTimeAsync(10)
  result.close()
  await vi.advanceTimersByTimeAsync(10)
  expect(changes).toEqual([order, 'wallet '])
})

test('a payment that the server no longer knows keeps nobody from paying its order', async () => {
  const { pendingPayments } = openResult([pending], [refuseWith('SERVER_ERROR', 500)], [refuseWith('NOT_FOUND', 404)])
  // By now the second check has failed with a server error, which proves nothing about the
  // payment, so it still counts as pending. Only the later `NOT_FOUND` releases the order.
  await vi.advanceTimersByTimeAsync(3500)
  expect(pendingPayments.paymentOf('VL-1')).toBe('pay_1')
  await vi.advanceTimersByTimeAsync(15_000)
  expect(pendingPayments.paymentOf('VL-1')).toBeUndefined()
})
