import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'

/** A file that belongs to a message on the server. */
export type ChatAttachment = ReturnType<typeof ChatAttachment.fromJson>

export const ChatAttachment = {
  fromJson: (json: JsonMap) => {
    const kind = readStringField(json, 'kind')
    return { ...readFile(json, kind), type: readStringField(json, 'type', kind === 'image' ? 'image' : 'file') }
  },
}

/** A file that the user has uploaded, before or after it went out with a message. */
export type AiUploadedFile = ReturnType<typeof AiUploadedFile.fromJson>

export const AiUploadedFile = {
  fromJson: (json: JsonMap) => readFile(json, readStringField(json, 'kind')),
}

function readFile(json: JsonMap, kind: string) {
  return {
    id: readStringField(json, 'id'),
    name: readLtrStringField(json, 'name'),
    /** As the server classifies it, such as "image" or "document". */
    kind,
    mimeType: readStringOrNull(json, 'mime_type'),
    sizeBytes: readIntField(json, 'size_bytes'),
  }
}

export function isImageFile(file: AiUploadedFile | ChatAttachment): boolean {
  const isImageType = 'type' in file && file.type === 'image'
  return isImageType || file.kind === 'image' || (file.mimeType?.startsWith('image/') ?? false)
}

/** A source that a reply used. */
export type ChatCitation = ReturnType<typeof ChatCitation.fromJson>

export const ChatCitation = {
  fromJson: (json: JsonMap) => {
    const url = readStringField(json, 'url')
    const host = URL.canParse(url) ? new URL(url).hostname || null : null
    const domain = readStringOrNull(json, 'domain') ?? host
    return {
      url,
      index: tryReadInt(json, 'index'),
      title: readLtrStringOrNull(json, 'title') ?? wrapLtrRuns(domain ?? url),
      domain,
    }
  },
}

/** A follow-up of a reply: an action to run, or ("insight") a line to read. */
export type ChatSuggestion = ReturnType<typeof ChatSuggestion.fromJson>

export const ChatSuggestion = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    label: readLtrStringField(json, 'label'),
    type: readStringField(json, 'type', 'action'),
    requiresConfirmation: readBoolField(json, 'requires_confirmation'),
  }),
}

/** A picture that a reply has made, shown by its file id. */
export type ChatImage = ReturnType<typeof ChatImage.fromJson>

export const ChatImage = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    width: readIntField(json, 'width'),
    height: readIntField(json, 'height'),
  }),
}
