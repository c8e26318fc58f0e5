/*
 * Shows the offers under a choice of order, or whatever has to take their place. The parent owns
 * both the chosen order and the offers, and says through outdated when the two don't match yet.
 * The choice stays visible in every state, so the user can pick another order while one is loading
 * or after it has failed.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import type { OfferSort } from '../market-repository.ts'
import { PartTitle } from '../parts/PartTitle.tsx'
import type { MarketOffer } from '../records/market-offer.ts'
import { OfferCard } from './OfferCard.tsx'

/**
 * The labels are translated while rendering, because copyText comes from a hook and isn't
 * available at module level.
 */
const offerSortOptions: readonly { value: OfferSort; label: string }[] = [
  { value: 'price', label: 'ارزان‌ترین' },
  { value: 'trust', label: 'معتبرترین' },
  { value: 'speed', label: 'سریع‌ترین' },
]

interface ProductOffersProps {
  offers: readonly MarketOffer[]
  canTrade: boolean
  sort: OfferSort
  onSort: (sort: OfferSort) => void
  /** These are not yet the offers in the chosen order; with the error once it is known that they won't come. */
  outdated: { error: unknown; onRetry: () => void } | undefined
  onBuy: (offer: MarketOffer) => void
  onPropose: (offer: MarketOffer) => void
  onAsk: (offer: MarketOffer) => void
}

export function ProductOffers(props: ProductOffersProps) {
  const { offers, canTrade, sort, onSort, outdated, onBuy, onPropose, onAsk } = props
  const copyText = useCopyText()
  // Built once for two uses, as the finished list and as the content of the loading skeleton.
  // Moving between the two remounts the cards, which closes any terms that were open.
  const cards = (
    <Column gap={12}>
      {offers.map((offer) => (
        <OfferCard
          key={offer.id}
          offer={offer}
          canTrade={canTrade}
          onBuy={() => onBuy(offer)}
          onPropose={() => onPropose(offer)}
          onAsk={() => onAsk(offer)}
        />
      ))}
    </Column>
  )
  // The order of the checks matters. An empty list shows the empty state even when outdated;
  // otherwise current offers show as cards, outdated ones without an error as a skeleton, and
  // those with an error as a retry view. The count in the title is that of the offers at hand,
  // outdated or not.
  return (
    <section>
      <PartTitle title={`${copyText('پیشنهاد فروشندگان')} (${offers.length})`} />
      <Column gap={12}>
        <SegmentedChoice
          name="offer-sort"
          items={offerSortOptions.map(({ value, label }) => ({ value, label: copyText(label) }))}
          selected={sort}
          onSelect={onSort}
        />
        {offers.length === 0 ? (
          <EmptyState
            icon={StoreIcon}
            title={copyText('فعلاً پیشنهادی برای این محصول نیست')}
            message={copyText('با «خبرم کن وقتی موجود شد» از منوی بالا، اولین پیشنهاد را از دست نمی‌دهید.')}
          />
        ) : !outdated ? (
          cards
        ) : outdated.error === undefined ? (
          <LoadingSkeleton>{cards}</LoadingSkeleton>
        ) : (
          <ErrorStateView compact {...outdated} />
        )}
      </Column>
    </section>
  )
}
