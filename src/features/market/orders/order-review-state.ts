import type { ApiException } from '#core/api/api-exception.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './market-orders-repository.ts'

type Opinion = 'satisfied' | 'unsatisfied' | null

interface OrderReviewValues {
  readonly opinion: Opinion
  readonly comment: string
  readonly sending: boolean
}

export class OrderReviewState extends SendingNotifier<OrderReviewValues> {
  #mayHaveArrived = false

  constructor(
    container: Container,
    private readonly orderId: string,
    private readonly closeSheet: () => void,
  ) {
    super(container, { opinion: null, comment: '', sending: false })
    this.keepDraft(`market/orders/${orderId}/review`, ({ opinion, comment }) => ({ opinion, comment }))
  }

  choose(opinion: Opinion) {
    this.update({ opinion })
  }

  setComment(comment: string) {
    this.update({ comment })
  }

  submit() {
    const { opinion, comment } = this.state
    const repository = this.container.read(marketOrdersRepositoryProvider)
    const review = () => repository.reviewOrder(this.orderId, opinion === 'satisfied', comment.trim())
    // Also after a failure: it may have been given although no answer came.
    const reload = () => this.container.invalidate(marketOrderProvider(this.orderId))
    return this.send('sending', () => review().finally(reload), {
      endsDraft: true,
      onDone: (message) => this.#finish(message),
      onRefused: (refusal) => this.#lookForReview(refusal),
    })
  }

  /** It may have been given although no answer came: then the order takes no other one. */
  async #lookForReview(refusal: ApiException) {
    this.#mayHaveArrived ||= refusal.isUnanswered
    const order = await this.container.load(marketOrderProvider(this.orderId)).catch(() => undefined)
    if (!this.isOpen) return
    if (!this.#mayHaveArrived || order?.canReview !== false) return this.showFailure(refusal)
    this.endDraft()
    this.#finish(null)
  }

  #finish(message: string | null) {
    showSuccessToast(message, copyText('نظر شما ثبت شد.'))
    this.closeSheet()
  }
}
