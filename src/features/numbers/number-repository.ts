import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { OrderDetail } from '#features/orders/order-detail.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { NumberActivation } from './number-activation.ts'
import { NumberOffer, NumberService } from './number-offer.ts'
import { ServiceCountries } from './service-countries.ts'

const servicesPerPage = 30

/** Every call for virtual numbers. Their first page can be seen without a connection. */
export class VirtualNumberRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly cache: JsonCache,
  ) {}

  fetchServices(page: number, query: string): Promise<PagedResult<NumberService>> {
    const text = query.trim()
    const place = { offset: (page - 1) * servicesPerPage, limit: servicesPerPage }
    const fetch = () => this.api.get('/virtual-numbers/services', asIs, { query: { q: text || null, ...place } })
    const read = ({ data, hasMore }: Awaited<ReturnType<typeof fetch>>) => ({
      items: readServices(data),
      hasMore,
      page,
    })
    return page > 1 || text ? fetch().then(read) : this.cache.load('vn.services.1', { fetch, read })
  }

  fetchFeaturedServices(): Promise<NumberService[]> {
    return this.cache.load('vn.featured', {
      fetch: () => this.api.get('/virtual-numbers/services', asIs, { query: { featured: 1 } }),
      read: ({ data }) => readServices(data),
    })
  }

  fetchPopularOffers(): Promise<NumberOffer[]> {
    return this.cache.load('vn.popular', {
      fetch: () => this.api.get('/virtual-numbers/popular', asIs),
      read: ({ data }) => readMapList(data, 'options').map(NumberOffer.fromJson),
    })
  }

  /** By slug or id. */
  async fetchServiceCountries(serviceKey: string): Promise<ServiceCountries> {
    const { data } = await this.api.get(apiPath`/virtual-numbers/services/${serviceKey}/countries`, asIs)
    return ServiceCountries.fromJson(data)
  }

  /** The order is still to be paid. */
  async createNumberOrder(serviceId: number, countryId: number, idempotencyKey: string): Promise<OrderDetail> {
    const body = { service_id: serviceId, country_id: countryId }
    const { data } = await this.api.post('/virtual-numbers/orders', asIs, { body, idempotencyKey })
    return OrderDetail.fromJson(readMadeRecord(data, 'order'))
  }

  async fetchActivation(id: string): Promise<NumberActivation> {
    const { data } = await this.api.get(apiPath`/virtual-numbers/activations/${id}`, asIs)
    return NumberActivation.fromJson(requireMap(data, 'activation'))
  }

  /** Gives what the server has to say about it, if anything. */
  async cancelActivation(id: string): Promise<string | null> {
    const { message } = await this.api.post(apiPath`/virtual-numbers/activations/${id}/cancel`, asIs)
    return message
  }
}

const readServices = (data: JsonMap) => readMapList(data, 'services').map(NumberService.fromJson)
