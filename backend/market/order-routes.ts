import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readForm, readQuery, sentFile } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { buy } from './buy.ts'
import { disputeReasons, totalOf } from './market-order.ts'
import { canReveal, marketOrderJson } from './market-order-json.ts'
import { disputeJson } from './thread-json.ts'
import { toman } from './toman.ts'

export const orderRoutes: Feature = ({ clock, idempotent, market }) => {
  const routes = newRoutes()
  const find = (buyer: Customer, id: string) => market.orders.find(id, (order) => order.buyer === buyer)

  routes.post('/orders', signedIn, idempotent, async (c) => {
    const { lines, coupons } = await readBody(c, {
      lines: z.tuple([
        z.strictObject({
          offer: z.string(),
          quantity: z.number().int().positive(),
          price_offer: z.string().optional(),
        }),
      ]),
      coupons: z.tuple([z.string().trim().min(1)]).optional(),
    })
    const [{ offer, quantity, price_offer: priceOffer }] = lines
    const order = buy(market, c.var.customer, { offer, quantity, priceOffer, coupon: coupons?.[0] })
    const total = toman(totalOf(order))
    return ok(c, { order: { id: order.checkout.id, total, sub_orders: [{ id: order.id, total }] } })
  })

  routes.get('/orders', signedIn, (c) => {
    const own = market.orders.all.filter(({ buyer }) => buyer === c.var.customer)
    return pagedList(
      c,
      'orders',
      own.map((order) => marketOrderJson(order, 'buyer')),
      readQuery(c, pageQuery),
    )
  })

  routes.get('/orders/:id', signedIn, (c) =>
    ok(c, { order: marketOrderJson(find(c.var.customer, c.req.param('id')), 'buyer') }),
  )

  routes.get('/orders/:id/units/:unit', signedIn, (c) => {
    const order = find(c.var.customer, c.req.param('id'))
    const unit = order.units.find(({ id }) => id === c.req.param('unit'))
    if (!unit || !canReveal(order, unit)) fail('NOT_FOUND', 404, 'محتوای این واحد در دسترس نیست.')
    return ok(c, { code: unit.content, note: order.note ?? null })
  })

  routes.post('/orders/:id/confirm', signedIn, (c) => {
    const order = find(c.var.customer, c.req.param('id'))
    if (order.stage !== 'inspection') fail('ACTION_NOT_ALLOWED', 409, 'این سفارش دیگر در مهلت بررسی نیست.')
    if (order.isWithheld) fail('ACTION_NOT_ALLOWED', 409, 'تا کد پنهان است، نمی‌توان دریافت سالم را تأیید کرد.')
    market.orders.settle(order, 'خریدار دریافت سالم را تأیید کرد')
    return ok(c)
  })

  routes.post('/orders/:id/review', signedIn, async (c) => {
    const { positive, body } = await readBody(c, {
      positive: z.boolean(),
      body: z.string().min(1).max(1500).optional(),
    })
    const order = find(c.var.customer, c.req.param('id'))
    if (!marketOrderJson(order, 'buyer').can_review)
      fail('ACTION_NOT_ALLOWED', 409, 'برای این سفارش پیش‌تر نظر داده‌اید.')
    order.review = market.reviews.add({
      store: order.offer.store,
      order: order.id,
      isPositive: positive,
      ...(body && { body }),
      at: clock.iso(),
    })
    return ok(c, {}, { message: 'ممنون! نظر شما برای خریداران دیگر نمایش داده می‌شود.' })
  })

  routes.post('/orders/:id/disputes', signedIn, async (c) => {
    const form = await readForm(c, {
      reason: z.enum(disputeReasons.map(({ key }) => key)),
      description: z.string().max(3000),
      'units[]': z.array(z.string()),
      'files[]': z.array(sentFile).max(5),
    })
    const order = find(c.var.customer, c.req.param('id'))
    if (order.stage !== 'inspection') fail('ACTION_NOT_ALLOWED', 409, 'مهلت گزارش مشکل این سفارش تمام شده است.')
    if (form.description.trim().length < 10) refuse('description', 'شرح مشکل را کامل‌تر بنویسید.')
    const dispute = market.disputes.open(order, {
      reason: form.reason,
      description: form.description,
      unitIds: form['units[]'],
      files: form['files[]'],
    })
    return ok(c, { dispute: disputeJson(dispute, c.var.customer) })
  })

  return routes
}
