import type { ApiException } from '#core/api/api-exception.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { emptyDraft, type MessageDraft, MessageDraftState } from '#ui/messages/message-draft-state.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { marketDisputesProvider } from '../disputes/disputes-repository.ts'
import type { MarketOrder } from '../records/market-order.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './market-orders-repository.ts'

interface OrderProblemValues extends MessageDraft {
  /** The key of the chosen one. */
  readonly reason: string | null
  /** In the order in which they were chosen. */
  readonly unitIds: readonly string[]
}

const shortestDescription = 10

export class OrderProblemState extends MessageDraftState<OrderProblemValues> {
  readonly #order

  constructor(
    container: Container,
    /** The order as it was when the report was begun. */
    private readonly before: Pick<MarketOrder, 'id' | 'openDisputeId'>,
    private readonly closeSheet: (disputeId: string) => void,
  ) {
    super(container, { ...emptyDraft, reason: null, unitIds: [] })
    this.#order = marketOrderProvider(before.id)
    this.keepDraft(`market/orders/${before.id}/problem`, ({ reason, text, unitIds }) => ({ reason, text, unitIds }))
  }

  chooseReason(reason: string) {
    this.update({ reason })
  }

  toggleUnit(id: string) {
    const { unitIds } = this.state
    this.update({ unitIds: unitIds.includes(id) ? unitIds.filter((chosen) => chosen !== id) : [...unitIds, id] })
  }

  sendMessage() {
    const { reason, text, unitIds, files } = this.state
    const description = text.trim()
    if (reason === null) return
    if (description.length < shortestDescription) {
      showToast(copyText('شرح مشکل را کامل‌تر بنویسید (دست‌کم 10 حرف).'), 'warning')
      return
    }
    const repository = this.container.read(marketOrdersRepositoryProvider)
    const report = () => repository.openDispute(this.before.id, { reason, description, unitIds, files })
    return this.send('sending', () => report().finally(() => this.#reload()), {
      endsDraft: true,
      onDone: ({ id }) => this.#finish(id),
      onRefused: (refusal) => this.#lookForDispute(refusal),
    })
  }

  /** The report may have arrived although its answer didn't, and a second one would be refused. */
  async #lookForDispute(refusal: ApiException) {
    const order = await this.container.load(this.#order).catch(() => null)
    if (!this.isOpen) return
    const disputeId = order?.openDisputeId
    // One that was open before is about another problem.
    if (disputeId && disputeId !== this.before.openDisputeId) {
      this.endDraft()
      this.#finish(disputeId)
    } else this.showFailure(refusal)
  }

  #reload() {
    this.container.invalidate(this.#order)
    this.container.invalidate(marketDisputesProvider)
  }

  #finish(disputeId: string) {
    showToast(copyText('پرونده ثبت شد. فروشنده و کارشناسان بازار پیگیری می‌کنند.'), 'success')
    this.closeSheet(disputeId)
  }
}
