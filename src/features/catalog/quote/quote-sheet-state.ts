/*
 * Turns the acceptance of a quoted price into an order and closes the sheet with the outcome. The
 * page's attempt supplies the key that goes out with the order, and `tellOfOrder` wraps the whole
 * call. Success ends the attempt before the sheet hands over the new order's id.
 */
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import type { OrderAttempt } from '#features/orders/order-attempt.ts'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { catalogRepositoryProvider } from '../providers.ts'

/** What a closed sheet leads to; nothing when it was dismissed. */
export type QuoteSheetResult = { readonly orderId: string } | 'signIn'

export class QuoteSheetState extends SendingNotifier<{ readonly busy: boolean }> {
  constructor(
    container: Container,
    private readonly quoteId: string,
    /** Of the product's page. */
    private readonly attempt: OrderAttempt,
    private readonly finish: (result?: QuoteSheetResult) => void,
  ) {
    super(container, { busy: false })
  }

  confirm(): Promise<void> {
    const catalogue = this.container.read(catalogRepositoryProvider)
    // Binds the quote, so that the attempt has only the key left to fill in.
    const send = (key: string) => catalogue.createOrder(this.quoteId, key)
    return this.send('busy', () => tellOfOrder(this.container, this.attempt.orderFromSheet(this.quoteId, send)), {
      onDone: (order) => {
        this.attempt.succeeded()
        this.finish({ orderId: order.summary.id })
      },
      // The sheet stays open with the failure, unless the price changed: then it closes without a
      // result.
      onRefused: (refusal) => {
        this.showFailure(refusal)
        if (refusal.kind !== 'PRICE_CHANGED') return
        // Or the page would go on with the same price.
        this.attempt.succeeded()
        this.finish()
      },
    })
  }
}
