import { monthIn, timeAt } from '../phrases/when.ts'
import { amountAt, countAt } from './amounts.ts'
import { isOfKind } from './company.ts'
import { people } from './english-things.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf, englishNameOf, englishNounOf, isPersonName } from './english-words.ts'
import type { Found, Pair, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import { isClause, isMark, isNumber, type Token, toPersianSigns } from './tokens.ts'

/** Reads the things that begin at a place; it stands in `english-phrases.ts`, which needs this file. */
export type ThingsAt = (tokens: readonly Token[], at: number) => Found[]

export const kept = (fa: string): Thing => ({ fa, en: fa, isKept: true, qualities: [], isCertain: true })
export const somebodyCalled = (names: (string | undefined)[]): Thing => ({
  ...kept(names.filter(Boolean).join(' ')),
  en: 'person',
})

const metWith = /^(appointment|meeting|interview|contract|conversation|call|session|relationship|experience)$/
const papers = /^(invoice|bill|receipt|report|salary|rent|payslip|statement|schedule|timetable|plan|menu)$/

/** As in `english-rest.ts`, which reads what stands behind things. */
const deedMark = '⟦901⟧'

const joints: Record<string, string> = { and: 'و', or: 'یا', ',': '،' }

/** Behind "and" they tell what else somebody does, though they may be nouns. */
const deeds =
  /^(talk|walk|work|sleep|rest|call|help|dance|play|study|travel|cook|swim|run|laugh|chat|drink|read|shop|wait|visit|answer|relax|clean|wash|try|stay|return|check|start|stop|leave|change)$/

/** "The deadline for the scholarship" is its deadline. */
const forWhat =
  /^(deadline|fee|price|cost|application|request|date|reason|ticket|invoice|receipt|registration|key|recipe)$/

const color = /^(white|black|red|blue|green|yellow|orange|pink|gray|grey|brown|purple|gold|silver|cream|beige)$/

/** "brown", "brown or black" */
function colorsAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  const name = color.test(tokens[at]?.plain ?? '') ? englishAdjectiveOf(tokens[at]!.plain)?.fa : undefined
  if (!name) return undefined
  const joint = joints[tokens[at + 1]?.plain ?? '']
  const more = joint ? colorsAt(tokens, at + 2) : undefined
  return more
    ? { text: `${name}${joint === '،' ? '' : ' '}${joint} ${more.text}`, next: more.next }
    : { text: name, next: at + 1 }
}

