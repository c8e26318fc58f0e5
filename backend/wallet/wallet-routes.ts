import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { type Json, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { money } from '#backend/core/money.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { addPastOrders, day, threeTimes } from '#backend/core/past-orders.ts'
import { paymentJson } from '#backend/core/payments.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Movement } from '#backend/core/wallet.ts'
import type { Feature } from '#backend/parts.ts'

const minimum = 50_000
const maximum = 50_000_000
/** Banks collect whole thousands; the application learns of it only when it asks for something else. */
const step = 1000

const methods = [
  { key: 'gateway', label: 'درگاه بانکی', kind: 'gateway', opens_browser: true },
  { key: 'gateway_reserve', label: 'درگاه جایگزین', kind: 'gateway', opens_browser: true },
]

export const walletRoutes: Feature = (backend) => {
  const { idempotent, payments, wallets } = backend
  const routes = newRoutes()
  addPastOrders(
    backend,
    threeTimes({ family: 'wallet', title: 'شارژ کیف پول وارنلو', price: 500_000, hoursAgo: 62 * day }),
  )

  const confirming = (customer: Customer) => payments.confirmingTopUps(customer).map(paymentJson)

  routes.get('/wallet', signedIn, (c) => {
    const { customer } = c.var
    const wallet = {
      available: money(wallets.balance(customer)),
      reserved: money(wallets.reserved(customer)),
      status: 'active',
    }
    return ok(c, { wallet, top_up: { enabled: true, confirming: confirming(customer) } })
  })

  routes.get('/wallet/transactions', signedIn, (c) =>
    pagedList(c, 'transactions', wallets.movements(c.var.customer).map(movementJson), readQuery(c, pageQuery)),
  )

  routes.get('/wallet/top-up', signedIn, (c) =>
    ok(c, {
      enabled: true,
      minimum_toman: minimum,
      maximum_toman: maximum,
      presets_toman: [100_000, 200_000, 500_000, 1_000_000],
      methods,
      balance: money(wallets.balance(c.var.customer)),
      confirming: confirming(c.var.customer),
    }),
  )

  routes.post('/wallet/top-up', signedIn, idempotent, async (c) => {
    const { amount_toman: amount } = await readBody(c, {
      amount_toman: z.int().min(minimum).max(maximum),
      method: z.enum(methods.map(({ key }) => key)),
    })
    if (amount % step !== 0) refuse('amount_toman', 'مبلغ باید مضربی از 1,000 تومان باشد؛ مثلاً 250,000 تومان.')
    return ok(c, { payment: paymentJson(payments.topUp(c.var.customer, amount)) })
  })

  return routes
}

const movementJson = ({ id, type, label, amount, description, orderId, at }: Movement): Json => ({
  id,
  type,
  type_label: label,
  direction: amount > 0 ? 'credit' : 'debit',
  amount: money(Math.abs(amount)),
  description,
  order_id: orderId,
  created_at: at,
})
