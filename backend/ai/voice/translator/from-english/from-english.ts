import { thingInSense } from '../grammar/company.ts'
import { phraseAt, words } from '../grammar/english-verb-group.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import type { Token } from '../grammar/tokens.ts'
import { englishOpinions } from '../words/english-sentences.ts'
import { readWords } from '../words/read-words.ts'
import { opinions } from '../words/small-words.ts'
import { clausesAt } from './clause.ts'
import { doing } from './deeds.ts'
import { isOneOf } from './frames.ts'
import { type Link, linkAt } from './links.ts'
import { nounsAt } from './nouns.ts'
import type { Clause, Noun } from './parts.ts'
import { asIt, type Telling, you } from './parts.ts'
import { lasting } from './plans.ts'
import { askedNounsAt, askingWords } from './questions.ts'
import { later } from './recursion.ts'
import { inPlainWords } from './same-meaning.ts'
import { say } from './say.ts'
import { timesAt } from './times.ts'

interface Segment {
  link?: Link
  hasComma: boolean
  opening: string
  clause: Clause
  isAsked: boolean
  /** "Let's go": «بیایید برویم» */
  isForUs: boolean
  /** "but not water": «ولی آب نه» */
  denied?: string
  /** "I want to go home and sleep": it is wished for, too. */
  isWished?: boolean
}

interface Reading {
  segments: Segment[]
  cost: number
}

later.clausesAt = clausesAt
later.say = say
later.doing = doing

/** The others are verbs with a sentence of their own. */
const opinionWords = new Map(
  [...readWords(opinions + englishOpinions, 'en')].filter(([, { fa }]) => /^(با |به |کاش|یادآوری|توجه)/.test(fa)),
)

const most = 16

/** Beyond that nothing of a part of a sentence is sure. */
const mostDoubt = 1.15

/** How much less likely than the first reading another one may be, where that one has a word of no sure meaning. */
const mostBehind = 0.7

/** An English sentence in Persian, read as clauses and what links them; nothing where a word has no place in it. */
export function fromEnglish(written: readonly Token[], isQuestion: boolean): string | undefined {
  const tokens = inPlainWords(written)
  const readings = readFrom(tokens, 0, isQuestion, undefined)
  for (const { segments, cost } of readings) {
    if (cost / segments.length > mostDoubt || cost > readings[0]!.cost + mostBehind) return undefined
    const text = compose(segments)
    // What another reading would make of it is no better.
    if (text) return segments.some(({ clause }) => isAstray(clause) || isOpen(clause)) ? undefined : text
  }
  return undefined
}

/**
 * "I need the report on that project", "my resume and a letter from my employer": a place behind a thing one knows may
 * belong to that thing, and Persian would tell it of the verb.
 */
function isAstray({ group, slots, adjuncts }: Clause): boolean {
  const object = (slots.get('O') ?? slots.get('X'))?.thing
  const preposition = adjuncts.find(({ kind }) => kind === 'place')?.preposition ?? ''
  if (!object || object.person !== undefined || object.label) return false
  if (object.also) return preposition === 'from'
  if (!object.isCertain) return false
  return (
    (preposition === 'on' && /^(need|want|know|like|check)$/.test(group.verb)) ||
    (preposition === 'for' && /^(need|want|know|like|see|find|lose|read)$/.test(group.verb))
  )
}

/** Whether its helper says something else in Persian. */
function isOpen({ group, subject }: Clause): boolean {
  // "The baby can already walk": «قبلاً» would tell of then.
  if (group.mode === 'can' && group.time === 'present' && group.early.includes('قبلاً')) return true
  // "You may not bring food": is it forbidden, or will you perhaps forget it?
  const isDenied = group.mode === 'may' && group.isNegative
  return isDenied && (/^(weigh|exceed)$/.test(group.verb) || (subject?.person === 4 && !lasting.test(group.verb)))
}

