import type { JsonMap } from '#core/api/json.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import { splitWordList } from '#ui/format/texts.ts'

/** What a user may say about an ad beside what it is for. */
export interface AdCopySettings {
  readonly length?: string
  readonly language?: string
  readonly ctaStyle?: string
  readonly audience: string
  readonly offer: string
  readonly offerDeadline: string
  /** One point in each line or between commas, here and below. */
  readonly mustInclude: string
  readonly mustAvoid: string
}

export const noAdCopySettings: AdCopySettings = {
  audience: '',
  offer: '',
  offerDeadline: '',
  mustInclude: '',
  mustAvoid: '',
}

export const settingsCount = (settings: AdCopySettings): number =>
  Object.values(settings).filter((value) => value?.trim()).length

/** Only what is set. */
export function settingsFields(settings: AdCopySettings): JsonMap {
  const fields = {
    length: settings.length,
    language: settings.language,
    audience: settings.audience.trim(),
    offer: settings.offer.trim(),
    offer_deadline: settings.offerDeadline.trim(),
    cta_style: settings.ctaStyle,
    must_include: splitWordList(settings.mustInclude),
    must_avoid: splitWordList(settings.mustAvoid),
  }
  return onlyGiven(fields)
}
