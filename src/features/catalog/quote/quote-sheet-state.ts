import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { catalogRepositoryProvider } from '../providers.ts'

/** What a closed sheet leads to; nothing when it was dismissed. */
export type QuoteSheetResult = { readonly orderId: string } | 'signIn'

export class QuoteSheetState extends SendingNotifier<{ readonly busy: boolean }> {
  /** The same for every attempt: a lost answer must not lead to a second order. */
  readonly #key = newRequestId()

  constructor(
    container: Container,
    private readonly quoteId: string,
    private readonly finish: (result?: QuoteSheetResult) => void,
  ) {
    super(container, { busy: false })
  }

  confirm(): Promise<void> {
    const catalogue = this.container.read(catalogRepositoryProvider)
    return this.send('busy', () => tellOfOrder(this.container, catalogue.createOrder(this.quoteId, this.#key)), {
      onDone: (order) => this.finish({ orderId: order.summary.id }),
      onRefused: (refusal) => {
        this.showFailure(refusal)
        if (refusal.kind === 'PRICE_CHANGED') this.finish()
      },
    })
  }
}
