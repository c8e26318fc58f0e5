import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { appEventBusProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { Container } from '#core/state/container.ts'
import { PagedListController, type PagedResult } from './paged-list-controller.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A list whose pages the test answers one by one, in any order. */
function openList() {
  const container = new Container()
  const asked: {
    page: number
    cursor?: string
    answer: (result: Partial<PagedResult<string>> | Error) => Promise<unknown>
  }[] = []
  const fetchPage = (page: number, cursor?: string) =>
    new Promise<PagedResult<string>>((resolve, reject) => {
      asked.push({
        page,
        cursor,
        answer: (result) => {
          if (result instanceof Error) reject(result)
          else resolve({ items: [`${page}`], hasMore: true, page, ...result })
          return vi.advanceTimersByTimeAsync(1)
        },
      })
    })
  const list = new PagedListController(fetchPage, container, {
    reloadOn: ['order'],
    keyOf: (item) => item.split(',')[0],
  })
  list.open()
  return { list, container, asked, pages: () => asked.map(({ page }) => page) }
}

test('loads page after page, one at a time, until the last', async () => {
  const { list, asked, pages } = openList()
  list.reachEnd()
  expect(pages()).toEqual([1])
  await asked[0]!.answer({})
  list.reachEnd()
  await asked[1]!.answer({ hasMore: false })
  list.reachEnd()
  expect([pages(), list.state.items]).toEqual([
    [1, 2],
    ['1', '2'],
  ])
})

test('a page without items ends the list, whatever the server says', async () => {
  const { list, asked, pages } = openList()
  await asked[0]!.answer({ items: [] })
  list.reachEnd()
  expect([pages(), list.state.hasMore]).toEqual([[1], false])
})

test('a server that gives the same page again and again is asked no more', async () => {
  const { list, asked, pages } = openList()
  for (let page = 0; page < 9; page++) {
    await asked[page]?.answer({ items: ['1', '2'] })
    list.reachEnd()
  }
  expect([pages(), list.state.items, list.state.hasMore]).toEqual([[1, 2, 3, 4], ['1', '2'], false])
})

test('a late page of before a refresh is dropped', async () => {
  const { list, asked, pages } = openList()
  await asked[0]!.answer({})
  list.reachEnd()
  list.refresh()
  expect([pages(), list.state.items]).toEqual([[1, 2, 1], []])
  await asked[2]!.answer({ items: ['new'] })
  await asked[1]!.answer({ items: ['late'] })
  expect([list.state.items, list.state.loading]).toEqual([['new'], false])
})

test('after a failure only the user asks again', async () => {
  const { list, asked, pages } = openList()
  await asked[0]!.answer({})
  list.reachEnd()
  await asked[1]!.answer(new Error('offline'))
  list.reachEnd()
  expect([pages(), list.state.items]).toEqual([[1, 2], ['1']])
  list.loadMore()
  await asked[2]!.answer({})
  expect([pages(), list.state.items, list.state.error]).toEqual([[1, 2, 2], ['1', '2'], undefined])
})

test('starts again, once, when the session or its data changes, and no more once it is closed', async () => {
  const { list, container, asked, pages } = openList()
  await asked[0]!.answer({})
  const sessions = container.read(sessionCounterProvider.notifier)
  sessions.incrementSessionCounter()
  await vi.advanceTimersByTimeAsync(1)
  expect([pages(), list.state.items]).toEqual([[1, 1], []])
  const events = container.read(appEventBusProvider)
  events.emit(new ChangeEvent('order'))
  events.emit(new ChangeEvent('wallet'))
  await vi.advanceTimersByTimeAsync(1)
  expect(pages()).toEqual([1, 1, 1])
  list.close()
  sessions.incrementSessionCounter()
  events.emit(new ChangeEvent('order'))
  await vi.advanceTimersByTimeAsync(1)
  expect(pages()).toEqual([1, 1, 1])
})

test('several changes that are told of at once are one load', async () => {
  const { container, asked, pages } = openList()
  await asked[0]!.answer({})
  for (const id of ['7', null]) container.read(appEventBusProvider).emit(new ChangeEvent('order', id))
  await vi.advanceTimersByTimeAsync(1)
  expect(pages()).toEqual([1, 1])
})

test('what changed elsewhere comes in place of the old pages once all of them are there', async () => {
  const { list, container, asked, pages } = openList()
  await asked[0]!.answer({})
  list.reachEnd()
  await asked[1]!.answer({})
  const change = () => {
    container.read(appEventBusProvider).emit(new ChangeEvent('order'))
    return vi.advanceTimersByTimeAsync(1)
  }
  await change()
  await asked[2]!.answer({ items: ['new 1'] })
  list.reachEnd()
  expect([pages(), list.state.items]).toEqual([
    [1, 2, 1, 2],
    ['1', '2'],
  ])
  await asked[3]!.answer(new Error('offline'))
  expect(list.state).toMatchObject({ items: ['1', '2'], error: undefined })

  await change()
  await asked[4]!.answer({ items: ['new 1'] })
  await asked[5]!.answer({ items: ['new 2'] })
  list.reachEnd()
  expect([pages().at(-1), list.state.items]).toEqual([3, ['new 1', 'new 2']])
})

test('a list by cursor asks with the last one and ends without', async () => {
  const { list, asked } = openList()
  await asked[0]!.answer({ cursor: 'a' })
  list.reachEnd()
  await asked[1]!.answer({ cursor: null })
  list.reachEnd()
  expect([asked.map(({ cursor }) => cursor), list.state.hasMore]).toEqual([[undefined, 'a'], false])
})

test('a list that goes on after its last item never names one that has been deleted', async () => {
  const { list, asked } = openList()
  await asked[0]!.answer({ items: ['a', 'b', 'c'], cursor: 'c' })
  list.remove('b')
  list.remove('c')
  list.reachEnd()
  expect(asked.at(-1)?.cursor).toBe('a')
})

test('an item that slipped onto the next page shows once; a newer version takes its place', async () => {
  const { list, container, asked } = openList()
  await asked[0]!.answer({ items: ['a', 'b'] })
  list.reachEnd()
  list.replace('b, read')
  await asked[1]!.answer({ items: ['b', 'c'], hasMore: false })
  expect(list.state.items).toEqual(['a', 'b, read', 'c'])

  container.read(appEventBusProvider).emit(new ChangeEvent('order'))
  await vi.advanceTimersByTimeAsync(1)
  list.replace('a, read')
  await asked[2]!.answer({ items: ['a', 'b'], hasMore: false })
  expect(list.state.items).toEqual(['a, read', 'b, read', 'c'])
  await asked[3]!.answer({ items: ['a, read again'], hasMore: false })
  expect(list.state.items).toEqual(['a, read again'])
})
