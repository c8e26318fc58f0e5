/*
 * Draws a resume as a PDF and tries to save paper: if the usual look needs several pages, it is
 * drawn again with the tight one. Each drawing gets its own parts, whose page footer reports the
 * number of pages back while the document is laid out. The templates are the same as for the HTML
 * page, with the parts built from react-pdf's elements.
 */
import { Document, Image, Page, renderToBuffer, Text, View } from '@react-pdf/renderer'
import { persianDigits } from '#backend/core/digits.ts'
import type { Direction } from '#backend/documents/document-blocks.ts'
import { fontFamily } from '#backend/documents/pdf/pdf-fonts.ts'
import { defaultLineHeight, type Parts, pageHeight } from './parts.ts'
import type { PrintedResume } from './printed-resume.ts'
import { ResumePage } from './ResumePage.tsx'
import type { TemplateKey } from './template-list.ts'
import { directionOfWords, lettersIn, sidesIn } from './words.ts'

export async function resumePdf(resume: PrintedResume, template: TemplateKey): Promise<Uint8Array<ArrayBuffer>> {
  const usual = await draw(resume, template, false)
  if (usual.pages === 1) return usual.file
  const tight = await draw(resume, template, true)
  // Smaller letters have to save a page: from 2 to 1 the tight file wins, from 2 to 2 the usual
  // one stays.
  return tight.pages < usual.pages ? tight.file : usual.file
}

async function draw(resume: PrintedResume, template: TemplateKey, isTight: boolean) {
  // Set by the footer during rendering, so it holds the real count only once renderToBuffer is
  // done.
  let pages = 1
  const parts = pdfParts(resume.language === 'fa' ? 'rtl' : 'ltr', (count) => {
    pages = count
  })
  const file = await renderToBuffer(
    <Document title={resume.name} author={resume.name} language={resume.language}>
      <ResumePage parts={parts} resume={resume} template={template} isTight={isTight} />
    </Document>,
  )
  return { file: new Uint8Array(file), pages }
}

function pdfParts(direction: Direction, onPages: (count: number) => void): Parts {
  const isRtl = direction === 'rtl'
  const sides = sidesIn(direction)
  return {
    Page: ({ look, margin, column, children }) => (
      <Page size="A4" style={{ fontFamily, ...look }}>
        {column && (
          <View
            fixed
            style={{
              position: 'absolute',
              top: 0,
              [sides.start]: 0,
              width: column.width,
              height: pageHeight,
              backgroundColor: column.color,
            }}
          />
        )}
        {children}
        <Text
          fixed
          style={{ position: 'absolute', bottom: 16, [sides.end]: margin, fontSize: 8, color: '#5d6573' }}
          render={({ pageNumber, totalPages = 1 }) => {
            // Must come before the returns, since draw learns the count from here. A single page
            // shows no number.
            onPages(totalPages)
            if (totalPages === 1) return ''
            return isRtl ? persianDigits(`${pageNumber}`) : `${pageNumber}`
          }}
        />
      </Page>
    ),
    // Rows are reversed by hand for right-to-left pages, so the first child stands at the right.
    // Without isWhole a box may be split between pages.
    Box: ({ look, isRow, isWhole, children }) => (
      <View wrap={!isWhole} style={{ ...look, flexDirection: isRow ? (isRtl ? 'row-reverse' : 'row') : 'column' }}>
        {children}
      </View>
    ),
    Words: ({ look: { align = 'start', lineHeight = defaultLineHeight, ...look }, children }) => (
      <Text style={{ ...look, lineHeight, textAlign: sides[align], direction: directionOfWords(children, direction) }}>
        {lettersIn(children, direction)}
      </Text>
    ),
    // Half the size as radius makes the square a circle.
    Photo: ({ content, size }) => (
      <Image src={Buffer.from(content)} style={{ width: size, height: size, borderRadius: size / 2 }} />
    ),
  }
}
