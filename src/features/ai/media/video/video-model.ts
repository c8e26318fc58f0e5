import {
  isJsonMap,
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { isNotFalse, readNoticeText, readNumberField, readNumberOrNull, readRecordOrNull } from './read-values.ts'

export type VideoModel = ReturnType<typeof VideoModel.fromJson>

export const VideoModel = {
  fromJson: (json: JsonMap) => ({
    /** "auto" leaves the choice to the server. */
    key: readStringField(json, 'key'),
    name: readLtrStringField(json, 'name'),
    badge: readNoticeText(json, 'badge'),
    isRecommended: readBoolField(json, 'recommended'),
    summary: readLtrStringOrNull(json, 'summary') ?? readLtrStringOrNull(json, 'description'),
    details: readStringList(json, 'details').map(wrapLtrRuns),
    capabilities: VideoModelCapabilities.fromJson(readMapField(json, 'capabilities')),
  }),
}

/** Which settings a model knows; only these are shown and sent. */
export type VideoModelCapabilities = ReturnType<typeof VideoModelCapabilities.fromJson>

export const VideoModelCapabilities = {
  fromJson: (json: JsonMap) => ({
    durations: readOptionKeys(json.durations),
    resolutions: readOptionKeys(json.resolutions),
    aspectRatios: readOptionKeys(json.aspect_ratios),
    /** The video can be as wide and high as the first reference picture. */
    hasAspectFromImage: readBoolField(json, 'aspect_from_image'),
    maxReferenceImages: readIntField(json, 'max_reference_images'),
    /** Makes sound that fits the picture. */
    hasAudio: readBoolField(json, 'native_audio'),
    hasNegativePrompt: readBoolField(json, 'negative_prompt'),
    hasSeed: readBoolField(json, 'seed'),
    /** How closely it keeps to the prompt. */
    cfgScale: readRecordOrNull(json, 'cfg_scale', CfgScaleRange.fromJson),
    cameraMotions: readOptionKeys(json.camera_motion),
    cameraMotionLabels: readCameraMotionLabels(json.camera_motion),
    maxFaces: readIntField(json, 'max_faces'),
    /** Can keep the sound of the clip it works on. */
    keepsAudio: readBoolField(json, 'keeps_audio'),
    hasEnhancement: readBoolField(json, 'enhance'),
    takesPrompt: isNotFalse(json, 'prompt'),
    maxReferenceVideos: readIntField(json, 'max_reference_videos'),
    /** Of all together. */
    maxReferenceVideoSeconds: readNumberField(json, 'max_reference_video_seconds'),
  }),
}

export type CfgScaleRange = ReturnType<typeof CfgScaleRange.fromJson>

const CfgScaleRange = {
  fromJson(json: JsonMap) {
    const min = readNumberField(json, 'min', 0)
    const max = readNumberField(json, 'max', 1)
    return { min, max, usual: readNumberOrNull(json, 'default') ?? (min + max) / 2 }
  },
}

const optionKey = (option: JsonMap): string | null =>
  readStringOrNull(option, 'key') ?? readStringOrNull(option, 'value')

const readOptionKeys = (json: unknown): readonly string[] =>
  Array.isArray(json) ? json.map((option) => (isJsonMap(option) ? (optionKey(option) ?? '') : String(option))) : []

const readCameraMotionLabels = (json: unknown): ReadonlyMap<string, string> =>
  new Map(
    (Array.isArray(json) ? json : []).filter(isJsonMap).map((motion) => {
      const key = optionKey(motion) ?? ''
      return [key, readStringField(motion, 'label', key)]
    }),
  )
