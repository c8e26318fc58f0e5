import { beforeEach, expect, test, vi } from 'vitest'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { ApiException } from './api-exception.ts'
import { testContainer } from './fake-server.ts'
import { authStateProvider, tokenStoreProvider } from './providers.ts'
import { SendingNotifier } from './sending-notifier.ts'
import { TokenSet } from './session/token-set.ts'

toastQueue.subscribe(() => {})
const shownNotice = () => toastQueue.state.find(({ isLeaving }) => !isLeaving)?.message

class Questions extends SendingNotifier<{ saving: boolean; answering: ReadonlySet<string> }> {
  readonly done = vi.fn()
  protected override isSheet = false

  constructor(container: Container) {
    super(container, { saving: false, answering: new Set() })
  }

  save(call: () => Promise<unknown>, onRefused?: (refusal: ApiException) => void) {
    return this.send('saving', call, { onDone: this.done, onRefused })
  }

  /** Closed while it saves. */
  async saveFromSheet(call: () => Promise<unknown>, onRefused: (refusal: ApiException) => void) {
    this.isSheet = true
    const saving = this.save(call, onRefused)
    this.close()
    await saving
  }

  answer(key: string, call: () => Promise<unknown>) {
    return this.send('answering', call, { key, onDone: this.done })
  }
}

let container: Container
let questions: Questions
beforeEach(async () => {
  while (toastQueue.current) toastQueue.remove(toastQueue.current.id)
  container = testContainer()
  await signIn()
  questions = new Questions(container)
  questions.open()
})

async function signIn() {
  await container.read(tokenStoreProvider).write(new TokenSet('a', 'r', new Date(Date.now() + 600_000)))
  await container.read(authStateProvider.notifier).markSignedIn()
}

/** A call that the test answers. */
function pending() {
  let resolve = (_: string) => {}
  let reject = (_: unknown) => {}
  const answer = new Promise<string>((...ends) => ([resolve, reject] = ends))
  return { resolve, reject, call: vi.fn(() => answer) }
}

type Pending = ReturnType<typeof pending>

test('the same thing is sent once at a time, other things beside it', async () => {
  const [first, second, save] = [pending(), pending(), pending()]
  const all = [
    questions.answer('q1', first.call),
    questions.answer('q1', first.call),
    questions.answer('q2', second.call),
    questions.save(save.call),
    questions.save(save.call),
  ]
  expect([first, second, save].map(({ call }) => call.mock.calls.length)).toEqual([1, 1, 1])
  expect(questions.state).toEqual({ saving: true, answering: new Set(['q1', 'q2']) })
  first.resolve('1')
  await all[0]
  expect(questions.state).toEqual({ saving: true, answering: new Set(['q2']) })
  second.resolve('2')
  save.resolve('saved')
  await Promise.all(all)
  expect(questions.done.mock.calls).toEqual([['1'], ['2'], ['saved']])
  expect(questions.state).toEqual({ saving: false, answering: new Set() })
})

test('the notice of a failure goes when the next attempt begins', async () => {
  await questions.save(() => Promise.reject(new ApiException('NETWORK', 'قطع است')))
  expect([shownNotice(), questions.state.saving]).toEqual(['قطع است', false])
  const next = pending()
  void questions.save(next.call)
  expect(shownNotice()).toBeUndefined()
})

test('a refusal goes where the page wants it; a call that the page cancelled says nothing', async () => {
  const refusal = new ApiException('VALIDATION_FAILED', 'کوتاه است')
  const onRefused = vi.fn()
  await questions.save(() => Promise.reject(refusal), onRefused)
  await questions.save(() => Promise.reject(new ApiException('CANCELLED', 'لغو شد')), onRefused)
  expect([onRefused.mock.calls, shownNotice()]).toEqual([[[refusal]], undefined])
})

test('a fault of the application lets the user try again and still reaches the crash reports', async () => {
  await expect(questions.save(() => Promise.reject(new TypeError('undefined')))).rejects.toThrow(TypeError)
  expect([shownNotice(), questions.state.saving]).toEqual(['انجام نشد؛ دوباره تلاش کنید.', false])
})

