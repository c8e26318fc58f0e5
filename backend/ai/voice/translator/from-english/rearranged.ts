import { framesOf, isOneOf } from './frames.ts'
import type { Clause, Noun } from './parts.ts'
import { isDefinite } from './say-parts.ts'

/** "drivers", whoever they are */
const isAnybody = (noun: Noun) =>
  noun.isPlural === true &&
  !(noun.isCertain || noun.count || noun.owner || noun.before || noun.label || noun.more || noun.also) &&
  noun.qualities.length === 0 &&
  isOneOf(noun, ['person']) &&
  noun.person === undefined

/** "Unplug the lamp before cleaning it": what comes first in Persian names the lamp. */
export function namedFirst(clause: Clause): Clause | undefined {
  const { slots, adjuncts } = clause
  const object = slots.get('O')
  const thing = object?.thing
  if (!thing || thing.person !== undefined || !isDefinite(thing) || isOneOf(thing, ['person'])) return undefined
  const isIt = ({ en = '', fa = '' }: Partial<Noun> = {}) => fa === 'it' || en === 'them'
  const at = adjuncts.findIndex(
    ({ kind, preposition, clause: inner }) =>
      kind === 'purpose' && /^(before|after|by|for)$/.test(preposition ?? '') && isIt(inner?.slots.get('O')?.thing),
  )
  const inner = adjuncts[at]?.clause
  if (!inner) return undefined
  const pronoun = inner.slots.get('O')!
  const first = { ...adjuncts[at]!, clause: { ...inner, slots: new Map([...inner.slots, ['O', object]]) } }
  return { ...clause, slots: new Map([...slots, ['O', pronoun]]), adjuncts: adjuncts.with(at, first) }
}

const finished = framesOf('finish').find(({ infinitive, pattern }) => infinitive === 'تمام شدن' && pattern.length === 0)

/** The clause as Persian would put it, where that differs from English; nothing where it doesn't. */
export function rearranged(clause: Clause): Clause | undefined {
  // "They are looking for drivers": «دنبال راننده می‌گردند»
  const sought =
    /^(look|need|hire|want|search)$/.test(clause.group.verb) && (clause.slots.get('X') ?? clause.slots.get('O'))?.thing
  if (sought && isAnybody(sought)) {
    const slot = clause.slots.has('X') ? 'X' : 'O'
    return { ...clause, slots: new Map([...clause.slots, [slot, { thing: { ...sought, isPlural: false } }]]) }
  }
  // "There is a spider in the bath": «در حمام عنکبوتی هست»
  const found = clause.isThere ? clause.slots.get('O')?.thing : undefined
  const where = found?.label?.fa ?? ''
  if (found && !found.isCertain && /^(در|روی|زیر|پشت|کنار|نزدیک|داخل|جلوی|بالای|بیرون|برای) /.test(where)) {
    const slots = new Map([...clause.slots, ['O', { thing: { ...found, label: undefined } }] as const])
    return { ...clause, slots, adjuncts: [{ kind: 'time', text: where }, ...clause.adjuncts] }
  }
  // "We ran out of milk": «شیرمان تمام شد»
  const spent = clause.frame.pattern.join(' ').startsWith('out of') ? clause.slots.get('X')?.thing : undefined
  if (spent && clause.group.verb === 'run' && clause.subject?.person !== undefined && !spent.isCertain && finished)
    return {
      ...clause,
      frame: finished,
      subject: { ...spent, isPlural: false, isCertain: true, owner: { ...clause.subject, en: 'their' } },
      slots: new Map(),
      isSubjectHidden: false,
    }
  // "I want to go to the cinema with my friends" is about going with them.
  const wanted =
    /^(want|like|plan|try|hope|decide|love|need|prefer)$/.test(clause.group.verb) && clause.slots.get('V')?.clause
  const within = wanted ? clause.adjuncts.filter(({ kind }) => kind === 'place') : []
  if (wanted && within.length > 0) {
    const inner = { ...wanted, adjuncts: [...wanted.adjuncts, ...within] }
    const adjuncts = clause.adjuncts.filter((one) => !within.includes(one))
    return { ...clause, adjuncts, slots: new Map([...clause.slots, ['V', { clause: inner }]]) }
  }
  // "He doesn't want to go to school anymore": «دیگر نمی‌خواهد»
  const ending = wanted && clause.group.isNegative ? wanted.adjuncts.find(({ text }) => text === 'دیگر') : undefined
  if (wanted && ending) {
    const inner = { ...wanted, adjuncts: wanted.adjuncts.filter((one) => one !== ending) }
    const slots = new Map([...clause.slots, ['V', { clause: inner }] as const])
    return { ...clause, adjuncts: [...clause.adjuncts, ending], slots }
  }
  return undefined
}
