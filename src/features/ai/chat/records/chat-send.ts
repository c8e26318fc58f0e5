import type { ApiException } from '#core/api/api-exception.ts'
import { type JsonMap, readLtrStringField, readMapList, readStringField, readStringOrNull } from '#core/api/json.ts'
import type { AiUploadedFile, ChatSuggestion } from './message-records.ts'

/** What was sent last, so that it can be sent again. */
export interface ChatSendRequest {
  readonly text: string | null
  readonly uploadedFiles: readonly AiUploadedFile[]
  /** The reply that another one is wanted for. */
  readonly regenerateOf: string | null
  readonly suggestion: ChatSuggestion | null
  readonly forceResearch: boolean
}

export const emptyRequest: ChatSendRequest = {
  text: null,
  uploadedFiles: [],
  regenerateOf: null,
  suggestion: null,
  forceResearch: false,
}

/** The composer has it back if it can't be sent. */
export const isTyped = ({ regenerateOf, suggestion }: ChatSendRequest) => regenerateOf === null && suggestion === null

/** `model`: this model can't do what was asked. */
export type ChatFailureKind = 'credits' | 'restricted' | 'unavailable' | 'model' | 'other'

/** A send that failed before any of its reply arrived. */
export interface ChatSendFailure {
  readonly message: string
  readonly kind: ChatFailureKind
  /** What the server offers instead. */
  readonly actions: readonly ChatFailureAction[]
}

export type ChatFailureAction = ReturnType<typeof ChatFailureAction.fromJson>

export const ChatFailureAction = {
  fromJson: (json: JsonMap) => ({
    type: readStringField(json, 'type'),
    label: readLtrStringField(json, 'label'),
    value: readStringOrNull(json, 'value'),
  }),
}

const failureKinds: Partial<Record<ApiException['kind'], ChatFailureKind>> = {
  INSUFFICIENT_BALANCE: 'credits',
  RESTRICTED: 'restricted',
  MAINTENANCE: 'unavailable',
  FEATURE_DISABLED: 'unavailable',
}

export function sendFailureOf({ kind, message, meta }: ApiException): ChatSendFailure {
  const isUnable = meta.ai_code === 'AICapabilityMismatch'
  return {
    message,
    kind: failureKinds[kind] ?? (isUnable ? 'model' : 'other'),
    actions: readMapList(meta, 'actions')
      .map(ChatFailureAction.fromJson)
      .filter(({ label }) => label),
  }
}
