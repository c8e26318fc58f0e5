import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { openMarketing } from '../open-marketing.ts'

const tool = 'product_description_generator'
const bag = {
  action: 'generate',
  source: 'manual',
  name: 'کیف دوشی زنانه',
  specs: 'جنس: چرم طبیعی\nرنگ: مشکی، عسلی',
  notes: 'دوخت دستی\nبهترین کیفیت بازار',
  seo: true,
  faq: true,
}

test('specifications become features, questions and search texts; unproven claims are repaired', async () => {
  const { run } = await openMarketing()
  const { result } = await run(tool, bag)
  expect(result.content.sections).toMatchObject({
    product_title: 'کیف دوشی زنانه',
    short_description: 'کیف دوشی زنانه از جنس چرم طبیعی و در رنگ مشکی و عسلی.',
    key_benefits: ['دوخت دستی', expect.not.stringContaining('بهترین')],
    faq: expect.arrayContaining([{ q: 'جنس کیف دوشی زنانه چیست؟', a: 'چرم طبیعی.' }]),
  })
  expect([...result.content.sections.seo_title].length).toBeLessThanOrEqual(60)
  expect(result.fact_validation).toMatchObject({ status: 'repaired', unsupported: [{ text: 'بهترین کیفیت بازار' }] })
  expect((await run(tool, { ...bag, specs: ' ' })).status).toBe(422)
})

test('a short text names all of a list or nothing of it', async () => {
  const { run } = await openMarketing()
  const fruits = { ...bag, name: 'میوه خشک', specs: 'سیب، کیوی، پرتقال، موز. ۲۵۰ گرم' }
  const { sections } = (await run(tool, fruits)).result.content
  expect(sections.short_description).toBe('میوه خشک: وزن ۲۵۰ گرم.')
  expect(sections.key_features).toContain('موز')
})

test('a property that only begins like another one keeps its own name', async () => {
  const { run } = await openMarketing()
  const desk = { ...bag, name: 'میز', specs: 'وزن قابل تحمل: ۲۵ کیلو\nجنس رویه: چوب\nسازگار با: دیوار\nاسیدیته: ۶' }
  const { sections } = (await run(tool, desk)).result.content
  expect(sections.short_description).toBe('میز: وزن قابل تحمل ۲۵ کیلو، جنس رویه چوب، سازگار با دیوار.')
  expect(sections.full_description).toContain('جنس رویهٔ آن چوب و اسیدیتهٔ آن ۶ است. این کالا سازگار با دیوار است.')
})

test('what goods are for, how they are kept and what the shop says of them fit into the sentences', async () => {
  const { run } = await openMarketing()
  const cream = { ...bag, name: 'کرم گل', specs: 'حجم: ۵۰ میلی‌لیتر\nمناسب: پوست خشک\nکشور: ایران\nنوع پوست: خشک' }
  const { sections } = (await run(tool, cream)).result.content
  expect(sections.full_description).toContain(
    'حجم کرم گل ۵۰ میلی‌لیتر و کشور آن ایران است. این کالا مناسب پوست خشک است. نوع پوست: خشک.',
  )
  const premium = { action: 'generate', source: 'product', product_ref: 'catalog:telegram-premium' }
  expect((await run(tool, premium)).result.content.sections.short_description).toBe(
    'تلگرام پریمیوم: تحویل بلافاصله پس از پرداخت، بدون ورود به حساب شما.',
  )
})

test('only what speaks for a thing is a benefit; all else that its seller remarks is to be known before', async () => {
  const { run } = await openMarketing()
  const benefits = ['برای نوزاد هم مناسب است', 'دور پاچه ۲۰ سانت', 'بدون شکر', 'Free gift box']
  const remarks = [
    'رنگ قرمزش تمام شده.',
    'بدون نصب.',
    'تاریخ انقضا ۱۴۰۵/۰۶.',
    'اتو با دمای کم.',
    'روی گاز جواب نمی‌دهد.',
  ]
  const { sections } = (await run(tool, { ...bag, notes: [...benefits, ...remarks].join('\n') })).result.content
  expect(sections.key_benefits).toEqual(benefits)
  expect(sections.important_notes).toEqual(expect.arrayContaining(remarks))
})

