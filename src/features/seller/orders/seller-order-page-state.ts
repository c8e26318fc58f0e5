import { ApiException } from '#core/api/api-exception.ts'
import { failureMessageOrOffline, fieldErrorMap } from '#core/api/failures.ts'
import { sendOnce } from '#core/api/send-once.ts'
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
  /** What was sent without an answer: the buyer may have it already. */
  readonly tried: Delivery | null
  readonly error: string | null
  readonly busy: boolean
}

export class SellerOrderPageState extends SendingNotifier<SellerOrderPageValues> {
  constructor(
    container: Container,
    private readonly orderId: string,
  ) {
    super(container, { contents: new Map(), note: '', tried: null, error: null, busy: false })
    this.keepDraft(`seller/orders/${orderId}`, ({ contents, note, tried }) => ({ contents, note, tried }), {
      isSecret: true,
    })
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
    const isRepeated = new Set(Object.values(units)).size < count
    const warning = copyText('متن چند واحد یکی است. اگر کد است، هر واحد کد جداگانه می‌خواهد.')
    const question = describeDelivery(count, pending.length)
    const isSure = await showConfirmSheet({
      title: copyText('تحویل سفارش'),
      message: isRepeated ? `${warning}\n\n${question}` : question,
      confirmLabel: copyText('تحویل'),
    })
    if (!isSure || !this.isOpen) return
    this.update({ error: null })
    const delivery: Delivery = { units, note: note.trim() }
    await this.send('busy', () => this.#deliverOnce(delivery).finally(() => this.#reload()), {
      onDone: (delivered) => {
        const left = pending.filter((id) => !(id in delivered.units)).length
        this.#finish(delivered, delivery, left)
      },
      onRefused: (refusal) => this.#showRefusal(refusal),
    })
  }

  /** Gives what the buyer has got. */
  async #deliverOnce(delivery: Delivery): Promise<Delivery> {
    const delivered = await sendOnce<Delivery, Delivery>(this, {
      last: this.state.tried,
      next: async () => {
        const order = await this.container.reload(sellerOrderProvider(this.orderId))
        const awaited = unitsToDeliver(order).map(({ unit }) => unit.id)
        // What a second phone has delivered would look like this after a lost answer.
        if (!Object.keys(delivery.units).every((id) => awaited.includes(id))) throw tooLate()
        return delivery
      },
      keep: (tried) => this.update({ tried }),
      find: async (tried) => {
        // A unit is delivered only once.
        const isSentAgain = Object.keys(delivery.units).some((id) => id in tried.units)
        return isSentAgain && (await this.#hasArrived(tried)) ? tried : undefined
      },
      send: async () => {
        await this.container.read(sellerOrdersRepositoryProvider).deliverSellerOrder(this.orderId, delivery)
        return delivery
      },
    })
    if (delivered === delivery) this.endDraft()
    return delivered
  }

  async #hasArrived({ units }: Delivery): Promise<boolean> {
    const { items } = await this.container.reload(sellerOrderProvider(this.orderId))
    const delivered = items.flatMap((item) => item.units).filter(({ status }) => status === 'delivered')
    return Object.keys(units).every((id) => delivered.some((unit) => unit.id === id))
  }

  async #showRefusal(refusal: ApiException) {
    const order = await this.container.load(sellerOrderProvider(this.orderId)).catch(() => null)
    if (!this.isOpen) return
    // The form, which would say why, is gone: the money went back meanwhile, for instance.
    if (order?.canDeliver === false) return this.showFailure(refusal)
    const [firstError] = fieldErrorMap(refusal).values()
    this.update({ error: copyText(firstError ?? failureMessageOrOffline(refusal)) })
  }

  #reload() {
    this.container.invalidate(sellerOrderProvider(this.orderId))
    invalidateSellerHub(this.container)
  }

  #finish(delivered: Delivery, wanted: Delivery, left: number) {
    const unsent = [...this.state.contents].filter(([id]) => !(id in delivered.units))
    this.update({ contents: new Map(unsent), note: '', tried: null })
    if (JSON.stringify(delivered) !== JSON.stringify(wanted)) {
      showToast(copyText('متن قبلی به دست خریدار رسیده است؛ تغییر بعدی شما فرستاده نشد.'), 'warning')
    } else if (left === 0) showToast(copyText('سفارش تحویل داده شد.'), 'success')
    // Whoever took the order for done would let its deadline pass.
    else showToast(copyText('تحویل شد. {count} واحد دیگر هنوز منتظر تحویل است.', { count: left }), 'success')
  }
}

const tooLate = () =>
  new ApiException('ACTION_NOT_ALLOWED', 'چیزی فرستاده نشد؛ دست‌کم یکی از این واحدها دیگر در انتظار تحویل نیست.')

function describeDelivery(count: number, pending: number): string {
  if (count === pending) {
    return copyText('محتوای نوشته‌شده برای خریدار فرستاده می‌شود و پس از ارسال قابل تغییر نیست. ادامه می‌دهید؟')
  }
  const consequence = copyText('واحد برای خریدار فرستاده می‌شود و پس از ارسال قابل تغییر نیست. ادامه می‌دهید؟')
  return `${copyText('محتوای')} ${count} ${copyText('واحد از')} ${pending} ${consequence}`
}
