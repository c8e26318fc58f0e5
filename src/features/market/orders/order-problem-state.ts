import { sendOnce } from '#core/api/send-once.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { addChanges, type ChangeNote } from '#ui/messages/add-changes.ts'
import { emptyDraft, type MessageDraft, MessageDraftState } from '#ui/messages/message-draft-state.ts'
import { saysSame } from '#ui/messages/says-same.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { DisputePageState } from '../disputes/dispute-page-state.ts'
import { marketDisputeProvider, marketDisputesProvider } from '../disputes/disputes-repository.ts'
import type { MarketOrder } from '../records/market-order.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './market-orders-repository.ts'
import { changeSince, nothingSent, type ProblemReport, type SentReport } from './problem-report.ts'

interface OrderProblemValues extends MessageDraft {
  /** The key of the chosen one. */
  readonly reason: string | null
  readonly unitIds: readonly string[]
  /** What was sent without an answer: its dispute may be open already. */
  readonly sent: SentReport | null
}

interface Outcome {
  readonly disputeId: string
  readonly note?: ChangeNote | undefined
}

const shortestDescription = 10

export class OrderProblemState extends MessageDraftState<OrderProblemValues> {
  protected override readonly isSheet = true

  readonly #order

  constructor(
    container: Container,
    /** The order as it was when the report was begun. */
    private readonly before: Pick<MarketOrder, 'id' | 'openDisputeId' | 'disputeReasons' | 'items'>,
    private readonly closeSheet: (disputeId: string) => void,
  ) {
    super(container, { ...emptyDraft, reason: null, unitIds: [], sent: null })
    this.#order = marketOrderProvider(before.id)
    const typed = ({ reason, text, unitIds, files, sent }: OrderProblemValues) => ({
      reason,
      text,
      unitIds,
      files,
      sent,
    })
    this.keepDraft(`market/orders/${before.id}/problem`, typed)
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
    const report = { reason, description, unitIds, files }
    return this.send('sending', () => this.#reportOnce(report).finally(() => this.#reload()), {
      onDone: ({ disputeId, note }) => {
        const success = copyText('پرونده ثبت شد. فروشنده و کارشناسان بازار پیگیری می‌کنند.')
        showToast(note?.text ?? success, note?.tone ?? 'success')
        this.closeSheet(disputeId)
      },
    })
  }

  async #reportOnce(report: ProblemReport): Promise<Outcome> {
    const { files, ...said } = report
    const orders = this.container.read(marketOrdersRepositoryProvider)
    const outcome = await sendOnce<SentReport, Outcome>(this, {
      last: this.state.sent,
      next: () => ({ ...said, fileNames: files.map(({ name }) => name) }),
      keep: (sent) => this.update({ sent }),
      find: async (sent) => {
        const disputeId = await this.#findDispute()
        return disputeId ? this.#complete(disputeId, sent, report) : undefined
      },
      send: async () => ({ disputeId: (await orders.openDispute(this.before.id, report)).id }),
    })
    this.endDraft()
    return outcome
  }

  /** One that was open before is about another problem. */
  async #findDispute(): Promise<string | undefined> {
    const { openDisputeId } = await this.container.reload(this.#order)
    return openDisputeId && openDisputeId !== this.before.openDisputeId ? openDisputeId : undefined
  }

  /** What the dispute that is there lacks goes into it: all, where it was opened on the user's second phone. */
  async #complete(disputeId: string, sent: SentReport, report: ProblemReport): Promise<Outcome> {
    const dispute = marketDisputeProvider(disputeId)
    const { messages } = await this.container.reload(dispute)
    const hasArrived = messages.some(({ mine, body }) => mine && saysSame(sent.description, body))
    const before = hasArrived ? sent : nothingSent
    const text = changeSince(before, report, this.before)
    const files = report.files.filter(({ name }) => !before.fileNames.includes(name))
    const add = () =>
      addChanges(this.container, dispute, new DisputePageState(this.container, disputeId), { text, files })
    return { disputeId, note: text || files.length > 0 ? await add() : undefined }
  }

  #reload() {
    this.container.invalidate(this.#order)
    this.container.invalidate(marketDisputesProvider)
  }
}
