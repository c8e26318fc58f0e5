import type { Context } from 'hono'
import { z } from 'zod'
import type { Device } from '#backend/core/accounts.ts'
import { ClientFault, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { customerJson } from './customer-json.ts'

export const authRoutes: Feature = ({ accounts, codes, owners, referrals }) => {
  const routes = newRoutes()

  routes.post('/auth/otp/request', async (c) => {
    refuseToken(c)
    const body = await readBody(c, {
      mobile: z.string().optional(),
      policy_acceptance: z.literal(true).optional(),
      challenge: z.string().optional(),
    })
    if (body.challenge !== undefined) return ok(c, codes.resend(body.challenge))
    const mobile = (body.mobile ?? '').replace(/[\s-]/g, '').replace(/^(\+98|0098|98|0)?(?=9)/, '0')
    if (!/^09\d{9}$/.test(mobile)) refuse('mobile', 'شمارهٔ موبایل را درست وارد کنید (مثلاً 09121234567).')
    if (!body.policy_acceptance) refuse('policy_acceptance', 'برای ادامه، قوانین و حریم خصوصی را بپذیرید.')
    return ok(c, codes.request(mobile))
  })

  routes.post('/auth/otp/verify', async (c) => {
    refuseToken(c)
    const body = await readBody(c, { challenge: z.string(), code: z.string(), referral_code: z.string().optional() })
    const mobile = codes.verify(body.challenge, body.code)
    const known = accounts.byMobile(mobile)
    const customer = known ?? accounts.create(mobile)
    if (!known && body.referral_code) referrals.join(customer, body.referral_code)
    const session = accounts.openSession(customer, deviceOf(c))
    owners.signIn(customer, c.req.header('X-Device-Id')!)
    return ok(c, { tokens: accounts.issueTokens(session), customer: customerJson(customer), is_new_customer: !known })
  })

  routes.post('/auth/refresh', async (c) => {
    refuseToken(c)
    const body = await readBody(c, { refresh_token: z.string() })
    return ok(c, { tokens: accounts.refresh(body.refresh_token) })
  })

  routes.post('/auth/logout', signedIn, (c) => {
    accounts.endSessions((session) => session === c.var.session)
    return ok(c)
  })

  routes.post('/auth/logout-all', signedIn, (c) => {
    accounts.endSessions((session) => session.customer === c.var.customer)
    return ok(c)
  })

  return routes
}

function refuseToken(c: Context): void {
  if (c.req.header('Authorization')) throw new ClientFault('this call takes no Authorization')
}

function deviceOf(c: Context): Device {
  return {
    platform: c.req.header('X-Client-Platform')!,
    name: c.req.header('X-Device-Name')!,
    appVersion: c.req.header('X-App-Version')!,
  }
}
