import { readWords } from '../words/read-words.ts'
import { determiners } from '../words/small-words.ts'
import { amountAt, countAt } from './amounts.ts'
import { englishThing, isBare, streets } from './english-things.ts'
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
  /^(price|quality|color|size|name|address|number|code|battery|screen|warranty|weight|cost|link|file|photo|result|date|time|owner|taste|material|box|packaging|door|key|model|length|width|design|delivery|engine|handle|lid)$/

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

  const one = somebody[plain]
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
  const most = tokens[from] && adjectiveOf(tokens[from]!.plain)
  if (most?.isMost) {
    start.qualities = [most]
    start.isCertain = true
    from += 1
  }
  found.push(...nounsAt(tokens, from, start))
  if (one && found.length === 0) found.push({ thing: kept(written, one), next: at + 1 })
  // "۳" alone, or a code
  if (found.length === 0 && count && !before)
    found.push({ thing: kept(count.pair.fa, count.pair.en), next: count.next })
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
    token.plain.endsWith('ی') && !adjectiveOf(token.plain) ? adjectiveOf(token.plain.slice(0, -1)) : undefined
  if (single && !isLinked)
    return [
      { thing: { ...thing, isOne: !thing.isPlural, qualities: [...thing.qualities, single] }, next: at + 1 },
      ...found,
    ]
  // "خواهر کوچکم"
  const mine = /^(.+)([مت])$/.exec(token.plain)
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
  const adjective = adjectiveOf(token.plain)
  if (adjective && !adjective.isMost)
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
  } else if (token.plain === 'و' && !isLinked) {
    for (const { thing: other, next } of persianThingsAt(tokens, at + 1)) {
      if (other.person === undefined)
        found.unshift({ thing: { ...thing, also: { joint: { fa: 'و', en: 'and' }, thing: other } }, next })
    }
  }
  const isOpen = !thing.before || thing.before.en === 'all'
  if (thing.isOne || !isOpen || (thing.isKept && !isMark(tokens[at - 1]!))) return found
  if (token.plain === 'خود' || token.plain === 'خودم' || token.plain === 'خودتان')
    return [{ thing: { ...thing, owner: { ...person(4), en: 'own' }, isCertain: true }, next: at + 1 }, ...found]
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
