/*
 * Drives the tool from outside, through runs and routes, and decodes one of the files to check its
 * sound. Each test opens a tool of its own; passing `null` starts it as a guest. Within a test the
 * order matters, since later steps refine, delete or correct what earlier ones made.
 */
import { expect, test } from 'vitest'
import { openTool } from '#backend/ai/open-tool.ts'
import { readMp3 } from '#backend/sound/mp3-file.ts'
import { lengthMs, peakOf } from '#backend/sound/sound.ts'

const text = 'سفارش شما آماده است. پیک تا ساعت ۱۸:۳۰ می‌رسد.'

test('a text becomes a file that can be heard, costs no more than was said, and is kept until it is deleted', async () => {
  const { call, run, download } = await openTool('text_to_speech')
  const { data } = await call('POST', '/ai/tts/estimate', { text, speed: 1, action: 'generate' })
  const { run: made } = await run({
    text,
    action: 'generate',
    voice_profile_id: 'voicekamran',
    style: 'news',
    speed: 1,
  })
  // The charge is held against the maximum announced before the run. With precision 0,
  // `toBeCloseTo` accepts a difference below 0.5, so the real length may be about 0.4 to 1.4 times
  // the expected one.
  const { audio } = made.result
  expect(made).toMatchObject({ input: text, result: { preview: false, voice: { name: 'کامران' }, format: 'mp3' } })
  expect(Number(made.charged_credits)).toBeLessThanOrEqual(Number(data.estimate.maximum_credits))
  expect(audio.duration_ms / data.estimate.expected_duration_ms).toBeCloseTo(0.9, 0)

  const { type, file } = await download(`${audio.urls.api}?download=1`)
  const sound = await readMp3(file)
  // The peak shows that the file isn't silence. The decoded length may differ from the recorded
  // one by less than 200 ms, as an exact match isn't required of an MP3.
  expect([type, peakOf(sound) > 0.5, Math.abs(lengthMs(sound) - audio.duration_ms) < 200]).toEqual([
    'audio/mpeg',
    true,
    true,
  ])

  const history = async () => (await call('GET', '/ai/speech')).data.audio.map(({ id }: { id: string }) => id)
  expect((await history())[0]).toBe(audio.id)
  await call('DELETE', `/ai/audio/${audio.id}`)
  expect(await history()).not.toContain(audio.id)
  expect((await download(audio.urls.api)).status).toBe(404)
  // The run outlives its file: its result reads the audio's state anew, so it must now say
  // `expired` and offer no address.
  const { data: again } = await call('GET', `/ai/tools/runs/${made.run_id}`)
  expect(again.run.result.audio).toMatchObject({ status: 'expired', urls: null })
})

test('a guest hears the first seconds; signed in they belong to the customer, who has all of it read, slower', async () => {
  const { call, run, signIn, download } = await openTool('text_to_speech', null)
  // Long enough to be cut: by `expectedMs` a sentence has 30 letters and one pause, 2,850 + 500
  // ms, so six take 20,100 ms, above the preview's 15,000.
  const long = 'این جمله برای شنیدن صدا نوشته شده است. '.repeat(6)
  const { run: preview } = await run({ text: long, action: 'preview', format: 'wav', speed: 1 })
  expect(preview.result.audio).toMatchObject({ preview: true, duration_ms: 15_000 })
  expect((await download(preview.result.audio.urls.api)).status).toBe(200)
  expect(preview.charged_credits).toBeNull()

  // No text is sent again; it comes from the request remembered for the preview.
  const { run: full } = await run({ refine_of: preview.run_id, refinement: 'full' })
  expect(full.result.audio.duration_ms).toBeGreaterThan(17_000)
  // One step down from speed 1 is 0.85, and the same text must take longer.
  const { run: slower } = await run({ refine_of: full.run_id, refinement: 'slower' })
  expect(slower.result.speed).toBe(0.85)
  expect(slower.result.audio.duration_ms).toBeGreaterThan(full.result.audio.duration_ms)

  // One letter above a guest's limit of 500.
  expect(await run({ text: 'ا'.repeat(501), action: 'generate', speed: 1 })).toMatchObject({ status: 422 })
  expect((await call('GET', '/ai/speech')).status).toBe(401)
  await signIn('09351112233')
  // The address handed to the guest must still open after signing in, which shows that the file
  // moved to the customer.
  expect((await download(preview.result.audio.urls.api)).status).toBe(200)
})

