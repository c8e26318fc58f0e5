import { afterEach, expect, test, vi } from 'vitest'
import { learnServerTime } from '#core/api/server-clock.ts'
import { creditExpiryText } from './credit-expiry.ts'

const now = new Date('2026-10-01T22:00').getTime()

// The clock is right again for whatever is tested next.
afterEach(() => learnServerTime({ meta: { server_time: new Date().toISOString() } }, Date.now()))

test.each([
  ['2026-10-01T21:59', '200 اعتبار در 9 مهر 1405 منقضی شد.', true],
  ['2026-10-01T23:00', '200 اعتبار امروز (9 مهر 1405) منقضی می‌شود.', false],
  ['2026-10-02T01:00', '200 اعتبار فردا (10 مهر 1405) منقضی می‌شود.', false],
  ['2026-10-03T00:00', '200 اعتبار تا 11 مهر 1405 منقضی می‌شود.', false],
  ['someday', '200 اعتبار تا — منقضی می‌شود.', false],
])('credits until %s: "%s"', (expiresAt, text, isOver) => {
  expect(creditExpiryText('200.9000', expiresAt, now)).toEqual({ text, isOver })
})

test.each([
  ['2026-10-01T23:00', '200 اعتبار امروز (9 مهر 1405) منقضی می‌شود.'],
  ['2026-10-02T01:00', '200 اعتبار فردا (10 مهر 1405) منقضی می‌شود.'],
])('credits until %s on a phone whose clock is 14 hours fast: "%s"', (expiresAt, text) => {
  const phoneNow = now + 14 * 3_600_000
  vi.useFakeTimers({ now: phoneNow })
  learnServerTime({ meta: { server_time: new Date(now).toISOString() } }, phoneNow)
  vi.useRealTimers()
  expect(creditExpiryText('200', expiresAt, phoneNow)).toEqual({ text, isOver: false })
})
