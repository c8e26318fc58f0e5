/*
 * Runs the real `TranslatorState` against a fake server and checks both what it sends and what it
 * then holds. `open` sets up a translator whose first answer is "Hello"; a test that needs another
 * answer registers it with `server.on` before the next step. Leaving and coming back is played by
 * opening a second state on the first one's container. The order of the calls matters throughout,
 * since each answer has to be in place before the run that asks for it.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { inReadingOrder, showTranslation } from './result/shown-translation.ts'
import { type TranslatorStart, TranslatorState } from './translator-state.ts'

const runs = 'POST /ai/tools/natural_translator/runs'
const languages = [{ key: 'fa' }, { key: 'en' }]
/**
 * Gives no default languages, so the order counts: reversed, the targets begin with "en", and a
 * fresh form goes from "auto" to "en". The limit of 5 for a phrase lets "Hello" through but not
 * "Hello!".
 */
const translator = {
  source_languages: [{ key: 'auto' }, ...languages],
  target_languages: [...languages].reverse(),
  modes: [{ key: 'natural' }, { key: 'formal' }],
  phrase_max_chars: 5,
}
const hello = { source_language: 'fa', target_language: 'en', auto_detected: true }

/**
 * `rest` comes last, so it can add to the run, such as the `input` of a reopened one, or replace a
 * field. `result` has no `kind` unless a test gives one, and then reads as a translation.
 */
const run = (run_id: string, output: string, result: JsonMap = hello, rest: JsonMap = {}) =>
  answerWith({ run: { run_id, status: 'completed', output, result, ...rest } })

async function open(start: Partial<TranslatorStart> = {}, tool: JsonMap = {}, before?: Container) {
  const server = new FakeServer().on(runs, run('r1', 'Hello'))
  // With `before` the state talks to the server of that container. The new one isn't joined to it,
  // so requests have to be looked up on the first server.
  const container = before ?? testContainer(server)
  const definition = AiToolDefinition.fromJson({
    slug: 'natural_translator',
    translator,
    input: { min_chars: 0, max_chars: 10 },
    files: { types: ['txt'] },
    ...tool,
  })
  const state = new TranslatorState(container, definition, { startsAtOnce: false, ...start })
  state.open()
  // With `startsAtOnce` a run may already be under way after `open()`; waiting until no action is
  // left lets the tests look at a settled state.
  await expect.poll(() => state.actions.state.action).toBeUndefined()
  // `sent` is a function so that it also finds the requests made after `open` has returned.
  return { server, container, state, sent: () => server.received(runs).map(({ body }) => body) }
}

test('a shared text is translated unasked, and only that', async () => {
  const { state, sent } = await open({ prefill: ' سلام ', startsAtOnce: true })
  expect(sent()).toMatchObject([{ text: 'سلام', source_language: 'auto', target_language: 'en', mode: 'natural' }])
  expect(state.state.shown?.text).toBe('Hello')
  expect((await open({ prefill: 'سلام' })).sent()).toEqual([])
  // Blanks alone start nothing, even when asked to start at once.
  expect((await open({ prefill: ' ', startsAtOnce: true })).sent()).toEqual([])
})

test('a text that was in the target language already shows where it went, and turns around from there', async () => {
  const { server, state } = await open({ prefill: 'Hello' })
  // The form asked for "en", but the server found English and went to "fa". The target follows
  // that while the source stays "auto"; the swap below then uses the language found, "en", as the
  // new target.
  server.on(runs, run('r1', 'سلام', { source_language: 'en', target_language: 'fa', auto_detected: true }))
  await state.translate()
  expect(state.state).toMatchObject({ sourceLanguage: 'auto', targetLanguage: 'fa' })
  state.swapLanguages()
  expect(state.state).toMatchObject({ text: 'سلام', sourceLanguage: 'fa', targetLanguage: 'en' })
})

test('a refusal takes the place of no translation, and the text stays a draft', async () => {
  const { server, state } = await open({ prefill: 'سلام' })
  await state.translate()
  // The run itself is completed; it is `action` in the result that makes it a refusal. Its output
  // is then the message for the user and must not replace "Hello".
  server.on(runs, run('r2', 'این جمله روشن نیست.', { action: 'failed' }))
  state.fill({ text: 'نامعلوم' })
  await state.translate()
  expect([state.state.shown?.text, state.actions.state.error?.text]).toEqual(['Hello', 'این جمله روشن نیست.'])
})

