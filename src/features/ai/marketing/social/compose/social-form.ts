import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import type { SocialContentConfig } from '../social-content-config.ts'

/** What the user says of a post before it is written. */
export interface SocialForm extends SocialChoices {
  readonly topic: string
  readonly audience: string
  readonly keywords: string
  readonly customCta: string
  readonly customHashtags: string
  readonly instruction: string
  /** Seconds, as typed. */
  readonly customDuration: string
  readonly usesTrends: boolean
  /** The id of a profile or "none"; nothing until the user chooses. */
  readonly brand?: string
}

/** Keys of the options that the tool offers. */
interface SocialChoices {
  readonly objective?: string
  readonly tone?: string
  readonly language?: string
  readonly ctaStyle?: string
  readonly hashtagStrategy?: string
  readonly captionType?: string
  readonly captionLength?: string
  readonly reelType?: string
  readonly duration?: string
  readonly cameraMode?: string
}

export const noBrand = 'none'

export const emptyForm = (config: SocialContentConfig, topic = ''): SocialForm => ({
  topic,
  audience: '',
  keywords: '',
  customCta: '',
  customHashtags: '',
  instruction: '',
  customDuration: '',
  usesTrends: false,
  ...firstChoices(config),
})

/** A customer is offered more than the guest was who has just signed in. */
export const withNewChoices = (form: SocialForm, config: SocialContentConfig): SocialForm => ({
  ...form,
  ...Object.fromEntries(
    Object.entries(firstChoices(config)).filter(([choice]) => form[choice as keyof SocialChoices] === undefined),
  ),
})

const firstChoices = (config: SocialContentConfig): SocialChoices => ({
  objective: pickOptionKey(config.objectives, config.defaults.get('objective')),
  tone: pickOptionKey(config.tones, config.defaults.get('tone')),
  language: pickOptionKey(config.languages, 'fa'),
  ctaStyle: pickOptionKey(config.ctaTypes, 'auto'),
  hashtagStrategy: pickOptionKey(config.hashtagStrategies, 'niche'),
  captionType: pickOptionKey(config.captionTypes, config.defaults.get('caption_type')),
  captionLength: pickOptionKey(config.captionLengths, 'auto'),
  reelType: pickOptionKey(config.reelTypes, config.defaults.get('reel_type')),
  duration: pickOptionKey(config.reelDurations, config.defaults.get('duration')),
  cameraMode: pickOptionKey(config.cameraModes, 'auto'),
})
