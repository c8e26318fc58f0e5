import Fraction from 'fraction.js'
import { isClose, roughValue } from '../expression.ts'
import { factorsOf, together } from '../factors.ts'
import { type Polynomial, polynomialTex, quotientOf } from '../polynomial.ts'
import { readExpression } from '../read-expression.ts'
import { expressionTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { formula, type Topic } from './topic.ts'

interface Read {
  text: string
  unknown: string
  polynomial: Polynomial
  valueAt: (x: number) => number
}

/** A polynomial with one letter. */
export function readPolynomial(signs = ''): Read | undefined {
  const [unknown, ...others] = new Set(signs.match(/[a-z]/g))
  const expression = unknown && others.length === 0 ? readExpression(signs.trim(), unknown) : undefined
  const quotient = expression && quotientOf(expression)
  if (!expression || !quotient || quotient.bottom.length > 1 || quotient.top.length < 2) return undefined
  return {
    text: expressionTex(expression, { unknown }),
    unknown: unknown!,
    polynomial: quotient.top,
    valueAt: (x) => roughValue(expression, x),
  }
}

const valueAt = (polynomial: Polynomial, x: number) =>
  polynomial.reduce((sum, factor, power) => sum + factor.valueOf() * x ** power, 0)

const places = [-3, -1.5, 0.5, 2, 4]
const inserted = 'چند عدد به جای مجهول گذاشته شد و دو عبارت هر بار برابر شدند.'

export const derivativeOf = (polynomial: Polynomial): Polynomial =>
  polynomial.slice(1).map((factor, index) => factor.mul(index + 1))

export const integralOf = (polynomial: Polynomial): Polynomial => [
  new Fraction(0),
  ...polynomial.map((factor, power) => factor.div(power + 1)),
]

const byTerms = (polynomial: Polynomial, unknown: string, sign: string, change: (one: Polynomial) => Polynomial) =>
  polynomial
    .map((factor, power) => ({ factor, power }))
    .filter(({ factor }) => factor.n !== 0n)
    .reverse()
    .map(({ factor, power }) => {
      const term = [...Array.from({ length: power }, () => new Fraction(0)), factor]
      const changed = change(term)
      const isZero = changed.every(({ n }) => n === 0n)
      return `$${sign.replace('#', polynomialTex(term, unknown))} = ${isZero ? '0' : polynomialTex(changed, unknown)}$`
    })
    .join('\n')

const expression = formula('formula')
const function_ = '(?:[fyg](?:\\([a-z]\\))? ?= ?)?'

/** What is done with a polynomial: multiplied out, taken apart, derived and integrated. */
export const polynomials: readonly Topic[] = [
  {
    wordings: [
      `${worded('(فاکتور [گیری]|تجزیه) [بگیرید|بگیر|کنید|کن] [از] [عبارت|چند‌جمله‌ای]')}[: ]*${expression}`,
      `(?:از )?${expression} ${worded('(را|رو)? (فاکتور|تجزیه|فاکتور‌گیری|به (صورت|شکل)? [حاصل] ضرب [تبدیل|بنویسید]|به حاصل‌ضرب [تبدیل])')}`,
    ],
    solve(found) {
      const read = readPolynomial(found.formula)
      const factors = read && factorsOf(read.polynomial, read.unknown)
      if (!read || !factors || factors.length < 2) return undefined
      const answer = together(factors)
      const back = readPolynomial(answer.replace(/\^\{(\d+)\}/g, '^$1'))
      if (!back || !places.every((x) => isClose(back.valueAt(x), read.valueAt(x)))) return undefined
      return {
        label: 'تجزیهٔ عبارت',
        question: `$${read.text}$ را تجزیه کنید.`,
        answer: `$${answer}$`,
        values: [],
        steps: [
          {
            title: 'نوشتن به شکل ضرب',
            text: `$${polynomialTex(read.polynomial, read.unknown)} = ${answer}$`,
            hint: 'اول عامل مشترک را بیرون بیاورید، بعد دو عدد پیدا کنید که حاصل‌ضربشان جملهٔ آخر و جمعشان ضریب وسط باشد.',
          },
        ],
        concept: 'تجزیه یعنی نوشتن یک عبارت به شکل ضرب؛ هر عامل یک ریشه را نشان می‌دهد.',
        mistakes: ['جابه‌جا نوشتن علامت‌های داخل پرانتز'],
        method: 'باز کردن دوبارهٔ پرانتزها',
        check: inserted,
      }
    },
  },
  {
    wordings: [
      `${worded('(ساده|باز|بسط|اتحاد|حاصل اتحاد|حاصل|حاصل‌ضرب) [کنید|کن|بدهید|بده|دهید] [عبارت|اتحاد|پرانتز]')}[: ]*${expression}`,
      `${expression} ${worded('(را|رو)? [در هم] (ساده|باز|بسط|ضرب)')}`,
      // A formula alone, with a letter and no sign of equality, can only be made simpler.
      `^${expression}$`,
    ],
    solve(found) {
      const read = readPolynomial(found.formula)
      if (!read || !places.every((x) => isClose(valueAt(read.polynomial, x), read.valueAt(x)))) return undefined
      const answer = polynomialTex(read.polynomial, read.unknown)
      if (answer.replace(/\s/g, '') === read.text.replace(/\s/g, '')) return undefined
      return {
        label: 'ساده کردن عبارت',
        question: `$${read.text}$ را ساده کنید.`,
        answer: `$${answer}$`,
        values: [],
        steps: [
          {
            title: 'باز کردن پرانتزها و جمع جمله‌های مشابه',
            text: `$${read.text} = ${answer}$`,
            hint: 'هر جملهٔ پرانتز اول را در هر جملهٔ پرانتز دوم ضرب کنید، بعد جمله‌های مشابه را جمع کنید.',
          },
        ],
        concept: 'فقط جمله‌هایی با هم جمع می‌شوند که مجهول و توانشان یکی است.',
        mistakes: ['فراموش کردن جملهٔ وسط در مربع یک پرانتز'],
        method: 'جای‌گذاری عدد',
        check: inserted,
      }
    },
  },
  {
    wordings: [
      `${worded('مشتق [ی] [تابع|عبارت] [ی]')}[: ]*${function_}${expression}`,
      `(?:از )?${function_}${expression} ${worded('(را|رو)? مشتق')}`,
    ],
    solve(found) {
      const read = readPolynomial(found.formula)
      if (!read) return undefined
      const { polynomial, unknown } = read
      const result = derivativeOf(polynomial)
      const near = (x: number) => (read.valueAt(x + 1e-5) - read.valueAt(x - 1e-5)) / 2e-5
      if (!places.every((x) => Math.abs(near(x) - valueAt(result, x)) < 1e-3 * Math.max(1, Math.abs(near(x)))))
        return undefined
      return {
        label: 'مشتق',
        question: `مشتق $${read.text}$`,
        answer: `$${polynomialTex(result, unknown)}$`,
        values: result.length === 1 ? [result[0]!.valueOf()] : [],
        steps: [
          {
            title: 'مشتق هر جمله',
            text: byTerms(polynomial, unknown, "(#)'", derivativeOf),
            hint: 'توان را در ضریب ضرب کنید و از توان یکی کم کنید؛ مشتق عدد تنها صفر است.',
          },
        ],
        concept: 'مشتق $x^n$ برابر $nx^{n-1}$ است.',
        mistakes: ['نگه داشتن عدد ثابت در مشتق'],
        method: 'شیب نمودار در چند نقطه',
        check: 'شیب نمودار در چند نقطه اندازه گرفته شد و با مشتق یکی بود.',
      }
    },
  },
]
