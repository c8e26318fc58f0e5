import { expect, test, vi } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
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

test('a text is translated, in other manners, back again and explained', async () => {
  const { run } = await openTool('natural_translator')
  const { run: made } = await run({
    text: 'نمی‌دانم. ۳ کتاب را بفرستید.',
    target_language: 'en',
    source_language: 'auto',
  })
  expect(made).toMatchObject({
    output: expect.stringContaining('۳ کتاب'),
    result: {
      kind: 'translation',
      source_language: 'fa',
      auto_detected: true,
      alternatives: [{ style: 'formal' }, { style: 'casual' }],
      quality_checks: { status: 'pass' },
      segments: [{ source: 'نمی‌دانم.' }, { source: '۳ کتاب را بفرستید.' }],
    },
    charged_credits: '1.0000',
  })
  const refine = async (refinement: string, more = {}) =>
    (await run({ refine_of: made.run_id, refinement, ...more })).run
  expect((await refine('formal')).result).toMatchObject({ mode: 'formal', alternatives: [{ style: 'casual' }] })
  expect(await refine('reverse')).toMatchObject({
    result: { kind: 'reverse', target_language: 'fa', notices: [{ code: 'reverse' }] },
  })
  const { result } = await refine('explain', { phrase: 'کتاب' })
  expect(result).toMatchObject({ kind: 'explanation', explanation: expect.stringContaining('۳ کتاب را بفرستید.') })
})

interface Draft {
  translation: string
  lacks: string[]
}

/** What a reader takes them for. */
const languages: Record<string, string> = {
  'salam, khobi?': 'Persian in Latin letters',
  'Hello there': 'English',
  'وصلت الحقيبة.': 'another one',
  'کیف رسید.': 'Persian',
}

/** A model that says each sentence in capitals, or something else for it. */
async function openWith(say: (text: string, lacks?: string[]) => string = (text) => text.toUpperCase()) {
  const asked: Json[] = []
  const write: LanguageModel['write'] = async ({ given, answer }) => {
    asked.push(given as Json)
    const { sentences, text } = given as { sentences: Record<string, string | Draft>; text: string }
    if (text) return answer.parse({ language: languages[text] })
    const said = Object.entries(sentences).map(([name, sentence]) => [
      name,
      typeof sentence === 'string' ? say(sentence) : say(sentence.translation, sentence.lacks),
    ])
    return answer.parse({ about: '', sentences: Object.fromEntries(said), unclear: [] })
  }
  const tool = await openTool('natural_translator', undefined, { model: { ...sampleModel, write } })
  const translate = async (text: string, more = {}) => (await tool.run({ text, alternatives: false, ...more })).run
  return { ...tool, translate, asked }
}

test('a long text is translated bit by bit, and keeps its lines and all its sentences', async () => {
  const { translate, asked } = await openWith()
  const text = Array.from({ length: 90 }, (_, at) => `${at}. Ask Dr. No for room ${at}.5! Is it free?`).join('\n\n')
  const { output, result } = await translate(text)
  expect(output).toBe(text.toUpperCase())
  expect(result.segments).toHaveLength(180)
  expect(asked.length).toBeGreaterThan(1)
  expect(asked[1]!['stands right before them']).toContain('Is it free?')
})

test('a precise translation is read once more; one that changes nothing is free, one with a gap is none', async () => {
  const { translate, asked } = await openWith()
  const precise = await translate('Hello.', { quality: 'high' })
  expect(precise).toMatchObject({ output: 'HELLO.', charged_credits: '2.0000' })
  expect(asked[1]).toMatchObject({ sentences: { sentence_1: { text: 'Hello.', translation: 'HELLO.' } } })
  const again = await openWith()
  expect(await again.translate('OK 24')).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const silent = await openWith(() => ' ')
  expect(await silent.translate('Hello.')).toMatchObject({ status: 'failed', charged_credits: null })
  log.mockRestore()
})

test('other wordings are answers of their own; whoever has a slow model gets the translation without them', async () => {
  let [passed, takes] = [0, 0]
  const now = Date.now
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => now() + passed)
  const { translate, asked } = await openWith((text) => {
    passed += takes
    return `${text}!`
  })
  const told = async (text: string) => {
    const { output, result } = await translate(text, { alternatives: true })
    return [output, result.alternatives.map(({ style }: Json) => style)]
  }
  expect(await told('Hello.')).toEqual(['Hello.!', ['formal', 'casual']])
  expect(asked).toHaveLength(3)
  takes = 20_000
  expect(await told('Good day.')).toEqual(['Good day.!', []])
  expect(asked).toHaveLength(4)
  clock.mockRestore()
})