/** What belongs to a noun and stands behind it: "the key to the office", "your bill for this month". */
export function behind(tokens: readonly Token[], at: number, thing: Thing, thingsAt: ThingsAt): Found[] {
  const token = tokens[at]
  const found: Found[] = [{ thing, next: at }]
  if (!token) return found
  // "children under six"
  const limits: Record<string, string> = { under: 'زیر', over: 'بالای', above: 'بالای' }
  const bound = limits[token.plain]
  const age = bound && people.test(thing.en) ? countAt(tokens, at + 1, 'en') : undefined
  if (age && !thing.label) {
    const next =
      tokens[age.next]?.plain === 'years' ? age.next + (tokens[age.next + 1]?.plain === 'old' ? 2 : 1) : age.next
    return [{ thing: { ...thing, label: { en: '', fa: `${bound} ${age.pair.fa} سال` } }, next }]
  }
  // "my friend Sara"
  const called =
    people.test(thing.en) && !thing.label
      ? isPersonName(token.plain)
        ? englishNameOf(token.plain)!.fa
        : isMark(token) && !isClause(token)
          ? token.plain
          : undefined
      : undefined
  if (called && thing.owner) {
    const named = somebodyCalled([persianThing(thing, { isShort: true }), called])
    return [{ thing: { ...named, en: thing.en }, next: at + 1 }, ...found]
  }
  // "You have ten minutes left"
  if (token.plain === 'left' && thing.count && /^(minute|hour|day|week|month)$/.test(thing.en))
    return [{ thing: { ...kept(`${persianThing(thing)} وقت`), isCertain: false }, next: at + 1 }]
  // "rooms available for these dates"
  const isFree =
    token.plain === 'available' && !englishNounOf(tokens[at + 1]?.plain ?? '') && thing.person === undefined
  if (isFree && !thing.isKept && !thing.isCertain)
    found.unshift({
      thing: { ...thing, qualities: [...thing.qualities, englishAdjectiveOf('available')!] },
      next: at + 1,
    })
  // "your payment of $250"
  const worth = token.plain === 'of' ? amountAt(tokens, at + 1, 'en') : undefined
  if (worth?.isMoney && !thing.isKept && !thing.label)
    return [{ thing: { ...thing, label: { en: '', fa: `به مبلغ ${worth.pair.fa}` } }, next: worth.next }]
  // "a table by the window"
  const side = token.plain === 'by' && !people.test(thing.en) ? thingsAt(tokens, at + 1)[0] : undefined
  if (side && /^(window|door|sea|pool|beach|river|lake|road|entrance|wall)$/.test(side.thing.en) && !thing.label)
    found.unshift({ thing: { ...thing, label: { en: '', fa: `کنار ${persianThing(side.thing)}` } }, next: side.next })
  // "the same bag in brown or black"
  const colors = token.plain === 'in' && !people.test(thing.en) && !thing.isKept ? colorsAt(tokens, at + 1) : undefined
  if (colors && !thing.label && thing.person === undefined)
    found.unshift({ thing: { ...thing, label: { en: '', fa: `به رنگ ${colors.text}` } }, next: colors.next })
  // "the noise from the street"
  const isFrom = token.plain === 'from' && /^(noise|sound|smell|light|music|picture|photo|video)$/.test(thing.en)
  const sources = isFrom && !thing.owner ? thingsAt(tokens, at + 1) : []
  if (sources.length > 0) return sources.map(({ thing: owner, next }) => ({ thing: { ...thing, owner }, next }))
  // "your bill for this month"
  const then =
    token.plain === 'for' && papers.test(thing.en) && thing.isCertain ? timeAt(tokens, at + 1, 'en') : undefined
  if (then)
    return [
      {
        thing: { ...thing, qualities: [...thing.qualities, { en: '', fa: then.text }], isCertain: true },
        next: then.next,
      },
      ...found,
    ]
  // "the lift on the left"
  const [, where] =
    /^on the (left|right)$/.exec(
      tokens
        .slice(at, at + 3)
        .map(({ plain }) => plain)
        .join(' '),
    ) ?? []
  if (where && thing.isCertain && !thing.label && tokens[at + 3])
    found.unshift({
      thing: { ...thing, label: { en: '', fa: `سمت ${where === 'left' ? 'چپ' : 'راست'}` } },
      next: at + 3,
    })
  // "the concert on Saturday"
  const isBeside = [at - 3, at - 4].some((place) => /^(before|after|for|about)$/.test(tokens[place]?.plain ?? ''))
  const isEvent =
    (token.plain === 'on' && thing.isCertain && /^(concert|party|wedding|match|game|show)$/.test(thing.en)) ||
    // "before the meeting at two", "for the test on Saturday"
    (/^(at|on)$/.test(token.plain) &&
      isBeside &&
      thing.isCertain &&
      /(^| )(meeting|class|lesson|appointment|interview|exam|test|quiz|trip|flight|ceremony|funeral|event|workshop|session)$/.test(
        thing.en,
      ))
  const day = isEvent && !thing.owner ? timeAt(tokens, at, 'en') : undefined
  if (day) return [{ thing: { ...thing, owner: kept(day.text) }, next: day.next }]
  // "the link below"
  const beside = { below: 'زیر', above: 'بالا' }[token.plain]
  if (beside && thing.isCertain && !thing.owner && thingsAt(tokens, at + 1).length === 0)
    return [{ thing: { ...thing, qualities: [...thing.qualities, { en: '', fa: beside }] }, next: at + 1 }]
  // "your appointment with Dr. Smith"
  if (token.plain === 'with' && metWith.test(thing.en) && !thing.label) {
    for (const { thing: whom, next } of thingsAt(tokens, at + 1)) {
      if (!people.test(whom.en) && !whom.isKept && whom.person === undefined) continue
      found.unshift({ thing: { ...thing, label: { en: '', fa: `با ${persianThing(whom)}` } }, next })
    }
  }
  // "the invoice for March"
  const month =
    /^(for|from|of)$/.test(token.plain) && papers.test(thing.en) && !thing.owner
      ? monthIn('en')(tokens.slice(at + 1, at + 2))
      : undefined
  if (month) return [{ thing: { ...thing, owner: kept(`ماه ${month}`), isCertain: true }, next: at + 2 }, ...found]
  // "orders over $100"
  const limit = { over: 'بالای', above: 'بالای', under: 'زیر', below: 'زیر' }[token.plain]
  const price = limit && !thing.label ? amountAt(tokens, at + 1, 'en') : undefined
  const size = limit && !price ? thingsAt(tokens, at + 1).find((found) => found.thing.count) : undefined
  if (
    size &&
    /^(milliliter|ml|liter|litre|kilo|kg|kilogram|gram|meter|cm|km|kilometer|year|hour|day)$/.test(size.thing.en)
  )
    return [{ thing: { ...thing, label: { en: '', fa: `${limit} ${persianThing(size.thing)}` } }, next: size.next }]
  if (price) return [{ thing: { ...thing, label: { en: '', fa: `${limit} ${price.pair.fa}` } }, next: price.next }]
  // "the last day to apply"
  const isToDo =
    tokens[at + 1]?.plain === deedMark && /(day|time|way|place|chance|opportunity|permission|right)$/.test(thing.en)
  const isFor =
    token.plain === 'for' &&
    (forWhat.test(thing.en) || isToDo) &&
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
  // "your flight to Istanbul"
  if (isTo && (thing.owner?.person !== undefined || thing.label)) {
    for (const { thing: place, next } of thingsAt(tokens, at + 1)) {
      if (people.test(place.en) || !(place.isKept || isOfKind(place.en, 'place'))) continue
      const where = `به ${persianThing(place)}`
      const whole = thing.label
        ? { ...kept(`${persianThing(thing)} ${where}`), en: thing.en }
        : { ...thing, label: { en: '', fa: where } }
      found.unshift({ thing: whole, next })
    }
  }
  // "the photos from last night"
  const since = token.plain === 'from' ? timeAt(tokens, at + 1, 'en', 'moment') : undefined
  if (since && /دیروز|دیشب|گذشته|پارسال/.test(since.text) && !thing.owner)
    return [{ thing: { ...thing, owner: kept(since.text), isCertain: true }, next: since.next }]
  if (isOf && !thing.isKept && !thing.owner) {
    for (const { thing: owner, next } of thingsAt(tokens, at + 1).filter(
      ({ thing }) => !isTo || (!people.test(thing.en) && (thing.isKept || isOfKind(thing.en, 'place'))),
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
    found.unshift(...behind(tokens, at + 1, { ...named, label }, thingsAt))
  } else if (joints[token.plain]) {
    const joint = { fa: joints[token.plain]!, en: token.plain }
    // "We drink tea and talk"
    // "perfect for school and travel"
    const isGoverned = /^(for|about|of|from|between)$/.test(tokens[at - 2]?.plain ?? '')
    if (
      token.plain !== ',' &&
      !isGoverned &&
      deeds.test(tokens[at + 1]?.plain ?? '') &&
      !englishNounOf(tokens[at + 2]?.plain ?? '')
    )
      return found
    // "made of wood and safe for children"
    if (
      /^(safe|fine|kind|light|cold|flat|patient|fair|cool)$/.test(tokens[at + 1]?.plain ?? '') &&
      !englishNounOf(tokens[at + 2]?.plain ?? '')
    )
      return found
    // "My brother is a doctor and lives in Germany"
    const isDoing = englishFormOf(tokens[at + 1]?.plain ?? '')?.form === 's' && !thing.isPlural && people.test(thing.en)
    if (isDoing && /^(in|at|with|for|on|near)$/.test(tokens[at + 2]?.plain ?? '')) return found
    // "She works in a bank and studies at night"
    const isDeed =
      englishFormOf(tokens[at + 1]?.plain ?? '')?.form === 's' && (thing.isOne || thing.isCertain || thing.owner)
    if (isDeed) return found
    for (const { thing: other, next } of thingsAt(tokens, at + 1)) {
      if (other.person === undefined && (token.plain !== ',' || other.also))
        found.unshift({ thing: { ...thing, also: { joint, thing: other } }, next })
    }
  }
  return found.sort((a, b) => b.next - a.next)
}
