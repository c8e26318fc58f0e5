import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Department, Kind } from '../ivr-options.ts'
import { fill, isSentence, keyName, type SentenceName, type Tone } from './sentences.ts'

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
  /^[-–—.\s]*$|^(?:ندار\p{L}*|خیر|نه|هیچ|فعلا?ً? ?ندار\p{L}*|نمی.?د[او]نی?م|(?:هنوز )?(?:معلوم|مشخص) نیست|نامشخص)$/u.test(
    text.trim(),
  )

/** Without the words that the sentence around it has already. */
const without = (beginning: string, text: string) => text.trim().replace(new RegExp(`^(?:${beginning})\\s+`), '')

/** «۸ صبح», and not «شبانه‌روزی». */
const isHour = (text: string) =>
  /^[^\p{L}]*[\d۰-۹]|(?:صبح|ظهر|عصر|شب)$/u.test(text) && !/ساعته|^(?:بعد|پس|قبل|پیش) از /.test(text)
const hourAfter = (word: string, hour = '') =>
  isHour(hour) ? `${word} ${without(`${word.slice(0, 2)}(?: ساعت)?|ساعت`, hour)}` : hour

const everyDay = 'همه.?روزه|هر روز|همیشه|(?:[7۷]|هفت) روز هفته|تمام هفته|به صورت'
const aroundTheClock = 'شبانه.?روز\\p{L}*|(?:24|۲۴) ساعت\\p{L}*|7/24|24/7|۲۴/۷|۷/۲۴'
const isAlways = new RegExp(`^(?:(?:${everyDay}|[\\s،])*(?:${aroundTheClock})[\\s،]*)+(?:${everyDay}|[\\s،])*$`, 'u')
const fromMidnightToMidnight = /^[0۰]{1,2}(?::[0۰]{2})?، (?:(?:24|۲۴|[0۰]{1,2})(?::[0۰]{2})?|23:59|۲۳:۵۹)$/

/** For places that are never closed: «شبانه‌روزی», and not «شنبه تا چهارشنبه، ۲۴ ساعته». */
function alwaysOpen({ days = '', open = '', close = '' }: Business['details']): Line[] | undefined {
  const [usual = '', even] = days.split(/[\s،]+(?=حتی )/)
  const hours = [open, close].filter(Boolean).join('، ').replace(fromMidnightToMidnight, 'شبانه‌روزی')
  if (!isAlways.test([usual, hours].filter(Boolean).join('، '))) return undefined
  return [`به صورت شبانه‌روزی${even ? `، ${even}،` : ''} پاسخگوی شما هستیم.`]
}

/** «۹ تا ۱۳»: a shift, with the other one in the next field. */
const isShift = (hours: string) => /[\d۰-۹].*(?:تا|[-–]).*[\d۰-۹]/.test(hours)

