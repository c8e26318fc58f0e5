import type { NamedFile } from '#backend/core/files.ts'
import { type WordBlock, wordFile, wordFileType } from '#backend/documents/word/word-file.ts'
import type { CitedText } from './content.ts'
import { referenceOf, type WrittenDocument } from './written-documents.ts'

const withMarks = ({ text, cites }: CitedText) => text + cites.map((number) => ` [${number}]`).join('')

/** A document to keep, as a word processor's file or as Markdown. */
export function documentFile(document: WrittenDocument, format: 'docx' | 'markdown'): NamedFile {
  const { title } = document.text!.content
  const blocks = blocksOf(document)
  if (format === 'docx') return { name: `${title}.docx`, type: wordFileType, content: wordFile({ title, blocks }) }
  const content = new TextEncoder().encode(markdownOf(title, blocks))
  return { name: `${title}.md`, type: 'text/markdown; charset=utf-8', content }
}

function blocksOf({ text, sources, citationStyle }: WrittenDocument): WordBlock[] {
  const { summary, key_findings, sections, faq, limitations } = text!.content
  const part = (heading: string, blocks: WordBlock[]): WordBlock[] => (blocks.length ? [{ heading }, ...blocks] : [])
  const list = (items: readonly string[]): WordBlock[] => (items.length ? [{ list: items }] : [])
  const references = sources.map((source, index) => referenceOf(source, citationStyle, index + 1))
  return [
    { paragraph: summary },
    ...part('یافته‌های کلیدی', list(key_findings.map(withMarks))),
    ...sections.flatMap(({ heading, level, paragraphs }): WordBlock[] => [
      { heading, level: level === 3 ? 2 : 1 },
      ...paragraphs.map((item) => ({ paragraph: withMarks(item) })),
    ]),
    ...part(
      'پرسش‌های متداول',
      faq.flatMap((item) => [{ heading: item.question, level: 2 }, { paragraph: withMarks(item) }]),
    ),
    ...part('محدودیت‌ها', list(limitations)),
    ...part('منابع', references.length ? [{ list: references, numbered: true }] : []),
  ]
}

function markdownOf(title: string, blocks: readonly WordBlock[]): string {
  const lines = blocks.map((block) => {
    if ('heading' in block) return `${'#'.repeat((block.level ?? 1) + 1)} ${block.heading}`
    if ('paragraph' in block) return String(block.paragraph)
    if ('table' in block) return ''
    return block.list.map((item, index) => `${block.numbered ? `${index + 1}.` : '-'} ${item}`).join('\n')
  })
  return [`# ${title}`, ...lines].join('\n\n')
}
