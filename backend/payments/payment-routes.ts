/*
 * Tells the customer how an order can be paid, starts the payment and reports on it later. The
 * options are worked out from the order's total and the balance that can be used for it; the
 * chosen method then goes to `payOrder`, and both payment calls answer with the same JSON.
 */
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { money } from '#backend/core/money.ts'
import { paymentJson } from '#backend/core/payments.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'

/**
 * The wallet comes first here. When it can't cover the total, a reversed copy is sent, so this
 * shared list keeps its order between requests.
 */
const methods = [
  { key: 'wallet', label: 'کیف پول وارنلو', kind: 'wallet', opens_browser: false },
  { key: 'gateway', label: 'درگاه بانکی', kind: 'gateway', opens_browser: true },
]

export const paymentRoutes: Feature = ({ idempotent, orders, payments }) => {
  const routes = newRoutes()

  routes.get('/orders/:id/payment-options', signedIn, (c) => {
    const order = orders.find(c.var.customer, c.req.param('id'))
    const { total } = order
    const balance = payments.balanceFor(order)
    // Splitting needs a balance above zero and below the total: 300 of 1,000 gives 300 from the
    // wallet and 700 through the gateway.
    const canSplit = balance > 0 && balance < total
    const wallet = {
      balance: money(balance),
      covers_total: balance >= total,
      can_split: canSplit,
      split_wallet: canSplit ? money(balance) : null,
      split_gateway: canSplit ? money(total - balance) : null,
    }
    // The first one is what the customer finds chosen.
    const offered = wallet.covers_total ? methods : methods.toReversed()
    return ok(c, { methods: offered, wallet, total: money(total) })
  })

  routes.post('/orders/:id/payments', signedIn, idempotent, async (c) => {
    const { method, use_wallet } = await readBody(c, {
      method: z.enum(['wallet', 'gateway']),
      use_wallet: z.boolean(),
    })
    const order = orders.find(c.var.customer, c.req.param('id'))
    return ok(c, { payment: paymentJson(payments.payOrder(order, { method, useWallet: use_wallet })) })
  })

  routes.get('/payments/:id', signedIn, (c) => {
    const payment = payments.find(c.req.param('id'))
    // A payment of somebody else gets the same 404 as one that doesn't exist, so the answer
    // doesn't reveal which ids are taken.
    if (payment?.customer !== c.var.customer) fail('NOT_FOUND', 404, 'این پرداخت پیدا نشد.')
    return ok(c, { payment: paymentJson(payment) })
  })

  return routes
}
