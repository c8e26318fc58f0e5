import { ages } from '../words/english-sentences.ts'
import type { Rest } from './english-rest.ts'
import { people } from './english-things.ts'
import type { Clause, Extra, Quality, Thing } from './meaning.ts'
import { withUnknown } from './persian-endings.ts'

/** "I", "my brother", but no "it". */
export const isPerson = (thing: Thing | undefined): boolean =>
  thing !== undefined && (thing.person === undefined ? people.test(thing.en) : thing.fa !== 'it')

export const isWhere = ({ kind, isEarly, fa }: Extra) =>
  kind === 'place' || (kind === 'adverb' && !isEarly && /جا$|بیرون|داخل|بالا|پایین|سمت/.test(fa))

/** "The shop is closed", "My sister is a teacher", "The keys are here"; nothing where that isn't sure. */
export function being(clause: Clause, rest: Rest, subject: Thing | undefined, isOpen: boolean): Clause | undefined {
  const { quality, extras } = rest
  const [first] = rest.things
  // "Which page is it?"
  if (first && (quality || first.fa === 'it')) return undefined
  // "If this wasn't you"
  if (first?.person !== undefined && subject?.fa !== 'it') return undefined
  // "The hotel is five minutes from the beach"
  if (first?.count && /^(minute|hour|day|kilometer|meter)$/.test(first.en)) return undefined
  // "I am Ali from Tehran"
  const from =
    first && first.qualities.length === 0 && extras.length === 1 && extras[0]!.preposition === 'from'
      ? extras[0]!.thing
      : undefined
  if (from)
    return {
      ...clause,
      extras: [],
      said: { ...first!, fa: `${first!.isKept ? first!.fa : withUnknown(first!.fa)} از ${from.fa}` },
    }
  if (first || quality) return { ...clause, quality: quality && ofPerson(quality, subject), said: first }
  const late = clause.extras.find(({ kind, fa }) => kind === 'adverb' && fa === 'دیر')
  if (late) return beingLate({ ...clause, extras: clause.extras.filter((extra) => extra !== late) }, subject)
  if (!isOpen && !extras.some((extra) => isWhere(extra) || extra.kind !== 'adverb')) return undefined
  // "He is always on time"
  const isWhen = extras.some(({ kind }) => kind === 'time') && !extras.some(isWhere)
  return isWhen && isPerson(subject) ? undefined : clause
}

/** "The train was late" is about its time, "it is late" about the clock. */
function beingLate(clause: Clause, subject: Thing | undefined): Clause {
  if (subject?.fa === 'it') return { ...clause, quality: { fa: 'دیر', en: '' } }
  return clause.tense === 'present'
    ? { ...clause, verb: { fa: 'دیر کردن', en: 'be late' }, tense: 'perfect' }
    : { ...clause, verb: { fa: 'دیر رسیدن', en: 'be late' } }
}

const personal: Record<string, string> = { ...ages, رایگان: 'آزاد', موجود: 'در دسترس', شلوغ: 'مشغول', اصل: 'اصیل' }
const seats = /(seat|chair|room|table|line|place|apartment|flat|house)$/

/** Of people and seats "free" means something else. */
export function ofPerson(quality: Quality, subject: Thing | undefined): Quality {
  if (quality.fa === 'رایگان' && seats.test(subject?.en ?? '')) return { ...quality, fa: 'خالی' }
  return isPerson(subject) ? { ...quality, fa: personal[quality.fa] ?? quality.fa } : quality
}
