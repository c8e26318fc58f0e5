import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { exactOf } from '../expression.ts'
import { coefficient, minus, quotientOf } from '../polynomial.ts'
import { readExpression } from '../read-expression.ts'
import { expressionTex, numberTex, resultTex } from '../tex.ts'
import { formula, type Topic } from './topic.ts'

/** The letters with these values in their places. */
const inserted = (signs: string, values: Record<string, Fraction | number>) =>
  signs.replace(/[a-z]/g, (letter) => `(${new Fraction(values[letter]!).toFraction()})`)

const exactAt = (signs: string, values: Record<string, Fraction | number>) => {
  const expression = readExpression(inserted(signs, values))
  return expression && exactOf(expression)
}

interface Line {
  text: string
  a: Fraction
  b: Fraction
  c: Fraction
}

/** "2x + y = 7" as a·x + b·y = c; nothing where a letter has a power or stands below a line. */
export function lineOf(signs: string, [x, y]: readonly string[]): Line | undefined {
  const [left, right, ...more] = signs.split('=')
  if (!left || !right || more.length > 0) return undefined
  const at = (one: number, other: number) => {
    const values = { [x!]: one, [y!]: other }
    const [first, second] = [exactAt(left, values), exactAt(right, values)]
    return first && second && first.sub(second)
  }
  const [origin, alongX, alongY, both, far] = [at(0, 0), at(1, 0), at(0, 1), at(1, 1), at(3, -2)]
  if (!origin || !alongX || !alongY || !both || !far) return undefined
  const [a, b] = [alongX.sub(origin), alongY.sub(origin)]
  const isStraight = both.equals(origin.add(a).add(b)) && far.equals(origin.add(a.mul(3)).sub(b.mul(2)))
  return isStraight ? { text: signs.trim().replaceAll('*', ' \\times '), a, b, c: origin.neg() } : undefined
}

const term = (factor: Fraction, letter: string, isFirst: boolean) => {
  if (factor.n === 0n) return ''
  const size = factor.abs().equals(1) ? '' : numberTex(factor.abs())
  if (isFirst) return `${factor.lt(0) ? '-' : ''}${size}${letter}`
  return ` ${factor.lt(0) ? '-' : '+'} ${size}${letter}`
}

export const equation = (name: string) => String.raw`(?<${name}>[-\d(a-z][-+*/()\d.a-z ]*=[-+*/()\d.a-z ]*[\da-z)])`
const signOf: Record<string, string> = { '<': '<', '>': '>', '≤': '\\le', '≥': '\\ge' }
const turned: Record<string, string> = { '<': '>', '>': '<', '≤': '≥', '≥': '≤' }

