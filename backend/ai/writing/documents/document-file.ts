import type { NamedFile } from '#backend/core/files.ts'
import { addressOf, type DocumentBlock, type RichText, spansOf } from '#backend/documents/document-blocks.ts'
import { wordFile, wordFileType } from '#backend/documents/word/word-file.ts'
import { type Content, type Source, withMarks } from './content.ts'
import { asOf, referenceOf, type WrittenDocument } from './document-store.ts'

/** A document to keep, as a word processor's file or as Markdown. */
export function documentFile(document: WrittenDocument, format: 'docx' | 'markdown'): NamedFile {
  const { title } = document.text!.content
  const blocks = blocksOf(document)
  if (format === 'docx') return { name: `${title}.docx`, type: wordFileType, content: wordFile({ title, blocks }) }
  const content = new TextEncoder().encode(markdownOf(title, blocks))
  return { name: `${title}.md`, type: 'text/markdown; charset=utf-8', content }
}

/** All that the page shows, in its order. */
function blocksOf(document: WrittenDocument): DocumentBlock[] {
  const { subtitle, summary, key_findings, sections, fact_check, contradictions, faq, seo, limitations } =
    document.text!.content
  const references = document.sources.map((source, index) =>
    linked(source, referenceOf(source, document.citationStyle, index + 1)),
  )
  return [
    ...paragraph(subtitle),
    ...paragraph(asOf(document)),
    ...paragraph(summary),
    ...part('یافته‌های کلیدی', list(key_findings.map(withMarks))),
    ...(fact_check ? factCheckBlocks(fact_check) : []),
    ...sections.flatMap(({ heading, level, paragraphs }): DocumentBlock[] => [
      { heading, level: level === 3 ? 2 : 1 },
      ...paragraphs.map((item) => ({ paragraph: withMarks(item) })),
    ]),
    ...contradictions.flatMap(({ topic, positions, uncertainty }) =>
      part(`اختلاف منابع: ${topic}`, [...list(positions.map(withMarks)), ...paragraph(uncertainty)]),
    ),
    ...part(
      'پرسش‌های متداول',
      faq.flatMap((item) => [{ heading: item.question, level: 2 }, { paragraph: withMarks(item) }]),
    ),
    ...(seo ? part('سئو', list(seoLines(seo))) : []),
    ...part('محدودیت‌ها', list(limitations)),
    ...part('منابع', references.length ? [{ list: references, numbered: true }] : []),
  ]
}

const paragraph = (text: string | null): DocumentBlock[] => (text ? [{ paragraph: text }] : [])
const list = (items: readonly RichText[]): DocumentBlock[] => (items.length ? [{ list: items }] : [])
const part = (heading: string, blocks: DocumentBlock[]): DocumentBlock[] =>
  blocks.length ? [{ heading }, ...blocks] : []

const assessments = new Map([
  ['supported', 'شواهد ادعا را تأیید می‌کند'],
  ['contradicted', 'شواهد ادعا را رد می‌کند'],
  ['mixed', 'شواهد ضدونقیض است'],
])

function factCheckBlocks(check: NonNullable<Content['fact_check']>): DocumentBlock[] {
  const evidence = (heading: string, items: readonly string[]): DocumentBlock[] =>
    items.length ? [{ heading, level: 2 }, { list: items }] : []
  return [
    { heading: 'راستی‌آزمایی' },
    { paragraph: `ادعا: ${check.claim}` },
    { paragraph: [{ text: assessments.get(check.assessment) ?? 'شواهد کافی برای داوری نیست', bold: true }] },
    ...evidence('شواهد موافق', check.evidence_for.map(withMarks)),
    ...evidence('شواهد مخالف', check.evidence_against.map(withMarks)),
    ...evidence('ابهام‌ها', check.uncertainties),
  ]
}

const seoLines = (seo: NonNullable<Content['seo']>): RichText[] =>
  [
    ['عنوان سئو', seo.seo_title],
    ['توضیحات متا', seo.meta_description],
    ['نامک پیشنهادی', seo.suggested_slug],
    ['H1', seo.h1],
    ['پیشنهاد لینک داخلی', seo.internal_link_suggestions.join('، ')],
  ].flatMap(([label, value]) => (value ? [[{ text: `${label}: `, bold: true }, value]] : []))

/** The reference, with the address in it as a link. */
function linked({ url }: Source, reference: string): RichText {
  if (!url) return reference
  const [before, after] = reference.split(url) as [string, string]
  return [before, { text: url, link: url }, after].filter((piece) => piece !== '')
}

function markdownOf(title: string, blocks: readonly DocumentBlock[]): string {
  const lines = blocks.map((block) => {
    if ('heading' in block) return `${'#'.repeat((block.level ?? 1) + 1)} ${markdownText(block.heading)}`
    if ('paragraph' in block) return markdownText(block.paragraph)
    if (!('list' in block)) return ''
    return block.list.map((item, index) => `${block.numbered ? `${index + 1}.` : '-'} ${markdownText(item)}`).join('\n')
  })
  return [`# ${title}`, ...lines].join('\n\n')
}

const markdownText = (text: RichText): string =>
  spansOf(text)
    .map((span) => {
      const address = addressOf(span)
      if (address) return `[${span.text}](${address})`
      return span.bold ? span.text.replace(/^(.*\S)/s, '**$1**') : span.text
    })
    .join('')
