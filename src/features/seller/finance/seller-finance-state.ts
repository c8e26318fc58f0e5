import { AttemptKey } from '#core/api/attempt-key.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import { financeRepositoryProvider, refreshSellerFinance } from './finance-repository.ts'
import { showPayoutRequestSheet } from './PayoutRequestSheet.tsx'
import { payoutAttempt } from './payout-request-sheet-state.ts'
import type { PayoutRequest, SellerPayouts } from './seller-finance.ts'

interface SellerFinanceValues {
  /** The ids of the payouts that are being called off. */
  readonly cancelling: ReadonlySet<string>
}

export interface PayoutsSectionProps {
  readonly state: SellerFinanceValues
  readonly page: SellerFinanceState
}

export class SellerFinanceState extends SendingNotifier<SellerFinanceValues> {
  /** Outlives the sheet: whoever opens it again after a lost answer asks for the same payout, not for another one. */
  readonly #attempt: AttemptKey

  constructor(container: Container) {
    super(container, { cancelling: new Set() })
    this.#attempt = new AttemptKey(container)
  }

  async requestPayout(payouts: SellerPayouts) {
    const message = await showPayoutRequestSheet(this.container, payouts, this.#attempt)
    if (message !== undefined && this.isOpen) showSuccessToast(message, copyText('درخواست برداشت ثبت شد.'))
  }

  async cancelPayout({ id, amount, destination }: Pick<PayoutRequest, 'id' | 'amount' | 'destination'>) {
    const isSure = await showConfirmSheet({
      title: copyText('لغو درخواست برداشت'),
      message: copyText('مبلغ این درخواست به موجودی قابل برداشت برمیگردد. لغو شود؟'),
      confirmLabel: copyText('لغو درخواست'),
      danger: true,
    })
    if (!isSure || !this.isOpen) return
    // The same amount asked for once more is another payout now, whether or not the first one was answered.
    this.#attempt.calledOff(payoutAttempt(amount?.formatted ?? '', destination))
    const cancel = () => this.container.read(financeRepositoryProvider).cancelPayout(id)
    await this.send('cancelling', () => cancel().finally(() => refreshSellerFinance(this.container)), {
      key: id,
      onDone: () => showToast(copyText('درخواست برداشت لغو شد.'), 'success'),
    })
  }
}
