import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { isMarked, isShort, type Line, numbered } from './lines.ts'
import { readPair } from './numbers.ts'
import { areOpposite } from './opposites.ts'

// Headings that show by what they say or by their numbers.

export const withHeadings = (lines: Line[]): Line[] =>
  withSectionNumbers(withNumberedHeadings(withNamedHeadings(lines)))

const sectionNames =
  /^(?:مشکل|مسئله|راه[ ‌]?حل|راهکار|بازار(?: هدف)?|مدل (?:درآمدی|کسب[ ‌]و[ ‌]?کار)|رقبا|تیم(?: ما)?|درخواست ما|مقدمه|نتیجه(?:[ ‌]?گیری)?|جمع[ ‌]?بندی|اهداف|هدف[ ‌]?ها|پیشنهاد(?:ها|ات)|مزایا|معایب|وضعیت فعلی|چشم[ ‌]?انداز|خدمات|محصولات|علائم|درمان|پیشگیری|تعریف|تاریخچه|قیمت|هزینه|(?:نحوه|شرایط|راه[ ‌]?های) \S+|تماس(?: با ما)?|کاربرد ?‌?ها|ویژگی ?‌?ها|problem|solution|market|team|business model|competitors|our ask|introduction|conclusion|goals|results|next steps)\s*[:：]?$/i
const chapter = /^(?:فصل|بخش|chapter|part) (?:\S+)\s*[:：-]\s*\S/i
const slideNumber = /^(?:اسلاید|slide) [\d۰-۹]{1,2}\s*[:：-]\s*(?=\S)/i

const mostInQuestion = 60
/** «چه نخورند», also without its mark. */
const question = /[؟?]$|^(?:\S+ )?(?:چه|چی|چرا|چطور|چگونه) (?:\S+ ?){1,3}$/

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
  const isName = (line: Line) => isSectionName(line) || (areNamed && blocks.includes(line))
  const isSectionName = ({ text }: Line) =>
    !isMarked(text) &&
    (sectionNames.test(text) ||
      chapter.test(text) ||
      slideNumber.test(text) ||
      (text.length <= mostInQuestion && question.test(text)) ||
      (isShort(text) &&
        !readPair(text) &&
        lines.some((other) => areOpposite(text, other.text) || areOpposite(other.text, text))))
  const isHead = (line: Line, index: number) => isName(line) && index < lines.length - 1 && !isName(lines[index + 1]!)
  if (lines.filter(isHead).length < 2) return lines
  return lines.map((line, index) =>
    isHead(line, index)
      ? { ...line, text: `${'#'.repeat(numberedLevel)} ${line.text.replace(slideNumber, '')}` }
      : line,
  )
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
