/*
 * Loads one order, shows its parts from top to bottom and holds what the seller types for
 * delivery. The order comes from `sellerOrderProvider`, while the typed texts live in a
 * `SellerOrderPageState` made here and passed down. Pulling to refresh and retrying both act on
 * that same provider.
 */
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { skeletonMarketOrder } from '#features/market/records/sample-trades.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { sellerOrdersLocation } from '../locations.ts'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { DeliveryCard } from './DeliveryCard.tsx'
import { SellerOrderEvents } from './SellerOrderEvents.tsx'
import { SellerOrderItems } from './SellerOrderItems.tsx'
import { SellerOrderAmounts, SellerOrderSummary } from './SellerOrderSummary.tsx'
import { SellerOrderPageState } from './seller-order-page-state.ts'
import { sellerOrderProvider } from './seller-orders-repository.ts'
import { UnsentTexts } from './UnsentTexts.tsx'

/** An order at the store, and where the seller writes what the buyer gets. */
export const SellerOrderPage = ({ orderId }: { orderId: string }) => (
  <PerSession>
    <OrderPage orderId={orderId} />
  </PerSession>
)

/**
 * Separate from the exported component so that its hooks run beneath `PerSession`, not beside it.
 */
function OrderPage({ orderId }: { orderId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const orderData = sellerOrderProvider(orderId)
  const order = useWatch(orderData)
  // Above what loads, so that nothing typed is lost when it loads again.
  const [state, page] = useNotifier(() => new SellerOrderPageState(container, orderId))
  // `DeliveryCard` goes away as soon as the loaded order can no longer be delivered, but the typed
  // texts stay in `state`. `UnsentTexts` stands outside that condition and gets them either way.
  // Whatever needs `shown` belongs inside the function below, which receives the loaded order.
  return (
    <SellerPageScaffold title={copyText('سفارش')} onRefresh={() => container.reload(orderData)}>
      <AsyncValueView
        value={order}
        sample={skeletonMarketOrder}
        onRetry={() => container.invalidate(orderData)}
        elsewhere={{ label: copyText('سفارش‌ها'), location: sellerOrdersLocation }}
      >
        {(shown) => (
          <>
            <SellerOrderSummary order={shown} />
            <SellerOrderItems items={shown.items} />
            <SellerOrderAmounts order={shown} />
            {shown.canDeliver && <DeliveryCard order={shown} state={state} page={page} />}
            <UnsentTexts order={shown} state={state} />
            <SellerOrderEvents events={shown.events} />
          </>
        )}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}
