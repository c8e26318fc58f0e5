import { useContainer, useNotifier, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { NothingFoundIcon, PackageIcon } from '#ui/icons.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { AmbientBackdrop } from '#ui/surfaces/AmbientBackdrop.tsx'
import { OrderRowCard } from '../OrderRowCard.tsx'
import { OrderSummary } from '../order-summary.ts'
import { skeletonOrderJson } from '../sample-orders.ts'
import styles from './list.module.css'
import { OrdersEmptyView } from './OrdersEmptyView.tsx'
import { OrdersHeader } from './OrdersHeader.tsx'
import { hasFilters, OrdersPageState } from './orders-page-state.ts'

const placeholders = [0, 1, 2, 3, 4, 5].map((index) => OrderSummary.fromJson(skeletonOrderJson(index)))

/** The orders of the signed-in user, to be searched and filtered. */
export function OrdersList({ family }: { family: string | undefined }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [state, orders] = useNotifier(() => new OrdersPageState(container, family))
  const list = usePagedList((page) => orders.fetchPage(page), {
    question: JSON.stringify([state.status, state.family, state.search]),
    reloadOn: ['order'],
  })
  const { items, hasMore, error } = useNotifierState(list)
  const isNarrowed = hasFilters(state)
  const hasOrders = items.length > 0 || hasMore || isNarrowed
  const isLoading = items.length === 0 && hasMore && error === undefined
  const empty = isNarrowed ? (
    <EmptyState
      title={state.search ? copyText('سفارشی با این جست‌وجو پیدا نشد') : copyText('سفارشی نیست')}
      message={copyText('سفارش‌هایی که پرداخت می‌کنید — در اپ، سایت یا ربات — اینجا نمایش داده می‌شوند.')}
      icon={state.search ? NothingFoundIcon : PackageIcon}
      actionLabel={copyText('همهٔ سفارش‌ها')}
      onAction={() => orders.clearFilters()}
    />
  ) : (
    <OrdersEmptyView />
  )
  return (
    <AmbientBackdrop glow={false}>
      <main className={styles.page}>
        <PagedListView
          list={list}
          renderItem={(order) => <OrderRowCard order={order} />}
          gap={10}
          padding={{ x: 16, top: 12, bottom: 16 }}
          maxWidth={900}
          placeholders={placeholders}
          header={<OrdersHeader {...{ state, orders, isLoading, hasOrders }} />}
          empty={empty}
        />
      </main>
    </AmbientBackdrop>
  )
}
