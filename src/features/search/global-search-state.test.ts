import { expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { GlobalSearchState } from './global-search-state.ts'
import { searchRepositoryProvider } from './providers.ts'
import type { SearchResults } from './search-results.ts'

/** Searches that end when the test wants them to. */
function openSearch(firstText = '') {
  const requests: { text: string; signal: AbortSignal; answer: (title: string) => void; fail: () => void }[] = []
  const suggest = (text: string, signal: AbortSignal) =>
    new Promise<SearchResults>((resolve, reject) => {
      const answer = (title: string) => resolve({ groups: [{ title, items: [], more: { route: null, url: null } }] })
      requests.push({ text, signal, answer, fail: () => reject(new Error('lost')) })
    })
  const container = testContainer()
  vi.spyOn(container.read(searchRepositoryProvider), 'suggest').mockImplementation(suggest)
  const search = new GlobalSearchState(container, firstText)
  search.open()
  const settled = () => new Promise((resolve) => setTimeout(resolve))
  const comeBack = () => container.read(appEventBusProvider).emit(new ChangeEvent('all'))
  return { search, requests, comeBack, settled, texts: () => requests.map(({ text }) => text) }
}

test('searches the first text at once, even an empty one, and no text twice in a row', () => {
  const { search, texts } = openSearch()
  void search.runSearch(' اپل ')
  void search.runSearch('اپل  ')
  void search.runSearch('')
  expect(texts()).toEqual(['', 'اپل', ''])
})

test('only the newest search is seen, whatever becomes of those before it', async () => {
  const { search, requests, settled } = openSearch('a')
  void search.runSearch('b')
  void search.runSearch('c')
  expect(requests.map(({ signal }) => signal.aborted)).toEqual([true, true, false])
  requests[2]!.answer('C')
  await settled()
  requests[0]!.answer('A')
  requests[1]!.fail()
  await settled()
  expect(search.state.value?.groups[0]?.title).toBe('C')
  expect(search.state.error).toBeUndefined()
})

test('a failed search is repeated on request, and by itself once the phone is back in the network', async () => {
  const { search, requests, comeBack, settled, texts } = openSearch('a')
  requests[0]!.fail()
  await settled()
  expect(search.state.error).toBeDefined()
  await search.runSearch('a')
  expect(texts()).toEqual(['a'])
  void search.retry()
  expect(texts()).toEqual(['a', 'a'])
  requests[1]!.fail()
  await settled()
  comeBack()
  await settled()
  comeBack()
  await settled()
  expect(texts()).toEqual(['a', 'a', 'a'])
  search.close()
  expect(requests[2]!.signal.aborted).toBe(true)
})
