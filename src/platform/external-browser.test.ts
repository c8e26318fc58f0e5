import { beforeEach, expect, test, vi } from 'vitest'
import { externalBrowser, isOpenableSourceUrl, openExternalUrl, openInAppBrowser } from './external-browser.ts'

const outside = vi.spyOn(externalBrowser, 'openOutside').mockResolvedValue(true)
const over = vi.spyOn(externalBrowser, 'openOver').mockResolvedValue(true)
beforeEach(() => void vi.clearAllMocks())

test.each([
  ['https://shop.test/a', true, true],
  ['\u2066https://shop.test/a\u2069 ', true, true],
  ['mailto:help@shop.test', true, false],
  ['market://details?id=x', true, false],
  ['java\nscript:alert(1)', false, false],
  [' JavaScript:alert(1)', false, false],
  ['data:text/html,x', false, false],
  ['blob:https://shop.test/1', false, false],
  ['file:///etc/hosts', false, false],
  ['content://contacts', false, false],
  ['about:blank', false, false],
  ['intent://x#Intent;component=com.bank/.Transfer;end', false, false],
  ['android-app://com.bank', false, false],
  ['shop.test/a', false, false],
])('%j opens outside: %s, over the application: %s', async (address, opensOutside, opensOver) => {
  expect([await openExternalUrl(address), await openInAppBrowser(address)]).toEqual([opensOutside, opensOver])
  expect([outside.mock.calls.length, over.mock.calls.length]).toEqual([Number(opensOutside), Number(opensOver)])
})

test('a source opens only as a web page with a host', () => {
  const addresses = ['https://a.test/x', 'http://a.test', 'ftp://a.test', 'https:///x', 'https://', 'a.test', null]
  expect(addresses.map(isOpenableSourceUrl)).toEqual([true, true, false, false, false, false, false])
})
