import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { canTrade } from './buy.ts'
import { coverContacts } from './cover-contacts.ts'
import { unitPrice } from './offer.ts'
import { priceOfferJson } from './price-offer-json.ts'
import { readToman } from './toman.ts'

export const priceOfferRoutes: Feature = ({ market }) => {
  const routes = newRoutes()

  routes.post('/offers/:id/price-offers', signedIn, async (c) => {
    const { unit_toman, quantity, message } = await readBody(c, {
      unit_toman: z.string(),
      quantity: z.number().int().positive(),
      message: z.string().min(1).max(500).optional(),
    })
    const buyer = c.var.customer
    const offer = market.offer(c.req.param('id'))
    const proposed = readToman('unit_toman', unit_toman)
    if (!canTrade(buyer)) fail('RESTRICTED', 403, 'خرید از بازار برای حساب شما بسته است؛ با پشتیبانی تماس بگیرید.')
    if (offer.store.owner === buyer) fail('ACTION_NOT_ALLOWED', 409, 'این محصول خودتان است.')
    if (proposed >= unitPrice(offer, quantity)) refuse('unit_toman', 'قیمت پیشنهادی باید از قیمت فعلی کمتر باشد.')
    market.priceOffers.propose({
      buyer,
      offer,
      quantity,
      unitPrice: proposed,
      ...(message && { message: coverContacts(message) }),
    })
    return ok(c)
  })

  routes.get('/price-offers', signedIn, (c) => {
    const own = market.priceOffers.all.filter(({ buyer }) => buyer === c.var.customer)
    return pagedList(
      c,
      'proposals',
      own.map((priceOffer) => priceOfferJson(market, priceOffer, 'buyer')),
      readQuery(c, pageQuery),
    )
  })

  routes.post('/price-offers/:id/cancel', signedIn, (c) => {
    market.priceOffers.cancel(market.priceOffers.find(c.req.param('id'), ({ buyer }) => buyer === c.var.customer))
    return ok(c)
  })

  return routes
}
