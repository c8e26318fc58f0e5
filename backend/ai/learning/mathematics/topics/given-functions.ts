import Fraction from 'fraction.js'
import { exactOf, rootOf, roughValue } from '../expression.ts'
import { coefficient, quotientOf } from '../polynomial.ts'
import { readExpression } from '../read-expression.ts'
import { expressionTex, numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { readPolynomial } from './polynomials.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const value = String.raw`(?<a>-? ?\d+(?:[./]\d+)?)`
const given = (name: string) => String.raw`(?<${name}>[fgh])\(x\) ?= ?${formula(`${name}Formula`)}`
const x = { unknown: 'x' }

/** Where a polynomial of the first or second degree is zero; nothing where that is no fraction. */
function rootsOf(signs: string): Fraction[] | undefined {
  const read = readPolynomial(signs)
  if (read?.unknown !== 'x' || read.polynomial.length > 3) return undefined
  const [c, b, a] = [0, 1, 2].map((power) => coefficient(read.polynomial, power)) as [Fraction, Fraction, Fraction]
  if (a.n === 0n) return [c.div(b).neg()]
  const inside = b.mul(b).sub(a.mul(c).mul(4))
  if (inside.lt(0)) return []
  const root = rootOf(inside)
  if (!root) return undefined
  const roots = [b.neg().sub(root), b.neg().add(root)].map((top) => top.div(a.mul(2)))
  return root.n === 0n ? roots.slice(1) : roots.sort((one, other) => one.compare(other))
}

/** Where functions have a value, what they come to far away, and one within another. */
export const givenFunctions: readonly Topic[] = [
  {
    wordings: [
      String.raw`دامنه(?: ی)?(?: تابع)?(?: ی)?[: ]*(?:(?:y|f\(x\)) ?= ?)?√ ?(?:\((?<inside>[-+*\d.x ]+)\)|(?<bare>x))`,
    ],
    solve({ inside, bare = '' }) {
      const read = readPolynomial(inside ?? bare)
      const [border, ...others] = rootsOf(inside ?? bare) ?? []
      if (!read || !border || others.length > 0 || read.polynomial.length !== 2) return undefined
      const isAbove = coefficient(read.polynomial, 1).gt(0)
      const answer = `x ${isAbove ? '\\ge' : '\\le'} ${numberTex(border)}`
      return shortAnswer(
        'دامنهٔ تابع',
        `دامنهٔ $\\sqrt{${read.text}}$`,
        `$${answer}$`,
        [],
        ['زیر رادیکال', `$${read.text} \\ge 0 \\Rightarrow ${answer}$`, 'زیر رادیکال نمی‌تواند منفی باشد.'],
        `در $x = ${numberTex(border)}$ زیر رادیکال صفر است و از آن به بعد مثبت.`,
      )
    },
  },
  {
    wordings: [
      String.raw`دامنه(?: ی)?(?: تابع)?(?: ی)?[: ]*(?:(?:y|f\(x\)) ?= ?)?(?<top>\([^()]+\)|[\dx]+) ?\/ ?(?:\((?<bottom>[-+*^()\d.x ]+)\)|(?<bare>x))`,
    ],
    solve({ top = '', bottom, bare = '' }) {
      const [above, below] = [readExpression(top.trim(), 'x'), readExpression((bottom ?? bare).trim(), 'x')]
      const roots = rootsOf(bottom ?? bare)
      if (!above || !below || !roots?.length || !roots.every((root) => exactOf(below, root)?.n === 0n)) return undefined
      const without = roots.map((root) => `$${numberTex(root)}$`).join(' و ')
      return shortAnswer(
        'دامنهٔ تابع',
        `دامنهٔ $\\frac{${expressionTex(above, x)}}{${expressionTex(below, x)}}$`,
        `همهٔ عددهای حقیقی جز ${without}`,
        [],
        ['ریشهٔ مخرج', `$${expressionTex(below, x)} = 0 \\Rightarrow x =$ ${without}`, 'مخرج نمی‌تواند صفر باشد.'],
        'با این عددها مخرج صفر می‌شود.',
      )
    },
  },
  {
    wordings: [
      `(?:اگر )?${given('one')}(?: ?[,،;] ?| و )+${given('other')}${worded(' [باشد|باشند|است] [آنگاه] [مقدار] [حاصل]')}[ :،,;.]*(?:و )?(?:(?<outer>[fgh])\\((?<inner>[fgh])\\( ?${value} ?\\)\\)|\\(?(?<first>[fgh])o(?<second>[fgh])\\)?\\( ?${value.replace('<a>', '<b>')} ?\\))`,
    ],
    solve({ one, other, oneFormula = '', otherFormula = '', outer, inner, a, first = outer, second = inner, b = a }) {
      const known = new Map([
        [one, readExpression(oneFormula.trim(), 'x')],
        [other, readExpression(otherFormula.trim(), 'x')],
      ])
      const [last, start] = [known.get(first), known.get(second)]
      const place = new Fraction(b!.replace(' ', ''))
      const between = start && exactOf(start, place)
      const result = last && between && exactOf(last, between)
      if (!result || Math.abs(roughValue(last, roughValue(start, place.valueOf())) - result.valueOf()) > 1e-6)
        return undefined
      const whole = `${first}(${second}(${numberTex(place)}))`
      return shortAnswer(
        'ترکیب دو تابع',
        `$${first}(x) = ${expressionTex(last, x)}$ و $${second}(x) = ${expressionTex(start, x)}$؛ $${whole}$`,
        `$${whole} = ${numberTex(result)}$`,
        result.valueOf(),
        [
          'از داخل به بیرون',
          `$${second}(${numberTex(place)}) = ${numberTex(between)}$ و $${first}(${numberTex(between)}) = ${numberTex(result)}$`,
          'اول تابع داخلی را حساب کنید و حاصل را در تابع بیرونی بگذارید.',
        ],
        'هر دو مقدار دوباره حساب شدند.',
      )
    },
  },
  {
    wordings: [
      `(?:حد|lim)(?: تابع| عبارت)?[: ]*${formula('formula')}${worded(' (وقتی|هنگامی که|زمانی که|در) [x] [به|به سمت] [مثبت] (بی‌نهایت|∞) [میل (کند|می‌کند|کنه|می‌کنه)]')}`,
    ],
    solve({ formula: signs = '' }) {
      const read = readExpression(signs.trim(), 'x')
      const quotient = read && quotientOf(read)
      if (!read || !quotient) return undefined
      const [high, low] = [quotient.top.length, quotient.bottom.length]
      const lead = quotient.top.at(-1)!.div(quotient.bottom.at(-1)!)
      const limit = high < low ? new Fraction(0) : high === low ? lead : undefined
      const far = roughValue(read, 1e7)
      const holds = limit ? Math.abs(far - limit.valueOf()) < 1e-3 : Math.abs(far) > 1e3 && far > 0 === lead.gt(0)
      if (!holds) return undefined
      const answer = limit ? numberTex(limit) : lead.gt(0) ? '+\\infty' : '-\\infty'
      return shortAnswer(
        'حد در بی‌نهایت',
        `حد $${expressionTex(read, x)}$ وقتی $x$ به بی‌نهایت میل می‌کند`,
        `$${answer}$`,
        limit ? limit.valueOf() : [],
        [
          'مقایسهٔ بزرگ‌ترین توان‌ها',
          high === low
            ? `توان صورت و مخرج یکی است؛ حد، نسبت ضریب‌هاست: $${answer}$`
            : high < low
              ? 'توان مخرج بزرگ‌تر است؛ کسر به صفر نزدیک می‌شود.'
              : `توان صورت بزرگ‌تر است؛ حاصل $${answer}$ می‌شود.`,
          'فقط جملهٔ با بزرگ‌ترین توان در صورت و مخرج مهم است.',
        ],
        'با یک عدد بسیار بزرگ به جای x امتحان شد.',
      )
    },
  },
]
