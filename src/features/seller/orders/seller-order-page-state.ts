import type { ApiException } from '#core/api/api-exception.ts'
import { failureMessageOrOffline, fieldErrorMap } from '#core/api/failures.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { MarketOrder } from '#features/market/records/market-order.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { invalidateSellerHub } from '../panel/hub-repository.ts'
import { type Delivery, sellerOrderProvider, sellerOrdersRepositoryProvider } from './seller-orders-repository.ts'
import { unitsToDeliver } from './units-to-deliver.ts'

interface SellerOrderPageValues {
  /** What is typed for the buyer, by the ids of the units. */
  readonly contents: ReadonlyMap<string, string>
  readonly note: string
  readonly error: string | null
  readonly busy: boolean
}

export class SellerOrderPageState extends SendingNotifier<SellerOrderPageValues> {
  constructor(
    container: Container,
    private readonly orderId: string,
  ) {
    super(container, { contents: new Map(), note: '', error: null, busy: false })
    this.keepDraft(`seller/orders/${orderId}`, ({ contents, note }) => ({ contents, note }), { isSecret: true })
  }

  write(unitId: string, content: string) {
    this.update({ contents: new Map(this.state.contents).set(unitId, content) })
  }

  setNote(note: string) {
    this.update({ note })
  }

  async deliver(order: MarketOrder) {
    const { contents, note } = this.state
    const pending = unitsToDeliver(order).map(({ unit }) => unit.id)
    const units = Object.fromEntries(pending.map((id) => [id, contents.get(id)?.trim()]).filter(([, text]) => text))
    const count = Object.keys(units).length
    if (count === 0) {
      this.update({ error: copyText('دست‌کم برای یک واحد، محتوای تحویل را بنویسید.') })
      return
    }
    const isSure = await showConfirmSheet({
      title: copyText('تحویل سفارش'),
      message: describeDelivery(count, pending.length),
      confirmLabel: copyText('تحویل'),
    })
    if (!isSure || !this.isOpen) return
    this.update({ error: null })
    const delivery: Delivery = { units, note: note.trim() }
    const repository = this.container.read(sellerOrdersRepositoryProvider)
    const deliver = () => repository.deliverSellerOrder(this.orderId, delivery)
    await this.send('busy', () => deliver().finally(() => this.#reload()), {
      endsDraft: true,
      onDone: () => this.#finish(delivery),
      onRefused: (refusal) => this.#lookForDelivery(refusal, delivery),
    })
  }

  /** It may have arrived although its answer didn't: a unit is delivered only once. */
  async #lookForDelivery(refusal: ApiException, delivery: Delivery) {
    const order = await this.container.load(sellerOrderProvider(this.orderId)).catch(() => null)
    if (!this.isOpen) return
    const units = order?.items.flatMap((item) => item.units) ?? []
    const delivered = units.filter(({ status }) => status === 'delivered').map(({ id }) => id)
    const hasArrived = Object.keys(delivery.units).every((id) => delivered.includes(id))
    if (refusal.isUnanswered && hasArrived) return this.#finish(delivery)
    // The form, which would say why, is gone: the money went back meanwhile, for instance.
    if (order?.canDeliver === false) return this.showFailure(refusal)
    const [firstError] = fieldErrorMap(refusal).values()
    this.update({ error: copyText(firstError ?? failureMessageOrOffline(refusal)) })
  }

  #reload() {
    this.container.invalidate(sellerOrderProvider(this.orderId))
    invalidateSellerHub(this.container)
  }

  #finish({ units }: Delivery) {
    const unsent = [...this.state.contents].filter(([id]) => !(id in units))
    this.update({ contents: new Map(unsent), note: '' })
    showToast(copyText('سفارش تحویل داده شد.'), 'success')
  }
}

function describeDelivery(count: number, pending: number): string {
  if (count === pending) {
    return copyText('محتوای نوشته‌شده برای خریدار فرستاده می‌شود و پس از ارسال قابل تغییر نیست. ادامه می‌دهید؟')
  }
  const consequence = copyText('واحد برای خریدار فرستاده می‌شود و پس از ارسال قابل تغییر نیست. ادامه می‌دهید؟')
  return `${copyText('محتوای')} ${count} ${copyText('واحد از')} ${pending} ${consequence}`
}
