import { type JsonMap, readIntField, readStringField, readStringOrNull } from '#core/api/json.ts'

/** An earlier state of something that the server keeps in versions. */
export type SavedVersion = ReturnType<typeof SavedVersion.fromJson>

export const SavedVersion = {
  fromJson: (json: JsonMap) => ({
    version: readIntField(json, 'version'),
    label: readStringField(json, 'label'),
    summary: readStringField(json, 'summary'),
    createdAt: readStringOrNull(json, 'created_at'),
  }),
}
