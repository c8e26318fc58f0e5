/*
 * Reads on from a noun and collects every phrase it can find there, each with the thing enriched,
 * the next position and a running cost. Sizes, ages and qualities call the same function again,
 * with the reading moved past the new word, so several can follow one noun; other additions finish
 * through a helper that may end the phrase. Early returns decide what may still follow: a closed
 * reading, a sign or a noun marked as "one" stops the search. The readings compete, so a branch
 * adds to or takes from the cost instead of ruling the others out.
 */
import { amountAt, countAt } from '../grammar/amounts.ts'
import { englishThing, isMass, isSomebody } from '../grammar/english-things.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import { isNumber, isSign, type Token } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import { timeAt } from '../phrases/when.ts'
import { isOneOf } from './frames.ts'
import { sized } from './noun-words.ts'
import { alsoAt, withOwner, withPlace } from './owners.ts'
import type { Phrase } from './phrase.ts'

import { closing, isClosed, kept, type Reader, withEnd } from './phrase.ts'
import { verbsAt } from './verbs-at.ts'
import { type Reading, readingsAt } from './word-readings.ts'

/**
 * Endings of «خود» by person, 0 to 2 for one and 3 to 5 for several; spoken «مون» shares its
 * number with written «مان».
 */
const ownPerson: Record<string, Person> = {
  م: 0,
  ت: 1,
  ش: 2,
  مان: 3,
  مون: 3,
  تان: 4,
  تون: 4,
  شان: 5,
  شون: 5,
}

/**
 * Takes a name of exactly one token that carries neither a verb ending nor an owner, since the
 * route below counts its tokens as name, «به», name.
 */
const nameAt = (tokens: readonly Token[], at: number) =>
  readingsAt(tokens, at).find(
    ({ as, next, being, owner }) => as === 'name' && next === at + 1 && being === undefined && owner === undefined,
  )?.en

/**
 * Tied to the end of the English only, so "phone number" matches as well as "number".
 */
const labelled =
  /(number|room|floor|flat|unit|model|size|page|order|gate|platform|line|bus|year|version|No\.|code|grade|lesson|season|episode|section|card)$/

