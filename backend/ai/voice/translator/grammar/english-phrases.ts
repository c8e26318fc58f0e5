import { ages, periods, somebody, titles, veryWords } from '../words/english-sentences.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { readWords } from '../words/read-words.ts'
import { determiners } from '../words/small-words.ts'
import { amountAt, countAt } from './amounts.ts'
import { isOfKind } from './company.ts'
import { people, streets } from './english-things.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf, englishNameOf, englishNounOf } from './english-words.ts'
import type { Found, Pair, Thing } from './meaning.ts'
import { isClause, isMark, isNumber, isSign, type Token, toPersianSigns } from './tokens.ts'
import type { Person } from './verb-form.ts'

const determinerWords = readWords(determiners + onlyEnglish.determiners, 'en')
const persons: Record<string, Person> = {
  i: 0,
  me: 0,
  he: 2,
  she: 2,
  him: 2,
  it: 2,
  we: 3,
  us: 3,
  you: 4,
  they: 5,
  them: 5,
}
export const subjectPronouns = /^(i|he|she|it|we|you|they)$/
export const objectPronouns = /^(me|him|her|it|us|you|them)$/
const owners: Record<string, Person> = { my: 0, your: 4, his: 2, her: 2, its: 2, our: 3, their: 5 }

/** Of those spoken about English says whether it is he, she or it. */
const person = (index: Person, word: string): Thing => ({
  fa: /^its?$/.test(word) ? 'it' : '',
  en: index === 2 || index === 5 ? word : '',
  person: index,
  qualities: [],
  isCertain: true,
})
const kept = (fa: string): Thing => ({ fa, en: fa, isKept: true, qualities: [], isCertain: true })
const other: Pair = { fa: 'دیگر', en: 'other' }

