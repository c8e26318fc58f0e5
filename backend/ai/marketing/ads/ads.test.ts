import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { openMarketing } from '../open-marketing.ts'
import { channels } from './channels.ts'

const ad = 'ad_copy_generator'
const text = 'کیف چرم دست‌دوز، ۲۰ درصد تخفیف تا جمعه، ارسال رایگان به همهٔ شهرها، هدیهٔ کوچک همراه هر سفارش'

test.each(channels)('an ad for $key has its parts, within their limits', async ({ key, parts, limits }) => {
  const { run } = await openMarketing()
  const { social } = await run(ad, { action: 'generate', text, channel: key })
  expect(social.content.channel).toBe(key)
  for (const variant of social.content.variants) {
    // A text message without a link has no button.
    const written = parts.filter((part) => key !== 'sms' || part !== 'cta')
    for (const part of written) expect([...variant[part]].length).toBeLessThanOrEqual(limits[part] ?? 5000)
    expect(variant.full_text).toMatch(/کیف چرم/)
    expect(variant.full_text).toContain('۲۰ درصد تخفیف')
  }
})

test('only the chosen wording is rewritten; hooks, other channels and languages follow', async () => {
  const { run, edit } = await openMarketing()
  const { social: first } = await run(ad, { action: 'generate', text, channel: 'instagram' })
  const { data } = await edit(first, { op: 'select_variant', variant: 'v2' })
  const { social: rewritten } = await run(ad, { action: 'rewrite', social_content_id: first.id, style: 'formal' })
  expect(rewritten.content.variants[0]).toEqual(first.content.variants[0])
  expect(rewritten.content.variants[1]).not.toEqual(data.content.content.variants[1])

  const { data: hooked } = await edit(rewritten, { op: 'use_hook', index: 2 })
  expect(hooked.content.content.variants[1].hook).toBe(rewritten.hooks[2].text)
  expect(await edit(hooked.content, { op: 'update_part', part: 'body', value: ' ' })).toMatchObject({ status: 422 })

  const { social: sms, result } = await run(ad, { action: 'adapt', social_content_id: first.id, target_channel: 'sms' })
  expect(sms.content.variants[0]).not.toHaveProperty('hook')
  const { data: short } = await edit(sms, { op: 'use_hook', index: 0 })
  expect(short.content.content.variants[0].body).toContain(result.hooks[0].text)

  const translate = { action: 'translate', social_content_id: first.id, target_language: 'en' }
  expect((await run(ad, translate)).run).toMatchObject({
    charged_credits: null,
    output: expect.stringContaining('«هدیهٔ کوچک همراه هر سفارش»'),
  })
  const { social: known } = await run(ad, { action: 'generate', text: text.replace(/، هدیهٔ.*/, '') })
  const { social: english } = await run(ad, { ...translate, social_content_id: known.id })
  expect(english.text).toMatch(/20% off.*Hand-stitched leather bag/s)
})

test('a day that is corrected in a headline holds everywhere; a first line doesn’t push out what was written by hand', async () => {
  const { run, edit } = await openMarketing()
  const request = 'کلاس شنبه‌های نقاشی کودکان، ساعت ۵ عصر'
  const { social } = await run(ad, { action: 'generate', text: request, channel: 'telegram' })
  const value = social.content.variants[0].headline.replace('شنبه‌ها', 'دوشنبه‌ها')
  const { data } = await edit(social, { op: 'update_part', part: 'headline', value })
  const { social: sms, result } = await run(ad, {
    action: 'adapt',
    social_content_id: social.id,
    target_channel: 'sms',
  })
  const all = JSON.stringify([data.content.content, data.content.hooks, sms.content, result.hooks])
  expect(all).toContain('دوشنبه‌ها')
  expect(all).not.toMatch(/(?<!دو)شنبه‌ها/)

  const own = 'ثبت‌نام تا جمعه است'
  const { data: typed } = await edit(sms, { op: 'update_part', part: 'body', value: own })
  const { data: hooked } = await edit(typed.content, { op: 'use_hook', index: 0 })
  expect(hooked.content.content.variants[0].body).toContain(own)
})

