/*
 * Lists the readings of what may stand behind a verb at one token: times, manners, politeness,
 * purposes and places with a preposition, each with the index behind it and a cost. The caller in
 * clause.ts continues from that index, sums the costs and adds the penalties of againCost and
 * isOfObject, so the cheapest chain of adjuncts comes first. Readings compete rather than exclude
 * each other, and one word may yield several. Clauses inside an adjunct are parsed through later,
 * which leads back to the clause parser.
 */
import { phraseAt, words } from '../grammar/english-verb-group.ts'
import type { Token } from '../grammar/tokens.ts'
import { directed } from '../words/company.ts'
import { veryWords } from '../words/english-sentences.ts'
import { readWords } from '../words/read-words.ts'
import { isOneOf, verbAs } from './frames.ts'
import { moreManners } from './manners.ts'
import { nounsAt } from './nouns.ts'
import type { Adjunct, Filled, Noun } from './parts.ts'
import { later } from './recursion.ts'
import { spanAt, timesAt } from './times.ts'
import type { Group } from './verb-group.ts'

/**
 * Where both lists hold the same key, the entry from moreManners replaces the one from
 * words.adverb, because it comes last.
 */
const manners = new Map([...words.adverb, ...readWords(moreManners, 'en')])

/** "links in e-mails from strangers": the second place mostly belongs to the first one. */
export const againCost = (before: readonly Adjunct[], { kind, preposition, thing }: Adjunct) =>
  before.some((one) => one.clause)
    ? 0.4
    : kind === 'place' &&
        !/^(before|after|until|since|during)$/.test(preposition ?? '') &&
        before.some((one) => one.kind === 'place' && one.preposition !== 'from') &&
        preposition !== 'for' &&
        // "in the park with their friends"
        !(preposition === 'with' && thing && isOneOf(thing, ['person']))
      ? 0.5
      : 0

/** Who wants or has something tells what it is like: "a room near the station", "a menu with more fish". */
const choosing = /^(have|want|need|buy|like|be|find|offer|rent|recommend|know|look|sell|prefer|drink|order|love|hate)$/
/**
 * A true result forbids nothing: the caller adds 0.6 to the cost, and only for the first adjunct
 * behind the verb, so a reading in which the noun itself takes the phrase can win.
 */
export function isOfObject(
  { verb }: Group,
  slots: ReadonlyMap<string, Filled>,
  { preposition = '', thing }: Adjunct,
): boolean {
  // The object in O goes before the one in X. With X alone, the test below answers before the verb
  // or the certainty of the object is looked at.
  const object = (slots.get('O') ?? slots.get('X'))?.thing
  // "different from the photo on your website"
  if (
    thing &&
    !/^اینجا$/.test(thing.fa) &&
    slots.has('X') &&
    !slots.has('O') &&
    /^(in|on|from|at|with|near)$/.test(preposition)
  )
    return true
  // An object that is already certain, or a pronoun with a person, needs no phrase to tell which
  // one is meant.
  if (!object || !thing || object.isCertain || object.person !== undefined || !choosing.test(verb)) return false
  // "have" is left out for "in" and "on", so "have a party in the garden" keeps its place with the
  // verb. "with" and a person is company, not a feature of the object.
  return (
    /^(near|next to|between)$/.test(preposition) ||
    (verb !== 'have' && /^(in|on)$/.test(preposition)) ||
    (/^with(out)?$/.test(preposition) && !isOneOf(thing, ['person']))
  )
}

/** What follows them with "to" is no purpose of theirs. */
export const goingOn =
  /^(remember|forget|like|want|try|seem|appear|happen|tend|offer|ask|tell|expect|agree|refuse|fail|manage|afford|prepare|deserve|hesitate|love|hate|start|begin|continue|choose|decide|promise|plan|hope|learn|allow|advise|let|prefer|know|pretend|convince|persuade|surprise|please|disappoint|shock|relieve|embarrass|scare)$/

