import { persianDigits } from '#backend/core/digits.ts'
import { listOf, numbers } from '../word-problems/averages.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const sides = `${worded('[آیا] مثلث‌(ی)? [که] [با] (اضلاع|ضلع‌های|ضلع‌هایش|اضلاعش) [به] [طول]')} ${numbers}(?: (?:سانتی ?متر|سانت|متر))?`

/** Whether three sides make a triangle, and a right one. */
export const triangles: readonly Topic[] = [
  {
    wordings: [
      `${sides}${worded('[است|باشد|باشند] [1] [مثلث] قائم‌الزاویه [است|هست|ه|می‌باشد] [یا (نه|خیر)]')}`,
      `(?<exists>)${sides}${worded('[می‌توان|می‌شود|می‌شه] (وجود دارد|وجود داره|رسم کرد|ساخت|ساخته می‌شود|کشید|داریم|ممکن است) [یا (نه|خیر)]')}`,
    ],
    solve(found) {
      const all = listOf(found).sort((one, other) => one - other)
      const [a, b, c] = all as [number, number, number]
      if (all.length !== 3) return undefined
      const told = all.map((one) => persianDigits(one)).join('، ')
      if (found.exists !== undefined) {
        const isOne = a + b > c
        return shortAnswer(
          'وجود مثلث',
          `آیا مثلثی با ضلع‌های ${told} وجود دارد؟`,
          isOne ? `بله، مثلثی با ضلع‌های ${told} وجود دارد.` : `نه، مثلثی با ضلع‌های ${told} وجود ندارد.`,
          [],
          [
            'مجموع دو ضلع کوچک‌تر',
            `$${a} + ${b} = ${a + b} ${isOne ? '>' : '\\le'} ${c}$`,
            'مجموع دو ضلع کوچک‌تر باید از ضلع بزرگ‌تر بیشتر باشد.',
          ],
          'شرط وجود مثلث بررسی شد.',
        )
      }
      const [squares, square] = [a * a + b * b, c * c]
      const isRight = Math.abs(squares - square) < 1e-9
      return shortAnswer(
        'مثلث قائم‌الزاویه',
        `آیا مثلثی با ضلع‌های ${told} قائم‌الزاویه است؟`,
        isRight ? 'بله، قائم‌الزاویه است.' : 'نه، قائم‌الزاویه نیست.',
        [],
        [
          'قضیهٔ فیثاغورس',
          `$${a}^{2} + ${b}^{2} = ${squares}$ و $${c}^{2} = ${square}$`,
          'مربع ضلع بزرگ‌تر را با مجموع مربع‌های دو ضلع دیگر مقایسه کنید.',
        ],
        isRight ? 'دو مقدار برابرند.' : 'دو مقدار برابر نیستند.',
      )
    },
  },
]
