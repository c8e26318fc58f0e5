import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { MarketOrder } from '#features/market/records/market-order.ts'
import { tradeNews } from '#features/market/trade-news.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'

export interface Delivery {
  /** What the buyer gets, by the ids of the units. */
  readonly units: Readonly<Record<string, string>>
  /** The seller's words to it. */
  readonly note: string
}

/** The calls for what buyers have ordered at the store. */
class SellerOrdersRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSellerOrders(page: number): Promise<PagedResult<MarketOrder>> {
    const { data, hasMore } = await this.api.get('/market/seller/orders', asIs, { query: { page } })
    return { items: readMapList(data, 'orders').map(MarketOrder.fromJson), hasMore, page }
  }

  async fetchSellerOrder(id: string): Promise<MarketOrder> {
    const { data } = await this.api.get(apiPath`/market/seller/orders/${id}`, asIs)
    return MarketOrder.fromJson(readMadeRecord(data, 'order'))
  }

  async deliverSellerOrder(id: string, { units, note }: Delivery): Promise<void> {
    const body = { units, ...(note && { note }) }
    await this.api.post(apiPath`/market/seller/orders/${id}/deliver`, asIs, { body })
  }
}

export const sellerOrdersRepositoryProvider = provider(
  'sellerOrdersRepository',
  (ref) => new SellerOrdersRepository(ref.watch(apiClientProvider)),
)

export const sellerOrderProvider = family((id: string) =>
  userDataProvider('sellerOrder', (ref) => ref.watch(sellerOrdersRepositoryProvider).fetchSellerOrder(id), {
    reloadOn: tradeNews,
  }),
)
