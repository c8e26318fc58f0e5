/*
 * Runs `QuestionSolverState` against a fake server and checks both what it sends and what it then
 * holds. Nearly every solver test begins with `open`, which builds a container, settles the
 * sign-in status and opens a state on it. A test then replaces a route's answer with `server.on`,
 * acts on the state, and reads the request bodies back through `sent`. Passing the container of an
 * earlier call to `open` stands for a reload or a next page, since whatever the new state finds
 * must have come through that container. The last two tests need none of this and check plain
 * functions on text.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { sharedFiles } from '#platform/shared-items.ts'
import { SolvedQuestion } from '../records/solved-question.ts'
import { formulaDirection } from './input/formula-direction.ts'
import { QuestionSolverState } from './question-solver-state.ts'
import { solutionText } from './result/solution-text.ts'
import { type SolverStart, workOf } from './solver-values.ts'

/**
 * The route keys serve twice: to register an answer with `on`, and to look up with `received` what
 * was sent there.
 */
const runs = 'POST /ai/tools/question_solver/runs'
const uploads = 'POST /ai/files'
/**
 * The file holds only its own name as bytes, so it is no real image; the stubbed
 * `createImageBitmap` gives it a size.
 */
const photo = (name: string) => new File([name], name, { type: 'image/png' })

/**
 * The limit of 10 characters decides the refusal cases below: `12345678901` has 11 and is over it,
 * while `x + 1 = 3` has 9 and passes.
 */
const education = {
  modes: [{ key: 'steps' }, { key: 'hints' }],
  features: { image: true, multi_image: true },
  limits: { max_images: 3, max_input_chars: 10 },
}
/**
 * A guest's tool differs only by its `guest` block; for a customer the spread of `false` adds
 * nothing.
 */
const toolFor = (who: 'guest' | 'customer') =>
  AiToolDefinition.fromJson({
    slug: 'question_solver',
    education,
    ...(who === 'guest' && { guest: { daily_limit: 5, remaining: 5 } }),
  })

/**
 * Builds the reply of a completed run. `rest` is spread last, so it can override the defaults: `{
 * status: 'detected', solution: null }` turns the solved question into one that was merely read.
 * The run id follows from the question id, `q1` giving `run-q1`.
 */
const solved = (id: string, rest: JsonMap = {}, action = 'solve', output = ''): FakeAnswer => {
  const question = { id, status: 'solved', prompt: 'x + 1 = 3', solution: { mode: 'steps' }, ...rest }
  return answerWith({ run: { run_id: `run-${id}`, status: 'completed', output, result: { action, question } } })
}

beforeEach(() => {
  // Every image measures 400 by 300 without being decoded, which lets the fake photo files
  // through.
  vi.stubGlobal('createImageBitmap', async () => ({ width: 400, height: 300, close: () => {} }))
  // Vitest runs the function returned from `beforeEach` after each test, so the stubbed global
  // does not outlive it.
  return () => vi.unstubAllGlobals()
})

/**
 * Opens a solver as a guest or a customer. With `before`, the state joins that existing container,
 * whose requests go on to the server it was made with; look at the first call's `server` and
 * `sent` then, as the new ones belong to a server that no container uses.
 */
async function open(start: SolverStart = {}, who: 'guest' | 'customer' = 'customer', before?: Container) {
  // Counts file ids across uploads. Each upload is answered with two ids, however many photos it
  // carried: the first gives `f1` and `f2`, the second `f3` and `f4`, so the ids in a run tell
  // which upload they came from.
  let files = 0
  const server = new FakeServer()
    .on(runs, solved('q1'))
    .on(uploads, () => answerWith({ files: [{ id: `f${++files}` }, { id: `f${++files}` }] }))
  const container = before ?? testContainer(server)
  if (who === 'customer' && !before) await container.read(authStateProvider.notifier).markSignedIn()
  // The status must have settled before the state is built, or the state could start out with the
  // wrong one.
  await expect.poll(() => container.read(authStateProvider)).toBe(who === 'guest' ? 'signedOut' : 'signedIn')
  const state = new QuestionSolverState(container, toolFor(who), start)
  state.open()
  // `sent` reads the server anew at each call, so it also includes runs made after `open`
  // returned.
  return { server, container, state, sent: () => server.received(runs).map(({ body }) => body) }
}

