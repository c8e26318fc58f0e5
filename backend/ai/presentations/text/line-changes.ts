import { keySentences } from '#backend/ai/hub/text-tools/summarize-text.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { numbered } from './lines.ts'
import { chartOf, readPair } from './numbers.ts'
import { isPersian } from './sentences.ts'

// What wishes may do to the lines of a slide.

/** A change of what a slide says, line by line; nothing where the lines don't allow it. */
export type LineEdit = (lines: readonly string[]) => string[] | undefined

export const line =
  '(?:خط|سطر|ردیف|مورد|جمله|نکته|مرحله|گزینه|شماره|قدم|گام|بند|بولت|آیتم|دلیل|سوال|سؤال)(?:ٔ|[ ‌]?(?:ی|های|ها))?'

export const places: readonly string[] = [
  'اول|یک(?:م)?|1',
  'دو(?:م)?|2',
  'سو?م|سه|3',
  'چهار(?:م)?|4',
  'پنج(?:م)?|5',
  'شش(?:م)?|6',
  'هفت(?:م)?|7',
  'هشت(?:م)?|8',
  'نه(?:م)?|9',
  'ده(?:م)?|10',
]
const place = `(${places.join('|')}|آخر)(?:ین|ی|یه)?(?:ش)?(?: ${line})?`
export const count = '(یک|یه|دو|سه|چهار|پنج|[1-5])'

/** Where among so many lines it is; -1 where there is none. */
export function indexOf(said: string, lines: readonly string[]): number {
  const at = said === 'آخر' ? lines.length - 1 : places.findIndex((words) => new RegExp(`^(?:${words})$`).test(said))
  return at < lines.length ? at : -1
}

const one = new RegExp(`^(?:${line} )?${place}$`, 'u')
const several = new RegExp(`^${count} ?(?:تا|تای)? ?(?:\\S+ )?(اول|آخر)(?:ی|ین|ش)*(?: ${line})?$`, 'u')

const lastButOne = /(?:^| )(?:یکی (?:مونده|مانده) به|ماقبل) آخر(?:ی|ین)?$/

/** «خط دوم و سوم», «آخرین مورد», «سه تای اول»: the lines that are meant by where they stand; none where there are no such. */
export function atPlace(words: string, lines: readonly string[]): number[] | undefined {
  const [, number = '', end] = several.exec(words) ?? []
  const many = countOf(number)
  if (end && (many > 1 || !one.test(words)))
    return many < lines.length ? [...lines.keys()].slice(...(end === 'آخر' ? [-many] : [0, many])) : []
  if (lastButOne.test(words)) return lines.length > 1 ? [lines.length - 2] : []
  const found = words.split(/ و /).map((part) => one.exec(part)?.[1])
  if (found.includes(undefined)) return undefined
  const all = found.map((said) => indexOf(said!, lines))
  return all.includes(-1) || new Set(all).size < all.length ? [] : all
}

export const countOf = (said: string) => (said === 'یه' ? 1 : indexOf(said, places) + 1)

export const without = (lines: readonly string[], indexes: readonly number[]) =>
  indexes.length > 0 && !indexes.includes(-1) && lines.length > new Set(indexes).size
    ? lines.filter((_, index) => !indexes.includes(index))
    : undefined

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
/** As a whole word, in Persian digits or others. */
export const placesOf = (words: string) =>
  new RegExp(
    `(?<![\\p{L}\\p{N}‌])${escaped(words).replace(/\d/g, (digit) => `[${digit}${persianDigits(digit)}]`)}(?![\\p{L}\\p{N}])`,
    'gu',
  )

const beside =
  /^(?:و|به|از|در|با|که|ها|هاست|است|هست|اون|این|مربوط|درباره|قسمت|بخش|جمله|خط|مورد|نکته|ردیف|سطر|بند|عبارت|کلمه|اسم|کردن)$/
/** «آموزا» and «آموز», «بودن» and «بودند» */
const stemOf = (word: string) =>
  latinDigits(word).replace(/(?<=.{3})(?:هایش|هاش|های|ها|شون|شان|ند|[شاهنمد]|(?<=.{4})ی)$/, '')
const saysAlike = (text: string, word: string) =>
  text
    .split(/[^\p{L}\p{N}\u200c]+/u)
    // «اینستا» is «اینستاگرام».
    .some((other) => stemOf(other) === stemOf(word) || (word.length > 5 && other.startsWith(word)))

