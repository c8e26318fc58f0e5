import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'
import { type VideoToolKind, videoToolKindFromWord, videoToolKinds } from '#features/ai/hub/video-tool-kind.ts'
import { isNotFalse, readNoticeText, readNumberField, readRecordOrNull } from './read-values.ts'
import { VideoModel } from './video-model.ts'

/** A video tool and how this user stands to it. */
export type VideoStudioConfig = ReturnType<typeof VideoStudioConfig.fromJson>

export const VideoStudioConfig = {
  fromJson: (json: JsonMap) => ({
    tool: VideoToolConfig.fromJson(readMapField(json, 'tool')),
    hasConsented: readBoolField(json, 'consented'),
    isSignedIn: isNotFalse(json, 'signed_in'),
  }),
}

export const needsConsent = ({ tool, hasConsented }: Pick<VideoStudioConfig, 'tool' | 'hasConsented'>): boolean =>
  tool.consent.isRequired && !hasConsented

/** Everything that the server decides about a video tool: models, limits and texts. */
export type VideoToolConfig = ReturnType<typeof VideoToolConfig.fromJson>

export const VideoToolConfig = {
  fromJson(json: JsonMap) {
    const video = readMapField(json, 'video')
    const limits = readMapField(video, 'limits')
    const presentation = readMapField(json, 'presentation')
    const kind = readKind(readStringOrNull(video, 'tool') ?? readStringOrNull(json, 'slug'))
    return {
      kind,
      slug: kind.slug,
      /** May be blank: `videoToolTitle` stands in then. */
      name: readLtrStringField(json, 'name'),
      description: readLtrStringField(json, 'description'),
      isAvailable: isNotFalse(video, 'available'),
      models: readMapList(video, 'models').map(VideoModel.fromJson),
      /** 0 is no limit, here and below. */
      maxPromptChars: readIntField(video, 'max_prompt_chars'),
      consent: VideoConsentTerms.fromJson(readMapField(video, 'consent')),
      uploadChunkBytes: readIntField(video, 'upload_chunk_bytes', 4 * 1024 * 1024),
      /** Lines that explain what costs how much. */
      creditGuide: readStringList(video, 'credit_guide'),
      guide: readStringList(video, 'guide'),
      maxReferenceImages: readIntField(video, 'max_reference_images'),
      referenceLabels: readToolOptions(video, 'reference_labels'),
      hasPromptImprover: readBoolField(video, 'prompt_improver'),
      hasVoicePrompt: readBoolField(video, 'voice_prompt'),
      maxFaces: readIntField(limits, 'max_faces'),
      maxImageMb: readIntField(limits, 'max_image_mb'),
      styles: readToolOptions(video, 'styles'),
      /** Addresses of a picture and of a clip that present the tool. */
      cover: readStringOrNull(presentation, 'cover'),
      preview: readStringOrNull(presentation, 'preview'),
      galleryNotice: readNoticeText(video, 'gallery_notice'),
      aspectFromImageLabel: readNoticeText(video, 'aspect_from_image_label'),
      editor: VideoEditorConfig.fromJson(readMapField(video, 'editor')),
      hasFaceEnhancement: isNotFalse(readMapField(video, 'settings'), 'face_enhancement'),
      rightsNotice: readNoticeText(video, 'rights_notice'),
      submitLabel: readNoticeText(json, 'submit_label'),
      photo: VideoPhotoTexts.fromJson(readMapField(video, 'photo')),
      regenerationNotice: readNoticeText(video, 'regeneration_notice'),
      /** Without them the tool takes no reference videos. */
      referenceVideos: readRecordOrNull(video, 'reference_videos', ReferenceVideoRules.fromJson),
      hasModelChoice: readBoolField(video, 'model_choice'),
      defaultModel: readStringOrNull(video, 'default_model'),
      samples: VideoSamples.fromJson(readMapField(video, 'samples')),
    }
  },
}

