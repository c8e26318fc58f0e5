import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AppLifecycle } from '#platform/lifecycle.ts'
import { ApiException } from './api-exception.ts'
import { BackoffPoller } from './poller.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const settings = { initial: 2000, maximum: 10_000, cap: 240_000 }

function startedPoller(check: () => boolean | Promise<boolean>, lifecycle = new AppLifecycle()) {
  const times: number[] = []
  const begin = Date.now()
  const onStop = vi.fn()
  const timed = () => {
    times.push((Date.now() - begin) / 1000)
    return check()
  }
  const poller = new BackoffPoller({ ...settings, check: timed, onStop }, lifecycle)
  poller.begin()
  return { poller, times, onStop, lifecycle }
}

test('checks come ever more slowly, failed ones too, until the cap', async () => {
  const { poller, times, onStop } = startedPoller(() => {
    throw new Error('broken')
  })
  poller.start()
  await vi.advanceTimersByTimeAsync(60 * 60_000)
  expect(times.slice(0, 7)).toEqual([0, 3, 7.5, 14.25, 24.25, 34.25, 44.25])
  expect(times.at(-1)).toBeLessThanOrEqual(250)
  expect(onStop).toHaveBeenCalledOnce()
  expect(vi.getTimerCount()).toBe(0)
})

test('an hour without a connection doesn’t count: what has happened meanwhile is heard of as soon as it is back', async () => {
  let isOffline = true
  const { times, onStop } = startedPoller(() => {
    if (isOffline) throw new ApiException('NETWORK', '')
    return times.length % 2 === 0
  })
  await vi.advanceTimersByTimeAsync(60 * 60_000)
  expect(onStop).not.toHaveBeenCalled()
  isOffline = false
  await vi.advanceTimersByTimeAsync(20_000)
  expect(onStop).toHaveBeenCalledOnce()
})

test('a clock that is set right meanwhile ends nothing', async () => {
  const { times, poller } = startedPoller(() => false)
  vi.setSystemTime(Date.now() + 24 * 3_600_000)
  await vi.advanceTimersByTimeAsync(6000)
  expect(times).toHaveLength(2)
  poller.stop()
})

test('the first check waits unless it is started, and a finished one stops for good', async () => {
  const { poller, times, onStop } = startedPoller(() => times.length === 2)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(times).toEqual([2, 5])
  poller.start()
  poller.stop()
  expect([times.length, onStop.mock.calls.length]).toEqual([2, 1])
})

test('nothing runs in the background, and coming back during a check makes no second chain', async () => {
  const { times, lifecycle, poller } = startedPoller(
    () => new Promise((resolve) => setTimeout(() => resolve(false), 1000)),
  )
  await vi.advanceTimersByTimeAsync(2500)
  lifecycle.change('paused')
  await vi.advanceTimersByTimeAsync(100)
  lifecycle.change('resumed')
  await vi.advanceTimersByTimeAsync(11_000)
  expect(times).toEqual([2, 2.6, 6.6, 12.1])
  lifecycle.change('paused')
  await vi.advanceTimersByTimeAsync(300_000)
  expect(times).toHaveLength(4)
  // Past the cap: one last look.
  lifecycle.change('resumed')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(times).toHaveLength(5)
  poller.stop()
})
