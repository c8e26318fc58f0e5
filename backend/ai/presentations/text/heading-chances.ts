import { areAlike, changesIn, difference, type Look, looksOf, sumOfSteps } from './line-looks.ts'
import { remark } from './remarks.ts'

// Headings that nothing marks. No line shows by itself that it is one, so all ways to read a text are weighed against
// each other: which lines are headings, and where a remark on the whole text begins. Where that isn't sure, no heading
// is claimed, and the lines stay below the text's own title.

/** What speaks for a way to read a text, and how much: fitted to some 950 texts whose headings are known, with
 * and without blank lines and full stops. */
const weights = {
  // No headings at all, or one line or several above the first.
  flat: 5.0,
  flatFew: 3.2,
  flatPlain: 2.4,
  introOfOne: -2.6,
  introOfName: -2.2,
  introMixed: -0.9,
  introUneven: -1.9,
  // A heading with the lines below it.
  heading: 2.8,
  named: 2.4,
  partBelow: -3.5,
  asks: 2.3,
  number: -1.4,
  words: -0.4,
  one: -2.6,
  inTurn: 1.6,
  items: 2.5,
  mixed: -2.0,
  uneven: -1.0,
  blanks: -4.1,
  plural: 2.2,
  ofTitle: 1.3,
  alikeBelow: -2.1,
  // The next heading beside it.
  nextAlike: 2.9,
  nextNamed: -1.1,
  nextApart: -3.2,
  nextMarked: -1.1,
  nextWords: -0.7,
  nextPart: -0.8,
  // What is said of the whole text, at its end.
  rest: -3.3,
  restMore: -3.5,
  restOfAll: 3.6,
  restTells: 2.0,
  restPair: 3.2,
}
type Clues = Partial<Record<keyof typeof weights, number | boolean>>

/** For two sections. */
const fewestInSections = 6

const cluesOfIntro = (lines: readonly Look[], isAll: boolean): Clues => ({
  flat: isAll,
  flatFew: isAll && lines.length < fewestInSections,
  flatPlain: isAll && !lines.some(({ isNamed, isPart, asks }) => isNamed || isPart || asks),
  introOfOne: !isAll && lines.length === 1,
  // It may be a heading rather than what stands below the title.
  introOfName: !isAll && lines.length === 1 && !lines[0]!.tells && !lines[0]!.isPair && !lines[0]!.hasNumber,
  introMixed: changesIn(lines),
  introUneven: sumOfSteps(lines, difference),
})

const cluesOfSection = (heading: Look, below: readonly Look[], title: Look): Clues => ({
  heading: true,
  named: heading.isNamed,
  asks: heading.asks,
  number: heading.hasNumber && !heading.isNamed,
  words: heading.text.split(' ').length,
  one: below.length === 1,
  items: heading.hasItems ? 0 : below.filter((line) => line.hasItems).length / below.length,
  mixed: changesIn(below),
  uneven: sumOfSteps(below, difference),
  blanks: below.slice(1).some((line) => line.isBelowBlank),
  alikeBelow: below.some((line) => areAlike(heading, line)),
  partBelow: below.some((line) => line.isPart),
  plural: heading.isPlural,
  ofTitle: heading.words.some((word) => word.length > 2 && title.words.includes(word)),
})

const cluesOfNext = (heading: Look, next: Look, isFirst: boolean): Clues => ({
  nextAlike: areAlike(heading, next),
  nextNamed: heading.isNamed !== next.isNamed,
  nextApart: !isFirst && heading.isBelowBlank !== next.isBelowBlank,
  nextMarked: heading.isHeading !== next.isHeading,
  nextWords: Math.abs(heading.words.length - next.words.length),
  nextPart: heading.isPart !== next.isPart,
})

const cluesOfRest = (below: readonly Look[], lines: readonly Look[]): Clues => ({
  rest: true,
  restMore: lines.length - 1,
  restOfAll: lines.every(({ text }) => remark.test(text)),
  restTells: lines[0]!.tells,
  restPair: lines[0]!.isPair && !below.some((line) => line.isPair),
})

/** A heading and the lines up to the next one or to the end; also the title and what stands above the first heading. */
interface Part {
  from: number
  to: number
  /** Where the remark on the whole text begins. */
  rest?: number
  clues: Clues
}

const mostInRest = 3
const mostBelow = 40

export function partsOf(lines: readonly Look[]): Part[] {
  const end = lines.length
  /** «ملکه» and what it does, «کارگر» and what it does: whether every second line is shorter than what follows. */
  const areInTurn = [0, 1].map((odd) =>
    lines.every((line, index) => {
      const next = lines[index + 1]
      const isName = index > 0 && next !== undefined && index % 2 === odd
      return !isName || (line.text.length < next.text.length && !line.hasNumber)
    }),
  )
  const parts: Part[] = []
  const mayBegin = (at: number) => at === end || lines[at]!.isHeading || (lines[at]!.mayBeHeading && at < end - 1)
  lines.forEach((heading, from) => {
    if (from > 0 && !mayBegin(from)) return
    for (let to = from + 1; to <= end && !(to > from + 1 && lines[to - 1]!.isHeading); to++) {
      const below = lines.slice(from + 1, to)
      const next = lines[to]
      if (below.length === 0) {
        if (from === 0 ? mayBegin(to) : heading.isHeading && (!next || next.isHeading))
          parts.push({ from, to, clues: {} })
      } else if (from === 0) {
        if (mayBegin(to)) parts.push({ from, to, clues: cluesOfIntro(below, !next) })
      } else if (heading.isHeading || below.length <= mostBelow) {
        const clues = {
          ...cluesOfSection(heading, below, lines[0]!),
          inTurn: below.length === 1 && areInTurn[from % 2]!,
        }
        if (!next) parts.push({ from, to, clues })
        else if (mayBegin(to)) parts.push({ from, to, clues: { ...clues, ...cluesOfNext(heading, next, from === 1) } })
        const rest = lines.slice(to)
        if (next && rest.length <= mostInRest && !rest.some((line) => line.isHeading))
          parts.push({ from, to: end, rest: to, clues: { ...clues, ...cluesOfRest(below, rest) } })
      }
    }
  })
  return parts
}

const worthOf = (clues: Clues) =>
  Math.exp(Object.entries(clues).reduce((sum, [clue, much]) => sum + weights[clue as keyof Clues] * Number(much), 0))

/** For each line, in how much of all that may be meant it is a heading, and in how much a remark on the whole begins. */
export function chancesIn(lines: readonly Look[]): { heading: number[]; rest: number[] } {
  const parts = partsOf(lines).map((part) => ({ ...part, worth: worthOf(part.clues) }))
  const above = [1, ...lines.map(() => 0)]
  const below = [...lines.map(() => 0), 1]
  for (const { from, to, worth } of parts) above[to]! += above[from]! * worth
  for (const { from, to, worth } of parts.toReversed()) below[from]! += worth * below[to]!
  const rest = lines.map(() => 0)
  for (const part of parts) if (part.rest) rest[part.rest]! += (above[part.from]! * part.worth) / below[0]!
  return { heading: lines.map((_, index) => (above[index]! * below[index]!) / below[0]!), rest }
}

/** How likely each of several plain lines below a title heads those that follow it. */
export const headingChances = (texts: readonly string[]): number[] =>
  chancesIn(looksOf(texts.map((text) => ({ text, isApart: false })))).heading
