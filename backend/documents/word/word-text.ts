import { addressOf, type Direction, inDirections, type RichText, spansOf } from '#backend/documents/document-blocks.ts'
import { xmlText } from '#backend/documents/xml-text.ts'

/** What the parts of one document share while it is written. */
export interface WordWriter {
  direction: Direction
  /** Addresses, in the order of their numbers. */
  links: string[]
  /** Each begins with 1 again. */
  numberedLists: number
  /** The next paragraph stands at the top of a new page. */
  startsPage: boolean
}

interface ParagraphLook {
  direction: Direction
  style?: string
  /** The number of its list. */
  list?: number
}

export function paragraphXml(writer: WordWriter, text: RichText, { direction, style, list }: ParagraphLook): string {
  const properties = [
    style && `<w:pStyle w:val="${style}"/>`,
    writer.startsPage && '<w:pageBreakBefore/>',
    list && `<w:numPr><w:ilvl w:val="0"/><w:numId w:val="${list}"/></w:numPr>`,
    direction === 'rtl' && '<w:bidi/>',
  ]
  writer.startsPage = false
  const content = spansOf(text).map((span) => spanXml(writer, span, direction))
  return `<w:p><w:pPr>${properties.filter(Boolean).join('')}</w:pPr>${content.join('')}</w:p>`
}

function spanXml(writer: WordWriter, span: ReturnType<typeof spansOf>[number], direction: Direction): string {
  const address = addressOf(span)
  const marks = (address ? '<w:rStyle w:val="Hyperlink"/>' : '') + (span.bold ? '<w:b/><w:bCs/>' : '')
  const runs = inDirections(span.text, direction).map(([part, partDirection]) => {
    const properties = marks + (partDirection === 'rtl' ? '<w:rtl/>' : '')
    return `<w:r><w:rPr>${properties}</w:rPr>${lettersXml(part)}</w:r>`
  })
  if (!address) return runs.join('')
  writer.links.push(address)
  return `<w:hyperlink r:id="link${writer.links.length}" w:history="1">${runs.join('')}</w:hyperlink>`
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

export const escapeXml = (text: string): string => xmlText(text).replace(/[&<>"]/g, (sign) => entities.get(sign)!)
