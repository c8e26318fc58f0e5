import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { FileStatus } from '#features/ai/hub/actions/file-status.ts'
import { pickToolFiles } from '#features/ai/hub/actions/pick-tool-files.ts'
import type { ToolActions, ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { type FileLimits, fileProblem, isTooLarge } from '#features/ai/hub/runs/file-limits.ts'
import { readyDocumentsProvider } from '#features/ai/hub/runs/ready-documents.ts'
import { removeOne } from '#ui/overlays/toast.ts'

interface SourceFilesOptions {
  /** Asked each time: a user who signs in may send more. */
  readonly limits: () => FileLimits
  readonly tool: string
  /** Changes those in the form, which keeps them with what else the user has filled in. */
  readonly change: (edit: (now: readonly File[]) => readonly File[]) => void
}

const usualMaxFiles = 5

/** The files that a text is to rest on: each is sent when it is first needed. */
export class SourceFiles extends Notifier<FileStatus<readonly File[]>> {
  constructor(
    private readonly container: Container,
    private readonly actions: ToolActions,
    private readonly options: SourceFilesOptions,
  ) {
    super({})
  }

  get limits(): FileLimits {
    return this.options.limits()
  }

  async pickSourceFiles() {
    const picked = await pickToolFiles(this.actions, this.limits, { isMultiple: true })
    if (picked.length > 0) this.options.change((files) => this.#withPicked(files, picked))
  }

  remove(files: readonly File[], file: File) {
    removeOne(files, file, this.options.change)
  }

  /** The ids by which a run names them. Fails with an `ApiException` that says which file is the reason. */
  async uploadSourceFiles(files: readonly File[], { signal, onStage }: ToolWork): Promise<readonly string[]> {
    if (files.length === 0) return []
    const tell = (status: string) => {
      this.state = { sent: files, status }
      onStage(status)
    }
    const options = { ...this.limits, tool: this.options.tool, namesFile: true, signal, onStage: tell }
    const ids: string[] = []
    try {
      for (const file of files) {
        ids.push((await this.container.read(readyDocumentsProvider).upload(this.container, file, options)).id)
      }
      tell(copyText('{n} فایل آماده است.', { n: ids.length }))
      return ids
    } catch (failure) {
      this.state = {}
      throw failure
    } finally {
      onStage()
    }
  }

  /** After a refused start: the server may have dropped one of them, so these are sent again next time. */
  forgetUploads(files: readonly File[]) {
    this.container.read(readyDocumentsProvider).forget(...files)
    this.state = {}
  }

  #withPicked(files: readonly File[], picked: readonly File[]): readonly File[] {
    const limits = this.limits
    const taken = picked.slice(0, Math.max((limits.maxFiles || usualMaxFiles) - files.length, 0))
    const refused = taken.findLast((file) => fileProblem(file, limits))
    const added = taken.filter((file) => !fileProblem(file, limits))
    this.actions.clearError()
    if (refused) {
      const values = { f: wrapLtrRuns(refused.name), n: limits.maxMb! }
      const tooLarge = copyText('حجم فایل {f} بیشتر از {n} مگابایت است.', values)
      this.actions.refuse(isTooLarge(refused, limits) ? tooLarge : fileProblem(refused, limits)!, 'validation')
    }
    return [...files, ...added]
  }
}
