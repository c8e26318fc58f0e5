import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface ContentScreenProps {
  tool: AiToolDefinition
  contentId?: string
  prefill?: string
}

interface SocialContentScreenProps extends ContentScreenProps {
  runId?: string
  sourceContentId?: string
}

export const AdCopyScreen = lazyPage(async () => (await import('./ads/AdCopyScreen.tsx')).AdCopyScreen)
export const ProductDescriptionScreen = lazyPage(
  async () => (await import('./products/ProductDescriptionScreen.tsx')).ProductDescriptionScreen,
)
export const SocialContentScreen = placeholderPage<SocialContentScreenProps>('محتوای اینستاگرام')
