import { readWords } from '../words/read-words.ts'
import { determiners, measures } from '../words/small-words.ts'
import { amountAt, countAt } from './amounts.ts'
import { englishThing, isBare, isMass, streets } from './english-things.ts'
import type { Thing } from './meaning.ts'
import { adjectiveOf, nameOf, nounOf, type PersianNoun, timeWords } from './persian-words.ts'
import { isMark, isNumber, type Token, toPersianSigns } from './tokens.ts'
import type { Person } from './verb-form.ts'

export interface Found {
  thing: Thing
  next: number
}

const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آنها', 'ایشان']
const determinerWords = readWords(determiners, 'fa')
const measureWords = readWords(measures, 'fa')
/** They count what they stand before and have no word of their own in English. */
const counters = /^(تا|عدد|دانه|دونه|جلد|دستگاه|فقره)$/
const titles: Record<string, string> = { آقای: 'Mr.', خانم: 'Ms.', دکتر: 'Dr.', استاد: 'Professor', مهندس: 'Mr.' }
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
  این: 'this',
  آن: 'it',
}
const attributes =
  /^(price|quality|color|size|name|address|number|code|battery|screen|warranty|weight|cost|link|file|photo|result|date|time|owner|taste|material|fabric|heel|sole|sleeve|collar|smell|lens|sound|speed|memory|handle|cable|box|packaging|door|key|model|length|width|design|delivery|engine|handle|lid)$/

/** "ماهی ۱۵ میلیون تومان" */
const periods: Record<string, string> = {
  ماهی: 'month',
  هفتهای: 'week',
  روزی: 'day',
  سالی: 'year',
  شبی: 'night',
  ساعتی: 'hour',
  ماهانه: 'month',
}
const sums = /^(discount|deposit|profit|credit|debt|tax|fine|commission|loss|loan)$/

const spans = /^(minute|hour|day|week|month|year|time)$/

const person = (index: number): Thing => ({
  fa: pronouns[index]!,
  en: '',
  person: Math.min(index, 5) as Person,
  qualities: [],
  isCertain: true,
})

const kept = (fa: string, en: string): Thing => ({ fa, en, isKept: true, qualities: [], isCertain: true })

/** All that a noun can have behind it, the longest reading first. */
export function persianThingsAt(tokens: readonly Token[], at: number): Found[] {
  const token = tokens[at]
  if (!token) return []
  const { plain, written } = token
  const next = tokens[at + 1]

  if (pronouns.includes(plain))
    return [{ thing: plain === 'ایشان' ? person(5) : person(pronouns.indexOf(plain)), next: at + 1 }]
  const title = titles[plain]
  const name = next && nameOf(next.plain)
  if (title && next && (name || (/^(آقای|خانم)$/.test(plain) && isUnknown(next)))) {
    const last = tokens[at + 2] && nameOf(tokens[at + 2]!.plain)
    const en = [title, name?.en ?? next.written, last?.en].filter(Boolean).join(' ')
    return [{ thing: kept(written, en), next: at + (last ? 3 : 2) }]
  }
  // "مبلغ ۵۰ هزار تومان"
  if (plain === 'مبلغ' && amountAt(tokens, at + 1, 'fa')) return persianThingsAt(tokens, at + 1)
  const per = periods[plain]
  const amount = amountAt(tokens, per ? at + 1 : at, 'fa')
  if (amount && per) return [{ thing: kept(amount.pair.fa, `${amount.pair.en} per ${per}`), next: amount.next }]
  const worth = amount && tokens[amount.next] && nounOf(tokens[amount.next]!.plain)
  if (amount && worth && sums.test(worth.en)) {
    // "۹۰ هزار تومان تخفیف"
    const size = amount.isMoney ? { label: { fa: '', en: `of ${amount.pair.en}` } } : { qualities: [amount.pair] }
    return [{ thing: { fa: worth.fa, en: worth.en, isOne: true, qualities: [], ...size }, next: amount.next + 1 }]
  }
  if (amount) return [{ thing: kept(amount.pair.fa, amount.pair.en), next: amount.next }]

  const one = plain === 'هیچکدام' && next?.plain === 'از' ? undefined : somebody[plain]
  if (one && /^any|thing$/.test(one)) return [{ thing: kept(written, one), next: at + 1 }]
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
  if (before) {
    if (before.pair.en === 'a') start.isOne = true
    else start.before = before.pair
    start.isCertain = /^(this|that|all|the same)$/.test(before.pair.en)
    from += before.count
  }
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
      if (what.isKept || what.owner?.person !== undefined || (isSpan && !/(experience|warranty)$/.test(what.en)))
        continue
      const isPlural = !isSpan && !measure.en.endsWith('byte')
      const en = `of ${englishThing({ ...what, isPlural }, 'object', false).replace(/^an? /, '')}`
      found.push({ thing: { ...thing, label: { fa: '', en } }, next })
    }
    if (!isSpan) found.push({ thing, next: at + length })
  }
  return found
}

