export interface MarketPurchase {
  readonly offerId: string
  readonly quantity: number
  /** A seller's coupon; never together with an accepted price. */
  readonly coupon?: string
  /** The accepted proposal at whose price to buy. */
  readonly priceOfferId?: string
}

export type MarketOrderBody = ReturnType<typeof marketOrderBody>

/** What is sent of a purchase. */
export function marketOrderBody({ offerId, quantity, coupon = '', priceOfferId }: MarketPurchase) {
  const line = { offer: offerId, quantity, ...(priceOfferId && { price_offer: priceOfferId }) }
  return { lines: [line], ...(coupon.trim() && { coupons: [coupon.trim()] }) }
}
