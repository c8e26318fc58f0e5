import { type Language, languageOf } from '#backend/ai/hub/languages.ts'
import type { BrandProfiles } from '#backend/ai/marketing/brand-profiles.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { WrittenText } from './letter-parts.ts'
import type { WriterInput } from './writer-input.ts'
import type { WritingPreferences } from './writing-preferences.ts'
import type { Brief, Written } from './written-text.ts'

interface Sources {
  preferences: WritingPreferences
  clock: Clock
}

/** The user's brand that a text speaks for. */
export function brandOf({ mode, brand_profile_id: id }: WriterInput, { customer }: Owner, brands: BrandProfiles) {
  return mode === 'business' && customer ? brands.chosen(customer, id)?.name : undefined
}

/** What was written, with what the user's account and settings add: date, addresses, their own greeting, signature. */
export function signed(
  text: Written,
  brief: Brief,
  request: WriterInput,
  { customer }: Owner,
  { preferences, clock }: Sources,
): WrittenText {
  const language = languageOf(text.body)
  const own = customer && preferences.of(customer)
  const about = { brief, language, isPrivate: text.is_private ?? false }
  const name = [customer?.displayName, brief.brand].filter(Boolean).join('\n')
  return {
    ...about,
    brief: { ...brief, tones: brief.tones.length > 0 ? brief.tones : [text.tone ?? 'formal'] },
    parts: {
      ...(brief.isLetter && {
        date_line: dateLines(language).format(clock.now()),
        sender_block: request.sender ?? '',
        recipient_block: brief.reader || text.recipient || '',
      }),
      subject: brief.subject || text.subject || '',
      [brief.isLetter ? 'salutation' : 'greeting']: own?.preferred_greeting[language] || text.greeting,
      body: text.body,
      closing: own?.preferred_closing[language] || text.closing,
      signature: (own && ownSignature(about, own)) || name,
    },
    drafted: text.body,
    alternatives: { short: text.short_subject, clear: text.clear_subject },
  }
}

/** A translation with what is exact in it: the same day above it, and the signature that they have in this language. */
export function signedAnew(text: WrittenText, { customer }: Owner, { preferences, clock }: Sources): WrittenText {
  const { date_line: date } = text.parts
  const signature = customer && ownSignature(text, preferences.of(customer))
  return {
    ...text,
    parts: {
      ...text.parts,
      ...(date && { date_line: dateIn(text.language, date, clock) }),
      ...(signature && { signature }),
    },
  }
}

function ownSignature(
  { brief, language, isPrivate }: Pick<WrittenText, 'brief' | 'language' | 'isPrivate'>,
  own: ReturnType<WritingPreferences['of']>,
): string | null | undefined {
  if (brief.brand) return own.business_signature[language]
  // Family and friends know the number.
  return isPrivate ? own.signature[language]?.replace(/\n[+\d۰-۹ ()-]{7,}(?=\n|$)/g, '') : own.signature[language]
}

const dateLines = (language: Language) =>
  new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : 'fa-IR-u-ca-persian', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'Asia/Tehran',
  })

/** A day of the last or the next year as the other language has it; what else stands there stays. */
function dateIn(language: Language, line: string, clock: Clock): string {
  const written = dateLines(language === 'en' ? 'fa' : 'en')
  const days = Array.from({ length: 731 }, (_, index) => clock.now() + (index - 365) * 86_400_000)
  const day = days.find((day) => written.format(day) === line)
  return day === undefined ? line : dateLines(language).format(day)
}
