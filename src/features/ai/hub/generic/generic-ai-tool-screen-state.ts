import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { sharedFiles } from '#platform/shared-items.ts'
import type { AudioInputValue } from '#ui/audio/audio-input.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { DocumentInput } from '../actions/document-input.ts'
import { type RunOptions, ToolActions, type ToolWork } from '../actions/tool-actions.ts'
import { ToolState } from '../actions/tool-state.ts'
import { UploadOnce } from '../actions/upload-once.ts'
import { isShortOfCredits } from '../credits/credit-watch.ts'
import { type AiAudioUpload, isUploadFailed } from '../runs/ai-document.ts'
import { type AiToolRun, aiRunFailureText, isFailedResult } from '../runs/ai-tool-run.ts'
import { aiToolsRepositoryProvider } from '../runs/ai-tools-repository.ts'
import { fileLimitsOf, fileProblem } from '../runs/file-limits.ts'
import { sentFilesProvider } from '../runs/sent-files.ts'
import { isLost } from '../runs/start-ai-tool-run.ts'
import { deleteKept } from '../texts/delete-kept.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { streamRun } from './stream-run.ts'
import { buildRunInput, missingInput, startForm, type ToolForm } from './tool-form.ts'

/** What a tool is opened with. */
export interface ToolStart {
  /** The run whose result is carried over. */
  readonly sourceRunId?: string
  readonly prefillText?: string
  readonly sharedUrl?: string
  readonly sharedFile?: SharedFile
}

interface GenericAiToolScreenValues {
  readonly form: ToolForm
  /** The last run that has finished. Its result shows unless there is a `fragment`. */
  readonly run?: AiToolRun
  /** What has come of a later run: it is still being written, or will never be finished. */
  readonly fragment?: string
  /** What that run was asked with: the same would bring the same, and cost again. */
  readonly answered?: ToolForm
  /** The result shows with what was changed in the text. */
  readonly showsChanges: boolean
}

const failureText = (code?: string | null) =>
  code === 'insufficient_credits'
    ? aiRunFailureText(code)
    : 'انجام نشد. دوباره تلاش کنید؛ بخش‌های انجام‌شده دوباره هزینه ندارند.'

