import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { savedRepositoryProvider, wishlistProvider } from './saved-repository.ts'

/** For a signed-in user. Answers whether the product is on the wishlist now; nothing when that failed. */
export async function toggleWishlistFlow(container: Container, productSlug: string): Promise<boolean | undefined> {
  const isWishlisted = await NoticeWrapper.run(
    () => container.read(savedRepositoryProvider).toggleWishlist(productSlug),
    { successOf: (isOn) => copyText(isOn ? 'به علاقه‌مندی‌ها اضافه شد.' : 'از علاقه‌مندی‌ها حذف شد.') },
  )
  // Also after a failure: the mark may be set although no answer came.
  container.invalidate(wishlistProvider)
  return isWishlisted
}
