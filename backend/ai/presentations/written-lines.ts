import { z } from 'zod'
import { readable } from '#backend/ai/model/readable.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { amountOf, numberText, pairOf } from './numbers.ts'
import { chartOf, type SlideLines, withoutSign } from './outline.ts'
import type { Source } from './planned-deck.ts'
import { flagsOf } from './presentations.ts'
import type { SlideChart } from './slide-content.ts'

/** What a deck is made from, as the model is told it. */
export const materialOf = (source: Source | undefined) => ({
  topic: source?.topic || null,
  'their own text': source?.text ? readable(source.text) : null,
  'what they wanted left out': source?.leftOut,
})

/** What the lines of a slide look like, by its layout. */
const forms: Record<string, string> = {
  title: 'the title of the presentation; one line below it, or none',
  bullets: 'one to five short points',
  two_column: 'two things beside each other: a line "name:" for each, and below it its short points',
  table: 'facts about several things: up to six lines "cell | cell", the first one with the names of the columns',
  chart:
    'amounts of one kind: two to eight lines "short label: amount with its unit". With several amounts for each the lines are "label | amount | amount", and the first one names the columns. A total, a remark or a source stands in brackets in a last line',
  timeline:
    'what happens one after the other: up to five lines "when: what", or only "what" where no time is told. The slide numbers them',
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

/** So short is no sentence of a speaker's, but «ندارد» or "null". */
export const saysNothing = (note: string) => note.length < 15

/** Whether a line has numbers that the given words lack. */
export const hasNewNumbers = (line: string, given: string) =>
  flagsOf({ layout: 'bullets', title: line, points: [], notes: '' }, given).length > 0

const sumOf = (values: SlideChart['series'][number]['values'] = []) =>
  Number(values.reduce<number>((sum, value) => sum + (value ?? 0), 0).toPrecision(12))

/** What a chart shows wrongly. The given words hold the amounts that its user has told. */
export function faultsOfChart({ layout, title, points }: SlideLines, given: string): string[] {
  const { labels = [], series = [], unit = '', caption = '' } = (layout === 'chart' && chartOf(points)) || {}
  const amounts = points.filter((line) => /[\d۰-۹]/.test(line))
  // One that isn't told may follow from the others.
  const isInvented = labels.length > 0 && amounts.every((line) => hasNewNumbers(line, given))
  const isTotal = (index: number) =>
    series.every(({ values }) => values.length > 3 && values[index]! * 2 === sumOf(values))
  const worthOf = (text: string) => amountOf(text)?.value ?? 0
  const withUnit = (amount: number) => `${numberText(amount, isPersian(points.join('')))} ${unit}`.trim()
  const [{ values = [] } = {}, ...others] = series
  const sum = withUnit(sumOf(values))
  // Below a chart, what nobody has told and is more than each of its amounts can only be their total.
  const isWrongSum =
    others.length === 0 &&
    values.every((value) => worthOf(withUnit(value ?? 0)) < worthOf(pairOf(caption).text)) &&
    hasNewNumbers(caption, `${given}\n${sum}`)
  return [
    ...(isInvented
      ? [`nobody has told the amounts of the chart "${title}": it can only stay if everybody knows them`]
      : []),
    ...(isWrongSum
      ? [`the amounts of the chart "${title}" make ${sum}: put «${caption}» right wherever it stands`]
      : []),
    ...labels.flatMap((label, index) =>
      isTotal(index)
        ? [`"${label}" in the chart "${title}" may be the total of the others: if so, put that line into brackets`]
        : [],
    ),
  ]
}
