import type { Json } from '#backend/core/answers.ts'
import {
  disputeReasons,
  type MarketOrder,
  type OrderStage,
  type OrderUnit,
  pendingUnits,
  refundedAmount,
  soldUnits,
  totalOf,
} from './market-order.ts'
import { toman } from './toman.ts'

const stages: Record<OrderStage, [label: string, tone: string]> = {
  unpaid: ['در انتظار پرداخت', 'warning'],
  lapsed: ['پرداخت نشد', 'neutral'],
  held: ['در حال بررسی امنیتی', 'info'],
  awaiting_delivery: ['در انتظار تحویل', 'warning'],
  inspection: ['تحویل شد؛ در مهلت بررسی', 'info'],
  disputed: ['در حال رسیدگی', 'warning'],
  over: ['تکمیل شد', 'success'],
  refunded: ['مبلغ برگشت', 'neutral'],
}

const withheldNotice = {
  title: 'اطلاعات تحویل موقتاً پنهان است',
  body: 'گزارش تازه‌ای دربارهٔ این محصول رسیده است. پس از بررسی کارشناسان، کد دوباره نمایش داده می‌شود.',
}

/** What both sides see. `side` decides what they may do. */
export function marketOrderJson(order: MarketOrder, side: 'buyer' | 'seller'): Json {
  const { id, checkout, offer, stage, dispute } = order
  const isConfirming = checkout.status === 'payment_pending'
  const [label, tone] = isConfirming ? ['در حال بررسی پرداخت', 'info'] : stages[stage]
  const isBuyer = side === 'buyer'
  const canInspect = isBuyer && stage === 'inspection'
  const hasUnits = pendingUnits(order).length > 0
  return {
    id,
    checkout: checkout.id,
    status: { key: stage, label, tone },
    payment: checkout.paidAt ? 'paid' : isConfirming ? 'pending' : stage === 'unpaid' ? 'unpaid' : 'expired',
    fulfillment: !hasUnits && soldUnits(order).length > 0 ? 'delivered' : 'pending',
    seller: { slug: offer.store.slug, name: offer.store.name },
    total: toman(totalOf(order)),
    refunded: toman(refundedAmount(order)),
    seller_net: isBuyer ? null : toman(soldUnits(order).length * order.unitNet),
    created_at: checkout.createdAt,
    paid_at: checkout.paidAt,
    manual_deadline_at: order.deliverUntil ?? null,
    inspection_ends_at: order.inspectUntil ?? null,
    title: offer.product.title,
    items: [itemJson(order)],
    events: order.events,
    withheld: order.isWithheld ?? false,
    withheld_notice: order.isWithheld ? withheldNotice : null,
    held: stage === 'held',
    can_review: isBuyer && (stage === 'over' || stage === 'inspection') && !order.review,
    can_deliver: !isBuyer && stage === 'awaiting_delivery' && hasUnits,
    can_confirm: canInspect && !order.isWithheld,
    can_dispute: canInspect,
    open_dispute: dispute?.status === 'open' ? { id: dispute.id, label: dispute.reason.label } : null,
    dispute_reasons: canInspect ? disputeReasons : [],
  }
}

const itemJson = (order: MarketOrder): Json => ({
  title: order.offer.product.title,
  image: order.offer.product.image,
  quantity: order.units.length,
  unit_price: toman(order.unitPrice),
  total: toman(totalOf(order)),
  delivery: order.offer.delivery,
  terms: order.agreed.terms ?? null,
  units: order.units.map((unit) => ({
    id: unit.id,
    index: unit.index,
    status: unit.status,
    revealable: canReveal(order, unit),
  })),
})

/** Whose money went back, the buyer doesn't see the code any more. */
export const canReveal = ({ isWithheld }: MarketOrder, { content, status }: OrderUnit) =>
  content !== undefined && status !== 'refunded' && !isWithheld
