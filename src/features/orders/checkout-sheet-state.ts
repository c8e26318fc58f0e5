import { ApiException } from '#core/api/api-exception.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { type AgreedPrice, agreedPricesProvider } from '#features/payments/agreed-prices.ts'
import type { OrderAttempt } from './order-attempt.ts'
import type { OrderDetail } from './order-detail.ts'
import { tellOfOrder } from './tell-of-order.ts'

/** What a sheet that orders leads to: payment, or first the sign-in. */
export type CheckoutResult = OrderDetail | 'signIn'

interface CheckoutSheetValues<Refusal> {
  readonly busy: boolean
  /** Why the last attempt failed. */
  readonly error: Refusal | null
}

/** Orders from a sheet that outlives the session: its own call may be the one that learns of its end. */
export abstract class CheckoutSheetState<Refusal, OtherResult = never> extends SendingNotifier<
  CheckoutSheetValues<Refusal>
> {
  constructor(
    container: Container,
    /** Of the page below. */
    private readonly attempt: OrderAttempt,
    protected readonly finish: (result: CheckoutResult | OtherResult) => void,
  ) {
    super(container, { busy: false, error: null })
  }

  protected abstract showRefusal(refusal: ApiException): void

  /** `request` as for `AttemptKey.keyFor`; `price` is what the sheet says it costs. */
  protected async placeOrder(
    request: string,
    send: (idempotencyKey: string) => Promise<OrderDetail>,
    price: AgreedPrice,
  ) {
    this.update({ error: null })
    await this.send('busy', () => this.#orderOrSignIn(request, send), {
      onDone: (order) => {
        if (!order) return
        this.attempt.succeeded()
        this.container.read(agreedPricesProvider).note(order.summary.id, price)
        this.finish(order)
      },
      onRefused: (refusal) => this.showRefusal(refusal),
    })
  }

  async #orderOrSignIn(
    request: string,
    send: (idempotencyKey: string) => Promise<OrderDetail>,
  ): Promise<OrderDetail | undefined> {
    try {
      return await tellOfOrder(this.container, this.attempt.orderFromSheet(request, send))
    } catch (failure) {
      // On a bad network a call may fail for want of a fresh token though the user is still signed in.
      const needsSignIn = failure instanceof ApiException && failure.category === 'auth'
      if (!needsSignIn || this.container.read(authStateProvider) !== 'signedOut') throw failure
      if (this.isOpen) this.finish('signIn')
      return undefined
    }
  }
}
