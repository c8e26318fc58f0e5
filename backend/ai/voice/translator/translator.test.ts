import { expect, test } from 'vitest'
import { openTool } from '#backend/ai/open-tool.ts'
import { wordPages } from '#backend/documents/word/word-pages.ts'

const term = {
  source_term: 'پشتیبانی',
  target_term: 'Care Team',
  source_language: 'fa',
  target_language: 'en',
  do_not_translate: false,
  case_sensitive: false,
  enabled: true,
  notes: null,
}

test('a text is translated, back again and in other tones, and says how sure it is', async () => {
  const { run } = await openTool('natural_translator')
  const { run: made } = await run({
    text: 'نمی‌دانم. کنگر ۳ را بفرستید.',
    target_language: 'en',
    source_language: 'auto',
  })
  expect(made).toMatchObject({
    input: 'نمی‌دانم. کنگر ۳ را بفرستید.',
    output: 'I do not know. Send کنگر 3.',
    result: {
      kind: 'translation',
      source_language: 'fa',
      auto_detected: true,
      alternatives: [{ style: 'casual', text: "I don't know. Send کنگر 3." }],
      quality_checks: { status: 'warning', issues: [{ code: 'unknown_words', detail: ['کنگر'] }] },
      notices: [{ code: 'word_by_word' }],
      segments: [{ source: 'نمی‌دانم.', target: 'I do not know.' }, {}],
    },
  })
  const refine = async (refinement: string, more = {}) =>
    (await run({ refine_of: made.run_id, refinement, ...more })).run
  expect(await refine('reverse')).toMatchObject({
    output: 'نمی‌دانم. کنگر ۳ را بفرستید.',
    result: { kind: 'reverse', target_language: 'fa', notices: [{ code: 'reverse' }] },
  })
  expect((await refine('casual')).output).toBe("I don't know. Send کنگر 3.")
  const { result } = await refine('explain', { phrase: 'Send' })
  expect(result).toMatchObject({ kind: 'explanation', phrase: 'Send', explanation: expect.stringContaining('بفرستید') })
})

test('what is not understood costs nothing: all of a text, or the sentences that stay in it', async () => {
  const { run } = await openTool('natural_translator')
  const odd = 'کلافم از دستش بلورید.'
  const { run: refused } = await run({ text: odd })
  expect(refused).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  expect(refused.output).toContain('اعتباری کسر نشد')
  expect(refused.output).toContain('«بلورید»')

  const ready = 'سفارش شما آماده است. '
  const { run: hardly } = await run({ text: `${ready}${`${odd} `.repeat(9)}` })
  expect(hardly).toMatchObject({ result: { action: 'failed' }, charged_credits: null })

  const { run: half } = await run({ text: `${ready}${odd}` })
  expect(half).toMatchObject({ output: `Your order is ready. ${odd}`, charged_credits: null })

  const { run: partly } = await run({ text: `${ready.repeat(15)}${`${odd} `.repeat(4)}` })
  expect(partly.output).toContain(`Your order is ready. ${odd}`)
  expect(partly.charged_credits).toBe('1.0000')
  expect(partly.result.quality_checks.issues).toMatchObject([{ code: 'not_translated', severity: 'critical' }])
})

test('a term holds from the next translation on, a brand’s only in its name, a disabled one never', async () => {
  const { call, run } = await openTool('natural_translator')
  const translated = async (more = {}) => (await run({ text: 'پشتیبانی آماده است.', ...more })).run
  expect((await translated()).output).toBe('The support is ready.')
  const { data } = await call('POST', '/ai/glossary', { ...term, brand_profile_id: 'brand0000002' })
  expect((await translated()).output).toBe('The support is ready.')
  expect(await translated({ brand_profile_id: 'brand0000002' })).toMatchObject({
    output: 'Care Team is ready.',
    result: { glossary_terms_used: ['پشتیبانی'] },
  })
  await call('PATCH', `/ai/glossary/${data.term.id}`, { ...term, enabled: false })
  expect((await translated({ brand_profile_id: 'brand0000002' })).output).toBe('The support is ready.')
  await call('POST', '/ai/glossary', term)
  expect(await call('POST', '/ai/glossary', term)).toMatchObject({ status: 422 })
  expect((await translated({ use_glossary: false })).output).toBe('The support is ready.')
})

test('translations are found again until they are deleted, and leave as files, in both languages if wanted', async () => {
  const { call, run, download } = await openTool('natural_translator')
  const { run: made } = await run({ text: 'سلام. خیلی ممنون.' })
  const history = async () => (await call('GET', '/ai/translations')).data.translations
  expect((await history())[0]).toMatchObject({
    run_id: made.run_id,
    source_language: 'fa',
    input_preview: 'سلام. خیلی ممنون.',
  })
  const path = `/ai/translations/${made.run_id}/export`
  const text = async (query: string) => new TextDecoder().decode((await download(`${path}?${query}`)).file)
  expect(await text('format=txt')).toBe('Hello. Thank you very much.\n')
  expect(await text('format=txt&bilingual=1')).toBe('سلام.\n\nHello.\n\nخیلی ممنون.\n\nThank you very much.\n')
  expect((await download(`${path}?format=docx&bilingual=1`)).type).toContain('wordprocessingml')
  const word = await download(`${path}?format=docx`)
  expect(wordPages(word.file)![0]).toMatch(/^# Translation\n/)
  await call('DELETE', `/ai/tools/runs/${made.run_id}`)
  expect((await history()).map(({ run_id }: { run_id: string }) => run_id)).not.toContain(made.run_id)
  expect((await download(`${path}?format=txt`)).status).toBe(404)
})

test('files are read, recordings keep their times, and guests have less of everything', async () => {
  const { backend, call, run } = await openTool('natural_translator')
  const form = new FormData()
  form.set('idempotency_key', 'a key for a document')
  form.set('file', new File(['سلام.\nخداحافظ.'], 'متن.txt'))
  const { data } = await call('POST', '/ai/documents', form)
  backend.clock.advance(10)
  const { run: file } = await run({ input_type: 'file', document_id: data.document.id })
  expect(file).toMatchObject({ input: '', output: 'Hello.\nGoodbye.' })

  const guest = await openTool('natural_translator', null)
  expect(await guest.run({ text: 'ا'.repeat(601) })).toMatchObject({ status: 422 })
  expect(await guest.call('GET', '/ai/glossary')).toMatchObject({ status: 401 })
  const { tool } = (await guest.call('GET', '/ai/tools/natural_translator')).data
  expect(tool.translator.features).toMatchObject({ glossary: false, documents: false })

  const sound = new FormData()
  sound.set('idempotency_key', 'a key for a recording')
  sound.set('source_type', 'recording')
  sound.set('file', new File(['sound'], 'voice.m4a'))
  const { audio } = (await call('POST', '/ai/audio', sound)).data
  const start = { idempotency_key: 'a key for a transcript', audio_id: audio.id }
  const { run: heard } = (await call('POST', '/ai/tools/speech_to_text/runs', start)).data
  backend.clock.advance(30)
  const { run: translated } = await run({ source_run: heard.run_id })
  const [first, second] = translated.result.segments
  expect(first.start_ms).toBe(0)
  expect(second.start_ms).toBe(first.end_ms)
})
