import { createRequire } from 'node:module'
import { Font } from '@react-pdf/renderer'

export const fontFamily = 'Vazirmatn'

const require = createRequire(import.meta.url)

/** Where the font lies that has Persian and Latin letters. */
const fontFile = (weight: 'Regular' | 'Medium' | 'Bold'): string =>
  require.resolve(`vazirmatn/fonts/ttf/Vazirmatn-${weight}.ttf`)

// Where Vazirmatn lacks a sign, such as "π" or "₂", the library falls back on "Helvetica". Its own one would draw another
// letter, and gives way only when it is gone.
Font.clear()
Font.register({
  family: 'Helvetica',
  fonts: ([400, 700] as const).map((fontWeight) => ({
    src: require.resolve(`@fontsource/dejavu-sans/files/dejavu-sans-latin-${fontWeight}-normal.woff`),
    fontWeight,
  })),
})
// It loads by itself only those that are asked for by name.
await Promise.all([400, 700].map((fontWeight) => Font.load({ fontFamily: 'Helvetica', fontWeight })))

Font.register({
  family: fontFamily,
  fonts: [
    { src: fontFile('Regular'), fontWeight: 400 },
    { src: fontFile('Medium'), fontWeight: 500 },
    { src: fontFile('Bold'), fontWeight: 700 },
  ],
})

// Words stay whole at the end of a line, but an address longer than any line would run off the page.
Font.registerHyphenationCallback((word) =>
  word.length <= 24 ? [word] : (word.match(/.{1,8}/gu) ?? []).map((string) => ({ string, hyphen: null })),
)
