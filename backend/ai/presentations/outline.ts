import { isDeepStrictEqual } from 'node:util'
import { isPersian } from '#backend/core/plain-text.ts'
import { amountOf, numberText, pairOf } from './numbers.ts'
import type { SlideChart, SlideParts, SlideTable } from './slide-content.ts'

/** What a slide says, line by line: so users edit it, and so it is written. */
export interface SlideLines {
  layout: string
  title: string
  points: string[]
}

export const wordsOn = (slides: readonly Omit<SlideLines, 'layout'>[]): string =>
  slides.flatMap(({ title, points }) => [title, ...points]).join('\n')

export interface OutlineRow extends SlideLines {
  /** Also that of its slide. */
  id: string
}

export interface Outline {
  title: string
  subtitle: string
  slides: OutlineRow[]
}

/** Lists draw their own signs. */
export const withoutSign = (line: string): string => line.replace(/^\s*[-–*•]\s+(?!\|)/, '').trim()

/** `partsOf` reads it again. */
export function pointsOf({ subtitle, bullets, columns, quote, table, chart, steps }: SlideParts): string[] {
  if (bullets) return [...bullets, ...remarks(subtitle)]
  if (columns) return columns.flatMap((column) => [`${column.heading}:`, ...column.bullets])
  if (quote) return [quote.text, ...(quote.by ? [`— ${quote.by}`] : [])]
  if (table) return [...(table.headers.length > 0 ? [table.headers] : []), ...table.rows].map(lineOfCells)
  if (steps) return steps.map(({ label, text }) => (label ? `${label}: ${text}` : text))
  return chart ? pointsOfChart(chart) : subtitle ? [subtitle] : []
}

function pointsOfChart({ labels, series, unit, caption, source }: SlideChart): string[] {
  const inPersian = isPersian([...labels, unit].join(''))
  const rows = labels.map((label, index) => [
    label,
    ...series.map(({ values }) => {
      const value = values[index] ?? null
      return value === null ? '-' : `${numberText(value, inPersian)} ${unit}`.trim()
    }),
  ])
  const names = series.map(({ name }) => name)
  return [
    ...(names.some(Boolean) ? [['', ...names], ...rows].map(lineOfCells) : rows.map((row) => row.join(': '))),
    ...remarks(caption, source && `${inPersian ? 'منبع' : 'Source'}: ${source}`),
  ]
}

/** Lines in their layout. A chart whose numbers can't be compared becomes a table, one without numbers a list. */
export function partsOf({ layout, points }: Omit<SlideLines, 'title'>): SlideParts & { layout: string } {
  switch (layout) {
    case 'title':
    case 'section':
      return { layout, subtitle: points.join('، ') }
    case 'closing':
      return {
        layout,
        subtitle: points.flatMap((point) => remarkIn(point) ?? []).join('، '),
        bullets: points.filter((point) => !remarkIn(point)),
      }
    case 'two_column':
      return { layout, columns: columnsOf(points) }
    case 'quote':
      return { layout, quote: quoteOf(points) }
    case 'table':
      return { layout, table: tableOf(points) }
    case 'timeline':
      return { layout, steps: points.map(pairOf) }
    case 'chart': {
      const chart = chartOf(points)
      if (chart) return { layout, chart }
      const numbers = points.filter((point) => cellsOf(point).length > 1 && /[\d۰-۹]/.test(point))
      return partsOf({ layout: numbers.length > 1 ? 'table' : 'bullets', points })
    }
    default:
      return { layout, bullets: points }
  }
}

/** A line in brackets stands below all others. */
const remarkIn = (line: string) => /^\((.+)\)$/.exec(line)?.[1]
const remarks = (...texts: (string | undefined)[]) => texts.filter(Boolean).map((text) => `(${text})`)

/**
 * A line that ends in a colon begins a column. Without any, each line may name its own; else the second half goes to the
 * other side.
 */
function columnsOf(points: readonly string[]): NonNullable<SlideParts['columns']> {
  const columns: NonNullable<SlideParts['columns']> = []
  for (const point of points) {
    const heading = /^(.*?)\s*[:：]$/.exec(point)?.[1]
    if (heading !== undefined) columns.push({ heading, bullets: [] })
    else columns.at(-1)?.bullets.push(point)
  }
  if (columns.length > 1) return columns
  const pairs = points.map(pairOf)
  const names = [...new Set(pairs.map(({ label }) => label))]
  if (columns.length === 0 && names.length === 2 && !names.includes('')) {
    const bulletsOf = (heading: string) => pairs.flatMap(({ label, text }) => (label === heading ? text : []))
    return names.map((heading) => ({ heading, bullets: bulletsOf(heading) }))
  }
  const half = Math.ceil(points.length / 2)
  return [points.slice(0, half), points.slice(half)].map((bullets) => ({ heading: '', bullets }))
}