test('a sentence that stayed as it was is read in its own direction', () => {
  const segments = [
    { source: 'سلام.', target: 'Hello.' },
    { source: 'قلقلک بود.', target: 'قلقلک بود.' },
  ]
  const output = 'Hello. قلقلک بود.'
  // Only the second sentence is the same in source and target, so it alone gets the marks U+2068
  // and U+2069 around it. The full stop lies inside them and so keeps to the sentence's own
  // direction.
  const shown = showTranslation(AiToolRun.fromJson({ run_id: 'r1', status: 'completed', output, result: { segments } }))
  expect(inReadingOrder(shown)).toBe('Hello. \u2068قلقلک بود.\u2069')
})

test.each<[string, (state: TranslatorState) => void, JsonMap | undefined]>([
  ['as it came', () => {}, { source_run: 'r0' }],
  ['with a blank more', (state) => state.fill({ text: 'متن بسیار بلند ' }), { source_run: 'r0' }],
  ['emptied by hand', (state) => state.fill({ text: '' }), { source_run: 'r0' }],
  ['changed', (state) => state.fill({ text: 'متن' }), { text: 'متن' }],
  ['without its origin', (state) => state.endHandOff(), undefined],
])(
  'what another tool has written goes on from its run, however long, as long as nobody changes it: %s',
  async (...args) => {
    // The first argument only names the case. The text has 14 characters where 10 are allowed: it
    // goes through as long as the run stands for it, and fails as "validation" once `endHandOff`
    // makes it a text like any other.
    const [, change, expected] = args
    const { state, sent } = await open({ from: 'r0', prefill: 'متن بسیار بلند' })
    change(state)
    await state.translate()
    expect(sent()).toMatchObject(expected ? [expected] : [])
    if (!expected) expect(state.actions.state.error?.code).toBe('validation')
  },
)

test('a question adds its answer, another wording takes the translation’s place', async () => {
  const { server, state, sent } = await open({ prefill: 'سلام', startsAtOnce: true })
  for (const [refinement, id, result] of [
    ['explain', 'r2', { kind: 'explanation', phrase: 'Hello' }],
    ['explain', 'r3', { kind: 'explanation' }],
    ['reverse', 'r4', { kind: 'reverse' }],
  ] as const) {
    // Replaces the answer before each question, so that the three runs can be told apart by their
    // ids.
    server.on(runs, run(id, 'درود', result))
    await state.refine(refinement)
  }
  // One character over the phrase limit of 5, so nothing is sent: the list below still has three
  // questions. All of them refine "r1", the translation, and not the answer before them.
  await state.refine('explain', 'Hello!')
  expect(sent().slice(1)).toMatchObject([{ refine_of: 'r1' }, { refine_of: 'r1' }, { refine_of: 'r1' }])
  const { text, reverse, explanations } = state.state.shown!
  expect([text, reverse?.text, explanations.map(({ runId }) => runId)]).toEqual(['Hello', 'درود', ['r3', 'r2']])

  // The blank alternative is dropped on reading, which makes "Hi" the first one. As a new
  // translation, "r5" also clears the explanations that belonged to "r1".
  server.on(runs, run('r5', 'Good day', { ...hello, alternatives: [{ text: ' ' }, { label: 'کوتاه', text: 'Hi' }] }))
  await state.refine('formal')
  expect(state.state.shown).toMatchObject({ text: 'Good day', explanations: [] })
  state.applyAlternative(state.state.shown!.alternatives[0]!)
  expect(state.state.shown).toMatchObject({ text: 'Hi', alternatives: [{ text: 'Good day' }] })
  // Goes on from the wording that stands there, "Hi", and not from the "Good day" that the run
  // brought.
  state.swapLanguages()
  expect(state.state).toMatchObject({ text: 'Hi', sourceLanguage: 'en', targetLanguage: 'fa', shown: undefined })
})

test('whoever leaves while a question is being answered finds both the translation and the answer', async () => {
  const { server, container, state } = await open({ prefill: 'سلام', startsAtOnce: true })
  // This run stays "running", so the question is still open when the state is closed. For the same
  // reason `refine` isn't awaited below; the poll waits until the state knows the run's id.
  server.on(runs, answerWith({ run: { run_id: 'r2', status: 'running' } }))
  void state.refine('reverse')
  await expect.poll(() => state.actions.state.run?.runId).toBe('r2')
  state.close()
  // Both runs are answered, because the reverse text has to find its translation again to stand
  // beside it.
  server.on('GET /ai/tools/runs/r1', run('r1', 'Hello'))
  server.on('GET /ai/tools/runs/r2', run('r2', 'درود', { kind: 'reverse' }))
  const again = await open({}, {}, container)
  await expect.poll(() => again.state.state.shown?.reverse?.text).toBe('درود')
  expect(again.state.state.shown?.text).toBe('Hello')
})

