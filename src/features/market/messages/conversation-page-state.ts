import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { emptyDraft, type MessageDraft, MessageDraftState } from '#ui/messages/message-draft-state.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import {
  conversationPath,
  conversationsRepositoryProvider,
  marketConversationProvider,
  marketConversationsProvider,
} from './conversations-repository.ts'

interface ConversationPageValues extends MessageDraft {
  readonly blocking: boolean
}

interface ConversationPageInput {
  readonly id: string
  readonly isSeller: boolean
  readonly onLeave?: (container: Container) => void
}

/** What the user does in one conversation. What was said lies in its provider. */
export class ConversationPageState extends MessageDraftState<ConversationPageValues> {
  readonly #path: string
  readonly #conversation

  constructor(
    container: Container,
    private readonly input: ConversationPageInput,
  ) {
    super(container, { ...emptyDraft, blocking: false })
    this.#path = conversationPath(input.id, input.isSeller)
    this.#conversation = marketConversationProvider(this.#path)
    this.keepDraft(this.#path, ({ text, tried }) => ({ text, tried }))
  }

  protected override onClose() {
    // What was read here is no news any more.
    this.container.invalidate(marketConversationsProvider(this.input.isSeller))
    this.input.onLeave?.(this.container)
  }

  sendMessage() {
    const body = this.state.text.trim()
    if (!body) return
    return this.sendTo(this.#conversation, () => this.#repository.sendMessage(this.#path, body))
  }

  async toggleConversationBlock() {
    const { value } = this.container.read(this.#conversation)
    if (!value) return
    const blocks = !value.blockedByMe
    if (blocks && !(await isSureToBlock())) return
    if (!this.isOpen) return
    const block = () => this.#repository.setConversationBlocked(this.input.id, blocks)
    const isDone = async () => (await this.container.reload(this.#conversation)).blockedByMe === blocks
    await this.send('blocking', () => unlessDone(block(), isDone), {
      onDone: (answer) => {
        if (answer) this.showAnswer(this.#conversation, answer)
        showToast(copyText(blocks ? 'گفت‌وگو مسدود شد.' : 'گفت‌وگو از حالت مسدود خارج شد.'), 'success')
      },
      onRefused: (refusal) => {
        // The other side may have been faster.
        this.container.invalidate(this.#conversation)
        this.showFailure(refusal)
      },
    })
  }

  get #repository() {
    return this.container.read(conversationsRepositoryProvider)
  }
}

const isSureToBlock = () =>
  showConfirmSheet({
    title: copyText('مسدود کردن گفت‌وگو'),
    message: copyText(
      'پس از مسدود کردن، طرف مقابل نمی‌تواند در این گفت‌وگو پیام بفرستد. هر وقت خواستید می‌توانید آن را باز کنید.',
    ),
    confirmLabel: copyText('مسدود کن'),
    danger: true,
  })
