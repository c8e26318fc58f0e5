import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { coverContacts, hasCovered } from '#backend/market/cover-contacts.ts'
import { reviewJson } from '#backend/market/goods-json.ts'
import { marketOrderJson } from '#backend/market/market-order-json.ts'
import { priceOfferJson } from '#backend/market/price-offer-json.ts'
import type { Backend } from '#backend/parts.ts'
import { ownStore } from './own-store.ts'

/** What buyers want of a seller: their orders, the prices they propose, and what they say afterwards. */
export function tradeRoutes({ market }: Backend) {
  const routes = newRoutes()

  /** Sellers see what was paid for. */
  const ordersOf = (customer: Customer) => {
    const store = ownStore(market, customer)
    return market.orders.all.filter(({ offer, checkout }) => offer.store === store && checkout.paidAt)
  }

  const findOrder = (customer: Customer, id: string) =>
    ordersOf(customer).find((order) => order.id === id) ?? fail('NOT_FOUND', 404, 'این سفارش پیدا نشد.')

  routes.get('/orders', signedIn, (c) => {
    const orders = ordersOf(c.var.customer).map((order) => marketOrderJson(order, 'seller'))
    return pagedList(c, 'orders', orders, readQuery(c, pageQuery))
  })

  routes.get('/orders/:id', signedIn, (c) =>
    ok(c, { order: marketOrderJson(findOrder(c.var.customer, c.req.param('id')), 'seller') }),
  )

  routes.post('/orders/:id/deliver', signedIn, async (c) => {
    const { units, note } = await readBody(c, {
      units: z.record(z.string(), z.string().min(1)),
      note: z.string().min(1).max(1000).optional(),
    })
    const order = findOrder(c.var.customer, c.req.param('id'))
    const contents = Object.entries(units)
    const short = contents.find(([, content]) => content.length < 4)
    if (short) refuse(`units.${short[0]}`, 'محتوای تحویل کوتاه است؛ کد یا اطلاعات را کامل بنویسید.')
    const stored = contents.find(([, content]) => market.isStored(content))
    if (stored) refuse(`units.${stored[0]}`, 'این کد در موجودی بازار است و ممکن است به خریدار دیگری برسد.')
    market.orders.deliver(order, new Map(contents), note)
    return ok(c, { order: marketOrderJson(order, 'seller') })
  })

  routes.get('/price-offers', signedIn, (c) => {
    const store = ownStore(market, c.var.customer)
    const received = market.priceOffers.all.filter(({ offer }) => offer.store === store)
    return pagedList(
      c,
      'proposals',
      received.map((priceOffer) => priceOfferJson(market, priceOffer, 'seller')),
      readQuery(c, pageQuery),
    )
  })

  routes.post('/price-offers/:id', signedIn, async (c) => {
    const { decision } = await readBody(c, { decision: z.enum(['accept', 'reject']) })
    const store = ownStore(market, c.var.customer)
    market.priceOffers.decide(
      market.priceOffers.find(c.req.param('id'), ({ offer }) => offer.store === store),
      decision,
    )
    const message = decision === 'accept' ? 'پیشنهاد را پذیرفتید. خریدار تا دو ساعت می‌تواند با این قیمت بخرد.' : null
    return ok(c, {}, { message })
  })

  routes.get('/reviews', signedIn, (c) => {
    const reviews = market.reviews.of(ownStore(market, c.var.customer)).map((review) => ({
      ...reviewJson(review),
      order: review.order ?? null,
      status: { key: 'published', label: 'منتشرشده', tone: 'success' },
      can_reply: !review.reply,
    }))
    return pagedList(c, 'reviews', reviews, readQuery(c, pageQuery))
  })

  routes.post('/reviews/:id/reply', signedIn, async (c) => {
    const { reply } = await readBody(c, { reply: z.string().min(1).max(1000) })
    const own = market.reviews.of(ownStore(market, c.var.customer))
    const review = own.find(({ id }) => String(id) === c.req.param('id'))
    if (!review) fail('NOT_FOUND', 404, 'این نظر پیدا نشد.')
    if (hasCovered(coverContacts(reply))) refuse('reply', 'در پاسخ، شماره تلفن، نشانی سایت یا شناسهٔ پیام‌رسان ننویسید.')
    market.reviews.reply(review, reply)
    return ok(c)
  })

  return routes
}
