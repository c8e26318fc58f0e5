export const newChatLocation = '/ai/chat/new'

export const chatLocation = (conversationId: string) => `/ai/chat/${encodeURIComponent(conversationId)}`

/** A new conversation with this text in its composer. */
export const chatLocationWithPrompt = (prompt: string) => `${newChatLocation}?prompt=${encodeURIComponent(prompt)}`

export const liveVoiceLocation = (conversationId: string | null) =>
  conversationId === null ? '/ai/live' : `/ai/live?conversation=${encodeURIComponent(conversationId)}`

/** Credits, packages and plans. */
export const aiAccountLocation = '/ai/account'
