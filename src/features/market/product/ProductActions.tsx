/*
 * Draws the wishlist heart and a menu with two alerts and a report. It keeps no state: the heart
 * follows isWishlisted, and each press goes to a callback, which MarketProductPage wraps in its
 * sign-in check.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { type IconDrawing, NotificationsIcon, WarningIcon, WishlistIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { PriceDropIcon } from '../parts/PriceDropIcon.ts'

/**
 * The fill comes after the spread so that it wins over one in the props, and currentColor makes it
 * match the outline. Defined outside the component, it stays the same component type between
 * renders, so React doesn't remount the icon each time.
 */
const FilledHeart: IconDrawing = (props) => <WishlistIcon {...props} fill="currentColor" />

interface ProductActionsProps {
  isWishlisted: boolean
  onToggleWishlist: () => void
  onPriceAlert: () => void
  onStockAlert: () => void
  onReport: () => void
}

/** What one can do with a product without buying it. */
export function ProductActions({ isWishlisted, onToggleWishlist, ...menu }: ProductActionsProps) {
  const copyText = useCopyText()
  return (
    <>
      <IconButton
        icon={isWishlisted ? FilledHeart : WishlistIcon}
        color={isWishlisted ? 'danger' : 'text'}
        size={22}
        label={copyText('علاقه‌مندی')}
        data-testid="wishlist-toggle"
        aria-pressed={isWishlisted}
        onPress={onToggleWishlist}
      />
      <ActionMenuButton
        label={copyText('بیشتر')}
        data-testid="product-menu"
        actions={[
          { label: copyText('خبرم کن وقتی ارزان شد'), icon: PriceDropIcon, onPress: menu.onPriceAlert },
          { label: copyText('خبرم کن وقتی موجود شد'), icon: NotificationsIcon, onPress: menu.onStockAlert },
          { label: copyText('گزارش تخلف'), icon: WarningIcon, onPress: menu.onReport },
        ]}
      />
    </>
  )
}
