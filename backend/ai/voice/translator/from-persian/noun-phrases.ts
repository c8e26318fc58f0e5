import { amountAt, countAt } from '../grammar/amounts.ts'
import { articleFor, englishThing, isMass, usuallySeveral } from '../grammar/english-things.ts'
import { withIng } from '../grammar/english-verbs.ts'
import type { Pair, Thing } from '../grammar/meaning.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { isUnknown } from '../grammar/persian-words.ts'
import { isMark, isNumber, isSign, type Token } from '../grammar/tokens.ts'
import { behind } from './behind.ts'
import {
  alone,
  asked,
  askedAlone,
  counters,
  determiners,
  measureWords,
  ownSelf,
  pronouns,
  titles,
} from './noun-words.ts'
import { alsoAt } from './owners.ts'
import { closing, isClosed, kept, type Phrase, plainly, withEnd } from './phrase.ts'
import { verbalsAt } from './verbal-nouns.ts'
import { type Reading, readingsAt } from './word-readings.ts'

/** All noun phrases that begin here, of all lengths. */
export function phrasesAt(tokens: readonly Token[], at: number): Phrase[] {
  const token = tokens[at]
  if (!token || isSign(token)) return []
  const { plain, written } = token
  const found: Phrase[] = []
  const add = (thing: Thing, next: number, cost = 0, more: Partial<Phrase> = {}) =>
    found.push(...withEnd(tokens, { thing, next, cost, ...more }))

  if (isMark(token)) add(kept(plain, plain), at + 1)
  const person = pronouns[plain]
  if (person !== undefined) {
    add(kept(written, '', person), at + 1)
    // "شما و خانواده‌تان"
    if (person !== 0 && tokens[at + 1]?.plain === 'و')
      for (const other of phrasesAt(tokens, at + 2))
        if (other.thing.person === undefined) {
          const en = `${['', 'you', 'they', 'we', 'you', 'they'][person]} and ${englishThing(other.thing, 'subject')}`
          found.push({
            ...other,
            thing: { ...kept(written, en), person: person === 3 ? 3 : person === 1 || person === 4 ? 4 : 5 },
          })
        }
    // "من و همسرم"
    if (person === 0 && tokens[at + 1]?.plain === 'و')
      for (const other of phrasesAt(tokens, at + 2))
        if (other.thing.person === undefined && !other.isObject)
          found.push({
            ...other,
            thing: { ...kept(written, `${englishThing(other.thing, 'subject')} and I`), person: 3 },
          })
  }
  if (plain === 'خود') return []
  const self = /^خود(م|ت|ش|مان|مون|تان|تون|شان|شون)$/.exec(plain)?.[1]
  if (self) add(kept(written, ownSelf[self]!), at + 1, 0.1)
  // "این محصول" is one thing, and not this with another.
  const isDetermined =
    determiners[plain] !== undefined &&
    (countAt(tokens, at + 1, 'fa') !== undefined || readingsAt(tokens, at + 1).some(({ as }) => as === 'noun'))
  if (alone[plain] && !(plain === 'یکی' && tokens[at + 1]?.plain === 'از'))
    add(kept(written, alone[plain]!), at + 1, isDetermined ? 1.2 : 0.2)
  if (plain === 'یک' && tokens[at + 1]?.plain === 'نفر') add(kept(written, 'someone'), at + 2, -0.2)
  if (plain === 'یک' && tokens[at + 1]?.plain === 'چیزی') add(kept(written, 'something'), at + 2, -0.2)
  if (/^چیز$/.test(plain) && /^(دیگهای|دیگری)$/.test(tokens[at + 1]?.plain ?? ''))
    add(kept(written, 'anything else'), at + 2, -0.2)
  const both = /^(هر|هیچ|همه)$/.test(plain) ? alone[plain + (tokens[at + 1]?.plain ?? '')] : undefined
  if (both) add(kept(written, both), at + 2)
  // «این یکی را می‌خواهم», «یه نو بخریم»
  const other = tokens[at + 1]?.plain === 'یکی' ? { این: 'this one', آن: 'the other one' }[plain] : undefined
  if (other && readingsAt(tokens, at + 2).every(({ as }) => as !== 'noun')) add(kept(written, other), at + 2, -0.2)
  for (const one of plain === 'یک' ? readingsAt(tokens, at + 1) : [])
    if (
      one.as === 'quality' &&
      /^(نو|دستدوم|دست دوم|جدید|بزرگ|کوچک)$/.test(one.fa) &&
      verbFormOf(tokens[one.next]?.plain ?? '')
    )
      add(kept(written, `${articleFor(one.en)} ${one.en} one`), one.next, 0.1)
  // "یکی جدید خریدم"
  for (const one of plain === 'یکی' ? readingsAt(tokens, at + 1) : [])
    if (one.as === 'quality' && one.being === undefined && one.fa !== 'دیگر')
      add(kept(written, `${articleFor(one.en)} ${one.en} one`), one.next, 0.1)
  if (plain === 'یکی' && tokens[at + 1]?.plain === 'دیگر') add(kept(written, 'another one'), at + 2)
  // "سیگار کشیدن ممنوع است"
  for (const { text, next } of verbalsAt(tokens, at, phrasesAt, true))
    if (next < tokens.length) add(kept('', withIng(text)), next, 0.1)
  // "۴۰ در ۳۰ در ۲۵ سانتی‌متر"
  const size = /^\d+( در \d+)+/.exec(
    tokens
      .slice(at, at + 5)
      .map((one) => one.plain)
      .join(' '),
  )?.[0]
  if (size) {
    const end = at + size.split(' ').length
    const unit = { سانتیمتر: 'cm', سانت: 'cm', متر: 'm', میلیمتر: 'mm' }[tokens[end]?.plain ?? '']
    add(kept(size, `${size.replaceAll('در', 'x')}${unit ? ` ${unit}` : ''}`), unit ? end + 1 : end, -0.5)
  }
  const two = askedAlone[plain + (tokens[at + 1]?.plain ?? '')]
  // «بلندترش را دارید؟»
  for (const one of readingsAt(tokens, at))
    if (one.as === 'quality' && one.degree === 'more' && one.owner === 2)
      found.push(
        ...withEnd(tokens, {
          thing: kept(written, `${articleFor(one.en)} ${one.en} one`),
          next: one.next,
          cost: 0.2,
          isObject: one.isObject,
        }),
      )
  const who = two ?? askedAlone[plain]
  const isWhich = !two && readingsAt(tokens, at + 1).some(({ as }) => as === 'noun')
  if (who) add(kept(written, who), two ? at + 2 : at + 1, isWhich ? 0.8 : plain === 'کی' ? 0.3 : 0, { isAsked: true })

  const amount = amountAt(tokens, at, 'fa')
  if (amount)
    add({ ...kept(amount.pair.fa, amount.pair.en), label: undefined, before: undefined, count: undefined }, amount.next)

  // "۹۰ هزار تومان تخفیف"
  for (const part of amount ? readingsAt(tokens, amount.next) : [])
    if (part.as === 'noun' && part.owner === undefined && /^(discount|loan|fine|deposit|profit|loss)$/.test(part.en))
      found.push(
        ...closing(
          tokens,
          part,
          { fa: part.fa, en: part.en, qualities: [], isOne: true, label: { fa: '', en: `of ${amount!.pair.en}` } },
          -0.2,
        ),
      )
  // "زرشک را بفرستید": before «را» stands a thing, whatever it is, unless it is one of ours as people say it.
  const number = tokens[at + 1] && isNumber(tokens[at + 1]!) ? ` ${tokens[at + 1]!.plain}` : ''
  const mark = at + (number ? 2 : 1)
  if (
    tokens[mark]?.plain === 'را' &&
    isUnknown(token) &&
    pronouns[plain] === undefined &&
    readingsAt(tokens, at).length === 0 &&
    !verbFormOf(plain) &&
    !/^خود|(ش|ون)$/.test(plain)
  )
    found.push({ thing: kept(written, written + number), next: mark + 1, cost: 1, isObject: true })
  // "مبلغ ۲۵۰ دلار" is that much.
  const sum = /^(مبلغ|حدود|تقریبا|حداقل|حداکثر)$/.test(plain) ? amountAt(tokens, at + 1, 'fa') : undefined
  if (sum)
    add(
      kept(
        sum.pair.fa,
        `${{ حدود: 'about ', تقریبا: 'about ', حداقل: 'at least ', حداکثر: 'at most ' }[plain] ?? ''}${sum.pair.en}`,
      ),
      sum.next,
    )

  // "۱۷ از ۲۰"
  const all = isNumber(token) && tokens[at + 1]?.plain === 'از' ? tokens[at + 2] : undefined
  if (all && isNumber(all)) add(kept('', `${plain} out of ${all.plain}`), at + 3, -0.3)
  const title = titles[plain]
  if (title)
    for (const name of tokens[at + 1] ? readingsAt(tokens, at + 1) : []) {
      if (name.as === 'name')
        found.push(...namesFrom(tokens, { ...name, en: `${title} ${name.en}`, cost: name.cost - 0.5 }))
      // "خانم دکتر"
      else if (/^(آقای|خانم)$/.test(plain) && /^(doctor|engineer|teacher|professor|manager)$/.test(name.en))
        found.push(
          ...closing(tokens, name, { fa: name.fa, en: name.en, qualities: [], isCertain: true }, name.cost - 0.5),
        )
    }
  found.push(...countedAt(tokens, at))
  return found
}

