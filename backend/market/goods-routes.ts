import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readQuery } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { canTrade } from './buy.ts'
import { brandJson, categoryJson, offerJson, productJson, reviewJson, storeJson } from './goods-json.ts'
import { searchProducts } from './search-products.ts'
import { sortOffers } from './sort-offers.ts'

const homeSections = [
  { key: 'popular', title: 'پرفروش‌ترین‌ها' },
  { key: 'instant', title: 'تحویل آنی' },
  { key: 'cheapest', title: 'ارزان‌ترین‌ها' },
  { key: 'newest', title: 'تازه‌های بازار' },
]

/** What everybody can look at: products, their offers, stores. */
export const goodsRoutes: Feature = ({ clock, market }) => {
  const routes = newRoutes()
  const categories = () => market.categories.map(categoryJson)

  routes.get('/home', (c) => {
    const popular = searchProducts(market, { sort: 'popular' }).slice(0, 8)
    const section = ({ key, title }: (typeof homeSections)[number]) => {
      const products = searchProducts(market, { sort: key })
        // Most popular ones arrive at once as well: the second row would begin like the first.
        .filter((product) => key !== 'instant' || !popular.includes(product))
        .slice(0, 8)
      return { key, title, products: products.map((product) => productJson(market, product)) }
    }
    const best = market.stores
      .filter(({ status }) => status === 'active')
      .sort((a, b) => b.completedSales - a.completedSales)
      .slice(0, 4)
    return ok(c, {
      categories: categories(),
      brands: market.brands.slice(0, 12).map(brandJson),
      sections: homeSections.map(section),
      top_sellers: best.map((store) => storeJson(store, clock, c.var.customer)),
      can_trade: canTrade(c.var.customer),
      purchase: 'app',
      links: { rules: '/backend/legal/market-rules' },
    })
  })

  routes.get('/categories', (c) => ok(c, { categories: categories() }))

  routes.get('/search', (c) => {
    const text = z.string().min(1).optional()
    const { page, per_page, ...filters } = readQuery(c, {
      ...pageQuery,
      q: text,
      category: text,
      brand: text,
      sort: text,
      delivery: z.literal('instant').optional(),
    })
    const found = searchProducts(market, filters).map((product) => productJson(market, product))
    return pagedList(c, 'products', found, { page, per_page })
  })

  routes.get('/products/:slug', (c) => {
    const { sort } = readQuery(c, { sort: z.enum(['price', 'trust', 'speed']) })
    const product = market.product(c.req.param('slug'))
    const offers = market.offersForSale().filter((offer) => offer.product === product)
    return ok(c, {
      product: productJson(market, product),
      offers: sortOffers(offers, sort).map((offer) => ({
        ...offerJson(offer),
        seller: storeJson(offer.store, clock, c.var.customer),
      })),
      can_trade: canTrade(c.var.customer),
      purchase: 'app',
      wishlisted: market.wishlists.has(c.var.customer, product),
    })
  })

  routes.get('/sellers/:slug', (c) => {
    const store = market.store(c.req.param('slug'))
    const offers = market.offersForSale().filter((offer) => offer.store === store)
    return ok(c, {
      seller: storeJson(store, clock, c.var.customer),
      offers: offers.map((offer) => ({ ...offerJson(offer), product: productJson(market, offer.product) })),
      reviews: market.reviews.of(store).slice(0, 10).map(reviewJson),
    })
  })

  routes.post('/sellers/:slug/follow', signedIn, (c) => {
    const { owner, followers } = market.store(c.req.param('slug'))
    const { customer } = c.var
    if (owner === customer) fail('ACTION_NOT_ALLOWED', 409, 'این فروشگاه خودتان است.')
    const following = !followers.delete(customer)
    if (following) followers.add(customer)
    return ok(c, { following })
  })

  return routes
}
