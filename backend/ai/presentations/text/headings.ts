import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { aspect, chapter, oneOfSeveral, sectionName, slideNumber } from './heading-names.ts'
import { isMarked, isShort, itemsIn, type Line, numbered } from './lines.ts'
import { readPair } from './numbers.ts'
import { areOpposite } from './opposites.ts'
import { sentencesOf } from './sentences.ts'

// Headings that show by what they say or by their numbers.

export const withHeadings = (lines: Line[]): Line[] =>
  withNamedLinesApart(withSectionNumbers(withNumberedHeadings(withNamedHeadings(withListApart(lines)))))

/** «معرفی تیم: علی، سارا، نیما»: a text that begins with such a line is called by what stands before the colon. */
function withListApart([first, ...others]: Line[]): Line[] {
  if (!first) return []
  const [sentence = '', ...rest] = sentencesOf(first.text)
  const [, name, list = ''] = /^([^:：#]{3,60})[:：]\s+(.+?)\.?$/.exec(sentence) ?? []
  const items = name && !isMarked(sentence) && !others.some(({ text }) => readPair(text)) ? itemsIn(list) : undefined
  if (!items) return [first, ...others]
  return [
    { text: `# ${name}`, isApart: true },
    ...items.map((item) => ({ text: `• ${item}`, isApart: false })),
    ...(rest.length > 0 ? [{ text: rest.join(' '), isApart: true }] : []),
    ...others,
  ]
}

/** «نتیجه‌گیری: …» below the disadvantages is none of them, unless all lines there are named like that. */
function withNamedLinesApart(lines: Line[]): Line[] {
  let others: number | undefined
  return lines.flatMap((line) => {
    const [, name = '', rest = ''] = /^([^:：]{2,30})[:：]\s+(\S.*)$/.exec(line.text) ?? []
    const isNamed = !isMarked(line.text) && sectionName.test(name)
    if (isNamed && others) {
      return [
        { ...line, text: `${'#'.repeat(numberedLevel)} ${name}` },
        ...(itemsIn(rest) ?? [rest]).map((item) => ({ text: `• ${item}`, isApart: false })),
      ]
    }
    if (/^#|[:：]$/.test(line.text)) others = 0
    else if (isNamed) others = undefined
    else if (others !== undefined) others++
    return [line]
  })
}

const mostInQuestion = 60
/** «چه نخورند», also without its mark. */
const question = /[؟?]$|^(?:\S+ ){0,2}(?:چه|چی|چرا|چطور|چگونه) (?:\S+ ?){1,6}$/

/** Names that sections usually have, opposites, questions: with something below each, they are headings. */
function withNamedHeadings(lines: Line[]): Line[] {
  // The text marks its headings itself.
  if (lines.slice(1).some(({ text }) => text.startsWith('#'))) return lines
  const blocks = lines.filter(
    (line, index) => line.isBelowBlank && index > 0 && lines[index + 1]?.isBelowBlank === false,
  )
  const areNamed =
    blocks.length > 1 &&
    blocks.every(({ text }) => isShort(text) && !isMarked(text) && !readPair(text) && !readWords(text).hasVerb())
  const kinds = kindsOfSubject(lines)
  const isName = (line: Line) => isSectionName(line) || kinds.includes(line) || (areNamed && blocks.includes(line))
  const isSectionName = ({ text }: Line) =>
    !isMarked(text) &&
    (sectionName.test(text) ||
      aspect.test(text) ||
      chapter.test(text) ||
      oneOfSeveral.test(text) ||
      slideNumber.test(text) ||
      (text.length <= mostInQuestion && question.test(text)) ||
      (isShort(text) &&
        !readPair(text) &&
        lines.some((other) => areOpposite(text, other.text) || areOpposite(other.text, text))))
  const isHead = (line: Line, index: number) => isName(line) && index < lines.length - 1 && !isName(lines[index + 1]!)
  const heads = lines.filter(isHead)
  // A single one may be an item, unless it names a kind of things: «کارهای انجام‌نشده».
  const endsList = (head: Line) => {
    const before = lines[lines.indexOf(head) - 1]
    return before !== undefined && isMarked(before.text)
  }
  const asksOn = ({ text }: Line) => text.length < mostInQuestion && /(?:^|\s)(?:چه|چطور|چگونه|چرا)\s/.test(text)
  const isSure = (head: Line) => head !== lines[0] && (aspect.test(head.text) || asksOn(head) || endsList(head))
  if (heads.length < 2 && !heads.some(isSure)) return lines
  // «دیابت چیست؟» above «انواع دیابت» is what the whole text is about; one question among others isn't.
  const isAboutAll = ({ text }: Line) =>
    aspect.test(text) || (question.test(text) && !heads.every((head) => question.test(head.text)))
  return lines.map((line, index) => {
    if (!isHead(line, index)) return line
    const level = index === 0 && isAboutAll(line) ? 1 : numberedLevel
    return { ...line, text: `${'#'.repeat(level)} ${line.text.replace(slideNumber, '')}` }
  })
}

/** «هنگام زلزله», «بعد از زلزله» below «زلزله چیست؟»: they repeat what the text is about, and the other lines belong to them. */
function kindsOfSubject([title, ...lines]: Line[]): Line[] {
  const subject = title?.text.match(/\p{L}{4,}/gu) ?? []
  const isLoose = ({ text }: Line) => isShort(text) && !isMarked(text) && !readPair(text) && !/[:：]/.test(text)
  const isKind = (line: Line) =>
    isLoose(line) &&
    line.text.split(' ').length < 5 &&
    !readWords(line.text).hasVerb() &&
    subject.some((word) => readWords(line.text).has(word) || line.text.startsWith(word))
  const kinds = lines.filter(isKind)
  const haveLines = kinds.every((kind) => {
    const below = lines.slice(lines.indexOf(kind) + 1).slice(0, 2)
    return below.length === 2 && !below.some(isKind)
  })
  return kinds.length > 1 && haveLines && lines.find(isLoose) === kinds[0] ? kinds : []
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
    numbersOf(line) && isShort(line.text)
      ? { ...line, text: `${'#'.repeat(numberedLevel)} ${line.text.replace(sectionNumber, '')}` }
      : line,
  )
}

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
