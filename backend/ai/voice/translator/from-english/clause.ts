import type { Token } from '../grammar/tokens.ts'
import { veryWords } from '../words/english-sentences.ts'
import { adjunctsAt, againCost, goingOn, isOfObject } from './adjuncts.ts'
import { fillingsAt } from './fillings.ts'
import { type Frame, fits, framesOf, isOneOf } from './frames.ts'
import { nounsAt } from './nouns.ts'
import type { Adjunct, Clause, Filled, Noun } from './parts.ts'
import { type Wanted, you } from './parts.ts'
import { timesAt } from './times.ts'
import { type Group, groupsAt } from './verb-group.ts'

const mostTries = 3000
const mostFound = 20

/** All clauses that begin here, wherever they end, the likeliest first. */
export function clausesAt(tokens: readonly Token[], at: number, wanted: Wanted): Clause[] {
  if (at >= tokens.length) return []
  const found: Clause[] = []
  const { want, subject, gap } = wanted
  if (want === 'ing') {
    for (const group of groupsAt(tokens, at, 'after be'))
      if (group.isOngoing)
        found.push(...complete(tokens, group, wanted).filter(({ frame }) => frame.infinitive !== 'بودن'))
  } else if (want === 'base') {
    for (const group of groupsAt(tokens, at, 'base')) found.push(...complete(tokens, group, wanted))
  } else if (subject) {
    for (const group of groupsAt(tokens, at)) found.push(...complete(tokens, group, wanted))
  } else if (want === 'question') {
    const isDenied = tokens[at + 1]?.plain === 'not'
    const start = isDenied ? at + 2 : at + 1
    if (
      !/^(am|is|are|was|were|do|does|did|have|has|had|will|would|can|could|may|might|must|should|shall)$/.test(
        tokens[at]!.plain,
      )
    )
      return []
    const isThere = tokens[start]?.plain === 'there'
    const subjects = isThere ? [{ noun: undefined, next: start + 1, cost: 0 }] : nounsAt(tokens, start)
    for (const { noun, next, cost } of subjects)
      for (const group of groupsAt(tokens, next, 'finite', tokens[at]))
        if (group.next > next || group.verb === 'be')
          found.push(
            ...complete(
              tokens,
              { ...group, isNegative: group.isNegative || isDenied },
              { ...wanted, subject: noun },
              isThere,
              cost,
            ),
          )
  } else {
    const isThere = tokens[at]!.plain === 'there'
    const subjects = isThere ? [{ noun: undefined, next: at + 1, cost: 0 }] : nounsAt(tokens, at)
    for (const { noun, next, cost } of subjects) {
      if (noun && /^(me|him|us|them)$/.test(tokens[at]!.plain)) continue
      for (const group of groupsAt(tokens, next))
        found.push(...complete(tokens, group, { ...wanted, subject: noun }, isThere, cost))
    }
  }
  const best = new Map<string, Clause>()
  for (const clause of found) {
    if (gap && ![...clause.slots.values()].some(({ isGap }) => isGap)) continue
    const { known, infinitive, adverb } = clause.frame
    const key = `${clause.next} ${clause.subject?.en} ${known ?? infinitive ?? adverb}`
    if (!((best.get(key)?.cost ?? 99) <= clause.cost)) best.set(key, clause)
  }
  return [...best.values()].sort((one, other) => one.cost - other.cost).slice(0, mostFound)
}

