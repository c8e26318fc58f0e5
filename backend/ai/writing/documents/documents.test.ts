import { expect, test } from 'vitest'
import { documentText } from '#backend/ai/hub/document-text.ts'
import { type LanguageModel, sampleModel, type Task } from '#backend/ai/model/language-model.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'

async function openSample(status: string) {
  const client = openTestClient()
  const { access_token: token } = await client.signIn(sampleMobile)
  const { data } = await client.call('GET', '/ai/writing?tool=research_writer', { token })
  const listed = data.documents.find((document: Json) => document.status === status)
  const path = `/ai/writing/${listed.id}`
  const edit = (body: Json) => client.call('PATCH', path, { token, body })
  return { ...client, token, path, listed, edit }
}

test('edited text turns its marks into citations; unknown sources and old versions are refused', async () => {
  const { listed, edit } = await openSample('completed')
  const [section] = listed.content.sections
  const update = (text: string, base_version: number) => {
    const paragraphs = [{ id: section.paragraphs[0].id, text }]
    const edited = { heading: 'تازه', level: 3, paragraphs }
    return edit({ op: 'update_section', base_version, section_id: section.id, section: edited })
  }
  const { data } = await update('دو منبع دارد. [2] [۵]', 1)
  const { content, sources, version } = data.document
  expect(content.sections[0]).toMatchObject({ level: 3, paragraphs: [{ text: 'دو منبع دارد.', cites: [2, 5] }] })
  expect([version, sources[1].cited_in]).toEqual([2, expect.arrayContaining(['تازه'])])
  expect((await update('یکی نیست. [99]', 2)).status).toBe(422)
  expect((await update('دیر رسید', 1)).meta.tool_code).toBe('conflict')
  expect((await edit({ op: 'restore', base_version: 2, version: 1 })).data.document).toMatchObject({
    version: 3,
    content: { sections: listed.content.sections },
  })
})

test('a section that is written anew keeps its sources; one that comes back as it was costs nothing', async () => {
  const anew = { paragraphs: ['تازه [۲]'] }
  const heard: string[] = []
  const write = (async ({ firstTry }: Task<unknown>) => {
    heard.push(...(firstTry?.faults ?? []))
    return anew
  }) as unknown as LanguageModel['write']
  const { call, run } = await openTool('research_writer', sampleMobile, { model: { ...sampleModel, write } })
  const { data } = await call('GET', '/ai/writing?tool=research_writer')
  const { id, content } = data.documents.find(({ status }: Json) => status === 'completed')
  const [section, other] = content.sections
  const rewrite = async () => (await run({ action: 'section', written_document_id: id, section_id: section.id })).run
  const { document } = (await rewrite()).result
  expect(document.content.sections[0]).toMatchObject({ id: section.id, paragraphs: [{ text: 'تازه', cites: [2] }] })
  expect(document.content.sections[1]).toEqual(other)
  anew.paragraphs = ['تازه [2]']
  expect(await rewrite()).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  expect((await call('GET', `/ai/writing/${id}`)).data.document.status).toBe('completed')
  anew.paragraphs = ['بی‌منبع']
  await rewrite()
  expect(heard.at(-1)).toContain('mark [2] is missing')
})

test('what is still being written can’t be edited; it is there after a minute', async () => {
  const { backend, call, token, path, edit } = await openSample('writing')
  expect((await edit({ op: 'set_title', base_version: 0, title: 'نام' })).meta.tool_code).toBe('busy')
  backend.clock.advance(60)
  const { document } = (await call('GET', path, { token })).data
  expect(document).toMatchObject({ status: 'completed', version: 1, can_export: true })
  expect(document.word_count).toBeGreaterThan(1700)
})

test('an article has all sections of the outline that its user has changed', async () => {
  const { run } = await openTool('article_writer')
  const planned = (await run({ action: 'outline', topic: 'خرید چادر مسافرتی' })).run.result.document
  const [first, ...others] = planned.outline.sections
  const outline = {
    title: 'چادر',
    sections: [...others, { ...first, heading: 'وزن', points: ['چادر سبک بهتر است.'] }],
  }
  const { run: written } = await run({ action: 'generate', written_document_id: planned.id, outline })
  expect(written.charged_credits).toBe('18.0000')
  const { content, title } = written.result.document
  expect([title, content.sections.length]).toEqual(['چادر', outline.sections.length])
  expect(content.sections.at(-1)).toMatchObject({ heading: 'وزن', paragraphs: [{ text: 'چادر سبک بهتر است.' }] })
})

test('an article in English reads from left to right', async () => {
  const sections = [{ heading: 'What a tent weighs', points: ['[…]'] }]
  const write = (async () => ({ problem: null, title: 'Tents', sections })) as unknown as LanguageModel['write']
  const { run } = await openTool('article_writer', sampleMobile, { model: { ...sampleModel, write } })
  const { run: ended } = await run({ action: 'outline', topic: 'how to buy a tent' })
  expect(ended.result.document.language).toBe('en')
})

