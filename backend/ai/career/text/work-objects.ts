import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { pluralOf } from '#backend/ai/voice/translator/grammar/english-endings.ts'
import { isSomebody } from '#backend/ai/voice/translator/grammar/english-things.ts'
import { isThingOfKind } from '#backend/ai/voice/translator/grammar/kinds.ts'
import { nounOf } from '#backend/ai/voice/translator/grammar/persian-words.ts'
import { persianSenses } from '#backend/ai/voice/translator/words/persian-senses.ts'
import { plainPersian } from '#backend/ai/voice/translator/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { deedTable, letters, nounTable, qualityTable } from './work-dictionary.ts'

/** «مشتریان», «گزارش‌های», «کالای»: as the dictionary may have them. */
function stems(word: string): string[] {
  const plain = letters(word)
  const one = plain.replace(/ها(?:ی|یی)?$/, '')
  const ends: [RegExp, string][] = [
    // «کالای», but nobody who designs is a «طراحی».
    [/(?<=[اوه])ی$/, ''],
    [/ان$/, ''],
    [/یان$/, ''],
    [/گان$/, 'ه'],
    [/ا$/, ''],
    [/ات$/, ''],
  ]
  return [...new Set([plain, one, ...ends.map(([end, other]) => one.replace(end, other))])].filter(
    (form) => form === plain || form.length > 2,
  )
}

/** The entries of a table that begin there, longest first. */
export function entriesAt<T>(table: ReadonlyMap<string, T>, words: readonly string[], at: number) {
  const entries: { entry: T; next: number }[] = []
  for (let length = Math.min(7, words.length - at); length > 0; length -= 1) {
    const spellings = words
      .slice(at, at + length)
      // Longer phrases are known as they are written.
      .map((word) => (length > 4 ? stems(word).slice(0, 2) : stems(word)))
      .reduce((all, forms) => all.flatMap((start) => forms.map((form) => start + form)), [''])
    const found = spellings.find((spelling) => table.has(spelling))
    if (found) entries.push({ entry: table.get(found)!, next: at + length })
  }
  return entries
}
const ambiguous = new Set(persianSenses.nouns.match(/^[^=]+(?= = )/gm)?.map(letters))
const kindsElsewhere = Object.entries({
  document: 'paper',
  meal: 'food',
  food: 'food',
  drink: 'food',
  vehicle: 'car',
  device: 'gear',
  clothes: 'goods',
  furniture: 'goods',
  container: 'goods',
  medicine: 'goods',
  event: 'event',
  animal: 'animal',
  place: 'place',
})

/** What the translator knows; of most it doesn't know what they are, so only what is done to anything fits them. */
function nounElsewhere(words: readonly string[], at: number) {
  for (let length = Math.min(3, words.length - at); length > 0; length -= 1) {
    const text = words.slice(at, at + length).join(' ')
    const noun =
      ambiguous.has(letters(text)) || /^(?:و|در|به|از|با|برای|هر|را|بین|تا|زیر|که)(?: |$)| و /.test(text)
        ? undefined
        : nounOf(plainPersian(text))
    if (!noun || noun.owner !== undefined) continue
    const one = noun.en
    const kind = isSomebody(one)
      ? 'client'
      : (kindsElsewhere.find(([name]) => isThingOfKind(one, name))?.[1] ?? 'thing')
    return { entry: [{ kind, one, many: pluralOf(one), isKnown: false, isGuess: true }], next: at + length }
  }
  return undefined
}

const nounAt = (words: readonly string[], at: number) => longest(nounTable, words, at) ?? nounElsewhere(words, at)

export const longest = <T>(table: ReadonlyMap<string, T>, words: readonly string[], at: number) =>
  entriesAt(table, words, at)[0]

export const numberOf = (word = '') =>
  numberNames.get(word) ?? (/^[\d۰-۹]+$/.test(word) ? Number(latinDigits(word)) : undefined)

