import { chancesIn } from './heading-chances.ts'
import { numberedLevel, oneOfSeveral } from './heading-names.ts'
import { areAlike, changesIn, isToldIn, type Look, lookOf } from './line-looks.ts'
import type { Line } from './lines.ts'
import { remark } from './remarks.ts'

/** Less is a guess. */
const sure = 0.8
const unlikely = 0.22

/** «روز اول» above «روز دوم» isn't what the text is called. */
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

/** Whether more than its length shows that a line heads others. */
const isShown = (one: Look, heads: readonly Look[], title: Look): boolean =>
  one.isNamed ||
  one.isPart ||
  one.isHeading ||
  one.isBelowBlank ||
  one.isPlural ||
  // «از این مدل ها نخرید»
  /(?:^|\s)این \S+[ ‌]?ها(?:\s|$)/.test(one.text) ||
  one.words.some((word) => word.length > 2 && title.words.includes(word)) ||
  heads.some((other) => other !== one && areAlike(one, other))

/** Names above prices, or above what is told of each. */
const areOfOtherKind = (heads: readonly Look[], below: readonly Look[]) =>
  (['tells', 'hasNumber'] as const).some(
    (kind) => below.length > 1 && below.every((line) => line[kind]) && !heads.some((line) => line.tells || line[kind]),
  )

/** «ویروس، باج‌افزار، فیشینگ، …» may be a list. */
function areGuessed(looks: readonly Look[], headings: readonly number[]): boolean {
  const heads = headings.map((index) => looks[index]!)
  const below = looks.filter((_, index) => index > headings[0]! && !headings.includes(index))
  const areInTurn =
    headings.length > 2 && headings.every((index, at) => (headings[at + 1] ?? looks.length) === index + 2)
  const isSeen = areInTurn || (heads.length > 1 && areOfOtherKind(heads, below))
  return !isSeen && heads.filter((one) => isShown(one, heads, looks[0]!)).length * 2 < heads.length
}

/** What is right below the title and like the lines that follow it is one of them. */
const isFirstOf = (lines: readonly Look[], heads: readonly Look[], title: Look) =>
  lines.length > 2 && changesIn(lines) === 0 && !isShown(lines[0]!, heads, title)

/** Marks the headings, where it is sure which lines are some, and where what is said of the whole text begins. */
export function withUnmarkedHeadings(lines: Line[]): Line[] {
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
  const below = [...lines.keys()].slice(1)
  const likely = below.filter((index) => heading[index]! >= 0.5)
  /** «عادت‌های خوب» and «عادت‌های بد» vouch for each other. */
  const hasTwin = (index: number) =>
    likely.some((other) => Math.abs(other - index) > 1 && areAlike(looks[index]!, looks[other]!))
  const found = likely.filter((index) => heading[index]! >= sure || hasTwin(index))
  /** Each with something else below it. */
  const above = (isSection: (look: Look) => boolean) => {
    const sections = below.filter((index) => isSection(looks[index]!))
    return sections.length > 1 && sections.every((index) => looks[index + 1] && !sections.includes(index + 1))
      ? sections
      : undefined
  }
  // «مزایا و معایب …» names its sections, and has no others; neither have «روز اول» and «روز دوم».
  const named =
    above(({ text }) => oneOfSeveral.test(text)) ??
    above((look) => look.mayBeHeading && !look.isHeading && isToldIn(looks[0]!, look)) ??
    []
  const heads = found.map((index) => looks[index]!)
  const headings = (named.length > 1 ? named : found).filter(
    (index, at, all) => index > 1 || !isFirstOf(looks.slice(1, all[at + 1]), heads, looks[0]!),
  )
  const last = headings.at(-1) ?? 0
  const doubts = named.length > 1 ? [] : below.filter((index) => heading[index]! > unlikely && !found.includes(index))
  // A list is never parted by what may be one of its lines; only below all headings that are sure does it do no harm.
  const isClear = doubts.every((index) => headings.length > 1 && index > last + 1)
  if (last === 0 || !isClear || areGuessed(looks, headings)) return lines
  const end = below.find(
    (index) =>
      index > last + 1 &&
      ((doubts.includes(index) && heading[index]! > 0.35) ||
        (rest[index]! > unlikely && isApart(looks[index]!, looks.slice(last + 1, index)))),
  )
  return lines.map((line, index) => {
    if (index === end) return { ...line, isOfAll: true }
    if (!headings.includes(index) || looks[index]!.isHeading) return line
    return { ...line, text: `${'#'.repeat(numberedLevel)} ${line.text}` }
  })
}
