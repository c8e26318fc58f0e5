/*
 * Keeps the unsent message of one dispute under a key with the dispute's id, and sends it through
 * the repository. After the post the dispute is loaded again, so its provider can hold the new
 * message.
 */
import type { Container } from '#core/state/container.ts'
import { emptyDraft, type MessageDraft, MessageDraftState } from '#ui/messages/message-draft-state.ts'
import { disputesRepositoryProvider, marketDisputeProvider } from './disputes-repository.ts'

/** What the user writes in a dispute. */
export class DisputePageState extends MessageDraftState<MessageDraft> {
  constructor(
    container: Container,
    private readonly disputeId: string,
  ) {
    super(container, emptyDraft)
    this.keepDraft(`market/disputes/${disputeId}`, ({ text, files, tried }) => ({ text, files, tried }))
  }

  sendMessage() {
    const { text, files } = this.state
    const body = text.trim()
    // Files alone are enough; a text of blanks without files ends here.
    if (!body && files.length === 0) return
    const dispute = marketDisputeProvider(this.disputeId)
    return this.sendTo(dispute, async () => {
      await this.container.read(disputesRepositoryProvider).postDisputeMessage(this.disputeId, body, files)
      // The message is posted by now, so a failed reload is swallowed: sendTo would otherwise get
      // it as a failed sending.
      return this.container.reload(dispute).catch(() => undefined)
    })
  }
}
