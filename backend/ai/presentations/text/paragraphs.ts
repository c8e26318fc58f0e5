import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { byline } from './announced.ts'
import { isNamed } from './heading-names.ts'
import { head, isMarked, isPlain, type Line } from './lines.ts'
import { areAlike } from './numbers.ts'

/** «… موارد زیر است.»: what follows is its list. */
const leadsToList = /(?:^|\s)(?:زیر|ذیل|following|below)(?:\s|[.:]|$)|(?:عبارت(?:ند| است) از|شامل)\S*$/

/**
 * Headings of a text whose paragraphs end in a full stop: lines without one above them. Nothing where a text has no such
 * paragraphs and headings. What may be a list of a paragraph, or have a heading of its own, is said of the whole text.
 */
export function withHeadingsOfParagraphs(lines: readonly Line[]): Line[] | undefined {
  const isTold = lines.map(({ text }) => !isMarked(text) && /[.!؟?»]$/.test(text))
  const isName = lines.map(
    ({ text }, index) => index > 0 && isPlain(text) && !byline.test(text) && !readWords(text).hasVerb(),
  )
  const isAbove = (index: number) =>
    isName[index]! && isTold[index + 1]! && lines[index + 1]!.text.length > lines[index]!.text.length
  const isBetween = (index: number) => isAbove(index) && (isTold[index - 1]! || lines[index]!.isBelowBlank === true)
  const indexes = [...lines.keys()].slice(1)
  const areAll = indexes.every((index) => isTold[index] || isAbove(index)) && isTold.filter(Boolean).length > 1
  if (!areAll && indexes.filter(isBetween).length < 2) return undefined

  /** How many lines of a list follow, without the heading of the next paragraph. */
  const itemsBelow = (index: number) => {
    let end = index + 1
    while (end < lines.length && !isTold[end] && !lines[end]!.text.startsWith('#') && !isAbove(end)) end++
    return end - index - 1
  }
  return lines.map((line, index) => {
    if (index === 0 || isTold[index] || isMarked(line.text)) return line
    if (isAbove(index)) return { ...line, text: head(line.text) }
    const isList = (!isTold[index - 1] && index > 1) || leadsToList.test(lines[index - 1]!.text)
    if (isList && !line.isBelowBlank) return line
    const next = lines[index + 1]
    const isHeading =
      isName[index] &&
      next &&
      !next.isBelowBlank &&
      !areAlike(line.text, next.text) &&
      (line.isBelowBlank || isNamed(line.text)) &&
      itemsBelow(index) !== 1
    if (isHeading) return { ...line, text: head(line.text) }
    return index > 1 ? { ...line, isOfAll: true } : line
  })
}
