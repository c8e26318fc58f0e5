import { expect, test } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'
import { modelSaying, openMarketing } from '../open-marketing.ts'

const caption = 'instagram_caption_generator'
const script = 'reels_script_writer'
type Notice = { key: string; fix_target: string; severity: string }

test('the check finds what is there; each fix mends just that, and can be undone', async () => {
  const model = modelSaying({ claims: ['بهترین'] })
  const { call, run, edit } = await openMarketing(undefined, { model })
  const text = 'بهترین قهوهٔ شهر، تماس ۰۹۱۲۳۴۵۶۷۸۹، ارسال رایگان'
  let { social } = await run(caption, { action: 'generate', text, objective: 'sales', brand_profile_id: 'none' })
  await edit(social, { op: 'update_part', part: 'cta', value: '' })
  const check = async () => (await call('POST', `/ai/social-content/${social.id}/pre-publish-check`)).data.check
  const before = await check()
  expect(before.notices.map(({ key }: Notice) => key).sort()).toEqual(['claims-hook', 'cta-missing', 'privacy-body'])

  for (const { key, fix_target: target } of before.notices as Notice[]) {
    const earlier = social
    social = (await run(caption, { action: 'fix', social_content_id: social.id, target, notices: [key] })).social
    const [was, is] = [earlier, social].map(({ content }) => ({ ...content.variants[0], full_text: '', [target]: '' }))
    if (earlier.version > 1) expect(is).toEqual(was)
    expect((await check()).notices.map((notice: Notice) => notice.key)).not.toContain(key)
  }
  expect(social.text).toContain('ارسال رایگان')
  const { data } = await edit(social, { op: 'restore', version: 1 })
  expect(data.content.text).toContain('۰۹۱۲۳۴۵۶۷۸۹')
  const { data: dismissed } = await edit(data.content, { op: 'dismiss_notice', notice: 'privacy-body' })
  expect(dismissed.content.guidance).toMatchObject({ dismissed: ['privacy-body'], statuses: { privacy: 'pass' } })
})

test('a script’s times, words and text follow an edited scene, and its first scene follows the hook', async () => {
  const { run, edit } = await openMarketing()
  const { social } = await run(script, { action: 'generate', text: 'کیف چرم، رنگ عسلی، ارسال رایگان', duration: 15 })
  expect(social.content.scenes.at(-1)).toMatchObject({ end_time: 15 })
  const spoken = 'این جمله را آن‌قدر بلند کرده‌ایم که دیگر در پانزده ثانیه گفته نشود '.repeat(4).trim()
  const { data } = await edit(social, { op: 'update_part', part: 'scene', scene: 2, value: { spoken_text: spoken } })
  const { content, text } = data.content
  expect(content.word_count).toBeGreaterThan(content.word_budget)
  expect(content.estimated_duration).toBeGreaterThan(15)
  expect(text).toContain(spoken)

  const { data: hooked } = await edit(data.content, { op: 'use_hook', index: 1 })
  expect(hooked.content.content.scenes[0].spoken_text).toBe(social.hooks[1].text)
  expect(await edit(social, { op: 'use_hook', index: 0 })).toMatchObject({
    status: 409,
    meta: { tool_code: 'conflict' },
  })
})

test('surplus emojis go, and what the brand forbids stands in no hashtag and no first line', async () => {
  const model = modelSaying({
    emojis: 1,
    first: { hook: 'قهوه ☕', body: '🌸 تازه رسید ✨، ۲ بسته', cta: '' },
    hashtags: ['قهوهٔ ارزان', 'قهوه'],
    hooks: ['قهوهٔ ارزان', 'قهوه رسید', 'قهوه رسید'].map((text) => ({ text, type: 'plain' })),
  })
  const { run } = await openMarketing(undefined, { model })
  const { social } = await run(caption, { action: 'generate', text: 'قهوه' })
  expect(social.content.variants[0]).toMatchObject({
    full_text: 'قهوه ☕\n\nتازه رسید، ۲ بسته\n\n#قهوه',
    hashtags: ['#قهوه'],
  })
  expect(social.hooks).toMatchObject([{ text: 'قهوه رسید' }])
})

test('a film in which nobody speaks has its words on the picture alone', async () => {
  const { run } = await openMarketing(undefined, { model: modelSaying({ speech: 'nobody' }) })
  const { social } = await run(script, { action: 'generate', text: 'گلدان سفالی، رنگ با دست' })
  expect(social.content).toMatchObject({ hook: 'گلدان سفالی', voiceover: expect.stringMatching(/^\s*$/) })
})

