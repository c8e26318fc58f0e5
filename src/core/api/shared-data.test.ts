import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from './event-bus.ts'
import { testContainer } from './fake-server.ts'
import { appEventBusProvider } from './providers.ts'
import { sharedDataProvider } from './shared-data.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('who comes back sees new prices after a while, and at once what had failed', async () => {
  const load = vi.fn(async () => '100').mockRejectedValueOnce(new Error('offline'))
  const price = sharedDataProvider('price', load)
  const container = testContainer()
  container.cell(price).subscribe(() => void container.read(price))
  container.read(price)
  const comeBackAfter = async (minutes: number) => {
    await vi.advanceTimersByTimeAsync(minutes * 60_000)
    container.read(appEventBusProvider).emit(new ChangeEvent('all'))
    await vi.advanceTimersByTimeAsync(1)
    return load.mock.calls.length
  }
  expect(await comeBackAfter(0)).toBe(2)
  expect(await comeBackAfter(1)).toBe(2)
  expect(await comeBackAfter(5)).toBe(3)
  vi.setSystemTime(Date.now() - 3_600_000)
  expect(await comeBackAfter(0)).toBe(4)
})
