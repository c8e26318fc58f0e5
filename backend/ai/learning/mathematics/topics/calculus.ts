import Fraction from 'fraction.js'
import { roughValue } from '../expression.ts'
import { coefficient, type Polynomial, polynomialTex, quotientOf } from '../polynomial.ts'
import { readExpression } from '../read-expression.ts'
import { expressionTex, numberTex, resultTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { derivativeOf, integralOf, readPolynomial } from './polynomials.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const valueAt = (polynomial: Polynomial, x: Fraction) =>
  polynomial.reduce((sum, factor, power) => sum.add(factor.mul(x.pow(power)!)), new Fraction(0))

/** Divided by (x − a), which goes into it without a rest. */
function without(polynomial: Polynomial, a: Fraction): Polynomial {
  const result: Fraction[] = []
  let carried = new Fraction(0)
  for (let power = polynomial.length - 1; power > 0; power -= 1) {
    carried = coefficient(polynomial, power).add(carried.mul(a))
    result.unshift(carried)
  }
  return result
}

const derivatives: Record<string, [shown: string, result: string]> = {
  'sin x': ['\\sin x', '\\cos x'],
  'cos x': ['\\cos x', '-\\sin x'],
  'tan x': ['\\tan x', '1 + \\tan^{2} x'],
  'cot x': ['\\cot x', '-(1 + \\cot^{2} x)'],
  'ln x': ['\\ln x', '\\frac{1}{x}'],
  'e^x': ['e^{x}', 'e^{x}'],
  '√x': ['\\sqrt{x}', '\\frac{1}{2\\sqrt{x}}'],
  '1/x': ['\\frac{1}{x}', '-\\frac{1}{x^{2}}'],
}
const functions: Record<string, (x: number) => [value: number, slope: number]> = {
  'sin x': (x) => [Math.sin(x), Math.cos(x)],
  'cos x': (x) => [Math.cos(x), -Math.sin(x)],
  'tan x': (x) => [Math.tan(x), 1 + Math.tan(x) ** 2],
  'cot x': (x) => [1 / Math.tan(x), -(1 + 1 / Math.tan(x) ** 2)],
  'ln x': (x) => [Math.log(x), 1 / x],
  'e^x': (x) => [Math.exp(x), Math.exp(x)],
  '√x': (x) => [Math.sqrt(x), 1 / (2 * Math.sqrt(x))],
  '1/x': (x) => [1 / x, -1 / x ** 2],
}

const value = String.raw`(?<a>-? ?\d+(?:[./]\d+)?)`
const number = (name: string) => String.raw`(?<${name}>-? ?\d+(?:\.\d+)?)`

/** Limits, areas below a curve, slopes of the usual functions and values of one's own. */
export const calculus: readonly Topic[] = [
  {
    wordings: [
      `(?:حد|lim)(?: تابع| عبارت)?[: ]*${formula('formula')}${worded(' (وقتی|هنگامی که|زمانی که|در|اگر)')} (?:x ?)?(?:به|=|→|->)? ?${value}${worded(' [میل (کند|می‌کند|کنه|می‌کنه)]')}`,
      `(?:حد|lim) ?\\(?x ?(?:→|->|به) ?${value}\\)? ?${formula('formula')}`,
    ],
    solve({ formula: signs = '', a = '' }) {
      const read = readExpression(signs.trim(), 'x')
      const quotient = read && quotientOf(read)
      const place = new Fraction(a.replace(' ', ''))
      if (!quotient) return undefined
      let { top, bottom } = quotient
      let isCut = false
      while (top.length > 1 && bottom.length > 1 && valueAt(top, place).n === 0n && valueAt(bottom, place).n === 0n) {
        ;[top, bottom] = [without(top, place), without(bottom, place)]
        isCut = true
      }
      if (valueAt(bottom, place).n === 0n) return undefined
      const result = valueAt(top, place).div(valueAt(bottom, place))
      const near = [1e-5, -1e-5].map((step) => roughValue(read, place.valueOf() + step))
      if (!near.every((one) => Math.abs(one - result.valueOf()) < 1e-2 * Math.max(1, Math.abs(result.valueOf()))))
        return undefined
      const rest =
        bottom.length === 1
          ? polynomialTex(
              top.map((one) => one.div(bottom[0]!)),
              'x',
            )
          : `\\frac{${polynomialTex(top, 'x')}}{${polynomialTex(bottom, 'x')}}`
      const whole = expressionTex(read, { unknown: 'x' })
      return {
        label: 'حد',
        question: `حد $${whole}$ وقتی $x$ به $${numberTex(place)}$ میل می‌کند`,
        answer: `$${resultTex(result)}$`,
        values: [result.valueOf()],
        steps: [
          ...(isCut
            ? [
                {
                  title: 'ساده کردن عامل صفرکننده',
                  text: `$${whole} = ${rest}$`,
                  hint: 'صورت و مخرج هر دو صفر می‌شوند؛ تجزیه کنید و عامل مشترک را ساده کنید.',
                },
              ]
            : []),
          {
            title: 'جای‌گذاری',
            text: `$x = ${numberTex(place)} \\Rightarrow ${numberTex(result)}$`,
            hint: 'عدد را به جای $x$ بگذارید.',
          },
        ],
        concept: 'حد می‌گوید عبارت نزدیک آن نقطه به چه عددی نزدیک می‌شود، نه مقدار خود نقطه.',
        method: 'مقدار عبارت در دو طرف نقطه',
        check: 'عددهای خیلی نزدیک، از هر دو طرف، به همین جواب می‌رسند.',
      }
    },
  },
  {
    wordings: [
      `${worded('انتگرال [معین] [تابع|عبارت]')}[: ]*${formula('formula')}(?: d[a-z])? از ${number('from')} تا ${number('to')}`,
    ],
    solve({ formula: signs = '', from = '', to = '' }) {
      const read = readPolynomial(signs.replace(/ ?d[a-z] ?$/, ''))
      if (!read) return undefined
      const whole = integralOf(read.polynomial)
      const [start, end] = [from, to].map((one) => new Fraction(one.replace(' ', ''))) as [Fraction, Fraction]
      const result = valueAt(whole, end).sub(valueAt(whole, start))
      const count = 2000
      const width = (end.valueOf() - start.valueOf()) / count
      const area = Array.from({ length: count }, (_, at) => read.valueAt(start.valueOf() + (at + 0.5) * width) * width)
      const measured = area.reduce((sum, one) => sum + one, 0)
      if (Math.abs(measured - result.valueOf()) > 1e-3 * Math.max(1, Math.abs(measured))) return undefined
      const inside = polynomialTex(whole, read.unknown)
      return {
        label: 'انتگرال معین',
        question: `انتگرال $${read.text}$ از $${numberTex(start)}$ تا $${numberTex(end)}$`,
        answer: `$${resultTex(result)}$`,
        values: [result.valueOf()],
        steps: [
          {
            title: 'انتگرال نامعین',
            text: `$\\int ${read.text}\\,d${read.unknown} = ${inside}$`,
            hint: 'به هر توان یکی اضافه کنید و بر توان تازه تقسیم کنید.',
          },
          {
            title: 'بالا منهای پایین',
            text: `$${numberTex(valueAt(whole, end))} - ${valueAt(whole, start).lt(0) ? `(${numberTex(valueAt(whole, start))})` : numberTex(valueAt(whole, start))} = ${numberTex(result)}$`,
            hint: 'مقدار آن را در حد بالا و حد پایین حساب و از هم کم کنید.',
          },
        ],
        method: 'جمع مساحت نوارهای باریک',
        check: 'مساحت زیر نمودار با نوارهای باریک هم اندازه گرفته شد و همین بود.',
      }
    },
  },
  {
    wordings: [
      `${worded('مشتق [ی] [تابع|عبارت] [ی]')}[: ]*(?:(?:f\\(x\\)|y) ?= ?)?${formula('formula')}${worded(' (در|به ازای) [نقطه] [ی]')} ?(?:x ?= ?)?${value}`,
    ],
    solve({ formula: signs = '', a = '' }) {
      const read = readPolynomial(signs)
      const place = new Fraction(a.replace(' ', ''))
      if (!read) return undefined
      const slope = derivativeOf(read.polynomial)
      const result = valueAt(slope, place)
      const near = (read.valueAt(place.valueOf() + 1e-5) - read.valueAt(place.valueOf() - 1e-5)) / 2e-5
      if (Math.abs(near - result.valueOf()) > 1e-3 * Math.max(1, Math.abs(near))) return undefined
      const shown = polynomialTex(slope, read.unknown)
      return {
        label: 'مشتق در یک نقطه',
        question: `مشتق $${read.text}$ در $${read.unknown} = ${numberTex(place)}$`,
        answer: `$${numberTex(result)}$`,
        values: [result.valueOf()],
        steps: [
          {
            title: 'مشتق',
            text: `$(${read.text})' = ${shown}$`,
            hint: 'توان را در ضریب ضرب کنید و از توان یکی کم کنید.',
          },
          {
            title: 'جای‌گذاری',
            text: `$${read.unknown} = ${numberTex(place)} \\Rightarrow ${numberTex(result)}$`,
            hint: 'عدد را در مشتق بگذارید.',
          },
        ],
        method: 'شیب نمودار در همان نقطه',
        check: 'شیب نمودار در آن نقطه اندازه گرفته شد و همین بود.',
      }
    },
  },
  {
    wordings: [
      `${worded('مشتق [ی] [تابع|عبارت] [ی]')}[: ]*(?:(?:f\\(x\\)|y) ?= ?)?(?<name>(?:sin|cos|tan|cot|ln) ?\\(?x\\)?|e\\^\\(?x\\)?|√\\(?x\\)?|رادیکال x|1\\/x)`,
    ],
    solve({ name = '' }) {
      const key = name
        .replace('رادیکال ', '√')
        .replace(/[()]/g, '')
        .replace(/^(sin|cos|tan|cot|ln) ?x/, '$1 x')
      const known = derivatives[key]
      const slope = functions[key]
      if (!known || !slope) return undefined
      const measured = [0.7, 1.3].every(
        (x) => Math.abs((slope(x + 1e-6)[0] - slope(x - 1e-6)[0]) / 2e-6 - slope(x)[1]) < 1e-4,
      )
      if (!measured) return undefined
      return shortAnswer(
        'مشتق',
        `مشتق $${known[0]}$`,
        `$${known[1]}$`,
        [],
        ['فرمول مشتق', `$(${known[0]})' = ${known[1]}$`, 'این مشتق در جدول فرمول‌های کتاب هست.'],
        'شیب نمودار در چند نقطه اندازه گرفته شد و با مشتق یکی بود.',
      )
    },
  },
  {
    wordings: [
      `${worded('(اگر|اگه)?')} ?(?<f>[fgh])\\(x\\) ?= ?${formula('formula')}${worded(' [باشد|باشه|است] [آنگاه] [مقدار]')}[ :،,;.]*(?:و )?\\k<f>\\( ?${value} ?\\)`,
    ],
    solve({ f, formula: signs = '', a = '' }) {
      const read = readExpression(signs.trim(), 'x')
      const place = new Fraction(a.replace(' ', ''))
      const quotient = read && quotientOf(read)
      if (!quotient || valueAt(quotient.bottom, place).n === 0n) return undefined
      const result = valueAt(quotient.top, place).div(valueAt(quotient.bottom, place))
      if (
        Math.abs(roughValue(read, place.valueOf()) - result.valueOf()) >
        1e-6 * Math.max(1, Math.abs(result.valueOf()))
      )
        return undefined
      return shortAnswer(
        'مقدار تابع',
        `اگر $${f}(x) = ${expressionTex(read, { unknown: 'x' })}$ باشد، $${f}(${numberTex(place)})$ چند است؟`,
        `$${f}(${numberTex(place)}) = ${resultTex(result)}$`,
        result.valueOf(),
        [
          'جای‌گذاری',
          `$${expressionTex(read, { inserted: numberTex(place) })} = ${numberTex(result)}$`,
          `به جای $x$ عدد $${numberTex(place)}$ را بگذارید.`,
        ],
        'حاصل با محاسبهٔ دوم هم همین شد.',
      )
    },
  },
]
