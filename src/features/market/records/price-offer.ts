import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'
import { MarketProduct } from './market-product.ts'
import { MarketStatus } from './market-status.ts'

/** A lower price that a buyer has proposed, as both sides see it. */
export type PriceOffer = ReturnType<typeof PriceOffer.fromJson>

export const PriceOffer = {
  fromJson(json: JsonMap) {
    const product = readMapOrNull(json, 'product')
    const seller = readMapOrNull(json, 'seller')
    return {
      id: readStringField(json, 'id'),
      status: MarketStatus.parse(json.status),
      quantity: readIntField(json, 'quantity', 1),
      /** What the buyer proposes for one unit. */
      unitPrice: moneyFromTomanJson(json.unit_price),
      total: moneyFromTomanJson(json.total),
      /** What one unit cost then. */
      listPrice: moneyFromTomanJson(json.list_price),
      offerId: readStringOrNull(json, 'offer'),
      product: product && MarketProduct.fromJson(product),
      sellerName: seller && readLtrStringField(seller, 'name'),
      message: readLtrStringOrNull(json, 'message'),
      /** Until then the seller may answer. */
      expiresAt: readStringOrNull(json, 'expires_at'),
      /** Until then the accepted price holds. */
      acceptedUntil: readStringOrNull(json, 'accepted_until'),
      at: readStringOrNull(json, 'at'),
      /** The buyer can buy at this price now. */
      usable: readBoolField(json, 'usable'),
      cancellable: readBoolField(json, 'cancellable'),
      /** The seller can accept or refuse. */
      canDecide: readBoolField(json, 'can_decide'),
    }
  },
}
