/*
 * Checks, against a fake server, which product lists survive a failing server.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { catalogRepositoryProvider } from './providers.ts'

/**
 * Says that more pages follow, so that the kept page's hasMore of false below can't come from the
 * server.
 */
const list = (...slugs: string[]) => answerWith({ products: slugs.map((slug) => ({ slug })) }, { has_more: true })

// The empty search is left out of the address, which makes the first request a plain first page.
test('only first pages without a search are kept for times without a connection', async () => {
  const server = new FakeServer().on('GET /catalog/products', list('apple'))
  const repository = testContainer(server).read(catalogRepositoryProvider)
  await repository.fetchProducts({ q: '' })
  await repository.fetchProducts({ type: 'top_up', q: 'steam' })
  expect(server.requests.map(({ url }) => url.search)).toEqual([
    '?page=1&per_page=20',
    '?q=steam&type=top_up&page=1&per_page=20',
  ])

  // From here on the server refuses, so an answer can only come from what was kept. The "top_up"
  // list was fetched with a search before, so it has nothing to fall back on.
  server.on('GET /catalog/products', refuseWith('SERVER_ERROR', 500))
  const kept = await repository.fetchProducts()
  expect([kept.items.map(({ slug }) => slug), kept.hasMore, kept.page]).toEqual([['apple'], false, 1])
  for (const query of [{ page: 2 }, { q: 'steam' }, { type: 'top_up' }]) {
    await expect(repository.fetchProducts(query)).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
  }
})
