import { type JsonMap, readIntField, readLtrStringField, readMapField, readStringField } from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'
import { MarketProduct } from '../records/market-product.ts'

/** A product that the user wants to hear of when it is cheaper, or there again. */
export type MarketAlert = ReturnType<typeof MarketAlert.fromJson>

export const MarketAlert = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    /** "price" or "stock". */
    type: readStringField(json, 'type'),
    label: readLtrStringField(json, 'label'),
    product: MarketProduct.fromJson(readMapField(json, 'product')),
    /** The price from which on the user wants to know. */
    target: moneyFromTomanJson(json.target),
  }),
}