test('a picture without words stays so under another invitation, and an English script is English to its last word', async () => {
  const said = { visual: 'Jam on the stove', spoken_text: 'I cook jam.', on_screen_text: '' }
  const film = { title: 'Jam', scenes: [said, said], caption: 'Jam', hashtags: ['jam'], invitations: ['Write to us.'] }
  const { run } = await openMarketing(undefined, { model: modelSaying(film) })
  const { social } = await run(script, { action: 'generate', text: 'jam, no text on the picture' })
  expect(social.text).not.toMatch(/\p{Script=Arabic}/u)
  const { social: next } = await run(script, { action: 'cta', social_content_id: social.id })
  expect(next.content.scenes[1]).toMatchObject({ spoken_text: 'Write to us.', on_screen_text: '' })
})

test('a word that is not wanted stands in no hashtag and no first line, until it is typed by hand', async () => {
  const texts = ['عشق و گل', 'گل رز']
  const hooks = texts.map((text) => ({ text, type: 'plain' }))
  const { run, edit } = await openMarketing(undefined, {
    model: modelSaying({ left_out: ['عشق'], hashtags: texts, hooks }),
  })
  const { social } = await run(caption, { action: 'generate', text: 'گل رز، کلمهٔ عشق نباشد', brand_profile_id: 'none' })
  expect(social.hooks).toMatchObject([{ text: 'گل رز' }])
  expect(social.content.variants[0].hashtags).toEqual(['#گل_رز'])
  await edit(social, { op: 'update_part', part: 'cta', value: 'با عشق می‌فرستیم.' })
  const { social: next } = await run(caption, { action: 'hashtags', social_content_id: social.id })
  expect(next.content.variants[0].hashtags).toEqual(['#عشق_و_گل', '#گل_رز'])
})

test('a check that the model fails is made at the next try', async () => {
  let isDown = true
  const reader = modelSaying({ claims: ['بهترین'] })
  const write: LanguageModel['write'] = (task) =>
    isDown && 'claims' in (task.sample() as Json) ? Promise.reject(new Error('no answer')) : reader.write(task)
  const { call, run } = await openMarketing(undefined, { model: { ...reader, write } })
  const { social } = await run(caption, { action: 'generate', text: 'بهترین کیف' })
  const check = () => call('POST', `/ai/social-content/${social.id}/pre-publish-check`)
  expect((await check()).success).toBe(false)
  isDown = false
  expect((await check()).data.check.checks).toMatchObject({ claims: { status: 'risk' } })
})

test('an edit whose answer got lost is no conflict when it comes again with its key', async () => {
  const { call, run } = await openMarketing()
  const { social } = await run(caption, { action: 'generate', text: 'کیف چرم' })
  const edit = { base_version: 1, op: 'update_part', part: 'body', value: 'متن تازه' }
  const send = (key?: string) => call('PATCH', `/ai/social-content/${social.id}`, edit, key)
  const first = await send('the key of this attempt')
  expect(await send('the key of this attempt')).toEqual(first)
  expect([first.data.content.version, (await send()).status]).toEqual([2, 409])
})

test('a fix of what is said in a script mends its scenes, and leaves out one that has nothing left', async () => {
  const { run } = await openMarketing(undefined, { model: modelSaying({ claims: ['بهترین'] }) })
  const text = 'بهترین کیف چرم، ارسال رایگان، ۰۹۱۲۳۴۵۶۷۸۹'
  const { social } = await run(script, { action: 'generate', text })
  const fix = { action: 'fix', social_content_id: social.id, target: 'body', notices: ['claims-body', 'privacy-body'] }
  const { content } = (await run(script, fix)).social
  expect(content.scenes).toHaveLength(social.content.scenes.length - 1)
  expect(JSON.stringify(content.scenes)).not.toMatch(/بهترین|۰۹۱۲/)
  expect(content.voiceover).toContain('ارسال رایگان')
})

test('a corrected price holds in all wordings, and whoever writes about the same thing later hears of it', async () => {
  const asked: object[] = []
  const write: LanguageModel['write'] = async ({ given, sample }) => {
    asked.push(given)
    return sample()
  }
  const { run, edit } = await openMarketing(undefined, { model: { ...sampleModel, write } })
  const text = 'کیف چرم، ۲ میلیون تومان، ۲ جیب'
  const { run: made, social } = await run(caption, { action: 'generate', text })
  const value = social.content.variants[0].body.replace('۲ میلیون', '۳ میلیون')
  const { data } = await edit(social, { op: 'update_part', part: 'body', value })
  for (const { body } of data.content.content.variants) expect(body).toMatch(/۳ میلیون تومان.*۲ جیب/s)
  await run('ad_copy_generator', { action: 'generate', source_run: made.run_id })
  expect(JSON.stringify(asked.at(-1))).toContain(JSON.stringify(value))
})

