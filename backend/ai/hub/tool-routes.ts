import type { Context, Hono } from 'hono'
import { z } from 'zod'
import type { Conversation, Conversations } from '#backend/ai/chat/conversations.ts'
import { fail, type Json, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Owner } from '#backend/core/owner.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { type AiTool, toolJson } from './ai-tool.ts'
import { followed } from './called-off.ts'
import { hasResult } from './failed-run.ts'

interface Parts {
  tools: readonly AiTool[]
  conversations: Conversations
}

/** The calls that all AI tools share. */
export function toolRoutes({ clock, model, runs }: Backend, { tools, conversations }: Parts): Hono<ApiEnv> {
  const routes = newRoutes()
  const allowance = new GuestAllowance(clock)
  /** The conversations that went on from a run, by its id. */
  const continued = new Map<string, Conversation>()

  const findTool = (slug: string) =>
    tools.find((tool) => tool.slug === slug.replaceAll('-', '_')) ?? fail('NOT_FOUND', 404, 'این ابزار پیدا نشد.')

  const describe = (c: Context<ApiEnv>, tool: AiTool): Json => ({
    ...toolJson(tool, !c.var.customer, model),
    ...(!c.var.customer && tool.guestRuns && { guest: allowance.json(c, tool) }),
  })

  /** A run from which another one, or the chat, goes on. */
  const findResult = (owner: Owner, id: string): Run => {
    const run = runs.find(owner, id)
    return hasResult(run) ? run : fail('ACTION_NOT_ALLOWED', 409, 'این کار نتیجه‌ای ندارد که بتوانید ادامه‌اش دهید.')
  }

  const openConversation = ({ owner, tool, members }: Run): Conversation => {
    const title = findTool(tool).name
    const conversation = conversations.open(owner, { title })
    const question = [title, members.input].filter(Boolean).join('\n\n')
    conversations.add(conversation, { role: 'user', text: question })
    conversations.add(conversation, { role: 'assistant', text: String(members.output ?? '') })
    return conversation
  }

  routes.get('/ai/tools', (c) => ok(c, { tools: tools.map((tool) => describe(c, tool)) }))

  routes.get('/ai/tools/:slug', (c) => ok(c, { tool: describe(c, findTool(c.req.param('slug'))) }))

  routes.post('/ai/tools/:tool/runs', async (c) => {
    const tool = findTool(c.req.param('tool'))
    const body = await readBody(c, {
      ...tool.input,
      idempotency_key: z.string().min(16),
      stream: z.literal(true).optional(),
    })
    const { idempotency_key: key, stream, ...input } = body as Json & { idempotency_key: string; stream?: true }
    const { owner } = c.var

    const makePlan = (): RunPlan => {
      if (!owner.customer) allowance.check(c, tool)
      const started = followed(tool.start(input, { owner, earlier: (id) => findResult(owner, id) }))
      const plan = model.name && !tool.needsNoModel ? atModelsPace(started) : started
      if (owner.customer) return plan
      const giveBack = allowance.use(c, tool)
      return {
        ...plan,
        members: { ...plan.members, guest: allowance.json(c, tool) },
        atEnd(end) {
          if (!end.failure && end.credits !== 0) return end
          giveBack()
          return { ...end, guest: allowance.json(c, tool) }
        },
      }
    }
    const run = runs.start({ owner, key, tool: tool.slug, input }, makePlan)
    return stream ? runs.stream(c, run) : ok(c, { run: runs.json(await runs.soon(run)) })
  })

  routes.get('/ai/tools/runs/:id', (c) => ok(c, { run: runs.json(runs.find(c.var.owner, c.req.param('id'))) }))

  routes.delete('/ai/tools/runs/:id', (c) => {
    const { unfinished } = readQuery(c, { unfinished: z.literal('true').optional() })
    const run = runs.find(c.var.owner, c.req.param('id'))
    if (unfinished && !run.work) fail('ACTION_NOT_ALLOWED', 409, 'این کار همین حالا تمام شد و دیگر لغو نمی‌شود.')
    runs.delete(run)
    return ok(c)
  })

  routes.post('/ai/tools/runs/call-off', async (c) => {
    const { idempotency_key: key } = await readBody(c, { idempotency_key: z.string().min(16) })
    const run = runs.callOff(c.var.owner, key)
    return ok(c, { run: run && hasResult(run) ? runs.json(run) : null })
  })

  routes.post('/ai/tools/runs/:id/feedback', async (c) => {
    runs.find(c.var.owner, c.req.param('id'))
    await readBody(c, { vote: z.enum(['up', 'down']), reason: z.string().optional() })
    return ok(c)
  })

  routes.post('/ai/tools/runs/:id/continue', (c) => {
    if (!c.var.customer) fail('AUTH_REQUIRED', 401, 'برای ادامه وارد حساب خود شوید.')
    const run = findResult(c.var.owner, c.req.param('id'))
    const conversation = continued.get(run.id) ?? openConversation(run)
    continued.set(run.id, conversation)
    return ok(c, { conversation_id: conversation.id })
  })

  return routes
}

/** Nobody knows how long a model takes: its work is all that there is to wait for, and what it does stands there meanwhile. */
const atModelsPace = (plan: RunPlan): RunPlan => ({
  ...plan,
  hasProgress: false,
  stages: plan.stages?.slice(-1).map((stage) => ({ ...stage, seconds: 0 })),
})

/** How often each phone may use a tool today before somebody signs in there. */
class GuestAllowance {
  readonly #used = new Map<string, number>()

  constructor(private readonly clock: Clock) {}

  check(c: Context, tool: AiTool): void {
    if (!tool.guestRuns) fail('AUTH_REQUIRED', 401, 'برای استفاده از این ابزار وارد حساب خود شوید.')
    if (this.#left(c, tool) > 0) return
    fail('RATE_LIMITED', 429, 'سهمیهٔ امروز برای استفادهٔ بدون ورود تمام شد. وارد شوید و همین حالا ادامه دهید.', {
      meta: { tool_code: 'guest_limit' },
    })
  }

  /** Gives what undoes it: what comes to nothing costs a guest nothing either, nor does it add to the next day's runs. */
  use(c: Context, tool: AiTool): () => void {
    const key = this.#keyOf(c, tool)
    const count = (change: number) => this.#used.set(key, (this.#used.get(key) ?? 0) + change)
    count(1)
    return () => count(-1)
  }

  json(c: Context, tool: AiTool): Json {
    return { daily_limit: tool.guestRuns, remaining: this.#left(c, tool) }
  }

  #left(c: Context, tool: AiTool): number {
    return (tool.guestRuns ?? 0) - (this.#used.get(this.#keyOf(c, tool)) ?? 0)
  }

  #keyOf(c: Context, { slug }: AiTool): string {
    return `${c.req.header('X-Device-Id')} ${slug} ${this.clock.iso().slice(0, 10)}`
  }
}
