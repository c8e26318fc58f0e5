import { createMiddleware } from 'hono/factory'
import { ClientFault, fail } from './answers.ts'
import type { ApiEnv } from './api.ts'
import { OwnedThings, type Owner } from './owner.ts'

interface Kept {
  /** The key. */
  id: string
  owner: Owner
  request: string
  answer: Promise<Response | undefined>
}

/**
 * For calls that must not happen twice: the same key and request give the same answer again, the same key with another
 * request is a conflict. A refused attempt leaves its key free.
 */
export function createIdempotent() {
  const kept = new OwnedThings<Kept>()
  return createMiddleware<ApiEnv>(async (c, next) => {
    const key = c.req.header('Idempotency-Key')
    if (!key) fail('IDEMPOTENCY_KEY_REQUIRED', 400, 'این درخواست به کلید یکتا نیاز دارد.')
    if (key.length < 16) throw new ClientFault('the Idempotency-Key is too short to be unique')

    const { owner } = c.var
    // As bytes: files in a form would not survive being read as a text first.
    const body = Buffer.from(await c.req.arrayBuffer()).toString('latin1')
    const request = `${c.req.method} ${c.req.path} ${body}`
    for (let earlier = kept.get(owner, key); earlier; earlier = kept.get(owner, key)) {
      if (earlier.request !== request) {
        fail('IDEMPOTENCY_CONFLICT', 409, 'این درخواست پیش‌تر با اطلاعات دیگری ثبت شده است. دوباره تلاش کنید.')
      }
      const answer = await earlier.answer
      if (answer) return answer.clone()
    }

    let settle: (answer: Response | undefined) => void = () => {}
    const attempt = kept.add({ id: key, owner, request, answer: new Promise((resolve) => (settle = resolve)) })
    await next()
    if (c.res.ok) {
      settle(c.res.clone())
    } else {
      kept.remove(attempt)
      settle(undefined)
    }
  })
}