// The rows fix the order of the checks: blank text is a validation error even for a guest, but
// text that is too long asks a guest to sign in first. The last row has 12 characters and passes,
// because only the 10 left after trimming count.
test.each([
  ['guest', '  ', 'validation'],
  ['guest', '12345678901', 'sign_in'],
  ['customer', '12345678901', 'validation'],
  ['customer', ' 1234567890 ', undefined],
] as const)('what can’t be solved is refused before anything is sent: %s, "%s"', async (who, text, code) => {
  const { state, sent } = await open({}, who)
  state.fill({ text })
  await state.solve()
  expect([state.actions.state.error?.code, sent().length]).toEqual([code, code ? 0 : 1])
})

test('photos are sent once, also when the user insists on a poor one, but anew after any other refusal', async () => {
  const { server, state, sent } = await open()
  const refusal = (meta: JsonMap) => refuseWith('VALIDATION_FAILED', 422, { message: 'ناخوانا', meta })
  state.addPhotos([photo('a.png'), photo('b.png')])
  // This refusal carries `needs_better_image`, which keeps the uploaded ids usable: `insist`
  // repeats the run with `f1` and `f2` and adds the flag, without a second upload.
  server.on(runs, refusal({ tool_code: 'needs_better_image', actions: [{ action: 'insist' }] }))
  await state.solve()
  await state.insist()
  expect(server.received(uploads)).toHaveLength(1)
  expect(sent()).toMatchObject([{ attachment_ids: ['f1', 'f2'] }, { attachment_ids: ['f1', 'f2'], insist: true }])
  // `toMatchObject` ignores extra keys, so the absence of `insist` from the first run needs its
  // own check.
  expect(sent()[0]).not.toHaveProperty('insist')

  // A refusal without that code drops the ids. The first solve here still sends `f1` and `f2`,
  // kept from before; it is refused, so the second one uploads again and sends `f3` and `f4`.
  server.on(runs, refusal({}))
  await state.solve()
  await state.solve()
  expect(sent().slice(2)).toMatchObject([{ attachment_ids: ['f1', 'f2'] }, { attachment_ids: ['f3', 'f4'] }])
})

test('photos of a question are there again until it is solved', async () => {
  const { container, state } = await open()
  // Opens another state on the same container and reports what its form starts with, as a student
  // coming back would find it.
  const found = async () => {
    const { input, text, photos } = (await open({}, 'customer', container)).state.state
    return [input, text, ...photos.map(({ name }) => name)]
  }
  state.addPhotos([photo('a.png')])
  expect(await found()).toEqual(['photo', '', 'a.png'])
  // Solving typed text must not use up the photo that waits in the other input, so it is still
  // found after the first solve and gone only after the second.
  state.setInput('text')
  state.fill({ text: 'x + 1 = 3' })
  await state.solve()
  expect(await found()).toEqual(['photo', '', 'a.png'])
  await state.solve()
  expect(await found()).toEqual(['text', ''])
})

test('photos that “new” takes away are there again from the notice, and those of the student’s work in the next page', async () => {
  toastQueue.subscribe(() => {})
  const { container, state } = await open()
  const again = async () => (await open({}, 'customer', container)).state.state
  const photos = [photo('a.png'), photo('b.png')]
  state.addPhotos(photos)
  state.startNew()
  // Both the open state and a freshly opened one must be empty, which shows that the kept copy
  // went too and not just the one on screen.
  expect([state.state.photos, (await again()).photos]).toEqual([[], []])
  // Presses the action of the newest notice. Were there no notice, the optional calls would do
  // nothing and the next expectation would fail.
  toastQueue.state.at(-1)?.action?.onPress()
  expect([state.state.photos, (await again()).photos]).toEqual([photos, photos])

  await state.solve()
  // Photos of the student's work are kept together with the id of their question, `q1`, and are
  // emptied once the check has come back.
  const work = [photo('c.png')]
  state.fillWork({ photos: work })
  expect((await again()).work).toMatchObject({ questionId: 'q1', photos: work })
  await state.checkWork(state.state.question!)
  expect((await again()).work.photos).toEqual([])
})

