import type { DocumentContent } from '#backend/documents/document-blocks.ts'

export const pdfFileType = 'application/pdf'

/** The same as `wordFile`, to read and print. */
export async function pdfFile(document: DocumentContent): Promise<Uint8Array<ArrayBuffer>> {
  // Weighs much, and few who start the back end want a PDF.
  const { drawDocument } = await import('./draw-document.tsx')
  return drawDocument(document)
}
