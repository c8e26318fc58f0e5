import { ApiException } from '#core/api/api-exception.ts'
import { sendOnce } from '#core/api/send-once.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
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
  protected override readonly isSheet = true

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
    const reload = () => this.container.invalidate(marketOrderProvider(this.orderId))
    return this.send('sending', () => this.#reviewOnce().finally(reload), {
      onDone: ({ isOlder, message }) => {
        if (isOlder) return showToast(copyText('نظر قبلی شما ثبت شده است و دیگر نمی‌شود عوضش کرد.'), 'warning')
        showSuccessToast(message, copyText('نظر شما ثبت شد.'))
        this.closeSheet()
      },
    })
  }

  async #reviewOnce(): Promise<Outcome> {
    const { opinion, tried } = this.state
    const comment = this.state.comment.trim()
    const orders = this.container.read(marketOrdersRepositoryProvider)
    const outcome = await sendOnce<Review, Outcome>(this, {
      last: tried,
      next: async () => {
        // One from a second phone would look like this after a lost answer.
        if (await this.#isGiven()) throw new ApiException('ACTION_NOT_ALLOWED', 'برای این سفارش پیش‌تر نظر داده‌اید.')
        return { opinion, comment }
      },
      keep: (tried) => this.update({ tried }),
      find: async (tried) => {
        const isOlder = tried.opinion !== opinion || tried.comment !== comment
        return (await this.#isGiven()) ? { isOlder, message: null } : undefined
      },
      send: async () => ({
        isOlder: false,
        message: await orders.reviewOrder(this.orderId, opinion === 'satisfied', comment),
      }),
    })
    // What was changed since stays where it can be read and copied.
    if (!outcome.isOlder) this.endDraft()
    return outcome
  }

  async #isGiven(): Promise<boolean> {
    return !(await this.container.reload(marketOrderProvider(this.orderId))).canReview
  }
}
