import { expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider, authStateProvider } from '#core/api/providers.ts'
import type { AsyncValue } from '#core/state/container.ts'
import { userDataProvider } from './user-data.ts'

test('the next user sees nothing of the last one, and one sign-in loads once', async () => {
  const answers: ((name: string) => void)[] = []
  const load = vi.fn(() => new Promise<string>((resolve) => answers.push(resolve)))
  const nameProvider = userDataProvider('name', (ref) => {
    ref.watch(authStateProvider)
    return load()
  })
  const container = testContainer()
  await vi.waitFor(() => expect(container.read(authStateProvider)).toBe('signedOut'))
  const seen: (AsyncValue<string> | undefined)[] = []
  // Reads at once, as a view does.
  container.cell(nameProvider).subscribe(() => seen.push(container.read(nameProvider)))
  container.read(nameProvider)
  answers[0]!('Ali')
  await Promise.resolve()
  container.invalidate(nameProvider)
  expect(seen.at(-1)).toEqual({ loading: true, value: 'Ali' })

  await container.read(authStateProvider.notifier).markSignedIn()
  expect(seen.at(-1)).toEqual({ loading: true, value: undefined })
  expect(load).toHaveBeenCalledTimes(3)
  answers[1]!('Ali again')
  await Promise.resolve()
  expect(container.read(nameProvider).value).toBeUndefined()
  answers[2]!('Sara')
  await vi.waitFor(() => expect(container.read(nameProvider)).toEqual({ loading: false, value: 'Sara' }))
})

test('data loads again on changes of its own subject only', async () => {
  const load = vi.fn(async () => 'sale')
  const saleProvider = userDataProvider('sale', load, { reloadOn: ['sale'], subjectId: '7' })
  const container = testContainer()
  container.listen(saleProvider, () => {})
  const bus = container.read(appEventBusProvider)
  const loadsAfter = async (event: ChangeEvent) => {
    load.mockClear()
    bus.emit(event)
    await new Promise((resolve) => setTimeout(resolve))
    return load.mock.calls.length
  }
  expect(await loadsAfter(new ChangeEvent('sale', '8'))).toBe(0)
  expect(await loadsAfter(new ChangeEvent('order', '7'))).toBe(0)
  expect(await loadsAfter(new ChangeEvent('sale', '7'))).toBe(1)
  expect(await loadsAfter(new ChangeEvent('sale'))).toBe(1)
  expect(await loadsAfter(new ChangeEvent('all'))).toBe(1)
})

test('what another session has left stays only until the new value can be had', async () => {
  vi.useFakeTimers()
  const offline = new ApiException('NETWORK', '')
  const load = vi.fn<() => Promise<string>>().mockResolvedValueOnce('guest’s')
  const formProvider = userDataProvider('form', load, { keepsValue: true })
  const container = testContainer()
  container.listen(formProvider, () => {})
  await vi.advanceTimersByTimeAsync(0)
  load.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline).mockResolvedValue('customer’s')
  await container.read(authStateProvider.notifier).markSignedIn()
  await vi.advanceTimersByTimeAsync(0)
  expect(container.read(formProvider)).toEqual({ loading: false, value: 'guest’s', error: offline })
  await vi.advanceTimersByTimeAsync(10_000)
  expect(container.read(formProvider)).toEqual({ loading: false, value: 'customer’s' })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(load).toHaveBeenCalledTimes(4)
  vi.useRealTimers()
})

test('what is no user’s own loads again with the application’s return only after a while, or when it has failed', async () => {
  vi.useFakeTimers()
  const load = vi
    .fn<() => Promise<string>>()
    .mockRejectedValueOnce(new ApiException('NETWORK', ''))
    .mockResolvedValue('')
  const formProvider = userDataProvider('form', load, { keepsValue: true, reloadOn: ['all'] })
  const container = testContainer()
  container.listen(formProvider, () => {})
  await vi.advanceTimersByTimeAsync(0)
  const loadsAfter = async (minutes: number) => {
    load.mockClear()
    await vi.advanceTimersByTimeAsync(minutes * 60_000)
    container.read(appEventBusProvider).emit(new ChangeEvent('all'))
    await vi.advanceTimersByTimeAsync(0)
    return load.mock.calls.length
  }
  expect([await loadsAfter(0), await loadsAfter(1), await loadsAfter(5), await loadsAfter(1)]).toEqual([1, 0, 1, 0])
  vi.useRealTimers()
})
