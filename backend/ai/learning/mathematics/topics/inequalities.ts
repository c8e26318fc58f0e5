import Fraction from 'fraction.js'
import { exactOf, rootOf } from '../expression.ts'
import { coefficient, minus, type Polynomial, polynomialTex, quotientOf } from '../polynomial.ts'
import { readExpression } from '../read-expression.ts'
import { numberTex } from '../tex.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const signs: Record<string, string> = { '<': '<', '>': '>', '≤': '\\le', '≥': '\\ge', '<=': '\\le', '>=': '\\ge' }
const isLess = (sign: string) => /^[<≤]/.test(sign)
const polynomialOf = (text: string): Polynomial | undefined => {
  const read = readExpression(text.trim(), 'x')
  const quotient = read && quotientOf(read)
  return quotient?.bottom.length === 1 ? quotient.top.map((one) => one.div(quotient.bottom[0]!)) : undefined
}
const between = (low: Fraction, sign: string, high: Fraction) =>
  `${numberTex(low)} ${signs[sign]} x ${signs[sign]} ${numberTex(high)}`
const outside = (low: Fraction, sign: string, high: Fraction) => {
  const strict = sign.length === 1 && /[<>]/.test(sign)
  return `x ${strict ? '<' : '\\le'} ${numberTex(low)}$ یا $x ${strict ? '>' : '\\ge'} ${numberTex(high)}`
}

/** Inequalities that have two borders. */
export const inequalities: readonly Topic[] = [
  {
    wordings: [
      `(?:نامعادله(?: ی)?[: ]*)?\\|(?<inside>[-+*\\d.x ()/]+)\\| ?(?<sign>[<>]=?|≤|≥) ?(?<size>\\d+(?:\\.\\d+)?)`,
      `(?:نامعادله(?: ی)?[: ]*)?(?<low>-? ?\\d+(?:\\.\\d+)?) ?(?<sign>[<]=?|≤) ?(?<inside>[-+*\\d. ()/]*x[-+*\\d. ()/]*?) ?\\k<sign> ?(?<high>-? ?\\d+(?:\\.\\d+)?)`,
    ],
    solve({ inside = '', sign = '', size, low = `-${size}`, high = size }) {
      const line = polynomialOf(inside)
      if (line?.length !== 2) return undefined
      const [constant, factor] = line as [Fraction, Fraction]
      const borders = [low, high!]
        .map((one) => new Fraction(one.replace(' ', '')).sub(constant).div(factor))
        .sort((one, other) => one.compare(other)) as [Fraction, Fraction]
      const text = polynomialTex(line, 'x')
      const answer = isLess(sign) ? between(borders[0], sign, borders[1]) : outside(borders[0], sign, borders[1])
      const whole = size ? `|${text}| ${signs[sign]} ${size}` : `${low} ${signs[sign]} ${text} ${signs[sign]} ${high}`
      return shortAnswer(
        'نامعادله',
        `$${whole}$`,
        `$${answer}$`,
        [],
        [
          size ? 'برداشتن قدر مطلق' : 'حل هر دو طرف با هم',
          `مرزها $x = ${numberTex(borders[0])}$ و $x = ${numberTex(borders[1])}$ هستند: $${answer}$`,
          size
            ? 'اگر قدر مطلق از عددی کمتر است، داخلش بین قرینهٔ آن عدد و خودش است.'
            : 'هر کاری را با هر سه قسمت انجام دهید.',
        ],
        'مرزها در نامعادله جای‌گذاری شدند.',
      )
    },
  },
  {
    wordings: [`(?:نامعادله(?: ی)?[: ]*)?${formula('left')}(?<sign>[<>]=?|≤|≥) ?${formula('right')}`],
    solve({ left = '', right = '', sign = '' }) {
      const [one, other] = [polynomialOf(left), polynomialOf(right)]
      const difference = one && other ? minus(one, other) : []
      if (difference.length !== 3) return undefined
      const [c, b, a] = [0, 1, 2].map((power) => coefficient(difference, power)) as [Fraction, Fraction, Fraction]
      const root = rootOf(b.mul(b).sub(a.mul(c).mul(4)))
      if (!root || root.n === 0n) return undefined
      const [low, high] = [root.neg(), root]
        .map((part) => part.sub(b).div(a.mul(2)))
        .sort((first, second) => first.compare(second)) as [Fraction, Fraction]
      // Between its roots a parabola that opens upwards is below zero.
      const isBetween = isLess(sign) === a.gt(0)
      const middle = low.add(high).div(2)
      const value = exactOf(readExpression(left.trim(), 'x')!, middle)!.sub(
        exactOf(readExpression(right.trim(), 'x')!, middle)!,
      )
      if ((isLess(sign) ? value.lt(0) : value.gt(0)) !== isBetween) return undefined
      const plain = sign.replace('>', '<').replace('≥', '≤')
      const answer = isBetween ? between(low, plain, high) : outside(low, sign, high)
      const text = polynomialTex(difference, 'x')
      return shortAnswer(
        'نامعادلهٔ درجهٔ دو',
        `$${left.trim()} ${signs[sign]} ${right.trim()}$`.replaceAll('*', ''),
        `$${answer}$`,
        [],
        [
          'ریشه‌ها و علامت بین آن‌ها',
          `ریشه‌های $${text}$ عددهای $${numberTex(low)}$ و $${numberTex(high)}$ هستند؛ بین ریشه‌ها این عبارت ${a.gt(0) ? 'منفی' : 'مثبت'} است.`,
          'همه را به یک طرف ببرید، ریشه‌ها را پیدا کنید و جدول تعیین علامت بکشید.',
        ],
        'عددی از میان دو ریشه امتحان شد.',
      )
    },
  },
]
