import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, formTexts, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { MarketOrder } from '../records/market-order.ts'
import { OrderProblemState } from './order-problem-state.ts'

const order = MarketOrder.fromJson({
  id: 'M1',
  dispute_reasons: [{ key: 'used_code', label: 'کد قبلاً استفاده شده' }],
  items: [
    {
      units: [
        { id: 'U1', index: 1 },
        { id: 'U2', index: 2 },
      ],
    },
  ],
})

const disputeWith = (body: string) => answerWith({ dispute: { id: 'D2', messages: [{ mine: true, body }] } })

test.each([
  ['counts as sent once the order has a new dispute', 'D2', [['D2']]],
  ['is not taken for the dispute that was open before', 'D1', []],
])('a report that got no answer %s', async (_, openDispute, closed) => {
  const server = new FakeServer()
    .on('GET /market/orders/M1', answerWith({ order: { id: 'M1', open_dispute: { id: openDispute } } }))
    .on('POST /market/orders/M1/disputes', refuseWith('SERVER_ERROR', 500))
    .on('GET /market/disputes/D2', disputeWith('کد دوم خطا می‌دهد.'))
  const close = vi.fn()
  const report = new OrderProblemState(testContainer(server), { ...order, openDisputeId: 'D1' }, close)
  report.open()
  report.chooseReason('invalid_code')
  report.setText('کد دوم خطا می‌دهد.')
  await report.sendMessage()
  expect(close.mock.calls).toEqual(closed)
  expect(report.state.text).toBe('کد دوم خطا می‌دهد.')
})

test.each<[string, { text?: string; reason?: string; unit?: string; there?: string }, string[]]>([
  ['what was added at the end', { text: 'کد دوم خطا می‌دهد. کد اول هم همین‌طور.' }, ['کد اول هم همین‌طور.']],
  [
    'another reason and unit',
    { reason: 'used_code', unit: 'U2' },
    ['کد قبلاً استفاده شده\nموارد مشکل‌دار: \u2066#2\u2069'],
  ],
  ['nothing where nothing was changed', {}, []],
  ['all of it, where another one came from a second phone', { there: 'کد اول کار نکرد.' }, ['کد دوم خطا می‌دهد.']],
])('a dispute that is there takes along %s', async (_, { text, reason, unit, there }, messages) => {
  const server = new FakeServer()
    .on('GET /market/orders/M1', refuseWith('SERVER_ERROR', 500))
    .on('POST /market/orders/M1/disputes', refuseWith('SERVER_ERROR', 500))
    .on('GET /market/disputes/D2', disputeWith(there ?? 'کد دوم خطا می‌دهد.'))
    .on('POST /market/disputes/D2/messages', answerWith({}))
  const close = vi.fn()
  const report = new OrderProblemState(testContainer(server), order, close)
  report.open()
  report.chooseReason('invalid_code')
  report.setText('کد دوم خطا می‌دهد.')
  await report.sendMessage()
  server.on('GET /market/orders/M1', answerWith({ order: { id: 'M1', open_dispute: { id: 'D2' } } }))
  if (text) report.setText(text)
  if (reason) report.chooseReason(reason)
  if (unit) report.toggleUnit(unit)
  await report.sendMessage()
  expect(await formTexts(server.received('POST /market/disputes/D2/messages'), 'body')).toEqual(messages)
  expect(close.mock.calls).toEqual([['D2']])
})
