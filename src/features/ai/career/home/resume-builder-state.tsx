import { followRecord } from '#core/api/follow-record.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { pickToolFiles } from '#features/ai/hub/actions/pick-tool-files.ts'
import { ToolActions, type ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { UploadOnce } from '#features/ai/hub/actions/upload-once.ts'
import type { AiDocument } from '#features/ai/hub/runs/ai-document.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { uploadReadyDocument } from '#features/ai/hub/runs/upload-ready-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { CareerToolConfig } from '../career-tool-config.ts'
import { careerImportsRepositoryProvider } from '../import/career-imports.ts'
import { FreeTextSheet } from '../import/FreeTextSheet.tsx'
import type { Ticked } from '../import/import-review.ts'
import { showImportReview } from '../import/show-import-review.tsx'
import { ResumeRunResult } from '../resume.ts'
import { startNewResume } from '../start-new-resume.tsx'

interface ResumeBuilderValues {
  readonly config: CareerToolConfig
  /** What the user has written about their work, until it is in the profile. */
  readonly freeText: string
  /** What was read from it or from a file, and waits for the user to say what is right. */
  readonly importId: string
  /** They have been shown it. Closed undecided it stays, for it is paid for. */
  readonly isReviewShown: boolean
  /** What they have ticked of it so far. */
  readonly ticked?: Ticked
  /** The last run that has brought something. */
  readonly run?: AiToolRun
}

const rereadAfter = 3000

/** The career studio's first page: it reads working lives from texts and files, and makes resumes. */
export class ResumeBuilderState extends ToolState<ResumeBuilderValues> {
  readonly actions: ToolActions
  readonly #uploads: UploadOnce<string, AiDocument>
  #file: File | undefined
  /** The import that was read from the user's free text. */
  #importOfText = ''

  constructor(container: Container, tool: AiToolDefinition) {
    super(container, tool, {
      config: CareerToolConfig.fromTool(tool),
      freeText: '',
      importId: '',
      isReviewShown: false,
    })
    this.keepForm(({ freeText, importId, isReviewShown, ticked }) => ({ freeText, importId, isReviewShown, ticked }))
    this.actions = new ToolActions(container, tool.slug, { ending: (run, action) => this.#take(run, action) })
    this.#uploads = new UploadOnce(container, (_, signal) =>
      uploadReadyDocument(container, this.#file!, { ...this.#fileLimits, tool: this.tool.slug, signal }),
    )
  }

  protected override onOpen() {
    this.track('tool_viewed', { screen: 'resume_builder' })
    void this.actions.resumeLast({})
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: CareerToolConfig.fromTool(tool) })
  }

  startNewResume() {
    return startNewResume(this, this.state.config)
  }

  async importResumeDocument() {
    const [file] = await pickToolFiles(this.actions, this.#fileLimits, { isMultiple: false })
    if (!file) return
    this.#file = file
    await this.#parseImportedResume('file', async ({ signal, onStage }) => {
      onStage(copyText('در حال بارگذاری فایل…'))
      // Chosen once more after a lost answer it is the same request, which nobody pays twice.
      const { id } = await this.#uploads.upload([file.name, file.size, file.lastModified].join('/'), signal)
      onStage()
      return { document_id: id }
    })
  }

  async writeFreeText() {
    const isDone = await showUserSheet<boolean>(this.container, {
      title: copyText('نوشتن آزاد'),
      build: (close) => (
        <FreeTextSheet
          config={this.state.config}
          draft={this.state.freeText}
          onChange={(freeText) => this.update({ freeText })}
          onDone={() => close(true)}
        />
      ),
    })
    if (isDone && this.isOpen)
      await this.#parseImportedResume('text', async () => ({ text: this.state.freeText.trim() }))
  }

  /** Once the user sees this page: a sheet would else open over whatever they have gone to meanwhile. */
  async reviewImport() {
    const { importId, config } = this.state
    if (!importId || this.actions.state.action !== undefined) return
    this.update({ isReviewShown: true })
    const repository = this.container.read(careerImportsRepositoryProvider(config.paths.imports))
    // It is paid for, so a bad network only delays it.
    const read = async ({ signal }: ToolWork) => {
      const options = { isActive: () => false, wait: (reads: number) => (reads === 0 ? 0 : rereadAfter), signal }
      for await (const found of followRecord(() => repository.fetchCareerImport(importId), options)) return found
      return undefined
    }
    const found = await this.actions.perform('review', read, { busyLabel: copyText('در حال خواندن اطلاعات…') })
    if (!this.isOpen) return
    if (found?.isReview) {
      await showImportReview(this, {
        found,
        config,
        ticked: this.state.ticked,
        onTicked: (ticked) => this.update({ ticked }),
        onDecided: (isMerged) => this.#endReview(isMerged),
      })
    } else if (found || this.#isGone) {
      this.update({ importId: '' })
      if (found) this.#tellNothingFound()
    }
  }

  /** What a guest can't find may be in the account whose session has ended. */
  get #isGone(): boolean {
    return this.actions.state.error?.code === 'NOT_FOUND' && toolAccess(this.container, this.tool) === 'customer'
  }

  #parseImportedResume(source: 'text' | 'file', input: (work: ToolWork) => Promise<object>) {
    const withAction = async (work: ToolWork) => ({ action: 'parse', ...(await input(work)) })
    return this.actions.run(`parse-${source}`, withAction, copyText('در حال خواندن اطلاعات…'))
  }

  #take(run: AiToolRun | undefined, action: string) {
    const { error } = this.actions.state
    if (error && !error.isLost) this.#uploads.forget()
    if (!run || error) return
    const { importId, outputText } = ResumeRunResult.fromRun(run)
    this.update({ run: importId ? run : undefined, importId: importId ?? '', isReviewShown: false, ticked: undefined })
    this.#importOfText = action === 'parse-text' ? (importId ?? '') : ''
    if (!importId) this.#tellNothingFound(outputText)
  }

  /** What was thrown away may be written better: its text stays for another try. */
  #endReview(isMerged: boolean) {
    const { importId } = this.state
    this.update({
      importId: '',
      ticked: undefined,
      ...(isMerged && importId === this.#importOfText && { freeText: '' }),
    })
  }

  #tellNothingFound(reason = '') {
    this.actions.refuse(reason.trim() || copyText('اطلاعاتی برای افزودن پیدا نشد.'), 'empty')
  }

  get #fileLimits() {
    const { importTypes, limits } = this.state.config
    return {
      types: importTypes.length > 0 ? importTypes : ['pdf', 'docx'],
      maxMb: limits.get('max_import_file_mb'),
    }
  }
}
