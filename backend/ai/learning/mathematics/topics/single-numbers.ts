import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { numberTex, resultTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const places = ['یکان', 'دهگان', 'صدگان', 'یکان هزار', 'دهگان هزار', 'صدگان هزار']
const fractionOrNumber = (name: string) => String.raw`(?<${name}>-? ?\d+(?:[./]\d+)?)`

const toPlace = '(با تقریب|به نزدیک‌ترین|تا|به) (?<place>یکان|دهگان|صدگان|هزارگان|هزارتایی|صدتایی|ده‌تایی|هزار|صد|ده)'

/** What is asked of a number alone, or of two beside each other. */
export const singleNumbers: readonly Topic[] = [
  {
    wordings: [
      `(?:عدد )?${fractionOrNumber('a')} بزرگ ?تر(?: است| هست|ه)? یا ${fractionOrNumber('b')}`,
      `(?:کدام|کدوم)(?: عدد| کسر)? بزرگ ?تر(?: است|ه)?[؟?،:]* ${fractionOrNumber('a')} یا ${fractionOrNumber('b')}`,
    ],
    solve({ a = '', b = '' }) {
      const [one, other] = [new Fraction(a.replace(' ', '')), new Fraction(b.replace(' ', ''))]
      const sign = one.gt(other) ? '>' : one.lt(other) ? '<' : '='
      const larger = one.gt(other) ? one : other
      const bottom = one.d * other.d
      const isFraction = one.d > 1n && other.d > 1n && one.d !== other.d
      const compared = isFraction
        ? `$${numberTex(one)} = \\frac{${one.s * one.n * other.d}}{${bottom}}$ و $${numberTex(other)} = \\frac{${other.s * other.n * one.d}}{${bottom}}$`
        : `$${numberTex(one)} ${sign} ${numberTex(other)}$`
      return shortAnswer(
        'مقایسهٔ دو عدد',
        `مقایسهٔ $${numberTex(one)}$ و $${numberTex(other)}$`,
        sign === '='
          ? 'هر دو برابرند.'
          : `$${numberTex(one)} ${sign} ${numberTex(other)}$؛ $${numberTex(larger)}$ بزرگ‌تر است.`,
        larger.valueOf(),
        ['مقایسه', compared, 'مخرج‌ها را یکی کنید و صورت‌ها را مقایسه کنید.'],
        `تفاوتشان $${numberTex(one.sub(other).abs())}$ است.`,
      )
    },
  },
  {
    wordings: [`(?:معکوس|وارون)(?: عدد| کسر)? ${fractionOrNumber('a')}`],
    solve({ a = '' }) {
      const value = new Fraction(a.replace(' ', ''))
      if (value.n === 0n) return undefined
      const result = value.inverse()
      return shortAnswer(
        'معکوس',
        `معکوس $${numberTex(value)}$`,
        `$${resultTex(result)}$`,
        result.valueOf(),
        [
          'جابه‌جایی صورت و مخرج',
          `$${numberTex(value)} \\rightarrow ${numberTex(result)}$`,
          'صورت و مخرج را جابه‌جا کنید.',
        ],
        'حاصل‌ضرب عدد و معکوسش ۱ است.',
      )
    },
  },
  {
    wordings: [`قرینه(?: ی)?(?: عدد)? (?:(?<b>\\d+(?:[./]\\d+)?)-|${fractionOrNumber('a')}(?!-))`],
    solve({ a, b }) {
      const value = a ? new Fraction(a.replace(' ', '')) : new Fraction(b!).neg()
      return shortAnswer(
        'قرینه',
        `قرینهٔ $${numberTex(value)}$`,
        `$${numberTex(value.neg())}$`,
        value.neg().valueOf(),
        ['عوض کردن علامت', `$${numberTex(value)} \\rightarrow ${numberTex(value.neg())}$`, 'علامت عدد را عوض کنید.'],
        'مجموع عدد و قرینه‌اش صفر است.',
      )
    },
  },
  {
    wordings: [worded(`رقم (?<place>${places.slice(0, 3).join('|')}) [ی] [عدد] {a}`)],
    solve({ place = '', a = '' }) {
      const digit = a.at(-1 - places.indexOf(place))
      if (!digit || !/^\d+$/.test(a)) return undefined
      return shortAnswer(
        'ارزش مکانی',
        `رقم ${place} عدد ${persianDigits(a)}`,
        `$${digit}$`,
        Number(digit),
        ['شمردن از راست', `از راست: ${places.slice(0, 3).join('، ')}`, 'رقم‌ها را از راست بشمارید.'],
        `${persianDigits(a)} را از راست شمردیم.`,
      )
    },
  },
  {
    wordings: [
      worded(`[عدد] {a} [را|رو] ${toPlace} (گرد|تقریب)`),
      worded(`(گرد کردن|گرد کن|گرد کنید|تقریب) [عدد] {a} ${toPlace}`),
    ],
    solve({ a = '', place = '' }) {
      const steps: Record<string, number> = {
        یکان: 1,
        دهگان: 10,
        ده: 10,
        دهتایی: 10,
        صدتایی: 100,
        هزارتایی: 1000,
        صدگان: 100,
        صد: 100,
        هزارگان: 1000,
        هزار: 1000,
      }
      const step = steps[place.replace(' ', '')]!
      const value = Math.round(Number(a) / step) * step
      return shortAnswer(
        'گرد کردن',
        `گرد کردن ${persianDigits(a)} به ${place}`,
        `$${value}$`,
        value,
        ['نزدیک‌ترین مضرب', `$${a} \\approx ${value}$`, `ببینید عدد به کدام مضرب ${persianDigits(step)} نزدیک‌تر است.`],
        `تفاوت با عدد اصلی از نصف ${persianDigits(step)} بیشتر نیست.`,
      )
    },
  },
  {
    wordings: [worded('[عدد] {a} [را|رو] (تا|با) {places} رقم اعشار (گرد|تقریب)')],
    solve({ a = '', places = '' }) {
      const count = Number(places)
      if (!Number.isInteger(count) || count > 6) return undefined
      const value = Math.round(Number(a) * 10 ** count + 1e-9) / 10 ** count
      return shortAnswer(
        'گرد کردن',
        `گرد کردن ${persianDigits(a)} تا ${persianDigits(places)} رقم اعشار`,
        `$${value.toFixed(count)}$`,
        value,
        [
          'نگاه به رقم بعدی',
          `$${a} \\approx ${value.toFixed(count)}$`,
          'اگر رقم بعدی ۵ یا بیشتر است، یکی به رقم آخر اضافه کنید.',
        ],
        'تفاوت با عدد اصلی از نصف واحد رقم آخر بیشتر نیست.',
      )
    },
  },
  {
    wordings: [String.raw`\|(?<a>-? ?\d+(?:\.\d+)?)\|`, String.raw`قدر ?مطلق (?:عدد )?(?<a>-? ?\d+(?:\.\d+)?)`],
    solve({ a = '' }) {
      const value = Math.abs(Number(a.replace(' ', '')))
      return shortAnswer(
        'قدر مطلق',
        `$|${a}|$`,
        `$${value}$`,
        value,
        ['فاصله تا صفر', `$|${a}| = ${value}$`, 'قدر مطلق فاصلهٔ عدد تا صفر است و منفی نمی‌شود.'],
        `فاصلهٔ $${a}$ تا صفر روی محور $${value}$ است.`,
      )
    },
  },
  {
    wordings: [String.raw`(?<a>\d{1,2}) ?!`, worded('فاکتوریل [عدد] {a}'), worded('{a} فاکتوریل')],
    solve({ a }) {
      const number = Number(a)
      if (!Number.isInteger(number) || number > 15) return undefined
      const factors = Array.from({ length: number }, (_, index) => number - index)
      const value = factors.reduce((all, one) => all * one, 1)
      return shortAnswer(
        'فاکتوریل',
        `$${number}!$`,
        `$${value}$`,
        value,
        [
          'ضرب عددها',
          number > 1 ? `$${factors.join(' \\times ')} = ${value}$` : `$${number}! = 1$`,
          'عدد را در همهٔ عددهای طبیعی کوچک‌تر از خودش ضرب کنید.',
        ],
        `$${value} \\div ${Math.max(number, 1)} = ${value / Math.max(number, 1)}$ همان فاکتوریل عدد قبلی است.`,
      )
    },
  },
  {
    wordings: ['ریشه [ی] (?<root>سوم|چهارم|پنجم|ششم) [عدد] {a}', 'رادیکال با فرجه [ی] {root} [عدد] [ی] {a}'].map(
      worded,
    ),
    solve({ a = '', root = '' }) {
      const power = ['سوم', 'چهارم', 'پنجم', 'ششم'].indexOf(root) + 3
      const times = /\d/.test(root) ? Number(root) : power
      const value = Math.round(Number(a) ** (1 / times))
      if (!(times >= 2 && times <= 10) || value ** times !== Number(a)) return undefined
      return shortAnswer(
        'ریشه',
        `ریشهٔ ${persianDigits(times)}ام ${persianDigits(a)}`,
        `$${value}$`,
        value,
        [
          'نوشتن به شکل توان',
          `$${value}^{${times}} = ${a}$`,
          `ببینید چه عددی به توان ${persianDigits(times)} این عدد می‌شود.`,
        ],
        `$${value}^{${times}}$ دوباره $${a}$ است.`,
      )
    },
  },
  {
    wordings: [
      '(ریشه [ی] سوم|کعب|ریشه [ی] سوم عدد) {a}',
      '[طول] (ضلع|یال) [1] مکعبی? (به|با|که) حجم‌(ش)? {a}',
      'حجم [1] مکعبی? {a} [است] [طول] (ضلع|یال)‌(ش|آن)?',
    ].map(worded),
    solve({ a }) {
      const value = Math.round(Math.cbrt(Number(a)))
      if (value ** 3 !== Number(a)) return undefined
      return shortAnswer(
        'ریشهٔ سوم',
        `ریشهٔ سوم ${persianDigits(a!)}`,
        `$${value}$`,
        value,
        ['نوشتن به شکل توان سوم', `$${value}^{3} = ${a}$`, 'ببینید چه عددی سه بار در خودش ضرب شود این عدد می‌شود.'],
        `$${value} \\times ${value} \\times ${value} = ${a}$`,
      )
    },
  },
  {
    wordings: [
      String.raw`(?:از )?(?:ساعت )?(?<h1>\d{1,2}):(?<m1>\d{2})(?: ?صبح)? تا (?:ساعت )?(?<h2>\d{1,2}):(?<m2>\d{2})(?: چند ساعت| چقدر)?`,
    ],
    solve({ h1, m1, h2, m2 }) {
      const [from, to] = [Number(h1) * 60 + Number(m1), Number(h2) * 60 + Number(m2)]
      if (to <= from || Number(h2) > 24 || Number(m1) > 59 || Number(m2) > 59) return undefined
      const [hours, minutes] = [Math.floor((to - from) / 60), (to - from) % 60]
      const told = [hours && `${persianDigits(hours)} ساعت`, minutes && `${persianDigits(minutes)} دقیقه`]
        .filter(Boolean)
        .join(' و ')
      const [start, end] = [persianDigits(`${h1}:${m1}`), persianDigits(`${h2}:${m2}`)]
      return shortAnswer(
        'فاصلهٔ دو ساعت',
        `از ساعت ${start} تا ${end} چقدر است؟`,
        told,
        to - from,
        ['کم کردن دقیقه‌ها', `$${to} - ${from} = ${to - from}$ دقیقه`, 'هر دو ساعت را به دقیقه تبدیل کنید.'],
        `${told} بعد از ${start} ساعت ${end} است.`,
      )
    },
  },
]
