import type { ApiClient } from '#core/api/client.ts'
import {
  asIs,
  isJsonMap,
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { thinkingTimeout } from '#features/ai/hub/thinking-timeout.ts'
import type { VideoToolKind } from '#features/ai/hub/video-tool-kind.ts'
import { readGivenRecord } from './read-values.ts'
import { VideoGeneration } from './video-generation.ts'
import { VideoAssetUpload, VideoProject } from './video-project.ts'
import { VideoQuote } from './video-quote.ts'
import { VideoRemix } from './video-remix.ts'
import { VideoStudioConfig } from './video-tool-config.ts'

/** What a video is to be like: asked for its price, paid for and run with the very same values. */
export interface VideoOrder {
  readonly model: string
  /** The prompt; blank for a swap. */
  readonly text: string
  readonly options: JsonMap
}

/** Who is to take the place of a person in the clip. */
export interface PersonMapping {
  readonly person: string
  readonly action: 'keep' | 'replace'
  /** The id of the photo. */
  readonly face?: string
  readonly face_index?: number
}

interface NewUpload {
  readonly project: string
  readonly purpose: UploadPurpose
  /** In bytes. */
  readonly size: number
  readonly filename: string
  /** The clip comes as it was filmed, so the server is to cut it. */
  readonly whole?: boolean
}

export type UploadPurpose = 'source_video' | 'replacement_face' | 'reference_image' | 'reference_video'

interface VideoUpload {
  readonly id: string
  readonly chunkSize: number | null
  readonly received: number
}

/** From one second to another. */
export interface ClipPart {
  readonly start: number
  readonly end: number
}

interface SendOptions {
  readonly onSendProgress?: (sent: number) => void
  readonly signal?: AbortSignal
}

/** A slow line takes long for a part of a file. */
const sendingTimeout = 120_000

/** The calls for videos. Files are sent by `uploadVideoAsset`. */
class VideoRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchVideoConfig(tool: VideoToolKind['apiWord']): Promise<VideoStudioConfig> {
    const { data } = await this.api.get('/ai/video/config', asIs, { query: { tool } })
    readGivenRecord(readGivenRecord(data, 'tool'), 'video')
    return VideoStudioConfig.fromJson(data)
  }

  async sendVideoConsent({ apiWord }: VideoToolKind): Promise<void> {
    await this.api.post('/ai/video/consent', asIs, { body: { tool: apiWord, accepted: true } })
  }

  createVideoProject({ apiWord }: VideoToolKind): Promise<VideoProject> {
    return this.#changeProject('/ai/video/projects', { tool: apiWord })
  }

  async fetchVideoProject(id: string): Promise<VideoProject> {
    const { data } = await this.api.get(apiPath`/ai/video/projects/${id}`, asIs)
    return VideoProject.fromJson(readMadeRecord(data, 'project'))
  }

  async requestVideoQuote(projectId: string, order: VideoOrder, signal?: AbortSignal): Promise<VideoQuote> {
    const path = apiPath`/ai/video/projects/${projectId}/quote`
    const { data } = await this.api.post(path, asIs, { body: { ...order }, signal })
    readMadeRecord(data, 'quote', 'credits')
    return VideoQuote.fromJson(readMadeRecord(data, 'quote', 'token'))
  }

  /** The id of the order that buys the missing credits; nothing when none are missing any more. */
  async requestVideoTopUp(projectId: string, order: VideoOrder, key: string): Promise<string | null> {
    const path = apiPath`/ai/video/projects/${projectId}/top-up`
    const { data } = await this.api.post(path, asIs, { body: { ...order }, idempotencyKey: key })
    return readBoolField(data, 'covered') ? null : readStringField(readMadeRecord(data, 'order'), 'id')
  }

  /** `mappings` names every person of the project. */
  saveVideoMapping(projectId: string, mappings: readonly PersonMapping[]): Promise<VideoProject> {
    return this.#changeProject(apiPath`/ai/video/projects/${projectId}/mapping`, { mappings })
  }

  chooseReplacementFace(projectId: string, photoId: string, index: number): Promise<VideoProject> {
    return this.#changeProject(apiPath`/ai/video/projects/${projectId}/faces/${photoId}/choose`, { index })
  }

  mergeVideoPeople(projectId: string, { keep, other }: { keep: string; other: string }): Promise<VideoProject> {
    return this.#changeProject(apiPath`/ai/video/projects/${projectId}/merge`, { keep, other })
  }

  orderReferences(projectId: string, order: readonly string[]): Promise<VideoProject> {
    return this.#changeProject(apiPath`/ai/video/projects/${projectId}/references/order`, { order })
  }

  async changeReference(
    projectId: string,
    assetId: string,
    change: { remove: true } | { label: string },
  ): Promise<VideoProject> {
    const path = apiPath`/ai/video/projects/${projectId}/references/${assetId}`
    const { data } = await this.api.patch(path, change, asIs)
    return VideoProject.fromJson(readMadeRecord(data, 'project'))
  }

  /** Begins to send a file, or goes on with it: `received` bytes are there already. */
  async openUpload(file: NewUpload, signal?: AbortSignal): Promise<VideoUpload> {
    const { project, purpose, size, filename, whole } = file
    const body = { project, purpose, size, filename, ...(whole && { whole }) }
    const { data } = await this.api.post('/ai/video/uploads', asIs, { body, signal })
    const upload = readMadeRecord(data, 'upload')
    return {
      id: readStringField(upload, 'id'),
      chunkSize: looseIntOrNull(upload.chunk_size),
      received: readIntField(upload, 'received'),
    }
  }

  /** How many bytes of the file are there then. */
  async sendChunk(uploadId: string, offset: number, chunk: Uint8Array<ArrayBuffer>, options: SendOptions = {}) {
    const { data } = await this.api.put(apiPath`/ai/video/uploads/${uploadId}`, chunk, asIs, {
      ...options,
      query: { offset },
      answerTimeout: sendingTimeout,
    })
    return looseIntOrNull(readMapField(data, 'upload').received) ?? offset + chunk.length
  }

  async fetchUploadReceived(uploadId: string, signal?: AbortSignal): Promise<number> {
    const { data } = await this.api.get(apiPath`/ai/video/uploads/${uploadId}`, asIs, { signal })
    return readIntField(readMapField(data, 'upload'), 'received')
  }

  /** With `trim` the server keeps only that part of the clip. */
  async completeUpload(uploadId: string, trim?: ClipPart, signal?: AbortSignal): Promise<VideoAssetUpload> {
    const options = { ...(trim && { body: { trim } }), answerTimeout: sendingTimeout, signal }
    const { data } = await this.api.post(apiPath`/ai/video/uploads/${uploadId}/complete`, asIs, options)
    return VideoAssetUpload.fromJson(data)
  }

  /** For reference videos. */
  async deleteVideoAsset(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/video/assets/${id}`, asIs)
  }

  async improvePrompt({ apiWord }: VideoToolKind, text: string, signal: AbortSignal): Promise<string> {
    const options = { body: { tool: apiWord, text }, answerTimeout: thinkingTimeout, signal }
    const { data } = await this.api.post('/ai/video/improve-prompt', asIs, options)
    return readStringField(readMadeRecord({ data }, 'data', 'prompt'), 'prompt')
  }

  /** Those of one tool, or all. */
  async listVideoGenerations(kind?: VideoToolKind): Promise<VideoGeneration[]> {
    const { data } = await this.api.get('/ai/video/generations', asIs, { query: { tool: kind?.apiWord } })
    return readMapList(data, 'items').map(VideoGeneration.fromJson)
  }

  async fetchVideoGeneration(id: string): Promise<VideoGeneration> {
    const { data } = await this.api.get(apiPath`/ai/video/generations/${id}`, asIs)
    return VideoGeneration.fromJson(readMadeRecord(data, 'generation'))
  }

  async deleteVideoGeneration(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/video/generations/${id}`, asIs)
  }

  async requestVideoRemix(id: string): Promise<VideoRemix> {
    const { data } = await this.api.post(apiPath`/ai/video/generations/${id}/remix`, asIs)
    return VideoRemix.fromJson(readGivenRecord(data, 'remix'))
  }

  async #changeProject(path: string, body: JsonMap): Promise<VideoProject> {
    const { data } = await this.api.post(path, asIs, { body })
    return VideoProject.fromJson(readMadeRecord(data, 'project'))
  }
}

export type { VideoRepository }

export const videoRepositoryProvider = provider(
  'videoRepository',
  (ref) => new VideoRepository(ref.watch(apiClientProvider)),
)

/** A tool as it stands for this user, guests too: `videoConfigProvider(kind.apiWord)`. */
export const videoConfigProvider = family((tool: VideoToolKind['apiWord']) =>
  userDataProvider('videoConfig', (ref) => ref.watch(videoRepositoryProvider).fetchVideoConfig(tool)),
)

/** The id of the video that a run has begun; nothing where the server names none. */
export function startedGeneration(run: JsonMap): string | null {
  const places = [run.options, run.result, run].filter(isJsonMap)
  return places.map((place) => readStringOrNull(place, 'generation')).find(Boolean) ?? null
}
