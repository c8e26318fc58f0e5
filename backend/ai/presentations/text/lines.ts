import { latinDigits } from '#backend/core/digits.ts'
import { maker, numberedLevel } from './heading-names.ts'
import { readPair } from './numbers.ts'
import { plainText, sentencesOf } from './sentences.ts'

export interface Line {
  text: string
  /** A blank line or the end of a sentence stands before it. */
  isApart: boolean
  isBelowBlank?: boolean
  /** What stood before it. */
  sign?: string
  /** From here on the text is no longer about what its last heading says. */
  isOfAll?: boolean
  /** The writer says that it is no heading. */
  isPoint?: boolean
}

export const bullet = /^(?:[•·●▪◦*–-]|\(?[\d۰-۹]{1,2}[.)_ـ-](?![\d۰-۹]))\s*(?=\S)/
export const quote = /^[«“"][^»”"]{12,240}[»”"]\s*[.،]?\s*(?:[-–—]\s*\S.{1,60})?$/
export const numbered = /^\(?([\d۰-۹]{1,2})[.)_ـ-](?![\d۰-۹])\s*(?=\S)/

export const isRow = (text: string) => /\S\s*\||\|\s*\S/.test(text) || /\S\t+\S/.test(text)
export const isMarked = (text: string) => bullet.test(text) || isRow(text) || text.startsWith('#')
export const isShort = (text: string) => text.length <= 70 && !/[.!،؛;,…]$/.test(text)

/** A line that may head others. */
export const isPlain = (text: string) =>
  isShort(text) &&
  !isMarked(text) &&
  !readPair(text) &&
  !quote.test(text) &&
  !maker.test(text) &&
  !/^(?:@|https?:|www\.)/.test(text)

/** Marked as a heading. */
export const head = (text: string) => `${'#'.repeat(numberedLevel)} ${text}`

/** «قابلمه، تابه، چاقو»: a list in a single line. */
export function itemsIn(line: string, longest = 40): string[] | undefined {
  const items = line.split(/[،,]\s+/)
  const isList = items.length > 2 && !/[.!؟?]$/.test(line) && items.every((item) => item.length <= longest)
  return isList ? items : undefined
}

/** They say whether something is so; a ✅ alone only decorates. */
const verdicts = '[✅✔☑❌✖✗✘⛔🚫👍👎🟢🔴🟡⚠☐]'
const denies = /[❌✖✗✘⛔🚫👎🔴⚠☐]/u

const bold = /^[^\S\n]*(\*\*|__|\*)(?=\S)([^*_\n]{2,70})\1[^\S\n]*([:：]?)[^\S\n]*$/gm
/** Machines that write set what heads others in bold, as in «**علائم**»; a list of such lines has no heads. */
export const hasBoldHeadings = (text: string): boolean => {
  const lines = text.split('\n').filter((line) => line.trim())
  const heads = lines.flatMap((line, index) => (line.search(bold) === 0 ? [index] : []))
  return (
    heads.length > 2 &&
    heads.slice(2).every((at, index) => at > heads[index + 1]! + 1) &&
    heads.at(-1)! < lines.length - 1
  )
}
/** A few stand out like «📌 علائم»; one right above another is what the text is called. */
const withBoldSigned = (text: string): string =>
  /^\s*#/m.test(text) || hasBoldHeadings(text)
    ? text.replace(bold, '### $2$3').replace(/^([^#]*)### (.+\n\s*### )/, '$1# $2')
    : text.replace(bold, '🔷 $2$3')

const verdict = new RegExp(`^${verdicts}`, 'u')
const ordinal = '(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|[\\d۰-۹]{1,2})'
/** «بخش اول: …», «اصل دوم: …» */
const counted = new RegExp(`^(?!ساعت )(\\p{L}+) ${ordinal}\\s*[:：-]\\s*\\S`, 'u')

/** What stands before a line; all that say whether something is so are one. */
function signOf(line: string): string {
  if (line.startsWith('#')) return '#'
  if (isRow(line)) return 'row'
  if (verdict.test(line)) return '✅'
  const [sign] = /^(?:\p{Extended_Pictographic}|[•·●▪◦*–-])/u.exec(line) ?? []
  const number = numbered.exec(line)?.[0].replace(/[\d۰-۹\s]+/g, '1')
  return sign ?? number ?? counted.exec(line)?.[1] ?? ''
}

/** What messengers and channels write around a text that was passed on: who had it, how many saw it, where to join. */
const stamps = [
  /^(?:forwarded from|بازارسال از|فوروارد(?: شده)? از)\s/i,
  /^\P{L}*[\d.,]+k?\s+\d{1,2}:\d{2}\P{L}*$/iu,
  /^\P{L}*(?:به )?(?:این )?(?:کانال|پیج|گروه)(?: \S+){0,4} (?:معرفی کن|بپیوند|دنبال کن|عضو ش|فالو کن)\p{L}*\P{L}*$/u,
  /^\P{L}*(?:در|تو) کانال(?: \S+){0,2} عضو ش\p{L}*\P{L}*$/u,
  // What sites write around theirs.
  /^[^«»›]{2,40}(?: [»›] [^«»›]{2,40})+$/,
  /^(?:زمان مطالعه|فهرست مطالب|بیشتر بخوانید|مطلب مرتبط|مطالب مرتبط|همچنین بخوانید|پست قبلی|پست بعدی|برچسب[ \u200c]?ها)(?:\P{L}|$)/u,
  /^(?:این مطلب چقدر مفید بود|به این مطلب امتیاز|اشتراک[ \u200c]?گذاری(?: در .*)?$|دیدگاه(?:[ \u200c]?ها)?$|\P{L}*[\d۰-۹]+ دیدگاه)|^[★☆⭐\s]+$/u,
  /(?:^|\| )[\d۰-۹]+ دقیقه مطالعه(?: \||$)/,
  // And what machines that write say to whoever has asked them.
  /^امیدوارم (?:این|که|برا|مفید).{3,60}[!.](?: آیا مایلید .*)?$|^اگر (?:بخواهید|مایل باشید|دوست داشته باشید)،? .{0,60}(?:کنم|بسازم|بنویسم|دهم)[!.؟]?$/,
  /^(?:البته|حتما|حتماً|بله|بسیار خب)[!،.].{0,90}[:.]?$|^(?:آیا )?(?:مایلید|می[ \u200c]?خواهید|دوست دارید) .*(?:کنم|بسازم|بنویسم|دهم)[؟?]$|^آیا مایلید /u,
]
/** Its own address, which somebody else may have given as theirs. */
const account = /^\P{L}*(?:@\w{3,}|(?:https?:\/\/)?(?:t|telegram)\.me\/\S+)\P{L}*$/iu
/** «کانال خبر مدرسه», above its address */
const channel = /^\P{L}*(?:کانال|پیج|گروه|صفحه) [^:،.]{2,40}$/u

/** What the writer has written, without what surrounds it. */
function withoutStamps(text: string): string[] {
  // «🔴 خبر فوری»
  const plain = text.replace(/^\s*([🔴🟢🟡])\s*(?=[^\n]*\n(?![\s\S]*\1))/u, '')
  const lines = plainText(withBoldSigned(plain))
    .split(/\r?\n/)
    // The first cell of a table may be empty.
    .map((line) => (/^\t.*\S\t/.test(line) ? `| | ${line.trim()}` : line.trim()))
  // All below «نظرات (۴۱)» was written by others.
  const comments = lines.findIndex(
    (line, index) => index > 3 && /^(?:نظرات|دیدگاه\S*|کامنت\S*)(?: کاربران)? ?\(?[\d۰-۹]+\)?$/.test(line),
  )
  if (comments > 0) lines.length = comments
  const isStamp = (line: string, index: number) =>
    stamps.some((stamp) => stamp.test(line)) || (channel.test(line) && account.test(lines[index + 1] ?? ''))
  const told = lines.some(isStamp) ? lines.filter((line, index) => !isStamp(line, index) && !account.test(line)) : lines
  // Blank lines between all others part nothing, except paragraphs.
  const areAll = told.every((line, index) => !line || !told[index + 1])
  return areAll && told.filter((line) => /[.!؟?]$/.test(line)).length * 4 < told.length ? told.filter(Boolean) : told
}

/** «۱ کلاه بگذارید», «۲ آرام بروید», «۳ …»: numbers that go on from one; «۱ سالگی», «۲ سالگی» count. */
function withNumbersMarked(lines: string[]): string[] {
  const read = lines.map((line) => /^([\d۰-۹]{1,2}) (\p{L}+)/u.exec(line) ?? [])
  const from = read.findIndex(([, number]) => number && latinDigits(number) === '1')
  const goesOn = ([, number = '', word]: readonly string[], index: number) =>
    from >= 0 &&
    number !== '' &&
    Number(latinDigits(number)) === index - from + 1 &&
    (index === from || word !== read[from]![2])
  const isList = [0, 1, 2].every((next) => goesOn(read[from + next] ?? [], from + next))
  return isList ? lines.map((line, index) => (goesOn(read[index]!, index) ? line.replace(' ', '. ') : line)) : lines
}

/** Several sentences between quotation marks are the text that was given to us, and nobody's saying. */
const withoutQuotes = (line: string): string => {
  const [, told = ''] = /^[«“"]([^«»“”"]+)[»”"]\s*\.?$/.exec(line) ?? []
  return sentencesOf(told).length > 2 ? told : line
}

/** A text line by line, as far as it says anything: lists in a line and values between commas become lines and cells. */
export function linesOf(text: string): Line[] {
  const kept = denies.test(text) ? `(?!${verdicts})` : ''
  const emoji = `(?:${kept}\\p{Extended_Pictographic}[\\u200d\\ufe0f\\p{Emoji_Modifier}]*\\s*)+`
  const emojiBefore = new RegExp(`^(?:${emoji}|(?=${verdicts}))`, 'u')
  const emojiBehind = new RegExp(`\\s*${emoji}$`, 'u')
  const all = withTabs(withAnswersApart(withNumbersMarked(withoutStamps(text)).flatMap(itemsInLine)))
  const lines: Line[] = []
  let [isApart, isBelowBlank] = [true, true]
  for (const raw of all) {
    const plain = withoutQuotes(raw.trim())
      .replace(/^>\s*/, '')
      .replace(/[ \u00a0]+/g, ' ')
      .trim()
      .replace(/^(\d)\ufe0f?\u20e3\s*/, '$1. ')
      .replace(/^(?:سوال|سؤال|پرسش)(?: [\d۰-۹]+)?\s*[:：]\s*(?=\S.*[؟?]$)|^(?:جواب|پاسخ)\s*[:：]\s*(?=\S)/, '')
    // They mark what is listed, except above it: «✅ شامل:». In a table they are values.
    const line = isRow(plain)
      ? plain
      : plain.replace(emojiBehind, '').replace(emojiBefore, lines.length === 0 || /[:：]$/.test(plain) ? '' : '• ')
    // A page's number stands alone.
    const isPage = isBelowBlank && /^[\d۰-۹]{1,3}$/.test(line) && lines.length > 3
    if (line && !isPage && !/^[-=_*~]{3,}$/.test(line))
      lines.push({ text: line, isApart, isBelowBlank, sign: signOf(plain) })
    isBelowBlank = !line
    isApart = !line || /[.!؟?»]$/.test(line) || quote.test(line)
  }
  return withPoints(lines)
}

/** A “-” before single lines of many tells that they head nothing, and lists nothing. */
function withPoints(lines: Line[]): Line[] {
  const isPoint = (line: Line | undefined) => line !== undefined && /^[-–*]$/.test(line.sign ?? '')
  const points = lines.filter(isPoint)
  const areSingle = lines.every((line, index) => !isPoint(line) || (index > 0 && !isPoint(lines[index + 1])))
  if (points.length === 0 || points.length * 4 > lines.length || !areSingle) return lines
  return lines.map((line) =>
    isPoint(line) ? { ...line, text: line.text.replace(bullet, ''), sign: '', isPoint: true } : line,
  )
}

/** «هدف‌ها: ۱- … ۲- … ۳- …» */
function itemsInLine(line: string): string[] {
  const items = line.split(/(?<=\S)\s+(?=\(?[\d۰-۹]{1,2}[.)-]\s*\p{L})/u)
  const numbers = items.map((item) => Number(latinDigits(numbered.exec(item)?.[1] ?? '')))
  const from = numbers.indexOf(1)
  const isList = from >= 0 && from < 2 && items.length > from + 1 && numbers.slice(from).every((n, at) => n === at + 1)
  return isList ? items.map((item, index) => (index < from ? item.replace(/ عبارت(?:ند| است) از/, '') : item)) : [line]
}

/** «آیا درد دارد؟ کمی.»: several of them, in a text without headings of its own, are questions with their answers. */
function withAnswersApart(lines: string[]): string[] {
  const split = lines.map((line) => (isMarked(line) ? null : /^([^.!؟?]{5,60}[؟?])\s+(\S.*)$/.exec(line)))
  const areMany = split.filter(Boolean).length > 1 && !lines.some((line) => line.startsWith('#'))
  return areMany ? lines.flatMap((line, index) => split[index]?.slice(1) ?? [line]) : lines
}

/** Values between commas, as spreadsheets save them: all lines have as many as the first has names. */
function withTabs(lines: readonly string[]): string[] {
  const cells = lines.map((line) => {
    const columns = line.trim().split(/ {2,}/)
    return columns.length > 2 ? columns : line.split(/[,;](?!\s)/)
  })
  return lines.map((line, index) => {
    let from = index
    while (from > 0 && cells[from - 1]!.length === cells[index]!.length) from--
    const isTable = cells[index]!.length > 1 && cells[from]!.every((cell) => /^[^\d۰-۹.]{1,30}$/.test(cell))
    const isAlone = from === index && cells[index + 1]?.length !== cells[index]!.length
    return isTable && !isAlone ? cells[index]!.join('\t') : line
  })
}
