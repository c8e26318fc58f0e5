import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface ContentScreenProps {
  tool: AiToolDefinition
  contentId?: string
  prefill?: string
}

interface AdCopyScreenProps extends ContentScreenProps {
  /** A product of the catalogue. */
  product?: string
  /** The content that is carried over. */
  sourceContentId?: string
}

interface ProductDescriptionScreenProps extends ContentScreenProps {
  /** A product with its kind: "catalog:…", "vps:…" or "number:…". */
  product?: string
}

interface SocialContentScreenProps extends ContentScreenProps {
  runId?: string
  sourceContentId?: string
}

export const AdCopyScreen = placeholderPage<AdCopyScreenProps>('متن تبلیغاتی')
export const ProductDescriptionScreen = placeholderPage<ProductDescriptionScreenProps>('توضیحات محصول')
export const SocialContentScreen = placeholderPage<SocialContentScreenProps>('محتوای اینستاگرام')
