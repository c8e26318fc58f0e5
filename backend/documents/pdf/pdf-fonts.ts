import { createRequire } from 'node:module'
import { Font } from '@react-pdf/renderer'

export const fontFamily = 'Vazirmatn'

const require = createRequire(import.meta.url)

/** Where the font lies that has Persian and Latin letters. */
const fontFile = (weight: 'Regular' | 'Medium' | 'Bold'): string =>
  require.resolve(`vazirmatn/fonts/ttf/Vazirmatn-${weight}.ttf`)

Font.register({
  family: fontFamily,
  fonts: [
    { src: fontFile('Regular'), fontWeight: 400 },
    { src: fontFile('Medium'), fontWeight: 500 },
    { src: fontFile('Bold'), fontWeight: 700 },
  ],
})

// Words stay whole at the end of a line.
Font.registerHyphenationCallback((word) => [word])
