/*
 * Drives `AppConfigNotifier` with a stub in place of the API client and a cache in memory. Each
 * test sets `answer`, which the stub returns or throws, then opens a notifier and looks at its
 * state. The cache outlives a notifier within a test, so a second `open` stands for the next start
 * of the application. The appearance in force is shared by the whole module and is therefore put
 * back after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { ApiResponse } from '#core/api/api-response.ts'
import type { ApiClient } from '#core/api/client.ts'
import type { JsonMap } from '#core/api/json.ts'
import { JsonCache } from '#core/api/json-cache.ts'
import { currentAppearance, emptyAppearance, setCurrentAppearance } from '#core/theme/appearance.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { AppConfigNotifier } from './app-config-notifier.ts'

let answer: JsonMap | ApiErrorCode | ApiException
let calls: number
let cache: JsonCache

const api = {
  async get() {
    // Counted before the throw, so that failed requests count as well.
    calls++
    if (answer instanceof ApiException) throw answer
    // A bare code stands for the server's own words: `isNamed` keeps it from passing as a foreign
    // answer, so only its category decides whether the copy serves.
    if (typeof answer === 'string') throw new ApiException(answer, 'پیام', { status: 400, isNamed: true })
    return new ApiResponse(answer)
  },
} as unknown as Pick<ApiClient, 'get'>

const good = { links: { terms: 'https://site.example' }, appearance: { version: '5' } }
const settle = () => vi.advanceTimersByTimeAsync(0)

async function open() {
  const notifier = new AppConfigNotifier(api, cache)
  notifier.open()
  await settle()
  return notifier
}

beforeEach(() => {
  vi.useFakeTimers()
  calls = 0
  cache = new JsonCache(new MemoryPreferences())
})

afterEach(() => {
  vi.useRealTimers()
  setCurrentAppearance(emptyAppearance)
})

test('keeps the last good answer and puts its appearance in force', async () => {
  answer = good
  const { state } = await open()
  expect(state.value?.links.get('terms')).toBe('https://site.example')
  expect(currentAppearance().version).toBe('5')
  expect(cache.read('config')).toEqual(good)
})

/**
 * Without `isNamed` the failure counts as somebody else's answer, unless its status is 426 or 503.
 * That is why a guessed 403 is covered while a named 'FORBIDDEN' is not.
 */
const guessed = (kind: ApiErrorCode, status: number) => new ApiException(kind, 'پیام', { status })

// The last column tells whether the stored copy hides the failure. `{ announcements: [{}] }` fails
// for want of an id, with an error that is no `ApiException`, and so is covered too.
test.each<[string, JsonMap | ApiErrorCode | ApiException, boolean]>([
  ['no network', 'NETWORK', true],
  ['a slow network', 'TIMEOUT', true],
  ['a failing server', 'SERVER_ERROR', true],
  ['a session that has ended', 'SESSION_REVOKED', true],
  ['too many refreshes', 'RATE_LIMITED', true],
  ['an unreadable answer', { announcements: [{}] }, true],
  ["another page in the answer's place", guessed('UNKNOWN', 200), true],
  ['a firewall that forbids', guessed('FORBIDDEN', 403), true],
  ['a server that forbids', 'FORBIDDEN', false],
  ['a proxy that says no more than 503', guessed('MAINTENANCE', 503), false],
  ['maintenance of the server', 'MAINTENANCE', false],
  ['a version that is too old', 'UPGRADE_REQUIRED', false],
])('with %s', async (_, failure, isCovered) => {
  // The first start fills the cache; the second notifier meets the failure with that copy at hand.
  answer = good
  await open()
  answer = failure
  const { state } = await open()
  expect(state.error === undefined).toBe(isCovered)
  expect(cache.read('config')).toEqual(good)
})

test('the first start without network is an error; a retry shows it until the answer comes', async () => {
  answer = 'NETWORK'
  const notifier = await open()
  expect(notifier.state).toMatchObject({ loading: false, error: { kind: 'NETWORK' } })
  // Just one state is recorded, because `reload` sets none before its answer has come.
  const states: unknown[] = []
  notifier.subscribe(() => states.push(notifier.state))
  answer = good
  await notifier.reload()
  expect(states).toEqual([{ loading: false, value: expect.objectContaining({ maintenanceActive: false }) }])
})

test('coming back asks again once a minute, and a failure then changes nothing', async () => {
  answer = good
  const notifier = await open()
  // At 59,000 ms the last fetch is still younger than the limit of 60,000; one more second makes
  // them equal, and that already counts as stale.
  await vi.advanceTimersByTimeAsync(59_000)
  await notifier.refreshIfStale()
  expect(calls).toBe(1)
  await vi.advanceTimersByTimeAsync(1_000)
  answer = 'MAINTENANCE'
  const { state } = notifier
  await notifier.refreshIfStale()
  expect(calls).toBe(2)
  // Compares by identity: a failed refresh must not even assign an equal state.
  expect(notifier.state).toBe(state)
})
