import type { Product } from './product.ts'
import type { Stock } from './stock.ts'
import type { Store } from './store.ts'

/** Buyers see the active ones. */
export type OfferStatus = 'pending_review' | 'active' | 'paused' | 'rejected' | 'archived'

export interface Offer {
  id: string
  store: Store
  product: Product
  status: OfferStatus
  /** Tomans for one unit. */
  price: number
  /** What it cost before. */
  compareAt?: number
  /** "instant" with a `CodeStock`, "manual" with a `CountedStock`. */
  delivery: 'instant' | 'manual'
  /** How long the seller takes to deliver by hand. */
  etaMinutes?: number
  stock: Stock
  min: number
  max: number
  /** Discounts from a quantity on. */
  tiers: { minQuantity: number; percent: number }[]
  terms?: string
  refundTerms?: string
  supportDays?: number
  /** The seller's own words on the goods. */
  description?: string
  /** What the category wants to know, by key. */
  attributes?: Record<string, string | boolean | null>
  /** As the solar calendar writes it: "1405/08/01". */
  productExpiresOn?: string
  /** Why the reviewers sent it back. */
  moderationNote?: string
}

/** What one unit costs in an order, in tomans. */
export function unitPrice({ price, tiers }: Offer, quantity: number, couponPercent = 0): number {
  const reached = tiers.filter(({ minQuantity }) => minQuantity <= quantity).map(({ percent }) => percent)
  const tierPercent = Math.max(0, ...reached)
  return Math.round((price * (100 - tierPercent) * (100 - couponPercent)) / 10_000)
}