test('a reopened translation brings its text and never stands from one language into the same', async () => {
  const { server, state } = await open()
  // Sets the source to "fa", which is the target of the run reopened below. Both languages have to
  // come from that run, or the form would go from "fa" to "fa".
  state.setSourceLanguage('fa')
  const made = { source_language: 'en', target_language: 'fa', mode: 'formal' }
  server.on('GET /ai/tools/runs/r7', run('r7', 'سلام', made, { input: 'Hello' }))
  await state.resumeRun('r7')
  expect(state.state).toMatchObject({ text: 'Hello', sourceLanguage: 'en', targetLanguage: 'fa', mode: 'formal' })
  // The server has no answer for this id. That shows no error and leaves the translation from
  // before in place.
  await state.resumeRun('gone')
  expect([state.actions.state.error, state.state.shown?.text]).toEqual([undefined, 'سلام'])
  // A reopened answer is shown, but it is no translation to go on with, so the swap changes
  // neither it nor the text.
  server.on('GET /ai/tools/runs/r8', run('r8', 'Hello again', { ...hello, kind: 'reverse' }, { input: 'سلام' }))
  await state.resumeRun('r8')
  state.swapLanguages()
  expect([state.state.shown?.text, state.state.text]).toEqual(['Hello again', 'سلام'])
})

test('a file is sent once, and again when the server no longer has it', async () => {
  const { server, state, sent } = await open()
  const uploads = 'POST /ai/documents'
  server.on(uploads, answerWith({ document: { id: 'd1', status: 'ready' } }))
  state.file.take(new File(['سلام'], 'a.txt'))
  await state.translate()
  await state.translate()
  expect(server.received(uploads)).toHaveLength(1)
  // The second run names the document of the first upload, which is why one upload was enough for
  // both.
  expect(sent()[1]).toMatchObject({ input_type: 'file', document_id: 'd1' })
  expect(sent()[1]).not.toHaveProperty('text')
  // The third run still names "d1" and is refused, which makes the state let go of that id. The
  // fourth has to upload again, and that makes two.
  server.on(runs, refuseWith('VALIDATION_FAILED', 422))
  await state.translate()
  await state.translate()
  expect(server.received(uploads)).toHaveLength(2)
})

test.each<[string, (state: TranslatorState) => unknown]>([
  ['a new text', (state) => state.startNew()],
  ['the text below it', (state) => state.removeFile()],
  ['an earlier translation', (state) => state.resumeRun('r7')],
])('one tap brings back the file that has made room for %s', async (_, replace) => {
  toastQueue.subscribe(() => {})
  const { server, container, state } = await open()
  server.on('GET /ai/tools/runs/r7', run('r7', 'Hello', hello, { input: 'سلام' }))
  const file = new File(['سلام'], 'a.txt')
  state.file.take(file)
  await replace(state)
  // The second state on the same container shows that the file is gone from what is kept as well,
  // not just from the open form.
  expect([state.state.sourceFile, (await open({}, {}, container)).state.state.sourceFile]).toEqual([null, null])
  toastQueue.state.at(-1)?.action?.onPress()
  // The undo has to reach both places too: the open form and what a later visit finds.
  expect([state.state.sourceFile, (await open({}, {}, container)).state.state.sourceFile]).toEqual([file, file])
})

test('whoever writes too much is told how much fits, and a guest how to get more', async () => {
  // 14 characters against the limit of 10. The same text gives a customer "validation" and a guest
  // "sign_in", where the only difference is the tool's `guest` field.
  const tooLong = { text: 'سلام سلام سلام' }
  const customer = await open()
  customer.state.fill(tooLong)
  await customer.state.translate()
  const guest = await open({}, { guest: { daily_limit: 3 } })
  guest.state.fill(tooLong)
  await guest.state.translate()
  expect([customer, guest].map(({ state }) => state.actions.state.error?.code)).toEqual(['validation', 'sign_in'])
})
