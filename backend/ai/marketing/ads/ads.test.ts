/*
 * Runs the ad tool from request to stored post through openMarketing and looks at what a client
 * would get back. Most of the expected texts rest on the fixed wording that sampleAd writes, so a
 * change there shows up here. Where the model's own answer matters, a test passes in a model whose
 * answers it sets.
 */
import { expect, test } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { modelSaying, openMarketing } from '../open-marketing.ts'

const ad = 'ad_copy_generator'
const text = 'کیف چرم دست‌دوز، ۲۰ درصد تخفیف تا جمعه، کد LEATHER20'

test('another first line of a text message loses neither price, date nor code', async () => {
  const { run, edit } = await openMarketing()
  const { social } = await run(ad, { action: 'generate', text, channel: 'sms' })
  // The body opens with the subject, which holds no number, code or link, so the hook replaces
  // that line and the three below it stay.
  const { data } = await edit(social, { op: 'use_hook', index: 1 })
  const { body } = data.content.content.variants[0]
  expect(body.split('\n')).toEqual([social.hooks[1].text, '۲۰ درصد تخفیف تا جمعه', 'کد LEATHER20', '(نمونهٔ «تبلیغ»)'])

  // Here the first line holds the code LEATHER20. The hook must go above it, and the whole typed
  // text has to survive.
  const value = 'کیف با کد LEATHER20\nارسال رایگان'
  const { data: typed } = await edit(data.content, { op: 'update_part', part: 'body', value })
  const { data: hooked } = await edit(typed.content, { op: 'use_hook', index: 0 })
  expect(hooked.content.content.variants[0].body).toContain(value)
})

test('only the chosen wording is rewritten; another channel has its own parts', async () => {
  const { run, edit } = await openMarketing()
  const { social: first } = await run(ad, { action: 'generate', text, channel: 'instagram' })
  // With v2 chosen, the rewrite may touch index 1 of the variants and has to leave index 0 as it
  // was.
  await edit(first, { op: 'select_variant', variant: 'v2' })
  const { social: formal } = await run(ad, { action: 'rewrite', social_content_id: first.id, style: 'formal' })
  expect(formal.content.variants[0]).toEqual(first.content.variants[0])
  expect(formal.content.variants[1]).not.toEqual(first.content.variants[1])
  expect(await edit(formal, { op: 'update_part', part: 'body', value: ' ' })).toMatchObject({ status: 422 })

  const push = { action: 'adapt', social_content_id: first.id, target_channel: 'push_notification' }
  const { social: notice } = await run(ad, push)
  expect(notice.content.channel).toBe('push_notification')
  // A push notification has a headline and a body; the old "hook" part must not be carried over
  // from Instagram.
  expect(notice.content.variants[0]).not.toHaveProperty('hook')
  // The post has been adapted to a push notification by now, which has no "cta" part, so this run
  // fails before the model is asked and nothing is charged.
  expect((await run(ad, { action: 'cta', social_content_id: first.id })).run.charged_credits).toBeNull()
})

test('what is too long for its channel is asked for once more, with its length', async () => {
  const asked: string[] = []
  const write: LanguageModel['write'] = async ({ given, firstTry, sample }) => {
    // The first call has no firstTry, so what was given is noted; on the second call firstTry is
    // noted in its place, which is where the complaint about the length is looked for.
    asked.push(JSON.stringify(firstTry ?? given))
    const answer = sample() as { first: { headline: string } }
    // Four characters ten times make 40, over the banner's 32 for a headline. The second answer
    // has three and fits.
    return { ...answer, first: { ...answer.first, headline: asked.length > 1 ? 'کیف' : 'کیف '.repeat(10) } } as never
  }
  const { run } = await openMarketing(undefined, { model: { ...sampleModel, write } })
  const { social } = await run(ad, { action: 'generate', text: 'کیف، ارسال رایگان', channel: 'website_banner' })
  expect(social.content.variants[0].headline).toBe('کیف')
  expect(asked).toHaveLength(2)
  expect(asked[1]).toContain('40 characters')
})

test('claims are named; a product of the shop is advertised by its facts', async () => {
  const { run } = await openMarketing(undefined, { model: modelSaying({ unproven: ['بهترین عسل'] }) })
  const honey = 'بهترین عسل سبلان، این کرم معجزه‌آسا نیست'
  const { result } = await run(ad, { action: 'generate', text: honey, channel: 'push_notification' })
  // The claim is in the subject, which stands in the headline of all three wordings, so one claim
  // gives three items.
  expect(result.claim_check).toMatchObject({ status: 'warnings', items: [{ text: 'بهترین عسل' }, {}, {}] })
  const { social: good } = await run(ad, { action: 'generate', product_ref: 'apple-gift-card' })
  expect(good).toMatchObject({ topic: 'گیفت کارت اپل', text: expect.stringContaining('App Store') })
  // Neither text, product nor earlier run: there is nothing to write about.
  expect(await run(ad, { action: 'generate' })).toMatchObject({ status: 422 })
})
