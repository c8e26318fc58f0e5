import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'
import { isNotFalse, readNoticeText, readNumberField, readNumberOrNull, readRecordOrNull } from './read-values.ts'
import { VideoAsset } from './video-asset.ts'

/** A piece of work on the server: what was sent for a video, and what was found in it. */
export type VideoProject = ReturnType<typeof VideoProject.fromJson>

export const VideoProject = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** "draft", "preparing", "analyzing", "preparation_failed", "analysis_failed", "no_faces" or one that only has a label. */
    status: readStringField(json, 'status', 'draft'),
    statusLabel: readLtrStringField(json, 'status_label'),
    /** Pictures for a new video, in their order. */
    references: readAssets(json, 'references').toSorted((a, b) => a.position - b.position),
    /** The clip in which people are replaced. */
    source: readRecordOrNull(json, 'source', VideoAsset.fromJson),
    people: readMapList(json, 'people').map(VideoPerson.fromJson),
    replacementFaces: readMapList(json, 'replacement_faces').map(ReplacementFace.fromJson),
    /** Pairs that may be one person. */
    mergeSuggestions: readMapList(json, 'merge_suggestions').map(FaceMergeSuggestion.fromJson),
    /** The first one is used when none is chosen. */
    qualities: readToolOptions(json, 'qualities'),
    errorMessage: readLtrStringOrNull(readMapField(json, 'error'), 'message'),
    referenceVideos: readAssets(json, 'reference_videos'),
    /** Those that the server still works on. */
    pendingReferenceVideos: readMapList(json, 'reference_videos_pending').map(PendingReferenceVideo.fromJson),
    referenceVideoSeconds: readNumberField(json, 'reference_video_seconds'),
    /** Why the last one was refused. */
    referenceVideoError: readNoticeText(json, 'reference_video_error'),
  }),
}

const readAssets = (json: JsonMap, key: string) => readMapList(json, key).map(VideoAsset.fromJson)

export const isPreparing = ({ status }: Pick<VideoProject, 'status'>): boolean => status === 'preparing'
export const isAnalyzing = ({ status }: Pick<VideoProject, 'status'>): boolean => status === 'analyzing'

const PendingReferenceVideo = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    fileName: readLtrStringField(json, 'filename'),
    seconds: readNumberOrNull(json, 'seconds'),
  }),
}

/** Somebody who was found in the clip. */
export type VideoPerson = ReturnType<typeof VideoPerson.fromJson>

export const VideoPerson = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    label: readLtrStringField(json, 'label'),
    /** A picture of the face. */
    crop: readRecordOrNull(json, 'crop', VideoAsset.fromJson),
    /** Seconds of the clip. */
    firstSeen: readNumberOrNull(json, 'first_seen'),
    lastSeen: readNumberOrNull(json, 'last_seen'),
    qualityLabel: readLtrStringOrNull(json, 'quality_label'),
    /** "keep" or "replace" */
    action: readStringField(json, 'action', 'keep'),
    /** The id of the photo that was chosen. */
    replacement: readStringOrNull(json, 'replacement'),
    /** Which of the faces in that photo; 0 is the first. */
    replacementFace: looseIntOrNull(json.replacement_face),
  }),
}

export const hasReplacement = ({ action, replacement }: Pick<VideoPerson, 'action' | 'replacement'>): boolean =>
  action === 'replace' && Boolean(replacement)

/** A photo of somebody who is to take a place in the clip. */
export type ReplacementFace = ReturnType<typeof ReplacementFace.fromJson>

export const ReplacementFace = {
  fromJson: (json: JsonMap) => ({
    picture: VideoAsset.fromJson(json),
    faces: readMapList(json, 'faces').map(DetectedFace.fromJson),
  }),
}

/** The face that counts: the chosen one, or the only one. */
export const chosenFace = ({ faces }: Pick<ReplacementFace, 'faces'>): DetectedFace | undefined =>
  faces.find(({ isChosen }) => isChosen) ?? (faces.length === 1 ? faces[0] : undefined)

export const isWeak = (photo: Pick<ReplacementFace, 'faces'>): boolean => chosenFace(photo)?.isUsable === false

export const needsFaceChoice = ({ faces }: Pick<ReplacementFace, 'faces'>): boolean =>
  faces.length > 1 && !faces.some(({ isChosen }) => isChosen)

export type DetectedFace = ReturnType<typeof DetectedFace.fromJson>

export const DetectedFace = {
  fromJson: (json: JsonMap) => ({
    index: readIntField(json, 'index'),
    isUsable: isNotFalse(json, 'usable'),
    /** Why it may come out badly. */
    issues: readMapList(json, 'issues').map(
      (issue) => readLtrStringOrNull(issue, 'label') ?? readStringField(issue, 'key'),
    ),
    crop: readRecordOrNull(json, 'crop', VideoAsset.fromJson),
    isChosen: readBoolField(json, 'chosen'),
  }),
}

/** The ids of two people who look alike. */
export type FaceMergeSuggestion = ReturnType<typeof FaceMergeSuggestion.fromJson>

const FaceMergeSuggestion = {
  fromJson: (json: JsonMap) => ({ a: readStringField(json, 'a'), b: readStringField(json, 'b') }),
}

/** What the server says once a file has come whole. */
export type VideoAssetUpload = ReturnType<typeof VideoAssetUpload.fromJson>

export const VideoAssetUpload = {
  fromJson: (json: JsonMap) => ({
    asset: VideoAsset.fromJson(readMapField(json, 'asset')),
    project: readRecordOrNull(json, 'project', VideoProject.fromJson),
    /** Found in a photo. */
    faces: readMapList(json, 'faces').map(DetectedFace.fromJson),
    notice: readLtrStringOrNull(json, 'notice'),
  }),
}
