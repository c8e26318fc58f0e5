import { AttemptKey } from '#core/api/attempt-key.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { analyticsProvider, appEventBusProvider, draftsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { PaymentAttempt } from '#features/payments/payment-attempt.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { normalizeDigits } from '#ui/format/digits.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { walletRepositoryProvider } from '../providers.ts'
import type { TopUpRequest } from '../wallet-repository.ts'
import type { TopUpSettings } from './top-up-settings.ts'

interface TopUpValues {
  readonly settings?: TopUpSettings
  /** Why there are none. */
  readonly settingsError?: unknown
  /** As it stands in the field. */
  readonly amount: string
  /** The key of the chosen payment method. */
  readonly method?: string
  /** What is wrong with the amount or with the last attempt. */
  readonly error: string | null
  /** How often the amount was refused. */
  readonly refusals: number
  readonly busy: boolean
}

/** Where the amount is kept. */
const draft = 'wallet/top-up'

/** What the top-up page steps through, from the amount to the bank's page. */
export class TopUpState extends SendingNotifier<TopUpValues> {
  readonly #attempt: PaymentAttempt
  readonly #key: AttemptKey

  /** `onEarlier` hears of one that is still on its way. */
  constructor(
    container: Container,
    amount?: number,
    private readonly onEarlier = () => {},
  ) {
    super(container, { amount: amount?.toString() ?? '', error: null, refusals: 0, busy: false })
    this.keepDraft(draft, ({ amount }) => ({ amount }), { startedWith: this.state.amount })
    this.#attempt = new PaymentAttempt(this, container, () => this.#announceChange())
    this.#key = new AttemptKey(container)
  }

  protected override onOpen() {
    void this.#loadSettings()
  }

  protected override onClose() {
    this.#attempt.leave()
  }

  async #loadSettings() {
    try {
      const settings = await this.container.read(walletRepositoryProvider).fetchTopUpSettings()
      this.update({ settings, method: settings.methods[0]?.key })
      const pending = this.container.read(pendingPaymentsProvider)
      for (const payment of settings.confirming) pending.note(payment)
      if (this.isOpen && settings.confirming.length > 0) this.onEarlier()
    } catch (settingsError) {
      this.update({ settingsError })
    }
  }

  setAmount(amount: string) {
    this.update({ amount, error: null })
  }

  selectMethod(method: string) {
    this.update({ method })
  }

  /** `openResult` shows how the payment went; `onMade` hears of it before the bank's page opens. */
  async submit(openResult: (paymentId: string) => void, onMade: (paymentId: string) => void = () => {}) {
    const { settings, method, busy } = this.state
    if (!settings || method === undefined || busy) return
    const amountToman = parseToman(this.state.amount)
    if (amountToman === null || amountToman < settings.minimumToman || amountToman > settings.maximumToman) {
      this.#refuse(rangeError(settings))
      return
    }
    this.update({ error: null })
    const choice = `${amountToman} ${method}`
    const start = async () => {
      const sent = this.state
      // What was typed before the page was opened with an amount is over with it.
      const older = this.container.read(draftsProvider).open(draft)
      this.holdDraft()
      const payment = await this.#startTopUp(choice, { amountToman, method })
      this.endDraft(sent)
      older.keep(undefined)
      if (this.isOpen) onMade(payment.id)
      return payment
    }
    await this.send('busy', () => this.#attempt.run(choice, start), {
      onDone: (paymentId) => {
        if (paymentId === undefined) return
        this.#key.succeeded()
        openResult(paymentId)
      },
      onRefused: (refusal) => this.#refuse(copyText(refusal.fieldMessage('amount_toman') ?? refusal.message)),
    })
  }

  #refuse(error: string) {
    this.update({ error, refusals: this.state.refusals + 1 })
  }

  #startTopUp(choice: string, request: TopUpRequest) {
    this.container.read(analyticsProvider).track('wallet_topup_started', { method: request.method })
    return this.container.read(walletRepositoryProvider).startTopUp(request, this.#key.keyFor(choice))
  }

  #announceChange() {
    this.container.read(appEventBusProvider).emit(new ChangeEvent('wallet'))
  }
}

/** A whole amount of tomans, with or without separators. */
export function parseToman(text: string): number | null {
  const digits = normalizeDigits(text).replaceAll(',', '').trim()
  return /^\d+$/.test(digits) ? Number(digits) : null
}

const rangeError = ({ minimumToman, maximumToman }: TopUpSettings) =>
  copyText('مبلغ باید بین ') +
  formatGroupedInt(minimumToman) +
  copyText(' و ') +
  formatGroupedInt(maximumToman) +
  copyText(' تومان باشد.')