/** Any tool that its definition alone describes: its form, and the runs from it. */
export class GenericAiToolScreenState extends ToolState<GenericAiToolScreenValues> {
  readonly actions: ToolActions
  readonly file: DocumentInput
  #asked: ToolForm | undefined
  readonly #audio: UploadOnce<AudioInputValue, AiAudioUpload>

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: ToolStart,
  ) {
    const { prefillText, sharedUrl, sharedFile } = start
    const inputType = sharedFile ? 'file' : sharedUrl ? 'url' : 'text'
    const form = startForm(tool, { inputType, text: prefillText, url: sharedUrl })
    super(container, tool, { form, showsChanges: false })
    this.keepForm(({ form }) => ({ form }), prefillText || sharedUrl || sharedFile?.path || start.sourceRunId)
    this.actions = new ToolActions(container, tool.slug, {
      failureText,
      keepsResult: () => true,
      ending: (run) => {
        if (!run) return
        // What has streamed in is the reason, which the error tells.
        if (isFailedResult(run.result.action)) return this.update({ fragment: undefined })
        this.update({ run, fragment: undefined, answered: this.#asked ?? this.state.form })
        this.endForm()
      },
    })
    this.file = new DocumentInput(container, this.actions, {
      limits: () => fileLimitsOf(this.tool),
      onChoose: (sourceFile) => this.fill({ sourceFile }),
    })
    this.#audio = new UploadOnce(container, (audio, signal) => this.#sendAudio(audio, signal))
  }

  protected override onOpen() {
    const { sourceRunId, sharedFile } = this.start
    this.track('tool_viewed', { screen: 'ai_tool', source: sourceRunId && 'handoff' })
    const { audio, sourceFile } = this.state.form
    if (sharedFile && !audio && !sourceFile) void this.#takeSharedFile(sharedFile)
    void this.actions.resumeLast(this.start)
    // A stream ends with its page before it has told which run it is; the same request brings the same one.
    if (this.actions.isAwaited(this.#typedInput(this.state.form))) void this.runTool()
  }

  fill(change: Partial<ToolForm>) {
    this.update({ form: { ...this.state.form, ...change } })
  }

  setAudio(audio: AudioInputValue | null) {
    this.fill({ audio })
    this.actions.clearError()
  }

  showChanges(showsChanges: boolean) {
    if (showsChanges) this.track('diff_opened')
    this.update({ showsChanges })
  }

  /** Does what the form says; with the key of a refinement, works once more on the shown result. */
  async runTool(refinement?: string) {
    const { tool, actions, start } = this
    if (actions.state.action !== undefined) return
    const refined = refinement === undefined ? undefined : this.state.run
    const { form } = this.state
    const problem = refined ? undefined : missingInput(tool, form, start)
    if (problem) return actions.refuse(problem, 'validation')
    if (refined) this.track('rewrite_retried', { refinement })
    this.update({ fragment: '', showsChanges: false })
    const askedBefore = this.#asked
    this.#asked = form

    const input = refined ? this.#refinementInput(refined, refinement!) : this.#typedInput(form)
    const file = !refined && form.inputType === 'file' ? form.sourceFile : null
    const busyLabel = tool.busyLabel ?? copyText('در حال انجام…')
    const options: RunOptions = { follow: (...request) => this.#follow(...request) }
    try {
      if (tool.audio && !refined) {
        await actions.run('run', (work) => this.#withAudio(work, input, form), busyLabel, options)
      } else {
        await this.file.run(file, 'run', input, busyLabel, options)
      }
    } finally {
      // What can be had instead is the result of the request before.
      if (actions.state.error?.onAgain) this.#asked = askedBefore
      // What was paid for before is worth more than half a refinement of it.
      if (refined || this.state.fragment === '') this.update({ fragment: undefined })
    }
  }

  async copyResult() {
    const { run, fragment = run?.output } = this.state
    if (!fragment) return
    await ClipboardCopier.copy(fragment)
    this.track('rewrite_copied')
  }

  /** Of the run that is still followed, or else the one that shows. */
  async deleteResult() {
    const { run = this.state.run } = this.actions.state
    if (!run) return
    const isDeleted = await deleteKept(this.actions, {
      question: { title: copyText('حذف نتیجه'), message: copyText('این نتیجه حذف شود؟ دیگر برنمی‌گردد.') },
      call: () => this.container.read(aiToolsRepositoryProvider).deleteAiToolRun(run.runId),
      id: run.runId,
      doneText: copyText('نتیجه حذف شد.'),
    })
    if (!isDeleted || this.state.run !== run) return
    this.actions.forgetResult()
    this.update({ run: undefined })
  }

  async #takeSharedFile(shared: SharedFile) {
    try {
      const file = await sharedFiles.open(shared)
      if (!this.isOpen) return
      const { audio } = this.tool
      if (!audio) return this.file.take(file)
      const problem = fileProblem(file, { types: audio.formats, maxMb: audio.maxMb })
      if (problem) this.actions.refuse(problem, 'validation')
      else this.setAudio({ kind: 'share', file })
    } catch {
      if (this.isOpen) this.actions.refuse(copyText('فایل خوانده نشد.'), 'validation')
    }
  }

  /** What both kinds of run send. */
  #commonInput(form: ToolForm): JsonMap {
    const { tool } = this
    const { sourceRunId } = this.start
    const hasTypes = tool.inputTypes.length >= 2
    return {
      ...buildRunInput(tool, form),
      ...(hasTypes && { input_type: form.inputType }),
      ...((tool.audio || (hasTypes && form.inputType !== 'text')) && { text: null }),
      ...(sourceRunId !== undefined && { source_run: sourceRunId }),
    }
  }

  #typedInput(form: ToolForm): JsonMap {
    const isLink = !this.tool.audio && form.inputType === 'url'
    return { ...this.#commonInput(form), ...(isLink && { url: form.url.trim() }) }
  }

  async #withAudio({ signal, onStage }: ToolWork, input: JsonMap, form: ToolForm): Promise<JsonMap> {
    onStage(copyText('در حال ارسال صدا…'))
    const { id } = await this.#audio.upload(form.audio!, signal)
    onStage()
    return { ...input, audio_id: id }
  }

  /** Uploads nothing: the server has what the result was made from. */
  #refinementInput({ runId, documentId }: AiToolRun, refinement: string): JsonMap {
    const { form } = this.state
    return {
      ...this.#commonInput(form),
      ...(this.tool.audio && { audio_id: this.#audio.uploaded(form.audio)?.id ?? null }),
      ...(documentId && { document_id: documentId, input_type: 'file', text: null }),
      refine_of: runId,
      refinement,
    }
  }

  async #sendAudio({ kind, file }: AudioInputValue, signal: AbortSignal): Promise<AiAudioUpload> {
    // Browsers take every .webm and .mp4 for a film.
    const sound = new File([file], file.name, { type: file.type.replace('video/', 'audio/') })
    const { uploadPath } = this.tool.audio!
    const repository = this.container.read(aiToolsRepositoryProvider)
    const upload = await repository.uploadAiAudio(sound, { uploadPath, sourceType: kind, signal })
    if (isUploadFailed(upload)) {
      const message = 'این فایل صوتی خوانده نشد؛ فایل دیگری بفرستید.'
      throw new ApiException('VALIDATION_FAILED', message, { meta: { tool_code: 'failed' } })
    }
    await this.container.read(sentFilesProvider).add(upload.id, file)
    return upload
  }

  async #follow(container: Container, slug: string, input: JsonMap, work: ToolWork) {
    try {
      return await streamRun(container, slug, input, { ...work, onText: (fragment) => this.update({ fragment }) })
    } catch (failure) {
      if (failure instanceof ApiException && !isLost(failure)) this.#learnFrom(failure)
      throw failure
    }
  }

  /** A refused start can mean that the server no longer has the sound; but credits are bought without losing it. */
  #learnFrom({ kind, outcomeCode, status }: ApiException) {
    if (status === null || isShortOfCredits(outcomeCode ?? kind)) return
    this.#audio.forget()
  }
}
