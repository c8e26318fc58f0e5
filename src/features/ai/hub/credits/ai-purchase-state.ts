import { analyticsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { agreedPricesProvider } from '#features/payments/agreed-prices.ts'
import { aiRepositoryProvider } from '../account/providers.ts'
import type { AiPurchaseItem } from './ai-purchase-item.ts'

/** Orders what a purchase sheet offers. */
export class AiPurchaseState extends SendingNotifier<{ readonly busy: boolean }> {
  /** The same for every attempt: a lost answer must not lead to a second order. */
  readonly #key = newRequestId()

  constructor(
    container: Container,
    private readonly item: AiPurchaseItem,
    private readonly finish: (orderId: string) => void,
  ) {
    super(container, { busy: false })
  }

  checkout(): Promise<void> {
    const { key, isPlan, price } = this.item
    const what = isPlan ? { plan: key } : { product_slug: key }
    this.container.read(analyticsProvider).track('checkout_started', { family: 'ai', ...what })
    const repository = this.container.read(aiRepositoryProvider)
    const order = () => (isPlan ? repository.subscribe(key, this.#key) : repository.buyCredits(key, this.#key))
    // What is for sale loads again with the orders, so a refusal for something that is gone mends the page beneath.
    return this.send('busy', () => tellOfOrder(this.container, order()), {
      onDone: ({ summary }) => {
        this.container.read(agreedPricesProvider).note(summary.id, { toman: price.formatted })
        this.finish(summary.id)
      },
    })
  }
}
