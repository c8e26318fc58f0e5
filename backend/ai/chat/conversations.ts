import { shortText } from '#backend/ai/hub/short-text.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { holds } from '#backend/core/text-search.ts'
import { type ChatFile, fileJson } from './chat-files.ts'
import { logoOf, modelFor } from './models.ts'

export interface ChatMessage {
  id: string
  role: 'user' | 'assistant'
  status: 'streaming' | 'complete' | 'partial' | 'failed'
  /** Its place in the conversation, from 1. */
  sequence: number
  text: string
  version: { index: number; total: number }
  model: string | null
  durationMs: number | null
  files: ChatFile[]
  citations: Json[]
  suggestions: Json[]
  createdAt: string
}

export interface Conversation {
  id: string
  owner: Owner
  title: string | null
  selection: string
  reasoningMode: string | null
  messages: ChatMessage[]
  activityAt: string
  isUnread: boolean
}

const pageSize = 8

/** Every customer's conversations with the AI. */
export class Conversations {
  readonly #conversations = new OwnedThings<Conversation>('این گفت‌وگو پیدا نشد.')

  constructor(
    private readonly clock: Clock,
    private readonly files: Files,
  ) {}

  open(owner: Owner, details: Partial<Conversation> = {}): Conversation {
    return this.#conversations.add({
      id: newId('chat'),
      owner,
      title: null,
      selection: 'mode:auto',
      reasoningMode: null,
      messages: [],
      activityAt: this.clock.iso(),
      isUnread: false,
      ...details,
    })
  }

  find(owner: Owner, id: string): Conversation {
    return this.#conversations.find(owner, id)
  }

  /** The latest first. */
  search(owner: Owner, query: string): Conversation[] {
    return this.#conversations
      .of(owner)
      .filter(
        ({ title, messages }) =>
          !query || [title ?? '', ...messages.map(({ text }) => text)].some((text) => holds(text, query)),
      )
      .sort((a, b) => b.activityAt.localeCompare(a.activityAt))
  }

  add(conversation: Conversation, message: Pick<ChatMessage, 'role' | 'text'> & Partial<ChatMessage>): ChatMessage {
    conversation.activityAt = message.createdAt ?? this.clock.iso()
    const added: ChatMessage = {
      id: newId('msg'),
      status: 'complete',
      sequence: (conversation.messages.at(-1)?.sequence ?? 0) + 1,
      version: { index: 1, total: 1 },
      model: null,
      durationMs: null,
      files: [],
      citations: [],
      suggestions: [],
      createdAt: conversation.activityAt,
      ...message,
    }
    conversation.messages.push(added)
    return added
  }

  summaryJson({ id, title, activityAt, selection, isUnread }: Conversation): Json {
    const model = modelFor(selection)!
    return {
      id,
      title: title ?? '',
      activity_at: activityAt,
      logo: logoOf(model, this.files),
      model_label: model.name,
      unread: isUnread,
    }
  }

  /** The newest messages, or those before a place; the oldest first. */
  pageJson({ id, title, selection, reasoningMode, messages }: Conversation, before = Number.POSITIVE_INFINITY) {
    const earlier = messages.filter(({ sequence }) => sequence < before)
    const page = earlier.slice(-pageSize)
    const hasMore = earlier.length > page.length
    return {
      data: { conversation: { id, title, selection, reasoning_mode: reasoningMode }, messages: page.map(messageJson) },
      meta: { has_more: hasMore, before: hasMore ? page[0]!.sequence : null },
    }
  }
}

const titleLength = 40

/** The question's first words, or its file. */
export function titleOf({ text, files = [] }: Pick<ChatMessage, 'text'> & Partial<ChatMessage>): string {
  return shortText(text.trim().split('\n')[0] || files[0]?.name || '', titleLength)
}

const messageJson = ({ durationMs, files, createdAt, ...message }: ChatMessage): Json => ({
  ...message,
  duration_ms: durationMs,
  attachments: files.map(fileJson),
  created_at: createdAt,
  source: 'app',
})
