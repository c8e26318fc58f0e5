/*
 * Reads and changes the wishlist and the alerts on the server. Views watch the two lists through
 * `wishlistProvider` and `alertsProvider`, while changes are called on the repository itself.
 * Those methods do not touch the providers, so whoever calls them invalidates the list concerned.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { requireBool } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { MarketProduct } from '../records/market-product.ts'
import { MarketAlert } from './market-alert.ts'

/** The calls for what a buyer keeps an eye on. */
class SavedRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchWishlist(): Promise<MarketProduct[]> {
    const { data } = await this.api.get('/market/wishlist', asIs)
    return readMapList(data, 'products').map(MarketProduct.fromJson)
  }

  /** True when the product is on the wishlist now. */
  async toggleWishlist(productSlug: string): Promise<boolean> {
    // The flag is required because the request does not say which way to switch; the answer alone
    // tells where the product stands now.
    const read = (data: JsonMap) => requireBool(data, 'wishlisted')
    return (await this.api.post(apiPath`/market/wishlist/${productSlug}`, read)).data
  }

  async fetchAlerts(): Promise<MarketAlert[]> {
    const { data } = await this.api.get('/market/alerts', asIs)
    return readMapList(data, 'alerts').map(MarketAlert.fromJson)
  }

  /** Only an alert about the price has a target, as it was typed. Answers what the server says to it. */
  async createAlert(productSlug: string, type: string, target?: string): Promise<string | null> {
    // The target stays text: "50000" with the type "price" gives `{ type: 'price', target_toman:
    // '50000' }`. Without a target the key is left out.
    const body = { type, ...(target && { target_toman: target }) }
    return (await this.api.post(apiPath`/market/alerts/${productSlug}`, asIs, { body })).message
  }

  async deleteAlert(id: number): Promise<void> {
    // The answer is dropped, so a caller who must know whether the alert is gone has to fetch the
    // alerts.
    await this.api.delete(apiPath`/market/alerts/${id}`, asIs)
  }
}

/**
 * Both lists below watch this provider and share its repository.
 */
export const savedRepositoryProvider = provider(
  'savedRepository',
  (ref) => new SavedRepository(ref.watch(apiClientProvider)),
)

export const wishlistProvider = userDataProvider(
  'marketWishlist',
  (ref) => ref.watch(savedRepositoryProvider).fetchWishlist(),
  { reloadOn: ['all'] },
)

export const alertsProvider = userDataProvider(
  'marketAlerts',
  (ref) => ref.watch(savedRepositoryProvider).fetchAlerts(),
  { reloadOn: ['notifications'] },
)
