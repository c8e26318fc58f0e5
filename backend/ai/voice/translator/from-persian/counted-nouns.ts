/*
 * Turns the words that open a Persian noun phrase into English readings of the whole phrase.
 * Opening words are gathered into one partial thing while an index moves past them, and the noun
 * reader then completes that thing from where the index stopped. Patterns with a time span, a
 * measure or "از" (of) are tried alongside, the latter by calling the passed-in reader again on
 * what follows. Each reading that fits is added to one list with a cost, and no choice between
 * them is made here.
 */
import { amountAt, countAt } from '../grammar/amounts.ts'
import { englishThing, isMass, usuallySeveral } from '../grammar/english-things.ts'
import type { Pair, Thing } from '../grammar/meaning.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import { asked, counters, determiners, measureWords } from './noun-words.ts'
import { nounsAt } from './nouns.ts'
import { alsoAt } from './owners.ts'
import { isBareNoun } from './parts.ts'
import { closing, kept, type Phrase, plainly, type Reader, withEnd } from './phrase.ts'
import { readingsAt } from './word-readings.ts'

/** What stands before a noun: "این دو", "کدام", "سه کیلو", "بهترین". */
export function countedAt(tokens: readonly Token[], start: number, read: Reader, isSome = false): Phrase[] {
  // Moves past each word that is used up, while start stays put for the "از" patterns further
  // down, which count from the first word. A token must exist at start, since it is read
  // unchecked.
  let at = start
  // What the opening words say about a noun not yet read; it is spread into the final thing or
  // handed to nounsAt.
  const begun: Partial<Thing> = {}
  let isAsked = false
  const { plain } = tokens[at]!
  const next = tokens[at + 1]
  const question = asked[plain]
  const determiner = determiners[plain]
  const isNoun = next && !isSign(next)
  // Closed when isSome is set, so that on the second pass «چند» falls through to "several" instead
  // of "how many".
  if (question && isNoun && !isSome) {
    begun.before = { fa: plain, en: question }
    begun.isPlural = question === 'how many'
    isAsked = true
    at += 1
  } else if (plain === 'به' && next?.plain === 'اندازه' && tokens[at + 2]?.plain === 'کافی') {
    // All three words are used up here, and unlike most branches this one does not need a noun
    // after them.
    begun.before = { fa: plain, en: 'enough' }
    at += 3
  } else if (
    /^(بیشتر|اکثر)$/.test(plain) &&
    isNoun &&
    readingsAt(tokens, at + 1).some(
      ({ as, isPlural, en }) => as === 'noun' && ((isPlural && en !== 'time') || en === 'people'),
    )
  ) {
    begun.before = { fa: plain, en: 'most' }
    begun.isPlural = true
    at += 1
  } else if (determiner && isNoun) {
    // "a" is kept as isOne, not as a word before the noun. That later stops a count from being
    // read, yet still lets a measure or a time span follow, as in "یک سال ضمانت".
    if (determiner === 'a') begun.isOne = true
    // "همهٔ پروژه" is the whole of it.
    else
      begun.before = {
        fa: plain,
        en:
          plain === 'همه' &&
          readingsAt(tokens, at + 1).some(
            ({ as, en, isPlural, cost }) =>
              as === 'noun' && !isPlural && cost < 0.2 && !isMass(en) && !usuallySeveral.test(en),
          )
            ? 'the whole'
            : determiner,
      }
    at += 1
  } else if (plain === 'یک' && /^(کم|مقدار|مقداری|خرده)$/.test(next?.plain ?? '')) {
    begun.before = { fa: plain, en: 'some' }
    at += 2
  } else if (
    /^(یکم|کمی)$/.test(plain) &&
    isNoun &&
    readingsAt(tokens, at + 1).some(({ as, en }) => as === 'noun' && isMass(en))
  ) {
    begun.before = { fa: plain, en: 'some' }
    at += 1
  } else if (
    /^(کمتر|بیشتر)$/.test(plain) &&
    isNoun &&
    readingsAt(tokens, at + 1).some(({ as, en, cost }) => as === 'noun' && cost < 0.2 && isMass(en) && en !== 'time')
  ) {
    // «بیشتر» comes here only if the "most" branch above refused it: before a plural noun it is
    // "most", before a mass noun it is "more". The order of the branches decides when a noun has
    // both readings.
    begun.before = { fa: plain, en: plain === 'کمتر' ? 'less' : 'more' }
    at += 1
  } else if (
    /^(خیلی|کلی)$/.test(plain) &&
    isNoun &&
    readingsAt(tokens, at + 1).some(({ as, isPlural }) => as === 'noun' && isPlural)
  ) {
    begun.before = { fa: plain, en: 'many' }
    at += 1
  } else if (plain === 'چند' && isNoun) {
    begun.before = { fa: plain, en: 'several' }
    begun.isPlural = true
    at += 1
  }
  // "چند تا عکس بفرست": some, where nobody asks.
  const found: Phrase[] =
    plain === 'چند' && !isSome
      ? countedAt(tokens, start, read, true).map((phrase) => ({ ...phrase, cost: phrase.cost + 0.3 }))
      : []
  // "بیشتر از صد متر"
  const bound =
    tokens[at + 1]?.plain === 'از'
      ? { بیشتر: 'more than ', کمتر: 'less than ', بیش: 'more than ' }[tokens[at]!.plain]
      : undefined
  // "اتاق ۱۲ کلید ندارد": that is its number.
  const isNumbered =
    /^\d{2,}$/.test(tokens[at]!.plain) && /^(اتاق|واحد|پلاک|شماره|صفحه|سکو|گیت|خط)$/.test(tokens[at - 1]?.plain ?? '')
  // With a bound the number stands two words on: in "بیشتر از صد متر" it is read at index 2, after
  // «بیشتر» and «از».
  const count = begun.isOne || isNumbered ? undefined : countAt(tokens, bound ? at + 2 : at, 'fa')
  if (count && bound) {
    begun.count = { fa: '', en: bound + count.pair.en }
    at = count.next
  } else if (count && !amountAt(tokens, at, 'fa')) {
    // Words that amountAt can read as an amount are not taken as a count, so the index stays on
    // them.
    begun.count = count.pair
    at = count.next
  }
  // A reading longer than one word begins here, so the word belongs to it and must not be skipped
  // as a counter.
  const isThing = readingsAt(tokens, at).some(({ next }) => next > at + 1)
  const isCounter =
    counters.test(tokens[at]?.plain ?? '') &&
    !isThing &&
    (/^(تا|عدد)$/.test(tokens[at]!.plain) || readingsAt(tokens, at + 1).some(({ as }) => as === 'noun'))
  // "سه تا کتاب": the count leaves the index on «تا», and this step puts it on the noun. Without a
  // count or determiner the counter stays where it is.
  if ((begun.count || begun.before || begun.isOne) && isCounter) at += 1
  // "سه نفر از کارمندان ما"
  if (begun.count && tokens[at]?.plain === 'نفر' && tokens[at + 1]?.plain === 'از')
    for (const whole of read(tokens, at + 2))
      if (whole.thing.isPlural)
        found.push({
          ...whole,
          thing: kept(whole.thing.fa, `${begun.count.en} of ${englishThing({ ...whole.thing, isCertain: true })}`),
          cost: whole.cost - 0.3,
        })
  // "سه عدد از آن‌ها"
  const isPart = begun.count && /^(تا|عدد)$/.test(tokens[at - 1]?.plain ?? tokens[at]?.plain ?? '')
  for (const whole of isPart && tokens[at]?.plain === 'از' ? read(tokens, at + 1) : [])
    if (whole.thing.person === 5 || whole.thing.isPlural)
      found.push({
        ...whole,
        thing: kept('', `${begun.count!.en} of ${englishThing({ ...whole.thing, isCertain: true })}`),
      })
  // "پنج سال سابقهٔ کار"
  const span =
    begun.count || begun.isOne || /^(how many|several)$/.test(begun.before?.en ?? '')
      ? { سال: 'year', ماه: 'month', روز: 'day', هفته: 'week' }[tokens[at]?.plain ?? '']
      : undefined
  // The noun is read with an empty start, so that the number stays with the year or month and
  // isn't given to the noun as well.
  for (const what of span ? nounsAt(tokens, at + 1, {}, read) : []) {
    // «چند روز وقت»
    if (what.thing.en === 'time' && isBareNoun(what.thing))
      found.push({ ...what, cost: what.cost - 0.5, thing: { qualities: [], ...begun, fa: '', en: span! } })
    // Other nouns after a time span are left to the general reading below, and so are owned ones.
    if (!/(experience|warranty|guarantee|leave|vacation)$/.test(what.thing.en) || what.thing.owner) continue
    // "یک سال ضمانت"
    const length = /(warranty|guarantee)$/.test(what.thing.en) ? (begun.isOne ? 'one' : begun.count?.en) : undefined
    if (length) {
      // "یک سال ضمانت" has the length "one" and the span "year", which gives the quality
      // "one-year" ahead of any others.
      const qualities = [{ fa: '', en: `${length}-${span}` }, ...what.thing.qualities]
      found.push({ ...what, cost: what.cost - 0.5, thing: { ...what.thing, isOne: true, qualities } })
      // Keeps the same noun from also being told as "one year of warranty".
      continue
    }
    // Here the span is the main noun and takes the count, while the noun read after it becomes its
    // "of" label. "several" with a warranty ends up here too, as it gives no length.
    found.push({
      ...what,
      cost: what.cost - 0.5,
      thing: {
        qualities: [],
        ...begun,
        fa: '',
        en: span!,
        label: { fa: '', en: `of ${plainly(what.thing, false)}` },
        place: what.thing.place,
      },
    })
  }
  // "نیم کیلو پنیر"
  const half = tokens[at]?.plain === 'نیم' ? measureAt(tokens, at + 1) : undefined
  // The measure is looked for after «نیم», and the noun after the measure, so "نیم کیلو پنیر" is
  // read from its third word.
  for (const what of half ? nounsAt(tokens, half.next, {}, read) : []) {
    const text = `half a ${half!.pair.en} of ${plainly(what.thing, !isMass(what.thing.en))}`
    if (what.thing.owner?.person === undefined) found.push({ ...what, thing: kept('', text), cost: what.cost - 0.3 })
  }
  const measure = begun.count || begun.isOne ? measureAt(tokens, at) : undefined
  if (measure) {
    // The measure's own words are spread last, so they name the thing while the count from begun
    // is kept.
    const thing: Thing = { qualities: [], ...begun, ...measure.pair }
    for (const what of nounsAt(tokens, measure.next, {}, read)) {
      // Something owned by a person, as "my" or "your", is not measured this way.
      if (what.thing.owner?.person !== undefined) continue
      const isPlural = !isMass(what.thing.en)
      // What is joined to the noun and where it is are lifted to the measure, since the noun
      // itself survives only as label text.
      const { also, place } = what.thing
      found.push({
        ...what,
        thing: { ...thing, also, place, label: { fa: '', en: `of ${plainly(what.thing, isPlural)}` } },
      })
    }
    // "دو متر از این پارچه"
    for (const whole of tokens[measure.next]?.plain === 'از' ? read(tokens, measure.next + 1) : [])
      if (/^(this|that|these|those)$/.test(whole.thing.before?.en ?? ''))
        found.push({
          ...whole,
          thing: { ...thing, label: { fa: '', en: `of ${englishThing(whole.thing)}` } },
          cost: whole.cost - 0.3,
        })
    // The measure can also stand alone, with no noun after it.
    found.push(...closing(tokens, { as: 'noun', ...measure.pair, next: measure.next, cost: 0 }, thing, 0))
    found.push(...alsoAt(tokens, measure.next, thing, 0, read))
  }
  // Runs whatever was found above, so the plain reading with its count and determiner is there
  // beside the special ones.
  for (const phrase of nounsAt(tokens, at, begun, read)) found.push(isAsked ? { ...phrase, isAsked } : phrase)
  // "هیچ‌کدام از این کفش‌ها"
  const none = /^هیچکد(ام|وم)$/.test(plain) ? start + 1 : plain === 'هیچ' && next?.plain === 'کدام' ? start + 2 : 0
  // The index doubles as a flag: 0 means that no such word was found, as a match is at least start
  // + 1.
  if (none && tokens[none]?.plain === 'از')
    for (const phrase of read(tokens, none + 1))
      if (phrase.thing.isPlural && phrase.thing.person === undefined)
        found.push({ ...phrase, thing: kept('', `none of ${englishThing({ ...phrase.thing, isCertain: true })}`) })
  // "کدام یک از این دو"
  const which = plain === 'کدام' ? (next?.plain === 'یک' || next?.plain === 'یکی' ? start + 2 : start + 1) : 0
  // A count is enough here besides a plural, because «این دو» may be told by its number alone.
  if (which && tokens[which]?.plain === 'از')
    for (const phrase of read(tokens, which + 1))
      if (phrase.thing.isPlural || phrase.thing.count)
        found.push({
          ...phrase,
          isAsked: true,
          thing: kept(phrase.thing.fa, `which of ${englishThing({ ...phrase.thing, isCertain: true })}`),
        })
  // "خیلی از خانه‌ها"
  if (/^(خیلی|بسیاری|بعضی|تعدادی)$/.test(plain) && next?.plain === 'از')
    for (const phrase of read(tokens, start + 2))
      if (phrase.thing.isPlural && phrase.thing.person === undefined) {
        const many = /^(خیلی|بسیاری)$/.test(plain) ? 'many' : 'some'
        found.push({
          ...phrase,
          cost: phrase.cost - 0.2,
          thing: kept(phrase.thing.fa, `${many} of ${englishThing({ ...phrase.thing, isCertain: true })}`),
        })
      }
  // "یکی از دوستانم"
  if (plain === 'یکی' && next?.plain === 'از')
    for (const phrase of read(tokens, start + 2))
      if (phrase.thing.isPlural) found.push({ ...phrase, thing: { ...phrase.thing, before: { fa: '', en: 'one of' } } })
  // «دو تاش شکسته بود»
  if (begun.count && /^تای?ش(ون|ان)?$/.test(tokens[at]?.plain ?? ''))
    found.push(...withEnd(tokens, { thing: kept('', `${begun.count.en} of them`), next: at + 1, cost: -0.3 }))
  // "۳ نفر هستیم", "دو تا می‌خواهم"
  if (begun.count && at > start) {
    // The number stands for the noun that is left out. Its cost of 0.8 is high beside the others
    // here, which mostly lower theirs.
    const thing = kept(begun.count.fa, begun.count.en)
    found.push(...withEnd(tokens, { thing, next: at, cost: 0.8 }))
  }
  // Readings come in the order they were found, not by cost, and the list is empty when nothing
  // fits.
  return found
}

/**
 * Finds a measure word of one or two tokens, trying two first so that a longer name isn't cut to
 * its first half. Two tokens are joined without a space for the lookup, and next is the index
 * right after them.
 */
function measureAt(tokens: readonly Token[], at: number): { pair: Pair; next: number } | undefined {
  for (const length of [2, 1]) {
    const row = tokens.slice(at, at + length).map(({ plain }) => plain)
    // At the last token a slice for two holds just one. Without the length check that word would
    // match as two, and next would point one too far.
    const pair = row.length === length ? measureWords.get(row.join('')) : undefined
    if (pair) return { pair, next: at + length }
  }
  return undefined
}
