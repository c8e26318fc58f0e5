import { expect, test } from 'vitest'
import { modelSaying, openMarketing } from '../open-marketing.ts'

const tool = 'product_description_generator'
const bag = {
  action: 'generate',
  source: 'manual',
  name: 'کیف دوشی زنانه',
  specs: 'جنس: چرم طبیعی\nقیمت: ۲ میلیون تومان',
  notes: 'دوخت دستی\nبهترین کیفیت بازار',
  seo: true,
  faq: true,
}

test('a claim that the page doesn’t make is named', async () => {
  const said = { unproven: ['بهترین کیفیت بازار', 'ندارد'], sections: { product_title: 'کیف دوشی' } }
  const { run } = await openMarketing(undefined, { model: modelSaying(said) })
  const { result } = await run(tool, bag)
  const unsupported = [{ section: 'key_benefits', text: 'بهترین کیفیت بازار' }]
  expect(result.fact_validation).toEqual({ status: 'repaired', counts: { repaired: 1 }, unsupported })
  expect((await run(tool, { ...bag, notes: 'دوخت دستی' })).result.fact_validation).toBeNull()
  expect((await run(tool, { ...bag, specs: ' ' })).status).toBe(422)
})

test('what was written by hand stays, and a price that is corrected there is so everywhere; earlier versions come back', async () => {
  const { call, run, edit } = await openMarketing()
  const { result } = await run(tool, bag)
  const value = ['جنس: چرم طبیعی', 'قیمت: ۳ میلیون تومان']
  const change = { op: 'update_section', section: 'key_features', value }
  const { data } = await edit(result.content, change, 'product-contents')
  expect(data.content.sections.full_description).toContain('۳ میلیون')
  const { result: better } = await run(tool, { action: 'improve', content_id: result.content.id })
  expect(better.content.sections.key_features).toEqual(value)
  expect(better.content.sections.full_description).not.toBe(data.content.sections.full_description)
  const again = { action: 'section', content_id: result.content.id, section: 'key_features' }
  const { result: anew } = await run(tool, again)
  expect(anew.content.sections.key_features).not.toEqual(value)
  expect(anew.content.sections.full_description).toBe(better.content.sections.full_description)
  const empty = { op: 'update_section', section: 'faq', value: [] }
  expect((await edit(anew.content, empty, 'product-contents')).status).toBe(422)

  const { data: back } = await edit(anew.content, { op: 'restore', version: 1 }, 'product-contents')
  expect(back.content.sections).toEqual(result.content.sections)
  await call('DELETE', `/ai/product-contents/${result.content.id}`)
  expect((await call('GET', `/ai/product-contents/${result.content.id}`)).status).toBe(404)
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
