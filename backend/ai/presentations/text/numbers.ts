import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import type { SlideChart } from '../slide-content.ts'
import { isPersian } from './sentences.ts'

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
])

/** A number with its unit and nothing else. Telephone numbers, dates and ranges are none. */
function readAmount(text: string): Amount | undefined {
  const plain = latinDigits(text.trim()).replace(/^(?:حدود|تقریباً|نزدیک به|about|around)\s+/i, '')
  const [, sign = '', digits = '', rest = ''] =
    /^([-−+$€]?)\s*(\d+(?:[٬,]\d{3})*(?:[.٫]\d+)?)\s*([^\d.]*)\.?$/.exec(plain) ?? []
  if (!digits || /^0\d/.test(digits)) return undefined
  const words = rest.trim().split(/\s+/).filter(Boolean)
  if (words.length > 4 || /[،؛()]/.test(rest)) return undefined
  const scale = scales.get(words[0]?.toLowerCase() ?? '')
  const unit = (scale ? words.slice(1) : words).join(' ')
  const value = Number(digits.replace(/[٬,]/g, '').replace('٫', '.'))
  return {
    value: sign === '-' || sign === '−' ? -value : value,
    scale: scale ?? 1,
    unit: /^[$€]$/.test(sign) ? sign : unit === '%' || unit === '٪' ? 'درصد' : unit,
  }
}

const mostBars = 12
/** It would dwarf all others. */
const sum = /^(?:جمع|مجموع|کل|total|sum)(?:\s|$)/i

/** A chart of lines that each give a number of the same thing; "-" is a gap. */
export function chartOf(lines: readonly string[]): SlideChart | undefined {
  const pairs = lines.flatMap((line) => readPair(line) ?? [])
  const amounts = pairs.map(({ value }) => (/^[-–—]/.test(value) && !/\d|[۰-۹]/.test(value) ? null : readAmount(value)))
  const read = amounts.filter((amount) => amount !== null && amount !== undefined)
  const isList =
    pairs.length === lines.length && !amounts.includes(undefined) && !pairs.some(({ label }) => sum.test(label))
  if (!isList || read.length < 2 || lines.length > mostBars) return undefined

  const unit = read[0]!.unit
  // «تأسیس: ۱۳۹۸»; what each month has is a count.
  const areYears =
    !unit &&
    read.every(({ value, scale }) => scale === 1 && value > 1200 && value < 2100 && value % 1 === 0) &&
    !pairs.every(({ label }) => dates.test(label))
  if (areYears || read.some((amount) => amount.unit !== unit)) return undefined
  const scale = Math.min(...read.map((amount) => amount.scale))
  const scaleName = [...scales].find(
    ([name, size]) => size === scale && isPersian(name) === isPersian(lines.join('')),
  )?.[0]
  const values = amounts.map((amount) => (amount ? round((amount.value * amount.scale) / scale) : null))
  return {
    type: 'bar',
    labels: pairs.map(({ label }) => label),
    series: [{ name: '', values }],
    unit: [scale > 1 && scaleName, unit].filter(Boolean).join(' '),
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
  /^(?:(?:صبح|ظهر|عصر|شب|بهار|تابستان|پاییز|زمستان|شنبه|یکشنبه|دوشنبه|سه‌شنبه|چهارشنبه|پنج‌شنبه|پنجشنبه|جمعه|فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند|monday|tuesday|wednesday|thursday|friday|saturday|sunday|morning|noon|evening|january|february|march|april|may|june|july|august|september|october|november|december)(?:\s|$)|[\d۰-۹]{4}(?!\d)|[\d۰-۹]{1,2}[:٫][\d۰-۹]{2})/i

/** «هفتهٔ اول: …» and what else happens one after the other. */
export const isMoment = (label: string): boolean => periods.test(label) || dates.test(label)
