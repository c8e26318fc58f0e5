import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'

const sendAt = 20
const mostAtOnce = 50

/** Sends events to a path, several at a time. Best effort: what can't be sent is forgotten. */
export class EventQueue {
  #pending: JsonMap[] = []
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly api: ApiClient,
    private readonly path: string,
    /** How long an event waits for others, in milliseconds. */
    private readonly flushDelay: number,
  ) {}

  protected add(event: JsonMap) {
    this.#pending.push(event)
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
    await this.api.send('POST', this.path, asIs, { body: { events }, keepalive: isLeaving }).catch(() => {})
  }

  #flushLater() {
    this.#timer ??= setTimeout(() => this.flush(), this.flushDelay)
  }
}