test.each([
  ['an answer', (call: Pending) => call.resolve('late')],
  ['a failure', (call: Pending) => call.reject(new ApiException('SERVER_ERROR', 'خطا'))],
])('%s shows nothing to a closed page or to the next user, who need not wait for it', async (_, end) => {
  const [mine, theirs, last] = [pending(), pending(), pending()]
  const sending = questions.save(mine.call)
  await signIn()
  await vi.waitFor(() => expect(questions.state.saving).toBe(false))
  const next = questions.save(theirs.call)
  end(mine)
  await sending
  expect([questions.done.mock.calls, shownNotice(), questions.state.saving]).toEqual([[], undefined, true])
  theirs.resolve('theirs')
  await next
  expect(questions.done.mock.calls).toEqual([['theirs']])

  const leaving = questions.save(last.call)
  questions.close()
  end(last)
  await leaving
  expect([questions.done.mock.calls.length, shownNotice()]).toEqual([1, undefined])
})

test('a sheet that was closed while it sends still tells how that ended, and a refusal where it can be read', async () => {
  const onRefused = vi.fn()
  await questions.saveFromSheet(() => Promise.resolve('saved'), onRefused)
  expect(questions.done.mock.calls).toEqual([['saved']])
  questions.open()
  await questions.saveFromSheet(() => Promise.reject(new ApiException('VALIDATION_FAILED', 'کوتاه است')), onRefused)
  expect([onRefused.mock.calls, shownNotice()]).toEqual([[], 'کوتاه است'])
})

/** What is typed here is a draft, as in any sheet. */
class Report extends SendingNotifier<{ text: string; saving: boolean }> {
  protected override readonly isSheet = true

  constructor(
    container: Container,
    private readonly onDone: (answer: unknown) => void,
  ) {
    super(container, { text: '', saving: false })
    this.keepDraft('report', ({ text }) => ({ text }))
  }

  write(text: string) {
    this.update({ text })
  }

  submit(call: () => Promise<unknown>) {
    return this.send('saving', call, { endsDraft: true, onDone: this.onDone })
  }
}

const accept = (call: Pending) => call.resolve('first')
const lose = (call: Pending) => call.reject(new ApiException('NETWORK', 'قطع است'))

interface Reopened {
  presses: 'before' | 'after'
  end: (call: Pending) => void
  text?: string
  /** Typed while the second press waits. */
  later?: string
}

test.each<[string, Reopened, string[]]>([
  ['presses again, has sent it once and reads so once', { presses: 'before', end: accept }, ['first']],
  ['presses again after the answer, has sent it once', { presses: 'after', end: accept }, ['first', 'first']],
  ['types on after pressing again, has sent it once', { presses: 'before', end: accept, later: 'یک و دو' }, ['first']],
  ['changes it, has sent both', { presses: 'before', end: accept, text: 'دو' }, ['second']],
  ['presses again where it fails, has it tried again', { presses: 'before', end: lose }, ['second']],
])('whoever closes a sheet that sends, opens it anew and %s', async (_, { presses, end, text, later = '' }, told) => {
  const done = vi.fn()
  const open = () => {
    const sheet = new Report(container, done)
    sheet.open()
    return sheet
  }
  const [first, second] = [pending(), pending()]
  second.resolve('second')
  const closed = open()
  closed.write('یک')
  const sending = closed.submit(first.call)
  closed.close()
  const again = open()
  expect(again.state.text).toBe('یک')
  if (text) again.write(text)
  const pressed = presses === 'before' ? again.submit(second.call) : undefined
  if (later) again.write(later)
  end(first)
  await sending
  await (pressed ?? again.submit(second.call))
  expect(done.mock.calls.flat()).toEqual(told)
  expect([second.call.mock.calls.length, shownNotice()]).toEqual([told.includes('second') ? 1 : 0, undefined])

  const next = open()
  expect(next.state.text).toBe(later)
  next.write('یک')
  await next.submit(second.call)
  expect(done.mock.lastCall, 'the same once more, as another one').toEqual(['second'])
})
