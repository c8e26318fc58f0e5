import { isComparedIn } from './line-looks.ts'
import { readPair } from './numbers.ts'
import { areOpposite } from './opposites.ts'
import type { Passage } from './passage.ts'
import { columnsFit } from './room.ts'
import { isPersian, sentencesOf, withoutStop } from './sentences.ts'
import type { SlideDraft } from './slide-content.ts'

export const bothOf = (one: string, other: string): string => `${one}${isPersian(one) ? ' و ' : ' and '}${other}`

/** What both are about stands in one of them, or in each: «مزایای دوچرخه» and «معایب» or «معایب آن». */
function sharedSubject(one: string, other: string): string | undefined {
  const subject = /^مزایای (.+)$/.exec(one)?.[1]
  return ['معایب', 'معایب آن', `معایب ${subject}`].includes(other) ? subject : undefined
}

/** «مزایا» followed by «معایب». */
export function columnsOf(one: Passage, other: Passage, deckTitle = ''): SlideDraft | undefined {
  // «تفاوت ویروس و باکتری», and what is said of each
  const areCompared = [one, other].every(({ heading }) => heading && isComparedIn(deckTitle, heading))
  if (!areOpposite(one.heading, other.heading) && !areCompared) return undefined
  const subject = sharedSubject(one.heading, other.heading)
  const headings = subject ? ['مزایا', 'معایب'] : [one.heading, other.heading]
  const columns = [one, other].map(({ parts }, index) => ({
    heading: headings[index]!,
    bullets: parts
      .flatMap(({ kind, lines }) => (kind === 'prose' ? lines.flatMap(sentencesOf) : lines))
      .map(withoutStop),
  }))
  const title = (subject ? `${subject}: ` : '') + bothOf(headings[0]!, headings[1]!)
  if (columns.some(({ bullets }) => bullets.length === 0) || !columnsFit(title, columns)) return undefined
  const passage = columns.map(({ heading, bullets }) => [`${heading}:`, ...bullets].join('\n')).join('\n')
  return { layout: 'two_column', title, columns, passage }
}

/** «مزایا: ارزان، سبک» followed by «معایب: کند». */
export function columnsIn(title: string, lines: readonly string[]): SlideDraft[] | undefined {
  const columns = lines.map((line) => {
    const { label = '', value = '' } = readPair(line) ?? {}
    return { heading: label, bullets: value.split(/[،؛,]\s*/).map(withoutStop) }
  })
  const [one, other] = columns
  if (columns.length !== 2 || !areOpposite(one!.heading, other!.heading)) return undefined
  return columnsFit(title, columns) ? [{ layout: 'two_column', title, columns, passage: lines.join('\n') }] : undefined
}
