import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'

import { isSentence, without } from './sentences.ts'
import { isTime } from './times.ts'

interface Times {
  days?: string
  open?: string
  close?: string
}

/** «۸ صبح», and not «شبانه‌روزی» or «بعد از نماز». */
const isHour = (text: string) =>
  /^[\d۰-۹]/.test(text) || (/\p{L}/u.test(text) && isTime(text) && !/^(?:بعد|پس|قبل|پیش) از /.test(text))
const hourAfter = (word: string, hour = '') =>
  isHour(hour) ? `${word} ${without(`${word.slice(0, 2)}(?: ساعت)?|ساعت`, hour)}` : hour

const everyDay = 'همه.?روزه|هر روز|(?:[7۷]|هفت) روز هفته|تمام هفته|به صورت'
const aroundTheClock = 'همیشه|شبانه.?روز\\p{L}*|(?:24|۲۴) ساعت\\p{L}*|7/24|24/7|۲۴/۷|۷/۲۴'
const isAlways = new RegExp(`^(?:(?:${everyDay}|[\\s،])*(?:${aroundTheClock})[\\s،]*)+(?:${everyDay}|[\\s،])*$`, 'u')
const fromMidnightToMidnight = /^[0۰]{1,2}(?::[0۰]{2})?، (?:(?:24|۲۴|[0۰]{1,2})(?::[0۰]{2})?|23:59|۲۳:۵۹)$/

/** For places that are never closed: «شبانه‌روزی», and not «شنبه تا چهارشنبه، ۲۴ ساعته». */
export function alwaysOpen({ days = '', open = '', close = '' }: Times): string[] | undefined {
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

/** As one hears it: «شنبه-چهارشنبه», «شنبه دوشنبه», «۸.۳۰». */
const heard = (times = '') =>
  times
    .replace(/(?<=شنبه|جمعه)\s*[-–]\s*(?=\S*(?:شنبه|جمعه))/g, ' تا ')
    .replace(/(?<=شنبه|جمعه) (?=(?:\S{2,5}[ \u200c]?)?شنبه|جمعه)/g, '، ')
    .replace(/(?<![\d۰-۹])([\d۰-۹]{1,2})[./](?=[\d۰-۹]{2}(?![\d۰-۹/]))/g, '$1:')

const splitAtEnd = (days: string): [days: string, close: string] => {
  const [, before, close] = /^([^\d۰-۹]+?)،? تا (?:ساعت )?([\d۰-۹:]+(?: \p{L}+)?)$/u.exec(days) ?? []
  return before && close ? [before, close] : [days, '']
}

export function openingHours(times: Times): string | undefined {
  const [given, open, closing] = [times.days, times.open, times.close].map(heard) as [string, string, string]
  // «شنبه تا چهارشنبه تا ساعت ۱۴»
  const [days, close] = closing ? [given, closing] : splitAtEnd(given)
  const isWhole = Boolean(open && close)
  const end = open && close && isShift(open) ? `و ${without('و|از', close)}` : hourAfter('تا', close)
  const hours = isWhole ? `${hourAfter('از', open)} ${end}` : hourAfter('از ساعت', open) || hourAfter('تا ساعت', close)
  const said = daysWithHours(days, hours)
  if (!said) return undefined
  // «جمعه‌ها تعطیل», «روزهای زوج بانوان», «۱۸، پنجشنبه‌ها ۱۳»
  const isPlain = isTime(said) && !/[\d۰-۹]/.test(days) && !/[،؛]/.test(hours) && !/؛/.test(said)
  // «سه‌شنبه‌ها تعطیلیم»
  if (!isPlain) return (isSentence(days) ? '' : 'زمان پاسخگویی: ') + asSentence(said)
  if (hours ? !isWhole : /^(?:هر|همه)(?!\p{L})/u.test(days)) return `${said} پاسخگو هستیم.`
  return `${hours ? 'ساعت' : 'روزهای'} پاسخگویی ${said} است.`
}
