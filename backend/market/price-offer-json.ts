import type { Json } from '#backend/core/answers.ts'
import { productJson } from './goods-json.ts'
import type { Market } from './market.ts'
import type { PriceOffer } from './price-offers.ts'
import { toman } from './toman.ts'

const statuses = {
  pending: ['در انتظار پاسخ', 'warning'],
  accepted: ['پذیرفته شد', 'success'],
  ordered: ['در انتظار پرداخت', 'warning'],
  used: ['خریداری شد', 'success'],
  rejected: ['پذیرفته نشد', 'danger'],
  cancelled: ['لغو شد', 'neutral'],
  expired: ['مهلت تمام شد', 'neutral'],
} as const

/** Both sides see the same; `side` decides what they may do. */
export function priceOfferJson(market: Market, priceOffer: PriceOffer, side: 'buyer' | 'seller'): Json {
  const { id, quantity, unitPrice, listPrice, offer, message, at, expiresAt, acceptedUntil } = priceOffer
  const key = statusOf(market, priceOffer)
  const [label, tone] = statuses[key]
  return {
    id,
    status: { key, label, tone },
    quantity,
    unit_price: toman(unitPrice),
    total: toman(unitPrice * quantity),
    list_price: toman(listPrice),
    offer: offer.id,
    product: productJson(market, offer.product),
    seller: { name: offer.store.name },
    message: message ?? null,
    expires_at: expiresAt,
    accepted_until: acceptedUntil ?? null,
    at,
    usable: side === 'buyer' && key === 'accepted',
    cancellable: side === 'buyer' && key === 'pending',
    can_decide: side === 'seller' && key === 'pending',
  }
}

function statusOf({ orders, priceOffers }: Market, priceOffer: PriceOffer): keyof typeof statuses {
  const { status, isUsed } = priceOffer
  const isUnpaid = () => orders.all.some((order) => order.priceOffer === priceOffer && order.stage === 'unpaid')
  if (status === 'accepted' && isUsed) return isUnpaid() ? 'ordered' : 'used'
  if (status === 'accepted') return priceOffers.isUsable(priceOffer) ? 'accepted' : 'expired'
  if (status === 'pending') return priceOffers.canDecide(priceOffer) ? 'pending' : 'expired'
  return status
}
