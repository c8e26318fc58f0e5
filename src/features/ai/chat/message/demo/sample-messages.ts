import type { ChatMessage } from '../../records/chat-message.ts'
import { newReply, type ReplyProgress } from '../../records/reply-progress.ts'

const message: ChatMessage = {
  id: '',
  serverId: null,
  isUser: false,
  text: '',
  status: 'complete',
  sequence: null,
  attachments: [],
  uploadedFiles: [],
  images: [],
  citations: [],
  suggestions: [],
  modelName: null,
  modelLogo: null,
  versionIndex: 1,
  versionTotal: 1,
  durationMs: null,
  chargedCredits: null,
  stopped: false,
  failureCode: null,
  failureText: null,
}

export const question = (text: string, change: Partial<ChatMessage> = {}): ChatMessage => ({
  ...message,
  isUser: true,
  text,
  ...change,
})

export const answer = (text: string, change: Partial<ChatMessage> = {}): ChatMessage => ({
  ...message,
  serverId: 'm1',
  modelName: 'GPT-5',
  text,
  ...change,
})

export const growing = (change: Partial<ReplyProgress>): ReplyProgress => ({ ...newReply, ...change })
