import { expect, test, vi } from 'vitest'
import { openPreferences } from './preferences.ts'

test('a full disk fails nobody who wants to keep something', async () => {
  const setItem = () => {
    throw new DOMException('full', 'QuotaExceededError')
  }
  vi.stubGlobal('localStorage', { setItem })
  const preferences = await openPreferences()
  await expect(preferences.set('vl.theme_mode', 'light')).resolves.toBeUndefined()
  vi.unstubAllGlobals()
})
