import { unzip } from '#backend/documents/zip-reading.ts'

const documentPath = 'word/document.xml'
const stylesPath = 'word/styles.xml'

/** The text of each page, a line for each paragraph; nothing where the file is no Word file. */
export function wordPages(content: Uint8Array): string[] | undefined {
  const files = unzip(content, [documentPath, stylesPath])
  const xml = files.get(documentPath)
  if (xml === undefined) return undefined

  const marks = marksOfStyles(files.get(stylesPath) ?? '')
  const lines: string[] = []
  /** The cells of a table's row, each with its lines. */
  let row: string[][] | undefined
  for (const piece of xml.replace(/<mc:Fallback>.*?<\/mc:Fallback>/gs, '').split('</w:p>')) {
    if (row && piece.includes('</w:tr>')) {
      lines.push(...rowLines(row))
      row = undefined
    }
    if (/<w:tr[ >]/.test(piece)) row = [[]]
    else if (row && piece.includes('</w:tc>')) row.push([])
    const text = paragraphText(piece, marks)
    if (/[^ \t\n]/.test(text)) (row?.at(-1) ?? lines).push(text)
  }
  return lines
    .join('\n')
    .split('\f')
    .map((page) => page.trim())
    .filter(Boolean)
}

/** Tables that only arrange a page, as in many resumes, have several lines in a cell: these read like any other text. */
function rowLines(cells: readonly string[][]): string[] {
  const isTable = cells.length > 1 && cells.every((lines) => lines.length < 2)
  return isTable ? [`| ${cells.map(([text = '']) => text).join(' | ')} |`] : cells.flat()
}

function paragraphText(xml: string, marks: ReadonlyMap<string, string>): string {
  const style = xml.match(/<w:pStyle w:val="([^"]*)"/)?.[1] ?? ''
  const mark = marks.get(style) ?? (xml.includes('<w:numPr>') ? '• ' : '')
  const pieces = xml
    .replace(/<w:pPr>.*?<\/w:pPr>/gs, '')
    .matchAll(
      /<w:t(?: [^>]*)?>([^<]*)<\/w:t>|<w:br w:type="(page)"|<w:(tab|br|cr|noBreakHyphen|lastRenderedPageBreak)\b/g,
    )
  const text = [...pieces]
    .map(([, letters, page, sign]) => (letters === undefined ? signs[page ?? sign!]! : plain(letters)))
    .join('')
    .replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')
  const [, breaks, rest] = text.match(/^([\f\s]*)(.*)$/s)!
  const isOnNewPage = xml.includes('<w:pageBreakBefore/>')
  return (isOnNewPage ? '\f' : '') + breaks + (rest ? mark + rest : '')
}

const signs: Record<string, string> = {
  page: '\f',
  lastRenderedPageBreak: '\f',
  tab: '\t',
  br: '\n',
  cr: '\n',
  noBreakHyphen: '-',
}

/** What stands before the paragraphs of a style: programs call the same style by different names. */
function marksOfStyles(xml: string): Map<string, string> {
  const marks = new Map<string, string>()
  for (const [style, id] of xml.matchAll(/<w:style [^>]*w:styleId="([^"]*)".*?<\/w:style>/gs)) {
    const level = style.match(/<w:outlineLvl w:val="([0-5])"/)?.[1]
    if (level !== undefined) marks.set(id!, `${'#'.repeat(Number(level) + 1)} `)
    else if (/<w:name w:val="title"/i.test(style)) marks.set(id!, '# ')
    else if (style.includes('<w:numPr>')) marks.set(id!, '• ')
  }
  return marks
}

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }

const plain = (xml: string) =>
  xml.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (all, hex, decimal, name) =>
    hex || decimal ? String.fromCodePoint(hex ? Number.parseInt(hex, 16) : Number(decimal)) : (entities[name] ?? all),
  )
