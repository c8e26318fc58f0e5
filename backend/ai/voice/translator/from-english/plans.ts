import type { Senses } from '../grammar/company.ts'
import { fittingVerb, infinitiveOf } from '../grammar/persian-verbs.ts'
import { byItself, objectPrepositions } from '../words/verbs.ts'
import { isOneOf } from './frames.ts'
import type { Clause } from './parts.ts'
import { nameOf } from './say-parts.ts'

/** So for a while, and no single deed: «می‌دانستم». */
export const lasting =
  /^(have|know|want|need|like|love|live|think|hope|believe|trust|prefer|contain|exist|cost|belong to|hate|fear|own)$/

interface Plan {
  infinitive: string
  parts: { before: string; slot: string; after: string }[]
  isLasting: boolean
}

/** "به … پاسخ دادن", as `english-senses.ts` tells what a verb is beside its object. */
export function planOf(clause: Clause, senses: Senses): Plan | undefined {
  const { frame, subject, slots, group, adjuncts } = clause
  const { known } = frame
  if (!known) {
    // «کاپشن را در کلاس جا گذاشت»
    const isLost =
      group.verb === 'leave' &&
      frame.infinitive === 'گذاشتن' &&
      frame.pattern[1] !== 'with' &&
      /^(past|perfect|before)$/.test(group.time)
    // «دنبال من بیایید», «به دیدن ما می‌آید»
    const sought = { pick: 'X', visit: 'O' }[group.verb]
    const isHere = sought !== undefined && /^[03]$/.test(`${slots.get(sought)?.thing?.person}`)
    const infinitive = isLost ? 'جا گذاشتن' : isHere ? frame.infinitive?.replace(/رفتن$/, 'آمدن') : frame.infinitive
    return infinitive ? { ...frame, infinitive } : undefined
  }
  const object = slots.get('O')?.thing
  const doer = group.isPassive ? 'somebody' : (nameOf(subject) ?? 'person')
  const verb = senses.choose('verbs', { en: known, fa: infinitiveOf(known)! }, [
    object ? nameOf(object) : '-',
    `by ${doer}`,
    object?.label?.en,
    ...adjuncts.flatMap(({ preposition, thing }) => (thing ? [preposition, `at ${thing.en}`] : [])),
    group.time === 'past' ? 'in the past' : group.time === 'future' ? 'in the future' : undefined,
  ])
  if (!senses.isSure) return undefined
  // "I had one coffee": «یک قهوه خوردم»
  const isLasting = lasting.test(known) && !verb.fa.endsWith('خوردن')
  if (!object) {
    const isThing = subject !== undefined && !isOneOf(subject, ['person'])
    // «شیشه شکست»
    if (verb.fa !== infinitiveOf(known) && isThing)
      return { infinitive: verb.fa.replace(/^… /, ''), parts: [], isLasting }
    const infinitive =
      isThing || !byItself[known]?.endsWith(' شدن') ? (byItself[known] ?? fittingVerb(verb.fa, false)) : verb.fa
    return infinitive.includes('…') ? undefined : { infinitive, parts: [], isLasting }
  }
  const [before, after] = verb.fa.includes('…')
    ? verb.fa.split(/ ?… ?/)
    : [verb.fa === infinitiveOf(known) ? (objectPrepositions[known] ?? '') : '', verb.fa]
  const hasMark = after!.startsWith('را ')
  return {
    infinitive: hasMark ? after!.slice(3) : after!,
    parts: [{ before: before!, slot: 'O', after: hasMark && before ? 'را' : '' }],
    isLasting,
  }
}
