import { clamp } from '#core/clamp.ts'
import type { MarketOffer } from '../records/market-offer.ts'

type Limits = Pick<MarketOffer, 'minQuantity' | 'maxQuantity' | 'available'>

/** How many of an offer one may buy. With less in stock than the least there is no quantity to buy. */
export function purchaseQuantity({ minQuantity, maxQuantity, available }: Limits) {
  const min = Math.max(minQuantity, 1)
  const allowed = Math.max(maxQuantity, min)
  const max = available > 0 ? Math.min(allowed, available) : allowed
  return { min, max, first: clamp(min, 1, max) }
}
