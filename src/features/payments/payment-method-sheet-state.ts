import type { ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent, walletScopes } from '#core/api/event-bus.ts'
import { analyticsProvider, appEventBusProvider, changeEventsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { agreedPricesProvider } from './agreed-prices.ts'
import { PaymentAttempt } from './payment-attempt.ts'
import type { PaymentOptions } from './payment-options.ts'
import type { PaymentChoice } from './payments-repository.ts'
import { paymentsRepositoryProvider } from './providers.ts'

interface PaymentMethodSheetValues {
  /** How the order can be paid, once it is known. */
  readonly options?: PaymentOptions
  /** The price that the user has agreed to, where the order came to another one. */
  readonly agreedPrice?: string
  /** An order of the same thing that is paid already, and which the bank has yet to confirm. */
  readonly earlierOrder?: string
  /** Why that could not be learned. */
  readonly error?: unknown
  /** The key of the chosen method. */
  readonly selected?: string
  readonly useWallet: boolean
  readonly busy: boolean
}

/** Closes the sheet, with the payment's id if there is one. */
type CloseSheet = (paymentId?: string) => void

/** What the sheet that pays an order steps through; open exactly as long as the sheet is. */
export class PaymentMethodSheetState extends SendingNotifier<PaymentMethodSheetValues> {
  /** One for the whole visit: however often the payment is sent, the order is charged once. */
  readonly #idempotencyKey = newRequestId()
  readonly #attempt: PaymentAttempt
  /** The order is paid, though no answer has said so. */
  #hasArrived = false
  #stopListening = () => {}

  constructor(
    container: Container,
    private readonly order: { readonly orderId: string; readonly family: string },
    /** Asks the server whether the order is paid. */
    private readonly isPaid = async () => false,
  ) {
    super(container, { useWallet: false, busy: false })
    this.#attempt = new PaymentAttempt(this, container, () => this.#announceChange())
  }

  protected override onOpen() {
    void this.#loadOptions()
    this.#stopListening = this.container.read(changeEventsProvider).follow(walletScopes, () => {
      if (!this.state.busy) void this.#loadOptions()
    })
  }

  protected override onClose() {
    this.#stopListening()
    this.#attempt.leave()
  }

  /** Another press leads on to the result of what was sent, so the sheet has to stay. */
  get isPaying(): boolean {
    return this.#attempt.isUnderWay
  }

  /** After a failure. */
  async reload() {
    this.update({ error: undefined })
    await this.#loadOptions()
  }

  /** What the user has chosen stays: a late answer must not turn the next press into another payment. */
  async #loadOptions() {
    try {
      const options = await this.container.read(paymentsRepositoryProvider).fetchPaymentOptions(this.order.orderId)
      const { selected } = this.state
      const isKept = options.methods.some(({ key }) => key === selected)
      const agreedPrice = this.container.read(agreedPricesProvider).changedFrom(this.order.orderId, options.total)
      this.update({ options, agreedPrice, selected: isKept ? selected : firstChoice(options) })
    } catch (error) {
      this.update({ error })
    }
  }

  tellOfEarlierOrder(earlierOrder: string | undefined) {
    this.update({ earlierOrder })
  }

  select(method: string) {
    this.update({ selected: method })
  }

  setUseWallet(useWallet: boolean) {
    this.update({ useWallet })
  }

  async submit(close: CloseSheet) {
    const { selected: method, useWallet } = this.state
    if (method === undefined) return
    const send = () => this.#createPayment({ method, useWallet })
    const pay = () => this.#attempt.run(`${method} ${useWallet}`, send, { isAtBank: method !== 'wallet' })
    await this.send('busy', pay, {
      onDone: (paymentId) => paymentId !== undefined && close(paymentId),
      onRefused: (refusal) => this.#showRefusal(refusal, close),
    })
  }

  async #createPayment(choice: Omit<PaymentChoice, 'idempotencyKey'>) {
    const { orderId, family } = this.order
    this.container.read(analyticsProvider).track('payment_started', { method: choice.method, family })
    const idempotencyKey = this.#idempotencyKey
    const payments = this.container.read(paymentsRepositoryProvider)
    const pay = () => payments.createPayment(orderId, { ...choice, idempotencyKey })
    const hasArrived = async () => {
      this.#hasArrived = await this.isPaid()
      return this.#hasArrived
    }
    // The same key brings the lost answer once more.
    return (await unlessDone(pay(), hasArrived)) ?? pay()
  }

  #showRefusal(refusal: ApiException, close: CloseSheet) {
    // Nobody whose money is gone shall read of a failure: the order itself says that it is paid.
    if (this.#hasArrived && refusal.isUnanswered) return close()
    const { kind } = refusal
    this.container.read(analyticsProvider).track('purchase_failed', { error_code: kind, family: this.order.family })
    this.showFailure(refusal)
    if (finalRefusals.has(kind)) close()
    // The balance that the sheet shows was spent elsewhere.
    if (kind === 'INSUFFICIENT_BALANCE') {
      this.update({ selected: undefined })
      void this.#loadOptions()
    }
  }

  #announceChange() {
    const bus = this.container.read(appEventBusProvider)
    bus.emit(new ChangeEvent('order', this.order.orderId))
    bus.emit(new ChangeEvent('wallet'))
  }
}

/**
 * No other press in this sheet would help. A conflict means that an earlier payment got through though its answer was
 * lost, and that the choice has changed since: the order itself shows what became of it.
 */
const finalRefusals: ReadonlySet<ApiErrorCode> = new Set([
  'ORDER_ALREADY_COMPLETED',
  'ORDER_NOT_PAYABLE',
  'IDEMPOTENCY_CONFLICT',
])

function firstChoice({ methods, coversTotal }: PaymentOptions): string | undefined {
  const hasWallet = methods.some(({ key }) => key === 'wallet')
  return coversTotal && hasWallet ? 'wallet' : methods[0]?.key
}
