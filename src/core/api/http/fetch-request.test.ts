import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sendWithFetch } from './fetch-request.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** The last request's. */
let sent: AbortSignal

/** Answers with a part after each of these waits, in seconds. */
function answerInParts(...waits: number[]) {
  vi.stubGlobal('fetch', async (_: string, { signal }: { signal: AbortSignal }) => {
    signal.throwIfAborted()
    sent = signal
    const body = new ReadableStream({
      start: (controller) => signal.addEventListener('abort', () => controller.error(signal.reason)),
      async pull(controller) {
        const wait = waits.shift()
        if (wait === undefined) return controller.close()
        await new Promise((resolve) => setTimeout(resolve, wait * 1000))
        if (!signal.aborted) controller.enqueue(new TextEncoder().encode(`${wait} `))
      },
    })
    return new Response(body, { status: 401 })
  })
}
const request = { method: 'GET', headers: {}, url: 'https://api.test/' }

test('any status is an answer, and only silence ends a slow one', async () => {
  answerInParts(20, 25, 25)
  const slow = sendWithFetch({ ...request, answer: 'text' })
  await vi.advanceTimersByTimeAsync(70_000)
  expect(await slow).toMatchObject({ status: 401, body: '20 25 25 ' })
  await vi.advanceTimersByTimeAsync(600_000)
  expect(sent.aborted).toBe(false)

  answerInParts(40)
  const silent = sendWithFetch({ ...request, answer: 'text' }).catch((failure: unknown) => failure)
  await vi.advanceTimersByTimeAsync(30_000)
  expect(await silent).toMatchObject({ kind: 'TIMEOUT' })
})

test('a stream ends with the reason: its caller or silence', async () => {
  const stop = new AbortController()
  for (const [end, kind] of [
    [() => stop.abort(), 'CANCELLED'],
    [() => vi.advanceTimersByTimeAsync(600_000), 'TIMEOUT'],
  ] as const) {
    answerInParts(0, 1000)
    const signal = kind === 'CANCELLED' ? stop.signal : undefined
    const { body } = await sendWithFetch({ ...request, answer: 'stream', answerTimeout: 600_000, signal })
    const reader = (body as ReadableStream<Uint8Array>).getReader()
    await vi.advanceTimersByTimeAsync(0)
    expect(new TextDecoder().decode((await reader.read()).value)).toBe('0 ')
    const next = reader.read().catch((failure: unknown) => failure)
    await end()
    expect(await next).toMatchObject({ kind })
  }
  const late = sendWithFetch({ ...request, answer: 'text', signal: stop.signal })
  await expect(late).rejects.toMatchObject({ kind: 'CANCELLED' })
})

test('a stream that has to begin soon may pause for long', async () => {
  const chat = { ...request, answer: 'stream', answerTimeout: 45_000, pauseTimeout: 600_000 } as const
  answerInParts(0, 500)
  const { body } = await sendWithFetch(chat)
  const text = new Response(body as ReadableStream).text()
  await vi.advanceTimersByTimeAsync(500_000)
  expect(await text).toBe('0 500 ')
  vi.stubGlobal(
    'fetch',
    (_: string, { signal }: { signal: AbortSignal }) =>
      new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  )
  const silent = sendWithFetch(chat).catch((failure: unknown) => failure)
  await vi.advanceTimersByTimeAsync(45_000)
  expect(await silent).toMatchObject({ kind: 'TIMEOUT' })
})

test('a server that cannot be reached is a network failure', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  await expect(sendWithFetch({ ...request, answer: 'text' })).rejects.toMatchObject({ kind: 'NETWORK' })
})
