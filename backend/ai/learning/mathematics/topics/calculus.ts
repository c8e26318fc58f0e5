import Fraction from 'fraction.js'
import { roughValue } from '../expression.ts'
import { type Polynomial, polynomialTex, quotientOf } from '../polynomial.ts'
import { readExpression } from '../read-expression.ts'
import { expressionTex, numberTex, resultTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { derivativeOf, integralOf, readPolynomial } from './polynomials.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const valueAt = (polynomial: Polynomial, x: Fraction) =>
  polynomial.reduce((sum, factor, power) => sum.add(factor.mul(x.pow(power)!)), new Fraction(0))

const value = String.raw`(?<a>-? ?\d+(?:[./]\d+)?)`
const number = (name: string) => String.raw`(?<${name}>-? ?\d+(?:\.\d+)?)`

/** Limits, areas below a curve, slopes of the usual functions and values of one's own. */
export const calculus: readonly Topic[] = [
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
