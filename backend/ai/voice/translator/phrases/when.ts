import { countAt } from '../grammar/amounts.ts'
import { persianTokens } from '../grammar/persian-tokens.ts'
import { englishTokens, isNumber, type Token, toPersianSigns } from '../grammar/tokens.ts'
import { type Language, readWords } from '../words/read-words.ts'
import { days, moments, months, times } from '../words/times.ts'
import { timesFromEnglish } from './from-english.ts'
import { type Gap, PhraseBook } from './phrase-book.ts'

const dayWords = { fa: readWords(days, 'fa'), en: readWords(days, 'en') }
const monthWords = { fa: readWords(months, 'fa'), en: readWords(months, 'en') }
const other = { fa: 'en', en: 'fa' } as const

export const dayIn =
  (from: Language): Gap =>
  (tokens) =>
    tokens.length === 1 ? dayWords[from].get(tokens[0]!.plain)?.[other[from]] : undefined

export const monthIn =
  (from: Language): Gap =>
  (tokens) =>
    tokens.length === 1 ? monthWords[from].get(tokens[0]!.plain)?.[other[from]] : undefined

/** "دوشنبه‌ها", "Mondays" */
const daysIn =
  (from: Language): Gap =>
  (tokens) => {
    const [, stem = ''] = /^(.+?)(?:ها|s)$/.exec(tokens[0]!.plain) ?? []
    const known = tokens.length === 1 ? dayWords[from].get(stem) : undefined
    return known && (from === 'fa' ? `${known.en}s` : `${known.fa}‌ها`)
  }

const parts = /^(صبح|بامداد|ظهر|عصر|بعدازظهر|شب|نیمهشب)$/
const isTime = (text: string) => /^\d{1,2}(:\d\d)?$/.test(text) && Number.parseInt(text, 10) <= 24

function clockToEnglish(tokens: readonly Token[]): string | undefined {
  const [first, ...others] = tokens
  const count = first && countAt([first], 0, 'fa')
  if (!count) return undefined
  const digits = isNumber(first) ? first.plain : String(hours.indexOf(count.pair.en))
  if (!isTime(digits)) return undefined
  const words = others.map(({ plain }) => plain).join(' ')
  const half = /^و نیم ?/.exec(words)?.[0]
  const time = half ? `${digits}:30` : digits
  const part = words.slice(half?.length ?? 0)
  if (!part) return time
  if (!parts.test(part)) return undefined
  const hour = Number.parseInt(digits, 10)
  if (hour > 12) return time
  const isMorning = /^(صبح|بامداد)$/.test(part) || (part === 'شب' && (hour === 12 || hour < 5)) || part === 'نیمهشب'
  return `${time} ${isMorning ? 'a.m.' : 'p.m.'}`
}

const hours = [
  'zero',
  'one',
  'two',
  'three',
  'four',
  'five',
  'six',
  'seven',
  'eight',
  'nine',
  'ten',
  'eleven',
  'twelve',
]

function clockToPersian([time, ...others]: readonly Token[]): string | undefined {
  const word = hours.indexOf(time?.plain ?? '')
  const digits = word > 0 ? String(word) : time?.plain
  if (!digits || !isTime(digits)) return undefined
  const part = others.map(({ plain }) => plain).join(' ')
  const hour = Number.parseInt(digits, 10)
  const said = toPersianSigns(digits)
  if (!part || part === "o'clock") return said
  if (part === 'am') return `${said} ${hour === 12 ? 'شب' : hour < 4 ? 'بامداد' : 'صبح'}`
  if (part === 'pm') return `${said} ${hour === 12 ? 'ظهر' : hour < 5 ? 'بعدازظهر' : hour < 8 ? 'عصر' : 'شب'}`
  return undefined
}

