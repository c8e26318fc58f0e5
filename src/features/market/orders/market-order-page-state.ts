import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import { wrapCodes } from '#core/ltr-runs.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { startConversationFlow } from '../messages/start-conversation.ts'
import type { MarketOrder } from '../records/market-order.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './market-orders-repository.ts'
import { openedCodesProvider } from './opened-codes.ts'

interface MarketOrderPageValues {
  readonly confirming: boolean
  readonly messaging: boolean
}

/** What the page of an order does by itself; the review and the report have their own sheets. */
export class MarketOrderPageState extends SendingNotifier<MarketOrderPageValues> {
  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly orderId: string,
  ) {
    super(container, { confirming: false, messaging: false })
  }

  async confirmOrderReceipt(order: MarketOrder) {
    const question = copyText(
      'دریافت سالم سفارش را تأیید می‌کنید؟ پس از تأیید، مهلت بررسی به پایان می‌رسد و مبلغ به فروشنده پرداخت می‌شود.',
    )
    const unopened = this.container.read(openedCodesProvider).unopenedOf(order)
    const codes = unopened.map(({ index }) => wrapCodes(`#${index}`)).join('، ')
    const warning = copyText('این کدها را روی این گوشی باز نکرده‌اید: {codes}', { codes })
    const isSure = await showConfirmSheet({
      title: copyText('تأیید دریافت سالم'),
      message: unopened.length > 0 ? `${warning}\n\n${question}` : question,
      confirmLabel: copyText('بله، تأیید می‌کنم'),
    })
    if (!isSure || !this.isOpen) return
    const repository = this.container.read(marketOrdersRepositoryProvider)
    const isDone = async () => {
      const { canConfirm, canDispute, openDisputeId, items } = await repository.fetchOrder(this.orderId)
      // The money may have gone back instead.
      const isKept = items.some(({ units }) => units.some(({ status }) => status === 'delivered'))
      return isKept && !canConfirm && !canDispute && !openDisputeId
    }
    const confirm = () => unlessDone(repository.confirmOrder(this.orderId), isDone, { onlyOnce: true })
    // Also after a failure: the time to inspect it may be over.
    const reload = () => this.container.invalidate(marketOrderProvider(this.orderId))
    await this.send('confirming', () => confirm().finally(reload), {
      onDone: () => showToast(copyText('سفارش تأیید شد. از خرید شما سپاسگزاریم.'), 'success'),
    })
  }

  /** Opens the conversation about this order. */
  messageSeller(seller: string) {
    const subject = { seller, order: this.orderId }
    return this.send('messaging', () => startConversationFlow(this.container, this.navigator, subject))
  }
}
