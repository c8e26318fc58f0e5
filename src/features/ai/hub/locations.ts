// The pages of the AI that its other parts lead to.

export const aiToolsLocation = '/ai/tools'

/** Credits, packages and plans. */
export const aiAccountLocation = '/ai/account'

/** For a page that waits for more credits: the payment leads back to it. */
export const buyCreditsLocation = `${aiAccountLocation}?back=tool`

export const newChatLocation = '/ai/chat/new'

export const chatLocation = (conversationId: string) => `/ai/chat/${encodeURIComponent(conversationId)}`

/** A conversation, a new one unless it is named, with this text in its composer. */
export const chatLocationWithPrompt = (prompt: string, conversationId: string | null = null) =>
  `${conversationId === null ? newChatLocation : chatLocation(conversationId)}?prompt=${encodeURIComponent(prompt)}`

export const liveVoiceLocation = (conversationId: string | null = null) =>
  conversationId === null ? '/ai/live' : `/ai/live?conversation=${encodeURIComponent(conversationId)}`
