import arabicFont from '@fontsource-variable/vazirmatn/files/vazirmatn-arabic-wght-normal.woff2?url'
import latinFont from '@fontsource-variable/vazirmatn/files/vazirmatn-latin-wght-normal.woff2?url'
import { pictureSource } from '#core/api/pictures/svg-picture.ts'

const family = 'YekanBakh'
const rootTag = /<svg\b[^>]*>/
const familyAttribute = /font-family\s*=\s*("[^"]*"|'[^']*')/i

/** The drawing in the application's font: that of its root, and wherever else the same one is named. */
export function withOwnFont(svg: string): string {
  const [root] = rootTag.exec(svg) ?? []
  if (!root) return svg
  const [named] = familyAttribute.exec(root) ?? []
  if (named) return svg.replaceAll(named, `font-family="${family}"`)
  return svg.replace(root, () => root.replace('<svg', `<svg font-family="${family}"`))
}

let fonts: Promise<string> | undefined

/** A drawing as an address for `<img src>`, where it can run no scripts. */
export async function figureSource(svg: string): Promise<string> {
  fonts ??= readFonts()
  // Without the font it still says the same.
  const style = await fonts.catch(() => {
    fonts = undefined
    return ''
  })
  const drawing = withOwnFont(asXml(svg)).replace(rootTag, (root) => `${root}${style}`)
  return pictureSource(new Blob([drawing], { type: 'image/svg+xml' }))
}

/** A picture is drawn only from correct XML: what browsers forgive in a page is put right as they would. */
function asXml(svg: string): string {
  const parser = new DOMParser()
  const { documentElement: root } = parser.parseFromString(svg, 'image/svg+xml')
  const isCorrect = root.namespaceURI === 'http://www.w3.org/2000/svg' && !root.querySelector('parsererror')
  if (isCorrect) return svg
  const drawing = parser.parseFromString(svg, 'text/html').querySelector('svg')
  return drawing ? new XMLSerializer().serializeToString(drawing) : svg
}

/** A picture knows none of the page's fonts, so it has to bring its own. */
async function readFonts(): Promise<string> {
  const faces = await Promise.all([latinFont, arabicFont].map(readFace))
  return `<style>${faces.join('')}</style>`
}

async function readFace(address: string): Promise<string> {
  const content = await (await fetch(address)).blob()
  const ranges = address === arabicFont ? 'unicode-range:U+0600-06FF,U+200C-200E,U+FB50-FDFF,U+FE70-FEFC;' : ''
  return `@font-face{font-family:"${family}";font-weight:100 900;${ranges}src:url("${await readAsAddress(content)}")}`
}

const readAsAddress = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
