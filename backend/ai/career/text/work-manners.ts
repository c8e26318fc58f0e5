/*
 * Renders in English what a Persian work phrase says around its verb and object: how often, by how
 * much, with what, where and for whom. The readers take the words with a position and give back
 * English text with the position of the next unread word, or undefined so that the caller can try
 * something else. earlyAt reads what precedes the object, tailAt what follows it; both ask
 * mannerTable before changeAt. tailAt then goes through times, staff counts, routes, places, tools
 * and things, and the first branch that applies decides, so their order matters.
 */
import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { cities, skills } from './vocabulary.ts'
import { landTable, letters, mannerTable } from './work-dictionary.ts'
import { amountAt, longest, type Thing, thingsAt } from './work-objects.ts'

const prepositions = wordPairs('با=with برای=for جهت=for به=to از=from در=in روی=on')
const units = wordPairs(
  'ثانیه=seconds دقیقه=minutes ساعت=hours روز=days هفته=weeks ماه=months نفر=people عدد= واحد=units تن=tonnes',
)
const times = wordPairs('روز=day هفته=week ماه=month سال=year ساعت=hour شیفت=shift')

/** Of whom or where English says these words with the verb: «رساندن غذا به مشتری», but nobody orders anything "to" somebody. */
const takes: Readonly<Record<string, RegExp>> = {
  to: /^(?:deliver|send|teach|sell|provide|present|add|give|drive|transport|serve|transfer|move|take|carry|hand over|explain|report|introduce|show|distribute|export|lend|submit|refer|assign|recommend|read|rent out)(?: |$)/,
  from: /^(?:take|collect|buy|purchase|order|receive|obtain|request|import|source|transport|pick|extract|recruit|clear|translate|download|draw|carry|hire|harvest|deliver)(?: |$)/,
}
/**
 * Group 1 drops the article and the plural ending: "the trucks" leaves "truck", from which tailAt
 * makes "by truck".
 */
const vehicle =
  /^(?:the )?((?:pickup |dump )?(?:car|van|truck|lorry|bus|minibus|motorcycle|bicycle|train|ship|tractor|crane|forklift|taxi|trailer truck))(?:e?s)?$/

const cityTable = new Map(cities.map(([persian, english = '']) => [letters(persian), english]))
/**
 * Lands go first: a name found in landTable is taken from there even if cityTable holds a longer
 * one.
 */
const landAt = (words: readonly string[], at: number) => longest(landTable, words, at) ?? longest(cityTable, words, at)

/** «بندرعباس و ترکیه» */
function landsAt(words: readonly string[], at: number) {
  const first = landAt(words, at)
  if (!first) return undefined
  const names = [first.entry]
  let { next } = first
  // nextLand reads the shared `next`, so it has to be moved before the loop asks again. An «و» or
  // comma with no place behind it stays unread.
  for (let other = nextLand(); other; other = nextLand()) {
    names.push(other.entry)
    next = other.next
  }
  return { names, next }
  function nextLand() {
    return /^[و،]$/.test(words[next] ?? '') ? landAt(words, next + 1) : undefined
  }
}

/** «از ۶ ثانیه به ۲ ثانیه», «۴۰ درصد» */
function changeAt(words: readonly string[], at: number) {
  // The matched text is counted in words to find the next position: «تا ۴۰ درصد» gives "by 40%"
  // and moves on by three, «۴۰٪» by one.
  const [share, percent] =
    /^(?:(?:به|تا) میزان |تا |حدود )?([\d.]+) ?(?:٪|درصدی?)(?= |$)/.exec(latinDigits(words.slice(at).join(' '))) ?? []
  if (share) return { text: `by ${percent}%`, next: at + share.split(' ').length }
  if (words[at] !== 'از') return undefined
  const sides: string[] = []
  let next = at
  const named: string[] = []
  // Both sides need their own preposition and a number, or nothing is read at all. «از ۶ ثانیه به
  // ۲ ثانیه» fills sides with 6 and 2 and named with "seconds" twice, which ends as "from 6 to 2
  // seconds".
  for (const side of [/^از$/, /^(?:به|تا)$/]) {
    const amount = side.test(words[next] ?? '') ? amountAt(words, next + 1) : undefined
    if (!amount) return undefined
    next = amount.next
    const isShare = /^(?:درصد|٪)$/.test(words[next] ?? '')
    const unit = isShare ? '%' : units.get(words[next] ?? '')
    if (unit !== undefined) next += 1
    named.push(isShare ? '' : amount.count === 1 ? (unit ?? '').replace(/s$/, '') : (unit ?? ''))
    // amountAt spells small numbers as words and may put "about" before others; such texts are
    // written again from the count, so "six" becomes "6".
    const plain = /^[a-z]/.test(amount.text) ? amount.count.toLocaleString('en') : amount.text
    sides.push(isShare ? `${plain}%` : plain)
  }
  // «از ۲ به ۵ نفر» says it once.
  const [before, after] = named
  const isOne = !before || before === after
  return { text: `from ${sides[0]}${isOne ? '' : ` ${before}`} to ${sides[1]} ${after}`.trim(), next }
}

/** «۴۰ درصد», «آخر شب»: what stands before its object as well: «رساندن روزی ۲۰ سفارش», «کاهش ۳۰ درصدی هزینه‌ها» */
export function earlyAt(words: readonly string[], at: number) {
  // A number behind the word makes it a rate: «روزی ۲۰ سفارش» gives "a day" and leaves the 20 to
  // be read with the object. Without one, only endings as in «روزانه» or «هفتگی» pass, and a word
  // like «ماهی» goes on to the other tables.
  const often = oftenSaid.get(letters(words[at] ?? ''))
  // «صید ماهی»
  const isCounted = often && amountAt(words, at + 1) !== undefined
  if (often && (isCounted || /انه$|تگی$/.test(words[at]!)))
    return { text: isCounted ? `a ${often}` : `every ${often}`, next: at + 1 }
  const manner = longest(mannerTable, words, at)
  return manner ? { text: manner.entry, next: manner.next } : changeAt(words, at)
}
const oftenSaid = wordPairs(
  'روزانه=day هفتگی=week ماهانه=month سالانه=year روزی=day هفتهای=week ماهی=month سالی=year ساعتی=hour',
)

