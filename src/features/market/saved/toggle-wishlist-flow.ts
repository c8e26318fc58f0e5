import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { savedRepositoryProvider, wishlistProvider } from './saved-repository.ts'

/**
 * For a signed-in user, who sees whether the product is on the wishlist. Answers whether it is there now; nothing when
 * that failed.
 */
export async function toggleWishlistFlow(container: Container, productSlug: string, wasThere: boolean) {
  const saved = container.read(savedRepositoryProvider)
  const isDone = async () => (await saved.fetchWishlist()).some(({ slug }) => slug === productSlug) !== wasThere
  const isWishlisted = await NoticeWrapper.run(
    async () => (await unlessDone(saved.toggleWishlist(productSlug), isDone)) ?? !wasThere,
    { successOf: (isOn) => copyText(isOn ? 'به علاقه‌مندی‌ها اضافه شد.' : 'از علاقه‌مندی‌ها حذف شد.') },
  )
  // Also after a failure: the mark may be set although no answer came.
  container.invalidate(wishlistProvider)
  return isWishlisted
}
