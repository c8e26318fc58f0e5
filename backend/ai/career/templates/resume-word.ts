import type { DocumentBlock } from '#backend/documents/document-blocks.ts'
import { wordFile } from '#backend/documents/word/word-file.ts'
import type { PrintedEntry, PrintedResume } from './printed-resume.ts'

export { wordFileType } from '#backend/documents/word/word-file.ts'

/** The resume to go on writing in: one plain column, whatever its template. */
export function resumeWord({ language, name, title, contact, links, personal, sections }: PrintedResume) {
  const blocks: DocumentBlock[] = [
    ...(title ? [{ paragraph: [{ text: title, bold: true }] }] : []),
    { paragraph: [...contact, ...links].join('  |  ') },
    ...(personal.length > 0
      ? [{ paragraph: personal.map((entry) => `${entry.title}: ${entry.text}`).join('  |  ') }]
      : []),
    ...sections.flatMap(({ heading, entries }): DocumentBlock[] => [{ heading }, ...entries.flatMap(entryBlocks)]),
  ]
  return wordFile({ title: name, blocks, direction: language === 'fa' ? 'rtl' : 'ltr' })
}

function entryBlocks({ title, detail, period, text, lines = [], link }: PrintedEntry): DocumentBlock[] {
  const isInline = text !== undefined && !detail && !period && title !== ''
  if (isInline) return [{ paragraph: [{ text: `${title}: `, bold: true }, text] }]
  const head = [{ text: title, bold: true }, ...(period ? [`\t${period}`] : [])]
  return [
    ...(title ? [{ paragraph: head }] : []),
    ...(detail ? [{ paragraph: detail }] : []),
    ...(text ? [{ paragraph: text }] : []),
    ...(lines.length > 0 ? [{ list: lines }] : []),
    ...(link ? [{ paragraph: link }] : []),
  ]
}
