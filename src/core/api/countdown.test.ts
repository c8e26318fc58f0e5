import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { remainingSeconds, startCountdown } from './countdown.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a countdown goes by the clock and ends once, also when it ended before', async () => {
  const cooldown = { until: new Date(Date.now() + 2400) }
  expect(remainingSeconds(cooldown)).toBe(3)
  const seen: number[] = []
  startCountdown(cooldown, (seconds) => seen.push(seconds))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(seen).toEqual([2, 1, 0])
  startCountdown(cooldown, (seconds) => seen.push(seconds))
  await vi.advanceTimersByTimeAsync(60_000)
  expect([remainingSeconds(cooldown), seen]).toEqual([0, [2, 1, 0, 0]])
})
