import Fraction from 'fraction.js'
import { coefficient, polynomialTex } from '../polynomial.ts'
import { numberTex, resultTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { point, points, pointsIn } from './points.ts'
import { readPolynomial } from './polynomials.ts'
import { equation, lineOf } from './several-answers.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const zero = new Fraction(0)
const pointTex = (x: Fraction, y: Fraction) => `(${numberTex(x)}, ${numberTex(y)})`
const value = (name: string) => String.raw`(?<${name}>-? ?\d+(?:[./]\d+)?)`
const bracketed = (one: Fraction) => (one.lt(0) ? `(${numberTex(one)})` : numberTex(one))

/** What an equation of a line or a parabola looks like, and how far points are apart. */
export const lines: readonly Topic[] = [
  {
    wordings: [
      `${worded('(?<asked>شیب|عرض از مبدا|طول از مبدا) [خط|معادله] [ی] [به معادله] [ی]')}[: ]*${equation('line')}`,
      `${worded('[خط] [ی] [به معادله] [ی]')}[: ]*${equation('line')}${worded(' محور (?<axis>x|y|طول|عرض)‌(ها)? [را|رو] [در] (کجا|چه نقطه‌ای|کدام نقطه) [را|رو] (قطع می‌کند|قطع می‌کنه|قطع می‌کند)')}`,
    ],
    solve({ asked, axis, line = '' }) {
      const found = lineOf(line, ['x', 'y'])
      if (!found || found.b.n === 0n || /[a-wz]/.test(line)) return undefined
      const { a, b, c } = found
      const [slope, start] = [a.div(b).neg(), c.div(b)]
      const isRoot = asked === 'طول از مبدا' || axis === 'x' || axis === 'طول'
      if (isRoot && a.n === 0n) return undefined
      const value = asked === 'شیب' ? slope : isRoot ? c.div(a) : start
      const name = asked === 'شیب' ? 'شیب' : isRoot ? 'طول از مبدأ' : 'عرض از مبدأ'
      const place = isRoot ? pointTex(value, zero) : pointTex(zero, value)
      const way: Record<string, [string, string, string]> = {
        شیب: [
          'نوشتن به شکل y = mx + h',
          `$y = ${numberTex(slope)}x + ${bracketed(start)}$`,
          '$y$ را تنها کنید؛ ضریب $x$ شیب است.',
        ],
        'طول از مبدأ': ['گذاشتن y = 0', `$y = 0 \\Rightarrow x = ${numberTex(value)}$`, 'روی محور طول‌ها $y$ صفر است.'],
        'عرض از مبدأ': ['گذاشتن x = 0', `$x = 0 \\Rightarrow y = ${numberTex(value)}$`, 'روی محور عرض‌ها $x$ صفر است.'],
      }
      return shortAnswer(
        'معادلهٔ خط',
        `${name} خط $${found.text}$`,
        axis ? `در نقطهٔ $${place}$` : `$${numberTex(value)}$`,
        value.valueOf(),
        way[name]!,
        'جواب در معادلهٔ خط جای‌گذاری شد.',
      )
    },
  },
  {
    wordings: [
      `${worded('(نمودار|رسم نمودار|رسم) [خط|تابع|سهمی] [ی]')}[: ]*(?:y|f\\(x\\)) ?= ?${formula('formula')}(?:${worded(' (را|رو) (رسم|بکش|بکشید)')})?`,
    ],
    solve({ formula: signs }) {
      const read = readPolynomial(signs)
      if (read?.unknown !== 'x' || read.polynomial.length > 3) return undefined
      const [c, b, a] = [0, 1, 2].map((power) => coefficient(read.polynomial, power)) as [Fraction, Fraction, Fraction]
      const at = (x: Fraction) => a.mul(x).mul(x).add(b.mul(x)).add(c)
      if (a.n === 0n) {
        const one = new Fraction(1)
        return shortAnswer(
          'نمودار خط',
          `نمودار $y = ${read.text}$`,
          `خط راستی که از $${pointTex(zero, c)}$ و $${pointTex(one, at(one))}$ می‌گذرد؛ شیبش $${numberTex(b)}$ است.`,
          [],
          [
            'پیدا کردن دو نقطه',
            `$x = 0 \\Rightarrow y = ${numberTex(c)}$\n$x = 1 \\Rightarrow y = ${numberTex(at(one))}$`,
            'دو عدد به جای $x$ بگذارید، دو نقطه را علامت بزنید و با خط‌کش به هم وصل کنید.',
          ],
          'هر دو نقطه در معادله صدق می‌کنند.',
        )
      }
      const top = b.neg().div(a.mul(2))
      return shortAnswer(
        'نمودار سهمی',
        `نمودار $y = ${read.text}$`,
        `سهمی رو به ${a.gt(0) ? 'بالا' : 'پایین'} با رأس $${pointTex(top, at(top))}$ که محور عرض‌ها را در $${pointTex(zero, c)}$ قطع می‌کند.`,
        [],
        [
          'پیدا کردن رأس',
          `$x = \\frac{-b}{2a} = ${numberTex(top)}$ و $y = ${numberTex(at(top))}$`,
          'طول رأس $\\frac{-b}{2a}$ است؛ چند نقطهٔ دو طرف آن را هم پیدا کنید.',
        ],
        'نقطه‌های دو طرف رأس، در فاصلهٔ یکسان، ارتفاع یکسان دارند.',
      )
    },
  },
  {
    wordings: [`${worded('فاصله [ی] [بین|میان] [2] [نقطه|نقاط|نقطه‌های] [ی]')} ?${points}`],
    solve(found) {
      const [a, b, c, d] = pointsIn(found)
      const [across, up] = [c.sub(a), d.sub(b)]
      const square = across.mul(across).add(up.mul(up))
      const length = Math.sqrt(square.valueOf())
      const root = Number.isInteger(length)
        ? String(length)
        : `\\sqrt{${numberTex(square)}} \\approx ${Number(length.toFixed(3))}`
      return shortAnswer(
        'فاصلهٔ دو نقطه',
        `فاصلهٔ $${pointTex(a, b)}$ تا $${pointTex(c, d)}$`,
        `$${root}$`,
        length,
        [
          'قضیهٔ فیثاغورس',
          `$\\sqrt{${bracketed(across)}^{2} + ${bracketed(up)}^{2}} = ${root}$`,
          'تفاوت طول‌ها و تفاوت عرض‌ها دو ضلع قائمه هستند.',
        ],
        `مربع فاصله $${numberTex(square)}$ است.`,
      )
    },
  },
  {
    wordings: [`${worded('(وسط|نقطه [ی] وسط|مختصات وسط) [پاره خط] [ی] [بین|میان] [2] [نقطه|نقاط] [ی]')} ?${points}`],
    solve(found) {
      const [a, b, c, d] = pointsIn(found)
      const [x, y] = [a.add(c).div(2), b.add(d).div(2)]
      return shortAnswer(
        'وسط پاره‌خط',
        `وسط پاره‌خط $${pointTex(a, b)}$ تا $${pointTex(c, d)}$`,
        `$${pointTex(x, y)}$`,
        [x.valueOf(), y.valueOf()],
        [
          'میانگین طول‌ها و عرض‌ها',
          `$\\frac{${numberTex(a)} + ${bracketed(c)}}{2} = ${resultTex(x)}$ و $\\frac{${numberTex(b)} + ${bracketed(d)}}{2} = ${resultTex(y)}$`,
          'طول‌ها را جمع و نصف کنید، عرض‌ها را هم همین‌طور.',
        ],
        'فاصله‌اش تا هر دو سر پاره‌خط یکی است.',
      )
    },
  },
  {
    wordings: [
      `${worded('[معادله] [ی] خطی? [که] (?<side>موازی|عمود) [با|بر] [خط] [ی]')} ?${equation('line')}${worded(' [که|و] [از] [نقطه] [ی]')} ?${point('a', 'b')}${worded(' (بگذرد|می‌گذرد|بگذره|می‌گذره|عبور کند|عبور می‌کند)')}`,
    ],
    solve({ side, line = '', a = '', b = '' }) {
      const found = lineOf(line, ['x', 'y'])
      if (!found || found.b.n === 0n || /[a-wz]/.test(line)) return undefined
      const given = found.a.div(found.b).neg()
      if (side === 'عمود' && given.n === 0n) return undefined
      const slope = side === 'عمود' ? given.inverse().neg() : given
      const [x, y] = [new Fraction(a.replace(' ', '')), new Fraction(b.replace(' ', ''))]
      const start = y.sub(slope.mul(x))
      const result = `y = ${polynomialTex([start, slope], 'x')}`
      return shortAnswer(
        'معادلهٔ خط',
        `خط ${side === 'عمود' ? 'عمود بر' : 'موازی با'} $${found.text}$ که از $${pointTex(x, y)}$ می‌گذرد`,
        `$${result}$`,
        [],
        [
          'شیب و یک نقطه',
          `شیب خط $${numberTex(slope)}$ است: $${numberTex(y)} = ${bracketed(slope)} \\times ${bracketed(x)} + h \\Rightarrow h = ${numberTex(start)}$`,
          side === 'عمود' ? 'شیب خط عمود، قرینهٔ معکوس شیب آن خط است.' : 'شیب دو خط موازی یکی است.',
        ],
        'نقطه در معادلهٔ خط جای‌گذاری شد و روی آن بود.',
      )
    },
  },
  {
    wordings: [
      `${worded('معادله [ی] خطی? [را|رو] [بنویسید] [که] با شیب')} ?${value('m')}${worded(' و (عرض از مبدا|عرض از مبدا آن)')} ?${value('h')}`,
      `${worded('معادله [ی] خطی? [را|رو] [بنویسید] [که] (با شیب|شیب آن|شیبش)')} ?${value('m')}${worded(' [است|باشد] [و|که] [از] [نقطه] [ی]')} ?${point('a', 'b')}${worded(' [بگذرد|می‌گذرد|بگذره|می‌گذره|عبور کند]')}`,
    ],
    solve({ m = '', h, a = '0', b = '0' }) {
      const [slope, x, y] = [m, a, h ?? b].map((one) => new Fraction(one.replace(' ', ''))) as [
        Fraction,
        Fraction,
        Fraction,
      ]
      const start = y.sub(slope.mul(x))
      const result = `y = ${polynomialTex([start, slope], 'x')}`
      return shortAnswer(
        'معادلهٔ خط',
        h
          ? `خطی با شیب $${numberTex(slope)}$ و عرض از مبدأ $${numberTex(y)}$`
          : `خطی با شیب $${numberTex(slope)}$ که از $${pointTex(x, y)}$ می‌گذرد`,
        `$${result}$`,
        [],
        [
          'نوشتن به شکل y = mx + h',
          `$${numberTex(y)} = ${bracketed(slope)} \\times ${bracketed(x)} + h \\Rightarrow h = ${numberTex(start)}$`,
          'شیب و نقطه را در $y = mx + h$ بگذارید.',
        ],
        'نقطه در معادله جای‌گذاری شد و روی خط بود.',
      )
    },
  },
]
