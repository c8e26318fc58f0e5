/*
 * Collects the readings of a thing that may begin at a token, each with its Persian wording, the
 * index behind it and a cost. Clauses, fixed words and moments are tried first, then the things of
 * the phrase reader, and each of those is offered to helpers that lengthen it from where it ended.
 * Clauses are read and put into words through `later`, which may ask for nouns in the same tokens
 * again. The shared `read` map answers such repeated requests and keeps them from running in
 * circles.
 */
import { thingInSense } from '../grammar/company.ts'
import { englishThingsAt } from '../grammar/english-phrases.ts'
import { isSomebody } from '../grammar/english-things.ts'
import { englishNounOf } from '../grammar/english-words.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import type { Token } from '../grammar/tokens.ts'
import { monthIn, timeAt } from '../phrases/when.ts'
import { isOneOf, verbAs } from './frames.ts'
import { inMeasure } from './measured-nouns.ts'
import type { Noun } from './parts.ts'
import { you } from './parts.ts'
import { type FoundNoun, isHead, placedAt } from './placed-nouns.ts'
import { later } from './recursion.ts'

/**
 * Keyed by the array itself and not by its words: an equal copy is read afresh, and tokens changed
 * after the first reading would still get the old answers.
 */
const read = new WeakMap<readonly Token[], Map<number, FoundNoun[]>>()