/** A noun with all that belongs to it, the longest reading first. */
export function englishThingsAt(tokens: readonly Token[], at: number): Found[] {
  const token = tokens[at]
  if (!token || (isSign(token) && !/^[$€£]$/.test(token.plain))) return []
  const { plain } = token
  const next = tokens[at + 1]
  if (persons[plain] !== undefined && plain !== 'her') return [{ thing: person(persons[plain], plain), next: at + 1 }]
  const owned = [at, at + 1, at + 2, at + 3].find((place) => /'s?$/.test(tokens[place]?.plain ?? ''))
  const isOneWord = owned !== undefined && englishNounOf(`${tokens[owned]!.plain} ${tokens[owned + 1]?.plain}`)
  if (owned !== undefined && !isOneWord) {
    // "Mr. Rezaei's order"
    const last = tokens[owned]!
    const bare = { plain: last.plain.replace(/'s$/, '').replace(/'$/, ''), written: last.written.replace(/'s?$/, '') }
    const row = [...tokens.slice(at, owned), bare]
    const owner = englishThingsAt(row, 0).find(({ next }) => next === row.length)?.thing
    // "tomorrow's flight", but "a ticket for tomorrow's flight"
    const day =
      owned > at ? undefined : { today: 'امروز', tomorrow: 'فردا', yesterday: 'دیروز', tonight: 'امشب' }[bare.plain]
    if (owner ?? day) return nounsAt(tokens, owned + 1, { owner: owner ?? kept(day!), isCertain: true })
  }
  if (titles[plain] && next) {
    const from = next.plain === '.' ? at + 2 : at + 1
    const name = tokens[from]
    if (name && /^\p{Lu}/u.test(name.written)) {
      return [{ thing: kept(`${titles[plain]} ${englishNameOf(name.plain)?.fa ?? name.written}`), next: from + 1 }]
    }
  }
  const amount = amountAt(tokens, at, 'en')
  const worth = amount && tokens[amount.next] && englishNounOf(tokens[amount.next]!.plain)
  if (amount && !worth) {
    const per = /^(per|a|an)$/.test(tokens[amount.next]?.plain ?? '')
      ? periods[tokens[amount.next + 1]?.plain ?? '']
      : undefined
    return [
      { thing: kept(per ? `${per} ${amount.pair.fa}` : amount.pair.fa), next: per ? amount.next + 2 : amount.next },
    ]
  }
  // "the other one"
  if (plain === 'the' && next?.plain === 'other' && tokens[at + 2]?.plain === 'one')
    return [{ thing: kept('آن یکی'), next: at + 3 }]
  // "something cold"
  const kind = /^(some|any)thing$/.test(plain) ? englishAdjectiveOf(next?.plain ?? '') : undefined
  if (kind) return [{ thing: { fa: 'چیز', en: 'thing', qualities: [kind], isAny: true }, next: at + 2 }]
  const two = next && somebody[`${plain} ${next.plain}`]
  const one = two ?? somebody[plain]

  const start: Partial<Thing> = {}
  let from = at
  if (plain === 'the') {
    start.isCertain = true
    from += 1
    // "the whole house"
    if (/^(whole|entire)$/.test(next?.plain ?? '')) {
      start.before = { fa: 'کل', en: 'all' }
      from += 1
    }
  } else if (owners[plain] !== undefined) {
    start.owner = person(owners[plain]!, plain)
    start.isCertain = true
    if (next?.plain === 'whole') start.before = { fa: 'کل', en: 'all' }
    from += /^(own|whole)$/.test(next?.plain ?? '') ? 2 : 1
  } else {
    for (const count of [3, 2, 1]) {
      const pair = determinerWords.get(
        tokens
          .slice(at, at + count)
          .map((word) => word.plain)
          .join(' '),
      )
      if (!pair || (count > 1 && tokens.length < at + count)) continue
      from += count
      if (pair.fa === 'یک') start.isOne = true
      else if (pair.en === 'any') start.isAny = true
      else start.before = pair
      start.isCertain = /^(این|آن|همه|همان|هر)/.test(pair.fa)
      if (!/^همه|از$/.test(pair.fa)) break
      const owner = owners[tokens[from]?.plain ?? '']
      if (owner !== undefined) start.owner = person(owner, tokens[from]!.plain)
      if (owner !== undefined || tokens[from]?.plain === 'the') from += 1
      break
    }
  }
  // "a 10% discount"
  const share = amountAt(tokens, from, 'en')
  if (share && !share.isMoney && from > at) {
    const quality = { en: '', fa: `${share.pair.fa}ی` }
    return nounsAt(tokens, share.next, { ...start, qualities: [quality] })
  }
  const count = countAt(tokens, from, 'en')
  if (count && !/[-/]/.test(tokens[from]!.plain)) {
    start.count = count.pair
    from = count.next
  }
  const found = nounsAt(tokens, from, { qualities: [], ...start })
  if (found.length === 0 && one)
    found.push({
      thing: { ...kept(one), en: plain === 'anything' ? plain : one, isCertain: one !== 'چیزی' },
      next: at + (two ? 2 : 1),
    })
  if (found.length === 0 && count && from > at && !start.isOne && !start.before)
    found.push({ thing: kept(count.pair.fa === 'یک' ? 'یکی' : count.pair.fa), next: count.next })
  return found
}

/** "second-hand phone", "order number", "the price of the ticket" */
function nounsAt(tokens: readonly Token[], at: number, start: Partial<Thing>): Found[] {
  const token = tokens[at]
  if (!token) return []
  // "the flavor you like best": what is asked about has its own qualities with it.
  if (isClause(token) && start.qualities?.length) return []
  const head = isClause(token) ? englishNounOf(token.written) : undefined
  if (isMark(token))
    return behind(tokens, at + 1, {
      ...start,
      ...kept(token.plain),
      en: head?.en ?? token.written,
      isPlural: head?.isPlural || head?.en === 'people',
      qualities: start.qualities ?? [],
      owner: start.owner,
    } as Thing)
  const found: Found[] = []
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    const word = row.map(({ plain }) => plain).join(' ')
    if (row.length < count) continue
    const ordinal =
      /^(first|second|third|last|light|right|sweet|cold|back|main|mobile)$/.test(word) && englishAdjectiveOf(word)
    const counted = ordinal
      ? nounsAt(tokens, at + 1, { ...start, qualities: [...(start.qualities ?? []), ordinal] })
      : []
    if (counted.length > 0) return counted
    const noun = englishNounOf(
      word,
      start.count !== undefined || /^(چند|تعداد زیادی|خیلی|هر دو)$/.test(start.before?.fa ?? '') || start.isAny,
    )
    // "She will be five next week"
    const isOneSpan = noun && /^(day|week|month|year)$/.test(word) && start.count && !/^(1|one)$/.test(start.count.en)
    if (isOneSpan && start.qualities?.length) continue
    // "last week" is a time, and nothing that somebody buys.
    if (
      noun &&
      /^(day|week|month|year|night|morning|evening)$/.test(noun.en) &&
      start.qualities?.length &&
      !start.isCertain &&
      !start.count &&
      !start.isOne &&
      !start.before &&
      !start.owner
    )
      continue
    if (noun) {
      const qualities = (start.qualities ?? []).map((quality) => beside(quality, noun))
      const thing = { ...start, ...noun, isPlural: noun.isPlural && !start.isAny, qualities } as Thing
      // "shoe size": the last noun is what it is about.
      const second = tokens[at + 1]
      // "The doctor orders rest"
      const isDeed =
        (start.isCertain || start.owner) &&
        (second?.plain === 'plans' || englishFormOf(second?.plain ?? '')?.form === 's') &&
        englishFormOf(tokens[at + 2]?.plain ?? '')?.form === 'base'
      const isPair = count === 1 && !noun.isPlural && !start.count && !isDeed && second && englishNounOf(second.plain)
      const { owner, ...others } = start
      const later = isPair ? nounsAt(tokens, at + 1, { ...others, qualities: [] }) : []
      for (const { thing: head, next } of later) {
        if (head.isKept || head.owner) continue
        // "the nearest bus stop" is near, and no bus.
        const qualities = [...(start.qualities ?? []), ...head.qualities]
        found.push({ thing: { ...head, qualities, owner: { ...noun, qualities: [], owner, isAdjunct: true } }, next })
      }
      found.push(...behind(tokens, at + count, thing))
      return found
    }
    const very = count > 1 ? veryWords[token.plain] : undefined
    const adjective =
      (/^(an)?other$/.test(word) ? other : undefined) ??
      (very
        ? englishAdjectiveOf(
            row
              .slice(1)
              .map(({ plain }) => plain)
              .join(' '),
          )
        : englishAdjectiveOf(word))
    if (adjective) {
      // "the more expensive one"
      const isOne = tokens[at + count]?.plain === 'one' && (start.isCertain || start.isOne)
      const model = start.isOne ? { fa: 'یکی', en: 'one', isOne: false } : { fa: 'مدل', en: 'model' }
      if (isOne && (start.qualities ?? []).length === 0)
        return [{ thing: { ...start, qualities: [adjective], ...model }, next: at + count + 1 }]
      // "a cool, dry place"
      const second = /^(,|and)$/.test(tokens[at + count]?.plain ?? '')
        ? englishAdjectiveOf(tokens[at + count + 1]?.plain ?? '')
        : undefined
      const both = second ? [{ ...second, very: 'و' }] : []
      const qualities = [...(start.qualities ?? []), { ...adjective, very: second ? undefined : very }, ...both]
      const later = nounsAt(tokens, at + count + (second ? 2 : 0), { ...start, qualities })
      if (later.length > 0) return later
    }
  }
  // A word that was left as it was the first time.
  if (/\p{Script=Arabic}/u.test(token.plain))
    return behind(tokens, at + 1, { ...kept(token.written), ...start, qualities: [] } as Thing)
  const name = englishNameOf(token.plain)
  // "Azadi Street"
  const street = name && streets.test(tokens[at + 1]?.plain ?? '') ? englishNounOf(tokens[at + 1]!.plain) : undefined
  if (street) return behind(tokens, at + 2, { ...street, owner: kept(name!.fa), qualities: [], isCertain: true })
  if (name && !start.count) return [{ thing: kept(name.fa), next: at + 1 }]
  return []
}

/** A "full" address is complete, an "old" man no old thing, an "older" brother the elder one. */
function beside(quality: Pair, { en }: Pair): Pair {
  if (quality.fa === 'پر' && !/^(glass|cup|box|bag|bottle)$/.test(en)) return { ...quality, fa: 'کامل' }
  const isOld =
    /^(couple|man|woman|lady|gentleman|person|people|father|mother|parents|grandfather|grandmother|aunt|uncle)$/.test(
      en,
    ) || quality.fa !== 'قدیمی'
  return (people.test(en) || en === 'people') && isOld ? { ...quality, fa: ages[quality.fa] ?? quality.fa } : quality
}

const joints: Record<string, string> = { and: 'و', or: 'یا', ',': '،' }

/** Behind "and" they tell what else somebody does, though they may be nouns. */
const deeds =
  /^(talk|walk|work|sleep|rest|call|help|dance|play|study|travel|cook|swim|run|laugh|chat|drink|read|shop|wait|visit|answer|relax|clean|wash|try|stay|return|check|start|stop|leave|change)$/

/** "The deadline for the scholarship" is its deadline. */
const forWhat =
  /^(deadline|fee|price|cost|application|request|date|reason|ticket|invoice|receipt|registration|key|recipe)$/

function behind(tokens: readonly Token[], at: number, thing: Thing): Found[] {
  const token = tokens[at]
  const found: Found[] = [{ thing, next: at }]
  if (!token) return found
  // "children under six"
  const age = token.plain === 'under' && people.test(thing.en) ? countAt(tokens, at + 1, 'en') : undefined
  if (age && !thing.label) {
    const next =
      tokens[age.next]?.plain === 'years' ? age.next + (tokens[age.next + 1]?.plain === 'old' ? 2 : 1) : age.next
    return [{ thing: { ...thing, label: { en: '', fa: `زیر ${age.pair.fa} سال` } }, next }]
  }
  const isFor =
    token.plain === 'for' &&
    forWhat.test(thing.en) &&
    !thing.isOne &&
    !/^(my|me|you|him|her|us|them|your|our)$/.test(tokens[at + 1]?.plain ?? '')
  // "the key to the office", but "give the key to my brother"
  const isTo =
    token.plain === 'to' &&
    !(thing.isOne && /^(door|road|way)$/.test(thing.en)) &&
    !(thing.isCertain && thing.en === 'taxi') &&
    // "I take the bus to school"
    !/^(take|takes|took|taking)$/.test(tokens[at - 3]?.plain ?? '') &&
    /^(key|road|door|way|ticket|flight|train|bus|trip|shuttle|taxi|ferry)$/.test(thing.en)
  // "the best restaurant in the city"
  const isMost = token.plain === 'in' && thing.qualities.some((quality) => 'isMost' in quality && quality.isMost)
  const isOf = token.plain === 'of' || isFor || isTo || isMost
  if (isOf && !thing.isKept && !thing.owner) {
    for (const { thing: owner, next } of englishThingsAt(tokens, at + 1).filter(
      ({ thing }) => !isTo || (isOfKind(thing.en, 'place') && !people.test(thing.en)) || thing.isKept,
    ))
      found.unshift({ thing: { ...thing, owner, isCertain: !thing.isOne && !thing.count }, next })
  } else if (
    (isNumber(token) ||
      (isMark(token) && !isClause(token)) ||
      (thing.en === 'size' && /^(x*[sl]|m)$/.test(token.plain))) &&
    !thing.label &&
    !thing.isPlural &&
    !/^[$€£%]$/.test(tokens[at + 1]?.plain ?? '') &&
    !amountAt(tokens, at, 'en')
  ) {
    const label: Pair = { fa: toPersianSigns(isNumber(token) ? token.plain : token.written), en: token.plain }
    const named = thing.en === 'order number' ? { ...thing, fa: 'سفارش' } : thing
    found.unshift(...behind(tokens, at + 1, { ...named, label }))
  } else if (joints[token.plain]) {
    const joint = { fa: joints[token.plain]!, en: token.plain }
    // "We drink tea and talk"
    if (token.plain !== ',' && deeds.test(tokens[at + 1]?.plain ?? '') && !englishNounOf(tokens[at + 2]?.plain ?? ''))
      return found
    // "My brother is a doctor and lives in Germany"
    const isDoing = englishFormOf(tokens[at + 1]?.plain ?? '')?.form === 's' && !thing.isPlural && people.test(thing.en)
    if (isDoing && /^(in|at|with|for|on|near)$/.test(tokens[at + 2]?.plain ?? '')) return found
    for (const { thing: other, next } of englishThingsAt(tokens, at + 1)) {
      if (other.person === undefined && (token.plain !== ',' || other.also))
        found.unshift({ thing: { ...thing, also: { joint, thing: other } }, next })
    }
  }
  return found.sort((a, b) => b.next - a.next)
}
