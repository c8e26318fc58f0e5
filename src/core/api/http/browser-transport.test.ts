import { afterEach, expect, test, vi } from 'vitest'
import { BrowserTransport } from './browser-transport.ts'

afterEach(() => void vi.unstubAllGlobals())

test('a file that only its owner may have is neither kept by the browser nor taken from there', async () => {
  const fetch = vi.fn(async () => new Response('statement'))
  vi.stubGlobal('fetch', fetch)
  const transport = new BrowserTransport('https://api.test/api/v1')
  const url = transport.resolveUrl('/wallet/statement')
  const { body } = await transport.request({
    method: 'GET',
    url,
    headers: { Authorization: 'Bearer a' },
    answer: 'bytes',
  })
  expect(await body.text()).toBe('statement')
  expect(fetch).toHaveBeenCalledWith(url, expect.objectContaining({ cache: 'no-store' }))
})
