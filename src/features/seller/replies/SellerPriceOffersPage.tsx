import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { skeletonPriceOffers } from '#features/market/records/sample-trades.ts'
import { tradeNews } from '#features/market/trade-news.ts'
import { TagIcon } from '#ui/icons.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { PriceOfferDecisionState } from './price-offer-decision-state.ts'
import { ReceivedPriceOfferCard } from './ReceivedPriceOfferCard.tsx'
import { repliesRepositoryProvider } from './replies-repository.ts'

/** The prices that buyers propose to the seller. */
export function SellerPriceOffersPage() {
  const copyText = useCopyText()
  const container = useContainer()
  const repository = useWatch(repliesRepositoryProvider)
  const list = usePagedList((page) => repository.fetchSellerPriceOffers(page), { reloadOn: tradeNews })
  const [{ deciding }, decision] = useNotifier(() => new PriceOfferDecisionState(container, () => list.reload()))
  return (
    <SellerPageScaffold title={copyText('پیشنهادهای قیمت')} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(priceOffer) => (
          <ReceivedPriceOfferCard
            priceOffer={priceOffer}
            deciding={deciding.has(priceOffer.id)}
            onDecide={deciding.size > 0 ? undefined : (choice) => void decision.decide(priceOffer.id, choice)}
          />
        )}
        placeholders={skeletonPriceOffers}
        empty={
          <EmptyState
            title={copyText('پیشنهاد قیمتی ندارید')}
            message={copyText('وقتی خریداری برای محصولات شما قیمت پیشنهاد بدهد، اینجا نمایش داده می‌شود.')}
            icon={TagIcon}
          />
        }
      />
    </SellerPageScaffold>
  )
}
