import { createMiddleware } from 'hono/factory'
import type { ApiEnv } from './api.ts'

/** A browser repeats at once or never. */
const remembered = 100

/**
 * When a connection breaks that a browser had kept open, it sends the request again by itself, down to its id: what that
 * changes is done once, and answered alike.
 */
export function answerRepeated() {
  const answers = new Map<string, { answer: Promise<Response>; waiting: AbortSignal }>()
  return createMiddleware<ApiEnv>(async (c, next) => {
    if (c.req.method === 'GET' || c.req.header('Accept') !== 'application/json') return next()
    const id = c.req.header('X-Request-Id')!
    const earlier = answers.get(id)
    if (earlier) {
      earlier.waiting = c.req.raw.signal
      return (await earlier.answer).clone()
    }

    let settle: (answer: Response) => void = () => {}
    const answer = new Promise<Response>((resolve) => (settle = resolve))
    const asked = { answer, waiting: c.req.raw.signal }
    answers.set(id, asked)
    c.set('isAwaited', () => !asked.waiting.aborted)
    for (const old of [...answers.keys()].slice(0, -remembered)) answers.delete(old)
    await next()
    settle(c.res.clone())
  })
}