const readKind = (word: string | null): VideoToolKind => videoToolKindFromWord(word ?? undefined) ?? videoToolKinds[0]!

/** What users agree to before they hand over their photos and clips. */
const VideoConsentTerms = {
  fromJson: (json: JsonMap) => ({
    isRequired: readBoolField(json, 'required'),
    version: readStringOrNull(json, 'version'),
    text: readLtrStringField(json, 'text'),
  }),
}

/** How a clip may be cut, and what the phone does itself before it sends one. */
export type VideoEditorConfig = ReturnType<typeof VideoEditorConfig.fromJson>

export const VideoEditorConfig = {
  fromJson: (json: JsonMap) => ({
    isEnabled: readBoolField(json, 'enabled'),
    maxSourceSeconds: readNumberField(json, 'max_source_seconds', 420),
    maxTrimSeconds: readNumberField(json, 'max_trim_seconds', 15),
    minTrimSeconds: readNumberField(json, 'min_trim_seconds', 10),
    maxSourceMb: readIntField(json, 'max_source_mb', 1024),
    trimsOnPhone: isNotFalse(json, 'client_trim'),
    /** Smaller files are sent whole. */
    trimsOnPhoneFromMb: readIntField(json, 'client_trim_min_mb'),
    compressesOnPhone: readBoolField(json, 'client_compress'),
    /** In pixels. */
    compressedShortSide: readIntField(json, 'compress_short_side', 720),
    mimeTypes: readMimeTypes(json),
    /** The server's own words, by "cta", "trim_hint", "too_long", "preparing" and "ready". */
    texts: readEditorTexts(json.texts),
  }),
}

const readEditorTexts = (json: unknown): ReadonlyMap<string, string> =>
  new Map([...readTexts(json)].map(([key, text]) => [key, text.trim()]))

function readMimeTypes(json: JsonMap): readonly string[] {
  const types = readStringList(json, 'mime_types')
  return types.length > 0 ? types : ['video/mp4', 'video/quicktime', 'video/webm']
}

/** What the place for a photo of somebody else is called. */
const VideoPhotoTexts = {
  fromJson: (json: JsonMap) => ({
    label: readNoticeText(json, 'label'),
    pickLabel: readNoticeText(json, 'pick_label'),
    changeLabel: readNoticeText(json, 'change_label'),
    hint: readNoticeText(json, 'hint'),
  }),
}

/** Limits of the clips that show a model what is wanted. */
export type ReferenceVideoRules = ReturnType<typeof ReferenceVideoRules.fromJson>

export const ReferenceVideoRules = {
  fromJson: (json: JsonMap) => ({
    max: readIntField(json, 'max', 5),
    maxMb: readNumberField(json, 'max_mb', 25),
    /** Of all together. */
    maxTotalSeconds: readNumberField(json, 'max_total_seconds', 30),
    minSeconds: readNumberField(json, 'min_seconds', 2),
    mimeTypes: readMimeTypes(json),
    hint: readNoticeText(json, 'hint'),
    /** Which models take such clips. */
    modelsNote: readNoticeText(json, 'models_note'),
  }),
}

export type VideoSamples = ReturnType<typeof VideoSamples.fromJson>

export const VideoSamples = {
  fromJson: (json: JsonMap) => ({
    title: readLtrStringField(json, 'title'),
    lead: readLtrStringField(json, 'lead'),
    items: readMapList(json, 'items').map(VideoSample.fromJson),
  }),
}

export type VideoSample = ReturnType<typeof VideoSample.fromJson>

export const VideoSample = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    title: readLtrStringOrNull(json, 'title') ?? '',
    video: readStringField(json, 'video'),
    poster: readStringOrNull(json, 'poster'),
    /** As it is to be shown. */
    duration: readStringField(json, 'duration'),
    width: readIntField(json, 'width', 16),
    height: readIntField(json, 'height', 9),
  }),
}
