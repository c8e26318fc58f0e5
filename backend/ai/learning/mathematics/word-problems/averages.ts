import { type Found, type WordProblem, worded } from './word-problem.ts'

const marks = '(نمرات|نمره‌های|نمره‌هام|نمره‌هایم|نمره|اعداد|عدد‌های|عدد‌ها|عدد|داده‌های|داده‌ها)'
const one = String.raw`\d+(?:\.\d+)?`
const between = '(?:(?: و | and |[،,] ?(?:and |و )?)| )'
export const numbers = `(?<all>(?<![\\d.])${one}(?:${between}${one})+)`
const end = String.raw`(?! و| and|[،,]| ?[\d.])`

export const listOf = ({ all = '' }: Found): number[] => all.match(/\d+(?:\.\d+)?/g)!.map(Number)

/** Whoever says how many there are has to be right. */
export const fitsCount = (found: Found): boolean => !found.count || Number(found.count) === listOf(found).length

const average = {
  formula: (found: Found) => {
    const all = listOf(found)
    return fitsCount(found) ? `(${all.join('+')}):${all.length}` : undefined
  },
  notes: () => ['میانگین = مجموع عددها ÷ تعداد آن‌ها.'],
}

export const averages: readonly WordProblem[] = [
  {
    wordings: [
      `${worded(`(میانگین [سنی|سن|قد|وزن|دمای]|معدل‌م|معدل|average of) [با] [{count} (عدد|نمره|تا عدد|تا نمره)] [${marks}]`)}[: ]*${numbers}${end}`,
    ],
    ...average,
  },
  { wordings: [`${worded(marks)} ${numbers}${worded(' [شده|است|بوده] (میانگین|معدل)‌(ش|م)?')}`], ...average },
  {
    wordings: [`${worded(`دامنه [ی] [تغییرات] [${marks}]`)}[: ]*${numbers}${end}`],
    formula: (found) => {
      const all = listOf(found)
      return `${Math.max(...all)}-${Math.min(...all)}`
    },
    notes: () => ['دامنهٔ تغییرات = بزرگ‌ترین عدد − کوچک‌ترین عدد.'],
  },
]
