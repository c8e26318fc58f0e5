/*
 * Builds the record behind a product's page. The product is read through `requireMap`, while the
 * offers use the lenient list reader. The trade flags and the wishlist mark are read from the top
 * level, beside the product.
 */
import { type JsonMap, readBoolField, readMapList } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readTradeRights } from './market-home.ts'
import { MarketOffer } from './market-offer.ts'
import { MarketProduct } from './market-product.ts'

/** A product with everybody's offers, in the server's order. */
export type MarketProductDetail = ReturnType<typeof MarketProductDetail.fromJson>

export const MarketProductDetail = {
  fromJson: (json: JsonMap) => ({
    product: MarketProduct.fromJson(requireMap(json, 'product')),
    offers: readMapList(json, 'offers').map(MarketOffer.fromJson),
    ...readTradeRights(json),
    wishlisted: readBoolField(json, 'wishlisted'),
  }),
}
