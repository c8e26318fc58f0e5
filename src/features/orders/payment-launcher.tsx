import { authStateProvider } from '#core/api/providers.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { signInAgain } from '#features/account/navigation.ts'
import { otherWay, paymentLocation } from '#features/payments/locations.ts'
import { PaymentMethodSheet } from '#features/payments/PaymentMethodSheet.tsx'
import { PaymentMethodSheetState } from '#features/payments/payment-method-sheet-state.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { findEarlierPurchase } from './find-earlier-purchase.ts'
import { orderLocation, orderPaymentLocation } from './locations.ts'
import { isBeingConfirmed, type OrderDetail } from './order-detail.ts'
import { orderDetailProvider } from './providers.ts'

export interface PaymentRequest {
  readonly orderId: string
  /** The order's family, for the statistics. */
  readonly family: string
  /** "video" or "tool": names the way back from the payment's result. */
  readonly returnTag?: string
  /** Completes only once the page with the payment's result is closed. */
  readonly waitsForResult?: boolean
}

/** The one way to pay an order that exists. */
export class PaymentLauncher {
  constructor(private readonly container: Container) {}

  /**
   * Lets the user choose how to pay and shows the result. Gives the payment's id; nothing when none was made, or the user
   * has seen it fail.
   */
  async launch(navigator: Navigator, request: PaymentRequest): Promise<string | undefined> {
    const { orderId, returnTag, waitsForResult = false } = request
    const page = currentPage()
    const isSameUser = sameSession(this.container)
    // Whoever may have paid already sees what became of it: another payment would take the money twice.
    const pending = this.container.read(pendingPaymentsProvider).paymentOf(orderId)
    const { paymentId, mayBePaid } = pending ? { paymentId: pending } : await this.#choosePayment(navigator, request)
    if (!isSameUser()) {
      if (this.container.read(authStateProvider) === 'signedOut') signInAgain(navigator, orderPaymentLocation(orderId))
      return undefined
    }
    if (paymentId === undefined) {
      if (mayBePaid && currentPage().id === page.id) showOrder(navigator, orderId)
      return undefined
    }
    if (!page.isOpen()) return paymentId

    const back = returnTag === undefined ? '' : `?back=${returnTag}`
    const resultClosed = navigator.push(`${paymentLocation(paymentId)}${back}`)
    if (!waitsForResult) return paymentId
    if ((await resultClosed) === otherWay) return this.launch(navigator, request)
    return this.container.read(pendingPaymentsProvider).hasFailed(paymentId) ? undefined : paymentId
  }

  async #choosePayment(navigator: Navigator, request: PaymentRequest) {
    const order = orderDetailProvider(request.orderId)
    const isPaid = async () => isPaidFor(await this.container.reload(order))
    const payment = new PaymentMethodSheetState(this.container, request, isPaid)
    payment.open()
    const earlier = findEarlierPurchase(this.container, request.orderId)
    earlier.then((orderId) => payment.tellOfEarlierOrder(orderId)).catch(unlessRefused)
    let stopListening = () => {}
    const paymentId = await showUserSheet<string>(this.container, {
      title: copyText('پرداخت'),
      build: (close) => {
        // Paid meanwhile: at a bank page that outlived a restart, or on another phone.
        stopListening = this.container.listen(order, ({ value }) => {
          if (value && isPaidFor(value) && !payment.isPaying) close()
        })
        const openOrder = (orderId: string) => {
          close()
          void navigator.push(orderLocation(orderId))
        }
        return <PaymentMethodSheet payment={payment} close={close} openOrder={openOrder} />
      },
    })
    const known = this.container.read(order).value
    const mayBePaid = payment.isPaying || (known !== undefined && isPaidFor(known))
    stopListening()
    payment.close()
    return { paymentId, mayBePaid }
  }
}

/** Also where the bank has yet to confirm it, and this phone doesn't know of the payment. */
const isPaidFor = (order: OrderDetail) => order.paidAt !== null || isBeingConfirmed(order)

/** Whoever is left without a word about their payment might buy the same again. */
function showOrder(navigator: Navigator, orderId: string) {
  const location = orderLocation(orderId)
  if (navigator.current.path !== location) void navigator.push(location)
}

export const paymentLauncherProvider = provider('paymentLauncher', (ref) => new PaymentLauncher(ref.container))
