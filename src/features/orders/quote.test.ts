import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Quote } from './quote.ts'

const now = Date.UTC(2026, 8, 30, 10)
beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => void vi.useRealTimers())

test.each([
  [{}, 120],
  [{ expires_at: 'soon' }, 120],
  [{ expires_at: '2026-09-30T10:01:00Z' }, 60],
  // The phone's clock is an hour ahead of the server's.
  [{ expires_at: '2026-09-30T09:02:00Z' }, 120],
  [{ expires_at: '2026-09-30T09:02:00Z', expires_in_seconds: 90 }, 90],
])('a quote with %j holds for %i seconds', (json, seconds) => {
  expect(Quote.fromJson({ total: { formatted: '1' }, ...json }).expiresAt.getTime() - now).toBe(seconds * 1000)
})
