import { analyticsProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import { haptics } from '#platform/haptics.ts'
import { vpsPlanProvider } from '../providers.ts'
import { osChoiceByCode, type VpsPlan } from '../vps-plan.ts'
import { showVpsCheckout } from './show-vps-checkout.tsx'

interface VpsPlanValues {
  /** The code of the chosen operating system; a plan that has loaded again may not offer it any more. */
  readonly os: string | null
  readonly osError: string | null
  /** Raised with every attempt that failed for the operating system. */
  readonly refusals: number
}

/** Choosing what a server is built with, and ordering it. */
export class VpsPlanPageState extends Notifier<VpsPlanValues> {
  readonly #attempt: OrderAttempt

  constructor(
    private readonly container: Container,
    private readonly navigator: Navigator,
    private readonly input: { readonly planKey: string; readonly signIn: () => void },
  ) {
    super({ os: null, osError: null, refusals: 0 })
    this.#attempt = new OrderAttempt(container)
  }

  protected override onOpen() {
    this.#track('vps_plan_selected', { plan: this.input.planKey, screen: 'vps_plan' })
  }

  selectOs(os: string) {
    haptics.selectionClick()
    this.update({ os, osError: null })
  }

  async startCheckout(plan: VpsPlan) {
    const os = osChoiceByCode(plan, this.state.os)
    if (plan.osChoices.length > 0 && !os) return this.#refuseOs(copyText('سیستم‌عامل سرور را انتخاب کنید.'))
    this.#track('checkout_started', { family: 'vps', plan: plan.slug })
    const result = await showVpsCheckout({ plan, os, attempt: this.#attempt })
    if (!this.isOpen || !result) return
    if (result === 'signIn') return this.input.signIn()
    if (result === 'reload') return this.container.invalidate(vpsPlanProvider(this.input.planKey))
    if ('osError' in result) return this.#refuseOs(result.osError)
    void goToOrderPayment(this.navigator, result.summary.id)
  }

  #refuseOs(osError: string) {
    this.update({ osError, refusals: this.state.refusals + 1 })
  }

  #track(event: string, properties: Record<string, string>) {
    this.container.read(analyticsProvider).track(event, properties)
  }
}
