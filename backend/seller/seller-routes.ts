import { ok } from '#backend/core/answers.ts'
import { type Feature, newRoutes, signedIn } from '#backend/core/api.ts'
import { hubJson } from './hub-json.ts'

/** The calls of sellers. */
export const sellerRoutes: Feature = ({ clock, market }) => {
  const routes = newRoutes()

  routes.get('/market/seller', signedIn, (c) => {
    const { customer } = c.var
    const store = market.storeOf(customer)
    return ok(c, store ? hubJson(market, clock, customer, store) : { seller: null, registration_open: true })
  })

  return routes
}
