import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { pickToolFiles } from '#features/ai/hub/actions/pick-tool-files.ts'
import type { ToolActions, ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { UploadOnce } from '#features/ai/hub/actions/upload-once.ts'
import { type FileLimits, isTooLarge } from '#features/ai/hub/runs/file-limits.ts'
import { uploadReadyDocument } from '#features/ai/hub/runs/upload-ready-document.ts'

interface SourceFilesValues {
  readonly files: readonly File[]
  /** What happens to them, once they are being sent. */
  readonly status?: string
}

const usualMaxFiles = 5

/** The files that a text is to rest on: sent when they are first needed, and then no more until others are picked. */
export class SourceFiles extends Notifier<SourceFilesValues> {
  readonly #uploads: UploadOnce<readonly File[], readonly string[]>

  constructor(
    private readonly container: Container,
    private readonly slug: string,
    private readonly actions: ToolActions,
    /** Asked each time: a user who signs in may send more. */
    readonly limits: () => FileLimits,
  ) {
    super({ files: [] })
    this.#uploads = new UploadOnce(container, (files, signal) => this.#send(files, signal))
  }

  async pickSourceFiles() {
    const picked = await pickToolFiles(this.actions, this.limits(), { isMultiple: true })
    if (picked.length > 0) this.#add(picked)
  }

  remove(file: File) {
    this.state = { files: this.state.files.filter((other) => other !== file) }
  }

  /** The ids by which a run names them. Fails with an `ApiException` that says which file is the reason. */
  async uploadSourceFiles({ signal, onStage }: ToolWork): Promise<readonly string[]> {
    const { files } = this.state
    if (files.length === 0) return []
    const stopTelling = this.subscribe(() => onStage(this.state.status))
    try {
      const ids = await this.#uploads.upload(files, signal)
      this.update({ status: copyText('{n} فایل آماده است.', { n: ids.length }) })
      return ids
    } catch (failure) {
      this.update({ status: undefined })
      throw failure
    } finally {
      stopTelling()
      onStage()
    }
  }

  /** After a refused start: the server may have dropped one of them, so all are sent again next time. */
  forgetUploads() {
    this.#uploads.forget()
    this.update({ status: undefined })
  }

  async #send(files: readonly File[], signal: AbortSignal): Promise<readonly string[]> {
    const ids: string[] = []
    const onStage = (status: string) => this.update({ status })
    for (const file of files) {
      const options = { ...this.limits(), tool: this.slug, namesFile: true, signal, onStage }
      ids.push((await uploadReadyDocument(this.container, file, options)).id)
    }
    return ids
  }

  #add(picked: readonly File[]) {
    const limits = this.limits()
    const { files } = this.state
    const taken = picked.slice(0, Math.max((limits.maxFiles || usualMaxFiles) - files.length, 0))
    const tooLarge = taken.findLast((file) => isTooLarge(file, limits))
    const added = taken.filter((file) => !isTooLarge(file, limits))
    this.actions.clearError()
    if (tooLarge) {
      const values = { f: wrapLtrRuns(tooLarge.name), n: limits.maxMb! }
      this.actions.refuse(copyText('حجم فایل {f} بیشتر از {n} مگابایت است.', values), 'validation')
    }
    if (added.length > 0) this.state = { files: [...files, ...added] }
  }
}