const isLabel = (tokens: readonly Token[], at: number) => /[-/]/.test(tokens[at]!.plain) || tokens[at]!.plain.length > 6

/** No word of ours: it may be a name. */
export const isUnknown = ({ plain }: Token): boolean =>
  /^\p{L}/u.test(plain) && !timeWords.has(plain) && !nounOf(plain) && !adjectiveOf(plain) && !nameOf(plain)

function headAt(tokens: readonly Token[], at: number): { noun: PersianNoun; next: number } | undefined {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    if (row.length < count) continue
    const [first, ...others] = row.map(({ plain }) => plain)
    // "در سه رنگ" is no door, "جای نگرانی" no place, and "شرکت در جلسه" no company.
    const behind = tokens[at + 1]?.plain ?? ''
    if (count === 1 && (first === 'جای' || (first === 'شرکت' && behind === 'در'))) continue
    if (first === 'در' && count === 1 && behind !== 'را' && !adjectiveOf(behind)) continue
    const noun = nounOf([first, ...others].join(''))
    // "را هم" is no "راهم": words join only where one is written in parts.
    const isWhole =
      count > 1 ? /[ \u200c]/.test(noun?.fa ?? '') : !adjectiveOf(first!) || nounOf(first!)?.fa === row[0]!.written
    if (noun && isWhole) return { noun, next: at + count }
    // "کارت‌های اعتباری"
    const many = count > 1 && first!.endsWith('های') && nounOf([first!.slice(0, -3), ...others].join(''))
    if (many && /[ \u200c]/.test(many.fa)) return { noun: { ...many, isPlural: true }, next: at + count }
  }
  return undefined
}

