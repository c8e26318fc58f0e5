import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { PaymentRecord } from '#features/payments/payment-record.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { TopUpSettings } from './top-up/top-up-settings.ts'
import { WalletSummary } from './wallet-summary.ts'
import { WalletTransaction } from './wallet-transaction.ts'

export interface TopUpRequest {
  readonly amountToman: number
  /** The key of the payment method. */
  readonly method: string
}

const transactionsPerPage = 20

export class WalletRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchWallet(): Promise<WalletSummary> {
    return (await this.api.get('/wallet', WalletSummary.fromJson)).data
  }

  async fetchTransactions(page: number): Promise<PagedResult<WalletTransaction>> {
    const query = { page, per_page: transactionsPerPage }
    const { data, hasMore } = await this.api.get('/wallet/transactions', asIs, { query })
    return { items: readMapList(data, 'transactions').map(WalletTransaction.fromJson), hasMore, page }
  }

  async fetchTopUpSettings(): Promise<TopUpSettings> {
    return (await this.api.get('/wallet/top-up', (data) => TopUpSettings.fromJson(requireData(data)))).data
  }

  async startTopUp({ amountToman, method }: TopUpRequest, idempotencyKey: string): Promise<PaymentRecord> {
    const body = { amount_toman: amountToman, method }
    const { data } = await this.api.post('/wallet/top-up', asIs, { body, idempotencyKey })
    return PaymentRecord.fromJson(readMadeRecord(data, 'payment'))
  }
}
