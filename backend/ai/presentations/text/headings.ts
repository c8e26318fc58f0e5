import { latinDigits } from '#backend/core/digits.ts'
import { announcedSubject } from './courtesies.ts'
import { numberedLevel, sectionName } from './heading-names.ts'
import { isMarked, isShort, itemsIn, type Line, numbered } from './lines.ts'
import { withNamedHeadings } from './named-headings.ts'
import { readPair } from './numbers.ts'
import { sentencesOf } from './sentences.ts'

// Headings that show by what they say or by their numbers.

export const withHeadings = (lines: Line[]): Line[] =>
  withNamedLinesApart(withSectionNumbers(withNumberedHeadings(withNamedHeadings(withListApart(lines)))))

const mostInTold = 70

/** «معرفی تیم: علی، سارا، نیما»: a text that begins with such a line is called by what stands before the colon. */
function withListApart([first, ...others]: Line[]): Line[] {
  if (!first) return []
  const [sentence = '', ...rest] = sentencesOf(first.text)
  const [, name, list = ''] = /^([^:：#]{3,60})[:：]\s+(.+?)\.?$/.exec(sentence) ?? []
  const items =
    name && !isMarked(sentence) && !others.some(({ text }) => readPair(text)) ? itemsIn(list, mostInTold) : undefined
  if (!items) return [first, ...others]
  return [
    { text: `# ${announcedSubject(name!) ?? name}`, isApart: true },
    ...items.map((item) => ({ text: `• ${item}`, isApart: false })),
    ...(rest.length > 0 ? [{ text: rest.join(' '), isApart: true }] : []),
    ...others,
  ]
}

/** «نتیجه‌گیری: …» below the disadvantages is none of them, unless all lines there are named like that. */
function withNamedLinesApart(lines: Line[]): Line[] {
  let others: number | undefined
  return lines.flatMap((line, index) => {
    const [, name = '', rest = ''] = /^([^:：]{2,30}?)\s*[:：]\s+(\S.*)$/.exec(line.text) ?? []
    const isNamed = !isMarked(line.text) && sectionName.test(name)
    // «محصولات: …» above «ارسال: …» is one of several details.
    const next = lines[index + 1]
    const nextName = next?.isBelowBlank ? undefined : readPair(next?.text ?? '')?.label
    const isDetail =
      (nextName !== undefined && !sectionName.test(nextName)) ||
      (!line.isBelowBlank && readPair(lines[index - 1]?.text ?? '') !== undefined)
    if (isNamed && !isDetail && (others || (line.isBelowBlank && index > 1))) {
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
