import type { Bbox, Line, Page } from 'tesseract.js'
import UPNG from 'upng-js'

interface Picture {
  width: number
  /** How bright each pixel is. */
  pixels: Uint8Array
}

/** A reader takes "÷" for "+". This gives a line's text with the signs that the picture really shows. */
export function divisionSigns({ imageGrey }: Page): (line: Line) => string {
  const picture = imageGrey ? decode(imageGrey) : undefined
  return ({ words, text }) => {
    if (!picture || !text.includes('+')) return text
    return words
      .map(({ symbols }) =>
        symbols.map((symbol) => (symbol.text === '+' && hasDots(picture, symbol.bbox) ? '÷' : symbol.text)).join(''),
      )
      .join(' ')
  }
}

function decode(address: string): Picture {
  const file = Buffer.from(address.slice(address.indexOf(',') + 1), 'base64')
  const image = UPNG.decode(new Uint8Array(file).buffer)
  const colours = new Uint8Array(UPNG.toRGBA8(image)[0]!)
  return { width: image.width, pixels: colours.filter((_, index) => index % 4 === 0) }
}

/** Down the middle of "÷" there are a dot, the line and another dot; of "+", one stroke. */
function hasDots({ width, pixels }: Picture, { x0, x1, y0, y1 }: Bbox): boolean {
  const middle = Math.round((x0 + x1) / 2)
  const column = Array.from({ length: y1 - y0 + 5 }, (_, index) => pixels[(y0 - 2 + index) * width + middle] ?? 255)
  const threshold = (Math.min(...column) + Math.max(...column)) / 2
  const strokes = column.filter((shade, index) => shade < threshold && !((column[index - 1] ?? 255) < threshold))
  return strokes.length === 3
}
