import { dayIn } from '../phrases/when.ts'
import { ages, periods, somebody, titles, veryWords } from '../words/english-sentences.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { readWords } from '../words/read-words.ts'
import { determiners } from '../words/small-words.ts'
import { amountAt, countAt } from './amounts.ts'
import { isOfKind, thingInSense } from './company.ts'
import { behind, kept, somebodyCalled } from './english-behind.ts'
import { measuredAt, partOf, sides, weighedAt } from './english-parts.ts'
import { isMass, people, streets } from './english-things.ts'
import { englishFormOf } from './english-verbs.ts'
import { doneQualityOf, englishAdjectiveOf, englishNameOf, englishNounOf, isPersonName } from './english-words.ts'
import type { Found, Pair, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import { isClause, isMark, isNumber, isSign, type Token, toPersianSigns } from './tokens.ts'
import type { Person } from './verb-form.ts'

const determinerWords = readWords(determiners + onlyEnglish.determiners, 'en')
/** Only behind a title they are names for sure. */
const surnames: Record<string, string> = {
  brown: 'براون',
  green: 'گرین',
  white: 'وایت',
  black: 'بلک',
  king: 'کینگ',
  young: 'یانگ',
  hall: 'هال',
  baker: 'بیکر',
  cook: 'کوک',
  wood: 'وود',
}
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
const other: Pair = { fa: 'دیگر', en: 'other' }

/** A noun with all that belongs to it, the longest reading first. */
export function englishThingsAt(tokens: readonly Token[], at: number): Found[] {
  const token = tokens[at]
  if (!token || (isSign(token) && !/^[$€£]$/.test(token.plain))) return []
  const { plain } = token
  const next = tokens[at + 1]
  if (persons[plain] !== undefined && plain !== 'her') return [{ thing: person(persons[plain], plain), next: at + 1 }]
  // "I saw her two days ago"
  if (plain === 'her' && tokens[at + 3]?.plain === 'ago') return [{ thing: person(2, plain), next: at + 1 }]
  const owned = [at, at + 1, at + 2, at + 3].find((place) => /'s?$/.test(tokens[place]?.plain ?? ''))
  const isOneWord = owned !== undefined && englishNounOf(`${tokens[owned]!.plain} ${tokens[owned + 1]?.plain}`)
  if (owned !== undefined && !isOneWord) {
    // "Mr. Rezaei's order"
    const last = tokens[owned]!
    const bare = { plain: last.plain.replace(/'s$/, '').replace(/'$/, ''), written: last.written.replace(/'s?$/, '') }
    const all = [...tokens.slice(at, owned), bare].filter(({ plain }) => plain)
    // "a children's hospital" is one hospital.
    const isOne = /^an?$/.test(plain) && englishNounOf(bare.plain)?.isPlural
    const row = isOne ? all.slice(1) : all
    const owner = englishThingsAt(row, 0).find(({ next }) => next === row.length)?.thing
    // "tomorrow's flight", but "a ticket for tomorrow's flight"
    const day =
      owned > at ? undefined : { today: 'امروز', tomorrow: 'فردا', yesterday: 'دیروز', tonight: 'امشب' }[bare.plain]
    const weekday = owned === at ? dayIn('en')([bare]) : undefined
    if (owner ?? day ?? weekday)
      return nounsAt(tokens, owned + 1, { owner: owner ?? kept((day ?? weekday)!), isCertain: !isOne, isOne })
  }
  if (titles[plain] && next) {
    const from = next.plain === '.' ? at + 2 : at + 1
    const name = tokens[from]
    if (name && /^[\p{Lu}⟦]/u.test(name.written)) {
      return [
        {
          thing: kept(`${titles[plain]} ${surnames[name.plain] ?? englishNameOf(name.plain)?.fa ?? name.written}`),
          next: from + 1,
        },
      ]
    }
  }
  const amount = amountAt(tokens, at, 'en')
  const worth = amount && tokens[amount.next] && englishNounOf(tokens[amount.next]!.plain)
  const weighed = weighedAt(tokens, at, englishThingsAt)
  if (weighed.length > 0) return weighed.flatMap(({ thing, next }) => behind(tokens, next, thing, englishThingsAt))
  const part = partOf(tokens, at, amount, englishThingsAt)
  if (part.length > 0) return part
  if (amount && !worth) {
    const per = /^(per|a|an)$/.test(tokens[amount.next]?.plain ?? '')
      ? periods[tokens[amount.next + 1]?.plain ?? '']
      : undefined
    return [
      { thing: kept(per ? `${per} ${amount.pair.fa}` : amount.pair.fa), next: per ? amount.next + 2 : amount.next },
    ]
  }
  // "the back of the car"
  const side = plain === 'the' && tokens[at + 2]?.plain === 'of' ? sides[next?.plain ?? ''] : undefined
  if (side)
    return englishThingsAt(tokens, at + 3)
      .filter(({ thing }) => !people.test(thing.en))
      .map(({ thing, next }) => ({
        thing: {
          ...kept(`${side} ${persianThing(thingInSense(thing, 'en') ?? thing, { isShort: true })}`),
          en: 'place',
        },
        next,
      }))
  // "Pay the rest later"
  if (plain === 'the' && next?.plain === 'rest') {
    if (tokens[at + 2]?.plain !== 'of') return [{ thing: kept('بقیه'), next: at + 2 }]
    return englishThingsAt(tokens, at + 3).map(({ thing, next }) => ({
      thing: { ...kept(`بقیهٔ ${persianThing(thingInSense(thing, 'en') ?? thing, { isShort: true })}`), en: thing.en },
      next,
    }))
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
    // "the same street"
    if (next?.plain === 'same' && tokens[at + 2]?.plain !== 'as') {
      start.before = { fa: 'همان', en: 'the same' }
      from += 1
    }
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
      start.isCertain = /^(این|آن|همه|همان|هر|بیشتر)/.test(pair.fa)
      if (!/^همه|از$/.test(pair.fa)) break
      const owner = owners[tokens[from]?.plain ?? '']
      if (owner !== undefined) start.owner = person(owner, tokens[from]!.plain)
      if (owner !== undefined || tokens[from]?.plain === 'the') from += 1
      break
    }
  }
  // "a 10% discount"
  // "100% cotton"
  const share = amountAt(tokens, from, 'en')
  if (share && !share.isMoney) {
    const quality = { en: '', fa: from > at ? `${share.pair.fa}ی` : share.pair.fa }
    return nounsAt(tokens, share.next, { ...start, qualities: [quality] })
  }
  const measured = measuredAt(tokens, from, start, nounsAt)
  if (measured.length > 0) return measured
  const count = countAt(tokens, from, 'en')
  if (count && !/[-/]/.test(tokens[from]!.plain)) {
    start.count = count.pair
    from = count.next
  }
  const found = nounsAt(tokens, from, { qualities: [], ...start })
  if (found.length === 0 && one)
    found.push({
      thing: { ...kept(one), en: plain === 'anything' ? plain : one, isCertain: !/^(هیچ‌)?چیزی?$/.test(one) },
      next: at + (two ? 2 : 1),
    })
  // "Call her"
  if (found.length === 0 && plain === 'her') found.push({ thing: person(2, plain), next: at + 1 })
  // "Can you buy some?"
  if (found.length === 0 && plain === 'some') found.push({ thing: kept('کمی'), next: at + 1 })
  if (found.length === 0 && count && from > at && !start.isOne && !start.before)
    found.push({ thing: kept(count.pair.fa === 'یک' ? 'یکی' : count.pair.fa), next: count.next })
  return found
}

/** Nouns, too, but not behind another one: "the key inside the box". */
const besides = /^(inside|outside|past|right|left|back|well|like|opposite|round)$/

/** "second-hand phone", "order number", "the price of the ticket" */
function nounsAt(tokens: readonly Token[], at: number, start: Partial<Thing>): Found[] {
  const token = tokens[at]
  if (!token) return []
  // "the flavor you like best": what is asked about has its own qualities with it.
  if (isClause(token) && start.qualities?.length) return []
  const head = isClause(token) ? englishNounOf(token.written) : undefined
  if (isMark(token))
    return behind(
      tokens,
      at + 1,
      {
        ...start,
        ...kept(token.plain),
        en: head?.en ?? token.written,
        isPlural: head?.isPlural || head?.en === 'people',
        qualities: start.qualities ?? [],
        owner: start.owner,
      } as Thing,
      englishThingsAt,
    )
  // "Dad feels better": he is called so.
  if (/^(dad|mom|mum|grandma|grandpa)$/.test(token.plain) && !start.owner && !start.isCertain && !start.before)
    return behind(tokens, at + 1, somebodyCalled([englishNounOf(token.plain)?.fa]), englishThingsAt)
  // "New York" is no new one.
  const place = englishNameOf(`${token.plain} ${tokens[at + 1]?.plain}`)
  if (place && !start.count) return [{ thing: kept(place.fa), next: at + 2 }]
  const found: Found[] = []
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    const word = row.map(({ plain }) => plain).join(' ')
    if (row.length < count) continue
    const ordinal =
      /^(first|second|third|last|light|right|sweet|cold|patient|back|main|mobile|kind)$/.test(word) &&
      englishAdjectiveOf(word)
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
      /^(day|week|weekend|month|year|night|morning|evening|summer|winter|spring|autumn)$/.test(noun.en) &&
      start.qualities?.length &&
      !start.qualities.some(({ en }) => /^(cold|warm|hot|cool|dark|long|quiet|rainy|sunny|busy)$/.test(en)) &&
      !start.isCertain &&
      !start.count &&
      !start.isOne &&
      !start.before &&
      !start.owner
    )
      continue
    if (noun) {
      const qualities = (start.qualities ?? []).map((quality) =>
        // "little electricity" is not small.
        quality.en === 'little' && isMass(noun.en) ? { ...quality, fa: 'کم' } : beside(quality, noun),
      )
      // "any nuts" are nuts, but "any problems" «مشکلی».
      const isAny = start.isAny && !['food', 'drink'].some((kind) => isOfKind(noun.en, kind))
      const thing = { ...start, ...noun, isAny, isPlural: noun.isPlural && !start.isAny, qualities } as Thing
      // "shoe size": the last noun is what it is about.
      const second = tokens[at + 1]
      // "The doctor orders rest"
      const isDeed =
        (start.isCertain || start.owner) &&
        (second?.plain === 'plans' || englishFormOf(second?.plain ?? '')?.form === 's') &&
        englishFormOf(tokens[at + 2]?.plain ?? '')?.form === 'base'
      const isPair =
        !besides.test(tokens[at + count]?.plain ?? '') &&
        !noun.isPlural &&
        !start.count &&
        !isDeed &&
        tokens[at + count] &&
        englishNounOf(tokens[at + count]!.plain)
      const { owner, ...others } = start
      const later = isPair ? nounsAt(tokens, at + count, { ...others, qualities: [] }) : []
      for (const { thing: head, next } of later) {
        if (head.isKept || head.owner) continue
        // "the nearest bus stop" is near, and no bus.
        const qualities = [...(start.qualities ?? []), ...head.qualities]
        found.push({ thing: { ...head, qualities, owner: { ...noun, qualities: [], owner, isAdjunct: true } }, next })
      }
      found.push(...behind(tokens, at + count, thing, englishThingsAt))
      // "The bus stops here" is about no bus stops.
      const end = at + count - 1
      if (count > 1 && englishFormOf(tokens[end]!.plain)?.form === 's')
        found.push(...nounsAt(tokens.slice(0, end), at, start))
      return found
    }
    // "more vegetarian dishes": there are more of them.
    const isMore =
      token.plain === 'more' &&
      /^(vegetarian|vegan|foreign|Persian|digital|electric|public|private|local|free|online|similar)$/i.test(
        tokens[at + 1]?.plain ?? '',
      )
    if (isMore && count === 2) {
      const more = { en: 'more', fa: 'بیشتر' }
      return nounsAt(tokens, at + 1, start).map(({ thing, next }) => ({
        thing: { ...thing, qualities: [...thing.qualities, more] },
        next,
      }))
    }
    // "only one owner", but "the only owner"
    if (word === 'only' && !start.isCertain && !start.owner) return found
    // Nobody is "a sorry person".
    if (/^(sorry|glad|afraid|alone|asleep|awake|ready|sure|able)$/.test(token.plain)) return found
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
        : (englishAdjectiveOf(word) ?? (start.isOne || start.isCertain ? doneQualityOf(word) : undefined)))
    if (adjective) {
      // "the more expensive one"
      // "The old one": which?
      const isOne =
        (tokens[at + count]?.plain === 'ones' ||
          (tokens[at + count]?.plain === 'one' && (start.isCertain || start.isOne))) &&
        (!/^(old|new|first|last|other|same|right|wrong|missing|broken|empty|full|only|best|next|young|lost|damaged)$/.test(
          word,
        ) ||
          (word === 'new' && start.isOne))
      const model = start.isOne && word === 'new' ? { fa: 'یکی', en: 'one', isOne: false } : { fa: 'مدل', en: 'model' }
      if (isOne && (start.qualities ?? []).length === 0)
        return [
          {
            thing: { ...start, qualities: [word === 'new' ? { fa: 'نو', en: 'new' } : adjective], ...model },
            next: at + count + 1,
          },
        ]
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
    return behind(tokens, at + 1, { ...kept(token.written), ...start, qualities: [] } as Thing, englishThingsAt)
  const name = englishNameOf(token.plain)
  // "Azadi Street"
  const street = name && streets.test(tokens[at + 1]?.plain ?? '') ? englishNounOf(tokens[at + 1]!.plain) : undefined
  // "Hafez Street 12"
  const house =
    street?.en === 'street' && tokens[at + 2] && isNumber(tokens[at + 2]!) ? tokens[at + 2]!.plain : undefined
  if (house)
    return [{ thing: { ...kept(`خیابان ${name!.fa}، پلاک ${toPersianSigns(house)}`), en: 'place' }, next: at + 3 }]
  if (street)
    return behind(tokens, at + 2, { ...street, owner: kept(name!.fa), qualities: [], isCertain: true }, englishThingsAt)
  if (!name || start.count) return []
  if (!isPersonName(token.plain)) return [{ thing: kept(name.fa), next: at + 1 }]
  // "Michael Johnson"
  const last = isPersonName(tokens[at + 1]?.plain ?? '') ? englishNameOf(tokens[at + 1]!.plain) : undefined
  // "Ali and Maryam"
  return behind(tokens, at + (last ? 2 : 1), somebodyCalled([name.fa, last?.fa]), englishThingsAt)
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
