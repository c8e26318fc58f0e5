import type { ApiClient } from '#core/api/client.ts'
import { asIs } from '#core/api/json.ts'
import { requireData, requireMap } from '#core/api/json-strict.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { SellerHub } from './seller-hub.ts'
import { SellerLevelInfo } from './seller-level.ts'

/** The calls for how a store stands. */
class HubRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchHub(): Promise<SellerHub> {
    return SellerHub.fromJson(requireData((await this.api.get('/market/seller', asIs)).data))
  }

  async fetchLevel(): Promise<SellerLevelInfo> {
    const { data } = await this.api.get('/market/seller/level', asIs)
    requireMap(data, 'level')
    return SellerLevelInfo.fromJson(data)
  }
}

const hubRepositoryProvider = provider('hubRepository', (ref) => new HubRepository(ref.watch(apiClientProvider)))

export const sellerHubProvider = userDataProvider('sellerHub', (ref) => ref.watch(hubRepositoryProvider).fetchHub(), {
  reloadOn: ['notifications'],
})

/** After whatever changes the seller's counters, balances or state. */
export const invalidateSellerHub = (container: Container) => container.invalidate(sellerHubProvider)

export const sellerLevelProvider = userDataProvider(
  'sellerLevel',
  (ref) => ref.watch(hubRepositoryProvider).fetchLevel(),
  { reloadOn: ['all'] },
)
