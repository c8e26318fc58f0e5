import { ApiException } from '#core/api/api-exception.ts'
import { failureMessage } from '#core/api/failures.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { showToast, toastQueue } from '#ui/overlays/toast.ts'
import { catalogRepositoryProvider } from '../providers.ts'

/** What a closed sheet leads to; nothing when it was dismissed. */
export type QuoteSheetResult = { readonly orderId: string } | 'signIn'

export class QuoteSheetState extends Notifier<{ readonly busy: boolean }> {
  /** The same for every attempt: a lost answer must not lead to a second order. */
  readonly #key = newRequestId()

  constructor(
    private readonly container: Container,
    private readonly quoteId: string,
    private readonly finish: (result?: QuoteSheetResult) => void,
  ) {
    super({ busy: false })
  }

  async confirm() {
    if (this.state.busy) return
    this.update({ busy: true })
    toastQueue.hide()
    try {
      const catalogue = this.container.read(catalogRepositoryProvider)
      const order = await tellOfOrder(this.container, catalogue.createOrder(this.quoteId, this.#key))
      if (this.isOpen) this.finish({ orderId: order.summary.id })
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (!this.isOpen) return
      showToast(copyText(failureMessage(failure)), 'danger')
      if (failure.kind === 'PRICE_CHANGED') this.finish()
    } finally {
      this.update({ busy: false })
    }
  }
}
