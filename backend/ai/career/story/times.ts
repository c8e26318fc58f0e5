import { latinDigits } from '#backend/core/digits.ts'
import { monthNames, readYearMonth } from '../text/dates.ts'
import type { Kind } from './lexicon.ts'
import type { Word } from './words.ts'

export interface Time {
  kind: Kind & ('range' | 'since' | 'until' | 'year' | 'long' | 'age')
  /** How many words it takes. */
  length: number
  start?: string
  end?: string
  isNow?: boolean
  /** In years, as far as it tells. */
  years?: number
}

const beforeYear = /^(?:سال|سالهای|سالای|ماه|اوایل|اواخر|اواسط|حدود|بهار|تابستان|تابستون|پاییز|زمستان|زمستون)$/
/** «تا پارسال» */
const relative: Record<string, () => number> = { پارسال: () => thisYear() - 1, امسال: () => thisYear() }
const isCounted =
  /^(?:نفر|درصد|هزار|میلیون|میلیارد|تومن|تومان|مشتری|کیلو|متر|متری|تا|عدد|سال|ساله|سالگی|سالمه|روز|ساعت|شاگرد|دستگاه|واحد|ماه|ماهه)$/
const today = /^(?:الان|الانم|حالا|اکنون|امروز|کنون|حال|همینالان)$/

/** The solar year, as «1405» is kept: by the year in which it begins. */
export const thisYear = (): number => new Date(Date.now() - 79 * 86_400_000).getFullYear()

/** «۹۴», «خرداد ۱۴۰۱»; a short one only where something says that it is a year. */
function yearAt(words: readonly Word[], at: number, isSaid: boolean): { date: string; length: number } | undefined {
  const month = monthNames.includes(words[at]?.text ?? '') ? words[at]!.text : ''
  const { key = '', text = '' } = words[month ? at + 1 : at] ?? {}
  const isShort = /^[5-9]\d$/.test(key)
  if (!/^(?:1[34]\d\d|19[5-9]\d|20[0-3]\d)(?:[./]\d{1,2})?$/.test(key) && !(isShort && (isSaid || month)))
    return undefined
  const year = isShort ? `13${key}` : latinDigits(text)
  const date = readYearMonth(month ? `${month} ${year}` : year)
  return date ? { date, length: month ? 2 : 1 } : undefined
}

function datesAt(words: readonly Word[], at: number): Time | undefined {
  const first = words[at]!.key
  let next = at
  const skip = () => {
    while (words[next] && !words[next + 1]?.mark && beforeYear.test(words[next]!.key)) next += 1
  }
  const end = (time: Omit<Time, 'length'>): Time | undefined =>
    isCounted.test(words[next]?.mark ? '' : (words[next]?.key ?? '')) ? undefined : { ...time, length: next - at }
  if (/^متولدم?$/.test(first)) {
    next += 1
    skip()
    const year = yearAt(words, next, true)
    return year && { kind: 'age', length: next + year.length - at }
  }
  if (first === 'تاکنون') return { kind: 'until', isNow: true, length: 1 }
  if (first === 'تا') {
    next += 1
    if (today.test(words[next]?.key ?? '')) return { kind: 'until', isNow: true, length: 2 }
    const year = relative[words[next]?.key ?? '']?.()
    if (year) return { kind: 'until', end: String(year), length: 2 }
    skip()
    const told = yearAt(words, next, true)
    next += told?.length ?? 0
    return told && end({ kind: 'until', end: told.date })
  }
  const isFrom = /^(?:از|بین|طی)$/.test(first)
  if (isFrom || (first === 'در' && beforeYear.test(words[at + 1]?.key ?? ''))) next += 1
  const begin = next
  skip()
  const isSaid = isFrom || next > begin
  const isRange = (place: number) =>
    /^(?:تا|الی|لغایت)$/.test(words[place]?.key ?? '') || (first === 'بین' && words[place]?.key === 'و')
  const start =
    yearAt(words, next, isSaid) ??
    // «۹۵ تا ۹۸», «۹۵-۱۴۰۰»
    (isRange(next + 1) || words[next + 1]?.mark === '-' ? yearAt(words, next, true) : undefined)
  if (!start) return undefined
  next += start.length
  const isDash = words[next]?.mark === '-'
  if (isRange(next) || isDash) {
    const before = next
    if (!isDash) next += 1
    if (words[next]?.key === 'به' || words[next]?.key === 'همین') next += 1
    if (today.test(words[next]?.key ?? '')) {
      next += 1
      return { kind: 'range', start: start.date, isNow: true, length: next - at }
    }
    const year = relative[words[next]?.key ?? '']?.()
    if (year) return { kind: 'range', start: start.date, end: String(year), length: next + 1 - at }
    skip()
    const last = yearAt(words, next, true)
    next += last?.length ?? 0
    if (last && last.date >= start.date) return end({ kind: 'range', start: start.date, end: last.date })
    next = before
  }
  if (isFrom) {
    if (words[next]?.key === 'به' && words[next + 1]?.key === 'بعد') next += 2
    if (words[next]?.key === 'تاکنون') next += 1
    return end({ kind: 'since', start: start.date })
  }
  return end({ kind: 'year', end: start.date })
}