function nounsAt(tokens: readonly Token[], at: number, start: Partial<Thing>): Found[] {
  const token = tokens[at]
  if (!token) return []
  if (isMark(token)) return behind(tokens, at + 1, { ...kept(token.plain, token.plain), ...start } as Thing, false)
  const head = headAt(tokens, at)
  if (head) {
    const { noun, next } = head
    const { fa, en, isPlural, isOne, owner, isLinked } = noun
    const thing: Thing = { qualities: [], ...start, fa, en, isPlural, isOne: isOne || start.isOne }
    // Whose it is only shows where it can be no person's: "کیفیتش".
    if (owner === 2 && !attributes.test(en)) return []
    if (owner !== undefined && start.before?.en === 'a lot of') return []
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
  const street = streets.test(thing.en) ? nameOf(token.plain) : undefined
  if (street) return [{ thing: { ...thing, owner: kept(street.fa, street.en) }, next: at + 1 }]
  // "سال خوبی" is one good year.
  const single =
    /[^او]ی$/.test(token.plain) && !adjectiveOf(token.plain) && nounOf(token.plain)?.isOne !== false
      ? adjectiveOf(token.plain.slice(0, -1))
      : undefined
  // "برق کمی"
  if (token.plain === 'کمی') {
    const few = { fa: 'کم', en: isMass(thing.en) ? 'little' : 'few' }
    return [{ thing: { ...thing, before: few, isPlural: few.en === 'few' }, next: at + 1 }]
  }
  if (single)
    return [
      { thing: { ...thing, isOne: !thing.isPlural, qualities: [...thing.qualities, single] }, next: at + 1 },
      ...found,
    ]
  // "خواهر کوچکم"
  const mine = /^(.+?)ا?([مت])$/.exec(token.plain)
  const near = mine && !adjectiveOf(token.plain) && !thing.isOne ? adjectiveOf(mine[1]!) : undefined
  if (near && !isLinked) {
    const owned = {
      ...thing,
      qualities: [...thing.qualities, near],
      owner: person(mine![2] === 'م' ? 0 : 1),
      isCertain: true,
    }
    return [{ thing: owned, next: at + 1 }, ...found]
  }
  // "بوی خیلی خوبی"
  const [much, what] = [token.plain, tokens[at + 1]?.plain ?? '']
  const very = /^(خیلی|بسیار)$/.test(much) && what.endsWith('ی') ? adjectiveOf(what.slice(0, -1)) : undefined
  if (very) {
    const quality = { ...very, en: `very ${very.en}` }
    return [{ thing: { ...thing, isOne: !thing.isPlural, qualities: [...thing.qualities, quality] }, next: at + 2 }]
  }
  const adjective = adjectiveOf(token.plain)
  // "موافق" is only said of somebody.
  if (adjective && !adjective.isMost && !/^(in|out of|up to) /.test(adjective.en))
    found.unshift(...behind(tokens, at + 1, { ...thing, qualities: [...thing.qualities, adjective] }, false))
  else if (
    (isNumber(token) || isMark(token)) &&
    !thing.label &&
    !thing.count &&
    !amountAt(tokens, at, 'fa') &&
    (isLabel(tokens, at) || !countedNoun(tokens, at))
  ) {
    const label = { fa: toPersianSigns(token.plain), en: token.plain }
    found.unshift(...behind(tokens, at + 1, { ...thing, label }, false))
  } else if (/^(و|یا|,)$/.test(token.plain) && !isLinked) {
    const en = { و: 'and', یا: 'or' }[token.plain] ?? ','
    for (const { thing: other, next } of persianThingsAt(tokens, at + 1)) {
      if (other.person === undefined && (en !== ',' || other.also))
        found.unshift({ thing: { ...thing, also: { joint: { fa: token.plain, en }, thing: other } }, next })
    }
  }
  const isOpen = !thing.before || thing.before.en === 'all'
  if (thing.isOne || !isOpen || (thing.isKept && !isMark(tokens[at - 1]!))) return found
  if (token.plain === 'خود' || token.plain === 'خودم' || token.plain === 'خودتان')
    return [{ thing: { ...thing, owner: { ...person(4), en: 'own' }, isCertain: true }, next: at + 1 }, ...found]
  const next = tokens[at + 1]?.plain ?? ''
  // "ارسال آن دو روز طول می‌کشد": its delivery, and not those two days.
  if (token.plain === 'آن' && next !== 'را' && !nounOf(next))
    return [{ thing: { ...thing, owner: person(2), isCertain: true }, next: at + 1 }]
  // Behind a noun "در" is no door.
  const owners = (token.plain === 'در' ? [] : persianThingsAt(tokens, at)).filter(
    ({ thing: owner }) =>
      !owner.isOne &&
      !(owner.isKept && /^(any|every|no|this$|it$)/.test(owner.en)) &&
      !/^\d/.test(owner.en) &&
      !/^(hour|minute|time)$/.test(owner.en) &&
      !(spans.test(owner.en) && (owner.count || owner.label || isBare(owner))),
  )
  return [
    ...owners
      .map(({ thing: owner, next }) => ({
        thing: inSize(thing, owner) ?? { ...thing, owner, isCertain: !isBare(owner) },
        next,
      }))
      .sort((a, b) => b.next - a.next),
    ...found,
  ]
}

/** "کفش سایز ۴۰" */
const inSize = (thing: Thing, { en, label }: Thing): Thing | undefined =>
  en === 'size' && label && !thing.label
    ? { ...thing, isOne: true, label: { fa: '', en: `in size ${label.en}` } }
    : undefined

const countedNoun = (tokens: readonly Token[], at: number) => {
  const next = tokens[at + 1]
  return next !== undefined && nounOf(next.plain) !== undefined
}
