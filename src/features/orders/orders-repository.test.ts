import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { OrderAction } from './order-detail.ts'
import { ordersRepositoryProvider } from './providers.ts'

function openRepository() {
  const server = new FakeServer()
  const container = testContainer(server)
  return { server, container, repository: container.read(ordersRepositoryProvider) }
}

test('the last first page of a filter stands in while the server fails, but never for a search or the next user', async () => {
  const { server, container, repository } = openRepository()
  server.on('GET /orders', answerWith({ orders: [{ id: 'VL-1' }, 'junk'] }, { has_more: true, counts: { active: 1 } }))
  const question = { status: 'active', family: 'vps', page: 1 }
  const fresh = await repository.fetchOrders({ ...question, search: '  ' })
  expect(fresh).toMatchObject({ items: [{ id: 'VL-1' }], hasMore: true, extra: { counts: { active: 1 } } })
  expect(Object.fromEntries(server.requests[0]!.url.searchParams)).toEqual({
    page: '1',
    filter: 'active',
    family: 'vps',
    per_page: '15',
  })

  server.on('GET /orders', refuseWith('SERVER_ERROR', 500))
  const kept = await repository.fetchOrders(question)
  expect(kept).toMatchObject({ items: [{ id: 'VL-1' }], hasMore: false, extra: {} })
  for (const other of [{ search: 'apple' }, { page: 2 }, { family: null }, { status: 'all' }]) {
    await expect(repository.fetchOrders({ ...question, ...other })).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
  }
  await container.read(authStateProvider.notifier).signOutLocally()
  await expect(repository.fetchOrders(question)).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
})

test.each([
  ['/api/v1/orders/VL-1/cancel', 'POST', 'POST /orders/VL-1/cancel'],
  ['/orders/VL-1/cancel', 'POST', 'POST /orders/VL-1/cancel'],
  ['/orders/VL-1/cancel', 'post', undefined],
  ['/orders/VL-1/cancel', undefined, undefined],
  ['https://elsewhere.test/pay', 'POST', undefined],
  ['//elsewhere.test/pay', 'POST', undefined],
  ['/api/v1//elsewhere.test', 'POST', undefined],
  ['/orders/../../admin', 'POST', undefined],
  ['/orders/%2E%2e/me', 'POST', undefined],
  ['/orders\\..\\me', 'POST', undefined],
  ['', 'POST', undefined],
])('the action "%s" with the method %s sends %s', async (endpoint, method, call) => {
  const { server, repository } = openRepository()
  if (call) server.on(call, answerWith({}))
  const wasSent = await repository.runAction(OrderAction.fromJson({ key: 'cancel', endpoint, method }))
  expect(wasSent).toBe(call !== undefined)
  expect(server.requests.map((request) => request.call)).toEqual(call ? [call] : [])
  for (const { headers } of server.requests) expect(headers['Idempotency-Key']).toMatch(/^[0-9a-f-]{36}$/)
})
