import { readWords } from '../words/read-words.ts'
import { numbers } from '../words/small-words.ts'
import type { Pair } from './meaning.ts'
import { isNumber, type Token, toPersianSigns } from './tokens.ts'

type Read = { pair: Pair; next: number; isMoney?: boolean } | undefined

const words = { fa: readWords(numbers, 'fa'), en: readWords(numbers, 'en') }
const scales = [
  { fa: 'هزار', en: 'thousand', value: 1e3 },
  { fa: 'میلیون', en: 'million', value: 1e6 },
  { fa: 'میلیارد', en: 'billion', value: 1e9 },
]
const units: Pair[] = [
  { fa: 'تومان', en: 'tomans' },
  { fa: 'ریال', en: 'rials' },
  { fa: 'دلار', en: 'dollars' },
  { fa: 'یورو', en: 'euros' },
  { fa: 'پوند', en: 'pounds' },
  { fa: 'درصد', en: 'percent' },
]
const singular = /^(toman|rial|dollar|euro|pound)$/
const signs: Record<string, string> = { $: 'دلار', '€': 'یورو', '£': 'پوند' }

/** How sure a number is: "at least two". */
const bounds: Record<string, string> = {
  'at least': 'دست‌کم',
  'at most': 'حداکثر',
  'up to': 'تا',
  'more than': 'بیش از',
  'less than': 'کمتر از',
  over: 'بیش از',
  about: 'حدود',
  around: 'حدود',
  nearly: 'تقریباً',
  almost: 'تقریباً',
}

const measured = /^(minute|hour|day|week|month|year|kilo|kilometer|meter)$/

/** What stands behind such a bound, read like any number. */
function bounded(tokens: readonly Token[], at: number, read: typeof countAt): Read {
  const two = bounds[`${tokens[at]?.plain} ${tokens[at + 1]?.plain}`]
  const bound = two ?? bounds[tokens[at]?.plain ?? '']
  const next = at + (two ? 2 : 1)
  // "about an hour"
  const isOne = /^an?$/.test(tokens[next]?.plain ?? '') && measured.test(tokens[next + 1]?.plain ?? '')
  if (bound && isOne) return { pair: { fa: `${bound} یک`, en: 'one' }, next: next + 1 }
  const count = bound ? read(tokens, next, 'en') : undefined
  return count && { ...count, pair: { ...count.pair, fa: `${bound} ${count.pair.fa}` } }
}

const grouped = (value: number) => value.toLocaleString('en-US')

/** "a few", "three to five" */
function vague(tokens: readonly Token[], at: number): Read {
  const [first, second, third] = tokens.slice(at, at + 3)
  if (/^a (few|couple)$/.test(`${first?.plain} ${second?.plain}`))
    return { pair: { fa: 'چند', en: 'several' }, next: at + (third?.plain === 'of' ? 3 : 2) }
  const numbers = [first, third].map((token) =>
    token && (isNumber(token) || words.en.has(token.plain))
      ? (words.en.get(token.plain)?.fa ?? toPersianSigns(token.plain))
      : undefined,
  )
  const joint = { to: 'تا', or: 'یا' }[second?.plain ?? '']
  // "Page 3 to 5", but "from 3 to 5" is a time.
  const unit = tokens[at + 3]?.plain ?? ''
  if (
    !joint ||
    numbers.includes(undefined) ||
    !/^[a-z]/.test(unit) ||
    /^(am|pm|in|on|at|and|or)$/.test(unit) ||
    tokens[at - 1]?.plain === 'from'
  )
    return undefined
  return {
    pair: { fa: `${numbers[0]} ${joint} ${numbers[1]}`, en: `${first!.plain} ${second!.plain} ${third!.plain}` },
    next: at + 3,
  }
}

/** A count: "3", "three", "2 million". Its words stay words. */
export function countAt(tokens: readonly Token[], at: number, from: 'fa' | 'en'): Read {
  const token = tokens[at]
  if (!token) return undefined
  const few = from === 'en' ? vague(tokens, at) : undefined
  if (few) return few
  const word = words[from].get(token.plain)
  if (!word && !isNumber(token)) return from === 'en' ? bounded(tokens, at, countAt) : undefined
  const scale = scales.find((known) => known[from] === tokens[at + 1]?.plain)
  const plain = word ?? { fa: toPersianSigns(token.plain), en: token.plain }
  if (!scale) return { pair: plain, next: at + 1 }
  const value = Number(token.plain.replaceAll(',', ''))
  // "90 thousand" is written 90,000 in English.
  const en = scale.value === 1e3 && Number.isInteger(value) ? grouped(value * 1e3) : `${plain.en} ${scale.en}`
  const read = { pair: { fa: `${plain.fa} ${scale.fa}`, en }, next: at + 2 }
  const and = from === 'fa' ? 'و' : 'and'
  const rest = scale.value > 1e3 && tokens[at + 2]?.plain === and ? countAt(tokens, at + 3, from) : undefined
  const small = rest && Number(rest.pair.en.replaceAll(',', ''))
  // "دو میلیون و ۵۰۰ هزار"
  if (!rest || !small || small < 1000 || Number.isNaN(value)) return read
  return {
    pair: { fa: `${read.pair.fa} و ${rest.pair.fa}`, en: grouped(value * scale.value + small) },
    next: rest.next,
  }
}

/** A number with its scale and its unit is one thing: "90 thousand tomans", "$20", "20%". */
export function amountAt(tokens: readonly Token[], at: number, from: 'fa' | 'en'): Read {
  const sign = signs[tokens[at]?.plain ?? '']
  if (sign) {
    const count = countAt(tokens, at + 1, from)
    const unit = units.find(({ fa }) => fa === sign)!
    return (
      count && {
        pair: { fa: `${count.pair.fa} ${sign}`, en: `${count.pair.en} ${unit.en}` },
        next: count.next,
        isMoney: true,
      }
    )
  }
  const most = from === 'en' && !isNumber(tokens[at] ?? { plain: '', written: '' }) && bounded(tokens, at, amountAt)
  if (most) return most
  const count = countAt(tokens, at, from)
  const next = tokens[count?.next ?? -1]?.plain
  if (!count || !next) return undefined
  const unit = units.find(
    ({ fa, en }) => next === (from === 'fa' ? fa : en) || (from === 'en' && singular.test(next) && en === `${next}s`),
  )
  const behind = signs[next]
  if (next === '%' || unit?.en === 'percent') {
    return {
      pair: { fa: `${count.pair.fa} درصد`, en: `${count.pair.en}${/\d$/.test(count.pair.en) ? '%' : ' percent'}` },
      next: count.next + 1,
    }
  }
  const found = unit ?? units.find(({ fa }) => fa === behind)
  if (!found) return undefined
  const one = /^(1|one)$/.test(count.pair.en)
  return {
    pair: { fa: `${count.pair.fa} ${found.fa}`, en: `${count.pair.en} ${one ? found.en.slice(0, -1) : found.en}` },
    next: count.next + 1,
    isMoney: true,
  }
}
