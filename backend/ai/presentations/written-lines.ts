import { z } from 'zod'
import { readable } from '#backend/ai/model/readable.ts'
import { chartOf, type SlideLines, withoutSign } from './outline.ts'
import type { Source } from './planned-deck.ts'
import { flagsOf } from './presentations.ts'

/** What a deck is made from, as the model is told it. */
export const materialOf = (source: Source | undefined) => ({
  topic: source?.topic || null,
  'their own text': source?.text ? readable(source.text) : null,
})

/** What the lines of a slide look like, by its layout. */
const forms: Record<string, string> = {
  title: 'the title of the presentation; one line below it, or none',
  bullets: 'one to five short points',
  two_column: 'two things beside each other: a line "name:" for each, and below it its short points',
  table: 'facts about several things: up to six lines "cell | cell", the first one with the names of the columns',
  chart:
    'amounts of one kind: two to eight lines "short label: amount with its unit". With several amounts for each the lines are "label | amount | amount", and the first one names the columns. A total, a remark or a source stands in brackets in a last line',
  timeline: 'what happens one after the other: up to five lines "when: what", or only "what" where no time is told',
  quote: 'somebody’s words as they stand, line by line, and a last line "— name"',
  section: 'the title of a new part: one line or none',
  closing: 'what to remember, at the end of a longer presentation: up to four short points',
}

/** For slides with one of these layouts. */
export const formOf = (keys: readonly string[]) =>
  `"points" are the lines of a slide. Their form depends on its "layout":
${Object.entries(forms)
  .flatMap(([key, form]) => (keys.includes(key) ? `- ${key}: ${form}.` : []))
  .join('\n')}`

export const slideTitle = z.string().describe('at most 45 letters')

/** Models put signs before points, too. */
export const tidy = <Slide extends SlideLines>(slide: Slide): Slide => ({
  ...slide,
  points: slide.layout === 'quote' ? slide.points : slide.points.map(withoutSign).filter(Boolean),
})

/** Whether a line has numbers that the given words lack. */
export const hasNewNumbers = (line: string, given: string) =>
  flagsOf({ layout: 'bullets', title: line, points: [], notes: '' }, given).length > 0

/** What a chart shows wrongly. The given words hold the amounts that its user has told. */
export function faultsOfChart({ layout, title, points }: SlideLines, given: string): string[] {
  const { labels = [], series = [] } = (layout === 'chart' && chartOf(points)) || {}
  const amounts = points.filter((line) => /[\d۰-۹]/.test(line))
  // One that isn't told may follow from the others.
  const isInvented = labels.length > 0 && amounts.every((line) => hasNewNumbers(line, given))
  const isTotal = (index: number) =>
    series.every(({ values }) => {
      const sum = values.reduce<number>((all, value) => all + (value ?? 0), 0)
      return values.length > 3 && values[index]! * 2 === sum
    })
  return [
    ...(isInvented
      ? [`nobody has told the amounts of the chart "${title}": it can only stay if everybody knows them`]
      : []),
    ...labels.flatMap((label, index) =>
      isTotal(index)
        ? [`"${label}" in the chart "${title}" may be the total of the others: if so, put that line into brackets`]
        : [],
    ),
  ]
}
