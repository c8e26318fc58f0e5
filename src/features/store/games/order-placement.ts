import { ApiException } from '#core/api/api-exception.ts'
import { AttemptKey } from '#core/api/attempt-key.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { failureMessage } from '#core/api/failures.ts'
import type { JsonMap } from '#core/api/json.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'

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
      // Also when no answer comes the order may be there.
      const orderId = await send(body, this.#attempt.keyFor(JSON.stringify(body))).finally(() => this.#tellOfOrder())
      this.#attempt.succeeded()
      if (this.isOpen && isSameUser()) this.openOrder(orderId)
      this.state = { busy: false, error: null }
    } catch (failure) {
      this.state = { busy: false, error: failureMessage(failure) }
      if (!(failure instanceof ApiException)) throw failure
    }
  }

  #tellOfOrder() {
    this.container.read(appEventBusProvider).emit(new ChangeEvent('order'))
  }

  /** Shows what the user has to do first. */
  refuse(error: string) {
    this.update({ error })
  }

  clearError() {
    this.update({ error: null })
  }
}
