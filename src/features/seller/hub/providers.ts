/*
 * Fetches the seller's hub from the market API, parses the answer's data with SellerHub.fromJson
 * and keeps it as user data, naming 'notifications' as a cause to load it again.
 */
import { asIs } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { SellerHub } from './seller-hub.ts'

export const sellerHubProvider = userDataProvider(
  'sellerHub',
  async (ref) => SellerHub.fromJson((await ref.watch(apiClientProvider).get('/market/seller', asIs)).data),
  { reloadOn: ['notifications'] },
)

/** After whatever changes the seller's counters, balances or state. */
export const invalidateSellerHub = (container: Container) => container.invalidate(sellerHubProvider)
