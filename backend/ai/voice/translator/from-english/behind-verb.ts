import type { Person } from '../grammar/verb-form.ts'
import type { Clause, Telling } from './parts.ts'
import { lasting } from './plans.ts'
import { later } from './recursion.ts'

/** The clause that the verb goes on with: "تصمیم گرفتم بمانم", "گفت که دیر می‌رسد". */
export function trailing(clause: Clause, _person: Person): string | undefined {
  const { frame, slots, group } = clause
  const inParts = new Set(frame.parts.map(({ slot }) => slot))
  const of = (name: string) => (inParts.has(name) ? undefined : slots.get(name)?.clause)
  const other = of('V') ?? of('G')
  if (other) {
    const denied = frame.isDenied ? { ...other, group: { ...other.group, isNegative: true } } : other
    // «قرار است هوا خوب باشد»
    const isOfNoun = frame.isImpersonal && clause.subject !== undefined && clause.subject.person === undefined
    const isNamed = isOfNoun || (slots.has('W') && /خواستن/.test(frame.infinitive ?? ''))
    const text = later.say(denied, { isWish: true, isNamed })
    return text && (frame.joint ? `${frame.joint} ${text}` : text)
  }
  const asked = of('Q')
  if (asked) {
    const text = later.say(backshifted(asked, group.time === 'past'), {
      isQuestion: true,
      isInner: true,
      // "He forgot where he had parked"
      before: asked.subject?.person === 2 && asked.subject.en === clause.subject?.en ? clause.subject : undefined,
    })
    return text && (asked.isWhether ? `که ${text} یا نه` : /بودن$/.test(frame.infinitive ?? '') ? text : text)
  }
  const told = of('S')
  if (!told) return ''
  // "I can't believe he said that": he did.
  const isDoubt = group.isNegative && /^(think|believe)$/.test(group.verb) && !group.mode
  // "so small that we could hardly move"
  const isCould = group.verb === 'be' && told.group.mode === 'can' && /^(past|present)$/.test(group.time)
  let then: Clause = isCould ? { ...told, group: { ...told.group, time: group.time } } : told
  // "It is the first time that I have flown": «اولین بار است که پرواز می‌کنم»
  const isNow = frame.pattern.includes('first') && then.group.time === 'perfect'
  if (isNow) then = { ...then, group: { ...then.group, time: 'present' } }
  // "They called to say that it was ready"
  const wasSaid = /^(say|tell)$/.test(group.verb) && clause.isSubjectHidden && told.group.time === 'past'
  const text = later.say(backshifted(then, (group.time === 'past' || wasSaid) && group.verb !== 'be'), {
    // "Is it true that you are moving?"
    isWish:
      (frame.isWished && !/^(true|clear|obvious|certain|sure)$/.test(slots.get('A')?.quality?.[0]?.en ?? '')) ||
      isDoubt,
    // "I think he is right": not I.
    before: /^[0134]$/.test(`${clause.subject?.person}`) && told.subject?.person === 2 ? undefined : clause.subject,
  })
  return text && `${/^(think|hope)$/.test(group.verb) ? '' : 'که '}${text}`
}

/** "He said he was tired": he is so then. */
function backshifted(clause: Clause, isPast: boolean): Clause {
  const { group, frame } = clause
  // What was so is so no more behind "so … that".
  if (!isPast) return clause
  const isState = frame.isLasting || group.isOngoing || (frame.known !== undefined && lasting.test(frame.known))
  if (group.time === 'past' && isState) return { ...clause, group: { ...group, time: 'present' } }
  if (group.time === 'would') return { ...clause, group: { ...group, time: group.mode ? 'present' : 'future' } }
  if (group.time === 'before') return { ...clause, group: { ...group, time: 'perfect' } }
  return clause
}

/** "Make sure to call": «حتماً تماس بگیرید» */
export function adverbial(clause: Clause, telling: Telling): string | undefined {
  const inner = clause.slots.get('V')?.clause ?? clause.slots.get('G')?.clause
  if (!inner || clause.group.isNegative) return undefined
  // Only a request reminds somebody.
  if (clause.frame.adverb!.startsWith('یادتان') && !clause.isRequest) return undefined
  const { early, isNegative } = inner.group
  const group = {
    ...clause.group,
    // "I have stopped eating chocolate": «دیگر نمی‌خورم»
    time: clause.frame.adverb === 'دیگر' && clause.group.time === 'perfect' ? ('present' as const) : clause.group.time,
    verb: inner.group.verb,
    isNegative: clause.frame.isDenied !== isNegative,
    early: [...clause.group.early, clause.frame.adverb!, ...early],
  }
  return later.say(
    { ...clause, frame: inner.frame, slots: inner.slots, adjuncts: [...clause.adjuncts, ...inner.adjuncts], group },
    telling,
  )
}
