import type { GamingProductKind } from './gaming-hub.ts'

/** In the order in which the hub shows them. */
export const kindTitles: readonly (readonly [kind: GamingProductKind, title: string])[] = [
  ['gift-cards', 'گیفت کارت‌های گیمینگ'],
  ['top-ups', 'شارژ بازی‌های آنلاین'],
  ['subscriptions', 'اشتراک‌های گیمینگ'],
]
