import type { ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import type { Money } from '#core/api/money.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { type CheckoutResult, CheckoutSheetState } from '#features/orders/checkout-sheet-state.ts'
import type { OrderAttempt } from '#features/orders/order-attempt.ts'
import { serviceCountriesProvider, virtualNumberRepositoryProvider } from '../providers.ts'

interface NumberCheckoutInput {
  readonly serviceKey: string
  readonly serviceId: number
  readonly countryId: number
  /** Of the page with the countries. */
  readonly attempt: OrderAttempt
}

/** After these the countries, with their prices, are no longer what the page shows. */
const outdating: readonly ApiErrorCode[] = ['PRODUCT_UNAVAILABLE', 'PROVIDER_UNAVAILABLE', 'PRICE_CHANGED']

export class NumberCheckoutSheetState extends CheckoutSheetState<ApiException> {
  constructor(
    container: Container,
    private readonly input: NumberCheckoutInput,
    finish: (result: CheckoutResult) => void,
  ) {
    super(container, input.attempt, finish)
  }

  async submitNumberOrder(price: Money) {
    if (this.state.busy) return
    const { serviceId, countryId } = this.input
    this.#track('checkout_started', { service_id: String(serviceId), country_id: String(countryId) })
    const numbers = this.container.read(virtualNumberRepositoryProvider)
    const send = (key: string) => numbers.createNumberOrder(serviceId, countryId, key)
    await this.placeOrder(`${serviceId} ${countryId}`, send, { toman: price.formatted })
  }

  protected override showRefusal(error: ApiException) {
    if (outdating.includes(error.kind)) this.container.invalidate(serviceCountriesProvider(this.input.serviceKey))
    this.#track('purchase_failed', { error_code: error.kind })
    this.update({ error })
  }

  #track(event: string, properties: Record<string, string>) {
    this.container.read(analyticsProvider).track(event, { family: 'virtual_number', ...properties })
  }
}