/** The only line that speaks of it. */
export function about(words: string, lines: readonly string[]): number {
  const meant = words
    .replace(/[«»"“”]/g, ' ')
    .split(/\s+/)
    .filter((word) => word && !beside.test(word))
  // «خزانه دار» is «خزانه‌دار».
  const speaks = (text: string, word: string) =>
    [text, text.replaceAll('\u200c', ' ')].some((one) => placesOf(word).test(latinDigits(one)))
  const [first = '', ...others] = meant
  // «مشکل چراغ», where no line says «مشکل»
  const told = others.length > 0 && !lines.some((text) => speaks(text, first)) ? others : meant
  const linesThat = (say: typeof speaks) =>
    lines.flatMap((text, index) => (told.every((word) => say(text, word)) ? [index] : []))
  const exact = linesThat(speaks)
  const all = exact.length > 0 ? exact : linesThat(saysAlike)
  // «شنبه» is no «سه شنبه».
  const found = all.length > 1 ? all.filter((index) => lines[index]!.startsWith(told.join(' '))) : all
  return meant.length > 0 && found.length === 1 ? found[0]! : -1
}

/** «خرداد | ۳۸», as tables have it, is «خرداد: ۳۸». */
export const asPair = (text: string) => text.replace(/^([^|:：]+?)\s*\|\s*([^|:：]+)$/, '$1: $2')

/** By the numbers that each line gives. */
export const sorted =
  (isFromMost: boolean): LineEdit =>
  (lines) => {
    const [series] = chartOf(lines.map(asPair), true)?.series ?? []
    const order = (at: number) => (series?.values[at] ?? 0) * (isFromMost ? -1 : 1)
    return series && [...lines.keys()].sort((a, b) => order(a) - order(b)).map((at) => lines[at]!)
  }

/** Which lines are meant, by their place or by what they speak of. */
export const which = (words: string, lines: readonly string[]): number[] =>
  atPlace(words, lines) ?? (about(words, lines) < 0 ? (bothOf(words, lines) ?? []) : [about(words, lines)])

export const moved =
  (words: string, to: string): LineEdit =>
  (lines) => {
    const chosen = which(words, lines)
    const others = without(lines, chosen)
    const all = chosen.map((at) => lines[at]!)
    return others && (/^(?:اول|بالا|ابتدا|صدر|سر)/.test(to) ? [...all, ...others] : [...others, ...all])
  }

/** «قدم سوم را قبل از قدم دوم بگذار» */
export const movedBeside =
  (words: string, where: string, other: string): LineEdit =>
  (lines) => {
    const [from, ...more] = which(words, lines)
    const [to, ...others] = which(other, lines)
    if (from === undefined || to === undefined || from === to || more.length + others.length > 0) return undefined
    const left = lines.toSpliced(from, 1)
    const at = to - Number(to > from) + Number(where !== 'قبل' && where !== 'بالای')
    return left.toSpliced(at, 0, lines[from]!)
  }

/** An address such as «laleh2» keeps its own. */
export const inPersianDigits = (text: string): string =>
  text.replace(/\S+/g, (word) => (/[a-z]/i.test(word) ? word : persianDigits(word)))

export const written = (said: string) => (isPersian(said) ? inPersianDigits(said) : said)

/** «سفر کوتاه و دید و بازدید» are two lines: wherever that splits into what one line each speaks of. */
export function bothOf(words: string, lines: readonly string[]): [number, number] | undefined {
  for (const { index } of words.matchAll(/ و /g)) {
    const [one, other] = [about(words.slice(0, index), lines), about(words.slice(index + 3), lines)]
    if (one >= 0 && other >= 0 && one !== other) return [one, other]
  }
  return undefined
}

const numberOf = (line: string) => Number(latinDigits(numbered.exec(line)?.[1] ?? ''))

const counted = (line: string, index: number) =>
  `${isPersian(line) ? persianDigits(index + 1) : index + 1}. ${line.replace(numbered, '')}`

/** What bears numbers goes on bearing them in order, and «مورد سوم» is the one that shows a 3. */
export const inNumbers =
  (edit: LineEdit, isOfItem: boolean): LineEdit =>
  (lines) => {
    const from = lines.findIndex((line) => numberOf(line) === 1)
    const items = lines.slice(from)
    if (from < 0 || items.length < 2 || items.some((line, index) => numberOf(line) !== index + 1)) return edit(lines)
    const made = from > 0 && !isOfItem ? undefined : edit(items.map((line) => line.replace(numbered, '')))
    if (made) return [...lines.slice(0, from), ...made.map(counted)]
    let index = 0
    return from > 0 ? edit(lines)?.map((line) => (numbered.test(line) ? counted(line, index++) : line)) : undefined
  }

/** As many of them as say most. */
export function keyLines(lines: readonly string[], most: number): string[] | undefined {
  const key = keySentences(lines.join('\n'), most)
  return key.length === most && most < lines.length && key.every((one) => lines.includes(one)) ? key : undefined
}

/** «خط اول و آخر», «قیمه و عدس پلو»: these change their days. */
export const swapped =
  (words: string): LineEdit =>
  (lines) => {
    const placed = atPlace(words, lines)
    // «شیفت نیما و الهام»: only their shifts.
    if (!placed && !lines.some((text) => text.includes(words.split(' ')[0]!))) return undefined
    const values = lines.map((text) => readPair(asPair(text))?.value ?? text)
    const changed = !placed && bothOf(words, values) ? values : lines
    const [one, other] = placed ?? bothOf(words, changed) ?? []
    const into = (at: number, text: string) => lines[at]!.slice(0, lines[at]!.length - changed[at]!.length) + text
    return one === undefined || other === undefined || placed?.length === 3
      ? undefined
      : lines.with(one, into(one, changed[other]!)).with(other, into(other, changed[one]!))
  }

export const joined =
  (words: string): LineEdit =>
  (lines) => {
    const [one, other, ...more] = which(words, lines).sort((a, b) => a - b)
    return one === undefined || other === undefined || more.length > 0 || lines.length < 3
      ? undefined
      : lines.with(one, `${lines[one]}؛ ${lines[other]}`).toSpliced(other, 1)
  }

/** Only these stay: by their place, by what they speak of, or as many as say most. */
export const onlyThese =
  (words: string): LineEdit =>
  (lines) => {
    const [, many = ''] = mostOf.exec(words) ?? []
    if (many) return keyLines(lines, countOf(many))
    // «یه ضامن کافیه» says how many.
    const kept = /^(?:یک|یه) /.test(words) && !atPlace(words, lines) ? [] : which(words, lines)
    return kept.length > 0 && kept.length < lines.length ? lines.filter((_, at) => kept.includes(at)) : undefined
  }
const mostOf = new RegExp(
  `^${count} ?(?:تا|تاش|تای)?(?: ?${line})?(?: (?:مهم|اصلی|کلیدی)(?:‌?تر)?(?:ین)?(?:ش)?)?(?: ازش)?$`,
  'u',
)
