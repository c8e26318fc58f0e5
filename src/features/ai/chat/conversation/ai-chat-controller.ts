import { ApiException } from '#core/api/api-exception.ts'
import type { StreamedEvent } from '#core/api/event-parser.ts'
import { type JsonMap, readStringList } from '#core/api/json.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { RunRecord, type StartedRun } from '#features/ai/hub/runs/run-record.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { ChatMessage } from '../records/chat-message.ts'
import { type ChatSendRequest, emptyRequest, isTyped, sendFailureOf } from '../records/chat-send.ts'
import type { ReplyProgress } from '../records/reply-progress.ts'
import { ConversationState } from './conversation-state.ts'
import { GrowingReply } from './growing-reply.ts'
import { questionRow, replyRow } from './local-rows.ts'
import { findLostMessage, hasArrived } from './lost-message.ts'
import { awaitsReply, lastReply, trimSuggestions } from './merge-page.ts'
import { ReplyReader } from './reply-reader.ts'
import { automaticSelection } from './saved-selections.ts'

const arrivedBefore =
  'پیام قبلی شما رسیده بود و پاسخش در همین گفت‌وگو می‌آید. پیام تازه فرستاده نشد؛ اگر هنوز لازم است، دوباره بفرستید.'

/** Where a message comes from, for the statistics. */
type SendSource = 'composer' | 'regenerate' | 'followup' | 'retry'

/** What changes in the chat with a message, until it is clear what came of that. */
interface SentRows {
  readonly request: ChatSendRequest
  /** None where only another reply is wanted. */
  readonly question: ChatMessage | null
  /** The reply that makes room for another one. */
  readonly replaced?: ChatMessage
  readonly growingRowId: string
}

/** One open chat: what was said, what the user sends, and the reply that is being written. */
export class AiChatController extends ConversationState {
  readonly growingReply = new GrowingReply()
  #reader: ReplyReader | undefined
  #lastRequest: ChatSendRequest | undefined
  #rowCount = 0

  protected override onClose() {
    super.onClose()
    this.#reader?.leaveOnceNamed()
  }

  changeSelection(selection: string) {
    this.selections.saveSelection(this.state.conversationId, selection)
    this.update({ selection })
  }

  changeReasoningMode(reasoningMode: string | null) {
    this.update({ reasoningMode })
  }

  clearFailure() {
    if (this.state.sendFailure) this.update({ sendFailure: null, unsent: null })
  }

