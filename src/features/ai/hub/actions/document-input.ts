import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiDocument } from '../runs/ai-document.ts'
import { type FileLimits, fileProblem } from '../runs/file-limits.ts'
import { uploadReadyDocument } from '../runs/upload-ready-document.ts'
import { pickToolFiles } from './pick-tool-files.ts'
import type { ToolActions } from './tool-actions.ts'
import { UploadOnce } from './upload-once.ts'

export interface DocumentInputValues {
  readonly file?: File
  /** What happens to the file, once it is being sent. */
  readonly status?: string
}

/** The file that a tool is to read: chosen by the user, sent when it is first needed. */
export class DocumentInput extends Notifier<DocumentInputValues> {
  readonly #uploads: UploadOnce<File, AiDocument>

  constructor(
    container: Container,
    private readonly actions: ToolActions,
    /** Asked each time: a user who signs in may send larger files. */
    readonly limits: () => FileLimits,
    /** The tool's slug, where the server wants to know it. */
    tool?: string,
  ) {
    super({})
    this.#uploads = new UploadOnce(container, (file, signal) =>
      uploadReadyDocument(container, file, {
        ...this.limits(),
        tool,
        signal,
        onStage: (status) => this.update({ status }),
      }),
    )
  }

  async pick() {
    const [file] = await pickToolFiles(this.actions, this.limits(), { isMultiple: false })
    if (file) this.take(file)
  }

  /** Says in the error card why a file can't be used; the one before it then stays. */
  take(file: File) {
    const problem = fileProblem(file, this.limits())
    if (problem) return this.actions.refuse(problem, 'validation')
    this.state = { file }
    this.actions.clearError()
  }

  /** The user wants the tool to read something else. */
  remove() {
    this.state = {}
  }

  /** The file as tools can read it. Fails with an `ApiException` that says what is wrong with it. */
  async upload(file: File, signal: AbortSignal): Promise<AiDocument> {
    try {
      const document = await this.#uploads.upload(file, signal)
      this.update({ status: readyText(document) })
      return document
    } catch (failure) {
      this.update({ status: undefined })
      throw failure
    }
  }

  /** After a refused start: the server may have dropped the file, so it is sent again next time. */
  forgetUpload() {
    this.#uploads.forget()
    this.update({ status: undefined })
  }
}

function readyText({ pageCount }: AiDocument): string {
  const pages = pageCount !== null && copyText('{n} صفحه', { n: pageCount })
  return [copyText('آماده'), pages].filter(Boolean).join(' — ')
}
