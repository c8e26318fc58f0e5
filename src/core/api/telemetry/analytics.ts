import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'

/** The only properties ever sent. */
const analyticsPropertyKeys: ReadonlySet<string> = new Set([
  'family',
  'product_slug',
  'service_id',
  'country_id',
  'plan',
  'method',
  'outcome',
  'error_code',
  'screen',
  'source',
  'feature',
  'tool',
  'refinement',
  'file_mb',
  'source_seconds',
  'clip_seconds',
  'trim_method',
  'count',
  'credits',
  'faces',
  'quality',
])

const sendAt = 20
const mostAtOnce = 50
const flushDelay = 20_000

/** Counts what is used. Best effort: what can't be sent is forgotten. */
export class AnalyticsQueue {
  #pending: JsonMap[] = []
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly api: ApiClient) {}

  track(name: string, properties: Readonly<Record<string, string | number | boolean | null | undefined>> = {}) {
    const kept = Object.entries(properties).filter(
      ([key, value]) => analyticsPropertyKeys.has(key) && value !== null && value !== undefined,
    )
    const texts = Object.fromEntries(kept.map(([key, value]) => [key, String(value)]))
    this.#pending.push({ name, at: new Date().toISOString(), ...(kept.length > 0 && { properties: texts }) })
    if (this.#pending.length >= sendAt) void this.flush()
    else this.#flushLater()
  }

  /** Sends what waits, at most 50 events. `isLeaving`: the page may be gone before the answer comes. */
  async flush({ isLeaving = false } = {}) {
    clearTimeout(this.#timer)
    this.#timer = undefined
    if (this.#pending.length === 0) return
    const events = this.#pending.splice(0, mostAtOnce)
    if (this.#pending.length > 0) this.#flushLater()
    await this.api.send('POST', '/events', asIs, { body: { events }, keepalive: isLeaving }).catch(() => {})
  }

  #flushLater() {
    this.#timer ??= setTimeout(() => this.flush(), flushDelay)
  }
}
