import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { batch } from './cell.ts'
import { type AsyncValue, Container } from './container.ts'
import { Notifier, notifierProvider } from './notifier.ts'
import { asyncProvider, family, provider } from './providers.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

class Counter extends Notifier<number> {
  closed = 0
  constructor() {
    super(0)
  }
  add(step = 1) {
    this.state += step
  }
  protected override onClose() {
    this.closed++
  }
}
const counterProvider = notifierProvider('counter', () => new Counter())

test('a value follows what it was built from, at once and once for each change', async () => {
  const container = new Container()
  const plusOne = provider('plusOne', (ref) => ref.watch(counterProvider) + 1)
  const double = provider('double', (ref) => ref.watch(counterProvider) * 2)
  const builds = vi.fn()
  const sum = provider('sum', (ref) => {
    builds()
    return ref.watch(plusOne) + ref.watch(double)
  })
  const seen: number[] = []
  container.listen(sum, (value) => seen.push(value))
  const counter = container.read(counterProvider.notifier)
  counter.add()
  expect(container.read(sum)).toBe(4)
  counter.add()
  counter.add()
  await Promise.resolve()
  expect(seen).toEqual([10])
  expect(builds).toHaveBeenCalledTimes(3)
})

test('a listener that reads at once sees several changes as one, never half of them', () => {
  const container = new Container()
  const other = notifierProvider('other', () => new Counter())
  const sum = provider('sum', (ref) => [ref.watch(counterProvider), ref.watch(other)])
  const seen: number[][] = []
  container.cell(sum).subscribe(() => seen.push(container.read(sum)))
  container.read(sum)
  batch(() => {
    container.read(counterProvider.notifier).add()
    container.read(other.notifier).add(2)
  })
  expect(seen).toEqual([[1, 2]])
})

test('a selected part shields from other changes', () => {
  const container = new Container()
  const builds = vi.fn()
  const isLarge = provider('isLarge', (ref) => {
    builds()
    return ref.watch(counterProvider, (count) => count > 1)
  })
  container.listen(isLarge, () => {})
  const counter = container.read(counterProvider.notifier)
  counter.add()
  expect([container.read(isLarge), builds.mock.calls.length]).toEqual([false, 1])
  counter.add()
  expect([container.read(isLarge), builds.mock.calls.length]).toEqual([true, 2])
})

test('a loading value keeps the last one while it loads again and after that fails', async () => {
  const load = vi.fn(async (_id: string) => 'first')
  load.mockResolvedValueOnce('first').mockResolvedValueOnce('second').mockRejectedValueOnce('offline')
  const orderProvider = family((id: string) => asyncProvider('order', () => load(id)))
  const container = new Container()
  const seen: AsyncValue<string>[] = [container.read(orderProvider('7'))]
  container.listen(orderProvider('7'), (value) => seen.push(value))
  await vi.advanceTimersByTimeAsync(1)
  await container.reload(orderProvider('7'))
  await container.reload(orderProvider('7')).catch(() => {})
  await vi.advanceTimersByTimeAsync(1)
  expect(load.mock.calls).toEqual([['7'], ['7'], ['7']])
  expect(seen.map(({ loading, value, error }) => [loading, value, error])).toEqual([
    [true, undefined, undefined],
    [false, 'first', undefined],
    [true, 'first', undefined],
    [false, 'second', undefined],
    [true, 'second', undefined],
    [false, 'second', 'offline'],
  ])
})

test('an unwatched value is dropped, with what it alone had watched, and a late answer is ignored', async () => {
  const cleanup = vi.fn()
  const session = provider('session', (ref) => void ref.onDispose(cleanup), { keep: false })
  let answer = (_: string) => {}
  const load = vi.fn(() => new Promise<string>((resolve) => (answer = resolve)))
  const page = asyncProvider('page', (ref) => {
    ref.watch(session)
    return load()
  })
  const container = new Container()
  const stop = container.listen(page, () => {})
  stop()
  await vi.advanceTimersByTimeAsync(1000)
  answer('late')
  expect(cleanup).toHaveBeenCalledTimes(1)
  expect(container.read(page)).toEqual({ loading: true, value: undefined })
  expect(load).toHaveBeenCalledTimes(2)
})

test('a value learned from a change wins over a load that began before it', async () => {
  let answer = (_: string) => {}
  const ticket = asyncProvider('ticket', () => new Promise<string>((resolve) => (answer = resolve)))
  const container = new Container()
  container.listen(ticket, () => {})
  container.replace(ticket, { loading: false, value: 'with my reply' })
  answer('without it')
  await vi.advanceTimersByTimeAsync(1)
  expect(container.read(ticket).value).toBe('with my reply')
  container.invalidate(ticket)
  expect(container.read(ticket)).toEqual({ loading: true, value: 'with my reply' })
})

test('what start-up supplies has no default', () => {
  const secureStoreProvider = provider<string>('secureStore', () => {
    throw new Error('overridden in bootstrap')
  })
  for (const _ of [1, 2]) expect(() => new Container().read(secureStoreProvider)).toThrow('overridden in bootstrap')
  expect(new Container().override(secureStoreProvider, 'store').read(secureStoreProvider)).toBe('store')
})

test('a notifier ends with its container', () => {
  const container = new Container()
  const counter = container.read(counterProvider.notifier)
  expect([container.read(counterProvider), counter.isOpen]).toEqual([0, true])
  container.dispose()
  expect([counter.closed, counter.isOpen]).toEqual([1, false])
})

test('a value with a time of its own outlives those who watch it, counted from the last of them', async () => {
  const load = vi.fn(async () => 'models')
  const models = asyncProvider('models', load, { keepFor: 60_000 })
  const container = new Container()
  for (const pause of [50_000, 50_000, 60_001]) {
    container.listen(models, () => {})()
    await vi.advanceTimersByTimeAsync(pause)
  }
  expect(load).toHaveBeenCalledTimes(1)
  container.read(models)
  expect(load).toHaveBeenCalledTimes(2)
})
