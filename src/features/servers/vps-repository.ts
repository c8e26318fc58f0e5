/*
 * Translates between the server API's JSON and the typed plans, servers and orders that the rest
 * of the program uses. Methods ask the client for raw JSON, take out the record they need and pass
 * it to that type's fromJson. Just the catalogue goes through the cache; the other calls go
 * straight to the client. The class keeps no state of its own between calls.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { requireMap, requireText } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { OrderDetail } from '#features/orders/order-detail.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { VpsPlan } from './vps-plan.ts'
import { VpsPlanCatalogue } from './vps-plan-catalogue.ts'
import { VpsService } from './vps-service.ts'

/**
 * Sent with each request for a page of servers.
 */
const servicesPerPage = 15
/**
 * In milliseconds: 72 hours are 259,200,000, or three days.
 */
const oldestCatalogue = 72 * 3_600_000

/** Every call for virtual servers. */
export class VpsRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly cache: JsonCache,
  ) {}

  /**
   * fetch hands over the raw answer and read parses it. When fetching fails, a stored catalogue no
   * older than maxAge is given instead.
   */
  fetchPlanCatalogue(): Promise<VpsPlanCatalogue> {
    return this.cache.load('vps.plans', {
      fetch: () => this.api.get('/vps/plans', asIs),
      read: ({ data }) => VpsPlanCatalogue.fromJson(data),
      maxAge: oldestCatalogue,
    })
  }

  /**
   * The key is the plan's slug, which is its id where the server sends no slug.
   */
  async fetchPlan(key: string): Promise<VpsPlan> {
    const { data } = await this.api.get(apiPath`/vps/plans/${key}`, asIs)
    return VpsPlan.fromJson(requireMap(data, 'plan'))
  }

  /** The order is still to be paid. */
  async createOrder(planSlug: string, os: string | undefined, idempotencyKey: string): Promise<OrderDetail> {
    // Without a chosen system the os key is left out altogether, not sent as undefined. An empty
    // string would be sent.
    const body = { plan: planSlug, ...(os !== undefined && { os }) }
    const { data } = await this.api.post('/vps/orders', asIs, { body, idempotencyKey })
    return OrderDetail.fromJson(readMadeRecord(data, 'order'))
  }

  /**
   * Whether more pages follow is taken from the answer, not worked out from the number of items.
   */
  async fetchServices(page: number): Promise<PagedResult<VpsService>> {
    const answer = await this.api.get('/vps/services', asIs, { query: { page, per_page: servicesPerPage } })
    return { items: readMapList(answer.data, 'services').map(VpsService.fromJson), hasMore: answer.hasMore, page }
  }

  /**
   * runServerAction also calls this directly, past the provider, to learn whether an action has
   * begun.
   */
  async fetchService(id: string): Promise<VpsService> {
    const { data } = await this.api.get(apiPath`/vps/services/${id}`, asIs)
    return VpsService.fromJson(requireMap(data, 'service'))
  }

  /**
   * The signal lets the caller abandon the request. The password is not put in the cache here.
   */
  async fetchCredentials(id: string, signal: AbortSignal) {
    const read = (data: JsonMap) => ({ password: requireText(data, 'password') })
    return (await this.api.get(apiPath`/vps/services/${id}/credentials`, read, { signal })).data
  }

  /** Gives what the server has to say about it, if anything. `confirm` says that the user knows what will be lost. */
  async runServiceAction(
    id: string,
    action: string,
    { confirm = false }: { confirm?: boolean | undefined } = {},
  ): Promise<string | null> {
    // confirm is sent only when true: a plain stop gives { action: 'stop' }, a confirmed reinstall
    // { action: 'reinstall', confirm: true }.
    const body = { action, ...(confirm && { confirm }) }
    const { message } = await this.api.post(apiPath`/vps/services/${id}/actions`, asIs, { body })
    return message
  }

  /** The order is still to be paid. */
  async renewService(id: string, idempotencyKey: string): Promise<OrderDetail> {
    // The caller supplies the idempotency key, so a repeat of the same renewal must bring the same
    // key to count as one.
    const { data } = await this.api.post(apiPath`/vps/services/${id}/renewals`, asIs, { idempotencyKey })
    return OrderDetail.fromJson(readMadeRecord(data, 'order'))
  }
}
