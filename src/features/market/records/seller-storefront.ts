/*
 * Builds a store's page from its seller, products and reviews. The seller is read through
 * `requireMap`. Each entry of `offers` is reduced to its `product`, so nothing else that the entry
 * holds reaches the record.
 */
import { type JsonMap, readMapField, readMapList } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { MarketProduct } from './market-product.ts'
import { MarketReview } from './market-review.ts'
import { SellerSummary } from './seller-summary.ts'

/** A store with what it sells and what its buyers say. */
export type SellerStorefront = ReturnType<typeof SellerStorefront.fromJson>

export const SellerStorefront = {
  fromJson: (json: JsonMap) => ({
    seller: SellerSummary.fromJson(requireMap(json, 'seller')),
    products: readMapList(json, 'offers').map((offer) => MarketProduct.fromJson(readMapField(offer, 'product'))),
    reviews: readMapList(json, 'reviews').map(MarketReview.fromJson),
  }),
}
