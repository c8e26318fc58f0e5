import { type JsonMap, looseIntOrNull, readDouble } from '#core/api/json.ts'
import { normalizeAmount } from '#ui/format/digits.ts'
import type { SellerOffer } from '../seller-offer.ts'
import type { OfferErrors } from './check-offer.ts'
import { filledTierRows, type OfferDraft, shownFields } from './offer-draft.ts'

const textOrNull = (text: string) => text.trim() || null

/** What is sent of a draft. An offer that exists keeps its product, category and way of delivery. */
export function offerPayload(draft: OfferDraft, offer: SellerOffer | null): JsonMap {
  const { texts, attributes, tiers, deliveryType } = draft
  return {
    ...(!offer && subjectPayload(draft)),
    attributes: Object.fromEntries(
      shownFields(draft, offer).map(({ key, type }) => {
        const value = attributes.get(key) ?? ''
        if (type === 'bool') return [key, value === true]
        return [key, textOrNull(type === 'number' ? normalizeAmount(String(value)) : String(value))]
      }),
    ),
    price_toman: texts.price.trim(),
    manual_eta_minutes: deliveryType === 'manual' ? looseIntOrNull(texts.etaMinutes) : null,
    min_quantity: looseIntOrNull(texts.minQuantity),
    max_quantity: looseIntOrNull(texts.maxQuantity),
    tiers: filledTierRows(draft).map((row) => {
      const { minQuantity } = tiers[row]!
      const percent = normalizeAmount(tiers[row]!.percent)
      return { min_quantity: looseIntOrNull(minQuantity) ?? minQuantity, percent: readDouble(percent) ?? percent }
    }),
    description: textOrNull(texts.description),
    terms: textOrNull(texts.terms),
    refund_terms: textOrNull(texts.refundTerms),
    support_days: looseIntOrNull(texts.supportDays),
    product_expires_on: textOrNull(texts.productExpiresOn),
  }
}

/** What an offer is for and how it reaches the buyer: that stays as it was published. */
export const subjectPayload = (draft: OfferDraft): JsonMap => ({
  ...productPayload(draft),
  delivery_type: draft.deliveryType,
})

function productPayload({ category, catalogProduct, brandSlug, regionCode, faceCurrency, texts }: OfferDraft): JsonMap {
  if (catalogProduct) return { product: catalogProduct.id }
  return {
    category: category?.slug,
    brand: brandSlug,
    title: texts.title.trim(),
    ...(category?.valued && {
      region: regionCode,
      face_value: normalizeAmount(texts.faceValue),
      face_currency: faceCurrency,
    }),
  }
}

/** The server counts the discounts that it got; the errors belong to the rows that they came from. */
export const errorsByRow = (errors: OfferErrors, sentRows: readonly number[]): OfferErrors =>
  new Map(
    [...errors].map(([key, message]) => [
      key.replace(/^tiers\.(\d+)/, (_, sent: string) => `tiers.${sentRows[Number(sent)] ?? sent}`),
      message,
    ]),
  )

/** The first message that no field of the form shows. */
export function messageWithoutField(errors: OfferErrors, payload: JsonMap): string | undefined {
  const hasField = (key: string) => {
    const [name = '', part = ''] = key.split('.')
    if (name === 'attributes' && part) return Object.hasOwn(payload.attributes as JsonMap, part)
    return name !== 'delivery_type' && Object.hasOwn(payload, name)
  }
  return [...errors].find(([key]) => !hasField(key))?.[1]
}