/** Everything that may be a thing from here on, the longest first. */
export function nounsAt(tokens: readonly Token[], at: number): FoundNoun[] {
  const known = read.get(tokens) ?? new Map<number, FoundNoun[]>()
  read.set(tokens, known)
  const before = known.get(at)
  // An empty list counts as known, too. Callers share the stored array, and a request from within
  // gets it as far as it is filled.
  if (before || !tokens[at]) return before ?? []
  const found: FoundNoun[] = []
  // A relative clause within itself finds nothing here yet.
  known.set(at, found)
  // "what happened": «آنچه اتفاق افتاد»
  if (tokens[at]!.plain === 'what') {
    const what: Noun = { fa: 'آن', en: 'thing', qualities: [] }
    // The first reading has "what" as the subject, as in "what happened", the second as something
    // the clause lacks, as in "what you said".
    for (const clause of [
      ...later.clausesAt(tokens, at + 1, { want: 'finite', subject: what, isHidden: true }),
      ...later.clausesAt(tokens, at + 1, { want: 'finite', gap: what }),
    ]) {
      const text = later.say(clause, { isRelative: true })
      if (text)
        found.push({
          noun: { fa: `آنچه ${text}`, en: 'thing', isKept: true, isCertain: true, qualities: [] },
          next: clause.next,
          cost: clause.cost + 0.3,
        })
    }
  }
  // "Smoking is forbidden"
  if (verbAs(tokens[at]!.plain, 'ing'))
    for (const clause of later.clausesAt(tokens, at, { want: 'ing', subject: you, isHidden: true })) {
      const text = later.doing(clause)
      if (text)
        found.push({
          // "Speaking is easy": «صحبت کردن»
          noun: {
            fa: text.replace(/^(صحبت|گریه|کار|زندگی)$/, '$1 کردن'),
            en: 'thing',
            isKept: true,
            isCertain: true,
            qualities: [],
          },
          next: clause.next,
          cost: clause.cost + 0.5,
        })
    }
  const one =
    /^(this|that)$/.test(tokens[at]!.plain) && tokens[at + 1]?.plain === 'one'
      ? tokens[at]!.plain === 'this'
        ? 'این یکی'
        : 'آن یکی'
      : undefined
  if (one)
    found.push({ noun: { fa: one, en: 'thing', isKept: true, isCertain: true, qualities: [] }, next: at + 2, cost: 0 })
  // "the one who helped me"
  const isOne = tokens[at]!.plain === 'the' && tokens[at + 1]?.plain === 'one' && tokens[at + 2]?.plain === 'who'
  // The clause starts at "who", two tokens on. Without one that can be said, "the one" adds
  // nothing here. «کسی» is among the fixed wordings that isHead still lets through.
  if (isOne)
    found.push(
      ...relativesAt(tokens, { fa: 'کسی', en: 'person', isKept: true, isCertain: true, qualities: [] }, at + 2),
    )
  // The furthest end as an index, not a count of tokens. It includes readings that the loop below
  // skips, so those still make the shorter ones dearer.
  const longest = Math.max(0, ...englishThingsAt(tokens, at).map(({ next }) => next))
  // "until tomorrow", "to Monday"
  const there = { here: 'اینجا', there: 'آنجا' }[tokens[at]!.plain]
  if (there)
    found.push({
      noun: { fa: there, en: 'place', isKept: true, isCertain: true, qualities: [] },
      next: at + 1,
      cost: 0.5,
    })
  const month = monthIn('en')(tokens.slice(at, at + 1))
  // A month's name by itself counts only where timeAt finds no moment.
  const moment = timeAt(tokens, at, 'en', 'moment') ?? (month ? { text: month, next: at + 1 } : undefined)
  if (moment)
    found.push({
      noun: { fa: moment.text, en: 'time', isKept: true, isCertain: true, qualities: [] },
      next: moment.next,
      cost: 0.3,
    })
  // Within this loop `read` is the thing at hand and hides the map of the same name.
  for (const { thing: read, next } of englishThingsAt(tokens, at)) {
    // The first word alone decides, so a longer thing that begins with one of these is dropped as
    // well.
    if (/^(right|left|past|back|well|please)$/.test(tokens[at]!.plain)) continue
    // "That sounds good"
    if (/^(this|that)$/.test(tokens[at]!.plain) && read.isPlural && next === at + 2) continue
    // "an alarm for seven o'clock" rings at a moment.
    if (tokens[next - 1]!.plain === "o'clock") continue
    // "one tablet in the morning and one at night"
    if (read.also?.thing.fa === 'یکی') continue
    // A pronoun that stands for things skips inMeasure. Only tokens of this same array, before
    // this place, can tell what it stands for.
    const thing =
      /^(they|them)$/.test(read.en) && areThings(tokens.slice(0, at)) ? { ...read, isThings: true } : inMeasure(read)
    // "He wants to sell his house and move"
    const last = tokens[next - 1]!.plain
    // The last word, right behind "and" or "or", may be a verb rather than a second thing, unless
    // an article or the like marks it as a noun.
    const isDeed =
      read.also &&
      !read.also.thing.isCertain &&
      !read.also.thing.isOne &&
      /^(and|or)$/.test(tokens[next - 2]?.plain ?? '') &&
      verbAs(last, 'base')
    // Each token short of the furthest end costs 0.15. If "his house and move" reaches furthest,
    // it costs 0.9 as a possible deed, while "his house", two tokens shorter, costs 0.3 and comes
    // out cheaper.
    const cost = (longest - next) * 0.15 + (isDeed ? 0.9 : 0)
    found.push({ noun: thing, next, cost })
    if (read.person === 4) found.push(...youAndAt(tokens, next))
    // This helper and those below start from the plain thing, not from each other's finds, and the
    // cost of the plain reading is added to theirs.
    found.push(...relativesAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
    found.push(...placedAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
    found.push(...aimedAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
    found.push(...togetherAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
  }
  return found
}

/** Whether several things were named, and nobody beside them: "Your glasses are ready, you can pick them up." */
function areThings(before: readonly Token[]): boolean {
  const named = before.flatMap(({ plain }) => englishNounOf(plain) ?? [])
  // Words that aren't nouns have dropped out, and with no noun left the answer is no. The ending
  // lets "glasses" count as several but not "glass". A single person named anywhere before is
  // enough to refuse.
  return (
    named.some(({ isPlural, en }) => isPlural || /[^s]s$/.test(en)) &&
    !named.some(({ en }) => isSomebody(en) || en === 'people')
  )
}

/** "the best time to go", "a way to pay" */
function aimedAt(tokens: readonly Token[], noun: Noun, at: number): FoundNoun[] {
  const isOpen = /(^| )(time|way|place|chance|opportunity|reason|permission|thing|option|day)$/.test(noun.en)
  // "Bring something to drink"
  const isSome = /^(چیزی|هیچ‌چیز)$/.test(noun.fa)
  if (tokens[at]?.plain !== 'to' || !(isSome || (isOpen && !noun.isKept)) || noun.label) return []
  // Half of the clause's cost counts. With a clause of 0.2, "something to drink" comes to 0.1 -
  // 0.2 = -0.1 and beats the bare "something" at 0, while "a way to pay" comes to 0.2.
  return later.clausesAt(tokens, at + 1, { want: 'base', subject: you, isHidden: true }).flatMap((clause) => {
    const text = later.doing(clause)
    return text
      ? [
          {
            noun: isSome
              ? { ...noun, fa: `${noun.fa} برای ${text}` }
              : { ...noun, label: { en: '', fa: `برای ${text}` } },
            next: clause.next,
            cost: clause.cost * 0.5 + (isSome ? -0.2 : 0.1),
          },
        ]
      : []
  })
}

/** "you and Samira", "you and your family" */
function youAndAt(tokens: readonly Token[], at: number): FoundNoun[] {
  if (tokens[at]?.plain !== 'and') return []
  return englishThingsAt(tokens, at + 1).flatMap(({ thing, next }) => {
    const other = thing.person === undefined && isOneOf(thing, ['person']) ? thingInSense(thing, 'en') : undefined
    const fa = other && `شما و ${persianThing(other, { isShort: true })}`
    // The person taken over from `you` is cleared, so that the whole phrase stands as a fixed
    // noun, and `whose` remembers that it means "you".
    return fa
      ? [{ noun: { ...you, fa, en: 'person', person: undefined, isKept: true, whose: 4 as const }, next, cost: 0 }]
      : []
  })
}

/** "my sister and I" */
function togetherAt(tokens: readonly Token[], noun: Noun, at: number): FoundNoun[] {
  const who = { i: 'من', me: 'من', you: 'شما' }[tokens[at + 1]?.plain ?? '']
  const isLast = !verbAs(tokens[at + 2]?.plain, 'past') || tokens[at + 1]?.plain === 'i'
  if (tokens[at]?.plain !== 'and' || !who || !isLast || noun.person !== undefined || !isOneOf(noun, ['person']))
    return []
  const inside = thingInSense(noun, 'en')
  if (!inside) return []
  // The pronoun goes first, though English has it last.
  const fa = `${who} و ${persianThing(inside, { isShort: true })}`
  return [
    {
      noun: {
        fa,
        en: 'person',
        isKept: true,
        isCertain: true,
        qualities: [],
        isPlural: true,
        whose: who === 'من' ? 3 : 4,
      },
      next: at + 2,
      cost: 0,
    },
  ]
}

/** "the book I bought", "a man who works here" */
function relativesAt(tokens: readonly Token[], noun: Noun, at: number): FoundNoun[] {
  const word = tokens[at]?.plain ?? ''
  if (!isHead(noun)) return []
  const isWho = /^(who|which|that)$/.test(word)
  const isWhere = word === 'where' && isOneOf(noun, ['place'])
  const isWhen = word === 'when' && /^(day|time|year|night|moment|week|summer)$/.test(noun.en)
  // Without a linking word, a clause is tried only behind these words, so "the book Samira bought"
  // gets none here.
  const isBare = /^(i|you|he|she|we|they|my|your|his|our|their|the)$/.test(word)
  // "the day we met"
  const isThen = isWhen || (isBare && /^(day|night|moment)$/.test(noun.en))
  if (!isWho && !isWhere && !isWhen && !isBare) return []
  // Inside the clause the noun stands without its owner, label and the like. The result is built
  // from the full noun, so they aren't lost.
  const gap: Noun = {
    ...noun,
    person: undefined,
    owner: undefined,
    label: undefined,
    also: undefined,
    more: undefined,
    before: undefined,
  }
  // A bare clause begins with this very word, while "who", "where" and their kind are stepped
  // over.
  const start = isBare ? at : at + 1
  const clauses = [
    ...(isWho ? later.clausesAt(tokens, start, { want: 'finite', subject: gap, isHidden: true }) : []),
    ...(isWhere ? later.clausesAt(tokens, start, { want: 'finite', asked: 'در آن' }) : []),
    ...(isThen ? later.clausesAt(tokens, start, { want: 'finite' }) : []),
    ...(isWhere || isThen ? [] : later.clausesAt(tokens, start, { want: 'finite', gap })),
  ]
  // A clause that can't be told is dropped, but one that only fails as a wish stays. A clause of
  // 0.5 costs 0.3 + 0.3 = 0.6 behind "who" and 0.8 when bare.
  return clauses.flatMap((clause) => {
    const text = later.say(clause, { isRelative: true })
    const wished = later.say(clause, { isRelative: true, isWish: true })
    return text
      ? [
          {
            // "everybody who lives here": «همهٔ کسانی که»
            noun: {
              ...noun,
              // "everything you need"
              ...(noun.fa === 'همه‌چیز' ? { fa: 'هر چیزی' } : {}),
              ...(noun.en === 'people' && !noun.before && !noun.count && noun.qualities.length === 0
                ? { fa: 'کسانی', en: 'person', isKept: true, whose: 5 as const }
                : {}),
              ...(noun.fa === 'همه' ? { fa: 'همهٔ کسانی', en: 'person', whose: 5 as const } : {}),
              more: `که ${text}`,
              moreWished: wished && `که ${wished}`,
            },
            next: clause.next,
            cost: clause.cost * 0.6 + (isBare ? 0.5 : 0.3),
          },
        ]
      : []
  })
}
