/*
 * Lists the user's marketplace orders page by page, each as a card that leads to the order. The
 * paged list asks the repository for pages and starts over on trade news, while the list view
 * chooses between placeholders, cards and the empty state.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BagIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { marketHomeLocation } from '../locations.ts'
import { skeletonMarketOrders } from '../records/sample-trades.ts'
import { tradeNews } from '../trade-news.ts'
import { MarketOrderCard } from './MarketOrderCard.tsx'
import { marketOrdersRepositoryProvider } from './market-orders-repository.ts'

/** What the user has bought from the marketplace's sellers. */
export function MarketOrdersScreen() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The repository is watched rather than read once, so the screen renders again with the new one
  // if the provider gives another.
  const repository = useWatch(marketOrdersRepositoryProvider)
  // The function receives the page number from the list, so this screen keeps no paging state of
  // its own.
  const list = usePagedList((page) => repository.fetchOrders(page), { reloadOn: tradeNews })
  // The frame's own scrolling is switched off because the paged list is the scrolling part. In the
  // empty state, the button replaces this screen with the market's home, so going back does not
  // return to an empty list.
  return (
    <PageFrame title={copyText('سفارش‌های بازار')} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(order) => <MarketOrderCard order={order} />}
        placeholders={skeletonMarketOrders}
        empty={
          <EmptyState
            title={copyText('هنوز از بازار خریدی نکرده‌اید')}
            message={copyText('سفارش‌هایی که از فروشندگان بازار می‌خرید اینجا نمایش داده می‌شود.')}
            icon={BagIcon}
            actionLabel={copyText('رفتن به بازار')}
            onAction={() => navigator.replace(marketHomeLocation)}
          />
        }
      />
    </PageFrame>
  )
}
