import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import type { BackendOptions } from '#backend/create-backend.ts'
import { openTestClient } from '#backend/test-client.ts'
import { type LanguageModel, sampleModel } from './model/language-model.ts'
import { openPhone } from './open-tool.ts'

let lastKey = 0
const key = () => `a key for a test ${++lastKey}`

function openTools(options?: BackendOptions) {
  const client = openTestClient(options)
  const run = async (tool: string, input: Json, token?: string) => {
    const answer = await client.call('POST', `/ai/tools/${tool}/runs`, {
      token,
      body: { idempotency_key: key(), ...input },
    })
    return { ...answer, run: answer.data?.run }
  }
  const upload = (path: string, file: File, fields: Record<string, string> = {}, token?: string) => {
    const body = new FormData()
    for (const [name, value] of Object.entries({ idempotency_key: key(), ...fields })) body.append(name, value)
    body.append('file', file)
    return client.call('POST', path, { token, body })
  }
  return { ...client, run, upload }
}

test('a guest corrects texts until the day’s allowance is used up; what they made goes over at the sign-in', async () => {
  const { backend, call, run, signIn } = openTools()
  const text = 'من می روم ، صبر کنید'
  const { run: first } = await run('persian-spell-checker', { text })
  expect(first).toMatchObject({ output: 'من می‌روم، صبر کنید', input: text, guest: { remaining: 2 } })
  for (const { original, replacement, start, end } of first.result.changes) {
    expect([...text].slice(start, end).join('')).toBe(original)
    expect(first.output).toContain(replacement)
  }
  // Where nothing was mended nobody has read it either, so it is no verdict and costs nothing.
  const { run: unread } = await run('persian_spell_checker', { text: first.output })
  expect(unread).toMatchObject({ result: { action: 'failed' }, guest: { remaining: 2 } })
  await run('persian_spell_checker', { text })
  await run('persian_spell_checker', { text })
  expect(await run('persian_spell_checker', { text })).toMatchObject({
    status: 429,
    meta: { tool_code: 'guest_limit' },
  })
  expect((await call('GET', '/ai/tools/persian-spell-checker')).data.tool.guest).toEqual({
    daily_limit: 3,
    remaining: 0,
  })
  backend.clock.advance(86_400)
  expect((await run('persian_spell_checker', { text })).status).toBe(200)

  const { access_token: token } = await signIn('09351112233')
  expect((await call('GET', `/ai/tools/runs/${first.run_id}`, { token })).data.run.output).toBe(first.output)
  expect((await call('GET', '/ai/tools/persian_spell_checker', { token })).data.tool.guest).toBeUndefined()
})

test('whoever signed out before a text came asks for it again and pays once', async () => {
  let finish = () => {}
  const written = new Promise<void>((resolve) => (finish = resolve))
  const write: LanguageModel['write'] = ({ sample }) => written.then(sample)
  const { call, run, signIn } = openTools({ model: { ...sampleModel, write } })
  const { access_token: token } = await signIn('09351112255')
  await call('POST', '/ai/welcome-bonus/claim', { token })
  const request = { text: 'سلام، فردا نمی‌توانم بیایم', tone: 'formal' }
  const first = await run('persian_rewriter', request, token)
  expect(first.run.status).toBe('running')
  finish()
  await written
  const key = 'a key of its own'
  const again = await run('persian_rewriter', { ...request, idempotency_key: key }, token)
  expect(again.run).toMatchObject({ run_id: first.run.run_id, status: 'completed', charged_credits: '3.0000' })
  const repeated = await run('persian_rewriter', { ...request, idempotency_key: key }, token)
  expect(repeated.run.run_id).toBe(first.run.run_id)
  expect((await run('persian_rewriter', request, token)).run.run_id).not.toBe(first.run.run_id)
})

