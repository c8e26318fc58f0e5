import { expect, test } from 'vitest'
import { documentText } from '#backend/ai/hub/document-text.ts'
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

test('a section is written anew until it can’t be said more simply; that costs nothing', async () => {
  const { call, run } = await openTool('research_writer')
  const { data } = await call('GET', '/ai/writing?tool=research_writer')
  const { id, content } = data.documents.find(({ status }: Json) => status === 'completed')
  const [section] = content.sections
  const rewrite = async () => (await run({ action: 'section', written_document_id: id, section_id: section.id })).run
  const [{ id: paragraphId, text }] = section.paragraphs
  const paragraphs = [{ id: paragraphId, text: `در واقع ${text}` }]
  const change = { op: 'update_section', section_id: section.id, section: { heading: 'تازه', level: 2, paragraphs } }
  await call('PATCH', `/ai/writing/${id}`, { base_version: 1, ...change })
  const { result } = await rewrite()
  expect(result.document.content.sections[0].paragraphs[0].text).toBe(text)
  await expect.poll(rewrite).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  expect((await call('GET', `/ai/writing/${id}`)).data.document.status).toBe('completed')
})

test('what is still being written can’t be edited; it is there after a minute', async () => {
  const { backend, call, token, path, edit } = await openSample('writing')
  expect((await edit({ op: 'set_title', base_version: 0, title: 'نام' })).meta.tool_code).toBe('busy')
  backend.clock.advance(60)
  const { document } = (await call('GET', path, { token })).data
  expect(document).toMatchObject({ status: 'completed', version: 1, can_export: true })
  expect(document.word_count).toBeGreaterThan(1700)
})

const notes =
  'هرس انار را در اسفند انجام می‌دهند. ارتفاع درخت را حدود ۲٫۵ متر نگه می‌دارند. در سال اول هرس سنگین توصیه نمی‌شود.'
const noSource = 'هنوز منبعی برای آن خوانده نشده'

test.each([
  ['research_writer', { topic: 'دورکاری چه اثری بر بهره‌وری دارد؟' }, '30.0000', 'پژوهش‌های میدانی'],
  ['research_writer', { topic: 'سلام یه تحقیق درباره هرس انار میخوام' }, '3.0000', noSource],
  ['research_writer', { topic: 'کار در خانهٔ سالمندان' }, '3.0000', noSource],
  ['research_writer', { topic: 'Does tea help against a cold?' }, '3.0000', 'no source has been read'],
  ['research_writer', { topic: 'ارتفاع درخت چقدر باشد؟', text: notes }, '3.0000', '۲٫۵ متر'],
  ['research_writer', { topic: 'قیمت طلا چقدر است؟', text: notes }, null, 'پیدا نشد'],
  ['research_writer', { source_urls: ['https://example.com/a'] }, null, 'لینک‌ها را نمی‌توانیم باز کنیم'],
  ['article_writer', { topic: 'چرا سریال‌ها بی‌محتوا شده‌اند؟' }, '3.0000', noSource],
  ['article_writer', { topic: 'هرس انار', text: notes }, '3.0000', 'در سال اول هرس سنگین توصیه نمی‌شود.'],
])('the %s claims to have read only what it has: %o', async (tool, request, credits, words) => {
  const { run: start } = await openTool(tool)
  const { run } = await start({ action: tool === 'research_writer' ? 'research' : 'quick', ...request })
  expect([run.charged_credits, run.output]).toEqual([credits, expect.stringContaining(words)])
  expect(run.result.document?.quality.verification.citations_verified ?? 0).toBe(0)
})

test('spoken notes become an article in written Persian; what its title names stays', async () => {
  const { run: start } = await openTool('article_writer')
  const text = 'کیسه رو تو جای تاریک بذارید. دما ۱۸ تا ۲۲ باشه. نور قارچ رو خراب میکنه.'
  const { result } = (await start({ action: 'quick', topic: 'آداب قارچ کاشتن', text })).run
  expect(result.document.title).toBe('آداب قارچ کاشتن')
  expect(result.document.content.sections[0].paragraphs[0].text).toBe(
    'کیسه را در جای تاریک بگذارید. دما ۱۸ تا ۲۲ باشد. نور قارچ را خراب می‌کند.',
  )
})

test('an article that was only planned is written from the points that its user adds', async () => {
  const { run } = await openTool('article_writer')
  const planned = (await run({ action: 'outline', topic: 'خرید چادر مسافرتی' })).run.result.document
  const write = async (sections: Json[]) => {
    const outline = { title: planned.outline.title, sections }
    return (await run({ action: 'generate', written_document_id: planned.id, outline })).run
  }
  const { sections } = planned.outline
  expect(await write(sections)).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  const [first, ...others] = sections
  const { result } = await write([{ ...first, points: [...first.points, 'باتری از وزن مهم‌تر است'] }, ...others])
  const written = result.document.content.sections.map(({ paragraphs }: { paragraphs: Json[] }) =>
    paragraphs.map(({ text }) => text),
  )
  expect(written).toEqual([['باتری از وزن مهم‌تر است.'], ...others.map(() => [])])
})

test('the outline of own notes holds their sentences; what is changed or taken out there is not written', async () => {
  const { run } = await openTool('article_writer')
  const planned = (await run({ action: 'outline', topic: 'هرس انار', text: notes })).run.result.document
  const [section] = planned.outline.sections
  expect(section.points[0]).toBe('هرس انار را در اسفند انجام می‌دهند.')
  const points = ['هرس انار را در بهمن انجام می‌دهند.', section.points[1]]
  const outline = { title: planned.outline.title, sections: [{ ...section, points }] }
  const { result } = (await run({ action: 'generate', written_document_id: planned.id, outline })).run
  const written = result.document.content.sections[0].paragraphs.map(({ text }: Json) => text).join(' ')
  expect(written).toBe(points.join(' '))
})

test('what is generally known says that it has no source', async () => {
  const { run: start } = await openTool('article_writer')
  const { run } = await start({ action: 'quick', topic: 'چطور استرس امتحان رو کم کنیم' })
  expect(run.result.document.title).toBe('چطور استرس امتحان را کم کنیم')
  expect(run.output).toMatch(/هنوز منبعی برای آن خوانده نشده.*۴ ثانیه دم/s)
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
