import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import type { Answer, Answerer } from './answer.ts'
import { phrases } from './sayings.ts'

const dayLength = 86_400_000

const inTehran = (now: Date, options: Intl.DateTimeFormatOptions, calendar = 'fa-IR') =>
  new Intl.DateTimeFormat(calendar, { timeZone: 'Asia/Tehran', ...options }).format(now)

const timeQuestions = phrases('ساعت چنده، ساعت چند است، ساعت چنده الان، what time is it')
const dateQuestions = phrases(
  'چندمه، چندم است، چندم ماهه، چندم ماه است، چند شنبه است، چند شنبه‌ست، چند شنبه س، چند شنبس، چندشنبه‌ست، چندشنبه است، چه روزیه، چه روزی است، تاریخ امروز، تاریخ امروز چیه، تاریخ امروز چنده، what day is it، what is the date',
)

export const dateAndTime: Answerer = ({ text, now }) => {
  const words = readWords(text)
  const asksOnly = (questions: string[]) =>
    words.has(...questions) && words.isAllOf([...questions, ...phrases('امروز، فردا، دیروز، الان، الآن، today، now')])
  if (asksOnly(timeQuestions)) {
    return { text: `در تهران ساعت ${inTehran(now, { hour: '2-digit', minute: '2-digit' })} است.` }
  }
  if (!asksOnly(dateQuestions)) return undefined
  const [name, days] = words.has('فردا') ? ['فردا', 1] : words.has('دیروز') ? ['دیروز', -1] : ['امروز', 0]
  const asked = new Date(now.getTime() + days * dayLength)
  return { text: `${name} ${onCalendars(asked)}.`.replace('است', days < 0 ? 'بود' : 'است') }
}

/** «شنبه، ۲۰ اسفند ۱۴۰۵ است (۱۱ مارس ۲۰۲۷ میلادی)» */
export function onCalendars(date: Date): string {
  const whole = { day: 'numeric', month: 'long', year: 'numeric' } as const
  const elsewhere = inTehran(date, whole, 'fa-IR-u-ca-gregory')
  return `${inTehran(date, { weekday: 'long' })}، ${inTehran(date, whole)} است (${elsewhere} میلادی)`
}

const months = phrases('فروردین، اردیبهشت، خرداد، تیر، مرداد، شهریور، مهر، آبان، آذر، دی، بهمن، اسفند').map(plainText)

/** Noon, which is the same day everywhere in Iran; leap years follow the calendar's cycle of 33 years. */
function solarDay(year: number, month: number, day: number): Date {
  const before = month <= 7 ? (month - 1) * 31 : (month - 1) * 30 + 6
  const days = -492_268 + 365 * (year - 1) + Math.floor((8 * year + 21) / 33) + before + day - 1
  return new Date((days + 0.5) * dayLength)
}

/** There is no 31st of مهر. */
export function dayOfMonth(year: number, month: number, day: number): Date | undefined {
  const date = solarDay(year, month, day)
  return plainText(inTehran(date, { month: 'long' })) === months[month - 1] ? date : undefined
}

export const yearOf = (date: Date) => Number(latinDigits(inTehran(date, { year: 'numeric' })).replace(/\D/g, ''))

/** Days of the year that people count towards. */
const feasts: readonly (readonly [names: RegExp, name: string, month: number, day: number])[] = [
  [/^(?:عید نوروز|نوروز|عید|پایان سال|آخر سال|اخر سال|سال نو|سال جدید|سال تحویل|تحویل سال|بهار)$/, 'نوروز', 1, 1],
  [/^(?:سیزده ?به ?در|سیزده بدر|13 ?به ?در|13 بدر)$/, 'سیزده‌به‌در', 1, 13],
  [/^(?:شب )?یلدا?$/, 'شب یلدا', 9, 30],
  [/^تابستان$|^تابستون$/, 'آغاز تابستان', 4, 1],
  [/^(?:اول مهر|مدرسه|مدرسه ها|باز شدن مدرسه ها|پاییز)$/, 'اول مهر', 7, 1],
  [/^زمستان$|^زمستون$/, 'آغاز زمستان', 10, 1],
  [/^روز معلم$/, 'روز معلم', 2, 12],
]

/** Holidays of the solar year; those of the lunar one move. */
const holidays = new Set(['1/1', '1/2', '1/3', '1/4', '1/12', '1/13', '3/14', '3/15', '11/22', '12/29'])
const asksForHoliday = /^(امروز|فردا|پس ?فردا) (?:تعطیل(?:ه|ی|یه)?|تعطیل است|تعطیل هست|تعطیل رسمیه|تعطیلیه)$/

function holidayOn(date: Date, name: string): Answer {
  const isFriday = inTehran(date, { weekday: 'short' }, 'en') === 'Fri'
  const place = latinDigits(inTehran(date, { month: 'numeric', day: 'numeric' }))
  const start = `${name} ${inTehran(date, { weekday: 'long' })}، ${inTehran(date, { day: 'numeric', month: 'long' })} است`
  if (isFriday || holidays.has(place)) return { text: `بله، ${start} و تعطیل است.` }
  return {
    text: `${start} و در تقویم شمسی تعطیل رسمی نیست. تعطیلی‌های قمری و ناگهانی را نمی‌دانم؛ تقویم گوشی را ببینید.`,
  }
}

interface Day {
  name: string
  date: Date
}

