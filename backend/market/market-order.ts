import type { Customer } from '#backend/core/accounts.ts'
import type { Order } from '#backend/core/orders.ts'
import type { Thread } from '#backend/core/threads.ts'
import type { Offer } from './offer.ts'
import type { PriceOffer } from './price-offers.ts'
import type { Review } from './reviews.ts'
import type { SetAside } from './stock.ts'
import type { Store } from './store.ts'

/**
 * unpaid → held (some goods) → awaiting_delivery → inspection → over, with a stop at "disputed" while a problem is
 * looked into. Nobody paid: "lapsed". All money went back: "refunded".
 */
export type OrderStage =
  'unpaid' | 'lapsed' | 'held' | 'awaiting_delivery' | 'inspection' | 'disputed' | 'over' | 'refunded'

export interface OrderUnit {
  id: string
  /** Its number in the order, from 1. */
  index: number
  status: 'pending' | 'delivered' | 'replaced' | 'refunded' | 'disputed' | 'cancelled'
  /** What the shelf keeps for it until it is delivered. */
  setAside?: SetAside
  /** What the buyer can read. */
  content?: string
}

export interface MarketOrder {
  id: string
  /** What the buyer pays; one finds it among the shop's orders. */
  checkout: Order
  buyer: Customer
  offer: Offer
  /** The offer's terms as the buyer read them: the seller may have changed it since. */
  agreed: Pick<Offer, 'terms' | 'etaMinutes'>
  /** Tomans for one unit, discounts taken off. */
  unitPrice: number
  /** What of it the seller gets. */
  unitNet: number
  stage: OrderStage
  units: OrderUnit[]
  /** Newest last. */
  events: { label: string; at: string }[]
  /** The accepted proposal whose price it has. */
  priceOffer?: PriceOffer
  /** Until then it is held for the security review. */
  reviewUntil?: string
  /** Until then the seller has to deliver by hand. */
  deliverUntil?: string
  /** Until then the buyer can report a problem. */
  inspectUntil?: string
  /** The seller's words to the buyer. */
  note?: string
  /** What was delivered may not be shown for now. */
  isWithheld?: boolean
  dispute?: Dispute
  review?: Review
}

/** What buyers can complain of. Who got a used code gets another one, if the seller has any; the others their money. */
export const disputeReasons = [
  { key: 'invalid_code', label: 'کد کار نمی‌کند' },
  { key: 'used_code', label: 'کد پیش‌تر استفاده شده است' },
  { key: 'not_as_described', label: 'با توضیح فروشنده یکی نیست' },
  { key: 'incomplete', label: 'همهٔ سفارش به دستم نرسید' },
] as const

export interface Dispute {
  id: string
  order: MarketOrder
  reason: (typeof disputeReasons)[number]
  units: OrderUnit[]
  status: 'open' | 'refunded' | 'replaced'
  createdAt: string
  /** Until then the seller has to answer. */
  sellerDeadline: string
  thread: Thread
}

/** Units that neither went back nor were never paid for: what the seller earns on. */
export const soldUnits = ({ units }: MarketOrder) =>
  units.filter(({ status }) => status !== 'refunded' && status !== 'cancelled')

export const pendingUnits = ({ units }: MarketOrder) => units.filter(({ status }) => status === 'pending')

export const refundedAmount = ({ units, unitPrice }: MarketOrder) =>
  units.filter(({ status }) => status === 'refunded').length * unitPrice

export const totalOf = ({ units, unitPrice }: MarketOrder) => units.length * unitPrice

/** What a store gets of a price. */
export const sellerShare = ({ level }: Store, price: number) =>
  price - Math.round((price * level.commissionPercent) / 100)
