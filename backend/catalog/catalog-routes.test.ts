import { expect, test } from 'vitest'
import { openTestClient } from '#backend/test-client.ts'

const body = { variant: 'steam-global-10', amount: '10', fields: {} }

test('a price serves one order of whoever asked it, for two minutes', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const ask = async (asker?: string) =>
    (await call('POST', '/catalog/quotes', { body, ...(asker && { token: asker }) })).data.quote.id
  const order = async (quote: string, key = crypto.randomUUID()) =>
    call('POST', '/catalog/orders', { body: { quote }, token, key })

  expect((await order(await ask())).code).toBe('NOT_FOUND')
  const old = await ask(token)
  backend.clock.advance(120)
  expect((await order(old)).code).toBe('PRICE_CHANGED')
  const quote = await ask(token)
  const key = crypto.randomUUID()
  const [first, again, other] = [await order(quote, key), await order(quote, key), await order(quote)]
  expect([first.data.order.id, other.code]).toEqual([again.data.order.id, 'NOT_FOUND'])
  expect((await order(await ask(token), key)).code).toBe('IDEMPOTENCY_CONFLICT')
})

test('every product of the shop opens, and each of its cards in stock has a price', async () => {
  const { backend, call } = openTestClient()
  const slugs: string[] = []
  for (let page = 1, more = true; more; page++) {
    const { data, meta } = await call('GET', `/catalog/products?page=${page}&per_page=50`)
    slugs.push(...data.products.map(({ slug }: { slug: string }) => slug))
    more = meta.has_more
  }
  expect(slugs.length).toBeGreaterThanOrEqual(105)
  for (const slug of slugs) {
    const { data } = await call('GET', `/catalog/products/${slug}`)
    for (const { id, face_amount, custom_amount, in_stock } of data.product.variants) {
      const asked = { variant: id, amount: face_amount ?? custom_amount.min, fields: {} }
      const { status, errors = {} } = await call('POST', '/catalog/quotes', { body: asked })
      const isPriced = status === 200 || (status === 422 && !errors.amount)
      expect([slug, id, isPriced]).toEqual([slug, id, in_stock])
    }
  }
  expect(backend.faults).toEqual([])
})

test('a product is found by what people call it, with an amount that it is sold in', async () => {
  const { call } = openTestClient()
  const slugs = async (q: string) => {
    const { data } = await call('GET', `/catalog/products?page=1&per_page=24&q=${encodeURIComponent(q)}`)
    return data.products.map(({ slug }: { slug: string }) => slug)
  }
  expect(await slugs('کارت هدیه استیم ۱۰ دلاری')).toEqual(['steam'])
  expect(await slugs('شارژ پابجی ۱۸۰۰')).toEqual(['pubg-mobile'])
  expect(await slugs('اپل ۵۰۰ دلاری'), 'which are liras').toEqual([])
})