/** The next day that is called so: «عید», «۲۵ اسفند», «۳ تیر ۱۴۰۶». */
export function dayCalled(said: string, now: Date): Day | undefined {
  const [, day, month, year] = /^(\d{1,2}|اول) (?:ماه )?(\S+?)(?: (?:سال )?(1[34]\d\d))?$/.exec(said) ?? []
  const feast = feasts.find(([names]) => names.test(said))
  const place = feast ? feast[2] : months.indexOf(month ?? '') + 1
  const number = feast ? feast[3] : day === 'اول' ? 1 : Number(day)
  if (place === 0 || !(number > 0)) return undefined
  const soon = dayOfMonth(Number(year) || yearOf(now), place, number)
  const isOver = !year && soon && soon.getTime() < now.getTime() - dayLength / 2
  const date = isOver ? dayOfMonth(yearOf(now) + 1, place, number) : soon
  return date && { name: feast?.[1] ?? `${persianDigits(number)} ${inTehran(date, { month: 'long' })}`, date }
}

const left = '(?:مونده|مانده|مونده است|مانده است|باقی مانده|باقی مونده|دیگه مونده|هست|داریم|دیگه|دیگه است)'
const countings = [
  new RegExp(`^چند روز(?: دیگه| دیگر)? ?${left}?(?: به| تا) (.+?)(?: ${left})?$`),
  new RegExp(`^(?:تا|به) (.+?) چند روز(?: دیگه| دیگر)?(?: ${left})?$`),
  /^چند روز (?:دیگه|دیگر) (.+?)(?: ?(?:است|ست|ه|میشه|می شه))?$/,
]
const weekday =
  /^(.+?) (?:امسال )?(?:میشه |می شه |می شود |میفته |می افته )?(?:چند ?شنبه|چه روزی)(?: از هفته)?(?: ?(?:است|ه|ست?|میشه|می شه|می شود|میفته|می افته|هست))?(?: از هفته)?$/
const born =
  /^(?:من )?(?:متولد|سال تولدم|تولدم)? ?(?:(\d{1,2} \S+) )?(?:سال )?(1[34]\d\d)(?: (?:هستم|به دنیا (?:اومدم|آمدم|امدم)|ام|م|است))?(?: الان)? چند ?(?:سالمه|ساله ام|سالم است|سالم میشه|ساله میشم|ساله هستم|سال دارم)$/

const units: Record<string, number> = { روز: 1, هفته: 7 }
const later =
  /^(?:(?:اگه|اگر) )?(?:(?:امروز )?(\d{1,2} \S+)(?: ?(?:باشه|باشد|است|ه))? )?(\d{1,3}) (روز|هفته) (دیگه|دیگر|بعد|پیش|قبل)(?: از (\d{1,2} \S+))?(?: ?(?:میشه|می شه|می شود|است|بود))? (?:چندمه|چندم میشه|چندم|چه روزیه|چه روزی|چند ?شنبه|چند ?شنبه است)(?: ?(?:است|میشه|می شه|می شود|بود|ه))?$/

/** «۴۵ روز دیگه چندمه», «۱۰ روز بعد از ۱۲ دی چه روزیه» */
function shiftedDay(asked: string, now: Date): Answer | undefined {
  const [, first, count, unit, way, second] = later.exec(asked) ?? []
  if (!count) return undefined
  const from = first ?? second
  const start = from ? dayCalled(from, now)?.date : now
  const days = Number(count) * units[unit!]! * (way === 'پیش' || way === 'قبل' ? -1 : 1)
  return start && { text: `${onCalendars(new Date(start.getTime() + days * dayLength))}.` }
}

/** «چند روز مونده به عید», «۲۵ اسفند چند شنبه است», «متولد ۱۳۶۵ چند سالمه» */
export const countedDays: Answerer = ({ text, now }) => {
  const asked = latinDigits(plainText(text))
    .replace(/\u200c/g, ' ')
    .replace(/[؟?.!،]/g, '')
    .replace(/\s+/g, ' ')
    .trim()
    .replace(/^چند (?:ماه|هفته) (?=دیگه|دیگر|مونده|مانده)/, 'چند روز ')
  const shifted = shiftedDay(asked, now)
  if (shifted) return shifted
  const [, holiday] = asksForHoliday.exec(asked) ?? []
  if (holiday) {
    const days = ['امروز', 'فردا'].indexOf(holiday)
    return holidayOn(new Date(now.getTime() + (days < 0 ? 2 : days) * dayLength), holiday)
  }
  const [, birthday, birthYear] = born.exec(asked) ?? []
  if (birthYear) return ageAnswer(Number(birthYear), birthday ? dayCalled(birthday, now)?.date : undefined, now)
  const counted = countings.map((counting) => counting.exec(asked)?.[1]).find(Boolean)
  const towards = counted && dayCalled(counted, now)
  if (towards) {
    const days = Math.round((towards.date.getTime() - now.getTime()) / dayLength)
    if (days < 0) return undefined
    const rest = days === 0 ? `امروز ${towards.name} است` : `${persianDigits(days)} روز تا ${towards.name} مانده است`
    return { text: `${rest}: ${onCalendars(towards.date).replace(' است', '')}.` }
  }
  const named = weekday.exec(asked)?.[1]
  const day = named && dayCalled(named, now)
  return day ? { text: `${onCalendars(day.date)}.` } : undefined
}

function ageAnswer(birthYear: number, nextBirthday: Date | undefined, now: Date): Answer | undefined {
  const years = yearOf(now) - birthYear
  if (years < 1 || years > 120) return undefined
  const told = (count: number) => persianDigits(count)
  if (!nextBirthday) {
    return { text: `امسال ${told(years)} ساله می‌شوید؛ اگر روز تولدتان هنوز نرسیده، ${told(years - 1)} سال دارید.` }
  }
  const isAhead = yearOf(nextBirthday) === yearOf(now) && nextBirthday.getTime() > now.getTime() + dayLength / 2
  return { text: `${told(isAhead ? years - 1 : years)} سال دارید.` }
}
