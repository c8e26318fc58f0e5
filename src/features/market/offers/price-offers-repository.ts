import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { PriceOffer } from '../records/price-offer.ts'

interface PriceProposal {
  readonly offerId: string
  /** For one unit in tomans, as it was typed. */
  readonly price: string
  readonly quantity: number
  readonly message: string
}

/** The calls for the lower prices that a buyer proposes. */
class PriceOffersRepository {
  constructor(private readonly api: ApiClient) {}

  /** The newest first. */
  async fetchMyPriceOffers(page: number): Promise<PagedResult<PriceOffer>> {
    const { data, hasMore } = await this.api.get('/market/price-offers', asIs, { query: { page } })
    return { items: readMapList(data, 'proposals').map(PriceOffer.fromJson), hasMore, page }
  }

  /** Answers what the server says to it, if anything. */
  async proposePrice({ offerId, price, quantity, message }: PriceProposal): Promise<string | null> {
    const body = { unit_toman: price, quantity, ...(message && { message }) }
    return (await this.api.post(apiPath`/market/offers/${offerId}/price-offers`, asIs, { body })).message
  }

  async cancelPriceOffer(id: string): Promise<void> {
    await this.api.post(apiPath`/market/price-offers/${id}/cancel`, asIs)
  }
}

export const priceOffersRepositoryProvider = provider(
  'priceOffersRepository',
  (ref) => new PriceOffersRepository(ref.watch(apiClientProvider)),
)
