import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import {
  financeRepositoryProvider,
  type PayoutDestination,
  refreshSellerFinance,
  sellerPayoutsProvider,
} from './finance-repository.ts'
import type { PayoutAttempt } from './payout-attempt.ts'
import type { PayoutRequest, SellerPayouts } from './seller-finance.ts'

/** Where the form keeps what is typed. */
export const payoutDraft = 'seller/payout-request'

interface PayoutRequestFields {
  /** In tomans, with commas. */
  readonly amount: string
  readonly destination: PayoutDestination
}

export class PayoutRequestSheetState extends SellerFormState<PayoutRequestFields> {
  #stopListening = () => {}

  constructor(
    container: Container,
    private readonly attempt: PayoutAttempt,
    { walletTransferEnabled }: Pick<SellerPayouts, 'walletTransferEnabled'>,
    private readonly closeSheet: (amount: string) => void,
  ) {
    super(container, { amount: '', destination: 'bank' })
    this.keepDraft(payoutDraft, ({ fields }) => ({ fields }))
    // The wallet may have been chosen while it was still offered.
    if (!walletTransferEnabled) this.change({ destination: 'bank' })
  }

  protected override onOpen() {
    this.#stopListening = this.container.listen(sellerPayoutsProvider, ({ value }) => {
      const arrived = value && !this.state.saving && this.attempt.takeArrived(value.payouts)
      if (!arrived) return
      this.endDraft()
      this.closeSheet(amountOf(arrived))
    })
  }

  protected override onClose() {
    this.#stopListening()
  }

  submitPayoutRequest() {
    const { destination } = this.state.fields
    const amount = this.state.fields.amount.replaceAll(',', '')
    if (!amount) return this.refuse(new Map([['amount_toman', copyText('مبلغ را بنویسید.')]]))
    return this.save(
      () => this.#request(amount, destination),
      (taken) => taken !== undefined && this.closeSheet(taken),
    )
  }

  /**
   * Gives the amount that is paid out: an earlier request may have arrived although no answer came. Nothing where the list
   * has told of it meanwhile, as it does once the sheet is closed.
   */
  async #request(amount: string, destination: PayoutDestination): Promise<string | undefined> {
    if (this.attempt.hasOther(amount, destination)) {
      const { payouts } = await this.container.reload(sellerPayoutsProvider)
      const arrived = this.attempt.takeArrived(payouts)
      if (arrived) return amountOf(arrived)
    }
    const key = this.attempt.ask(amount, destination, this.container.read(sellerPayoutsProvider))
    const isTold = () => !this.isOpen && !this.attempt.isAwaited(key)
    try {
      await this.container.read(financeRepositoryProvider).requestPayout(amount, destination, key)
      if (isTold()) return undefined
      this.attempt.succeeded(key)
      return formatGroupedInt(Number(amount))
    } catch (failure) {
      if (isTold()) return undefined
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

const amountOf = ({ amount }: PayoutRequest) => amount?.formatted ?? ''
