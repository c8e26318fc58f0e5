import { ApiException } from '#core/api/api-exception.ts'
import { decodeJsonMap, type JsonMap, readStringOrNull } from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import type { Drafts } from '#core/drafts/drafts.ts'
import { provider } from '#core/state/providers.ts'
import { type PaymentRecord, wentToWallet } from './payment-record.ts'

/**
 * The payments that may still go through, by the order they pay, which nobody should then pay a second time; top-ups of
 * the wallet by their own id. They lie with what users type: the phone may end the application while the bank's page is
 * open, and the server the session, but the money is still on its way.
 */
class PendingPayments {
  /** Those that the user has seen buy nothing. */
  readonly #failed = new Set<string>()

  constructor(private readonly drafts: Drafts) {}

  paymentOf(orderId: string): string | undefined {
    return readStringOrNull(this.#known, orderId) ?? undefined
  }

  /** The ids of payments into the wallet. */
  get topUps(): string[] {
    return Object.keys(this.#known).filter((subject) => this.#known[subject] === subject)
  }

  hasFailed(paymentId: string): boolean {
    return this.#failed.has(paymentId)
  }

  /** Remembers or forgets a payment, as it stands. */
  note(payment: PaymentRecord) {
    const { id, orderId, terminal, outcome } = payment
    const subject = orderId ?? id
    if (outcome === 'failed' || wentToWallet(payment)) this.#failed.add(id)
    if (terminal) this.forget(id)
    else if (this.paymentOf(subject) !== id) this.#keep({ ...this.#known, [subject]: id })
  }

  /** A payment that the server doesn't know would keep its order from being paid for ever. */
  noteFailure(paymentId: string, failure: unknown) {
    if (failure instanceof ApiException && failure.kind === 'NOT_FOUND' && failure.isNamed) this.forget(paymentId)
  }

  forget(paymentId: string) {
    const known = Object.entries(this.#known)
    const others = known.filter(([, id]) => id !== paymentId)
    if (others.length < known.length) this.#keep(Object.fromEntries(others))
  }

  get #place() {
    return this.drafts.open('payments')
  }

  get #known() {
    return decodeJsonMap(this.#place.text)
  }

  #keep(known: JsonMap) {
    this.#place.keep(Object.keys(known).length > 0 ? JSON.stringify(known) : undefined)
  }
}

export const pendingPaymentsProvider = provider(
  'pendingPayments',
  (ref) => new PendingPayments(ref.watch(draftsProvider)),
)
