import { ages } from '../words/english-sentences.ts'
import { isSomebody, people } from './english-things.ts'
import type { Clause, Extra, Quality, Rest, Thing } from './meaning.ts'
import { withUnknown } from './persian-endings.ts'
import { persianThing } from './persian-nouns.ts'

/** "I", "my brother", but no "it". */
export const isPerson = (thing: Thing | undefined): boolean =>
  thing !== undefined && (thing.person === undefined ? people.test(thing.en) : thing.fa !== 'it')

export const isWhere = ({ kind, isEarly, fa }: Extra) =>
  kind === 'place' || (kind === 'adverb' && !isEarly && /جا$|بیرون|داخل|بالا|پایین|سمت|^در راه/.test(fa))

/** "The shop is closed", "My sister is a teacher", "The keys are here"; nothing where that isn't sure. */
export function being(clause: Clause, rest: Rest, subject: Thing | undefined, isOpen: boolean): Clause | undefined {
  const { quality, extras } = rest
  const [first] = rest.things
  // "Which page is it?"
  if (first && (quality || first.fa === 'it')) return undefined
  // "If this wasn't you"
  if (first?.person !== undefined) return undefined
  // "Sorry, we are full": they may have eaten, or have no table.
  if (quality?.en === 'full' && subject?.person === 3) return undefined
  // "You are wrong"
  if (quality?.en === 'wrong' && isPerson(subject) && !first && extras.length === 0)
    return { ...clause, verb: { fa: 'اشتباه کردن', en: '' } }
  // "The remote is missing from the box"
  const [inside] = extras
  if (quality?.en === 'missing' && !first && inside?.preposition === 'from' && extras.length === 1)
    return { ...clause, isNegative: !clause.isNegative, extras: [...clause.extras, { ...inside, preposition: 'in' }] }
  // "My bag is missing", "I am lost"
  // "The signature is missing"
  if (
    quality?.en === 'missing' &&
    /(number|name|signature|page|date|address|stamp|price|label|word)$/.test(subject?.en ?? '')
  )
    return first || extras.length > 0
      ? undefined
      : { ...clause, verb: { fa: 'وجود داشتن', en: '' }, isNegative: !clause.isNegative }
  const isShort = quality?.en === 'missing' && subject && (subject.count || subject.isOne || subject.isKept)
  if (isShort && !first && extras.length === 0) return { ...clause, quality: { fa: 'کم', en: '' } }
  if (quality?.en === 'lost' && !isPerson(subject)) return undefined
  if (/^(missing|lost)$/.test(quality?.en ?? '') && !first && extras.length === 0)
    return { ...clause, verb: { fa: 'گم شدن', en: '' }, tense: clause.tense === 'present' ? 'perfect' : clause.tense }
  // "The hairdresser is closed"
  if (/^(open|closed)$/.test(quality?.en ?? '') && subject && isSomebody(subject.en)) return undefined
  // "You are right": «حق با شماست».
  if (quality?.en === 'right' && isPerson(subject) && subject)
    return { ...clause, subject: undefined, person: 2, quality: { en: '', fa: `حق با ${persianThing(subject)}` } }
  // "The hotel is five minutes from the beach"
  if (first?.count && /^(minute|hour|day|kilometer|meter)$/.test(first.en)) return undefined
  // "I am Ali from Tehran"
  const from =
    first && first.qualities.length === 0 && extras.length === 1 && extras[0]!.preposition === 'from'
      ? extras[0]!.thing
      : undefined
  // "She is my friend from school"
  if (from && first?.owner) return undefined
  if (from)
    return {
      ...clause,
      extras: [],
      said: {
        ...first!,
        isKept: true,
        isOne: false,
        fa: `${first!.isKept ? first!.fa : withUnknown(first!.fa)} از ${persianThing(from)}`,
      },
    }
  // "Is this the right size for my son?"
  const whom =
    first && !first.isKept && !first.label && extras.length === 1 && extras[0]!.preposition === 'for'
      ? extras[0]!.thing
      : undefined
  if (whom && !quality)
    return { ...clause, extras: [], said: { ...first!, label: { en: '', fa: `برای ${persianThing(whom)}` } } }
  // "They were married in this church"
  if (quality?.en === 'married' && extras.length > 0) return undefined
  // "My suitcase is the blue one"
  if (first?.fa === 'مدل' && first.isCertain && first.en === 'model' && subject?.en !== 'model') return undefined
  // "Your driver is Ahmad in a white car"
  if (first?.isKept && extras.some(({ kind }) => kind === 'place')) return undefined
  if (first || quality) return { ...clause, quality: quality && ofPerson(quality, subject), said: first }
  // "Students must be on time for the exam"
  if (isPerson(subject) && clause.extras.some(({ fa }) => fa === 'به‌موقع'))
    return { ...clause, verb: { fa: 'رسیدن', en: 'arrive' } }
  const late = clause.extras.find(({ kind, fa }) => kind === 'adverb' && /(^| )دیر$/.test(fa))
  const others = clause.extras.filter((extra) => extra !== late)
  // "I will be a bit late"
  const much = late?.fa.replace(/ ?دیر$/, '')
  if (late)
    return beingLate({ ...clause, extras: much ? [...others, { kind: 'adverb', en: '', fa: much }] : others }, subject)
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
  // "Our cat is older than our dog"
  if (/^(cat|dog|horse|parrot|rabbit|bird|cow)$/.test(subject?.en ?? ''))
    return { ...quality, fa: ages[quality.fa] ?? quality.fa }
  return isPerson(subject) ? { ...quality, fa: personal[quality.fa] ?? quality.fa } : quality
}