test('only who chooses English has chosen a language: Persian is what the form begins with', async () => {
  const asked: object[] = []
  const write: LanguageModel['write'] = async ({ given, firstTry, sample }) => {
    asked.push({ ...given, ...firstTry })
    return sample()
  }
  const { run } = await openMarketing(undefined, { model: { ...sampleModel, write } })
  for (const language of ['fa', 'en'])
    await run(caption, { action: 'generate', text: 'Honey from the north', language })
  // What comes back in Persian all the same is asked for once more.
  const faults = expect.arrayContaining([expect.stringContaining('must be English')])
  expect(asked).toMatchObject([{ language: undefined }, { language: 'English' }, { language: 'English', faults }])
})

test('what was edited while the model wrote stays, and that costs nothing', async () => {
  let meanwhile = async () => {}
  const write: LanguageModel['write'] = async ({ sample }) => {
    await meanwhile()
    return sample()
  }
  const { run, edit } = await openMarketing(undefined, { model: { ...sampleModel, write } })
  const { social } = await run(caption, { action: 'generate', text: 'کیف چرم' })
  meanwhile = async () => void (await edit(social, { op: 'update_part', part: 'cta', value: 'سر بزنید.' }))
  const { run: ended } = await run(caption, { action: 'cta', social_content_id: social.id })
  expect(ended).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
})

test('own hashtags and invitations stay as they are typed; five hashtags are the most', async () => {
  const { run, edit } = await openMarketing()
  const own = { cta_style: 'custom', custom_cta: 'فقط حضوری', hashtag_strategy: 'custom', custom_hashtags: ['کیف چرم'] }
  const { social } = await run(caption, { action: 'generate', text: 'کیف چرم', ...own })
  expect(social.content.variants[1]).toMatchObject({ cta: 'فقط حضوری', hashtags: ['#کیف', '#چرم'] })
  const value = 'یک، دو #سه چهار پنج شش'
  expect(await edit(social, { op: 'update_part', part: 'hashtags', value })).toMatchObject({ status: 422 })
})

test('no choice speaks for the default brand, "none" for nobody', async () => {
  const { run } = await openMarketing()
  const write = async (choice: Json) => (await run(caption, { action: 'generate', text: 'شمع', ...choice })).social
  expect(await write({})).toMatchObject({ brand_profile: { name: 'قهوهٔ رستمی' } })
  expect(await write({ brand_profile_id: 'none' })).toMatchObject({ brand_profile: null })
})

test('guests only write, and what they wrote goes over at the sign-in', async () => {
  const { run, signIn, call } = await openMarketing(null)
  const { social } = await run(caption, { action: 'generate', text: 'کیف چرم' })
  expect(await run(caption, { action: 'hooks', social_content_id: social.id })).toMatchObject({ status: 401 })
  await signIn('09351112233')
  const { data } = await call('GET', `/ai/social-content?tool=${caption}`)
  expect(data.contents).toMatchObject([{ id: social.id, brand_profile: null }])
})

test('a text is as long as the reader sees it: half-spaces leave room for words', async () => {
  const { run } = await openMarketing(null)
  const write = (words: number) => run(caption, { action: 'generate', text: 'می‌رسد '.repeat(words).trim() })
  expect(await write(80)).toHaveProperty('social')
  expect(await write(90)).toMatchObject({ status: 422 })
})

test('the sample customer’s posts come in every state; one is finished after 20 seconds', async () => {
  const { backend, call } = await openMarketing()
  const statuses = async (tool: string) =>
    (await call('GET', `/ai/social-content?tool=${tool}`)).data.contents.map(({ status }: Json) => status)
  expect(new Set([...(await statuses(caption)), ...(await statuses(script))])).toEqual(
    new Set(['completed', 'failed', 'draft', 'generating']),
  )
  backend.clock.advance(20)
  expect(await statuses(script)).not.toContain('generating')
})

test('without guidance the check still finds what it finds by itself', async () => {
  const model = modelSaying({ claims: ['بهترین'], contest: ['مسابقه'] })
  const { backend, call, run } = await openMarketing(undefined, { model })
  const text = 'مسابقه داریم، به بهترین کامنت جایزه میدیم'
  const { social } = await run(caption, { action: 'generate', text })
  const check = async () => (await call('POST', `/ai/social-content/${social.id}/pre-publish-check`)).data.check
  expect((await check()).checks.platform.status).toBe('attention')
  backend.guidance.isAvailable = false
  expect(await check()).toMatchObject({ available: false, checks: { platform: { status: 'unknown' } } })
  expect((await check()).notices).not.toEqual([])
})
