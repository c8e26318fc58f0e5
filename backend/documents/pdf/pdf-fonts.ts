import { createRequire } from 'node:module'
import { Font } from '@react-pdf/renderer'

export const fontFamily = 'Vazirmatn'

const require = createRequire(import.meta.url)

interface Glyph {
  codePoints: readonly number[]
}

/** What is used here of a font that was loaded. */
interface LoadedFont {
  glyphForCodePoint: (codePoint: number) => Glyph
  layout: (text: string, ...options: unknown[]) => { glyphs: Glyph[]; positions: readonly { xAdvance: number }[] }
}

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

// The library draws half-spaces as blanks without a width, so that who copies «شیفت‌ها» would get «شیفتها».
await Promise.all(
  ([400, 500, 700] as const).map(async (fontWeight) => {
    await Font.load({ fontFamily, fontWeight })
    const font = Font.getFont({ fontFamily, fontWeight })?.data as LoadedFont
    const halfSpace = font.glyphForCodePoint(0x200c)
    const layout = font.layout.bind(font)
    font.layout = (text, ...options) => {
      const run = layout(text, ...options)
      const hidden = text.match(/\p{Default_Ignorable_Code_Point}/gu) ?? []
      for (const [at, { xAdvance }] of run.positions.entries()) {
        const isHidden = xAdvance === 0 && run.glyphs[at]!.codePoints[0] === 0x20
        if (isHidden && hidden.shift() === '\u200c') run.glyphs[at] = halfSpace
      }
      return run
    }
  }),
)

// Words stay whole at the end of a line, but an address longer than any line would run off the page.
Font.registerHyphenationCallback((word) =>
  word.length <= 24 ? [word] : (word.match(/.{1,8}/gu) ?? []).map((string) => ({ string, hyphen: null })),
)
