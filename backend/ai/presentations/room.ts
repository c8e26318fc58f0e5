/*
 * Estimates from letter counts whether a slide's text stays on the canvas, and spreads outlines
 * that are too long over more slides. `slideFits` picks a check by layout, and the checks compare
 * an estimated height with what `roomBelow` leaves under the title. `inRoom` works on outline
 * lines: `onSlides` tries smaller and smaller groups of points against `linesFit`, so splitting
 * and judging use the same measures.
 */
import { partsOf, type SlideLines } from './outline.ts'
import type { SlideContent } from './slide-content.ts'

// How much fits: sizes are those in which slides are drawn, on a canvas 960 units wide.

const titleLetters = 47
const bulletLetters = 73
/** Below a title of one line. */
const bodyHeight = 354
const bulletLine = 40.5
const bulletGap = 14
const titleLine = 52

const bodyWidth = 848
const cell = { padding: 28, letter: 9.5, line: 33, gap: 20, lines: 2 }
const step = {
  most: 5,
  gap: 14,
  padding: 32,
  number: 96,
  label: { letter: 11, line: 34.5 },
  text: { letter: 9, line: 30 },
}
const column = { headingLetters: 26, headingLine: 43.5, mostInHeading: 50, bulletLetters: 29, padding: 64 }

const linesIn = (text: string, letters: number) => Math.max(1, Math.ceil(text.length / letters))

/**
 * A title of 48 letters takes two lines and leaves 354 - 52 = 302.
 */
const roomBelow = (title: string) => bodyHeight - (linesIn(title, titleLetters) - 1) * titleLine

/**
 * Starting at minus one gap counts gaps only between bullets. Six of one line take 6 × 40.5 + 5 ×
 * 14 = 313 and fit below a short title; seven take 367.5 and don't.
 */
const heightOfBullets = (bullets: readonly string[], letters: number) =>
  bullets.reduce((sum, text) => sum + linesIn(text, letters) * bulletLine + bulletGap, -bulletGap)

const bulletsFit = (title: string, bullets: readonly string[]): boolean =>
  heightOfBullets(bullets, bulletLetters) <= roomBelow(title)

function tableFits(title: string, rows: readonly (readonly string[])[]): boolean {
  const columns = Math.max(...rows.map((row) => row.length))
  // Four columns give (848 / 4 - 28) / 9.5, about 19 letters to a line. Longer text counts for at
  // most `cell.lines` lines.
  const letters = (bodyWidth / columns - cell.padding) / cell.letter
  const linesOf = (row: readonly string[]) =>
    Math.max(...row.map((text) => Math.min(linesIn(text, letters), cell.lines)))
  return rows.reduce((sum, row) => sum + cell.gap + cell.line * linesOf(row), 0) <= roomBelow(title)
}

function stepsFit(title: string, steps: NonNullable<SlideContent['steps']>): boolean {
  if (steps.length > step.most) return false
  // Five steps leave (848 - 56) / 5 - 32 = 126.4 units each, about 11 letters of a label to a
  // line.
  const width = (bodyWidth - step.gap * (steps.length - 1)) / steps.length - step.padding
  return steps.every(({ label, text }) => {
    const labelLines = linesIn(label, width / step.label.letter)
    const textLines = linesIn(text, width / step.text.letter)
    return (
      labelLines <= 2 && step.number + labelLines * step.label.line + textLines * step.text.line <= roomBelow(title)
    )
  })
}

/** Beside each other, each in a card. */
const columnsFit = (title: string, columns: readonly { heading: string; bullets: readonly string[] }[]): boolean =>
  columns.every(({ heading, bullets }) => {
    const headingHeight = linesIn(heading, column.headingLetters) * column.headingLine
    const height = headingHeight + column.padding + heightOfBullets(bullets, column.bulletLetters)
    return heading.length <= column.mostInHeading && height <= roomBelow(title)
  })

/** Whether all of a slide is seen, also of one that users have written. */
export function slideFits({
  title,
  layout,
  bullets,
  columns,
  table,
  steps,
}: Omit<SlideContent, 'id' | 'notes'>): boolean {
  if (layout === 'two_column') return columnsFit(title, columns ?? [])
  if (layout === 'timeline') return stepsFit(title, steps ?? [])
  if (layout === 'table') return !table || table.rows.length === 0 || tableFits(title, [table.headers, ...table.rows])
  // Layouts without a check of their own, such as charts, count as fitting.
  return layout !== 'bullets' || bulletsFit(title, bullets ?? [])
}

/** What is too much for one slide goes on in the next, as long as there may be so many. */
export function inRoom(slides: readonly SlideLines[], most: number): SlideLines[] {
  const all = slides.flatMap(onSlides)
  // All or nothing: if splitting makes more than `most`, the slides stay as they were, even those
  // that are too full.
  return all.length > most ? [...slides] : all
}

/**
 * Judged by the layout that `partsOf` settles on, which may differ from the one asked for.
 */
export const linesFit = ({ title, ...lines }: SlideLines): boolean => slideFits({ title, ...partsOf(lines) })

function onSlides(slide: SlideLines): SlideLines[] {
  const { layout, points } = slide
  const fits = (some: string[]) => linesFit({ ...slide, points: some })
  if (fits(points)) return [slide]
  // Steps that don't fit become bullets, which can be split; the changed layout ends the
  // recursion.
  if (layout === 'timeline') return onSlides({ ...slide, layout: 'bullets' })
  if (layout !== 'bullets' && layout !== 'table') return [slide]
  // The first point of a table is its header row, repeated on each slide and counted in each fit.
  const head = layout === 'table' ? points.slice(0, 1) : []
  const groups = inGroups(points.slice(head.length), (group) => fits([...head, ...group]))
  return groups.map((group) => ({ ...slide, points: [...head, ...group] }))
}

/** As few groups as fit, each with about as much. */
function inGroups<Item>(items: readonly Item[], fits: (group: Item[]) => boolean): Item[][] {
  for (let count = 1; count < items.length; count++) {
    // Neighbouring groups share a rounded bound, so no item is lost or doubled: seven items in two
    // groups become four and three.
    const groups = Array.from({ length: count }, (_, index) =>
      items.slice(Math.round((index * items.length) / count), Math.round(((index + 1) * items.length) / count)),
    )
    if (groups.every(fits)) return groups
  }
  // The last resort: an item too long even alone still gets its own slide.
  return items.map((item) => [item])
}
