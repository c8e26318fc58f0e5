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
    this.keepDraft(`market/disputes/${disputeId}`, ({ text }) => ({ text }))
  }

  sendMessage() {
    const sent = this.state
    const body = sent.text.trim()
    if (!body && sent.files.length === 0) return
    const dispute = marketDisputeProvider(this.disputeId)
    const before = this.container.read(dispute).value
    const repository = this.container.read(disputesRepositoryProvider)
    return this.send('sending', () => repository.postDisputeMessage(this.disputeId, body, sent.files), {
      endsDraft: true,
      onDone: () => {
        this.clearSent(sent)
        // Until the message is there, the composer shows that it is on its way.
        return this.container.reload(dispute).catch(() => {})
      },
      onRefused: (refusal) => this.lookForSent(refusal, sent, [dispute, before]),
    })
  }
}
