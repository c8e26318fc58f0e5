/*
 * Wraps the seller's calls for price offers and reviews: two paged reads, and two posts that
 * answer a single entry. A read sends the page number as a query and hands it back beside the
 * parsed records and the server's hasMore, so that a list knows where it stands and whether to go
 * on. A post resolves to the server's message or null. Neither post refreshes a list, so whoever
 * answers has to reload it.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { MarketReview } from '#features/market/records/market-review.ts'
import { PriceOffer } from '#features/market/records/price-offer.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'

export type Decision = 'accept' | 'reject'

/** The calls for what buyers propose and say, and for the seller's answers. */
class RepliesRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSellerPriceOffers(page: number): Promise<PagedResult<PriceOffer>> {
    const { data, hasMore } = await this.api.get('/market/seller/price-offers', asIs, { query: { page } })
    // The entries lie under "proposals" in the answer, although the path says price offers.
    return { items: readMapList(data, 'proposals').map(PriceOffer.fromJson), hasMore, page }
  }

  /** Answers what the server says to it, if anything. */
  async decidePriceOffer(id: string, decision: Decision): Promise<string | null> {
    return (await this.api.post(apiPath`/market/seller/price-offers/${id}`, asIs, { body: { decision } })).message
  }

  async fetchSellerReviews(page: number): Promise<PagedResult<MarketReview>> {
    const { data, hasMore } = await this.api.get('/market/seller/reviews', asIs, { query: { page } })
    return { items: readMapList(data, 'reviews').map(MarketReview.fromJson), hasMore, page }
  }

  /** Answers what the server says to it, if anything. */
  async replyToReview(id: number, reply: string): Promise<string | null> {
    return (await this.api.post(apiPath`/market/seller/reviews/${id}/reply`, asIs, { body: { reply } })).message
  }
}

export const repliesRepositoryProvider = provider(
  'repliesRepository',
  (ref) => new RepliesRepository(ref.watch(apiClientProvider)),
)
