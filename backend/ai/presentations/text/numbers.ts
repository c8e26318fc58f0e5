import { figuresIn } from '#backend/ai/hub/guard/figures.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { isPersian } from './sentences.ts'
import type { SlideChart } from './slide-content.ts'

interface Pair {
  label: string
  value: string
}

/** «فروردین: ۸۵ میلیون تومان»; times such as "8:00" are none. */
export function readPair(line: string): Pair | undefined {
  const [, label = '', value = ''] =
    /^([^:：]{1,40}?)\s*[:：](?!\/\/|(?<=[\d۰-۹][:：])[\d۰-۹])\s*(\S.*)$/.exec(line) ?? []
  return label && value ? { label, value } : undefined
}

/** «رمان ۴۵٪», «کوتاهی مو - ۲۵۰ هزار تومان», «۱۳۹۵ ۸۰ میلیون نفر»: a number and its unit behind what they belong to. */
export function readFigure(line: string): Pair | undefined {
  const [, label = '', value = ''] =
    /^([^\d۰-۹:：]{2,40}?|[\d۰-۹]{4})\s*(?:[-–—]\s+|\s)([-−+]?[$€]?[\d۰-۹].*)$/.exec(line) ?? []
  return label && readAmount(value) ? { label, value } : undefined
}

/** Both give a number of the same unit: lines of one list. */
export function areAlike(one: string, other: string): boolean {
  const [first, second] = [one, other].map((line) => readAmount(readFigure(line)?.value ?? ''))
  return Boolean(first?.unit || (first?.scale ?? 1) > 1) && first!.unit === second?.unit
}

interface Amount {
  value: number
  /** How many of the unit one is: 1000 in «۳ هزار تومان». */
  scale: number
  unit: string
}

const scales = new Map([
  ['هزار', 1e3],
  ['میلیون', 1e6],
  ['میلیارد', 1e9],
  ['thousand', 1e3],
  ['million', 1e6],
  ['billion', 1e9],
  ['k', 1e3],
])

const digits = '\\d+(?:[.,٬٫/]\\d+)*'
const scale = `(?:${[...scales.keys()].join('|')})(?!\\p{L})`
const amount = new RegExp(
  `^([-−+]?)\\s*([$€]?)\\s*(${digits}(?:\\s*${scale})?(?:\\s+و\\s+${digits}\\s*${scale})*)\\s*([^\\d.]*)\\.?$`,
  'iu',
)
/** Digits that name something: telephones, cards, products. */
const isCode = (written: string) => /^0\d/.test(written) || (/^\d{7,}$/.test(written) && !written.endsWith('000'))

/** A number with its unit and nothing else. Codes, dates and ranges are none. */
function readAmount(text: string): Amount | undefined {
  const plain = latinDigits(text.trim())
    .replace(/^(?:حدود|تقریباً|نزدیک به|about|around)\s+/i, '')
    // "2m" alone would be metres.
    .replace(/^([$€]\s*[\d.,]+)\s*m$/i, '$1 million')
  const [, sign = '', currency = '', number = '', unit = ''] = amount.exec(plain) ?? []
  const [figure, another] = figuresIn(number)
  if (!figure || another || (isCode(number) && !unit) || /[،؛()]/.test(unit)) return undefined
  if (unit.split(/\s+/).length > 3) return undefined
  const scaleName = /[^\d\s]+$/.exec(number)?.[0].toLowerCase() ?? ''
  return {
    value: sign === '-' || sign === '−' ? -figure.value : figure.value,
    scale: scales.get(scaleName) ?? 1,
    unit: currency || (/^[%٪]$/.test(unit) ? 'درصد' : unit.trim().replace('تومن', 'تومان')),
  }
}

const mostBars = 12
/** It would dwarf all others, or is one of many. */
const sum = /(?:^|\s)(?:جمع|مجموع|کل|هر|میانگین|معدل|total|sum|average|each)(?:\s|$)/i
/** What has come in less what has gone out: the others are no parts of one thing. */
const balance = /^(?:مانده|باقی[ ‌]?مانده|تراز|balance)(?:\s|$)/i
const naming = /(?:^|\s)(?:کد|شماره|تلفن|همراه|موبایل|کارت|پلاک|code|phone|number|no\.)(?:\s|$)/i
const yearly = /(?:^|\s)(?:سال|تاریخ|تأسیس|تاسیس|شروع|year|since|founded)(?:\s|$)/i

/** A sum or a remark, and not one of several numbers that a chart would lose. */
export function isBesideChart(line: string): boolean {
  const { label = '', value = '' } = readPair(line) ?? readFigure(line) ?? {}
  return (sum.test(label) && !/^هر (?:روز|هفته|ماه|سال)/.test(label)) || (!/^[\d۰-۹$€]/.test(value) && !isMoment(line))
}

