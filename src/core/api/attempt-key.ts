import type { Container } from '#core/state/container.ts'
import { isRefusal } from './is-refusal.ts'
import { newRequestId } from './request-id.ts'
import { sameSession } from './session/same-session.ts'

interface Attempt {
  readonly request: string
  readonly key: string
  readonly isSameUser: () => boolean
  /** It may have been done although nobody said so. */
  isUnanswered: boolean
}

/** The idempotency key of what a page asks for: the same one until it succeeds, however often the user has to try. */
export class AttemptKey {
  #last: Attempt | undefined

  constructor(protected readonly container: Container) {}

  /** This user has tried and doesn't know yet that it succeeded. */
  get isPending(): boolean {
    return this.#last?.isSameUser() ?? false
  }

  /** `request` is a text made of all that would make it another request. */
  keyFor(request: string): string {
    if (!this.isPending || this.#last?.request !== request) {
      this.#last = { request, key: newRequestId(), isSameUser: sameSession(this.container), isUnanswered: false }
    }
    return this.#last.key
  }

  succeeded() {
    this.#last = undefined
  }

  /**
   * For what can be asked for again after a refusal: a server may give the same refusal to the same key for ever. Once an
   * answer was lost the key stays, as only with it the server knows the request again.
   */
  failed(key: string, failure: unknown) {
    if (this.#last?.key !== key) return
    if (!isRefusal(failure)) this.#last.isUnanswered = true
    else if (!this.#last.isUnanswered) this.#last = undefined
  }
}
