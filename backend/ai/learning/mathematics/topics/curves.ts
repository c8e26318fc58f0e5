import Fraction from 'fraction.js'
import { coefficient, type Polynomial, polynomialTex, times } from '../polynomial.ts'
import { numberTex } from '../tex.ts'
import { derivativeOf, readPolynomial } from './polynomials.ts'
import { formula, shortAnswer, type Topic } from './topic.ts'

const value = String.raw`(?<a>-? ?\d+(?:[./]\d+)?)`
const named = String.raw`(?:(?:y|f ?\(x\)) ?= ?)?`
const at = (polynomial: Polynomial, x: Fraction) =>
  polynomial.reduce((sum, factor, power) => sum.add(factor.mul(x.pow(power)!)), new Fraction(0))

/** What tangents touch, and how high and low parabolas go. */
export const curves: readonly Topic[] = [
  {
    wordings: [`باقی ?مانده(?: ی)? تقسیم ${formula('signs')}(?: بر| به) \\(?x ?(?<sign>[-+]) ?(?<root>\\d+)\\)?`],
    solve({ signs, sign, root }) {
      const read = readPolynomial(signs)
      if (read?.unknown !== 'x' || read.polynomial.length < 2) return undefined
      const place = new Fraction(`${sign === '-' ? '' : '-'}${root}`)
      const rest = at(read.polynomial, place)
      return shortAnswer(
        'باقی‌ماندهٔ تقسیم',
        `باقی‌ماندهٔ تقسیم $${read.text}$ بر $x ${sign} ${root}$`,
        `$${numberTex(rest)}$`,
        rest.valueOf(),
        [
          'گذاشتن ریشهٔ مقسوم‌علیه',
          `$x ${sign} ${root} = 0 \\Rightarrow x = ${numberTex(place)}$؛ مقدار چندجمله‌ای در آن $${numberTex(rest)}$ است.`,
          'ریشهٔ مقسوم‌علیه را در چندجمله‌ای بگذارید.',
        ],
        'مقدار چندجمله‌ای دوباره حساب شد.',
      )
    },
  },
  {
    wordings: [
      `(?:معادله(?: ی)? )?خط مماس (?:بر|به)(?: نمودار| تابع| منحنی)?(?: ی)? ?${named}${formula('signs')}(?: ?(?:در|به ازای)(?: نقطه)?(?: ای)?(?: به طول)?) ?(?:x ?= ?)?${value}`,
    ],
    solve({ signs, a = '' }) {
      const read = readPolynomial(signs)
      if (read?.unknown !== 'x') return undefined
      const place = new Fraction(a.replace(' ', ''))
      const slope = at(derivativeOf(read.polynomial), place)
      const height = at(read.polynomial, place)
      const line = polynomialTex([height.sub(slope.mul(place)), slope], 'x')
      return shortAnswer(
        'خط مماس',
        `خط مماس بر $y = ${read.text}$ در $x = ${numberTex(place)}$`,
        `$y = ${line}$`,
        [],
        [
          'شیب و نقطهٔ تماس',
          `$y' = ${polynomialTex(derivativeOf(read.polynomial), 'x')}$، پس شیب $${numberTex(slope)}$ و نقطهٔ تماس $(${numberTex(place)}, ${numberTex(height)})$ است: $y = ${line}$`,
          'مشتق در آن نقطه شیب خط است؛ بعد خط را از نقطهٔ تماس بگذرانید.',
        ],
        'خط در نقطهٔ تماس همان ارتفاع و همان شیب را دارد.',
      )
    },
  },
  {
    wordings: [
      `(?:مقدار )?(?<which>ماکزیمم|ماکسیمم|بیشترین مقدار|بیشینه|مینیمم|کمترین مقدار|کمینه|برد)(?: مقدار)?(?: ی)?(?: تابع| سهمی| عبارت)?(?: ی)?[: ]*${named}${formula('signs')}`,
    ],
    solve({ which = '', signs }) {
      const read = readPolynomial(signs)
      if (read?.unknown !== 'x' || read.polynomial.length !== 3) return undefined
      const [b, a] = [coefficient(read.polynomial, 1), coefficient(read.polynomial, 2)]
      const x = b.neg().div(a.mul(2))
      const y = at(read.polynomial, x)
      const isTop = a.lt(0)
      const isRange = which === 'برد'
      const wantsTop = /ماک|بیش/.test(which)
      // A parabola that opens upwards has no highest point.
      if (!isRange && wantsTop !== isTop) return undefined
      const answer = isRange ? `y ${isTop ? '\\le' : '\\ge'} ${numberTex(y)}` : numberTex(y)
      return shortAnswer(
        isRange ? 'برد تابع' : 'بیشترین و کمترین مقدار',
        `${isRange ? 'برد' : isTop ? 'بیشترین مقدار' : 'کمترین مقدار'} $y = ${read.text}$`,
        `$${answer}$`,
        isRange ? [] : y.valueOf(),
        [
          'رأس سهمی',
          `$x = -\\frac{b}{2a} = ${numberTex(x)} \\Rightarrow y = ${numberTex(y)}$؛ سهمی رو به ${isTop ? 'پایین' : 'بالا'} است.`,
          'رأس سهمی را پیدا کنید و ببینید رو به بالاست یا پایین.',
        ],
        'کمی چپ‌تر و راست‌تر از رأس هم حساب شد.',
      )
    },
  },
  {
    wordings: [
      `(?<which>مجموع|حاصل ?ضرب|جمع|ضرب) (?:ریشه|جواب) ?های?(?: ی)?(?: معادله)?(?: درجه دوم| درجه 2)?(?: ی)?[: ]*${formula('signs')}= ?0`,
    ],
    solve({ which = '', signs }) {
      const read = readPolynomial(signs?.replace(/= ?$/, ''))
      if (read?.polynomial.length !== 3) return undefined
      const [c, b, a] = [0, 1, 2].map((power) => coefficient(read.polynomial, power)) as [Fraction, Fraction, Fraction]
      if (times([b], [b])[0]!.sub(a.mul(c).mul(4)).lt(0)) return undefined
      const isSum = /مجموع|جمع/.test(which)
      const result = isSum ? b.neg().div(a) : c.div(a)
      return shortAnswer(
        'ریشه‌های معادله',
        `${isSum ? 'مجموع' : 'حاصل‌ضرب'} ریشه‌های $${read.text} = 0$`,
        `$${numberTex(result)}$`,
        result.valueOf(),
        [
          isSum ? 'مجموع ریشه‌ها' : 'حاصل‌ضرب ریشه‌ها',
          `$${isSum ? '-\\frac{b}{a}' : '\\frac{c}{a}'} = ${numberTex(result)}$`,
          'بدون حل معادله، از ضریب‌ها استفاده کنید.',
        ],
        'دلتا منفی نیست، پس معادله ریشهٔ حقیقی دارد.',
      )
    },
  },
  {
    wordings: [
      String.raw`(?:به ازای (?:چه|کدام|کدوم) مقدار\p{L}*(?: از| ی)? ?m ?)?(?:معادله(?: ی)? )?(?:x ?\^\(?2\)? ?[-+] ?m ?x ?\+ ?(?<c>\d+) ?= ?0)[^\d]*(?:ریشه(?: ی)? مضاعف|یک (?:ریشه|جواب)|1 (?:ریشه|جواب)|2 (?:ریشه|جواب)(?: ی)? (?:برابر|مساوی))`,
    ],
    solve({ c = '' }) {
      const root = Math.sqrt(Number(c))
      if (!Number.isInteger(root)) return undefined
      return shortAnswer(
        'ریشهٔ مضاعف',
        `به ازای چه مقداری از $m$ ریشهٔ معادله مضاعف است؟`,
        `$m = -${2 * root}$ یا $m = ${2 * root}$`,
        [-2 * root, 2 * root],
        [
          'صفر شدن دلتا',
          `$m^{2} - 4 \\times ${c} = 0 \\Rightarrow m = \\pm${2 * root}$`,
          'ریشه وقتی مضاعف است که دلتا صفر باشد.',
        ],
        'با هر دو مقدار، دلتا صفر می‌شود.',
      )
    },
  },
]
