/*
 * Lets a developer or script steer the running back end over HTTP: look up codes, add to the
 * script, move the clock, switch the start configuration, reset, and read the request log. The
 * check of the sender is registered before the routes, so Hono runs it ahead of each of them.
 */
import type { HttpBindings } from '@hono/node-server'
import { Hono } from 'hono'
import { isSituation } from '#backend/config/start-config.ts'
import type { Scripted } from '#backend/core/script.ts'
import type { Backend } from '#backend/parts.ts'

const loopback = new Set(['127.0.0.1', '::1', '::ffff:127.0.0.1'])

/** For developers and scripts on this machine: what the journeys do with the back end in their own process. */
export function controlRoutes({ clock, codes, faults, log, script, startConfig }: Backend, reset: () => void) {
  const routes = new Hono<{ Bindings: Partial<HttpBindings> }>()

  routes.use(async (c, next) => {
    const address = c.env.incoming?.socket.remoteAddress
    // A page of another site, open in a browser on this machine, also comes from a loopback
    // address, so the address alone wouldn't tell it apart.
    const fromOtherSite = c.req.header('Sec-Fetch-Site') === 'cross-site'
    if (fromOtherSite || (address && !loopback.has(address))) return c.text('Only from this machine.\n', 403)
    await next()
  })

  // JSON drops undefined members; null keeps `code` in the answer.
  routes.get('/code/:mobile', (c) => c.json({ code: codes.latest(c.req.param('mobile')) ?? null }))
  routes.post('/script', async (c) => {
    script.add(await c.req.json<Scripted>())
    return c.json({})
  })
  routes.post('/clock', async (c) => {
    const { seconds } = await c.req.json<{ seconds: number }>()
    clock.advance(seconds)
    return c.json({ now: clock.iso() })
  })
  routes.post('/config', async (c) => {
    const { situation, ...changes } = await c.req.json<{ situation: string }>()
    if (!isSituation(situation)) return c.text('No such situation: see backend/config/start-config.ts\n', 400)
    startConfig.show(situation, changes)
    return c.json({})
  })
  routes.post('/reset', (c) => {
    reset()
    return c.json({})
  })
  routes.get('/requests', (c) => c.json({ requests: log.requests, faults }))
  return routes
}
