import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { Quotes } from '#backend/core/quotes.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import type { Feature } from '#backend/parts.ts'
import { type Purchase, purchaseJson, readPurchase } from './buy-quote.ts'
import { productJson, productSummaryJson } from './catalog-json.ts'
import { createCatalogOrder } from './catalog-orders.ts'
import { pictureAddresses } from './picture-addresses.ts'
import { sampleCatalog } from './sample-catalog.ts'
import { addSampleOrders } from './sample-orders.ts'
import { searchTextsOf } from './search-words.ts'
import { sellQuoteJson } from './sell-quote.ts'

export const catalogRoutes: Feature = (backend) => {
  const { clock, files, idempotent, sellQuotes } = backend
  const routes = newRoutes()
  const products = sampleCatalog()
  const purchases = new Quotes<Purchase>(clock)
  const picture = pictureAddresses(files)
  const transfer = products.find(({ slug }) => slug === 'utopia-top-up')!
  addSampleOrders(backend, picture(transfer, false))

  routes.get('/catalog/products', (c) => {
    const { q, type, ...page } = readQuery(c, {
      ...pageQuery,
      q: z.string().default(''),
      type: z.enum(['gift_card', 'subscription', 'top_up']).optional(),
    })
    const found = search(products, q, searchTextsOf).filter((product) => !type || product.type === type)
    const shown = found.map((product) => productSummaryJson(product, picture))
    return pagedList(c, 'products', shown, page)
  })

  routes.get('/catalog/products/:slug', (c) => {
    const product = products.find(({ slug }) => slug === c.req.param('slug'))
    if (!product) fail('NOT_FOUND', 404, 'این محصول پیدا نشد.')
    return ok(c, { product: productJson(product, picture) })
  })

  routes.post('/catalog/quotes', async (c) => {
    const {
      variant: id,
      amount,
      fields,
      direction,
    } = await readBody(c, {
      variant: z.string().min(1),
      amount: z.string(),
      fields: z.record(z.string(), z.string()).optional(),
      direction: z.literal('sell').optional(),
    })
    if (direction) {
      const product = products.find(({ sell }) => sell?.variantId === id)
      if (!product) fail('NOT_FOUND', 404, 'فعلاً این محصول را از شما نمی‌خریم.')
      return ok(c, { quote: sellQuoteJson(sellQuotes, c.var.customer, product, amount) })
    }
    const product = products.find(({ variants }) => variants.some((variant) => variant.id === id))
    if (!product) fail('NOT_FOUND', 404, 'این محصول پیدا نشد.')
    const variant = product.variants.find((variant) => variant.id === id)!
    const purchase = readPurchase(product, variant, amount, fields ?? {})
    return ok(c, { quote: { ...purchases.create(c.var.customer, purchase), ...purchaseJson(purchase) } })
  })

  routes.post('/catalog/orders', signedIn, idempotent, async (c) => {
    const { quote } = await readBody(c, { quote: z.string().min(1) })
    const purchase = purchases.use(quote, c.var.customer)
    const order = createCatalogOrder(backend, c.var.customer, purchase, picture(purchase.product, false))
    return ok(c, { order: orderJson(order) })
  })

  return routes
}