test('what stands for a recording is free and says so; other tools take it over, for credits that were bought', async () => {
  const { backend, call, run, signIn, upload } = openTools()
  const { access_token: token } = await signIn('09351112244')
  const total = async () => Number((await call('GET', '/ai/overview', { token })).data.credits.total)
  const sound = new File(['sound'], 'جلسه.m4a', { type: 'audio/mp4' })
  const { data } = await upload('/ai/audio', sound, { source_type: 'recording' }, token)
  const { run: started } = await run('speech_to_text', { text: null, audio_id: data.audio.id }, token)
  expect(started.status).toBe('queued')
  backend.clock.advance(20)
  const { run: heard } = (await call('GET', `/ai/tools/runs/${started.run_id}`, { token })).data
  expect(heard.output).toMatch(/^این یک متن نمونه است/)
  const [handoff] = heard.handoffs
  const summarize = () => run(handoff.tool, { text: null, source_run: handoff.source_run }, token)
  expect(await summarize()).toMatchObject({
    status: 402,
    meta: { tool_code: 'insufficient_credits' },
  })

  expect((await call('POST', '/ai/welcome-bonus/claim', { token })).status).toBe(200)
  expect((await call('POST', '/ai/welcome-bonus/claim', { token })).status).toBe(409)
  const body = { package: 'credits_300' }
  const { data: bought } = await call('POST', '/ai/credits', { token, key: key(), body })
  backend.orders.markPaid(backend.orders.all.find(({ id }) => id === bought.order.id)!)
  backend.clock.advance(10)
  expect(await total()).toBe(350)

  const { run: summary } = await summarize()
  expect(heard.output).toContain(summary.output.split('.')[0])
  expect(await total()).toBe(346)
})

test('tools that ask a language model say it while there is none', async () => {
  const noticeOf = async (tool: string, options?: BackendOptions) =>
    (await openTools(options).call('GET', `/ai/tools/${tool}`)).data.tool.notice
  expect(await noticeOf('email-writer')).toMatch(/^هنوز مدل زبانی وصل نیست/)
  expect(await noticeOf('email-writer', { model: { ...sampleModel, name: 'a model' } })).toBeNull()
  expect(await noticeOf('text-to-speech')).toBeNull()
})

test.each(
  Object.entries({
    summarizer: {},
    email_writer: { action: 'write', instruction: 'جلسه افتاد' },
    instagram_caption_generator: { action: 'generate' },
    reels_script_writer: { action: 'generate' },
    ad_copy_generator: { action: 'generate' },
    product_description_generator: { action: 'generate', name: 'کیف', specs: 'چرم' },
    presentation_builder: { action: 'quick', input_type: 'text' },
  }),
)('what %s makes without a model reads as a sample', async (tool, input) => {
  const { run, signIn } = openPhone()
  await signIn()
  const text = 'name' in input || 'instruction' in input ? {} : { text: 'جلسه دوشنبه افتاد. ساعت همان است.' }
  const { output, result } = (await run(tool, { ...text, ...input })).run
  expect(JSON.stringify([output, result])).toContain('(نمونهٔ «')
})

test.each([
  ['quiz_generator', { action: 'generate', source_type: 'topic' }, '/ai/education/quizzes', 'quizzes'],
  ['flashcard_generator', { action: 'generate', source_type: 'topic' }, '/ai/flashcard-decks', 'decks'],
  ['research_writer', { action: 'research' }, '/ai/writing?tool=research_writer', 'documents'],
  ['article_writer', { action: 'outline' }, '/ai/writing?tool=article_writer', 'documents'],
  ['presentation_builder', { action: 'outline', input_type: 'topic' }, '/ai/presentations', 'presentations'],
])('for want of credits %s makes nothing, and nothing stays in its list', async (tool, input, path, list) => {
  const { call, run, signIn } = openPhone()
  await signIn('09351112277')
  expect(await run(tool, { topic: 'فتوسنتز', ...input })).toMatchObject({ status: 402 })
  expect((await call('GET', path)).data[list]).toEqual([])
})

test('a link that cannot be opened is refused with a way out', async () => {
  const { run } = openTools()
  const summarize = (url: string) => run('summarizer', { text: null, input_type: 'url', url })
  expect((await summarize('https://example.com/news')).errors?.url?.[0]).toContain('متن آن را اینجا بگذارید')
  expect((await summarize('https://magazine.example.com/sleep')).run.output).toContain('خواب')
})

test('a document is read in stages, can be summarised for a day, and expires', async () => {
  const { backend, call, run, upload } = openTools()
  const { data } = await upload('/ai/documents', new File(['خواب کافی مهم است. خواب تمرکز می‌آورد.'], 'یادداشت.txt'))
  const { id } = data.document
  const read = async () => (await call('GET', `/ai/documents/${id}`)).data.document
  const summarize = () => run('summarizer', { text: null, input_type: 'file', document_id: id })
  expect([(await read()).status, (await summarize()).meta]).toEqual(['uploaded', { tool_code: 'document_expired' }])
  backend.clock.advance(6)
  expect(await read()).toMatchObject({ status: 'ready', page_count: 1 })
  expect((await summarize()).run.status).toBe('queued')
  backend.clock.advance(86_400)
  expect((await read()).status).toBe('expired')
})

