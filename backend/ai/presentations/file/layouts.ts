/*
 * Draws the slides that aren't covers: a quote on its own, the others as a title with a body below
 * it. drawContent measures the title and hands the room that is left to drawBody, which picks the
 * drawing by layout. Places are counted from the side where reading begins, and Canvas mirrors
 * them for right-to-left decks, so only the order of a table's cells is turned round here. Heights
 * rest on estimated line counts.
 */
import { numberText } from '../numbers.ts'
import type { SlideContent } from '../slide-content.ts'
import { bulletList } from './bullet-list.ts'
import { balancedWidth, type Canvas, canvasWidth, linesIn, mixed, type Place } from './canvas.ts'
import { drawChart } from './chart.ts'

const side = 56
const width = canvasWidth - 2 * side

/** A slide with a title and, below it, what its layout shows. */
export function drawContent(canvas: Canvas, slide: SlideContent): void {
  // 52 is 40 × 1.3, the line height of the title. One line lets the body begin at 138 and leaves
  // it 354 of 540; two lines let it begin at 190. A longer title is still counted as two lines.
  const titleHeight = linesIn(slide.title, 40, width, 2) * 52
  const title = { text: slide.title, size: 40, color: canvas.color('title'), bold: true, lineHeight: 1.3 }
  canvas.text([title], [side, 40, width, titleHeight])
  canvas.box([side, 52 + titleHeight, 80, 6], canvas.color('accent'))
  const top = 86 + titleHeight
  drawBody(canvas, slide, [side, top, width, canvas.height - 48 - top])
}

function drawBody(canvas: Canvas, slide: SlideContent, place: Place): void {
  const { layout, columns = [], table, chart, steps = [], bullets = [] } = slide
  // A layout without a branch of its own gets bullets, and a chart slide without chart data keeps
  // an empty body.
  if (layout === 'two_column') drawColumns(canvas, columns, place)
  else if (layout === 'timeline') drawSteps(canvas, steps, place)
  else if (layout === 'table') drawTable(canvas, table, place)
  else if (layout !== 'chart') canvas.text(bulletList(bullets, canvas.color('text')), place)
  else if (chart) drawChart(canvas, chart, place)
}

export function drawQuote(canvas: Canvas, { title, quote }: SlideContent): void {
  const muted = canvas.color('muted')
  const surface = canvas.color('surface')
  canvas.rings(surface, mixed(surface, canvas.color('background'), 0.55))
  // A quote without words falls back to the title, which is otherwise not drawn on this slide.
  const text = quote?.text || title
  const textWidth = balancedWidth(text, 38, canvasWidth - 192, 5)
  canvas.text(
    [
      { text: '«', size: 96, color: canvas.color('accent'), bold: true, lineHeight: 1, align: 'center', gapAfter: 12 },
      { text, size: 38, color: canvas.color('title'), bold: true, align: 'center' },
      ...(quote?.by
        ? [{ text: `— ${quote.by}`, size: 26, color: muted, align: 'center' as const, gapBefore: 24 }]
        : []),
    ],
    [(canvasWidth - textWidth) / 2, 48, textWidth, canvas.height - 96],
    'middle',
  )
}

function drawColumns(
  canvas: Canvas,
  columns: NonNullable<SlideContent['columns']>,
  [start, top, , height]: Place,
): void {
  const shown = columns.slice(0, 2)
  // Two cards share 848 − 28 and get 410 each; a single one takes all 848. Without columns the
  // division gives Infinity, but then no card is drawn.
  const cardWidth = (width - 28 * (shown.length - 1)) / shown.length
  shown.forEach(({ heading, bullets }, index) => {
    const left = start + index * (cardWidth + 28)
    canvas.box([left, top, cardWidth, height], canvas.color('surface'), 16)
    const inner = cardWidth - 48
    const headingHeight = heading ? linesIn(heading, 29, inner, 2) * 43.5 : 0
    const text = { text: heading, size: 29, color: canvas.color('accent'), bold: true }
    if (heading) canvas.text([text], [left + 24, top + 24, inner, headingHeight])
    // The heading has 24 above it and 16 below. Without one the bullets start 40 under the card's
    // edge, and in both cases their box ends 24 above its bottom.
    const below = top + 40 + headingHeight
    canvas.text(bulletList(bullets, canvas.color('text')), [left + 24, below, inner, top + height - 24 - below])
  })
}

