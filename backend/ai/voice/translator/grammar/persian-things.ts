import { plainPersian, readWords } from '../words/read-words.ts'
import { determiners, measures } from '../words/small-words.ts'
import { amountAt, countAt } from './amounts.ts'
import { massNouns } from './english-endings.ts'
import { englishThing, isBare, isSomebody, people, streets, usuallySeveral } from './english-things.ts'
import type { Found, Thing } from './meaning.ts'
import { gerundAt } from './persian-gerunds.ts'
import { headAt, isLabel, isNumbered } from './persian-heads.ts'
import { dayOf, isStateOf, placeOf } from './persian-nearby.ts'
import { canOwn, inSize } from './persian-owners.ts'
import { qualifiedAt, withQuality } from './persian-qualities.ts'
import { kept, person, wholeAt } from './persian-wholes.ts'
import { adjectiveOf, nameOf, nounOf } from './persian-words.ts'
import { isMark, isNumber, type Token, toPersianSigns } from './tokens.ts'

const determinerWords = readWords(determiners, 'fa')
const measureWords = readWords(measures, 'fa')
/** They count what they stand before and have no word of their own in English. */
const counters = /^(تا|عدد|دانه|دونه|جلد|دستگاه|فقره)$/
const somebody: Record<string, string> = {
  هیچکس: 'nobody',
  هیچکسی: 'nobody',
  هیچچیز: 'nothing',
  هیچی: 'nothing',
  هیچکدام: 'none of them',
  کسی: 'anyone',
  چیزی: 'anything',
  همهچیز: 'everything',
  همه: 'everyone',
  یکی: 'someone',
  یکیدیگر: 'another one',
  یکیش: 'one of them',
  همدیگر: 'each other',
  همدیگه: 'each other',
  این: 'this',
  آن: 'it',
}
/** All that a noun can have behind it, the longest reading first. */
export function persianThingsAt(tokens: readonly Token[], at: number): Found[] {
  const token = tokens[at]
  if (!token) return []
  const { plain, written } = token
  const next = tokens[at + 1]
  const whole = wholeAt(tokens, at)
  if (whole && plain === 'من' && next?.plain === 'و') {
    // "من و همسرم"
    const others = persianThingsAt(tokens, at + 2).filter(({ thing }) => thing.person === undefined)
    const both = others.map(({ thing, next }) => {
      const en = `${englishThing(thing, 'subject')} and I`
      return { thing: { ...kept(written, en), person: 3 as const }, next }
    })
    return [...both, whole]
  }
  if (whole) return [whole]

  // "این یک هدیه است"
  if (/^(این|آن)$/.test(plain) && next?.plain === 'یک')
    return [{ thing: kept(written, somebody[plain]!), next: at + 1 }]
  // "یکی دیگر می‌خواهم"
  if (plain === 'یکی' && next?.plain === 'دیگر') return [{ thing: kept(written, somebody.یکیدیگر!), next: at + 2 }]
  if (plain === 'یکی' && next?.plain === 'از') {
    // "یکی از دوستانم"
    return persianThingsAt(tokens, at + 2)
      .filter(({ thing }) => thing.isPlural)
      .map(({ thing, next }) => ({
        thing: kept(written, `one of ${englishThing({ ...thing, isCertain: true }, 'object')}`),
        next,
      }))
  }
  const gerund = gerundAt(tokens, at)
  if (gerund) return [{ thing: kept('', gerund.text), next: gerund.next }]
  const one = plain === 'هیچکدام' && next?.plain === 'از' ? undefined : somebody[plain]
  if (one && /^(any|each|another|someone|one of)|thing$/.test(one)) return [{ thing: kept(written, one), next: at + 1 }]
  const found: Found[] = []
  const start: Partial<Thing> = { qualities: [] }
  let from = at
  const before = [2, 1].flatMap((count) => {
    const word = tokens
      .slice(at, at + count)
      .map(({ plain }) => plain)
      .join('')
    const pair = determinerWords.get(word)
    return pair ? [{ pair, count }] : []
  })[0]
  // "برای همه شام خرید": for everyone.
  const behindAll = nounOf(tokens[at + 1]?.plain ?? '')
  if (plain === 'همه' && behindAll && !behindAll.isPlural && behindAll.owner === undefined)
    return [{ thing: kept(written, 'everyone'), next: at + 1 }]
  if (before) {
    if (before.pair.en === 'a') start.isOne = true
    else start.before = before.pair
    start.isCertain = /^(this|that|all|the same)$/.test(before.pair.en)
    // "کل خانه" is one whole house.
    if (before.pair.en === 'all' && !nounOf(tokens[at + before.count]?.plain ?? '')?.isPlural)
      start.before = { ...before.pair, en: 'the whole' }
    from += before.count
    // "چند تا بچه"
    if (before.pair.fa === 'چند' && counters.test(tokens[from]?.plain ?? '')) from += 1
  }
  // "خیلی از دریا دور است"
  const first = nounOf(tokens[from]?.plain ?? '')
  if (before?.pair.en === 'many of' && !first?.isPlural && !people.test(first?.en ?? '')) return []
  const count = countAt(tokens, from, 'fa')
  const isCounted = count && !before?.pair.en.startsWith('a')
  if (isCounted && !isLabel(tokens, at)) {
    start.count = count.pair
    from = count.next
    if (counters.test(tokens[from]?.plain ?? '')) from += 1
  }
  if (start.count || start.isOne) found.push(...measuredAt(tokens, from, start))
  const most = tokens[from] && adjectiveOf(tokens[from]!.plain)
  if (most?.isMost) {
    start.qualities = [most]
    start.isCertain = true
    from += 1
  }
  found.push(...nounsAt(tokens, from, start))
  if (one && found.length === 0) found.push({ thing: kept(written, one), next: at + 1 })
  // "۳" alone, or a code
  if (found.length === 0 && count && !before && tokens[count.next]?.plain !== 'تا')
    found.push({ thing: kept(count.pair.fa, count.pair.en), next: count.next })
  return found
}

