/*
 * Reads Persian noun phrases from a row of words and words them in English, with number, article,
 * owners and qualities in English order. Dictionary lookups go through entriesAt, which tries each
 * word in several stemmed forms. thingAt takes an amount and a head noun, then gathers what
 * follows until nothing more belongs to it; thingsAt joins such phrases into a list. Every reader
 * starts at a given position and reports where it stopped. Undefined or an empty list means that
 * nothing was found or that the reading is in doubt, so callers must not take a missing result for
 * an end of the words.
 */
import { numberNames, scaleOf } from '#backend/ai/hub/guard/number-names.ts'
import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { broader, deedTable, letters, mannerTable, nounTable, qualityTable } from './work-dictionary.ts'

/** «مشتریان», «گزارش‌های», «کالای»: as the dictionary may have them. */
function stems(word: string): string[] {
  const plain = letters(word)
  // «مدرسه‌ای» is no teacher.
  const one = /ه‌ای$/.test(word) ? plain.slice(0, -2) : plain.replace(/ها(?:ی|یی)?$/, '')
  // Each ending is tried by itself on `one`, never one after another: «مشتریان» gives «مشتری» and
  // «مشتر» besides itself, and the dictionary decides which of them is a word.
  const ends: [RegExp, string][] = [
    // «کالای», but nobody who designs is a «طراحی».
    [/(?<=[اوه])ی$/, ''],
    // «میزان» is no table.
    [/(?<!^(?:میز|جری|پای|زم|درم|فرم|سازم))ان$/, ''],
    [/یان$/, ''],
    [/گان$/, 'ه'],
    [/ا$/, ''],
    [/ات$/, ''],
  ]
  // The order counts: the word as written comes first, because entriesAt keeps only the first form
  // for exact lookups and two for long phrases. Stems under three letters are dropped, as they
  // would match too easily.
  return [...new Set([plain, one, ...ends.map(([end, other]) => one.replace(end, other))])].filter(
    (form) => form === plain || form.length > 2,
  )
}

/** The entries of a table that begin there, longest first. */
export function entriesAt<T>(table: ReadonlyMap<string, T>, words: readonly string[], at: number, isExact = false) {
  const entries: { entry: T; next: number }[] = []
  // No entry of more than seven words can be found. Words are put together without spaces, so the
  // keys of the tables must be written that way too.
  for (let length = Math.min(7, words.length - at); length > 0; length -= 1) {
    const spellings = words
      .slice(at, at + length)
      // Longer phrases are known as they are written.
      .map((word) => stems(word).slice(0, isExact ? 1 : length > 4 ? 2 : undefined))
      .reduce((all, forms) => all.flatMap((start) => forms.map((form) => start + form)), [''])
    // Forms closest to the written word come first, so an entry that fits as written wins over one
    // that needs stemming. Two forms for each of seven words already make 128 spellings, hence the
    // limit above.
    const found = spellings.find((spelling) => table.has(spelling))
    if (found) entries.push({ entry: table.get(found)!, next: at + length })
  }
  return entries
}

export const longest = <T>(table: ReadonlyMap<string, T>, words: readonly string[], at: number, isExact = false) =>
  entriesAt(table, words, at, isExact)[0]
