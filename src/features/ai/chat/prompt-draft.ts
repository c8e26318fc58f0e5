import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'

/** A question outside the chat, until a conversation has it. */
export class PromptDraft extends DraftNotifier<{ readonly text: string }> {
  constructor(container: Container, place: string) {
    super(container, { text: '' })
    this.keepDraft(place, (typed) => typed)
  }

  write(text: string) {
    this.update({ text })
  }

  handOver() {
    this.endDraft()
  }
}
