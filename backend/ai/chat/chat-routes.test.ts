import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'
import { longConversation } from './sample-conversations.ts'

async function openChat(model: LanguageModel = sampleModel) {
  const client = openTestClient({ model })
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
  return { ...client, token, get, message, send }
}

test('a reply is written and paid for without a listener, once for each key', async () => {
  const { backend, get, message, send } = await openChat()
  const credits = async () => Number((await get('/ai/overview')).data.credits.total)
  const before = await credits()
  const question = message({ message: 'معادلهٔ x^2 - 5x + 6 = 0 را قدم‌به‌قدم حل کن' })
  await send(question)
  const again = await send(question)
  backend.clock.advance(60)
  expect(await again.text()).toContain('event: done\r\n')
  const { conversations } = (await get('/ai/conversations?q=معادله')).data
  const { data } = await get(`/ai/conversations/${conversations[0].id}/messages`)
  expect(data.messages.map(({ role, status }: Json) => [role, status])).toEqual([
    ['user', 'complete'],
    ['assistant', 'complete'],
  ])
  expect(data.messages[1].text).toContain('$x = 2$ یا $x = 3$')
  expect(before - (await credits())).toBeCloseTo(1.4)
})

test('a model that can’t do what is asked, or may not, is refused before anything is charged', async () => {
  const { message, send } = await openChat()
  const refusal = async (selection: string) =>
    (await send(message({ selection, message: 'یک کارت هدیه طراحی کن' }))).json()
  expect(await refusal('model:sol')).toMatchObject({
    meta: { ai_code: 'AICapabilityMismatch', actions: [{ type: 'select_model', value: 'model:luna' }, {}] },
  })
  expect(await refusal('model:orbit')).toMatchObject({ code: 'RESTRICTED' })
  expect(await refusal('model:air')).toMatchObject({ code: 'FEATURE_DISABLED' })
})

/** Says each of these in turn, and breaks off after "…". */
function speaker(...replies: string[]) {
  const heard: string[][] = []
  const reply: LanguageModel['reply'] = async function* ({ messages }) {
    heard.push(messages.map(({ text }) => text))
    const text = replies.shift()!
    yield text
    if (text.endsWith('…')) throw new Error('broke off')
  }
  return { heard, model: { ...sampleModel, name: 'any', reply } }
}

test('a connected model hears the talk up to the question, with the files in it', async () => {
  const { heard, model } = speaker('سلام!', 'ماهی ۱۵ میلیون.', 'باز هم ماهی ۱۵ میلیون.')
  const { call, token, get, message, send } = await openChat(model)
  const form = new FormData()
  form.append('files[]', new File(['اجاره‌بها ۱۵ میلیون است.'], 'قرارداد.txt', { type: 'text/plain' }))
  const { files } = (await call('POST', '/ai/files', { token, body: form })).data
  await (await send(message({ message: 'سلام' }))).text()
  const [{ id }] = (await get('/ai/conversations')).data.conversations
  const next = message({ conversation_id: id, message: 'اجاره چقدر است؟', file_ids: [files[0].id] })
  await (await send(next)).text()
  const { messages } = (await get(`/ai/conversations/${id}/messages`)).data
  await (await send(message({ conversation_id: id, regenerate_of: messages.at(-1).id }))).text()
  const [, second, third] = heard
  expect(second).toEqual(['سلام', 'سلام!', expect.stringMatching(/اجاره چقدر است؟.*۱۵ میلیون است/s)])
  expect(third).toEqual(second)
  expect((await get(`/ai/conversations/${id}/messages`)).data.messages).toHaveLength(4)
})

test('a reply that breaks off costs nothing, and another one leaves the whole one before it', async () => {
  const { model } = speaker('تهران', 'پایتخت…', 'پایتخت…')
  const { get, message, send } = await openChat(model)
  await (await send(message({ message: 'پایتخت ایران کجاست؟' }))).text()
  const total = async () => Number((await get('/ai/overview')).data.credits.total)
  const before = await total()
  const [{ id }] = (await get('/ai/conversations')).data.conversations
  const messages = async () => (await get(`/ai/conversations/${id}/messages`)).data.messages
  const again = await send(message({ conversation_id: id, regenerate_of: (await messages()).at(-1).id }))
  expect(await again.text()).toContain('generation_failed')
  expect((await messages()).at(-1)).toMatchObject({ text: 'تهران', status: 'complete' })
  await (await send(message({ conversation_id: id, message: 'مطمئنی؟' }))).text()
  expect((await messages()).at(-1)).toMatchObject({ text: 'پایتخت…', status: 'partial' })
  expect(await total()).toBe(before)
})

test('a model that says nothing is asked once more', async () => {
  const { heard, model } = speaker('\n', '\n\nتهران', '', ' ')
  const { message, send } = await openChat(model)
  const reply = async () => (await send(message({ message: 'پایتخت ایران کجاست؟' }))).text()
  expect(await reply()).toContain('"text":"تهران"')
  expect(await reply()).toContain('generation_failed')
  expect(heard).toHaveLength(4)
})

test('without a model, what has no sample reply costs nothing and says how to connect one', async () => {
  const { backend, get, message, send } = await openChat()
  const total = async () => Number((await get('/ai/overview')).data.credits.total)
  const before = await total()
  const answer = await send(message({ message: 'پایتخت ایران کجاست؟' }))
  backend.clock.advance(60)
  expect(await answer.text()).toContain('AI_MODEL')
  expect(await total()).toBe(before)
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
