import { expect, test } from 'vitest'
import { MemoryPreferences } from '#platform/preferences.ts'
import { ThemeModeNotifier } from './theme-mode.ts'

test.each([
  [undefined, 'dark'],
  ['light', 'light'],
  ['system', 'system'],
  ['Light', 'dark'],
])('stored as %s it is %s', (stored, mode) => {
  const entries = new Map(stored ? [['vl.theme_mode', stored]] : [])
  expect(new ThemeModeNotifier(new MemoryPreferences(entries)).state).toBe(mode)
})

test('a new mode is in force at once and for the next start', async () => {
  const preferences = new MemoryPreferences()
  const notifier = new ThemeModeNotifier(preferences)
  const stored = notifier.setMode('light')
  expect(notifier.state).toBe('light')
  await stored
  expect(new ThemeModeNotifier(preferences).state).toBe('light')
})