/** "دو کیلو برنج", "پنج سال سابقهٔ کار" */
function measuredAt(tokens: readonly Token[], at: number, start: Partial<Thing>): Found[] {
  const found: Found[] = []
  for (const length of [2, 1]) {
    const row = tokens.slice(at, at + length).map(({ plain }) => plain)
    const span = length === 1 ? nounOf(row[0] ?? '') : undefined
    const isSpan = span !== undefined && /^(month|year)$/.test(span.en)
    const measure = measureWords.get(row.join('')) ?? (isSpan ? span : undefined)
    if (!measure || row.length < length) continue
    const thing: Thing = { qualities: [], ...start, fa: measure.fa, en: measure.en }
    for (const { thing: what, next } of nounsAt(tokens, at + length, { qualities: [] })) {
      // "یک لیوان شکست" is none of failures.
      if (
        what.en === 'failure' ||
        what.isKept ||
        what.owner?.person !== undefined ||
        (isSpan && !/(experience|warranty|guarantee)$/.test(what.en))
      )
        continue
      const isPlural = !isSpan && !measure.en.endsWith('byte')
      const en = `of ${englishThing({ ...what, isPlural }, 'object', false).replace(/^an? /, '')}`
      found.push({ thing: { ...thing, label: { fa: '', en } }, next })
    }
    if (!isSpan) found.push({ thing, next: at + length })
  }
  return found
}

function nounsAt(tokens: readonly Token[], at: number, start: Partial<Thing>): Found[] {
  const token = tokens[at]
  if (!token) return []
  if (isMark(token)) return behind(tokens, at + 1, { ...kept(token.plain, token.plain), ...start } as Thing, false)
  const head = headAt(tokens, at)
  if (head) {
    const { noun, next } = head
    const { isPlural, isOne, owner, isLinked } = noun
    // "دو خواب و یک بالکن"
    const { fa, en } = (start.count && measureWords.get(plainPersian(noun.fa))) || noun
    const isKind = usuallySeveral.test(en) && !isOne && !start.isOne && !start.count && !start.before
    const thing: Thing = { qualities: [], ...start, fa, en, isPlural, isKind, isOne: isOne || start.isOne }
    // "دو نان" are two loaves, which no word here says.
    if (start.count && start.count.en !== 'one' && (massNouns.test(en) || en.endsWith(' bread'))) return []
    // "این رنگش تمام شده", "این گوشی‌ام"
    if (owner !== undefined && /^(a lot of|this)$/.test(start.before?.en ?? '')) return []
    if (owner !== undefined) return [{ thing: { ...thing, owner: person(owner), isCertain: true }, next }]
    return behind(tokens, next, thing, isLinked).map(withHouse(tokens))
  }
  const name = nameOf(token.plain)
  return name && !start.before ? [{ thing: { ...kept(name.fa, name.en), ...start, qualities: [] }, next: at + 1 }] : []
}

/** "خیابان ولیعصر، پلاک ۱۲" */
const withHouse =
  (tokens: readonly Token[]) =>
  ({ thing, next }: Found): Found => {
    const at = tokens[next]?.plain === ',' ? next + 1 : next
    const number = tokens[at + 1]
    if (
      !/^(street|alley|boulevard|square)$/.test(thing.en) ||
      tokens[at]?.plain !== 'پلاک' ||
      !number ||
      !isNumber(number)
    )
      return { thing, next }
    return { thing: kept('', `No. ${number.plain}, ${englishThing(thing)}`), next: at + 2 }
  }

