import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import type { Side } from './conversations.ts'
import { conversationJson, conversationSummaryJson } from './thread-json.ts'

/** What both sides can do with their conversations, each below its own path. */
export function conversationRoutes({ market: { conversations } }: Backend, side: Side) {
  const routes = newRoutes()

  routes.get('/', signedIn, (c) =>
    ok(c, {
      conversations: conversations.of(c.var.customer, side).map((item) => conversationSummaryJson(item, side)),
    }),
  )

  routes.get('/:id', signedIn, (c) => {
    const conversation = conversations.find(c.var.customer, side, c.req.param('id'))
    conversation.thread.markRead(c.var.customer)
    return ok(c, { conversation: conversationJson(conversation, side) })
  })

  routes.post('/:id', signedIn, async (c) => {
    const { body } = await readBody(c, { body: z.string().trim().min(1).max(2000) })
    const conversation = conversations.find(c.var.customer, side, c.req.param('id'))
    conversations.write(conversation, side, c.var.customer, body)
    conversation.thread.markRead(c.var.customer)
    return ok(c, { conversation: conversationJson(conversation, side) })
  })

  return routes
}

/** Buyers begin conversations. Both sides block them here. */
export function messageRoutes({ market }: Backend) {
  const routes = newRoutes()

  routes.post('/', signedIn, async (c) => {
    const { seller, offer, order } = await readBody(c, {
      seller: z.string(),
      offer: z.string().optional(),
      order: z.string().optional(),
    })
    const { customer } = c.var
    const store = market.store(seller)
    if (store.owner === customer) fail('ACTION_NOT_ALLOWED', 409, 'این فروشگاه خودتان است.')
    const conversation = market.conversations.start(customer, store, {
      ...(offer && { product: market.offer(offer).product }),
      ...(order && { order: market.orders.find(order, ({ buyer }) => buyer === customer) }),
    })
    return ok(c, { conversation: conversationJson(conversation, 'buyer') })
  })

  routes.post('/:id/block', signedIn, async (c) => {
    const { unblock = false } = await readBody(c, { unblock: z.literal(true).optional() })
    const { customer } = c.var
    const { conversations } = market
    const id = c.req.param('id')
    const side = conversations.of(customer, 'seller').some((own) => own.id === id) ? 'seller' : 'buyer'
    const conversation = conversations.find(customer, side, id)
    conversations.setBlocked(conversation, side, !unblock)
    return ok(c, { conversation: conversationJson(conversation, side) })
  })

  return routes
}
