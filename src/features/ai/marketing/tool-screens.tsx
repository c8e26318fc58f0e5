import { lazyPage } from '#core/navigation/lazy-page.ts'

// The screens that the AI tool page opens for this studio's tools.

export const AdCopyScreen = lazyPage(async () => (await import('./ads/AdCopyScreen.tsx')).AdCopyScreen)
export const ProductDescriptionScreen = lazyPage(
  async () => (await import('./products/ProductDescriptionScreen.tsx')).ProductDescriptionScreen,
)
export const SocialContentScreen = lazyPage(
  async () => (await import('./social/SocialContentScreen.tsx')).SocialContentScreen,
)