test('what was read from photos is corrected in the form before it is solved or checked', async () => {
  const { server, state, sent } = await open()
  state.addPhotos([photo('a.png')])
  // The run only reads the photo: the question comes back without a solution, and its
  // `source_text` lands in the form, which switches from photo to text.
  server.on(
    runs,
    solved('q1', { status: 'detected', solution: null, source_type: 'image', source_text: '2x = 3' }, 'choose'),
  )
  await state.solve()
  expect([state.state.input, state.state.text]).toEqual(['text', '2x = 3'])
  // The correction is sent as text along with `question_id`, so it changes the question that was
  // read and does not start a new one.
  state.fill({ text: '2x = 8' })
  server.on(runs, solved('q1'))
  await state.solve()
  expect(sent()[1]).toMatchObject({ action: 'solve', question_id: 'q1', text: '2x = 8' })

  state.fillWork({ photos: [photo('b.png')] })
  // Work is read in the same way: the returned `student_work` becomes the text, and the photo it
  // was read from leaves the form.
  const result = { action: 'read_work', question: { id: 'q1', status: 'solved' }, student_work: 'x = 4' }
  server.on(runs, answerWith({ run: { run_id: 'run-2', status: 'completed', result } }))
  await state.checkWork(state.state.question!)
  expect(workOf(state.state)).toMatchObject({ text: 'x = 4', photos: [] })
})

test('a photo that a guest has shared waits until they have signed in', async () => {
  const opened = vi.spyOn(sharedFiles, 'open').mockResolvedValue(photo('shared.png'))
  const { container, state } = await open({ sharedImage: { name: 'shared.png', path: '/shared.png' } }, 'guest')
  // The file is not even opened for a guest; the state only reports that signing in is needed.
  expect([state.actions.state.error?.code, opened.mock.calls.length]).toEqual(['sign_in', 0])
  await container.read(authStateProvider.notifier).markSignedIn()
  // Signing in and the customer's tool both come before the photo is expected; `onToolChanged` is
  // how the state is told of the new tool. The file is opened asynchronously, hence the poll.
  state.onToolChanged(toolFor('customer'))
  await expect.poll(() => state.state.photos.map(({ name }) => name)).toEqual(['shared.png'])
  expect(state.state.input).toBe('photo')
})

test('a question that nobody could see shows once its owner has signed in, unless there is a newer one', async () => {
  const path = 'GET /ai/education/questions/q7'
  const reopen = async (isSolvedAnew: boolean) => {
    const { server, state } = await open({ questionId: 'q7' }, 'guest')
    // No answer is registered for `q7` yet, so loading it fails. Waiting for that error makes sure
    // the first request is over before the answer is put in place.
    await expect.poll(() => state.actions.state.error).toBeDefined()
    state.fill({ text: 'x + 1 = 3' })
    if (isSolvedAnew) await state.solve()
    server.on(path, answerWith({ question: { id: 'q7' } }))
    state.onToolChanged(toolFor('customer'))
    await vi.waitFor(() => expect(state.state.question).toBeDefined())
    return [state.state.question?.id, server.received(path).length]
  }
  // Without a newer question `q7` is requested a second time and shows. After a solve `q1` is
  // already open, so the count stays at one and `q1` is not replaced.
  expect([await reopen(false), await reopen(true)]).toEqual([
    ['q7', 2],
    ['q1', 1],
  ])
})

test('the student’s own work stays until it was checked, and belongs to its question', async () => {
  const { server, state, sent } = await open()
  state.fill({ text: 'x + 1 = 3' })
  await state.solve()
  state.fillWork({ text: ' x = 4 ' })
  // An `incomplete` result counts as an error, with the run's `output` as its text, and the work
  // stays in the form. It is sent trimmed as `x = 4` but kept as typed, spaces included.
  server.on(runs, solved('q1', {}, 'incomplete', 'خوانده نشد؛ بنویسید 2x + 3 = 11.'))
  await state.checkWork(state.state.question!)
  expect(sent()[1]).toMatchObject({ action: 'check_work', question_id: 'q1', student_work: 'x = 4', mode: 'steps' })
  // U+2066 is the left-to-right isolate. It has to stand before `2x`, or the formula could be
  // shown in the wrong order within a right-to-left sentence.
  expect(state.actions.state.error).toMatchObject({
    code: 'incomplete',
    text: expect.stringMatching(/\u20662x\s\+\s3\s=\s11/),
  })
  expect(workOf(state.state).text).toBe(' x = 4 ')

  // `workOf` gives the work of the open question only, so `q2` starts with an empty text although
  // work was typed for `q1`.
  server.on('GET /ai/education/questions/q2', answerWith({ question: { id: 'q2' } }))
  await state.openQuestion('q2')
  expect(workOf(state.state).text).toBe('')
  server.on('GET /ai/education/questions/q1', answerWith({ question: { id: 'q1' } }))
  await state.openQuestion('q1')
  server.on(runs, solved('q1', {}, 'check_work'))
  await state.checkWork(state.state.question!)
  expect(workOf(state.state).text).toBe('')
})

