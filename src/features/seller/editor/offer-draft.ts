import { type JsonMap, readStringOrNull } from '#core/api/json.ts'
import { changesOf } from '#core/drafts/draft-json.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import type { OfferFieldDefinition } from '../offer-field.ts'
import type { SellerOffer } from '../seller-offer.ts'
import type { CatalogProduct, OfferCategory, OfferFormData } from './offer-form-data.ts'

/** The fields of text, each under the name by which the server knows it. */
export const textKeys = {
  title: 'title',
  faceValue: 'face_value',
  price: 'price_toman',
  etaMinutes: 'manual_eta_minutes',
  minQuantity: 'min_quantity',
  maxQuantity: 'max_quantity',
  description: 'description',
  terms: 'terms',
  refundTerms: 'refund_terms',
  supportDays: 'support_days',
  productExpiresOn: 'product_expires_on',
} as const

export type OfferTexts = Readonly<Record<keyof typeof textKeys, string>>

/** A discount from a quantity on, as it is typed. */
export interface TierDraft {
  readonly minQuantity: string
  readonly percent: string
}

/** What the seller has chosen and typed so far. */
export interface OfferDraft {
  readonly category: OfferCategory | null
  /** The product of the market that the offer is for; none while the seller describes a new one. */
  readonly catalogProduct: CatalogProduct | null
  readonly brandSlug: string | null
  readonly regionCode: string | null
  readonly faceCurrency: string | null
  readonly texts: OfferTexts
  /** Switches are on or off, all others texts. */
  readonly attributes: ReadonlyMap<string, string | boolean>
  readonly deliveryType: string
  readonly tiers: readonly TierDraft[]
}

export const mostTiers = 5

export const emptyTier: TierDraft = { minQuantity: '', percent: '' }

export const newOfferDraft = ({ currencies }: OfferFormData): OfferDraft => ({
  category: null,
  catalogProduct: null,
  brandSlug: null,
  regionCode: null,
  faceCurrency: currencies[0] ?? null,
  texts: {
    title: '',
    faceValue: '',
    price: '',
    etaMinutes: '',
    minQuantity: '1',
    maxQuantity: '1',
    description: '',
    terms: '',
    refundTerms: '',
    supportDays: '',
    productExpiresOn: '',
  },
  attributes: new Map(),
  deliveryType: 'instant',
  tiers: [],
})

/** An offer as it stands: saved untouched, it stays the same. */
export function draftOfOffer({ offer, ...own }: SellerOffer): OfferDraft {
  const text = (value: string | number | null | undefined) => String(value ?? '')
  return {
    // What the offer is for stays as it was published.
    category: null,
    catalogProduct: null,
    brandSlug: null,
    regionCode: null,
    faceCurrency: null,
    texts: {
      title: '',
      faceValue: '',
      price: text(offer.price?.formatted),
      etaMinutes: text(offer.etaMinutes),
      minQuantity: text(offer.minQuantity),
      maxQuantity: text(offer.maxQuantity),
      description: text(own.description),
      // Buyers read these two with marks that keep Latin words in their place.
      terms: withoutDirectionMarks(text(offer.terms)),
      refundTerms: withoutDirectionMarks(text(offer.refundTerms)),
      supportDays: text(offer.supportDays),
      productExpiresOn: text(own.productExpiresOn),
    },
    attributes: new Map(own.offerFields.map((field) => [field.key, storedValue(field, own.attributes)])),
    deliveryType: offer.deliveryType,
    tiers: offer.tiers.slice(0, mostTiers).map(({ minQuantity, discountPercent }) => ({
      minQuantity: text(minQuantity),
      percent: text(discountPercent),
    })),
  }
}

/** What was changed since `before`, over the offer as it stands now: another phone may have changed it, too. */
export function changesOverOffer(offer: SellerOffer, before: OfferDraft, draft: OfferDraft): OfferDraft {
  const now = draftOfOffer(offer)
  return { ...now, ...changesOf(before, draft), texts: { ...now.texts, ...changesOf(before.texts, draft.texts) } }
}

function storedValue({ key, type }: OfferFieldDefinition, attributes: JsonMap): string | boolean {
  if (type !== 'bool') return readStringOrNull(attributes, key) ?? ''
  return [true, 1, '1'].some((on) => attributes[key] === on)
}

/** What has to be said of this offer. A product that the market has already needs no further description. */
export function shownFields(draft: OfferDraft, offer: SellerOffer | null): readonly OfferFieldDefinition[] {
  if (offer) return offer.offerFields
  const { category, catalogProduct } = draft
  return category?.fields.filter(({ scope }) => !catalogProduct || scope === 'offer') ?? []
}

/** The rows that hold anything: only they are sent, and the server counts only them. */
export const filledTierRows = ({ tiers }: OfferDraft): number[] =>
  [...tiers.keys()].filter((row) => tiers[row]!.minQuantity.trim() || tiers[row]!.percent.trim())
