import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { virtualNumberRepositoryProvider } from './providers.ts'

function openRepository() {
  const server = new FakeServer()
  return { server, repository: testContainer(server).read(virtualNumberRepositoryProvider) }
}

test('the first page of all services stands in while the server fails, but never for a search or a further page', async () => {
  const { server, repository } = openRepository()
  server.on('GET /virtual-numbers/services', answerWith({ services: [{ id: 1 }] }, { has_more: true }))
  expect(await repository.fetchServices(1, '  ')).toMatchObject({ items: [{ id: 1 }], hasMore: true })
  await repository.fetchServices(3, ' tel ')
  expect(server.requests.map(({ url }) => url.search)).toEqual(['?offset=0&limit=30', '?q=tel&offset=60&limit=30'])

  server.on('GET /virtual-numbers/services', refuseWith('SERVER_ERROR', 500))
  expect(await repository.fetchServices(1, '')).toMatchObject({ items: [{ id: 1 }], hasMore: false })
  await expect(repository.fetchServices(2, '')).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
  await expect(repository.fetchServices(1, 'tel')).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
})

test('an answer without an order is no purchase', async () => {
  const { server, repository } = openRepository()
  server.on('POST /virtual-numbers/orders', answerWith({}))
  await expect(repository.createNumberOrder(1, 6, 'key')).rejects.toMatchObject({ kind: 'UNKNOWN' })
  expect(server.requests[0]!.body).toEqual({ service_id: 1, country_id: 6 })
})
