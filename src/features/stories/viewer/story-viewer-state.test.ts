/*
 * Runs StoryViewerState with a fake server and a real Navigator, without drawing anything. The
 * watch helper serves the stories, pushes the viewer's page, opens the viewer and returns what the
 * tests need to play the part of the components. Two kinds of time run apart: tick moves the
 * progress of a story, while the fake timers move expiry and the sending of events.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { imageLoaderProvider } from '#core/api/providers.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { StoryViewerState } from './story-viewer-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  // The lifecycle is one object for all tests here, so a test that paused it must not leave it so
  // for the next.
  appLifecycle.change('resumed')
  vi.useRealTimers()
})

const build = () => null
const routes = [
  { path: '/home', tab: 0, build },
  { path: '/stories', build },
  { path: '/orders/:id', build },
]

/** The expiries are in seconds from now; the pictures stay for two. */
async function watch(expiries: Record<string, number>, firstStory?: string) {
  const stories = Object.entries(expiries).map(([id, seconds]) => ({
    id,
    image_url: `https://a.test/${id}`,
    display_duration: 2000,
    expires_at: new Date(Date.now() + seconds * 1000).toISOString(),
  }))
  const server = new FakeServer().on('GET /stories', answerWith({ stories }))
  // The image loader gives the address straight back, so only show makes the media ready.
  const container = testContainer(server)
    .override(appConfigProvider, {
      loading: false,
      value: { tiles: [{ key: 'stories', state: 'available' }] },
    } as never)
    .override(imageLoaderProvider, { fetch: async (url: string) => url } as never)
  const navigator = new Navigator({ routes, notFound: build, home: '/home' })
  // The page has to be pushed first, because the viewer is given the id of the current page.
  void navigator.push('/stories')
  const viewer = new StoryViewerState(container, { navigator, pageId: navigator.current.id, firstStory })
  viewer.open()
  // Lets the answer and the promises behind it settle without moving the clock.
  await vi.advanceTimersByTimeAsync(0)
  const show = () => viewer.onMediaReady(viewer.state.showing)
  const shown = () => viewer.state.stories[viewer.state.index]?.id
  const events = async () => {
    await vi.advanceTimersByTimeAsync(4000)
    return server.received('POST /stories/events').flatMap(({ body }) => body.events)
  }
  return { viewer, navigator, show, shown, events }
}

test('a story counts as viewed after a while, once, and gives way to the next when its time is over', async () => {
  const { viewer, show, shown, events } = await watch({ a: 60, b: 60 })
  // Time does not count before the media is ready, so even 5000 ms do not end a story of 2000.
  viewer.tick(5000)
  expect(shown()).toBe('a')
  show()
  viewer.tick(1499)
  // On the first story this starts it over. The 1499 ms before it are lost, and 1499 + 1 of 2000
  // give 0.75.
  viewer.previous()
  viewer.tick(1499)
  expect(viewer.tick(1)).toBe(0.75)
  // 1500 + 400 + 100 reach the 2000 ms, and the next story comes.
  viewer.tick(400)
  viewer.tick(100)
  expect(shown()).toBe('b')
  // Starting over brings no second impression, and 'b' has none because its media was never
  // reported ready.
  expect(await events()).toEqual([
    { id: 'a', type: 'impression' },
    { id: 'a', type: 'view' },
  ])
})

test('coming back ends the holding, but not the pause', async () => {
  const { viewer, navigator, show } = await watch({ a: 60 })
  show()
  viewer.togglePause()
  appLifecycle.change('paused')
  appLifecycle.change('resumed')
  // No hold is left, yet tick gives 0 because the pause still stands.
  expect([viewer.state.holds.size, viewer.tick(500)]).toEqual([0, 0])
  viewer.togglePause()
  void navigator.push('/orders/1')
  appLifecycle.change('paused')
  appLifecycle.change('resumed')
  // Resuming does not start a story that lies under another page. Once that page is popped, 500 of
  // 2000 ms give 0.25.
  expect(viewer.tick(500)).toBe(0)
  navigator.pop()
  expect(viewer.tick(500)).toBe(0.25)
})

test('expired stories drop out while one watches, and the last one closes only the viewer', async () => {
  const { viewer, navigator, shown } = await watch({ a: 5, b: 15, c: 10, d: 20 }, 'b')
  expect([shown(), viewer.state.index]).toEqual(['b', 1])
  await vi.advanceTimersByTimeAsync(6000)
  // 'a' expired after 5 seconds. The index moves from 1 to 0 with the story, so 'b' stays on the
  // screen.
  expect([shown(), viewer.state.index]).toEqual(['b', 0])
  await vi.advanceTimersByTimeAsync(10_000)
  // At 16 seconds 'b' and 'c' are over as well, which leaves 'd'.
  expect([shown(), viewer.state.stories.length]).toEqual(['d', 1])
  void navigator.push('/orders/1')
  await vi.advanceTimersByTimeAsync(5000)
  // 'd' ran out at 20 seconds and the viewer closed from under the orders page. Leaving once more
  // must not take that page away.
  viewer.leave()
  expect(navigator.state.pages.map(({ location }) => location)).toEqual(['/orders/1'])
})

test('without any story the viewer closes', async () => {
  const { navigator } = await watch({})
  await vi.advanceTimersByTimeAsync(100)
  expect(navigator.current.location).toBe('/home')
})
