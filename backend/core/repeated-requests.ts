import { createMiddleware } from 'hono/factory'

/** A browser repeats at once or never. */
const remembered = 100

/**
 * When a connection breaks that a browser had kept open, it sends the request again by itself, down to its id: what that
 * changes is done once, and answered alike.
 */
export function answerRepeated() {
  const answers = new Map<string, Promise<Response>>()
  return createMiddleware(async (c, next) => {
    if (c.req.method === 'GET' || c.req.header('Accept') !== 'application/json') return next()
    const id = c.req.header('X-Request-Id')!
    const earlier = answers.get(id)
    if (earlier) return (await earlier).clone()

    let settle: (answer: Response) => void = () => {}
    answers.set(id, new Promise((resolve) => (settle = resolve)))
    for (const old of [...answers.keys()].slice(0, -remembered)) answers.delete(old)
    await next()
    settle(c.res.clone())
  })
}
