import { type WordProblem, worded } from './word-problem.ts'

const people = String.raw`(?<one>\p{L}{2,}?)(?: ?(?:ان|ها|ا))? به (?<other>\p{L}{2,}?)(?: ?(?:ان|ها|ا))?`

/** Two amounts that stand in a known ratio, also on a map. */
export const ratios: readonly WordProblem[] = [
  {
    wordings: [
      worded('{whole$} [را|رو] بین {people} (نفر|بچه|دوست|برادر|خواهر) [به طور] [مساوی] تقسیم (کن|کنید|کنیم|کنم)'),
    ],
    formula: ({ whole, people }) => `${whole}:${people}`,
    reason: 'مقدار کل را به قسمت‌های مساوی تقسیم می‌کنیم.',
  },
  {
    wordings: [worded('{a} به {b} (مثل|مانند|برابر|مساوی) [است با] {c} به (چند|چه عددی)')],
    formula: ({ a, b, c }) => `${c}:${a}*${b}`,
    reason: 'در تناسب، هر دو عدد در یک عدد ضرب می‌شوند.',
  },
  {
    wordings: [
      `${worded('~ نسبت [تعداد]')} ${people} ${worded('{a} به {b} [است|باشد|ه] [اگر|اگه] [تعداد] {count} [تا|نفر] \\k<one>‌(ها)? ~ چند [تا|نفر] \\k<other> ~')}`,
    ],
    formula: ({ a, b, count }) => `${count}:${a}*${b}`,
    reason: 'اول اندازهٔ یک سهم را پیدا می‌کنیم.',
  },
  {
    wordings: [
      `${worded('~ نسبت [تعداد]')} ${people} ${worded('{a} به {b} [است|باشد|ه] [اگر|اگه] [تعداد] {count} [تا|نفر] \\k<other>‌(ها)? ~ چند [تا|نفر] \\k<one> ~')}`,
    ],
    formula: ({ a, b, count }) => `${count}:${b}*${a}`,
    reason: 'اول اندازهٔ یک سهم را پیدا می‌کنیم.',
  },
]
