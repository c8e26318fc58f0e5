import type { ApiException } from '#core/api/api-exception.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type CheckoutResult, CheckoutSheetState } from '#features/orders/checkout-sheet-state.ts'
import type { OrderAttempt } from '#features/orders/order-attempt.ts'
import { describeVpsOrderError, type VpsOrderError } from '../describe-vps-order-error.ts'
import { vpsRepositoryProvider } from '../providers.ts'
import type { VpsOsChoice, VpsPlan } from '../vps-plan.ts'

export interface VpsCheckout {
  readonly plan: VpsPlan
  readonly os: VpsOsChoice | undefined
  /** Of the plan's page. */
  readonly attempt: OrderAttempt
}

/** Back on the page: another system has to be chosen, or the plan is no longer what it shows. */
type WayBack = { readonly osError: string } | 'reload'

/** What a closed sheet leads to; nothing when it was dismissed. */
export type VpsCheckoutResult = CheckoutResult | WayBack

export class VpsCheckoutSheetState extends CheckoutSheetState<VpsOrderError, WayBack> {
  constructor(
    container: Container,
    private readonly checkout: VpsCheckout,
    finish: (result: VpsCheckoutResult) => void,
  ) {
    super(container, checkout.attempt, finish)
  }

  async submitOrder() {
    const { plan, os } = this.checkout
    const servers = this.container.read(vpsRepositoryProvider)
    const send = (key: string) => servers.createOrder(plan.slug, os?.code, key)
    await this.placeOrder(`${plan.slug} ${os?.code}`, send, { toman: plan.price?.formatted })
  }

  protected override showRefusal(refusal: ApiException) {
    const osError = refusal.kind === 'VALIDATION_FAILED' && refusal.fieldMessage('os')
    if (osError) return this.finish({ osError: copyText(osError) })
    const { slug } = this.checkout.plan
    const properties = { family: 'vps', plan: slug, error_code: refusal.kind }
    this.container.read(analyticsProvider).track('purchase_failed', properties)
    this.update({ error: describeVpsOrderError(refusal) })
  }
}
