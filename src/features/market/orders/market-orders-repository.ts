import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readStringOrNull } from '#core/api/json.ts'
import { requireText } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import type { MarketOrderBody } from '../checkout/market-purchase.ts'
import { MarketDispute } from '../records/market-dispute.ts'
import { MarketOrder } from '../records/market-order.ts'
import { tradeNews } from '../trade-news.ts'
import type { ProblemReport } from './problem-report.ts'

/** What a seller delivered for one unit. */
interface UnitContent {
  readonly code: string
  /** The seller's words to it. */
  readonly note: string | null
}

/** The calls for what a buyer has bought. */
class MarketOrdersRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchOrders(page: number): Promise<PagedResult<MarketOrder>> {
    const { data, hasMore } = await this.api.get('/market/orders', asIs, { query: { page } })
    return { items: readMapList(data, 'orders').map(MarketOrder.fromJson), hasMore, page }
  }

  async fetchOrder(id: string): Promise<MarketOrder> {
    const { data } = await this.api.get(apiPath`/market/orders/${id}`, asIs)
    return MarketOrder.fromJson(readMadeRecord(data, 'order'))
  }

  /** Answers the id of the checkout, which is paid on its page among the shop's orders. */
  async createOrder(body: MarketOrderBody, idempotencyKey: string): Promise<string> {
    const { data } = await this.api.post('/market/orders', asIs, { body, idempotencyKey })
    return String(readMadeRecord(data, 'order').id)
  }

  async fetchUnitContent(orderId: string, unitId: string): Promise<UnitContent> {
    const read = (data: JsonMap) => ({ code: requireText(data, 'code'), note: readStringOrNull(data, 'note') })
    return (await this.api.get(apiPath`/market/orders/${orderId}/units/${unitId}`, read)).data
  }

  async confirmOrder(id: string): Promise<void> {
    await this.api.post(apiPath`/market/orders/${id}/confirm`, asIs)
  }

  /** Answers what the server says to it, if anything. */
  async reviewOrder(id: string, positive: boolean, comment: string): Promise<string | null> {
    const body = { positive, ...(comment && { body: comment }) }
    return (await this.api.post(apiPath`/market/orders/${id}/review`, asIs, { body })).message
  }

  async openDispute(orderId: string, { reason, description, unitIds, files }: ProblemReport): Promise<MarketDispute> {
    const form = new FormData()
    form.append('reason', reason)
    form.append('description', description)
    for (const id of unitIds) form.append('units[]', id)
    await appendFilesField(form, 'files[]', files)
    const { data } = await this.api.post(apiPath`/market/orders/${orderId}/disputes`, asIs, { body: form })
    return MarketDispute.fromJson(readMadeRecord(data, 'dispute'))
  }
}

export const marketOrdersRepositoryProvider = provider(
  'marketOrdersRepository',
  (ref) => new MarketOrdersRepository(ref.watch(apiClientProvider)),
)

/** What changes it may name the checkout, not this order: every change of an order loads it again. */
export const marketOrderProvider = family((id: string) =>
  userDataProvider('marketOrder', (ref) => ref.watch(marketOrdersRepositoryProvider).fetchOrder(id), {
    reloadOn: tradeNews,
  }),
)
