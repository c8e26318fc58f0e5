import type { SlideDraft } from '../slide-content.ts'
import { columnsIn } from './columns.ts'
import { partName } from './heading-names.ts'
import { chartOf, isBesideChart, isMoment, readPair } from './numbers.ts'
import { bulletsFit, chartFits, inGroups, stepsFit, tableFits } from './room.ts'
import { clausesOf, fitted, isSentence, leansBack, sentencesOf, withoutStop } from './sentences.ts'
import { headingChances } from './structure.ts'

// Lines of a text, made into slides of the layout that suits them.

/** People look prices up, one by one. */
const priceList = /(?:^|\s)(?:قیمت|تعرفه|نرخ|منو)(?:[ٔ‌ی]|\s|$|ها)/

/** What is listed: numbers as a chart, what happens one after the other as a timeline, all else as bullets. */
export function slidesOfList(title: string, lines: readonly string[]): SlideDraft[] {
  if (priceList.test(title) && !lines.some(isMoment)) return bulletSlides(title, lines)
  if (isChart(lines)) return chartSlides(title, lines)
  // A sum or a remark belongs below the chart of the others.
  for (const caption of [lines.at(-1)!, lines[0]!]) {
    const others = lines.filter((line) => line !== caption)
    if (isBesideChart(caption) && caption.length <= captionLetters && isChart(others)) {
      const slides = chartSlides(title, others)
      const last = slides.at(-1)!
      if (!last.chart) break
      last.chart.caption = withoutStop(caption)
      last.passage += `\n${caption}`
      return slides
    }
  }
  const areSteps = lines.length > 1 && lines.every((line) => isMoment(readPair(line)?.label ?? ''))
  return areSteps ? timelineSlides(title, lines) : (columnsIn(title, lines) ?? bulletSlides(title, lines))
}

/** One line below a chart. */
export const captionLetters = 100

/** However many there are: a chart takes a few of them. */
const isChart = (lines: readonly string[]) =>
  lines.length > 1 && lines.slice(1).every((line, index) => chartOf([lines[index]!, line]))

function chartSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const groups = inGroups(lines, (group) => chartFits(chartOf(group)?.labels ?? []))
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
  const fits = (group: Bullet[]) =>
    bulletsFit(
      title,
      group.map(({ text }) => text),
    )
  return together(groupsOf(title, bullets, fits), fits).map((group, index) => {
    const [first, ...others] = group
    // «راهکارها» heads the slide, unless something in it may be a heading, too.
    const isHead = index > 0 && others.length > 1 && isNamed(first) && others.every(({ heads = 0 }) => heads < 0.15)
    if (isHead) return slideOf(first!.text, others, first!.whole)
    return slideOf(title, group)
  })
}

/** As many sections are called. */
const isNamed = (bullet: Bullet | undefined) =>
  bullet !== undefined && !isSentence(bullet.text) && partName.test(bullet.text)

function slideOf(title: string, group: readonly Bullet[], heading = ''): SlideDraft {
  const wholes = [...new Set(group.map(({ whole }) => whole))]
  // What is too long for a slide is left to the speaker, unless there is nothing else.
  const texts = group.map(({ text }) => text).filter(Boolean)
  const isCut = texts.length < group.length || group.some((bullet) => bullet.isCut)
  return {
    layout: 'bullets',
    title,
    bullets: texts.length > 0 ? texts : wholes,
    passage: [heading, ...wholes].filter(Boolean).join('\n'),
    ...(isCut && { flags: ['trimmed'] }),
  }
}

interface Bullet {
  text: string
  /** The line that it comes from. */
  whole: string
  isCut: boolean
  /** How likely it heads what follows it, where there is too much for one slide. */
  heads?: number
}

const mayHead = 0.3

/** What is too long for one slide is cut where a line most likely heads those below it, if there is such a line. */
function groupsOf(title: string, bullets: Bullet[], fits: (group: Bullet[]) => boolean): Bullet[][] {
  if (bullets.length < 2 || fits(bullets)) return inGroups(bullets, fits)
  const [, ...chances] = headingChances([title, ...bullets.map(({ text }) => text)])
  const weighed = bullets.map((bullet, index) => ({
    ...bullet,
    heads: chances[index]! + (isNamed(bullet) ? 0.5 : 0),
  }))
  const cut = (from: number, to: number): Bullet[][] => {
    const group = weighed.slice(from, to)
    const inside = group.slice(1).map(({ heads }) => heads)
    const best = Math.max(...inside)
    if (fits(group) || !(best >= mayHead)) return inGroups(group, fits)
    const at = from + 1 + inside.indexOf(best)
    return [...cut(from, at), ...cut(at, to)]
  }
  return cut(0, bullets.length)
}

/** «ولی …» begins no slide where what it answers fits there too. */
function together(groups: readonly Bullet[][], fits: (group: Bullet[]) => boolean): Bullet[][] {
  const left = groups.map((group) => [...group])
  left.forEach((group, index) => {
    const before = left[index - 1] ?? []
    if (before.length > 1 && leansBack.test(group[0]!.text) && fits([before.at(-1)!, ...group]))
      group.unshift(before.pop()!)
  })
  return left
}

const easyToRead = 150

/** A long sentence becomes several bullets where its parts stand alone. */
function inBullets(line: string): Bullet[] {
  const parts = (text: string, cut: (text: string) => string[]) => (text.length > easyToRead ? cut(text) : [text])
  const clauses = parts(line, sentencesOf).flatMap((sentence) => parts(sentence, clausesOf))
  return clauses.map((clause) => {
    const text = withoutStop(fitted(clause) ?? '')
    return {
      text: clause === line ? text : text.replace(/^و\s/, ''),
      whole: line,
      isCut: text.length < withoutStop(clause).length,
    }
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
  const [, text = line, by = ''] = /^[«“"]([^»”"]+)[»”"]\s*[.،]?\s*(?:[-–—]\s*(.+))?$/.exec(line) ?? []
  return { layout: 'quote', title, quote: { text: withoutStop(text), by: withoutStop(by) }, passage: line }
}