/** A verb with everything that stands behind it. */
function complete(tokens: readonly Token[], group: Group, wanted: Wanted, isThere = false, start = 0): Clause[] {
  const found: Clause[] = []
  const { subject, gap } = wanted
  const doer = subject ?? (wanted.isRequest ? you : undefined)
  // "The child should drink and stays" is no English.
  const isOdd = subject && group.isThird !== undefined && group.isThird !== isSingle(subject)
  let tries = 0
  const isFirst = wanted.isRequest === true && tokens.slice(0, group.next).every(({ plain }) => plain !== 'please')
  const isDoing = /^(perfect|future)$/.test(group.time) || group.mode !== undefined || group.isOngoing
  if (isThere && group.verb !== 'be') return []
  if (group.isPassive && group.verb === 'be') return []

  const end = (frame: Frame, slots: Map<string, Filled>, adjuncts: Adjunct[], next: number, cost: number): void => {
    if (
      frame.infinitive === 'بودن' &&
      slots.size === 0 &&
      !isThere &&
      !adjuncts.some(({ kind, preposition }) => (kind === 'place' && preposition !== 'with') || kind === 'time') &&
      !wanted.asked
    )
      return
    // "How was your day at work?"
    if (group.verb === 'be' && /^(چطور|چقدر)$/.test(wanted.asked ?? '') && frame.pattern.length > 0) return
    // "I have been trying to call you since yesterday"
    // "I was too tired to go out last night"
    const inner = slots.get('V')
    const isStill = group.time === 'perfect' && group.isOngoing
    const isNoun = frame.parts.some(({ slot }) => slot === 'V')
    const times = (inner?.clause?.adjuncts ?? []).filter(
      ({ kind, text }) => kind === 'time' && (isStill || (isNoun && /^(امروز|دیروز|دیشب|فردا|امشب|امسال)/.test(text!))),
    )
    if (times.length > 0) {
      end(
        frame,
        new Map([
          ...slots,
          [
            'V',
            { clause: { ...inner!.clause!, adjuncts: inner!.clause!.adjuncts.filter((one) => !times.includes(one)) } },
          ],
        ]),
        [...adjuncts, ...times],
        next,
        cost,
      )
      return
    }
    found.push({
      group,
      frame,
      subject,
      isRequest: wanted.isRequest ?? false,
      isThere,
      isSubjectHidden: wanted.isHidden ?? false,
      slots,
      adjuncts,
      asked: wanted.asked,
      next,
      cost: start + (group.doubt ?? 0) + cost + (isOdd ? 0.8 : 0),
    })
  }

  const behind = (frame: Frame, slots: Map<string, Filled>, adjuncts: Adjunct[], at: number, cost: number): void => {
    if (++tries > mostTries) return
    end(frame, slots, adjuncts, at, cost)
    if (at >= tokens.length) return
    for (const { adjunct, next, cost: more } of adjunctsAt(
      tokens,
      at,
      group.verb,
      doer,
      gap && !hasGap(slots) ? gap : undefined,
    )) {
      const isPurpose = adjunct.kind === 'purpose' && !adjunct.preposition
      // "easy to remember"
      // "made to order"
      const isIdle = isPurpose && group.isPassive && adjunct.clause?.slots.size === 0
      if (isPurpose && (slots.has('A') || isIdle || goingOn.test(group.verb))) continue
      behind(
        frame,
        adjunct.thing === gap && gap ? new Map([...slots, ['gap', { isGap: true }]]) : slots,
        [...adjuncts, adjunct],
        next,
        // What stands behind another verb mostly belongs to it.
        cost +
          more +
          againCost(adjuncts, adjunct) +
          (adjuncts.length === 0 && isOfObject(group, slots, adjunct) ? 0.6 : 0) +
          ([...slots].some(([name, { clause }]) => clause && name !== 'G') ? 0.3 : 0) +
          (wanted.want === 'ing' && adjunct.kind === 'time' ? 0.4 : 0),
      )
    }
  }

  const fill = (
    frame: Frame,
    index: number,
    at: number,
    slots: Map<string, Filled>,
    adjuncts: Adjunct[],
    cost: number,
  ): void => {
    if (++tries > mostTries) return
    const slot = frame.pattern[index]
    if (slot === undefined) {
      behind(frame, slots, adjuncts, at, cost)
      return
    }
    const go = (name: string, filled: Filled, next: number, more: number) =>
      fill(frame, index + 1, next, new Map([...slots, [name, filled]]), adjuncts, cost + more)
    if (typeof slot === 'string') {
      // "very worried about"
      const very = group.verb === 'be' && index === 0 ? veryWords[tokens[at]?.plain ?? ''] : undefined
      if (very && tokens[at + 1]?.plain === slot) {
        fill(frame, 1, at + 2, slots, [{ kind: 'manner', text: very }], cost - 0.25)
        return
      }
      // "arrive at eight"
      const isTime = /^(at|in|on|for|until|by)$/.test(slot) && isOnlyTime(tokens, at)
      if (slot.split('/').includes(tokens[at]?.plain ?? ''))
        fill(frame, index + 1, at + 1, slots, adjuncts, cost + (isTime ? 0.8 : -0.25))
      // "Send it today to my brother"
      else if (index > 0) {
        for (const time of timesAt(tokens, at))
          fill(frame, index, time.next, slots, [...adjuncts, { kind: 'time', text: time.text }], cost + 0.1)
      }
      return
    }
    // The thing that something is done to is the subject.
    if (group.isPassive && slot.name === 'O') {
      if (subject && fits(slot, subject)) go('O', { thing: subject, isGap: wanted.isHidden }, at, 0)
      return
    }
    // "Note that it is open" tells more about no note.
    const isAsked = /^(what|who|which|how many)$/.test(gap?.before?.en ?? gap?.en ?? '')
    const isSame = frame.infinitive === 'بودن' && slot.name === 'O'
    if (gap && !hasGap(slots) && /^[OXYM]$/.test(slot.name) && fits(slot, gap) && (isAsked || !isSame))
      go(slot.name, { thing: gap, isGap: true }, at, 0)
    const isSaid = frame.known !== undefined || slot.name === 'W' || frame.parts.some((part) => part.slot === slot.name)
    for (const { filled, next, cost: more } of fillingsAt(
      tokens,
      at,
      slot,
      slots,
      doer,
      frame.isInverted,
      wanted.isHidden === true,
      isDoing,
      /^(inform|let|notify|tell)$/.test(group.verb),
      /^(promise|have)$/.test(group.verb),
      isFirst,
      group.verb === 'be',
    )) {
      // "a big mistake" is more than «اشتباه کردن» says.
      if (!isSaid && filled.thing && !isBare(filled.thing)) continue
      // "See you" asks nobody to look at himself.
      const isLetUs = group.verb === 'let' && filled.thing?.person === 3
      if (!(wanted.isRequest && (filled.thing?.person === 4 || isLetUs))) go(slot.name, filled, next, more)
    }
  }

  for (const frame of framesOf(group.verb)) {
    const hasObject = frame.pattern.some((slot) => typeof slot === 'object' && slot.name === 'O')
    if (group.isPassive && !(hasObject && (frame.known || frame.parts.some(({ slot }) => slot === 'O')))) continue
    const isOfThere = frame.subjects?.[0] === 'there'
    if (isThere ? !isOfThere && !(frame.pattern.length === 1 && hasObject && frame.infinitive === 'بودن') : isOfThere)
      continue
    if (frame.subjects && !group.isPassive && !isThere) {
      const isIt = frame.subjects[0] === 'it'
      if (isIt ? subject?.fa !== 'it' : !doer || !isOneOf(doer, frame.subjects)) continue
    }
    fill(
      frame,
      0,
      group.next,
      new Map(),
      [],
      frame.known ? 0.25 : frame.pattern.length * -0.05 - (frame.subjects ? 0.1 : 0),
    )
  }
  return found
}

const isBare = ({ qualities, label, more, count, owner, also }: Noun) =>
  qualities.length === 0 && !label && !more && !count && !also && owner?.person === undefined

/** "for a day", but "for a day off" */
function isOnlyTime(tokens: readonly Token[], at: number): boolean {
  const time = timesAt(tokens, at)[0]
  return time !== undefined && nounsAt(tokens, at + 1).every(({ next }) => next <= time.next)
}

const isSingle = ({ person, isPlural, also, en, fa }: Noun) =>
  person === undefined ? !isPlural && !also && !/^(people|police|staff)$/.test(en) && fa !== 'همه‌ها' : person === 2

const hasGap = (slots: ReadonlyMap<string, Filled>) => [...slots.values()].some(({ isGap }) => isGap)
