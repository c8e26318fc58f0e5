import {
  hasLabel,
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'
import { MarketStatus } from './market-status.ts'
import { ReportReason } from './report-reason.ts'

/** An order at one store, as its buyer and its seller see it. What may be done with it the server says. */
export type MarketOrder = ReturnType<typeof MarketOrder.fromJson>

export const MarketOrder = {
  fromJson(json: JsonMap) {
    const seller = readMapField(json, 'seller')
    const notice = readMapField(json, 'withheld_notice')
    const dispute = readMapField(json, 'open_dispute')
    return {
      id: readStringField(json, 'id'),
      /** The order of the shop under which this one is paid. */
      checkoutId: readStringOrNull(json, 'checkout'),
      status: MarketStatus.parse(json.status),
      payment: readStringField(json, 'payment'),
      fulfillment: readStringField(json, 'fulfillment'),
      sellerSlug: readStringOrNull(seller, 'slug'),
      sellerName: readLtrStringOrNull(seller, 'name'),
      total: moneyFromTomanJson(json.total),
      refunded: moneyFromTomanJson(json.refunded),
      /** The seller's share. */
      sellerNet: moneyFromTomanJson(json.seller_net),
      createdAt: readStringOrNull(json, 'created_at'),
      paidAt: readStringOrNull(json, 'paid_at'),
      /** Until then the seller has to deliver by hand. */
      manualDeadlineAt: readStringOrNull(json, 'manual_deadline_at'),
      /** Until then the buyer can report a problem; afterwards the seller is paid. */
      inspectionEndsAt: readStringOrNull(json, 'inspection_ends_at'),
      title: readLtrStringOrNull(json, 'title'),
      items: readMapList(json, 'items').map(MarketOrderItem.fromJson),
      events: readMapList(json, 'events').map(MarketOrderEvent.fromJson),
      /** What was delivered may not be shown. */
      withheld: readBoolField(json, 'withheld'),
      withheldTitle: readLtrStringOrNull(notice, 'title'),
      withheldBody: readLtrStringOrNull(notice, 'body'),
      /** Paid, and waiting for a security review. */
      held: readBoolField(json, 'held'),
      canReview: readBoolField(json, 'can_review'),
      canDeliver: readBoolField(json, 'can_deliver'),
      canConfirm: readBoolField(json, 'can_confirm'),
      canDispute: readBoolField(json, 'can_dispute'),
      openDisputeId: readStringOrNull(dispute, 'id'),
      openDisputeLabel: readLtrStringOrNull(dispute, 'label'),
      disputeReasons: readMapList(json, 'dispute_reasons').map(ReportReason.fromJson).filter(hasLabel),
    }
  },
}

export type MarketOrderItem = ReturnType<typeof MarketOrderItem.fromJson>

export const MarketOrderItem = {
  fromJson: (json: JsonMap) => ({
    title: readLtrStringField(json, 'title'),
    image: readStringOrNull(json, 'image'),
    quantity: readIntField(json, 'quantity'),
    unitPrice: moneyFromTomanJson(json.unit_price),
    total: moneyFromTomanJson(json.total),
    /** "instant" or "manual". */
    delivery: readStringField(json, 'delivery', 'instant'),
    terms: readLtrStringOrNull(json, 'terms'),
    units: readMapList(json, 'units').map(MarketOrderUnit.fromJson),
  }),
}

export type MarketOrderUnit = ReturnType<typeof MarketOrderUnit.fromJson>

export const MarketOrderUnit = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** Its number within the item. */
    index: readIntField(json, 'index'),
    status: readStringField(json, 'status'),
    /** Its code can be asked for. */
    revealable: readBoolField(json, 'revealable'),
  }),
}

export type MarketOrderEvent = ReturnType<typeof MarketOrderEvent.fromJson>

export const MarketOrderEvent = {
  fromJson: (json: JsonMap) => ({ label: readLtrStringField(json, 'label'), at: readStringOrNull(json, 'at') }),
}
