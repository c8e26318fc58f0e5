import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { Department, Kind } from '../ivr-options.ts'
import { fill, keyName, type SentenceName, type Tone } from './sentences.ts'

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
  /^[-–—.\s]*$|^(?:ندار\p{L}*|خیر|نه|هیچ|فعلا?ً? ?ندار\p{L}*|نمی.?د[او]نم|(?:هنوز )?(?:معلوم|مشخص) نیست|نامشخص)$/u.test(
    text.trim(),
  )

/** Without the words that the sentence around it has already. */
const without = (beginning: string, text: string) => text.trim().replace(new RegExp(`^(?:${beginning})\\s+`), '')

/** Whole sentences end with their verb. */
const isSentence = (text: string) => isVerb(readWords(text).list.at(-1)?.text ?? '') || /تعطیل(?:یم|ه|ن)$/.test(text)

/** «۸ صبح», and not «شبانه‌روزی». */
const isHour = (text: string) =>
  /^[^\p{L}]*[\d۰-۹]|(?:صبح|ظهر|عصر|شب)$/u.test(text) && !/ساعته|^(?:بعد|پس|قبل|پیش) از /.test(text)
const hourAfter = (word: string, hour = '') =>
  isHour(hour) ? `${word} ${without(`${word.slice(0, 2)}(?: ساعت)?|ساعت`, hour)}` : hour

/** Such a place is never closed: «شبانه‌روزی», and not «شنبه تا چهارشنبه، ۲۴ ساعته». */
const isAlwaysOpen = ({ days = '', open = '', close = '' }: Business['details']) =>
  /^(?:(?:همه ?روزه|هر روز|همیشه|به صورت|[\s،])*(?:شبانه.?روز\p{L}*|(?:24|۲۴) ساعت\p{L}*|7\/24|24\/7|۲۴\/۷|۷\/۲۴)[\s،]*)+$/u.test(
    [days, open, close].filter(Boolean).join('، '),
  )

function openingHours({ days = '', open, close }: Business['details']): Line {
  const isWhole = Boolean(open && close)
  const hours = isWhole
    ? `${hourAfter('از', open)} ${hourAfter('تا', close)}`
    : hourAfter('از ساعت', open) || hourAfter('تا ساعت', close)
  const said = [days, hours].filter(Boolean).join('، ')
  if (!said) return undefined
  // «جمعه‌ها تعطیل»
  if (isSentence(days) || /تعطیل|شبانه|ساعته|جز|غیر/.test(said)) return `زمان پاسخگویی: ${asSentence(said)}`
  if (hours && !isWhole) return `${said} پاسخگو هستیم.`
  if (!hours && !/[\d۰-۹]|شنبه|جمعه|روز/.test(said)) return `زمان پاسخگویی: ${asSentence(said)}`
  return `${hours || /[\d۰-۹]/.test(said) ? 'ساعت' : 'روزهای'} پاسخگویی ${said} است.`
}

const feasts =
  'تعطیلات, نوروز, نوروز باستانی, سال نو, سال جدید, عید, عید فطر, عید سعید فطر, عید قربان, عید سعید قربان, عید غدیر, عید سعید غدیر, عید غدیر خم, عید مبعث, یلدا, شب یلدا, نیمهٔ شعبان'.split(
    ', ',
  )
const occasions =
  /^(?:ایام|تعطیلات|تعطیلی|عید|نوروز|سال نو|شب|روز|تاسوعا|عاشورا|اربعین|شهادت|رحلت|وفات|ارتحال|میلاد|ولادت|مبعث|نیمهٔ?|سالگرد|جشن|یلدا|سیزده|ماه|محرم|رمضان|فاطمیه)(?!\p{L})/u
const days = /^(?:بین |(?:از )?(?:[\d۰-۹]|(?:یک|دو|سه|چهار|پنج)?‌? ?شنبه|جمعه|امروز|فردا))/

/** Many holidays are days of mourning: a wish is only for those that are surely happy. */
function holidayLine(holiday: string, tone: Tone): string {
  if (isSentence(holiday)) return asSentence(holiday)
  const end = tone === 'formal' ? 'مجموعهٔ ما تعطیل است.' : 'این روزها تعطیل هستیم.'
  if (!holiday) return end
  const reason = without('به مناسبت|به دلیل|به علت|به خاطر|بخاطر', holiday)
  if (days.test(reason)) return `${reason} تعطیل هستیم.`
  if (tone === 'friendly' && readWords(reason).isAllOf(feasts)) {
    return fill('feast', tone, { name: without('تعطیلات', reason) })
  }
  return fill('holiday', tone, { reason: `${occasions.test(reason) ? 'مناسبت' : 'دلیل'} ${reason}` })
}

function returnLine(day: string): string {
  if (isSentence(day)) return `بازگشت به کار: ${asSentence(day)}`
  if (/^تا /.test(day)) return `${day} تعطیل هستیم.`
  return `${/^(?:(?:بعد|پس) از|با) /.test(day) ? day : `از ${without('از', day)}`} دوباره در خدمت شما هستیم.`
}

/** The lines of each message. */
const texts: Record<Kind, (business: Business, say: Say, tone: Tone) => Line[]> = {
  welcome: ({ business_name: name }, say, tone) => [
    !name && tone === 'brief' ? 'سلام، خوش آمدید.' : say('welcome', { name: name || 'مجموعهٔ ما' }),
    say('thanks'),
  ],
  menu: ({ details: { departments = [], operator_key } }, say) => [
    ...departments
      .filter(({ name, key }) => name && key)
      .map(({ name, key }) => say('department', { unit: name, key: keyName(key) })),
    operator_key && say('operator', { key: keyName(operator_key) }),
  ],
  after_hours: ({ details }, say) => [
    ...(isAlwaysOpen(details) ? ['به صورت شبانه‌روزی پاسخگوی شما هستیم.'] : [say('closed'), openingHours(details)]),
    details.website && `در هر ساعت از شبانه‌روز می‌توانید به ${details.website} سر بزنید.`,
  ],
  holiday: ({ details }, _, tone) => [
    holidayLine(details.holiday ?? '', tone),
    details.return && returnLine(details.return),
  ],
  queue: (_, say) => [say('busy'), say('wait')],
  invalid: (_, say) => [say('invalid')],
  voicemail: (_, say) => [say('voicemail')],
  promo: ({ details: { promo, website } }) => [
    promo && asSentence(promo),
    website && `${promo ? 'جزئیات را در' : 'ما را در'} ${website} ببینید.`,
  ],
}

/** The ready text for a kind of message: nothing that the user hasn't said. */
export function composeLines(kind: string, { details, ...business }: Business): string[] {
  const tone = (['formal', 'friendly', 'brief'] as const).find((known) => known === business.tone) ?? 'formal'
  const given = Object.fromEntries(
    Object.entries(details).filter(([, value]) => typeof value !== 'string' || !isBlank(value)),
  )
  const lines = texts[kind as Kind]?.({ ...business, details: given }, (name, gaps) => fill(name, tone, gaps), tone)
  return (lines ?? []).filter((line): line is string => Boolean(line))
}

/** As the AI writes it: who waits is thanked after a pause. */
export function writeLines(kind: string, business: Business): string[] {
  const lines = composeLines(kind, business)
  return kind === 'queue' ? [...lines, '', 'از شکیبایی شما سپاسگزاریم.'] : lines
}
