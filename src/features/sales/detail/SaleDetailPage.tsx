/*
 * Shows one sale by its id and keeps it fresh while the page is open. The sale lives in
 * saleDetailProvider: the page watches it there, and SaleDetailPageState reloads it there, so a
 * polled answer reaches the view without being handed over.
 */
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { saleDetailProvider } from '../providers.ts'
import { skeletonSale } from '../sample-sales.ts'
import { SaleDetailBody } from './SaleDetailBody.tsx'
import { SaleDetailPageState } from './sale-detail-page-state.ts'

/** Follows one sale from its code to its payout. */
export function SaleDetailPage({ saleId }: { saleId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const sale = useWatch(saleDetailProvider(saleId))
  // The state's own value is null, so only the notifier is taken from the pair. isOnTop is a
  // function because it is asked again at each tick: a page covered by another one skips its
  // request.
  const [, page] = useNotifier(
    () => new SaleDetailPageState(container, saleId, { isOnTop: () => navigator.current.id === pageId }),
  )
  return (
    <PageFrame title={copyText('جزئیات فروش')} onRefresh={() => page.reloadSaleDetail()}>
      <AsyncValueView
        value={sale}
        sample={skeletonSale}
        onRetry={() => container.invalidate(saleDetailProvider(saleId))}
        elsewhere={{ label: copyText('فروش‌های من'), location: '/account/sales' }}
      >
        {(shown) => <SaleDetailBody sale={shown} />}
      </AsyncValueView>
    </PageFrame>
  )
}
