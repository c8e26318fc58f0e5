import { ApiException } from '#core/api/api-exception.ts'
import { readStringOrNull } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { jsonCacheProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { PaymentRecord } from './payment-record.ts'

const key = 'me.pending_payments'

/**
 * The payments that may still go through, by the order they pay, which nobody should then pay a second time; top-ups of
 * the wallet by their own id. On the disk, since the phone may end the application while the bank's page is open.
 */
class PendingPayments {
  constructor(private readonly cache: JsonCache) {}

  paymentOf(orderId: string): string | undefined {
    return readStringOrNull(this.#known, orderId) ?? undefined
  }

  /** The orders with such a payment. */
  get orders(): string[] {
    return Object.keys(this.#known).filter((subject) => this.#known[subject] !== subject)
  }

  /** The ids of payments into the wallet. */
  get topUps(): string[] {
    return Object.keys(this.#known).filter((subject) => this.#known[subject] === subject)
  }

  /** Remembers or forgets a payment, as it stands. */
  note({ id, orderId, terminal }: PaymentRecord) {
    const subject = orderId ?? id
    if (terminal) this.forget(id)
    else if (this.paymentOf(subject) !== id) void this.cache.write(key, { ...this.#known, [subject]: id })
  }

  /** A payment that the server doesn't know would keep its order from being paid for ever. */
  noteFailure(paymentId: string, failure: unknown) {
    if (failure instanceof ApiException && failure.kind === 'NOT_FOUND' && failure.isNamed) this.forget(paymentId)
  }

  forget(paymentId: string) {
    const known = Object.entries(this.#known)
    const others = known.filter(([, id]) => id !== paymentId)
    if (others.length < known.length) void this.cache.write(key, Object.fromEntries(others))
  }

  get #known() {
    return this.cache.read(key) ?? {}
  }
}

export const pendingPaymentsProvider = provider(
  'pendingPayments',
  (ref) => new PendingPayments(ref.watch(jsonCacheProvider)),
)
