/*
 * Checks how stories are parsed, which are new, what the phone remembers and when expiry is
 * noticed, all without a server. The clock is faked, so expiry dates and timers move only when a
 * test moves them. The open helper turns raw story objects into a notifier that is already running
 * its expiry timer.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MemoryPreferences } from '#platform/preferences.ts'
import { StoriesNotifier, startIndex, storyRingStateOf } from './stories-notifier.ts'
import { StoriesRepository } from './stories-repository.ts'
import { StoriesFeed, StoryItem, storyRelativeTime } from './story.ts'

const day = 86_400_000

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-12-31T12:00:00Z') }))
afterEach(() => void vi.useRealTimers())

const inDays = (days: number) => new Date(Date.now() + days * day).toISOString()

function open(stories: object[], { preferences = new MemoryPreferences(), meta = {} } = {}) {
  // No client is given, which works as long as nothing here fetches or sends.
  const repository = new StoriesRepository(undefined!, preferences)
  const notifier = new StoriesNotifier(repository, StoriesFeed.fromJson({ stories }, meta))
  notifier.open()
  return notifier
}

// The limits are 1000 and 60,000 ms: 200 is raised, 90,000 is lowered, a number in text is read,
// and a missing one becomes 5000.
test.each([
  [200, 1000],
  [90_000, 60_000],
  ['7000', 7000],
  [undefined, 5000],
])('a picture of %s stays for %i ms', (display_duration, expected) => {
  expect(StoryItem.fromJson({ display_duration }).displayDuration).toBe(expected)
})

test('a video without an address plays as a picture, and a button needs both words and a target', () => {
  expect(StoryItem.fromJson({ type: 'video' }).videoUrl).toBeNull()
  expect(StoryItem.fromJson({ cta: { url: 'https://a.test' } }).cta).toBeNull()
  expect(StoryItem.fromJson({ cta: { url: '', label: 'باز کن' } }).cta).toBeNull()
})

test('the viewer begins with the first new one, the ring rests once all are seen, and the phone remembers', () => {
  const preferences = new MemoryPreferences()
  // 'gone' has no expiry, so it gets the moment of parsing. An active story must expire later than
  // now, so it never counts.
  const stories = ['a', 'b', 'gone'].map((id) => ({ id, expires_at: id === 'gone' ? undefined : inDays(2) }))
  const notifier = open(stories, { preferences })
  const [first, second] = notifier.state.feed.stories
  notifier.markSeen(first!)
  expect([startIndex(notifier.state), storyRingStateOf(notifier.state)]).toEqual([1, 'fresh'])
  notifier.markSeen(second!)
  // With nothing new left the search gives -1, which startIndex lifts to 0.
  expect([startIndex(notifier.state), storyRingStateOf(notifier.state)]).toEqual([0, 'seen'])

  // A second notifier on the same preferences reads back the ids that markSeen wrote.
  expect(storyRingStateOf(open(stories, { preferences }).state)).toBe('seen')
  expect(startIndex(open(stories, { meta: { start_with: 'first' } }).state)).toBe(0)
  // Three days on, both stored expiries of two days have passed.
  vi.setSystemTime(Date.now() + 3 * day)
  expect(new StoriesRepository(undefined!, preferences).readSeen()).toEqual({})
})

test('a story disappears when it expires, and one that lasts a month costs one look a day until then', () => {
  const notifier = open([{ id: 'a', expires_at: inDays(30) }])
  const redraw = vi.fn()
  notifier.subscribe(redraw)
  vi.advanceTimersByTime(29.5 * day)
  // Each wait is capped at a day, so 29.5 days hold 29 updates, one at the end of each full day.
  expect(redraw).toHaveBeenCalledTimes(29)
  vi.advanceTimersByTime(0.5 * day + 500)
  expect(storyRingStateOf(notifier.state)).toBe('none')
  // Without active stories no further timer is set.
  expect(vi.getTimerCount()).toBe(0)
})

// Parts of a minute or hour are cut off, and hours are not turned into days: 25 * 3600 seconds
// stay 25 hours.
test.each([
  [30, 'همین الان'],
  [300, '5 دقیقه پیش'],
  [25 * 3600, '25 ساعت پیش'],
])('%i seconds ago is %s', (seconds, expected) => {
  expect(storyRelativeTime(0, seconds * 1000)).toBe(expected)
})
