/*
 * Writes a slide as plain text fields for the editor and builds a slide from those fields again.
 * The way back writes the given slide anew and compares: a part whose fields are unchanged is
 * taken over whole, and in a changed part each line is first looked up among the old items and
 * parsed only if it is new. So the writers here and the parsers have to agree on their separators,
 * and the slide passed in has to be the one that the form was made from.
 */
import { splitNonEmptyLines, splitWordList } from '#ui/format/texts.ts'
import type { Slide, SlideChart, SlideTable } from '../records/slide.ts'
import {
  chartValueText,
  fitRow,
  parseSeriesLine,
  parseStepLine,
  parseTableHeaders,
  parseTableRow,
} from './slide-parsers.ts'

/** A slide while it is edited: whatever it shows is text, one thing in each line. */
export type SlideForm = ReturnType<typeof slideForm>

/**
 * A line break within an item would make two items of it on the way back, so "ناهار\nنماز" is
 * shown as "ناهار نماز".
 */
const oneLine = (text: string) => text.replace(/\s*[\r\n]+\s*/g, ' ').trim()
const linesOf = (texts: readonly string[] = []) => texts.map(oneLine).join('\n')

const rowLine = (cells: readonly string[]) => cells.map(oneLine).join(' | ')
const stepLine = ({ label, text }: Slide['steps'][number]) => oneLine(label ? `${label}: ${text}` : text)
/**
 * An empty name gives no colon either: [1, null] is written as "1, -" without a name and as "الف:
 * 1, -" with one.
 */
const seriesLine = ({ name, values }: SlideChart['series'][number]) =>
  oneLine(`${name && `${name}: `}${values.map(chartValueText).join(', ')}`)

/**
 * Only the first two columns have fields. A missing table, chart or quote shows as empty texts,
 * and a missing chart as type "bar".
 */
export function slideForm({ layout, title, subtitle, notes, bullets, columns, quote, table, chart, steps }: Slide) {
  const [first, second] = columns
  return {
    layout,
    title,
    subtitle,
    notes,
    bullets: linesOf(bullets),
    firstHeading: first?.heading ?? '',
    firstBullets: linesOf(first?.bullets),
    secondHeading: second?.heading ?? '',
    secondBullets: linesOf(second?.bullets),
    quote: quote?.text ?? '',
    quoteBy: quote?.by ?? '',
    tableHeaders: rowLine(table?.headers ?? []),
    tableRows: (table?.rows ?? []).map(rowLine).join('\n'),
    chartType: chart?.type ?? 'bar',
    chartLabels: (chart?.labels ?? []).map(oneLine).join('، '),
    chartSeries: (chart?.series ?? []).map(seriesLine).join('\n'),
    chartUnit: chart?.unit ?? '',
    chartCaption: chart?.caption ?? '',
    chartSource: chart?.source ?? '',
    steps: steps.map(stepLine).join('\n'),
  }
}

/**
 * The slide as the form says it. No text can say everything that a slide holds, such as an empty corner of a table or a
 * comma within a label: so whatever still reads as when the editor opened is taken from the slide itself.
 */
export function buildEditedSlide(slide: Slide, form: SlideForm): Slide {
  const before = slideForm(slide)
  const isSame = (...names: readonly (keyof SlideForm)[]) => names.every((name) => form[name] === before[name])
  const hasSameColumns = isSame('firstHeading', 'firstBullets', 'secondHeading', 'secondBullets')
  // A slide without a chart compares equal to its own defaults, so it gets no empty chart just
  // because something else was edited.
  const hasSameChart = isSame(
    ...(['chartType', 'chartLabels', 'chartSeries', 'chartUnit', 'chartCaption', 'chartSource'] as const),
  )
  return {
    id: slide.id,
    layout: form.layout,
    title: form.title.trim(),
    subtitle: form.subtitle.trim(),
    notes: form.notes.trim(),
    bullets: isSame('bullets') ? slide.bullets : readBullets(form.bullets, slide.bullets),
    columns: hasSameColumns ? slide.columns : editedColumns(slide.columns, form),
    quote: { text: form.quote.trim(), by: form.quoteBy.trim() },
    table: isSame('tableHeaders', 'tableRows') ? slide.table : editedTable(slide.table, form, isSame('tableHeaders')),
    chart: hasSameChart ? slide.chart : editedChart(slide.chart, form, isSame('chartLabels')),
    steps: isSame('steps') ? slide.steps : readLines(form.steps, slide.steps, stepLine, parseStepLine),
  }
}

const readBullets = (text: string, before?: readonly string[]) => readLines(text, before, oneLine, (line) => line)

/** The two that the form shows, and whatever follows them. */
function editedColumns(before: Slide['columns'], form: SlideForm): Slide['columns'] {
  const [first, second, ...others] = before
  // A single column shows two empty fields for the second. Unless something is typed there, no
  // second column is added; a slide that had no columns gets both as soon as one field changes.
  const isAlone = before.length === 1 && `${form.secondHeading}${form.secondBullets}`.trim() === ''
  return [
    { heading: form.firstHeading.trim(), bullets: readBullets(form.firstBullets, first?.bullets) },
    ...(isAlone
      ? []
      : [{ heading: form.secondHeading.trim(), bullets: readBullets(form.secondBullets, second?.bullets) }]),
    ...others,
  ]
}

function editedTable(before: Slide['table'], form: SlideForm, hasSameHeaders: boolean): SlideTable {
  const known = before?.headers ?? []
  const headers = hasSameHeaders ? known : parseTableHeaders(form.tableHeaders, known)
  const rows = readLines(form.tableRows, before?.rows, rowLine, (line) => parseTableRow(line, headers.length))
  // Rows that were looked up still have their old width, so new headers call for fitting them:
  // from three headers to two, the third cell is cut off. With the same headers they stay as they
  // are, even where their length differs.
  return { headers, rows: hasSameHeaders ? rows : rows.map((row) => fitRow(row, headers.length)) }
}

const editedChart = (before: Slide['chart'], form: SlideForm, hasSameLabels: boolean): SlideChart => ({
  type: form.chartType,
  labels: hasSameLabels ? (before?.labels ?? []) : splitWordList(form.chartLabels),
  series: readLines(form.chartSeries, before?.series, seriesLine, parseSeriesLine),
  unit: form.chartUnit.trim(),
  caption: form.chartCaption.trim(),
  source: form.chartSource.trim(),
})

/** Each line as what it was made of, or as `parse` reads it where it is new. */
function readLines<Item>(
  text: string,
  before: readonly Item[] = [],
  write: (item: Item) => string,
  parse: (line: string) => Item | undefined,
): Item[] {
  // Two items that are written alike share one key, and the later one stands for both.
  const known = new Map(before.map((item) => [write(item).trim(), item]))
  return splitNonEmptyLines(text).flatMap((line): Item[] => {
    // The item is wrapped in an array because flatMap flattens one level: a table row is itself an
    // array and would fall apart into cells. Lines that the parser gives up on are left out.
    const item = known.get(line) ?? parse(line)
    return item === undefined ? [] : [item]
  })
}
