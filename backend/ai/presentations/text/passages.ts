import { latinDigits } from '#backend/core/digits.ts'
import { readPair } from './numbers.ts'
import { isPersian, plainText } from './sentences.ts'

/** What stands between two headings. */
export interface Passage {
  heading: string
  /** 1 is the text's own title or a chapter, 2 what belongs to it. */
  level: number
  parts: TextPart[]
}

export interface TextPart {
  /** "prose" has paragraphs. */
  kind: 'prose' | 'list' | 'table' | 'quote'
  lines: string[]
  /** Signs such as "•" stood before the lines. */
  isMarked: boolean
}

interface Line {
  text: string
  /** A blank line or the end of a sentence stands before it. */
  isApart: boolean
}

const bullet = /^(?:[•·●▪◦*–-]|\(?[\d۰-۹]{1,2}[.)-](?![\d۰-۹]))\s*(?=\S)/
const sources =
  /^(?:فهرست )?(?:منابع|مراجع|منبع‌ها|پانویس‌ها|کتاب‌نامه|references|sources|bibliography|works cited)\s*:?$/i
const quote = /^«[^»]{12,240}»\s*[.،]?\s*(?:[-–—]\s*\S.{1,60})?$/

/** Headings are marked with "#", or are short lines without a full stop that something longer follows. */
export function passagesOf(text: string): Passage[] {
  const passages: Passage[] = [{ heading: '', level: 1, parts: [] }]
  const lines = linesOf(text)
  let isSources = false
  lines.forEach((line, index) => {
    const marked = /^(#+)\s+(.+)$/.exec(line.text)
    const heading = marked?.[2] ?? (isHeading(lines, index) ? line.text : undefined)
    if (heading !== undefined) {
      isSources = sources.test(heading)
      const level = marked ? marked[1]!.length : 2
      if (!isSources) passages.push({ heading: heading.replace(/\s*[:：]$/, ''), level, parts: [] })
      return
    }
    if (isSources || sources.test(line.text)) {
      isSources = true
      return
    }
    addLine(passages.at(-1)!, line, isLooseItem(lines, index))
  })
  return passages.filter(({ heading, parts }) => heading || parts.length > 0)
}

const emoji = '(?:\\p{Extended_Pictographic}[\\u200d\\ufe0f\\p{Emoji_Modifier}]*\\s*)+'
const emojiBefore = new RegExp(`^${emoji}`, 'u')
const emojiBehind = new RegExp(`\\s*${emoji}$`, 'u')

function linesOf(text: string): Line[] {
  const lines: Line[] = []
  let isApart = true
  for (const raw of plainText(text).split(/\r?\n/)) {
    const line = raw
      .replace(/^>\s*/, '')
      .replace(/[ \u00a0]+/g, ' ')
      .trim()
      .replace(emojiBehind, '')
      // They mark what is listed, except above all of it.
      .replace(emojiBefore, lines.length > 0 ? '• ' : '')
    if (line && !/^[-=_*~]{3,}$/.test(line)) lines.push({ text: line, isApart })
    isApart = !line || /[.!؟?»]$/.test(line) || quote.test(line)
  }
  return withNumberedHeadings(withoutGreeting(lines))
}

const greeting =
  /^(?:(?:به نام (?:خدا|او|ایزد|یزدان)|بسم ?‌?الله|باسمه|(?:با )?(?:سلام|درود)|hi|hello|dear)(?!\p{L})|(?:وقت|روز|صبح|عصر)\S* ?(?:بخیر|به خیر)[.!،]?$)/iu
const farewell =
  /^(?:با (?:تشکر|سپاس|احترام(?! به))|(?:ممنون|متشکر|سپاس|سپاسگزار)(?:م|یم)?|(?:(?:best|kind|warm) )?regards|thanks|thank you|sincerely|cheers)(?!\p{L})/iu
const mostInGreeting = 40

/** What a letter begins and ends with is nothing to show people. */
function withoutGreeting(lines: Line[]): Line[] {
  const isBrief = ({ text }: Line) => text.length <= mostInGreeting
  const from = lines.findIndex((line) => !isBrief(line) || !greeting.test(line.text))
  const end = lines.findIndex(
    // The writer's name may follow it.
    ({ text }, index) =>
      index > from && index >= lines.length - 3 && farewell.test(text) && lines.slice(index).every(isBrief),
  )
  const [first, ...others] = lines.slice(Math.max(from, 0), end < 0 ? undefined : end)
  return first ? [{ text: titleBehindLabel(first.text, others), isApart: true }, ...others] : lines
}

/** «لطفاً یک ارائه دربارهٔ … درست کن» */
const order =
  /^(?:لطفاً? )?(?:(?:یک|یه) )?(?:ارائه|پاورپوینت|اسلاید)\S* (?:درباره|در مورد|راجع به)(?:ٔ|ی|‌ی| ی)? ?(\S.*?) (?:برام |برایم )?(?:درست کن|بساز|آماده کن|بنویس|می‌?خوا)\S*[.!]?$/

/** «موضوع: …», «تحقیق درس علوم: آتشفشان»: what the whole text is about, though it looks like one of several pairs. */
function titleBehindLabel(text: string, others: readonly Line[]): string {
  const named = /^(?:موضوع|عنوان|title|topic|subject)\s*[:：]\s*(\S.*)$/i.exec(text)?.[1] ?? order.exec(text)?.[1]
  const kind = /^(تحقیق|پژوهش|گزارش|مقاله|پروژه|جلسه|درس|فصل|کنفرانس|ارائه)[^:：]{0,30}[:：]\s*\S/.exec(text)?.[1]
  // «جلسه اول: …» may be one of several.
  const isTitle = named || (kind && !others.some((line) => line.text.startsWith(kind)))
  return isTitle ? `# ${named ?? text}` : text
}

const numbered = /^\(?([\d۰-۹]{1,2})[.)-](?![\d۰-۹])\s*(?=\S)/

/** "2. Products" with something else below it heads that; one directly below the other, such lines are a list. */
function withNumberedHeadings(lines: Line[]): Line[] {
  const numbers = lines.map(({ text }) => Number(latinDigits(numbered.exec(text)?.[1] ?? '')))
  const goesOn = (index: number) => numbers[index]! > 0 && numbers[index + 1] === numbers[index]! + 1
  const isHead = ({ text }: Line, index: number) =>
    numbers[index]! > 0 && index < lines.length - 1 && isShort(text) && !goesOn(index) && !goesOn(index - 1)
  if (lines.filter(isHead).length < 2) return lines
  return lines.map((line, index) =>
    isHead(line, index) ? { ...line, text: `${'#'.repeat(numberedLevel)} ${line.text.replace(numbered, '')}` } : line,
  )
}

/** Below all others: none of them says what the whole text is about. */
export const numberedLevel = 3

const isRow = (text: string) => /\S\s*\||\|\s*\S/.test(text) || /\S\t+\S/.test(text)
const isMarked = (text: string) => bullet.test(text) || isRow(text) || text.startsWith('#')
const isShort = (text: string) => text.length <= 70 && !/[.!،؛;,…]$/.test(text)

function isHeading(lines: readonly Line[], index: number): boolean {
  const { text, isApart } = lines[index]!
  const next = lines[index + 1]
  if (!next || !isShort(text) || isMarked(text) || readPair(text) || quote.test(text)) return false
  if (/[:：]$/.test(text)) return true
  if (bullet.test(next.text) || isRow(next.text) || quote.test(next.text)) return true
  const third = lines[index + 2]
  // «صورت‌جلسهٔ ۱۲ آبان», and below it «حاضران: …»
  const isAboveDetails = !text.includes(':') && /^[^:]{2,30}: ?\S/.test(next.text)
  const isTitle = index === 0 && (next.isApart || third?.isApart || isAboveDetails)
  const isList = readPair(next.text) && readPair(third?.text ?? '')
  if (isTitle || isList || (isApart && isHeading(lines, index + 1))) return true
  if (next.text.startsWith('#')) return false
  // The last line of a list, not what heads the paragraph after it.
  if (!isApart && next.isApart && !/[؟?]$/.test(text)) return false
  if (/[.!؟?]$/.test(next.text) || next.text.length > 90) return next.text.length > text.length
  // A list without signs: its first line stands apart, the others follow at once.
  return isApart && !next.isApart && third !== undefined && !third.isApart && isShort(third.text)
}

/** One of several short lines without a full stop: a list, though nothing marks it. */
function isLooseItem(lines: readonly Line[], index: number): boolean {
  const looksLikeItem = (line: Line | undefined) =>
    line !== undefined && !isMarked(line.text) && (readPair(line.text) !== undefined || isShort(line.text))
  const [before, line, after] = [lines[index - 1], lines[index], lines[index + 1]]
  if (!looksLikeItem(line)) return false
  return (looksLikeItem(after) && !after!.isApart) || (looksLikeItem(before) && !line!.isApart)
}

function addLine({ parts }: Passage, { text, isApart }: Line, isLoose: boolean): void {
  const isItem = bullet.test(text)
  const kind = isRow(text) ? 'table' : quote.test(text) ? 'quote' : isLoose || isItem ? 'list' : 'prose'
  const last = parts.at(-1)
  const goesOn = last?.kind === kind && kind !== 'quote' && !(isApart && last.isMarked !== isItem)
  const line = isItem && kind === 'list' ? text.replace(bullet, '') : text
  if (goesOn) {
    last.lines.push(line)
    last.isMarked ||= isItem
  }
  if (!goesOn) parts.push({ kind, lines: [line], isMarked: isItem })
}

export const languageOf = (text: string): 'fa' | 'en' => (isPersian(text) || !/[a-z]/i.test(text) ? 'fa' : 'en')
