interface WordSpan {
  text: string
  bold?: boolean
  /** Where a press leads. */
  link?: string
}

/** A text, or one in several pieces; a line break stays one. */
export type WordText = string | readonly (string | WordSpan)[]

/** What the parts of one document share while it is written. */
export interface WordWriter {
  rightToLeft: boolean
  /** Addresses, in the order of their numbers. */
  links: string[]
  /** Each begins with 1 again. */
  numberedLists: number
}

const persian = '\\u0590-\\u08ff\\ufb1d-\\ufefc'
const persianLetter = new RegExp(`[${persian}]`)
/** Latin words with all that stands between them, such as "Node.js 22" or "C++". */
const latinWords = new RegExp(`(\\d*\\p{Script=Latin}(?:[^${persian}]*[\\p{Script=Latin}\\d])?[+#%/]*)`, 'u')

export const hasPersian = (text: string) => persianLetter.test(text)

export function paragraphXml(writer: WordWriter, text: WordText, { style = '', list = 0 } = {}): string {
  const spans = typeof text === 'string' ? [text] : text
  const properties = [
    style && `<w:pStyle w:val="${style}"/>`,
    list && `<w:numPr><w:ilvl w:val="0"/><w:numId w:val="${list}"/></w:numPr>`,
    writer.rightToLeft && '<w:bidi/>',
  ]
  const content = spans.map((span) => spanXml(writer, typeof span === 'string' ? { text: span } : span))
  return `<w:p><w:pPr>${properties.filter(Boolean).join('')}</w:pPr>${content.join('')}</w:p>`
}

function spanXml(writer: WordWriter, { text, bold = false, link }: WordSpan): string {
  // One address that is none, and word processors call the whole file damaged.
  const isLink = link !== undefined && URL.canParse(link)
  const marks = (isLink ? '<w:rStyle w:val="Hyperlink"/>' : '') + (bold ? '<w:b/><w:bCs/>' : '')
  const runs = inDirections(writer, text).map(([part, isRightToLeft]) => {
    const properties = marks + (isRightToLeft ? '<w:rtl/>' : '')
    return `<w:r><w:rPr>${properties}</w:rPr>${lettersXml(part)}</w:r>`
  })
  if (!isLink) return runs.join('')
  writer.links.push(new URL(link).href)
  return `<w:hyperlink r:id="link${writer.links.length}" w:history="1">${runs.join('')}</w:hyperlink>`
}

/** The text cut where its direction changes, each part with whether it reads from right to left. */
function inDirections({ rightToLeft }: WordWriter, text: string): [string, boolean][] {
  if (!rightToLeft) return [[text, false]]
  if (!hasPersian(text) && /\p{L}/u.test(text)) return [[keepTogether(text), false]]
  return text
    .split(latinWords)
    .map((part, index): [string, boolean] => (index % 2 === 0 ? [part, true] : [keepTogether(part), false]))
    .filter(([part]) => part !== '')
}

/** Signs and numbers at the ends of Latin words jump to the other side without a mark. */
function keepTogether(text: string): string {
  return text.replace(/^(?=\P{L})|(?<=[^\p{L}\d])$/gu, '\u200e')
}

function lettersXml(text: string): string {
  return escapeXml(text)
    .split(/(\r?\n|\t)/)
    .map((part) => {
      if (part === '\t') return '<w:tab/>'
      return part.endsWith('\n') ? '<w:br/>' : `<w:t xml:space="preserve">${part}</w:t>`
    })
    .join('')
}

const entities: ReadonlyMap<string, string> = new Map([
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ['"', '&quot;'],
])

/** Characters that no XML may hold are left out. */
export function escapeXml(text: string): string {
  return text
    .replace(/[&<>"]/g, (sign) => entities.get(sign)!)
    .replace(/[^\t\n\r\u{20}-\u{d7ff}\u{e000}-\u{fffd}\u{10000}-\u{10ffff}]/gu, '')
}
