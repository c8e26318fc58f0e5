import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { meaningWords } from '#backend/ai/learning/texts/match-words.ts'
import { aspect, chapter, numberedLevel, oneOfSeveral, question, sectionName, slideNumber } from './heading-names.ts'
import { hasKindAmong, isMere, isOfTwoKinds, isSentence, namesByShape } from './heading-shapes.ts'
import { isMarked, isShort, itemsIn, type Line } from './lines.ts'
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
      : withAlike(
          lines,
          lines.filter((line, index) => shaped.includes(line) || isSectionName(lines, index)),
        )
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

/** «عادت‌های خوب» beside «عادت‌های بد قبل از خواب» */
function withAlike(lines: readonly Line[], names: readonly Line[]): Line[] {
  const beginning = ({ text }: Line) => /^\p{L}{3,}[ \u200c]?های /u.exec(text)?.[0]
  const known = names.flatMap((name) => beginning(name) ?? [])
  return lines.filter(
    (line, index) => names.includes(line) || (index > 0 && isMere(line) && known.includes(beginning(line) ?? '')),
  )
}

function isSectionName(lines: readonly Line[], index: number): boolean {
  const { text } = lines[index]!
  if (isMarked(text)) return false
  if ([sectionName, chapter, oneOfSeveral, slideNumber].some((names) => names.test(text))) return true
  // «علائم زود شروع می‌شوند» says something.
  if (aspect.test(text) && (/هایی که /.test(text) || !isSentence(text))) return true
  if (readPair(text)) return false
  const [before = '', after = ''] = [lines[index - 1]?.text, lines[index + 1]?.text]
  // «سؤال اصلی», and below it the question; or several of them.
  const areSeveral = !/[؟?]$/.test(text) && (question.test(before) || question.test(after))
  const isAsked = sectionName.test(before) || areSeveral
  if (text.length <= mostInQuestion && question.test(text) && !isAsked) return true
  if (isDefined(text, after) && index > 0) return true
  if (index > 0 && isPartOf(text, lines[0]!.text)) return true
  return isShort(text) && lines.some((other) => areOpposite(text, other.text) || areOpposite(other.text, text))
}

/** «محرک‌های آسم» below «آسم چیست» */
function isPartOf(text: string, title: string): boolean {
  const [, subject = ''] = /^\S+[ \u200c]?های (\p{L}[^:،.\d۰-۹]{1,20})$/u.exec(text) ?? []
  return subject !== '' && readWords(title).has(subject) && !readWords(text).hasVerb()
}

/** «نقش هسته», and below it «هسته … را کنترل می‌کند». */
function isDefined(text: string, next: string): boolean {
  const said = meaningWords(next)
  const isRepeated =
    next.startsWith(`${text} `) || [...meaningWords(text).keys()].some((word) => word.length > 2 && said.has(word))
  const isName = text.length <= mostInDefined && !/[\d۰-۹]/.test(text) && !readWords(text).hasVerb()
  return isRepeated && isName && next.length > text.length && !readPair(next) && readWords(next).hasVerb()
}

/** A single one may be an item, unless it names a kind of things, asks, or has lines of another kind below than above. */
function isSureAlone(lines: readonly Line[], index: number): boolean {
  if (index === 0) return false
  const [before, { text }, next] = lines.slice(index - 1) as [Line, Line, Line]
  const asksOn = text.length < mostInQuestion && /(?:^|\s)(?:چه|چطور|چگونه|چرا|چ[هی]?[ ‌]?کار|کجا)\s/.test(text)
  const beginsOthers = sectionName.test(text) && readWords(before.text).hasVerb() !== readWords(next.text).hasVerb()
  // «۳. عوامل آموزشی», what is said of them, and «راهکارها»
  const isBelowNumbered = isMarked(lines[index - 2]?.text ?? '') && sectionName.test(text)
  // «زمان: …», «مکان: …», and «غرفه‌ها»
  const isPair = (line: Line | undefined) => readPair(line?.text ?? '') !== undefined
  const isBelowDetails = isPair(before) && isPair(lines[index - 2]) && !isPair(next) && sectionName.test(text)
  const isAboveItems = sectionName.test(text) && itemsIn(next.text) !== undefined && !itemsIn(before.text)
  return (
    aspect.test(text) ||
    asksOn ||
    isMarked(before.text) ||
    isBelowNumbered ||
    isBelowDetails ||
    isAboveItems ||
    beginsOthers
  )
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
