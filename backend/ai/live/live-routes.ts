/*
 * Lets a signed-in customer see their remaining talk time, start a call, keep it alive, report
 * what was said and end it. Starting gives a session and a ticket with which the phone reaches the
 * speech service, so no sound passes through here. The later requests name the session by its id,
 * look it up for the same owner and answer with its status, from which the phone learns whether to
 * stop.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import type { Conversations } from '#backend/ai/chat/conversations.ts'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { LiveCalls } from './live-calls.ts'

const voices = [
  { value: 'female', label: 'صدای زن' },
  { value: 'male', label: 'صدای مرد' },
]
/**
 * An empty list is fine, as there may be nothing new to report, but a line without text or with
 * other fields is refused.
 */
const transcript = z.array(z.strictObject({ role: z.enum(['user', 'assistant']), text: z.string().min(1) }))
const timeIsUp = 'زمان گفت‌وگوی زندهٔ امروز شما تمام شده است. فردا دوباره سر بزنید.'

/** Calls with the assistant; the phone itself talks to the speech provider. */
export function liveRoutes({ clock, speech, idempotent }: Backend, conversations: Conversations): Hono<ApiEnv> {
  // The routes share this one object, which holds the calls between requests.
  const calls = new LiveCalls(clock, conversations)
  const routes = newRoutes()

  routes.get('/ai/live-voice/state', signedIn, (c) => {
    const remaining = calls.remainingOf(c.var.owner)
    return ok(c, {
      available: true,
      can_start: remaining > 0,
      reason: remaining > 0 ? null : 'limit_reached',
      message: remaining > 0 ? null : timeIsUp,
      rolling_remaining_seconds: remaining,
      effective_limit_seconds: remaining,
      credit_available: true,
      has_active_session: calls.isCalling(c.var.owner),
      voice: 'female',
      voices,
    })
  })

  routes.post('/ai/live-voice/sessions', signedIn, async (c) => {
    const { conversation } = await readBody(c, {
      voice: z.enum(['female', 'male']),
      conversation: z.string().optional(),
    })
    // This comes before the call is opened, because opening ends the customer's earlier calls. A
    // refused start therefore leaves those as they were.
    if (calls.remainingOf(c.var.owner) === 0) fail('RESTRICTED', 403, timeIsUp)
    const call = calls.open(c.var.owner, conversation)
    return ok(c, { session: calls.sessionJson(call), ticket: { ...speech.createTicket(), expires_at: clock.iso(60) } })
  })

  routes.post('/ai/live-voice/sessions/:id/heartbeat', signedIn, async (c) => {
    await readBody(c, {})
    const call = calls.find(c.var.owner, c.req.param('id'))
    // Puts off the automatic end by another 60 seconds. It has to come before the status, which is
    // worked out from the call as it stands.
    calls.hearOf(call)
    return ok(c, calls.statusJson(call))
  })

  routes.post('/ai/live-voice/sessions/:id/usage', signedIn, idempotent, async (c) => {
    const report = await readBody(c, { usage: z.record(z.string(), z.unknown()), transcript })
    const call = calls.find(c.var.owner, c.req.param('id'))
    // The lines only wait in the call here; they reach the conversation when the call ends. Each
    // report must bring only new lines, since they are added without a comparison.
    call.lines.push(...report.transcript)
    return ok(c, calls.statusJson(call))
  })

  routes.post('/ai/live-voice/sessions/:id/end', signedIn, idempotent, async (c) => {
    const report = await readBody(c, { reason: z.string().min(1), transcript })
    const call = calls.find(c.var.owner, c.req.param('id'))
    // The last lines must be in place before the end, which empties the list into the
    // conversation. That also settles the conversation id in the answer: it stays null if the call
    // came from no chat and nothing was said.
    call.lines.push(...report.transcript)
    calls.end(call)
    return ok(c, calls.statusJson(call))
  })

  return routes
}
