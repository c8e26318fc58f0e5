import { asIs } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'

export interface MarketPurchase {
  readonly offerId: string
  readonly quantity: number
  /** A seller's coupon; never together with an accepted price. */
  readonly coupon?: string
  /** The accepted proposal at whose price to buy. */
  readonly priceOfferId?: string
}

/** What `createMarketOrder` sends: `MarketCheckout` hands it to `place`, so that the same purchase keeps its key. */
export function marketOrderBody({ offerId, quantity, coupon = '', priceOfferId }: MarketPurchase) {
  const line = { offer: offerId, quantity, ...(priceOfferId && { price_offer: priceOfferId }) }
  return { lines: [line], ...(coupon.trim() && { coupons: [coupon.trim()] }) }
}

/** Answers the id of the checkout, which is paid on its page among the shop's orders. */
export async function createMarketOrder(
  container: Container,
  body: ReturnType<typeof marketOrderBody>,
  idempotencyKey: string,
): Promise<string> {
  const { data } = await container.read(apiClientProvider).post('/market/orders', asIs, { body, idempotencyKey })
  return String(readMadeRecord(data, 'order').id)
}
