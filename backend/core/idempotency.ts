import { createMiddleware } from 'hono/factory'
import { ClientFault, fail } from './answers.ts'
import type { ApiEnv } from './api.ts'

interface Kept {
  request: string
  answer: Promise<Response | undefined>
}

/**
 * For calls that must not happen twice: the same key and request give the same answer again, the same key with another
 * request is a conflict. A refused attempt leaves its key free.
 */
export function createIdempotent() {
  const kept = new Map<string, Kept>()
  return createMiddleware<ApiEnv>(async (c, next) => {
    const key = c.req.header('Idempotency-Key')
    if (!key) fail('IDEMPOTENCY_KEY_REQUIRED', 400, 'این درخواست به کلید یکتا نیاز دارد.')
    if (key.length < 16) throw new ClientFault('the Idempotency-Key is too short to be unique')

    const owner = `${c.var.customer?.id ?? 'guest'} ${key}`
    const request = `${c.req.method} ${c.req.path} ${await c.req.text()}`
    for (let earlier = kept.get(owner); earlier; earlier = kept.get(owner)) {
      if (earlier.request !== request) {
        fail('IDEMPOTENCY_CONFLICT', 409, 'این درخواست پیش‌تر با اطلاعات دیگری ثبت شده است. دوباره تلاش کنید.')
      }
      const answer = await earlier.answer
      if (answer) return answer.clone()
    }

    let settle: (answer: Response | undefined) => void = () => {}
    kept.set(owner, { request, answer: new Promise((resolve) => (settle = resolve)) })
    await next()
    if (c.res.ok) {
      settle(c.res.clone())
    } else {
      kept.delete(owner)
      settle(undefined)
    }
  })
}
