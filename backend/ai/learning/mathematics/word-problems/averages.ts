import { type Found, type WordProblem, worded } from './word-problem.ts'

const marks = '(نمرات|نمره‌های|نمره‌هام|نمره‌هایم|نمره‌هاش|نمره‌هایش|نمره|اعداد|عدد‌های|عدد‌ها|عدد|داده‌های|داده‌ها)'
const one = String.raw`\d+(?:\.\d+)?`
const between = '(?:(?: و | and |[،,] ?(?:and |و )?)| )'
export const numbers = `(?<all>(?<![\\d.])${one}(?:${between}${one})+)`
const end = String.raw`(?! و| and|[،,]| ?[\d.])`

export const listOf = ({ all = '' }: Found): number[] => all.match(/\d+(?:\.\d+)?/g)!.map(Number)

const ordinals = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم', 'هشتم']

/** Whoever says how many there are has to be right. */
export const fitsCount = (found: Found): boolean => !found.count || Number(found.count) === listOf(found).length

const average = {
  formula: (found: Found) => {
    const all = listOf(found)
    return fitsCount(found) ? `(${all.join('+')}):${all.length}` : undefined
  },
  reason: 'میانگین = مجموع عددها ÷ تعداد آن‌ها.',
}

export const averages: readonly WordProblem[] = [
  {
    wordings: [`${worded('(مجموع|جمع|حاصل جمع) [اعداد|عدد‌های]')} ${numbers}${end}`],
    formula: (found) => (listOf(found).length > 2 ? listOf(found).join('+') : undefined),
  },
  {
    wordings: [worded('(تفاضل|اختلاف|تفاوت) [عدد‌های|2 عدد] {a} و {b}')],
    formula: ({ a, b }) => (Number(a) > Number(b) ? `${a}-${b}` : `${b}-${a}`),
  },
  {
    wordings: [worded('خارج قسمت [تقسیم] {a} (بر|به) {b}')],
    formula: ({ a, b }) => (Number(a) % Number(b) === 0 ? `${a}:${b}` : undefined),
  },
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
    reason: 'دامنهٔ تغییرات = بزرگ‌ترین عدد − کوچک‌ترین عدد.',
  },
  {
    wordings: [
      `${worded('[{count}] [نمره‌های|نمره|نمره‌هام|نمراتم|نمره‌ام]')} ${numbers}${worded(' [دارم|است|شده|گرفتم|گرفته‌ام] (نمره|امتحان) [ی] (بعدی|چهارم|سوم|آخر|پنجم)‌(م|ام|ش)? [باید] (چند|چقدر) [بشه|شود|بگیرم|باید بگیرم] [تا|که] (میانگین|معدل)‌(م|ش)? {mean} [شود|بشه|شه|باشد]')}`,
    ],
    formula: (found) => {
      const all = listOf(found)
      return fitsCount(found) ? `${all.length + 1}*${found.mean}-(${all.join('+')})` : undefined
    },
    reason: 'مجموع لازم = میانگین × تعداد همهٔ نمره‌ها؛ مجموع نمره‌های قبلی را از آن کم می‌کنیم.',
  },
  {
    wordings: [
      worded(
        `(میانگین|معدل) {count} (نمره|درس|امتحان)‌(م|ام)? [من] {mean} [است|ه|باشد|شده] (نمره|امتحان) [ی] (بعدی|آخر|(?<next>${ordinals.join('|')}))‌(م|ام)? [باید] [چند|چقدر] [باشد|باشه|شود|بشه|بگیرم] (تا|که) (میانگین|معدل)‌(م|ش)? {goal} (شود|بشه|شه|باشد)`,
      ),
    ],
    formula: ({ count, mean, goal, next }) =>
      next && next !== ordinals[Number(count)] ? undefined : `(${count}+1)*${goal}-${count}*${mean}`,
    reason: 'مجموع لازم = میانگین تازه × تعداد تازه؛ مجموع نمره‌های قبلی را از آن کم می‌کنیم.',
  },
]
