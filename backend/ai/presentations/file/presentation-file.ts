/*
 * Builds a .pptx from a deck in three stages: its strings pass through xmlText, each slide is
 * drawn on a Canvas of its own, and the written file is opened once more by withFinishedXml for
 * what the library can't express. The layout decides between drawCover, drawQuote and drawContent,
 * while theme, font and direction are the same for the whole deck. Unknown themes and fonts fall
 * back to a default instead of failing.
 */
import type { NamedFile } from '#backend/core/files.ts'
import { xmlText } from '#backend/documents/xml-text.ts'
import { numberText } from '../numbers.ts'
import { themes } from '../options.ts'
import type { SlideContent } from '../slide-content.ts'
import { Canvas, canvasWidth, mixed } from './canvas.ts'
import { drawCover } from './cover.ts'
import { withFinishedXml } from './finished-xml.ts'
import { drawContent, drawQuote } from './layouts.ts'

interface DeckToFile {
  title: string
  theme: string
  font: string
  slides: readonly SlideContent[]
}

const fontNames = new Map([
  ['vazirmatn', 'Vazirmatn'],
  ['tahoma', 'Tahoma'],
  ['arial', 'Arial'],
])

/** The deck as a PowerPoint file that looks as the application shows it. */
export async function presentationFile(
  deck: DeckToFile,
  { aspectRatio, language }: { aspectRatio: string; language: string },
): Promise<NamedFile> {
  const { title, theme: themeKey, font, slides } = withXmlText(deck)
  const { default: PptxGenJS } = await import('pptxgenjs')
  const file = new PptxGenJS()
  // With 72 units to the inch, 960 × 540 gives 13.33 × 7.5 inches. Any ratio but 4:3 is taken as
  // 16:9.
  const height = aspectRatio === '4:3' ? 720 : 540
  // Any language but "en" is laid out from right to left.
  const isRtl = language !== 'en'
  const theme = themes.find(({ key }) => key === themeKey) ?? themes[0]!
  const fontFace = fontNames.get(font) ?? 'Vazirmatn'
  file.defineLayout({ name: 'deck', width: canvasWidth / 72, height: height / 72 })
  file.layout = 'deck'
  file.title = title
  file.theme = { headFontFace: fontFace, bodyFontFace: fontFace }

  slides.forEach((content, index) => {
    const slide = file.addSlide()
    const canvas = new Canvas(slide, { height, isRtl, font: fontFace, theme })
    const isCover = ['title', 'section', 'closing'].includes(content.layout)
    slide.background = { color: canvas.color(isCover ? 'cover' : 'background') }
    if (isCover) drawCover(canvas, content)
    else if (content.layout === 'quote') drawQuote(canvas, content)
    else drawContent(canvas, content)
    const color = isCover ? mixed(canvas.color('cover_text'), canvas.color('cover'), 0.7) : canvas.color('muted')
    // At the end of the last line, where no text comes.
    const number = { text: numberText(index + 1, isRtl), size: 18, color, isLtr: true, align: 'center' as const }
    // The box starts at 902 and ends 28 before the edge. In right-to-left decks position() mirrors
    // it to 28 from the left.
    canvas.text([number], [canvasWidth - 28 - 30, height - 16 - 27, 30, 27], 'bottom')
    if (content.notes) slide.addNotes(content.notes)
  })

  const written = (await file.write({ outputType: 'uint8array' })) as Uint8Array<ArrayBuffer>
  return {
    name: `${title.trim() || 'presentation'}.pptx`,
    type: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
    content: await withFinishedXml(written, { accent: theme.colors.accent, isRtl }),
  }
}

/**
 * The reviver meets strings at any depth, so a new text field needs no change here. Only what JSON
 * can hold survives: properties that are undefined disappear.
 */
const withXmlText = (deck: DeckToFile): DeckToFile =>
  JSON.parse(JSON.stringify(deck), (_, part) => (typeof part === 'string' ? xmlText(part) : part))
