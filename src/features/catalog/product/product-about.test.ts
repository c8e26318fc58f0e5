/*
 * Checks which tabs a product gets and how many bullets each holds. In the third row the blank
 * price note is dropped, so the delivery hours and the estimate make 2 notes.
 */
import { expect, test } from 'vitest'
import { GiftCardProduct } from './gift-card-product.ts'
import { aboutTabs } from './product-about.ts'

test.each<[object, string | null, Record<string, number>]>([
  [{ delivery: { instant: true } }, null, { notes: 1 }],
  [{ delivery: {} }, null, {}],
  [{ delivery: { manual_sla_hours: 6 }, price_note: ' ' }, 'امروز', { notes: 2 }],
  [{ tagline: 'کوتاه', description: 'یک\r\n\n \nدو' }, null, { about: 0, usage: 2 }],
])('%j with the estimate %s has the tabs %j', (json, eta, tabs) => {
  // The copy text function returns its input unchanged, so the counts do not depend on any
  // wording.
  const found = aboutTabs((text) => text, GiftCardProduct.fromJson({ ...json }), eta)
  expect(Object.fromEntries(found.map(({ key, bullets }) => [key, bullets.length]))).toEqual(tabs)
})
