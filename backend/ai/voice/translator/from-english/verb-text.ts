import { conjugate, passiveOf } from '../grammar/persian-verbs.ts'
import type { Person, Tense } from '../grammar/verb-form.ts'
import { lastingDeeds } from '../words/english-sentences.ts'
import type { Group } from './verb-group.ts'

export interface Manner {
  person: Person
  infinitive: string
  isLasting: boolean
  /** Behind «باید», «می‌خواهم», "if" and in requests. */
  isWish: boolean
  isQuestion: boolean
  /** "tomorrow": "could" tells of what may come. */
  isToCome: boolean
  /** "for two years": it still goes on. */
  isSoFar: boolean
  /** "when you arrive": «وقتی رسیدید» */
  isArrived: boolean
  /** "until it is soft": «تا نرم شود» */
  isBecoming: boolean
  isUnreal: boolean
  /** «کاش می‌آمدید» */
  isDream: boolean
}

/** What almost happened, and didn't. */
export const isNearly = ({ time, early, verb, isNegative }: Group) =>
  time === 'past' && verb !== 'be' && !isNegative && early.includes('تقریباً')

/** The helper, which stands before the objects, and the verb itself. */
export function verbText(group: Group, manner: Manner): [helper: string, verb: string] {
  const { person, isWish, isLasting } = manner
  const { isNegative, time, mode } = group
  const active = manner.isBecoming ? manner.infinitive.replace(/بودن$/, 'شدن') : manner.infinitive
  const infinitive = group.isPassive ? passiveOf(active) : active
  const form = (what: string, tense: Tense, no = false, whose = person) =>
    conjugate({ infinitive: what, tense, person: whose, isNegative: no })
  // "You should have called", "I would have helped you"
  if (group.isMissed && mode === 'must') return [isNegative ? 'نباید' : 'باید', form(infinitive, 'lasting')]
  if (group.isMissed && !mode) return ['', form(infinitive, 'lasting', isNegative)]
  if (group.isMissed) return [form('توانستن', 'lasting', isNegative), form(infinitive, 'wish')]
  // "I was going to call you"
  if (mode === 'want') return [form('خواستن', 'lasting', isNegative), form(infinitive, 'wish')]
  if (mode === 'must') {
    if (time === 'past') return [form('مجبور شدن', 'past', isNegative), form(infinitive, 'wish')]
    return [isNegative ? 'نباید' : 'باید', form(infinitive, 'wish')]
  }
  if (mode === 'needless') return [time === 'past' ? 'لازم نبود' : 'لازم نیست', form(infinitive, 'wish')]
  // "You may use the kitchen" allows it, "You may need it" doesn't.
  const isFate =
    /^(feel|notice|experience|get|find|lose|hear|see|receive|become|fall|forget|miss|hurt|gain|wonder|end|run|be)$/
  if (mode === 'may' && person === 4 && !isLasting && !isNegative && !isFate.test(group.verb))
    return [form('توانستن', 'present'), form(infinitive, 'wish')]
  // "Our guests may use the pool"
  if (
    mode === 'may' &&
    !isNegative &&
    /^(use|park|bring|enter|stay|smoke|swim|borrow|carry|invite|keep)$/.test(group.verb)
  )
    return [form('توانستن', 'present'), form(infinitive, 'wish')]
  // "May I use your phone?"
  if (mode === 'may' && manner.isQuestion && /^[03]$/.test(`${person}`))
    return [form('توانستن', 'present', isNegative), form(infinitive, 'wish')]
  if (mode === 'may') return ['ممکن است', form(infinitive, 'wish', isNegative)]
  if (mode === 'can') {
    // "It could not be delivered": «تحویل داده نشد»
    const isMissed = group.isPassive && time === 'would' && isNegative && !manner.isToCome
    if (isMissed) return ['', form(infinitive, 'past', true)]
    // «می‌توان فرم را دانلود کرد»
    if (group.isPassive) return [isNegative ? 'نمی‌توان' : 'می‌توان', active.slice(0, -1)]
    // "They can't be at home"
    if (isNegative && group.verb === 'be' && time === 'present' && person !== 0 && person !== 3)
      return ['امکان ندارد', form(infinitive, 'wish')]
    const isPast = time === 'past' || (time === 'would' && isNegative && !manner.isQuestion && !manner.isToCome)
    // "We could go hiking" proposes it, "We could see the sea" tells of then.
    const isProposed = (person === 3 || person === 4) && !/^(see|hear|find|feel|sleep)$/.test(group.verb)
    const isOpen = !isProposed && time === 'would' && !isNegative && !manner.isQuestion && !manner.isToCome
    const tense = isWish ? 'wish' : isPast ? 'past' : isOpen ? 'lasting' : 'present'
    return [form('توانستن', tense, isNegative), form(infinitive, 'wish')]
  }
  if (manner.isDream || (manner.isUnreal && /^(past|before|would)$/.test(time)))
    return ['', form(infinitive, 'lasting', isNegative)]
  if (isWish) return ['', form(infinitive, 'wish', isNegative)]
  if (manner.isArrived && /^(present|perfect)$/.test(time) && (!isLasting || manner.isBecoming))
    return ['', form(infinitive, 'past', isNegative)]
  const isBeing = / ?بودن$/.test(infinitive)
  if (time === 'before') {
    const done = form(infinitive, 'perfect', isNegative, 2).replace(/ است$/, '')
    return ['', isBeing ? form(infinitive, 'past', isNegative) : `${done} ${form('بودن', 'past')}`]
  }
  if (time === 'future' && isBeing) {
    const before = infinitive.slice(0, -'بودن'.length)
    return ['', `${before}${form('خواستن', 'present', isNegative).replace('می‌', '')} بود`]
  }
  // "That would be great"
  if (time === 'would' && isBeing) return ['', form(infinitive.replace(/بودن$/, 'شدن'), 'present', isNegative)]
  // «خوابیده است»
  // "The bride wore white"
  const isWorn = group.verb === 'wear' && time === 'past' && group.early.length === 0
  const isResting =
    isWorn ||
    (group.isOngoing && !infinitive.startsWith('دروغ') && /^(sleep|sit|stand|lie|wear|hide|freeze)$/.test(group.verb))
  if (isResting && time === 'present') return ['', form(infinitive, 'perfect', isNegative)]
  if (isResting && time === 'past' && !isNegative)
    return ['', `${form(infinitive, 'perfect', false, 2).replace(/ است$/, '')} ${form('بودن', 'past')}`]
  if (time === 'perfect') {
    const isStill = (isLasting || group.isOngoing) && manner.isSoFar
    return [
      '',
      form(infinitive, isStill && (!isNegative || infinitive.endsWith(' داشتن')) ? 'present' : 'perfect', isNegative),
    ]
  }
  // "I almost missed the train": «نزدیک بود جا بمانم»
  if (time === 'past' && isNearly(group)) return ['نزدیک بود', form(infinitive, 'wish')]
  if (time === 'past') return ['', form(infinitive, isLasting || group.isOngoing ? 'lasting' : 'past', isNegative)]
  // "Your table is booked" was booked before.
  const isDone = group.isPassive && !group.isOngoing && time === 'present' && lastingDeeds.test(group.verb)
  return ['', form(infinitive, isDone ? 'perfect' : 'present', isNegative)]
}
