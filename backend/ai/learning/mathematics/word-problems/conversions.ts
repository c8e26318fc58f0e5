import { persianDigits } from '#backend/core/digits.ts'
import { type WordProblem, worded } from './word-problem.ts'

/** Units of one kind, from the smallest to the largest, with how many of the smallest they hold. */
const scales: [names: string, size: number][][] = [
  [
    ['میلی‌متر', 1],
    ['سانتی‌متر|سانت', 10],
    ['متر', 1000],
    ['کیلومتر', 1_000_000],
  ],
  [
    ['میلی‌گرم', 1],
    ['گرم', 1000],
    ['کیلوگرم|کیلو', 1_000_000],
    ['تن', 1_000_000_000],
  ],
  [
    ['ثانیه', 1],
    ['دقیقه', 60],
    ['ساعت', 3600],
    ['روز|شبانه‌روز', 86_400],
    ['هفته', 604_800],
  ],
  [
    ['میلی‌لیتر|سی‌سی|سانتی‌متر مکعب', 1],
    ['لیتر', 1000],
    ['متر مکعب', 1_000_000],
  ],
  [
    ['ماه', 1],
    ['سال', 12],
  ],
  [
    ['ریال', 1],
    ['تومان|تومن', 10],
  ],
  [
    ['متر مربع', 1],
    ['هکتار', 10_000],
  ],
]

const nameOf = (names: string) => names.split('|')[0]!
const asking = (to: string) => `(چند (${to})|(را|رو)? به (${to}))`

const between = scales.flatMap((units) =>
  units.flatMap(([from, large], at) =>
    units.flatMap(([to, small], place): WordProblem[] => {
      if (at === place) return []
      const [ratio, isDown] = large > small ? [large / small, true] : [small / large, false]
      const [one, other] = isDown ? [from, to] : [to, from]
      const notes = () => [
        `هر ${nameOf(one)} ${persianDigits(ratio)} ${nameOf(other)} است.`,
        `جواب به ${nameOf(to)} است.`,
      ]
      const plain: WordProblem = {
        wordings: [worded(`[هر] {a} (${from}) ${asking(to)}`)],
        formula: ({ a }) => (isDown ? `${a}*${ratio}` : `${a}:${ratio}`),
        notes,
      }
      if (!isDown) return [plain]
      // "۳ ساعت و ۲۰ دقیقه چند دقیقه است؟"
      const withRest = {
        wordings: [worded(`{a} (${from}) و {b} (${to}) ${asking(to)}`)],
        formula: ({ a, b }: Record<string, string | undefined>) => `${a}*${ratio}+${b}`,
        notes,
      }
      return [plain, withRest]
    }),
  ),
)

const fahrenheit = '[درجه] [ی] فارنهایت'
const celsius = '[درجه] [ی] (سانتی‌گراد|سلسیوس)'

/** The same amount in another unit. */
export const conversions: readonly WordProblem[] = [
  ...between,
  {
    wordings: [worded(`[دمای] {a} ${fahrenheit} (چند|(را|رو)? به) ${celsius}`)],
    formula: ({ a }) => `(${a}-32)*5:9`,
    notes: () => ['سلسیوس = (فارنهایت − ۳۲) × ۵ ÷ ۹.'],
  },
  {
    wordings: [worded(`[دمای] {a} ${celsius} (چند|(را|رو)? به) ${fahrenheit}`)],
    formula: ({ a }) => `${a}*9:5+32`,
    notes: () => ['فارنهایت = سلسیوس × ۹ ÷ ۵ + ۳۲.'],
  },
]
