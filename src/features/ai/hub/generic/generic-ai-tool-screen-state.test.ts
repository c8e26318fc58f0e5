import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { GenericAiToolScreenState, type ToolStart } from './generic-ai-tool-screen-state.ts'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
})
afterEach(() => void vi.useRealTimers())

const runs = 'POST /ai/tools/summarizer/runs'

/** A stream that ends after these events. */
const streamOf = (...events: [name: string, data: JsonMap][]): FakeAnswer => ({
  status: 200,
  headers: { 'Content-Type': 'text/event-stream' },
  body: events.map(([name, data]) => `event: ${name}\ndata: ${JSON.stringify(data)}\n\n`).join(''),
})

const done = (run_id: string, output: string, rest: JsonMap = {}) => streamOf(['done', { run_id, output, ...rest }])

function open(tool: JsonMap = {}, start: ToolStart = {}) {
  const server = new FakeServer()
    .on('POST /ai/documents', answerWith({ document: { id: 'd1', status: 'ready' } }))
    .on('POST /ai/audio', answerWith({ audio: { id: 'a1', status: 'ready' } }))
  const definition = AiToolDefinition.fromJson({ slug: 'summarizer', ...tool })
  const container = testContainer(server)
  const openPage = () => {
    const state = new GenericAiToolScreenState(container, definition, { prefillText: 'متن', ...start })
    state.open()
    return state
  }
  const state = openPage()
  const run = async (answer: FakeAnswer, refinement?: string) => {
    server.on(runs, answer)
    await Promise.all([state.runTool(refinement), vi.advanceTimersByTimeAsync(10)])
  }
  return { server, container, state, openPage, run, sent: () => server.received(runs).at(-1)?.body }
}

const shown = ({ state: { run, fragment = run?.output }, actions }: GenericAiToolScreenState) => [
  fragment,
  actions.state.error?.code,
]

test('what has come of a text stays when the connection breaks; a refinement gives the result before it back', async () => {
  const { state, run } = open()
  await run(streamOf(['delta', { text: 'الف' }], ['replace', { text: 'ب' }], ['delta', { text: 'پ' }]))
  expect(shown(state)).toEqual(['بپ', 'network'])
  await run(done('r1', 'نتیجه'))
  expect(shown(state)).toEqual(['نتیجه', undefined])
  await run(streamOf(['delta', { text: 'نت' }]), 'shorter')
  expect(shown(state)).toEqual(['نتیجه', 'network'])
  await run(streamOf(['error', { message: 'نشد', code: 'insufficient_credits' }]))
  expect(shown(state)).toEqual(['نتیجه', 'insufficient_credits'])
  // Why nothing came of it is no result either, though it streams in as one.
  const reason = 'همین حالا هم کوتاه است.'
  await run(
    streamOf(['delta', { text: reason }], ['done', { run_id: 'r2', output: reason, result: { action: 'failed' } }]),
  )
  expect(shown(state)).toEqual(['نتیجه', 'unusable'])
})

test('a result answers what was filled in when it was asked for, not what was typed meanwhile', async () => {
  const { state, run } = open()
  const isAnswered = () => state.state.answered === state.state.form
  await run(done('r1', 'نتیجه'))
  expect(isAnswered()).toBe(true)
  const running = run(done('r2', 'نتیجه'))
  state.fill({ text: 'متن دیگر' })
  await running
  expect(isAnswered()).toBe(false)
})

test('the result of a lost request, shown in place of what was asked for after it, does not answer that', async () => {
  const { server, state, run } = open()
  const finished = answerWith({ run: { run_id: 'r1', output: 'نتیجه' } })
  server.on('POST /ai/tools/runs/call-off', finished).on('GET /ai/tools/runs/r1', finished)
  await run(streamOf())
  state.fill({ text: 'متن دیگر' })
  await run(done('r2', 'نتیجهٔ دیگر'))
  state.actions.state.error!.onAgain!()
  await vi.advanceTimersByTimeAsync(10)
  expect(shown(state)).toEqual(['نتیجه', undefined])
  expect(state.state.answered?.text).toBe('متن')
})

test('a run that waits its turn is followed to its end; one that comes to nothing leaves the result before it', async () => {
  const { server, state, run } = open()
  await run(done('r1', 'نتیجه'))
  server.on(runs, streamOf(['queued', { run_id: 'r2', status: 'queued', stage_label: 'در صف' }]))
  server.on('GET /ai/tools/runs/r2', answerWith({ run: { run_id: 'r2', status: 'failed' } }))
  const pressed = state.runTool()
  await vi.advanceTimersByTimeAsync(1000)
  expect([state.state.fragment, state.actions.state.run?.stageLabel]).toEqual(['', 'در صف'])
  await vi.advanceTimersByTimeAsync(3000)
  await pressed
  expect(shown(state)).toEqual(['نتیجه', 'failed'])
})

