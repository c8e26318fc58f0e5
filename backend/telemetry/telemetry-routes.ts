import { z } from 'zod'
import { ok } from '#backend/core/answers.ts'
import { newRoutes } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'

const event = z.strictObject({
  name: z.string().regex(/^[a-z][a-z0-9_]*$/),
  at: z.iso.datetime(),
  properties: z.record(z.string(), z.string()).optional(),
})

/** Taken and forgotten; a journey finds them among the received requests. */
export const telemetryRoutes: Feature = () => {
  const routes = newRoutes()

  routes.post('/events', async (c) => {
    await readBody(c, { events: z.array(event).min(1).max(50) })
    return ok(c)
  })

  routes.post('/diagnostics/errors', async (c) => {
    await readBody(c, { kind: z.enum(['crash', 'error']), message: z.string().max(1900), stack: z.string() })
    return ok(c)
  })

  return routes
}
