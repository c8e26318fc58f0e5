import { afterEach, expect, test, vi } from 'vitest'
import type { Navigator } from '#core/navigation/navigator.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { openMessageLink } from './open-message-link.ts'

afterEach(() => void vi.restoreAllMocks())

test.each([
  ['varnelo://orders/A1', true, ['page /orders/A1']],
  ['https://t.me/varnelo', true, ['outside https://t.me/varnelo']],
  ['https://example.com/', true, ['over https://example.com/']],
  ['https://example.com/', false, ['over https://example.com/', 'outside https://example.com/']],
  ['mailto:me@example.com', true, ['outside mailto:me@example.com']],
  ['javascript:alert(1)', true, []],
  ['no address', true, []],
])('%s, in-app browser %s', async (address, isBrowserThere, opened) => {
  const seen: string[] = []
  const record = (how: string, works: boolean) => async (url: URL) => {
    seen.push(`${how} ${url}`)
    return works
  }
  vi.spyOn(externalBrowser, 'openOver').mockImplementation(record('over', isBrowserThere))
  vi.spyOn(externalBrowser, 'openOutside').mockImplementation(record('outside', true))
  const navigator = { push: async (path: string) => void seen.push(`page ${path}`) } as unknown as Navigator
  await openMessageLink(navigator, 'https://varnelo.example', address)
  expect(seen).toEqual(opened)
})
