import { isRefusal } from '#core/api/is-refusal.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './market-orders-repository.ts'

type Opinion = 'satisfied' | 'unsatisfied' | null

interface Review {
  readonly opinion: Opinion
  readonly comment: string
}

interface OrderReviewValues extends Review {
  /** What was sent without an answer: it may have been given already. */
  readonly tried: Review | null
  readonly sending: boolean
}

interface Outcome {
  /** What the shop has is an earlier try, which said something else. */
  readonly isOlder: boolean
  readonly message: string | null
}

export class OrderReviewState extends SendingNotifier<OrderReviewValues> {
  constructor(
    container: Container,
    private readonly orderId: string,
    private readonly closeSheet: () => void,
  ) {
    super(container, { opinion: null, comment: '', tried: null, sending: false })
    this.keepDraft(`market/orders/${orderId}/review`, ({ sending, ...typed }) => typed)
  }

  choose(opinion: Opinion) {
    this.update({ opinion })
  }

  setComment(comment: string) {
    this.update({ comment })
  }

  submit() {
    return this.send('sending', () => this.#reviewOnce(), {
      onDone: ({ isOlder, message }) => {
        if (isOlder) return showToast(copyText('نظر بار اول شما ثبت شده است و دیگر نمی‌شود عوضش کرد.'), 'warning')
        showSuccessToast(message, copyText('نظر شما ثبت شد.'))
        this.closeSheet()
      },
    })
  }

  async #reviewOnce(): Promise<Outcome> {
    const { opinion, tried } = this.state
    const comment = this.state.comment.trim()
    // The one before may have been given although no answer came, and an order takes only one.
    if (tried && (await this.#isGiven())) {
      const isOlder = tried.opinion !== opinion || tried.comment !== comment
      // What was changed since stays where it can be read and copied.
      if (!isOlder) this.endDraft()
      return { isOlder, message: null }
    }
    // From now on: the sheet may be closed, and opened again, before it is known.
    this.update({ tried: { opinion, comment } })
    const repository = this.container.read(marketOrdersRepositoryProvider)
    const review = repository.reviewOrder(this.orderId, opinion === 'satisfied', comment)
    try {
      const message = await unlessDone(review, () => this.#isGiven())
      this.endDraft()
      return { isOlder: false, message }
    } catch (refusal) {
      if (isRefusal(refusal)) this.update({ tried })
      throw refusal
    } finally {
      this.container.invalidate(marketOrderProvider(this.orderId))
    }
  }

  async #isGiven(): Promise<boolean> {
    return !(await this.container.reload(marketOrderProvider(this.orderId))).canReview
  }
}
