import type { HttpBindings } from '@hono/node-server'
import type { Context } from 'hono'

/** Ends the call the way a lost connection does: no answer at all. */
export function dropConnection(c: Context): Response {
  const { incoming } = c.env as Partial<HttpBindings>
  incoming?.socket.destroy()
  return c.body(null, 504)
}
