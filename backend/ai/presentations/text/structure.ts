import { isNamed, maker, numberedLevel, partName, question, sectionName } from './heading-names.ts'
import { isMarked, isShort, type Line, quote } from './lines.ts'
import { readPair } from './numbers.ts'
import { areOpposite, isDeniedBy } from './opposites.ts'
import { remark } from './remarks.ts'
import { isSentence } from './sentences.ts'

// Headings that nothing marks. No line shows by itself that it is one, so all ways to read a text are weighed against
// each other: which lines are headings, and where a remark on the whole text begins. Where that isn't sure, no heading
// is claimed, and the lines stay below the text's own title.

/** What speaks for a way to read a text, and how much: fitted to some 650 texts whose headings are known. */
const weights = {
  // No headings at all, or one line or several above the first.
  flat: 4.5,
  introOfOne: -3.8,
  introOfName: -1.4,
  introOfMore: -1.7,
  introMixed: -1.0,
  introUneven: -1.9,
  // A heading with the lines below it.
  heading: 2.0,
  named: 1.8,
  part: 1.8,
  partBelow: -6.0,
  asks: 4.4,
  qualified: 1.2,
  number: -2.8,
  words: -0.5,
  ofTitle: 0.7,
  one: -2.7,
  inTurn: 2.0,
  items: 5.0,
  mixed: -1.9,
  uneven: -1.9,
  blanks: -1.9,
  alikeBelow: -1.9,
  namedBelow: -0.4,
  // The next heading beside it.
  nextAlike: 3.2,
  nextLength: -1.6,
  nextNamed: -1.0,
  nextApart: -5.2,
  nextMarked: -3.8,
  // What is said of the whole text, at its end.
  rest: -2.8,
  restMore: -1.9,
  restOfAll: 2.2,
  restTells: 1.1,
  restNumber: 1.7,
  restPair: 1.1,
}
type Clues = Partial<Record<keyof typeof weights, number | boolean>>

/** Less is a guess. */
const sure = 0.78

/** What a line shows of whether it heads others. */
interface Look {
  text: string
  words: readonly string[]
  isHeading: boolean
  mayBeHeading: boolean
  isNamed: boolean
  isPart: boolean
  asks: boolean
  tells: boolean
  hasNumber: boolean
  hasItems: boolean
  isMarked: boolean
  isPair: boolean
  isBelowBlank: boolean
}

