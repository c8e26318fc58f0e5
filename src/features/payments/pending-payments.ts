import { readStringOrNull } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { jsonCacheProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { PaymentRecord } from './payment-record.ts'

const key = 'me.pending_payments'

/**
 * The payments that may still go through, by the order they pay, which nobody should then pay a second time. On the
 * disk, since the phone may end the application while the bank's page is open.
 */
class PendingPayments {
  constructor(private readonly cache: JsonCache) {}

  paymentOf(orderId: string): string | undefined {
    return readStringOrNull(this.#known, orderId) ?? undefined
  }

  /** Remembers or forgets a payment, as it stands. */
  note(payment: PaymentRecord) {
    const { id, orderId, terminal } = payment
    if (terminal) this.forget(id)
    else if (orderId && this.paymentOf(orderId) !== id) void this.cache.write(key, { ...this.#known, [orderId]: id })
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
