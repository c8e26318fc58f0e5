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
import { hashOf } from '#features/ai/hub/runs/run-fingerprint.ts'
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

interface WaitingImport {
  /** What was read from a text or a file, and waits for the user to say what is right. */
  readonly importId: string
  /** The action that has read it, by which one can tell a text from another. */
  readonly readBy: string
  /** What they have ticked of it so far. */
  readonly ticked?: Ticked
}

interface ResumeBuilderValues extends WaitingImport {
  readonly config: CareerToolConfig
  /** What the user has written about their work, until it is in the profile. */
  readonly freeText: string
  /** They have been shown it. Closed undecided it stays, for it is paid for. */
  readonly isReviewShown: boolean
  /** Those before it wait longer. */
  readonly earlier: readonly WaitingImport[]
  /** The last run that has brought something. */
  readonly run?: AiToolRun
}

const rereadAfter = 3000

/** A text is told from what was typed since, also where its run is found again after a restart. */
const readingOf = (text: string) => `parse-text:${hashOf(text.trim())}`

/** The career studio's first page: it reads working lives from texts and files, and makes resumes. */
export class ResumeBuilderState extends ToolState<ResumeBuilderValues> {
  readonly actions: ToolActions
  readonly #uploads: UploadOnce<string, AiDocument>
  #file: File | undefined

  constructor(container: Container, tool: AiToolDefinition) {
    super(container, tool, {
      config: CareerToolConfig.fromTool(tool),
      freeText: '',
      importId: '',
      readBy: '',
      isReviewShown: false,
      earlier: [],
    })
    this.keepForm(({ freeText, importId, readBy, isReviewShown, ticked, earlier }) => ({
      freeText,
      importId,
      readBy,
      isReviewShown,
      ticked,
      earlier,
    }))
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
    await this.#parseImportedResume('parse-file', async ({ signal, onStage }) => {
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
    if (!isDone || !this.isOpen) return
    const text = this.state.freeText.trim()
    await this.#parseImportedResume(readingOf(text), async () => ({ text }))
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
      this.#goToEarlier()
      if (found) this.#tellNothingFound()
    }
  }

  /** What a guest can't find may be in the account whose session has ended. */
  get #isGone(): boolean {
    return this.actions.state.error?.code === 'NOT_FOUND' && toolAccess(this.container, this.tool) === 'customer'
  }

  #parseImportedResume(name: string, input: (work: ToolWork) => Promise<object>) {
    const withAction = async (work: ToolWork) => ({ action: 'parse', ...(await input(work)) })
    return this.actions.run(name, withAction, copyText('در حال خواندن اطلاعات…'))
  }

  #take(run: AiToolRun | undefined, action: string) {
    const { error } = this.actions.state
    if (error && !error.isLost) this.#uploads.forget()
    if (!run || error) return
    const { importId, outputText } = ResumeRunResult.fromRun(run)
    this.update({ run: importId ? run : undefined })
    if (!importId) return this.#tellNothingFound(outputText)
    const { importId: before, readBy, ticked, earlier } = this.state
    const isAnother = before !== '' && before !== importId
    this.update({
      importId,
      readBy: action,
      isReviewShown: false,
      ticked: undefined,
      ...(isAnother && { earlier: [...earlier, { importId: before, readBy, ticked }] }),
    })
  }

  /** What was thrown away may be written better: its text stays for another try, and so does what was typed since. */
  #endReview(isMerged: boolean) {
    const { freeText, readBy } = this.state
    const isInProfile = isMerged && readBy === readingOf(freeText)
    if (isInProfile) this.update({ freeText: '' })
    this.#goToEarlier()
  }

  #goToEarlier() {
    const { earlier } = this.state
    const { importId, readBy, ticked } = earlier.at(-1) ?? { importId: '', readBy: '' }
    this.update({ importId, readBy, ticked, earlier: earlier.slice(0, -1) })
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
