/*
 * Shows the wishlist as a grid of products, or a way to the market when there are none. The screen
 * just reads: `toggleWishlistFlow` makes the changes and invalidates `wishlistProvider`, and the
 * watch here picks up the new list.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { WishlistIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { marketHomeLocation } from '../locations.ts'
import { MarketProductGrid } from '../parts/MarketProductGrid.tsx'
import { skeletonProducts } from '../records/sample-goods.ts'
import { wishlistProvider } from './saved-repository.ts'

/** The products that the user has marked with a heart. */
export function WishlistScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  // The empty state uses `replace`, so the market's home takes the place of the empty list in the
  // history and going back does not lead to it again.
  const navigator = useNavigator()
  // The screen keeps no copy of the products, so whatever reloads the provider also updates the
  // grid.
  const products = useWatch(wishlistProvider)
  return (
    <PageFrame title={copyText('علاقه‌مندی‌ها')} onRefresh={() => container.reload(wishlistProvider)}>
      <AsyncValueView
        value={products}
        sample={skeletonProducts}
        onRetry={() => container.invalidate(wishlistProvider)}
        isEmpty={({ length }) => length === 0}
        empty={
          <EmptyState
            icon={WishlistIcon}
            artKey="gift_cards"
            title={copyText('فهرست علاقه‌مندی‌ها خالی است')}
            message={copyText('با دکمهٔ قلب در صفحهٔ هر محصول، آن را اینجا نگه دارید.')}
            actionLabel={copyText('رفتن به بازار')}
            onAction={() => navigator.replace(marketHomeLocation)}
          />
        }
      >
        {(loaded) => <MarketProductGrid products={loaded} />}
      </AsyncValueView>
    </PageFrame>
  )
}
