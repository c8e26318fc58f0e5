/*
 * Checks a single open page of `ToolActions`: its lock, its state, its error card and what
 * `ending` is told. `open` signs a user in unless told otherwise and answers the start request
 * with a given answer or promise. Promises from `later` hold a step back, so that a test can
 * press, close or sign out in the middle of it. Because of the fake timers, a run is read again
 * only when a test advances the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { toneOf } from '../access/ToolErrorCard.tsx'
import { ToolActions } from './tool-actions.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const start = 'POST /ai/tools/email_writer/runs'
const done = (rest: JsonMap = {}) => answerWith({ run: { run_id: 'r1', status: 'completed', ...rest } })

async function open(answer: FakeAnswer | Promise<FakeAnswer> = done(), { signedIn = true, ending = vi.fn() } = {}) {
  const server = new FakeServer().on(start, async () => answer)
  const container = testContainer(server)
  const auth = container.read(authStateProvider.notifier)
  await vi.advanceTimersByTimeAsync(0)
  if (signedIn) await auth.markSignedIn()
  const actions = new ToolActions(container, 'email_writer', { ending })
  actions.open()
  return { server, auth, actions, ending, sent: () => server.received(start).length }
}

/** A promise and the function that settles it. */
function later<Value>() {
  // The executor of a promise runs at once, so `settle` is assigned before `later` returns; the
  // exclamation mark tells the type checker so.
  let settle!: (value: Value) => void
  const promise = new Promise<Value>((resolve) => (settle = resolve))
  return { promise, settle }
}

test('the lock opens only when the result shows; until then a second press starts nothing', async () => {
  const showing = later<void>()
  // `#show` awaits what `ending` returns, so the action stays in the state until `showing`
  // settles. The second press meets the lock, gives undefined and sends nothing.
  const { actions, sent } = await open(done(), { ending: vi.fn(() => showing.promise) })
  const first = actions.run('write', { text: 'سلام' }, '…')
  await vi.advanceTimersByTimeAsync(0)
  expect(await actions.run('write', {}, '…')).toBeUndefined()
  expect([sent(), actions.state.action]).toEqual([1, 'write'])
  showing.settle()
  expect(await first).toMatchObject({ runId: 'r1' })
  expect(actions.state.action).toBeUndefined()
})

test('the input may upload first and says so; the followed run stands in the state', async () => {
  const { server, actions } = await open(answerWith({ run: { run_id: 'r1', status: 'queued', stage_label: 'در صف' } }))
  server.on('GET /ai/tools/runs/r1', done({ guest: { remaining: 2 } }))
  const uploading = later<JsonMap>()
  const work = actions.run(
    'write',
    ({ onStage }) => {
      onStage('آپلود')
      return uploading.promise
    },
    'صبر کنید…',
  )
  expect(actions.state).toMatchObject({ busyLabel: 'صبر کنید…', stageLabel: 'آپلود' })
  uploading.settle({ document_id: 'd1' })
  // After one second the state still shows the queued run from the start answer. The next three
  // seconds bring the read that finds it completed.
  await vi.advanceTimersByTimeAsync(1000)
  expect(actions.state.run?.stageLabel).toBe('در صف')
  await vi.advanceTimersByTimeAsync(3000)
  await work
  expect([server.received(start)[0]!.body.document_id, actions.state]).toEqual(['d1', { guestRemaining: 2 }])
})

// Each row gives the answer, the expected card and what `ending` receives. The refusal is caught
// in `#follow` and the failed run is turned down in `#show`; both pass on undefined. The last run
// has completed, so `ending` does get r1, but its result says 'failed': the output becomes the
// text of the card and `run` gives back undefined.
test.each<[string, FakeAnswer, object, string | undefined]>([
  [
    'a refusal',
    refuseWith('PRICE_CHANGED', 409, { message: 'گران‌تر شد', meta: { actions: [{ key: 'again' }] } }),
    { text: 'گران‌تر شد', code: 'PRICE_CHANGED', actions: [{ key: 'again' }] },
    'nothing',
  ],
  [
    'a run that failed',
    answerWith({ run: { run_id: 'r1', status: 'failed', failure_code: 'insufficient_credits' } }),
    { text: 'اعتبار هوش مصنوعی شما برای این کار کافی نیست.', code: 'insufficient_credits', actions: [] },
    'nothing',
  ],
  [
    'a result that says it is none',
    done({ output: 'متن کوتاه بود', result: { action: 'failed' } }),
    { text: 'متن کوتاه بود', code: 'unusable', actions: [] },
    'r1',
  ],
])('%s stands in the card, and the ending hears of it', async (_, answer, error, ended) => {
  const { actions, ending } = await open(answer)
  expect(await actions.run('write', {}, '…')).toBeUndefined()
  expect(actions.state.error).toMatchObject(error)
  expect(ending.mock.calls.map(([run]) => run?.runId ?? 'nothing')).toEqual([ended])
  actions.clearError()
  expect(actions.state.error).toBeUndefined()
})

