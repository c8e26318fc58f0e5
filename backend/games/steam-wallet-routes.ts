import { z } from 'zod'
import { fail, ok } from '../core/answers.ts'
import { type Feature, newRoutes, signedIn } from '../core/api.ts'
import { newId } from '../core/ids.ts'
import { orderJson } from '../core/order-json.ts'
import { readBody, readQuery } from '../core/read.ts'

/** Tomans for one unit, and the least and the most of it. */
const currencies = new Map([
  ['USD', { label: 'دلار آمریکا', toman: 116_900, min: 0.15, max: 500 }],
  ['TRY', { label: 'لیر ترکیه', toman: 2_830, min: 5, max: 20_000 }],
  ['KZT', { label: 'تنگه قزاقستان', toman: 226, min: 100, max: 250_000 }],
])

const credit = { amount: z.string(), currency: z.string() }

function priceOfCredit(amount: string, code: string): number {
  const refuse = (message: string) => fail('VALIDATION_FAILED', 422, message, { errors: { amount: [message] } })
  const currency = currencies.get(code)
  if (!currency) return refuse('این ارز پشتیبانی نمی‌شود.')
  const { label, toman, min, max } = currency
  if (!/^\d+(\.\d{1,2})?$/.test(amount)) refuse('مبلغ را درست وارد کنید.')
  if (Number(amount) < min) refuse(`کمترین مبلغ ${min} ${label} است.`)
  if (Number(amount) > max) refuse(`بیشترین مبلغ ${max.toLocaleString('en-US')} ${label} است.`)
  return Math.ceil((Number(amount) * toman) / 100) * 100
}

/** Names are 3 to 32 letters, digits and underscores long; one that begins with "no" belongs to nobody. */
const isAccount = (login: string) => /^(?!no)\w{3,32}$/i.test(login)

/** Direct credit for Steam accounts. */
export const steamWalletRoutes: Feature = ({ idempotent, orders }) => {
  const routes = newRoutes()

  routes.get('/games/steam/wallet', (c) =>
    ok(c, {
      presets: [5, 10, 20, 50].map((amount) => ({ amount, toman: String(priceOfCredit(String(amount), 'USD')) })),
      currencies: [...currencies].map(([code, { label }]) => ({ code, label })),
      min_usd: '0.15',
      max_usd: '500',
    }),
  )

  routes.get('/games/steam/wallet/quote', (c) => {
    const { amount, currency } = readQuery(c, credit)
    return ok(c, { toman: String(priceOfCredit(amount, currency)) })
  })

  routes.post('/games/steam/wallet/check', signedIn, async (c) => {
    const { steam_login: login } = await readBody(c, { steam_login: z.string().min(1) })
    if (!isAccount(login)) return ok(c, { ok: false, message: 'این حساب پیدا نشد. نام کاربری را بررسی کنید.' })
    return ok(c, { ok: true, message: `حساب ${login} آمادهٔ شارژ است.` })
  })

  routes.post('/games/steam/wallet/orders', signedIn, idempotent, async (c) => {
    const { steam_login: login, amount, currency } = await readBody(c, { steam_login: z.string().min(1), ...credit })
    const subtotal = priceOfCredit(amount, currency)
    if (!isAccount(login)) fail('VALIDATION_FAILED', 422, 'این حساب استیم پیدا نشد.')
    const order = orders.create(c.var.customer, {
      family: 'gaming',
      title: `شارژ کیف پول استیم ${amount} ${currencies.get(currency)!.label}`,
      items: [{ title: 'شارژ مستقیم کیف پول استیم', description: `حساب ${login}`, subtotal }],
      deliver: () => [
        {
          id: newId('ful'),
          state: 'delivered',
          stateLabel: 'تحویل شد',
          product: 'شارژ کیف پول استیم',
          content: { kind: 'recipient', recipient: login },
        },
      ],
    })
    return ok(c, { order: orderJson(order) })
  })

  return routes
}
