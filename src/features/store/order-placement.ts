import { ApiException } from '#core/api/api-exception.ts'
import { failureMessage } from '#core/api/failures.ts'
import type { JsonMap } from '#core/api/json.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { Notifier } from '#core/state/notifier.ts'

export interface OrderPlacementState {
  readonly busy: boolean
  /** Why nothing was ordered; shown through `copyText`. */
  readonly error: string | null
}

/** Places the orders of one page, each at most once however often the user has to try. */
export class OrderPlacement extends Notifier<OrderPlacementState> {
  /** What was asked for last, with its key: the server repeats the answer for the same key. */
  #attempt: { readonly body: string; readonly key: string } | undefined

  /** `openOrder` shows an order and its payment. */
  constructor(private readonly openOrder: (orderId: string) => unknown) {
    super({ busy: false, error: null })
  }

  /** `send` makes the call with that body and answers the id of the new order. */
  async place<Body extends JsonMap>(body: Body, send: (body: Body, idempotencyKey: string) => Promise<string>) {
    if (this.state.busy) return
    this.state = { busy: true, error: null }
    try {
      const orderId = await send(body, this.#keyFor(body))
      if (orderId === '') throw new ApiException('UNKNOWN', '')
      this.#attempt = undefined
      if (this.isOpen) this.openOrder(orderId)
      this.state = { busy: false, error: null }
    } catch (failure) {
      this.state = { busy: false, error: failureMessage(failure) }
    }
  }

  /** Shows what the user has to do first. */
  refuse(error: string) {
    this.update({ error })
  }

  clearError() {
    this.update({ error: null })
  }

  #keyFor(body: JsonMap): string {
    const text = JSON.stringify(body)
    if (this.#attempt?.body !== text) this.#attempt = { body: text, key: newRequestId() }
    return this.#attempt.key
  }
}
