import { ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import type { Feature } from '#backend/parts.ts'

export const brandProfileRoutes: Feature = ({ brands }) => {
  const routes = newRoutes()
  routes.get('/ai/brand-profiles', signedIn, (c) =>
    ok(c, { profiles: brands.of(c.var.customer), schema: { max_profiles: 5 } }),
  )
  return routes
}
