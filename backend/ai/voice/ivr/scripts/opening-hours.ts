import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isTold, without } from './sentences.ts'
import { isTime } from './times.ts'

interface Times {
  days?: string
  open?: string
  close?: string
}

const everyDay = 'همه.?روزه|هر روز|(?:[7۷]|هفت) روز هفته|تمام هفته|هفته|به صورت'
const aroundTheClock = 'همیشه|شبانه.?روز\\p{L}*|(?:24|۲۴) ساعت\\p{L}*|7/24|24/7|۲۴/۷|۷/۲۴'
const isAlways = new RegExp(`^(?:(?:${everyDay}|[\\s،])*(?:${aroundTheClock})[\\s،]*)+(?:${everyDay}|[\\s،])*$`, 'u')
const fromMidnightToMidnight = /^[0۰]{1,2}(?::[0۰]{2})?، (?:(?:24|۲۴|[0۰]{1,2})(?::[0۰]{2})?|23:59|۲۳:۵۹)$/

/** For places that are never closed: «شبانه‌روزی», and not «شنبه تا چهارشنبه، ۲۴ ساعته». */
export function alwaysOpen(times: Times): string[] | undefined {
  const { days = '', open = '', close = '' } = chosen(times)
  const [usual = '', even] = days.split(/[\s،]+(?=حتی )/)
  const hours = [open, close].filter(Boolean).join('، ').replace(fromMidnightToMidnight, 'شبانه‌روزی')
  if (!isAlways.test([usual, hours].filter(Boolean).join('، '))) return undefined
  return [`به صورت شبانه‌روزی${even ? `، ${even}،` : ''} پاسخگوی شما هستیم.`]
}

const hasOwnHours = /[\d۰-۹](?! روز)|صبح|ظهر|عصر|شب|نماز|اذان|افطار|همیشه|متغیر|بستگی|(?:وقت|نوبت|هماهنگی) قبلی/
/** Not «روزهای تعطیل», which are days as well. */
const isClosed = /(?<!روزهای |ایام |غیر |حتی )تعطیل(?!ات)|بسته|نیستی?م|می[\s\u200c]?بند|زودتر|دیرتر/

/** Between days that share their hours and others: «شنبه تا چهارشنبه و پنجشنبه تا ظهر», «… (جمعه‌ها تعطیل)». */
const betweenDays =
  /\s*[،؛(]\s*|\s(?:ولی|اما)\s|\s[-–]\s(?!\S*(?:شنبه|جمعه)\S*$)|(?<=(?:تا|الی) \S+)\sو\s(?=[^،؛]{0,5}(?:شنبه|جمعه)(?:.?ها)? (?:فقط|تا|تعطیل|صبح|عصر|[\d۰-۹]))/

const daysApart = (days: string): [shared: string[], others: string[]] => {
  const parts = days.replaceAll(')', '').split(betweenDays).filter(Boolean)
  const other = parts.findIndex(
    (part, index) => hasOwnHours.test(part) || isClosed.test(part) || (index > 0 && isTime(parts[0]!) && !isTime(part)),
  )
  return other < 0 ? [parts, []] : [parts.slice(0, other), parts.slice(other)]
}

/** «پنجشنبه‌ها تا ۱»: these hours can't hold beside others; «روزهای زوج عصرها» only says when they are. */
const endsElse = /(?<!\S)(?:تا|الی|از) (?:ساعت )?(?:[\d۰-۹]|ظهر|عصر|شب|غروب|یک|دو|سه|چهار|پنج|شش|هفت|هشت)(?!\S*شنبه)/
const manyDays = /(?:شنبه|جمعه).*(?:تا|الی|[-–]).*(?:شنبه|جمعه)|هر روز|همه.?روزه/

/** The form comes with these hours: beside «عصرها» or «۹ تا ۱۳» nobody has chosen them. */
function chosen({ days = '', open, close }: Times): Times {
  const [shared, others] = daysApart(days)
  const isOurs =
    !shared.length &&
    ((open === '08:00' && close === '17:00' && others.some((part) => hasOwnHours.test(part))) ||
      // «شنبه تا چهارشنبه ۸ تا ۱۶» says all there is.
      others.some((part) => manyDays.test(part) && endsElse.test(part)))
  return isOurs ? { days } : { days, open, close }
}

/** As one hears it: «شنبه-چهارشنبه», «شنبه دوشنبه», «۸.۳۰». */
const heard = (times: string) =>
  times
    .replace(/(?<=شنبه|جمعه)\s*[-–]\s*(?=\S*(?:شنبه|جمعه))/g, ' تا ')
    .replace(/(?<=شنبه|جمعه) (?=(?:\p{L}{2,5}[ \u200c]?)?شنبه|جمعه)/gu, '، ')
    .replace(/(?<![\d۰-۹])([\d۰-۹]{1,2})[./](?=[\d۰-۹]{2}(?![\d۰-۹/]))/g, '$1:')

/** «۹ تا ۱۳»: a shift, with the other one in the next field. */
const isShift = (hours: string) => /[\d۰-۹].*(?:تا|[-–]).*[\d۰-۹]/.test(hours)

function hoursBetween(open = '', close = ''): string {
  const [from, to] = [without('از(?: ساعت)?|ساعت', open), without('تا(?: ساعت)?|ساعت|و|از', close)]
  if (from && to) return `از ${from} ${isShift(open) ? 'و' : 'تا'} ${to}`
  return [from && 'از', to && 'تا', /^[\d۰-۹]/.test(from || to) && 'ساعت', from || to].filter(Boolean).join(' ')
}

/** Whatever was written fits behind a label; the hours stand beside the days that have no others. */
export function openingHours(times: Times): string | undefined {
  const { days = '', open, close } = chosen(times)
  const hours = hoursBetween(open, close)
  if (!hours && isTold(days)) return asSentence(days)
  const [shared, others] = daysApart(days)
  // «جمعه‌ها تعطیل» has no hours, «فقط عصرها» has.
  const isWhole =
    !hours || (!shared.length && others.length > 0 && !isClosed.test(others[0]!) && !endsElse.test(others[0]!))
  const parts = isWhole ? [[days, hours]] : [[...shared, hours], others]
  const said = parts
    .map((part) => part.filter(Boolean).join('، '))
    .filter(Boolean)
    .join('؛ ')
  return said ? `زمان پاسخگویی: ${asSentence(heard(said))}` : undefined
}
