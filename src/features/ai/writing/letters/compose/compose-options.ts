import type { JsonMap } from '#core/api/json.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { splitNonEmptyLines } from '#ui/format/texts.ts'
import type { CommunicationConfig } from '../communication-config.ts'

/** What a user may say about a text beside the request itself. */
export interface CommunicationComposeOptions {
  readonly purpose?: string
  readonly recipientContext?: string
  readonly relationship?: string
  readonly tones: readonly string[]
  readonly length?: string
  readonly language?: string
  /** One point in each line, here and below. */
  readonly mustInclude: string
  readonly mustAvoid: string
  readonly customNotes: string
  /** The three below are for letters only. */
  readonly subject: string
  readonly sender: string
  readonly recipient: string
  readonly isBusiness: boolean
  readonly brandProfileId?: string
}

export const noComposeOptions: CommunicationComposeOptions = {
  tones: [],
  mustInclude: '',
  mustAvoid: '',
  customNotes: '',
  subject: '',
  sender: '',
  recipient: '',
  isBusiness: false,
}

export const maxTones = 3

/** How many of the settings have an effect. */
export function activeCount(options: CommunicationComposeOptions, { isLetter, features }: CommunicationConfig): number {
  const { subject, sender, recipient, isBusiness } = options
  return [
    options.purpose,
    options.recipientContext,
    options.relationship,
    options.tones.length > 0,
    options.length,
    options.language,
    options.mustInclude.trim(),
    options.mustAvoid.trim(),
    options.customNotes.trim(),
    ...(isLetter ? [subject.trim(), sender.trim(), recipient.trim()] : []),
    isBusiness && features.has('business_profile'),
  ].filter(Boolean).length
}

/** Only what is set, and of the choices only those that are still offered. */
export function toRequestFields(
  options: CommunicationComposeOptions,
  config: CommunicationConfig,
  /** The ids of the user's brand profiles, once they are known. */
  brandProfiles?: readonly string[],
): JsonMap {
  const { brandProfileId = '', isBusiness } = options
  const offered = (choices: readonly ToolOption[], key?: string) => choices.find((choice) => choice.key === key)?.key
  const isBrandKnown = brandProfiles?.includes(brandProfileId) ?? true
  const fields = {
    purpose: offered(config.purposes, options.purpose),
    recipient_context: offered(config.recipients, options.recipientContext),
    relationship: offered(config.relationships, options.relationship),
    tone: options.tones.filter((tone) => offered(config.tones, tone)).slice(0, maxTones),
    length: offered(config.lengths, options.length),
    language: offered(config.languages, options.language),
    must_include: splitNonEmptyLines(options.mustInclude),
    must_avoid: splitNonEmptyLines(options.mustAvoid),
    custom_notes: options.customNotes.trim(),
    ...(config.isLetter && {
      subject: options.subject.trim(),
      sender: options.sender.trim(),
      recipient: options.recipient.trim(),
    }),
    ...(config.features.has('business_profile') &&
      isBusiness && { mode: 'business', brand_profile_id: isBrandKnown ? brandProfileId : '' }),
  }
  return onlyGiven(fields)
}
