import { ApiException } from '#core/api/api-exception.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { sentFilesProvider } from '#features/ai/hub/runs/sent-files.ts'
import { isLost } from '#features/ai/hub/runs/start-ai-tool-run.ts'
import { untilAnswered, uploadVideoAsset } from '../upload-video-asset.ts'
import type { VideoAssetUpload } from '../video-project.ts'
import type { UploadPurpose } from '../video-repository.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import type { JobProject } from './job-project.ts'

export interface UploadProgress {
  readonly purpose: UploadPurpose
  readonly label: string
  /** In bytes. */
  readonly sent: number
  readonly total: number
}

type SendOptions = Pick<Parameters<typeof uploadVideoAsset>[2], 'purpose' | 'trim' | 'isWhole'> & {
  readonly label: string
  /** What tells the file from others, where the phone has made it itself: never twice the same. */
  readonly origin?: Blob
}

interface UploadsValues {
  /** Of the one file that is on its way. */
  readonly progress?: UploadProgress
}

interface UploadListener {
  /** The server's remark about a file that it has taken. */
  tell(notice: string): void
  refuse(failure: ApiException): void
}

const photoPurposes: readonly UploadPurpose[] = ['reference_image', 'replacement_face']

/** The phone no longer gives the file out: it was moved or deleted meanwhile. */
const unreadable = () =>
  new ApiException('VALIDATION_FAILED', 'این فایل خوانده نشد؛ دوباره انتخابش کنید.', {
    meta: { error_code: 'UNREADABLE' },
  })

/** Sends files into a page's project, one at a time, while the settings stay usable. */
export class VideoUploads extends Notifier<UploadsValues> {
  #cancel = new AbortController()
  readonly #unsent: DraftPlace

  constructor(
    private readonly container: Container,
    private readonly tool: Pick<VideoToolConfig, 'slug' | 'uploadChunkBytes'>,
    private readonly project: JobProject,
    private readonly listener: UploadListener,
  ) {
    super({})
    this.#unsent = container.read(draftsProvider).open(`tool/${tool.slug}/photo`, { isSecret: true })
  }

  /** The last photo, if it has not arrived: one from the camera lies nowhere else. Another page may have begun to send it. */
  get unsentPhoto(): File | undefined {
    return this.#unsent.files[0]
  }

  /** Gives what the server has made of the file; nothing after a refusal, which is told, or a cancel. */
  async send(file: File, { label, origin = file, ...options }: SendOptions): Promise<VideoAssetUpload | undefined> {
    if (!this.isOpen || this.state.progress) return undefined
    const { signal } = (this.#cancel = new AbortController())
    const onProgress = (sent: number, total: number) => {
      if (!signal.aborted) this.state = { progress: { purpose: options.purpose, label, sent, total } }
    }
    onProgress(0, file.size)
    const isPhoto = photoPurposes.includes(options.purpose)
    if (isPhoto) this.#unsent.keep(file.name, [file])
    try {
      const { id: projectId } = await untilAnswered(() => this.project.ensure(), signal)
      if (signal.aborted) return undefined
      const chunkBytes = this.tool.uploadChunkBytes
      const upload = await uploadVideoAsset(this.container, file, {
        ...options,
        projectId,
        chunkBytes,
        onProgress,
        signal,
      })
      if (isPhoto) this.#unsent.keep(undefined)
      if (signal.aborted) return undefined
      // The server makes another file of a clip, and a project has only one.
      const id = options.purpose === 'source_video' ? projectId : upload.asset.id
      await this.container.read(sentFilesProvider).add(id, origin)
      if (signal.aborted) return undefined
      if (upload.project) this.project.show(upload.project)
      else await this.project.reload().catch(unlessRefused)
      if (upload.notice) this.listener.tell(upload.notice)
      return signal.aborted ? undefined : upload
    } catch (failure) {
      const refusal = failure instanceof DOMException ? unreadable() : failure
      if (!(refusal instanceof ApiException)) throw refusal
      if (isPhoto && refusal.kind !== 'CANCELLED' && !isLost(refusal)) this.#unsent.keep(undefined)
      if (!signal.aborted && refusal.kind !== 'CANCELLED') this.listener.refuse(refusal)
      return undefined
    } finally {
      if (!signal.aborted) this.state = {}
    }
  }

  /** The file may have arrived all the same, so the project is read again. */
  cancel() {
    if (!this.state.progress) return
    this.#cancel.abort()
    this.state = {}
    this.project.reload().catch(unlessRefused)
  }

  protected override onClose() {
    this.#cancel.abort()
  }
}
