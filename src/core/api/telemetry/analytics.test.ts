import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { analyticsProvider } from '#core/api/providers.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('events are sent by twenties or after twenty seconds, at most fifty at once', async () => {
  const server = new FakeServer().on('POST /events', answerWith({}))
  const analytics = testContainer(server).read(analyticsProvider)
  const sizes = () => server.received('POST /events').map(({ body }) => (body.events as unknown[]).length)
  const track = (count: number) => Array.from({ length: count }, () => analytics.track('tapped'))

  track(19)
  await vi.advanceTimersByTimeAsync(0)
  expect(sizes()).toEqual([])
  track(1)
  await vi.advanceTimersByTimeAsync(0)
  expect(sizes()).toEqual([20])
  track(3)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(sizes()).toEqual([20, 3])
  expect(vi.getTimerCount()).toBe(0)
})

test('only known properties leave the phone, as texts', async () => {
  const server = new FakeServer()
  const analytics = testContainer(server).read(analyticsProvider)
  analytics.track('paid', { count: 12, plan: null, mobile: '0912' })
  analytics.track('opened', { mobile: '0912' })
  await analytics.flush({ isLeaving: true })
  const at = expect.stringMatching(/Z$/)
  expect(server.requests[0]!.body).toEqual({
    events: [
      { name: 'paid', at, properties: { count: '12' } },
      { name: 'opened', at },
    ],
  })
  expect(server.requests[0]!.sent.keepalive).toBe(true)
})
