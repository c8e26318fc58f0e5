import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'
import { longConversation } from './sample-conversations.ts'

async function openChat() {
  const client = openTestClient()
  const { access_token: token } = await client.signIn(sampleMobile)
  const get = (path: string) => client.call('GET', path, { token })
  const message = (rest: Json) => ({
    conversation_id: null,
    message: null,
    selection: 'mode:auto',
    idempotency_key: randomUUID(),
    ...rest,
  })
  /** Nobody reads the answer unless the test does. */
  const send = (body: Json) =>
    client.backend.fetch(
      new Request('http://localhost/api/v1/ai/chat', {
        method: 'POST',
        headers: { ...correctHeaders(), Authorization: `Bearer ${token}` },
        body: JSON.stringify(body),
      }),
    )
  return { ...client, get, message, send }
}

test('a reply is written and paid for without a listener, once for each key', async () => {
  const { backend, get, message, send } = await openChat()
  const credits = async () => Number((await get('/ai/overview')).data.credits.total)
  const before = await credits()
  const question = message({ message: 'معادلهٔ x^2 - 5x + 6 = 0 را حل کن' })
  await send(question)
  await send(question)
  backend.clock.advance(60)
  const { conversations } = (await get('/ai/conversations?q=معادله')).data
  const { data } = await get(`/ai/conversations/${conversations[0].id}/messages`)
  expect(data.messages.map(({ role, status }: Json) => [role, status])).toEqual([
    ['user', 'complete'],
    ['assistant', 'complete'],
  ])
  expect(data.messages[1].text).toContain('(x - 2)(x - 3)')
  expect(before - (await credits())).toBeCloseTo(1.4)
  expect(await (await send(question)).text()).toContain('event: done\r\n')
})

test('a model that can’t do what is asked, or may not, is refused before anything is charged', async () => {
  const { message, send } = await openChat()
  const refusal = async (selection: string) =>
    (await send(message({ selection, message: 'یک لوگو برای کافه بساز' }))).json()
  expect(await refusal('model:sol')).toMatchObject({
    meta: { ai_code: 'AICapabilityMismatch', actions: [{ type: 'select_model', value: 'model:luna' }, {}] },
  })
  expect(await refusal('model:orbit')).toMatchObject({ code: 'RESTRICTED' })
  expect(await refusal('model:air')).toMatchObject({ code: 'FEATURE_DISABLED' })
})

test('a message that is refused for what it names sets no credits aside', async () => {
  const { get, message, send } = await openChat()
  for (const gone of [{ file_ids: ['gone'] }, { smart_suggestion_id: 'gone' }]) {
    expect((await send(message({ message: 'سلام', ...gone }))).status).toBe(404)
  }
  expect((await get('/ai/overview')).data.credits.reserved).toBe('0.0000')
})

test('a long conversation comes in pages from its end, each with its oldest message first', async () => {
  const { get } = await openChat()
  const sequences: number[] = []
  let query = ''
  for (;;) {
    const { data, meta } = await get(`/ai/conversations/${longConversation}/messages${query}`)
    sequences.unshift(...data.messages.map(({ sequence }: Json) => sequence))
    if (!meta.has_more) break
    query = `?before=${meta.before}`
  }
  expect(sequences).toEqual(Array.from({ length: 60 }, (_, index) => index + 1))
})