test('a stream that ended with its page is asked for again by the next one, but not after its loss was told', async () => {
  const { server, state, openPage } = open()
  const press = async (answer: FakeAnswer, closes: boolean) => {
    let give = () => {}
    server.on(runs, () => new Promise((resolve) => (give = () => resolve(answer))))
    void state.runTool()
    await vi.advanceTimersByTimeAsync(10)
    if (closes) state.close()
    give()
    await vi.advanceTimersByTimeAsync(10)
  }
  await press(streamOf(['delta', { text: 'نت' }]), true)
  server.on(runs, done('r1', 'نتیجه'))
  const next = openPage()
  await vi.advanceTimersByTimeAsync(10)
  expect(shown(next)).toEqual(['نتیجه', undefined])
  const keys = server.received(runs).map(({ body }) => body.idempotency_key)
  expect([keys.length, new Set(keys).size]).toEqual([2, 1])

  state.open()
  await press(streamOf(), false)
  openPage()
  await vi.advanceTimersByTimeAsync(10)
  expect(server.received(runs)).toHaveLength(3)
})

test('a run that still waits can be deleted, which leaves the result before it', async () => {
  const { server, state, run } = open()
  await run(done('r1', 'نتیجه'))
  server.on(runs, streamOf(['queued', { run_id: 'r2', status: 'queued' }]))
  server.on('DELETE /ai/tools/runs/r2', answerWith({}))
  const pressed = state.runTool()
  await vi.advanceTimersByTimeAsync(10)
  await state.deleteResult()
  await pressed
  expect([shown(state), server.received('DELETE /ai/tools/runs/r2').length]).toEqual([['نتیجه', undefined], 1])
})

test('a refinement uploads nothing and names the run and its document', async () => {
  const types = [{ key: 'text' }, { key: 'url' }]
  const { server, state, run, sent } = open({ input_types: types }, { sourceRunId: 'r0' })
  await run(done('r1', 'نتیجه', { document_id: 'd7' }))
  state.fill({ inputType: 'url' })
  await run(done('r2', 'کوتاه'), 'shorter')
  expect(sent()).toMatchObject({
    text: null,
    input_type: 'file',
    document_id: 'd7',
    source_run: 'r0',
    refine_of: 'r1',
    refinement: 'shorter',
  })
  const keys = server.received(runs).map(({ body }) => body.idempotency_key)
  expect(new Set(keys).size).toBe(2)
})

test.each([
  ['a file', {}, 'POST /ai/documents', { document_id: 'd1' }],
  ['a sound', { audio: {} }, 'POST /ai/audio', { text: null, audio_id: 'a1' }],
])('%s is sent once, and again after a start that named it was refused', async (_, tool, upload, input) => {
  const { server, state, run, sent } = open(tool)
  const uploads = () => server.received(upload).length
  state.fill({ inputType: 'file', audio: { kind: 'file_upload', file: new File(['a'], 'a.mp3') } })
  state.file.take(new File(['a'], 'a.pdf'))
  await run(refuseWith('INSUFFICIENT_BALANCE', 402, { meta: { tool_code: 'insufficient_credits' } }))
  await run(refuseWith('INSUFFICIENT_BALANCE', 402))
  await run(done('r1', 'نتیجه'))
  expect([uploads(), sent()]).toMatchObject([1, input])
  await run(refuseWith('VALIDATION_FAILED', 422, { meta: { tool_code: 'expired' } }))
  await run(done('r2', 'نتیجه'))
  expect(uploads()).toBe(2)
})

test('an unusable file ends the run before it begins, and the next press tries again', async () => {
  const { server, state, run } = open({ audio: {} })
  state.setAudio({ kind: 'share', file: new File(['a'], 'a.mp3') })
  server.on('POST /ai/audio', answerWith({ audio: { id: 'a1', status: 'expired' } }))
  await run(done('r1', 'نتیجه'))
  expect([shown(state), state.actions.state.action]).toEqual([[undefined, 'failed'], undefined])
  server.on('POST /ai/audio', answerWith({ audio: { id: 'a2', status: 'ready' } }))
  await run(done('r1', 'نتیجه'))
  expect(shown(state)).toEqual(['نتیجه', undefined])
})

test('deleting takes away the result that was shown, also when its answer had been lost before', async () => {
  const { server, state, run } = open()
  await run(done('r1', 'نتیجه'))
  server.on('DELETE /ai/tools/runs/r1', refuseWith('SERVER_ERROR', 500))
  await state.deleteResult()
  expect(shown(state)).toEqual(['نتیجه', undefined])
  server.on('DELETE /ai/tools/runs/r1', refuseWith('NOT_FOUND', 404))
  await state.deleteResult()
  expect(shown(state)).toEqual([undefined, undefined])
})