const counts = 'یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|شانزده|هفده|هجده|نوزده|بیست'.split(
  '|',
)
const others = new Map([
  ['یه', 1],
  ['شیش', 6],
  ['پونزده', 15],
  ['شونزده', 16],
  ['هیجده', 18],
  ['سی', 30],
  ['چهل', 40],
])
const countOf = (key = ''): number | undefined =>
  /^\d{1,2}$/.test(key) ? Number(key) : counts.includes(key) ? counts.indexOf(key) + 1 : others.get(key)

function lengthAt(words: readonly Word[], at: number): Time | undefined {
  // «بچه‌های ۷ تا ۱۲ سال»
  if (words[at - 1]?.key === 'تا' && !words[at]!.mark) return undefined
  let next = at
  if (words[next]?.key === 'به' && words[next + 1]?.key === 'مدت') next += 2
  while (/^(?:حدود|حدودا|نزدیک|مدت|بیش|تقریبا)$/.test(words[next]?.key ?? ''))
    next += words[next + 1]?.key === 'از' ? 2 : 1
  // «۱۰ ۱۲ سال»
  const [least, most] = [countOf(words[next]?.key), countOf(words[next + 1]?.key)]
  if (least && most && most > least && most < least + 4 && !words[next + 1]!.mark) next += 1
  let years = countOf(words[next]?.key)
  if (years === undefined) return undefined
  next += 1
  // «بیست و پنج سال»
  const more = words[next]?.key === 'و' && years >= 20 ? countOf(words[next + 1]?.key) : undefined
  if (more) {
    years += more
    next += 2
  }
  const unit = words[next]?.mark ? '' : (words[next]?.key ?? '')
  if (!/^(?:سال|ساله|سالی|سالیه|سالمه|سالم|ماه|ماهه)$/.test(unit)) return undefined
  next += 1
  // «دو سالم اسنپ بودم»: two years, too.
  if (/^سالم/.test(unit) && years > 14) return { kind: 'age', length: next - at }
  if (unit === 'سال' && /^(?:سن|سنمه)$/.test(words[next]?.key ?? '')) return { kind: 'age', length: next - at + 1 }
  if (unit === 'سال' && words[next]?.key === 'دارم' && years > 17) return { kind: 'age', length: next - at + 1 }
  if (unit.startsWith('ماه')) years /= 12
  if (words[next]?.key === 'و' && /^نیم(?:ه|م)?$/.test(words[next + 1]?.key ?? '')) next += 2
  else if (words[next]?.key === 'و' && countOf(words[next + 1]?.key) && /^ماهه?$/.test(words[next + 2]?.key ?? ''))
    next += 3
  const isNow =
    /^(?:ساله|ماهه|سالیه)$/.test(unit) ||
    /^(?:نیمه|ماهه)$/.test(words[next - 1]?.key ?? '') ||
    /^(?:است|هست|میشه|میشود)$/.test(words[next]?.key ?? '')
  if (/^(?:است|هست|میشه|میشود)$/.test(words[next]?.key ?? '')) next += 1
  if (isNow && words[next]?.key === 'که') next += 1
  // «دو سال پیش», «۳ سال اول»
  const isBefore = words[next]?.key === 'قبل' && /^(?:از|اون|ازدواج)$/.test(words[next + 1]?.key ?? '')
  if (!isBefore && /^(?:پیش|قبل|اول|دوم|آخر|اخر|یکبار)$/.test(words[next]?.mark ? '' : (words[next]?.key ?? '')))
    return undefined
  return { kind: 'long', length: next - at, isNow, years }
}

export const timeAt = (words: readonly Word[], at: number): Time | undefined =>
  words[at] && (datesAt(words, at) ?? lengthAt(words, at))
