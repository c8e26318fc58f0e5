import type { Token } from '../grammar/tokens.ts'
import { veryWords } from '../words/english-sentences.ts'
import { adjunctsAt, againCost, goingOn, isOfObject } from './adjuncts.ts'
import { fillingsAt } from './fillings.ts'
import { type Frame, fits, framesOf, isOneOf, verbAs } from './frames.ts'
import { nounsAt } from './nouns.ts'
import type { Adjunct, Clause, Filled, Noun } from './parts.ts'
import { type Wanted, you } from './parts.ts'
import { timesAt } from './times.ts'
import { type Group, groupsAt } from './verb-group.ts'

const mostTries = 3000

/** What one learns: «بلد بودن». */
const skills = /^(swim|cook|drive|use|read|write|ride|play|dance|sing|speak|sew|knit|ski|type|draw|paint)$/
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
      // "after one wash" is no one who washes.
      if (noun && (/^(me|him|us|them)$/.test(tokens[at]!.plain) || noun.fa === 'یکی')) continue
      for (const group of groupsAt(tokens, next))
        found.push(...complete(tokens, group, { ...wanted, subject: noun }, isThere, cost))
    }
  }
  const best = new Map<string, Clause>()
  for (const clause of found) {
    if (gap && ![...clause.slots.values()].some(({ isGap }) => isGap)) continue
    const { known, infinitive, adverb } = clause.frame
    // "read" may be now or then.
    const time = clause.group.doubt === undefined ? '' : clause.group.time
    const key = `${clause.next} ${clause.subject?.en} ${known ?? infinitive ?? adverb} ${time}`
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
  // "The holidays start" has no other form.
  const isEither = /[^su]s$/.test(subject?.en ?? '')
  const isOdd = subject && !isEither && group.isThird !== undefined && group.isThird !== isSingle(subject)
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
    // "He asked me to pick him up at the station": that is where to pick him up.
    if (
      slots.has('V') &&
      /^(ask|tell|remind|advise)$/.test(group.verb) &&
      adjuncts.some(({ kind }) => kind === 'place')
    )
      return
    // "I am tired of cooking every day"
    const isEvery = adjuncts.some(({ kind, text }) => kind === 'time' && text?.startsWith('هر '))
    if (isEvery && group.verb === 'be' && slots.has('G')) return
    // "How was your day at work?"
    if (group.verb === 'be' && /^(چطور|چقدر)$/.test(wanted.asked ?? '') && frame.pattern.length > 0) return
    // "The window was broken last night" tells what happened.
    const isThen = adjuncts.some(({ text }) => /گذشته$|پیش$|^(دیروز|دیشب|پریروز)/.test(text ?? ''))
    const quality = slots.get('A')?.quality
    // "The heating has been broken since Monday" tells what it is like.
    const isLike = group.isPassive && /^(break|close|lock)$/.test(group.verb) && !isThen
    if (isThen && group.verb === 'be' && quality?.length === 1 && isDone.test(quality[0]!.en)) return
    // "I have been trying to call you since yesterday"
    // "I was too tired to go out last night"
    const inner = slots.get('V')
    const isStill = group.time === 'perfect' && group.isOngoing
    const isNoun = frame.parts.some(({ slot }) => slot === 'V')
    const times = (inner?.clause?.adjuncts ?? []).filter(
      ({ kind, text }) =>
        kind === 'polite' ||
        // "I haven't had time to read it yet"
        (kind === 'manner' && text === 'هنوز' && group.isNegative) ||
        (kind === 'time' &&
          (isStill ||
            (isNoun && /^(امروز|دیروز|دیشب|فردا|امشب|امسال)/.test(text!)) ||
            // "She learned to drive last year"
            (group.time === 'past' && /گذشته$|پیش$|^(دیروز|دیشب|پارسال)/.test(text!)))),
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
      cost: start + (group.doubt ?? 0) + cost + (isOdd ? 1.2 : 0) + (isLike ? 0.3 : 0),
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
      // "He convinced me to stay": who stays?
      const whom = (slots.get('O') ?? slots.get('X'))?.thing
      const isTheirs = isPurpose && !group.isPassive && whom && isOneOf(whom, ['person']) && !serving.test(group.verb)
      // "The water is safe to drink" drinks nothing.
      const isIdleThing = isPurpose && !group.isPassive && subject !== undefined && !canPlan(subject)
      // "It was a pleasure to meet you"
      const isOfIt = isPurpose && subject?.fa === 'it'
      if (isPurpose && (isOfIt || isIdleThing || slots.has('A') || isIdle || isTheirs || goingOn.test(group.verb)))
        continue
      behind(
        frame,
        adjunct.thing === gap && gap ? new Map([...slots, ['gap', { isGap: true }]]) : slots,
        [...adjuncts, adjunct],
        next,
        // What stands behind another verb mostly belongs to it.
        cost +
          more +
          againCost(adjuncts, adjunct) +
          // "written by a woman" was written.
          (slots.has('A') && adjunct.preposition === 'by' && !adjunct.clause ? 1.5 : 0) +
          (adjuncts.length === 0 && isOfObject(group, slots, adjunct) ? 0.6 : 0) +
          ([...slots].some(([name, { clause }]) => clause && (name !== 'G' || adjunct.kind === 'place')) ? 0.3 : 0) +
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
      // "the best soup in the world"
      const isMost = slots.get('O')?.thing?.qualities.some((quality) => 'isMost' in quality && quality.isMost)
      if (slot.split('/').includes(tokens[at]?.plain ?? ''))
        fill(frame, index + 1, at + 1, slots, adjuncts, cost + (isTime || (isMost && slot === 'in') ? 0.8 : -0.25))
      // "Send it today to my brother", "Listen carefully to me"
      else if (tokens[at] && (index > 0 || group.verb !== 'be'))
        for (const { adjunct, next, cost: more } of adjunctsAt(tokens, at, group.verb, doer, undefined))
          if (/^(time|manner)$/.test(adjunct.kind))
            fill(frame, index, next, slots, [...adjuncts, adjunct], cost + more + 0.1)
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
    // "What do you want to eat?"
    if (gap && !hasGap(slots) && slot.name === 'V' && !frame.isInverted)
      for (const clause of clausesAt(tokens, at, { want: 'base', subject: doer, isHidden: true, gap }))
        if (clause.group.verb !== 'be') go('V', { clause, isGap: true }, clause.next, clause.cost)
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
      // "She wants him to stay": «او می‌خواهد او بماند» tells nobody who.
      if (slot.name === 'W' && filled.thing?.person === 2 && subject?.person === 2) continue
      // "I'll tell you tomorrow"
      const { en = '', fa = '', before } = filled.thing ?? {}
      const isThen =
        /^(فردا|امروز|امشب|دیروز|دیشب|امسال)$/.test(fa) ||
        (before?.en === 'this' && /^(week|weekend|month|year|morning|afternoon|evening)$/.test(en))
      if (slot.name === 'O' && isThen && !/^(be|spend|love|like|hate|enjoy|plan|remember)$/.test(group.verb)) continue
      // "The battery takes three hours to charge" takes nothing anywhere.
      const isSpan = group.verb === 'take' && slot.name === 'O' && !slot.kinds && !slot.words
      if (isSpan && filled.thing && isOneOf(filled.thing, ['measure'])) continue
      // "Who is that man?" asks about the man.
      const isWho = group.verb === 'be' && subject?.en === 'who' && filled.thing?.isCertain
      // "They are playing" are no game.
      const isDoer = group.verb === 'be' && subject && isOneOf(subject, ['person'])
      if (isDoer && slot.name === 'O' && verbAs(tokens[at]?.plain, 'ing') && next > at + 1) continue
      // "a big mistake" is more than «اشتباه کردن» says.
      if (!isSaid && filled.thing && !isBare(filled.thing)) continue
      // "See you" asks nobody to look at himself.
      const isLetUs = group.verb === 'let' && filled.thing?.person === 3
      if (!(wanted.isRequest && (filled.thing?.person === 4 || isLetUs)))
        go(slot.name, filled, next, more + (isWho ? 0.6 : 0))
    }
  }

  const behindVerb = new Set(tokens.slice(group.next).map(({ plain }) => plain))
  const isWritten = (word: string) => word.split('/').some((one) => behindVerb.has(one))
  for (const frame of framesOf(group.verb)) {
    if (!frame.pattern.every((slot) => typeof slot !== 'string' || isWritten(slot))) continue
    // "I don't know how to help her" is no skill.
    const isSkill = skills.test(tokens[group.next + 2]?.plain ?? '')
    if (group.verb === 'know' && group.isNegative && frame.pattern[0] === 'how' && !isSkill) continue
    // "Tell him what he has to do" has nothing.
    if (gap && group.verb === 'have' && frame.pattern.includes('to')) continue
    // "It can't be turned off" tells what can be done.
    const [head] = frame.pattern
    const isDoable = group.verb === 'be' && group.mode === 'can' && typeof head === 'string'
    if (isDoable && verbAs(head, 'participle') && head !== 'allowed') continue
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
      frame.known ? 0.25 : frame.pattern.length * -0.05 - closeness(frame, subject),
    )
  }
  return found
}

