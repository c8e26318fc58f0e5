import type { Plugin } from 'vite'

/** Every browser that runs the application reads WOFF2: the older copies of KaTeX's fonts stay out of the build. */
export const formulaFonts: Plugin = {
  name: 'formula-fonts',
  enforce: 'pre',
  transform: {
    filter: { id: /katex[^/]*\.css/ },
    handler: (styles) => styles.replace(/,\s*url\([^)]+\.(?:woff|ttf)\)\s*format\("[a-z]+"\)/g, ''),
  },
}
