import type { ApiClient } from '#core/api/client.ts'
import { asIs, hasName, type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import { requireBool, requireData } from '#core/api/json-strict.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { family, provider } from '#core/state/providers.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { MarketCategory, MarketHome } from './records/market-home.ts'
import { MarketProduct } from './records/market-product.ts'
import { MarketProductDetail } from './records/market-product-detail.ts'
import { SellerStorefront } from './records/seller-storefront.ts'
import { tradeNews } from './trade-news.ts'

/** An empty text is no filter. */
export interface SearchFilters {
  readonly q: string
  readonly category: string
  readonly brand: string
  readonly sort: string
  readonly delivery: 'instant' | ''
}

/** What the server puts first among the offers of a product. */
export type OfferSort = 'price' | 'trust' | 'speed'

const productsPerPage = 24

/** The calls for what everybody can look at, products, their offers and stores, and for the market's web site. */
class MarketRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchHome(): Promise<MarketHome> {
    return MarketHome.fromJson(requireData((await this.api.get('/market/home', asIs)).data))
  }

  async fetchCategories(): Promise<MarketCategory[]> {
    const { data } = await this.api.get('/market/categories', asIs)
    return readMapList(data, 'categories').map(MarketCategory.fromJson).filter(hasName)
  }

  async search(filters: SearchFilters, page: number): Promise<PagedResult<MarketProduct>> {
    const query = { ...onlyGiven(filters), page, per_page: productsPerPage }
    const { data, hasMore } = await this.api.get('/market/search', asIs, { query })
    return { items: readMapList(data, 'products').map(MarketProduct.fromJson), hasMore, page }
  }

  async fetchProduct(slug: string, sort: OfferSort): Promise<MarketProductDetail> {
    const { data } = await this.api.get(apiPath`/market/products/${slug}`, asIs, { query: { sort } })
    return MarketProductDetail.fromJson(data)
  }

  async fetchStorefront(slug: string): Promise<SellerStorefront> {
    return SellerStorefront.fromJson((await this.api.get(apiPath`/market/sellers/${slug}`, asIs)).data)
  }

  /** True when the user follows the store now. */
  async toggleFollow(slug: string): Promise<boolean> {
    const read = (data: JsonMap) => requireBool(data, 'following')
    return (await this.api.post(apiPath`/market/sellers/${slug}/follow`, read)).data
  }

  /** The address of a page of the web site. It may sign its holder in: it is opened, and kept nowhere. */
  async createWebLink(path: string): Promise<string> {
    const { data } = await this.api.post('/market/web-link', asIs, { body: { path } })
    return readStringField(data, 'url')
  }
}

export const marketRepositoryProvider = provider(
  'marketRepository',
  (ref) => new MarketRepository(ref.watch(apiClientProvider)),
)

/** Says, too, whether this user may buy, and where. */
export const marketHomeProvider = userDataProvider(
  'marketHome',
  (ref) => ref.watch(marketRepositoryProvider).fetchHome(),
  { reloadOn: ['all'] },
)

export const marketCategoriesProvider = sharedDataProvider('marketCategories', (ref) =>
  ref.watch(marketRepositoryProvider).fetchCategories(),
)

/** What the buyer has chosen, as long as the product's page is open. */
export const offerSortProvider = family((slug: string) =>
  provider<OfferSort>(`offerSort ${slug}`, () => 'price', { keep: false }),
)

/** `sort` is how these offers are sorted: after another choice the last ones stay until the new ones have come. */
export const productDetailProvider = family((slug: string) =>
  userDataProvider(
    'marketProduct',
    async (ref) => {
      const sort = ref.watch(offerSortProvider(slug))
      return { ...(await ref.watch(marketRepositoryProvider).fetchProduct(slug, sort)), sort }
    },
    // Orders take from the stock, and an alert tells of another price.
    { reloadOn: tradeNews },
  ),
)

export const sellerStorefrontProvider = family((slug: string) =>
  userDataProvider('sellerStorefront', (ref) => ref.watch(marketRepositoryProvider).fetchStorefront(slug), {
    reloadOn: ['all'],
  }),
)
