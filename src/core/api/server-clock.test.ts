import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from './fake-server.ts'
import { asIs } from './json.ts'
import { apiClientProvider } from './providers.ts'
import { onPhoneClock } from './server-clock.ts'

const minutes = 60_000

test.each([
  { it: 'an hour slow', fast: -60 * minutes, took: 200, error: 200 },
  { it: 'an hour fast, on a slow network', fast: 60 * minutes, took: 20_000, error: 10_000 },
  { it: 'right, on a slow network', fast: 0, took: 20_000, error: 0 },
])('what the server names shows at its moment on a phone whose clock is $it', async ({ fast, took, error }) => {
  vi.useFakeTimers({ now: Date.parse('2026-09-30T10:00:00Z') })
  const serverTime = () => new Date(Date.now() - fast)
  const server = new FakeServer()
  const ask = async (answer: object, takes: number) => {
    server.on('GET /orders/VL-1', () => {
      vi.advanceTimersByTime(takes)
      return answer as ReturnType<typeof answerWith>
    })
    await testContainer(server).read(apiClientProvider).get('/orders/VL-1', asIs)
  }
  // The phone's clock was right until now.
  await ask(answerWith({}, { server_time: new Date().toISOString() }), 0)
  await ask(answerWith({ order: { server_time: serverTime().toISOString() } }), took)
  const end = new Date(serverTime().getTime() + 15 * minutes)
  const left = onPhoneClock(end).getTime() - Date.now()
  expect(Math.abs(left - 15 * minutes)).toBeLessThanOrEqual(error)
  vi.useRealTimers()
})
