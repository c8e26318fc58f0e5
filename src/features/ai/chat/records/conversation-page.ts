import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { readIntOrNull } from '#core/api/json-strict.ts'
import { ChatAttachment, ChatCitation, ChatSuggestion } from './message-records.ts'

/** Some messages of a conversation that follow each other, the oldest first. */
export type ConversationPage = ReturnType<typeof ConversationPage.fromJson>

export const ConversationPage = {
  /** Fails on a cursor that is no number: older messages could not be asked for. */
  fromJson: (data: JsonMap, meta: JsonMap) => {
    const conversation = readMapField(data, 'conversation')
    return {
      title: readLtrStringOrNull(conversation, 'title'),
      selection: readStringField(conversation, 'selection'),
      reasoningMode: readStringOrNull(conversation, 'reasoning_mode'),
      messages: readMapList(data, 'messages').map(ChatServerMessage.fromJson),
      hasMore: readBoolField(meta, 'has_more'),
      /** Where the next older page ends. */
      before: readIntOrNull(meta, 'before'),
    }
  },
}

/** A message as the server keeps it. */
export type ChatServerMessage = ReturnType<typeof ChatServerMessage.fromJson>

export const ChatServerMessage = {
  fromJson: (json: JsonMap) => {
    const version = readMapField(json, 'version')
    return {
      id: readStringField(json, 'id'),
      /** "user"; anything else is a reply. */
      role: readStringField(json, 'role'),
      status: readStringField(json, 'status'),
      sequence: readIntField(json, 'sequence'),
      createdAt: readStringOrNull(json, 'created_at'),
      text: readStringField(json, 'text'),
      versionIndex: readIntField(version, 'index', 1),
      versionTotal: readIntField(version, 'total', 1),
      model: readLtrStringOrNull(json, 'model'),
      durationMs: tryReadInt(json, 'duration_ms'),
      attachments: readMapList(json, 'attachments').map(ChatAttachment.fromJson),
      citations: readMapList(json, 'citations')
        .map(ChatCitation.fromJson)
        .filter(({ url }) => url),
      suggestions: readMapList(json, 'suggestions').map(ChatSuggestion.fromJson),
    }
  },
}
