/*
 * Checks whether a buyer may have an offer in the wanted quantity, settles the unit price and
 * hands the purchase to market.orders. Each check ends the call by failing, so an order is placed
 * only after all that apply have passed. The price comes either from a price offer agreed on
 * before or from the normal price less a coupon.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import type { Market } from './market.ts'
import type { MarketOrder } from './market-order.ts'
import { type Offer, unitPrice } from './offer.ts'

interface PurchaseRequest {
  offer: string
  quantity: number
  coupon?: string | undefined
  priceOffer?: string | undefined
}

/** Guests may, too, once they have signed in. */
export const canTrade = (customer: Customer | undefined) => !customer || customer.restrictions.length === 0

/** Places an order if the buyer can have it like that. */
export function buy(market: Market, buyer: Customer, request: PurchaseRequest): MarketOrder {
  const { quantity, coupon } = request
  const offer = market.offer(request.offer)
  if (!canTrade(buyer)) fail('RESTRICTED', 403, 'خرید از بازار برای حساب شما بسته است؛ با پشتیبانی تماس بگیرید.')
  if (offer.store.owner === buyer) fail('ACTION_NOT_ALLOWED', 409, 'از فروشگاه خودتان نمی‌توانید خرید کنید.')
  if (!market.canBuy(offer)) fail('PRODUCT_UNAVAILABLE', 409, 'این محصول همین حالا تمام شد یا فروشنده در مرخصی است.')
  if (quantity > offer.stock.left)
    fail('PRODUCT_UNAVAILABLE', 409, `از این محصول فقط ${offer.stock.left} عدد مانده است.`)

  // A price offer goes its own way: the limits on quantity and the coupon below play no part. With
  // 900 agreed on and a normal price now at 880, the buyer pays 880.
  if (request.priceOffer) {
    const priceOffer = market.priceOffers.find(request.priceOffer, (candidate) => candidate.buyer === buyer)
    // Asked before isUsable, so that a buyer who has already ordered is pointed to the orders and
    // not told to negotiate again.
    if (priceOffer.isUsed) fail('PRICE_CHANGED', 409, 'با این قیمت پیش‌تر سفارش داده‌اید؛ آن را در «سفارش‌ها» ببینید.')
    // The agreed price holds for one offer and one exact quantity: agreed on for 3, it cannot buy
    // 2.
    if (!market.priceOffers.isUsable(priceOffer) || priceOffer.offer !== offer || priceOffer.quantity !== quantity)
      fail('PRICE_CHANGED', 409, 'این قیمت دیگر قابل استفاده نیست. دوباره پیشنهاد بدهید.')
    // The seller may have gone down further since.
    const price = Math.min(priceOffer.unitPrice, unitPrice(offer, quantity))
    return market.orders.place(buyer, { offer, quantity, unitPrice: price, priceOffer })
  }
  if (quantity < offer.min || quantity > offer.max)
    refuse('quantity', `از این محصول ${offer.min} تا ${offer.max} عدد می‌توانید بخرید.`)
  return market.orders.place(buyer, {
    offer,
    quantity,
    unitPrice: unitPrice(offer, quantity, percentOf(offer, coupon)),
  })
}

/**
 * No code, or an empty one, means 0 percent, but an unknown code is refused. Input is put in
 * capitals before comparing, so a store's codes must be kept in capitals to be found.
 */
function percentOf({ store }: Offer, code: string | undefined): number {
  if (!code) return 0
  const coupon = store.coupons.find((candidate) => candidate.code === code.toUpperCase())
  return coupon?.percent ?? refuse('coupons', 'این کد تخفیف برای این فروشنده معتبر نیست.')
}
