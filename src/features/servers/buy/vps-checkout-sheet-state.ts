import { ApiException } from '#core/api/api-exception.ts'
import { analyticsProvider, authStateProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { OrderDetail } from '#features/orders/order-detail.ts'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { describeVpsOrderError, type VpsOrderError } from '../describe-vps-order-error.ts'
import { vpsRepositoryProvider } from '../providers.ts'
import type { VpsOsChoice, VpsPlan } from '../vps-plan.ts'

export interface VpsCheckout {
  readonly plan: VpsPlan
  readonly os: VpsOsChoice | undefined
}

/** What a closed sheet leads to: payment, another system, a new look at the plan. Nothing when it was dismissed. */
export type VpsCheckoutResult = OrderDetail | { readonly osError: string } | 'reload' | 'signIn'

interface VpsCheckoutValues {
  readonly busy: boolean
  /** Of the last attempt. */
  readonly error: VpsOrderError | null
}

export class VpsCheckoutSheetState extends SendingNotifier<VpsCheckoutValues> {
  /** The same for every attempt: a lost answer must not lead to a second order. */
  readonly #key = newRequestId()

  constructor(
    container: Container,
    private readonly checkout: VpsCheckout,
    private readonly finish: (result: VpsCheckoutResult) => void,
  ) {
    super(container, { busy: false, error: null })
  }

  async submitOrder() {
    if (this.state.busy) return
    this.update({ error: null })
    await this.send('busy', () => this.#order(), {
      onDone: (result) => this.finish(result),
      onRefused: (refusal) => this.#showRefusal(refusal),
    })
  }

  async #order(): Promise<VpsCheckoutResult> {
    const { plan, os } = this.checkout
    const servers = this.container.read(vpsRepositoryProvider)
    try {
      return await tellOfOrder(this.container, servers.createOrder(plan.slug, os?.code, this.#key))
    } catch (failure) {
      // On a bad network a call may fail for want of a fresh token though the user is still signed in.
      const needsSignIn = failure instanceof ApiException && failure.category === 'auth'
      if (!needsSignIn || this.container.read(authStateProvider) !== 'signedOut') throw failure
      if (this.isOpen) this.finish('signIn')
      return 'signIn'
    }
  }

  #showRefusal(refusal: ApiException) {
    const osError = refusal.kind === 'VALIDATION_FAILED' && refusal.fieldMessage('os')
    if (osError) return this.finish({ osError: copyText(osError) })
    const { slug } = this.checkout.plan
    const properties = { family: 'vps', plan: slug, error_code: refusal.kind }
    this.container.read(analyticsProvider).track('purchase_failed', properties)
    this.update({ error: describeVpsOrderError(refusal) })
  }
}
