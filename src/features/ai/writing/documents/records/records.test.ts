import { expect, test } from 'vitest'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readArticleContent } from './article-content.ts'
import { documentPlainText, paragraphsFromText, sectionEditText } from './document-text.ts'
import { limitFor, ResearchWriterConfig } from './research-writer-config.ts'
import { citedReferences, isReady, WrittenDocument } from './written-document.ts'

test('a document is read from whatever the server leaves out or mixes up', () => {
  const read = WrittenDocument.fromJson({
    version: 2,
    outline: [],
    sources: [{ number: 3, url: ' ' }, { number: 1, cited: true, reference: 'A' }, 'x', { number: 2, cited: true }],
    content: {
      seo: 'x',
      sections: [{ level: 4, paragraphs: [{ text: 'a', cites: [2, '3', 'x', 4.7] }] }, { level: 3 }],
    },
  })
  expect(read).toMatchObject({
    status: 'draft',
    language: 'fa',
    outline: null,
    content: { seo: null, factCheck: null },
  })
  expect(read.sources.map(({ number, url }) => [number, url])).toEqual([
    [1, null],
    [2, null],
    [3, null],
  ])
  expect(read.content.sections).toMatchObject([{ level: 2, paragraphs: [{ cites: [2, 3, 4] }] }, { level: 3 }])
  expect(citedReferences(read)).toEqual(['A'])
  expect([isReady(read), isReady({ ...read, version: 0 })]).toEqual([true, false])
})

test('a definition without the sections of the writers still gives a tool that works', () => {
  const config = (rest = {}) =>
    ResearchWriterConfig.fromTool(AiToolDefinition.fromJson({ slug: 'research_writer', ...rest }))
  expect(config()).toMatchObject({ maxFiles: 0, maxLinks: 0, maxSections: 24, isResearchEnabled: true })
  expect(config().stages).toHaveLength(7)
  const full = config({
    files: {},
    research: { enabled: false, stages: [1, 'b'] },
    writing: { limits: { title: 120, heading: '90' } },
  })
  expect(full).toMatchObject({ maxFiles: 5, isResearchEnabled: false, stages: ['1', 'b'] })
  expect([limitFor(full, 'title'), limitFor(full, 'heading')]).toEqual([120, 160])
})

const content = readArticleContent({
  title: 'عنوان',
  key_findings: [{ text: 'یافته', cites: [1, 3] }],
  sections: [
    {
      heading: 'بخش',
      paragraphs: [
        { id: 'p1', text: 'اول', cites: [2] },
        { id: 'p2', text: 'دوم' },
      ],
    },
  ],
  faq: [{ q: 'چرا؟', a: 'چون', cites: [1] }],
})

test('a section is edited as one text, whose paragraphs keep the ids of their places', () => {
  const [section] = content.sections
  expect(sectionEditText(section!)).toBe('اول [2]\n\nدوم')
  expect(paragraphsFromText(section!, ' اول [2] \n \n\n\nتازه\nدو خط\n\n   \n\nسوم')).toEqual([
    { id: 'p1', text: 'اول [2]' },
    { id: 'p2', text: 'تازه\nدو خط' },
    { text: 'سوم' },
  ])
})

test('a copied document has its citations and, where there are any, its references', () => {
  const text = 'عنوان\n\n• یافته [1] [3]\n\nبخش\n\nاول [2]\n\nدوم\n\nچرا؟\nچون [1]'
  expect(documentPlainText(content, [], null)).toBe(text)
  expect(documentPlainText(content, ['A', 'B'], 'تا دی')).toBe(`${text}\n\nمنابع:\n\nA\n\nB\n\nتا دی`)
})
