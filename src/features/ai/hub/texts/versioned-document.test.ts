import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { ToolActions } from '../actions/tool-actions.ts'
import { AiToolRun } from '../runs/ai-tool-run.ts'
import { VersionedDocument } from './versioned-document.ts'

interface Letter {
  readonly id: string
  readonly version: number
  readonly text: string
  readonly isReady: boolean
}

const letter = (version: number, text: string, isReady = true): Letter => ({ id: 'a', version, text, isReady })

const done = AiToolRun.fromJson({ status: 'completed' })

/** A promise and the function that settles it. */
function later<Value>() {
  let settle!: (value: Value) => void
  const promise = new Promise<Value>((resolve) => (settle = resolve))
  return { promise, settle }
}

interface Server {
  read?: () => Promise<Letter>
  patch?: (open: Letter, text: string, signal?: AbortSignal) => Promise<Letter>
}

/** An empty text has only been named. */
function open({ read = async () => letter(1, 'x'), patch = async () => letter(1, 'x') }: Server = {}) {
  const server = new FakeServer()
  const actions = new ToolActions(testContainer(server), 'email_writer')
  const shown: [text: string, before?: string][] = []
  const onGone = vi.fn()
  const text = new VersionedDocument<Letter>(actions, {
    read,
    patch: (open, operation, { text = operation }, signal) => patch(open, String(text), signal),
    isWhole: ({ text }) => text !== '',
    isUnfinished: ({ isReady }) => !isReady,
    onShow: (it, before) => shown.push([it.text, before?.text]),
    onGone,
  })
  toastQueue.subscribe(() => {})
  actions.open()
  text.open()
  const edit = (typed: string, onRefused?: (error: ApiException) => void) =>
    text.edit('body', { text: typed }, { isStored: (it) => it.text === typed, onRefused })
  return { actions, text, shown, onGone, edit, server }
}

const refusal = (kind: ApiErrorCode, message = kind as string) => Promise.reject(new ApiException(kind, message))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  appLifecycle.change('resumed')
  if (toastQueue.current) toastQueue.remove(toastQueue.current.id)
  vi.useRealTimers()
})

test('saves typed in quick succession all arrive, each on the version before it, beside a running action', async () => {
  const bases: number[] = []
  const { actions, text } = open({
    async patch({ version }, typed) {
      bases.push(version)
      return letter(version + 1, typed)
    },
  })
  text.show(letter(1, 'a'))
  void actions.perform('improve', () => later().promise)
  await Promise.all(['s', 'sa', 'sal'].map((typed) => text.save('body', { text: typed })))
  expect([bases, text.state?.text]).toEqual([[1, 2, 3], 'sal'])
})

test('an answer that was asked for before a change, or for another text, does not count', async () => {
  const slow = later<Letter>()
  const { text } = open({ read: () => slow.promise, patch: async () => letter(1, 'changed without a new version') })
  text.show(letter(1, 'one'))
  const reading = text.reload()
  await text.save('body', {})
  slow.settle(letter(1, 'one'))
  await reading
  expect(text.state?.text).toBe('changed without a new version')

  const other = text.reload()
  text.show(undefined)
  await other
  expect(text.state).toBeUndefined()
})

test('what the AI mends can be called off: the screen is free at once, and shows what the server has', async () => {
  const { actions, text } = open({
    read: async () => letter(2, 'mended just then'),
    patch: (_open, _text, signal) =>
      new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new ApiException('CANCELLED', '')))),
  })
  text.show(letter(1, 'one'))
  const mended = text.edit('spelling', {}, { isStored: () => false, thinkingLabel: 'در حال اصلاح…' })
  await vi.advanceTimersByTimeAsync(0)
  expect(actions.state.busyLabel).toBe('در حال اصلاح…')
  void actions.callOff()
  expect(actions.state.action).toBeUndefined()
  expect([await mended, actions.state.error, toastQueue.current]).toEqual([false, undefined, undefined])
  expect(text.state?.text).toBe('mended just then')
})

