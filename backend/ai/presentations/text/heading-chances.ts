import { readFileSync } from 'node:fs'
import { stretchesOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { areAlike, changesIn, difference, isToldIn, type Look, looksOf, sumOfSteps } from './line-looks.ts'
import { remark } from './remarks.ts'

// Headings that nothing marks. No line shows by itself that it is one, so all ways to read a text are weighed against
// each other: which lines are headings, and where a remark on the whole text begins. What speaks for a reading, and how
// much, `scripts/learning/headings.ts` has learnt from texts whose headings are known.

const upTo = (most: number, count: number) => Math.min(most, Math.round(count))
const ending = /(?<=.{3})(?:هایی|های|ها|ات)$/

interface Wording {
  words: string[]
  /** Of what kind they are, as far as a heading and a point may differ in it: «nn», «nVbs». */
  kinds: string[]
}
const wordings = new Map<string, Wording>()
function wordingOf({ text }: Look): Wording {
  let found = wordings.get(text)
  if (!found) {
    const read = stretchesOf(text).flat()
    found = { words: read.map(({ word }) => word.replace(ending, '')), kinds: read.map(({ sign }) => sign.slice(0, 2)) }
    if (wordings.size > 5000) wordings.clear()
    wordings.set(text, found)
  }
  return found
}

const flags = (look: Look) =>
  (['isNamed', 'isPart', 'isPlural', 'asks', 'tells', 'hasNumber', 'isPair', 'hasItems'] as const)
    .map((sign) => Number(look[sign]))
    .join('')

/** What stands between the title and the first heading, or all there is. */
function signsOfIntro(title: Look, lines: readonly Look[], isAll: boolean): string[] {
  const { words } = wordingOf(title)
  const of = isAll ? 'flat' : 'intro'
  const [first] = lines
  return [
    of,
    `${of} ${upTo(9, lines.length)}`,
    `${of} mixed ${upTo(4, changesIn(lines))}`,
    `${of} uneven ${upTo(6, sumOfSteps(lines, difference))}`,
    `${of} named ${upTo(3, lines.filter(({ isNamed, isPart, asks }) => isNamed || isPart || asks).length)}`,
    `${of} part ${upTo(2, lines.filter(({ isPart }) => isPart).length)}`,
    `${of} blanks ${upTo(2, lines.slice(1).filter(({ isBelowBlank }) => isBelowBlank).length)}`,
    `${of} tells ${upTo(4, (4 * lines.filter(({ tells }) => tells).length) / lines.length)}`,
    `${of} of ${words[0]}`,
    ...(isAll ? [`last ${words.at(-1)}`, `of ${upTo(5, words.length)}`] : []),
    ...(isAll
      ? []
      : [`intro is ${lines.length} ${flags(first!)}`, `intro ends ${lines.length === 1} ${lines.at(-1)!.tells}`]),
  ]
}

function signsOfSection(heading: Look, below: readonly Look[], title: Look): string[] {
  const { words, kinds } = wordingOf(heading)
  const [first] = below
  const beside = wordingOf(first!)
  const mean = below.reduce((sum, { text }) => sum + text.length, 0) / below.length
  const share = (is: (line: Look) => boolean) => upTo(4, (4 * below.filter(is).length) / below.length)
  return [
    'heading',
    ...words.map((word) => `word ${word}`),
    `begins ${words[0]}`,
    `begins ${words.slice(0, 2).join(' ')}`,
    `ends ${words.at(-1)}`,
    `kinds ${kinds.slice(0, 4).join(' ')}`,
    `kind ${kinds[0]}`,
    `last ${kinds.at(-1)}`,
    `words ${upTo(8, words.length)}`,
    `flags ${flags(heading)}`,
    ...(['isNamed', 'isPart', 'isPlural', 'asks', 'tells', 'hasNumber', 'hasItems', 'isBelowBlank'] as const)
      .filter((sign) => heading[sign])
      .map((sign) => `is ${sign}`),
    `below ${upTo(8, below.length)}`,
    `longer ${upTo(4, 2 * Math.log(mean / heading.text.length))}`,
    `next longer ${upTo(3, 2 * Math.log(first!.text.length / heading.text.length))}`,
    `mixed ${upTo(4, changesIn(below))}`,
    `uneven ${upTo(5, sumOfSteps(below, difference))}`,
    `items ${share(({ hasItems }) => hasItems)}`,
    `tell ${Number(heading.tells)} ${share(({ tells }) => tells)}`,
    `numbers ${Number(heading.hasNumber)} ${share(({ hasNumber }) => hasNumber)}`,
    `blanks ${upTo(2, below.slice(1).filter(({ isBelowBlank }) => isBelowBlank).length)}`,
    `alike ${upTo(2, below.filter((line) => areAlike(heading, line)).length)}`,
    `parts ${upTo(2, below.filter(({ isPart }) => isPart).length)}`,
    `named ${Number(heading.isNamed)} ${upTo(2, below.filter(({ isNamed }) => isNamed).length)}`,
    `of title ${heading.words.some((word) => word.length > 2 && title.words.includes(word))}`,
    `told in title ${isToldIn(title, heading)}`,
    `remark ${remark.test(heading.text)}`,
    `same kinds ${kinds.join() === beside.kinds.join()}`,
    `to ${kinds.at(-1)} ${beside.kinds.at(-1)}`,
    ...endsOf(words.at(-1)).map((end) => `end ${end}`),
  ]
}

const endsOf = (word = '') => [2, 3].filter((letters) => word.length > letters).map((letters) => word.slice(-letters))

/** What ends a list and what begins the next one. */
function signsOfStep(of: string, before: Look, line: Look): string[] {
  const [one, other] = [wordingOf(before), wordingOf(line)]
  return [
    `${of} ${one.kinds.at(-1)} ${other.kinds.at(-1)}`,
    `${of} first ${one.kinds[0]} ${other.kinds[0]}`,
    `${of} longer ${Math.max(-3, upTo(3, 2 * Math.log(line.text.length / before.text.length)))}`,
    `${of} alike ${areAlike(before, line)}`,
    `${of} named ${Number(before.isNamed)}${Number(line.isNamed)}`,
    `${of} number ${Number(before.hasNumber)}${Number(line.hasNumber)}`,
  ]
}

function signsOfNext(heading: Look, next: Look, isFirst: boolean): string[] {
  const [one, other] = [wordingOf(heading), wordingOf(next)]
  return [
    'next',
    `next alike ${areAlike(heading, next)}`,
    `next words ${upTo(4, Math.abs(heading.words.length - next.words.length))}`,
    `next kinds ${one.kinds.join() === other.kinds.join()}`,
    `next kind ${one.kinds.at(-1) === other.kinds.at(-1)}`,
    `next apart ${isFirst ? '' : heading.isBelowBlank !== next.isBelowBlank}`,
    `next marked ${heading.isHeading !== next.isHeading}`,
    ...(['isNamed', 'isPart', 'isPlural', 'asks', 'tells', 'hasNumber'] as const).map(
      (sign) => `next ${sign} ${Number(heading[sign]) + Number(next[sign])}`,
    ),
  ]
}

/** «علل شکست تیم» names what stands right below it; «زنبور عسل» may have headings there. */
const signsOfBareTitle = (title: Look) => {
  const { words, kinds } = wordingOf(title)
  return ['bare', `bare ${words[0]}`, `bare kinds ${kinds.slice(0, 2).join(' ')}`, `bare ${title.asks}`]
}

const signsOfRest = (below: readonly Look[], lines: readonly Look[]): string[] => [
  'rest',
  ...wordingOf(lines[0]!).words.map((word) => `rest word ${word}`),
  `rest begins ${wordingOf(lines[0]!).words[0]}`,
  ...signsOfStep('rest', below.at(-1)!, lines[0]!),
  `rest ${lines.length}`,
  `rest of all ${lines.every(({ text }) => remark.test(text))}`,
  `rest tells ${lines[0]!.tells} ${below.some(({ tells }) => tells)}`,
  `rest pair ${lines[0]!.isPair} ${below.some(({ isPair }) => isPair)}`,
  `rest blank ${lines[0]!.isBelowBlank}`,
]

/** A heading and the lines up to the next one or to the end; also the title and what stands above the first heading. */
export interface Part {
  from: number
  to: number
  /** Where the remark on the whole text begins. */
  rest?: number
  signs: string[]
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
          parts.push({ from, to, signs: from === 0 && next && !next.isHeading ? signsOfBareTitle(heading) : [] })
      } else if (from === 0) {
        if (mayBegin(to)) parts.push({ from, to, signs: signsOfIntro(heading, below, !next) })
      } else if (heading.isHeading || below.length <= mostBelow) {
        // «چشمه» above «باغ» may be one of them.
        const isBare = !heading.isNamed && !heading.isPart && !heading.isPlural && !heading.asks && !heading.hasNumber
        const isLike = isBare && heading.words.length === below[0]!.words.length && !below[0]!.tells
        const isInTurn = below.length === 1 && areInTurn[from % 2]!
        const signs = [
          ...signsOfSection(heading, below, lines[0]!),
          `like ${isLike} ${from === 1}`,
          ...(isInTurn ? ['in turn'] : []),
        ]
        if (!next) parts.push({ from, to, signs })
        else if (mayBegin(to))
          parts.push({
            from,
            to,
            signs: [...signs, ...signsOfStep('up', below.at(-1)!, next), ...signsOfNext(heading, next, from === 1)],
          })
        const rest = lines.slice(to)
        if (next && rest.length <= mostInRest && !rest.some((line) => line.isHeading))
          parts.push({ from, to: end, rest: to, signs: [...signs, ...signsOfRest(below, rest)] })
      }
    }
  })
  return parts
}

let learnt: ReadonlyMap<string, number> | undefined
function weights(): ReadonlyMap<string, number> {
  learnt ??= new Map(
    readFileSync(new URL('./heading-chances.txt', import.meta.url), 'utf8')
      .trimEnd()
      .split('\n')
      .map((line): [string, number] => [
        line.slice(0, line.lastIndexOf(' ')),
        Number(line.slice(line.lastIndexOf(' '))) / 100,
      ]),
  )
  return learnt
}

/** For each line, in how much of all that may be meant it is a heading, and in how much a remark on the whole begins. */
export function chancesIn(lines: readonly Look[]): { heading: number[]; rest: number[] } {
  const parts = partsOf(lines).map((part) => ({
    ...part,
    worth: Math.exp(part.signs.reduce((sum, sign) => sum + (weights().get(sign) ?? 0), 0)),
  }))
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
