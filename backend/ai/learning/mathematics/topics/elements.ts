import { persianDigits } from '#backend/core/digits.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

/** In the order of their protons. */
const first =
  'هیدروژن هلیم لیتیم بریلیم بور کربن نیتروژن اکسیژن فلوئور نئون سدیم منیزیم آلومینیوم سیلیسیم فسفر گوگرد کلر آرگون پتاسیم کلسیم'.split(
    ' ',
  )
const known = new Map<string, number>([
  ...first.map((name, at) => [name, at + 1] as const),
  ['آهن', 26],
  ['مس', 29],
  ['روی', 30],
  ['نقره', 47],
  ['طلا', 79],
])
const names = [...known.keys()].join('|')
/** How many electrons each shell of the first twenty elements takes. */
const shells: [name: string, most: number][] = [
  ['1s', 2],
  ['2s', 2],
  ['2p', 6],
  ['3s', 2],
  ['3p', 6],
  ['4s', 2],
]

export const elements: readonly Topic[] = [
  {
    wordings: [
      worded(
        '(تعداد|چند) (مولکول|مولکول‌های|ذره|ذره‌های|ذرات) [موجود] [در] {a} مول [از] [\\p{L}+|[a-z\\d]+] [وجود دارد|هست|است]',
      ),
    ],
    solve({ a }) {
      const count = Number((Number(a) * 6.022).toPrecision(4))
      const power = Math.floor(Math.log10(count))
      const answer = `${Number((count / 10 ** power).toPrecision(4))} \\times 10^{${23 + power}}`
      return shortAnswer(
        'عدد آووگادرو',
        `تعداد ذره‌ها در ${persianDigits(a!)} مول`,
        `$${answer}$`,
        count * 1e23,
        [
          'ضرب در عدد آووگادرو',
          `$${a} \\times 6.022 \\times 10^{23} = ${answer}$`,
          'هر مول $6.022 \\times 10^{23}$ ذره دارد.',
        ],
        'حاصل دوباره بر عدد آووگادرو تقسیم شد.',
      )
    },
  },
  {
    wordings: [
      worded(
        `(?<asked>عدد اتمی|تعداد پروتون‌(های)?|تعداد الکترون‌(های)?|تعداد پروتون|تعداد الکترون) [اتم|عنصر] (?<name>${names})`,
      ),
    ],
    solve({ asked = '', name = '' }) {
      const count = known.get(name)!
      return shortAnswer(
        'عدد اتمی',
        `${asked} ${name}`,
        `$${count}$`,
        count,
        [
          'جدول تناوبی',
          `عدد اتمی ${name} ${persianDigits(count)} است.`,
          'عدد اتمی، تعداد پروتون‌هاست و در اتم خنثی با تعداد الکترون‌ها یکی است.',
        ],
        'از جدول تناوبی.',
      )
    },
  },
  {
    wordings: [worded(`آرایش الکترونی [اتم|عنصر] (?<name>${names})`)],
    solve({ name = '' }) {
      let rest = known.get(name)!
      if (rest > first.length) return undefined
      const filled = shells.flatMap(([shell, most]) => {
        const count = Math.min(rest, most)
        rest -= count
        return count > 0 ? [`${shell[0]}\\text{${shell[1]}}^{${count}}`] : []
      })
      const answer = `$${filled.join('\\ ')}$`
      return shortAnswer(
        'آرایش الکترونی',
        `آرایش الکترونی ${name}`,
        answer,
        [],
        ['پر کردن زیرلایه‌ها', answer, 'زیرلایه‌ها را به ترتیب 1s، 2s، 2p، 3s، 3p و 4s پر کنید.'],
        `مجموع توان‌ها ${persianDigits(known.get(name)!)} است.`,
      )
    },
  },
]
