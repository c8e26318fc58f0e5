import type { ChatCitation, ChatImage, ChatSuggestion } from './message-records.ts'

/** `completed` and `failed` end a reply; `stopped` is set on the device. */
export type ReplyPhase =
  | 'sending'
  | 'accepted'
  | 'thinking'
  | 'researching'
  | 'generatingImage'
  | 'writing'
  | 'completed'
  | 'failed'
  | 'stopped'

/** A reply while it grows. */
export interface ReplyProgress {
  readonly phase: ReplyPhase
  readonly executionId: string | null
  readonly conversationId: string | null
  /** Of the conversation. */
  readonly title: string | null
  readonly userMessageId: string | null
  readonly assistantMessageId: string | null
  readonly modelName: string | null
  readonly modelLogo: string | null
  readonly text: string
  /** Of a research: "searching", "reading" … */
  readonly researchStage: string | null
  /** Sources found so far. */
  readonly found: number | null
  /** Sources that the reply builds on. */
  readonly sources: number | null
  readonly partialResearch: boolean
  readonly researchFailed: boolean
  readonly citations: readonly ChatCitation[]
  readonly images: readonly ChatImage[]
  readonly chargedCredits: string | null
  readonly availableCredits: string | null
  readonly durationMs: number | null
  readonly smartFollowups: readonly ChatSuggestion[]
  readonly errorCode: string | null
  readonly errorMessage: string | null
  /** The reply is a picture. */
  readonly imageReply: boolean
}

export const newReply: ReplyProgress = {
  phase: 'sending',
  executionId: null,
  conversationId: null,
  title: null,
  userMessageId: null,
  assistantMessageId: null,
  modelName: null,
  modelLogo: null,
  text: '',
  researchStage: null,
  found: null,
  sources: null,
  partialResearch: false,
  researchFailed: false,
  citations: [],
  images: [],
  chargedCredits: null,
  availableCredits: null,
  durationMs: null,
  smartFollowups: [],
  errorCode: null,
  errorMessage: null,
  imageReply: false,
}

/** An id, name or code of a reply event as text; null when it is absent or empty. */
export function nonEmptyText(value: unknown): string | null {
  if (value === undefined || value === null) return null
  return (typeof value === 'object' ? JSON.stringify(value) : String(value)) || null
}
