import { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { appEventBusProvider, changeEventsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { ChatMessage, isInProgress } from '../records/chat-message.ts'
import type { ChatSendFailure, ChatSendRequest } from '../records/chat-send.ts'
import type { ConversationPage } from '../records/conversation-page.ts'
import type { ReplyProgress } from '../records/reply-progress.ts'
import { chatRepositoryProvider } from './chat-repository.ts'
import { addOlderPage, awaitsReply, hasLostReply, mergePage } from './merge-page.ts'
import { automaticSelection, savedSelectionsProvider } from './saved-selections.ts'

export interface AiChatValues {
  /** Null until the server has taken on the first message of a new chat. */
  readonly conversationId: string | null
  readonly title: string | null
  /** The model that answers, or "mode:auto". */
  readonly selection: string
  /** How long it may think; null leaves that to the server. */
  readonly reasoningMode: string | null
  /** The oldest first. */
  readonly messages: readonly ChatMessage[]
  /** The newest page is on its way. */
  readonly loading: boolean
  /** Why it didn't come. */
  readonly loadError: unknown
  readonly hasMore: boolean
  readonly beforeCursor: number | null
  readonly loadingOlder: boolean
  /** From the user's press until the reply has ended. */
  readonly sending: boolean
  /** The row of the reply that is being written. */
  readonly growingRowId: string | null
  readonly sendFailure: ChatSendFailure | null
  /** What the server has not taken on, for the composer to have it back. */
  readonly unsent: ChatSendRequest | null
}

/** A research may take many minutes, and a phone without a network seldom says so. */
const polling = { initial: 2000, maximum: 10_000, cap: 1_800_000 }

/** The messages of a conversation as far as they are loaded, and replies that the server goes on writing by itself. */
export abstract class ConversationState extends Notifier<AiChatValues> {
  protected readonly repository
  protected readonly selections
  #isLoading = false
  #poller: BackoffPoller | undefined
  #stopListening = () => {}

  constructor(
    protected readonly container: Container,
    conversationId: string | null,
    defaultSelection: string = automaticSelection,
  ) {
    const selections = container.read(savedSelectionsProvider)
    super({
      conversationId,
      title: null,
      selection: selections.readSelection(conversationId) ?? defaultSelection,
      reasoningMode: null,
      messages: [],
      // From the first drawing on, before the page has opened.
      loading: conversationId !== null,
      loadError: null,
      hasMore: false,
      beforeCursor: null,
      loadingOlder: false,
      sending: false,
      growingRowId: null,
      sendFailure: null,
      unsent: null,
    })
    this.selections = selections
    this.repository = container.read(chatRepositoryProvider)
  }

  protected override onOpen() {
    this.#stopListening = this.container.read(changeEventsProvider).listen(({ scope }) => {
      if (scope === 'all') this.catchUp()
    })
    void this.loadConversation()
  }

  protected override onClose() {
    this.#stopListening()
    this.stopPolling()
  }

  /** Loads the newest messages. */
  async loadConversation(): Promise<void> {
    const { conversationId } = this.state
    if (conversationId === null || this.#isLoading) return
    this.#isLoading = true
    this.update({ loading: true, loadError: null })
    try {
      const page = await this.#readNewest(conversationId)
      if (!this.isOpen) return
      const isChosen = this.selections.readSelection(conversationId) !== null
      this.update({
        ...(page.selection && !isChosen && { selection: page.selection }),
        reasoningMode: this.state.reasoningMode ?? (page.reasoningMode || null),
      })
      if (awaitsReply(page.messages.map(ChatMessage.fromServer)) && !this.state.sending) this.startPolling()
    } catch (loadError) {
      this.update({ loadError })
    } finally {
      this.#isLoading = false
      this.update({ loading: false })
    }
  }

  /** A failure shows nothing: it is asked again while the beginning is in sight. */
  async loadOlderMessages(): Promise<void> {
    const { conversationId, loadingOlder, hasMore, beforeCursor } = this.state
    if (conversationId === null || loadingOlder || !hasMore || beforeCursor === null) return
    this.update({ loadingOlder: true })
    try {
      const page = await this.repository.fetchMessages(conversationId, beforeCursor)
      this.update(addOlderPage(this.state, page))
    } catch {
    } finally {
      this.update({ loadingOlder: false })
    }
  }

  /** The network or the application is back: what was lost meanwhile may be there, however long it took. */
  protected catchUp() {
    const { messages } = this.state
    if (awaitsReply(messages) || hasLostReply(messages)) this.startPolling()
  }

  /** Whether the server has more of a reply than has arrived here. */
  protected async isServerAhead({ conversationId, assistantMessageId, text }: ReplyProgress): Promise<boolean> {
    if (conversationId === null) return false
    const { messages } = await this.repository.fetchMessages(conversationId)
    const stored = messages.find(({ id }) => id === assistantMessageId)
    return stored !== undefined && (!isInProgress(stored) || stored.text.length > text.length)
  }

  /** Asks for the newest messages until all replies are complete. */
  protected startPolling() {
    const { conversationId } = this.state
    if (conversationId === null) return
    this.stopPolling()
    const isOver = () => !this.isOpen || this.state.sending
    const check = async () => {
      if (isOver()) return true
      const page = await this.#readNewest(conversationId, isOver)
      if (isOver()) return true
      if (awaitsReply(page.messages.map(ChatMessage.fromServer))) return false
      this.announceChange()
      return true
    }
    this.#poller = new BackoffPoller({ ...polling, check })
    this.#poller.begin()
    this.#poller.start()
  }

  protected stopPolling() {
    this.#poller?.stop()
    this.#poller = undefined
  }

  /** A reply has cost credits, and the list of conversations has another order. */
  protected announceChange(conversationId = this.state.conversationId) {
    this.container.read(appEventBusProvider).emit(new ChangeEvent('ai', conversationId))
  }

  async #readNewest(conversationId: string, isUnwanted = () => !this.isOpen): Promise<ConversationPage> {
    const known = this.state.messages
    const page = await this.repository.fetchMessages(conversationId)
    if (!isUnwanted()) this.update({ ...mergePage(this.state, page, known), title: page.title ?? this.state.title })
    return page
  }
}
