import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { Accounts, Customer, Session } from './accounts.ts'
import { fail } from './answers.ts'
import type { Clock } from './clock.ts'
import type { Owner, Owners } from './owner.ts'

export interface ApiEnv {
  Variables: {
    /** Whoever sent the request: nothing for a guest. */
    customer: Customer | undefined
    session: Session | undefined
    /** The same for guests too: whom the things belong to that the request makes or asks for. */
    owner: Owner
    /** The server's time, which every answer tells. */
    now: string
    /** Whether somebody still waits for the answer to a change. */
    isAwaited: () => boolean
  }
}

export function newRoutes(): Hono<ApiEnv> {
  return new Hono<ApiEnv>()
}

/** Refuses guests, so that `c.var.customer` is there for sure. */
export const signedIn = createMiddleware<{ Variables: { customer: Customer; session: Session } }>(async (c, next) => {
  if (!c.var.customer) fail('AUTH_REQUIRED', 401, 'برای ادامه وارد حساب خود شوید.')
  await next()
})

/** Reads "Authorization", so that expired and revoked tokens are refused on open paths too. */
export function readVisitor({ accounts, clock, owners }: { accounts: Accounts; clock: Clock; owners: Owners }) {
  return createMiddleware<ApiEnv>(async (c, next) => {
    c.set('now', clock.iso())
    const header = c.req.header('Authorization')
    if (header) {
      const session = accounts.authenticate(header)
      c.set('session', session)
      c.set('customer', session.customer)
    }
    c.set('owner', owners.of(c.var.customer, c.req.header('X-Device-Id')!))
    await next()
  })
}
