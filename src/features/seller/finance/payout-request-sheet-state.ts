import { ApiException } from '#core/api/api-exception.ts'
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
import type { Asked, PayoutAttempt } from './payout-attempt.ts'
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
    // A closed sheet may still be sending it: its answer, or the list, ends the attempt before this one goes out.
    const before = this.attempt.asked
    return this.save(
      () => this.#request(amount, destination, before),
      (taken) => this.closeSheet(taken),
    )
  }

  /** Gives the amount that is paid out: an earlier request may have arrived although no answer came. */
  async #request(amount: string, destination: PayoutDestination, before?: Asked): Promise<string> {
    if (before && !this.attempt.isRepeated(before, amount, destination)) {
      const { payouts } = await this.container.reload(sellerPayoutsProvider)
      const arrived = this.attempt.takeArrived(payouts, before)
      if (arrived) return amountOf(arrived)
    }
    const key = this.attempt.ask(amount, destination, this.container.read(sellerPayoutsProvider))
    const stopIfTold = () => {
      // Once the sheet is closed the list tells of it, too. The next one of the same amount is another.
      if (!this.isOpen && !this.attempt.isAwaited(key)) throw new ApiException('CANCELLED', '')
    }
    try {
      await this.container.read(financeRepositoryProvider).requestPayout(amount, destination, key)
      stopIfTold()
      this.attempt.succeeded(key)
      return formatGroupedInt(Number(amount))
    } catch (failure) {
      stopIfTold()
      this.attempt.failed(key, failure)
      throw failure
    } finally {
      // It may have been taken although no answer came.
      refreshSellerFinance(this.container)
    }
  }

  /** Whoever changes the amount while it is still on its way wants one payout, not two. */
  protected override isInsteadOfEarlier() {
    return true
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    if (errors.has('amount_toman') || errors.has('destination')) return null
    return [...errors.values()][0] ?? message
  }
}

const amountOf = ({ amount }: PayoutRequest) => amount?.formatted ?? ''
