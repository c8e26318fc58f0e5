import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { aspect, chapter, numberedLevel, oneOfSeveral, question, sectionName, slideNumber } from './heading-names.ts'
import { hasKindAmong, isMere, isOfTwoKinds, namesByShape } from './heading-shapes.ts'
import { isMarked, isShort, type Line } from './lines.ts'
import { readPair } from './numbers.ts'
import { areOpposite } from './opposites.ts'

const mostInQuestion = 60
const mostInDefined = 40

/** Names that sections usually have, opposites, questions: with something below each, they are headings. */
export function withNamedHeadings(lines: Line[]): Line[] {
  // The text marks its headings itself.
  if (lines.slice(1).some(({ text }) => text.startsWith('#'))) return lines
  const shaped = namesByShape(lines)
  const ownSlides = lines.filter(({ text }) => slideNumber.test(text))
  const names =
    ownSlides.length > 1
      ? ownSlides
      : lines.filter((line, index) => shaped.includes(line) || isSectionName(lines, index))
  const isHead = (line: Line, index: number) =>
    names.includes(line) && index < lines.length - 1 && !names.includes(lines[index + 1]!)
  const heads = lines.filter(isHead)
  const isEnough = heads.length > 1 || heads.some((head) => isSureAlone(lines, lines.indexOf(head)))
  if (!isEnough || areDoubtful(lines, names, heads)) return lines
  // «دیابت چیست؟» above «انواع دیابت» is what the whole text is about; one question among others isn't.
  const isAboutAll = ({ text }: Line) =>
    aspect.test(text) || (question.test(text) && !heads.every((head) => question.test(head.text)))
  return lines.map((line, index) => {
    if (!isHead(line, index)) return line
    const level = index === 0 && isAboutAll(line) ? 1 : numberedLevel
    return { ...line, text: `${'#'.repeat(level)} ${line.text.replace(slideNumber, '')}` }
  })
}

function isSectionName(lines: readonly Line[], index: number): boolean {
  const { text } = lines[index]!
  if (isMarked(text)) return false
  if ([sectionName, aspect, chapter, oneOfSeveral, slideNumber].some((names) => names.test(text))) return true
  if (readPair(text)) return false
  const [before = '', after = ''] = [lines[index - 1]?.text, lines[index + 1]?.text]
  // «سؤال اصلی», and below it the question; or several of them.
  const areSeveral = !/[؟?]$/.test(text) && (question.test(before) || question.test(after))
  const isAsked = sectionName.test(before) || areSeveral
  if (text.length <= mostInQuestion && question.test(text) && !isAsked) return true
  if (isDefined(text, after) && index > 0) return true
  return isShort(text) && lines.some((other) => areOpposite(text, other.text) || areOpposite(other.text, text))
}

/** «نقش هسته», and below it «هسته … را کنترل می‌کند». */
function isDefined(text: string, next: string): boolean {
  const shared = text.split(' ').filter((word) => word.length > 2 && next.split(' ').includes(word))
  const isRepeated = next.startsWith(`${text} `) || shared.length > 1 || shared.some((word) => word.length > 3)
  const isName = text.length <= mostInDefined && !/[\d۰-۹]/.test(text) && !readWords(text).hasVerb()
  return isRepeated && isName && next.length > text.length && !readPair(next) && readWords(next).hasVerb()
}

/** A single one may be an item, unless it names a kind of things, asks, or has lines of another kind below than above. */
function isSureAlone(lines: readonly Line[], index: number): boolean {
  if (index === 0) return false
  const [before, { text }, next] = lines.slice(index - 1) as [Line, Line, Line]
  const asksOn = text.length < mostInQuestion && /(?:^|\s)(?:چه|چطور|چگونه|چرا|چ[هی]?[ ‌]?کار|کجا)\s/.test(text)
  const beginsOthers = sectionName.test(text) && readWords(before.text).hasVerb() !== readWords(next.text).hasVerb()
  return aspect.test(text) || asksOn || isMarked(before.text) || beginsOthers
}

/** Then no line has a sure place, and a plain list is better than a line below the wrong heading. */
function areDoubtful(lines: readonly Line[], names: readonly Line[], heads: readonly Line[]): boolean {
  const sections = heads.map((head) => {
    const below = lines.slice(lines.indexOf(head) + 1)
    const end = below.findIndex((line) => names.includes(line))
    return end < 0 ? below : below.slice(0, end)
  })
  const [, ...below] = lines
  // «سوال، فرضیه، آزمایش، نتایج»: of mere names none heads the others, unless each has several below it.
  const haveFew = below.some(
    (line, index) =>
      names.includes(line) && [1, 2].some((next) => !below[index + next] || names.includes(below[index + next]!)),
  )
  const areSure = heads.every(
    ({ text }) =>
      oneOfSeveral.test(text) || heads.some((other) => areOpposite(text, other.text) || areOpposite(other.text, text)),
  )
  return (
    sections.some((section) => isOfTwoKinds(section) || hasKindAmong(section)) ||
    (haveFew && !areSure && below.every(isMere))
  )
}
