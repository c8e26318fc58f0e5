import { expect, test, vi } from 'vitest'
import { openPreferences } from './preferences.ts'

test('what a full disk has no room for is in force until the next start', async () => {
  const storage: Record<string, unknown> = { 'vl.draft': 'old' }
  const setItem = () => {
    throw new DOMException('full', 'QuotaExceededError')
  }
  Object.defineProperties(storage, {
    getItem: { value: (key: string) => storage[key] ?? null },
    removeItem: { value: (key: string) => delete storage[key] },
    setItem: { value: setItem },
  })
  vi.stubGlobal('localStorage', storage)
  const preferences = await openPreferences()
  vi.unstubAllGlobals()
  await preferences.set('vl.draft', 'new')
  expect([preferences.get('vl.draft'), preferences.keys()]).toEqual(['new', ['vl.draft']])
  await preferences.remove('vl.draft')
  expect([preferences.get('vl.draft'), preferences.keys()]).toEqual([null, []])
})
