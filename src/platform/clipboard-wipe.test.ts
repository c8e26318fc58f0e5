import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clipboard } from './clipboard.ts'
import { wipeLater } from './clipboard-wipe.ts'

let content = ''
let hasFocus = true
let canRead = true
let page: EventTarget
beforeEach(async () => {
  vi.useFakeTimers()
  page = new EventTarget()
  hasFocus = true
  canRead = true
  vi.stubGlobal('document', { hasFocus: () => hasFocus })
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page))
  vi.stubGlobal('navigator', { clipboard: { writeText: async (text: string) => void (content = text) } })
  vi.spyOn(clipboard, 'read').mockImplementation(async () => content)
  vi.spyOn(clipboard, 'canReadQuietly').mockImplementation(async () => hasFocus && canRead)
  await clipboard.write('\u2066A1B2\u2069')
  wipeLater('\u2066A1B2\u2069')
})
afterEach(() => void vi.unstubAllGlobals())

test('a secret leaves the clipboard after a minute', async () => {
  await vi.advanceTimersByTimeAsync(59_999)
  expect(content).toBe('A1B2')
  await vi.advanceTimersByTimeAsync(1)
  expect(content).toBe('')
})

test.each<[string, () => unknown, string]>([
  ['nothing else happened', () => {}, ''],
  ['the application copied something else', () => clipboard.write('a link'), 'a link'],
  ['the user copied something by hand', () => page.dispatchEvent(new Event('copy')), 'A1B2'],
  ['the user was elsewhere', () => page.dispatchEvent(new Event('blur')), 'A1B2'],
])(
  'where the clipboard may not be read and %s, only a secret that surely lies there goes',
  async (_, meanwhile, left) => {
    canRead = false
    await meanwhile()
    await vi.advanceTimersByTimeAsync(60_000)
    expect(content).toBe(left)
  },
)

test('what the user copied elsewhere stays', async () => {
  page.dispatchEvent(new Event('blur'))
  content = 'a recipe'
  await vi.advanceTimersByTimeAsync(60_000)
  expect(content).toBe('a recipe')
})

test('in the background it waits until the user is back', async () => {
  hasFocus = false
  page.dispatchEvent(new Event('blur'))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(content).toBe('A1B2')
  hasFocus = true
  page.dispatchEvent(new Event('focus'))
  await vi.advanceTimersByTimeAsync(0)
  expect(content).toBe('')
})