test('a new wording keeps what was written by hand; earlier versions come back', async () => {
  const { call, run, edit } = await openMarketing()
  const { result } = await run(tool, bag)
  const value = [{ q: 'بند دارد؟', a: 'بله.' }]
  const { data } = await edit(result.content, { op: 'update_section', section: 'faq', value }, 'product-contents')
  const { result: better } = await run(tool, { action: 'improve', content_id: result.content.id })
  expect(better.content.sections.faq).toEqual(value)
  expect(better.content.sections.full_description).not.toBe(data.content.sections.full_description)
  const empty = { op: 'update_section', section: 'faq', value: [] }
  expect((await edit(better.content, empty, 'product-contents')).status).toBe(422)

  const english = { action: 'translate', content_id: result.content.id, target_language: 'en' }
  const { result: translated } = await run(tool, english)
  expect(translated.content).toMatchObject({ language: 'en', title: 'Women’s shoulder bag' })
  const { data: back } = await edit(translated.content, { op: 'restore', version: 1 }, 'product-contents')
  expect(back.content).toMatchObject({ language: 'fa', sections: result.content.sections })
  await call('DELETE', `/ai/product-contents/${result.content.id}`)
  expect((await call('GET', `/ai/product-contents/${result.content.id}`)).status).toBe(404)
})

test('a colour that is corrected in a description is the one that its sentences and its caption name', async () => {
  const { run, edit } = await openMarketing()
  const { run: written, result } = await run(tool, { ...bag, specs: 'جنس: چرم\nرنگ: مشکی' })
  const value = result.content.sections.key_features.map((line: string) => line.replace('مشکی', 'سرمه‌ای'))
  const change = { op: 'update_section', section: 'key_features', value }
  const { data } = await edit(result.content, change, 'product-contents')
  const { social } = await run('instagram_caption_generator', { action: 'generate', source_run: written.run_id })
  for (const text of [data.content.sections.full_description, social.text]) {
    expect(text).toContain('سرمه‌ای')
    expect(text).not.toContain('مشکی')
  }
})

test('a section that is wanted anew reads differently, or costs nothing; it is no handwriting later on', async () => {
  const { run } = await openMarketing()
  const { content } = (await run(tool, bag)).result
  const anew = async (section: string) => (await run(tool, { action: 'section', content_id: content.id, section })).run
  expect(await anew('product_title')).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  const { charged_credits, result } = await anew('full_description')
  const { full_description } = result.content.sections
  expect(charged_credits).toBe('1.0000')
  expect(full_description).not.toBe(content.sections.full_description)
  const { result: better } = await run(tool, { action: 'improve', content_id: content.id })
  expect(better.content.sections.full_description).not.toBe(full_description)
})

test.each(['اپل', 'سرور آلمان', 'شماره مجازی تلگرام'])(
  '%s: the shop’s goods are found and described',
  async (query) => {
    const { call, run } = await openMarketing()
    const { data } = await call('GET', `/ai/product-contents/products?q=${encodeURIComponent(query)}`)
    const [{ ref, name }] = data.products
    expect(ref).toMatch(/^(catalog|vps|number):[A-Za-z0-9_-]{2,80}(:[A-Za-z]{2})?$/)
    const { result } = await run(tool, { action: 'generate', source: 'product', product_ref: ref })
    expect(result.content).toMatchObject({ title: name, product_ref: ref })
  },
)

test('the shop’s present description stays in one that is to improve it', async () => {
  const { run } = await openMarketing()
  const good = { action: 'generate', source: 'product', product_ref: 'catalog:apple-gift-card' }
  const textOf = async (request: Json) => (await run(tool, request)).result.content.sections.full_description
  const present = 'گزینهٔ Redeem Gift Card'
  expect(await textOf({ ...good, improve_existing: true })).toContain(present)
  expect(await textOf(good)).not.toContain(present)
})