export const severalAnswers: readonly Topic[] = [
  {
    wordings: [
      `(?:دستگاه(?: معادلات| معادله| ی)*[: ]*)?${equation('first')}(?: ?[،,;] ?| و )+${equation('second')}`,
      `\\( ?${equation('first')}(?: ?[,،;] ?)${equation('second').replace(/\)\]\)$/, '])')} ?\\)`,
      // Without anything between them: "x + y = 10 x - y = 4"
      String.raw`(?<first>[-\da-z][-+*\da-z ]*= ?-?\d+) (?<second>-?\d*[a-z] ?[-+][-+*\da-z ]*= ?-?\d+)`,
    ],
    solve({ first = '', second = '' }) {
      const letters = [...new Set(`${first}${second}`.match(/[a-z]/g))].sort()
      if (letters.length !== 2) return undefined
      const [one, other] = [lineOf(first, letters), lineOf(second, letters)]
      const [x, y] = letters as [string, string]
      if (!one || !other) return undefined
      const divisor = one.a.mul(other.b).sub(other.a.mul(one.b))
      if (divisor.n === 0n) return undefined
      const values = {
        [x]: one.c.mul(other.b).sub(other.c.mul(one.b)).div(divisor),
        [y]: one.a.mul(other.c).sub(other.a.mul(one.c)).div(divisor),
      }
      const holds = [first, second].every((line) => {
        const [left, right] = line.split('=')
        const [before, after] = [exactAt(left!, values), exactAt(right!, values)]
        return before !== undefined && after !== undefined && before.equals(after)
      })
      if (!holds) return undefined
      // x goes first where one equation has it alone; else both are multiplied until its factors are alike.
      const [times, otherTimes] = [other.a, one.a]
      const rest = {
        b: one.b.mul(times).sub(other.b.mul(otherTimes)),
        c: one.c.mul(times).sub(other.c.mul(otherTimes)),
      }
      const alone = rest.b.n === 0n ? undefined : `${term(rest.b, y, true)} = ${numberTex(rest.c)}`
      const told = letters.map((letter) => `$${letter} = ${resultTex(values[letter]!)}$`).join(' و ')
      const plain = one.a.n === 0n || other.a.n === 0n
      return {
        label: 'دستگاه دو معادله',
        question: `$${one.text}$ و $${other.text}$`,
        answer: told,
        values: letters.map((letter) => values[letter]!.valueOf()),
        steps: [
          ...(alone && !plain
            ? [
                {
                  title: `حذف $${x}$`,
                  text: `معادلهٔ اول را در $${numberTex(times)}$ و دومی را در $${numberTex(otherTimes)}$ ضرب و از هم کم می‌کنیم: $${alone}$`,
                  hint: `دو معادله را در عددهایی ضرب کنید که ضریب $${x}$ در هر دو یکی شود، بعد از هم کمشان کنید.`,
                },
              ]
            : []),
          {
            title: `پیدا کردن $${y}$ و جای‌گذاری`,
            text: told,
            hint: `اول $${y}$ را پیدا کنید و در یکی از معادله‌ها بگذارید.`,
          },
        ],
        concept: 'جواب دستگاه در هر دو معادله صدق می‌کند.',
        mistakes: ['ضرب نکردن همهٔ جمله‌های یک معادله'],
        method: 'جای‌گذاری جواب در هر دو معادله',
        check: 'جواب در هر دو معادله جای‌گذاری شد و هر دو برقرار بودند.',
      }
    },
  },
  {
    wordings: [`(?:نامعادله(?: ی)?[: ]*)?${formula('left')}(?<sign>[<>]=?|≤|≥) ?${formula('right')}`],
    solve({ left = '', right = '', sign = '' }) {
      const [unknown, ...others] = new Set(`${left}${right}`.match(/[a-z]/g))
      const [one, other] = [left, right].map((side) => readExpression(side.trim(), unknown))
      const [first, second] = [one && quotientOf(one), other && quotientOf(other)]
      if (!unknown || others.length > 0 || !one || !other || !first || !second) return undefined
      if (first.bottom.length > 1 || second.bottom.length > 1) return undefined
      const difference = minus(first.top, second.top)
      if (difference.length !== 2) return undefined
      const [factor, constant] = [coefficient(difference, 1), coefficient(difference, 0).neg()]
      const border = constant.div(factor)
      const written = sign.replace('<=', '≤').replace('>=', '≥')
      const result = factor.lt(0) ? turned[written]! : written
      const inside = result === '<' || result === '≤' ? border.sub(1) : border.add(1)
      const holdsAt = (place: Fraction) => {
        const [before, after] = [exactOf(one, place)!, exactOf(other, place)!]
        return written === '<' || written === '≤' ? before.lt(after) : before.gt(after)
      }
      if (!holdsAt(inside) || holdsAt(border.mul(2).sub(inside))) return undefined
      const look = { unknown }
      const whole = `${expressionTex(one, look)} ${signOf[written]} ${expressionTex(other, look)}`
      const answer = `${unknown} ${signOf[result]} ${numberTex(border)}`
      return {
        label: 'نامعادله',
        question: `$${whole}$`,
        answer: `$${answer}$`,
        values: [],
        steps: [
          {
            title: 'بردن مجهول‌ها به یک طرف',
            text: `$${term(factor, unknown, true)} ${signOf[written]} ${numberTex(constant)}$`,
            hint: `جمله‌هایی را که $${unknown}$ دارند به یک طرف و عددها را به طرف دیگر ببرید.`,
          },
          ...(factor.equals(1)
            ? []
            : [
                {
                  title: `تقسیم بر ضریب $${unknown}$`,
                  text: `$${answer}$${factor.lt(0) ? '؛ چون ضریب منفی است، جهت علامت عوض می‌شود.' : ''}`,
                  hint: 'اگر بر عدد منفی تقسیم می‌کنید، جهت نامساوی را عوض کنید.',
                },
              ]),
        ],
        concept: 'نامعادله مثل معادله حل می‌شود، ولی با ضرب یا تقسیم بر عدد منفی جهتش عوض می‌شود.',
        mistakes: ['عوض نکردن جهت نامساوی پس از تقسیم بر عدد منفی'],
        method: 'امتحان یک عدد از هر دو طرف مرز',
        check: `یک عدد از هر طرف ${persianDigits(border.toFraction())} امتحان شد.`,
      }
    },
  },
  {
    wordings: [String.raw`\|(?<inside>[-+*/()\d.a-z ]+)\| ?= ?(?<value>\d+(?:\.\d+)?)`],
    solve({ inside = '', value = '' }) {
      const [unknown, ...others] = new Set(inside.match(/[a-z]/g))
      const expression = unknown && others.length === 0 ? readExpression(inside.trim(), unknown) : undefined
      const quotient = expression && quotientOf(expression)
      if (!expression || !quotient || quotient.top.length !== 2 || quotient.bottom.length > 1) return undefined
      const size = new Fraction(value)
      const [constant, factor] = quotient.top as [Fraction, Fraction]
      const sides = size.n === 0n ? [size] : [size.neg(), size]
      const roots = sides.map((side) => side.sub(constant).div(factor)).sort((one, other) => one.compare(other))
      if (!roots.every((root) => exactOf(expression, root)!.abs().equals(size))) return undefined
      const text = expressionTex(expression, { unknown: unknown! })
      return {
        label: 'معادلهٔ قدر مطلق',
        question: `$|${text}| = ${value}$`,
        answer: roots.map((root) => `$${unknown} = ${numberTex(root)}$`).join(' یا '),
        values: roots.map((root) => root.valueOf()),
        steps: [
          {
            title: 'برداشتن قدر مطلق',
            text: sides.map((side) => `$${text} = ${numberTex(side)}$`).join(' یا '),
            hint: 'داخل قدر مطلق می‌تواند خود عدد یا قرینه‌اش باشد.',
          },
          {
            title: 'حل هر کدام',
            text: roots.map((root) => `$${unknown} = ${numberTex(root)}$`).join(' یا '),
            hint: 'هر معادله را جدا حل کنید.',
          },
        ],
        concept: 'قدر مطلق فاصله تا صفر است، پس دو عدد قرینه یک قدر مطلق دارند.',
        mistakes: ['فراموش کردن جواب دوم'],
        method: 'جای‌گذاری جواب در معادله',
        check: 'جواب‌ها در معادلهٔ اصلی جای‌گذاری شدند.',
      }
    },
  },
]
