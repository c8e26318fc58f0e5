import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import type { Department, Kind } from '../ivr-options.ts'
import { holidayLine, returnLine } from './closing.ts'
import { alwaysOpen, openingHours } from './opening-hours.ts'
import { rewriteScript } from './rewrite.ts'
import { saidToCallers } from './said-to-callers.ts'
import { fill, isPerson, keyName, type SentenceName, type Tone } from './sentences.ts'

export interface Business {
  business_name: string
  business_type: string
  tone: string
  details: {
    days?: string
    open?: string
    close?: string
    holiday?: string
    return?: string
    website?: string
    promo?: string
    operator_key?: string
    departments?: Department[]
  }
}

type Line = string | false | undefined
type Say = (name: SentenceName, gaps?: Parameters<typeof fill>[2]) => string

/** What users put into a field that they want to leave blank. */
const isBlank = (text: string) =>
  /^[-–—.\s]*$|^(?:خیر|نه|هیچ(?:ی|.?چیز)?|(?:(?:فعلا?ً?|هنوز) )?ندار\p{L}*(?: (?:فعلا?ً?|هنوز))?|نمی.?د[او]نی?م|(?:هنوز )?(?:معلوم|مشخص) نیست|نامشخص|نامعلوم)$/u.test(
    text.trim(),
  )

/** «novin.ir», and not «اینستاگرام: @novin» */
const siteLine = (website = '', visit: string): Line =>
  website && (/^[\w./:-]+\.\w+\S*$/.test(website) ? visit : `نشانی ما در اینترنت: ${asSentence(website)}`)

/** Where the site is told; else the welcome does it. */
const tellSite = ['after_hours', 'holiday', 'promo']

/** The lines of each message. */
const texts: Record<Kind, (business: Business, say: Say, tone: Tone, kinds: readonly string[]) => Line[]> = {
  welcome: ({ business_name: name, details: { website } }, say, tone, kinds) => [
    !name && tone === 'brief'
      ? 'سلام، خوش آمدید.'
      : say(isPerson(name) ? 'called' : 'welcome', { name: name || 'مجموعهٔ ما' }),
    !kinds.some((kind) => tellSite.includes(kind)) && siteLine(website, `نشانی سایت ما ${website} است.`),
    say('thanks'),
  ],
  menu: ({ details: { departments = [], operator_key } }, say) => [
    ...departments
      .filter(({ name, key }) => name && key)
      .map(({ name, key }) => say('department', { unit: name, key: keyName(key) })),
    operator_key && say('operator', { key: keyName(operator_key) }),
  ],
  after_hours: ({ details }, say) => [
    ...(alwaysOpen(details) ?? [say('closed'), openingHours(details)]),
    siteLine(details.website, `در هر ساعت از شبانه‌روز می‌توانید به ${details.website} سر بزنید.`),
  ],
  holiday: ({ details }, _, tone) => [
    holidayLine(details.holiday ?? '', tone),
    details.return && returnLine(details.return),
    siteLine(details.website, `در این مدت می‌توانید به ${details.website} سر بزنید.`),
  ],
  queue: (_, say) => [say('busy'), say('wait')],
  invalid: (_, say) => [say('invalid')],
  voicemail: (_, say) => [say('voicemail')],
  promo: ({ details: { promo, website } }) => [
    promo && asSentence(promo),
    siteLine(website, `به ${website}${promo ? ' هم' : ''} سر بزنید.`),
  ],
}

const toneOf = (business: Pick<Business, 'tone'>): Tone =>
  (['formal', 'friendly', 'brief'] as const).find((known) => known === business.tone) ?? 'formal'

/** The ready text for a message of one kind among those that are made: nothing that the user hasn't said. */
export function composeLines(
  kind: string,
  { details, ...business }: Business,
  kinds: readonly string[] = [kind],
): string[] {
  const tone = toneOf(business)
  const given = Object.fromEntries(
    Object.entries(details)
      .map(([key, value]) => [key, typeof value === 'string' ? (saidToCallers(value) ?? '') : value] as const)
      .filter(([, value]) => typeof value !== 'string' || !isBlank(value)),
  )
  const say: Say = (name, gaps) => fill(name, tone, gaps)
  const lines = texts[kind as Kind]?.({ ...business, details: given }, say, tone, kinds)
  return (lines ?? []).filter((line): line is string => Boolean(line))
}

/** As the AI writes it: in written Persian where that is sure and wanted, and who waits is thanked after a pause. */
export function writeLines(kind: string, business: Business, kinds: readonly string[]): string[] {
  const tone = toneOf(business)
  const ready = composeLines(kind, business, kinds)
  if (kind === 'queue') return [...ready, '', fill('patience', tone)]
  return tone === 'formal' ? ready.flatMap((line) => rewriteScript(line, 'formal').variants[0] ?? line) : ready
}
