import { type Found, inUnit, type WordProblem, worded } from './word-problem.ts'

const become = '(بخورد|بخوره|داشته باشد|داشته باشه|بگیرد|دارد|داره|خورده|خورد|خورده است|می‌خورد|می‌خوره|بدهند|بدن)'
const dearer =
  '(گران‌تر شد|گران شد|گران شده|گران شود|گرون شد|گرون شده|گرون بشه|اضافه شد|اضافه شده|اضافه شود|زیاد شد|زیاد شده|زیاد شود|افزایش یافت|افزایش یابد|افزایش پیدا کرد|افزایش پیدا کند)'
const cheaper =
  '(ارزان‌تر شد|ارزان شد|ارزان شده|ارزان شود|ارزون شد|ارزون شده|کم شد|کم شده|کم شود|کاهش یافت|کاهش یابد|کاهش پیدا کرد|کاهش پیدا کند)'
const howMuch = '(چند|چقدر|چه قدر)'
const pay = '(بدم|بدهم|بدیم|بدهیم|بپردازم|بپردازیم|بپردازد|پرداخت کنم|پرداخت کنیم)'
const now = `[است] [الان|حالا] [قیمت نهایی|قیمت جدید|قیمت آن|قیمتش|${howMuch} باید ${pay}|باید ${howMuch} ${pay}]`
const price = '[اگر|اگه] [قیمت] ~ {price$}‌(ه|است|هست|بود|باشد|باشه|قیمت دارد|قیمت داره)?'
const bought = '(خرید|خریده|خریدم|خریدیم|خریده‌ام|می‌خرد|می‌خره|بخرد|بخریم)'
const sold = '(فروخت|فروخته|فروختم|فروختیم|فروخته‌ام|می‌فروشد|می‌فروشه|بفروشد|بفروشیم)'
const trade = `~ {cost$} [را|رو] ${bought} [و] [آن را|اون رو|اونو] [به|با] [قیمت] {price$} ${sold}`

const did = '(کرد|کرده|کردم|کردیم|کرده است|می‌کند|می‌کنم)'

/** Nothing where somebody asks for the gain of a loss. */
function resultOf({ cost, price, asked }: Found): string | undefined {
  const isGain = Number(price) > Number(cost)
  if (isGain !== (asked === 'سود')) return undefined
  return isGain ? `${price}-${cost}` : `${cost}-${price}`
}

/** What things cost, before and after. */
export const money: readonly WordProblem[] = [
  {
    wordings: [worded(`${price} [و|با] {share} % تخفیف [${become}] ${now}`)],
    formula: ({ price, share }) => `${price}-${share}/100*${price}`,
    notes: (found) => ['تخفیف را از قیمت کم کردیم.', ...inUnit(found)],
  },
  {
    wordings: [worded(`${price} [و] {share} % ${dearer} ${now}`)],
    formula: ({ price, share }) => `${price}+${share}/100*${price}`,
    notes: (found) => ['افزایش را به قیمت اضافه کردیم.', ...inUnit(found)],
  },
  {
    wordings: [worded(`${price} [و] {share} % ${cheaper} ${now}`)],
    formula: ({ price, share }) => `${price}-${share}/100*${price}`,
    notes: (found) => ['کاهش را از قیمت کم کردیم.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        `~ (با|بعد از|پس از) {share} % تخفیف {price$} (شد|شده|شده است|خریدم|خریده‌ام|خرید) قیمت (اصلی|اولیه|قبل از تخفیف|پیش از تخفیف)‌(ش|آن)?`,
      ),
    ],
    formula: ({ price, share }) => `x-${share}/100*x=${price}`,
    notes: (found) => ['قیمت پیش از تخفیف را $x$ نامیدیم.', ...inUnit(found)],
  },
  {
    wordings: [worded(`${trade} چند % (?<asked>سود|ضرر|زیان) ${did}`)],
    formula: (found) => {
      const result = resultOf(found)
      return result && `(${result})/${found.cost}*100`
    },
    notes: ({ asked }) => [`درصد ${asked} = ${asked} ÷ قیمت خرید × ۱۰۰.`],
  },
  {
    wordings: [worded(`${trade} ${howMuch} (?<asked>سود|ضرر|زیان) ${did}`)],
    formula: resultOf,
    notes: (found) => [
      found.asked === 'سود' ? 'سود = قیمت فروش − قیمت خرید.' : `${found.asked} = قیمت خرید − قیمت فروش.`,
      ...inUnit(found),
    ],
  },
  {
    wordings: [
      worded(
        '(سود|بهره) [ساده] [ی] [بانکی] [سپرده ی] {sum$} [پول] با [نرخ] [سود] {rate} % [سالانه|در سال] (در|برای|بعد از|پس از) {years} سال',
      ),
    ],
    formula: ({ sum, rate, years }) => `${sum}*${rate}/100*${years}`,
    notes: (found) => ['سود ساده = سرمایه × نرخ × زمان.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        '{count} (تا|عدد|دانه|دونه) ~ [به] [قیمت] (هر‌کدام|هر‌کدوم|هر‌یک|هر‌یکی|هر‌دانه|هر‌دونه|دانه‌ای|دونه‌ای) [به] [قیمت] {price$}',
      ),
    ],
    formula: ({ count, price }) => `${count}*${price}`,
    notes: inUnit,
  },
  {
    wordings: [
      worded(
        '{count} (?<measure>کیلو|متر|لیتر|بسته|جلد) ~ [به] [قیمت] (هر \\k<measure>|\\k<measure>‌یی?) [به] [قیمت] {price$}',
      ),
    ],
    formula: ({ count, price }) => `${count}*${price}`,
    notes: inUnit,
  },
]
