import type { ApiClient } from '#core/api/client.ts'
import { EventQueue } from './event-queue.ts'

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

/** Counts what is used. */
export class AnalyticsQueue extends EventQueue {
  constructor(api: ApiClient) {
    super(api, '/events', 20_000)
  }

  track(name: string, properties: Readonly<Record<string, string | number | boolean | null | undefined>> = {}) {
    const kept = Object.entries(properties).filter(
      ([key, value]) => analyticsPropertyKeys.has(key) && value !== null && value !== undefined,
    )
    const texts = Object.fromEntries(kept.map(([key, value]) => [key, String(value)]))
    this.add({ name, at: new Date().toISOString(), ...(kept.length > 0 && { properties: texts }) })
  }
}
