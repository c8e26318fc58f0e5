/*
 * Lists the seller's offers as cards and leads to the editor for a new one. The provider's value
 * drives the page: AsyncValueView gets a sample for its skeleton, a retry for failures and a view
 * for the empty list. A refresh reloads the same provider that a retry invalidates.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon, TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { offerEditorLocation } from '../locations.ts'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { skeletonSellerOffers } from '../sample-offers.ts'
import { sellerOffersProvider } from '../seller-offers-repository.ts'
import { SellerOfferCard } from './SellerOfferCard.tsx'

/** What the seller has put up for sale. */
export function SellerOffersPage() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const offers = useWatch(sellerOffersProvider)
  // Called without an id, so it opens the editor's path for a new offer. The icon in the header,
  // the button in the footer and the empty state all share it.
  const publish = () => void navigator.push(offerEditorLocation())
  const publishLabel = copyText('انتشار محصول')
  // The footer's button needs a list that is loaded and not empty: an undefined value and a length
  // of 0 both leave it out. With no offers the empty state brings its own button, so the two don't
  // appear together.
  return (
    <SellerPageScaffold
      title={copyText('محصولات من')}
      actions={<IconButton icon={AddIcon} label={publishLabel} onPress={publish} />}
      onRefresh={() => container.reload(sellerOffersProvider)}
      footer={offers.value?.length ? <AppButton icon={AddIcon} label={publishLabel} onPress={publish} /> : undefined}
    >
      <AsyncValueView
        value={offers}
        sample={skeletonSellerOffers}
        onRetry={() => container.invalidate(sellerOffersProvider)}
        isEmpty={({ length }) => length === 0}
        empty={
          <EmptyState
            title={copyText('هنوز محصولی منتشر نکرده‌اید')}
            message={copyText(
              'محصولی را که می‌خواهید بفروشید انتخاب کنید، قیمت و روش تحویل را بنویسید و محصول را برای بررسی بفرستید.',
            )}
            icon={TagIcon}
            actionLabel={copyText('انتشار محصول جدید')}
            onAction={publish}
            primary
          />
        }
      >
        {(shown) => (
          <Column gap={12}>
            {shown.map((offer) => (
              <SellerOfferCard key={offer.offer.id} offer={offer} />
            ))}
          </Column>
        )}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}
