/*
 * Runs JsonCache on preferences held in memory, through both its plain read and write and its
 * load. The load helper uses a key under the user's prefix, so clearUserCache affects it, and its
 * reader throws when count is no number. Each test starts with an empty store and a new cache,
 * whose user generation is 0.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { MemoryPreferences } from '#platform/preferences.ts'
import { ApiResponse } from './api-response.ts'
import { type JsonMap, readMapList } from './json.ts'
import { JsonCache } from './json-cache.ts'
import { requireInt } from './json-strict.ts'

const minute = 60_000
let preferences: MemoryPreferences
let cache: JsonCache
beforeEach(() => {
  preferences = new MemoryPreferences()
  cache = new JsonCache(preferences)
})
const load = (fetch: () => Promise<JsonMap>) =>
  cache.load('me.home', {
    fetch: async () => new ApiResponse(await fetch()),
    read: ({ data }) => requireInt(data, 'count'),
  })
const offline = async () => {
  throw new Error('offline')
}

test('an entry is given up to its greatest age', async () => {
  vi.useFakeTimers()
  await cache.write('config', { a: 1 })
  vi.advanceTimersByTime(10 * minute)
  expect(cache.read('config', 10 * minute)).toEqual({ a: 1 })
  // The limit itself still counts: 600,000 ms old is accepted, 600,001 is not. Without a greatest
  // age the entry stays readable.
  vi.advanceTimersByTime(1)
  expect([cache.read('config', 10 * minute), cache.read('config')]).toEqual([null, { a: 1 }])
  vi.useRealTimers()
})

// The date matters only when an age is asked for, so "soon" still gives its value to the first
// read and null to the second.
test.each([
  ['no JSON', '{', null],
  ['a list as value', '{"at":"2026-01-01","v":[]}', null],
  ['no date', '{"at":"soon","v":{"a":1}}', { a: 1 }],
])('an entry with %s', (_, text, value) => {
  preferences.entries.set('vl.cache.config', text)
  expect([cache.read('config'), cache.read('config', minute)]).toEqual([value, null])
})

test('a bad answer neither hides nor replaces the last good copy', async () => {
  expect(await load(async () => ({ count: 1 }))).toBe(1)
  // The reader throws before anything is written, so the copy with count 1 stays and is returned
  // here and after the offline call.
  expect(await load(async () => ({ count: 'broken' }))).toBe(1)
  expect(await load(offline)).toBe(1)
  // With the copy gone nothing can stand in, and the reading error itself comes out.
  await cache.clearUserCache()
  await expect(load(async () => ({}))).rejects.toMatchObject({ kind: 'UNKNOWN' })
})

test('an answer without any data does not empty the stored list', async () => {
  const loadList = (fetch: () => Promise<JsonMap>) =>
    cache.load('me.orders', {
      fetch: async () => new ApiResponse(await fetch()),
      read: ({ data }) => readMapList(data, 'orders').length,
    })
  await loadList(async () => ({ orders: [{}, {}] }))
  // This call itself gives 0, but an empty object is not written, so the two orders remain for the
  // offline call.
  await loadList(async () => ({}))
  expect(await loadList(offline)).toBe(2)
})

test('a copy stands in only for the failures it covers', async () => {
  await cache.write('vps.plans', { plans: [{}] })
  const settings = { fetch: offline, read: (answer: ApiResponse<JsonMap>) => readMapList(answer.data, 'plans').length }
  expect(await cache.load('vps.plans', settings)).toBe(1)
  await expect(cache.load('vps.plans', { ...settings, coversFailure: () => false })).rejects.toThrow('offline')
})

test('an answer that comes after the user has left is not kept, nor is the next one’s copy given for it', async () => {
  let answer = (_: JsonMap) => {}
  const loading = load(() => new Promise((resolve) => (answer = resolve)))
  const failing = load(() => new Promise((_, reject) => setTimeout(() => reject(new Error('late')))))
  await cache.clearUserCache()
  answer({ count: 1 })
  await loading
  expect(preferences.keys()).toEqual([])
  // This copy belongs to the next user. The failing load began in generation 0 and now finds 1, so
  // it has to reject instead of returning 2.
  await cache.write('me.home', { count: 2 })
  await expect(failing).rejects.toThrow('late')
})
