/*
 * Shows the store's orders as a list loaded page by page, with sample cards as placeholders and a
 * message if there are none. Pressing a card opens that order, and the list loads again
 * afterwards.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { skeletonMarketOrders } from '#features/market/records/sample-trades.ts'
import { tradeNews } from '#features/market/trade-news.ts'
import { BagIcon } from '#ui/icons.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { sellerOrderLocation } from '../locations.ts'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { SellerOrderCard } from './SellerOrderCard.tsx'
import { sellerOrdersRepositoryProvider } from './seller-orders-repository.ts'

/** What buyers have ordered at the store. */
export function SellerOrdersPage() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const repository = useWatch(sellerOrdersRepositoryProvider)
  // `tradeNews` makes the list load again by itself, besides the reload after a visit to an order.
  const list = usePagedList((page) => repository.fetchSellerOrders(page), { reloadOn: tradeNews })
  const open = async (id: string) => {
    // The reload waits for this, because the order may have been delivered there and its card
    // would still ask for delivery.
    await navigator.push(sellerOrderLocation(id))
    // The list may have been closed while the other page was shown; then there is nothing to load
    // again.
    if (list.isOpen) await list.reload()
  }
  return (
    <SellerPageScaffold title={copyText('سفارش‌ها')} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(order) => <SellerOrderCard order={order} onPress={() => void open(order.id)} />}
        placeholders={skeletonMarketOrders}
        empty={
          <EmptyState
            title={copyText('هنوز سفارشی ندارید')}
            message={copyText('سفارش‌های خریداران از محصولات شما اینجا نمایش داده می‌شود.')}
            icon={BagIcon}
          />
        }
      />
    </SellerPageScaffold>
  )
}
