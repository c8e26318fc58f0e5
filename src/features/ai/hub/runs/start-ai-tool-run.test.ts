import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { startAiToolRun } from './start-ai-tool-run.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const start = 'POST /ai/tools/summarizer/runs'

function open(answer: Parameters<FakeServer['on']>[1]) {
  const server = new FakeServer().on(start, answer)
  const container = testContainer(server)
  const press = (signal?: AbortSignal) => startAiToolRun(container, 'summarizer', { idempotency_key: 'k' }, { signal })
  return { container, press, sent: () => server.received(start).map(({ body }) => body.idempotency_key) }
}

test.each<[string, Parameters<FakeServer['on']>[1], number]>([
  ['TIMEOUT', () => Promise.reject(new TransportFailure('TIMEOUT')), 2],
  ['UNKNOWN', { status: 200, body: '' }, 2],
  ['UNKNOWN', answerWith({}), 2],
  ['SERVER_ERROR', { status: 502, body: '<html>Bad gateway</html>' }, 2],
  ['SERVER_ERROR', refuseWith('SERVER_ERROR', 500), 1],
  ['VALIDATION_FAILED', refuseWith('VALIDATION_FAILED', 422), 1],
])(
  '%s: an answer that tells nothing of the run is asked for once more, a refusal is not',
  async (kind, answer, times) => {
    const { press, sent } = open(answer)
    const failed = expect(press()).rejects.toMatchObject({ kind })
    await vi.advanceTimersByTimeAsync(1000)
    await failed
    expect(sent()).toEqual(Array(times).fill('k'))
  },
)

test.each(['it was called off', 'somebody else has signed in'])('nothing is sent again once %s', async (reason) => {
  const { container, press, sent } = open(() => Promise.reject(new TransportFailure('NETWORK')))
  const stop = new AbortController()
  const ended = expect(press(stop.signal)).rejects.toMatchObject({ kind: 'CANCELLED' })
  await vi.advanceTimersByTimeAsync(500)
  if (reason === 'it was called off') stop.abort()
  else await container.read(authStateProvider.notifier).markSignedIn()
  await vi.advanceTimersByTimeAsync(500)
  await ended
  expect(sent()).toHaveLength(1)
})