function lookOf(line: Line): Look {
  const text = line.text.replace(/^#+ |\s*[:：]$/g, '')
  const asks = question.test(text)
  const tells = isSentence(text)
  const isPair = readPair(text) !== undefined
  return {
    text,
    words: text.match(/\p{L}{2,}/gu) ?? [],
    isHeading: line.text.startsWith('#'),
    mayBeHeading: isShort(text) && !isMarked(line.text) && !isPair && !quote.test(text) && !maker.test(text),
    isNamed: isNamed(text, tells),
    isPart: partName.test(text),
    asks,
    tells,
    hasNumber: /[\d۰-۹]/.test(text),
    hasItems: /[،,] /.test(text),
    isMarked: isMarked(line.text),
    isPair,
    isBelowBlank: line.isBelowBlank ?? false,
  }
}

/** «سد کرج» and «سد لار», «قبل از زلزله» and «بعد از زلزله», «بخورید» and «نخورید» */
function areAlike(one: Look, other: Look): boolean {
  const [words, others] = [one.words, other.words]
  return (
    (words.length > 0 && words[0] === others[0]) ||
    (words.length > 1 && others.length > 1 && words.at(-1) === others.at(-1)) ||
    [
      [one.text, other.text],
      [other.text, one.text],
    ].some(([first, second]) => areOpposite(first!, second!) || isDeniedBy(first!, second!))
  )
}

/** How much longer one is than the other, or shorter. */
const difference = (one: Look, other: Look) => Math.abs(Math.log(one.text.length / other.text.length))

const sumOfSteps = (lines: readonly Look[], step: (line: Look, before: Look) => number) =>
  lines.slice(1).reduce((sum, line, index) => sum + step(line, lines[index]!), 0)

/** Lines of one list are alike. */
const kinds = ['tells', 'hasNumber', 'isMarked'] as const
const changesIn = (lines: readonly Look[]) =>
  sumOfSteps(lines, (line, before) => Number(kinds.some((kind) => line[kind] !== before[kind])))

const cluesOfIntro = (lines: readonly Look[], isAll: boolean): Clues => ({
  flat: isAll,
  introOfOne: !isAll && lines.length === 1,
  // It may be a heading rather than what stands below the title.
  introOfName: !isAll && lines.length === 1 && !lines[0]!.tells && !lines[0]!.isPair && !lines[0]!.hasNumber,
  introOfMore: !isAll && lines.length > 1,
  introMixed: changesIn(lines),
  introUneven: sumOfSteps(lines, difference),
})

const cluesOfSection = (heading: Look, below: readonly Look[], title: Look): Clues => ({
  heading: true,
  named: heading.isNamed,
  part: heading.isPart,
  asks: heading.asks,
  qualified: heading.words.length > 1 && !heading.tells && sectionName.test(heading.text),
  number: heading.hasNumber && !heading.isNamed,
  words: heading.text.split(' ').length,
  ofTitle: heading.words.some((word) => word.length > 2 && title.words.includes(word)),
  one: below.length === 1,
  items: heading.hasItems ? 0 : below.filter((line) => line.hasItems).length / below.length,
  mixed: changesIn(below),
  uneven: sumOfSteps(below, difference),
  blanks: below.slice(1).some((line) => line.isBelowBlank),
  alikeBelow: below.some((line) => areAlike(heading, line)),
  partBelow: below.some((line) => line.isPart),
  namedBelow: below.some((line) => line.isNamed && !line.asks && !line.tells),
})

const cluesOfNext = (heading: Look, next: Look, isFirst: boolean): Clues => ({
  nextAlike: areAlike(heading, next),
  nextLength: difference(heading, next),
  nextNamed: heading.isNamed !== next.isNamed,
  nextApart: !isFirst && heading.isBelowBlank !== next.isBelowBlank,
  nextMarked: heading.isHeading !== next.isHeading,
})

const cluesOfRest = (below: readonly Look[], lines: readonly Look[]): Clues => {
  const [first, ...others] = lines
  return {
    rest: true,
    restMore: others.length,
    restOfAll: lines.every(({ text }) => remark.test(text)),
    restTells: first!.tells,
    restNumber: first!.hasNumber && !below.some((line) => line.hasNumber),
    restPair: first!.isPair && !below.some((line) => line.isPair),
  }
}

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

function partsOf(lines: readonly Look[]): Part[] {
  const end = lines.length
  const [title] = lines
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
        const clues = { ...cluesOfSection(heading, below, title!), inTurn: below.length === 1 && areInTurn[from % 2]! }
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
function chancesIn(lines: readonly Look[]): { heading: number[]; rest: number[] } {
  const parts = partsOf(lines).map((part) => ({ ...part, worth: worthOf(part.clues) }))
  const above = [1, ...lines.map(() => 0)]
  const below = [...lines.map(() => 0), 1]
  for (const { from, to, worth } of parts) above[to]! += above[from]! * worth
  for (const { from, to, worth } of parts.toReversed()) below[from]! += worth * below[to]!
  const rest = lines.map(() => 0)
  for (const part of parts) if (part.rest) rest[part.rest]! += (above[part.from]! * part.worth) / below[0]!
  return { heading: lines.map((_, index) => (above[index]! * below[index]!) / below[0]!), rest }
}

/** «فونت ریز است», «چاه خشک شده» */
const saysAll = ({ text, tells, isNamed, isPart }: Look) =>
  !isNamed && !isPart && (tells || /^(?!.*(?:ها|های)[ ‌]).* \S+ (?:شده|رفته|گرفته)$/.test(text))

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

/** Whether more than its length shows that a line heads others. */
const isShown = (one: Look, heads: readonly Look[], title: Look): boolean =>
  one.isNamed ||
  one.isPart ||
  one.isHeading ||
  one.isBelowBlank ||
  // «از این مدل ها نخرید»
  /(?:^|\s)این \S+[ ‌]?ها(?:\s|$)/.test(one.text) ||
  one.words.some((word) => word.length > 2 && title.words.includes(word)) ||
  heads.some((other) => other !== one && areAlike(one, other))

/** «ویروس، باج‌افزار، فیشینگ، …» may be a list. */
function areGuessed(looks: readonly Look[], headings: readonly number[]): boolean {
  const heads = headings.map((index) => looks[index]!)
  const areInTurn =
    headings.length > 2 && headings.every((index, at) => (headings[at + 1] ?? looks.length) === index + 2)
  const below = looks.filter((_, index) => index > headings[0]! && !headings.includes(index))
  return (
    !areInTurn &&
    !(heads.length > 1 && areOfOtherKind(heads, below)) &&
    !heads.some((one) => isShown(one, heads, looks[0]!))
  )
}

/** Names above prices, or above what is told of each. */
const areOfOtherKind = (heads: readonly Look[], below: readonly Look[]) =>
  (['tells', 'hasNumber'] as const).some(
    (kind) => below.length > 1 && below.every((line) => line[kind]) && !heads.some((line) => line.tells || line[kind]),
  )

/** «روز اول» above «روز دوم» isn't what the text is called. */
const isOneOfSeveral = ([first, , ...others]: readonly Look[]) =>
  others.some((line) => first!.isNamed && line.isNamed && line.mayBeHeading && areAlike(first!, line))

/** How likely each of several plain lines below a title heads those that follow it. */
export const headingChances = (texts: readonly string[]): number[] =>
  chancesIn(texts.map((text) => lookOf({ text, isApart: false }))).heading

/** What was doubted before stays in doubt. */
export function withUnmarkedHeadings(lines: Line[], before: readonly number[] = []): Line[] {
  if (lines.length < 3) return lines
  const looks = lines.map(lookOf)
  if (isOneOfSeveral(looks)) {
    const [first, ...others] = lines
    const named = { ...first!, text: first!.text.replace(/^#+ /, '') }
    // An empty title stands above them.
    const [, ...read] = withUnmarkedHeadings([{ text: '#', isApart: true }, named, ...others])
    return read[0]!.text.startsWith('#') ? read : lines
  }
  const { heading, rest } = chancesIn(looks)
  const doubts = heading.map((chance, index) => Math.max(chance, before[index] ?? 0))
  const found = lines.flatMap((_, index) => (index > 0 && heading[index]! >= sure ? [index] : []))
  /** No line below it may be a heading, too. */
  const isClear = (from: number) =>
    doubts
      .slice(
        from + 1,
        found.find((index) => index > from),
      )
      .every((chance) => chance <= 1 - sure)
  /** What is right below the title and like the lines that follow it is one of them. */
  const isName = (from: number) => {
    const below = looks.slice(
      from + 1,
      found.find((index) => index > from),
    )
    const [title, ...heads] = [0, ...found].map((index) => looks[index]!)
    const isItem =
      below.length > 1 && !isShown(looks[from]!, heads, title!) && changesIn([looks[from]!, ...below]) === 0
    const isOneOfThem = isItem || (from === 1 && saysAll(looks[from]!) && below.some(({ tells }) => tells))
    return !isOneOfThem || found.some((index) => index > from && areAlike(looks[from]!, looks[index]!))
  }
  /** «نیازهای ایمنی» right below «نیازهای اجتماعی»: both are of one list. */
  const isOneOfList = (from: number) => {
    const [line, next, second] = looks.slice(from)
    const areNames = [next, second].every((one) => one?.mayBeHeading && !one.tells && !one.hasNumber)
    return areNames && !found.includes(from + 1) && areAlike(line!, next!) && areAlike(next!, second!)
  }
  const clear = found.some(isOneOfList) ? [] : found.filter((index) => isClear(index) || looks[index]!.isPart)
  const sureOnes = areGuessed(looks, clear) ? [] : clear.filter(isName)
  const headings = sureOnes.filter((index) => !looks[index]!.isHeading)
  const marked = lines.map((line, index) =>
    headings.includes(index) ? { ...line, text: `${'#'.repeat(numberedLevel)} ${line.text}` } : line,
  )
  // Each heading that is sure tells more about the others.
  if (headings.length > 0 && sureOnes.length < found.length) return withUnmarkedHeadings(marked, doubts)
  if (!marked.slice(1).some(({ text }) => text.startsWith('#'))) return lines
  return marked.map((line, index) => {
    const above = looks.slice((sureOnes.findLast((from) => from < index) ?? 0) + 1, index)
    // What may have been a heading is of the whole text rather than of another heading.
    const mayHead = index > 0 && doubts[index]! >= (looks[index]!.isNamed ? 0.5 : sure) && isName(index)
    const isOfAll = mayHead || (rest[index]! > 0.5 && isApart(looks[index]!, above))
    return isOfAll && !line.text.startsWith('#') ? { ...line, isOfAll } : line
  })
}
