import Fraction from 'fraction.js'
import { coefficient, polynomialTex, times } from '../polynomial.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { readPolynomial } from './polynomials.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const value = (name: string) => String.raw`(?<${name}>-? ?\d+(?:[./]\d+)?)`
const bracketed = (one: Fraction) => (one.lt(0) ? `(${numberTex(one)})` : numberTex(one))

function quadratic(signs = '') {
  const read = readPolynomial(signs.replace(/= ?0 ?$/, ''))
  if (read?.polynomial.length !== 3) return undefined
  const [c, b, a] = [0, 1, 2].map((power) => coefficient(read.polynomial, power)) as [Fraction, Fraction, Fraction]
  return { text: read.text, a, b, c }
}

/** What belongs to ax² + bx + c. */
export const parabolas: readonly Topic[] = [
  {
    wordings: [`(?:دلتا|دلتای|مبین)(?: ی)?(?: معادله| عبارت)?(?: ی)?[: ]*${formula('formula')}(?:= ?0)?`],
    solve({ formula: signs }) {
      const found = quadratic(signs)
      if (!found) return undefined
      const { text, a, b, c } = found
      const delta = b.mul(b).sub(a.mul(c).mul(4))
      return shortAnswer(
        'دلتا',
        `دلتای $${text} = 0$`,
        `$\\Delta = ${numberTex(delta)}$`,
        delta.valueOf(),
        [
          'فرمول دلتا',
          `$\\Delta = b^{2} - 4ac = ${bracketed(b)}^{2} - 4 \\times ${bracketed(a)} \\times ${bracketed(c)} = ${numberTex(delta)}$`,
          'ضریب‌ها را در $b^{2} - 4ac$ بگذارید.',
        ],
        delta.gt(0)
          ? 'مثبت است، پس معادله دو ریشه دارد.'
          : delta.n === 0n
            ? 'صفر است، پس معادله یک ریشه دارد.'
            : 'منفی است، پس معادله ریشهٔ حقیقی ندارد.',
      )
    },
  },
  {
    wordings: [
      `${worded('(راس|مختصات راس) [سهمی|تابع|نمودار] [ی]')}[: ]*(?:(?:y|f\\(x\\)) ?= ?)?${formula('formula')}`,
    ],
    solve({ formula: signs }) {
      const found = quadratic(signs)
      if (!found) return undefined
      const { text, a, b, c } = found
      const x = b.neg().div(a.mul(2))
      const at = (place: Fraction) => a.mul(place).mul(place).add(b.mul(place)).add(c)
      // Both sides are as high.
      if (!at(x.add(1)).equals(at(x.sub(1)))) return undefined
      return shortAnswer(
        'رأس سهمی',
        `رأس سهمی $y = ${text}$`,
        `$(${numberTex(x)}, ${numberTex(at(x))})$`,
        [x.valueOf(), at(x).valueOf()],
        [
          'فرمول رأس',
          `$x = \\frac{-b}{2a} = ${numberTex(x)}$ و $y = ${numberTex(at(x))}$`,
          'طول رأس $\\frac{-b}{2a}$ است؛ آن را در تابع بگذارید.',
        ],
        'یک واحد چپ و راست رأس، سهمی یک ارتفاع دارد.',
      )
    },
  },
  {
    wordings: [
      `${worded('معادله [ی] [درجه دوم|درجه [ی] 2|درجه دو] [ی] [بنویسید] [که] (با|به) (ریشه‌های|جواب‌های) [ی] [آن]')} ?${value('one')} و ${value('other')}`,
    ],
    solve({ one = '', other = '' }) {
      const [first, second] = [one, other].map((root) => new Fraction(root.replace(' ', ''))) as [Fraction, Fraction]
      const [x, y] = [first, second].map((root) => [root.neg(), new Fraction(1)])
      const product = times(x!, y!)
      const sides = [first, second].map((root) => `(${polynomialTex([root.neg(), new Fraction(1)], 'x')})`)
      return shortAnswer(
        'ساختن معادله',
        `معادلهٔ درجهٔ دوم با ریشه‌های $${numberTex(first)}$ و $${numberTex(second)}$`,
        `$${polynomialTex(product, 'x')} = 0$`,
        [],
        [
          'ضرب دو پرانتز',
          `$${sides.join('')} = ${polynomialTex(product, 'x')}$`,
          'برای هر ریشه یک پرانتز «x منهای ریشه» بنویسید و در هم ضرب کنید.',
        ],
        'هر دو ریشه در معادله صدق می‌کنند.',
      )
    },
  },
]
