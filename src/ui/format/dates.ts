import { tryParseDateTime } from '#core/api/json.ts'
import { onPhoneClock } from '#core/api/server-clock.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { twoDigits } from './digits.ts'
import { toSolarDate } from './solar-date.ts'

type DateText = string | null | undefined

const monthNames = [
  'فروردین',
  'اردیبهشت',
  'خرداد',
  'تیر',
  'مرداد',
  'شهریور',
  'مهر',
  'آبان',
  'آذر',
  'دی',
  'بهمن',
  'اسفند',
]

const noDate = '—'

/** An ISO 8601 text as a date; one without a zone is local time. */
export function parseLocalDateTime(text: DateText): Date | null {
  return text ? tryParseDateTime(text) : null
}

function format(text: DateText, write: (date: Date) => string): string {
  const date = parseLocalDateTime(text)
  return date ? write(date) : noDate
}

const longDate = (date: Date) => {
  const { year, month, day } = toSolarDate(date)
  return `${day} ${monthNames[month - 1]} ${year}`
}

const localTime = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`

/** "8 مهر 1405" */
export function formatJalaliLongDate(text: DateText): string {
  return format(text, longDate)
}

/** "8 مهر 1405، 13:30" */
export function formatJalaliLongDateTime(text: DateText): string {
  return format(text, (date) => `${longDate(date)}، ${localTime(date)}`)
}

/** "1405/07/08" */
export function formatJalaliDate(text: DateText): string {
  return format(text, (date) => {
    const { year, month, day } = toSolarDate(date)
    return `${year}/${twoDigits(month)}/${twoDigits(day)}`
  })
}

/** "13:30" */
export function formatLocalTime(text: DateText): string {
  return format(text, localTime)
}

export function relativeTimeText(text: DateText, now = Date.now()): string {
  return format(text, (date) => {
    const minutes = Math.floor((now - onPhoneClock(date).getTime()) / 60_000)
    const hours = Math.floor(minutes / 60)
    const days = Math.floor(hours / 24)
    if (minutes < 1) return copyText('همین حالا')
    if (hours < 1) return `${minutes} دقیقه پیش`
    if (days < 1) return `${hours} ساعت پیش`
    if (days === 1) return copyText('دیروز')
    return days < 7 ? `${days} روز پیش` : longDate(date)
  })
}

/** A Gregorian year, or year and month ("2020-03"), in the solar calendar; any other text stays as it is. */
export function formatJalaliYearMonth(text: DateText): string {
  const [, yearText, monthText] = /^(\d{4})(?:-(\d{2}))?$/.exec(text ?? '') ?? []
  if (!yearText) return text ?? ''
  if (!monthText) return String(Number(yearText) - 621)
  const monthIndex = Number(monthText) - 1
  if (monthIndex < 0 || monthIndex > 11) return text ?? ''
  const { year, month } = toSolarDate(new Date(Number(yearText), monthIndex, 15))
  return `${year}/${twoDigits(month)}`
}

export function formatYearMonthRange(start: DateText, end: DateText, isCurrent: boolean): string {
  const from = formatJalaliYearMonth(start)
  const to = isCurrent ? copyText('اکنون') : formatJalaliYearMonth(end)
  if (!from) return to
  return to && to !== from ? `${from} – ${to}` : from
}
