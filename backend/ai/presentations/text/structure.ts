import { chancesIn } from './heading-chances.ts'
import { areAlike, type Look, lookOf, looksOf } from './line-looks.ts'
import { head, isPlain, type Line } from './lines.ts'
import { readPair } from './numbers.ts'
import { isToBeDone, ofSection, remark } from './remarks.ts'

/** «مشکل» above «راه حل» */
const isBareName = ({ isPart, text }: Look) => isPart && !/[\s\u200c]|^مقدمه$/.test(text)

const isOneOfSeveral = ([first, , ...others]: readonly Look[]) =>
  others.some(
    (line) =>
      first!.isNamed &&
      line.isNamed &&
      line.mayBeHeading &&
      (areAlike(first!, line) || (isBareName(first!) && line.isPart)),
  )

/** «روز اول» above «روز دوم» is no title, so an empty one stands above it. */
export function withTitleAbove(lines: Line[]): Line[] {
  const [first, ...others] = lines
  return first && isOneOfSeveral(lines.map(lookOf))
    ? [{ text: '#', isApart: true }, { ...first, text: first.text.replace(/^#+ /, '') }, ...others]
    : lines
}

/** What is surely said of the whole text; anything else below a list is one more of it. */
const isApart = ({ text, hasNumber, tells }: Look, above: readonly Look[]) =>
  remark.test(text) ||
  (!ofSection.test(text) &&
    ((isToBeDone(text) && !above.some((one) => one.tells)) ||
      (hasNumber && !tells && !above.some((one) => one.hasNumber || one.tells))))

/** Something is marked as we have asked for it. */
export const isAnswered = (lines: readonly Line[]) => lines.some(({ sign, isPoint }) => sign === '#' || isPoint)

const sure = 0.8
/** What may be of the last section stays there. */
const sureOfRest = 0.75

/** Blank lines part a text into blocks: the first line of each may well head the others. */
const isFirstOfBlock = (lines: readonly Line[], index: number) => {
  const begins = (at: number) => lines[at]?.isBelowBlank === true && lines[at + 1]?.isBelowBlank === false
  return begins(index) && lines.filter((_, at) => at > 0 && begins(at)).length > 1
}
const least = 0.2

/** «اعداد: …» below a blank line, where the headings above and their lines have none between them. */
const isNextBlock = (lines: readonly Line[], last: number, index: number) =>
  lines[index]!.isBelowBlank === true &&
  readPair(lines[index]!.text) !== undefined &&
  lines.slice(last + 1, index).every(({ text, isBelowBlank }) => !isBelowBlank && readPair(text) === undefined)

/** Marks what is a heading rather than not, and where what is said of the whole text begins. */
export function withUnmarkedHeadings(lines: Line[]): Line[] {
  const looks = looksOf(lines)
  const { heading, rest } = chancesIn(looks)
  // Who has marked one of them would have marked others: those that may be none are none.
  // Nor is one amidst a block where blank lines part them.
  const needed = isAnswered(lines) || lines.some((_, index) => isFirstOfBlock(lines, index)) ? sure : 0.5
  const heads = heading.map((chance, index) => index > 0 && chance > (isFirstOfBlock(lines, index) ? least : needed))
  const last = heads.lastIndexOf(true)
  const end = looks.findIndex(
    (look, index) =>
      last > 0 &&
      index > last + 1 &&
      ((rest[index]! > sureOfRest && isApart(look, looks.slice(last + 1, index))) || isNextBlock(lines, last, index)),
  )
  return lines.map((line, index) => {
    // «ثبت جهانی» above what tells of it heads that.
    const isHead =
      heads[index] || (index === end && isPlain(line.text) && !looks[index]!.tells && looks[index + 1]?.tells)
    if (index === end && !isHead) return { ...line, isOfAll: true }
    return isHead && !line.text.startsWith('#') ? { ...line, text: head(line.text) } : line
  })
}

/** Nothing but names between a title and the first heading: that may as well be one of them. */
function firstAmongNames(looks: readonly Look[], heading: readonly number[]): number {
  const from = heading.findIndex((chance, index) => index > 0 && chance > 0.5)
  const above = looks.slice(1, Math.max(from, 1))
  const areNames = above.length > 1 && above.every((line) => !line.tells && !line.isPair && !line.hasNumber)
  return areNames && !looks[from]!.isPart && !looks[from]!.tells && !looks[from]!.isBelowBlank ? from : -1
}

const verySure = 0.9

/** The line that may as well be a heading as not. */
export function lineInDoubt(lines: readonly Line[]): string | undefined {
  if (isAnswered(lines)) return undefined
  const looks = looksOf(lines)
  const { heading } = chancesIn(looks)
  const among = firstAmongNames(looks, heading)
  if (among > 0) return lines[among]!.text
  // What tells something or lists things hardly heads others.
  const mayHead = ({ tells, hasItems, asks }: Look) => asks || !(tells || hasItems)
  const at = heading.findIndex(
    (chance, index) =>
      index > 0 &&
      !isFirstOfBlock(lines, index) &&
      chance < verySure &&
      chance > (mayHead(looks[index]!) ? 1 - verySure : 0.5),
  )
  return at > 0 ? lines[at]!.text : undefined
}
