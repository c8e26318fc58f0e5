import type { ApiException } from '#core/api/api-exception.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { AsyncValue, Provider } from '#core/state/container.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import type { AttachmentRules } from '#ui/attachments/attachment-rules.ts'

/** What the user has written and attached, but not yet sent. */
export interface MessageDraft {
  readonly text: string
  readonly files: readonly File[]
  readonly sending: boolean
}

interface Thread {
  readonly messages: readonly { readonly mine: boolean }[]
}

export const emptyDraft: MessageDraft = { text: '', files: [], sending: false }

/** The page of a conversation, as far as the user writes in it. What was said so far lies in a provider. */
export abstract class MessageDraftState<Values extends MessageDraft> extends SendingNotifier<Values> {
  abstract sendMessage(): Promise<void> | undefined

  setText(text: string) {
    this.#change({ text })
  }

  async pickAttachments(rules: AttachmentRules) {
    const picked = await AttachmentPicker.pick(rules, this.state.files.length)
    if (this.isOpen) this.#change({ files: [...this.state.files, ...picked] })
  }

  removeAttachment(index: number) {
    this.#change({ files: this.state.files.filter((_, place) => place !== index) })
  }

  /** Takes away what has arrived. What was typed and attached meanwhile stays. */
  protected clearSent(sent: MessageDraft) {
    const { text, files } = this.state
    this.#change({
      text: text.startsWith(sent.text) ? text.slice(sent.text.length).trimStart() : text,
      files: files.filter((file) => !sent.files.includes(file)),
    })
  }

  /**
   * For a draft that got no answer: it may have arrived all the same, and nobody shall send it twice.
   * `before` is the conversation as it was when the draft was sent.
   */
  protected async lookForSent<Conversation extends Thread>(
    refusal: ApiException,
    sent: MessageDraft,
    [conversation, before]: [Provider<AsyncValue<Conversation>>, before: Conversation | undefined],
  ) {
    const countOwn = (thread?: Thread) => thread?.messages.filter(({ mine }) => mine).length ?? 0
    const now = await this.container.reload(conversation).catch(() => undefined)
    if (!this.isOpen) return
    if (countOwn(now) > countOwn(before)) this.clearSent(sent)
    else this.showFailure(refusal)
  }

  /** Shows the conversation that came as an answer, unless it took so long that later messages are there already. */
  protected showAnswer<Conversation extends { readonly messages: readonly unknown[] }>(
    conversation: Provider<AsyncValue<Conversation>>,
    answer: Conversation,
  ) {
    const shown = this.container.read(conversation).value
    if (shown && shown.messages.length > answer.messages.length) this.container.invalidate(conversation)
    else this.container.replace(conversation, { loading: false, value: answer })
  }

  #change(change: Partial<MessageDraft>) {
    this.update(change as Partial<Values>)
  }
}