/** Lines that give numbers, of whatever. */
export const haveNumbers = (lines: readonly string[]): boolean =>
  lines.length > 1 && lines.every((line) => /\d|[۰-۹]/.test((readPair(line) ?? readFigure(line))?.value ?? ''))

/**
 * A chart of lines that each give a number of the same thing; "-" is a gap. What they count must be plain from their unit
 * or because they follow each other in time, unless the user asks for a chart and so knows.
 */
export function chartOf(lines: readonly string[], isWanted = false): SlideChart | undefined {
  const pairs = lines.flatMap((line) => readPair(line) ?? readFigure(line) ?? [])
  const amounts = pairs.map(({ value }) => (/^[-–—]/.test(value) && !/\d|[۰-۹]/.test(value) ? null : readAmount(value)))
  const read = amounts.filter((amount) => amount !== null && amount !== undefined)
  if (pairs.length < lines.length || amounts.includes(undefined) || read.length < 2 || lines.length > mostBars) {
    return undefined
  }
  const { unit } = read[0]!
  const follow = pairs.every(({ label }) => isMoment(label))
  const isYear = ({ value, scale }: Amount) => scale === 1 && value > 1200 && value < 2100 && value % 1 === 0
  // «تأسیس: ۱۳۹۸»; what each month has is a count.
  const hasYears =
    !unit &&
    !follow &&
    (read.every(isYear) || pairs.some(({ label }, index) => yearly.test(label) && isYear(read[index]!)))
  // «کل: ۱۰۰», or whatever else it is called.
  const total = read.reduce((all, { value, scale }) => all + value * scale, 0)
  const hasSum = read.length > 2 && read.some(({ value, scale }) => value * scale * 2 === total)
  // «موبایل ۴۸ نفر» is no number of a telephone.
  const apart = unit ? [sum, balance] : [sum, balance, naming]
  const isOther = hasSum || pairs.some(({ label }) => apart.some((words) => words.test(label)))
  if (hasYears || isOther || read.some((amount) => amount.unit !== unit)) return undefined
  const isPlain = follow || unit === 'درصد' || (lines.every(readPair) && read.every(({ scale }) => unit || scale > 1))
  if (!isPlain && !isWanted) return undefined

  const least = Math.min(...read.map((amount) => amount.scale))
  const scaleName = [...scales].find(
    ([name, size]) => size === least && isPersian(name) === isPersian(lines.join('')),
  )?.[0]
  return {
    type: 'bar',
    labels: pairs.map(({ label }) => label),
    series: [{ name: '', values: amounts.map((amount) => (amount ? round(amount.value / least) : null)) }],
    unit: [least > 1 && scaleName, unit].filter(Boolean).join(' '),
    caption: '',
    source: '',
  }
}

/** As a text in that language writes it. */
export const numberText = (value: number, inPersian: boolean): string =>
  inPersian ? persianDigits(value).replace('.', '٫') : String(value)

const round = (value: number) => Number(value.toPrecision(12))

const periods =
  /^(?:هفته|روز|ماه|فاز|مرحله|گام|قدم|دوره|فصل|سال|دهه|ساعت|قرن|week|day|month|phase|step|year|stage|quarter)(?:[ٔ‌ی]|\s|$)/i
const dates =
  /^(?:(?:صبح|ظهر|عصر|شب|بهار|تابستان|پاییز|زمستان|(?:(?:یک|دو|سه|چهار|پنج)[ ‌]?)?شنبه|جمعه|فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند|monday|tuesday|wednesday|thursday|friday|saturday|sunday|morning|noon|evening|january|february|march|april|may|june|july|august|september|october|november|december)(?:\s|$)|[\d۰-۹]{4}(?!\d)|[\d۰-۹]{1,2}[:٫][\d۰-۹]{2})/i

/** «هفتهٔ اول: …» and what else happens one after the other. */
export const isMoment = (label: string): boolean => periods.test(label) || dates.test(label)

/** «ساعت ۸ پذیرش», «شنبه عدس‌پلو», «۱۳۷۱ تأسیس شد»: what happens behind when. */
export function readMoment(line: string): Pair | undefined {
  const [, label = '', value = ''] =
    /^((?:(?:ساعت|سال|روز|هفته|ماه) )?[\d۰-۹]{1,4}(?::[\d۰-۹]{2}| و (?:ربع|نیم))?|(?:(?:یک|دو|سه|چهار|پنج)[ ‌]?)?شنبه|جمعه)[ ‌]?(?:ها)?،? (\S.*)$/.exec(
      line,
    ) ?? []
  return label && (isMoment(label) || /^[\d۰-۹]{1,2}:/.test(label)) ? { label, value } : undefined
}
