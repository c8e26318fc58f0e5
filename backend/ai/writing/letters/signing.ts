import type { BrandProfiles } from '#backend/ai/marketing/brand-profiles.ts'
import { refuse } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Owner } from '#backend/core/owner.ts'
import { readAny } from './text/compose.ts'
import { addressed, isClose, roles } from './text/readers.ts'
import type { Language } from './text/wording.ts'
import type { WriterInput } from './writer-input.ts'
import type { WritingPreferences } from './writing-preferences.ts'
import type { Signing } from './written-text.ts'

interface Sources {
  isLetter: boolean
  preferences: WritingPreferences
  brands: BrandProfiles
  clock: Clock
}

/** Family and friends know it. */
const withoutPhone = (signature: string) => signature.replace(/\n[+\d۰-۹ ()-]{7,}(?=\n|$)/g, '')

/** Who signs a text and in what form: the user or their brand. `asked` is the request as it was read. */
export function signingFor(request: WriterInput, asked: string, { customer }: Owner, sources: Sources) {
  const { reader = '' } = readAny(asked)
  const own = customer && sources.preferences.of(customer)
  const isBusiness = request.mode === 'business'
  const brand = isBusiness && customer ? findBrand(sources.brands.of(customer), request.brand_profile_id) : undefined
  const name = customer?.displayName ?? ''
  const signing: Signing = {
    subject: request.subject,
    greeting: (language) => own?.preferred_greeting[language] ?? undefined,
    closing: (language) => own?.preferred_closing[language] ?? undefined,
    signature: (language) => {
      if (brand) return own?.business_signature[language] || [name, brand.name].filter(Boolean).join('\n')
      const signature = own?.signature[language] || name
      return isClose(reader) || request.relationship === 'close' ? withoutPhone(signature) : signature
    },
    head: sources.isLetter ? (language) => headOf(request, reader, language, sources.clock) : undefined,
  }
  return { signing, brand: brand?.name }
}

function findBrand(profiles: ReturnType<BrandProfiles['of']>, id: string | undefined) {
  if (id === undefined) return profiles.find((profile) => profile.is_default)
  return profiles.find((profile) => profile.id === id) ?? refuse('brand_profile_id', 'این پروفایل برند پیدا نشد.')
}

function headOf(
  { sender = '', recipient, recipient_context }: WriterInput,
  reader: string,
  language: Language,
  clock: Clock,
) {
  const role = recipient_context && roles[recipient_context as keyof typeof roles]
  return {
    date_line: dateLine(clock, language),
    sender_block: sender,
    recipient_block: recipient ?? (reader && addressed(reader)) ?? role ?? '',
  }
}

const dateLine = (clock: Clock, language: Language) =>
  new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : 'fa-IR-u-ca-persian', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'Asia/Tehran',
  }).format(clock.now())
