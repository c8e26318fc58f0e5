import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { withoutCourtesies } from './courtesies.ts'
import { withHeadings } from './headings.ts'
import { bullet, isMarked, isRow, isShort, itemsIn, type Line, linesOf, numbered, quote } from './lines.ts'
import { areAlike, readPair } from './numbers.ts'
import { isPersian, sentencesOf } from './sentences.ts'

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

const sources =
  /^(?:فهرست )?(?:منابع|مراجع|منبع‌ها|پانویس‌ها|کتاب‌نامه|references|sources|bibliography|works cited)\s*:?$/i

/** Headings are marked with "#", or are short lines without a full stop that something longer follows. */
export function passagesOf(text: string): Passage[] {
  const passages: Passage[] = [{ heading: '', level: 1, parts: [] }]
  const lines = withHeadings(withoutCourtesies(linesOf(text)))
  let isSources = false
  lines.forEach((line, index) => {
    const marked = /^(#+)\s+(.+)$/.exec(line.text)
    const heading = marked?.[2] ?? (isHeading(lines, index) ? line.text : undefined)
    if (heading !== undefined) {
      isSources = sources.test(heading)
      const level = marked ? marked[1]!.length : 2
      if (!isSources)
        passages.push({ heading: heading.replace(numbered, '').replace(/\s*[:：]$/, ''), level, parts: [] })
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

function isHeading(lines: readonly Line[], index: number): boolean {
  const { text, isApart } = lines[index]!
  const next = lines[index + 1]
  const isLongTitle =
    index === 0 && /^#|^چکیده$|^abstract$/i.test(next?.text ?? '') && text.length <= 180 && !/[.!؟?:]$/.test(text)
  if (isLongTitle && !isMarked(text) && !readWords(text).hasVerb()) return true
  if (!next || !isShort(text) || isMarked(text) || readPair(text) || quote.test(text)) return false
  // One of several prices is no title of the others, nor is the last of them.
  if (areAlike(text, next.text) || areAlike(lines[index - 1]?.text ?? '', text)) return false
  if (/[:：]$/.test(text)) return true
  if (bullet.test(next.text) || isRow(next.text) || quote.test(next.text)) return true
  if (index > 0 && !/[؟?]$/.test(text) && readWords(text).hasVerb()) return false
  if (isAmongItems(lines, index)) return false
  if (itemsIn(next.text) && !/[،,]/.test(text)) return true
  const third = lines[index + 2]
  // «صورت‌جلسهٔ ۱۲ آبان», and below it «حاضران: …»
  const isAboveDetails = !text.includes(':') && /^[^:]{2,30}: ?\S/.test(next.text)
  const isTitle = index === 0 && (next.isApart || third?.isApart || isAboveDetails)
  const isList = readPair(next.text) && readPair(third?.text ?? '')
  if (isTitle || isList || (isApart && isHeading(lines, index + 1))) return true
  if (next.text.startsWith('#')) return false
  // The last line of a list, not what heads the paragraph after it.
  if (!isApart && next.isApart && !/[؟?]$/.test(text)) return false
  if (/[.!؟?]$/.test(next.text) || next.text.length > 90) return !readPair(next.text) && next.text.length > text.length
  // A list without signs: its first line stands apart, the others follow at once.
  return (
    isApart &&
    !/^#|[؟?]$/.test(lines[index - 1]?.text ?? '') &&
    !next.isApart &&
    third !== undefined &&
    !third.isApart &&
    isShort(third.text)
  )
}

const isPlainItem = ({ text }: Line) => isShort(text) && !isMarked(text) && !readPair(text)

/** Directly below another item: one more of them, whatever follows it. */
const isAmongItems = (lines: readonly Line[], index: number) =>
  index > 2 &&
  !lines[index]!.isApart &&
  isPlainItem(lines[index - 1]!) &&
  (isPlainItem(lines[index - 2]!) || lines[index - 2]!.text.startsWith('#'))

/** One of several short lines without a full stop: a list, though nothing marks it. */
function isLooseItem(lines: readonly Line[], index: number): boolean {
  const looksLikeItem = (line: Line | undefined) =>
    line !== undefined && !isMarked(line.text) && (readPair(line.text) !== undefined || isShort(line.text))
  if (isOneOfSentences(lines, index)) return true
  const [before, line, after] = [lines[index - 1], lines[index], lines[index + 1]]
  if (!looksLikeItem(line)) return false
  return (looksLikeItem(after) && !after!.isApart) || (looksLikeItem(before) && !line!.isApart)
}

const mostInItem = 130

/** Three lines and more, one below the other, with a sentence each: notes, of which none heads the others. */
function isOneOfSentences(lines: readonly Line[], index: number): boolean {
  const isSentence = (line: Line | undefined) =>
    line !== undefined &&
    /[.!]$/.test(line.text) &&
    line.text.length <= mostInItem &&
    sentencesOf(line.text).length === 1
  let [from, end] = [index, index + 1]
  while (!lines[from]!.isBelowBlank && isSentence(lines[from - 1])) from--
  while (isSentence(lines[end]) && !lines[end]!.isBelowBlank) end++
  return isSentence(lines[index]) && end - from > 2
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
