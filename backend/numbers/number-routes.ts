/*
 * Offers the catalogue of numbers to everybody, and ordering, following and cancelling to
 * signed-in customers. Orders and activations go through one Activations object made here, which
 * also receives the sample numbers. What sells out while the program runs is kept in a set beside
 * it and laid over the catalogue's offers, so the country list and the order route agree. Payment
 * isn't handled here: an order is only created, and its number follows once it is paid.
 */
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import type { Feature } from '#backend/parts.ts'
import { activationJson } from './activation-json.ts'
import { Activations } from './activations.ts'
import { findService, type Offer, offersOf, popularOffers, services } from './number-catalog.ts'
import { countryJson, offerJson, serviceJson } from './number-json.ts'
import { addSampleNumbers } from './sample-numbers.ts'

const notice = 'قیمت پیش از پرداخت دوباره بررسی می‌شود. اگر شماره تحویل نشود، مبلغ خودکار بازگردانده می‌شود.'

export const numberRoutes: Feature = (backend) => {
  const { idempotent } = backend
  const routes = newRoutes()
  const activations = new Activations(backend)
  addSampleNumbers(backend, activations)
  /** Numbers that ran out when somebody ordered the last one. */
  const soldOut = new Set<string>()
  // The space keeps pairs apart: service 1 with country 18 is "1 18", service 11 with country 8 is
  // "11 8".
  const keyOf = ({ service, country }: Offer) => `${service.id} ${country.id}`
  // Copies each offer with its present state; an offer taken from here earlier doesn't change when
  // the set does.
  const currentOffers = (service: Offer['service']) =>
    offersOf(service).map((offer) => ({ ...offer, isSoldOut: offer.isSoldOut || soldOut.has(keyOf(offer)) }))

  routes.get('/virtual-numbers/services', (c) => {
    const { featured, q, offset, limit } = readQuery(c, {
      featured: z.literal('1').optional(),
      q: z.string().min(1).default(''),
      offset: z.coerce.number().int().min(0).default(0),
      limit: z.coerce.number().int().min(1).max(100).default(30),
    })
    // With featured set, the search text is ignored and the first six services are taken in
    // catalogue order.
    const found = featured
      ? services.slice(0, 6)
      : search(services, q, ({ name, nameEn, slug }) => [`${name} ${nameEn} ${slug}`])
    // The page is cut after the search, so offset and limit count matches. For 45 matches, offset
    // 30 and limit 30 show 15, and has_more is false as 60 is not below 45.
    const shown = found.slice(offset, offset + limit)
    return ok(
      c,
      { services: shown.map((service) => serviceJson(backend, service)) },
      { meta: { has_more: offset + limit < found.length } },
    )
  })

  routes.get('/virtual-numbers/popular', (c) =>
    ok(c, { options: popularOffers.map((offer) => offerJson(backend, offer)) }),
  )

  routes.get('/virtual-numbers/services/:key/countries', (c) => {
    const service = findService(c.req.param('key')) ?? fail('NOT_FOUND', 404, 'این سرویس پیدا نشد.')
    return ok(c, {
      service: serviceJson(backend, service),
      countries: currentOffers(service).map((offer) => countryJson(backend, offer)),
      notice,
    })
  })

  routes.post('/virtual-numbers/orders', signedIn, idempotent, async (c) => {
    const { service_id, country_id } = await readBody(c, { service_id: z.int(), country_id: z.int() })
    const service = findService(String(service_id))
    // An unknown service and a country that it doesn't offer both leave this undefined, and are
    // refused below like a sold-out number.
    const offer = service && currentOffers(service).find(({ country }) => country.id === country_id)
    // Must come before the check below. The offer was made before this entry, so its own isSoldOut
    // is still false, and only the second look into the set refuses this very order. The entry
    // holds for this service alone; the country stays available for others until it is ordered
    // there.
    if (offer?.country.trouble === 'sold_out') soldOut.add(keyOf(offer))
    // Without a message: the application has its own for this.
    if (!offer || offer.isSoldOut || soldOut.has(keyOf(offer))) fail('PRODUCT_UNAVAILABLE', 409, '')
    return ok(c, { order: orderJson(activations.order(c.var.customer, offer)) })
  })

  routes.get('/virtual-numbers/activations/:id', signedIn, (c) =>
    ok(c, { activation: activationJson(backend, activations.find(c.var.customer, c.req.param('id'))) }),
  )

  routes.post('/virtual-numbers/activations/:id/cancel', signedIn, (c) => {
    const activation = activations.find(c.var.customer, c.req.param('id'))
    // Ends the request with an error when cancelling isn't allowed. Otherwise the same object has
    // changed, so the answer below already says cancelling.
    activations.cancel(activation)
    return ok(c, { activation: activationJson(backend, activation) }, { message: 'درخواست لغو ثبت شد.' })
  })

  return routes
}
