import type { Language } from '#backend/ai/hub/languages.ts'
import type { BrandProfiles } from '#backend/ai/marketing/brand-profiles.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { WriterInput } from './writer-input.ts'
import type { WritingPreferences } from './writing-preferences.ts'
import type { Brief, Written, WrittenText } from './written-text.ts'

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
  const { language } = text
  const own = customer && preferences.of(customer)
  const greeting = own?.preferred_greeting[language] || text.greeting
  return {
    brief: { ...brief, tones: brief.tones.length > 0 ? brief.tones : [text.tone] },
    language,
    parts: {
      ...(brief.isLetter && {
        date_line: dateLine(clock, language),
        sender_block: request.sender ?? '',
        recipient_block: request.recipient ?? text.recipient,
      }),
      subject: request.subject || text.subject,
      [brief.isLetter ? 'salutation' : 'greeting']: greeting,
      body: text.body,
      closing: own?.preferred_closing[language] || text.closing,
      signature: signatureOf(text, brief.brand, customer?.displayName ?? '', own),
    },
    alternatives: { short: text.short_subject, clear: text.clear_subject },
  }
}

function signatureOf(
  { language, is_private: isPrivate }: Written,
  brand: string | undefined,
  name: string,
  own: ReturnType<WritingPreferences['of']> | undefined,
): string {
  if (brand) return own?.business_signature[language] || [name, brand].filter(Boolean).join('\n')
  const signature = own?.signature[language] || name
  // Family and friends know the number.
  return isPrivate ? signature.replace(/\n[+\d۰-۹ ()-]{7,}(?=\n|$)/g, '') : signature
}

const dateLine = (clock: Clock, language: Language) =>
  new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : 'fa-IR-u-ca-persian', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'Asia/Tehran',
  }).format(clock.now())
