import type { SlideChart, SlideContent, SlideDraft } from '../slide-content.ts'
import { chartOf, haveNumbers, numberText } from './numbers.ts'
import { areOpposite } from './opposites.ts'
import { isPersian } from './sentences.ts'
import { cellsOf, lineOfCells, stepOf, tableOf } from './slide-parts.ts'

/** A slide of an outline, as users edit it. */
export interface OutlineRow {
  id: string
  layout: string
  title: string
  points: string[]
}

type Parts = Omit<SlideContent, 'id' | 'title' | 'notes'>

/** What a slide says, line by line; `partsOf` reads it again. */
export function pointsOf({ subtitle, bullets, columns, quote, table, chart, steps }: Parts): string[] {
  if (bullets) return bullets
  if (columns) return columns.flatMap((column) => [`${column.heading}:`, ...column.bullets])
  if (quote) return [quote.text, ...(quote.by ? [`— ${quote.by}`] : [])]
  if (table) return [...(table.headers.length > 0 ? [table.headers] : []), ...table.rows].map(lineOfCells)
  if (steps) return steps.map(({ label, text }) => (label ? `${label}: ${text}` : text))
  if (!chart) return subtitle ? [subtitle] : []
  const { labels, series, unit } = chart
  const rows = labels.map((label, index) => {
    const amounts = series.map(({ values }) => values[index] ?? null)
    const inPersian = isPersian(label + unit)
    return [label, ...amounts.map((value) => (value === null ? '-' : `${numberText(value, inPersian)} ${unit}`.trim()))]
  })
  if (series.length < 2) return rows.map(([label, amount = '-']) => `${label}: ${amount}`)
  return [['', ...series.map(({ name }) => name)], ...rows].map(lineOfCells)
}

/** Lines in a layout. A chart without numbers becomes bullets. */
export function draftOf({ layout, title, points }: Omit<OutlineRow, 'id'>, passage = points.join('\n')): SlideDraft {
  const draft = { layout, title, passage }
  switch (layout) {
    case 'title':
    case 'section':
      return { ...draft, subtitle: points.join('، ') }
    case 'closing':
      return { ...draft, subtitle: '', bullets: points }
    case 'two_column':
      return { ...draft, columns: columnsOfPoints(points) }
    case 'quote': {
      const [last = ''] = points.length > 1 ? points.slice(-1) : []
      const by = /^[—–-]\s*(.+)$/.exec(last)?.[1]
      return { ...draft, quote: { text: (by ? points.slice(0, -1) : points).join(' '), by: by ?? '' } }
    }
    case 'table': {
      const cells = points.map((point) => (/[|\t]/.test(point) ? cellsOf(point) : rowOfPair(point)))
      return { ...draft, table: tableOf(cells) }
    }
    case 'timeline':
      return { ...draft, steps: points.map(stepOf) }
    case 'chart': {
      const chart = chartOf(points, true) ?? chartOfCells(points.map(cellsOf)) ?? chartOf(passage.split('\n'), true)
      if (chart) return { ...draft, chart }
      return haveNumbers(points)
        ? { ...draft, layout: 'table', table: tableOf(points.map(rowOfPair)), flags: ['chart_mixed'] }
        : { ...draft, layout: 'bullets', bullets: points, flags: ['chart_removed'] }
    }
    default:
      return { ...draft, bullets: points }
  }
}

/** A table whose first column names what the others count: each of them is a series. */
function chartOfCells(cells: string[][]): SlideChart | undefined {
  const { headers, rows } = tableOf(cells)
  const columns = headers.slice(1).map((name, index) => ({
    name,
    chart: chartOf(
      rows.map((row) => `${row[0]}: ${row[index + 1] || '-'}`),
      true,
    ),
  }))
  const [first] = columns
  if (!first?.chart || columns.some(({ chart }) => chart?.unit !== first.chart!.unit)) return undefined
  const series = columns.map(({ name, chart }) => ({ name, values: chart!.series[0]!.values }))
  return { ...first.chart, series }
}

const rowOfPair = (point: string): string[] => {
  const { label, text } = stepOf(point)
  return label ? [label, text] : [text]
}

/** A line that ends in a colon begins a column. Without any, the second half goes to the other side. */
function columnsOfPoints(points: readonly string[]): NonNullable<SlideContent['columns']> {
  const columns: NonNullable<SlideContent['columns']> = []
  for (const point of points) {
    const heading = /^(.+?)\s*[:：]$/.exec(point)?.[1]
    if (heading) columns.push({ heading, bullets: [] })
    else columns.at(-1)?.bullets.push(point)
  }
  if (columns.length > 1) return columns
  const [one, other] = points.map(stepOf)
  if (points.length === 2 && one!.label && areOpposite(one!.label, other!.label)) {
    return [one!, other!].map(({ label, text }) => ({ heading: label, bullets: text.split(/[،؛]\s*/) }))
  }
  const half = Math.ceil(points.length / 2)
  return [points.slice(0, half), points.slice(half)].map((bullets) => ({ heading: '', bullets }))
}
