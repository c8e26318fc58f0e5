import { persianNumber } from '../amount-text.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import type { TopicAnswer } from './topic.ts'

const sum = '(?:مجموع|جمع|روی هم|با هم)\\p{L}*(?:(?! و )[^\\d.;?]){0,30}?#'
const difference = '(?:تفاضل|اختلاف|تفاوت|تفریق)\\p{L}*~#'
const inRow = 'متوالی|پشت سر هم|پیاپی'

interface Sought {
  all: number[]
  equation: string
}

/** «سه عدد متوالی», each by one or two more than the last. */
function rowOf(count: number, whole: number, kind?: string): Sought | undefined {
  const gap = kind ? 2 : 1
  const first = (whole - (gap * count * (count - 1)) / 2) / count
  const isOfKind = !kind || Math.abs(first % 2) === (kind === 'فرد' ? 1 : 0)
  if (!(count >= 2 && count <= 10) || !Number.isInteger(first) || !isOfKind) return undefined
  return {
    all: Array.from({ length: count }, (_, at) => first + at * gap),
    equation: Array.from({ length: count }, (_, at) => (at === 0 ? 'x' : `(x + ${at * gap})`)).join(' + '),
  }
}

/** From the smallest on: the one that is asked for, or all. */
function askedOf(all: readonly number[], question: string): readonly number[] {
  if (/بزرگ/.test(question)) return all.slice(-1)
  if (/کوچ/.test(question)) return all.slice(0, 1)
  return /وسط/.test(question) ? all.filter((_, at) => at * 2 === all.length - 1) : all
}

/** Numbers that are known by their sum and by how they compare. */
export function soughtNumbers(text: string): TopicAnswer | undefined {
  const telling = new Telling(text)
  const count = Number(telling.one('# ?(?:تا )?(?:عدد|برادر|خواهر|نفر|دوست)'))
  const whole = Number(telling.one(sum))
  if (!count || !whole || /ضرب|مربع|مجذور|نسبت|میانگین|رقم|معکوس|%/.test(text)) return undefined
  const [, kind] = /(?<!\p{L})(زوج|فرد)(?!\p{L})/u.exec(text) ?? []
  const apart = telling.one(difference) ?? telling.one('# (?:تا |واحد )?(?:از \\p{L}+ )?(?:بیش|بزرگ|کم|کوچک)‌تر')
  const times = apart ? undefined : telling.one('# برابر')
  const isRow = telling.says(inRow)
  if (!telling.isDone || isRow === Boolean(apart ?? times) || (!isRow && (count !== 2 || kind))) return undefined
  const small = apart ? (whole - Number(apart)) / 2 : whole / (Number(times) + 1)
  const found = isRow
    ? rowOf(count, whole, kind)
    : { all: [small, whole - small], equation: apart ? `x + (x + ${apart})` : `x + ${times}x` }
  if (!found?.all.every((one) => Number.isInteger(one * 100))) return undefined
  const wanted = askedOf(found.all, text.slice(text.search(/[^\d]*$/)))
  if (wanted.length === 0) return undefined
  return {
    label: isRow ? 'عددهای متوالی' : 'مسئلهٔ دو مقدار',
    question: text,
    answer: wanted.map((one) => `$${one}$`).join(' و '),
    values: [...wanted],
    steps: [
      { title: 'نوشتن معادله', text: `$${found.equation} = ${whole}$`, hint: 'کوچک‌ترین عدد را $x$ بنامید.' },
      { title: 'حل معادله', text: `$x = ${found.all[0]}$`, hint: 'جمله‌های مشابه را جمع و معادله را حل کنید.' },
      { title: 'همهٔ عددها', text: `$${found.all.join(',\\ ')}$`, hint: 'جواب را در عبارت عددهای دیگر بگذارید.' },
    ],
    method: 'جمع عددها',
    check: `مجموع عددها ${persianNumber(whole)} شد.`,
  }
}
