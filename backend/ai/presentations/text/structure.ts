import { chancesIn } from './heading-chances.ts'
import { sectionName } from './heading-names.ts'
import { areAlike, isToldIn, type Look, lookOf } from './line-looks.ts'
import { head, type Line } from './lines.ts'
import { remark } from './remarks.ts'

const isOneOfSeveral = ([first, , ...others]: readonly Look[]) =>
  others.some((line) => first!.isNamed && line.isNamed && line.mayBeHeading && areAlike(first!, line))

/** «روز اول» above «روز دوم» is no title, so an empty one stands above it. */
export function withTitleAbove(lines: Line[]): Line[] {
  const [first, ...others] = lines
  return first && isOneOfSeveral(lines.map(lookOf))
    ? [{ text: '#', isApart: true }, { ...first, text: first.text.replace(/^#+ /, '') }, ...others]
    : lines
}

/** «مزایا و معایب خرید اینترنتی» names its sections, and has no others. */
function namedInTitle(looks: readonly Look[]): number[] | undefined {
  const [title] = looks
  const named = looks.flatMap((look, index) =>
    index > 0 && look.mayBeHeading && !look.isHeading && isToldIn(title!, look) ? [index] : [],
  )
  const haveLines = named.every((index) => index + 1 < looks.length && !named.includes(index + 1))
  return named.length > 1 && haveLines ? named : undefined
}

/** What is said of the whole text is of another kind than the lines above it; a line alike is one more of them. */
const isApart = (line: Look, above: readonly Look[]) =>
  remark.test(line.text) ||
  (['tells', 'isPair'] as const).some((kind) => line[kind] && !above.some((one) => one[kind])) ||
  (line.hasNumber && !above.some(({ hasNumber, tells }) => hasNumber || tells))

interface Reading {
  line: Line
  look: Look
  /** Worded like headings are. */
  isNamed: boolean
  /** How likely it heads others. */
  heads: number
  /** How likely it begins what is said of the whole text. */
  isRest: number
}

function readingOf(lines: readonly Line[]): Reading[] {
  const looks = lines.map(lookOf)
  const { heading, rest } = chancesIn(looks)
  const named = namedInTitle(looks)
  // «امگا ۳ دارد» below the title, and further down «چه ماهی بخریم؟»
  const isTold = (index: number) =>
    index === 1 && looks[1]!.tells && !looks[1]!.isNamed && looks.some((look, at) => look.isNamed && heading[at]! > 0.5)
  return lines.map((line, index) => ({
    line,
    look: looks[index]!,
    isNamed: (['isNamed', 'isPart', 'isPlural', 'isHeading'] as const).some((sign) => looks[index]![sign]),
    heads: named ? Number(named.includes(index)) : index === 0 || isTold(index) ? 0 : heading[index]!,
    isRest: rest[index]!,
  }))
}

/** Marks what is a heading rather than not, and where what is said of the whole text begins. */
export function withUnmarkedHeadings(lines: Line[]): Line[] {
  const read = readingOf(lines)
  const last = read.findLastIndex(({ heads }) => heads > 0.5)
  const below = read.slice(last + 1).map(({ look }) => look)
  const end = read.findIndex(
    ({ isRest, look }, index) =>
      last > 0 && index > last + 1 && isRest > 0.5 && isApart(look, below.slice(0, index - last - 1)),
  )
  return read.map(({ line, heads }, index) => {
    if (index === end) return { ...line, isOfAll: true }
    return heads > 0.5 && !line.text.startsWith('#') ? { ...line, text: head(line.text) } : line
  })
}

const unsure = 0.15
const fewestAbove = 3

/** The line that may as well be a heading as not. */
export function lineInDoubt(lines: readonly Line[]): string | undefined {
  const read = readingOf(lines)
  const [first, ...others] = read.filter(({ heads }) => heads > 0.5)
  // «بلوط» above «بنه», and further down «تهدیدها»
  const isStray =
    first &&
    !first.isNamed &&
    !others.some(({ look }) => look.isBelowBlank) &&
    (first === read[1] ? others.some(({ isNamed }) => isNamed) : others.length === 0 && !first.look.isBelowBlank)
  if (isStray) return first.line.text
  // «هزینه بستری» below «مزایای بیمه تکمیلی», and further down «شرایط»
  const isBelowPart = first && first === read[1] && sectionName.test(read[0]!.look.text) && !first.look.isPart
  if (isBelowPart && others.length > 0 && others.every(({ look }) => look.isPart)) return first.line.text
  // «برنامه سال آینده» below four things that were done
  const named = read
    .slice(fewestAbove, -1)
    .find(({ look }) => sectionName.test(look.text) && !look.tells && !look.isMarked)
  if (!first && named) return named.line.text
  // «بزرگان نیشابور» and their names, a blank line below what was told
  const block = read.slice(2, -2).find(({ look }, index) => {
    const isName = look.isBelowBlank && look.mayBeHeading && !look.tells && !look.hasNumber
    return isName && read.slice(index + 3, index + 5).every((next) => !next.look.isBelowBlank && !next.look.isPair)
  })
  if (!first && block) return block.line.text
  // «نقاط قوت سایت ما» below «نقاط ضعف سایت ما»
  const [title] = read
  const isTwin = ({ look: { words, tells, mayBeHeading } }: Reading) =>
    mayBeHeading &&
    !tells &&
    words.length > 2 &&
    words[0] === title!.look.words[0] &&
    words.at(-1) === title!.look.words.at(-1)
  const twin = first ? undefined : read.slice(2, -1).find(isTwin)
  if (twin) return twin.line.text
  // Where blank lines part a text, nothing between them heads the rest.
  const within = [first, ...others].find((head) => head && !head.look.isBelowBlank)
  if (within && read.slice(2).filter(({ look }) => look.isBelowBlank).length > 1) return within.line.text
  const [most] = read.sort((one, other) => Math.abs(one.heads - 0.5) - Math.abs(other.heads - 0.5))
  return most && Math.abs(most.heads - 0.5) < 0.5 - unsure ? most.line.text : undefined
}
