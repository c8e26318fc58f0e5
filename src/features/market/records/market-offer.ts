import {
  type JsonMap,
  readDouble,
  readIntField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  tryReadInt,
} from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'
import { SellerSummary } from './seller-summary.ts'

/** A discount from a quantity on. */
const PriceTier = {
  fromJson: (json: JsonMap) => ({
    minQuantity: readIntField(json, 'min_quantity'),
    discountPercent: readDouble(json.discount_percent) ?? 0,
  }),
}

/** One seller's offer of a product, as buyers see it. */
export type MarketOffer = ReturnType<typeof MarketOffer.fromJson>

export const MarketOffer = {
  fromJson(json: JsonMap) {
    const delivery = readMapField(json, 'delivery')
    const quantity = readMapField(json, 'quantity')
    return {
      id: readStringField(json, 'id'),
      seller: SellerSummary.fromJson(readMapField(json, 'seller')),
      /** Of one unit. */
      price: moneyFromTomanJson(json.price),
      /** What one unit cost before. */
      compareAt: moneyFromTomanJson(json.compare_at),
      discountPercent: tryReadInt(json, 'discount_percent'),
      /** "instant", or "manual" when the seller delivers by hand. */
      deliveryType: readStringField(delivery, 'type', 'instant'),
      etaMinutes: tryReadInt(delivery, 'eta_minutes'),
      /** Units in stock. */
      available: readIntField(json, 'available'),
      minQuantity: readIntField(quantity, 'min', 1),
      maxQuantity: readIntField(quantity, 'max', 1),
      tiers: readMapList(json, 'tiers').map(PriceTier.fromJson),
      terms: readLtrStringOrNull(json, 'terms'),
      refundTerms: readLtrStringOrNull(json, 'refund_terms'),
      supportDays: tryReadInt(json, 'support_days'),
    }
  },
}