  /** Sends a message, or asks for another reply. False when it is refused: then the server doesn't have it. */
  async send(wanted: Partial<ChatSendRequest>, source: SendSource = 'composer'): Promise<boolean> {
    if (this.state.sending) return false
    const request = { ...emptyRequest, ...wanted }
    this.#lastRequest = request
    this.stopPolling()
    this.#track(request, source)
    const question = request.regenerateOf === null ? questionRow(this.#newRowId(), request) : null
    const replaced = this.state.messages.find(({ serverId }) => serverId !== null && serverId === request.regenerateOf)
    const growingRowId = this.#newRowId()
    const sent = { request, question, replaced, growingRowId }
    this.growingReply.begin()
    this.update({
      messages: [...this.state.messages.filter((row) => row !== replaced), ...(question ? [question] : [])],
      sending: true,
      growingRowId,
      sendFailure: null,
      unsent: null,
    })
    const record = this.#recordOf(request)
    this.#reader = new ReplyReader({
      conversationId: this.state.conversationId,
      open: (signal) => this.#openStream(request, { record, source, signal }),
      onProgress: (progress) => {
        record.forget()
        this.#follow(progress, question)
      },
      isAhead: (progress) => this.isServerAhead(progress),
    })
    try {
      const reply = await this.#reader.read()
      record.forget()
      if (this.isOpen) this.#finishReply(reply, sent)
      else this.announceChange(reply.conversationId)
      return true
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      record.recordFailure(failure, { isTold: true })
      if (this.isOpen) this.#failSend(failure, sent)
      return false
    } finally {
      this.#reader = undefined
    }
  }

  /**
   * Whether what is in the composer is just the message that came back because its answer got lost, and stands in the chat
   * after all. Then it is forgotten: whoever sees it there and sends something else wants both. A new chat's has no `sentIn`.
   */
  takeArrived(text: string, fileIds: readonly (string | undefined)[], sentIn: string | null): boolean {
    const record = this.#recordOf({ ...emptyRequest, text }, sentIn)
    const { unseen } = record
    if (this.state.sending || !unseen || !hasArrived(unseen, this.state.messages)) return false
    record.follow(unseen)
    record.forget()
    const sentIds = readStringList(unseen.input, 'file_ids')
    if ((unseen.input.message ?? '') !== text || !fileIds.every((id) => id && sentIds.includes(id))) return false
    this.clearFailure()
    return true
  }

  /** Asks for the last reply again, or sends the last message again if the server never had it. */
  async retry(): Promise<boolean> {
    const { conversationId, messages, sending } = this.state
    if (sending) return false
    const reply = lastReply(messages)
    if (conversationId !== null && reply?.serverId && reply.failureText) {
      return this.send({ regenerateOf: reply.serverId }, 'retry')
    }
    if (!this.#lastRequest) return false
    const kept = messages.filter((row) => row !== reply || !reply.failureText)
    const last = kept.at(-1)
    this.update({ messages: last?.isUser && last.serverId === null ? kept.slice(0, -1) : kept })
    return this.send(this.#lastRequest, 'retry')
  }

  /** Ends the reply here. The server goes on writing it, and the whole of it shows once it is complete. */
  stop() {
    if (this.#reader?.stop() === false) this.update({ growingRowId: null })
  }

  protected override catchUp() {
    if (this.#reader) void this.#reader.doubtConnection()
    else super.catchUp()
  }

  /**
   * The same message has the same key until the server is known to have it: a lost answer is not paid for again. What is
   * sent with a tap leaves alone what the composer has back.
   */
  #recordOf(request: ChatSendRequest, conversationId = this.state.conversationId): RunRecord {
    const place = `chat/${conversationId ?? 'new'}`
    return new RunRecord(this.container, isTyped(request) ? place : `${place}/tapped`)
  }

  #openStream(
    request: ChatSendRequest,
    { record, source, signal }: { record: RunRecord; source: SendSource; signal: AbortSignal },
  ) {
    const input = this.#bodyOf(request)
    const run = { tool: 'chat', input, action: source, busyLabel: '', textId: null, isGuests: false }
    const lost = isTyped(request) ? record.unseenBefore(run) : undefined
    const open = () => this.repository.openChatStream(record.requestFor(run), signal)
    return lost ? this.#openUnlessArrived(lost, record, open) : open()
  }

  /**
   * Whoever was told that a message got lost, and then changed it, doesn't want to pay for both: where the one before has
   * arrived it shows, and the next is not sent.
   */
  async *#openUnlessArrived(lost: StartedRun, record: RunRecord, open: () => AsyncIterable<StreamedEvent>) {
    const isSameUser = sameSession(this.container)
    const conversationId = await findLostMessage(this.container, lost)
    // Whoever has signed in meanwhile would send it in their own name.
    if (!isSameUser()) throw new ApiException('CANCELLED', '')
    if (conversationId === undefined) return yield* open()
    record.follow(lost)
    void this.#showArrived(conversationId)
    throw new ApiException('CONFLICT', arrivedBefore)
  }

  async #showArrived(conversationId: string) {
    if (!this.isOpen) return
    this.#enter(conversationId)
    await this.loadConversation()
    this.announceChange()
  }

  /** A new chat has become a conversation. */
  #enter(conversationId: string | null) {
    if (this.state.conversationId !== null || conversationId === null) return
    this.update({ conversationId })
    this.selections.saveSelection(conversationId, this.state.selection)
  }

  #follow(progress: ReplyProgress, question: ChatMessage | null) {
    if (!this.isOpen) return
    this.#enter(progress.conversationId)
    const { title } = this.state
    if (progress.title !== null && progress.title !== title) this.update({ title: progress.title })
    if (question) this.#confirm(question, progress)
    this.growingReply.show(progress)
  }

  /** The server has taken on the question. */
  #confirm({ id }: ChatMessage, { userMessageId, assistantMessageId }: ReplyProgress) {
    const { messages } = this.state
    if (userMessageId === null || messages.some((row) => row.id === id && row.serverId !== null)) return
    // A page that was loaded meanwhile may hold both already.
    const isDouble = ({ serverId }: ChatMessage) => serverId === userMessageId || serverId === assistantMessageId
    this.update({
      messages: messages
        .filter((row) => row.serverId === null || !isDouble(row))
        .map((row) => (row.id === id ? { ...row, serverId: userMessageId, status: 'complete' } : row)),
    })
  }

  #finishReply(reply: ReplyProgress, { question, replaced, growingRowId }: SentRows) {
    this.#follow(reply, question)
    const messages = trimSuggestions([...this.state.messages, replyRow(growingRowId, reply)])
    this.update({ messages, sending: false, growingRowId: null })
    const isLost = reply.errorCode === 'connection_lost'
    // The server puts the earlier reply back where another one has failed.
    if (awaitsReply(messages) || isLost || question === null) this.startPolling()
    // The error view with its retry gave way to the message.
    else if (this.state.loadError !== null) void this.loadConversation()
    if (reply.phase === 'failed' && !isLost && replaced && !replaced.failureText) {
      showToast(`${reply.errorMessage ?? ''} ${copyText('پاسخ قبلی سر جایش ماند.')}`.trimStart(), 'warning')
    }
    this.announceChange()
  }

  #failSend(failure: ApiException, { request, question, replaced }: SentRows) {
    const messages = this.state.messages.filter(({ id }) => id !== question?.id)
    this.update({
      messages: replaced ? [...messages, replaced] : messages,
      sending: false,
      growingRowId: null,
      sendFailure: sendFailureOf(failure),
      unsent: isTyped(request) ? request : null,
    })
    // Another phone may have had the reply replaced.
    const isGone = replaced !== undefined && failure.kind === 'NOT_FOUND'
    if (awaitsReply(messages) || isGone) this.startPolling()
  }

  #bodyOf({ text, uploadedFiles, regenerateOf, suggestion, forceResearch }: ChatSendRequest): JsonMap {
    const { conversationId, selection, reasoningMode } = this.state
    return {
      conversation_id: conversationId,
      message: suggestion || regenerateOf ? null : text,
      selection,
      ...(reasoningMode !== null && { reasoning_mode: reasoningMode }),
      ...(uploadedFiles.length > 0 && { file_ids: uploadedFiles.map(({ id }) => id) }),
      ...(regenerateOf !== null && { regenerate_of: regenerateOf }),
      ...(suggestion && { smart_suggestion_id: suggestion.id }),
      ...(forceResearch && { force_research: true }),
    }
  }

  #track({ uploadedFiles }: ChatSendRequest, source: SendSource) {
    const analytics = this.container.read(analyticsProvider)
    const { conversationId, selection } = this.state
    if (conversationId === null) {
      analytics.track('ai_chat_started', { source, feature: selection === automaticSelection ? 'auto' : 'model' })
    }
    analytics.track('ai_message_sent', { source, feature: uploadedFiles.length > 0 ? 'attachments' : null })
  }

  #newRowId = () => `local-${this.#rowCount++}`
}
