import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { FakeServer, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { ToolActions } from '../actions/tool-actions.ts'
import { VersionedDocument } from './versioned-document.ts'

interface Letter {
  readonly id: string
  readonly version: number
  readonly text: string
  readonly isReady: boolean
}

const letter = (version: number, text: string, isReady = true): Letter => ({ id: 'a', version, text, isReady })

/** A promise and the function that settles it. */
function later<Value>() {
  let settle!: (value: Value) => void
  const promise = new Promise<Value>((resolve) => (settle = resolve))
  return { promise, settle }
}

function open(read: (open: Letter) => Promise<Letter> = async (it) => it) {
  const actions = new ToolActions(testContainer(new FakeServer()), 'email_writer')
  const shown: [text: string, before?: string][] = []
  const text = new VersionedDocument<Letter>(actions, {
    read,
    isUnfinished: ({ isReady }) => !isReady,
    onShow: (it, before) => shown.push([it.text, before?.text]),
  })
  actions.open()
  text.open()
  return { actions, text, shown }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  appLifecycle.change('resumed')
  vi.useRealTimers()
})

test('saves typed in quick succession all arrive, each on the version before it, beside a running action', async () => {
  const { actions, text } = open()
  text.show(letter(1, ''))
  void actions.perform('improve', () => later().promise)
  const bases: number[] = []
  const save = (typed: string) =>
    text.save(async ({ version }) => {
      bases.push(version)
      return letter(version + 1, typed)
    })
  await Promise.all([save('s'), save('sa'), save('sal')])
  expect([bases, text.state?.text]).toEqual([[1, 2, 3], 'sal'])
})

test('an answer that was asked for before a change, or for another text, does not count', async () => {
  const slow = later<Letter>()
  const { text } = open(() => slow.promise)
  text.show(letter(1, 'one'))
  const reading = text.reload()
  await text.save(async () => letter(1, 'changed without a new version'))
  slow.settle(letter(1, 'one'))
  await reading
  expect(text.state?.text).toBe('changed without a new version')

  const other = text.reload()
  text.show(undefined)
  await other
  expect(text.state).toBeUndefined()
})

test('an unfinished text becomes ready by itself, also after an action; never during one', async () => {
  const reads: number[] = []
  const { actions, text } = open(async () => {
    reads.push(Date.now())
    return letter(1, 'x', reads.length === 3)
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

test('a text that is gone is not asked for again', async () => {
  const read = vi.fn(() => Promise.reject(new ApiException('NOT_FOUND', '')))
  const { text } = open(read)
  text.show(letter(1, 'x', false))
  await vi.advanceTimersByTimeAsync(20_000)
  expect([read.mock.calls.length, text.state?.text]).toEqual([1, 'x'])
})

test('a conflict shows the newer text before the user is told', async () => {
  const { text, shown } = open(async () => letter(5, 'theirs'))
  text.show(letter(1, 'mine'))
  let seen: string | undefined
  const isStored = await text.edit('body', () => Promise.reject(new ApiException('CONFLICT', 'تغییر کرده')), {
    onRefused: () => (seen = text.state?.text),
    isStored: (it) => it.text === 'new',
  })
  expect([isStored, seen, shown.at(-1)]).toEqual([false, 'theirs', ['theirs', 'mine']])
})

test('an edit whose answer was lost is no conflict when it is sent again', async () => {
  const { text } = open(async () => letter(2, 'new'))
  text.show(letter(1, 'old'))
  const onRefused = vi.fn()
  const patch = () => Promise.reject(new ApiException('CONFLICT', 'تغییر کرده'))
  const isStored = await text.edit('body', patch, { isStored: (it) => it.text === 'new', onRefused })
  expect([isStored, text.state?.text]).toEqual([true, 'new'])
  expect(onRefused).not.toHaveBeenCalled()
})

test('a refused edit leaves everything as it is and says why', async () => {
  toastQueue.subscribe(() => {})
  const { actions, text } = open()
  text.show(letter(1, 'mine'))
  await text.edit('body', () => Promise.reject(new ApiException('SERVER_ERROR', 'نشد')))
  expect([toastQueue.current?.message, toastQueue.current?.tone]).toEqual(['نشد', 'danger'])
  expect([text.state?.text, actions.state]).toEqual(['mine', {}])
})
