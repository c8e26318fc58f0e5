import { createRef } from 'react'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { haptics } from '#platform/haptics.ts'
import type { TextInput } from '#ui/fields/use-formatted-input.ts'
import { type ComposerAttachment, ComposerAttachments, isUploading } from '../composer/composer-attachments.ts'
import { AiChatController } from '../conversation/ai-chat-controller.ts'
import type { ChatSendRequest } from '../records/chat-send.ts'

interface ChatComposerValues {
  readonly text: string
  /** The message that was sent, until the server is known to have it. */
  readonly onItsWay: string
  /** The next replies build on what the web says. */
  readonly webSearch: boolean
}

interface ComposerContent {
  readonly text: string
  readonly files: readonly ComposerAttachment[]
  /** The most letters that a message may have. */
  readonly limit: number
}

/** The next message while it is written. */
export class ChatComposerState extends DraftNotifier<ChatComposerValues> {
  readonly field = createRef<TextInput>()
  #returned: ChatSendRequest | null = null
  #messages: AiChatController['state']['messages'] = []
  #stopListening = () => {}

  constructor(
    container: Container,
    private readonly chat: AiChatController,
    private readonly attachments: ComposerAttachments,
    private readonly firstPrompt = '',
  ) {
    super(container, { text: firstPrompt.trim(), onItsWay: '', webSearch: false })
    const typed = ({ text, onItsWay }: ChatComposerValues) => ({ text: joinTexts(onItsWay, text) })
    this.keepDraft(chatPlace(chat.state.conversationId), typed, { startedWith: firstPrompt })
  }

  protected override onOpen() {
    this.#stopListening = this.chat.subscribe(() => this.#follow())
    // Somebody has typed it on the page before, where it no longer stands.
    if (this.firstPrompt && this.state.text) this.holdDraft()
  }

  protected override onClose() {
    this.#stopListening()
  }

  setText(text: string) {
    this.update({ text })
    this.chat.clearFailure()
  }

  toggleWebSearch() {
    this.update({ webSearch: !this.state.webSearch })
  }

  /** A prompt that the user goes on writing. */
  insertPromptIntoComposer(text: string) {
    this.update({ text })
    this.field.current?.focus()
  }

  /** Something dictated comes after what is written already. */
  insertTranscript(transcript: string) {
    const written = this.state.text.trimEnd()
    this.setText(written ? `${written} ${transcript}` : transcript)
  }

  async sendComposerMessage() {
    if (this.chat.state.sending) return
    haptics.lightImpact()
    this.holdDraft()
    const { text, webSearch } = this.state
    const uploadedFiles = this.attachments.take()
    this.update({ text: '', onItsWay: text.trim() })
    const isTaken = await this.chat.send({ text: text.trim() || null, uploadedFiles, forceResearch: webSearch })
    if (isTaken) this.#letGo()
  }

  #follow() {
    const { conversationId, messages, sending } = this.chat.state
    this.moveDraft(chatPlace(conversationId))
    if (sending && messages.findLast(({ isUser }) => isUser)?.serverId) this.#letGo()
    this.#takeBack()
    this.#dropArrived()
    if (messages !== this.#messages) this.#emptyNewChat()
    this.#messages = messages
  }

  /** What has begun this conversation may still wait in a new chat, where its answer got lost. */
  #emptyNewChat() {
    if (this.chat.state.conversationId === null) return
    const attachments = new ComposerAttachments(this.container, chatPlace(null))
    const newChat = new ChatComposerState(this.container, new AiChatController(this.container, null), attachments)
    newChat.#dropArrived(this.chat)
  }

  /** What came back because its answer got lost may stand in the chat after all. */
  #dropArrived(chat = this.chat) {
    const text = this.state.text.trim()
    const fileIds = this.attachments.state.files.map(({ uploaded }) => uploaded?.id)
    if (!chat.takeArrived(text, fileIds, this.chat.state.conversationId)) return
    this.attachments.take()
    this.update({ text: '', onItsWay: text })
    this.#letGo()
  }

  /** What was typed since stays. */
  #letGo() {
    this.attachments.letGo(chatPlace(this.chat.state.conversationId))
    if (!this.state.onItsWay) return
    this.endDraft({ ...this.state, text: '', onItsWay: '' })
    this.update({ onItsWay: '' })
  }

  /** What could not be sent returns, before anything that was typed meanwhile. */
  #takeBack() {
    const { unsent } = this.chat.state
    if (unsent === this.#returned) return
    this.#returned = unsent
    if (!unsent) return
    this.update({ text: joinTexts(unsent.text, this.state.text), onItsWay: '' })
    this.attachments.bringBack()
    // A new chat may have turned out to have begun before.
    this.attachments.letGo(chatPlace(this.chat.state.conversationId))
  }
}

/** Where the next message of a conversation is kept. */
export const chatPlace = (conversationId: string | null) => `ai/chat/${conversationId ?? 'new'}`

const joinTexts = (...texts: readonly (string | null)[]) => texts.filter(Boolean).join('\n')

export const isEmptyComposer = ({ text, files }: Pick<ComposerContent, 'text' | 'files'>) =>
  text.trim() === '' && files.length === 0

/** Whether there is something to send, all of it has arrived, and it isn't too long. */
export function canSendComposer({ text, files, limit }: ComposerContent): boolean {
  const isReady = files.every((file) => !isUploading(file) && !file.failed)
  return isReady && text.trim().length <= limit && !isEmptyComposer({ text, files })
}
