import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { startAiToolRun } from './start-ai-tool-run.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const start = 'POST /ai/tools/summarizer/runs'
const run = (status: string) => answerWith({ run: { run_id: 'r1', status } })

function open(answer: FakeAnswer = run('queued')) {
  const server = new FakeServer().on(start, answer).on('GET /ai/tools/runs/r1', run('running'))
  const container = testContainer(server)
  const press = (input = {}, signal?: AbortSignal) => startAiToolRun(container, 'summarizer', input, { signal })
  const keys = () => server.received(start).map(({ body }) => body.idempotency_key)
  return { server, container, press, keys }
}

test('the same request keeps its key while its run goes on, whatever the order of its members', async () => {
  const { server, press, keys } = open()
  await press({ a: 1, b: [{ y: 2, x: 1 }] })
  await press({ b: [{ x: 1, y: 2 }], a: 1, idempotency_key: 'ignored' })
  server.on('GET /ai/tools/runs/r1', refuseWith('SERVER_ERROR', 500))
  await press({ a: 1, b: [{ x: 1, y: 2 }] })
  await press({ a: 1, b: [{ x: 1, y: 3 }] })
  const [first, ...others] = keys()
  expect(others).toEqual([first, first, expect.not.stringMatching(String(first))])
})

test.each([
  ['finished', run('completed')],
  ['gone', refuseWith('NOT_FOUND', 404)],
])('once its run is %s the request gets one new key, also for two presses at once', async (_, answer) => {
  const { server, press, keys } = open()
  await press()
  server.on('GET /ai/tools/runs/r1', answer)
  await Promise.all([press(), press()])
  const [first, second, third] = keys()
  expect([second === first, third === second]).toEqual([false, true])
})

test.each<[string, Parameters<FakeServer['on']>[1]]>([
  ['TIMEOUT', () => Promise.reject(new TransportFailure('TIMEOUT'))],
  ['UNKNOWN', { status: 200, body: '' }],
  ['UNKNOWN', answerWith({})],
])('a lost answer is asked for once more under the same key, also by the next press: %s', async (kind, answer) => {
  const { server, press, keys } = open()
  server.on(start, answer)
  const lost = expect(press()).rejects.toMatchObject({ kind })
  await vi.advanceTimersByTimeAsync(1000)
  await lost
  server.on(start, run('queued'))
  await press()
  expect([keys().length, new Set(keys()).size]).toEqual([3, 1])

  server.on(start, refuseWith('VALIDATION_FAILED', 422))
  await expect(press()).rejects.toMatchObject({ kind: 'VALIDATION_FAILED' })
  await expect(press()).rejects.toMatchObject({ kind: 'VALIDATION_FAILED' })
  expect(new Set(keys()).size).toBe(2)
})

test.each(['it was called off', 'somebody else has signed in'])('nothing is sent again once %s', async (reason) => {
  const { server, container, press, keys } = open()
  server.on(start, () => Promise.reject(new TransportFailure('NETWORK')))
  const stop = new AbortController()
  const ended = expect(press({}, stop.signal)).rejects.toMatchObject({ kind: 'CANCELLED' })
  await vi.advanceTimersByTimeAsync(500)
  if (reason === 'it was called off') stop.abort()
  else await container.read(authStateProvider.notifier).markSignedIn()
  await vi.advanceTimersByTimeAsync(500)
  await ended
  expect(keys()).toHaveLength(1)
})

test('the next user never sends a key of the one before', async () => {
  const { container, press, keys } = open()
  await press()
  await container.read(authStateProvider.notifier).markSignedIn()
  await press()
  expect(new Set(keys()).size).toBe(2)
})
