import type { JsonMap } from '#core/api/json.ts'
import { changesOf } from '#core/drafts/draft-json.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { splitWordList } from '#ui/format/texts.ts'
import type { BrandProfile, BrandProfileSchema } from '../brand-profiles.ts'

/** A brand as the user describes it. */
export interface BrandForm {
  readonly name: string
  readonly description: string
  readonly industry: string
  readonly targetAudience: string
  /** With commas between them, as typed. */
  readonly preferredWords: string
  readonly forbiddenWords: string
  readonly website: string
  readonly brandVoice?: string
  readonly ctaStyle?: string
  readonly emojiStyle?: string
  readonly hashtagStyle?: string
  readonly isDefault: boolean
}

/** Begins with what is stored; a style that is no longer offered is no choice. */
export function brandForm(schema: BrandProfileSchema, profile?: BrandProfile): BrandForm {
  const offered = (options: readonly ToolOption[], key?: string | null) =>
    options.some((option) => option.key === key) ? (key ?? undefined) : undefined
  return {
    name: profile?.name ?? '',
    description: profile?.description ?? '',
    industry: profile?.industry ?? '',
    targetAudience: profile?.targetAudience ?? '',
    preferredWords: profile?.preferredWords.join('، ') ?? '',
    forbiddenWords: profile?.forbiddenWords.join('، ') ?? '',
    website: profile?.website ?? '',
    brandVoice: offered(schema.voices, profile?.brandVoice),
    ctaStyle: offered(schema.ctaStyles, profile?.ctaStyle),
    emojiStyle: offered(schema.emojiStyles, profile?.emojiStyle),
    hashtagStyle: offered(schema.hashtagStyles, profile?.hashtagStyle),
    isDefault: profile?.isDefault ?? false,
  }
}

/** Of a brand that is stored: another phone may have changed the rest. */
export const changedBrandFields = (before: BrandForm, form: BrandForm): JsonMap =>
  changesOf(brandFields(before), brandFields(form))

/** What the server stores. An emptied text is sent as such; a style can only be changed. */
export const brandFields = (form: BrandForm): JsonMap => ({
  name: form.name.trim(),
  description: form.description.trim(),
  industry: form.industry.trim(),
  target_audience: form.targetAudience.trim(),
  preferred_words: splitWordList(form.preferredWords),
  forbidden_words: splitWordList(form.forbiddenWords),
  website: form.website.trim() || null,
  ...(form.brandVoice && { brand_voice: form.brandVoice }),
  ...(form.ctaStyle && { cta_style: form.ctaStyle }),
  ...(form.emojiStyle && { emoji_style: form.emojiStyle }),
  ...(form.hashtagStyle && { hashtag_style: form.hashtagStyle }),
  is_default: form.isDefault,
})
