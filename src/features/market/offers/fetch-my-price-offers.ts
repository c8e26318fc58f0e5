import { asIs, readMapList } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { PriceOffer } from '../records/price-offer.ts'

/** The newest first. */
export async function fetchMyPriceOffers(container: Container, page: number): Promise<PagedResult<PriceOffer>> {
  const answer = await container.read(apiClientProvider).get('/market/price-offers', asIs, { query: { page } })
  return { items: readMapList(answer.data, 'proposals').map(PriceOffer.fromJson), hasMore: answer.hasMore, page }
}
