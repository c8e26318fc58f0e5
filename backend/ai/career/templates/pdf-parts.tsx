import { Document, Image, Page, renderToBuffer, Text, View } from '@react-pdf/renderer'
import type { Direction } from '#backend/documents/document-blocks.ts'
import { fontFamily } from '#backend/documents/pdf/pdf-fonts.ts'
import { defaultLineHeight, type Parts, pageHeight } from './parts.ts'
import type { PrintedResume } from './printed-resume.ts'
import { ResumePage } from './ResumePage.tsx'
import type { TemplateKey } from './template-list.ts'
import { directionOfWords, lettersIn, sidesIn } from './words.ts'

export async function resumePdf(resume: PrintedResume, template: TemplateKey): Promise<Uint8Array<ArrayBuffer>> {
  const direction = resume.language === 'fa' ? 'rtl' : 'ltr'
  const file = await renderToBuffer(
    <Document title={resume.name} author={resume.name} language={resume.language}>
      <ResumePage parts={pdfParts(direction)} resume={resume} template={template} />
    </Document>,
  )
  return new Uint8Array(file)
}

function pdfParts(direction: Direction): Parts {
  const isRtl = direction === 'rtl'
  const sides = sidesIn(direction)
  return {
    Page: ({ look, column, children }) => (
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
      </Page>
    ),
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
    Photo: ({ content, size }) => (
      <Image src={Buffer.from(content)} style={{ width: size, height: size, borderRadius: size / 2 }} />
    ),
  }
}
