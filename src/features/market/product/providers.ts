import { asIs } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { MarketProductDetail } from '../records/market-product-detail.ts'

/** What the server puts first among the offers of a product. */
export type OfferSort = 'price' | 'trust' | 'speed'

/** What the buyer has chosen, as long as the product's page is open. */
export const offerSortProvider = family((slug: string) =>
  provider<OfferSort>(`offerSort ${slug}`, () => 'price', { keep: false }),
)

/** `sort` is how these offers are sorted: after another choice the last ones stay until the new ones have come. */
export const productDetailProvider = family((slug: string) =>
  userDataProvider(
    `marketProduct ${slug}`,
    async (ref) => {
      const sort = ref.watch(offerSortProvider(slug))
      const { data } = await ref
        .watch(apiClientProvider)
        .get(apiPath`/market/products/${slug}`, asIs, { query: { sort } })
      return { ...MarketProductDetail.fromJson(data), sort }
    },
    // Orders take from the stock.
    { reloadOn: ['order'] },
  ),
)
