import { expect, test } from 'vitest'
import { documentText } from '#backend/ai/hub/document-text.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'
import { textFor } from './texts/text-for.ts'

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

test.each([
  ['research_writer', 'قهوه چه اثری بر خواب دارد؟', 'قهوه چه اثری بر خواب دارد؟', 'قهوه در یک نگاه'],
  ['article_writer', 'نگهداری از گیاهان آپارتمانی در زمستان', /^نگهداری/, 'نگهداری از گیاهان آپارتمانی در یک نگاه'],
  ['research_writer', 'چرا آسمان آبی است؟', 'چرا آسمان آبی است؟', 'این موضوع در یک نگاه'],
  ['research_writer', 'دورکاری در ایران', /^دورکاری چه/, expect.any(String)],
] as const)('the %s writes about what it was asked: %s', (tool, topic, title, heading) => {
  const text = textFor(tool, topic)
  expect([text.title, text.sections[0]!.heading]).toEqual([expect.stringMatching(title), heading])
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
