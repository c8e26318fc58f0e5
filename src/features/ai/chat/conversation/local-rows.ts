/*
 * Builds message rows on the device from what was sent and what was streamed, starting from
 * newMessage so that fields not set here keep its defaults.
 */
import { type ChatMessage, newMessage } from '../records/chat-message.ts'
import type { ChatSendRequest } from '../records/chat-send.ts'
import type { ReplyProgress } from '../records/reply-progress.ts'

/** What the user has just sent. */
export function questionRow(id: string, { text, suggestion, uploadedFiles }: ChatSendRequest): ChatMessage {
  // A suggestion's label is shown in preference to the typed text; with neither, the row's text is
  // empty.
  return { ...newMessage, id, isUser: true, text: suggestion?.label ?? text ?? '', status: 'pending', uploadedFiles }
}

/** A reply that has ended, in one way or another. */
export function replyRow(id: string, reply: ReplyProgress): ChatMessage {
  const { phase, text, images, citations, modelName, modelLogo, durationMs, chargedCredits } = reply
  const isStopped = phase === 'stopped'
  // Any phase but 'completed' and 'stopped' gives the status 'failed', yet the failure's code and
  // text are added for 'failed' alone.
  return {
    ...newMessage,
    id,
    serverId: reply.assistantMessageId,
    isUser: false,
    text,
    status: phase === 'completed' ? 'complete' : isStopped ? 'pending' : 'failed',
    images,
    citations,
    suggestions: reply.smartFollowups,
    modelName,
    modelLogo,
    durationMs,
    chargedCredits,
    stopped: isStopped,
    ...(phase === 'failed' && { failureCode: reply.errorCode, failureText: reply.errorMessage }),
  }
}
