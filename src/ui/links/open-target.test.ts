import { afterEach, expect, test, vi } from 'vitest'
import type { Navigator } from '#core/navigation/navigator.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { openTarget, type Target } from './open-target.ts'

afterEach(() => void vi.restoreAllMocks())

test.each<[Target, string[]]>([
  [{ route: '/store/vps', url: 'https://else.test/' }, ['push /store/vps']],
  [{ route: '/ai', url: null }, ['replace /ai']],
  [{ route: '', url: 'https://shop.test/vps' }, ['push /store/vps']],
  [{ url: 'https://else.test/page' }, ['browser https://else.test/page']],
  [{ url: 'tel:+98' }, []],
  [{}, []],
])('%j', (target, opened) => {
  const seen: string[] = []
  vi.spyOn(externalBrowser, 'openOver').mockImplementation(async (url) => Boolean(seen.push(`browser ${url}`)))
  const navigator = {
    push: async (path: string) => void seen.push(`push ${path}`),
    replace: (path: string) => void seen.push(`replace ${path}`),
  } as unknown as Navigator
  openTarget(navigator, 'https://shop.test', target)
  expect(seen).toEqual(opened)
})
