/*
 * Renders a caption result in two pieces that the result screen places apart: chips to switch
 * between wordings, and the text itself as hook, body, CTA, hashtags and keywords. Both go by
 * `shownVariant`, so the selected chip and the hashtags further down belong to the same wording. A
 * press on another chip goes to the screen state.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { type SocialCaption, shownVariant } from '../social-content.ts'
import { Hashtags } from './Hashtags.tsx'
import { Keywords } from './Keywords.tsx'
import { SocialPart, type SocialViewProps } from './SocialPart.tsx'

interface CaptionViewProps extends SocialViewProps {
  caption: SocialCaption
}

/** The wordings to choose from. */
export function VariantChips({ state, isLocked, caption }: CaptionViewProps) {
  const copyText = useCopyText()
  const shown = shownVariant(caption)?.key
  // One wording leaves nothing to choose. With two or more, a press on the selected chip is
  // dropped in `onChange`.
  if (caption.variants.length < 2) return null
  return (
    <OptionChipGroup
      name="variant"
      label={copyText('نسخه‌ها')}
      options={caption.variants.map(({ key, label }) => ({ key, label: label || key }))}
      selected={shown}
      onChange={(key) => key !== shown && void state.selectVariant(key)}
      disabled={isLocked}
    />
  )
}

/** The caption as it will stand under the post. */
export function CaptionResultView({ caption, ...view }: CaptionViewProps) {
  const variant = shownVariant(caption)
  if (!variant) return null
  return (
    <>
      <SocialPart {...view} part="hook" />
      <SocialPart {...view} part="body" />
      <SocialPart {...view} part="cta" />
      <SocialPart {...view} part="hashtags">
        <Hashtags tags={variant.hashtags} />
      </SocialPart>
      <Keywords state={view.state} words={variant.keywords} />
    </>
  )
}
