import { copyText } from '#core/theme/copy-text.ts'
import type { ChatServerMessage } from './conversation-page.ts'
import type { AiUploadedFile, ChatAttachment, ChatCitation, ChatImage, ChatSuggestion } from './message-records.ts'

/** One row of a chat. */
export interface ChatMessage {
  /** Key of the row: the server's id, or "local-" and a number for what was made on the device. */
  readonly id: string
  /** Null until the server has named the message. */
  readonly serverId: string | null
  /** The user's own message; else a reply. */
  readonly isUser: boolean
  /** Markdown in replies. */
  readonly text: string
  /** As the server has it: "pending", "streaming", "complete", "failed", "partial" … */
  readonly status: string
  /** The server's order; null for rows made on the device. */
  readonly sequence: number | null
  /** By the server's clock; null for rows made on the device. */
  readonly createdAt: string | null
  readonly attachments: readonly ChatAttachment[]
  /** Sent from this device; the server's row has them as `attachments`. */
  readonly uploadedFiles: readonly AiUploadedFile[]
  /** Made by the reply. */
  readonly images: readonly ChatImage[]
  readonly citations: readonly ChatCitation[]
  readonly suggestions: readonly ChatSuggestion[]
  readonly modelName: string | null
  readonly modelLogo: string | null
  /** Which of the answers to the same question this is, from 1. */
  readonly versionIndex: number
  readonly versionTotal: number
  readonly durationMs: number | null
  /** As the server wrote them. */
  readonly chargedCredits: string | null
  /** The user stopped this reply while it grew. */
  readonly stopped: boolean
  readonly failureCode: string | null
  readonly failureText: string | null
}

export const ChatMessage = {
  fromServer: (message: ChatServerMessage): ChatMessage => {
    const { model, role, ...rest } = message
    const isUser = role === 'user'
    const failureText = isUser ? null : failureTextOf(message.status)
    return {
      ...rest,
      serverId: message.id,
      isUser,
      uploadedFiles: [],
      images: [],
      modelName: model,
      modelLogo: null,
      chargedCredits: null,
      stopped: false,
      failureCode: failureText && message.status,
      failureText,
    }
  },
}

function failureTextOf(status: string): string | null {
  if (status === 'failed') return copyText('پاسخی برای این پیام ساخته نشد.')
  return status === 'partial' ? copyText('این پاسخ نیمه‌کاره ماند.') : null
}

export const isInProgress = ({ status }: Pick<ChatMessage, 'status'>) => status === 'pending' || status === 'streaming'

/** What a message made on the device doesn't have yet. */
export const newMessage = {
  serverId: null,
  sequence: null,
  createdAt: null,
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
} as const
