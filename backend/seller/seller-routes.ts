import { ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import type { Feature } from '#backend/parts.ts'
import { financeRoutes } from './finance-routes.ts'
import { hubJson } from './hub-json.ts'
import { levelJson } from './level-json.ts'
import { offerFormRoutes } from './offer-form-routes.ts'
import { offerRoutes } from './offer-routes.ts'
import { onboardingRoutes } from './onboarding-routes.ts'
import { ownStore } from './own-store.ts'
import { SellerRecords } from './seller-records.ts'
import { settingsRoutes } from './settings-routes.ts'
import { tradeRoutes } from './trade-routes.ts'

/** The calls of sellers. */
export const sellerRoutes: Feature = (backend) => {
  const { clock, market } = backend
  const routes = newRoutes()
  const records = new SellerRecords()

  routes.get('/market/seller', signedIn, (c) => {
    const { customer } = c.var
    const store = market.storeOf(customer)
    return ok(c, store ? hubJson(market, clock, customer, store) : { seller: null, registration_open: true })
  })

  routes.route('/market/seller/offers', offerRoutes(backend))
  for (const part of [offerFormRoutes, tradeRoutes]) routes.route('/market/seller', part(backend))
  routes.get('/market/seller/level', signedIn, (c) => ok(c, levelJson(ownStore(market, c.var.customer), clock)))

  routes.route('/market/seller/onboarding', onboardingRoutes(backend, records))
  for (const part of [settingsRoutes, financeRoutes]) routes.route('/market/seller', part(backend, records))
  return routes
}
