/*
 * Builds messages and reply states for demos and tests from complete defaults. The caller's
 * changes are spread last, so they win over everything set here, even the text or the sender.
 */
import { type ChatMessage, newMessage } from '../../records/chat-message.ts'
import { newReply, type ReplyProgress } from '../../records/reply-progress.ts'

const message: ChatMessage = { ...newMessage, id: '', isUser: false, text: '', status: 'complete' }

export const question = (text: string, change: Partial<ChatMessage> = {}): ChatMessage => ({
  ...message,
  isUser: true,
  text,
  ...change,
})

export const answer = (text: string, change: Partial<ChatMessage> = {}): ChatMessage => ({
  ...message,
  serverId: 'm1',
  modelName: 'Luna',
  text,
  ...change,
})

export const growing = (change: Partial<ReplyProgress>): ReplyProgress => ({ ...newReply, ...change })
