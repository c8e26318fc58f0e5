import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { announcedSubject, byline } from './announced.ts'
import { isFirstStep, namesAll, partName, question, slideNumber } from './heading-names.ts'
import { bullet, hasBoldHeadings, head, isMarked, isPlain, isRow, isShort, itemsIn, type Line, quote } from './lines.ts'
import { areAlike, readPair } from './numbers.ts'
import { isSentence, sentencesOf } from './sentences.ts'
import { withSignedHeadings } from './signs.ts'
import { lineInDoubt, withTitleAbove, withUnmarkedHeadings } from './structure.ts'

/** Whether the writer has marked them. A single one may be what we have asked about, and no answer for the others. */
export const marksHeadings = (text: string): boolean =>
  /^\s*#/.test(text) || (text.match(/^\s*#/gm)?.length ?? 0) > 1 || hasBoldHeadings(text)

/** All of them begin with "#". Where the writer has marked some like that, no others are looked for. */
export function withHeadings(lines: Line[], isMarkedUp: boolean): Line[] {
  const signed = isMarkedUp ? undefined : withSignedHeadings(lines)
  const marked = withMarkedHeadings(signed ?? lines)
  return withConclusionApart(isMarkedUp || signed || areSlides(lines) ? marked : withFoundHeadings(marked))
}

function withFoundHeadings(lines: Line[]): Line[] {
  const found = withUnmarkedHeadings
  const titled = withTitleAbove(lines)
  if (titled === lines) return found(lines)
  const [, first, ...read] = found(titled)
  // «قبل از کلاس», and further down the heading «بعد از کلاس»
  const last = (text: string) => text.split(' ').at(-1)
  const isHead = read.some(({ text }) => text.startsWith('#') && last(text) === last(first!.text))
  if (first!.text.startsWith('#')) return [first!, ...read]
  return isHead ? [{ ...first!, text: head(first!.text) }, ...read] : found(lines)
}

/** The lines of a text in which only their wording shows what heads others. */
export function unmarkedLines(lines: Line[], isMarkedUp: boolean): Line[] | undefined {
  const marked = withTitleAbove(withMarkedHeadings(lines))
  return isMarkedUp || withSignedHeadings(lines) || areSlides(lines) ? undefined : marked
}

/** A line of which nobody can tell whether it is a heading; none where the writer has marked them. */
export function headingInDoubt(lines: Line[], isMarkedUp: boolean): string | undefined {
  const unmarked = unmarkedLines(lines, isMarkedUp)
  return unmarked && lineInDoubt(unmarked)
}

const areSlides = (lines: readonly Line[]) => lines.filter(({ text }) => slideNumber.test(text)).length > 1

/** Those that a number, a colon, or a list, table or quotation below them shows. */
const withMarkedHeadings = (lines: Line[]): Line[] =>
  withTitle(withHeadingsAboveOthers(withSectionNumbers(withOwnSlides(withListApart(lines.flatMap(withLeadApart))))))

/** «اسلاید ۱: مقدمه» */
function withOwnSlides(lines: Line[]): Line[] {
  return areSlides(lines)
    ? lines.map((line) =>
        slideNumber.test(line.text) ? { ...line, text: head(line.text.replace(slideNumber, '')) } : line,
      )
    : lines
}

/** «… است. کاربردهای آن عبارتند از:» above a list: what it ends with heads that. */
function withLeadApart(line: Line, index: number, lines: readonly Line[]): Line[] {
  const [, told, lead] = /^(.+[.!؟?])\s+([^.!؟?:：]{3,60}[:：])$/.exec(line.text) ?? []
  return told && lead && index < lines.length - 1
    ? [
        { ...line, text: told },
        { text: lead, isApart: true },
      ]
    : [line]
}

function withHeadingsAboveOthers(lines: Line[]): Line[] {
  const isName = (line?: Line) => line !== undefined && isPlain(line.text) && !isSentence(line.text)
  const isAboveList = (line: Line, index: number) =>
    (isName(line) || line.text.startsWith('#')) && bullet.test(lines[index + 1]?.text ?? '')
  const haveLists = lines.filter((line, index) => index > 0 && isAboveList(line, index)).length > 1
  return lines.map((line, index) => {
    const { text } = line
    const next = lines[index + 1]?.text
    if (index === 0 || next === undefined || !isPlain(text)) return line
    const tells = readWords(text).hasVerb() && !question.test(text)
    const above = lines[index - 1]!.text
    // «سوال تحقیق» heads it.
    const asks = /[؟?]$/.test(text) && !/[؟?]$/.test(next) && !/[؟?]$/.test(above) && !partName.test(above)
    // «تمرین» below a blank line, and then «پیدا کنید:»
    const isLed = line.isBelowBlank === false && lines[index - 1]!.isBelowBlank && isName(lines[index - 1]) && index > 1
    // «در صورت تصادف» below a list, where others have one below them
    const isNext = haveLists && isName(line) && bullet.test(above) && !bullet.test(next)
    const isHead =
      asks ||
      isNext ||
      (/[:：]$/.test(text) && !isLed) ||
      (!tells && (isRow(next) || quote.test(next) || bullet.test(next)))
    return isHead ? { ...line, text: head(text) } : line
  })
}