test('whoever buys the same plan again before its end has it, and its credits, for twice the time', async () => {
  const { backend, call, signIn } = openTools()
  backend.clock.freeze()
  const { access_token: token } = await signIn('09351112233')
  const daysLeft = async () => {
    const { data } = await call('GET', '/ai/overview', { token })
    return (Date.parse(data.subscription.period_end) - backend.clock.now()) / 86_400_000
  }
  const subscribe = async () => {
    const { data } = await call('POST', '/ai/subscriptions', { token, key: key(), body: { plan: 'plus' } })
    backend.orders.markPaid(backend.orders.all.find(({ id }) => id === data.order.id)!)
    return daysLeft()
  }
  expect([await subscribe(), await subscribe()]).toEqual([30, 60])
  const [customer] = backend.accounts.customers.slice(-1)
  const all = backend.credits.available(customer!, 'subscription')
  backend.clock.advance(59 * 86_400)
  expect(backend.credits.available(customer!, 'subscription')).toBe(all / 2)
})

test.each([
  ['pro', 'plus'],
  ['plus', 'pro'],
])('after %s somebody buys %s: all of Pro comes first, all of Plus after it, as is said before', async (...bought) => {
  const { backend, call, signIn } = openTools()
  backend.clock.freeze()
  const overview = async () => {
    const { access_token: token } = await signIn('09351112233')
    const { data } = await call('GET', '/ai/overview', { token })
    const { plan_key, period_end } = data.subscription ?? {}
    const next = data.next_subscriptions.map((plan: Json) => [plan.plan_key, plan.starts_at === period_end])
    const notes = data.plans.filter(({ start_note }: Json) => start_note).map(({ key }: Json) => key)
    return { token, plan: [plan_key, (Date.parse(period_end) - backend.clock.now()) / 86_400_000], next, notes }
  }
  const told = []
  for (const plan of bought) {
    const { token, notes } = await overview()
    told.push(notes)
    const { data } = await call('POST', '/ai/subscriptions', { token, key: key(), body: { plan } })
    backend.orders.markPaid(backend.orders.all.find(({ id }) => id === data.order.id)!)
  }
  expect(told).toEqual([[], [bought[1]]])
  expect(await overview()).toMatchObject({ plan: ['pro', 30], next: [['plus', true]] })
  backend.clock.advance(30 * 86_400)
  expect(await overview()).toMatchObject({ plan: ['plus', 30], next: [] })
})

test('a recording in which nobody speaks costs nothing', async () => {
  const { backend, call, run, signIn, upload } = openTools({
    model: { ...sampleModel, canHear: true, hear: async () => '' },
  })
  const { access_token: token } = await signIn('09351112255')
  await call('POST', '/ai/welcome-bonus/claim', { token })
  const { data } = await upload('/ai/audio', new File(['…'], 'a.wav'), { source_type: 'recording' }, token)
  const { run: started } = await run('speech_to_text', { text: null, audio_id: data.audio.id }, token)
  backend.clock.advance(20)
  await expect
    .poll(async () => (await call('GET', `/ai/tools/runs/${started.run_id}`, { token })).data.run)
    .toMatchObject({ status: 'completed', charged_credits: null, result: { action: 'failed' } })
})

test('a guest’s run that fails after midnight gives nothing back for the new day', async () => {
  const { backend, call } = openPhone()
  const day = 86_400
  backend.clock.advance(day - 1 - ((backend.clock.now() / 1000) % day))
  const start = (topic: string) => {
    const input = { action: 'generate', source_type: 'topic', topic }
    return call('POST', '/ai/tools/quiz_generator/runs', { ...input, idempotency_key: `a key for ${topic}, once` })
  }
  const { data } = await start('fractions')
  backend.clock.advance(2)
  await start('percentages')
  const remaining = async () => (await call('GET', '/ai/tools/quiz_generator')).data.tool.guest.remaining
  expect(await remaining()).toBe(3)
  await call('DELETE', `/ai/tools/runs/${data.run.run_id}`)
  expect(await remaining()).toBe(3)
})
