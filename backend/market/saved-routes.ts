/*
 * Serves the signed-in customer's wishlist and alerts, the reasons for a report, the report itself
 * and a link to the web site. Handlers check the request body where there is one, look products up
 * by the slug in the address and leave the keeping to the market's wishlists and alerts. Products
 * and alerts are turned into JSON on the way out, with amounts passing through the toman helpers
 * in both directions. Only the list of reasons can be read without signing in.
 */
import { z } from 'zod'
import { type Json, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { newId } from '#backend/core/ids.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import type { Alert } from './alerts.ts'
import { productJson } from './goods-json.ts'
import { readToman, toman } from './toman.ts'

/**
 * The keys are also the values that a report may give as its reason, so an entry added here is
 * both listed and accepted.
 */
const reportReasons = [
  { key: 'fraud', label: 'کلاه‌برداری یا کالای جعلی' },
  { key: 'wrong_info', label: 'اطلاعات نادرست' },
  { key: 'forbidden', label: 'فروش کالای غیرمجاز' },
  { key: 'contact', label: 'درخواست پرداخت بیرون از وارنلو' },
  { key: 'other', label: 'مورد دیگر' },
]

/** What customers keep, watch and report, and the way to the pages that only the web site has. */
export const savedRoutes: Feature = ({ market }) => {
  const routes = newRoutes()

  routes.get('/wishlist', signedIn, (c) =>
    ok(c, { products: market.wishlists.of(c.var.customer).map((product) => productJson(market, product)) }),
  )

  // One address both adds and removes; the answer carries what the toggle returned, so the caller
  // need not know the earlier state.
  routes.post('/wishlist/:slug', signedIn, (c) =>
    ok(c, { wishlisted: market.wishlists.toggle(c.var.customer, market.product(c.req.param('slug'))) }),
  )

  // Defined inside the feature because the product's JSON needs the market. A missing target is
  // written as null, so the key is present in each alert.
  const alertJson = ({ id, type, product, target }: Alert): Json => ({
    id,
    type,
    label: type === 'price' ? 'وقتی ارزان شد' : 'وقتی موجود شد',
    product: productJson(market, product),
    target: target ? toman(target) : null,
  })

  routes.get('/alerts', signedIn, (c) => ok(c, { alerts: market.alerts.of(c.var.customer).map(alertJson) }))

  routes.post('/alerts/:slug', signedIn, async (c) => {
    const { type, target_toman } = await readBody(c, {
      type: z.enum(['price', 'stock']),
      target_toman: z.string().optional(),
    })
    const { customer } = c.var
    const product = market.product(c.req.param('slug'))
    // The key is left out altogether when no target was sent. A sent one goes through readToman,
    // which is given the field's name along with the text.
    const target = target_toman === undefined ? {} : { target: readToman('target_toman', target_toman) }
    market.alerts.set({ customer, product, type, ...target })
    // Only a price alert is confirmed with a message; for stock it is null.
    return ok(c, {}, { message: type === 'price' ? 'وقتی ارزان شد، خبرتان می‌کنیم.' : null })
  })

  // The customer goes along with the id, so the deletion is asked for on behalf of whoever is
  // signed in.
  routes.delete('/alerts/:id', signedIn, (c) => {
    market.alerts.delete(c.var.customer, c.req.param('id'))
    return ok(c)
  })

  routes.get('/report-reasons', (c) => ok(c, { reasons: reportReasons }))

  routes.post('/reports', signedIn, async (c) => {
    const { subject_type, subject } = await readBody(c, {
      subject_type: z.enum(['product', 'seller']),
      subject: z.string(),
      reason: z.enum(reportReasons.map(({ key }) => key)),
      details: z.string().min(1).max(2000).optional(),
    })
    if (subject_type === 'product') market.product(subject)
    else market.store(subject)
    return ok(c)
  })

  // As on the real web site, the address is good for signing its holder in.
  routes.post('/web-link', signedIn, async (c) => {
    await readBody(c, { path: z.string().startsWith('/market') })
    return ok(c, { url: `/backend/legal/market-site?ticket=${newId()}` })
  })

  return routes
}
