import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { orderDetailProvider, orderTransfersProvider } from '../providers.ts'
import { OrderDetailBody, type OrderDetailBodyProps } from './OrderDetailBody.tsx'
import { OrderDetailPageState } from './order-detail-page-state.ts'
import { skeletonOrderDetail } from './sample-order-detail.ts'

export interface OrderDetailPageProps extends Pick<OrderDetailBodyProps, 'renderServer'> {
  orderId: string
  /** Starts the payment as soon as the order is there. */
  opensPayment: boolean
}

const sample = skeletonOrderDetail()

export function OrderDetailPage({ orderId, opensPayment, renderServer }: OrderDetailPageProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const order = useWatch(orderDetailProvider(orderId))
  const transfers = useWatch(orderTransfersProvider(orderId), ({ value }) => value)
  const [, page] = useNotifier(() => new OrderDetailPageState(container, navigator, { pageId, orderId, opensPayment }))
  return (
    <PageFrame title={copyText('جزئیات سفارش')} maxWidth={900} onRefresh={async () => page.reload()}>
      <AsyncValueView
        value={order}
        sample={sample}
        onRetry={() => page.reload()}
        elsewhere={{ label: copyText('سفارش‌ها'), location: '/orders' }}
      >
        {(shown) => (
          <OrderDetailBody
            order={shown}
            transfers={shown === sample ? undefined : transfers}
            runAction={(action) => void page.runAction(action)}
            renderServer={renderServer}
          />
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
