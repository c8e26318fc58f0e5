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
    const runs = paragraphs.map((paragraph) => ({ text: paragraph.text, options: this.#options(paragraph) }))
    this.slide.addText(runs, { ...this.position(place), valign, margin: 0, fit: 'none', wrap: true })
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

const widthOf = (text: string) =>
  [...text].reduce((sum, letter) => sum + (letterWidths.find(([letters]) => letters.test(letter))?.[1] ?? 0.5), 0)

/** Rather one too many, for nothing may lie upon another. */
export const linesIn = (text: string, size: number, width: number, most = 3): number =>
  Math.min(Math.max(Math.ceil((widthOf(text) * size * 1.06) / width), 1), most)

/** One colour seen through another. */
export function mixed(color: string, below: string, share: number): string {
  const part = (hex: string, index: number) => Number.parseInt(hex.slice(index * 2, index * 2 + 2), 16)
  return [0, 1, 2]
    .map((index) => Math.round(part(color, index) * share + part(below, index) * (1 - share)))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')
    .toUpperCase()
}
