import { afterEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { openSteamHit } from './open-steam-hit.ts'
import { SteamSearchHit } from './steam-search-hit.ts'

toastQueue.subscribe(() => {})
afterEach(() => void vi.restoreAllMocks())

const notFound = refuseWith('NOT_FOUND', 404, { message: 'پیدا نشد.' })
const web = 'https://steam.test/620'

test.each<[object, FakeAnswer, unknown[]]>([
  [{ slug: 'portal-2', app_id: 620 }, notFound, ['/store/steam/games/portal-2?tab=gift']],
  [{ app_id: 620 }, answerWith({ slug: 'portal-2' }), ['/store/steam/games/portal-2?tab=gift']],
  [{ app_id: 620 }, answerWith({}), [undefined, undefined, 'انجام نشد؛ دوباره تلاش کنید.']],
  [{ app_id: 620, web_url: web }, notFound, [undefined, web]],
  [{ app_id: 620 }, notFound, [undefined, undefined, 'پیدا نشد.']],
  [{ app_id: '620', web_url: web }, notFound, [undefined, web]],
  [{}, notFound, [undefined, 'https://varnelo.test/steam']],
])('%j with the answer %j', async (json, answer, [page, site, notice]) => {
  const openOver = vi.spyOn(externalBrowser, 'openOver').mockResolvedValue(true)
  const navigator = { push: vi.fn(), current: { id: 1 } }
  const container = testContainer(new FakeServer().on('POST /games/steam/apps/620', answer))
  await openSteamHit(container, navigator as unknown as Navigator, SteamSearchHit.fromJson({ ...json }), true)
  expect(navigator.push.mock.calls[0]?.[0]).toBe(page)
  expect(openOver.mock.calls[0]?.[0].href).toBe(site)
  expect(toastQueue.current?.message).toBe(notice)
  if (toastQueue.current) toastQueue.remove(toastQueue.current.id)
})
