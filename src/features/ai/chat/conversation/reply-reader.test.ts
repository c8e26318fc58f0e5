/*
 * Feeds a ReplyReader by hand under fake timers and checks how each reply ends. The helper starts
 * reading at once; a test then sends events, finishes the stream or moves the clock, and compares
 * the outcome. That is a triple of phase, text and error code, or the kind of the ApiException
 * that read() threw.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import type { StreamedEvent } from '#core/api/event-parser.ts'
import { ReplyReader } from './reply-reader.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Brings the conversation id and the assistant message id, the two that the reader needs before a
 * stopped reply may end at once.
 */
const named = { name: 'accepted', data: { conversation_id: 'c', user_message_id: 'q', assistant_message_id: 'a' } }
const words = { name: 'delta', data: { text: 'سلام' } }

/** A reply whose events the test sends. */
function open(conversationId: string | null = null) {
  const waiting: StreamedEvent[] = []
  let wake = () => {}
  let end: (() => void) | undefined
  async function* read(signal: AbortSignal): AsyncGenerator<StreamedEvent> {
    // An abort has to wake the generator, or it would sleep in its promise and not see the signal.
    signal.addEventListener('abort', () => wake())
    for (;;) {
      // Checked before the queue, so nothing still waiting is delivered after an abort.
      if (signal.aborted) throw new ApiException('CANCELLED', '')
      if (waiting.length > 0) yield waiting.shift()!
      else if (end) return end()
      else await new Promise<void>((resolve) => (wake = resolve))
    }
  }
  const onProgress = vi.fn()
  const isAhead = vi.fn(async () => false)
  const reader = new ReplyReader({ conversationId, open: read, onProgress, isAhead })
  // Turns a rejection into a plain value, so that a test may await the outcome late without an
  // unhandled rejection.
  const outcome = reader.read().then(
    ({ phase, text, errorCode }) => [phase, text, errorCode],
    ({ kind }: ApiException) => kind,
  )
  const send = async (...events: StreamedEvent[]) => {
    waiting.push(...events)
    wake()
    // Advancing by zero lets pending promises run: the reader has taken the events when this
    // returns.
    await vi.advanceTimersByTimeAsync(0)
  }
  const finish = (failure?: ApiException) => {
    // Runs inside the generator, and once the queue is empty, so a failure reaches the reader as
    // one of the stream.
    end = () => {
      if (failure) throw failure
    }
    wake()
  }
  return { reader, outcome, send, finish, isAhead }
}

test('a reply stopped before its first event is read on until it can be found again', async () => {
  const { reader, outcome, send } = open()
  reader.stop()
  // Still within the 10 seconds that a stopped reply has to name itself. The loop breaks right
  // after the first event, so the words sent with it are not in the text.
  await vi.advanceTimersByTimeAsync(9000)
  await send(named, words)
  expect(await outcome).toEqual(['stopped', '', null])
})

test('a reply stopped in the middle keeps its words and ends at once', async () => {
  const { reader, outcome, send } = open()
  await send(named, words)
  reader.stop()
  expect(await outcome).toEqual(['stopped', 'سلام', null])
})

test('without a sign that the server has the message, it counts as not sent', async () => {
  const silent = open('c')
  silent.reader.stop()
  // The conversation id alone is not enough to end at once, so the reader waits the full 10
  // seconds and aborts. Its own cancellation counts as NETWORK, while a refusal by the server
  // before any event keeps its kind.
  await vi.advanceTimersByTimeAsync(10_000)
  const empty = open()
  empty.finish()
  const refused = open()
  refused.reader.stop()
  refused.finish(new ApiException('INSUFFICIENT_BALANCE', ''))
  expect(await Promise.all([silent, empty, refused].map(({ outcome }) => outcome))).toEqual([
    'NETWORK',
    'NETWORK',
    'INSUFFICIENT_BALANCE',
  ])
})

test('a stream that ends too early is a lost connection; one that says so, a failure or the end', async () => {
  const ends = async (...events: StreamedEvent[]) => {
    const { outcome, send, finish } = open()
    await send(named, words, ...events)
    finish()
    return outcome
  }
  expect(await ends()).toEqual(['failed', 'سلام', 'connection_lost'])
  expect(await ends({ name: 'error', data: { code: 'generation_failed' } })).toEqual([
    'failed',
    'سلام',
    'generation_failed',
  ])
  // Reading ends at the closing event, so the words after it are not added.
  expect(await ends({ name: 'done', data: {} }, words)).toEqual(['completed', 'سلام', null])
})

test('a connection that falls silent is lost once the server is known to have written on', async () => {
  const { outcome, send, isAhead } = open()
  await send(named, words)
  await vi.advanceTimersByTimeAsync(19_000)
  await send(words)
  // The second words restart the 20 seconds of silence, so doubts fall 20 and 40 seconds after
  // them: two calls by second 59. The third, at 60, finds the server ahead, and the abort follows
  // at 61.
  await vi.advanceTimersByTimeAsync(59_000)
  expect(isAhead).toHaveBeenCalledTimes(2)
  isAhead.mockResolvedValue(true)
  await vi.advanceTimersByTimeAsync(2000)
  expect(await outcome).toEqual(['failed', 'سلامسلام', 'connection_lost'])
  expect(vi.getTimerCount()).toBe(0)
})

test('a page that is left has its message sent all the same, however long that takes', async () => {
  const { reader, outcome, send } = open()
  reader.leaveOnceNamed()
  // Far beyond the 10 seconds that stop() would grant: leaving sets no such limit.
  await vi.advanceTimersByTimeAsync(40_000)
  await send(named)
  expect(await outcome).toEqual(['stopped', '', null])
})
