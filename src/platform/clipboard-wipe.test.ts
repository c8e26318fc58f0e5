import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clipboard } from './clipboard.ts'
import { wipeLater } from './clipboard-wipe.ts'

let content = ''
let hasFocus = true
const page = new EventTarget()
beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('document', { hasFocus: () => hasFocus })
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page))
  vi.spyOn(clipboard, 'read').mockImplementation(async () => content)
  vi.spyOn(clipboard, 'canReadQuietly').mockImplementation(async () => hasFocus)
  vi.spyOn(clipboard, 'write').mockImplementation(async (text) => void (content = text))
  content = 'A1B2'
  wipeLater('\u2066A1B2\u2069')
})
afterEach(() => void vi.unstubAllGlobals())

test('a secret leaves the clipboard after a minute', async () => {
  await vi.advanceTimersByTimeAsync(59_999)
  expect(content).toBe('A1B2')
  await vi.advanceTimersByTimeAsync(1)
  expect(content).toBe('')
})

test('what the user copied meanwhile stays', async () => {
  content = 'a recipe'
  await vi.advanceTimersByTimeAsync(60_000)
  expect(content).toBe('a recipe')
})

test('in the background it waits until the user is back', async () => {
  hasFocus = false
  await vi.advanceTimersByTimeAsync(60_000)
  expect(content).toBe('A1B2')
  hasFocus = true
  page.dispatchEvent(new Event('focus'))
  await vi.advanceTimersByTimeAsync(0)
  expect(content).toBe('')
})
