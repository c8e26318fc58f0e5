/*
 * Carries out what a seller does with payouts on the finance page: asking through the sheet,
 * calling off after a confirmation, and being told of one whose answer was lost. One
 * `PayoutAttempt` is made here and passed to each sheet. An open sheet watches the list by itself,
 * so the page's listener acts only while there is none.
 */
import { draftsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { financeRepositoryProvider, refreshSellerFinance, sellerPayoutsProvider } from './finance-repository.ts'
import { showPayoutRequestSheet, tellOfPayout } from './PayoutRequestSheet.tsx'
import { PayoutAttempt } from './payout-attempt.ts'
import { payoutDraft } from './payout-request-sheet-state.ts'
import type { SellerPayouts } from './seller-finance.ts'

interface SellerFinanceValues {
  /** The ids of the payouts that are being called off. */
  readonly cancelling: ReadonlySet<string>
}

export interface PayoutsSectionProps {
  readonly state: SellerFinanceValues
  readonly page: SellerFinanceState
}

export class SellerFinanceState extends SendingNotifier<SellerFinanceValues> {
  /** Whoever opens the sheet again after a lost answer asks for the same payout, not for another one. */
  readonly #attempt: PayoutAttempt
  /**
   * `takeArrived` gives a payout out once. If the page took it while the sheet is open, the sheet
   * would not learn that it is done.
   */
  #isSheetOpen = false
  #stopListening = () => {}

  constructor(container: Container) {
    super(container, { cancelling: new Set() })
    this.#attempt = new PayoutAttempt(container)
  }

  protected override onOpen() {
    this.#stopListening = this.container.listen(sellerPayoutsProvider, ({ value }) => {
      const arrived = !this.#isSheetOpen && value && this.#attempt.takeArrived(value.payouts)
      if (!arrived) return
      // The sheet that kept this draft is gone. Left in place, the draft would fill the next sheet
      // with an amount already asked for.
      this.container.read(draftsProvider).open(payoutDraft).keep(undefined)
      tellOfPayout(arrived.amount?.formatted ?? '')
    })
  }

  protected override onClose() {
    this.#stopListening()
  }

  async requestPayout(payouts: SellerPayouts) {
    // Set before the sheet is shown, so there is no moment in which both listeners would take the
    // payout.
    this.#isSheetOpen = true
    await showPayoutRequestSheet(this.container, payouts, this.#attempt)
    this.#isSheetOpen = false
  }

  async cancelPayout(id: string) {
    const isSure = await showConfirmSheet({
      title: copyText('لغو درخواست برداشت'),
      message: copyText('مبلغ این درخواست به موجودی قابل برداشت برمی‌گردد. لغو شود؟'),
      confirmLabel: copyText('لغو درخواست'),
      danger: true,
    })
    // The page may have been left while the question was open.
    if (!isSure || !this.isOpen) return
    // The refresh runs after a failure too, and the id as key marks this one payout as being
    // cancelled, not the whole list.
    await this.send('cancelling', () => this.#cancel(id).finally(() => refreshSellerFinance(this.container)), {
      key: id,
      // A label is there only if the list had to be asked; then its status is told instead of a
      // plain success.
      onDone: (label) =>
        label
          ? showToast(copyText('وضعیت این برداشت: {label}', { label }))
          : showToast(copyText('درخواست برداشت لغو شد.'), 'success'),
    })
  }

  /** Where the server doesn't say so itself, gives what the list says of the payout: it may be called off, or on its way to the bank. */
  async #cancel(id: string): Promise<string | undefined> {
    let label: string | undefined
    // A payout that is missing from the list gives undefined, which is not `false`, and so doesn't
    // count as settled. The label is noted on the way, for `#cancel` to return.
    const isSettled = async () => {
      const { payouts } = await this.container.reload(sellerPayoutsProvider)
      const payout = payouts.find((one) => one.id === id)
      label = payout?.label
      return payout?.cancellable === false
    }
    const cancel = this.container.read(financeRepositoryProvider).cancelPayout(id)
    await unlessDone(cancel, isSettled, { onlyOnce: true })
    return label
  }
}
