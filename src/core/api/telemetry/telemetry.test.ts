/*
 * Exercises analytics and crash reporting through a container over a fake server, with fake
 * timers, so that a wait of twenty seconds passes at once. The assertions look at what the server
 * has received: the size of each batch, the bodies and the keepalive option. The redaction tests
 * need neither server nor container: they hand text and token prefixes straight to
 * `redactLogText`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '../fake-server.ts'
import { analyticsProvider, crashReporterProvider } from '../providers.ts'
import { redactLogText } from './redact.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('events are sent by twenties or after twenty seconds, at most fifty at once', async () => {
  const server = new FakeServer().on('POST /events', answerWith({}))
  const analytics = testContainer(server).read(analyticsProvider)
  const sizes = () => server.received('POST /events').map(({ body }) => (body.events as unknown[]).length)
  const track = (count: number) => Array.from({ length: count }, () => analytics.track('tapped'))

  track(19)
  // Moves no time but lets pending promises run, so that an empty list means nothing was sent, not
  // that sending had yet to begin.
  await vi.advanceTimersByTimeAsync(0)
  expect(sizes()).toEqual([])
  track(1)
  await vi.advanceTimersByTimeAsync(0)
  expect(sizes()).toEqual([20])
  // Three events don't fill a batch, so only the timer can send them; once it has, no timer is
  // left running.
  track(3)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(sizes()).toEqual([20, 3])
  expect(vi.getTimerCount()).toBe(0)
})

test('only known properties leave the phone, as texts', async () => {
  const server = new FakeServer()
  const analytics = testContainer(server).read(analyticsProvider)
  // `count` arrives as the text '12'; the null `plan` and the unknown `mobile` are dropped, which
  // leaves the second event without properties.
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

test('each error is reported once, ten at most, and cut to size', async () => {
  const server = new FakeServer()
  const reporter = testContainer(server).read(crashReporterProvider)
  const stack = 'at line\n'.repeat(200)
  await reporter.report('x'.repeat(5000), { stack, isFatal: true })
  await reporter.report('x'.repeat(5000))
  // Thirteen different messages are offered by now, and the requests stop at ten.
  for (let n = 0; n < 12; n++) await reporter.report(new Error(`fault ${n}`))
  expect(server.requests).toHaveLength(10)
  const { kind, message, stack: sent } = server.requests[0]!.body as Record<string, string>
  expect([kind, message!.length, sent!.split('\n').length]).toEqual(['crash', 1900, 60])
})

test.each([
  ['token vla_abc123, vlr_9 and xvla_abc', 'token [token], [token] and xvla_abc'],
  ['header: bearer  abc.def-1', 'header: Bearer [token]'],
  ['ali.r+1@mail.example.com called 09121234567 at 1234', '[email] called [n] at 1234'],
])('"%s" leaves the phone without its secrets', (text, redacted) => {
  expect(redactLogText(text, ['vla_', 'vlr_'])).toBe(redacted)
})

test('without known token prefixes words stay', () => {
  expect(redactLogText('plain words', ['', ''])).toBe('plain words')
})
