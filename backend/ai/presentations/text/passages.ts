import { withoutCourtesies } from './courtesies.ts'
import { marksHeadings, withHeadings } from './headings.ts'
import { bullet, isMarked, isRow, isShort, type Line, linesOf, numbered, quote } from './lines.ts'
import { readPair } from './numbers.ts'
import type { Passage } from './passage.ts'
import { isBelowList, isRemark } from './remarks.ts'
import { isPersian, sentencesOf } from './sentences.ts'

const sources = /^(?:فهرست )?(?:منابع|مراجع|منبع‌ها|کتاب‌نامه|references|sources|bibliography|works cited)\s*:?$/i
/** Encyclopedias end with them. */
const furtherPages =
  /^(?:پانویس(?:‌?ها)?|یادداشت‌?ها|جستارهای وابسته|پیوند(?:های?)? (?:به )?بیرون(?:ی)?|see also|external links|notes)\s*:?$/i

/** Headings are marked with "#", or are short lines without a full stop that something longer follows. */
export function passagesOf(text: string): Passage[] {
  const passages: Passage[] = [{ heading: '', level: 1, parts: [] }]
  const isMarkedUp = marksHeadings(text)
  const lines = withHeadings(withoutCourtesies(linesOf(text)), isMarkedUp)
  // They belong to the marks in the text, and a slide shows none.
  const areMarked = /\[(?:[\d۰-۹]+|ویرایش|edit)\]/.test(text)
  const isLeftOut = (heading: string) => areMarked && (furtherPages.test(heading) || sources.test(heading))
  let isOut = false
  let areSources = false
  lines.forEach((line, index) => {
    const marked = /^(#+)\s+(.+)$/.exec(line.text)
    const isPlainHeading = (isLeftOut(line.text) || sources.test(line.text)) && index < lines.length - 1
    const heading = marked?.[2] ?? (isPlainHeading && !areSources ? line.text : undefined)
    if (heading !== undefined) {
      isOut = isLeftOut(heading)
      areSources = sources.test(heading)
      const level = marked ? marked[1]!.length : 2
      if (!isOut)
        passages.push({
          heading: heading.replace(numbered, '').replace(/(?: عبارت(?:ند| است) از)?\s*[:：]$/, ''),
          level,
          parts: [],
        })
      return
    }
    if (isOut) return
    if (areSources) {
      addLine(passages.at(-1)!, { ...line, text: `• ${line.text.replace(bullet, '')}` }, true)
      return
    }
    const left = lines.slice(index)
    const isOfAll = line.isOfAll || (!isMarkedUp && isBelowList(passages.at(-1)!, left)) || isRemark(passages, left)
    if (isOfAll && passages.at(-1)!.heading) {
      passages.push({ heading: '', level: 2, parts: [] })
    }
    addLine(passages.at(-1)!, line, isLooseItem(lines, index))
  })
  return passages.filter(({ heading, parts }) => heading || parts.length > 0)
}

/** One of several short lines without a full stop: a list, though nothing marks it. */
function isLooseItem(lines: readonly Line[], index: number): boolean {
  const looksLikeItem = (line: Line | undefined) =>
    line !== undefined && !isMarked(line.text) && (readPair(line.text) !== undefined || isShort(line.text))
  if (isOneOfSentences(lines, index)) return true
  const [before, line, after] = [lines[index - 1], lines[index], lines[index + 1]]
  if (!looksLikeItem(line)) return false
  // «قوهٔ مجریه: …» with its full stops, above «قوهٔ قضاییه: …»
  const isPair = (one: Line | undefined) => one !== undefined && !isMarked(one.text) && readPair(one.text) !== undefined
  if (isPair(line) && ((isPair(after) && !after!.isBelowBlank) || (isPair(before) && !line!.isBelowBlank))) return true
  return (looksLikeItem(after) && !after!.isApart) || (looksLikeItem(before) && !line!.isApart)
}

const mostInItem = 130

/** Three lines and more, one below the other, with a sentence each: notes, of which none heads the others. */
function isOneOfSentences(lines: readonly Line[], index: number): boolean {
  const isSentence = (line: Line | undefined) =>
    line !== undefined &&
    /[.!؟?]$/.test(line.text) &&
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
  const [, number = ''] = numbered.exec(text) ?? []
  if (goesOn) {
    last.lines.push(line)
    last.numbers.push(number)
    last.isMarked ||= isItem
  }
  if (!goesOn) parts.push({ kind, lines: [line], isMarked: isItem, numbers: [number] })
}

export const languageOf = (text: string): 'fa' | 'en' => (isPersian(text) || !/[a-z]/i.test(text) ? 'fa' : 'en')
