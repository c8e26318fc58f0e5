import { readDouble } from '#core/api/json.ts'
import { normalizeDigits } from '#ui/format/digits.ts'
import type { ChartSeries, SlideStep } from '../records/slide.ts'

// How the lines are read that users type for the parts of a slide.

/** "8:00" is a time and no label. */
const labelColon = /[:：](?![\d۰-۹])|(?<![\d۰-۹])[:：]/

/** "گام اول: بررسی نیاز" */
export function parseStepLine(line: string): SlideStep {
  const colon = line.search(labelColon)
  if (colon <= 0) return { label: '', text: line.replace(/^[:：]\s*/, '') }
  return { label: line.slice(0, colon).trim(), text: line.slice(colon + 1).trim() }
}

/** "فروش: 10, -, 30"; a dash keeps the place of a value that is missing. */
export function parseSeriesLine(line: string): ChartSeries | undefined {
  const colon = line.search(/[:：]/)
  const name = line.slice(0, Math.max(colon, 0)).trim()
  const values = line
    .slice(colon + 1)
    .split(/[,،;؛\s]+/)
    .flatMap((piece) => (piece === '-' ? null : (parseChartNumber(piece) ?? [])))
  return name || values.length > 0 ? { name, values } : undefined
}

/** "60%" is 60: left out, it would move all behind it under the wrong labels. */
const parseChartNumber = (text: string) => readDouble(normalizeDigits(text.replace(/[٬%٪]/g, '')))

/** A missing value has a sign of its own, or the next one would move under its label. */
export const chartValueText = (value: number | null): string => (value === null ? '-' : String(value))

const splitCells = (line: string): string[] => line.split('|').map((cell) => cell.trim())

/** Without the empty cells that the bars around a whole line make. */
function splitTableCells(line: string): string[] {
  const cells = splitCells(line)
  if (cells.length > 1 && cells[0] === '') cells.shift()
  if (cells.length > 1 && cells.at(-1) === '') cells.pop()
  return cells
}

/** Where some headers were empty before, each keeps its place. */
export const parseTableHeaders = (line: string, before: readonly string[]): string[] =>
  before.includes('') ? splitCells(line) : splitTableCells(line).filter((cell) => cell !== '')

/** Nothing for a line that only draws a rule, such as "|---|:---:|". */
export function parseTableRow(line: string, columns: number): string[] | undefined {
  if (/^[\s|:-]*$/.test(line)) return undefined
  const cells = splitCells(line)
  const isFramed = cells[0] === '' && cells.at(-1) === ''
  return fitRow(cells.length === columns && !isFramed ? cells : splitTableCells(line), columns)
}

/** As long as there are headers; without any, as it is. */
export const fitRow = (cells: readonly string[], columns: number): string[] =>
  columns === 0 ? [...cells] : Array.from({ length: columns }, (_, column) => cells[column] ?? '')
