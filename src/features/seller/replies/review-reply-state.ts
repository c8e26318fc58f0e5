import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import { repliesRepositoryProvider } from './replies-repository.ts'

export class ReviewReplyState extends SellerFormState<{ readonly reply: string }> {
  #wasSent = false

  constructor(
    container: Container,
    private readonly reviewId: number,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { reply: '' })
    this.keepDraft(`seller/reviews/${reviewId}`, ({ fields }) => ({ fields }))
  }

  submitReviewReply() {
    const reply = this.state.fields.reply.trim()
    const repository = this.container.read(repliesRepositoryProvider)
    const send = async () => {
      // The one before may have arrived although no answer came, and there can be only one.
      if (this.#wasSent && (await this.#hasArrived(reply))) return null
      this.#wasSent = true
      return repository.replyToReview(this.reviewId, reply)
    }
    return this.save(send, (message) => this.closeSheet(message ?? ''))
  }

  async #hasArrived(reply: string): Promise<boolean> {
    const { items } = await this.container.read(repliesRepositoryProvider).fetchSellerReviews(1)
    return items.some((review) => review.id === this.reviewId && review.reply === wrapLtrRuns(reply))
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('reply') ?? message
  }
}
