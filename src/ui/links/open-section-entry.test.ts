import { expect, test, vi } from 'vitest'
import type { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { openSectionEntry } from './open-section-entry.ts'

toastQueue.subscribe(() => {})

test.each([
  ['available', '/store', 'replace'],
  ['available', '/store?x=1', 'replace'],
  ['available', '/ai/tools', 'replace'],
  ['available', '/storefront', 'push'],
  ['unavailable', '/wallet', 'push'],
  ['available', null, undefined],
  ['maintenance', '/wallet', undefined],
  ['update_required', '/wallet', undefined],
])('a service that is %s at %s opens by %s', (state, route, way) => {
  const navigator = { push: vi.fn(), replace: vi.fn() }
  openSectionEntry(navigator as unknown as Navigator, { state, route, maintenanceMessage: null })
  expect([navigator.push.mock.calls, navigator.replace.mock.calls]).toEqual(
    way === 'push' ? [[[route]], []] : way === 'replace' ? [[], [[route]]] : [[], []],
  )
  expect(toastQueue.current?.tone).toBe(route && !way ? 'warning' : undefined)
  if (toastQueue.current) toastQueue.remove(toastQueue.current.id)
})
