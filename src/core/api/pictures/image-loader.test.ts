import { beforeEach, expect, test, vi } from 'vitest'
import { FakeServer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { AppImageLoader } from './image-loader.ts'
import type { StoredPicture } from './picture-store.ts'

const address = 'https://api.test/api/v1/a.webp?signature=secret'
let server: FakeServer
let stored: StoredPicture | null
const write = vi.fn(async () => {})
const report = vi.fn()
const canShow = vi.fn(async () => false)
beforeEach(() => {
  server = new FakeServer().on('GET /a.webp', { status: 200, body: 'picture' })
  stored = null
  vi.clearAllMocks()
})
const newLoader = (shipped = new Map<string, string>()) =>
  new AppImageLoader(server, { read: async () => stored, write }, report, canShow, shipped)
const contentOf = async (shown: string) => (await fetch(shown)).text()

test('views that wait for one picture share its download, and later ones show it at once', async () => {
  const loader = newLoader()
  expect(loader.recall(address)).toBeNull()
  const [first, second] = await Promise.all([loader.fetch(address), loader.fetch(address)])
  expect([second, loader.recall(address), server.requests.length]).toEqual([first, first, 1])
  expect(await contentOf(first)).toBe('picture')
  expect(write).toHaveBeenCalledOnce()
})

test('a fresh copy needs no request, an old one stands in for a failed download', async () => {
  stored = { content: new Blob(['copy']), isFresh: true }
  expect(await contentOf(await newLoader().fetch(address))).toBe('copy')
  expect(server.requests).toHaveLength(0)
  stored = { content: new Blob(['old copy']), isFresh: false }
  expect(await contentOf(await newLoader().fetch(address))).toBe('picture')
  const signInPage = { status: 200, body: '<html>', headers: { 'Content-Type': 'text/html' } }
  for (const answer of [{ status: 404, body: '' }, signInPage]) {
    server.on('GET /a.webp', answer)
    expect(await contentOf(await newLoader().fetch(address))).toBe('old copy')
  }
})

test('a picture that cannot be had is reported once, without the signature in its address', async () => {
  server.on('GET /a.webp', { status: 404, body: '' })
  const loader = newLoader()
  for (const _ of [1, 2]) await expect(loader.fetch(address)).rejects.toThrow('HTTP 404')
  expect(report.mock.calls).toEqual([['image load failed /api/v1/a.webp: HTTP 404']])
})

test('a host that lets no script read its pictures shows them itself', async () => {
  server.on('GET /a.webp', () => Promise.reject(new TransportFailure('NETWORK')))
  canShow.mockResolvedValueOnce(true)
  const loader = newLoader()
  expect(await loader.fetch(address)).toBe(address)
  expect(await loader.fetch('https://api.test/b.webp')).toBe('https://api.test/b.webp')
  expect(server.requests).toHaveLength(1)
})

test('a picture that comes with the application is never downloaded', async () => {
  const loader = newLoader(new Map([[await AppImageLoader.cacheKey(address), '/assets/a.webp']]))
  expect(await loader.fetch(address)).toBe('/assets/a.webp')
  expect(server.requests).toHaveLength(0)
})

test('the eighty-first picture drops the one used longest ago', async () => {
  const loader = newLoader()
  const addresses = Array.from({ length: 81 }, (_, n) => `${address}&n=${n}`)
  for (const each of addresses.slice(0, 80)) await loader.fetch(each)
  loader.recall(addresses[0]!)
  await loader.fetch(addresses[80]!)
  expect(addresses.filter((each) => loader.recall(each) === null)).toEqual([addresses[1]])
})