/** What stands before a noun: "این دو", "کدام", "سه کیلو", "بهترین". */
function countedAt(tokens: readonly Token[], start: number, isSome = false): Phrase[] {
  let at = start
  const begun: Partial<Thing> = {}
  let isAsked = false
  const { plain } = tokens[at]!
  const next = tokens[at + 1]
  const question = asked[plain]
  const determiner = determiners[plain]
  const isNoun = next && !isSign(next)
  if (question && isNoun && !isSome) {
    begun.before = { fa: plain, en: question }
    begun.isPlural = question === 'how many'
    isAsked = true
    at += 1
  } else if (plain === 'به' && next?.plain === 'اندازه' && tokens[at + 2]?.plain === 'کافی') {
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
      ? countedAt(tokens, start, true).map((phrase) => ({ ...phrase, cost: phrase.cost + 0.3 }))
      : []
  // "بیشتر از صد متر"
  const bound =
    tokens[at + 1]?.plain === 'از'
      ? { بیشتر: 'more than ', کمتر: 'less than ', بیش: 'more than ' }[tokens[at]!.plain]
      : undefined
  const count = begun.isOne ? undefined : countAt(tokens, bound ? at + 2 : at, 'fa')
  if (count && bound) {
    begun.count = { fa: '', en: bound + count.pair.en }
    at = count.next
  } else if (count && !amountAt(tokens, at, 'fa')) {
    begun.count = count.pair
    at = count.next
  }
  const isThing = readingsAt(tokens, at).some(({ next }) => next > at + 1)
  const isCounter =
    counters.test(tokens[at]?.plain ?? '') &&
    !isThing &&
    (/^(تا|عدد)$/.test(tokens[at]!.plain) || readingsAt(tokens, at + 1).some(({ as }) => as === 'noun'))
  if ((begun.count || begun.before || begun.isOne) && isCounter) at += 1
  // "سه نفر از کارمندان ما"
  if (begun.count && tokens[at]?.plain === 'نفر' && tokens[at + 1]?.plain === 'از')
    for (const whole of phrasesAt(tokens, at + 2))
      if (whole.thing.isPlural)
        found.push({
          ...whole,
          thing: kept(whole.thing.fa, `${begun.count.en} of ${englishThing({ ...whole.thing, isCertain: true })}`),
          cost: whole.cost - 0.3,
        })
  // "سه عدد از آن‌ها"
  const isPart = begun.count && /^(تا|عدد)$/.test(tokens[at - 1]?.plain ?? tokens[at]?.plain ?? '')
  for (const whole of isPart && tokens[at]?.plain === 'از' ? phrasesAt(tokens, at + 1) : [])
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
  for (const what of span ? nounsAt(tokens, at + 1, {}) : []) {
    if (!/(experience|warranty|guarantee|leave|vacation)$/.test(what.thing.en) || what.thing.owner) continue
    // "یک سال ضمانت"
    const length = /(warranty|guarantee)$/.test(what.thing.en) ? (begun.isOne ? 'one' : begun.count?.en) : undefined
    if (length) {
      const qualities = [{ fa: '', en: `${length}-${span}` }, ...what.thing.qualities]
      found.push({ ...what, cost: what.cost - 0.5, thing: { ...what.thing, isOne: true, qualities } })
      continue
    }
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
  for (const what of half ? nounsAt(tokens, half.next, {}) : []) {
    const text = `half a ${half!.pair.en} of ${plainly(what.thing, !isMass(what.thing.en))}`
    if (what.thing.owner?.person === undefined) found.push({ ...what, thing: kept('', text), cost: what.cost - 0.3 })
  }
  const measure = begun.count || begun.isOne ? measureAt(tokens, at) : undefined
  if (measure) {
    const thing: Thing = { qualities: [], ...begun, ...measure.pair }
    for (const what of nounsAt(tokens, measure.next, {})) {
      if (what.thing.owner?.person !== undefined) continue
      const isPlural = !isMass(what.thing.en)
      const { also, place } = what.thing
      found.push({
        ...what,
        thing: { ...thing, also, place, label: { fa: '', en: `of ${plainly(what.thing, isPlural)}` } },
      })
    }
    // "دو متر از این پارچه"
    for (const whole of tokens[measure.next]?.plain === 'از' ? phrasesAt(tokens, measure.next + 1) : [])
      if (/^(this|that|these|those)$/.test(whole.thing.before?.en ?? ''))
        found.push({
          ...whole,
          thing: { ...thing, label: { fa: '', en: `of ${englishThing(whole.thing)}` } },
          cost: whole.cost - 0.3,
        })
    found.push(...closing(tokens, { as: 'noun', ...measure.pair, next: measure.next, cost: 0 }, thing, 0))
    found.push(...alsoAt(tokens, measure.next, thing, 0, phrasesAt))
  }
  for (const phrase of nounsAt(tokens, at, begun)) found.push(isAsked ? { ...phrase, isAsked } : phrase)
  // "هیچ‌کدام از این کفش‌ها"
  const none = /^هیچکد(ام|وم)$/.test(plain) ? start + 1 : plain === 'هیچ' && next?.plain === 'کدام' ? start + 2 : 0
  if (none && tokens[none]?.plain === 'از')
    for (const phrase of phrasesAt(tokens, none + 1))
      if (phrase.thing.isPlural && phrase.thing.person === undefined)
        found.push({ ...phrase, thing: kept('', `none of ${englishThing({ ...phrase.thing, isCertain: true })}`) })
  // "کدام یک از این دو"
  const which = plain === 'کدام' ? (next?.plain === 'یک' || next?.plain === 'یکی' ? start + 2 : start + 1) : 0
  if (which && tokens[which]?.plain === 'از')
    for (const phrase of phrasesAt(tokens, which + 1))
      if (phrase.thing.isPlural || phrase.thing.count)
        found.push({
          ...phrase,
          isAsked: true,
          thing: kept(phrase.thing.fa, `which of ${englishThing({ ...phrase.thing, isCertain: true })}`),
        })
  // "خیلی از خانه‌ها"
  if (/^(خیلی|بسیاری|بعضی|تعدادی)$/.test(plain) && next?.plain === 'از')
    for (const phrase of phrasesAt(tokens, start + 2))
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
    for (const phrase of phrasesAt(tokens, start + 2))
      if (phrase.thing.isPlural) found.push({ ...phrase, thing: { ...phrase.thing, before: { fa: '', en: 'one of' } } })
  // «دو تاش شکسته بود»
  if (begun.count && /^تای?ش(ون|ان)?$/.test(tokens[at]?.plain ?? ''))
    found.push(...withEnd(tokens, { thing: kept('', `${begun.count.en} of them`), next: at + 1, cost: -0.3 }))
  // "۳ نفر هستیم", "دو تا می‌خواهم"
  if (begun.count && at > start) {
    const thing = kept(begun.count.fa, begun.count.en)
    found.push(...withEnd(tokens, { thing, next: at, cost: 0.8 }))
  }
  return found
}

function measureAt(tokens: readonly Token[], at: number): { pair: Pair; next: number } | undefined {
  for (const length of [2, 1]) {
    const row = tokens.slice(at, at + length).map(({ plain }) => plain)
    const pair = row.length === length ? measureWords.get(row.join('')) : undefined
    if (pair) return { pair, next: at + length }
  }
  return undefined
}

function nounsAt(tokens: readonly Token[], start: number, begun: Partial<Thing>): Phrase[] {
  const found: Phrase[] = []
  let at = start
  const qualities: Thing['qualities'] = []
  let isCertain = begun.isCertain
  // "بهترین هتل", "اولین بار"
  const most = readingsAt(tokens, at).find(
    ({ as, degree, fa }) => as === 'quality' && (degree === 'most' || /^(اولین|آخرین|نخستین|دومین|سومین)$/.test(fa)),
  )
  if (most && most.being === undefined) {
    qualities.push({ fa: most.fa, en: most.en })
    isCertain = true
    at = most.next
  }
  for (const reading of readingsAt(tokens, at)) {
    if (reading.as === 'quality' || /^(چیزی|کسی)$/.test(tokens[at]!.plain)) continue
    if (reading.as === 'name') {
      if (begun.before || begun.count || qualities.length > 0) continue
      found.push(...namesFrom(tokens, reading))
      continue
    }
    const { fa, en, isPlural, isOne } = reading
    // «چند وقت» is how long.
    if (en === 'time' && /^(how many|several|a few|some)$/.test(begun.before?.en ?? begun.count?.en ?? '')) continue
    // "چند سالته" asks for one's age.
    if (reading.owner !== undefined && /^(year|month|week|day|hour|night)$/.test(en)) continue
    const isKind = usuallySeveral.test(en) && !isOne && !begun.isOne && !begun.count && !begun.before
    // "دو تا نان" are loaves; what isn't counted in English needs such a word.
    if (
      begun.count &&
      begun.count.en !== 'one' &&
      isMass(en) &&
      !/^(coffee|tea|pizza|kebab|fish|ice cream|fruit|juice|sandwich)$/.test(en)
    ) {
      if (en === 'bread')
        found.push(
          ...closing(
            tokens,
            reading,
            { ...begun, fa, en: 'loaf', label: { fa: '', en: 'of bread' }, qualities },
            reading.cost,
          ),
        )
      continue
    }
    // "این ساعت ضدآب است؟"
    if (en === 'hour' && begun.before?.en === 'this') {
      found.push(...behind(tokens, reading, { ...begun, fa, en: 'watch', qualities }, reading.cost, phrasesAt))
      continue
    }
    // "یه طرفش", "یه دوستم" is one of them.
    if (begun.isOne && reading.owner !== undefined) {
      found.push(
        ...behind(
          tokens,
          reading,
          { fa, en, qualities, isPlural: true, before: { fa: '', en: 'one of' } },
          reading.cost,
          phrasesAt,
        ),
      )
      continue
    }
    const isPair = begun.isOne && /(^| )(shoe|boot|sock|glove|slipper|sandal|earring)$/.test(en)
    const thing: Thing = {
      ...begun,
      fa,
      en: isPair ? 'pair' : en,
      label: isPair ? { fa: '', en: `of ${en}s` } : begun.label,
      qualities,
      isPlural: isPlural || begun.isPlural,
      isKind,
      isOne: isOne || begun.isOne,
      isCertain,
    }
    // "این دوستم"
    if (
      begun.before?.en === 'this' &&
      (reading.owner !== undefined || (reading.being !== undefined && reading.being !== 2))
    )
      continue
    const isMeasured = begun.count && measureWords.has(tokens[at]!.plain) ? 1 : 0
    found.push(...behind(tokens, reading, thing, reading.cost + isMeasured, phrasesAt))
  }
  return found
}

/** "علی رضایی", "آقای رضایی" */
function namesFrom(tokens: readonly Token[], reading: Reading & { next: number }): Phrase[] {
  const begun = closing(tokens, reading, kept(reading.fa, reading.en), reading.cost)
  if (isClosed(reading)) return begun
  const others = readingsAt(tokens, reading.next).filter(({ as }) => as === 'name')
  return [
    ...others.flatMap((other) =>
      closing(tokens, other, kept('', `${reading.en} ${other.en}`), reading.cost + other.cost),
    ),
    ...begun,
  ]
}
