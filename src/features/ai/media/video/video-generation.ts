import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type VideoToolKind, videoToolKindFromWord } from '#features/ai/hub/video-tool-kind.ts'
import { readRecordOrNull } from './read-values.ts'
import { VideoAsset } from './video-asset.ts'

/** A video that is being made, or was. */
export type VideoGeneration = ReturnType<typeof VideoGeneration.fromJson>

export const VideoGeneration = {
  fromJson(json: JsonMap) {
    const share = readMapField(json, 'share')
    return {
      id: readStringField(json, 'id'),
      tool: videoToolKindFromWord(readStringOrNull(json, 'tool') ?? undefined) ?? null,
      toolLabel: readLtrStringField(json, 'tool_label'),
      /** "queued", "submitted", "processing", "finalizing", "completed" or "failed" */
      status: readStringField(json, 'status', 'queued'),
      statusLabel: readLtrStringField(json, 'status_label'),
      stage: readStringOrNull(json, 'stage'),
      stageLabel: readLtrStringOrNull(json, 'stage_label'),
      modelName: readMapOrNull(json, 'model')
        ? readLtrStringOrNull(readMapField(json, 'model'), 'name')
        : readLtrStringOrNull(json, 'model'),
      prompt: readStringOrNull(json, 'prompt'),
      /** What it cost, and what is set aside for it meanwhile. */
      credits: readStringOrNull(json, 'credits'),
      creditsReserved: readStringOrNull(json, 'credits_reserved'),
      video: readRecordOrNull(json, 'video', VideoAsset.fromJson),
      thumbnail: readRecordOrNull(json, 'thumbnail', VideoAsset.fromJson),
      failureMessage: readLtrStringOrNull(json, 'failure_message'),
      createdAt: readStringOrNull(json, 'created_at'),
      completedAt: readStringOrNull(json, 'completed_at'),
      shareTitle: readLtrStringOrNull(share, 'title'),
      shareFileName: readStringOrNull(share, 'file_name'),
      /** The server keeps it no longer. */
      isExpired: readBoolField(json, 'expired'),
      /** How long it had been in work when this was read. */
      elapsedSeconds: looseIntOrNull(json.elapsed_seconds),
      /** In milliseconds, by the phone's clock. */
      readAt: Date.now(),
    }
  },
}

/** It changes by itself, so it is read again. */
export const isActive = ({ status, isExpired }: Pick<VideoGeneration, 'status' | 'isExpired'>): boolean =>
  status !== 'completed' && status !== 'failed' && !isExpired

export const isPlayable = ({ status, isExpired, video }: Pick<VideoGeneration, 'status' | 'isExpired' | 'video'>) =>
  status === 'completed' && !isExpired && Boolean(video?.url)

const statusTexts = new Map([
  ['queued', 'در صف'],
  ['submitted', 'در حال ارسال'],
  ['finalizing', 'در حال نهایی‌سازی'],
  ['completed', 'آماده'],
  ['failed', 'ناموفق'],
])

const processingTexts: Record<VideoToolKind['apiWord'], string> = {
  generator: 'در حال تولید ویدئو',
  face_swap: 'در حال تعویض چهره',
  character_swap: 'در حال تعویض شخصیت',
}

/** What a status is called; one that is not known stands for itself. */
export function videoStageText(status: string, tool: VideoToolKind | null): string {
  if (status === 'processing') return copyText(processingTexts[tool?.apiWord ?? 'generator'])
  const text = statusTexts.get(status)
  return text === undefined ? status : copyText(text)
}

export const statusText = ({ stageLabel, statusLabel, status, tool }: VideoGeneration): string =>
  stageLabel?.trim() || statusLabel.trim() || videoStageText(status, tool)

export const failureText = (generation: VideoGeneration): string => {
  if (generation.status !== 'failed') return statusText(generation)
  return generation.failureMessage ?? copyText('ساخت این ویدئو انجام نشد. اعتباری کم نشد.')
}

export const expiredStatusText = ({ statusLabel }: Pick<VideoGeneration, 'statusLabel'>): string =>
  statusLabel.trim() || copyText('منقضی شده')

/** "2 دقیقه گذشته"; nothing during the first minute. */
export function elapsedText(
  { elapsedSeconds, readAt }: Pick<VideoGeneration, 'elapsedSeconds' | 'readAt'>,
  now = Date.now(),
): string | null {
  if (elapsedSeconds === null) return null
  const minutes = Math.floor((elapsedSeconds + Math.max(0, now - readAt) / 1000) / 60)
  return minutes >= 1 ? copyText('{n} دقیقه گذشته', { n: minutes }) : null
}