/** "concert" tells more of a verb than "thing". */
function closeness({ subjects }: Frame, subject: Noun | undefined): number {
  if (!subjects) return 0
  return subjects[0] === 'it' || subjects.includes(subject?.en.split(' ').at(-1) ?? '') ? 0.2 : 0.1
}

const canPlan = (subject: Noun) =>
  subject.person !== undefined || isOneOf(subject, ['person', 'animal', 'place', 'vehicle'])

/** Whoever does it to somebody does the rest, too: "I called her to say sorry". */
const serving = /^(call|phone|text|email|message|visit|contact|meet|see|wake|write)$/

const isBare = ({ qualities, label, more, count, owner, also, before }: Noun) =>
  !/^(خیلی|تعداد زیادی|چند)$/.test(before?.fa ?? '') &&
  qualities.length === 0 &&
  !label &&
  !more &&
  !count &&
  !also &&
  owner?.person === undefined

/** "for a day", but "for a day off" */
function isOnlyTime(tokens: readonly Token[], at: number): boolean {
  const time = timesAt(tokens, at)[0]
  return time !== undefined && nounsAt(tokens, at + 1).every(({ next }) => next <= time.next)
}

const isSingle = ({ person, isPlural, also, en, fa }: Noun) =>
  person === undefined ? !isPlural && !also && !/^(people|police|staff)$/.test(en) && fa !== 'همه‌ها' : person === 2

const isDone = /^(broken|damaged|stolen|opened|cleaned|painted|repaired|fixed|canceled|cancelled|signed|paid|closed)$/

const hasGap = (slots: ReadonlyMap<string, Filled>) => [...slots.values()].some(({ isGap }) => isGap)