/** "۱۵ آبان", "May 12", "May 12, 2026" */
const dateIn =
  (from: Language): Gap =>
  (tokens) => {
    const plain = tokens.map(({ plain }) => plain).filter((word) => word !== ',' && word !== 'ماه' && word !== 'of')
    if (plain.length === 1 && /^\d{2,4}[/-]\d\d?[/-]\d\d?$/.test(plain[0]!)) {
      return from === 'fa' ? plain[0] : toPersianSigns(plain[0]!)
    }
    const place = plain.findIndex((word) => monthWords[from].has(word))
    if (place < 0 || place > 1) return undefined
    const month = monthWords[from].get(plain[place]!)!
    const [day, year, ...more] = plain
      .filter((_, index) => index !== place)
      .map((word) => word.replace(/^(\d+)(st|nd|rd|th)$/, '$1'))
    // "آبان ۱۴۰۶"
    if (/^\d{4}$/.test(day ?? '') && !year)
      return from === 'fa' ? `${month.en} ${day}` : toPersianSigns(`${month.fa} ${day}`)
    if (!day || more.length > 0 || !/^\d{1,2}$/.test(day) || (year && !/^\d{4}$/.test(year))) return undefined
    if (from === 'fa') return `${month.en} ${day}${year ? `, ${year}` : ''}`
    return toPersianSigns([day, month.fa, year].filter(Boolean).join(' '))
  }

export const dateOf = (tokens: readonly Token[], from: Language) => dateIn(from)(tokens)

export const countOf =
  (from: Language): Gap =>
  (tokens) => {
    const count = countAt(tokens, 0, from)
    return count?.next === tokens.length ? count.pair[other[from]] : undefined
  }

export const clockOf = (from: Language): Gap => (from === 'fa' ? clockToEnglish : clockToPersian)

const books = new Map<Language, { when: PhraseBook; moment: PhraseBook }>()

function booksOf(from: Language) {
  const known = books.get(from)
  if (known) return known
  const tokensOf = from === 'fa' ? persianTokens : englishTokens
  const gaps: Record<string, Gap> = {
    day: dayIn(from),
    days: daysIn(from),
    date: dateIn(from),
    month: monthIn(from),
    clock: clockOf(from),
    n: countOf(from),
    // "the 15th"
    nth: ([token, ...more]) => {
      const [, day] = /^(\d{1,2})(?:st|nd|rd|th)$/.exec(token?.plain ?? '') ?? []
      return day && more.length === 0 ? toPersianSigns(`${day}\u200cام`) : undefined
    },
  }
  const moment = new PhraseBook(moments, from, tokensOf, gaps)
  const when = new PhraseBook(from === 'en' ? timesFromEnglish + times : times, from, tokensOf, {
    ...gaps,
    moment: (tokens) => moment.translate(tokens),
  })
  const made = { when, moment }
  books.set(from, made)
  return made
}

/** "1 days ago" is one day, "on Aban 1406" is in that month. */
const one = (text: string | undefined) =>
  text
    ?.replace(/\b(1|one) (minute|hour|day|night|week|month|year)s\b/g, '$1 $2')
    .replace(/\bon (?=[A-Z][a-z]+ \d{4}$)/, 'in ')
    // «در مه» is in the fog.
    // «تا سه روز دیگر» may be sooner.
    .replace(/^تا (?=.+ (?:دقیقهٔ|ساعت|روز|هفتهٔ|ماه|سال) دیگر$)/, '')
    .replace(/(?<=^|^تا |^قبل از |^بعد از |^از )(در|پایان|آخر|اول) مه$/, '$1 ماه مه')

const longest = 12

/** The longest time or span that begins here, in the other language. */
export function timeAt(tokens: readonly Token[], at: number, from: Language, kind: 'when' | 'moment' = 'when') {
  for (let next = Math.min(at + longest, tokens.length); next > at; next--) {
    const text = one(booksOf(from)[kind].translate(tokens.slice(at, next)))
    // A mere number is no time.
    if (text && !(next === at + 1 && from === 'en' && clockOf(from)(tokens.slice(at, next)))) return { text, next }
  }
  return undefined
}

export const momentOf = (tokens: readonly Token[], from: Language): string | undefined => {
  const found = timeAt(tokens, 0, from, 'moment')
  return found?.next === tokens.length ? found.text : undefined
}
export const whenOf = (tokens: readonly Token[], from: Language): string | undefined => {
  const found = timeAt(tokens, 0, from)
  return found?.next === tokens.length ? found.text : undefined
}
