/*
 * Checks the form's functions directly, and the generator state against a fake server. The form
 * tests vary one shared `education` section through `config`. The state tests begin with `open`,
 * which waits until the state is idle, and then register a route again to change what the server
 * answers midway.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { EducationToolConfig } from '../records/education-config.ts'
import { availableSources, firstForm, fittedForm, formProblem, toQuizRequest } from './form/quiz-form.ts'
import { type GeneratorStart, QuizGeneratorState } from './quiz-generator-state.ts'

const options = (...keys: string[]) => keys.map((key) => ({ key, label: key }))
/**
 * The values are picked to hit the edges: "web" is a source the form does not know, "gone" is a
 * default kind that is not offered, the default count exceeds the maximum, and five characters are
 * enough to fill a text.
 */
const education = {
  sources: options('topic', 'text', 'document', 'questions', 'web'),
  types: options('single_select', 'open_ended'),
  default_types: ['open_ended', 'gone'],
  difficulties: options('easy', 'mixed'),
  modes: options('exam', 'practice'),
  features: { document: true, timer: true },
  limits: { default_count: 30, max_questions: 20, max_input_chars: 5 },
}
/**
 * The merge is shallow: a test that passes `limits` replaces all of them, the default count and
 * the text limit included.
 */
const definition = (section: JsonMap = {}) =>
  AiToolDefinition.fromJson({
    slug: 'quiz_generator',
    education: { ...education, ...section },
    input: { min_chars: 3 },
  })
const config = (section: JsonMap = {}) => EducationToolConfig.fromTool(definition(section))

test('the first form asks for what is usual, of what is there', () => {
  expect(firstForm(config(), [])).toMatchObject({
    source: 'topic',
    count: 20,
    types: ['open_ended'],
    difficulty: 'mixed',
    mode: 'practice',
  })
  // A text is given here as well, which shows that solved questions go first.
  expect(firstForm(config(), ['q1'], 'متن').source).toBe('questions')
  expect(firstForm(config(), [], 'متن').source).toBe('text')
  expect(firstForm(config({ limits: { default_count: 0, max_questions: 5000 } }), []).count).toBe(1)
  // "document" is missing although its feature is on, because no file types are configured;
  // "questions" is missing for want of ids.
  expect(availableSources(config(), []).map(({ key }) => key)).toEqual(['topic', 'text'])
  expect(availableSources(config({ files: { types: ['pdf'] } }), ['q1']).map(({ key }) => key)).toEqual([
    'topic',
    'text',
    'document',
    'questions',
  ])
})

test('another definition lowers the number of questions and never raises it, and leaves what it still offers', () => {
  const form = { ...firstForm(config(), []), source: 'text', types: ['single_select'], mode: 'practice' }
  const fitted = (section: JsonMap) => fittedForm(form, config(section), [])
  expect(fitted({ limits: { max_questions: 5 } })).toEqual({ ...form, count: 5 })
  expect(fitted({ limits: { max_questions: 40 } })).toEqual(form)
  // Source, kind and mode are each no longer offered, so all three are replaced at once.
  expect(fitted({ types: options('open_ended'), modes: options('exam'), sources: options('topic') })).toMatchObject({
    source: 'topic',
    types: ['open_ended'],
    mode: 'exam',
  })
})

// With a minimum of 3, the first topic has two letters once trimmed and fails, while the second
// has exactly three. Six digits exceed the text limit of 5. The five emojis take ten UTF-16 units,
// so a plain `length` would wrongly refuse them.
test.each([
  ['a topic that is too short', { source: 'topic', topic: ' اب ' }, 'validation'],
  ['a topic', { source: 'topic', topic: 'کسر' }, undefined],
  ['no text', { source: 'text', text: '  ' }, 'validation'],
  ['a text that is too long for a guest', { source: 'text', text: '123456' }, 'sign_in'],
  ['emojis count as one', { source: 'text', text: ' 😀😀😀😀😀 ' }, undefined],
  ['no file', { source: 'document' }, 'validation'],
])('before a quiz is made: %s', (_, form, code) => {
  expect(formProblem({ ...firstForm(config(), []), ...form }, config(), { isGuest: true })?.code).toBe(code)
})

test('only an exam has a time, in whole minutes that may be typed in Persian', () => {
  const form = { ...firstForm(config(), []), topic: ' کسر ', duration: '۱۵', mode: 'exam', level: 'l1' }
  const request = { action: 'generate', source_type: 'topic', topic: 'کسر', count: 20, level: 'l1', mode: 'exam' }
  expect(toQuizRequest(form, config(), [])).toMatchObject({ ...request, duration_minutes: 15 })
  // Three ways to have no time: zero minutes, an empty field, and a mode other than "exam".
  for (const change of [{ duration: '0' }, { duration: '' }, { mode: 'practice' }]) {
    expect(toQuizRequest({ ...form, ...change }, config(), [])).not.toHaveProperty('duration_minutes')
  }
})

