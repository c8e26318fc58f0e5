import { persianDigits } from '#backend/core/digits.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const days = ['شنبه', 'یکشنبه', 'دوشنبه', 'سه‌شنبه', 'چهارشنبه', 'پنجشنبه', 'جمعه']
/** Number words have become digits by now. */
const written = '(?<day>شنبه|(?:یک|1) ?شنبه|(?:دو|2) ?شنبه|(?:سه|3) ?شنبه|(?:چهار|4) ?شنبه|(?:پنج|5) ?شنبه|جمعه)'
const dayOf = (text = '') => {
  const plain = text
    .replace(/ /g, '')
    .replace(/^[1-5]/, (digit) => ['یک', 'دو', 'سه', 'چهار', 'پنج'][Number(digit) - 1]!)
  return days.findIndex((day) => day.replace('\u200c', '') === plain)
}
const which = '(چند شنبه|چندشنبه|چه روزی|چه روزی از هفته)'
const is = '[است|اس|ه|بود|باشد|باشه|می‌شود|می‌شه|هست]'

/** Days of the week. */
export const weekdays: readonly Topic[] = [
  {
    wordings: [
      `${worded('(اگر|اگه)? امروز')} ${written} ${worded(`${is} {count} روز (?<side>بعد|دیگر|دیگه|پیش|قبل) ${which} ${is}`)}`,
      `${worded('{count} روز (?<past>پیش|قبل)')} ${written} ${worded(`${is} امروز ${which} ${is}`)}`,
    ],
    solve({ day, count, side, past }) {
      const [from, apart] = [dayOf(day), Number(count)]
      if (from < 0 || !Number.isInteger(apart) || apart > 100_000) return undefined
      const isBack = !past && /پیش|قبل/.test(side ?? '')
      const rest = apart % 7
      const result = days[(from + (isBack ? 7 - rest : rest)) % 7]!
      return shortAnswer(
        'روزهای هفته',
        `${persianDigits(apart)} روز ${isBack ? 'پیش از' : 'پس از'} ${days[from]} چه روزی است؟`,
        result,
        [],
        [
          'باقی‌مانده بر ۷',
          `باقی‌ماندهٔ تقسیم $${apart}$ بر $7$ برابر $${rest}$ است؛ پس ${persianDigits(rest)} روز ${isBack ? 'عقب' : 'جلو'} می‌رویم.`,
          'هفته ۷ روز دارد؛ فقط باقی‌ماندهٔ تقسیم بر ۷ مهم است.',
        ],
        `هر ${persianDigits(7)} روز دوباره همان روز هفته است.`,
      )
    },
  },
]
