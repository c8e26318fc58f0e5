import { partName } from './heading-names.ts'
import { isMoment } from './numbers.ts'
import type { Passage } from './passage.ts'
import { isShortTitle } from './room.ts'
import { sentencesOf } from './sentences.ts'

// What headings have to do with each other.

const mostInLine = 130

/** Hardly a sentence, or two short ones. */
const isShort = ({ heading, parts: [part, more] }: Passage) =>
  heading !== '' &&
  heading.length <= 40 &&
  more === undefined &&
  part?.kind === 'prose' &&
  part.lines.length === 1 &&
  part.lines[0]!.length <= mostInLine

const isLine = (passage: Passage) => isShort(passage) && sentencesOf(passage.parts[0]!.lines[0]!).length === 1

const isEmpty = ({ heading, parts }: Passage) => heading !== '' && parts.length === 0

const listOf = (heading: string, level: number, passages: readonly Passage[]): Passage => ({
  heading,
  level,
  parts: [
    {
      kind: 'list',
      lines: passages.map(({ heading: name, parts: [part] }) =>
        part ? `${name}${/[؟?]$/.test(name) ? '' : ':'} ${part.lines[0]}` : name,
      ),
      isMarked: true,
      numbers: [],
    },
  ],
})

/** Fewer are one list only where nothing else is told. */
const fewestBesideOthers = 3

/** Several headings with hardly a sentence each are one list, below the heading that they belong to. */
export function withLinesJoined(passages: readonly Passage[], title: string): Passage[] {
  const all = withListsOfChapters(passages)
  const joined: Passage[][] = []
  // One that says a little more than the others stays among them.
  const mayJoin = all.every(isShort) && all.filter(isLine).length * 2 > all.length ? isShort : isLine
  for (const passage of all) {
    const [last] = joined.at(-1) ?? []
    const belongs = last && mayJoin(last) && mayJoin(passage) && isMoment(last.heading) === isMoment(passage.heading)
    if (belongs) joined.at(-1)!.push(passage)
    else joined.push([passage])
  }
  return joined.flatMap((group) =>
    group.length === 1 || (group.length < fewestBesideOthers && joined.length > 1) ? group : listOf(title, 1, group),
  )
}

/** «راهکارها» above «آبیاری قطره‌ای» and «بازچرخانی», of which none has more than a line. */
function withListsOfChapters(passages: readonly Passage[]): Passage[] {
  const read: Passage[] = []
  for (let index = 0; index < passages.length; index++) {
    const chapter = passages[index]!
    const isPart = (passage: Passage) =>
      passage.level > chapter.level || (passage.level === chapter.level && !partName.test(passage.heading))
    const below = passages.slice(index + 1)
    const end = below.findIndex((passage) => !isPart(passage) || !(isLine(passage) || isEmpty(passage)))
    const parts = end < 0 ? below : below.slice(0, end)
    // What goes on deeper than that has more to tell.
    const isAll = end < 0 || below[end]!.level <= chapter.level
    if (isEmpty(chapter) && parts.length > 1 && isAll) {
      read.push(listOf(chapter.heading, chapter.level, parts))
      index += parts.length
    } else read.push(chapter)
  }
  return read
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