function drawTable(canvas: Canvas, table: SlideContent['table'], place: Place): void {
  const { headers = [], rows = [] } = table ?? {}
  // The widest row sets the number of columns, and shorter rows are filled up with empty cells, so
  // that each row fits colW.
  const columns = Math.max(headers.length, ...rows.map((row) => row.length))
  if (columns === 0) return
  const line = { type: 'solid' as const, pt: 1, color: mixed(canvas.color('muted'), canvas.color('background'), 0.25) }
  const cells = (row: readonly string[], fill: string, color: string, size: number, bold = false) => {
    const made = Array.from({ length: columns }, (_, index) => ({
      text: canvas.inOrder(row[index] ?? ''),
      options: {
        fill: { color: fill },
        color,
        bold,
        fontFace: canvas.font,
        fontSize: size,
        rtlMode: canvas.isRtl,
        align: canvas.isRtl ? ('right' as const) : ('left' as const),
        valign: 'middle' as const,
        margin: [10, 14, 10, 14] as [number, number, number, number],
        border: [line, line, line, line] as [typeof line, typeof line, typeof line, typeof line],
      },
    }))
    // The format knows tables from left to right alone.
    return canvas.isRtl ? made.reverse() : made
  }
  const all = [
    ...(headers.length > 0 ? [cells(headers, canvas.color('accent'), canvas.color('accent_text'), 23, true)] : []),
    ...rows.map((row, index) =>
      cells(row, canvas.color(index % 2 === 0 ? 'background' : 'surface'), canvas.color('text'), 22),
    ),
  ]
  // The height of the place is left out: each row brings its own, 53 units turned into inches.
  const { x, y, w } = canvas.position(place)
  canvas.slide.addTable(all, { x, y, w, colW: Array(columns).fill(w / columns), rowH: all.map(() => 53 / 72) })
}

function drawSteps(canvas: Canvas, steps: NonNullable<SlideContent['steps']>, [start, top, , height]: Place): void {
  // Four steps get (848 − 42) / 4 = 201.5 each, and their texts 169.5. Steps aren't cut to a
  // number as columns are, so each further one makes all cards narrower.
  const cardWidth = (width - 14 * (steps.length - 1)) / steps.length
  const inner = cardWidth - 32
  steps.forEach(({ label, text }, index) => {
    const left = start + index * (cardWidth + 14)
    canvas.box([left, top, cardWidth, height], canvas.color('surface'), 14)
    const circle: Place = [left + 16, top + 16, 44, 44]
    canvas.circle(circle, canvas.color('accent'))
    const number = {
      size: 22,
      lineHeight: 1.2,
      color: canvas.color('accent_text'),
      bold: true,
      align: 'center' as const,
      isLtr: true,
    }
    canvas.text([{ text: numberText(index + 1, canvas.isRtl), ...number }], circle, 'middle')
    const labelHeight = label ? linesIn(label, 23, inner, 2) * 34.5 + 8 : 0
    if (label) {
      canvas.text(
        [{ text: label, size: 23, color: canvas.color('title'), bold: true }],
        [left + 16, top + 72, inner, labelHeight],
      )
    }
    // The circle ends 60 under the card's edge and the label begins at 72. Without a label its
    // height is 0, and the text moves up into its place.
    const below = top + 72 + labelHeight
    canvas.text([{ text, size: 20, color: canvas.color('text') }], [left + 16, below, inner, top + height - 16 - below])
  })
}
