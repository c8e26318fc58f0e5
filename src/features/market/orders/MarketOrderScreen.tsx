/*
 * Connects one order's data to its page: it watches the order by id, creates the state behind the
 * buyer's actions, and hands both to the view. The buttons are built here and passed down as a
 * ready element, so the view needs to know nothing of the page state.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { marketOrdersLocation } from '../locations.ts'
import { skeletonMarketOrder } from '../records/sample-trades.ts'
import { MarketOrderActions } from './MarketOrderActions.tsx'
import { MarketOrderView } from './MarketOrderView.tsx'
import { MarketOrderPageState } from './market-order-page-state.ts'
import { marketOrderProvider } from './market-orders-repository.ts'

/** Follows one purchase from its payment to the end of its inspection. */
export function MarketOrderScreen({ orderId }: { orderId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // The same provider is used for watching, for pulling to refresh and for retrying after an
  // error, so all three concern the same order.
  const orderData = marketOrderProvider(orderId)
  const order = useWatch(orderData)
  // The state gets the order's id and not its data; the loaded order reaches the buttons
  // separately, through the render function below.
  const [state, page] = useNotifier(() => new MarketOrderPageState(container, navigator, orderId))
  return (
    <PageFrame title={copyText('سفارش بازار')} onRefresh={() => container.reload(orderData)}>
      <AsyncValueView
        value={order}
        sample={skeletonMarketOrder}
        onRetry={() => container.invalidate(orderData)}
        elsewhere={{ label: copyText('سفارش‌های بازار'), location: marketOrdersLocation }}
      >
        {(shown) => (
          <MarketOrderView order={shown} actions={<MarketOrderActions order={shown} state={state} page={page} />} />
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
