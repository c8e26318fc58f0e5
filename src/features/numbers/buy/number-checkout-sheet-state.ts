import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { analyticsProvider, authStateProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import type { OrderDetail } from '#features/orders/order-detail.ts'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { serviceCountriesProvider, virtualNumberRepositoryProvider } from '../providers.ts'

/** What a closed sheet leads to; nothing when it was dismissed. */
export type NumberCheckoutResult = OrderDetail | 'signIn'

interface NumberCheckoutInput {
  readonly serviceKey: string
  readonly serviceId: number
  readonly countryId: number
}

interface NumberCheckoutValues {
  readonly busy: boolean
  /** Of the last attempt. */
  readonly error: ApiException | null
}

/** After these the countries, with their prices, are no longer what the page shows. */
const outdating: readonly ApiErrorCode[] = ['PRODUCT_UNAVAILABLE', 'PROVIDER_UNAVAILABLE', 'PRICE_CHANGED']

export class NumberCheckoutSheetState extends SendingNotifier<NumberCheckoutValues> {
  /** The same for every attempt: a lost answer must not lead to a second order. */
  readonly #key = newRequestId()

  constructor(
    container: Container,
    private readonly input: NumberCheckoutInput,
    private readonly finish: (result?: NumberCheckoutResult) => void,
  ) {
    super(container, { busy: false, error: null })
  }

  async submitNumberOrder() {
    if (this.state.busy) return
    const { serviceId, countryId } = this.input
    this.update({ error: null })
    this.#track('checkout_started', { service_id: String(serviceId), country_id: String(countryId) })
    await this.send('busy', () => this.#order(), {
      onDone: (result) => this.finish(result),
      onRefused: (refusal) => this.#showRefusal(refusal),
    })
  }

  async #order(): Promise<NumberCheckoutResult> {
    const { serviceId, countryId } = this.input
    const numbers = this.container.read(virtualNumberRepositoryProvider)
    try {
      return await tellOfOrder(this.container, numbers.createNumberOrder(serviceId, countryId, this.#key))
    } catch (failure) {
      // On a bad network a call may fail for want of a fresh token though the user is still signed in.
      const needsSignIn = failure instanceof ApiException && failure.category === 'auth'
      if (!needsSignIn || this.container.read(authStateProvider) !== 'signedOut') throw failure
      if (this.isOpen) this.finish('signIn')
      return 'signIn'
    }
  }

  #showRefusal(error: ApiException) {
    if (outdating.includes(error.kind)) this.container.invalidate(serviceCountriesProvider(this.input.serviceKey))
    this.#track('purchase_failed', { error_code: error.kind })
    this.update({ error })
  }

  #track(event: string, properties: Record<string, string>) {
    this.container.read(analyticsProvider).track(event, { family: 'virtual_number', ...properties })
  }
}
