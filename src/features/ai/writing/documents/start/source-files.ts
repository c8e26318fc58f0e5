import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/parts/tool-actions.ts'
import { UploadOnce } from '#features/ai/hub/parts/upload-once.ts'
import { type FileLimits, uploadReadyDocument } from '#features/ai/hub/runs/upload-ready-document.ts'
import { pickers } from '#platform/pickers.ts'
import { showToast } from '#ui/overlays/toast.ts'

interface SourceFileLimits extends FileLimits {
  /** 0 when the tool doesn't say. */
  readonly maxFiles: number
}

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
    readonly limits: () => SourceFileLimits,
  ) {
    super({ files: [] })
    this.#uploads = new UploadOnce(container, (files, signal) => this.#send(files, signal))
  }

  async pickSourceFiles() {
    try {
      const picked = await pickers.files({ extensions: this.limits().types ?? [] })
      if (this.actions.isOpen && picked.length > 0) this.#add(picked)
    } catch {
      if (this.actions.isOpen) showToast(copyText('انتخاب فایل ممکن نشد.'), 'danger')
    }
  }

  remove(file: File) {
    this.state = { files: this.state.files.filter((other) => other !== file) }
  }

  /** The ids by which a run names them. Fails with an `ApiException` that says which file is the reason. */
  async uploadSourceFiles(signal: AbortSignal): Promise<readonly string[]> {
    const { files } = this.state
    if (files.length === 0) return []
    try {
      const ids = await this.#uploads.upload(files, signal)
      this.update({ status: copyText('{n} فایل آماده است.', { n: ids.length }) })
      return ids
    } catch (failure) {
      this.update({ status: undefined })
      throw failure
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
    const { maxFiles, maxMb = 0 } = this.limits()
    const { files } = this.state
    const taken = picked.slice(0, Math.max((maxFiles || usualMaxFiles) - files.length, 0))
    const tooLarge = taken.findLast((file) => maxMb > 0 && file.size > maxMb * 1024 * 1024)
    const added = taken.filter((file) => maxMb === 0 || file.size <= maxMb * 1024 * 1024)
    this.actions.clearError()
    if (tooLarge) {
      const values = { f: wrapLtrRuns(tooLarge.name), n: maxMb }
      this.actions.refuse(copyText('حجم فایل {f} بیشتر از {n} مگابایت است.', values), 'validation')
    }
    if (added.length > 0) this.state = { files: [...files, ...added] }
  }
}