test('an article that is planned first has all that its form asks for, and no more', async () => {
  const { run } = await openTool('article_writer')
  const write = async (wishes: Json) => {
    const { document } = (await run({ action: 'outline', topic: 'خرید چادر', ...wishes })).run.result
    const request = { action: 'generate', written_document_id: document.id, outline: document.outline }
    return (await run(request)).run.result.document.content
  }
  expect(await write({ article_type: 'blog' })).toMatchObject({ faq: [], seo: null })
  const links = { source_urls: ['https://example.com/a'] }
  const content = await write({ article_type: 'seo_article', include_faq: false, ...links })
  expect(content).toMatchObject({ faq: [], seo: { h1: 'خرید چادر' }, limitations: [expect.stringContaining('.com/a')] })
  expect((await write({ purpose: 'seo' })).faq).not.toEqual([])
})

test('a report names the texts that it rests on, and the links that nobody has read', async () => {
  const { run } = await openTool('research_writer')
  const request = { topic: 'هرس انار', text: 'هرس انار را در اسفند انجام می‌دهند.' }
  const { run: ended } = await run({ action: 'research', ...request, source_urls: ['https://example.com/a'] })
  const { content, sources } = ended.result.document
  expect(sources).toMatchObject([{ number: 1, title: 'متن شما', cited: true }])
  expect(content.limitations[0]).toContain('https://example.com/a')
})

test('a report names no source that isn’t there and no disagreement of nobody; what it makes up is said back', async () => {
  const heard: string[] = []
  const said = {
    problem: null,
    title: 'هرس',
    subtitle: '',
    summary: 'در اسفند [1]',
    findings: ['اسفند [2]'],
    sections: [{ heading: 'زمان', paragraphs: ['۸۵ درصد در اسفند [3]'] }],
    contradictions: [{ topic: 'ندارد', positions: [], uncertainty: 'ندارد' }],
    limitations: [],
  }
  const write = (async ({ firstTry }: Task<unknown>) => {
    heard.push(...(firstTry?.faults ?? []))
    return said
  }) as unknown as LanguageModel['write']
  const { run } = await openTool('research_writer', sampleMobile, { model: { ...sampleModel, write } })
  const { run: ended } = await run({ action: 'research', topic: 'هرس', text: 'هرس انار در اسفند است.' })
  const { content } = ended.result.document
  expect(content).toMatchObject({ summary: 'در اسفند', key_findings: [{ cites: [1] }], contradictions: [] })
  expect(content.sections[0].paragraphs[0].cites).toEqual([1])
  expect(heard).toEqual([expect.stringContaining('۸۵ stands in none of their texts')])
})

test('a plan with hardly a point in a section is asked for once more', async () => {
  const write = (async ({ firstTry }: Task<unknown>) => {
    const points = firstTry ? ['وزن', 'جا'] : ['وزن']
    return { problem: null, title: 'چادر', sections: [{ heading: 'اندازه', points }] }
  }) as unknown as LanguageModel['write']
  const { run } = await openTool('article_writer', sampleMobile, { model: { ...sampleModel, write } })
  const { run: ended } = await run({ action: 'outline', topic: 'خرید چادر' })
  expect(ended.result.document.outline.sections).toMatchObject([{ points: ['وزن', 'جا'] }])
})

test('the switch for recent sources reaches the model', async () => {
  const asked: string[] = []
  const write: LanguageModel['write'] = async ({ given, sample }) => {
    asked.push(JSON.stringify(given))
    return sample()
  }
  const { run } = await openTool('research_writer', sampleMobile, { model: { ...sampleModel, write } })
  for (const recent_only of [false, true]) await run({ action: 'research', topic: 'قیمت آهن', recent_only })
  expect([asked[0], asked.at(-1)].map((given) => given!.includes('only recent'))).toEqual([false, true])
})

test('where nothing says what to write about, the run asks, costs nothing and leaves no document', async () => {
  const write = (async () => ({ problem: 'دربارهٔ چه؟' })) as unknown as LanguageModel['write']
  const { call, run } = await openTool('article_writer', '09351112233', { model: { ...sampleModel, write } })
  await call('POST', '/ai/welcome-bonus/claim')
  const { run: ended } = await run({ action: 'quick', topic: 'یه مقاله بنویس' })
  expect(ended).toMatchObject({ output: expect.stringContaining('دربارهٔ چه؟'), charged_credits: null })
  expect((await call('GET', '/ai/writing?tool=article_writer')).data.documents).toEqual([])
})

test('the file holds all that the page shows, its sources as links', async () => {
  const { backend, token, path, listed } = await openSample('completed')
  const response = (format: string) =>
    backend.fetch(
      new Request(`http://localhost/api/v1${path}/export?format=${format}`, {
        headers: { ...correctHeaders(), Authorization: `Bearer ${token}` },
      }),
    )
  const { content, as_of, sources } = listed
  const markdown = await (await response('markdown')).text()
  const [page] = (await documentText({
    name: 'a.docx',
    type: '',
    content: new Uint8Array(await (await response('docx')).arrayBuffer()),
  }))!
  const said = [content.subtitle, as_of, content.fact_check.claim, content.contradictions[0].topic]
  for (const words of said) {
    expect(markdown).toContain(words)
    expect(page).toContain(words)
  }
  const { url } = sources.find((source: Json) => source.url)
  expect(markdown).toContain(`[${url}](${url})`)
})
