/*
 * Checks how the form becomes the input of a run: which links are read out of free text, and which
 * settings are sent or left out.
 */
import { expect, test } from 'vitest'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { ResearchWriterConfig } from '../records/research-writer-config.ts'
import { settingsInput, sourceLinks, startForm } from './start-form.ts'

const config = (slug: string, sections = {}) =>
  ResearchWriterConfig.fromTool(AiToolDefinition.fromJson({ slug, ...sections }))

// A comma separates only before `http:` or `https:`, so `x,y` stays whole. In the third case the
// spaces do the splitting and the commas left over are trimmed.
test.each([
  ['https://a.ir/x,y?b=1,2', ['https://a.ir/x,y?b=1,2']],
  ['https://a.ir،https://b.ir,http://c.ir', ['https://a.ir', 'https://b.ir', 'http://c.ir']],
  ['https://a.ir, b.ir\n\n  c.ir ،', ['https://a.ir', 'b.ir', 'c.ir']],
  [' , ', []],
])('the links in %j are %j', (text, links) => {
  expect(sourceLinks(text)).toEqual(links)
})

test('what shows without having been chosen is not sent', () => {
  const article = {
    max_keywords: 2,
    types: [{ key: 'blog' }, { key: 'seo_article' }],
    purposes: [{ key: 'inform' }],
    research: [{ key: 'light' }],
  }
  // The default `x` is no listed type, so the first one, `blog`, is expected.
  const writer = config('article_writer', {
    article,
    controls: [{ key: 'article_type', type: 'choice', default: 'x' }],
  })
  // Three keywords meet a maximum of two, so the last is dropped.
  const form = { ...startForm(writer), topic: ' قهوه ', secondaryKeywords: 'موکا، ترک,\nفرانسه' }
  const sent = { topic: 'قهوه', article_type: 'blog', research: 'light', secondary_keywords: ['موکا', 'ترک'] }
  expect(settingsInput(writer, form)).toEqual(sent)
  expect(settingsInput(writer, { ...form, faq: false, purpose: 'inform' })).toEqual({
    ...sent,
    include_faq: false,
    purpose: 'inform',
  })

  // `recent_only` is sent even when false.
  const researcher = config('research_writer', { research: { modes: [{ key: 'a' }, { key: 'b' }], default_mode: 'b' } })
  expect(settingsInput(researcher, startForm(researcher))).toEqual({ mode: 'b', recent_only: false })
})
