import { startCountdown } from '#core/api/countdown.ts'
import type { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { analyticsProvider, changeEventsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { checkOrder, isAwaited, payableUntil, tellOfOrderChange } from '../awaited-order.ts'
import { showOrderDeliveries } from '../deliveries/show-order-deliveries.tsx'
import type { DeliveryTransfer } from '../order-delivery.ts'
import { actionByKey, type OrderAction } from '../order-detail.ts'
import { paymentLauncherProvider } from '../payment-launcher.tsx'
import {
  orderDeliveriesProvider,
  orderDetailProvider,
  ordersRepositoryProvider,
  orderTransfersProvider,
} from '../providers.ts'

interface OrderDetailInput {
  /** Of the page itself, which others may come to lie above. */
  readonly pageId: number
  readonly orderId: string
  /** Starts the payment by itself, once. */
  readonly opensPayment: boolean
}

interface OrderDetailPageValues {
  /** The keys of the actions under way. */
  readonly running: ReadonlySet<string>
}

/** What the page of one order does; what it shows lies in the order's providers. */
export class OrderDetailPageState extends SendingNotifier<OrderDetailPageValues> {
  readonly #pageId: number
  readonly #orderId: string
  readonly #order
  readonly #transfers
  #paysByItself: boolean
  #transferPoller: BackoffPoller | undefined
  #orderPoller: BackoffPoller | undefined
  #stopCountdown = () => {}
  #stops: readonly (() => void)[] = []

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    { pageId, orderId, opensPayment }: OrderDetailInput,
  ) {
    super(container, { running: new Set() })
    this.#pageId = pageId
    this.#orderId = orderId
    this.#order = orderDetailProvider(orderId)
    this.#transfers = orderTransfersProvider(orderId)
    this.#paysByItself = opensPayment
  }

  protected override onOpen() {
    const { container } = this
    container.read(analyticsProvider).track('order_opened')
    // An order that another page had loaded may have been paid since.
    if (this.#paysByItself && !container.read(this.#order).loading) container.invalidate(this.#order)
    this.#stops = [
      container.listen(this.#order, () => {
        this.#payByItself()
        this.#syncOrderPolling()
      }),
      container.listen(this.#transfers, () => this.#syncTransferPolling()),
      container.read(changeEventsProvider).listen((event) => this.#onChangeEvent(event)),
    ]
    this.#payByItself()
    this.#syncOrderPolling()
    this.#syncTransferPolling()
  }

  protected override onClose() {
    for (const stop of this.#stops) stop()
    this.#transferPoller?.stop()
    this.#orderPoller?.stop()
    this.#stopCountdown()
  }

  reload() {
    this.container.invalidate(this.#order)
    this.#reloadDeliveries()
  }

  #reloadDeliveries() {
    this.container.invalidate(this.#transfers)
    this.container.invalidate(orderDeliveriesProvider(this.#orderId))
  }

  /** Does what the action says. A second press while it runs does nothing. */
  runAction(action: OrderAction): Promise<void> {
    return this.send('running', () => this.#run(action), {
      key: action.key,
      onDone: (wasSent) => wasSent && showToast(copyText('درخواست ثبت شد.'), 'success'),
    })
  }

  /** Whether that sent a request. */
  async #run(action: OrderAction): Promise<boolean> {
    const order = this.container.read(this.#order).value
    if (!order) return false
    const { id: orderId, family } = order.summary
    if (action.key === 'pay') {
      await this.container.read(paymentLauncherProvider).launch(this.navigator, { orderId, family })
      this.container.invalidate(this.#order)
    } else if (action.key === 'view_code') {
      await showOrderDeliveries(order)
    } else if (action.route) {
      navigateTo(this.navigator, action.route)
    } else if (action.endpoint && (await isConfirmed(action))) {
      const orders = this.container.read(ordersRepositoryProvider)
      const isCancelled = async () =>
        action.key === 'cancel' && (await orders.fetchOrder(orderId)).summary.status.key === 'cancelled'
      const run = unlessDone(orders.runAction(action), isCancelled, { onlyOnce: true })
      const sent = await run.finally(() => this.#tellOthers())
      return sent !== false
    }
    return false
  }

  #payByItself() {
    const { loading, error, value } = this.container.read(this.#order)
    const pay = value && actionByKey(value, 'pay')
    if (!this.#paysByItself || loading || error !== undefined || !pay) return
    this.#paysByItself = false
    // The user may have gone on to another page meanwhile.
    if (this.navigator.current.id === this.#pageId) void this.runAction(pay)
  }

  #onChangeEvent(event: ChangeEvent) {
    // Of these the order itself hears, too, and loads again.
    if (event.matches('order', this.#orderId)) this.#reloadDeliveries()
    else if (event.scope === 'virtual_number' || event.scope === 'vps') this.reload()
    else return
    this.#transferPoller?.start()
  }

  /**
   * Asks for the order again and again while it is being processed, as no message may ever come; and after a reload
   * that failed, or once the time to pay is over, as the order would go on offering its payment.
   */
  #syncOrderPolling() {
    const { loading, error, value } = this.container.read(this.#order)
    if (loading) return
    this.#stopCountdown()
    if (!value || (error === undefined && !isAwaited(value))) {
      if (value) this.#followDeadline(payableUntil(value.summary))
      return this.#orderPoller?.stop()
    }
    if (this.#orderPoller) return
    this.#orderPoller = new BackoffPoller({
      check: () => this.#pollOrder(),
      initial: 3_000,
      maximum: 15_000,
      cap: 30 * 60_000,
      onStop: () => {
        this.#orderPoller = undefined
      },
    })
    this.#orderPoller.begin()
  }

  #followDeadline(until: Date | null) {
    if (!until) return
    this.#stopCountdown = startCountdown({ until }, (seconds) => {
      if (seconds === 0) this.#syncOrderPolling()
    })
  }

  async #pollOrder(): Promise<boolean> {
    return this.navigator.current.id === this.#pageId && checkOrder(this.container, this.#orderId)
  }

  #tellOthers() {
    tellOfOrderChange(this.container, this.#orderId)
  }

  /** Asks for the transfers again and again while one of them is on its way. */
  #syncTransferPolling() {
    if (!isUnderWay(this.container.read(this.#transfers).value)) return this.#transferPoller?.stop()
    if (this.#transferPoller) return
    this.#transferPoller = new BackoffPoller({
      check: () => this.#pollTransfers(),
      initial: 5_000,
      maximum: 15_000,
      cap: 30 * 60_000,
      onStop: () => {
        this.#transferPoller = undefined
      },
    })
    this.#transferPoller.begin()
  }

  async #pollTransfers(): Promise<boolean> {
    const isDone = !isUnderWay(await this.container.reload(this.#transfers))
    if (isDone) this.#tellOthers()
    return isDone
  }
}

const isUnderWay = (transfers: ReadonlyMap<string, DeliveryTransfer> | undefined) =>
  [...(transfers?.values() ?? [])].some(({ isPending }) => isPending)

async function isConfirmed({ label, style, confirmTitle, confirmMessage }: OrderAction): Promise<boolean> {
  if (!confirmTitle && !confirmMessage) return true
  return showConfirmSheet({
    title: confirmTitle ?? label,
    message: confirmMessage ?? '',
    confirmLabel: label,
    danger: style === 'danger',
  })
}
