import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { appLifecycle } from '#platform/lifecycle.ts'
import { ApiException } from './api-exception.ts'
import { followRecord } from './follow-record.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  appLifecycle.change('resumed')
  vi.useRealTimers()
})

test('following goes on after a failed read, rests in the background, and ends when the thing is gone', async () => {
  const answers = ['queued', new ApiException('SERVER_ERROR', ''), 'working', new ApiException('NOT_FOUND', 'gone')]
  const start = Date.now()
  const at: number[] = []
  const read = async () => {
    at.push(Date.now() - start)
    const answer = answers.shift()!
    if (typeof answer !== 'string') throw answer
    return answer
  }
  const seen: string[] = []
  const all = (async () => {
    const options = { isActive: () => true, wait: () => 2000, signal: new AbortController().signal }
    for await (const item of followRecord(read, options)) seen.push(item)
  })()
  const ended = expect(all).rejects.toThrow('gone')
  await vi.advanceTimersByTimeAsync(6500)
  appLifecycle.change('paused')
  await vi.advanceTimersByTimeAsync(60_000)
  appLifecycle.change('resumed')
  await ended
  expect([at, seen]).toEqual([
    [2000, 4000, 6000, 66_500],
    ['queued', 'working'],
  ])
})

test('what is missing in every answer is not read for ever', async () => {
  const read = vi.fn(() => Promise.reject(new ApiException('UNKNOWN', 'nothing in it')))
  const options = { isActive: () => true, wait: () => 2000, signal: new AbortController().signal }
  const ended = expect(followRecord(read, options).next()).rejects.toThrow('nothing in it')
  await vi.advanceTimersByTimeAsync(60_000)
  await ended
  expect(read).toHaveBeenCalledTimes(10)
})

test('its signal ends it at once, also in the background, and no timer is left', async () => {
  const stop = new AbortController()
  const read = vi.fn(async () => 'queued')
  const items = followRecord(read, { isActive: () => true, wait: () => 2000, signal: stop.signal })
  appLifecycle.change('paused')
  const next = items.next()
  stop.abort()
  expect(await next).toEqual({ done: true, value: undefined })
  expect([read.mock.calls.length, vi.getTimerCount()]).toEqual([0, 0])
})
