import { type WordProblem, worded } from './word-problem.ts'

const ways = 'چند (حالت|طریق|روش|صورت|شکل|جور|حالت مختلف|طریق مختلف)'
const can = '[می‌توان|می‌شود|می‌شه|می‌توانیم|می‌توانند|می‌تونن|میتوان|می‌تونیم|می‌تواند|می‌تونه|می‌تونم|می‌توانم|ممکن است]'
const people = '(نفر|دانش‌آموز|کتاب|نفره|شیء|مهره|پرچم|دوست|بچه)'
const standing =
  '(بایستند|بایستن|وایسن|وایستن|وایسند|می‌ایستند|ایستاد|بنشینند|بشینن|می‌نشینند|می‌شینن|می‌شینند|قرار بگیرند|قرار می‌گیرند|چید|چیدن|بچینیم|مرتب کرد|قرار داد|صف بکشند)'

const falling = (from: number, count: number) => Array.from({ length: count }, (_, index) => from - index)
const isUsual = (all: number, some = 1) =>
  Number.isInteger(all) && Number.isInteger(some) && all <= 20 && some >= 1 && some <= all

function ordered(all: number, some: number): string | undefined {
  return isUsual(all, some) && some > 1 ? falling(all, some).join('*') : undefined
}

/** Of so many so few, whatever their order. */
function chosen(all: number, some: number): string | undefined {
  if (!isUsual(all, some)) return undefined
  return some === 1 ? `${all}*1` : `(${falling(all, some).join('*')}):(${falling(some, some).join('*')})`
}

const digits = String.raw`(?<digits>\d تا \d|\d(?:(?: و |[،,] ?| )\d)+)`

/** In how many ways something can be done. */
export const counting: readonly WordProblem[] = [
  {
    wordings: [
      `{all} ${people} [به] ${ways} ${can} دور [1] میز [گرد] ${standing}`,
      `{all} ${people} دور [1] میز [گرد] [به] ${ways} ${can} ${standing}`,
    ].map(worded),
    formula: ({ all }) => ordered(Number(all) - 1, Number(all) - 1),
    reason: 'دور میز جای اول فرقی ندارد؛ یک نفر می‌نشیند و بقیه دور او مرتب می‌شوند.',
    unit: 'حالت',
  },
  {
    wordings: [
      '{all} تیم [به صورت] (دوره‌ای|دوره ای|دوره‌ای با هم|با هم) [با هم] بازی (کنن|کنند|می‌کنند) [چند|جمعا چند] بازی',
      '{all} (نفر|دوست) [همه] با هم دست (بدهند|بدن|می‌دهند|دادند) [چند بار|چند تا] [دست دادن]',
    ].map(worded),
    formula: ({ all }) => chosen(Number(all), 2),
    reason: 'هر دو تا یک بار با هم روبه‌رو می‌شوند: تعداد × (تعداد − ۱) ÷ ۲.',
    unit: 'بار',
  },
  {
    wordings: [worded('(جایگشت|ترتیب) {some} [تا|شیء] از {all} [تا|شیء]')],
    formula: ({ all, some }) => ordered(Number(all), Number(some)),
    reason: 'ترتیب مهم است: تعداد انتخاب‌ها برای هر جا را در هم ضرب می‌کنیم.',
    unit: 'حالت',
  },
  {
    wordings: [
      `${worded('با (رقم‌های|ارقام|اعداد|عدد‌های)')} ${digits} ${worded(`(?<once>بدون تکرار)? چند عدد {places} رقمی (?<later>بدون تکرار|با تکرار|بدون تکرار ارقام|با ارقام متفاوت)? ${can} (ساخت|نوشت|درست کرد|بسازیم|بنویسیم)`)}`,
    ],
    formula({ digits: written = '', places, once, later = '' }) {
      const range = /^(\d) تا (\d)$/.exec(written)
      const all = range
        ? Array.from({ length: Number(range[2]) - Number(range[1]) + 1 }, (_, at) => String(Number(range[1]) + at))
        : written.match(/\d/g)!
      if (new Set(all).size !== all.length || all.includes('0') || !isUsual(9, Number(places))) return undefined
      const isOnce = once !== undefined || /بدون|متفاوت/.test(later)
      if (isOnce) return ordered(all.length, Number(places))
      return Number(places) > 1 ? Array.from({ length: Number(places) }, () => all.length).join('*') : undefined
    },
    reason: ({ once, later = '' }) =>
      once !== undefined || /بدون|متفاوت/.test(later)
        ? 'هر رقم فقط یک بار می‌آید، پس برای هر جای بعدی یکی کمتر می‌ماند.'
        : 'هر رقم می‌تواند دوباره بیاید، پس برای هر جا همهٔ رقم‌ها هستند.',
    unit: 'عدد',
  },
  {
    wordings: [
      worded(
        `[با] {a} [تا|دست] (?<one>\\p{L}{3,}) و {b} [تا|دست] (?<other>\\p{L}{3,}) [به] ${ways} ${can} [لباس] (پوشید|بپوشد|بپوشه|بپوشم|ست کرد|ست کنم|انتخاب کرد|انتخاب کند)`,
      ),
    ],
    formula: ({ a, b }) => `${a}*${b}`,
    reason: 'هر کدام از اولی‌ها با هر کدام از دومی‌ها می‌آید؛ پس در هم ضرب می‌شوند.',
    unit: 'حالت',
  },
  {
    wordings: [
      worded(
        `[در] [پرتاب] {dice} تاس [و {coins} سکه] [را|رو] [با هم] [می‌اندازیم|می‌ندازیم|پرتاب می‌کنیم|بیندازیم] [به] [چند حالت|چه تعداد حالت|تعداد حالت‌ها] [مختلف|ممکن] [دارد|داره|هست|وجود دارد|پیش می‌آید]`,
      ),
    ],
    formula({ dice, coins }) {
      const sides = [
        ...Array.from({ length: Number(dice) }, () => 6),
        ...Array.from({ length: Number(coins ?? 0) }, () => 2),
      ]
      return sides.length > 1 && sides.length < 7 ? sides.join('*') : undefined
    },
    reason: 'هر تاس ۶ حالت و هر سکه ۲ حالت دارد؛ این‌ها در هم ضرب می‌شوند.',
    unit: 'حالت',
  },
  {
    wordings: [
      'چند عدد [طبیعی] {places} رقمی (داریم|وجود دارد|هست|وجود داره)',
      'تعداد عدد‌های [طبیعی] {places} رقمی',
    ].map(worded),
    formula: ({ places }) => (Number(places) > 1 && Number(places) < 10 ? `9*10^${Number(places) - 1}` : undefined),
    reason: 'رقم اول نمی‌تواند صفر باشد (۹ حالت) و هر رقم دیگر ۱۰ حالت دارد.',
    unit: 'عدد',
  },
  {
    wordings: [
      '(تعداد|چند) زیر‌مجموعه‌(های)? [ی] [1] مجموعه‌(ای)? [ی] {a} عضوی',
      '[1] مجموعه‌(ای)? [ی] {a} عضوی چند [تا] زیر‌مجموعه (دارد|داره)',
    ].map(worded),
    formula: ({ a }) => (isUsual(Number(a)) ? `2^${a}` : undefined),
    reason: 'هر عضو یا هست یا نیست؛ پس تعداد زیرمجموعه‌ها ۲ به توان تعداد عضوهاست.',
    unit: 'زیرمجموعه',
  },
]
