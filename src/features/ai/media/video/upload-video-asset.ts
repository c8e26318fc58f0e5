import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'
import { clamp } from '#core/clamp.ts'
import { rest } from '#core/rest.ts'
import type { Container } from '#core/state/container.ts'
import { isLost } from '#features/ai/hub/runs/start-ai-tool-run.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import type { VideoAssetUpload } from './video-project.ts'
import { type ClipPart, type UploadPurpose, videoRepositoryProvider } from './video-repository.ts'

interface UploadOptions {
  readonly projectId: string
  readonly purpose: UploadPurpose
  /** The tool's `uploadChunkBytes`. */
  readonly chunkBytes: number
  /** The part of the clip that counts. */
  readonly trim?: ClipPart
  /** The clip goes out as it was filmed, for the server to cut. */
  readonly isWhole?: boolean
  readonly onProgress?: (sent: number, total: number) => void
  readonly signal: AbortSignal
}

const largestChunk = 1024 * 1024
const mostTries = 5

/**
 * Sends a file to a project, piece by piece, so that a broken connection costs only the last one. Fails with an
 * `ApiException`: "CANCELLED" once `signal` says so.
 */
export async function uploadVideoAsset(
  container: Container,
  file: File,
  { projectId, purpose, chunkBytes, trim, isWhole, onProgress = () => {}, signal }: UploadOptions,
): Promise<VideoAssetUpload> {
  const repository = container.read(videoRepositoryProvider)
  const { size } = file
  const opened = { project: projectId, purpose, size, filename: file.name, whole: isWhole }
  const upload = await untilAnswered(() => repository.openUpload(opened, signal), signal)
  const length = clamp(upload.chunkSize ?? chunkBytes, 1, largestChunk)

  const send = async (offset: number) => {
    const chunk = new Uint8Array(await file.slice(offset, offset + length).arrayBuffer())
    const onSendProgress = (sent: number) => onProgress(Math.min(offset + Math.min(sent, chunk.length), size), size)
    return repository.sendChunk(upload.id, offset, chunk, { onSendProgress, signal })
  }
  const askReceived = () => repository.fetchUploadReceived(upload.id, signal)

  let { received } = upload
  let tries = 0
  onProgress(received, size)
  while (received < size) {
    const before = received
    let failure: unknown
    try {
      received = await send(before)
    } catch (error) {
      if (isConflict(error)) received = await askReceived()
      else if (!isPassing(error)) throw error
      failure = error
    }
    onProgress(received, size)
    if (received > before) {
      tries = 0
      continue
    }
    if (tries === mostTries) throw failure ?? new ApiException('SERVER_ERROR', defaultErrorMessage('SERVER_ERROR'))
    const isInBackground = appLifecycle.isPaused
    await rest(2 ** tries * 1000, signal)
    if (signal.aborted) throw new ApiException('CANCELLED', '')
    // A phone in a pocket cuts its connections: that says nothing about the line.
    if (!isInBackground) tries += 1
    if (isConflict(failure)) continue
    received = await askReceived().catch(() => before)
    // The piece had come, only its answer was lost.
    if (received > before) tries = 0
  }
  const part = trim && { start: exact(trim.start), end: exact(trim.end) }
  return untilAnswered(() => repository.completeUpload(upload.id, part, signal), signal)
}

/** For what can be asked twice: a photo from the camera lies nowhere else, and nobody wants to send a clip again. */
export async function untilAnswered<Answer>(ask: () => Promise<Answer>, signal: AbortSignal): Promise<Answer> {
  for (let tries = 0; ; tries += 1) {
    try {
      return await ask()
    } catch (error) {
      if (!isLost(error) || tries === mostTries) throw error
      await rest(2 ** tries * 1000, signal)
      if (signal.aborted) throw new ApiException('CANCELLED', '')
    }
  }
}

const isConflict = (error: unknown): boolean =>
  error instanceof ApiException && (error.status === 409 || error.kind === 'CONFLICT')

/** Another try may go through. */
const isPassing = (error: unknown): boolean =>
  error instanceof ApiException && (error.category === 'network' || error.category === 'server')

/** To the millisecond. */
const exact = (seconds: number) => Math.round(seconds * 1000) / 1000
