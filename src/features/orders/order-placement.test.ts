import { expect, test, vi } from 'vitest'
import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { changeEventsProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { OrderPlacement } from './order-placement.ts'

function openPlacement(...answers: (string | Error)[]) {
  const openOrder = vi.fn()
  const server = new FakeServer()
  const container = testContainer(server)
  const placement = new OrderPlacement(container, openOrder)
  placement.open()
  const keys: string[] = []
  const told = vi.fn()
  container.read(changeEventsProvider).follow(['order'], told)
  const place = (edition: string) =>
    placement.place({ edition }, async (_body, key) => {
      keys.push(key)
      const answer = answers.shift()!
      if (answer instanceof Error) throw answer
      return answer
    })
  return { server, container, placement, place, openOrder, keys, told }
}

test('what the user tries again keeps its key; another body and the order after the next get a new one', async () => {
  const lost = new ApiException('TIMEOUT', 'پاسخی نیامد.')
  const withoutOrder = new ApiException('UNKNOWN', '')
  const { placement, place, openOrder, keys, told } = openPlacement(lost, withoutOrder, lost, 'VL-1', 'VL-2')
  await place('standard')
  expect(placement.state).toEqual({ busy: false, error: 'پاسخی نیامد.' })
  await place('standard')
  expect(placement.state.error).not.toBeNull()
  await place('deluxe')
  await Promise.all([place('deluxe'), place('deluxe')])
  await place('deluxe')
  expect(openOrder.mock.calls).toEqual([['VL-1'], ['VL-2']])
  expect(told, 'lists of orders load again, also after a lost answer').toHaveBeenCalledTimes(keys.length)
  const [first, second, third, fourth, fifth] = keys
  expect([first === second, third === fourth, new Set([first, third, fifth]).size, keys.length]).toEqual([
    true,
    true,
    3,
    5,
  ])
})

test.each([
  ['was paid', 'VL-2', { paid_at: '2026-09-30T10:00:00Z' }],
  ['has lapsed', 'VL-2', { status: { key: 'expired' } }],
  ['is being confirmed', 'VL-1', { status: { key: 'payment_pending' } }],
])('when the order VL-1 of a lost answer %s meanwhile, the next try leads to %s', async (_, expected, order) => {
  const lost = new ApiException('TIMEOUT', 'پاسخی نیامد.')
  const { server, place, openOrder } = openPlacement(lost, 'VL-1', 'VL-2')
  server.on('GET /orders/VL-1', answerWith({ order: { id: 'VL-1', ...order } }))
  await place('standard')
  await place('standard')
  expect(openOrder.mock.calls).toEqual([[expected]])
})

test('an order that arrives after its page was closed or its user has gone opens nothing', async () => {
  const { container, placement, place, openOrder } = openPlacement('VL-1', 'VL-2')
  const placing = place('standard')
  container.read(sessionCounterProvider.notifier).incrementSessionCounter()
  await placing
  const placingNext = place('standard')
  placement.close()
  await placingNext
  expect(openOrder).not.toHaveBeenCalled()
})

test('a fault of the application lets the user try again and still reaches the crash reports', async () => {
  const { placement, place } = openPlacement(new TypeError('undefined'))
  await expect(place('standard')).rejects.toThrow(TypeError)
  expect(placement.state).toEqual({ busy: false, error: expect.any(String) })
})

test('a page that offers what has sold out hears of it, and of no other failure', async () => {
  const onSoldOut = vi.fn()
  const placement = new OrderPlacement(testContainer(new FakeServer()), vi.fn(), onSoldOut)
  placement.open()
  const fail = (kind: ApiErrorCode) => placement.place({}, () => Promise.reject(new ApiException(kind, 'تمام شد.')))
  await fail('SERVER_ERROR')
  expect(onSoldOut).not.toHaveBeenCalled()
  await fail('PRODUCT_UNAVAILABLE')
  expect(onSoldOut).toHaveBeenCalledOnce()
  expect(placement.state.error).toBe('تمام شد.')
})
