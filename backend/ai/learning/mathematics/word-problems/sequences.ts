import { listOf, numbers } from './averages.ts'
import { type WordProblem, worded } from './word-problem.ts'

const tens = ['', 'دهم', 'بیستم', 'سی‌ام', 'چهلم', 'پنجاهم', 'شصتم', 'هفتادم', 'هشتادم', 'نودم', 'صدم']
const units = ['', 'اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم', 'هشتم', 'نهم']
const teens = ['یازدهم', 'دوازدهم', 'سیزدهم', 'چهاردهم', 'پانزدهم', 'شانزدهم', 'هفدهم', 'هجدهم', 'نوزدهم']
export const places = new Map([
  ...units.map((word, index) => [word, index] as const),
  ...tens.map((word, index) => [word, index * 10] as const),
  ...teens.map((word, index) => [word, 11 + index] as const),
])
places.set('یکم', 1)
places.delete('')

/** «بیست و پنجم» comes as "20 و پنجم". */
export const placeOf = (word = ''): number =>
  word.includes(' و ')
    ? word.split(' و ').reduce((sum, part) => sum + placeOf(part), 0)
    : (places.get(word) ?? Number(word.match(/\d+/)))
const place = `(?<place>(?:\\d0 و )?(?:${[...places.keys()].join('|')})|\\d+(?: ?(?:ام|اُم|م))?)`

/** The step from each number to the next, where all are alike. */
export function stepOf(numbers: readonly number[], take: (next: number, last: number) => number): number | undefined {
  const steps = numbers.slice(1).map((next, index) => take(next, numbers[index]!))
  return steps.length > 1 && steps.every((step) => step === steps[0]) ? steps[0] : undefined
}

export const sequences: readonly WordProblem[] = [
  {
    wordings: [
      `${worded(`(جمله|عدد) [ی] ${place} [این] [دنباله|الگو|الگوی] [ی] [حسابی|هندسی|عددی] [چنده|چند است|چیست|چیه]`)}[: ]*${numbers}(?:[،, ]*(?:و )?\\?)?(?! و|[،,]| ?[\\d.])`,
      `${worded('[در] (دنباله|الگو|الگوی) [ی] [حسابی|هندسی|عددی]')}[: ]*${numbers}(?:[،, ]*(?:و )?\\?)?${worded(` [،] جمله [ی] ${place}`)}`,
    ],
    formula(found) {
      const [first, ...others] = listOf(found)
      const wanted = placeOf(found.place)
      const difference = stepOf([first!, ...others], (next, last) => next - last)
      if (difference !== undefined) return `${first}+(${wanted}-1)*${difference}`
      const ratio = stepOf([first!, ...others], (next, last) => next / last)
      return ratio && Number.isInteger(ratio) ? `${first}*${ratio}^${wanted - 1}` : undefined
    },
    reason: (found) =>
      stepOf(listOf(found), (next, last) => next - last) !== undefined
        ? 'جملهٔ nام = جملهٔ اول + (n − ۱) × قدرنسبت.'
        : 'جملهٔ nام = جملهٔ اول × قدرنسبت به توان (n − ۱).',
  },
  {
    wordings: [worded('(مجموع|جمع|حاصل جمع) (اعداد|عدد‌های) [طبیعی] [از] 1 تا {last}')],
    formula: ({ last }) => `${last}*(${last}+1):2`,
    reason: 'مجموع عددهای ۱ تا n برابر است با n × (n + ۱) ÷ ۲.',
  },
  {
    wordings: [worded('(مجموع|جمع|حاصل جمع) (اعداد|عدد‌های) [طبیعی] (?<kind>زوج|فرد) [از] {first} تا {last}')],
    formula({ kind, first, last }) {
      const odd = kind === 'فرد' ? 1 : 0
      const [start, end] = [Number(first) + ((Number(first) + odd) % 2), Number(last) - ((Number(last) + odd) % 2)]
      return end > start ? `(${start}+${end})*${(end - start) / 2 + 1}:2` : undefined
    },
    reason: 'مجموع = (اولین عدد + آخرین عدد) × تعداد ÷ ۲.',
  },
  {
    wordings: [
      `${worded('(مجموع|جمع) [ی] {count} جمله [ی] (اول|نخست) [ی] [این] [دنباله|الگو] [ی] [حسابی|عددی]')}[: ]*${numbers}(?:[،, ]*(?:و )?\\?)*(?! و|[،,]| ?[\\d.])`,
    ],
    formula(found) {
      const all = listOf(found)
      const difference = stepOf(all, (next, last) => next - last)
      return difference === undefined ? undefined : `${found.count}*(2*${all[0]}+(${found.count}-1)*${difference}):2`
    },
    reason: 'مجموع n جمله = n × (۲ × جملهٔ اول + (n − ۱) × قدرنسبت) ÷ ۲.',
  },
]