const runs = 'POST /ai/tools/quiz_generator/runs'
const path = 'GET /ai/education/quizzes/z1'
/**
 * One question of one makes this quiz whole, so the state can show it without another read. Fields
 * in `rest` win over the defaults.
 */
const quiz = (rest: JsonMap = {}) => ({ id: 'z1', version: 1, question_count: 1, questions: [{ id: 'q1' }], ...rest })
const key = (version: number, ...ids: string[]) =>
  answerWith({ quiz: quiz({ version, answers_included: true, questions: ids.map((id) => ({ id })) }) })
/**
 * The random id keeps the runs within a test apart. `output` is the text that a run without a quiz
 * is expected to show as its error.
 */
const finished = (result: JsonMap) =>
  answerWith({ run: { run_id: `r${Math.random()}`, status: 'completed', output: 'چیزی نبود', result } })

/**
 * When an earlier container is passed, the state goes on talking to that container's server, and
 * the new one returned here receives nothing.
 */
async function open(start: Partial<GeneratorStart> = {}, before?: Container) {
  const server = new FakeServer()
  server.on(path, answerWith({ quiz: quiz() }))
  const state = new QuizGeneratorState(before ?? testContainer(server), definition(), { questionIds: [], ...start })
  state.open()
  // Opening may start an action, and `generate` returns false while one is running, so the tests
  // must wait for it to end.
  await expect.poll(() => state.actions.state.action).toBeUndefined()
  return { server, state }
}

test('a paid quiz shows though nothing more can be read, and its form is done with', async () => {
  const { server, state } = await open()
  // From here on reading the quiz fails, so what is shown can only come from the run's own result.
  server.on(path, refuseWith('SERVER_ERROR', 500))
  server.on(runs, finished({ quiz: quiz(), quality: { verification: { verified: 1, rejected: 2 } } }))
  state.fill({ topic: 'کسر' })
  expect(await state.generate()).toBe(true)
  expect(state.document.state).toMatchObject({ id: 'z1', questions: [{ id: 'q1' }] })
  expect(state.state.verification).toEqual({ verified: 1, rejected: 2 })
  // A second state on the same container would pick up a form that was still kept; the empty topic
  // shows that it was ended.
  expect(new QuizGeneratorState(state.container, definition(), { questionIds: [] }).state.form.topic).toBe('')

  // A completed run without a quiz counts as a failure: its output becomes the error, and the quiz
  // from before stays open.
  server.on(runs, finished({ action: 'failed' }))
  state.fill({ topic: 'کوانتوم' })
  expect(await state.generate()).toBe(false)
  expect([state.actions.state.error?.text, state.document.state?.id]).toEqual(['چیزی نبود', 'z1'])
})

test('the answer key stays open when a question is made anew', async () => {
  const { server, state } = await open({ quizId: 'z1' })
  server.on(`${path}/answer-key`, key(1, 'q1'))
  await state.showAnswerKey()
  expect(state.document.state?.hasAnswers).toBe(true)
  // The run below returns the quiz without answers. As the key is open, that is not whole, and the
  // state must read the answer key again to get version 2.
  server.on(`${path}/answer-key`, key(2, 'q2'))
  server.on(runs, finished({ action: 'regenerate', quiz: quiz({ version: 2, questions: [{ id: 'q2' }] }) }))
  await state.regenerateQuestion(state.document.state!.questions[0]!)
  expect(state.document.state).toMatchObject({ version: 2, hasAnswers: true, questions: [{ id: 'q2' }] })
  // `regenerateQuestion` names only the question; the document adds `quiz_id`.
  expect(server.received(runs)[0]?.body).toMatchObject({ action: 'regenerate', quiz_id: 'z1', question_id: 'q1' })
})

test('a quiz that nobody could see shows once its owner has signed in', async () => {
  const { server, state } = await open({ quizId: 'z2' })
  // No route answers for z2 yet, so the state remembers its id as missing.
  expect(state.document.state).toBeUndefined()
  server.on('GET /ai/education/quizzes/z2', answerWith({ quiz: quiz({ id: 'z2' }) }))
  // The same definition will do, since any call of `onToolChanged` tries the missing quiz again.
  state.onToolChanged(definition())
  await expect.poll(() => state.document.state?.id).toBe('z2')
})

test('after a reload a quiz that was being made opens in place of the one before', async () => {
  const { server, state } = await open({ quizId: 'z1' })
  server.on(runs, answerWith({ run: { run_id: 'r2', status: 'running' } }))
  state.fill({ topic: 'کسر' })
  // Not awaited, because the run stays "running" and the promise would not settle here.
  void state.generate()
  await expect.poll(() => state.actions.state.run?.runId).toBe('r2')
  state.close()
  // Registered on the first server, as the state opened next reuses its container. That state
  // first reads z1, then resumes the run and ends up with z2.
  server.on('GET /ai/tools/runs/r2', finished({ quiz: quiz({ id: 'z2' }) }))
  const again = await open({ quizId: 'z1' }, state.container)
  await expect.poll(() => again.state.document.state?.id).toBe('z2')
})
