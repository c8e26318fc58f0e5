import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SecurityIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { skeletonDisputes } from '../records/sample-trades.ts'
import { DisputeCard } from './DisputeCard.tsx'
import { marketDisputesProvider } from './disputes-repository.ts'

/** The problems with orders in which the user is the buyer or the seller. */
export function DisputesScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const disputes = useWatch(marketDisputesProvider)
  return (
    <PageFrame title={copyText('پرونده‌های اختلاف')} onRefresh={() => container.reload(marketDisputesProvider)}>
      <AsyncValueView
        value={disputes}
        sample={skeletonDisputes}
        onRetry={() => container.invalidate(marketDisputesProvider)}
        isEmpty={(list) => list.length === 0}
        empty={
          <EmptyState
            title={copyText('پرونده‌ای ندارید')}
            message={copyText('اگر سفارشی مشکل داشت، از صفحهٔ همان سفارش «گزارش مشکل» را بزنید.')}
            icon={SecurityIcon}
          />
        }
      >
        {(list) => (
          <Column gap={12}>
            {list.map((dispute) => (
              <DisputeCard key={dispute.id} dispute={dispute} />
            ))}
          </Column>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
