/*
 * Sells credit for Steam wallets: it lists currencies and presets, quotes a price, checks an
 * account name and places the order. The routes that name a price get it from priceOfCredit, so a
 * quote and the order after it agree as long as the table of currencies stays the same. Checking a
 * name beforehand is not required, as the order route tests it again.
 */
import { z } from 'zod'
import { amountFault, costOf } from '#backend/core/amounts.ts'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { delivered } from '#backend/core/orders.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'

/** Tomans for one unit, and the least and the most of it. */
const currencies = new Map([
  ['USD', { label: 'دلار آمریکا', toman: 171_000, min: 0.15, max: 500 }],
  ['TRY', { label: 'لیر ترکیه', toman: 3_790, min: 5, max: 20_000 }],
  ['KZT', { label: 'تنگه قزاقستان', toman: 332, min: 100, max: 250_000 }],
])

/**
 * The amount stays text here, so that amountFault judges it as it was sent, before Number turns it
 * into a number.
 */
const credit = { amount: z.string(), currency: z.string() }

/**
 * Rounds the cost up to a full hundred tomans: 0.15 dollars cost 25,650 and are sold for 25,700.
 * An unknown currency is refused under the field "amount", like a bad amount.
 */
function priceOfCredit(amount: string, code: string): number {
  const currency = currencies.get(code)
  if (!currency) refuse('amount', 'این ارز پشتیبانی نمی‌شود. ارز دیگری را انتخاب کنید.')
  const fault = amountFault(amount, currency, currency.label)
  if (fault) refuse('amount', fault)
  return Math.ceil(costOf(Number(amount), currency.toman) / 100) * 100
}

/** Names are 3 to 32 letters, digits and underscores long; one that begins with "no" belongs to nobody. */
const isAccount = (login: string) => /^(?!no)\w{3,32}$/i.test(login)

/** Direct credit for Steam accounts. */
export const steamWalletRoutes: Feature = ({ idempotent, orders }) => {
  const routes = newRoutes()

  // Presets are priced on each request, but min_usd and max_usd are written out by hand and must
  // change together with the USD row.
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
    // A name that does not fit is a normal answer with ok false here; the order route fails with
    // 422 instead.
    if (!isAccount(login)) return ok(c, { ok: false, message: 'این حساب پیدا نشد. نام کاربری را بررسی کنید.' })
    return ok(c, { ok: true, message: `حساب ${login} آمادهٔ شارژ است.` })
  })

  routes.post('/games/steam/wallet/orders', signedIn, idempotent, async (c) => {
    const { steam_login: login, amount, currency } = await readBody(c, { steam_login: z.string().min(1), ...credit })
    // This must come before the title is built: it refuses unknown currencies, which is why the
    // lookup there can do without a check.
    const subtotal = priceOfCredit(amount, currency)
    if (!isAccount(login)) fail('VALIDATION_FAILED', 422, 'این حساب استیم پیدا نشد. نام کاربری را بررسی کنید.')
    const order = orders.create(c.var.customer, {
      family: 'gaming',
      title: `شارژ کیف پول استیم ${amount} ${currencies.get(currency)!.label}`,
      items: [{ title: 'شارژ مستقیم کیف پول استیم', description: `حساب ${login}`, subtotal }],
      deliver: () => [
        delivered({
          product: 'شارژ کیف پول استیم',
          content: { kind: 'recipient', recipient: login },
        }),
      ],
    })
    return ok(c, { order: orderJson(order) })
  })

  return routes
}
