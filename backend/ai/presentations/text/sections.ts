import { isMoment } from './numbers.ts'
import type { Passage } from './passage.ts'
import { isShortTitle } from './room.ts'
import { sentencesOf } from './sentences.ts'

// What headings have to do with each other.

const mostInLine = 130

const isLine = ({ heading, parts: [part, more] }: Passage) =>
  heading !== '' &&
  heading.length <= 40 &&
  more === undefined &&
  part?.kind === 'prose' &&
  part.lines.length === 1 &&
  part.lines[0]!.length <= mostInLine &&
  sentencesOf(part.lines[0]!).length === 1

/** Fewer are one list only where nothing else is told. */
const fewestBesideOthers = 3

/** Several headings with hardly a sentence each are one list. */
export function withLinesJoined(passages: readonly Passage[], title: string): Passage[] {
  const joined: Passage[][] = []
  for (const passage of passages) {
    const [last] = joined.at(-1) ?? []
    const belongs = last && isLine(last) && isLine(passage) && isMoment(last.heading) === isMoment(passage.heading)
    if (belongs) joined.at(-1)!.push(passage)
    else joined.push([passage])
  }
  return joined.flatMap((group) => {
    if (group.length === 1 || (group.length < fewestBesideOthers && joined.length > 1)) return group
    const lines = group.map(
      ({ heading, parts }) => `${heading}${/[؟?]$/.test(heading) ? '' : ':'} ${parts[0]!.lines[0]}`,
    )
    return { heading: title, level: 1, parts: [{ kind: 'list', lines, isMarked: true }] }
  })
}

/** A heading without a text of its own opens a chapter, or says what the next one is part of. */
export function withChapters(passages: readonly Passage[]): Passage[] {
  const read: Passage[] = []
  let above = ''
  passages.forEach((passage, index) => {
    const [next, second] = [passages[index + 1], passages[index + 2]]
    if (passage.parts.length > 0) {
      const both = `${above}: ${passage.heading}`
      const isPart = above && isShortTitle(both)
      if (above && !isPart) read.push({ heading: above, level: passage.level, parts: [] })
      read.push(isPart ? { ...passage, heading: both } : passage)
      above = ''
    } else if (next && second && next.level > passage.level && second.level > passage.level) read.push(passage)
    else above = [above, passage.heading].filter(Boolean).join(': ')
  })
  return above ? [...read, { heading: above, level: 1, parts: [] }] : read
}
