import type { ApiException } from '#core/api/api-exception.ts'
import { sendOnce } from '#core/api/send-once.ts'
import { SendingNotifier, type Step } from '#core/api/sending-notifier.ts'
import type { AsyncValue, Provider } from '#core/state/container.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import type { AttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { removeOne } from '#ui/overlays/toast.ts'
import { saysSame } from './says-same.ts'

/** What the user has written and attached, but not yet sent. */
export interface MessageDraft {
  readonly text: string
  readonly files: readonly File[]
  readonly sending: boolean
  /** The last try, until its answer comes: it may have arrived all the same. Kept with the text, for whoever comes back. */
  readonly tried: Try | null
}

interface Try {
  /** What was sent, with the names of its files. */
  readonly message: string
  /** How many messages the user had written before. */
  readonly own: number
}

interface Thread {
  readonly messages: readonly { readonly mine: boolean; readonly body: string | null }[]
}

export const emptyDraft: MessageDraft = { text: '', files: [], sending: false, tried: null }

const ownMessages = (thread?: Thread) => thread?.messages.filter(({ mine }) => mine) ?? []

/** The page of a conversation, as far as the user writes in it. What was said so far lies in a provider. */
export abstract class MessageDraftState<Values extends MessageDraft> extends SendingNotifier<Values> {
  abstract sendMessage(): Promise<void> | undefined

  setText(text: string) {
    // Who empties the field has seen what became of the last try, and may say the same once more.
    this.#change(text || this.state.sending ? { text } : { text, tried: null })
  }

  /** Puts a whole message into the field, in place of what stands there. */
  write({ text, files }: Pick<MessageDraft, 'text' | 'files'>) {
    this.#change({ text, files, tried: null })
  }

  async pickAttachments(rules: AttachmentRules) {
    const picked = await AttachmentPicker.pick(rules, this.state.files.length)
    if (this.isOpen) this.#change({ files: [...this.state.files, ...picked] })
  }

  removeAttachment(index: number) {
    const { files } = this.state
    removeOne(files, files[index]!, (edit) => this.#change({ files: edit(this.state.files) }))
  }

  /**
   * Sends what is written, once however often the user has to try. `post` answers the whole conversation, or nothing where
   * that could not be had.
   */
  protected sendTo<Conversation extends Thread>(
    conversation: Provider<AsyncValue<Conversation>>,
    post: () => Promise<Conversation | undefined>,
    onRefused = (refusal: ApiException): unknown => this.showFailure(refusal),
  ) {
    const sent = this.state
    const { text, files, tried } = sent
    const message = JSON.stringify([text.trim(), ...files.map(({ name, size }) => [name, size])])
    let before = ownMessages(this.container.read(conversation).value)
    const call = async () => {
      this.holdDraft()
      const answer = await sendOnce<Try, Conversation | undefined>(this, {
        last: tried,
        next: () => ({ message, own: before.length }),
        keep: (tried) => this.#change({ tried }),
        find: async (tried) => {
          const now = await this.container.reload(conversation)
          before = ownMessages(now)
          const hasArrived = before.slice(tried.own).some(({ body }) => saysSame(text, body))
          return hasArrived && tried.message === message ? now : undefined
        },
        send: post,
      })
      this.endDraft({ ...sent, tried: this.state.tried })
      return answer
    }
    return this.send('sending' as Step<Values>, call, {
      onDone: (answer) => {
        if (answer) this.showAnswer(conversation, answer)
        this.clearSent(sent)
      },
      onRefused: (refusal) => {
        // A refusal says that the conversation has changed: it is closed by now, for instance.
        if (!refusal.isUnanswered) this.container.invalidate(conversation)
        onRefused(refusal)
      },
    })
  }

  /** Takes away what has arrived. What was typed and attached meanwhile stays. */
  protected clearSent(sent: MessageDraft) {
    const { text, files } = this.state
    this.#change({
      text: text.startsWith(sent.text) ? text.slice(sent.text.length).trimStart() : text,
      files: files.filter((file) => !sent.files.includes(file)),
      tried: null,
    })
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