/** What stands behind a noun: its qualities, what it belongs to, its number. */
export function behind(
  tokens: readonly Token[],
  reading: Reading & { next: number },
  thing: Thing,
  cost: number,
  read: Reader,
): Phrase[] {
  // The index of the first token not yet read; the noun's own last word is at next - 1.
  const { next } = reading
  // «میوه‌ها تازه نبودند», «غذا سرد است»: without its «ی» nothing belongs to it.
  const isEnded =
    !reading.isLinked &&
    reading.as === 'noun' &&
    /[او]$/.test(tokens[next - 1]!.plain) &&
    tokens[next - 1]!.plain.length > 2
  // After a final «ا» or «و» the link to a following word is written with «ی». An unlinked noun
  // such as «غذا» therefore ends here, and in «غذا سرد است» the word «سرد» isn't taken as its
  // quality. Words of one or two letters are exempt.
  if (isEnded)
    return [
      ...closing(tokens, reading, thing, cost),
      ...(isClosed(reading) ? [] : alsoAt(tokens, next, thing, cost, read)),
    ]
  // A linked noun still needs something behind it, so it gets no phrase that stops here.
  const found = reading.isLinked ? [] : closing(tokens, reading, thing, cost)
  if (isClosed(reading)) return found
  const token = tokens[next]
  if (token?.plain === ',') return [...found, ...alsoAt(tokens, next, thing, cost, read)]
  if (!token || isSign(token)) return found

  // "شمارهٔ ۱۲", "اتاق ۳۰۵", "مدل ۲۰۱۸"
  // "شمارهٔ سفارش ۴۵۸ است"
  const isTold =
    /^(شماره|کد|رمز)$/.test(tokens[next - 2]?.plain ?? '') && /^(است|هست)$/.test(tokens[next + 1]?.plain ?? '')
  // «اتاق ۳۰۵» becomes a room with the label 305. In «شمارهٔ سفارش ۴۵۸ است» the word two before
  // the number is «شماره» and the next is «است», so the number is what is being told and stays out
  // of the phrase. A number that starts an amount isn't a label either.
  if (isNumber(token) && !isTold && !thing.count && !amountAt(tokens, next, 'fa') && labelled.test(thing.en)) {
    const label = { fa: token.written, en: token.plain }
    found.push(...withEnd(tokens, { thing: { ...thing, label }, next: next + 1, cost }))
  }
  // "خانهٔ دو خوابه", "دختر ۷ ساله"
  const count = countAt(tokens, next, 'fa')
  const [, size = '', end = ''] =
    (count && /^(\S+?)(ای|ست|ایم|ام|اید|اند)?$/.exec(tokens[count.next]?.plain ?? '')) ?? []
  if (count && sized[size]) {
    // People and animals keep "-old" in the size, other things lose it.
    const isAge = isOneOf(thing, ['person', 'animal'])
    const en = `${count.pair.en}-${isAge ? sized[size] : sized[size]!.replace('-old', '')}`
    const sizedReading = {
      ...reading,
      isLinked: false,
      next: count.next + 1,
      being: ({ ست: 2, ام: 0, ایم: 3, اید: 4, اند: 5 } as Record<string, Person>)[end],
    }
    found.push(
      ...behind(tokens, sizedReading, { ...thing, qualities: [...thing.qualities, { fa: '', en }] }, cost, read),
    )
  }
  // «بچهٔ سه‌ساله»
  const [, old = '', unit = ''] = /^(.+?)(سال|ماه)ه$/.exec(token.plain) ?? []
  const age = old ? countAt([{ plain: old, written: old }], 0, 'fa') : undefined
  if (age && isSomebody(thing.en))
    found.push(
      ...behind(
        tokens,
        { ...reading, isLinked: false, next: next + 1 },
        { ...thing, qualities: [{ fa: '', en: `${age.pair.en}-${unit === 'سال' ? 'year' : 'month'}-old` }] },
        cost - 0.3,
        read,
      ),
    )
  // «شخص دیگه‌ای», «رنگ دیگری»
  if (/^(دیگهای|دیگری)$/.test(token.plain) && !thing.owner && !thing.count && !thing.before)
    found.push(
      ...withEnd(tokens, {
        thing: {
          ...thing,
          isOne: false,
          before: { fa: '', en: thing.isPlural || isMass(thing.en) ? 'other' : 'another' },
        },
        next: next + 1,
        cost: cost - 0.2,
      }),
    )
  // «مرد خیلی خوبی»
  const isVery = /^(خیلی|بسیار)$/.test(token.plain)
  // With «خیلی» the quality is read one token later and must carry the «ی» of "one", as in «مرد
  // خیلی خوبی». When «خیلی» is the last token there is nothing to read.
  for (const quality of tokens[next + 1] || !isVery ? readingsAt(tokens, isVery ? next + 1 : next) : []) {
    if (isVery && !quality.isOne) continue
    if (quality.as !== 'quality' || quality.degree === 'most' || quality.en === 'near') continue
    // «نامم را در فرم درست بنویسید»
    if (
      /^(correct|good|bad)$/.test(quality.en) &&
      !quality.isOne &&
      !thing.isOne &&
      verbsAt(tokens, quality.next).length > 0
    )
      continue
    // An ordinal singles the thing out, so it makes the thing certain.
    const isOrdinal = /^(first|second|third|last|next|.+th)$/.test(quality.en)
    // Each new quality goes to the front, so the order turns round: the one nearest the Persian
    // noun stays last in the list, nearest the English noun.
    const described: Thing = {
      ...thing,
      qualities: [
        {
          fa: quality.fa,
          en: isVery
            ? `very ${quality.en}`
            : thing.en === 'floor'
              ? quality.en.replace(/^high$/, 'upper').replace(/^low$/, 'lower')
              : quality.en,
        },
        ...thing.qualities,
      ],
      isCertain: thing.isCertain || isOrdinal,
      isOne: thing.isOne || quality.isOne,
    }
    // "وقت زیادی", "پول کافی"
    const much = { زیادmore: 'more', کمmore: 'less', زیاد: 'a lot of', کافی: 'enough' }[
      quality.fa + (quality.degree ?? '')
    ]
    // Amounts stand before the noun instead of among its qualities, so the list goes back to what
    // it was. «پول کافی» gets "enough"; a thing that can be counted turns plural, and "less"
    // becomes "fewer". Clearing isOne also keeps the «ی» of «زیادی» from stopping the search
    // further down.
    if (much)
      Object.assign(described, {
        before: { fa: '', en: much === 'less' && !isMass(thing.en) ? 'fewer' : much },
        qualities: thing.qualities,
        isOne: false,
        isPlural: !isMass(thing.en),
      })
    // «خوبیه» is said of one, «خوبه» of what stands before it.
    // «چه مهارت‌هایی لازم است؟»
    const isSaid =
      reading.isOne && reading.isPlural && /^(است|هست|نیست|بود|هستند)$/.test(tokens[quality.next]?.plain ?? '')
    if (isSaid) continue
    // «کدام رنگ بیشتر به من می‌آید؟»
    if (quality.degree === 'more' && /^(what|which)$/.test(thing.before?.en ?? '')) continue
    // A quality with its own verb ending, or a comparative that isn't an amount, costs 0.4 more,
    // as it is more likely said about the noun than part of it.
    const said =
      quality.being === undefined && !(quality.degree === 'more' && !much)
        ? quality
        : { ...quality, cost: quality.cost + 0.4 }
    // «سایز بزرگ‌ترش»: one of that kind.
    if (quality.degree === 'more' && quality.owner === 2) {
      // The ending «ش» is dropped here, so it isn't read as "his" or "her", and the plain reading
      // is skipped.
      found.push(
        ...behind(tokens, { ...said, owner: undefined }, { ...described, isOne: true }, cost + said.cost, read),
      )
      continue
    }
    // The quality's reading now takes the noun's place, so its own link and endings decide what
    // may follow.
    found.push(...behind(tokens, said, described, cost + said.cost + 0.1, read))
  }
  // "قیمت هر متر پارچه"
  if (token.plain === 'هر' && /(price|cost|fee|rent|fare|salary|rate)$/.test(thing.en))
    for (const phrase of read(tokens.with(next, { plain: 'یک', written: 'یک' }), next))
      found.push({
        ...phrase,
        thing: { ...thing, isCertain: true, place: `per ${englishThing(phrase.thing).replace(/^an? /, '')}` },
        cost: cost + phrase.cost,
      })
  // "دستشویی طبقهٔ بالا"
  const floor =
    token.plain === 'طبقه' && isThingOfKind(thing.en, 'place')
      ? { بالا: 'upstairs', پایین: 'downstairs' }[tokens[next + 1]?.plain ?? '']
      : undefined
  if (floor)
    found.push(
      ...withEnd(tokens, {
        thing: { ...thing, isCertain: true, qualities: [{ fa: '', en: floor }, ...thing.qualities] },
        next: next + 2,
        cost: cost - 0.3,
      }),
    )
  // "پرینتر طبقهٔ دوم"
  const storey =
    token.plain === 'طبقه' && !thing.place && isOneOf(thing, ['place', 'device', 'furniture', 'person'])
      ? readingsAt(tokens, next + 1).find(({ en }) => /^(first|second|third|.+th|last)$/.test(en))
      : undefined
  if (storey && storey.being === undefined)
    found.push(
      ...withEnd(tokens, {
        thing: { ...thing, isCertain: true, place: `on the ${storey.en} floor` },
        next: storey.next,
        cost: cost + 0.1,
      }),
    )
  found.push(...withPlace(tokens, next, thing, cost, read))
  // A noun or quality that has just taken the «ی» of "one" gets no moment, route or owner behind
  // it.
  if (thing.isOne && reading.isOne) return found
  // "جلسهٔ فردا", "پرواز ساعت ۸"
  const isEvent =
    ['event', 'vehicle'].some((kind) => isThingOfKind(thing.en, kind)) ||
    /(budget|plan|schedule|weather|salary|rent|sales|menu|program)$/.test(thing.en)
  const moment = isEvent ? timeAt(tokens, next, 'fa', 'moment') : undefined
  if (moment) {
    // A day is stored as the owner, as for «جلسهٔ فردا», while other moments become a label: "at"
    // before a text that starts with a digit, "on" before the rest. The day is also the cheaper
    // reading.
    const isDay = /^(tomorrow|today|tonight|yesterday|(last|next|this) \w+|[A-Z]\w+day)$/.test(moment.text)
    const timed: Thing = isDay
      ? { ...thing, owner: kept('', moment.text) }
      : {
          ...thing,
          isCertain: true,
          label: { fa: '', en: /^\d/.test(moment.text) ? `at ${moment.text}` : `on ${moment.text}` },
        }
    found.push(...withEnd(tokens, { thing: timed, next: moment.next, cost: cost + (isDay ? -0.1 : 0.4) }))
  }
  // "پرواز صبح"
  const part = isEvent
    ? {
        صبح: 'morning',
        عصر: 'afternoon',
        بعدازظهر: 'afternoon',
        شب: 'evening',
        بهار: 'spring',
        تابستان: 'summer',
        پاییز: 'fall',
        زمستان: 'winter',
      }[token.plain]
    : undefined
  // Before «زود» or a separate «ها» the word belongs to a longer time, such as «صبح زود», and
  // doesn't describe the event.
  if (part && !/^(زود|ها)$/.test(tokens[next + 1]?.plain ?? ''))
    found.push(
      ...withEnd(tokens, {
        thing: { ...thing, isCertain: true, qualities: [{ fa: '', en: part }, ...thing.qualities] },
        next: next + 1,
        cost: cost - 0.1,
      }),
    )
  // "مدارک خود را"
  // "کفش سایز ۴۲"
  const fitting = token.plain === 'سایز' && isOneOf(thing, ['clothes']) ? tokens[next + 1] : undefined
  const sizeName =
    fitting && (isNumber(fitting) ? fitting.plain : readingsAt(tokens, next + 1).find(({ as }) => as === 'quality')?.en)
  if (sizeName && !thing.place)
    found.push(
      ...withEnd(tokens, { thing: { ...thing, place: `in size ${sizeName}` }, next: next + 2, cost: cost - 0.3 }),
    )
  // "مغازهٔ سر کوچه"
  if (token.plain === 'سر' && /^(کوچه|خیابان)$/.test(tokens[next + 1]?.plain ?? '') && isOneOf(thing, ['business']))
    found.push(
      ...withEnd(tokens, {
        thing: { ...thing, isCertain: true, place: 'on the corner' },
        next: next + 2,
        cost: cost - 0.1,
      }),
    )
  // "قطار تهران به مشهد"
  const [from, to] = tokens[next + 1]?.plain === 'به' ? [nameAt(tokens, next), nameAt(tokens, next + 2)] : []
  // In «قطار تهران به مشهد» next is 1, the names are at 1 and 3, and reading goes on at 4. When
  // the thing has an owner, the owner's English is tested instead of its own.
  if (from && to && /(train|bus|flight|ticket|plane|way|road)$/.test(thing.owner?.en ?? thing.en))
    found.push(
      ...withEnd(tokens, { thing: { ...thing, place: `from ${from} to ${to}` }, next: next + 3, cost: cost - 0.4 }),
    )
  // "هوای اینجا"
  const here = { اینجا: 'here', آنجا: 'there', اونجا: 'there' }[token.plain]
  if (here && !thing.place && !isOneOf(thing, ['person']))
    found.push(
      ...withEnd(tokens, { thing: { ...thing, isCertain: true, place: here }, next: next + 1, cost: cost + 0.1 }),
    )
  const [, own] = /^خود(م|ت|ش|مان|مون|تان|تون|شان|شون)$/.exec(token.plain) ?? []
  // «خودم» yields the ending «م» and so person 0: the owner holds just the person, and "own" is
  // added as a quality.
  if (own && !thing.owner)
    found.push(
      ...withEnd(tokens, {
        thing: {
          ...thing,
          qualities: [{ fa: '', en: 'own' }, ...thing.qualities],
          owner: kept('', '', ownPerson[own]),
          isCertain: true,
        },
        next: next + 1,
        cost: cost + 0.1,
      }),
    )
  // Bare «خود» names no person, so the owner is the word itself. Returning here keeps it from
  // being read again as an ordinary owner below.
  if (token.plain === 'خود' || (token.plain === 'خودم' && /^(را|رو)$/.test(tokens[next + 1]?.plain ?? '')))
    return [
      ...withEnd(tokens, {
        thing: { ...thing, owner: { ...kept('خود', 'own') }, isCertain: true },
        next: next + 1,
        cost,
      }),
      ...found,
    ]
  // Whatever the special cases above found, the next words may still be an owner or something
  // joined on, so both are tried last.
  found.push(...withOwner(tokens, next, thing, cost, read), ...alsoAt(tokens, next, thing, cost, read))
  return found
}
