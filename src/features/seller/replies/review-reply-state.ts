import type { Container } from '#core/state/container.ts'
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
    return this.save(
      () => this.container.read(repliesRepositoryProvider).replyToReview(this.reviewId, reply),
      (message) => this.closeSheet(message ?? ''),
    )
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('reply') ?? message
  }
}