/** «راه‌اندازی VPN» */
const isTool = (word = '') => /^[A-Z][\w+#./-]*$/.test(word)
/**
 * What the dictionary doesn't know still counts as a noun if it starts with a Latin capital.
 * Capitalised words in a row form one name, with the same singular and plural.
 */
function nounAt(words: readonly string[], at: number) {
  const known = longest(nounTable, words, at)
  if (known || !isTool(words[at])) return known
  // «Power BI»
  let next = at + 1
  while (isTool(words[next])) next += 1
  const name = words.slice(at, next).join(' ')
  return { entry: [{ kind: 'tech', one: name, many: name, isKnown: false }], next }
}

const numberOf = (word = '') =>
  numberNames.get(word) ??
  (/^[\d۰-۹]+(?:[.٫][\d۰-۹]+)?$/.test(word) ? Number(latinDigits(word).replace('٫', '.')) : undefined)

const currencies = wordPairs('تومان=tomans تومن=tomans ریال=rials دلار=dollars یورو=euros')
/**
 * The index is the number: 5 finds "five", while 20 or 2.5 finds nothing and stays in digits.
 */
const digits = ['', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine']

const around = wordPairs(
  'بیش‌از=more_than بیشتر‌از=more_than بالای=more_than بالغ‌بر=more_than حدود=about تقریبا=about تقریباً=about نزدیک‌به=nearly حداقل=at_least',
)

/**
 * `count` is the full number and `text` its English wording: «۵۰ میلیون تومان» has 50000000 and
 * "50 million tomans". `next` is a position in the whole row of words, not a length.
 */
interface Amount {
  count: number
  text: string
  isMoney: boolean
  next: number
}

/** «۸۵», «بیست و پنج», «۲۰ هزار», «۵۰ میلیون تومان», «بیش از ۲۰», «۴ ۵ تا» */
export function amountAt(words: readonly string[], at: number): Amount | undefined {
  const two = around.get(`${words[at]}‌${words[at + 1]}`)
  const about = two ?? around.get(words[at] ?? '')
  // The number behind is read by the same method, so "about" can stand before any form of it;
  // without a number the word is no amount.
  if (about) {
    const amount = amountAt(words, at + (two ? 2 : 1))
    return amount && { ...amount, text: `${about} ${amount.text}` }
  }
  let count = numberOf(words[at])
  if (count === undefined) return undefined
  let next = at + 1
  const more = numberOf(words[next])
  // Two neighbouring numbers are a range only if the second is one more: «۴ ۵» gives "4 to 5" and
  // counts as 5, the upper end.
  if (more && more === count + 1) return { count: more, text: `${count} to ${more}`, isMoney: false, next: next + 1 }
  // «صد و بیست و پنج» goes from 100 to 120 to 125. Each part must be a number word smaller than
  // the sum so far, and `?? count` ends the loop at any other word, so that the «و» of a list
  // stays unread.
  while (count > 19 && words[next] === 'و' && (numberNames.get(words[next + 1] ?? '') ?? count) < count) {
    count += numberNames.get(words[next + 1]!)!
    next += 2
  }
  const scale = scaleOf(words[next]) ?? 1
  if (scale > 1) next += 1
  const currency = currencies.get(words[next] ?? '')
  if (currency) next += 1
  // Thousands are multiplied out, millions and more are named: «۲۰ هزار» gives "20,000", «۵۰
  // میلیون» "50 million".
  const inDigits = (count * (scale < 1e6 ? scale : 1)).toLocaleString('en')
  const text = scale < 1e6 ? inDigits : `${inDigits} ${scale < 1e9 ? 'million' : 'billion'}`
  // Number words are used only without scale and currency. A scale above a thousand counts as
  // money even if no currency is named.
  return {
    count: count * scale,
    text: (scale === 1 && !currency && digits[count]) || (currency ? `${text} ${currency}` : text),
    // «با بودجه ۵۰ میلیون»
    isMoney: currency !== undefined || scale > 1e3,
    next,
  }
}

/** «۲۰۰ راس گوسفند»: English counts without them. */
const counters = /^(?:نفر|تا|عدد|دستگاه|مورد|ر[اأ]س|قطعه|جلد|واحد|فقره|حلقه|باب|نوع|شاخه|اصله|تخته|دست|جفت|قلم)$/
/**
 * Looked up through longest, so «متر مربع» in two words finds «مترمربع» before «متر» is tried.
 */
const measures = wordPairs(
  'هکتار=hectares کیلو=kilos کیلوگرم=kilograms تن=tonnes متر=metres مترمربع=square_metres لیتر=litres کیلومتر=kilometres',
)
/**
 * These follow the noun and become an adjective before it, as in "5-person". They are looked up as
 * written, without stemming, so the spelling must match exactly.
 */
const sizes = wordPairs(
  'نفره=person طبقه=storey ساعته=hour روزه=day واحدی=unit کاربره=user متری=metre تنی=tonne هکتاری=hectare تختخوابی=bed صفحه‌ای=page ماهه=month هفته‌ای=week دقیقه‌ای=minute کیلوولت=kV لیتری=litre',
)
/** "an 8-person team" */
const aFor = (next: string) => (/^(?:8|11-|18-|[aeio]|u[^ns])/i.test(next) ? 'an' : 'a')

/** "Monthly financial reports" */
const comesFirst =
  /^(?:large|small|new|old|young|important|heavy|light|daily|weekly|monthly|annual|quarterly|regular|used)$/

/**
 * `text` is finished English, article or number included. `isCounted` lets tailAt accept a thing
 * whatever its kind and choose "a day" over "every day".
 */
export interface Thing {
  kind: string
  /** Of the last thing that it belongs to: «تماس» of «گزارش تماس». */
  ofKind?: string
  isCounted?: boolean
  text: string
  next: number
}

/** «پرونده‌های پزشکی بیماران», «تیم ۵ نفره», «۸ نفر انباردار», «۸ هکتار باغ» */
export function thingAt(words: readonly string[], start: number, isMeant = (_: string) => false): Thing | undefined {
  const amount = amountAt(words, start)
  const from = amount?.next ?? start
  if (amount?.isMoney) {
    // «۳ میلیارد تومان سرمایه»
    const of = nounAt(words, from)
    // Only a noun of money or figures right behind the sum is drawn in with "in"; any other stays
    // unread for the caller.
    const isOf = of && /money|figure/.test(of.entry[0]!.kind)
    const text = isOf ? `${amount.text} in ${of.entry[0]!.many}` : amount.text
    return { kind: 'money', text, next: isOf ? of.next : from, isCounted: true }
  }
  const measure = amount && longest(measures, words, from)
  if (measure) {
    // What is measured is read as a thing of its own and loses its "the", so «۸ هکتار باغ» starts
    // with "eight hectares of". With nothing behind it, the measure stands alone as an amount.
    const measured = thingAt(words, measure.next, isMeant)
    const unit = amount.count === 1 ? measure.entry.replace(/s$/, '') : measure.entry
    const text = `${amount.text} ${unit}`
    return measured
      ? { ...measured, text: `${text} of ${measured.text.replace(/^the /, '')}`, isCounted: true }
      : { kind: 'amount', text, next: measure.next, isCounted: true }
  }
  // A counting word is skipped only if a noun follows it; otherwise it is read as the noun itself.
  const own = nounAt(words, from)
  const behind = amount && counters.test(words[from] ?? '') ? nounAt(words, from + 1) : undefined
  const head = behind ?? own
  if (!head) return undefined
  const fitting = head.entry.filter((noun) => isMeant(noun.kind))
  // «مدیریت هتل»: the one that they work for.
  // «موجودی» of a shop or of a cash machine: who can tell?
  if (new Set(fitting.map((noun) => noun.one)).size > 1) return undefined
  // isMeant is a wish, not a filter: if no meaning fits, the first one of the dictionary is taken.
  const { kind, one, many, isKnown } =
    fitting.find((noun) => noun.isKnown) ?? fitting.find((noun) => noun.kind in broader) ?? fitting[0] ?? head.entry[0]!
  let { next } = head
  let ofKind: string | undefined
  let size: string | undefined
  let ages = ''
  const [owners, described, parts]: [string[], string[], string[]] = [[], [], []]
  // Every branch has to move `next` forward or leave the loop. A manner phrase ends the thing,
  // because tailAt reads it afterwards.
  for (;;) {
    const measured = amountAt(words, next)
    const unit = measured && numberOf(words[next]) ? sizes.get(words[measured.next] ?? '') : undefined
    if (measured && unit) {
      size = `${measured.count}${unit === 'kV' ? ' ' : '-'}${unit}`
      next = measured.next + 1
      continue
    }
    const aged = agesAt(words, next)
    if (aged) {
      ages = aged.text
      next = aged.next
      continue
    }
    // «دادن داروها سر ساعت»
    if (longest(mannerTable, words, next)) break
    // «آزمایش‌های PCR»
    if (/^[A-Za-z][\w+#-]*$/.test(words[next] ?? '')) {
      described.push(words[next]!)
      next += 1
      continue
    }
    // «مهمان» is not «مهم».
    const quality = longest(qualityTable, words, next, true)
    // Where a word could be both, the quality wins if it covers at least as many words as the
    // noun.
    const more = nounAt(words, next)
    if (quality && (!more || quality.next >= more.next)) {
      // If no second quality follows the «و», it stays unread and thingsAt may take it as the link
      // to another thing.
      const isBoth = words[quality.next] === 'و'
      const other = isBoth ? longest(qualityTable, words, quality.next + 1, true) : undefined
      described.unshift(other ? `${quality.entry} and ${other.entry}` : quality.entry)
      next = (other ?? quality).next
    } else if (more) {
      // Persian puts the describing noun behind, English in front, hence unshift. People who own
      // something become a possessive in `owners`, other nouns stand in the singular in `parts`.
      const entry = more.entry[0]!
      // "Modems and internet connections problems"
      if (entry.one.includes(' and ')) return undefined
      // «سامانه سیب» is called so.
      if (/^(?:tech|net|device)$/.test(kind) && /^(?:plant|food|bake|animal)$/.test(entry.kind)) return undefined
      // "Employees’ computer problems", "team meetings"
      if (entry.kind === 'staff' && entry.many !== entry.one && !entry.isKnown) owners.push(`${entry.many}’`)
      else if (entry.kind === 'client' && entry.many === entry.one && !/[’s]$/.test(entry.many))
        owners.push(`${entry.many}’s`)
      // "Customer complaints", but "customers’ mobile phones"
      else if (entry.kind === 'client' && /^\w+s$/.test(entry.many) && /goods|device|gear|car|clothes|money/.test(kind))
        owners.push(`${entry.many}’`)
      else parts.unshift(entry.one)
      ofKind = entry.kind
      next = more.next
    } else break
    // Longer rows of nouns are read in several ways.
    if (owners.length + described.length + parts.length > 2 || parts.length > 1) return undefined
  }
  // The plural ending is looked for on the last word of the head noun, not on what describes it.
  const isMany = (amount && amount.count !== 1) || /ها(?:ی|یی)?$/.test(letters(words[head.next - 1] ?? ''))
  // An uncounted noun without plural ending is meant in general and gets the English plural,
  // unless it is known or has a size.
  const noun = amount?.count === 1 || (isMany ? false : isKnown || size) ? one : many
  // Nobody bakes "1500 bread".
  if (
    amount &&
    amount.count > 1 &&
    one === many &&
    !/s$|people|staff|sheep|fish|children|women|men|poultry|trout/.test(many)
  )
    return undefined
  const qualities = described.toSorted((a, b) => Number(comesFirst.test(b)) - Number(comesFirst.test(a)))
  // The order is size, owners, qualities, parts, noun. A client's size in days, weeks or months is
  // an age: "6-month" becomes "6-month-old".
  const said = [size && kind === 'client' ? size.replace(/-(?:month|week|day)$/, '$&-old') : size, ...owners]
    .concat(
      [...qualities, ...parts, noun].join(' ').replace(/^(\w+) ((?:dai|week|month)ly|annual|quarterly) /, '$2 $1 '),
    )
    .filter(Boolean)
    .join(' ')
  // «تیم ۵ نفره» has no amount but a size, so it gets "a 5-person team". Nouns with one form for
  // both numbers take no article here.
  const isOne = amount ? amount.count === 1 : size && noun === one
  const article = isOne ? (one === many ? '' : aFor(said)) : amount ? amount.text : !isMany && isKnown ? 'the' : ''
  return { kind, ofKind, isCounted: amount !== undefined, text: `${article} ${said} ${ages}`.trim(), next }
}

/** «۲ تا ۴ ساله», «زیر ۷ سال» */
function agesAt(words: readonly string[], at: number) {
  // Four words are enough for the longest form, «۲ تا ۴ ساله». The lookahead wants the word to end
  // there, so «سالن» is no age.
  const rest = latinDigits(words.slice(at, at + 4).join(' '))
  const [range, from, to] = /^(\d+) تا (\d+) سال(?:ه)?(?= |$)/.exec(rest) ?? []
  if (range) return { text: `aged ${from} to ${to}`, next: at + 4 }
  const [limit, side, age] = /^(زیر|بالای) (\d+) سال(?:ه)?(?= |$)/.exec(rest) ?? []
  return limit ? { text: `${side === 'زیر' ? 'under' : 'over'} ${age}`, next: at + 3 } : undefined
}

/**
 * «فاکتور و رسید»: what stands side by side is of one kind, or the line could be read in two ways. Commas part things only
 * where the last of them has an «و»; «ثبت اسناد، حقوق، مالیات» are three works.
 */
export function thingsAt(words: readonly string[], at: number, isMeant: (kind: string) => boolean): Thing[] {
  const first = thingAt(words, at, isMeant)
  if (!first) return []
  const all = [first]
  // How many things are certain. In «الف، ب و ج» it stays 1 at the comma and becomes 3 at the «و»;
  // with commas alone only the first is returned, and its `next` points at the comma.
  let sure = 1
  for (let last = first; /^[و،]$/.test(words[last.next] ?? ''); ) {
    const other = thingAt(words, last.next + 1, isMeant)
    // «تیم فنی و طراحی» coordinates no designs.
    const isDeed = other && deedTable.has(letters(words[last.next + 1]!)) && !isMeant(other.kind)
    // If the next thing is of the kind that the last one belongs to, it could continue either of
    // them, so the list ends before it.
    if (!other || isDeed || (last.ofKind && last.ofKind === other.kind && last.kind !== other.kind)) break
    all.push(other)
    if (words[last.next] === 'و') sure = all.length
    last = other
  }
  return all.slice(0, sure)
}