/** Between days that share their hours and others: «شنبه تا چهارشنبه و پنجشنبه تا ظهر», «… (جمعه‌ها تعطیل)». */
const betweenDays =
  /\s*[،؛(]\s*|\s[-–]\s|\sو\s(?=[^،؛]{0,5}(?:شنبه|جمعه)\S* (?:فقط )?(?:تا ظهر|(?:تا )?(?:ساعت )?[\d۰-۹]|تعطیل|صبح|عصر))/

const hasOwnHours = /[\d۰-۹]|تا ظهر|تعطیل|فقط|شبانه|(?:شنبه|جمعه)\S* (?:صبح|عصر)/

/** The hours stand before days that have others: «شنبه تا چهارشنبه، از ۸ تا ۱۷؛ پنجشنبه تا ظهر». */
function daysWithHours(days: string, hours: string): string {
  const parts = days.replaceAll(')', '').split(betweenDays).filter(Boolean)
  const other = parts.findIndex((part) => hasOwnHours.test(part) || isSentence(part))
  if (!hours || other < 1) return [days, hours].filter(Boolean).join('، ')
  return `${[...parts.slice(0, other), hours].join('، ')}؛ ${parts.slice(other).join('، ')}`
}

/** Not «ملاقات هر روز» or «بانوان صبح‌ها». */
const beginsWithTime =
  /^(?:[\d۰-۹]|(?:از|روز|ایام|هر|همه|تمام|فقط|صبح|ظهر|عصر|شب|بعد|پس|قبل|پیش|اول|آخر|تا|ساعت|شنبه|جمعه|یک|دو|سه|چهار|پنج|شش|هفت))/

function openingHours({ days = '', open, close }: Business['details']): Line {
  const isWhole = Boolean(open && close)
  const end = open && close && isShift(open) ? `و ${without('و|از', close)}` : hourAfter('تا', close)
  const hours = isWhole ? `${hourAfter('از', open)} ${end}` : hourAfter('از ساعت', open) || hourAfter('تا ساعت', close)
  const said = daysWithHours(days, hours)
  if (!said) return undefined
  // «جمعه‌ها تعطیل»
  if (isSentence(days) || !beginsWithTime.test(said) || /تعطیل|شبانه|ساعته|جز|غیر|؛/.test(said)) {
    return `زمان پاسخگویی: ${asSentence(said)}`
  }
  if (hours ? !isWhole : /^(?:هر|همه)(?!\p{L})/u.test(days)) return `${said} پاسخگو هستیم.`
  if (!hours && !/[\d۰-۹]|شنبه|جمعه|روز/.test(said)) return `زمان پاسخگویی: ${asSentence(said)}`
  return `${hours || /[\d۰-۹]/.test(said) ? 'ساعت' : 'روزهای'} پاسخگویی ${said} است.`
}

const feasts =
  'تعطیلات, نوروز, نوروز باستانی, سال نو, سال جدید, عید, عید فطر, عید سعید فطر, عید قربان, عید سعید قربان, عید غدیر, عید سعید غدیر, عید غدیر خم, عید مبعث, یلدا, شب یلدا, نیمهٔ شعبان'.split(
    ', ',
  )
const occasions =
  /^(?:ایام|تعطیلات|عید|نوروز|سال نو|شب|روز|تاسوعا|عاشورا|اربعین|شهادت|رحلت|وفات|ارتحال|میلاد|ولادت|مبعث|نیمهٔ?|سالگرد|جشن|یلدا|سیزده|ماه|محرم|رمضان|فاطمیه|هفتهٔ?|دههٔ?)(?!\p{L})/u
const days =
  /^(?:بین |تا |(?:از )?(?:[\d۰-۹]|(?:یک|دو|سه|چهار|پنج)?‌? ?شنبه|جمعه|امروز|فردا|پس.?فردا|اول|آخر|این هفته|هفتهٔ? (?:آینده|بعد)))/

/** Many holidays are days of mourning: a wish is only for those that are surely happy. */
function holidayLine(holiday: string, tone: Tone): string {
  const end = tone === 'formal' ? 'مجموعهٔ ما تعطیل است.' : 'این روزها تعطیل هستیم.'
  if (isSentence(holiday)) {
    if (/تعطیل|بسته|نیست|نمی|باز /.test(holiday)) return asSentence(holiday)
    return `${holiday.startsWith('چون ') ? `${holiday}،` : asSentence(holiday)} ${end}`
  }
  if (!holiday) return end
  const reason = without('به مناسبت|به دلیل|به علت|به خاطر|بخاطر|برای|بابت', holiday)
  if (/ به (?:دلیل|علت|خاطر|مناسبت) /.test(reason)) return `${asSentence(reason)} ${end}`
  if (days.test(reason)) return `${reason} تعطیل هستیم.`
  if (tone === 'friendly' && readWords(reason).isAllOf(feasts)) {
    return fill('feast', tone, { name: without('تعطیلات', reason) })
  }
  return fill('holiday', tone, { reason: `${occasions.test(reason) ? 'مناسبت' : 'دلیل'} ${reason}` })
}

/** «شنبه باز می‌کنیم», and neither «وقتی آب وصل شد» nor «خبر می‌دهیم». */
const tellsDay = /^(?!(?:هر )?(?:وقت|زمان|موقع|بعد|پس)|.* که ).*(?:شنبه|جمعه|فردا|[\d۰-۹]|هفته|روز|ماه|باز |برمی)/

function returnLine(day: string): string {
  if (isSentence(day)) return `${tellsDay.test(day) ? '' : 'بازگشت به کار: '}${asSentence(day)}`
  if (/^تا /.test(day)) return `این تعطیلی ${day} ادامه دارد.`
  // «دو هفته»
  if (/^\S+ (?:ساعت|روز|هفته|ماه)$/.test(day) && !/^(?:این|همین|همان|آن|اول|آخر|سر)/.test(day)) {
    return `بازگشت به کار: ${day}.`
  }
  const isWhole = /^(?:بعد|پس(?! فردا)|با|به|در|احتمالاً?|حدود) |^به\u200c?زودی/.test(day)
  return `${isWhole ? day : `از ${without('از', day)}`} دوباره در خدمت شما هستیم.`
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
    ...(alwaysOpen(details) ?? [say('closed'), openingHours(details)]),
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
    website && `به ${website}${promo ? ' هم' : ''} سر بزنید.`,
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