function readFrom(tokens: readonly Token[], at: number, isQuestion: boolean, last: Segment | undefined): Reading[] {
  const hasComma = tokens[at]?.plain === ','
  const start = hasComma ? at + 1 : at
  const found: Reading[] = []
  const link = linkAt(tokens, start)
  // "When could you start?" asks.
  const linked = link?.link.fa === 'وقتی' && isQuestion && isHelper(tokens[link.next]) ? undefined : link
  if (last && !linked && !(hasComma && last.link?.isFirst)) {
    // "I'm ill, I can't come" are two sentences.
    // "My brother is older than me he works in a hospital"
    if (!hasComma && (isQuestion || !/^(i|he|she|we|they|you)$/.test(tokens[start]?.plain ?? ''))) return []
  }
  const from = linked?.next ?? start
  const end = last && linked?.link.fa === 'ولی' && tokens[from]?.plain === 'not' ? nounsAt(tokens, from + 1) : []
  const time = end.length > 0 || tokens[from]?.plain === 'not' ? timesAt(tokens, from + 1)[0] : undefined
  if (last && time?.next === tokens.length && linked?.link.fa === 'ولی')
    found.push({
      segments: [{ ...last, link: linked.link, hasComma, opening: '', denied: `نه ${time.text}` }],
      cost: 0.2,
    })
  for (const { noun, next } of end) {
    const thing = next === tokens.length ? thingInSense(noun, 'en') : undefined
    if (thing)
      found.push({
        segments: [{ ...last!, link: linked!.link, hasComma, opening: '', denied: `${persianThing(thing)} نه` }],
        cost: 0.4,
      })
  }
  const opened = phraseAt(tokens, from, words.opening)
  const places = [{ at: from, opening: '' }]
  if (opened)
    places.push({ at: tokens[opened.next]?.plain === ',' ? opened.next + 1 : opened.next, opening: opened.pair.fa })
  // "Thank you for coming": «ممنون که آمدید»
  if (
    tokens
      .slice(from, from + 4)
      .map(({ plain }) => plain)
      .join(' ') === 'i am thankful for'
  )
    for (const clause of clausesAt(tokens, from + 4, { want: 'ing', subject: you, isHidden: true })) {
      const thanks = { ...clause, group: { ...clause.group, time: 'past' as const, isOngoing: false } }
      const segment = {
        link: linked?.link,
        hasComma,
        opening: 'ممنون که',
        clause: thanks,
        isAsked: false,
        isForUs: false,
      }
      if (clause.next >= tokens.length) found.push({ segments: [segment], cost: clause.cost - 0.5 })
      else
        for (const rest of readFrom(tokens, clause.next, isQuestion, segment))
          found.push({ segments: [segment, ...rest.segments], cost: clause.cost - 0.5 + rest.cost })
    }
  // "To return an item, fill in the form"
  if (tokens[from]?.plain === 'to')
    for (const clause of clausesAt(tokens, from + 1, { want: 'base', subject: you, isHidden: true })) {
      const text = tokens[clause.next]?.plain === ',' ? doing(clause) : undefined
      if (text) places.push({ at: clause.next + 1, opening: `برای ${text}` })
    }
  // "We regret to inform you that …"
  const isPlease = tokens[from]?.plain === 'please'
  const opinion = phraseAt(tokens, isPlease ? from + 1 : from, opinionWords)
  if (opinion)
    places.push({
      at: tokens[opinion.next]?.plain === 'that' ? opinion.next + 1 : opinion.next,
      opening: opinion.pair.fa === 'کاش' ? opinion.pair.fa : `${isPlease ? 'لطفاً ' : ''}${opinion.pair.fa} که`,
    })
  for (const { at: place, opening } of places) {
    for (const { clause, isAsked, isForUs, isWished } of startsAt(
      tokens,
      place,
      isQuestion,
      opening === 'لطفاً' ? undefined : last,
      linked?.link,
    )) {
      const segment = { link: linked?.link, hasComma, opening, clause, isAsked, isForUs, isWished }
      const cost = clause.cost + 0.3 + (linked || !last ? 0 : 0.4)
      if (clause.next >= tokens.length) found.push({ segments: [segment], cost })
      else
        for (const rest of readFrom(tokens, clause.next, isQuestion, segment))
          found.push({ segments: [segment, ...rest.segments], cost: cost + rest.cost })
    }
  }
  return found.sort((one, other) => one.cost - other.cost).slice(0, most)
}

