import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { newId } from '#backend/core/ids.ts'
import { plainCode } from '#backend/core/plain-code.ts'
import { readBody } from '#backend/core/read.ts'
import type { Offer } from '#backend/market/offer.ts'
import { CodeStock, CountedStock } from '#backend/market/stock.ts'
import type { Backend } from '#backend/parts.ts'
import { newProduct, productShape } from './new-product.ts'
import { ownStore } from './own-store.ts'
import { pretendBuyersFor } from './pretend-buyers.ts'
import { readTerms, termsShape } from './read-offer.ts'
import { mayDo, newAction, sellerOfferJson, sellerOfferSummaryJson } from './seller-offer-json.ts'

const reviewSeconds = 20

/** A seller's own offers. Staff looks at each that is new or changed before buyers see it. */
export function offerRoutes(backend: Backend) {
  const { clock, market, push } = backend
  const routes = newRoutes()
  const attractBuyers = pretendBuyersFor(backend)

  const find = (customer: Customer, id: string): Offer => {
    const store = ownStore(market, customer)
    const offer = market.offers.find((candidate) => candidate.id === id && candidate.store === store)
    return offer ?? fail('NOT_FOUND', 404, 'این محصول پیدا نشد.')
  }

  function review(offer: Offer, after: Offer['status'] = 'active') {
    offer.status = 'pending_review'
    clock.after(reviewSeconds, () => {
      if (offer.status !== 'pending_review') return
      const { product, store, delivery, description } = offer
      const isClear = delivery === 'instant' || description !== undefined
      offer.moderationNote = isClear ? undefined : 'در توضیحات بنویسید خریدار چه چیزی را و چگونه تحویل می‌گیرد.'
      offer.status = isClear ? after : 'rejected'
      if (isClear && !market.products.includes(product)) market.products.push(product)
      push.send(store.owner!, {
        notification: { title: isClear ? 'محصول شما تأیید شد' : 'محصول شما نیاز به اصلاح دارد', body: product.title },
        data: { type: 'market.offer', route: `/market/seller/offers/${offer.id}` },
      })
      attractBuyers(offer)
    })
  }

  routes.get('/', signedIn, (c) => {
    const store = ownStore(market, c.var.customer)
    const own = market.offers.filter((offer) => offer.store === store)
    return ok(c, { offers: own.map((offer) => sellerOfferSummaryJson(market, offer)) })
  })

  routes.post('/', signedIn, async (c) => {
    const store = ownStore(market, c.var.customer)
    const { delivery_type: delivery, ...sent } = await readBody(c, {
      ...productShape,
      ...termsShape,
      delivery_type: z.enum(['instant', 'manual']),
    })
    const known = market.products.find(({ id }) => id === sent.product)
    if (sent.product && !known) refuse('product', 'این محصول دیگر در بازار نیست.')
    const isOffered = market.offers.some(
      ({ product, status, ...other }) => other.store === store && product === known && status !== 'archived',
    )
    if (isOffered) refuse('product', 'این محصول را همین حالا هم می‌فروشید.')
    const product = known ?? newProduct(backend, store, sent)
    const offer: Offer = {
      ...readTerms(sent, product.category, delivery),
      id: newId('ofr'),
      store,
      product,
      delivery,
      status: 'pending_review',
      stock: delivery === 'instant' ? new CodeStock(clock) : new CountedStock(0),
    }
    market.offers.unshift(offer)
    review(offer)
    return ok(c, { offer: sellerOfferJson(market, offer) })
  })

  routes.get('/:id', signedIn, (c) =>
    ok(c, { offer: sellerOfferJson(market, find(c.var.customer, c.req.param('id'))) }),
  )

  routes.post('/:id', signedIn, async (c) => {
    const sent = await readBody(c, termsShape)
    const offer = find(c.var.customer, c.req.param('id'))
    const { status, delivery, product, attributes } = offer
    if (status === 'archived') fail('ACTION_NOT_ALLOWED', 409, 'محصول بایگانی‌شده را نمی‌توان ویرایش کرد.')
    const terms = readTerms(sent, product.category, delivery)
    Object.assign(offer, terms, { attributes: { ...attributes, ...terms.attributes } })
    review(offer, status === 'paused' ? 'paused' : 'active')
    return ok(c, { offer: sellerOfferJson(market, offer) }, { message: 'تغییرات ثبت شد و پس از بررسی دیده می‌شود.' })
  })

  routes.post('/:id/stock', signedIn, async (c) => {
    const { stock: total } = await readBody(c, { stock: z.number().int().min(0).max(999_999) })
    const offer = find(c.var.customer, c.req.param('id'))
    const { stock } = offer
    if (!(stock instanceof CountedStock))
      fail('ACTION_NOT_ALLOWED', 409, 'موجودی این محصول همان تعداد کدهای آن است؛ برای افزایش موجودی، کد اضافه کنید.')
    stock.set(total)
    attractBuyers(offer)
    return ok(c, { offer: sellerOfferJson(market, offer) })
  })

  routes.post('/:id/state', signedIn, async (c) => {
    const { action } = await readBody(c, { action: z.string() })
    const offer = find(c.var.customer, c.req.param('id'))
    if (!mayDo(offer, action)) fail('ACTION_NOT_ALLOWED', 409, 'این کار در وضعیت فعلی محصول ممکن نیست.')
    if (action === 'submit') review(offer)
    else if (action !== newAction)
      offer.status = ({ pause: 'paused', resume: 'active', archive: 'archived' } as const)[action]!
    const message = action === newAction ? 'محصول شما یک روز در بالای فهرست دیده می‌شود.' : null
    return ok(c, { offer: sellerOfferJson(market, offer) }, { message })
  })

  routes.post('/:id/codes', signedIn, async (c) => {
    const { codes } = await readBody(c, { codes: z.string().min(1) })
    const offer = find(c.var.customer, c.req.param('id'))
    const texts = codes
      .split('\n')
      .map((line) => line.trim())
      .filter(plainCode)
    market.addCodes(offer, texts)
    attractBuyers(offer)
    const message = texts.length > 1 ? `${texts.length} کد افزوده شد.` : null
    return ok(c, { offer: sellerOfferJson(market, offer) }, { message })
  })

  routes.post('/:id/codes/void', signedIn, async (c) => {
    const { codes } = await readBody(c, { codes: z.array(z.string()).min(1) })
    const offer = find(c.var.customer, c.req.param('id'))
    if (!(offer.stock instanceof CodeStock)) fail('ACTION_NOT_ALLOWED', 409, 'این محصول کدی ندارد.')
    offer.stock.void(codes)
    return ok(c, { offer: sellerOfferJson(market, offer) })
  })

  return routes
}
