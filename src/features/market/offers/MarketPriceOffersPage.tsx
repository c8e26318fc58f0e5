import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SellIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { useMarketCheckout } from '../checkout/market-checkout.ts'
import { skeletonPriceOffers } from '../records/sample-trades.ts'
import { tradeNews } from '../trade-news.ts'
import { PriceOfferCard } from './PriceOfferCard.tsx'
import { PriceOffersPageState } from './price-offers-page-state.ts'
import { priceOffersRepositoryProvider } from './price-offers-repository.ts'

/** The lower prices that the user has proposed to sellers. */
export function MarketPriceOffersPage() {
  const copyText = useCopyText()
  const container = useContainer()
  const repository = useWatch(priceOffersRepositoryProvider)
  const list = usePagedList((page) => repository.fetchMyPriceOffers(page), { reloadOn: tradeNews })
  const [, checkout] = useMarketCheckout()
  const [{ running, unanswered }, page] = useNotifier(() => new PriceOffersPageState(container, list, checkout))
  return (
    <PageFrame title={copyText('پیشنهادهای قیمت من')} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(priceOffer) => (
          <PriceOfferCard
            priceOffer={priceOffer}
            canBuy={priceOffer.usable || unanswered.has(priceOffer.id)}
            isRunning={running.has(priceOffer.id)}
            onBuy={() => void page.buy(priceOffer)}
            onCancel={() => void page.cancel(priceOffer)}
          />
        )}
        placeholders={skeletonPriceOffers}
        empty={
          <EmptyState
            icon={SellIcon}
            title={copyText('پیشنهاد قیمتی ثبت نکرده‌اید')}
            message={copyText('در صفحهٔ هر محصول، زیر پیشنهاد فروشنده «پیشنهاد قیمت» را بزنید.')}
          />
        }
      />
    </PageFrame>
  )
}
