/*
 * Draws the slides that stand on the cover's colour. All heights are estimated first, because the
 * block can only be centred from top to bottom once its total is known. Then bar, title, subtitle
 * and list are written downwards, with `top` moving on between them.
 */
import type { SlideContent } from '../slide-content.ts'
import { bulletList } from './bullet-list.ts'
import { balancedWidth, type Canvas, canvasWidth, linesIn, mixed, type Paragraph, widthOf } from './canvas.ts'

const side = 72
const width = canvasWidth - 2 * side

/** The deck's title, the title of a chapter, or what closes it: all in the middle, on the cover's colour. */
export function drawCover(canvas: Canvas, { layout, title, subtitle, bullets = [] }: SlideContent): void {
  const color = canvas.color('cover_text')
  const cover = canvas.color('cover')
  const accent = canvas.color('accent')
  canvas.rings(mixed(accent, cover, 0.3), mixed(accent, cover, 0.15))

  const size = layout === 'title' ? 56 : 48
  const align = layout === 'section' ? 'start' : 'center'
  const titleHeight = linesIn(title, size, width) * size * 1.35
  const subtitleHeight = subtitle ? 20 + linesIn(subtitle, 28, width) * 42 : 0
  const barHeight = layout === 'section' ? 32 : 0
  const listed = layout === 'closing' ? bulletList(bullets, color) : []
  // A line counts 40.5 (27 times the default line height of 1.5), and 14 is the gap that
  // bulletList leaves after each bullet. The 30 is the indent of the bullet sign.
  const listHeight = listed.reduce((sum, { text }) => sum + linesIn(text, 27, width - 30) * 40.5 + 14, 0)
  const all = barHeight + titleHeight + subtitleHeight + (listHeight > 0 ? 28 + listHeight : 0)

  // A one-line section title without a subtitle takes 32 + 64.8 = 96.8, so on a height of 540 it
  // starts at 221.6.
  let top = Math.max((canvas.height - all) / 2, 48)
  if (barHeight > 0) canvas.box([side, top, 96, 8], accent)
  top += barHeight
  const write = (paragraph: Paragraph, from: number, height: number) => {
    const textWidth = balancedWidth(paragraph.text, paragraph.size, width)
    const start = align === 'start' ? side : (canvasWidth - textWidth) / 2
    canvas.text([{ ...paragraph, align }], [start, from, textWidth, height])
  }
  write({ text: title, size, color, bold: true, lineHeight: 1.35 }, top, titleHeight)
  top += titleHeight
  if (subtitle) {
    write({ text: subtitle, size: 28, color: mixed(color, cover, 0.85) }, top + 20, subtitleHeight - 20)
    top += subtitleHeight
  }
  // In the middle as a whole, below the lines that are.
  const listWidth = Math.min(Math.max(...listed.map(({ text }) => widthOf(text, 27) + 30)), width)
  // Without bullets listWidth is -Infinity, which never reaches the slide, as text() returns at
  // once for an empty list.
  canvas.text(listed, [(canvasWidth - listWidth) / 2, top + 28, listWidth, listHeight])
}
