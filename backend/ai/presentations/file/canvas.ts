import type PptxGenJS from 'pptxgenjs'
import type { Theme, ThemeRole } from '../options.ts'

export type Place = readonly [start: number, top: number, width: number, height: number]

interface TextStyle {
  size: number
  color: string
  bold?: boolean
  /** Times the size. */
  lineHeight?: number
  align?: 'start' | 'center'
  gapBefore?: number
  gapAfter?: number
  isBullet?: boolean
  /** Numbers and signs that keep their order in any text. */
  isLtr?: boolean
}

export interface Paragraph extends TextStyle {
  text: string
}

const pointsPerInch = 72
export const canvasWidth = 960

interface CanvasOptions {
  height: number
  isRtl: boolean
  font: string
  theme: Theme
}

/**
 * A slide of the file, drawn like the application draws it: on 960 units across, which are points here. Places begin at
 * the side where one begins to read.
 */
export class Canvas {
  readonly height: number
  readonly isRtl: boolean
  readonly theme: Theme
  readonly font: string

  constructor(
    readonly slide: PptxGenJS.Slide,
    { height, isRtl, font, theme }: CanvasOptions,
  ) {
    this.height = height
    this.isRtl = isRtl
    this.theme = theme
    this.font = font
  }

  color(role: ThemeRole): string {
    return this.theme.colors[role]
  }

  position([start, top, width, height]: Place) {
    const x = this.isRtl ? canvasWidth - start - width : start
    return { x: x / pointsPerInch, y: top / pointsPerInch, w: width / pointsPerInch, h: height / pointsPerInch }
  }

  box(place: Place, color: string, radius = 0): void {
    const shape = radius > 0 ? 'roundRect' : 'rect'
    this.slide.addShape(shape, { ...this.position(place), fill: { color }, rectRadius: radius / pointsPerInch })
  }

  circle(place: Place, color: string): void {
    this.slide.addShape('ellipse', { ...this.position(place), fill: { color } })
  }

  text(paragraphs: readonly Paragraph[], place: Place, valign: 'top' | 'middle' | 'bottom' = 'top'): void {
    if (paragraphs.length === 0) return
    const [start, top, width, height] = place
    // Presentation programs set the letters of a line lower than browsers do.
    const raised: Place = valign === 'top' ? [start, top - 5, width, height] : place
    const runs = paragraphs.map((paragraph) => ({
      text: this.inOrder(paragraph.text),
      options: this.#options(paragraph),
    }))
    this.slide.addText(runs, { ...this.position(raised), valign, margin: 0, fit: 'none', wrap: true })
  }

  /** Between Persian words the sign of a number would change sides: "-20" must not read "20-". */
  inOrder(text: string): string {
    if (!this.isRtl) return text
    return text.replace(/(?<![^\s(«:|])[-+−][\d۰-۹]+(?:[.,٫٬][\d۰-۹]+)*[%٪]?/g, '\u200e$&\u200f')
  }

  /** Rings in the corner where the lines end, and a part of a disc in the one across. */
  rings(strong: string, faint: string): void {
    const around = (start: number, top: number, radius: number): Place => [
      start - radius,
      top - radius,
      2 * radius,
      2 * radius,
    ]
    this.circle(around(0, 0, 110), faint)
    this.circle(around(canvasWidth, this.height, 240), faint)
    this.circle(around(canvasWidth, this.height, 150), strong)
  }

  /** Direction and alignment belong to each paragraph: a box with several ignores its own. */
  #options({ size, color, bold, lineHeight = 1.5, align = 'start', isLtr, ...rest }: TextStyle) {
    const isRtl = this.isRtl && !isLtr
    const { gapBefore, gapAfter, isBullet } = rest
    return {
      fontFace: this.font,
      fontSize: size,
      color,
      bold: bold ?? false,
      lang: this.isRtl ? 'fa-IR' : 'en-US',
      rtlMode: isRtl,
      align: align === 'center' ? ('center' as const) : this.isRtl ? ('right' as const) : ('left' as const),
      lineSpacing: size * lineHeight,
      breakLine: true,
      ...(gapBefore && { paraSpaceBefore: gapBefore }),
      ...(gapAfter && { paraSpaceAfter: gapAfter }),
      ...(isBullet && { bullet: { characterCode: '25CF', indent: 30 } }),
    }
  }
}

/** Measured on the font, in parts of its size: enough to tell how many lines a text takes. */
const letterWidths: [RegExp, number][] = [
  [/[\u200c\u064b-\u0655\u0670]/, 0],
  [/[اآأإli.،:؛!j'|؟()«»-]/, 0.28],
  [/\s/, 0.36],
  [/[دذرزژوdtfr]/, 0.38],
  [/[\d۰-۹]/, 0.43],
  [/[سشصضA-Zmw]/, 0.82],
]

/** Rather too much, for nothing may lie upon another. */
export const widthOf = (text: string, size: number): number =>
  [...text].reduce((sum, letter) => sum + (letterWidths.find(([letters]) => letters.test(letter))?.[1] ?? 0.5), 0) *
  size *
  1.06

export const linesIn = (text: string, size: number, width: number, most = 3): number =>
  Math.min(Math.max(Math.ceil(widthOf(text, size) / width), 1), most)

/** How wide a text stands whose lines are about equally long; the blank of a word lets none become one more. */
export const balancedWidth = (text: string, size: number, width: number, most = 3): number => {
  const lines = linesIn(text, size, width, most)
  return lines === 1 ? width : Math.min(widthOf(text, size) / lines + 2.5 * size, width)
}

/** One colour seen through another. */
export function mixed(color: string, below: string, share: number): string {
  const part = (hex: string, index: number) => Number.parseInt(hex.slice(index * 2, index * 2 + 2), 16)
  return [0, 1, 2]
    .map((index) => Math.round(part(color, index) * share + part(below, index) * (1 - share)))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')
    .toUpperCase()
}
