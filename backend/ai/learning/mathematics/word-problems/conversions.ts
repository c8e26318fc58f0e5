import Fraction from 'fraction.js'
import { persianNumber } from '../amount-text.ts'
import { type Found, type WordProblem, worded } from './word-problem.ts'

/** Units of one kind, each with how many of the first it holds. */
const scales: Record<string, string | number>[] = [
  {
    میلی‌متر: 1,
    'سانتی‌متر|سانت': 10,
    اینچ: '25.4',
    دسی‌متر: 100,
    فوت: '304.8',
    یارد: '914.4',
    متر: 1000,
    کیلومتر: 1_000_000,
    مایل: 1_609_344,
  },
  { میلی‌گرم: 1, گرم: 1000, مثقال: 4608, سیر: 75_000, پوند: 453_592, 'کیلوگرم|کیلو': 1_000_000, تن: 1_000_000_000 },
  { ثانیه: 1, دقیقه: 60, ساعت: 3600, 'روز|شبانه‌روز': 86_400, هفته: 604_800 },
  { روز: 1, سال: 365 },
  { ماه: 1, سال: 12, دهه: 120, قرن: 1200 },
  { 'میلی‌لیتر|سی‌سی|سانتی‌متر مکعب': 1, 'لیتر|دسی‌متر مکعب': 1000, 'متر مکعب': 1_000_000 },
  { ریال: 1, 'تومان|تومن': 10 },
  { 'سانتی‌متر مربع': 1, 'متر مربع': 10_000, هکتار: 100_000_000, 'کیلومتر مربع': 10_000_000_000 },
  { 'متر بر ثانیه': '3.6', 'کیلومتر بر ساعت|کیلومتر در ساعت': 1, 'مایل بر ساعت|مایل در ساعت': '1.609344' },
  { کیلوبایت: 1, 'مگابایت|مگ': 1024, 'گیگابایت|گیگ': 1_048_576, ترابایت: 1_073_741_824 },
  { 'عدد|تا': 1, دوجین: 12 },
]

const plain = (name: string) => name.replace(/[ \u200c]/g, '')
const all = scales.flatMap((scale) => Object.keys(scale).flatMap((names) => names.split('|')))
const names = [...new Set(all)].sort((one, other) => other.length - one.length).join('|')
/** What is measured changes nothing. */
const goods = 'طلا|نقره|زعفران|آب|شیر|بنزین|برنج|گوشت|آرد|شکر|پارچه|زمین'
const asking = '(چند|برابر چند|معادل چند|می‌شود چند|می‌شه چند|(را|رو)? [تبدیل] به)'

interface Step {
  small: string
  large: string
  ratio: Fraction
  isDown: boolean
  to: string
}

function stepBetween(from = '', to = ''): Step | undefined {
  for (const scale of scales) {
    const entries = Object.entries(scale)
    const find = (name: string) =>
      entries.find(([written]) => written.split('|').some((one) => plain(one) === plain(name)))
    const [one, other] = [find(from), find(to)]
    if (!one || !other || one === other) continue
    const ratio = new Fraction(one[1]).div(other[1])
    const nameOf = ([written]: [string, unknown]) => written.split('|')[0]!
    const isDown = ratio.gt(1)
    const [large, small] = isDown ? [one, other] : [other, one]
    return {
      small: nameOf(small),
      large: nameOf(large),
      ratio: isDown ? ratio : ratio.inverse(),
      isDown,
      to: nameOf(other),
    }
  }
  return undefined
}

const ratioText = ({ ratio }: Step) => String(Number(ratio.valueOf().toFixed(6)))
const reason = ({ from, to }: Found) => {
  const step = stepBetween(from, to)!
  return `هر ${step.large} ${persianNumber(ratioText(step))} ${step.small} است.`
}
const unit = ({ from, to }: Found) => stepBetween(from, to)!.to

const fahrenheit = '[درجه] [ی] فارنهایت'
const degrees = (name: string) => {
  const other = name === 'b' ? 'B' : ''
  return `(?<below${other}>منفی)? {${name}} [درجه] [ی] [سانتی‌گراد] (?<under${other}>زیر صفر)? [بالای صفر]`
}
const celsius = '[درجه] [ی] (سانتی‌گراد|سلسیوس)'