test('numbers that a translation lacks are named', async () => {
  const { translate } = await openWith((text) => text.replace('4581', '4518').replace('1,200', '1.2 thousand'))
  const { result } = await translate('Order 4581 costs 1,200 dollars.')
  expect(result.quality_checks).toMatchObject({ status: 'warning', issues: [{ code: 'numbers', detail: ['4581'] }] })
})

test('only sentences that lack something are asked for again; no other wording is offered that still does', async () => {
  const { translate, asked } = await openWith((text, lacks = []) => {
    if (lacks.length > 0) return `${text} ${lacks.join(' ')}`
    return text.replace('{user_name}', 'you').replace(/ 24 hours$/, '')
  })
  const { output, result } = await translate('Hi.\nLog in as {user_name} within 24 hours', { alternatives: true })
  expect(output).toBe('Hi.\nLog in as you within {user_name} 24')
  expect(asked[1]!.sentences).toEqual({ sentence_2: expect.objectContaining({ lacks: ['{user_name}', '24'] }) })
  expect([result.quality_checks.status, result.alternatives]).toEqual(['pass', []])
})

test.each([
  ['salam, khobi?', 'en', 'fa', 'en'],
  ['Hello there', 'en', 'en', 'fa'],
  ['وصلت الحقيبة.', 'fa', null, 'fa'],
  ['کیف رسید.', 'fa', 'fa', 'en'],
])('%s, wanted in "%s", is translated from "%s" into "%s"', async (text, target_language, from, into) => {
  const { translate } = await openWith((said) => `${said}!`)
  const { result } = await translate(text, { target_language })
  expect(result).toMatchObject({ source_language: from, target_language: into })
})

test('tags stay, and a gap that a translation leaves for its reader is named to be taken out', async () => {
  const { translate, asked } = await openWith((text, lacks) => (lacks ? 'با مهر' : `${text.replace('<b>', '')}!`))
  await translate('Wait %s, <b>2</b> left.\nYours truly')
  expect(asked[1]!.sentences).toEqual({ sentence_1: expect.objectContaining({ lacks: ['<b>'] }) })
  const { translate: sign, asked: told } = await openWith((text) => (text === 'Yours' ? 'با مهر، [نام شما]' : 'با مهر'))
  expect((await sign('Yours')).output).toBe('با مهر')
  expect(told[1]!.sentences).toMatchObject({ sentence_1: { adds: ['[نام شما]'] } })
})

test('a term holds from the next translation on, a brand’s only in its name, a disabled one never', async () => {
  const { call, run } = await openTool('natural_translator')
  const termsIn = async (more = {}) => {
    const { output, result } = (await run({ text: 'پشتیبانی آماده است.', ...more })).run
    expect(output.includes('Care Team')).toBe(result.glossary_terms_used.length > 0)
    return result.glossary_terms_used
  }
  expect(await termsIn()).toEqual([])
  const { data } = await call('POST', '/ai/glossary', { ...term, brand_profile_id: 'brand0000002' })
  expect(await termsIn()).toEqual([])
  expect(await termsIn({ brand_profile_id: 'brand0000002' })).toEqual(['پشتیبانی'])
  await call('PATCH', `/ai/glossary/${data.term.id}`, { ...term, enabled: false })
  expect(await termsIn({ brand_profile_id: 'brand0000002' })).toEqual([])
  await call('POST', '/ai/glossary', term)
  expect(await call('POST', '/ai/glossary', term)).toMatchObject({ status: 422 })
  expect(await termsIn()).toEqual(['پشتیبانی'])
  expect(await termsIn({ use_glossary: false })).toEqual([])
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
  const [first, second] = made.result.segments
  expect(await text('format=txt')).toBe(`${made.output}\n`)
  expect(await text('format=txt&bilingual=1')).toBe(`سلام.\n\n${first.target}\n\nخیلی ممنون.\n\n${second.target}\n`)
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
  expect(file).toMatchObject({ input: '', output: expect.stringMatching(/سلام\..*\n.*خداحافظ\./) })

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
