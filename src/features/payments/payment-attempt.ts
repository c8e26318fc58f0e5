import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { withPageAhead } from '#platform/external-browser.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { type Payer, waitForBankPage } from './bank-page.ts'
import type { PaymentRecord } from './payment-record.ts'
import { pendingPaymentsProvider } from './pending-payments.ts'

/** The way from a press on "pay" to the payment's result, for whoever lets the user pay. */
export class PaymentAttempt {
  /** Made, but its bank page did not open yet. */
  #unopened: { readonly choice: string; readonly payment: PaymentRecord } | undefined
  #isRunning = false
  /** Money may have moved without any other page knowing. */
  #isUntold = false

  constructor(
    private readonly payer: Payer,
    private readonly container: Container,
    /** Has other pages load again what a payment changes. */
    private readonly tellOthers: () => void,
  ) {}

  /** A payment was sent whose result was not shown yet. */
  get isUnderWay(): boolean {
    return this.#isUntold
  }

  /**
   * Sends the payment and gives its id when its result can be shown: the user is back from the bank, the payer still
   * there. `choice` tells one payment from another.
   */
  run(choice: string, send: () => Promise<PaymentRecord>, { isAtBank = true } = {}): Promise<string | undefined> {
    const pay = () => this.#pay(choice, send)
    return isAtBank ? withPageAhead(copyText('در حال رفتن به درگاه پرداخت…'), pay) : pay()
  }

  async #pay(choice: string, send: () => Promise<PaymentRecord>): Promise<string | undefined> {
    this.#isRunning = true
    this.#isUntold = true
    toastQueue.hide()
    // Whoever has paid must not wait for the page that says so.
    void import('./PaymentResultPage.tsx').catch(() => {})
    try {
      // Nothing may be awaited between a second press and the bank's page, or it is kept shut again.
      const payment = this.#unopened?.choice === choice ? this.#unopened.payment : await send()
      if (!this.payer.isOpen) return undefined
      const pending = this.container.read(pendingPaymentsProvider)
      pending.note(payment)
      const isBack = await waitForBankPage(payment, this.payer)
      if (!isBack) pending.forget(payment.id)
      this.#unopened = isBack ? undefined : { choice, payment }
      if (!this.payer.isOpen) return undefined
      if (!isBack) {
        showToast(copyText('درگاه پرداخت باز نشد؛ دکمه را دوباره بزنید.'), 'warning')
        return undefined
      }
      this.#isUntold = false
      return payment.id
    } finally {
      this.#isRunning = false
      if (!this.payer.isOpen) this.leave()
    }
  }

  /** To be called when the payer closes. What still runs then tells when it ends. */
  leave() {
    if (this.#isRunning || !this.#isUntold) return
    this.#isUntold = false
    this.tellOthers()
  }
}
