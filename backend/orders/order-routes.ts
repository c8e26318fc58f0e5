/*
 * Lets a signed-in customer list, open and cancel their own orders, read the deliveries and ask
 * for an invoice. Orders are looked up together with the customer of the request, and handlers
 * turn them into JSON at the very end. The list is narrowed in two steps, by text and then by
 * group and family, while its counts come from the full set. The two calls that post go through
 * the idempotent step before their handler runs.
 */
import { z } from 'zod'
import { fail, type Json, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson, orderSummaryJson } from '#backend/core/order-json.ts'
import type { Delivery, Order, OrderStatus } from '#backend/core/orders.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { addPastOrders } from '#backend/core/past-orders.ts'
import { readQuery } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import type { Feature } from '#backend/parts.ts'
import { pastOrdersOfOthers } from './past-orders.ts'

/**
 * The groups overlap: "processing" and "under_review" are in both "active" and "processing", so
 * the four counts can add up to more than the number of orders.
 */
const groups = {
  active: ['awaiting_payment', 'payment_pending', 'processing', 'under_review'],
  processing: ['processing', 'under_review'],
  completed: ['completed', 'partially_refunded'],
  cancelled: ['cancelled', 'expired', 'refunded', 'failed'],
} satisfies Record<string, OrderStatus[]>

type Group = keyof typeof groups

/**
 * The cast widens the group's narrow list of literals; without it, `includes` would not accept
 * just any order status.
 */
const isIn = (group: Group, order: Order) => (groups[group] as OrderStatus[]).includes(order.status)

/**
 * Content that is a function is called anew for each answer. It is spread last, so a `kind` of its
 * own replaces "pending", which stays only while the content brings none.
 */
const deliveryJson = ({ id, content }: Delivery): Json => ({
  id,
  kind: 'pending',
  ...(typeof content === 'function' ? content() : content),
})

export const orderRoutes: Feature = (backend) => {
  const { clock, idempotent, orders } = backend
  const routes = newRoutes()
  addPastOrders(backend, pastOrdersOfOthers)

  routes.get('/orders', signedIn, (c) => {
    const { filter, family, q, ...page } = readQuery(c, {
      ...pageQuery,
      filter: z.enum(['all', 'active', 'processing', 'completed', 'cancelled']),
      family: z.string().optional(),
      q: z.string().default(''),
    })
    const own = orders.of(c.var.customer)
    const found = search(own, q, ({ title, id }) => [`${title} ${id}`]).filter(
      (order) => (filter === 'all' || isIn(filter, order)) && (!family || order.family === family),
    )
    // Counts over all of the customer's orders, not over `found`, so the numbers stay the same
    // whatever filter, family or search text is chosen.
    const count = (group: Group) => own.filter((order) => isIn(group, order)).length
    const counts = {
      active: count('active'),
      processing: count('processing'),
      completed: count('completed'),
      cancelled: count('cancelled'),
    }
    return pagedList(c, 'orders', found.map(orderSummaryJson), { ...page, meta: { counts } })
  })

  routes.get('/orders/:id', signedIn, (c) =>
    ok(c, { order: orderJson(orders.find(c.var.customer, c.req.param('id'))) }),
  )

  routes.get('/orders/:id/deliveries', signedIn, (c) =>
    ok(c, { deliveries: orders.find(c.var.customer, c.req.param('id')).deliveries.map(deliveryJson) }),
  )

  routes.post('/orders/:id/cancel', signedIn, idempotent, (c) => {
    const order = orders.find(c.var.customer, c.req.param('id'))
    // Only an order still waiting for payment can be cancelled; even "payment_pending" is refused
    // with 409.
    if (order.status !== 'awaiting_payment') fail('ACTION_NOT_ALLOWED', 409, 'این سفارش دیگر قابل لغو نیست.')
    orders.cancel(order)
    return ok(c, { order: orderJson(order) })
  })

  routes.post('/orders/:id/invoice', signedIn, idempotent, async (c) => {
    orders.find(c.var.customer, c.req.param('id'))
    // Long enough to press twice.
    await new Promise<void>((resolve) => clock.after(1, resolve))
    return ok(c)
  })

  return routes
}
