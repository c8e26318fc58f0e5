import { chancesIn } from './heading-chances.ts'
import { numberedLevel } from './heading-names.ts'
import { areAlike, isToldIn, type Look, lookOf } from './line-looks.ts'
import type { Line } from './lines.ts'
import { remark } from './remarks.ts'

/** A remark less likely than that is a line like the others. */
const unlikely = 0.22

const isOneOfSeveral = ([first, , ...others]: readonly Look[]) =>
  others.some((line) => first!.isNamed && line.isNamed && line.mayBeHeading && areAlike(first!, line))

/** What is said of the whole text is of another kind than the lines above it; a line alike is one more of them. */
const isApart = (line: Look, above: readonly Look[]) => {
  const isOther = (kind: 'tells' | 'hasNumber' | 'isPair') => line[kind] && !above.some((one) => one[kind])
  return (
    remark.test(line.text) ||
    (!line.isMarked &&
      (isOther('tells') ||
        isOther('isPair') ||
        (!line.isPair && isOther('hasNumber') && !above.some(({ tells }) => tells))))
  )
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

const fewestLines = 3
const fewestInSections = 6

interface Reading {
  line: Line
  look: Look
  /** How likely it heads others. */
  heads: number
  /** How likely it begins what is said of the whole text. */
  isRest: number
}

/** «روز اول» above «روز دوم» is no title, so an empty one stands above it. */
export function withTitleAbove(lines: Line[]): Line[] {
  const [first, ...others] = lines
  return first && isOneOfSeveral(lines.map(lookOf))
    ? [{ text: '#', isApart: true }, { ...first, text: first.text.replace(/^#+ /, '') }, ...others]
    : lines
}

/** Of each line below the title, what it may be. */
function readingOf(lines: readonly Line[]): Reading[] {
  if (lines.length < fewestLines) return []
  const looks = lines.map(lookOf)
  const { heading, rest } = chancesIn(looks)
  const named = namedInTitle(looks)
  const [, ...read] = lines.map((line, index) => ({
    line,
    look: looks[index]!,
    heads: named ? Number(named.includes(index)) : heading[index]!,
    isRest: rest[index]!,
  }))
  const [head, another] = read.filter(isHead)
  // What would head all the others is one of them, and too few lines for two sections are a list.
  const isFlat =
    (head === read[0] && !another && !head?.look.isHeading) || (read.length < fewestInSections && areOfOneKind(read))
  return isFlat ? read.map((one) => ({ ...one, heads: 0 })) : read
}

const isHead = ({ heads }: Reading) => heads >= 0.5

const shown = ['isNamed', 'isPart', 'isHeading', 'asks', 'isBelowBlank'] as const

/** Headings that are neither worded nor placed as such, nor like another one. Where most lines are, that shows nothing. */
function looseIn(read: readonly Reading[]): Reading[] {
  const heads = read.filter(isHead)
  const below = read.filter((one) => !isHead(one))
  const telling = shown.filter((sign) => below.filter(({ look }) => look[sign]).length * 2 <= below.length)
  return heads.filter(
    ({ look, heads: chance }) =>
      // Else the title names it.
      chance < 1 &&
      !telling.some((sign) => look[sign]) &&
      !heads.some((other) => other.look !== look && areAlike(other.look, look)),
  )
}

/** Names above names, of which any may be one of a list. */
function areOfOneKind(read: readonly Reading[]): boolean {
  const heads = read.filter(isHead)
  const telling = read.filter((one) => !isHead(one) && (one.look.tells || one.look.hasNumber || one.look.isPair))
  return looseIn(read).length === heads.length && telling.length * 2 < read.length - heads.length
}

/** Marks what is a heading rather than not, and where what is said of the whole text begins. */
export function withUnmarkedHeadings(lines: Line[]): Line[] {
  const read = readingOf(lines)
  if (!read.some(isHead)) return lines
  const last = read.findLastIndex(isHead)
  const below = read.slice(last + 1).map(({ look }) => look)
  const end = read.findIndex(
    ({ look, isRest }, index) =>
      index > last + 1 && isRest > unlikely && isApart(look, below.slice(0, index - last - 1)),
  )
  const marked = read.map((one, index) => {
    const { line, look } = one
    if (index === end) return { ...line, isOfAll: true }
    return isHead(one) && !look.isHeading ? { ...line, text: `${'#'.repeat(numberedLevel)} ${line.text}` } : line
  })
  return [lines[0]!, ...marked]
}

const farFromSure = 0.2
const nearlySure = 0.9

/** Among headings, the line that may as well be one as not. */
export function lineInDoubt(lines: readonly Line[]): string | undefined {
  const read = readingOf(lines)
  const heads = read.filter(isHead)
  if (heads.length === 0) return undefined
  if (areOfOneKind(read)) return heads[0]!.line.text
  const loose = looseIn(read)
  // «بلوط» above «بنه», and further down «تهدیدها»
  const stray = loose.find((one) => one.heads < nearlySure || one === read[0])
  if (stray && loose.length < heads.length) return stray.line.text
  return (lastOfTurns(read) ?? read.find((one) => Math.abs(one.heads - 0.5) < farFromSure))?.line.text
}

/** «تست زنی» and a line on it, «مرور» and a line on it, and then «خواب کافی». */
function lastOfTurns(read: readonly Reading[]): Reading | undefined {
  const at = read.flatMap((one, index) => (isHead(one) ? [index] : []))
  const last = read.at(-1)!
  const areInTurn = at.length > 1 && at.slice(1).every((index, before) => index === at[before]! + 2)
  const isLeft = read.length > at.at(-1)! + 2 && !last.look.tells && !last.look.hasNumber
  return areInTurn && isLeft ? last : undefined
}
