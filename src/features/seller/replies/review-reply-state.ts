import { failureMessageOrOffline } from '#core/api/failures.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { repliesRepositoryProvider } from './replies-repository.ts'

interface ReviewReplyValues {
  readonly reply: string
  readonly error: string | null
  readonly sending: boolean
}

export class ReviewReplyState extends SendingNotifier<ReviewReplyValues> {
  constructor(
    container: Container,
    private readonly reviewId: number,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { reply: '', error: null, sending: false })
  }

  write(reply: string) {
    this.update({ reply })
  }

  submitReviewReply() {
    const reply = this.state.reply.trim()
    this.update({ error: null })
    const repository = this.container.read(repliesRepositoryProvider)
    return this.send('sending', () => repository.replyToReview(this.reviewId, reply), {
      onDone: (message) => this.closeSheet(message ?? ''),
      onRefused: (refusal) =>
        this.update({ error: copyText(refusal.fieldMessage('reply') ?? failureMessageOrOffline(refusal)) }),
    })
  }
}
