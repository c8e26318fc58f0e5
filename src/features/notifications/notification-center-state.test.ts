import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { PagedListController } from '#ui/lists/paged-list-controller.ts'
import { NotificationCenterState } from './notification-center-state.ts'
import { NotificationItem } from './notification-item.ts'

const siteUrl = 'https://varnelo.test'

test.each([
  ['/store/playstation', `${siteUrl}/playstation/ps5`, '/store/playstation?platform=PS5'],
  ['/wallet', `${siteUrl}/playstation/ps5`, '/wallet'],
  ['/store/play', `${siteUrl}/playstation/ps5`, '/store/play'],
  ['', `${siteUrl}/playstation/ps5`, ''],
])('the route %s with the address %s leads to %s', (route, url, expected) => {
  expect(NotificationItem.fromJson({ action: { route, url } }, siteUrl).route).toBe(expected)
})

test('what was read stays read however late answers come, and others hear of it once the server knows', async () => {
  const items = ['a', 'b'].map((id) => ({ id, read: false }))
  let endMark = () => {}
  const server = new FakeServer()
    .on('GET /notifications', answerWith({ notifications: items }, { unread_count: 7 }))
    .on('POST /notifications/a/read', async () => {
      await new Promise<void>((resolve) => {
        endMark = resolve
      })
      return answerWith({})
    })
  const container = testContainer(server)
  const changes: string[] = []
  container.read(appEventBusProvider).listen(({ scope }) => changes.push(scope))
  const center = new NotificationCenterState(container)
  center.open()
  const [first] = (await center.fetchPage(1)).items

  expect(center.noteOpened(first!).read).toBe(true)
  expect(center.state.unreadCount).toBe(6)
  expect((await center.fetchPage(1)).items.map(({ read }) => read)).toEqual([true, false])
  expect(center.state.unreadCount).toBe(6)

  center.close()
  await vi.waitFor(() => expect(server.received('POST /notifications/a/read')).toHaveLength(1))
  await new Promise((resolve) => setTimeout(resolve))
  expect(changes).toEqual([])
  endMark()
  await vi.waitFor(() => expect(changes).toEqual(['notifications']))
})

test('whoever reads some of the unread ones and scrolls on misses none of the others', async () => {
  const news = Array.from({ length: 12 }, (_, index) => ({ id: `${index}`, read: false }))
  const server = new FakeServer().on('GET /notifications', ({ url }) => {
    const unread = news.filter(({ read }) => !read)
    const end = Number(url.searchParams.get('page')) * 4
    const meta = { unread_count: unread.length, has_more: end < unread.length }
    return answerWith({ notifications: unread.slice(end - 4, end) }, meta)
  })
  for (const item of news) {
    server.on(`POST /notifications/${item.id}/read`, () => {
      item.read = true
      return answerWith({})
    })
  }
  const container = testContainer(server)
  const center = new NotificationCenterState(container)
  center.open()
  center.choose('unread')
  const list = new PagedListController((page) => center.fetchPage(page), container)
  list.open()
  await vi.waitFor(() => expect(list.state.items).toHaveLength(4))
  await list.loadMore()
  for (const item of list.state.items.slice(0, 6)) list.replace(center.noteOpened(item))
  await vi.waitFor(() => expect(news.filter(({ read }) => read)).toHaveLength(6))
  await list.loadMore()
  expect(list.state.items.map(({ id }) => id)).toEqual(news.map(({ id }) => id))
  expect(center.state.unreadCount).toBe(6)
})

test.each([
  [3, ['notifications'], 0],
  [0, [], 1],
])('"all read" without an answer, with %i unread ones left', async (left, told, done) => {
  const server = new FakeServer()
    .on('POST /notifications/read-all', refuseWith('SERVER_ERROR', 500))
    .on('GET /notifications', answerWith({}, { unread_count: left }))
  const container = testContainer(server)
  const changes: string[] = []
  container.read(appEventBusProvider).listen(({ scope }) => changes.push(scope))
  const center = new NotificationCenterState(container)
  center.open()
  const onDone = vi.fn(async () => {})
  await center.markAllRead(onDone)
  expect(changes).toEqual(told)
  expect(onDone).toHaveBeenCalledTimes(done)
})
