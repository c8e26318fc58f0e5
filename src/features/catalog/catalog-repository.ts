/*
 * Talks to the catalog's endpoints and turns their answers into products, quotes and orders. A
 * purchase takes two calls in order: a quote for a variant, amount and details, then an order that
 * names just that quote. First pages of lists without a search go through the cache; other calls
 * go straight to the server.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { OrderDetail } from '#features/orders/order-detail.ts'
import { Quote } from '#features/orders/quote.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { CatalogProduct } from './catalog-product.ts'
import { GiftCardProduct } from './product/gift-card-product.ts'

interface ProductsQuery {
  page?: number
  /** What to search for. */
  q?: string
  type?: string
  signal?: AbortSignal
}

export interface QuoteRequest {
  variantId: string
  amount: string
  /** The buyer's details by field key. */
  fields: ReadonlyMap<string, string>
}

export class CatalogRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly cache: JsonCache,
  ) {}

  /** Without a connection, the last known first page of a type stands in; it has no second one. */
  fetchProducts({ page = 1, q, type, signal }: ProductsQuery = {}): Promise<PagedResult<CatalogProduct>> {
    // An empty search becomes undefined and so leaves the address: { q: '' } asks for
    // "?page=1&per_page=20".
    const query = { q: q || undefined, type, page, per_page: 20 }
    const fetch = () => this.api.get('/catalog/products', asIs, { query, signal })
    const read = (answer: Awaited<ReturnType<typeof fetch>>) => ({
      items: readMapList(answer.data, 'products').map(CatalogProduct.fromJson),
      hasMore: answer.hasMore,
      page,
    })
    // The cache key below holds neither search nor page, so these requests must not reach it: they
    // would overwrite the plain first page of their type.
    if (q || page !== 1) return fetch().then(read)
    // Without a type the key is "catalog.list.all.0", with "top_up" it is "catalog.list.top_up.0".
    return this.cache.load(`catalog.list.${type ?? 'all'}.0`, { fetch, read })
  }

  async fetchProduct(slug: string): Promise<GiftCardProduct> {
    const { data } = await this.api.get(apiPath`/catalog/products/${slug}`, asIs)
    return GiftCardProduct.fromJson(requireMap(data, 'product'))
  }

  async createQuote({ variantId, amount, fields }: QuoteRequest): Promise<Quote> {
    // The map is made a plain object first, since JSON turns a Map into {} and the buyer's details
    // would be lost.
    const body = { variant: variantId, amount, fields: Object.fromEntries(fields) }
    const { data } = await this.api.post('/catalog/quotes', asIs, { body })
    return Quote.fromJson(readMadeRecord(data, 'quote'))
  }

  /**
   * The caller supplies the key, so that a repeated attempt can carry the same one and be
   * recognised as the same order.
   */
  async createOrder(quoteId: string, idempotencyKey: string): Promise<OrderDetail> {
    const body = { quote: quoteId }
    const { data } = await this.api.post('/catalog/orders', asIs, { body, idempotencyKey })
    return OrderDetail.fromJson(readMadeRecord(data, 'order'))
  }
}
