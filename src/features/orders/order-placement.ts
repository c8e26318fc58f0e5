import { ApiException } from '#core/api/api-exception.ts'
import { AttemptKey } from '#core/api/attempt-key.ts'
import { failureMessage } from '#core/api/failures.ts'
import type { JsonMap } from '#core/api/json.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { tellOfOrder } from './tell-of-order.ts'

export interface OrderPlacementValues {
  readonly busy: boolean
  /** Why nothing was ordered; shown through `copyText`. */
  readonly error: string | null
}

/** Places the orders of one page, each at most once however often the user has to try. */
export class OrderPlacement extends Notifier<OrderPlacementValues> {
  readonly #attempt: AttemptKey

  /** `openOrder` shows an order and its payment. */
  constructor(
    private readonly container: Container,
    private readonly openOrder: (orderId: string) => unknown,
  ) {
    super({ busy: false, error: null })
    this.#attempt = new AttemptKey(container)
  }

  /** `send` makes the call with that body and answers the id of the new order. */
  async place<Body extends JsonMap>(body: Body, send: (body: Body, idempotencyKey: string) => Promise<string>) {
    if (this.state.busy) return
    this.state = { busy: true, error: null }
    const isSameUser = sameSession(this.container)
    try {
      const key = this.#attempt.keyFor(JSON.stringify(body))
      const orderId = await tellOfOrder(this.container, send(body, key))
      this.#attempt.succeeded()
      if (this.isOpen && isSameUser()) this.openOrder(orderId)
      this.state = { busy: false, error: null }
    } catch (failure) {
      this.state = { busy: false, error: failureMessage(failure) }
      if (!(failure instanceof ApiException)) throw failure
    }
  }

  /** Shows what the user has to do first. */
  refuse(error: string) {
    this.update({ error })
  }

  clearError() {
    this.update({ error: null })
  }
}
