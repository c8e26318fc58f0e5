import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { MarketProduct } from '../records/market-product.ts'

/** An empty text is no filter. */
export interface SearchFilters {
  readonly q: string
  readonly category: string
  readonly brand: string
  readonly sort: string
  readonly delivery: 'instant' | ''
}

export async function searchMarket(
  api: ApiClient,
  filters: SearchFilters,
  page: number,
): Promise<PagedResult<MarketProduct>> {
  const wanted = Object.fromEntries(Object.entries(filters).filter(([, value]) => value !== ''))
  const answer = await api.get('/market/search', asIs, { query: { ...wanted, page, per_page: 24 } })
  return { items: readMapList(answer.data, 'products').map(MarketProduct.fromJson), hasMore: answer.hasMore, page }
}
