import type { SlideDraft } from '../slide-content.ts'
import { columnsIn } from './columns.ts'
import { chartOf, isMoment, readPair } from './numbers.ts'
import { bulletsFit, chartFits, inGroups, stepsFit, tableFits } from './room.ts'
import { clausesOf, fitted, withoutStop } from './sentences.ts'

// Lines of a text, made into slides of the layout that suits them.

/** What is listed: numbers as a chart, what happens one after the other as a timeline, all else as bullets. */
export function slidesOfList(title: string, lines: readonly string[]): SlideDraft[] {
  const slides: SlideDraft[] = []
  for (const [kind, run] of runsOf(lines)) {
    const chart = slides.at(-1)?.chart
    if (kind === 'bullets' && run.length === 1 && chart && run[0]!.length <= captionLetters) {
      chart.caption = withoutStop(run[0]!)
    } else if (kind === 'chart') slides.push(...chartSlides(title, run))
    else if (kind === 'timeline') slides.push(...timelineSlides(title, run))
    else slides.push(...(columnsIn(title, run) ?? bulletSlides(title, run)))
  }
  return slides
}

/** One line below a chart. */
export const captionLetters = 100

type ListKind = 'chart' | 'timeline' | 'bullets'

/** Where the kind changes, a new slide begins; a single line of another kind stays with its neighbours. */
function runsOf(lines: readonly string[]): [ListKind, string[]][] {
  const kinds = lines.map((line, index): ListKind => {
    const neighbours = [lines[index - 1], lines[index + 1]].filter((other) => other !== undefined)
    if (neighbours.some((other) => chartOf([line, other]))) return 'chart'
    const isStep = (text: string) => isMoment(readPair(text)?.label ?? '')
    return isStep(line) && neighbours.some(isStep) ? 'timeline' : 'bullets'
  })
  const runs: [ListKind, string[]][] = []
  lines.forEach((line, index) => {
    const last = runs.at(-1)
    if (last && last[0] === kinds[index]) last[1].push(line)
    else runs.push([kinds[index]!, [line]])
  })
  // All of it is numbers, though not of the same thing: no chart.
  const isMixed = runs.filter(([, run]) => run.length === 1).length > runs.length / 2 && runs.length > 1
  return isMixed ? [['bullets', [...lines]]] : runs
}

function chartSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const groups = inGroups(lines, (group) => chartFits(group.map((line) => readPair(line)!.label)))
  const charts = groups.map((group) => chartOf(group))
  if (groups.some((group) => group.length < 2) || charts.includes(undefined)) return bulletSlides(title, lines)
  return groups.map((group, index) => ({ layout: 'chart', title, chart: charts[index]!, passage: group.join('\n') }))
}

function timelineSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const steps = lines.map(stepOf)
  const groups = inGroups(steps, (group) => stepsFit(title, group))
  const isPoor = groups.some((group) => group.length < 2 || !stepsFit(title, group))
  if (isPoor && steps.length > 1) return bulletSlides(title, lines)
  return groups.map((group) => ({
    layout: 'timeline',
    title,
    steps: group,
    passage: group.map(({ label, text }) => (label ? `${label}: ${text}` : text)).join('\n'),
  }))
}

export const stepOf = (line: string) => {
  const { label = '', value = line } = readPair(line) ?? {}
  return { label, text: withoutStop(value) }
}

export function bulletSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const bullets = lines.flatMap(inBullets)
  const groups = inGroups(bullets, (group) =>
    bulletsFit(
      title,
      group.map(({ text }) => text),
    ),
  )
  return groups.map((group) => {
    const wholes = [...new Set(group.map(({ whole }) => whole))]
    // What is too long for a slide is left to the speaker, unless there is nothing else.
    const texts = group.map(({ text }) => text).filter(Boolean)
    const isCut = texts.length < group.length || group.some((bullet) => bullet.isCut)
    return {
      layout: 'bullets',
      title,
      bullets: texts.length > 0 ? texts : wholes,
      passage: wholes.join('\n'),
      ...(isCut && { flags: ['trimmed'] }),
    }
  })
}

const easyToRead = 150

/** A long sentence becomes several bullets where its parts stand alone. */
function inBullets(line: string) {
  const clauses = line.length > easyToRead ? clausesOf(line) : [line]
  return clauses.map((clause) => {
    const text = withoutStop(fitted(clause) ?? '')
    return { text: text.replace(/^و\s/, ''), whole: line, isCut: text.length < withoutStop(clause).length }
  })
}

/** As Markdown has it below a table's head; a row of single dashes is a row. */
const separator = /^[\s|:-]*--[\s|:-]*$/

export function tableSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const { headers, rows } = tableOf(lines.filter((line) => !separator.test(line)).map(cellsOf))
  if (rows.length === 0) return bulletSlides(title, [headers.filter(Boolean).join('، ')])
  const head = headers.length > 0 ? [headers] : []
  const groups = inGroups(rows, (group) => tableFits(title, [...head, ...group]))
  return groups.map((group) => ({
    layout: 'table',
    title,
    table: { headers, rows: group },
    passage: [...head, ...group].map(lineOfCells).join('\n'),
  }))
}

/** The first row is the head, unless it has a number where all others have one too. */
export function tableOf(all: string[][]): { headers: string[]; rows: string[][] } {
  const [first = [], ...rows] = all
  const isNumber = (cell: string | undefined) => /^[\d۰-۹]/.test(cell ?? '')
  const hasHead = !first.some((_, column) => rows.length > 0 && all.every((row) => isNumber(row[column])))
  return hasHead ? { headers: first, rows } : { headers: [], rows: all }
}

/** A cell at the edge that is empty shows by the sign at its other side. */
export const lineOfCells = (cells: readonly string[]): string =>
  cells[0] && cells.at(-1) ? cells.join(' | ') : `| ${cells.join(' | ')} |`

export const cellsOf = (line: string): string[] =>
  line
    .replace(/^\s*\||\|\s*$/g, '')
    .split(/\||\t+/)
    .map((cell) => cell.trim())

export function quoteSlide(title: string, line: string): SlideDraft {
  const [, text = line, by = ''] = /^«([^»]+)»\s*[.،]?\s*(?:[-–—]\s*(.+))?$/.exec(line) ?? []
  return { layout: 'quote', title, quote: { text: withoutStop(text), by: withoutStop(by) }, passage: line }
}
