import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import type { Answerer } from './answer.ts'
import { dayCalled, dayOfMonth, onCalendars, yearOf } from './dates.ts'

const told = (year: number) => persianDigits(year)

/** «۷۸» is ۱۳۷۸. */
const whole = (year: string) => Number(year.length === 2 ? `13${year}` : year)

/** Solar years begin in March, so each has two others. */
const inOtherCalendar = (year: number, isSolar: boolean): string =>
  isSolar
    ? `سال ${told(year)} خورشیدی برابر ${told(year + 621)} میلادی است؛ از ۱۱ دی تا پایان اسفند، ${told(year + 622)}.`
    : `سال ${told(year)} میلادی برابر ${told(year - 621)} خورشیدی است؛ پیش از نوروز آن، ${told(year - 622)}.`

/** «۱۳۶۸/۰۷/۱۴», «1990-10-06» */
const writtenDates = (asked: string): Date[] =>
  [...asked.matchAll(/(?<!\d)((?:1[34]|19|20)\d\d)[/.-](\d{1,2})[/.-](\d{1,2})(?!\d)/g)].flatMap(([, ...parts]) => {
    const [year, month, day] = parts.map(Number) as [number, number, number]
    return year < 1600 ? (dayOfMonth(year, month, day) ?? []) : new Date(Date.UTC(year, month - 1, day, 12))
  })

/** «۱۳۷۰ به میلادی چنده», «متولد ۲۰۰۱ چند سالشه», «۱۵ مرداد ۷۸ به میلادی», «۱۳۷۵ چند سال پیش بود» */
export const countedYears: Answerer = ({ text, now }) => {
  const asked = latinDigits(plainText(text)).replace(/\u200c/g, ' ')
  const numbers = asked.match(/\d+/g) ?? []
  const toOther = /به (?:میلادی|شمسی|خورشیدی|هجری)|(?:میلادی|شمسی|خورشیدی)(?:ش|یش)? (?:چند|چی|میشه|می شه)/.test(asked)
  const [, day, year] = /(\d{1,2} \p{L}+) (?:سال )?(1[34]\d\d|\d\d)(?!\d)/u.exec(asked) ?? []
  if (toOther && day && numbers.length === 2) {
    const date = dayCalled(`${day} ${whole(year!)}`, now)?.date
    return date && { text: `${onCalendars(date)}.` }
  }
  const [date, until] = writtenDates(asked)
  if (date && until && /چند روز/.test(asked)) {
    return { text: `${told(Math.abs(Math.round((until.getTime() - date.getTime()) / 86_400_000)))} روز.` }
  }
  if (date && !until && (toOther || /چند ?شنبه|چه روزی/.test(asked))) return { text: `${onCalendars(date)}.` }
  const [only = ''] = numbers
  if (numbers.length !== 1 || !/^(?:1[2-4]\d\d|19\d\d|20\d\d|\d\d)$/.test(only)) return undefined
  const isBirth = /متولد|به دنیا|دنیا (?:او|آ|ا)مد|سال تولد/.test(asked)
  if (only.length === 2 && isBirth && /چه سالی|کدوم سال|چند میشم/.test(asked)) {
    const born = yearOf(now) - Number(only)
    return { text: `سال ${told(born)}؛ اگر روز تولدتان امسال هنوز نرسیده، ${told(born - 1)}.` }
  }
  if (only.length === 2 && !isBirth) return undefined
  const isSolar = whole(only) < 1600
  if (toOther) return { text: inOtherCalendar(whole(only), isSolar) }
  const years = (isSolar ? yearOf(now) : now.getFullYear()) - whole(only)
  if (years < 1) return undefined
  if (isBirth && /چند ?سال|سن|چند سالمه/.test(asked)) {
    return {
      text: `متولد ${told(whole(only))} امسال ${told(years)} ساله می‌شود و پیش از روز تولدش ${told(years - 1)} سال دارد.`,
    }
  }
  return /چند سال (?:پیش|قبل|گذشته)/.test(asked) ? { text: `${told(years)} سال پیش.` } : undefined
}