test('what was typed into one text is never sent to the next', async () => {
  const sent: string[] = []
  const { text } = open({
    read: async () => ({ ...letter(1, 'other'), id: 'b' }),
    patch: async ({ id, version }, typed) => {
      sent.push(`${id}: ${typed}`)
      return letter(version + 1, typed)
    },
  })
  text.show(letter(1, 'one'))
  void text.save('body', { text: 'typed' })
  const opened = text.load('b')
  await vi.advanceTimersByTimeAsync(10)
  expect([(await opened)?.text, sent]).toEqual(['other', ['a: typed']])

  const late = text.save('body', { text: 'late' })
  text.show(letter(2, 'one'))
  await expect(late).rejects.toMatchObject({ kind: 'CANCELLED' })
  expect(sent).toHaveLength(1)
})

test('an unfinished text becomes ready by itself, also after an action; never during one', async () => {
  const reads: number[] = []
  const { actions, text } = open({
    async read() {
      reads.push(Date.now())
      return letter(1, 'x', reads.length === 3)
    },
  })
  const start = Date.now()
  text.show(letter(1, 'x', false))
  await vi.advanceTimersByTimeAsync(3000)
  const exported = later<boolean>()
  void actions.perform('export', () => exported.promise)
  await vi.advanceTimersByTimeAsync(10_000)
  exported.settle(true)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(reads.map((at) => at - start)).toEqual([3000, 16_000, 19_000])
})

test('once a text is ready that was being written elsewhere, nothing says any more that it is not', async () => {
  const { actions, text } = open({ read: async () => letter(2, 'new') })
  text.show(letter(1, 'old', false))
  actions.refuse('این متن هنوز در حال ساخت است.', 'busy')
  await vi.advanceTimersByTimeAsync(4000)
  expect([text.state?.text, actions.state.error]).toEqual(['new', undefined])
})

test('a text that is deleted elsewhere while it is written closes, and the user learns why', async () => {
  const read = vi.fn(() => refusal('NOT_FOUND'))
  const { text, onGone } = open({ read })
  text.show(letter(1, 'x', false))
  await vi.advanceTimersByTimeAsync(3100)
  expect([text.state, toastQueue.current?.tone]).toEqual([undefined, 'warning'])
  await vi.advanceTimersByTimeAsync(20_000)
  expect([read.mock.calls.length, onGone.mock.calls.length]).toEqual([1, 1])
})

test('a text that is deleted elsewhere while the AI works on it closes, and nobody is told to try again', async () => {
  const { actions, text, server } = open({ read: () => refusal('NOT_FOUND') })
  text.show(letter(1, 'x'))
  server.on('POST /ai/tools/email_writer/runs', answerWith({ run: { run_id: 'r1', status: 'failed' } }))
  const run = text.rework('rewrite', { action: 'rewrite' }, '…')
  await vi.advanceTimersByTimeAsync(2000)
  expect([await run, text.state, actions.state.error]).toEqual([undefined, undefined, undefined])
  expect(toastQueue.current?.tone).toBe('warning')
})

test('a paid text that an answer only names is read until it is there, while its action lasts', async () => {
  const answers = [() => refusal('NETWORK'), async () => letter(2, 'new')]
  const { actions, text } = open({ read: () => answers.shift()!() })
  text.show(letter(1, 'old'))
  const run = actions.perform('write', () => text.take(done, letter(0, '')))
  await vi.advanceTimersByTimeAsync(2000)
  expect([text.state?.text, actions.state.action]).toEqual(['old', 'write'])
  await vi.advanceTimersByTimeAsync(2000)
  expect([await run, text.state?.text]).toEqual([true, 'new'])

  answers.push(() => refusal('NETWORK'))
  const left = actions.perform('write', () => text.take(done, letter(0, '')))
  await vi.advanceTimersByTimeAsync(100)
  actions.close()
  await vi.advanceTimersByTimeAsync(10_000)
  expect([await left, answers.length]).toEqual([undefined, 0])
})