interface FoundAdjunct {
  adjunct: Adjunct
  next: number
  /**
   * Lower is likelier, and it may be negative, as for a closing "too".
   */
  cost: number
}

const prepositions =
  /^(in|at|on|to|from|with|for|about|by|near|under|behind|inside|into|between|during|since|without|through|around|over|via|as|than|before|after|until|except|against|towards|across|along|above|below|opposite|outside|past|despite|throughout|of)$/
/**
 * Entries must have two to five words, since the lookup in adjunctsAt joins only that many tokens.
 */
const longer = new Set(
  'next to,in front of,because of,instead of,according to,out of,along with,in case of,close to,in the middle of,at the end of,at the beginning of,on the way to,on the other side of,on top of,at the top of,at the bottom of,at the back of,together with'.split(
    ',',
  ),
)

/** Verbs behind which "to" tells where to, or to whom. */
const towards = new Set(
  `${directed.to}, be, look, sound, seem, ship, drop, leave, follow, lead, charge, drag, pull, push, forward, wear, point, happen, matter, apply`
    .split(', ')
    .map((verb) => verb.split(' ')[0]!),
)

/**
 * The index must lie within the tokens. The subject is handed to inner clauses as their unspoken
 * doer, and the gap is a noun named earlier that a bare preposition may still take.
 */
