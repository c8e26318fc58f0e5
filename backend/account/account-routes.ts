import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { money } from '#backend/core/money.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { customerJson } from './customer-json.ts'

export const accountRoutes: Feature = ({ accounts, notifications, push, sales, wallets }) => {
  const routes = newRoutes()

  routes.get('/me', signedIn, (c) => {
    const { customer } = c.var
    return ok(c, {
      customer: customerJson(customer),
      notification_preferences: customer.preferences,
      restrictions: customer.restrictions,
      wallet: { available: money(wallets.balance(customer)) },
      sales_count: sales.of(customer).length,
      unread_notifications: notifications.unreadOf(customer),
    })
  })

  routes.patch('/me', signedIn, async (c) => {
    const { customer } = c.var
    const { display_name } = await readBody(c, { display_name: z.string().max(120).nullable() })
    if (customer.nameLocked) {
      refuse('display_name', 'نام شما از احراز هویت گرفته شده و قابل تغییر نیست.')
    }
    if (display_name !== null && display_name.trim().length < 2) refuse('display_name', 'نام باید دست‌کم دو حرف باشد.')
    customer.displayName = display_name
    return ok(c, { customer: customerJson(customer) })
  })

  routes.put('/me/notification-preferences', signedIn, async (c) => {
    c.var.customer.preferences = await readBody(c, { service_updates: z.boolean(), promotional: z.boolean() })
    return ok(c)
  })

  routes.put('/me/push-token', signedIn, async (c) => {
    const { token } = await readBody(c, { token: z.string().min(1), provider: z.literal('fcm') })
    const { customer, session } = c.var
    push.register(token, customer, () => accounts.sessions.includes(session))
    return ok(c)
  })

  routes.post('/me/kyc/verify-link', signedIn, (c) => {
    const { id, kyc } = c.var.customer
    if (!kyc.required) fail('ACTION_NOT_ALLOWED', 409, 'حساب شما به احراز هویت نیاز ندارد.')
    return ok(c, { url: `/backend/identity/${id}` })
  })

  routes.get('/me/sessions', signedIn, (c) => {
    const sessions = accounts.sessions.filter((session) => session.customer === c.var.customer)
    return ok(c, {
      sessions: sessions
        .toSorted((a, b) => Number(b === c.var.session) - Number(a === c.var.session))
        .map((session) => ({
          id: session.id,
          platform: session.device.platform,
          device_name: session.device.name,
          app_version: session.device.appVersion,
          created_at: session.createdAt,
          last_seen_at: session.lastSeenAt,
          is_current: session === c.var.session,
        })),
    })
  })

  routes.delete('/me/sessions/:id', signedIn, (c) => {
    const found = accounts.sessions.find(
      (session) => session.customer === c.var.customer && session.id === c.req.param('id'),
    )
    if (!found) fail('NOT_FOUND', 404, 'این دستگاه پیش‌تر از حساب شما خارج شده است.')
    accounts.endSessions((session) => session === found)
    return ok(c)
  })

  return routes
}
