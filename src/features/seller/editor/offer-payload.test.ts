/*
 * Checks the way from an offer or a draft to the request and back from the server's errors to the
 * form. One offer goes through draftOfOffer and offerPayload untouched, to show what the round
 * trip keeps, converts or drops. Hand-made drafts then go through checkOffer and offerPayload, and
 * the last test follows errors from the rows that were sent to the rows on screen.
 */
import { expect, test } from 'vitest'
import { SellerOffer } from '../seller-offer.ts'
import { checkOffer } from './check-offer.ts'
import { draftOfOffer, emptyTier, filledTierRows, newOfferDraft, type OfferDraft } from './offer-draft.ts'
import { OfferFormData } from './offer-form-data.ts'
import { errorsByRow, messageWithoutField, offerPayload } from './offer-payload.ts'

const formData = OfferFormData.fromJson({
  currencies: ['USD'],
  categories: [
    {
      slug: 'cards',
      valued: true,
      allowed: true,
      fields: [
        { key: 'form', required: true },
        { key: 'edition', scope: 'product' },
      ],
    },
  ],
})
const [category] = formData.categories

/**
 * Each attribute is a case of its own: a switch stored as `1` is on, one stored as `true` is off,
 * a number becomes text, a choice that is no longer an option stays, and a field without a value
 * is sent as null. `other` has no field and is left out. Seven discounts are two more than are
 * sent.
 */
const offerJson = {
  id: 'ofr1',
  price: { toman: '150,000', irr: '1500000' },
  delivery: { type: 'manual', eta_minutes: 90 },
  quantity: { min: 2, max: 9 },
  tiers: [10, 12.25, 20, 21, 22, 23, 24].map((percent, index) => ({
    min_quantity: index + 3,
    discount_percent: percent,
  })),
  terms: 'فقط برای Google Play آمریکا',
  offer_fields: [
    { key: 'on', type: 'bool' },
    { key: 'text_true', type: 'bool' },
    { key: 'count', type: 'number' },
    { key: 'gone', type: 'select', options: [{ key: 'a' }] },
    { key: 'none' },
  ],
  attributes: { on: '1', text_true: 'true', count: 2.5, gone: 'z', other: 'stays with the server' },
}

test('an offer that nobody touched is sent as it came, but for discounts beyond the fifth', () => {
  const offer = SellerOffer.fromJson(offerJson)
  expect(offerPayload(draftOfOffer(offer), offer)).toEqual({
    attributes: { on: true, text_true: false, count: '2.5', gone: 'z', none: null },
    price_toman: '150,000',
    manual_eta_minutes: 90,
    min_quantity: 2,
    max_quantity: 9,
    tiers: [10, 12.25, 20, 21, 22].map((percent, index) => ({ min_quantity: index + 3, percent })),
    description: null,
    terms: offerJson.terms,
    refund_terms: null,
    support_days: null,
    product_expires_on: null,
  })
})

/**
 * The price is filled in because it is always required; without it each case below would list
 * `price_toman` too.
 */
const draft = (change: Partial<OfferDraft> = {}, texts = {}): OfferDraft => {
  const empty = newOfferDraft(formData)
  return { ...empty, ...change, texts: { ...empty.texts, price: '1,000', ...texts } }
}
const catalogProduct = { id: 'prd1', title: 'کارت', face: null, region: null }
const form = new Map([['form', 'متن']])

// Keys are compared as a list, so the order in which checkOffer reports them counts as well. The
// form data names no longest delivery, so 72 hours apply: 72 × 60 = 4320 minutes, and 4321 is one
// too many. A minimum of 3 over a maximum of 2 is reported at the maximum.
test.each<[string, OfferDraft, string[]]>([
  ['no category', draft(), ['category']],
  ['a new product', draft({ category: category! }), ['title', 'region', 'face_value', 'attributes.form']],
  ['a known product', draft({ category: category!, catalogProduct }), ['attributes.form']],
  ['all there is to say', draft({ category: category!, catalogProduct, attributes: form }), []],
  [
    'numbers that cannot be',
    draft(
      { category: category!, catalogProduct, attributes: form, deliveryType: 'manual' },
      { price: ' ', etaMinutes: '4321', minQuantity: '3', maxQuantity: '2' },
    ),
    ['price_toman', 'manual_eta_minutes', 'max_quantity'],
  ],
])('what is missing: %s', (_, offer, keys) => {
  expect([...checkOffer(offer, formData, null).keys()]).toEqual(keys)
})

// A comma before three digits groups thousands; before a single digit it is a decimal point.
test.each([
  ['50', '50'],
  ['1,000', '1000'],
  ['2,5', '2.5'],
])('the face value "%s" is sent as "%s"', (typed, sent) => {
  expect(offerPayload(draft({ category: category! }, { faceValue: typed }), null).face_value).toBe(sent)
})

test('errors stand in the rows that they are about, and those without a field are told', () => {
  const offer = draft({
    tiers: [emptyTier, { minQuantity: '3', percent: '2/5' }, emptyTier, { minQuantity: '', percent: '9' }],
  })
  // Rows 0 and 2 are blank and not sent, so rows 1 and 3 arrive as 0 and 1. `2/5` is read as 2.5,
  // and the missing quantity goes out as the empty text that was typed, not as null.
  const payload = offerPayload(offer, null)
  expect(payload.tiers).toEqual([
    { min_quantity: 3, percent: 2.5 },
    { min_quantity: '', percent: 9 },
  ])
  const errors = errorsByRow(
    new Map([
      ['tiers.1.min_quantity', 'چند تا؟'],
      ['attributes.gone', 'لازم است'],
    ]),
    filledTierRows(offer),
  )
  // The server's discount 1 is the second one sent, which came from row 3.
  expect(errors.get('tiers.3.min_quantity')).toBe('چند تا؟')
  // This draft has no category and so no attribute fields: nothing on the form could show the
  // error for `gone`. The price has a field, so its message is not repeated.
  expect(messageWithoutField(errors, payload)).toBe('لازم است')
  expect(messageWithoutField(new Map([['price_toman', 'کم است']]), payload)).toBeUndefined()
})