test('a run that ended before the latest change brings no older text back', async () => {
  const { text } = open({ read: async () => letter(4, 'latest') })
  text.show(letter(3, 'changed since'))
  expect([await text.take(done, letter(2, 'written then')), text.state?.text]).toEqual([true, 'latest'])
})

test.each([
  [2, 'what the lost run had done', 1],
  [3, 'what was changed since, worked on', 2],
])('a run that is asked for again for version %i shows %s', async (version, result, times) => {
  const { actions, text } = open({ read: async () => letter(version, 'as it stands') })
  const answers = [letter(2, 'what the lost run had done'), letter(4, 'what was changed since, worked on')]
  const run = vi.spyOn(actions, 'run').mockImplementation(async () => {
    await text.take(done, answers.shift())
    return done
  })
  text.show(letter(version, 'as it stands'))
  await text.rework('shorten', { action: 'shorten' }, '')
  expect([text.state?.text, run.mock.calls.length]).toEqual([result, times])
})

test('where nothing came the open text stays and the user is told, unless the server has changed it after all', async () => {
  const answers = [letter(1, 'old'), letter(2, 'new')]
  const { actions, text } = open({ read: async () => answers.shift()! })
  text.show(letter(1, 'old'))
  expect([await text.take(done, undefined), actions.state.error?.code]).toEqual([false, 'unusable'])
  actions.clearError()
  expect([await text.take(done, null), text.state?.text, actions.state.error]).toEqual([true, 'new', undefined])
})

test('after a conflict the newer text is there before the user is told, and the next save goes on top of it', async () => {
  const patch = async ({ version }: Letter, typed: string) =>
    version < 5 ? refusal('CONFLICT') : letter(version + 1, typed)
  const { text, shown, edit } = open({ read: async () => letter(5, 'theirs'), patch })
  text.show(letter(1, 'old'))
  let seen: string | undefined
  const stored = edit('mine', () => (seen = text.state?.text))
  const next = text.save('body', { text: 'typed on' })
  expect([await stored, seen, shown.at(-1)]).toEqual([false, 'theirs', ['theirs', 'old']])
  expect(await next).toEqual(letter(6, 'typed on'))
})

test('a newer text that could not be read is not called loaded', async () => {
  const { text, edit } = open({ read: () => refusal('NETWORK', 'اینترنت نیست'), patch: () => refusal('CONFLICT') })
  text.show(letter(1, 'old'))
  expect(await edit('mine')).toBe(false)
  expect([toastQueue.current?.message, toastQueue.current?.tone]).toEqual(['اینترنت نیست', 'danger'])
})

test('a change whose answer was lost is no conflict when it is sent again', async () => {
  const { text, edit } = open({ read: async () => letter(2, 'new'), patch: () => refusal('CONFLICT') })
  text.show(letter(1, 'old'))
  const onRefused = vi.fn()
  expect([await edit('new', onRefused), text.state?.text]).toEqual([true, 'new'])
  expect(onRefused).not.toHaveBeenCalled()
})

test('an earlier version comes back whatever has happened meanwhile', async () => {
  const patch = async ({ version }: Letter) => (version < 3 ? refusal('CONFLICT') : letter(version + 1, 'first'))
  const { text } = open({ read: async () => letter(3, 'theirs'), patch })
  text.show(letter(2, 'second'))
  expect([await text.restore(1), text.state]).toEqual([true, letter(4, 'first')])
})

test('a saved text whose answer only names it is read again, and nothing on the page goes', async () => {
  const { text, edit } = open({ read: async () => letter(2, 'new'), patch: async () => letter(2, '') })
  text.show(letter(1, 'old'))
  expect([await edit('new'), text.state?.text]).toEqual([true, 'new'])
})

test('a refused edit leaves everything as it is and says why', async () => {
  const { actions, text, edit } = open({ patch: () => refusal('SERVER_ERROR', 'نشد') })
  text.show(letter(1, 'mine'))
  await edit('new')
  expect([toastQueue.current?.message, toastQueue.current?.tone]).toEqual(['نشد', 'danger'])
  expect([text.state?.text, actions.state]).toEqual(['mine', {}])
})
