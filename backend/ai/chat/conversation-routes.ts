import type { Hono } from 'hono'
import { z } from 'zod'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readQuery } from '#backend/core/read.ts'
import type { Conversations } from './conversations.ts'

const listSize = 10

export function conversationRoutes(conversations: Conversations): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/conversations', signedIn, (c) => {
    const query = readQuery(c, {
      q: z.string().optional(),
      cursor: z
        .string()
        .regex(/^after\d+$/)
        .optional(),
    })
    const start = Number(query.cursor?.replace('after', '') ?? 0)
    const found = conversations.search(c.var.owner, query.q ?? '')
    const end = start + listSize
    const hasMore = found.length > end
    const page = found.slice(start, end).map((conversation) => conversations.summaryJson(conversation))
    return ok(c, { conversations: page }, { meta: { has_more: hasMore, next_cursor: hasMore ? `after${end}` : null } })
  })

  routes.get('/ai/conversations/:id/messages', signedIn, (c) => {
    const { before } = readQuery(c, { before: z.coerce.number().int().min(1).optional() })
    const conversation = conversations.find(c.var.owner, c.req.param('id'))
    conversation.isUnread = false
    const { data, meta } = conversations.pageJson(conversation, before)
    return ok(c, data, { meta })
  })

  return routes
}