export function adjunctsAt(
  tokens: readonly Token[],
  at: number,
  verb: string,
  subject: Noun | undefined,
  gap: Noun | undefined,
): FoundAdjunct[] {
  const found: FoundAdjunct[] = []
  const word = tokens[at]!.plain
  // "right in front of the house"
  if (/^(right|just|directly)$/.test(word) && prepositions.test(tokens[at + 1]?.plain ?? ''))
    return adjunctsAt(tokens, at + 1, verb, subject, gap)
  const times = timesAt(tokens, at)
  for (const { text, next } of times) {
    found.push({ adjunct: { kind: 'time', text }, next, cost: 0.02 })
    // "I can work at night too"
    if (tokens[next]?.plain === 'too' && next + 1 === tokens.length)
      found.push({ adjunct: { kind: 'time', text: `${text} هم` }, next: next + 1, cost: -0.1 })
  }
  // "30 minutes before boarding"
  const span = spanAt(tokens, at)
  // The part from "before" or "after" on is read by a second call, and the length of time is put
  // into its text. Readings without a preposition are dropped, as they have nothing to measure
  // from.
  if (span && /^(before|after)$/.test(tokens[span.next]?.plain ?? ''))
    for (const { adjunct, next, cost } of adjunctsAt(tokens, span.next, verb, subject, undefined))
      if (adjunct.preposition) found.push({ adjunct: { ...adjunct, text: span.text }, next, cost })
  if (word === ',' && tokens[at + 1]?.plain === 'please' && at + 2 === tokens.length)
    found.push({ adjunct: { kind: 'polite', text: 'لطفاً' }, next: at + 2, cost: 0 })
  if (word === 'please') found.push({ adjunct: { kind: 'polite', text: 'لطفاً' }, next: at + 1, cost: 0 })
  // "very fast", "yourself"
  const isLittle = word === 'a' && tokens[at + 1]?.plain === 'little'
  const very = isLittle ? 'کمی' : veryWords[word]
  const much = very ? phraseAt(tokens, isLittle ? at + 2 : at + 1, manners) : undefined
  if (much) found.push({ adjunct: { kind: 'manner', text: `${very} ${much.pair.fa}` }, next: much.next, cost: 0.1 })
  // "It hurts only at night"
  const only = word === 'only' ? timesAt(tokens, at + 1)[0] : undefined
  if (only) found.push({ adjunct: { kind: 'time', text: `فقط ${only.text}` }, next: only.next, cost: 0 })
  // "only when it rains"
  if (word === 'only' && /^(when|if)$/.test(tokens[at + 1]?.plain ?? '')) return found
  // "even in cold weather"
  // "We live too far away" is no "also".
  const isToo = word === 'too' && at + 1 < tokens.length && !/^(,|and|but|when|if|because)$/.test(tokens[at + 1]!.plain)
  // words.early is tried only when manners has no match.
  const how =
    word === 'even' || isToo ? undefined : (phraseAt(tokens, at, manners) ?? phraseAt(tokens, at, words.early))
  // "Can I come next week instead?"
  if (word === 'instead' && tokens[at + 1]?.plain !== 'of')
    return [...found, { adjunct: { kind: 'manner', text: 'به‌جایش', isFirst: true }, next: at + 1, cost: 0 }]
  // "on the way to the airport"
  if (how && !(how.pair.fa === 'سر راه' && tokens[how.next]?.plain === 'to'))
    found.push({ adjunct: { kind: 'manner', text: how.pair.fa }, next: how.next, cost: how.next > at + 2 ? 0 : 0.1 })
  // There is no return here, so "to" is also tried as a place below. The caller drops this purpose
  // behind verbs in goingOn.
  if (word === 'to')
    for (const clause of later.clausesAt(tokens, at + 1, { want: 'base', subject, isHidden: true }))
      found.push({ adjunct: { kind: 'purpose', clause }, next: clause.next, cost: clause.cost + 0.3 })
  // The longest match wins, so "at the end of" is not read as "at" with a noun.
  const long = [5, 4, 3, 2].find((count) =>
    longer.has(
      tokens
        .slice(at, at + count)
        .map(({ plain }) => plain)
        .join(' '),
    ),
  )
  if (!long && !prepositions.test(word)) return found
  const preposition = tokens
    .slice(at, at + (long ?? 1))
    .map(({ plain }) => plain)
    .join(' ')
  const next = at + (long ?? 1)
  // The preposition stays on the adjunct, because the caller takes a purpose without one for a
  // "to" clause and filters it more strictly.
  if (/^(by|without|before|after|for|during|instead of)$/.test(preposition))
    for (const clause of later.clausesAt(tokens, next, { want: 'ing', subject, isHidden: true }))
      found.push({ adjunct: { kind: 'purpose', preposition, clause }, next: clause.next, cost: clause.cost + 0.3 })
  if (gap && preposition !== 'of') found.push({ adjunct: { kind: 'place', preposition, thing: gap }, next, cost: 0.2 })
  if (preposition === 'of') return found
  for (const { noun, next: end, cost } of nounsAt(tokens, next)) {
    // Not everything goes to somewhere: "The tour includes a visit to the museum".
    const isAstray = preposition === 'to' && !towards.has(verb)
    // "at 9 instead of 8"
    if (preposition === 'instead of' && /^[۰-۹]/.test(noun.fa)) continue
    // "easy to use" is for no use.
    const isVerb = preposition === 'to' && end === next + 1 && !noun.isKept && verbAs(tokens[next]!.plain, 'base')
    // A single word that is also a base verb is left to the purpose reading, except "work", which
    // can be a place to go to.
    if (isVerb && tokens[next]!.plain !== 'work') continue
    // "in the cupboard above the sink"
    const isThere = /^(نزدیک|کنار|بالای|زیر|پشت|روبه‌روی) /.test(noun.label?.fa ?? '')
    // On top of the noun's own cost, "to the museum" adds 0.3 behind "follow", but 0.3 + 0.9 = 1.2
    // behind a verb outside towards. If a time was also read here, 0.5 replaces 0.3, which favours
    // the time at 0.02.
    found.push({
      adjunct: { kind: 'place', preposition, thing: noun },
      next: end,
      cost: cost + (times.length > 0 ? 0.5 : 0.3) + (isAstray ? 0.9 : 0) - (isThere ? 0.4 : 0),
    })
  }
  return found
}
