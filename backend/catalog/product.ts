import { costOf } from '#backend/core/amounts.ts'
import type { ProductPictureOptions } from '#backend/pictures/product-picture.ts'

export type ProductType = 'gift_card' | 'subscription' | 'top_up'

export interface Region {
  code: string
  flag: string
  name: string
}

export interface Field {
  key: string
  label: string
  type: string
  placeholder?: string
  help?: string
  /** What the server accepts, and what it says otherwise. */
  accepts: RegExp
  refusal: string
}

export interface Variant {
  id: string
  label: string
  region: Region
  currency: string
  /** Absent where the buyer chooses the amount. */
  amount?: string
  custom?: { min: number; max: number; decimals: number; quick: number[] }
  /** Tomans for one unit of the currency. */
  unitPrice: number
  /** Tomans for the work on one unit, on top of its price. */
  service?: number
  fields?: Field[]
  soldOut?: boolean
}

export interface SellTerms {
  variantId: string
  currency: string
  /** Tomans that the customer gets for one unit. */
  unitPrice: number
  fee: number
  min: number
  max: number
}

export interface Product {
  slug: string
  type: ProductType
  name: string
  nameEn: string
  tagline: string
  summary?: string
  description?: string
  picture: ProductPictureOptions
  badges?: string[]
  /** Hours that a delivery by hand takes; without it goods come at once. */
  hours?: number
  variants: Variant[]
  /** What one unit is called, where the price of one is worth a card of its own. */
  unitLabel?: string
  sell?: SellTerms
  directions?: string[]
  /** Amounts with a ready payment link. */
  quickLinks?: number[]
  companion?: { slug: string; text: string }
}

/** Tomans to pay for an amount, and what they consist of. */
export function priceOf({ unitPrice, service = 0 }: Variant, amount: number) {
  const rounded = (toman: number) => Math.round(toman / 100) * 100
  const atRate = rounded(costOf(amount, unitPrice))
  const serviceTotal = rounded(costOf(amount, service))
  return { atRate, service: serviceTotal, total: atRate + serviceTotal }
}
