import { type Found, type WordProblem, worded } from './word-problem.ts'

const howMuch = '(چند|چقدر|چه قدر)'
const bought = '(خرید|خریده|خریدم|خریدیم|خریده‌ام|می‌خرم|می‌خریم|می‌خرد|می‌خره|بخرد|بخریم|خریده بودم)'
const sold = '(فروخت|فروخته|فروختم|فروختیم|فروخته‌ام|می‌فروشد|می‌فروشه|بفروشد|بفروشیم|بفروشم)'
const trade = `~ {cost$} [را|رو] ${bought} [و] [آن را|اون رو|اونو] [به|با] [قیمت] {price$} ${sold}`
const did = '(کرد|کرده|کردم|کردیم|کرده‌ام|کرده است|می‌کند|می‌کنم|داشتم|داشت|شد)'
const tax = '(مالیات|مالیات ارزش افزوده|مالیات بر ارزش افزوده|ارزش افزوده)'
const became = '(شد|شده|شده است|می‌شود|می‌شه|است|ه)'
const untaxed = 'قیمت (بدون مالیات|قبل از مالیات|پیش از مالیات|اصلی|خالص)‌(ش|آن)?'
const paid = '(خریدم|خریدیم|خرید|خریده‌ام|شد|شده|شده است|فروخته شد|فروختند|فروختن|می‌فروشند|می‌فروشن|رسید|رسیده)'
const perMonth = '(ماهی|ماهانه|ماهیانه|در ماه|هر ماه)'

/** Nothing where somebody asks for the gain of a loss. */
function resultOf({ cost, price, asked }: Found): string | undefined {
  const isGain = Number(price) > Number(cost)
  if (isGain !== (asked === 'سود')) return undefined
  return isGain ? `${price}-${cost}` : `${cost}-${price}`
}

/** What things cost, bring in and gain. */
export const money: readonly WordProblem[] = [
  {
    wordings: [
      `[قیمت] ~ با {share} % ${tax} ~ {price$} ${became} ${untaxed} [چند|چقدر] [بوده|بود]`,
      `[قیمت] ~ با {share} % ${tax} ~ ${became} {price$} ${untaxed} [چند|چقدر] [بوده|بود]`,
    ].map(worded),
    formula: ({ price, share }) => `${price}:(1+${share}/100)`,
    reason: 'آنچه پرداخت شده، قیمت به‌علاوهٔ مالیات است؛ پس آن را بر ۱ به‌علاوهٔ همان درصد تقسیم می‌کنیم.',
  },
  {
    wordings: [
      worded(`[قیمت] ~ {from$} [را|رو|بود|بوده|است] [و] [با تخفیف|حالا|الان] [به] {to$} ${paid} چند % تخفیف ~`),
    ],
    formula: ({ from, to }) => (Number(to) < Number(from) ? `(${from}-${to})/${from}*100` : undefined),
    reason: 'درصد تخفیف = تخفیف ÷ قیمت اصلی × ۱۰۰.',
    unit: 'درصد',
  },
  {
    wordings: [worded(`${trade} چند % (?<asked>سود|ضرر|زیان) ${did}`)],
    formula: (found) => {
      const result = resultOf(found)
      return result && `(${result})/${found.cost}*100`
    },
    reason: ({ asked }) => `درصد ${asked} = ${asked} ÷ قیمت خرید × ۱۰۰.`,
    unit: 'درصد',
  },
  {
    wordings: [
      worded(
        `~ {count} (?<measure>کیلو|متر|لیتر|عدد|تا|جعبه|بسته) ~ [را|رو] [از قرار] (\\k<measure>‌یی?|هر \\k<measure>|دانه‌ای|دونه‌ای) {cost$} ${bought} و (\\k<measure>‌یی?|هر \\k<measure>|دانه‌ای|دونه‌ای) {price$} ${sold} [روی هم] ${howMuch} (?<asked>سود|ضرر|زیان) ${did}`,
      ),
    ],
    formula: (found) => {
      const result = resultOf(found)
      return result && `${found.count}*(${result})`
    },
    reason: 'سود یا ضرر هر واحد را در تعداد ضرب می‌کنیم.',
  },
  {
    wordings: [worded(`${trade} ${howMuch} (?<asked>سود|ضرر|زیان) ${did}`)],
    formula: resultOf,
    reason: ({ asked }) => (asked === 'سود' ? 'سود = قیمت فروش − قیمت خرید.' : `${asked} = قیمت خرید − قیمت فروش.`),
  },
  {
    wordings: [
      worded(
        `~ {cost$} ${bought} [و|می‌خوام|می‌خواهم|اگر|اگه] [با] {share} % سود [بکشم روش|روش بکشم|بکنم|کنم|ببرم|بگیرم] [باید] [به|به قیمت] (چند|چقدر) ${sold}`,
      ),
      worded(
        `~ {cost$} ${bought} [و|اگر|اگه] [با] {share} % سود ${sold} [قیمت فروش|قیمت فروشش] [چند|چقدر] [فروختم|فروخت|می‌شود|می‌شه|است]`,
      ),
    ],
    formula: ({ cost, share }) => `${cost}+${share}/100*${cost}`,
    reason: 'قیمت فروش = قیمت خرید + سود.',
  },
  {
    wordings: [
      worded(
        `[کل] (فروش|درآمد|دخل)‌(م|مان|مون|ش)? ~ {income$} [بود|است|ه|بوده|شد] [و] (هزینه|خرج|مخارج|هزینه‌ها)‌(م|مان|مون|ش|ها|هام)? ~ {cost$} [بود|است|ه|بوده|شد] سود‌(م|ش|مون|مان)? [چند|چقدر]`,
      ),
    ],
    formula: ({ income, cost }) => (Number(income) > Number(cost) ? `${income}-${cost}` : undefined),
    reason: 'سود = درآمد − هزینه.',
  },
  {
    wordings: [
      worded(
        `[تبدیل] [رهن|ودیعه] {sum$} [رهن|ودیعه] [را|رو] [اگر|اگه] ~ (به اجاره|اجاره) ${perMonth} ${howMuch} ~ با [نرخ] {rate} %`,
      ),
      worded(`[تبدیل] [رهن|ودیعه] {sum$} [رهن|ودیعه] [را|رو] با {rate} % [تبدیل] به اجاره`),
      worded(`[تبدیل] (رهن|ودیعه) {sum$} [را|رو] [تبدیل] به اجاره با [نرخ] {rate} %`),
    ],
    formula: ({ sum, rate }) => (Number(rate) < 6 ? `${sum}*${rate}/100` : undefined),
    reason: 'اجارهٔ هر ماه همین درصد از پول رهن است.',
  },
]
