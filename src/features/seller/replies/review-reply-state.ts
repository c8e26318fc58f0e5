/*
 * Sends the seller's reply to one review and keeps the typed text as a draft under that review's
 * id. The send is handed to unlessDone together with a check that looks the review up in the
 * seller's pages and compares its stored reply. The list reloads however the send ends, but the
 * sheet closes only on success.
 */
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { findInPages } from '#ui/lists/find-in-pages.ts'
import { saysSame } from '#ui/messages/says-same.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import { repliesRepositoryProvider } from './replies-repository.ts'

export class ReviewReplyState extends SellerFormState<{ readonly reply: string }> {
  constructor(
    container: Container,
    private readonly reviewId: number,
    private readonly sheet: { readonly reloadList: () => void; readonly close: () => void },
  ) {
    super(container, { reply: '' })
    this.keepDraft(`seller/reviews/${reviewId}`, ({ fields }) => ({ fields }))
  }

  submitReviewReply() {
    const reply = this.state.fields.reply.trim()
    const repository = this.container.read(repliesRepositoryProvider)
    const answer = () => repository.replyToReview(this.reviewId, reply)
    // The check gets the same trimmed text that is sent, so spaces round the typed reply can't
    // make an arrived one look different.
    const send = () => unlessDone(answer(), () => this.#hasArrived(reply), { onlyOnce: true })
    // Also after a failure: the reply may be there although no answer came.
    return this.save(
      () => send().finally(() => this.sheet.reloadList()),
      (message) => {
        showSuccessToast(message, copyText('پاسخ شما ثبت شد.'))
        this.sheet.close()
      },
    )
  }

  async #hasArrived(reply: string): Promise<boolean> {
    const repository = this.container.read(repliesRepositoryProvider)
    const review = await findInPages(
      (page) => repository.fetchSellerReviews(page),
      ({ id }) => id === this.reviewId,
    )
    // A review that isn't found compares as null, just like one without a reply.
    return saysSame(reply, review?.reply ?? null)
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    // The parent shows no banner once a field has an error; here the reply's own error becomes the
    // banner.
    return errors.get('reply') ?? message
  }
}