test('a question is solved again in its own mode, unless another one is asked for', async () => {
  const { state, sent } = await open()
  state.fill({ text: 'x + 1 = 3' })
  await state.solve()
  // The mode in the form must not leak into questions that exist already: `q7` still goes out with
  // `steps`. An explicit `hints` wins for its own call, and as the reply again names `steps`, the
  // similar question is asked for in `steps`.
  state.fill({ mode: 'hints' })
  await state.solveKnown('q7')
  await state.solveKnown('q1', 'hints')
  await state.makeSimilar(state.state.question!)
  expect(sent().map(({ question_id, mode }) => [question_id, mode])).toEqual([
    [undefined, 'steps'],
    ['q7', 'steps'],
    ['q1', 'hints'],
    ['q1', 'steps'],
  ])
})

test('after a reload a question that was being made shows all the same', async () => {
  const { server, container, state } = await open()
  state.fill({ text: 'x + 1 = 3' })
  await state.solve()
  server.on(runs, answerWith({ run: { run_id: 'run-q2', status: 'running' } }))
  // Not awaited, because the run is answered as still `running`. The poll then waits for the run
  // id, which must be known before the state closes for a later one to take the run up again.
  void state.makeSimilar(state.state.question!)
  await expect.poll(() => state.actions.state.run?.runId).toBe('run-q2')
  state.close()
  server.on('GET /ai/education/questions/q1', answerWith({ question: { id: 'q1' } }))
  server.on('GET /ai/tools/runs/run-q2', solved('q2', { origin_id: 'q1' }, 'similar'))
  const again = await open({ questionId: 'q1' }, 'customer', container)
  // Both `q1` and the finished run are answered here. Only `q2` has an `originId`, so this tells
  // the made question from the one the page was opened with.
  await expect.poll(() => again.state.state.question?.originId).toBe('q1')
})

// Persian digits count like Latin ones, and words after a calculation leave it `ltr`. A number
// alone, a number followed by a word, and a formula after a leading word all stay `rtl`.
test.each([
  ['12 - 4', 'ltr'],
  ['(۱۲ - ۴) ÷ ۲ چند است؟', 'ltr'],
  ['2x + 3 = 11', 'ltr'],
  ['۲۰ درصد ۳۵۰ چند است؟', 'rtl'],
  ['معادلهٔ 2x = 4', 'rtl'],
  ['12', 'rtl'],
])('a calculation is typed from the left: %s', (text, direction) => {
  expect(formulaDirection(text)).toBe(direction)
})

test('a copied solution has its options, answer and numbered steps', () => {
  const question = SolvedQuestion.fromJson({
    prompt: 'حاصل ۲ + ۳؟',
    options: [
      { key: 'a', label: 'الف', text: '۵' },
      { key: 'b', text: '۶' },
    ],
    solution: { final_answer: '۵', steps: [{ title: 'جمع', text: '۲ + ۳ = ۵' }, { text: 'پایان' }] },
  })
  // Option `b` has no label, so its key takes that place, and a step without a title is just its
  // text. With a hidden answer only the prompt is copied.
  expect(solutionText(question)).toBe('حاصل ۲ + ۳؟\nالف) ۵\nb) ۶\nجواب: ۵\n1. جمع: ۲ + ۳ = ۵\n2. پایان')
  expect(solutionText(SolvedQuestion.fromJson({ prompt: 'x', solution: { answer_hidden: true } }))).toBe('x')
})
