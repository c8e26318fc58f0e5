import Fraction from 'fraction.js'
import { polynomialTex } from '../polynomial.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { TopicAnswer } from './topic.ts'

const value = String.raw`-? ?\d+(?:\.\d+)?`
export const point = (x: string, y: string) => String.raw`\( ?(?<${x}>${value}) ?[,،;] ?(?<${y}>${value}) ?\)`
export const points = `${worded('[2] [نقطه|نقاط|نقطه‌های] [ی]')}[a-z]? ?${point('a', 'b')}(?: و |[،,] ?| تا )(?:نقطه ?(?:ی )?)?[a-z]? ?${point('c', 'd')}`

export const pointsIn = (found: Record<string, string | undefined>) =>
  ['a', 'b', 'c', 'd'].map((name) => new Fraction(found[name]!.replace(' ', ''))) as [
    Fraction,
    Fraction,
    Fraction,
    Fraction,
  ]

const pair = new RegExp(`[a-z]? ?${point('a', 'b')}`, 'g')
const slopeOf = new RegExp(
  String.raw`شیب\p{L}*(?: (?:آن|خط|برابر|مساوی|با))* ?=? ?(${value}(?:\/\d+)?)(?: (?:است|باشد|باشه|هست|داره|دارد))?`,
  'u',
)
/** All else that may stand beside the points. */
const around =
  /(?<!\p{L})(?:(?:معادله|معادل|خط|نقطه|نقاط|شیب|گذر|عبور|می ?گذر|بگذر|بنویس|پیدا|کن|چند|چی|حساب|بدست|دست|آور)\p{L}*|ی|را|رو|که|از|های|با|به|و|در|بین|2|می|است|هست|اش|ش|آن|y ?=)(?!\p{L})|[\s:،,.?؟]/gu

/** «معادلهٔ خطی که از (۱,۲) و (۳,۸) می‌گذرد», «خطی با شیب ۲ که از (۱,۵) می‌گذرد» */
export function lineThrough(text: string): TopicAnswer | undefined {
  const places = [...text.matchAll(pair)].map(({ groups }) =>
    [groups!.a!, groups!.b!].map((one) => new Fraction(one.replace(' ', ''))),
  ) as [Fraction, Fraction][]
  const without = text.replace(pair, ' ')
  const [told = '', given] = places.length === 1 ? (slopeOf.exec(without) ?? []) : []
  const [[a, b] = [], [c, d] = [], ...more] = places
  const isLine = /معادل/.test(text) || given !== undefined
  if (!a || !b || more.length > 0 || (!isLine && !/شیب/.test(text)) || without.replace(told, '').replace(around, ''))
    return undefined
  if (!given && (!c || !d || a.equals(c))) return undefined
  const slope = given ? new Fraction(given.replace(' ', '')) : d!.sub(b).div(c!.sub(a))
  const start = b.sub(slope.mul(a))
  const bracketed = (one: Fraction) => (one.lt(0) ? `(${numberTex(one)})` : numberTex(one))
  const shown = places.map(([x, y]) => `$(${numberTex(x)}, ${numberTex(y)})$`).join(' و ')
  const finding = {
    title: 'شیب خط',
    text: given
      ? `$m = ${numberTex(slope)}$`
      : `$m = \\frac{${numberTex(d!)} - ${bracketed(b)}}{${numberTex(c!)} - ${bracketed(a)}} = ${numberTex(slope)}$`,
    hint: given ? 'شیب در سؤال داده شده است.' : 'تفاوت عرض‌ها را بر تفاوت طول‌ها تقسیم کنید.',
  }
  if (!isLine)
    return {
      label: 'شیب خط',
      question: `شیب خطی که از ${shown} می‌گذرد`,
      answer: `$${numberTex(slope)}$`,
      values: [slope.valueOf()],
      steps: [finding],
      method: 'رفتن از نقطهٔ اول به دوم',
      check: 'با این شیب از نقطهٔ اول به نقطهٔ دوم می‌رسیم.',
    }
  return {
    label: 'معادلهٔ خط',
    question: `معادلهٔ خطی${given ? ` با شیب $${numberTex(slope)}$` : ''} که از ${shown} می‌گذرد`,
    answer: `$y = ${polynomialTex([start, slope], 'x')}$`,
    values: [],
    steps: [
      finding,
      {
        title: 'عرض از مبدأ',
        text: `$${numberTex(b)} - ${bracketed(slope)} \\times ${bracketed(a)} = ${numberTex(start)}$`,
        hint: 'نقطه را در $y = mx + h$ بگذارید.',
      },
    ],
    concept: 'معادلهٔ خط $y = mx + h$ است؛ $m$ شیب و $h$ عرض از مبدأ است.',
    mistakes: ['جابه‌جا نوشتن صورت و مخرج شیب'],
    method: 'جای‌گذاری نقطه',
    check: 'نقطه‌ها در معادله صدق می‌کنند.',
  }
}
