/*
 * Checks fetchConversations against a fake server: what it asks for, how it reads rows and logos,
 * and that it refuses a malformed cursor.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { fetchConversations } from './conversation-summary.ts'

const call = 'GET /ai/conversations'

test('a page goes on by its cursor, and its logos have whole addresses', async () => {
  // A relative logo, an empty one and an entry that is no map: the last is skipped, so two rows
  // come out.
  const conversations = [{ id: 'a', logo: '/media/x.png' }, { id: 'b', logo: '' }, 'odd']
  const server = new FakeServer().on(call, answerWith({ conversations }, { has_more: true, next_cursor: 'c2' }))
  const api = testContainer(server).read(apiClientProvider)
  const page = await fetchConversations(api, 'سفر', { page: 2, cursor: 'c1' })
  // The page number is not sent; the cursor alone tells the server where to go on.
  expect(Object.fromEntries(server.received(call)[0]!.url.searchParams)).toEqual({ q: 'سفر', cursor: 'c1' })
  expect(page).toMatchObject({ hasMore: true, cursor: 'c2' })
  expect(page.items.map(({ logo }) => logo)).toEqual(['https://api.test/media/x.png', null])
})

test('a cursor that is no text is refused: the rest of the list would be lost', async () => {
  // The number 7 must make the call fail, with the name of the field in the message.
  const server = new FakeServer().on(call, answerWith({}, { next_cursor: 7 }))
  const api = testContainer(server).read(apiClientProvider)
  await expect(fetchConversations(api, '', { page: 1 })).rejects.toThrow('next_cursor')
})
