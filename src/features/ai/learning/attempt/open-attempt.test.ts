import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { QuizAttempt } from '../records/quiz-attempt.ts'
import { countUnanswered } from './given-answers.ts'
import { OpenAttempt } from './open-attempt.ts'

const read = 'GET /ai/education/attempts/a1'
const save = 'POST /ai/education/attempts/a1/answers'
const submit = 'POST /ai/education/attempts/a1/submit'

beforeEach(() => {
  vi.useFakeTimers()
  toastQueue.subscribe(() => {})
})
afterEach(() => {
  appLifecycle.change('resumed')
  while (toastQueue.current) toastQueue.remove(toastQueue.current.id)
  vi.useRealTimers()
})

const later = (time: number) => vi.advanceTimersByTimeAsync(time)
const refused = (tool_code: string) => refuseWith('CONFLICT', 409, { message: tool_code, meta: { tool_code } })

const questions = [
  { id: 'q1', type: 'open_ended' },
  { id: 'q2', type: 'single_select', options: [{ key: 'a' }, { key: 'b' }] },
  { id: 'q3', type: 'multi_select', options: [{ key: 'a' }, { key: 'b' }, { key: 'c' }] },
]
const attemptJson = (rest: JsonMap = {}) => ({ attempt: { id: 'a1', mode: 'exam', questions, ...rest } })
const over = (status = 'submitted') => answerWith(attemptJson({ status, result: { score: 1 } }))
const stored = answerWith({ answer: { question_id: 'q' } })

/** A page with the attempt, on a server that takes every answer. */
async function open(
  attempt: JsonMap = {},
  before?: { server: FakeServer; container: ReturnType<typeof testContainer> },
) {
  const server = before?.server ?? new FakeServer().on(save, stored).on(submit, over())
  server.on(read, answerWith(attemptJson(attempt)))
  const container = before?.container ?? testContainer(server)
  const page = new OpenAttempt(container, 'a1', undefined)
  page.open()
  await later(0)
  const question = (id: string) => page.state.attempt!.questions.find((question) => question.id === id)!
  const saved = () => server.received(save).map(({ body }) => [body.question_id, body.answer])
  return { server, container, page, question, saved }
}

test('an exam is only submitted once every answer is stored, also one that was typed while others were saved', async () => {
  const { server, page, question, saved } = await open()
  server.on(save, refuseWith('SERVER_ERROR', 500, { message: 'خراب است' }))
  page.choose(question('q2'), 'a')
  await later(100)
  page.type(question('q1'), ' دو کلمه ')
  await expect(page.submit()).rejects.toMatchObject({ message: 'خراب است' })
  expect([server.received(submit).length, page.state.attempt?.status]).toEqual([0, 'in_progress'])

  let answer = () => {}
  server.on(save, () => new Promise((resolve) => (answer = () => resolve(stored))))
  const submitting = page.submit()
  await later(0)
  page.type(question('q1'), 'سه کلمهٔ تازه')
  server.on(save, stored)
  answer()
  await submitting
  expect(new Map(saved() as [string, unknown][])).toEqual(
    new Map([
      ['q2', 'a'],
      ['q1', 'سه کلمهٔ تازه'],
    ]),
  )
  expect(page.state.attempt).toMatchObject({ status: 'submitted', result: { score: 1 } })
})

test.each([
  ['submitted', 'پیش‌تر ثبت شده'],
  ['expired', 'وقت آزمون تمام شد'],
])('refused as %s, the result shows all the same, and why there is one', async (code, reason) => {
  const { server, page, question } = await open()
  server.on(submit, refused(code)).on(read, over(code))
  await page.submit()
  expect(page.state.attempt).toMatchObject({ status: code, result: { score: 1 } })

  const other = await open()
  other.server.on(save, refused(code)).on(read, over(code))
  other.page.choose(question('q2'), 'b')
  await later(0)
  expect(other.page.state).toMatchObject({ attempt: { status: code }, given: new Map() })
  expect(toastQueue.current?.message).toContain(reason)
})

