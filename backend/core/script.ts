import type { Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import { ApiFailure, failureAnswer, type Json } from './answers.ts'
import { cutStream, type StreamCut } from './cut-stream.ts'
import { dropConnection } from './drop-connection.ts'

/** What the next requests to a path meet instead of, or on top of, the usual answer. */
export interface Scripted {
  /** Below "/api/v1", such as "/orders/VL-1/payments"; "*" at the end takes everything that begins so. */
  path: string
  method?: string
  /** How many requests it holds for; 1 when absent. */
  times?: number
  /** Runs when it arrives, before it is looked at. */
  onArrival?: () => void
  /** Milliseconds that it is held up. */
  delay?: number
  /** What it waits for in their place. */
  until?: Promise<void>
  /** What is held up: the request, before anything is done (so when absent), or the finished answer. */
  late?: 'request' | 'answer'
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
  /** Ends a stream of events too early: `{ events: 3 }`. */
  cut?: StreamCut
}

export class Script {
  #rules: Scripted[] = []

  add(rule: Scripted): void {
    this.#rules.push({ times: 1, ...rule })
  }

  /**
   * Keeps the next request to a path waiting until the function is called that this gives; with "answer" all is done at
   * once, and only the answer is still under way.
   */
  hold(path: string, late: Scripted['late'] = 'request'): () => void {
    let release = () => {}
    const until = new Promise<void>((resolve) => {
      release = resolve
    })
    this.add({ path, until, late })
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
    rule?.onArrival?.()
    if (rule?.late !== 'answer') await holdUp(rule)
    if (rule?.drop === 'request') return dropConnection(c)
    const scripted = rule && scriptedAnswer(c, rule)
    if (scripted) c.res = scripted
    else await next()
    if (rule?.late === 'answer') await holdUp(rule)
    if (rule?.drop === 'answer') c.res = dropConnection(c)
    if (rule?.cut && c.res.body) {
      const onCut = () => rule.cut?.isClosed || dropConnection(c)
      c.res = new Response(cutStream(c.res.body, rule.cut, onCut), c.res)
    }
  })
}

function scriptedAnswer(c: Context, rule: Scripted): Response | undefined {
  const { text, data, status, code, message = 'خطایی پیش آمد.', errors = {}, meta = {} } = rule
  if (text !== undefined) return c.body(text, (status ?? 200) as 200, { 'Content-Type': 'application/json' })
  if (data) return c.json({ success: true, data, meta, message: null })
  if (status || code) return failureAnswer(c, new ApiFailure(code ?? null, status ?? 400, message, { errors, meta }))
}

async function holdUp({ delay, until }: Partial<Scripted> = {}): Promise<void> {
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay))
  await until
}

function matches(rule: Scripted, method: string, path: string): boolean {
  if (rule.method && rule.method !== method) return false
  return rule.path.endsWith('*') ? path.startsWith(rule.path.slice(0, -1)) : path === rule.path
}
