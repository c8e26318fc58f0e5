import type { Json } from '#backend/core/answers.ts'
import { offerJson, productJson } from '#backend/market/goods-json.ts'
import type { Market } from '#backend/market/market.ts'
import type { Offer, OfferStatus } from '#backend/market/offer.ts'
import { CodeStock, CountedStock, type Stock } from '#backend/market/stock.ts'
import { offerFieldsOf } from './offer-categories.ts'

const statuses: Record<OfferStatus, [label: string, tone: string]> = {
  pending_review: ['در حال بررسی', 'info'],
  active: ['در حال فروش', 'success'],
  paused: ['متوقف', 'warning'],
  rejected: ['نیاز به اصلاح', 'danger'],
  archived: ['بایگانی', 'neutral'],
}

/** An action that applications don't know yet. */
export const newAction = 'نمایش ویژه'

const actions: Record<OfferStatus, string[]> = {
  pending_review: ['archive'],
  active: ['pause', 'archive'],
  paused: ['resume', 'archive'],
  rejected: ['submit', 'archive'],
  archived: [],
}

export const mayDo = (offer: Offer, action: string) => actionsOf(offer).includes(action)

const actionsOf = ({ status, compareAt }: Offer) =>
  status === 'active' && compareAt ? [...actions.active, newAction] : actions[status]

/** What a list shows of a seller's own offer. */
export function sellerOfferSummaryJson(market: Market, offer: Offer): Json {
  const { status, product } = offer
  const [label, tone] = statuses[status]
  const isPublic = market.products.includes(product)
  const isSold = ({ offer: sold, stage }: (typeof market.orders.all)[number]) => sold === offer && stage === 'over'
  return {
    ...offerJson(offer),
    status: { key: status, label, tone },
    product: { ...productJson(market, product), ...(!isPublic && { slug: '' }) },
    sales: market.orders.all.filter(isSold).length,
  }
}

export const sellerOfferJson = (market: Market, offer: Offer): Json => ({
  ...sellerOfferSummaryJson(market, offer),
  moderation_note: offer.moderationNote ?? null,
  description: offer.description ?? null,
  attributes: offer.attributes ?? {},
  offer_fields: offerFieldsOf(offer.product.category),
  product_expires_on: offer.productExpiresOn ?? null,
  actions: actionsOf(offer),
  ...stockJson(offer.stock),
})

function stockJson(stock: Stock): Json {
  if (stock instanceof CountedStock)
    return { uses_codes: false, stock: { total: stock.total, reserved: stock.reserved } }
  if (!(stock instanceof CodeStock)) throw new Error('a stock of an unknown kind')
  const count = (status: (typeof stock.codes)[number]['status']) => stock.count(status)
  return {
    uses_codes: true,
    codes: {
      available: count('available'),
      reserved: count('reserved'),
      delivered: count('delivered'),
      quarantined: count('quarantined'),
      recent: stock.codes.slice(0, 20).map(({ id, text, status, at }) => ({ id, hint: hintOf(text), status, at })),
    },
  }
}

/** Enough of a code to recognise it: the code itself never comes back. */
const hintOf = (code: string) => `••••${code.length > 8 ? code.slice(-4) : code.slice(-1)}`
