import { latinDigits } from '#backend/ai/learning/texts/digits.ts'
import type { SlideChart } from '../slide-content.ts'

interface Pair {
  label: string
  value: string
}

/** «فروردین: ۸۵ میلیون تومان»; times such as "8:00" are none. */
export function readPair(line: string): Pair | undefined {
  const [, label = '', value = ''] = /^([^:：]{1,40}?)\s*[:：](?!\/\/)\s*(\S.*)$/.exec(line) ?? []
  return label && value && !(/[\d۰-۹]$/.test(label) && /^[\d۰-۹]{2}(?![\d۰-۹])/.test(value))
    ? { label, value }
    : undefined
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
export function readAmount(text: string): Amount | undefined {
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

/** A chart of lines that each give a number of the same thing. */
export function chartOf(lines: readonly string[], title: string): SlideChart | undefined {
  const pairs = lines.map(readPair)
  const amounts = pairs.map((pair) => pair && readAmount(pair.value))
  if (pairs.some((pair) => pair && sum.test(pair.label))) return undefined
  if (lines.length < 2 || lines.length > mostBars || amounts.includes(undefined)) return undefined
  const read = amounts as Amount[]
  const unit = read[0]!.unit
  const isYear = read.every(({ value, scale }) => scale === 1 && value > 1200 && value < 2100 && value % 1 === 0)
  if (read.some((amount) => amount.unit !== unit) || (!unit && isYear)) return undefined

  const scale = Math.min(...read.map((amount) => amount.scale))
  const scaleName = [...scales].find(
    ([name, size]) => size === scale && /[a-z]/.test(name) === !/[آ-ی]/.test(title),
  )?.[0]
  return {
    type: 'bar',
    labels: pairs.map((pair) => pair!.label),
    series: [{ name: title, values: read.map((amount) => round((amount.value * amount.scale) / scale)) }],
    unit: [scale > 1 && scaleName, unit].filter(Boolean).join(' '),
    caption: '',
    source: '',
  }
}

const round = (value: number) => Number(value.toPrecision(12))

const moments =
  /^(?:(?:هفته|روز|ماه|فاز|مرحله|گام|قدم|دوره|فصل|سال|دهه|ساعت|قرن|week|day|month|phase|step|year|stage|quarter)(?:[ٔ‌ی]|\s|$)|(?:صبح|ظهر|عصر|شب|بهار|تابستان|پاییز|زمستان|شنبه|یکشنبه|دوشنبه|سه‌شنبه|چهارشنبه|پنج‌شنبه|پنجشنبه|جمعه|فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند|monday|tuesday|wednesday|thursday|friday|saturday|sunday|morning|noon|evening|january|february|march|april|may|june|july|august|september|october|november|december)(?:\s|$)|[\d۰-۹]{4}(?!\d)|[\d۰-۹]{1,2}[:٫][\d۰-۹]{2})/i

/** «هفتهٔ اول: …» and what else happens one after the other. */
export const isMoment = (label: string): boolean => moments.test(label)
