import { ApiException } from '#core/api/api-exception.ts'
import { failureMessage } from '#core/api/failures.ts'
import type { JsonMap } from '#core/api/json.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { type AgreedPrice, agreedPricesProvider } from '#features/payments/agreed-prices.ts'
import { OrderAttempt } from './order-attempt.ts'
import { tellOfOrder } from './tell-of-order.ts'

export interface OrderPlacementValues {
  readonly busy: boolean
  /** Why nothing was ordered; shown through `copyText`. */
  readonly error: string | null
}

/** Places the orders of one page, each at most once however often the user has to try. */
export class OrderPlacement extends SendingNotifier<OrderPlacementValues> {
  protected readonly attempt: OrderAttempt

  /** `openOrder` shows an order and its payment. */
  constructor(
    container: Container,
    private readonly openOrder: (orderId: string) => unknown,
    /** The page still offers what the server has no more of. */
    private readonly onSoldOut = () => {},
  ) {
    super(container, { busy: false, error: null })
    this.attempt = new OrderAttempt(container)
  }

  /** `send` makes the call with that body and answers the id of the new order; `price` is what the page says it costs. */
  async place<Body extends JsonMap>(
    body: Body,
    send: (body: Body, idempotencyKey: string) => Promise<string>,
    price?: AgreedPrice,
  ) {
    this.clearError()
    const order = () => this.attempt.order(JSON.stringify(body), (key) => send(body, key))
    await this.send('busy', () => tellOfOrder(this.container, order()), {
      onDone: (orderId) => {
        this.attempt.succeeded()
        this.container.read(agreedPricesProvider).note(orderId, price)
        this.openOrder(orderId)
      },
    })
  }

  protected override showFailure(failure: unknown) {
    if (failure instanceof ApiException && failure.kind === 'PRODUCT_UNAVAILABLE') this.onSoldOut()
    this.refuse(failureMessage(failure))
  }

  /** Shows what the user has to do first. */
  refuse(error: string) {
    this.update({ error })
  }

  clearError() {
    this.update({ error: null })
  }
}