const inDigits = (count: number) => count.toLocaleString('en')
/** "an 8-person team" */
const aFor = (size: string) => (/^(?:8|11-|18-)/.test(size) ? 'an' : 'a')
const digits = ['', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine']

export interface Thing {
  kind: string
  /** Of the last thing that it belongs to: «تماس» of «گزارش تماس». */
  ofKind?: string
  isGuess?: boolean
  text: string
  next: number
}

/** «پرونده‌های پزشکی بیماران», «تیم ۵ نفره», «۸ نفر انباردار» */
export function thingAt(words: readonly string[], start: number, isMeant = (_: string) => false): Thing | undefined {
  const count = numberOf(words[start])
  const counted =
    count === undefined ? start : start + (/^(?:نفر|تا|عدد|دستگاه|مورد)$/.test(words[start + 1] ?? '') ? 2 : 1)
  // «۱۲ نفر»
  const head = nounAt(words, counted) ?? (counted > start + 1 ? nounAt(words, start + 1) : undefined)
  if (!head) return undefined
  const fitting = head.entry.filter((noun) => isMeant(noun.kind))
  // «مدیریت هتل»: the one that they work for.
  const { kind, one, many, isKnown } = fitting.find((noun) => noun.isKnown) ?? fitting[0] ?? head.entry[0]!
  let { next } = head
  let ofKind: string | undefined
  let size: string | undefined
  const [owners, described, parts]: [string[], string[], string[]] = [[], [], []]
  for (;;) {
    const measure = numberOf(words[next])
    const unit = { نفره: 'person', طبقه: 'storey', ساعته: 'hour', روزه: 'day' }[words[next + 1] ?? '']
    if (measure !== undefined && unit) {
      size = `${measure}-${unit}`
      next += 2
      continue
    }
    // «دادن داروها سر ساعت»
    if (longest(moments, words, next)) break
    // «آزمایش‌های PCR»
    if (/^[A-Za-z][\w+#-]*$/.test(words[next] ?? '')) {
      described.push(words[next]!)
      next += 1
      continue
    }
    const quality = longest(qualityTable, words, next)
    const more = nounAt(words, next)
    if (quality && (!more || quality.next >= more.next)) {
      const isBoth = words[quality.next] === 'و'
      const other = isBoth ? longest(qualityTable, words, quality.next + 1) : undefined
      described.unshift(other ? `${quality.entry} and ${other.entry}` : quality.entry)
      next = (other ?? quality).next
    } else if (more) {
      // «میدان بار» is no "freight square".
      if (head.entry[0]!.isGuess || more.entry[0]!.isGuess) return undefined
      const entry = more.entry[0]!
      // "Employees’ computer problems", "team meetings"
      if (entry.kind === 'staff' && entry.many !== entry.one && !entry.isKnown) owners.push(`${entry.many}’`)
      else if (entry.kind === 'client' && entry.many === entry.one && !/[’s]$/.test(entry.many))
        owners.push(`${entry.many}’s`)
      else parts.unshift(entry.one)
      ofKind = entry.kind
      next = more.next
    } else break
    // Longer rows of nouns are read in several ways.
    if (owners.length + described.length + parts.length > 2) return undefined
  }
  const isMany = count !== undefined || /ها(?:ی|یی)?$/.test(letters(words[head.next - 1] ?? ''))
  const noun = count === 1 || (isMany ? false : isKnown || size) ? one : many
  const article =
    count !== undefined ? (digits[count] ?? inDigits(count)) : isMany ? '' : size ? aFor(size) : isKnown ? 'the' : ''
  // Nobody bakes "1500 bread".
  if (count !== undefined && count > 1 && one === many && !/s$|people|staff|sheep|fish|children/.test(many))
    return undefined
  return {
    kind,
    ofKind,
    isGuess: head.entry[0]!.isGuess,
    text: [article, size, ...owners, ...described, ...parts, noun].filter(Boolean).join(' '),
    next,
  }
}

/** «فاکتور و رسید»: what stands side by side is of one kind, or the line could be read in two ways. */
export function thingsAt(words: readonly string[], at: number, isMeant: (kind: string) => boolean): Thing[] {
  const first = thingAt(words, at, isMeant)
  if (!first) return []
  const all = [first]
  for (let last = first; /^[و،]$/.test(words[last.next] ?? ''); ) {
    const found = thingAt(words, last.next + 1, isMeant)
    // «یخچال و فریزر»: of whatever kind the one before it is.
    const isSame = found?.isGuess && !last.isGuess && !deedTable.has(letters(words[last.next + 1]!))
    const other = isSame ? { ...found, kind: last.kind, isGuess: false } : found
    // «تیم فنی و طراحی» coordinates no designs.
    if (!other || other.isGuess || (last.ofKind && last.ofKind === other.kind && last.kind !== other.kind)) break
    all.push(other)
    last = other
  }
  return all
}

/** When something is done. */
export const moments = new Map(
  Object.entries({
    'هر روز': 'every day',
    'هر هفته': 'every week',
    'هر ماه': 'every month',
    'هر سال': 'every year',
    'هر سه ماه': 'every three months',
    'هر شش ماه': 'every six months',
    'به موقع': 'on time',
    'سر وقت': 'on time',
    'سر ساعت': 'on time',
    شبانه: 'at night',
    'در خانه': 'at home',
    'در منزل': 'at home',
    'در محل مشتری': 'on customers’ premises',
    'در ویزیت': 'on ward rounds',
    'در انتخاب محصول': 'in choosing products',
    'در خرید': 'with their purchases',
    'در پایان شیفت': 'at the end of the shift',
  }).map(([persian, english]) => [letters(persian), english]),
)
