/*
 * Checks the rules between the filled form and the request: which problem is reported first, how
 * the source depends on the config, and which members are sent. Each test builds its config from
 * raw tool JSON through `fromTool`, so the reading of that JSON is exercised too.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { ProductDescriptionConfig } from '../product-description-config.ts'
import { newProductForm, type ProductForm, productProblem, productRequest } from './product-form.ts'

/**
 * `more` is spread last at the top level, so it adds keys beside `product` and would replace
 * `product` itself if it named it.
 */
const toolWith = (product: JsonMap, more: JsonMap = {}) =>
  AiToolDefinition.fromJson({ slug: 'product_description_generator', product, ...more })

const sources = [{ key: 'manual' }, { key: 'product' }]
/**
 * `seo` has a default but no feature, so it must stay false in a new form and be absent from the
 * request.
 */
const forCustomers = toolWith({
  sources,
  features: { product_core: true, faq: true },
  defaults: { seo: true, faq: true },
})

test.each<[string, Partial<ProductForm>, string | undefined]>([
  ['a name of one letter', { name: 'ن', specs: 'چرم' }, 'validation'],
  ['no properties', { name: 'کیف', specs: '  ' }, 'validation'],
  ['fewer than the tool needs', { name: 'کیف', specs: '12' }, 'validation'],
  ['enough', { name: 'کی', specs: '123' }, undefined],
  ['as much as fits', { name: 'کیف', specs: ' 😀😀😀😀😀 ' }, undefined],
  ['more than a guest may write', { name: 'کیف', specs: '123456' }, 'sign_in'],
])('before a description: %s', (_, filled, code) => {
  // A guest limit turns "too long" into `sign_in`. With a least of 3 and a most of 5, "12" is too
  // short, "123" passes and "123456" is one too many. Five emoji between blanks count as 5, though
  // they take ten UTF-16 units.
  const guest = { daily_limit: 3, remaining: 3 }
  const tool = toolWith({ limits: { max_input_chars: 5 } }, { input: { min_chars: '3' }, guest })
  const config = ProductDescriptionConfig.fromTool(tool)
  expect(productProblem({ ...newProductForm(config, {}), ...filled }, config, tool)?.code).toBe(code)
})

test('whoever comes with a product has that one described, as soon as they are signed in', () => {
  const config = ProductDescriptionConfig.fromTool(forCustomers)
  const guestTool = toolWith({ sources: sources.slice(0, 1) })
  const guestConfig = ProductDescriptionConfig.fromTool(guestTool)
  // One form is held against two configs: where the catalog cannot be used its product is ignored
  // and a name is asked for, elsewhere the product is sent.
  const form = newProductForm(guestConfig, { product: 'vps:de-2' })
  expect(productProblem(form, guestConfig, guestTool)?.text).toBe('نام محصول را بنویسید.')
  expect(productRequest(form, config)).toMatchObject({ source: 'product', product_ref: 'vps:de-2' })
  expect(productProblem({ ...form, product: undefined }, config, forCustomers)?.code).toBe('validation')
})

test('what is blank stays out of the request, and so does what the tool does not offer', () => {
  const config = ProductDescriptionConfig.fromTool(forCustomers)
  const form = {
    ...newProductForm(config, { prefill: ' جنس: چرم ' }),
    name: ' کیف ',
    audience: ' ',
    focusKeyword: 'کیف چرم',
  }
  // `audience` holds only a blank and must not arrive as an empty string; name and specs arrive
  // trimmed.
  expect(productRequest(form, config)).toEqual({
    action: 'generate',
    source: 'manual',
    name: 'کیف',
    specs: 'جنس: چرم',
    focus_keyword: 'کیف چرم',
    faq: true,
  })
})
