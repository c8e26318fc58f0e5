/*
 * Makes the files that sample tickets carry, all of them generated: SVG pictures, hummed WAV
 * sounds and small PDF pages. Each function returns a name, a type and the bytes, and sounds add
 * `details` that tell a voice message from any other sound file. The levels of a voice message
 * come from the same curve as its humming, so what is drawn fits what is heard.
 */
import type { Json } from '#backend/core/answers.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { lettering } from '#backend/pictures/lettering.ts'
import { type ProductPictureOptions, productPicture } from '#backend/pictures/product-picture.ts'
import { humming, hummingLevels } from '#backend/sound/humming.ts'

/** What the server knows of an attachment beside name, type and size. */
export interface SampleFile extends NamedFile {
  details?: Json
}

const bytes = (text: string) => new TextEncoder().encode(text)

/**
 * The name becomes the file name, so a photo titled "Step 1" arrives as "Step 1.svg".
 */
const picture = (name: string, drawing: string): SampleFile => ({
  name: `${name}.svg`,
  type: 'image/svg+xml',
  content: bytes(drawing),
})

export const photo = (options: Omit<ProductPictureOptions, 'kind'>) =>
  picture(options.title, productPicture({ kind: 'gift_card', ...options }))

/** What customers photograph most: the shop that refuses their code. */
export const refusedCode = (code: string, hue = 215) =>
  picture(
    `Screenshot ${code}`,
    `<svg xmlns="http://www.w3.org/2000/svg" width="720" height="1000">
<rect width="720" height="1000" fill="hsl(${hue} 30% 96%)"/>
<rect width="720" height="120" fill="hsl(${hue} 70% 45%)"/>
<g stroke="#fff">${lettering('Redeem', { x: 360, y: 62, maxWidth: 260, maxHeight: 34 })}</g>
<circle cx="360" cy="330" r="92" fill="#e5484d"/><path d="M325 295l70 70M395 295l-70 70" stroke="#fff" stroke-width="16" stroke-linecap="round"/>
<g stroke="#1c2024">${lettering('Code not valid', { x: 360, y: 500, maxWidth: 420, maxHeight: 42 })}</g>
<rect x="80" y="580" width="560" height="104" rx="20" fill="#fff" stroke="#e5484d" stroke-width="4"/>
<g stroke="#1c2024">${lettering(code, { x: 360, y: 632, maxWidth: 480, maxHeight: 32 })}</g>
<rect x="80" y="740" width="560" height="104" rx="52" fill="hsl(${hue} 70% 45%)"/>
<g stroke="#fff">${lettering('Try again', { x: 360, y: 792, maxWidth: 280, maxHeight: 32 })}</g>
</svg>`,
  )

/** The newer voice messages know how loud they are. */
export const voice = (seconds: number, hasLevels: boolean): SampleFile => ({
  name: 'voice.wav',
  type: 'audio/wav',
  content: humming(seconds),
  details: {
    kind: 'voice',
    duration_ms: seconds * 1000,
    ...(hasLevels && { levels: Buffer.from(hummingLevels(seconds)).toString('base64'), levels_rate: 20 }),
  },
})

/** Sound that is no voice message. */
export const soundFile = (name: string): SampleFile => ({
  name,
  type: 'audio/wav',
  content: humming(3),
  details: { kind: 'file' },
})

/** One page with a Latin line on it. */
export function pdf(name: string, line: string): SampleFile {
  // The line goes into a PDF string as it is, so it must have no backslash and no unpaired
  // parenthesis. Positions count from the bottom left: 760 of 842 is near the top.
  const text = `BT /F1 24 Tf 60 760 Td (${line}) Tj ET`
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ]
  // Places are counted in characters but mean bytes, which agree only while the whole file is
  // ASCII.
  let file = '%PDF-1.4\n'
  // Each place is taken before its object is appended: the first is 9, right after the header
  // line, the second 52. The table needs entries of exactly 20 bytes, hence the padding and the
  // space before the line break.
  const places = objects.map((object, index) => {
    const place = `${file.length}`.padStart(10, '0')
    file += `${index + 1} 0 obj${object}endobj\n`
    return `${place} 00000 n \n`
  })
  // Six entries are the five objects and the free entry 0 that a table starts with; another object
  // means changing both sixes.
  const table = `xref\n0 6\n0000000000 65535 f \n${places.join('')}trailer<</Size 6/Root 1 0 R>>`
  // `file` still ends before the table here, so its length is where the table starts.
  return { name, type: 'application/pdf', content: bytes(`${file}${table}\nstartxref\n${file.length}\n%%EOF`) }
}
