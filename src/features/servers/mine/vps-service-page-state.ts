import type { ApiException } from '#core/api/api-exception.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import { paymentLauncherProvider } from '#features/orders/payment-launcher.tsx'
import { tellOfOrder } from '#features/orders/tell-of-order.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { describeVpsOrderError } from '../describe-vps-order-error.ts'
import { vpsRepositoryProvider } from '../providers.ts'
import { runServerAction } from '../run-server-action.ts'
import type { VpsService } from '../vps-service.ts'

interface VpsServicePageValues {
  readonly renewing: boolean
  readonly reinstalling: boolean
}

const family = 'vps'
const source = 'renewal'

/** Renewing a server, and installing it anew. */
export class VpsServicePageState extends SendingNotifier<VpsServicePageValues> {
  readonly #attempt: OrderAttempt

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly serviceId: string,
  ) {
    super(container, { renewing: false, reinstalling: false })
    this.#attempt = new OrderAttempt(container)
  }

  protected override onOpen() {
    this.#track('vps_viewed', { screen: 'vps_service' })
  }

  async reinstall({ os }: VpsService) {
    const warning = copyText(
      'نصب مجدد، تمام اطلاعات روی سرور را برای همیشه حذف می‌کند و قابل بازگشت نیست. پیش از ادامه از اطلاعات خود نسخه پشتیبان بگیرید.',
    )
    const isConfirmed = await showConfirmSheet({
      title: copyText('نصب مجدد سیستم‌عامل؟'),
      message: os ? `${warning}\n\n${os}${copyText(' دوباره نصب می‌شود.')}` : warning,
      confirmLabel: copyText('می‌دانم تمام اطلاعات حذف می‌شود'),
      danger: true,
    })
    if (!isConfirmed || !this.isOpen) return
    const request = { serviceId: this.serviceId, action: 'reinstall', confirm: true }
    await this.send('reinstalling', (isWanted) => runServerAction(this.container, request, isWanted))
  }

  async renew() {
    const isConfirmed = await showConfirmSheet({
      title: copyText('تمدید سرور'),
      message: copyText(
        'برای تمدید این سرور یک سفارش ساخته می‌شود و مبلغ آن در مرحلهٔ پرداخت نمایش داده می‌شود. پس از پرداخت، مدت سرویس تمدید می‌شود.',
      ),
      confirmLabel: copyText('ادامه و پرداخت'),
    })
    if (!isConfirmed || !this.isOpen) return
    this.#track('checkout_started', { family, source })
    const servers = this.container.read(vpsRepositoryProvider)
    const renew = async (key: string) => (await servers.renewService(this.serviceId, key)).summary.id
    const order = () => this.#attempt.order(this.serviceId, renew)
    await this.send('renewing', () => tellOfOrder(this.container, order()), {
      onDone: (orderId) => {
        this.#attempt.succeeded()
        const launcher = this.container.read(paymentLauncherProvider)
        return launcher.launch(this.navigator, { orderId, family })
      },
      onRefused: (refusal) => this.#showRefusal(refusal),
    })
  }

  #showRefusal(refusal: ApiException) {
    const { title, message, retryable } = describeVpsOrderError(refusal)
    // After a final answer the next order is another one.
    if (!retryable) this.#attempt.succeeded()
    this.#track('purchase_failed', { family, source, error_code: refusal.kind })
    showToast(message || title, 'danger')
  }

  #track(event: string, properties: Record<string, string>) {
    this.container.read(analyticsProvider).track(event, properties)
  }
}
