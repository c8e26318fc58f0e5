import { asIs, type JsonMap, readMapField, readMapList } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family } from '#core/state/providers.ts'
import { MarketProduct } from '../records/market-product.ts'
import { MarketReview } from '../records/market-review.ts'
import { SellerSummary } from '../records/seller-summary.ts'

/** A store with what it sells and what its buyers say. */
export type SellerStorefront = ReturnType<typeof SellerStorefront.fromJson>

export const SellerStorefront = {
  fromJson: (json: JsonMap) => ({
    seller: SellerSummary.fromJson(readMapField(json, 'seller')),
    products: readMapList(json, 'offers').map((offer) => MarketProduct.fromJson(readMapField(offer, 'product'))),
    reviews: readMapList(json, 'reviews').map(MarketReview.fromJson),
  }),
}

export const sellerStorefrontProvider = family((slug: string) =>
  userDataProvider(
    `sellerStorefront ${slug}`,
    async (ref) => {
      const { data } = await ref.watch(apiClientProvider).get(apiPath`/market/sellers/${slug}`, asIs)
      return SellerStorefront.fromJson(data)
    },
    { reloadOn: ['all'] },
  ),
)