const isHelper = (token: Token | undefined) =>
  /^(am|is|are|was|were|do|does|did|have|has|had|will|would|can|could|may|might|must|should)$/.test(token?.plain ?? '')

type Start = Pick<Segment, 'clause' | 'isAsked' | 'isForUs' | 'isWished'>

function startsAt(
  tokens: readonly Token[],
  at: number,
  isQuestion: boolean,
  last: Segment | undefined,
  link: Link | undefined,
): Start[] {
  const told = (clause: Clause): Start => ({ clause, isAsked: false, isForUs: false })
  const asks = (clause: Clause): Start => ({ clause, isAsked: true, isForUs: false })
  const isDependent = link !== undefined && !link.isSharing && !/^(برای همین|و برای همین)$/.test(link.fa)
  const found = clausesAt(tokens, at, { want: 'finite' }).map(told)
  if (isDependent) return found
  if (isQuestion) {
    found.push(...clausesAt(tokens, at, { want: 'question' }).map(asks))
    const asked = phraseAt(tokens, at, askingWords)
    if (asked) found.push(...clausesAt(tokens, asked.next, { want: 'question', asked: asked.pair.fa }).map(asks))
    for (const { noun, next } of askedNounsAt(tokens, at)) {
      found.push(...clausesAt(tokens, next, { want: 'question', gap: noun }).map(asks))
      found.push(...clausesAt(tokens, next, { want: 'finite', subject: noun }).map(asks))
    }
  }
  const [first, second, third] = [at, at + 1, at + 2].map((place) => tokens[place]?.plain)
  if (first === 'let' && second === 'us') {
    const us = { fa: '', en: 'we', person: 3 as const, qualities: [], isCertain: true }
    found.push(
      ...clausesAt(tokens, at + 2, { want: 'base', subject: us, isHidden: true }).map((clause) => ({
        clause,
        isAsked: false,
        isForUs: true,
      })),
    )
  }
  // "Do not eat or drink"
  const isStillDenied = last?.clause.isRequest === true && last.clause.group.isNegative && link?.fa === 'یا'
  const isDenied = first === 'do' && second === 'not'
  const isNever = first === 'never' && third !== undefined
  const isShared = last !== undefined && !last.clause.isRequest && last.clause.subject !== undefined && link?.isSharing
  if (!isShared || isDenied)
    found.push(
      ...clausesAt(tokens, isDenied ? at + 2 : isNever ? at + 1 : at, { want: 'base', isRequest: true }).map((clause) =>
        told(
          isDenied || isNever || isStillDenied
            ? {
                ...clause,
                group: { ...clause.group, isNegative: true, early: isNever ? ['هرگز'] : clause.group.early },
              }
            : clause,
        ),
      ),
    )
  if (isShared) {
    const { subject, group } = last.clause
    const inner = last.isWished ? last.clause : last.clause.slots.get('V')?.clause
    if (inner && !last.clause.frame.isInverted)
      found.push(
        ...clausesAt(tokens, at, { want: 'base', subject: inner.subject, isHidden: true }).map((clause) => ({
          clause,
          isAsked: last.isAsked,
          isForUs: false,
          isWished: true,
        })),
      )
    const isHelped = group.mode !== undefined || group.time === 'future' || inner !== undefined
    found.push(
      ...clausesAt(tokens, at, { want: 'finite', subject, isHidden: true })
        .map((clause) => ({ ...clause, cost: clause.cost + (isHelped && clause.group.isThird === false ? 0.6 : 0) }))
        .map(told),
    )
    // "I will call and tell her"
    if (group.mode || /^(future|would)$/.test(group.time) || last.isForUs || last.isAsked)
      found.push(
        ...clausesAt(tokens, at, { want: 'base', subject, isHidden: true }).map((clause) => ({
          clause: { ...clause, group: { ...clause.group, time: group.time, mode: group.mode } },
          isAsked: last.isAsked,
          isForUs: last.isForUs,
        })),
      )
  }
  return found
}

