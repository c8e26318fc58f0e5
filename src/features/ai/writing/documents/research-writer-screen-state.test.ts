import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickers } from '#platform/pickers.ts'
import { ResearchWriterScreenState, type WriterStart } from './research-writer-screen-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

const runs = 'POST /ai/tools/article_writer/runs'
const reading = 'GET /ai/writing/w1'

const outline = { title: 'طرح', sections: [{ id: 's1', heading: 'یک', points: ['الف'] }] }
const planned = { id: 'w1', tool: 'article_writer', status: 'outline_ready', outline }
const written = { ...planned, status: 'completed', version: 1, content: { sections: [{ id: 's1' }] } }
const document = (json: JsonMap) => answerWith({ document: json })
const done = (json?: JsonMap) =>
  answerWith({ run: { run_id: 'r1', status: 'completed', result: json ? { document: json } : {} } })

async function open(first: JsonMap = planned, start: WriterStart = { documentId: 'w1' }, tool: JsonMap = {}) {
  const server = new FakeServer().on(reading, document(first))
  const definition = AiToolDefinition.fromJson({ slug: 'article_writer', ...tool })
  const state = new ResearchWriterScreenState(testContainer(server), definition, start)
  state.open()
  await vi.advanceTimersByTimeAsync(10)
  const during = async (work: Promise<unknown>) => {
    await vi.advanceTimersByTimeAsync(5000)
    await work
  }
  return { server, state, during, sent: () => server.received(runs).map(({ body }) => body) }
}

test('an edited outline survives a failed run and each new reading; what is written from it comes to the front', async () => {
  const { server, state, during, sent } = await open()
  expect(state.state.step).toBe('outline')
  const [row] = state.state.outline.rows
  state.changeOutline({
    rows: [
      { ...row!, title: 'عنوان من' },
      { ...row!, key: 'x', title: ' ' },
    ],
  })

  server.on(runs, answerWith({ run: { run_id: 'r1', status: 'failed', failure_code: 'no_sources' } }))
  await during(state.generateFromOutline())
  expect(state.actions.state.error?.code).toBe('no_sources')
  expect(state.state.outline.rows[0]!.title).toBe('عنوان من')

  server.on(runs, done(written))
  await during(state.generateFromOutline())
  expect(sent().at(-1)).toMatchObject({
    written_document_id: 'w1',
    outline: { title: 'طرح', sections: [{ id: 's1', heading: 'عنوان من', level: 2, points: ['الف'] }] },
  })
  expect(state.state.step).toBe('document')
})

test('a text that is being written is read until it is ready, which moves the page only once', async () => {
  const { server, state } = await open({ ...planned, status: 'writing' })
  await vi.advanceTimersByTimeAsync(3100)
  server.on(reading, document({ ...written, status: 'verifying' }))
  await vi.advanceTimersByTimeAsync(3100)
  expect(state.state.step).toBe('document')
  state.goTo('outline')
  server.on(reading, document(written))
  await vi.advanceTimersByTimeAsync(10_000)
  expect([state.state.step, state.document.state?.status]).toEqual(['outline', 'completed'])
  expect(server.received(reading)).toHaveLength(4)
})

test('a run whose answer only names its text has that read', async () => {
  const { server, state, during } = await open(written, {})
  state.fill({ topic: 'قهوه' })
  server.on(runs, done({ id: 'w1' }))
  await during(state.startFromSources('quick'))
  expect([state.state.step, state.document.state?.version]).toEqual(['document', 1])
})

test('a paid text that could not be read is not written off: it shows with the next reading', async () => {
  const { server, state, during } = await open()
  server.on(runs, done({ id: 'w1' })).on(reading, refuseWith('SERVER_ERROR', 500))
  const generated = state.generateFromOutline()
  await vi.advanceTimersByTimeAsync(5000)
  expect([state.actions.state.error, state.state.step]).toEqual([undefined, 'outline'])
  server.on(reading, document(written))
  await during(generated)
  expect([state.state.step, state.document.state?.status]).toEqual(['document', 'completed'])
})

test('no text is written anew from the outline of another; one that is not there yet leaves the form in its place', async () => {
  const { server, state, during } = await open()
  state.fill({ topic: 'قهوه' })
  server.on(runs, done({ ...written, id: 'w2', outline: null }))
  await during(state.startFromSources('quick'))
  expect([state.state.step, state.state.outline.rows]).toEqual(['document', []])

  server.on('GET /ai/writing/w3', document({ id: 'w3', status: 'failed', failure_code: 'no_sources' }))
  await during(state.openDocument('w3'))
  expect([state.state.step, state.actions.state.error?.code]).toEqual(['start', 'no_sources'])
})

test.each([
  ['', 'چای'],
  ['قهوه', 'قهوه'],
])('a text that came to nothing can be asked for anew, unless the form holds something: "%s"', async (typed, topic) => {
  const { server, state, during } = await open(undefined, {})
  state.fill({ topic: typed })
  server.on('GET /ai/writing/w3', document({ id: 'w3', title: 'چای', status: 'failed' }))
  await during(state.openDocument('w3'))
  expect(state.state.form.topic).toBe(topic)
})

