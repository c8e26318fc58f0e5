import type { SlideContent } from '../slide-content.ts'
import { bulletList } from './bullet-list.ts'
import { type Canvas, canvasWidth, linesIn, mixed, type Paragraph } from './canvas.ts'

const side = 72
const width = canvasWidth - 2 * side

/** The deck's title, the title of a chapter, or what closes it: all in the middle, on the cover's colour. */
export function drawCover(canvas: Canvas, { layout, title, subtitle, bullets = [] }: SlideContent): void {
  const color = canvas.color('cover_text')
  const size = layout === 'title' ? 56 : 48
  const align = layout === 'section' ? 'start' : 'center'
  const titleHeight = linesIn(title, size, width) * size * 1.35
  const subtitleHeight = subtitle ? 20 + linesIn(subtitle, 28, width) * 42 : 0
  const barHeight = layout === 'section' ? 32 : 0
  const listed = layout === 'closing' ? bulletList(bullets, color) : []
  const listHeight = listed.reduce((sum, { text }) => sum + linesIn(text, 27, width - 30) * 40.5 + 14, 0)
  const all = barHeight + titleHeight + subtitleHeight + (listHeight > 0 ? 28 + listHeight : 0)

  let top = Math.max((canvas.height - all) / 2, 48)
  if (barHeight > 0) canvas.box([side, top, 96, 8], canvas.color('accent'))
  top += barHeight
  const texts: Paragraph[] = [{ text: title, size, color, bold: true, lineHeight: 1.35, align }]
  canvas.text(texts, [side, top, width, titleHeight])
  top += titleHeight
  if (subtitle) {
    const muted = mixed(color, canvas.color('cover'), 0.85)
    canvas.text([{ text: subtitle, size: 28, color: muted, align }], [side, top + 20, width, subtitleHeight - 20])
    top += subtitleHeight
  }
  canvas.text(listed, [side, top + 28, width, listHeight])
}