/** What comes to be behind "when" has come to be then. */
const isAhead = ({ clause }: Segment) =>
  clause.isRequest || clause.group.time === 'future' || /^(can|may)$/.test(clause.group.mode ?? '')

function textOf(
  segment: Segment,
  before: Segment | undefined,
  main: Segment | undefined,
  isUnreal: boolean,
): string | undefined {
  const { clause, link, isForUs, isAsked, opening, denied } = segment
  if (denied) return denied
  const { group, frame } = clause
  const isPresent = group.time === 'present' && !group.mode
  // "while it was parked" tells how it was, and «پارک می‌شد» what was done.
  if (link?.isDuring && group.isPassive) return undefined
  const isWish =
    isForUs ||
    segment.isWished === true ||
    (link?.isWish === true && !(link.fa === 'تا' && group.time === 'past')) ||
    (link?.isIf === true && isPresent && !group.isOngoing && (!frame.isLasting || /بودن$/.test(frame.infinitive ?? '')))
  const telling: Telling = {
    isWish,
    isQuestion: isAsked,
    isArrived: link?.isArrived === true && main !== undefined && isAhead(main),
    isIf: link?.isIf === true,
    isDuring: link?.isDuring === true,
    isUnreal,
    isUntil: link?.fa === 'تا',
    isDream: opening === 'کاش',
    before: before?.clause.subject,
  }
  const shared = before?.clause.group.mode && clause.group.mode === before.clause.group.mode && clause.isSubjectHidden
  const text = say(
    shared ? { ...clause, group: { ...group, mode: undefined } } : clause,
    shared ? { ...telling, isWish: true } : telling,
  )
  if (!text) return undefined
  const said = isForUs && !before?.isForUs ? `بیایید ${text}` : text
  return opening ? `${opening}${/^(لطفاً|شاید|کاش)$|که$/.test(opening) ? '' : '،'} ${said}` : said
}

