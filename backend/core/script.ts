import { createMiddleware } from 'hono/factory'
import { ApiFailure, failureAnswer, type Json } from './answers.ts'
import { dropConnection } from './drop-connection.ts'

/** What the next requests to a path meet instead of, or on top of, the usual answer. */
export interface Scripted {
  /** Below "/api/v1", such as "/orders/VL-1/payments"; "*" at the end takes everything that begins so. */
  path: string
  method?: string
  /** How many requests it holds for; 1 when absent. */
  times?: number
  /** Milliseconds before the request is looked at. */
  delay?: number
  /** What it waits for in their place. */
  until?: Promise<void>
  status?: number
  code?: string
  message?: string
  errors?: Record<string, string[]>
  meta?: Json
  /** Answers this text as it stands, such as broken JSON. */
  text?: string
  /** Answers this as "data". */
  data?: Json
  /** "request": the connection breaks before anything is done; "answer": all is done, but the answer is lost. */
  drop?: 'request' | 'answer'
}

export class Script {
  #rules: Scripted[] = []

  add(rule: Scripted): void {
    this.#rules.push({ times: 1, ...rule })
  }

  /** Keeps the next request to a path waiting until the function is called that this gives. */
  hold(path: string): () => void {
    let release = () => {}
    const until = new Promise<void>((resolve) => {
      release = resolve
    })
    this.add({ path, until })
    return release
  }

  /** Back to the usual answers. */
  clear(): void {
    this.#rules = []
  }

  take(method: string, path: string): Scripted | undefined {
    const rule = this.#rules.find((candidate) => matches(candidate, method, path))
    if (!rule) return undefined
    rule.times = (rule.times ?? 1) - 1
    if (rule.times <= 0) this.#rules = this.#rules.filter((other) => other !== rule)
    return rule
  }

  readonly middleware = createMiddleware(async (c, next) => {
    const rule = this.take(c.req.method, c.req.path.replace('/api/v1', ''))
    if (rule?.delay) await new Promise((resolve) => setTimeout(resolve, rule.delay))
    await rule?.until
    if (rule?.drop === 'request') return dropConnection(c)
    if (rule?.text !== undefined) {
      return c.body(rule.text, (rule.status ?? 200) as 200, { 'Content-Type': 'application/json' })
    }
    if (rule?.data) return c.json({ success: true, data: rule.data, meta: rule.meta ?? {}, message: null })
    if (rule?.status || rule?.code) {
      const { status = 400, code = null, message = 'خطایی پیش آمد.', errors = {}, meta = {} } = rule
      return failureAnswer(c, new ApiFailure(code, status, message, { errors, meta }))
    }
    await next()
    if (rule?.drop === 'answer') c.res = dropConnection(c)
  })
}

function matches(rule: Scripted, method: string, path: string): boolean {
  if (rule.method && rule.method !== method) return false
  return rule.path.endsWith('*') ? path.startsWith(rule.path.slice(0, -1)) : path === rule.path
}
