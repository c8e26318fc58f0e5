import type { Customer } from '#backend/core/accounts.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Market } from './market.ts'
import type { Offer } from './offer.ts'
import type { Brand, Category, Product } from './product.ts'
import type { Review } from './reviews.ts'
import { isOnVacation, type Store } from './store.ts'
import { toman } from './toman.ts'

export const categoryJson = ({ slug, name, parent }: Category): Json => ({ slug, name, parent })

export const brandJson = ({ slug, name }: Brand): Json => ({ slug, name, logo: null })

export function productJson(market: Market, product: Product): Json {
  const { id, slug, title, brand, region, face, image, transparentImage, description, usageNotes } = product
  const offers = market.offersForSale().filter((offer) => offer.product === product)
  const buyable = offers.filter(market.canBuy)
  const prices = (buyable.length > 0 ? buyable : offers).map(({ price }) => price)
  return {
    id,
    slug,
    title,
    brand: brand ? brandJson(brand) : null,
    region: region ? { name: region } : null,
    face: face ? { label: face } : null,
    image,
    transparent_image: transparentImage ?? null,
    offers_count: offers.length,
    available: buyable.length > 0,
    instant: buyable.some(({ delivery }) => delivery === 'instant'),
    from_price: prices.length > 0 ? toman(Math.min(...prices)) : null,
    description: description ?? null,
    usage_notes: usageNotes ?? null,
  }
}

const day = 86_400_000

/** A store as `visitor` sees it. */
export function storeJson(store: Store, clock: Clock, visitor: Customer | undefined): Json {
  const { ratings, followers } = store
  const satisfaction = Math.round((ratings.positive / ratings.all) * 100)
  return {
    slug: store.slug,
    name: store.name,
    business: store.isBusiness,
    level: { value: store.level.value, name: store.level.name },
    satisfaction: ratings.all > 0 ? { label: `${satisfaction}٪ رضایت` } : null,
    completed_sales: store.completedSales,
    avatar: store.avatar ?? null,
    on_vacation: isOnVacation(store, clock),
    about: store.about ?? null,
    tagline: store.tagline ?? null,
    joined_days: Math.floor((clock.now() - Date.parse(store.joinedAt)) / day),
    avg_delivery_minutes: store.averageDeliveryMinutes ?? null,
    working_hours: store.workingHours,
    followers: store.otherFollowers + followers.size,
    following: visitor !== undefined && followers.has(visitor),
    mine: visitor !== undefined && store.owner === visitor,
  }
}

/** An offer without its seller. */
export const offerJson = (offer: Offer): Json => ({
  id: offer.id,
  price: toman(offer.price),
  compare_at: offer.compareAt ? toman(offer.compareAt) : null,
  discount_percent: offer.compareAt ? Math.round((1 - offer.price / offer.compareAt) * 100) : null,
  delivery: { type: offer.delivery, eta_minutes: offer.etaMinutes ?? null },
  available: offer.stock.left,
  quantity: { min: offer.min, max: offer.max },
  tiers: offer.tiers.map(({ minQuantity, percent }) => ({ min_quantity: minQuantity, discount_percent: percent })),
  terms: offer.terms ?? null,
  refund_terms: offer.refundTerms ?? null,
  support_days: offer.supportDays ?? null,
})

/** A review as everybody sees it. */
export const reviewJson = ({ id, isPositive, body, reply, at }: Review): Json => ({
  id,
  positive: isPositive,
  body: body ?? null,
  reply: reply ?? null,
  at,
})