test('corrections are heard and learned; what they replace is shown beforehand', async () => {
  const { call, run } = await openTool('text_to_speech')
  // Holds one thing a rule can read, the number, and one that nothing resolves yet, the Latin
  // word.
  const sentence = 'کرم را با Arman بخرید، ۲۵۰٬۰۰۰ تومان.'
  const analysis = async () => (await call('POST', '/ai/tts/analyze', { text: sentence })).data.analysis
  expect(await analysis()).toMatchObject({
    renderings: [{ original: '۲۵۰٬۰۰۰', spoken: 'دویست و پنجاه هزار', source: 'rule' }],
    unresolved: ['Arman'],
  })
  const { run: first } = await run({ text: sentence, action: 'generate', format: 'wav', speed: 1 })
  expect(first.result.notices).toMatchObject([{ code: 'latin_words' }])
  const pronunciations = [{ term: 'Arman', say: 'آرمان جان' }]
  // The correction counts for this run and is also saved, which the analysis after it relies on.
  const { run: mended } = await run({
    refine_of: first.run_id,
    refinement: 'again',
    pronunciations,
    save_pronunciations: true,
  })
  // The word is marked `run` here although it is being saved, because the text is read before the
  // correction is learned. The next analysis finds it as `user`.
  expect(mended.result).toMatchObject({ notices: [], renderings: [{ source: 'run' }, { source: 'rule' }] })
  expect(await analysis()).toMatchObject({ renderings: [{ source: 'user' }, {}], unresolved: [] })

  const { data } = await call('GET', '/ai/pronunciations')
  const { id } = data.terms[0]
  await call('PATCH', `/ai/pronunciations/${id}`, { enabled: false })
  // Switching a correction off brings the word back as unresolved.
  expect((await analysis()).unresolved).toEqual(['Arman'])
  // Differs from the saved term in its capital letter alone, and is expected to be refused
  // although that one is switched off.
  const term = { term: 'arman', pronunciation: 'آرمان', enabled: true }
  expect(await call('POST', '/ai/pronunciations', term)).toMatchObject({
    status: 422,
    errors: { term: [expect.any(String)] },
  })
})

test('scenes say where they begin; a text with nothing to say fails and costs nothing', async () => {
  const { run } = await openTool('text_to_speech')
  const { run: made } = await run({
    text: 'صحنهٔ ۱: قهوه می‌خورید؟\nصحنه ۲\nبا فلاسک وارنلو داغ می‌ماند.',
    action: 'generate',
    format: 'wav',
    speed: 1,
  })
  const [first, second] = made.result.audio.segments
  expect([first.scene, second.scene, first.start_ms]).toEqual([1, 2, 0])
  // Scenes join without a gap: one starts where the other ends, and the last ends with the file.
  expect(second.start_ms).toBe(first.end_ms)
  expect(second.end_ms).toBe(made.result.audio.duration_ms)
  // Emojis leave nothing to speak, so the run fails and isn't charged.
  const { run: empty } = await run({ text: '🙂🙂🙂', action: 'generate', speed: 1 })
  expect(empty).toMatchObject({ status: 'failed', failure_code: 'empty_text', charged_credits: null })
})

test('the sample customer has files in every state, made when they are played', async () => {
  const { backend, call, download } = await openTool('text_to_speech')
  const { audio } = (await call('GET', '/ai/speech')).data
  expect(audio.map(({ status }: { status: string }) => status)).toEqual(
    expect.arrayContaining(['rendering', 'completed', 'expired']),
  )
  // Relies on the third sample having an address, so the order of the samples matters here.
  expect((await download(audio[2].urls.api)).file.length).toBeGreaterThan(10_000)
  backend.clock.advance(20)
  expect((await call('GET', '/ai/speech')).data.audio[0]).toMatchObject({ status: 'completed' })
  expect((await download('/ai/tts/voices/voicebahman/sample')).file.length).toBeGreaterThan(10_000)
})
