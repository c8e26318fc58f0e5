import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { OrderProblemState } from './order-problem-state.ts'

test.each([
  ['counts as sent once the order has a new dispute', 'D2', [['D2']]],
  ['is not taken for the dispute that was open before', 'D1', []],
])('a report that got no answer %s', async (_, openDispute, closed) => {
  const server = new FakeServer()
    .on('GET /market/orders/M1', answerWith({ order: { id: 'M1', open_dispute: { id: openDispute } } }))
    .on('POST /market/orders/M1/disputes', refuseWith('SERVER_ERROR', 500))
  const close = vi.fn()
  const report = new OrderProblemState(testContainer(server), { id: 'M1', openDisputeId: 'D1' }, close)
  report.open()
  report.chooseReason('invalid_code')
  report.setText('کد دوم خطا می‌دهد.')
  await report.sendMessage()
  expect(close.mock.calls).toEqual(closed)
  expect(report.state.text).toBe('کد دوم خطا می‌دهد.')
})