/** "You can cancel your order before it ships": what stands first in Persian names the order. */
function inOrder(segment: Segment, before: Segment | undefined, next: Segment | undefined): Segment {
  const { clause } = segment
  const isIt = (one: Segment) =>
    one.link?.isFirst === true && one.clause.subject?.fa === 'it' && !one.clause.frame.isImpersonal
  const objectOf = (one: Segment) => {
    const { subject, slots } = one.clause
    const object = slots.get('O')?.thing
    // "Check the date on the milk before you buy it"
    if (object?.label || one.clause.adjuncts.some(({ thing }) => thing && !isOneOf(thing, ['person']))) return undefined
    // "The app asks for my location when I open it"
    if (subject && !isOneOf(subject, ['person'])) return undefined
    return object && object.person === undefined && !object.isPlural && object.isCertain && !isOneOf(object, ['person'])
      ? object
      : undefined
  }
  // "Do not eat or drink before the test" is about both.
  const isBoth = (one: Segment, other: Segment | undefined) =>
    other?.link?.fa === 'یا' && one.clause.isRequest && one.clause.group.isNegative
  if (next && isBoth(segment, next))
    return { ...segment, clause: { ...clause, adjuncts: [...clause.adjuncts, ...next.clause.adjuncts] } }
  if (before && isBoth(before, segment))
    return { ...segment, link: { fa: 'و', isSharing: true }, clause: { ...clause, adjuncts: [] } }
  // "You can borrow my bike if you bring it back"
  const hasIt = (one: Segment) =>
    one.link?.isFirst === true && !one.clause.group.isPassive && one.clause.slots.get('O')?.thing?.fa === 'it'
  const withObject = (one: Segment, thing: Noun) => ({
    ...one,
    clause: { ...one.clause, slots: new Map([...one.clause.slots, ['O', { thing }]]) },
  })
  if (before && hasIt(segment) && objectOf(before)) return withObject(segment, objectOf(before)!)
  if (next && hasIt(next) && objectOf(segment)) return withObject(segment, asIt)
  // "The baby cries when I put him in his bed"
  const cared = (one: Segment | undefined, other: Segment) => {
    const object = other.clause.slots.get('O')?.thing
    const subject = one?.clause.subject
    if (!other.link?.isFirst || !object || !subject || subject.person !== undefined) return undefined
    const isPerson = isOneOf(subject, ['person'])
    // "Your account will be closed if you don't use it"
    const isIt =
      object.fa === 'it' &&
      !isPerson &&
      !one?.clause.slots.has('X') &&
      (one?.clause.group.isPassive || !one?.clause.slots.has('O'))
    return isIt || (/^(him|her)$/.test(object.en) && isPerson) ? subject : undefined
  }
  // "My car was damaged while it was parked"
  const shared = (one: Segment | undefined, other: Segment) => {
    const subject = one?.clause.subject
    const isThing =
      subject && subject.person === undefined && !isOneOf(subject, ['person']) && !one?.clause.slots.has('X')
    return isThing && isIt(other) ? subject : undefined
  }
  if (before && shared(before, segment)) return { ...segment, clause: { ...clause, subject: shared(before, segment)! } }
  if (next && shared(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  if (before && cared(before, segment)) return withObject(segment, cared(before, segment)!)
  if (next && cared(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  // Which thing "it" is shows only behind it.
  if (before && (hasIt(segment) || (isIt(segment) && !before.clause.subject)) && !objectOf(before))
    return { ...segment, link: { ...segment.link!, isFirst: false } }
  if (before && isIt(segment) && objectOf(before))
    return { ...segment, clause: { ...clause, subject: objectOf(before)! } }
  if (next && isIt(next) && objectOf(segment)) return withObject(segment, asIt)
  return segment
}

function compose(read: readonly Segment[]): string | undefined {
  const segments = read.map((segment, at) => inOrder(segment, read[at - 1], read[at + 1]))
  const parts: string[] = []
  // "If I had time, I would come"
  const isUnreal = segments.some(({ link, clause }) => link?.isIf && /^(past|before)$/.test(clause.group.time))
  for (const [index, segment] of segments.entries()) {
    const { link, hasComma } = segment
    const before = segments[index - 1]
    const isDependent = Boolean(link && (link.isFirst || link.isIf || link.isArrived))
    const main = isDependent ? (index === 0 || /^(و|ولی) /.test(link!.fa) ? segments[index + 1] : before) : undefined
    const text = textOf(segment, before, main, isUnreal)
    if (!text) return undefined
    // «پس منتظر من نمانید»
    const isSo = link?.fa === 'برای همین' && (segment.clause.isRequest || segment.isForUs || segment.isAsked)
    const said = link ? `${isSo ? 'پس' : link.fa} ${text}` : text
    if (index === 0) parts.push(said)
    // «وقتی رسیدید، زنگ بزنید»
    else if (link?.isFirst) parts.push(`${said}، ${parts.pop()}`)
    else {
      const isClose = link && /^(و|یا|تا|چون)$/.test(link.fa) && !(hasComma && link.fa === 'چون')
      parts.push(`${parts.pop()}${isClose && !segments[index - 1]?.link?.isFirst ? '' : '،'} ${said}`)
    }
  }
  return parts.join(' ')
}
