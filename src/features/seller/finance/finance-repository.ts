/*
 * Talks to the server about a seller's money and keeps what was read in providers. The two reads
 * are parsed and sit behind one provider each, while the two writes give nothing back. Whoever
 * writes therefore has to call `refreshSellerFinance` afterwards, or the page goes on showing the
 * old balances and payouts.
 */
import type { ApiClient } from '#core/api/client.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { asIs } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider, appEventBusProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { invalidateSellerHub } from '../panel/hub-repository.ts'
import { SellerFinance, SellerPayouts } from './seller-finance.ts'

export type PayoutDestination = 'bank' | 'wallet'

class FinanceRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchFinance(): Promise<SellerFinance> {
    return SellerFinance.fromJson(requireData((await this.api.get('/market/seller/finance', asIs)).data))
  }

  async fetchPayouts(): Promise<SellerPayouts> {
    return SellerPayouts.fromJson(requireData((await this.api.get('/market/seller/payouts', asIs)).data))
  }

  /** `amount` in tomans, digits only. */
  async requestPayout(amount: string, destination: PayoutDestination, idempotencyKey: string): Promise<void> {
    // The commas have to be gone by now: 500,000 in the field is sent as the string '500000'.
    const body = { amount_toman: amount, destination }
    // A repeated try has to bring the same key, for by it the server can tell a second try from a
    // second payout.
    await this.api.post('/market/seller/payouts', asIs, { body, idempotencyKey })
  }

  async cancelPayout(id: string): Promise<void> {
    await this.api.post(apiPath`/market/seller/payouts/${id}/cancel`, asIs)
  }
}

export const financeRepositoryProvider = provider(
  'financeRepository',
  (ref) => new FinanceRepository(ref.watch(apiClientProvider)),
)

export const sellerFinanceProvider = userDataProvider(
  'sellerFinance',
  (ref) => ref.watch(financeRepositoryProvider).fetchFinance(),
  { reloadOn: ['notifications'] },
)

export const sellerPayoutsProvider = userDataProvider(
  'sellerPayouts',
  (ref) => ref.watch(financeRepositoryProvider).fetchPayouts(),
  { reloadOn: ['notifications'] },
)

/** After whatever moves a seller's money. */
export function refreshSellerFinance(container: Container) {
  // The balances go stale along with the list: a cancelled payout, for one, puts its amount back
  // into them.
  container.invalidate(sellerFinanceProvider)
  container.invalidate(sellerPayoutsProvider)
  invalidateSellerHub(container)
  // It may have gone there.
  container.read(appEventBusProvider).emit(new ChangeEvent('wallet'))
}
