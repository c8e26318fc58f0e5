import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import type { Worker as NodeThread } from 'node:worker_threads'
import type { Line, Page, Word, Worker } from 'tesseract.js'
import { latinDigits } from '#backend/core/digits.ts'
import { divisionSigns } from './division-signs.ts'

/** A line as it was read in one language, with how sure that is, up to 100. */
interface Reading {
  text: string
  confidence: number
  top: number
  bottom: number
}

/** A line of a photo, read as Persian and as a formula; one may have missed it. */
export interface PhotoLine {
  persian: Reading | undefined
  formula: Reading | undefined
}

type Language = 'fas' | 'eng'

/** Loaded with the first photo, and kept: that takes longer than reading one. */
const readers = new Map<Language, Promise<Worker>>()

const require = createRequire(import.meta.url)

async function openReader(language: Language): Promise<Worker> {
  const { createWorker, PSM } = await import('tesseract.js')
  const folder = dirname(require.resolve(`@tesseract.js-data/${language}/package.json`))
  const worker = await createWorker(language, 1, {
    langPath: join(folder, '4.0.0_best_int'),
    cacheMethod: 'none',
    gzip: true,
    // Without one, a file that is no picture ends the whole back end.
    errorHandler: () => {},
  })
  // It must not keep a back end alive that is to stop.
  ;(worker as unknown as { worker: NodeThread }).worker.unref()
  // Looking for columns by itself it loses whole lines.
  await worker.setParameters({ tessedit_pageseg_mode: PSM.SINGLE_COLUMN, user_defined_dpi: '300' })
  return worker
}

async function read(language: Language, content: Uint8Array): Promise<Page> {
  if (!readers.has(language)) readers.set(language, openReader(language))
  const worker = await readers.get(language)!
  return (await worker.recognize(Buffer.from(content), {}, { blocks: true, text: false, imageGrey: true })).data
}

const linesOf = ({ blocks }: Page): Line[] =>
  (blocks ?? []).flatMap(({ paragraphs }) => paragraphs.flatMap(({ lines }) => lines))

/** Whether this machine has what it takes: the packages are optional. */
export function canReadPhotos(): boolean {
  try {
    require.resolve('tesseract.js')
    require.resolve('@tesseract.js-data/fas/package.json')
    return true
  } catch {
    return false
  }
}

/** What is printed on a photo, from top to bottom. */
export async function readPhoto(content: Uint8Array): Promise<PhotoLine[]> {
  const [persianPage, formulaPage] = await Promise.all([read('fas', content), read('eng', content)])
  const withDivisions = divisionSigns(formulaPage)
  const persian = linesOf(persianPage)
    .filter(hasSoundNumbers)
    .map(({ text, ...line }) => readingOf(text, line))
  const formulas = linesOf(formulaPage).map((line) => readingOf(withDivisions(line), line))
  const lines = formulas.map(
    (formula): PhotoLine => ({
      persian: persian.find((line) => isSameLine(line, formula)),
      formula,
    }),
  )
  const others = persian.filter((line) => !lines.some((known) => known.persian === line))
  return [...lines, ...others.map((line) => ({ persian: line, formula: undefined }))].sort(
    (a, b) => topOf(a) - topOf(b),
  )
}

const topOf = ({ persian, formula }: PhotoLine) => (formula ?? persian)!.top

const readingOf = (text: string, { confidence, bbox }: Pick<Line, 'confidence' | 'bbox'>): Reading => ({
  text: text.trim(),
  confidence,
  top: bbox.y0,
  bottom: bbox.y1,
})

const isSameLine = (one: Reading, other: Reading) =>
  Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top) >
  Math.min(one.bottom - one.top, other.bottom - other.top) / 2

/** Digits of one number end up in another now and then. That shows in numbers that are too wide for their digits. */
function hasSoundNumbers({ words }: Line): boolean {
  const numbers = words.filter(({ text }) => /^\d+$/.test(latinDigits(text)))
  const digitWidth = ({ text, bbox }: Word) => (bbox.x1 - bbox.x0) / text.length
  const usual = Math.min(...numbers.filter(({ text }) => text.length > 1).map(digitWidth))
  return numbers.every((word) => digitWidth(word) < usual * 1.8)
}
