import type { Language } from '#backend/ai/hub/languages.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'

const solarMonths = [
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
const gregorianMonths = [
  'ژانویه',
  'فوریه',
  'مارس',
  'آوریل',
  'مه',
  'ژوئن',
  'ژوئیه',
  'اوت',
  'سپتامبر',
  'اکتبر',
  'نوامبر',
  'دسامبر',
]
const englishMonths = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

const twoDigits = (value: number) => String(value).padStart(2, '0')

/**
 * A year or a month as people write it ("1401/03", «خرداد ۱۴۰۱», "Jun 2022"), as "2022" or "2022-06"; nothing for what is
 * neither. Of a solar month it is the one with its 15th: with the 1st, each way back would lose a month.
 */
export function readYearMonth(text: string): string | undefined {
  const plain = latinDigits(text).trim()
  const [, year, month] = plain.match(/^(\d{4})(?:[/\-.](\d{1,2})(?:[/\-.]\d{1,2})?)?$/) ?? []
  if (year) return yearMonth(Number(year), month === undefined ? undefined : Number(month))
  const [, monthFirst, last] = plain.match(/^(\d{1,2})[/.-](\d{4})$/) ?? []
  if (last) return yearMonth(Number(last), Number(monthFirst))
  const [, name, named] = plain.match(/^(\p{L}+)\.?,? (\d{4})$/u) ?? []
  if (!name) return undefined
  const solar = solarMonths.indexOf(name)
  if (solar >= 0) return yearMonth(Number(named), solar + 1)
  const gregorian = Math.max(
    gregorianMonths.indexOf(name),
    englishMonths.findIndex((known) => name.toLowerCase().startsWith(known.toLowerCase())),
  )
  return gregorian >= 0 ? `${named}-${twoDigits(gregorian + 1)}` : undefined
}

function yearMonth(year: number, month: number | undefined): string | undefined {
  if (month !== undefined && (month < 1 || month > 12)) return undefined
  const isSolar = year < 1700
  if (month === undefined) return String(isSolar ? year + 621 : year)
  if (!isSolar) return `${year}-${twoDigits(month)}`
  return month < 10 ? `${year + 621}-${twoDigits(month + 3)}` : `${year + 622}-${twoDigits(month - 9)}`
}

export type Calendar = 'jalali' | 'gregorian'

/** "2022-06" as a resume shows it. */
export function monthText(value: string, language: Language, calendar: Calendar): string {
  const [year, month] = value.split('-').map(Number) as [number, number | undefined]
  if (language === 'en') return month ? `${englishMonths[month - 1]} ${year}` : String(year)
  if (calendar === 'gregorian') return persianDigits(month ? `${gregorianMonths[month - 1]} ${year}` : String(year))
  if (!month) return persianDigits(String(year - 621))
  return persianDigits(
    month > 3 ? `${solarMonths[month - 4]} ${year - 621}` : `${solarMonths[month + 8]} ${year - 622}`,
  )
}

export interface Period {
  start?: string | null
  end?: string | null
  is_current?: boolean
}

export function periodText({ start, end, is_current }: Period, language: Language, calendar: Calendar): string {
  const now = language === 'fa' ? 'اکنون' : 'Present'
  const last = is_current ? now : end ? monthText(end, language, calendar) : ''
  const first = start ? monthText(start, language, calendar) : ''
  return [...new Set([first, last])].filter(Boolean).join(' – ')
}

/** In months since year 0; a year without a month counts from its middle. */
export const monthsOf = (value: string): number => {
  const [year, month = 6] = value.split('-').map(Number) as [number, number | undefined]
  return year * 12 + month
}

/** Whole years, with both end months of each period; what was at the same time counts once. Unknown where a date lacks. */
export function yearsIn(periods: readonly Period[], thisMonth: number): number | undefined {
  const months = new Set<number>()
  for (const { start, end, is_current } of periods) {
    if (!start || !(end || is_current)) return undefined
    const last = is_current ? thisMonth : monthsOf(end!)
    for (let month = monthsOf(start); month <= last; month += 1) months.add(month)
  }
  return Math.floor(months.size / 12)
}
