import {
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'

/** A text that the server has read aloud. */
export type SpeechAudio = ReturnType<typeof SpeechAudio.fromJson>

export const SpeechAudio = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    status: readStringField(json, 'status', 'completed'),
    stageLabel: readStringOrNull(json, 'stage_label'),
    /** Only a taste of the whole. */
    isPreview: readBoolField(json, 'preview'),
    durationMs: tryReadInt(json, 'duration_ms'),
    /** The file's ending, such as "mp3". */
    format: readStringOrNull(json, 'format'),
    /** The key of the manner in which it is spoken. */
    style: readStringOrNull(json, 'style'),
    voiceName: readStringOrNull(readMapField(json, 'voice'), 'name'),
    segments: readMapList(json, 'segments').map(SpeechAudioSegment.fromJson),
    fileUrl: readStringOrNull(readMapField(json, 'urls'), 'api'),
    createdAt: readStringOrNull(json, 'created_at'),
    runId: readStringOrNull(json, 'run_id'),
    title: readStringOrNull(json, 'title'),
  }),
}

/** One scene of it, in milliseconds from its beginning. */
const SpeechAudioSegment = {
  fromJson: (json: JsonMap) => ({
    position: readIntField(json, 'position'),
    /** The number that users read. */
    scene: tryReadInt(json, 'scene'),
    startMs: readIntField(json, 'start_ms'),
    endMs: readIntField(json, 'end_ms'),
  }),
}

export const isPlayable = ({ status, fileUrl }: Pick<SpeechAudio, 'status' | 'fileUrl'>): boolean =>
  status === 'completed' && fileUrl !== null
