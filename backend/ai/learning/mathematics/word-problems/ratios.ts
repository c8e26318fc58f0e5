import { inUnit, type WordProblem, worded } from './word-problem.ts'

const people = String.raw`(?<one>\p{L}{2,}?)(?: ?(?:ان|ها))? به (?<other>\p{L}{2,}?)(?: ?(?:ان|ها))?`
const length = '(سانتی‌متر|سانت)'

/** Two amounts that stand in a known ratio, also on a map. */
export const ratios: readonly WordProblem[] = [
  {
    wordings: [
      `${worded('~ نسبت [تعداد]')} ${people} ${worded('{a} به {b} [است|باشد|ه] [اگر|اگه] [تعداد] {count} [تا|نفر] \\k<one>‌(ها)? ~ چند [تا|نفر] \\k<other> ~')}`,
    ],
    formula: ({ a, b, count }) => `${count}:${a}*${b}`,
    notes: () => ['اول اندازهٔ یک سهم را پیدا کردیم.'],
  },
  {
    wordings: [
      `${worded('~ نسبت [تعداد]')} ${people} ${worded('{a} به {b} [است|باشد|ه] [اگر|اگه] [تعداد] {count} [تا|نفر] \\k<other>‌(ها)? ~ چند [تا|نفر] \\k<one> ~')}`,
    ],
    formula: ({ a, b, count }) => `${count}:${b}*${a}`,
    notes: () => ['اول اندازهٔ یک سهم را پیدا کردیم.'],
  },
  {
    wordings: [
      worded(
        `[با|در] [نقشه ای با] مقیاس [نقشه] [ی] 1 به {scale} [است|باشد] {size} ${length} [روی نقشه] [در واقعیت] [برابر|معادل] [با] چند (?<unit>متر|کیلومتر) [در واقعیت]`,
      ),
    ],
    formula: ({ scale, size, unit }) => `${size}*${scale}:${unit === 'متر' ? 100 : 100_000}`,
    notes: (found) => ['هر سانتی‌متر نقشه به اندازهٔ مقیاس در واقعیت بزرگ‌تر است.', ...inUnit(found)],
  },
]