test('a claim is softened and named, a cure is left to its user; a product of the shop is advertised by its facts', async () => {
  const { run } = await openMarketing()
  const { social, result } = await run(ad, { action: 'generate', text: 'بهترین عسل سبلان، ارسال رایگان' })
  expect(social.text + JSON.stringify(result.hooks)).not.toContain('بهترین')
  expect(result.claim_check).toMatchObject({ status: 'fixed', items: [{ text: 'بهترین عسل' }] })
  const cure = await run(ad, { action: 'generate', text: 'درمان قطعی ریزش مو با روغن آرگان، ۳۹۰ هزار تومان' })
  expect(cure.result.claim_check).toMatchObject({ status: 'warnings', items: [{ text: 'درمان قطعی' }] })
  const { social: good } = await run(ad, { action: 'generate', product_ref: 'apple-gift-card' })
  expect(good).toMatchObject({ topic: 'گیفت کارت اپل', text: expect.stringContaining('App Store') })
  expect(await run(ad, { action: 'generate' })).toMatchObject({ status: 422 })
})

test('a price that is corrected in an ad holds for its next wording, and for the caption that is made from it', async () => {
  const { run, edit } = await openMarketing()
  const request = 'کیف چرم دست‌دوز، قیمت ۲ میلیون تومان، ارسال رایگان'
  const { run: written, social } = await run(ad, { action: 'generate', text: request, channel: 'instagram' })
  const value = `${social.content.variants[0].body.replace('۲ میلیون', '۳ میلیون')}\nجعبهٔ هدیه`
  await edit(social, { op: 'update_part', part: 'body', value })
  const { social: formal } = await run(ad, { action: 'rewrite', social_content_id: social.id, style: 'formal' })
  const caption = { action: 'generate', source_run: written.run_id }
  const { run: captioned, social: post } = await run('instagram_caption_generator', caption)
  for (const { text } of [formal, post]) {
    expect(text).toMatch(/کیف چرم دست‌دوز.*۳ میلیون/s)
    expect(text).toContain('جعبهٔ هدیه')
    expect(text).not.toContain('۲ میلیون')
  }
  const cheaper = {
    op: 'update_part',
    part: 'body',
    value: post.content.variants[0].body.replace('۳ میلیون', '۱ میلیون'),
  }
  const { data } = await edit(post, cheaper)
  const again = { action: 'generate', text: data.content.text, source_run: captioned.run_id }
  const { social: back } = await run(ad, again)
  expect(back).toMatchObject({ topic: social.topic, text: expect.stringContaining('۱ میلیون') })
  expect(back.text).not.toMatch(/#|۳ میلیون/)
  const text = data.content.text.replace('۱ میلیون', '۴ میلیون')
  const { social: corrected } = await run(ad, { ...again, text })
  expect(corrected).toMatchObject({ topic: social.topic, text: expect.stringContaining('۴ میلیون') })
  expect(corrected.text).not.toMatch(/#|۱ میلیون/)
})

test('what is made from another result is about the same thing, also when its wording is handed over', async () => {
  const { run } = await openMarketing()
  const input = { action: 'generate', source: 'manual', name: 'کیف دوشی', specs: 'جنس: چرم' }
  const { run: described, result } = await run('product_description_generator', input)
  const { product_title, short_description } = result.content.sections
  const quoted = `${product_title}\n${short_description}`
  const { run: advertised, social } = await run(ad, { action: 'generate', text: quoted, source_run: described.run_id })
  expect(social).toMatchObject({ topic: 'کیف دوشی', text: expect.stringContaining('از جنس چرم') })
  const [handoff] = advertised.handoffs.filter(({ tool }: Json) => tool === 'instagram_caption_generator')
  const { social: post } = await run(handoff.tool, { action: 'generate', source_run: handoff.source_run })
  expect(post.topic).toBe('کیف دوشی')
})
