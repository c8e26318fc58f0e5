import { isPersian } from '#backend/core/plain-text.ts'
import type { DocumentBlock } from '#backend/documents/document-blocks.ts'
import { wordFile } from '#backend/documents/word/word-file.ts'
import type { PrintedEntry, PrintedResume } from './printed-resume.ts'

export { wordFileType } from '#backend/documents/word/word-file.ts'

/** The resume to go on writing in: one plain column, whatever its template. */
export function resumeWord({ language, name, title, contact, links, personal, sections }: PrintedResume) {
  const blocks: DocumentBlock[] = [
    ...(title ? [{ paragraph: [{ text: title, bold: true }] }] : []),
    { paragraph: [...contact, ...links].map(isolated).join('  |  ') },
    ...(personal.length > 0
      ? [{ paragraph: personal.map((entry) => `${entry.title}: ${entry.text}`).join('  |  ') }]
      : []),
    ...sections.flatMap(({ heading, entries }): DocumentBlock[] => [{ heading }, ...entries.flatMap(entryBlocks)]),
  ]
  return wordFile({ title: name, blocks, direction: language === 'fa' ? 'rtl' : 'ltr' })
}

/** Else a phone number that stands among Persian words can't be dialled: its groups change places. */
const isolated = (text: string) => (isPersian(text) ? `\u2067${text}\u2069` : `\u2066${text}\u2069`)

function entryBlocks({ title, detail, period, text, lines = [], link }: PrintedEntry): DocumentBlock[] {
  if (text && title && !detail && !period) return [{ paragraph: [{ text: `${title}: `, bold: true }, text] }]
  const below = [detail, period].filter(Boolean).join('  |  ')
  return [
    // As a heading it never ends a page.
    ...(title ? [{ heading: title, level: 3 as const }] : []),
    ...(below ? [{ paragraph: below }] : []),
    ...(text ? [{ paragraph: text }] : []),
    ...(lines.length > 0 ? [{ list: lines }] : []),
    ...(link ? [{ paragraph: link }] : []),
  ]
}