/** The same amount in another unit. */
export const conversions: readonly WordProblem[] = [
  {
    // "۳ ساعت و ۲۰ دقیقه چند دقیقه است؟"
    wordings: [
      worded(`{a} (?<from>${names}) و {b} (?<rest>${names}) ${asking} (?<to>${names})`),
      worded(
        `~ {a} (?<from>ساعت) و {b} (?<rest>دقیقه) (است|ه|بود|طول کشید|طول می‌کشد|طول می‌کشه|راه است) چند (?<to>دقیقه) [می‌شود|می‌شه|طول کشید|در راه بودیم|تو راه بودیم|در راه بود]`,
      ),
    ],
    formula({ a, b, from, rest, to }) {
      const [one, other] = [stepBetween(from, to), stepBetween(rest, to)]
      const isSame = !other && stepBetween(from, rest)?.to === one?.to
      if (!one?.isDown || !(isSame || other?.isDown)) return undefined
      return `${a}*${ratioText(one)}+${b}${other ? `*${ratioText(other)}` : ''}`
    },
    reason,
    unit,
  },
  {
    wordings: [worded(`[هر|سرعت] {a} (?<from>${names}) [${goods}] ${asking} (?<to>${names})‌(ه)?`)],
    formula({ a, from, to }) {
      const step = stepBetween(from, to)
      return step && `${a}${step.isDown ? '*' : ':'}${ratioText(step)}`
    },
    reason,
    unit,
  },
  {
    wordings: [
      worded(
        '~ (?<minus>منفی)? {a} درجه [ی] (?<below>زیر صفر)? [بالای صفر] [بود|است|ه] [و] ~ {b} درجه (?<way>گرم‌تر|سردتر|سرد‌تر|خنک‌تر|بالا رفت|پایین آمد|بالاتر|پایین‌تر|کم شد|زیاد شد|کاهش یافت|افزایش یافت|کمتر|بیشتر) [شد|شده|شود|بشه|رفت|رفته] [حالا|الان|امروز|دما] [دمای (هوا|ظهر|شب|عصر|صبح|الان)|دما] [به] چند درجه',
      ),
    ],
    formula: ({ a, b, minus, below, way = '' }) =>
      `${(minus ?? below) ? '-' : ''}${a}${/سرد|خنک|پایین|کم|کاهش/.test(way) ? '-' : '+'}${b}`,
    reason: 'گرم‌تر شدن جمع است و سردتر شدن تفریق.',
    unit: 'درجه',
  },
  {
    wordings: [
      worded(
        `[دمای] ~ ${degrees('a')} [است|ه|بود] و [دمای] ~ ${degrees('b')} [است|ه|بود] (اختلاف|تفاوت) [دمای|دما] [این] [2] [شهر|آن‌ها|اونا] (چند|چقدر) [درجه]`,
      ),
      worded(`(اختلاف|تفاوت) دمای ~ ${degrees('a')} و [دمای] ~ ${degrees('b')}`),
    ],
    formula({ a, b, below, under, belowB, underB }) {
      const [one, other] = [below || under ? -Number(a) : Number(a), belowB || underB ? -Number(b) : Number(b)]
      const [warm, cold] = one > other ? [one, other] : [other, one]
      return `${warm}-${cold < 0 ? `(${cold})` : cold}`
    },
    reason: 'دمای کمتر را از دمای بیشتر کم می‌کنیم.',
    unit: 'درجه',
  },
  {
    wordings: [worded(`[دمای] {a} ${celsius} (چند|(را|رو)? به) [درجه] [ی] کلوین`)],
    formula: ({ a }) => `${a}+273`,
    reason: 'کلوین = سلسیوس + ۲۷۳.',
    unit: 'کلوین',
  },
  {
    wordings: [worded(`[دمای] {a} [درجه] [ی] کلوین (چند|(را|رو)? به) ${celsius}`)],
    formula: ({ a }) => `${a}-273`,
    reason: 'سلسیوس = کلوین − ۲۷۳.',
    unit: 'درجهٔ سلسیوس',
  },
  {
    wordings: [worded(`[دمای] {a} ${fahrenheit} (چند|(را|رو)? به) ${celsius}`)],
    formula: ({ a }) => `(${a}-32)*5:9`,
    reason: 'سلسیوس = (فارنهایت − ۳۲) × ۵ ÷ ۹.',
    unit: 'درجهٔ سلسیوس',
  },
  {
    wordings: [worded(`[دمای] [بدن|هوا|آب] {a} (${celsius}|درجه) (چند|(را|رو)? به) ${fahrenheit}`)],
    formula: ({ a }) => `${a}*9:5+32`,
    reason: 'فارنهایت = سلسیوس × ۹ ÷ ۵ + ۳۲.',
    unit: 'درجهٔ فارنهایت',
  },
]
