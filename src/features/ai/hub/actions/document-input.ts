import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiDocument } from '../runs/ai-document.ts'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import { type FileLimits, fileProblem } from '../runs/file-limits.ts'
import { readyDocumentsProvider } from '../runs/ready-documents.ts'
import type { FileStatus } from './file-status.ts'
import { pickToolFiles } from './pick-tool-files.ts'
import type { RunOptions, ToolActions, ToolWork } from './tool-actions.ts'

interface DocumentInputOptions {
  /** Asked each time: a user who signs in may send larger files. */
  readonly limits: () => FileLimits
  /** The tool's slug, where the server wants to know it. */
  readonly tool?: string
  /** Puts a file into the form, which keeps it with what else the user has filled in. */
  readonly onChoose: (file: File) => void
  /** Users see at once whether the file can be read, and how many pages it has. */
  readonly sendsAtOnce?: boolean
}

/** Has the user choose the file that a tool is to read, and sends it when it is first needed. */
export class DocumentInput extends Notifier<FileStatus<File>> {
  constructor(
    private readonly container: Container,
    private readonly actions: ToolActions,
    private readonly options: DocumentInputOptions,
  ) {
    super({})
  }

  get limits(): FileLimits {
    return this.options.limits()
  }

  async pick() {
    const [file] = await pickToolFiles(this.actions, this.limits, { isMultiple: false })
    if (file) this.take(file)
  }

  /** Says in the error card why a file can't be used; the one before it then stays. */
  take(file: File) {
    const problem = fileProblem(file, this.limits)
    if (problem) return this.actions.refuse(problem, 'validation')
    this.options.onChoose(file)
    this.actions.clearError()
    if (!this.options.sendsAtOnce) return
    const upload = ({ signal }: ToolWork) => this.#upload(file, signal)
    void this.actions.perform('document', upload, { busyLabel: copyText('در حال بارگذاری فایل…') })
  }

  /** `actions.run` with a file, where there is one: the server gets that first, unless it has it. */
  async run(
    file: File | null,
    action: string,
    input: JsonMap,
    busyLabel: string,
    options?: RunOptions,
  ): Promise<AiToolRun | undefined> {
    if (!file) return this.actions.run(action, input, busyLabel, options)
    const withFile = async ({ signal, onStage }: ToolWork) => {
      const { id } = await this.#upload(file, signal, onStage)
      onStage()
      return { ...input, document_id: id }
    }
    const run = await this.actions.run(action, withFile, busyLabel, options)
    if (this.actions.needsFilesAgain) {
      this.container.read(readyDocumentsProvider).forget(file)
      this.state = {}
    }
    return run
  }

  /** The file as tools can read it. Fails with an `ApiException` that says what is wrong with it. */
  async #upload(file: File, signal: AbortSignal, tell = (_: string) => {}): Promise<AiDocument> {
    const onStage = (status: string) => {
      this.state = { sent: file, status }
      tell(status)
    }
    try {
      const options = { ...this.limits, tool: this.options.tool, signal, onStage }
      const document = await this.container.read(readyDocumentsProvider).upload(this.container, file, options)
      onStage(readyText(document))
      return document
    } catch (failure) {
      this.state = {}
      throw failure
    }
  }
}

function readyText({ pageCount }: AiDocument): string {
  const pages = pageCount !== null && copyText('{n} صفحه', { n: pageCount })
  return [copyText('آماده'), pages].filter(Boolean).join(' — ')
}