const mostInLongTitle = 180

/** The first line is what the text is called, unless it says something or is one of several alike. */
function withTitle([first, ...others]: Line[]): Line[] {
  if (!first) return []
  const { text } = first
  const next = others[0]?.text
  const isLong =
    /^#|^چکیده$|^abstract$/i.test(next ?? '') &&
    text.length <= mostInLongTitle &&
    !/[.!؟?:]$/.test(text) &&
    !isMarked(text) &&
    !readWords(text).hasVerb()
  // «پارکینسون: علائم، علت و درمان»
  const named = others.filter((line) => line.text.length > 2 && /[:：].*$/.exec(text)?.[0].includes(` ${line.text}`))
  const namesOthers = isShort(text) && named.length > 1
  const isOther = byline.test(text) || itemsIn(text) !== undefined
  const isTitle =
    next !== undefined &&
    (isLong ||
      namesOthers ||
      (!text.startsWith('#') && namesAll.test(readPair(text)?.value ?? '')) ||
      (isPlain(text) && !isOther && !areAlike(text, next) && !isFirstStep(text, next)))
  return [isTitle ? { ...first, text: `# ${text}` } : first, ...others]
}

const mostInTold = 70

/** «معرفی تیم: علی، سارا، نیما»: a text that begins with such a line is called by what stands before the colon. */
function withListApart([first, ...others]: Line[]): Line[] {
  if (!first) return []
  const [sentence = '', ...rest] = sentencesOf(first.text)
  const [, name, list = ''] = /^([^:：#]{3,60})[:：]\s+(.+?)\.?$/.exec(sentence) ?? []
  const isApart =
    name &&
    !isMarked(sentence) &&
    (!isSentence(name) || announcedSubject(name)) &&
    !others.some(({ text }) => readPair(text))
  const items = isApart && itemsIn(list, mostInTold)
  // «درخواست بودجهٔ واحد انفورماتیک: سرورها قدیمی‌اند.»
  const isTold =
    isApart && / \S+ /.test(name) && !readWords(name).hasVerb() && (readWords(list).hasVerb() || /[\d۰-۹]/.test(list))
  if (!items && !isTold) return [first, ...others]
  const told = [...(items ? [] : [sentence.slice(sentence.indexOf(list))]), ...rest].join(' ')
  return [
    { text: `# ${announcedSubject(name) ?? name}`, isApart: true },
    ...(items || []).map((item) => ({ text: `• ${item}`, isApart: false })),
    ...(told ? [{ text: told, isApart: true }] : []),
    ...others,
  ]
}

const conclusion = /^((?:نتیجه(?:[ \u200c]?گیری)?|جمع[ \u200c]?بندی|conclusion))\s*[:：]\s+(\S.*)$/i

/** «نتیجه‌گیری: …» below the disadvantages is none of them. */
function withConclusionApart(lines: Line[]): Line[] {
  const last = lines.at(-1)
  const [, name, told] = conclusion.exec(last?.text ?? '') ?? []
  const isBelowHeading = lines.slice(1).some(({ text }) => text.startsWith('#'))
  // «ارائهٔ درس: ۲۰ دقیقه» above it is of the same list.
  const isOneOfPairs = readPair(lines.at(-2)?.text ?? '') !== undefined
  return name && isBelowHeading && !isOneOfPairs
    ? [...lines.slice(0, -1), { ...last!, text: head(name) }, { text: `• ${told}`, isApart: false }]
    : lines
}

const sectionNumber = /^([\d۰-۹]{1,2}(?:[-.–][\d۰-۹]{1,2}){1,3})[-.–)]?\s+(?=\p{L})/u

/** «۲-۱- مقدمه», «۲-۲- روش»: numbers that go on, of which a slide needs none. */
function withSectionNumbers(lines: Line[]): Line[] {
  const numbersOf = ({ text }: Line) =>
    latinDigits(sectionNumber.exec(text)?.[1] ?? '')
      .match(/\d+/g)
      ?.map(Number)
  const sections = lines.map(numbersOf).filter((numbers) => numbers !== undefined)
  const goesOn = sections.slice(1).every((numbers, index) => {
    const before = sections[index]!
    const at = numbers.findIndex((number, place) => number !== before[place])
    return at >= 0 && numbers[at] === (before[at] ?? 0) + 1 && numbers.slice(at + 1).every((number) => number === 1)
  })
  if (sections.length < 2 || !goesOn) return lines
  return lines.map((line) =>
    numbersOf(line) && isShort(line.text) ? { ...line, text: `#${head(line.text.replace(sectionNumber, ''))}` } : line,
  )
}
