import { actionPath } from '#core/api/action-path.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'

import { OrderDelivery } from './order-delivery.ts'
import { type OrderAction, OrderDetail } from './order-detail.ts'
import { OrderSummary } from './order-summary.ts'

interface OrdersQuestion {
  /** "all" or a group of states. */
  readonly status: string
  readonly family?: string | null
  readonly search?: string
  readonly page: number
}

const ordersPerPage = 15

export class OrdersRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly cache: JsonCache,
  ) {}

  /** The first page of every filter is kept for times without a connection. */
  fetchOrders({ status, family = null, search = '', page }: OrdersQuestion): Promise<PagedResult<OrderSummary>> {
    const text = search.trim()
    const query = { page, filter: status, family, q: text || null, per_page: ordersPerPage }
    const fetch = () => this.api.get('/orders', asIs, { query })
    const read = (answer: Awaited<ReturnType<typeof fetch>>) => ({
      items: readMapList(answer.data, 'orders').map(OrderSummary.fromJson),
      hasMore: answer.hasMore,
      page,
      extra: answer.meta,
    })
    if (page > 1 || text) return fetch().then(read)
    return this.cache.load(`me.orders.${status}.${family ?? 'all'}`, { fetch, read })
  }

  async fetchOrder(id: string): Promise<OrderDetail> {
    const { data } = await this.api.get(apiPath`/orders/${id}`, asIs)
    return OrderDetail.fromJson(requireMap(data, 'order'))
  }

  async fetchDeliveries(orderId: string): Promise<OrderDelivery[]> {
    const { data } = await this.api.get(apiPath`/orders/${orderId}/deliveries`, asIs)
    return readMapList(data, 'deliveries').map(OrderDelivery.fromJson)
  }

  /** Runs the action on the server; false when there was nothing to send. */
  async runAction({ endpoint, method }: OrderAction): Promise<boolean> {
    const path = endpoint && actionPath(endpoint)
    if (!path || method !== 'POST') return false
    await this.api.post(path, asIs, { idempotencyKey: newRequestId() })
    return true
  }
}