test('a document of the other writer opens on its page; one of an unknown tool stays here', async () => {
  const { state } = await open({ ...written, tool: 'research_writer' })
  expect(state.state.elsewhere).toBe('/ai/tools/research-writer?d=w1')
  const { state: other } = await open({ ...written, tool: 'essay_writer' })
  expect([other.state.elsewhere, other.state.step]).toEqual([undefined, 'document'])
})

test.each<[string, FakeAnswer, number]>([
  ['are sent again after a refused start', refuseWith('VALIDATION_FAILED', 422), 4],
  ['are kept while credits are bought', refuseWith('X', 402, { meta: { tool_code: 'insufficient_credits' } }), 2],
])('uploaded files %s', async (_, answer, uploads) => {
  const { server, state, during } = await open(planned, {}, { files: { max_count: 2 } })
  const upload = 'POST /ai/documents'
  server.on(upload, answerWith({ document: { id: 'd1', status: 'ready' } })).on(runs, answer)
  const files = ['a', 'b', 'c'].map((name) => new File(['x'], name))
  vi.spyOn(pickers, 'files').mockResolvedValue(files)
  await state.files.pickSourceFiles()
  await during(state.startFromSources('quick'))
  await during(state.startFromSources('quick'))
  expect(server.received(upload)).toHaveLength(uploads)
  expect(server.received(runs)[0]!.body.source_document_ids).toEqual(['d1', 'd1'])
})

test.each([
  [{ topic: 'قهوه' }, { topic: 'قهوه' }],
  [
    { topic: '', sourceText: 'دانهٔ قهوه…', links: 'https://a.ir' },
    { topic: 'طرح', text: 'دانهٔ قهوه…', source_urls: ['https://a.ir'] },
  ],
])('who signs in writes from the guest’s outline and what %j says, not from their document', async (form, asked) => {
  const { server, state, during, sent } = await open(planned, { documentId: 'w1' }, { guest: { daily_limit: 2 } })
  state.fill(form)
  state.onToolChanged(AiToolDefinition.fromJson({ slug: 'article_writer' }))
  expect([state.document.state, state.state.step]).toEqual([undefined, 'outline'])
  server.on(runs, done(written))
  await during(state.generateFromOutline())
  expect(sent()).toMatchObject([{ ...asked, outline: { title: 'طرح' } }])
  expect(sent()[0]).not.toHaveProperty('written_document_id')
})

test.each([{}, { documentId: 'w1' }])(
  'an edited outline is there again when the writer opens with %j',
  async (start) => {
    const { state } = await open()
    state.changeOutline({ title: 'عنوان من' })
    state.close()
    const tool = AiToolDefinition.fromJson({ slug: 'article_writer' })
    const again = new ResearchWriterScreenState(state.container, tool, start)
    again.open()
    await vi.advanceTimersByTimeAsync(10)
    expect(again.state).toMatchObject({ step: 'outline', outline: { title: 'عنوان من' } })
  },
)

test('a guest’s outline is there again from when it shows, until the article is written', async () => {
  const guest = { guest: { daily_limit: 2 } }
  const { server, state, during } = await open(planned, {}, guest)
  const again = () => {
    const tool = AiToolDefinition.fromJson({ slug: 'article_writer', ...guest })
    return new ResearchWriterScreenState(state.container, tool, {}).state
  }
  state.fill({ topic: 'قهوه' })
  server.on(runs, done(planned))
  await during(state.startFromSources('outline'))
  expect(again()).toMatchObject({ step: 'outline', outline: { title: 'طرح' }, form: { topic: 'قهوه' } })
  server.on(runs, done(written))
  await during(state.generateFromOutline())
  expect([state.state.step, again().step]).toEqual(['document', 'start'])
})

test('an edited outline is there again with its article, after another one and after “new”', async () => {
  const { server, state, during } = await open()
  const titles = () => [state.document.state?.id, state.state.outline.title]
  server.on('GET /ai/writing/w2', document({ ...planned, id: 'w2' }))
  state.changeOutline({ title: 'عنوان من' })
  await during(state.openDocument('w2'))
  expect(titles()).toEqual(['w2', 'طرح'])
  await during(state.openDocument('w1'))
  expect(titles()).toEqual(['w1', 'عنوان من'])
  state.startNew()
  await during(state.openDocument('w1'))
  expect(titles()).toEqual(['w1', 'عنوان من'])
  server.on(runs, done({ ...written, outline: { ...outline, title: 'عنوان من' } }))
  await during(state.generateFromOutline())
  state.startNew()
  server.on(reading, document(written))
  await during(state.openDocument('w1'))
  expect(titles()).toEqual(['w1', 'طرح'])
})

test('a guest, who has no history, gets the outline back from the notice', async () => {
  toastQueue.subscribe(() => {})
  const { state } = await open(planned, { documentId: 'w1' }, { guest: { daily_limit: 2 } })
  state.changeOutline({ title: 'عنوان من' })
  state.startNew()
  expect(state.state).toMatchObject({ step: 'start', outline: { rows: [] } })
  toastQueue.state.at(-1)?.action?.onPress()
  expect(state.state).toMatchObject({ step: 'outline', outline: { title: 'عنوان من' } })
})
