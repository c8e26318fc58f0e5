import { type JsonMap, readLtrStringField, readStringField, readStringOrNull } from '#core/api/json.ts'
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