/** How it is done: «با اکسل», «هر سه ماه», «به بندرعباس و ترکیه», «در روز» */
export function tailAt(
  words: readonly string[],
  at: number,
  verb: string,
  last?: Thing,
): { text: string; next: number } | undefined {
  const manner = longest(mannerTable, words, at)
  if (manner) return { text: manner.entry, next: manner.next }
  const change = changeAt(words, at)
  if (change) return change
  // «۸۰ کارتن در روز»
  const time = words[at] === 'در' && times.get(words[at + 1] ?? '')
  // A counted object, or a digit in the verb phrase, makes it a rate ("a day"); otherwise it is a
  // habit ("every day", "hourly").
  if (time)
    return {
      text: last?.isCounted || /\d/.test(verb) ? `a ${time}` : `every ${time}`.replace('every hour', 'hourly'),
      next: at + 2,
    }
  // «حقوق ۴۵ نفر پرسنل»
  if (amountAt(words, at)) {
    const [of] = thingsAt(words, at, (kind) => kind === 'staff')
    // A bare count of people is accepted only behind papers, money or cases. Otherwise tailAt ends
    // here, without trying the branches below.
    return of && /client|staff/.test(of.kind) && /paper|money|case/.test(last?.kind ?? '')
      ? { text: `for ${of.text}`, next: of.next }
      : undefined
  }
  // «بین بندرعباس و تهران», «در مسیر تهران مشهد»
  const way = /^(?:در )?(?:بین|(?:مسیر|خط|جاده)) /.exec(words.slice(at).join(' '))?.[0].split(' ').length
  // The match ends in a space, so split counts one piece too many: «در مسیر » has three pieces and
  // the place stands at `at + 2`.
  const start = way && landAt(words, at + way - 1)
  const end = start && landAt(words, start.next + (/^(?:و|به|تا|-)$/.test(words[start.next] ?? '') ? 1 : 0))
  if (end) return { text: `between ${start.entry} and ${end.entry}`, next: end.next }
  const preposition = prepositions.get(words[at] ?? '')
  if (!preposition) return undefined
  // Named places come before the verb test, so "to" or "from" with a city suits any verb.
  const lands = /^(?:to|from|in)$/.test(preposition) ? landsAt(words, at + 1) : undefined
  if (lands) return { text: `${preposition} ${joined(lands.names)}`, next: lands.next }
  if (takes[preposition] && !takes[preposition].test(verb)) return undefined
  const rest = words.slice(at + 1).join(' ')
  // Tools are accepted only if every part up to the end of the words is one, which is why `next`
  // may jump to words.length.
  const tools = rest.split(' و ').map(toolNamed)
  if (/^(?:with|in)$/.test(preposition) && tools.every(Boolean))
    return { text: `${preposition} ${joined(tools as string[])}`, next: words.length }
  const places = preposition === 'in' || preposition === 'to'
  const things = thingsAt(words, at + 1, (kind) => kind === 'place' && places)
  const [first] = things
  // «کمک به مسافر برای بار» carries it.
  if (preposition === 'for' && verb.startsWith('help')) return undefined
  // Only the first thing is tested. A counted one passes whatever its kind, and prepositions
  // without a row in fits accept every kind.
  if (!first || !(first.isCounted || (fits[preposition] ?? /./).test(first.kind))) return undefined
  const text = joined(things.map((thing) => thing.text))
  // An uncounted vehicle is a means of travel ("by truck"); a counted one keeps "with".
  const [, ride] = (preposition === 'with' && !first.isCounted && vehicle.exec(text.replace(/lorries$/, 'lorry'))) || []
  const isOn = /(?:site|page|app|street|farm|system)s?$/.test(text)
  const where = isOn ? 'on' : (placedBy[first.kind] ?? 'in')
  return {
    text: ride ? `by ${ride}` : `${preposition === 'in' ? where : preposition} ${text}`,
    next: things.at(-1)!.next,
  }
}

/** «در انتخاب محصول» is in no product. */
const fits: Readonly<Record<string, RegExp>> = {
  in: /^(?:place|building|event|net|tech|shelf|firm)$/,
  for: /^(?:client|staff|firm|event|place|building|paper|tech|net|goods|media|animal|case|gear|car)$/,
  with: /^(?:client|staff|firm|gear|device|car|goods|tech|money|media)$/,
  on: /^(?:goods|gear|building|car|media|paper)$/,
}
const placedBy: Readonly<Record<string, string>> = { net: 'on', event: 'at', shelf: 'on', firm: 'at' }

const toolNamed = (text: string) =>
  /^[\w.+# -]+$/.test(text) ? text : skills.find((entry) => entry.includes(text) && /^[A-Z]/.test(entry[1] ?? ''))?.[1]

/** "meat, chicken and rice": what is a pair already is no pair in a longer list. */
export function joined(texts: readonly string[]): string {
  // An empty list gives an empty text, and a lone pair such as "meat and chicken" comes back
  // unsplit.
  if (texts.length < 2) return texts[0] ?? ''
  const all = texts.flatMap((text) => (/^\w+ and \w+$/.test(text) ? text.split(' and ') : text))
  return `${all.slice(0, -1).join(', ')} and ${all.at(-1)}`
}
