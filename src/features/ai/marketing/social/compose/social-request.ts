import type { JsonMap } from '#core/api/json.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { splitWordList } from '#ui/format/texts.ts'
import type { SocialContentConfig } from '../social-content-config.ts'
import { noBrand, type SocialForm } from './social-form.ts'

interface Asked {
  readonly form: SocialForm
  readonly config: SocialContentConfig
  /** The run whose result the user goes on with. */
  readonly from?: string
}

/** What has to change before a post can be written. */
export function formProblem({ form, config, from }: Asked): string | undefined {
  const { isReel, minChars, maxChars, durationMin, durationMax } = config
  const length = countCharacters(form.topic.trim())
  if (!from && length < Math.max(minChars, 1)) {
    return copyText(isReel ? 'موضوع ریلز را بنویسید.' : 'موضوع یا توضیح پست را بنویسید.')
  }
  if (maxChars > 0 && length > maxChars) return copyText('متن بیشتر از {n} نویسه است.', { n: maxChars })
  const seconds = wholeNumber(form.customDuration)
  const isTooShort = seconds !== undefined && durationMin > 0 && seconds < durationMin
  const isTooLong = seconds !== undefined && durationMax > 0 && seconds > durationMax
  if (isReel && (isTooShort || isTooLong)) {
    return copyText('مدت ریلز باید بین {a} تا {b} ثانیه باشد.', { a: durationMin, b: durationMax })
  }
  return undefined
}

/** The text that the user came with. A result that the field has no room for stands for itself. */
export function handedTopic({ from, prefill = '' }: { from?: string; prefill?: string }, config: SocialContentConfig) {
  const { maxChars } = config
  return from && maxChars > 0 && countCharacters(prefill.trim()) > maxChars ? undefined : prefill
}

/** `brands` are the ids of the user's profiles, where they are known: one that was deleted is no choice. */
export function buildRequest({ form, config, from }: Asked, brands?: readonly string[]): JsonMap {
  const { brand, ctaStyle, hashtagStrategy } = form
  const hashtags = form.customHashtags.split(/[\s,،]+/).filter(Boolean)
  const keywords = splitWordList(form.keywords)
  const isBrandThere = brand === noBrand || !brands || brands.includes(brand ?? '')
  const members = {
    action: 'generate',
    text: form.topic.trim(),
    source_run: from,
    brand_profile_id: isBrandThere && brand,
    objective: form.objective,
    tone: form.tone,
    language: form.language,
    audience: form.audience.trim(),
    cta_style: config.ctaTypes.length > 0 && ctaStyle,
    custom_cta: ctaStyle === 'custom' && form.customCta.trim(),
    hashtag_strategy: config.hashtagStrategies.length > 0 && hashtagStrategy,
    custom_hashtags: hashtagStrategy === 'custom' && hashtags.length > 0 && hashtags,
    keywords: config.features.keywords && keywords.length > 0 && keywords,
    instruction: form.instruction.trim(),
    trends: config.features.trendResearch && form.usesTrends,
    ...(config.isReel
      ? {
          reel_type: form.reelType,
          duration: chosenDuration(form),
          on_camera_mode: form.cameraMode,
        }
      : { caption_type: form.captionType, length: form.captionLength }),
  }
  return onlyGiven(members)
}

/** In seconds. What was typed counts only if it is a whole number. */
export const chosenDuration = ({ customDuration, duration }: SocialForm): number | undefined =>
  wholeNumber(customDuration) ?? wholeNumber(duration)

const wholeNumber = (text = ''): number | undefined => (/^[+-]?\d+$/.test(text.trim()) ? Number(text) : undefined)
