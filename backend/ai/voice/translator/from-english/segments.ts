import { thingInSense } from '../grammar/company.ts'
import { phraseAt, words } from '../grammar/english-verb-group.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import type { Token } from '../grammar/tokens.ts'
import { englishOpinions } from '../words/english-sentences.ts'
import { readWords } from '../words/read-words.ts'
import { opinions } from '../words/small-words.ts'
import { adjunctsAt } from './adjuncts.ts'
import { clausesAt } from './clause.ts'
import { doing } from './deeds.ts'
import { verbAs } from './frames.ts'
import { type Link, linkAt } from './links.ts'
import { nounsAt } from './nouns.ts'
import type { Adjunct, Clause } from './parts.ts'
import { you } from './parts.ts'
import { askedNounsAt, askingWords } from './questions.ts'
import { timesAt } from './times.ts'

export interface Segment {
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

export interface Reading {
  segments: Segment[]
  cost: number
}

/** The others are verbs with a sentence of their own. */
const opinionWords = new Map(
  [...readWords(opinions + englishOpinions, 'en')].filter(([, { fa }]) => /^(با |به |کاش|یادآوری|توجه)/.test(fa)),
)

const most = 16

/** All ways to read what begins here, the likeliest first. */
export function readFrom(
  tokens: readonly Token[],
  at: number,
  isQuestion: boolean,
  last: Segment | undefined,
): Reading[] {
  const hasComma = tokens[at]?.plain === ','
  const start = hasComma ? at + 1 : at
  const found: Reading[] = []
  const link = linkAt(tokens, start)
  // "When could you start?" asks.
  const isMain = !last?.link || last.link.isSharing
  const isList =
    hasComma && isMain && last?.clause.subject && !link && verbAs(tokens[start]?.plain, 'base', 's', 'past')
  const isMore = tokens.slice(start).some(({ plain }) => plain === 'and')
  // "I get up, have breakfast and go to work"
  const listed = isList && isMore ? { link: { fa: '', isSharing: true }, next: start } : link
  const linked = link?.link.fa === 'وقتی' && isQuestion && isHelper(tokens[link.next]) ? undefined : listed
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
  // "Even my grandmother uses it"
  const mere = { even: 'حتی', only: 'فقط' }[tokens[from]?.plain ?? '']
  const places: { at: number; opening: string; adjunct?: Adjunct; isFree?: boolean }[] = [{ at: from, opening: '' }]
  // "After the operation, he could not walk", "On Sundays we visit my grandparents"
  const isBeside = /^(after|before|until|since)$/.test(tokens[start]?.plain ?? '')
  const opening = tokens[from] ? adjunctsAt(tokens, isBeside ? start : from, 'be', you, undefined) : []
  const times = opening.filter(({ adjunct }) => adjunct.kind === 'time')
  const others = opening.filter(
    ({ adjunct, next }) => adjunct.kind === 'place' && !times.some((time) => time.next >= next),
  )
  for (const { adjunct, next } of [...times, ...others]) {
    // "Before you leave, …"
    if (isBeside && adjunct.thing?.person !== undefined) continue
    const at = tokens[next]?.plain === ',' ? next + 1 : next
    if (tokens[at] && !linkAt(tokens, at)) places.push({ at, opening: '', adjunct, isFree: isBeside })
  }
  // "Sometimes I walk home"
  const early = mere ? undefined : phraseAt(tokens, from, words.early)
  if (early && tokens[early.next]) {
    const at = tokens[early.next]!.plain === ',' ? early.next + 1 : early.next
    places.push({ at, opening: '', adjunct: { kind: 'manner', text: early.pair.fa } })
  }
  if (mere && !linkAt(tokens, from)) places.push({ at: from + 1, opening: mere })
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
  for (const { at: place, opening, adjunct, isFree } of places) {
    const own = isFree ? undefined : linked
    for (const { clause: read, isAsked, isForUs, isWished } of startsAt(
      tokens,
      place,
      isQuestion,
      opening === 'لطفاً' ? undefined : last,
      own?.link,
    )) {
      const clause = adjunct ? { ...read, adjuncts: [{ ...adjunct, isFirst: true }, ...read.adjuncts] } : read
      // "I remember the day when we met"
      const isOfTime =
        own?.link.fa === 'وقتی' && /^(day|time|year|night|moment|week|summer)$/.test(tokens[start - 1]?.plain ?? '')
      // "I play chess and read books": now as well
      const isTurned =
        own &&
        last &&
        /^(read|put|cut|hit|set|shut|hurt)$/.test(clause.group.verb) &&
        last.clause.group.time !== clause.group.time
      // "I get up, have breakfast …" asks nobody to eat.
      const isSudden = clause.isRequest && last && !last.clause.isRequest && last.clause.subject && !own
      const segment = { link: own?.link, hasComma, opening, clause, isAsked, isForUs, isWished }
      const cost =
        clause.cost +
        0.3 +
        (own || !last ? 0 : hasComma || /^(i|he|she|we|they)$/.test(tokens[start]?.plain ?? '') ? 0.4 : 2.5) +
        (isSudden ? 1 : 0) +
        (adjunct ? 0.2 : 0) +
        (isTurned ? 0.5 : 0) +
        (isOfTime ? 0.8 : 0)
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
    // "Shall we go?": «برویم؟»
    const isProposed = tokens[at]?.plain === 'shall'
    found.push(
      ...clausesAt(tokens, at, { want: 'question' }).map((clause) => ({ ...asks(clause), isWished: isProposed })),
    )
    const asked = phraseAt(tokens, at, askingWords)
    // "What time shall I come?"
    if (asked)
      found.push(
        ...clausesAt(tokens, asked.next, { want: 'question', asked: asked.pair.fa }).map((clause) => ({
          ...asks(clause),
          isWished: tokens[asked.next]?.plain === 'shall',
        })),
      )
    // "Would you mind closing the window?"
    const isMind = /^(would|do) you mind$/.test(
      tokens
        .slice(at, at + 3)
        .map(({ plain }) => plain)
        .join(' '),
    )
    if (isMind)
      for (const clause of clausesAt(tokens, at + 3, { want: 'ing', subject: you, isHidden: true }))
        found.push(
          asks({
            ...clause,
            cost: clause.cost - 0.6,
            group: { ...clause.group, isOngoing: false, mode: 'can', time: 'would' },
          }),
        )
    for (const { noun, next } of askedNounsAt(tokens, at)) {
      found.push(...clausesAt(tokens, next, { want: 'question', gap: noun }).map(asks))
      // «چه چیزی شما را خوشحال می‌کند؟»
      const doer = noun.fa === 'چه' ? { ...noun, fa: 'چه چیزی' } : noun
      found.push(
        ...clausesAt(tokens, next, { want: 'finite', subject: doer })
          .filter(({ group }) => group.verb !== 'happen')
          .map(asks),
      )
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
    // "The bus was so slow that I got off and walked"
    const after = group.verb === 'be' ? last.clause.slots.get('S')?.clause?.subject : undefined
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
    const isHelped = last.isForUs || group.mode !== undefined || group.time === 'future' || inner !== undefined
    found.push(
      ...clausesAt(tokens, at, { want: 'finite', subject: after ?? subject, isHidden: true })
        .map((clause) => ({ ...clause, cost: clause.cost + (isHelped && clause.group.isThird === false ? 0.6 : 0) }))
        .map(told),
    )
    // "We are painting the walls and changing the floor"
    if (group.isOngoing)
      found.push(
        ...clausesAt(tokens, at, { want: 'ing', subject, isHidden: true }).map((clause) =>
          told({ ...clause, group: { ...clause.group, time: group.time } }),
        ),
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
