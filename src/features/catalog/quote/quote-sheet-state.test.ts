/*
 * Runs QuoteSheetState against a fake server to check that an order is sent safely again after a
 * failure and that finish is called once. A lost answer or one without an order leaves the sheet
 * open for another try; a changed price ends it without a result.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { changeEventsProvider } from '#core/api/providers.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import { QuoteSheetState } from './quote-sheet-state.ts'

const created = answerWith({ order: { id: 'VL-1' } })

test.each<[string, FakeAnswer[], unknown[][]]>([
  [
    'a lost answer and one without an order',
    [refuseWith('SERVER_ERROR', 500), answerWith({}), created],
    [[{ orderId: 'VL-1' }]],
  ],
  ['a price that no longer holds', [refuseWith('PRICE_CHANGED', 409)], [[]]],
])('%s', async (_name, answers, finished) => {
  const server = new FakeServer()
  const finish = vi.fn()
  const container = testContainer(server)
  const told = vi.fn()
  container.read(changeEventsProvider).follow(['order'], told)
  const sheet = new QuoteSheetState(container, 'qt_1', new OrderAttempt(container), finish)
  sheet.open()
  for (const answer of answers) {
    expect(finish).not.toHaveBeenCalled()
    server.on('POST /catalog/orders', answer)
    // Confirms twice at once, like a double press. The three answers of the first case see six
    // calls but three requests.
    await Promise.all([sheet.confirm(), sheet.confirm()])
  }
  expect(finish.mock.calls).toEqual(finished)
  expect(sheet.state.busy).toBe(false)
  expect(told, 'lists of orders load again, also after a lost answer').toHaveBeenCalledTimes(answers.length)
  const sent = server.received('POST /catalog/orders')
  // The same key on each retry lets a server recognise an order whose answer was lost.
  expect(new Set(sent.map(({ headers }) => headers['Idempotency-Key'])).size).toBe(1)
  expect(sent.map(({ body }) => body)).toEqual(answers.map(() => ({ quote: 'qt_1' })))
})
