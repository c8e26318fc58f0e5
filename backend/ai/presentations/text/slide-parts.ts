import { columnsIn } from './columns.ts'
import { headingChances } from './heading-chances.ts'
import { isNamed } from './heading-names.ts'
import { chartOf, isBesideChart, isMoment, readFigure, readPair } from './numbers.ts'
import { bulletsFit, chartFits, inGroups, stepsFit, tableFits } from './room.ts'
import { clausesOf, fitted, leansBack, sentencesOf, withoutStop } from './sentences.ts'
import type { SlideDraft } from './slide-content.ts'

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
  // Only what follows in time goes on in another chart: all else is compared with each other.
  const isCut = groups.length > 1 && !lines.every(isMomentOf)
  if (isCut || groups.some((group) => group.length < 2) || charts.includes(undefined)) return bulletSlides(title, lines)
  return groups.map((group, index) => ({ layout: 'chart', title, chart: charts[index]!, passage: group.join('\n') }))
}

const isMomentOf = (line: string) => isMoment((readPair(line) ?? readFigure(line))?.label ?? '')

function timelineSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const steps = lines.map(stepOf)
  // Steps are counted: another slide would begin with one again.
  return stepsFit(title, steps)
    ? [{ layout: 'timeline', title, steps, passage: lines.join('\n') }]
    : bulletSlides(title, lines)
}

export const stepOf = (line: string) => {
  const { label = '', value = line } = readPair(line) ?? {}
  return { label, text: withoutStop(value) }
}

export function bulletSlides(title: string, lines: readonly string[]): SlideDraft[] {
  const bullets = lines.flatMap(inBullets)
  const fits = (group: Bullet[]) => {
    const texts = group.map(({ text }) => text)
    return bulletsFit(title, texts) && (texts.length < fewestInWall || texts.join('').length <= mostAtOnce)
  }
  return groupsOf(title, bullets, fits).map((group) => slideOf(title, group))
}

function slideOf(title: string, group: readonly Bullet[]): SlideDraft {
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
}

interface Bullet {
  text: string
  /** The line that it comes from. */
  whole: string
  isCut: boolean
  /** How likely it heads what follows it, where there is too much for one slide. */
  heads?: number
}

/** Less says nothing. */
const mayHead = 0.5

/** What is too long for one slide goes on in the next where the text itself has a break. */
function groupsOf(title: string, bullets: Bullet[], fits: (group: Bullet[]) => boolean): Bullet[][] {
  if (bullets.length < 2 || fits(bullets)) return [bullets]
  const [, ...chances] = headingChances([title, ...bullets.map(({ text }) => text)])
  const weighed = bullets.map((bullet, index) => {
    const heads = Math.max(chances[index]!, isNamed(bullet.text) ? mayHead : 0)
    return { ...bullet, heads: heads < mayHead ? 0 : heads }
  })
  /** No line that may head others ends a slide, and «ولی …» begins none. */
  const costOfBreak = (at: number) =>
    Math.max(1.5 * weighed[at - 1]!.heads, 0.3 * chances[at - 1]!) -
    weighed[at]!.heads +
    Number(leansBack.test(weighed[at]!.text))
  const costOf = (from: number, to: number) =>
    1 + (to - from === 1 ? 0.7 : 0) + 0.02 * (to - from) ** 2 + (from > 0 ? costOfBreak(from) : 0)

  const best: { cost: number; groups: Bullet[][] }[] = [{ cost: 0, groups: [] }]
  for (let to = 1; to <= weighed.length; to++) {
    best[to] = { cost: Number.POSITIVE_INFINITY, groups: [] }
    for (let from = to - 1; from >= 0; from--) {
      const group = weighed.slice(from, to)
      if (group.length > 1 && !fits(group)) break
      const cost = best[from]!.cost + costOf(from, to)
      if (cost < best[to]!.cost) best[to] = { cost, groups: [...best[from]!.groups, group] }
    }
  }
  return best.at(-1)!.groups
}

/** More than this is a wall of text, though there is room for it. */
const mostAtOnce = 330
const fewestInWall = 5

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

/** The first row is the head, unless it has a number, or a day, where all others have one too. */
export function tableOf(all: string[][]): { headers: string[]; rows: string[][] } {
  const [first = [], ...rows] = all
  const isNumber = (cell: string | undefined) => /^[\d۰-۹]/.test(cell ?? '')
  const areMoments = rows.length > 0 && all.every(([name = '']) => isMoment(name) && /[ ‌\d۰-۹]|شنبه|جمعه/.test(name))
  // Years above other numbers are what these belong to.
  const isYear = (cell = '') => /^(?:1[34]|20|۱[۳۴]|۲۰)[\d۰-۹]{2}$/.test(cell)
  const isLikeBelow = (cell: string, column: number) =>
    rows.length > 0 &&
    all.every((row) => isNumber(row[column])) &&
    (!isYear(cell) || rows.some((row) => isYear(row[column])))
  const hasHead = !areMoments && !first.some(isLikeBelow)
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
