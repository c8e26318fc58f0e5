import { AttemptKey } from '#core/api/attempt-key.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { unlessGone } from '#features/ai/hub/runs/unless-gone.ts'
import { isOver } from '#features/orders/order-detail.ts'
import { paymentLauncherProvider } from '#features/orders/payment-launcher.tsx'
import { ordersRepositoryProvider } from '#features/orders/providers.ts'
import { agreedPricesProvider } from '#features/payments/agreed-prices.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import type { CreditShortfall } from '../video-quote.ts'
import { type VideoOrder, videoRepositoryProvider } from '../video-repository.ts'

interface TopUp {
  readonly projectId: string
  readonly order: VideoOrder
  readonly shortfall: CreditShortfall | null
}

/** Buys the credits that a video lacks. Its order stays until the payment has ended, however often the user presses. */
export class VideoTopUp {
  readonly #attempt: AttemptKey
  #bought: { readonly orderId: string; readonly request: string } | undefined

  constructor(
    private readonly container: Container,
    private readonly slug: string,
  ) {
    this.#attempt = new AttemptKey(container)
  }

  /** True once nothing is left to pay, or a payment was made. */
  async pay(navigator: Navigator, topUp: TopUp): Promise<boolean> {
    const { projectId, order, shortfall } = topUp
    const { credits = 0, toman = 0 } = shortfall ?? {}
    const track = this.container.read(analyticsProvider)
    track.track('video_top_up_started', { tool: this.slug, credits: String(credits), toman: String(toman) })

    const request = JSON.stringify([projectId, order, credits])
    const orderId = (await this.#keptOrder(request)) ?? (await this.#order(topUp, request))
    if (orderId === null) return true
    this.#bought = { orderId, request }
    const payment = { orderId, family: 'ai_credit', returnTag: 'video', waitsForResult: true }
    const paymentId = await this.container.read(paymentLauncherProvider).launch(navigator, payment)
    if (paymentId !== undefined && !this.#isPending(orderId)) this.#bought = undefined
    return paymentId !== undefined
  }

  /** That of an earlier press, unless it can't be paid any more or was for something else. */
  async #keptOrder(request: string): Promise<string | undefined> {
    if (!this.#bought) return undefined
    const { orderId, request: earlier } = this.#bought
    if (this.#isPending(orderId)) return orderId
    if (request !== earlier) return undefined
    const order = await this.container.read(ordersRepositoryProvider).fetchOrder(orderId).catch(unlessGone)
    return order && !isOver(order) ? orderId : undefined
  }

  async #order({ projectId, order, shortfall }: TopUp, request: string): Promise<string | null> {
    const key = this.#attempt.keyFor(request)
    try {
      const orderId = await this.container.read(videoRepositoryProvider).requestVideoTopUp(projectId, order, key)
      this.#attempt.succeeded()
      // Credits may have been spent on another phone since the user read how many are missing.
      const toman = shortfall?.toman ? String(shortfall.toman) : null
      if (orderId !== null) this.container.read(agreedPricesProvider).note(orderId, { toman })
      return orderId
    } catch (failure) {
      this.#attempt.failed(key, failure)
      throw failure
    }
  }

  #isPending(orderId: string): boolean {
    return this.container.read(pendingPaymentsProvider).paymentOf(orderId) !== undefined
  }
}
