import { type Letter, type Line, pageLines } from './reading-order.ts'

/** Loaded with the first PDF that somebody sends. */
let library: ReturnType<typeof load> | undefined

async function load() {
  const { readFile } = await import('node:fs/promises')
  const { createRequire } = await import('node:module')
  const { init } = await import('@embedpdf/pdfium')
  const wasm = await readFile(createRequire(import.meta.url).resolve('@embedpdf/pdfium/pdfium.wasm'))
  const pdfium = await init({ wasmBinary: new Uint8Array(wasm).buffer })
  pdfium.PDFiumExt_Init()
  return pdfium
}

/** The text of each page, a line for each paragraph; nothing where the file is no PDF or has a password. */
export async function pdfPages(content: Uint8Array): Promise<string[] | undefined> {
  library ??= load()
  const api = await library
  // The memory's view is another one whenever it has grown: ask for it each time.
  const memory = api.pdfium as unknown as {
    wasmExports: { malloc(size: number): number; free(place: number): void }
    HEAPU8: Uint8Array
    getValue(place: number, type: 'double'): number
  }
  const file = memory.wasmExports.malloc(content.length)
  const point = memory.wasmExports.malloc(16)
  memory.HEAPU8.set(content, file)
  const document = api.FPDF_LoadMemDocument(file, content.length, '')
  try {
    if (!document) return undefined
    const pages = Array.from({ length: api.FPDF_GetPageCount(document) }, (_, index) => {
      const page = api.FPDF_LoadPage(document, index)
      const text = api.FPDFText_LoadPage(page)
      const letters = Array.from({ length: api.FPDFText_CountChars(text) }, (_, at): Letter => {
        api.FPDFText_GetCharOrigin(text, at, point, point + 8)
        return {
          // Nothing is known of some glyphs but where they stand.
          text: String.fromCodePoint(api.FPDFText_GetUnicode(text, at) || 0x20),
          x: memory.getValue(point, 'double'),
          y: memory.getValue(point + 8, 'double'),
          size: api.FPDFText_GetFontSize(text, at),
        }
      })
      api.FPDFText_ClosePage(text)
      api.FPDF_ClosePage(page)
      return pageLines(letters)
    })
    const bodySize = usualSize(pages.flat())
    return pages.map((lines, index) => paragraphs(withoutNumber(lines, index + 1), bodySize).join('\n'))
  } finally {
    if (document) api.FPDF_CloseDocument(document)
    memory.wasmExports.free(point)
    memory.wasmExports.free(file)
  }
}

/** That of most letters. */
function usualSize(lines: readonly Line[]): number {
  const letters = new Map<number, number>()
  for (const { cells, size } of lines) letters.set(size, (letters.get(size) ?? 0) + cells.join().length)
  return [...letters].sort((a, b) => b[1] - a[1])[0]?.[0] ?? 0
}

/** Pages end with their number, which belongs to no text. */
function withoutNumber(lines: readonly Line[], page: number): readonly Line[] {
  const isNumber = [page.toLocaleString('en'), page.toLocaleString('fa')].includes(lines.at(-1)?.cells.join() ?? '')
  return isNumber ? lines.slice(0, -1) : lines
}

const beginsAnew = /^(?:[•▪◦●*‣–-]|\p{N}{1,3}[.)] )/u

function paragraphs(lines: readonly Line[], bodySize: number): string[] {
  const widest = Math.max(...lines.map(({ width }) => width))
  const texts: string[] = []
  for (const [index, line] of lines.entries()) {
    const [last, next] = [lines[index - 1], lines[index + 1]]
    const { cells, size } = line
    const text = cells.join('\t')
    const isRow = cells.length > 1 && [last, next].some((other) => (other?.cells.length ?? 0) > 1)
    const isHeading = size > bodySize * 1.12 && text.length < 150 && /\p{L}/u.test(text)
    // A line that fills the page goes on in the next one.
    const goesOn =
      last !== undefined &&
      last.size === size &&
      last.width > widest * 0.8 &&
      last.cells.length === 1 &&
      last.y > line.y &&
      last.y - line.y < size * 2.1 &&
      !beginsAnew.test(text)
    if (isRow) texts.push(`| ${cells.join(' | ')} |`)
    else if (goesOn) texts.push(`${texts.pop()} ${text}`)
    else texts.push((isHeading ? '# ' : '') + text)
  }
  return texts
}
