import type { ApiClient } from '#core/api/client.ts'
import { asIs } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { OrderDetail } from '#features/orders/order-detail.ts'
import { AiAccountSummary } from './ai-account-summary.ts'

const accountKey = 'me.ai.account'

/** The calls of the user's AI account. */
export class AiRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly cache: JsonCache,
  ) {}

  fetchOverview(): Promise<AiAccountSummary> {
    return this.cache.load(accountKey, {
      fetch: () => this.api.get('/ai/overview', asIs),
      read({ data }) {
        // Credits that were paid for never read as none.
        requireMap(data, 'credits')
        return AiAccountSummary.fromJson(data)
      },
      coversFailure: () => false,
    })
  }

  /** As it was last: for pages to have their parts in place before the server has answered. */
  readStoredOverview(): AiAccountSummary | undefined {
    const stored = this.cache.read(accountKey)
    return stored ? AiAccountSummary.fromJson(stored) : undefined
  }

  /** Gives what the server says to the user; may be empty. */
  async claimWelcomeBonus(): Promise<string> {
    const { message } = await this.api.post('/ai/welcome-bonus/claim', asIs)
    return message ?? ''
  }

  /** An order that is still to be paid, as with `subscribe`. */
  async buyCredits(packageKey: string, idempotencyKey: string): Promise<OrderDetail> {
    const { data } = await this.api.post('/ai/credits', asIs, { body: { package: packageKey }, idempotencyKey })
    return OrderDetail.fromJson(readMadeRecord(data, 'order'))
  }

  async subscribe(planKey: string, idempotencyKey: string): Promise<OrderDetail> {
    const { data } = await this.api.post('/ai/subscriptions', asIs, { body: { plan: planKey }, idempotencyKey })
    return OrderDetail.fromJson(readMadeRecord(data, 'order'))
  }
}
