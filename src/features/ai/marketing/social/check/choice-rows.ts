/*
 * Builds the label and value pairs that tell how a post was, or will be, written. An open post's
 * settings and the form are first brought to the same keys, so most rows are read in one way. Keys
 * are then turned into labels through the config's options, and rows that the tool has no use for
 * are dropped. The order of the array is the order on screen.
 */
import { readIntField, readStringOrNull } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { optionLabel, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { splitWordList } from '#ui/format/texts.ts'
import type { BrandProfile } from '../../brand-profiles.ts'
import type { SocialForm } from '../compose/social-form.ts'
import { chosenDuration } from '../compose/social-request.ts'
import { editedPart, type SocialContent, shownVariant } from '../social-content.ts'
import type { SocialContentConfig } from '../social-content-config.ts'

type ChoiceRow = readonly [label: string, value: string]

/**
 * Doubles as a marker: `joined` compares with it to leave out parts that have no value.
 */
const none = '—'

interface Choices {
  readonly config: SocialContentConfig
  readonly form: SocialForm
  readonly open?: SocialContent
  /** In whose name the next post speaks. */
  readonly brand?: BrandProfile
}

/** What the open post was written with, else what the next one will be written with. */
export function choiceRows({ config, form, open, brand }: Choices): readonly ChoiceRow[] {
  const { features, isReel } = config
  // The form stands in when there are no settings from a post. `settingsOf` must use the server's
  // key names, or the lookups below would miss its values.
  const settings = open?.settings ?? settingsOf(form)
  const setting = (key: string) => readStringOrNull(settings, key)
  const label = (options: readonly ToolOption[], key: string | null | undefined) =>
    key ? optionLabel(options, key) : none
  // With one part unset, only the other shows; with both unset, the `|| none` turns the empty join
  // back into a dash.
  const joined = (...labels: string[]) => labels.filter((text) => text !== none).join(' · ') || none

  // A reel keeps its keywords on itself, a caption on the variant being shown.
  const parts = open?.reel ?? shownVariant(open?.caption ?? null)
  // An open post without keywords gets an empty list and not those of the form, which belong to
  // the next post.
  const keywords = open ? (parts?.keywords ?? []) : splitWordList(form.keywords)
  // A saved post gives just its brand's name; for the next post the brand's voice is added where
  // it has a label.
  const brandText = open
    ? open.brandProfile?.name
    : brand && [brand.name, brand.brandVoiceLabel].filter(Boolean).join(' — ')
  // The label stored with the post comes before a lookup in the config, so it shows even if the
  // config has no such objective.
  const objective = open && setting('objective_label')
  // An open post shows its actual hook. Without one, the row lists the hook types that the tool
  // offers.
  const hook = open && editedPart(open, 'hook')

  // A row that doesn't apply is `false` here. The brand row also appears with the feature off if
  // there is a brand to name, and a reel duration of 0 falls through to the one in the settings.
  const rows: (ChoiceRow | false)[] = [
    ['مخاطب', setting('audience')?.trim() || copyText('تعیین نشده')],
    ['هدف', objective || label(config.objectives, open ? open.objective : form.objective)],
    ['لحن', label(config.tones, setting('tone'))],
    (features.brandProfiles || Boolean(brandText)) && ['صدای برند', brandText || copyText('بدون پروفایل برند')],
    ['هوک', hook || config.hookTypes.map((type) => type.label).join('، ') || none],
    config.ctaTypes.length > 0 && ['CTA', label(config.ctaTypes, setting('cta_style'))],
    features.keywords && ['کلمه‌های کلیدی', keywords.join('، ') || none],
    features.hashtags && ['هشتگ', label(config.hashtagStrategies, setting('hashtag_strategy'))],
    [
      'قالب',
      isReel
        ? joined(label(config.reelTypes, setting('reel_type')), label(config.cameraModes, setting('on_camera_mode')))
        : joined(label(config.captionTypes, setting('caption_type')), lengthText(config, setting('length'))),
    ],
    isReel && ['مدت ریلز', durationText(config, open?.reel?.duration || readIntField(settings, 'duration'))],
  ]
  // Titles are translated here, after the filter; values were made ready above and must not be
  // translated twice.
  return rows.filter((row) => row !== false).map(([name, value]) => [copyText(name), value])
}

/** As the server keeps them with a post. */
const settingsOf = (form: SocialForm) => ({
  audience: form.audience,
  tone: form.tone ?? null,
  cta_style: form.ctaStyle ?? null,
  hashtag_strategy: form.hashtagStrategy ?? null,
  reel_type: form.reelType ?? null,
  on_camera_mode: form.cameraMode ?? null,
  duration: chosenDuration(form) ?? null,
  caption_type: form.captionType ?? null,
  length: form.captionLength ?? null,
})

/**
 * With bounds of 50 and 100 words, the label is followed by a dash and that range. A length
 * without bounds shows its label alone.
 */
function lengthText({ captionLengths, lengthWords }: SocialContentConfig, length: string | null): string {
  if (!length) return none
  const words = lengthWords.get(length)
  const range = words && copyText('{a} تا {b} کلمه', { a: words[0], b: words[1] })
  return [optionLabel(captionLengths, length), range].filter(Boolean).join(' — ')
}

function durationText({ reelDurations }: SocialContentConfig, seconds: number): string {
  // Zero stands for "not set" here, so it gives a dash and not "0 seconds".
  if (seconds <= 0) return none
  // The options are keyed by text, hence `String`. A duration that isn't among them, say 45, is
  // spelled out as 45 seconds.
  return optionLabel(reelDurations, String(seconds), copyText('{n} ثانیه', { n: seconds }))
}
