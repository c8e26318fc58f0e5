import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import sharp from 'sharp'

const fonts = join(dirname(createRequire(import.meta.url).resolve('vazirmatn/package.json')), 'fonts/ttf')

/** White words as a picture with transparency; with `height` in place of `dpi` as large as they fit. */
export function drawWords(words, { weight, size = 12, ...shape }) {
  const escaped = words.replace(/[<>&]/g, (sign) => `&#${sign.charCodeAt(0)};`)
  const text = {
    text: `<span foreground="white">${escaped}</span>`,
    font: `Vazirmatn ${weight} ${size}`,
    fontfile: join(fonts, `Vazirmatn-${weight}.ttf`),
    rgba: true,
    align: 'centre',
    ...shape,
  }
  return sharp({ text }).raw().toBuffer({ resolveWithObject: true })
}
