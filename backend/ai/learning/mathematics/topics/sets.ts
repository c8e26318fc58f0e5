import { persianDigits } from '#backend/core/digits.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const members = (name: string) => String.raw`\( ?(?<${name}>-?[\da-z]+(?: ?[,،;] ?-?[\da-z]+)*) ?\)`
const first = `(?:(?:مجموعه(?: ?های)? )?a ?= ?)?${members('a')}`
const second = `(?:b ?= ?)?${members('b')}`
const names: Record<string, string> = {
  اجتماع: 'اجتماع',
  اشتراک: 'اشتراک',
  تفاضل: 'تفاضل',
  '∪': 'اجتماع',
  '∩': 'اشتراک',
}
const asked = `(?<asked>${Object.keys(names).join('|')})`

const listOf = (written = '') => [...new Set(written.split(/ ?[,،;] ?/).map((one) => one.trim()))]
const told = (all: readonly string[]) =>
  all.length ? `{${all.map((one) => persianDigits(one)).join('، ')}}` : 'مجموعهٔ تهی'

/** What two sets have together, in common, or only one of them. */
export const sets: readonly Topic[] = [
  {
    wordings: [
      `${first}(?: ?[,،;] ?| و | )+${second}${worded(` [باشد|باشند|است|هستند] [آنگاه]`)}[ :.،,;]*${worded(`${asked} [a و b|دو مجموعه|2 مجموعه|آن‌ها|این 2 مجموعه|a-b]`)}`,
      `${worded(`${asked} [2] [مجموعه|مجموعه‌های] [ی]`)} ?${first} (?:و|با|از) ${second}`,
      `${first} ?(?<asked>[∪∩]) ?${second}`,
    ],
    solve({ a, b, asked: written = '' }) {
      const [one, other, what] = [listOf(a), listOf(b), names[written]!]
      // "100,200" may be one number.
      if ([...one, ...other].some((member) => member.length > 3)) return undefined
      const both = one.filter((member) => other.includes(member))
      const result =
        what === 'اجتماع'
          ? [...one, ...other.filter((member) => !one.includes(member))]
          : what === 'اشتراک'
            ? both
            : one.filter((member) => !other.includes(member))
      const sizes = {
        اجتماع: one.length + other.length - both.length,
        اشتراک: both.length,
        تفاضل: one.length - both.length,
      }
      if (result.length !== sizes[what as keyof typeof sizes]) return undefined
      const sorted = [...result].sort((left, right) => Number(left) - Number(right) || 0)
      const hints: Record<string, string> = {
        اجتماع: 'همهٔ عضوهای دو مجموعه را بنویسید، هر کدام یک بار.',
        اشتراک: 'فقط عضوهایی را بنویسید که در هر دو مجموعه هستند.',
        تفاضل: 'از مجموعهٔ اول عضوهایی را بردارید که در دومی هم هستند.',
      }
      return shortAnswer(
        'مجموعه‌ها',
        `${what} ${told(one)} و ${told(other)}`,
        told(sorted),
        sorted.map(Number).filter((value) => !Number.isNaN(value)),
        [what, told(sorted), hints[what]!],
        `دو مجموعه ${persianDigits(both.length)} عضو مشترک دارند و جواب ${persianDigits(result.length)} عضو.`,
      )
    },
  },
]
