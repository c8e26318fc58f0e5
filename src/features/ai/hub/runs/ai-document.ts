import { type JsonMap, readMapField, readStringField, readStringOrNull, tryReadInt } from '#core/api/json.ts'

/** A file that tools read from. */
export type AiDocument = ReturnType<typeof AiDocument.fromJson>

export const AiDocument = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** "ready", "failed" or "expired"; with any other the server still works on it. */
    status: readStringField(json, 'status'),
    name: readStringOrNull(json, 'name'),
    pageCount: tryReadInt(json, 'page_count'),
    failureMessage: readStringOrNull(readMapField(json, 'failure'), 'message'),
  }),
}

/** A recording for a tool. */
export type AiAudioUpload = ReturnType<typeof AiAudioUpload.fromJson>

export const AiAudioUpload = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    status: readStringField(json, 'status'),
    name: readStringOrNull(json, 'name'),
  }),
}

export const isUploadFailed = ({ status }: { readonly status: string }): boolean =>
  status === 'failed' || status === 'expired'
