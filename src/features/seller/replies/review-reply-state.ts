import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { findInPages } from '#ui/lists/find-in-pages.ts'
import { saysSame } from '#ui/messages/says-same.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import { repliesRepositoryProvider } from './replies-repository.ts'

export class ReviewReplyState extends SellerFormState<{ readonly reply: string }> {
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
    const answer = () => repository.replyToReview(this.reviewId, reply)
    const send = () => unlessDone(answer(), () => this.#hasArrived(reply), { onlyOnce: true })
    return this.save(send, (message) => this.closeSheet(message ?? ''))
  }

  async #hasArrived(reply: string): Promise<boolean> {
    const repository = this.container.read(repliesRepositoryProvider)
    const review = await findInPages(
      (page) => repository.fetchSellerReviews(page),
      ({ id }) => id === this.reviewId,
    )
    return saysSame(reply, review?.reply ?? null)
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('reply') ?? message
  }
}
