import type { AttemptKey } from '#core/api/attempt-key.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import { financeRepositoryProvider, type PayoutDestination, refreshSellerFinance } from './finance-repository.ts'

interface PayoutRequestFields {
  /** In tomans, with commas. */
  readonly amount: string
  readonly destination: PayoutDestination
}

/** What makes it another payout. The amount may have commas. */
export const payoutAttempt = (amount: string, destination: string | null) =>
  `${amount.replaceAll(',', '')} ${destination}`

export class PayoutRequestSheetState extends SellerFormState<PayoutRequestFields> {
  constructor(
    container: Container,
    private readonly attempt: AttemptKey,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { amount: '', destination: 'bank' })
  }

  submitPayoutRequest() {
    const { destination } = this.state.fields
    const amount = this.state.fields.amount.replaceAll(',', '')
    if (!amount) return this.refuse(new Map([['amount_toman', copyText('مبلغ را بنویسید.')]]))
    return this.save(
      () => this.#request(amount, destination),
      () => this.closeSheet(''),
    )
  }

  async #request(amount: string, destination: PayoutDestination) {
    const key = this.attempt.keyFor(payoutAttempt(amount, destination))
    try {
      await this.container.read(financeRepositoryProvider).requestPayout(amount, destination, key)
      this.attempt.succeeded()
    } catch (failure) {
      this.attempt.failed(key, failure)
      throw failure
    } finally {
      // It may have been taken although no answer came.
      refreshSellerFinance(this.container)
    }
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    if (errors.has('amount_toman') || errors.has('destination')) return null
    return [...errors.values()][0] ?? message
  }
}
