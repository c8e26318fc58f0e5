import { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { analyticsProvider, appEventBusProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { haptics } from '#platform/haptics.ts'
import { waitForBankPage } from './bank-page.ts'
import { type PaymentRecord, wentToWallet } from './payment-record.ts'
import { pendingPaymentsProvider } from './pending-payments.ts'
import { paymentsRepositoryProvider } from './providers.ts'

interface PaymentResultValues {
  readonly payment?: PaymentRecord
  /** Why the last check brought no answer. */
  readonly error?: unknown
}

/** Follows one payment until the server knows how it ended, and tells the rest of the application. */
export class PaymentResultState extends Notifier<PaymentResultValues> {
  #poller: BackoffPoller | undefined
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly paymentId: string,
  ) {
    super({})
  }

  protected override onOpen() {
    this.#poller = new BackoffPoller({
      check: () => this.checkPayment(),
      initial: 3_000,
      maximum: 15_000,
      cap: 30 * 60_000,
      onStop: () => {
        this.#poller = undefined
      },
    })
    this.#poller.begin()
    void this.checkPayment()
    this.#stopListening = this.container.read(appEventBusProvider).follow(['order'], () => {
      if (!this.state.payment?.terminal) this.checkAgain()
    })
  }

  protected override onClose() {
    this.#stopListening()
    this.#poller?.stop()
    // Nobody follows the payment any more, so an order that is shown next looks for itself.
    if (!this.state.payment?.terminal) this.#announceChange()
  }

  /** Checks at once, also when the polling has ended. */
  checkAgain() {
    if (this.#poller) this.#poller.start()
    else void this.checkPayment()
  }

  /** True when there is nothing left to wait for. */
  async checkPayment(): Promise<boolean> {
    let payment: PaymentRecord
    try {
      payment = await this.container.read(paymentsRepositoryProvider).fetchPayment(this.paymentId)
    } catch (error) {
      this.container.read(pendingPaymentsProvider).noteFailure(this.paymentId, error)
      if (this.isOpen) this.update({ error })
      return false
    }
    if (!this.isOpen) return true
    const wasFinal = this.state.payment?.terminal ?? false
    // A slow early check can be answered after the one that brought the end.
    if (wasFinal && !payment.terminal) return true
    this.state = { payment }
    this.container.read(pendingPaymentsProvider).note(payment)
    if (payment.terminal && !wasFinal) this.#finish(payment)
    return payment.terminal
  }

  /** The user left the bank's page without paying and wants to pay the order in another way. */
  giveUp() {
    this.container.read(pendingPaymentsProvider).forget(this.paymentId)
  }

  /** Opens the bank's page again, for whoever left it without paying. */
  async returnToBank() {
    const { payment } = this.state
    if (payment) await waitForBankPage(payment, this)
    if (this.isOpen) this.checkAgain()
  }

  #finish(payment: PaymentRecord) {
    this.#poller?.stop()
    const analytics = this.container.read(analyticsProvider)
    const { outcome, status } = payment
    if (outcome === 'success' && !wentToWallet(payment)) {
      haptics.mediumImpact()
      analytics.track('purchase_completed', { method: 'unknown' })
    } else {
      analytics.track('purchase_failed', { outcome: status })
    }
    // A failed payment gives back what it had set aside in the wallet.
    this.#announceChange()
  }

  #announceChange() {
    const bus = this.container.read(appEventBusProvider)
    bus.emit(new ChangeEvent('order', this.state.payment?.orderId))
    bus.emit(new ChangeEvent('wallet'))
  }
}
