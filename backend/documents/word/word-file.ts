import {
  type Direction,
  type DocumentBlock,
  type DocumentContent,
  directionOf,
  type RichText,
} from '#backend/documents/document-blocks.ts'
import { zip } from '#backend/documents/zip.ts'
import { contentTypes, linksXml, numberingXml, packageLinks, propertiesXml, settings, styles } from './word-parts.ts'
import { paragraphXml, type WordWriter } from './word-text.ts'

export const wordFileType = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'

/** A file for word processors. */
export function wordFile(document: DocumentContent): Uint8Array<ArrayBuffer> {
  const { title, blocks } = document
  const direction = directionOf(document)
  const writer: WordWriter = { direction, links: [], numberedLists: 0, startsPage: false }
  const body = [
    paragraphXml(writer, title, { direction, style: 'Title' }),
    ...blocks.map((block) => blockXml(writer, block)),
  ]
  return zip({
    '[Content_Types].xml': contentTypes,
    '_rels/.rels': packageLinks,
    'docProps/core.xml': propertiesXml(title),
    'word/document.xml': documentXml(writer, body.join('')),
    'word/_rels/document.xml.rels': linksXml(writer.links),
    'word/styles.xml': styles,
    'word/settings.xml': settings,
    'word/numbering.xml': numberingXml(writer.numberedLists),
  })
}

function documentXml({ direction }: WordWriter, body: string): string {
  return `<?xml version="1.0" encoding="UTF-8" standalone="yes"?>
<w:document xmlns:w="http://schemas.openxmlformats.org/wordprocessingml/2006/main" xmlns:r="http://schemas.openxmlformats.org/officeDocument/2006/relationships"><w:body>${body}<w:sectPr><w:pgSz w:w="11906" w:h="16838"/><w:pgMar w:top="1304" w:right="1304" w:bottom="1304" w:left="1304" w:header="708" w:footer="708" w:gutter="0"/>${direction === 'rtl' ? '<w:bidi/>' : ''}</w:sectPr></w:body></w:document>`
}

function blockXml(writer: WordWriter, block: DocumentBlock): string {
  if ('newPage' in block) {
    writer.startsPage = true
    return ''
  }
  const { direction = writer.direction } = block
  if ('heading' in block) return paragraphXml(writer, block.heading, { direction, style: `Heading${block.level ?? 1}` })
  if ('paragraph' in block) return paragraphXml(writer, block.paragraph, { direction })
  if ('table' in block) return tableXml(writer, block.table, direction)
  if (block.numbered) writer.numberedLists += 1
  // Number 1 is the list with dots.
  const list = block.numbered ? 1 + writer.numberedLists : 1
  return block.list.map((item) => paragraphXml(writer, item, { direction, style: 'ListParagraph', list })).join('')
}

function tableXml(writer: WordWriter, rows: readonly (readonly RichText[])[], direction: Direction): string {
  const columns = Array.from({ length: Math.max(...rows.map((row) => row.length)) }, (_, index) => index)
  const width = Math.floor(9298 / columns.length)
  const cell = (text: RichText, style: string) =>
    `<w:tc><w:tcPr><w:tcW w:w="${width}" w:type="dxa"/></w:tcPr>${paragraphXml(writer, text, { direction, style })}</w:tc>`
  const rowXml = (row: readonly RichText[], index: number) => {
    const [style, head] = index === 0 ? ['TableHead', '<w:tblHeader/>'] : ['TableText', '']
    const cells = columns.map((column) => cell(row[column] ?? '', style))
    return `<w:tr><w:trPr><w:cantSplit/>${head}</w:trPr>${cells.join('')}</w:tr>`
  }
  const grid = columns.map(() => `<w:gridCol w:w="${width}"/>`).join('')
  const order = direction === 'rtl' ? '<w:bidiVisual/>' : ''
  // Without a paragraph between them two tables become one.
  return `<w:tbl><w:tblPr><w:tblStyle w:val="TableGrid"/>${order}<w:tblW w:w="5000" w:type="pct"/><w:tblLook w:val="0020" w:firstRow="1"/></w:tblPr><w:tblGrid>${grid}</w:tblGrid>${rows.map(rowXml).join('')}</w:tbl>${paragraphXml(writer, '', { direction, style: 'TableText' })}`
}