test('what was not stored when the page went is there again, and is sent', async () => {
  const before = await open()
  before.server.on(save, refuseWith('SERVER_ERROR', 500))
  before.page.type(before.question('q1'), 'متن')
  before.page.choose(before.question('q2'), 'a')
  await later(0)

  before.server.on(save, stored)
  const { page, question, saved } = await open({}, before)
  expect([question('q1').answer, question('q2').answer, page.state.given.size]).toEqual(['متن', 'a', 0])
  page.choose(question('q2'), 'b')
  await later(200_000)
  // The page that was left tries no more: its answer is the older one.
  expect(saved().at(-1)).toEqual(['q2', 'b'])
})

test('while practising a text waits for its button, and ticks for theirs; the verdict is final', async () => {
  const { server, page, question, saved } = await open({ mode: 'practice' })
  page.type(question('q1'), 'متن')
  for (const key of ['c', 'b', 'a', 'b']) page.tick(question('q3'), key)
  await later(5000)
  expect(saved()).toEqual([])
  server.on(save, answerWith({ answer: { question_id: 'q3', correct: false, points: 0.5, answer_text: 'c' } }))
  await page.handIn(question('q3'))
  expect(saved()).toEqual([['q3', ['a', 'c']]])
  expect(question('q3')).toMatchObject({ isRevealed: true, correct: false, pointsAwarded: 0.5, answerText: 'c' })
})

test('what is ticked in an exam counts at its end, and not before: until then it can be taken back', async () => {
  const { page, question, saved } = await open()
  page.tick(question('q3'), 'b')
  expect(countUnanswered(page.state.attempt!, page.answersAtEnd)).toBe(2)
  page.tick(question('q3'), 'b')
  page.tick(question('q3'), 'c')
  await later(60_000)
  expect(saved()).toEqual([])
  await page.submit()
  expect([saved(), page.end.aborted]).toEqual([[['q3', ['c']]], true])
})

test('when time is up every answer is sent at once, and the server says when it is over', async () => {
  const { server, page, question, saved } = await open({ seconds_left: 60 })
  await later(59_000)
  server.on(save, () => new Promise(() => {}))
  page.choose(question('q2'), 'a')
  page.type(question('q1'), 'آخرین')
  page.tick(question('q3'), 'b')
  server.on(save, stored).on(read, answerWith(attemptJson({ seconds_left: 0 })))
  await later(1000)
  expect(saved()).toEqual([
    ['q2', 'a'],
    ['q1', 'آخرین'],
    ['q3', ['b']],
  ])
  // Without a network that may last.
  expect(page.state).toMatchObject({ attempt: { status: 'in_progress' }, isTimeUp: true })
  server.on(read, over('expired'))
  await later(3000)
  expect(page.state).toMatchObject({ attempt: { status: 'expired' }, until: undefined })
  expect(toastQueue.current?.tone).toBe('warning')
  const reads = server.received(read).length
  await later(60_000)
  expect(server.received(read).length).toBe(reads)
})

test('after a while in the background the time is the server’s', async () => {
  const { server, page } = await open({ seconds_left: 600 })
  appLifecycle.change('paused')
  server.on(read, answerWith(attemptJson({ seconds_left: 90 })))
  await later(10_000)
  appLifecycle.change('resumed')
  await later(0)
  expect(page.state.until!.getTime() - Date.now()).toBe(90_000)
})

test('a late answer neither opens a finished attempt again nor takes back what was stored since', async () => {
  const { server, page, question } = await open({ seconds_left: 600 })
  let answer = () => {}
  const late = answerWith(attemptJson({ seconds_left: 500 }))
  server.on(read, () => new Promise((resolve) => (answer = () => resolve(late))))
  const isBack = () => {
    appLifecycle.change('paused')
    appLifecycle.change('resumed')
    return later(0)
  }
  await isBack()
  page.choose(question('q2'), 'a')
  await later(0)
  answer()
  await later(0)
  expect(question('q2').answer).toBe('a')

  await isBack()
  await page.submit()
  answer()
  await later(0)
  expect(page.state.attempt?.status).toBe('submitted')
})

test('an attempt that was handed over loses no second on its way', async () => {
  const askedAt = Date.now()
  await later(4000)
  const attempt = QuizAttempt.fromJson(attemptJson({ seconds_left: 60 }).attempt)
  const page = new OpenAttempt(testContainer(), 'a1', { attempt, askedAt })
  expect(page.state.until!.getTime() - Date.now()).toBe(56_000)
})
