import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { OrderPlacement } from '#features/orders/order-placement.ts'
import type { AgreedPrice } from '#features/payments/agreed-prices.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { marketOrdersRepositoryProvider } from '../orders/market-orders-repository.ts'
import { type MarketOrderBody, type MarketPurchase, marketOrderBody } from './market-purchase.ts'

/** "unanswered": whether there is an order now is not known, and another try will tell. */
export type PurchaseOutcome = 'ordered' | 'refused' | 'unanswered'

/** Buys on one page of the market. The same purchase makes one order, however often the buyer has to try. */
export class MarketCheckout extends OrderPlacement {
  async buy(purchase: MarketPurchase, price: AgreedPrice): Promise<PurchaseOutcome> {
    let outcome: PurchaseOutcome = 'refused'
    const send = async (body: MarketOrderBody, idempotencyKey: string) => {
      try {
        const orderId = await this.container.read(marketOrdersRepositoryProvider).createOrder(body, idempotencyKey)
        outcome = 'ordered'
        return orderId
      } catch (failure) {
        if (failure instanceof ApiException && failure.isUnanswered) outcome = 'unanswered'
        this.attempt.failed(idempotencyKey, failure)
        throw failure
      }
    }
    await this.place(marketOrderBody(purchase), send, price)
    return outcome
  }

  override refuse(error: string) {
    showToast(copyText(error), 'danger')
  }
}

/** `const [{ busy }, checkout] = useMarketCheckout()` */
export function useMarketCheckout() {
  const container = useContainer()
  const navigator = useNavigator()
  return useNotifier(() => new MarketCheckout(container, (orderId) => void goToOrderPayment(navigator, orderId)))
}
