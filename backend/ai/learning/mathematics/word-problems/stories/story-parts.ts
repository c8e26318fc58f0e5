import { halfOf } from './halves.ts'
import type { Noun } from './nouns.ts'
import { isNamed, keyOf, stemOf } from './nouns.ts'
import type { Clause, Story } from './story.ts'

/** What a story comes to. */
export interface Told {
  formula: string
  /** Why it is calculated like this. */
  reason: string
  /** What the result counts or measures. */
  noun?: Noun
  /** «در هفته» */
  per?: Noun
}

export const wordsOf = ({ names, others }: Clause): string[] => [...names, ...others.flatMap(({ words }) => words)]

export const stemsOf = (words: readonly string[]) => new Set(words.map(stemOf))

/** «۸ میلیون» is money without a name. */
export const isCoin = ({ unit = '' }: Noun): boolean => ['تومان', 'ریال', 'پول'].includes(unit)

/** Words that a question may bring up by itself. */
const usual =
  'کلاس مدرسه خانواده گروه پیش‌پرداخت تخفیف مالیات ارزش افزوده بیمه کسورات انعام سرویس کارمزد سهم هزینه کرایه دستمزد حقوق درآمد خرج صورتحساب فاکتور جواب نتیجه سالم بنزین آب لیوان'.split(
    ' ',
  )

/** «قیمت قبلی‌اش چند بود؟» asks for something else than what was told. */
export function isFamiliar({ clauses, amounts, asked }: Story): boolean {
  const question = clauses[asked.clause]!
  const told = clauses.slice(0, asked.clause).flatMap(wordsOf)
  const nouns = [...amounts.map(({ noun }) => noun), ...amounts.flatMap(({ per }) => per?.noun ?? []), asked.noun]
  const known = stemsOf([...told, ...nouns.flatMap(({ words }) => words), ...usual])
  const isKnown = (word: string) => known.has(stemOf(word)) || halfOf([word]) !== undefined
  return question.late.every(isKnown)
}

/** What «چقدر» may ask for: money first. */
export function targetsOf({ amounts, asked }: Story): Noun[] {
  if (isNamed(asked.noun)) return [asked.noun]
  const nouns = new Map(
    amounts
      .filter(({ isShare }) => !isShare)
      .flatMap(({ noun, per }) => (per ? [noun, per.noun] : [noun]))
      .map((noun) => [keyOf(noun), noun]),
  )
  // «۷۵ هزار تومان کتاب» is money all the same.
  const money = [...nouns.values()].filter(isCoin).map((coin) => ({ ...coin, words: [] }))
  return money.length > 0 ? money : [...nouns.values()]
}