test('a result that was paid for and is missing is never said to be free', async () => {
  // Called by `ending`, while `#isPaid` is set because '3' credits were charged: `refuse` then
  // replaces the text and the code 'unusable'. The same call after the run finds the flag cleared
  // and keeps its own text.
  const refuse = () => actions.refuse('نتیجه‌ای نرسید و اعتباری کسر نشد.', 'unusable')
  const { actions } = await open(done({ charged_credits: '3' }), { ending: vi.fn(refuse) })
  await actions.run('write', {}, '…')
  expect(actions.state.error?.text).toContain('اعتبار آن کسر شده است')
  expect(toneOf(actions.state.error!)).toBe('danger')
  refuse()
  expect(toneOf(actions.state.error!), 'a free refusal is no failure').toBe('warning')
  expect(actions.state.error?.text).toContain('اعتباری کسر نشد')
})

test('a refusal goes where the screen wants it, and another action may run after it', async () => {
  const { actions } = await open()
  const refusal = new ApiException('CONFLICT', 'تغییر کرده است')
  const onRefused = vi.fn()
  // With `onRefused` the refusal goes to that callback and the card stays empty. The lock is freed
  // all the same, as the next action shows.
  await actions.perform('save', () => Promise.reject(refusal), { onRefused })
  expect([onRefused.mock.calls, actions.state.error]).toEqual([[[refusal]], undefined])
  expect(await actions.perform('copy', async () => 7)).toBe(7)
})

const running = answerWith({ run: { run_id: 'r1', status: 'running' } })

// Each row lists the answers to the reads, the answer to the deletion, how many deletions go out,
// and how it ends. A run that is already gone or finished is not deleted. Where the deletion
// fails, another read decides: a 404 counts as given up, while a finished run is followed on and
// shown.
test.each([
  ['is given up free of charge', [running], answerWith({}), 1, 'nothing'],
  [
    'is given up though no answer says so',
    [running, refuseWith('NOT_FOUND', 404)],
    refuseWith('SERVER_ERROR', 500),
    1,
    'nothing',
  ],
  ['was given up on another phone', [refuseWith('NOT_FOUND', 404)], answerWith({}), 0, 'nothing'],
  ['shows all the same once it has been paid for', [done()], answerWith({}), 0, 'r1'],
  ['is followed on where that can’t be said', [running, done()], refuseWith('SERVER_ERROR', 500), 1, 'r1'],
])('a run that is called off %s', async (_, reads, deletion, deletions, ended) => {
  const { server, actions, ending } = await open(running)
  // Uses the answers up in order and then repeats the last one.
  server.on('GET /ai/tools/runs/r1', () => (reads.length > 1 ? reads.shift()! : reads[0]!))
  server.on('DELETE /ai/tools/runs/r1', deletion)
  void actions.run('write', {}, '…', { textId: 't1' })
  // Lets the start answer put the run into the state, without which `callOff` would return at
  // once. No more time may pass, or the follower's own read would use up the first answer meant
  // for `callOff`.
  await vi.advanceTimersByTimeAsync(0)
  void actions.callOff()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(server.received('DELETE /ai/tools/runs/r1')).toHaveLength(deletions)
  expect(ending.mock.calls.map(([run, action]) => [run?.runId ?? 'nothing', action])).toEqual([[ended, 'write']])
  expect([actions.state.action, actions.state.error, actions.isRunUnseen]).toEqual([undefined, undefined, false])
})

test('a closed page hears nothing more', async () => {
  const answer = later<FakeAnswer>()
  const { actions, ending } = await open(answer.promise)
  const pressed = actions.run('write', {}, '…')
  await vi.advanceTimersByTimeAsync(0)
  actions.close()
  answer.settle(refuseWith('SERVER_ERROR', 500))
  // The refusal arrives after the close, so `#follow` passes it on without showing it: no card,
  // and no call of `ending`.
  expect([await pressed, ending.mock.calls.length, actions.state]).toEqual([undefined, 0, {}])
})

test('what comes for a page that has closed leads nowhere', async () => {
  const answer = later<string>()
  const { actions } = await open()
  const pressed = actions.perform('continue', () => answer.promise)
  actions.close()
  answer.settle('c1')
  expect(await pressed).toBeUndefined()
})

test('after the sign-out nothing is left, the next user can begin, and hears nothing of what ran', async () => {
  const answer = later<FakeAnswer>()
  const { server, auth, actions, ending } = await open(answer.promise)
  const former = actions.run('write', {}, '…')
  await vi.advanceTimersByTimeAsync(0)
  await auth.signOutLocally()
  await vi.advanceTimersByTimeAsync(0)
  expect(actions.state).toEqual({})
  const other = later<FakeAnswer>()
  server.on(start, () => other.promise)
  const next = actions.run('write', {}, '…')
  // The former user's run is answered while the next one holds the lock. It must neither reach
  // `ending` nor free that lock, so the action still in the state is the new one.
  answer.settle(done())
  expect([await former, ending.mock.calls.length, actions.state.action]).toEqual([undefined, 0, 'write'])
  other.settle(done())
  expect(await next).toMatchObject({ runId: 'r1' })
})

test('a run that a guest began goes on when they sign in', async () => {
  const answer = later<FakeAnswer>()
  const { auth, actions } = await open(answer.promise, { signedIn: false })
  const pressed = actions.run('write', {}, '…')
  await vi.advanceTimersByTimeAsync(0)
  // Unlike a sign-out, a sign-in doesn't end the work under way: the start that was sent as a
  // guest still gives its run back.
  await auth.markSignedIn()
  answer.settle(done())
  expect(await pressed).toMatchObject({ runId: 'r1' })
})
