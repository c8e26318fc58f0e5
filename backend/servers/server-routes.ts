import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { facetsJson, planJson } from './plan-json.ts'
import { findPlan, plans } from './plans.ts'
import { addSampleServers } from './sample-servers.ts'
import { actionLabels, serverJson } from './server-json.ts'
import { Servers, systemFor } from './servers.ts'

const noPlan = () => fail('NOT_FOUND', 404, 'این پلن پیدا نشد.')

export const serverRoutes: Feature = (backend) => {
  const { clock, idempotent } = backend
  const routes = newRoutes()
  const servers = new Servers(backend)
  addSampleServers(backend, servers)

  routes.get('/vps/plans', (c) => ok(c, { plans: plans.map(planJson), facets: facetsJson }))

  routes.get('/vps/plans/:key', (c) => ok(c, { plan: planJson(findPlan(c.req.param('key')) ?? noPlan()) }))

  routes.post('/vps/orders', signedIn, idempotent, async (c) => {
    const { plan: slug, os } = await readBody(c, { plan: z.string(), os: z.string().optional() })
    const plan = findPlan(slug) ?? noPlan()
    if (plan.soldOut) fail('PRODUCT_UNAVAILABLE', 409, plan.soldOut, { meta: { reason: 'out_of_stock' } })
    return ok(c, { order: orderJson(servers.order(c.var.customer, plan, systemFor(plan, os))) })
  })

  routes.get('/vps/services', signedIn, (c) => {
    const own = servers.of(c.var.customer).map((server) => serverJson(server, clock))
    return pagedList(c, 'services', own, readQuery(c, pageQuery))
  })

  routes.get('/vps/services/:id', signedIn, (c) =>
    ok(c, { service: serverJson(servers.find(c.var.customer, c.req.param('id')), clock) }),
  )

  routes.get('/vps/services/:id/credentials', signedIn, (c) => {
    const { password, isWithheld } = servers.find(c.var.customer, c.req.param('id'))
    if (!password || isWithheld) fail('ACTION_NOT_ALLOWED', 409, 'رمز عبور این سرور فعلاً در دسترس نیست.')
    return ok(c, { password })
  })

  routes.post('/vps/services/:id/actions', signedIn, async (c) => {
    const server = servers.find(c.var.customer, c.req.param('id'))
    const { action, confirm } = await readBody(c, {
      action: z.enum(['start', 'stop', 'reboot', 'reinstall']),
      confirm: z.literal(true).optional(),
    })
    const { actions } = serverJson(server, clock)
    if ((actions as unknown[]).length === 0) fail('ACTION_NOT_ALLOWED', 409, 'این سرور اکنون در دسترس شما نیست.')
    if (action === 'reinstall' && !confirm) refuse('confirm', 'حذف اطلاعات سرور را تأیید کنید.')
    servers.run(server, action)
    return ok(c, {}, { message: `درخواست «${actionLabels[action]}» ثبت شد.` })
  })

  routes.post('/vps/services/:id/renewals', signedIn, idempotent, (c) => {
    const server = servers.find(c.var.customer, c.req.param('id'))
    if (!serverJson(server, clock).renewable) fail('ACTION_NOT_ALLOWED', 409, 'این سرور قابل تمدید نیست.')
    return ok(c, { order: orderJson(servers.renew(server)) })
  })

  return routes
}
