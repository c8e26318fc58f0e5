import { type JsonMap, readMapField, readStringField, readStringList, readStringOrNull } from '#core/api/json.ts'

/** Somebody who reads texts aloud. */
export type SpeechVoice = ReturnType<typeof SpeechVoice.fromJson>

export const SpeechVoice = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    name: readStringField(json, 'name'),
    genderLabel: readStringOrNull(json, 'gender_label'),
    description: readStringField(json, 'description'),
    /** The keys of those in which it can read. */
    styles: readStringList(json, 'styles'),
    sampleUrl: readStringOrNull(readMapField(json, 'sample'), 'api'),
  }),
}
