import { inUnit, type WordProblem, worded } from './word-problem.ts'

const people = '(نفر|دانش‌آموز|بچه|کودک|دوست)'
const howMuch = '(چند|چقدر|چه قدر)'
const workers = '(?<who>کارگر|نقاش|نفر|بنا|خیاط|شیر|لوله|دستگاه|ماشین|تراکتور)'
const days = '(?<unit>روز|ساعت|دقیقه)‌(ه|ای)?'
const work = '[را|رو] [در|توی|تو]'
const done = '[تمام|انجام|پر|رنگ|خالی|تموم] (می‌کنند|می‌کنن|می‌کند|می‌دهند|می‌دن|می‌سازند|کردند|می‌رسانند|کنند)'
const measure = '(?<measure>کیلو|کیلوگرم|متر|لیتر|بسته|جلد|عدد|تا|دانه|دونه|گرم|ساعت|روز)'

/** What grows with something else, or shrinks as it grows; and parts of a whole. */
export const shares: readonly WordProblem[] = [
  {
    wordings: [
      `[اگر|اگه] [قیمت] {count} ${measure} ~ [به] [قیمت] {price$} [است|باشد|باشه|بشود|بشه|شود|می‌شود|می‌شه|شد|خریدم|خریدیم|ه] [قیمت] {other} \\k<measure>‌(ش|یش)? ~ ${howMuch}`,
    ].map(worded),
    formula: ({ count, price, other }) => `${price}:${count}*${other}`,
    notes: (found) => [
      `اول قیمت یک ${found.measure === 'تا' ? 'دانه' : found.measure} را پیدا کردیم.`,
      ...inUnit(found),
    ],
  },
  {
    wordings: [
      worded(
        `[اگر|اگه] {count} ${workers} ~ ${work} {time} ${days} ${done} {other} \\k<who> ~ ${work} چند \\k<unit>‌(ه|ای)? [${done}]`,
      ),
    ],
    formula: ({ count, time, other }) => `${count}*${time}:${other}`,
    notes: (found) => ['هر چه تعداد بیشتر شود، زمان به همان نسبت کمتر می‌شود.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        `{sum$} ~ (بین|میان) {count} ${people} [به طور مساوی|به صورت مساوی|مساوی] (تقسیم|پخش) [کنیم|کنید|کنم|کن|کردیم|کرد|کردم|شود|بشه|شد] [به هر ${people}|به هر کدام|به هر کدوم|به هر یک] [${howMuch} ~ (می‌رسد|می‌رسه|رسید|رسیده)]`,
      ),
    ],
    formula: ({ sum, count }) => `${sum}:${count}`,
    notes: inUnit,
  },
  {
    wordings: [
      String.raw`(?<part>\d+(?:\.\d+)?)(?: (?<thing>\p{L}+))? از (?<whole>\d+(?:\.\d+)?)(?: \k<thing>)? چند ?%`,
      String.raw`چند ?% (?:از )?(?<whole>\d+) می ?ش(?:ه|ود) (?<part>\d+)`,
    ],
    formula: ({ part, whole }) => `${part}/${whole}*100`,
    notes: () => ['جواب به درصد است.'],
  },
  {
    wordings: [String.raw`(?<part>\d+[./]\d+) (?:(?:را |رو )?به %(?: تبدیل)?|چند ?%(?! ?(?:از|عدد|\d)))`],
    formula: ({ part }) => `${part}*100`,
    notes: () => ['جواب به درصد است.'],
  },
  {
    wordings: [worded('{part} ?% [را|رو] به [صورت] کسر [تبدیل]')],
    formula: ({ part }) => (part?.includes('.') ? undefined : `${part}/100`),
    notes: () => ['درصد یعنی چند تا از صد تا.'],
  },
  {
    wordings: [String.raw`(?<whole>\d+)\.(?<rest>\d{1,4}) (?:را |رو )?به (?:صورت )?کسر(?: تبدیل)?`],
    formula: ({ whole, rest = '' }) => `${Number(whole + rest)}/${10 ** rest.length}`,
    notes: () => [],
  },
  {
    wordings: [String.raw`(?<part>\d+\/\d+) (?:را |رو )?به (?:عدد )?اعشار(?:ی)?(?: تبدیل)?`],
    formula: ({ part = '' }) => part,
    notes: () => [],
  },
]
