import type { Senses } from '../grammar/company.ts'
import { fittingVerb, infinitiveOf } from '../grammar/persian-verbs.ts'
import { byItself, objectPrepositions } from '../words/verbs.ts'
import { isOneOf } from './frames.ts'
import type { Clause } from './parts.ts'
import { nameOf } from './say-parts.ts'

/** So for a while, and no single deed: «می‌دانستم». */
export const lasting =
  /^(have|know|want|need|like|love|live|think|hope|believe|trust|prefer|contain|exist|cost|belong to|hate|fear|own)$/

/** Nobody does so without a thing. */
const needsObject = /^(نگه داشتن|گذاشتن|برداشتن|دادن|انداختن|آوردن|بردن|داشتن)$/

/** What people leave behind. */
const belongings =
  /(^it|them|bag|phone|keys?|wallet|purse|umbrella|glasses|jacket|coat|hat|scarf|gloves?|passport|ticket|card|laptop|charger|luggage|suitcase|backpack|book|camera|watch|ring|lunch|homework|medicine|thing|item|belongings)$/

export interface Plan {
  infinitive: string
  parts: { before: string; slot: string; after: string }[]
  isLasting: boolean
}

/** "به … پاسخ دادن", as `english-senses.ts` tells what a verb is beside its object. */
export function planOf(clause: Clause, senses: Senses): Plan | undefined {
  const plan = anyPlanOf(clause, senses)
  // «انتظار داشته می‌شود» is no Persian.
  const isOfIt = plan?.parts.some(({ before, slot, after }) => slot === 'O' && before && after === 'را')
  return plan &&
    clause.group.isPassive &&
    (isOfIt || /((?<!نگه )داشتن|بودن|شدن|آمدن|(?<!گ)رفتن)$/.test(plan.infinitive))
    ? undefined
    : plan
}

function anyPlanOf(clause: Clause, senses: Senses): Plan | undefined {
  const { frame, subject, slots, group, adjuncts } = clause
  const { known } = frame
  if (!known) {
    // «کاپشن را در کلاس جا گذاشت»
    const isLost =
      group.verb === 'leave' &&
      frame.infinitive === 'گذاشتن' &&
      // "He left a message"
      !frame.pattern.some((slot) => typeof slot === 'object' && slot.words) &&
      frame.pattern[1] !== 'with' &&
      !slots.has('A') &&
      // "the milk that I left on the table" waits there.
      belongings.test(slots.get('O')?.thing?.en ?? '') &&
      /^(past|perfect|before)$/.test(group.time)
    // «دنبال من بیایید», «به دیدن ما می‌آید»
    const sought = { pick: 'X', visit: 'O' }[group.verb]
    const isHere = sought !== undefined && /^[034]$/.test(`${slots.get(sought)?.thing?.person}`)
    // "I haven't had time to read it"
    const isNoTime = frame.infinitive === 'وقت داشتن' && /^(past|perfect)$/.test(group.time) && group.isNegative
    if (isNoTime) return { ...frame, infinitive: 'وقت کردن', isLasting: false }
    const infinitive = isLost ? 'جا گذاشتن' : isHere ? frame.infinitive?.replace(/رفتن$/, 'آمدن') : frame.infinitive
    // "I can't believe he said that"
    const isBelief = infinitive === 'معتقد بودن' && group.mode !== undefined
    if (isBelief) return { ...frame, infinitive: 'باور کردن' }
    // "They have a baby" already.
    const isParent = infinitive === 'بچه‌دار شدن' && group.time === 'present' && !group.isOngoing && !group.mode
    if (isParent) return { ...frame, infinitive: 'نوزاد داشتن', isLasting: true }
    return infinitive ? { ...frame, infinitive } : undefined
  }
  const object = slots.get('O')?.thing
  const doer = group.isPassive ? 'somebody' : (nameOf(subject) ?? 'person')
  const verb = senses.choose('verbs', { en: known, fa: infinitiveOf(known)! }, [
    object ? nameOf(object) : '-',
    `by ${doer}`,
    object?.label?.en,
    object?.before?.en === 'no' ? 'no' : undefined,
    ...adjuncts.flatMap(({ preposition, thing }) => (thing ? [preposition, `at ${thing.en}`] : [])),
    /^(past|perfect|before)$/.test(group.time) && group.mode !== 'can'
      ? 'in the past'
      : group.time === 'future'
        ? 'in the future'
        : undefined,
    group.isOngoing ? 'now' : undefined,
    group.mode,
  ])
  if (!senses.isSure) return undefined
  // "I had one coffee": «یک قهوه خوردم»
  const isLasting = lasting.test(known) && (known !== 'have' || verb.fa.endsWith('داشتن'))
  if (!object) {
    const isThing = subject !== undefined && !isOneOf(subject, ['person'])
    // «شیشه شکست»
    if (verb.fa !== infinitiveOf(known) && isThing)
      return { infinitive: verb.fa.replace(/^… /, ''), parts: [], isLasting }
    const infinitive =
      isThing || !byItself[known]?.endsWith(' شدن') ? (byItself[known] ?? fittingVerb(verb.fa, false)) : verb.fa
    // «به راست نگه دارید»: what?
    if (infinitive.includes('…') || needsObject.test(infinitive)) return undefined
    return { infinitive, parts: [], isLasting }
  }
  const [before, after] = verb.fa.includes('…')
    ? verb.fa.split(/ ?… ?/)
    : [verb.fa === infinitiveOf(known) ? (objectPrepositions[known] ?? '') : '', verb.fa]
  const hasMark = after!.startsWith('را ')
  // "Calm the baby down": «آرام شدن» has no object.
  if (!before && !hasMark && /(شدن|آمدن|(?<!گ)رفتن|افتادن|ماندن|نشستن|ایستادن|رسیدن)$/.test(after!)) return undefined
  return {
    infinitive: hasMark ? after!.slice(3) : after!,
    parts: [{ before: before!, slot: 'O', after: hasMark && before ? 'را' : '' }],
    isLasting,
  }
}