/** Who said it stands behind a dash, or as a mere name below all that is longer. */
function quoteOf(points: readonly string[]): { text: string; by: string } {
  const last = points.length > 1 ? points.at(-1)! : ''
  const isName = points.slice(0, -1).every((line) => line.length > 2 * last.length)
  const by = /^[—–-]\s*(.+)$/.exec(last)?.[1] ?? remarkIn(last) ?? (isName ? last : '')
  return { text: (by ? points.slice(0, -1) : points).join(' '), by }
}

const hasCells = (line: string) => /[|\t]/.test(line)

/** A cell at the edge that is empty shows by the sign at its other side. */
const lineOfCells = (cells: readonly string[]): string =>
  cells[0] && cells.at(-1) ? cells.join(' | ') : `| ${cells.join(' | ')} |`

function cellsOf(line: string): string[] {
  if (hasCells(line))
    return line
      .replace(/^\s*\||\|\s*$/g, '')
      .split(/[|\t]/)
      .map((cell) => cell.trim())
  const { label, text } = pairOf(line)
  return label ? [label, text] : [text]
}

const isNumber = (cell = '') => /^[-−+$€]?[\d۰-۹]/.test(cell)
/** Such as above what each of them counts. */
const isYear = (cell = '') => /^(?:1[34]|20|۱[۳۴]|۲۰)[\d۰-۹]{2}$/.test(cell)

/** The first line names the columns, unless it has a number where all others have one. */
function tableOf(points: readonly string[]): SlideTable {
  const [first = [], ...rows] = points.filter((line) => !/^[\s|:-]*--[\s|:-]*$/.test(line)).map(cellsOf)
  const isRow = (cell: string, column: number) =>
    isNumber(cell) && !isYear(cell) && rows.every((row) => isNumber(row[column]))
  if (rows.length === 0 || !points.some(hasCells) || first.slice(1).some((cell, index) => isRow(cell, index + 1)))
    return { headers: [], rows: [first, ...rows] }
  // Whoever writes "| price | size |" leaves the corner out.
  const isShort = rows.every((row) => row.length === first.length + 1)
  return { headers: isShort ? ['', ...first] : first, rows }
}

/** «رمان ۴۵٪», «کوتاهی مو - ۲۵۰ هزار تومان», «۱۳۹۵ ۸۰ میلیون نفر» */
const unmarkedPair = /^([^\d۰-۹]{2,40}?|[\d۰-۹]{4})\s+(?:[-–—]\s+)?([-−+]?[$€]?[\d۰-۹].*)$/

/** Numbers of one unit by what they belong to, in one series or several; what has none is said below them. */
export function chartOf(points: readonly string[]): SlideChart | undefined {
  const below = points.filter((line) => remarkIn(line) ?? !/[\d۰-۹|\t]|[:：]\s*[-–—]$/.test(line))
  const lines = points.filter((line) => !below.includes(line))
  const { headers, rows } = tableOf(
    lines.map((line) => (hasCells(line) || pairOf(line).label ? line : line.replace(unmarkedPair, '$1: $2'))),
  )
  const columns = Array.from({ length: Math.max(...rows.map((row) => row.length)) - 1 }, (_, index) =>
    rows.map((row) => amountOf(row[index + 1] ?? '')),
  )
  const amounts = columns.flat().filter((amount) => amount !== null)
  if (amounts.length === 0 || amounts.includes(undefined)) return undefined
  // Whoever has named the unit once needn't do so again below it.
  const [units = [], ...others] = columns.map((column) => [...new Set(column.flatMap((amount) => amount?.unit || []))])
  if (units.length > 1 || others.some((other) => !isDeepStrictEqual(other, units))) return undefined

  const [least] = amounts.toSorted((one, other) => one!.scale - other!.scale)
  const unit = units[0] === '%' && isPersian(points.join('')) ? 'درصد' : units[0]
  const told = below.map((line) => remarkIn(line) ?? line)
  const source = /^(?:منبع|source)\s*[:：]\s*/i
  return {
    type: 'bar',
    labels: rows.map(([label = '']) => label),
    series: columns.map((column, index) => ({
      name: headers[index + 1] ?? '',
      values: column.map((amount) => (amount ? Number((amount.value / least!.scale).toPrecision(12)) : null)),
    })),
    unit: [least!.scaleName, unit].filter(Boolean).join(' '),
    caption: told.filter((line) => !source.test(line)).join(' '),
    source: told.find((line) => source.test(line))?.replace(source, '') ?? '',
  }
}
