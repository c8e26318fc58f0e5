import { z } from 'zod'
import { ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readQuery } from '#backend/core/read.ts'
import { brandJson, categoryJson } from '#backend/market/goods-json.ts'
import { searchProducts } from '#backend/market/search-products.ts'
import type { Backend } from '#backend/parts.ts'
import { currencies, manualDeliveryMaxHours, regions, rulesOf } from './offer-categories.ts'
import { ownStore } from './own-store.ts'

/** What the editor of a new offer asks for. */
export function offerFormRoutes({ market }: Backend) {
  const routes = newRoutes()

  routes.get('/offer-form', signedIn, (c) => {
    const { level } = ownStore(market, c.var.customer)
    const categories = market.categories.map((category) => {
      const { kind, isValued = false, isManualOnly = false, minLevel = 1, fields } = rulesOf(category)
      return {
        ...categoryJson(category),
        kind_label: kind,
        valued: isValued,
        manual_only: isManualOnly,
        min_level: minLevel,
        allowed: level.value >= minLevel,
        fields,
      }
    })
    return ok(c, {
      categories,
      brands: market.brands.map(brandJson),
      regions,
      currencies: Object.keys(currencies),
      manual_delivery_max_hours: manualDeliveryMaxHours,
    })
  })

  routes.get('/catalog', signedIn, (c) => {
    const { q, category } = readQuery(c, { q: z.string().min(2), category: z.string().optional() })
    const found = searchProducts(market, { q, category }).slice(0, 8)
    return ok(c, {
      products: found.map(({ id, title, face = null, region = null }) => ({ id, title, face, region })),
    })
  })

  return routes
}