function behind(tokens: readonly Token[], at: number, thing: Thing, isLinked: boolean): Found[] {
  const token = tokens[at]
  const found: Found[] = isLinked ? [] : [{ thing, next: at }]
  if (!token) return found
  const place = placeOf(tokens, at, thing, persianThingsAt)
  if (place) return [{ thing: { ...thing, place: place.text, isCertain: true }, next: place.next }]
  if (isStateOf(tokens, at, thing)) return found
  const street = streets.test(thing.en) ? nameOf(token.plain) : undefined
  if (street) return [{ thing: { ...thing, owner: kept(street.fa, street.en) }, next: at + 1 }]
  const ended = qualifiedAt(tokens, at, thing, isLinked)
  if (ended) return ended.isOpen ? [ended, ...found] : [ended]
  const adjective = adjectiveOf(token.plain)
  // "موافق" is only said of somebody.
  // "هتل نزدیک میدان" is near it.
  if (adjective?.en === 'near' && nounOf(tokens[at + 1]?.plain ?? '')) return found
  // "بانک منتظرت هستم"
  if (/^(waiting|worried|satisfied|glad|sure|grateful)$/.test(adjective?.en ?? '')) return found
  const isOfLiving = /^(sick|tired|hungry|thirsty|pregnant|asleep|awake|married)$/.test(adjective?.en ?? '')
  if (isOfLiving && !isSomebody(thing.en)) return found
  if (adjective && !adjective.isMost && !/^(in|out of|up to) /.test(adjective.en))
    found.unshift(...behind(tokens, at + 1, withQuality(thing, adjective), false))
  else if (!thing.label && !thing.count && !amountAt(tokens, at, 'fa') && isNumbered(tokens, at, thing)) {
    const label = { fa: toPersianSigns(token.plain), en: token.plain }
    found.unshift(...behind(tokens, at + 1, { ...thing, label }, false))
  } else if (/^(و|یا|,)$/.test(token.plain) && !isLinked) {
    const en = { و: 'and', یا: 'or' }[token.plain] ?? ','
    for (const { thing: other, next } of persianThingsAt(tokens, at + 1)) {
      if (other.person === undefined && (en !== ',' || other.also))
        found.unshift({ thing: { ...thing, also: { joint: { fa: token.plain, en }, thing: other } }, next })
    }
  }
  // "فاکتور شمارهٔ ۳۰۵"
  const numbered = tokens[at + 1]
  if (token.plain === 'شماره' && numbered && isNumber(numbered) && !thing.label && !thing.count && !thing.isPlural) {
    const label = { fa: `شمارهٔ ${toPersianSigns(numbered.plain)}`, en: `number ${numbered.plain}` }
    return behind(tokens, at + 2, { ...thing, label }, false)
  }
  const isOpen = !thing.before || thing.before.en === 'all'
  if (thing.isOne || !isOpen || (thing.isKept && !isMark(tokens[at - 1]!))) return found
  // "نوبت خودم را عوض کنید" is mine.
  if (token.plain === 'خودم')
    return [{ thing: { ...thing, owner: person(0), isCertain: true }, next: at + 1 }, ...found]
  if (token.plain === 'خود' || token.plain === 'خودتان')
    return [{ thing: { ...thing, owner: { ...person(4), en: 'own' }, isCertain: true }, next: at + 1 }, ...found]
  const next = tokens[at + 1]?.plain ?? ''
  // "ارسال آن دو روز طول می‌کشد": its delivery, and not those two days.
  if (token.plain === 'آن' && next !== 'را' && !nounOf(next))
    return [{ thing: { ...thing, owner: { ...person(2), en: 'its' }, isCertain: true }, next: at + 1 }]
  // "قطار تهران به مشهد"
  const [start, end] = [nameOf(token.plain), next === 'به' ? nameOf(tokens[at + 2]?.plain ?? '') : undefined]
  if (
    start &&
    end &&
    /^(flight|train|bus|ticket|road|train ticket|bus ticket|plane ticket|flight ticket)$/.test(thing.en)
  )
    return [
      { thing: { ...thing, label: { fa: '', en: `from ${start.en} to ${end.en}` }, isCertain: true }, next: at + 3 },
    ]
  const day = dayOf(tokens, at, thing)
  if (day) return [{ thing: { ...thing, owner: kept(token.plain, day.text), isCertain: true }, next: day.next }]
  // Behind a noun "در" is no door.
  const owners = (token.plain === 'در' ? [] : persianThingsAt(tokens, at)).filter((found) => canOwn(found.thing, thing))
  return [
    ...owners
      .map(({ thing: owner, next }) => ({
        thing: inSize(thing, owner) ?? { ...thing, owner, isCertain: !isBare({ ...owner, qualities: [] }) },
        next,
      }))
      .sort((a, b) => b.next - a.next),
    ...found,
  ]
}
