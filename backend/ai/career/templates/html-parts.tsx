/*
 * Turns a resume into a complete HTML page that carries its font and photo inside itself.
 * resumeHtml renders ResumePage with parts made of plain div and img elements, and inPoints
 * translates their looks into CSS. Direction is set on the html element, so rows and sides follow
 * it. The result is one page that grows with its content, at least as high as a sheet.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { CSSProperties } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import type { Direction } from '#backend/documents/document-blocks.ts'
import { defaultLineHeight, type Look, type Parts, pageHeight, pageWidth } from './parts.ts'
import type { PrintedResume } from './printed-resume.ts'
import { ResumePage } from './ResumePage.tsx'
import type { TemplateKey } from './template-list.ts'
import { directionOfWords, lettersIn, sidesIn } from './words.ts'

/** The page as the PDF will look, with the font that it needs. */
export function resumeHtml(resume: PrintedResume, template: TemplateKey): string {
  const direction = resume.language === 'fa' ? 'rtl' : 'ltr'
  const page = renderToStaticMarkup(<ResumePage parts={htmlParts(direction)} resume={resume} template={template} />)
  // The width of 794 is the page in CSS pixels: 595 points × 96 / 72 ≈ 793.3, rounded up.
  return `<!doctype html><html lang="${resume.language}" dir="${direction}"><head><meta charset="utf-8"><meta name="viewport" content="width=794"><style>${fontFace()}html{background:#fff}body{margin:0}</style></head><body>${page}</body></html>`
}

/**
 * Filled by the first call and kept as long as the process runs, so the font is found, read and
 * encoded once.
 */
let face: string | undefined

function fontFace(): string {
  const file = () => createRequire(import.meta.url).resolve('vazirmatn/fonts/webfonts/Vazirmatn[wght].woff2')
  face ??= `@font-face{font-family:Resume;font-weight:100 900;src:url(data:font/woff2;base64,${readFileSync(file()).toString('base64')})}`
  return face
}

/**
 * These mean something without a unit; every other number is a length and gets "pt". A gap of 13
 * becomes "13pt", while a fontWeight of 700 stays 700.
 */
const plainNumbers = ['flexGrow', 'flexShrink', 'fontWeight', 'lineHeight']

function inPoints({ paddingHorizontal, paddingVertical, ...look }: Look): CSSProperties {
  // CSS has no such shorthands, so they are split into sides. The rest of the look comes last, so
  // its own paddingTop wins over paddingVertical.
  const all = {
    ...(paddingHorizontal !== undefined && { paddingLeft: paddingHorizontal, paddingRight: paddingHorizontal }),
    ...(paddingVertical !== undefined && { paddingTop: paddingVertical, paddingBottom: paddingVertical }),
    ...look,
  }
  return Object.fromEntries(
    Object.entries(all).map(([name, value]) => [
      name,
      typeof value === 'number' && !plainNumbers.includes(name) ? `${value}pt` : value,
    ]),
  )
}

/**
 * Gives a div the column layout that a box has in the PDF. The border is solid but 0 wide, so a
 * look needs only a width and a colour for one side to show it; minWidth 0 lets long text shrink
 * inside a row.
 */
const box: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  minWidth: 0,
  borderStyle: 'solid',
  borderWidth: 0,
}

function htmlParts(direction: Direction): Parts {
  const sides = sidesIn(direction)
  return {
    Page: ({ look, column, children }) => (
      <div
        style={{
          ...box,
          position: 'relative',
          width: `${pageWidth}pt`,
          minHeight: `${pageHeight}pt`,
          fontFamily: 'Resume',
          ...inPoints(look),
        }}
      >
        {column && (
          <div
            style={{
              position: 'absolute',
              insetBlock: 0,
              insetInlineStart: 0,
              width: `${column.width}pt`,
              background: column.color,
            }}
          />
        )}
        {children}
      </div>
    ),
    // A plain 'row' is enough here, since the browser turns it round for right-to-left pages.
    // Nothing is done with isWhole, as there are no page ends.
    Box: ({ look = {}, isRow, children }) => (
      <div style={{ ...box, position: 'relative', flexDirection: isRow ? 'row' : 'column', ...inPoints(look) }}>
        {children}
      </div>
    ),
    // Height and alignment are taken out of the look to get their defaults. The line height stays
    // a bare number, a multiple of the letters' size.
    Words: ({ look: { align = 'start', lineHeight = defaultLineHeight, ...look }, children }) => (
      <div
        dir={directionOfWords(children, direction)}
        style={{ ...inPoints(look), lineHeight, textAlign: sides[align], minWidth: 0, whiteSpace: 'pre-wrap' }}
      >
        {lettersIn(children, direction)}
      </div>
    ),
    Photo: ({ content, size }) => (
      <img
        alt=""
        src={`data:image/jpeg;base64,${Buffer.from(content).toString('base64')}`}
        style={{ width: `${size}pt`, height: `${size}pt`, borderRadius: '50%', display: 'block' }}
      />
    ),
  }
}
