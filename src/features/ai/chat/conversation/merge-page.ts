import { ChatMessage, isInProgress } from '../records/chat-message.ts'
import type { ChatServerMessage, ConversationPage } from '../records/conversation-page.ts'

type Rows = readonly ChatMessage[]

interface LoadedMessages {
  readonly messages: Rows
  readonly hasMore: boolean
  /** Where the next older page ends. */
  readonly beforeCursor: number | null
}

/**
 * Brings the newest page into a chat. `known` are the rows of the moment when the page was asked for: what was sent
 * since then can't be in it.
 */
export function mergePage(loaded: LoadedMessages, page: ConversationPage, known: Rows): LoadedMessages {
  const { messages } = loaded
  if (page.messages.length === 0 && messages.some(({ serverId }) => serverId !== null)) return loaded
  const isInPage = ({ serverId }: ChatMessage) => page.messages.some(({ id }) => id === serverId)
  const older = messages.slice(0, Math.max(messages.findIndex(isInPage), 0))
  const knownIds = new Set(known.map(({ id }) => id))
  const newer = messages.slice(older.length).filter((row) => !knownIds.has(row.id) && !isInPage(row))
  const merged = trimSuggestions([...older, ...page.messages.map((message) => storedRow(message, messages)), ...newer])
  // Rows above the page go on where they ended before.
  if (older.length > 0) return { ...loaded, messages: merged }
  return { messages: merged, hasMore: page.hasMore, beforeCursor: page.before }
}

/** Puts an older page above what is there. */
export function addOlderPage({ messages }: LoadedMessages, page: ConversationPage): LoadedMessages {
  const isNew = ({ id }: ChatServerMessage) => messages.every(({ serverId }) => serverId !== id)
  const older = page.messages.filter(isNew).map(ChatMessage.fromServer)
  return { messages: trimSuggestions([...older, ...messages]), hasMore: page.hasMore, beforeCursor: page.before }
}

/** Only a reply that ends the conversation tells how it may go on. */
export function trimSuggestions(messages: Rows): Rows {
  return messages.map((row, index) =>
    row.suggestions.length > 0 && index < messages.length - 1 ? { ...row, suggestions: [] } : row,
  )
}

export const lastReply = (messages: Rows) => messages.findLast(({ isUser }) => !isUser)

/** The server still writes on a reply, which need not be the last one: the user may have stopped it and asked on. */
export const awaitsReply = (messages: Rows) => messages.some((row) => !row.isUser && isInProgress(row))

/** The connection broke in the middle of a reply, which the server may have written to its end. */
export const hasLostReply = (messages: Rows) => lastReply(messages)?.failureCode === 'connection_lost'

/** The server's version of a row. It stays the same row on the screen, with what only the stream told of it. */
function storedRow(message: ChatServerMessage, messages: Rows): ChatMessage {
  const row = ChatMessage.fromServer(message)
  const shown = messages.find(({ serverId }) => serverId === message.id)
  if (!shown) return row
  const { id, images, modelLogo, chargedCredits } = shown
  return { ...row, id, images, modelLogo, chargedCredits, stopped: shown.stopped && isInProgress(row) }
}