test('the last result is there when the tool is opened again, until something new is typed or it is deleted', async () => {
  const { server, state, run, openPage } = open({}, { prefillText: undefined })
  const outputAgain = () => openPage().state.run?.output
  state.fill({ text: 'متن' })
  await run(done('r1', 'نتیجه'))
  expect(outputAgain()).toBe('نتیجه')
  state.fill({ text: 'متن دیگر' })
  expect([state.state.run?.output, outputAgain()]).toEqual(['نتیجه', undefined])
  await run(done('r2', 'نتیجهٔ دیگر'))
  server.on('DELETE /ai/tools/runs/r2', answerWith({}))
  vi.mocked(overlayStack.show).mockResolvedValueOnce(false)
  await openPage().deleteResult()
  expect(outputAgain()).toBe('نتیجهٔ دیگر')
  await openPage().deleteResult()
  expect(outputAgain()).toBeUndefined()
})

test.each([
  ['finds the last result', '', 'نتیجه'],
  ['keeps what was typed since', 'متن دیگر', undefined],
])('who signs in again on a page after the server has ended the session %s', async (_, text, output) => {
  const { container, state, run, openPage } = open({}, { prefillText: undefined })
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn('sara')
  state.fill({ text: 'متن' })
  await run(done('r1', 'نتیجه'))
  await auth.signOutLocally()
  const page = openPage()
  expect(page.state.run).toBeUndefined()
  if (text) page.fill({ text })
  await auth.markSignedIn('sara')
  page.actions.forgetGuest()
  expect([page.state.run?.output, page.state.form.text, openPage().state.form.text]).toEqual([output, text, text])
})

test.each([
  ['something else was typed since', 'متن دیگر', 0],
  ['an hour has passed', 'متن', 3_600_000],
])('a run that may never have begun is not paid for without a question when %s', async (_, text, later) => {
  const { server, state, run, openPage } = open({}, { prefillText: undefined })
  const sent = () => server.received(runs).length
  state.fill({ text: 'متن' })
  await run(streamOf())
  state.fill({ text })
  state.close()
  vi.setSystemTime(Date.now() + later)
  server.on(runs, answerWith({ run: { run_id: 'r1', output: 'نتیجه' } }))
  const asked = sent()
  const next = openPage()
  await vi.advanceTimersByTimeAsync(10)
  expect([sent(), next.actions.state.error?.code]).toEqual([asked, 'unanswered'])

  next.actions.state.error?.onAgain?.()
  await vi.advanceTimersByTimeAsync(10)
  expect(server.received(runs).at(-1)?.body).toMatchObject({ text: 'متن' })
  const seen = ({ state: { run, form } }: typeof state) => [run?.output, form.text]
  expect(seen(next)).toEqual(['نتیجه', text])
  // Neither what was paid for nor what was typed goes with the page.
  if (later === 0) expect([seen(openPage()), seen(openPage())]).toEqual([seen(next), seen(next)])
})

test('a file from another application is looked at before the tool begins', async () => {
  const openWith = async (name: string, path: string) => {
    const { state } = open({ files: { types: ['txt'] } }, { sharedFile: { name, path } })
    await vi.waitFor(() => expect(state.state.form.sourceFile ?? state.actions.state.error).toBeDefined())
    return [state.state.form.inputType, state.state.form.sourceFile?.name, state.actions.state.error?.text]
  }
  expect(await openWith('a.txt', 'data:,abc')).toEqual(['file', 'a.txt', undefined])
  expect(await openWith('a.exe', 'data:,abc')).toEqual(['file', undefined, expect.stringContaining('a.exe')])
  expect(await openWith('a.txt', 'gone:a.txt')).toEqual(['file', undefined, 'فایل خوانده نشد.'])
})

test('a recording is there again for who has made it, until its text shows', async () => {
  const { state, run, openPage } = open({ audio: {} }, { prefillText: undefined })
  const nameAgain = () => openPage().state.form.audio?.file.name
  state.setAudio({ kind: 'recording', file: new File(['a'], 'a.m4a') })
  expect(nameAgain()).toBe('a.m4a')
  await run(refuseWith('PROVIDER_UNAVAILABLE', 503))
  expect(nameAgain()).toBe('a.m4a')
  await run(done('r1', 'نتیجه'))
  expect(nameAgain()).toBeUndefined()
  state.setAudio({ kind: 'recording', file: new File(['b'], 'b.m4a') })
  expect([nameAgain(), nameAgain(), openPage().state.run]).toEqual(['b.m4a', 'b.m4a', undefined])
})

test('a shared voice message is sent as the sound that it is, not as a film', async () => {
  const sharedFile = { name: 'voice.webm', path: 'data:video/webm,abc' }
  const { server, state, run } = open({ audio: {} }, { sharedFile })
  await vi.waitFor(() => expect(state.state.form.audio).not.toBeNull())
  await run(done('r1', 'نتیجه'))
  const form = await new Response(server.received('POST /ai/audio')[0]?.sent.body).text()
  expect(form).toContain('filename="voice.webm"\r\nContent-Type: audio/webm\r\n')
  expect(form).toContain('name="source_type"\r\n\r\nshare\r\n')
})
