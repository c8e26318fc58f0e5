import Fraction from 'fraction.js'
import { rootOf } from '../expression.ts'
import { polynomialTex } from '../polynomial.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { point, points, pointsIn } from './points.ts'
import { equation, lineOf } from './several-answers.ts'
import { shortAnswer, type Topic } from './topic.ts'

const pairTex = (...pair: readonly Fraction[]) => `(${pair.map((one) => numberTex(one)).join(', ')})`
const pairOf = (found: Record<string, string | undefined>) =>
  ['a', 'b'].map((name) => new Fraction(found[name]!.replace(' ', ''))) as [Fraction, Fraction]
const rootTex = (square: Fraction) => {
  const root = rootOf(square)
  return root ? numberTex(root) : `\\sqrt{${numberTex(square)}}`
}

/** Pairs of numbers: vectors, mirrored points, points on lines and beside them. */
export const vectors: readonly Topic[] = [
  {
    wordings: [
      `${worded('[مختصات] (قرینه|قرینه [ی]) [نقطه] [ی]')} ?[a-z]? ?${point('a', 'b')}${worded(' نسبت به [محور] [مبدا] (?<axis>x|y|طول|عرض|مبدا|مبدا مختصات)?‌(ها)?')}`,
    ],
    solve({ axis = 'مبدا', ...found }) {
      const [x, y] = pairOf(found)
      const isAlongX = /x|طول/.test(axis)
      const isAlongY = /y|عرض/.test(axis)
      const mirrored = [isAlongX ? x : x.neg(), isAlongY ? y : y.neg()]
      const name = isAlongX ? 'محور طول‌ها' : isAlongY ? 'محور عرض‌ها' : 'مبدأ'
      return shortAnswer(
        'قرینهٔ نقطه',
        `قرینهٔ $${pairTex(x, y)}$ نسبت به ${name}`,
        `$${pairTex(...mirrored)}$`,
        mirrored.map((one) => one.valueOf()),
        [
          'عوض کردن علامت',
          `$${pairTex(x, y)}$ می‌شود $${pairTex(...mirrored)}$`,
          isAlongX ? 'فقط علامت عرض عوض می‌شود.' : isAlongY ? 'فقط علامت طول عوض می‌شود.' : 'علامت هر دو عوض می‌شود.',
        ],
        `وسط این دو نقطه روی ${name} است.`,
      )
    },
  },
  {
    wordings: [
      `${worded('(جمع|مجموع|حاصل جمع) [2] [بردار|بردار‌های]')} ?${point('a', 'b')}(?: و | ?\\+ ?|[،,] ?)${point('c', 'd')}`,
      `${worded('بردار [ی] [که] از [نقطه]')} ?(?<between>)${points}`,
    ],
    solve({ between, ...found }) {
      const [a, b, c, d] = pointsIn(found)
      const isBetween = between !== undefined
      const result = isBetween ? [c.sub(a), d.sub(b)] : [a.add(c), b.add(d)]
      return shortAnswer(
        'بردار',
        isBetween ? `بردار از $${pairTex(a, b)}$ به $${pairTex(c, d)}$` : `$${pairTex(a, b)} + ${pairTex(c, d)}$`,
        `$${pairTex(...result)}$`,
        result.map((one) => one.valueOf()),
        [
          'طول با طول، عرض با عرض',
          `$${pairTex(...result)}$`,
          isBetween ? 'نقطهٔ اول را از نقطهٔ آخر کم کنید.' : 'طول‌ها را با هم و عرض‌ها را با هم جمع کنید.',
        ],
        'مؤلفه‌ها دوباره حساب شدند.',
      )
    },
  },
  {
    wordings: [`${worded('(اندازه|طول) [ی] بردار [ی]')} ?[a-z]? ?=? ?${point('a', 'b')}`],
    solve(found) {
      const [x, y] = pairOf(found)
      const square = x.mul(x).add(y.mul(y))
      return shortAnswer(
        'اندازهٔ بردار',
        `اندازهٔ بردار $${pairTex(x, y)}$`,
        `$${rootTex(square)}$`,
        Math.sqrt(square.valueOf()),
        [
          'قضیهٔ فیثاغورس',
          `$\\sqrt{${numberTex(x)}^{2} + ${numberTex(y)}^{2}} = ${rootTex(square)}$`,
          'مربع مؤلفه‌ها را جمع کنید و جذر بگیرید.',
        ],
        `مربعش ${numberTex(square)} است.`,
      )
    },
  },
  {
    wordings: [
      `${worded('[آیا] نقطه [ی]')} ?[a-z]? ?${point('a', 'b')}${worded(' (روی|بر|بر روی) (خط|نمودار) [ی]')} ?${equation('line')}${worded('[است|هست|قرار دارد|قرار داره|می‌باشد]')}`,
      `(?<far>)${worded('فاصله [ی] نقطه [ی]')} ?[a-z]? ?${point('a', 'b')}${worded(' (از|تا) خط [ی]')} ?${equation('line')}`,
    ],
    solve({ line = '', far, ...found }) {
      const [x, y] = pairOf(found)
      const read = lineOf(line, ['x', 'y'])
      if (!read || /[a-wz]/.test(line)) return undefined
      const { a, b, c } = read
      const rest = a.mul(x).add(b.mul(y)).sub(c)
      if (far === undefined) {
        const isOn = rest.n === 0n
        return shortAnswer(
          'نقطه و خط',
          `آیا $${pairTex(x, y)}$ روی خط $${read.text}$ است؟`,
          isOn ? `بله، $${pairTex(x, y)}$ روی این خط است.` : `نه، $${pairTex(x, y)}$ روی این خط نیست.`,
          [],
          [
            'جای‌گذاری نقطه',
            `$x = ${numberTex(x)}$ و $y = ${numberTex(y)}$: دو طرف معادله ${isOn ? 'برابر می‌شوند' : 'برابر نمی‌شوند'}.`,
            'مختصات نقطه را در معادله بگذارید.',
          ],
          'نقطه در معادله گذاشته شد.',
        )
      }
      const square = a.mul(a).add(b.mul(b))
      const root = rootOf(square)
      const answer = root
        ? numberTex(rest.abs().div(root))
        : `\\frac{${numberTex(rest.abs())}}{\\sqrt{${numberTex(square)}}}`
      return shortAnswer(
        'فاصلهٔ نقطه از خط',
        `فاصلهٔ $${pairTex(x, y)}$ از خط $${read.text}$`,
        `$${answer}$`,
        Math.abs(rest.valueOf()) / Math.sqrt(square.valueOf()),
        [
          'فرمول فاصله',
          `$\\frac{|ax + by - c|}{\\sqrt{a^{2} + b^{2}}} = \\frac{${numberTex(rest.abs())}}{\\sqrt{${numberTex(square)}}} = ${answer}$`,
          'معادله را به شکل $ax + by = c$ بنویسید و نقطه را در آن بگذارید.',
        ],
        `خط به شکل $${polynomialTex([new Fraction(0), a], 'x')} + (${numberTex(b)})y = ${numberTex(c)}$ خوانده شد.`,
      )
    },
  },
]
