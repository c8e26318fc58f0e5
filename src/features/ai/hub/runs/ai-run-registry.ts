import { sessionCounterProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { provider } from '#core/state/providers.ts'
import type { AiToolRun } from './ai-tool-run.ts'

interface Entry {
  readonly key: string
  /** Known once the server has answered. */
  readonly runId?: string
}

const mostEntries = 30

/** Remembers the idempotency key of each request, so that asking the same again while it runs makes no second run. */
class AiRunRegistry {
  readonly #entries = new Map<string, Entry>()

  /** The key to send; another one once the run of the last has finished. */
  async keyFor(fingerprint: string, isStillActive: (runId: string) => Promise<boolean>): Promise<string> {
    // Looks again after each wait: an equal request may have taken a new key meanwhile.
    for (let entry = this.#entries.get(fingerprint); entry; entry = this.#entries.get(fingerprint)) {
      if (entry.runId === undefined || (await isStillActive(entry.runId))) return entry.key
      if (this.#entries.get(fingerprint) === entry) this.#entries.delete(fingerprint)
    }
    const key = newRequestId()
    this.#entries.set(fingerprint, { key })
    for (const oldest of this.#entries.keys()) {
      if (this.#entries.size <= mostEntries) break
      this.#entries.delete(oldest)
    }
    return key
  }

  recordRun(fingerprint: string, key: string, { isActive, runId }: AiToolRun) {
    if (this.#entries.get(fingerprint)?.key !== key) return
    if (isActive) this.#entries.set(fingerprint, { key, runId })
    else this.#entries.delete(fingerprint)
  }

  forget(fingerprint: string) {
    this.#entries.delete(fingerprint)
  }
}

/** Each session has its own: the next user must not send a key of the one before. */
export const aiRunRegistryProvider = provider('aiRunRegistry', (ref) => {
  ref.watch(sessionCounterProvider)
  return new AiRunRegistry()
})
