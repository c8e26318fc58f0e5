import { newRoutes } from '#backend/core/api.ts'
import type { Feature } from '#backend/parts.ts'
import { disputeRoutes } from './dispute-routes.ts'
import { goodsRoutes } from './goods-routes.ts'
import { conversationRoutes, messageRoutes } from './message-routes.ts'
import { orderRoutes } from './order-routes.ts'
import { priceOfferRoutes } from './price-offer-routes.ts'
import { addSampleMarket } from './sample/sample-market.ts'
import { savedRoutes } from './saved-routes.ts'

/** The calls of buyers, and those that sellers share with them. */
export const marketRoutes: Feature = (backend) => {
  addSampleMarket(backend)
  const routes = newRoutes()
  for (const part of [goodsRoutes, savedRoutes, orderRoutes, priceOfferRoutes, disputeRoutes]) {
    routes.route('/market', part(backend))
  }
  routes.route('/market/messages', messageRoutes(backend))
  routes.route('/market/messages', conversationRoutes(backend, 'buyer'))
  routes.route('/market/seller/messages', conversationRoutes(backend, 'seller'))
  return routes
}
