import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { AiRunFollower } from '#features/ai/hub/runs/ai-run-follower.ts'
import { type AiToolRun, isFailedResult } from '#features/ai/hub/runs/ai-tool-run.ts'
import { Autosave } from '#features/ai/hub/texts/autosave.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { isBeingMade } from '#features/ai/hub/texts/server-export.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { careerProfileProvider } from '../career-profile-repository.ts'
import { CareerToolConfig } from '../career-tool-config.ts'
import { type GuardNote, type Resume, ResumeRunResult } from '../resume.ts'
import type { ResumeQuality } from '../resume-quality.ts'
import { resumesProvider, resumesRepositoryProvider } from '../resumes-repository.ts'
import {
  changedFields,
  fieldsAfter,
  fieldsBeside,
  fieldsOf,
  type ResumeFields,
  type ResumeSection,
  sectionOf,
  sectionValue,
} from './resume-fields.ts'
import { ResumePreview } from './resume-preview.ts'

interface ResumeEditorValues {
  readonly config: CareerToolConfig
  /** The fields as they stand, and as the server last had them. */
  readonly typed: ResumeFields
  readonly stored: ResumeFields
  /** Sent since the last answer: one of them may have been stored, though no answer came. */
  readonly unanswered: readonly ResumeFields[]
  /** The resume could not be loaded. */
  readonly loadError?: ApiException
  /** What the writer has left out, until the user has read it. */
  readonly removedClaims: readonly GuardNote[]
  /** The last run that has brought something. */
  readonly run?: AiToolRun
  readonly review?: ResumeQuality
  readonly ats?: ResumeQuality
  /** To think about for one of the jobs. */
  readonly questions?: { readonly ref: string; readonly texts: readonly string[] }
  /** A run has made another resume, which is to be opened. */
  readonly madeId?: string
}

/** A section of a resume, or one entry in it. */
export interface ResumePart {
  readonly section: ResumeSection
  readonly ref?: string
}

interface EditOptions {
  /** Whether a resume has the change already. */
  readonly isStored: (latest: Resume) => boolean
  readonly doneText?: string
  /** What the AI does meanwhile, for a change that it makes. */
  readonly thinkingLabel?: string
}

/** One resume, which saves itself while its user types and which the AI can work on. */
export class ResumeEditorState extends ToolState<ResumeEditorValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<Resume>
  readonly autosave: Autosave<ResumeSection | 'claims'>
  readonly preview: ResumePreview
  #stopWatching = () => {}

  constructor(
    container: Container,
    tool: AiToolDefinition,
    readonly resumeId: string,
  ) {
    const config = CareerToolConfig.fromTool(tool)
    super(container, tool, { config, typed: {}, stored: {}, unanswered: [], removedClaims: [] })
    const place = `${tool.slug}/resume/${resumeId}`
    // Only what the server doesn't have yet, such as after days without a connection.
    this.keepForm(
      ({ typed, stored, unanswered }) => (changedFields(typed, stored).length > 0 ? { typed, stored, unanswered } : {}),
      undefined,
      place,
    )
    this.actions = new ToolActions(container, tool.slug, {
      place,
      ending: (run, action) => this.#takeResult(run, action),
    })
    this.document = new VersionedDocument<Resume>(this.actions, {
      read: (id) => this.repository.fetchResume(id),
      patch: (open, op, fields, signal) => this.repository.patchResume(open, op, fields, signal),
      isWhole: ({ hasContent }) => hasContent,
      isUnfinished: ({ status, exports }) => status === 'generating' || exports.some(isBeingMade),
      onShow: (resume, before) => this.#show(resume, before),
      onGone: () => void this.load(),
    })
    this.autosave = new Autosave(container, { save: (part) => this.#save(part) })
    this.preview = new ResumePreview(() => this.repository.fetchResumePreview(resumeId))
  }

  get repository() {
    return this.container.read(resumesRepositoryProvider(this.state.config.paths.resumes))
  }

  protected override onOpen() {
    this.autosave.open()
    this.preview.open()
    this.#stopWatching = this.document.subscribe(() => this.preview.follow(this.document.state))
    void this.load()
  }

  protected override onClose() {
    this.#stopWatching()
    this.preview.close()
    this.autosave.close()
    void this.autosave.flush().finally(() => this.#tellOtherPages())
    void this.#tellOnceMade()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: CareerToolConfig.fromTool(tool) })
    // It may have taken a sign-in to see it.
    if (!this.document.state) void this.load()
  }

  async load() {
    this.update({ loadError: undefined })
    const onRefused = (loadError: ApiException) => this.update({ loadError })
    const resume = await this.actions.perform('open', () => this.repository.fetchResume(this.resumeId), { onRefused })
    if (!resume) return
    this.document.show(resume)
    await this.actions.resumeLast({})
  }

  type(field: string, text: string) {
    this.update({ typed: { ...this.state.typed, [field]: text } })
    this.autosave.change(sectionOf(field))
  }

  dismissClaims() {
    this.update({ removedClaims: [] })
    this.autosave.change('claims')
  }

  /** Has the AI work on the resume or on a part of it, with all that was typed. */
  async runResumeAction(action: string, part?: ResumePart, more: JsonMap = {}): Promise<AiToolRun | undefined> {
    let asked = 0
    const input = async () => {
      await this.storeTyped()
      asked = this.document.state?.version ?? 0
      return { action, resume_id: this.resumeId, ...part, ...more }
    }
    const name = part?.ref ? `${action}:${part.ref}` : action
    const label = optionLabel(this.state.config.actions, action)
    const work = () => this.actions.run(name, input, label, { textId: this.resumeId })
    const isAskedAgain = this.actions.isRunUnseen
    const run = await work()
    // The first answer got lost, and the text has changed since that was done.
    return isAskedAgain && run && this.#isOlder(run, asked) ? work() : run
  }

  /** For what works on the text as the server has it: fails while that lacks something. */
  async storeTyped() {
    if (await this.autosave.flush()) return
    throw new ApiException('UNKNOWN', 'تغییرهای شما هنوز ذخیره نشده است؛ دوباره تلاش کنید.', { isNamed: true })
  }

  /** The same, as a step of its own before an edit. */
  async isAllStored(): Promise<boolean> {
    const store = async () => {
      await this.storeTyped()
      return true
    }
    return (await this.actions.perform('store', store, { busyLabel: copyText('در حال ذخیره…') })) ?? false
  }

  /** True once it is done. None of these depends on what stood there: after somebody else's change it is sent once more. */
  async edit(op: string, fields: JsonMap, { doneText, ...options }: EditOptions): Promise<boolean> {
    let refusal: ApiException | undefined
    const onRefused = (error: ApiException) => {
      refusal = error
    }
    const send = () => this.document.edit(op, fields, { ...options, onRefused })
    const isDone = (await send()) || (refusal?.outcomeCode === 'conflict' && (await send()))
    if (isDone && doneText) showToast(doneText, 'success')
    if (!isDone && refusal) tellRefusal(refusal)
    return isDone
  }

  async checkResumeAts() {
    const check = async () => {
      await this.storeTyped()
      return this.repository.checkResumeAts(this.resumeId)
    }
    const ats = await this.actions.perform('ats', check, { onRefused: tellRefusal })
    if (ats) this.update({ ats })
  }

  /** True once it is gone. */
  async deleteResume(): Promise<boolean> {
    const isDeleted = await deleteKept(this.actions, {
      question: {
        title: copyText('حذف رزومه'),
        message: copyText('این رزومه با نسخه‌ها و فایل‌هایش حذف شود؟'),
      },
      call: async () => {
        await this.autosave.flush()
        await this.repository.deleteResume(this.resumeId)
      },
      id: this.resumeId,
    })
    if (isDeleted) {
      this.autosave.forget()
      this.endDraft()
    }
    return isDeleted
  }

  forgetMade() {
    this.update({ madeId: undefined })
  }

  async #save(part: ResumeSection | 'claims') {
    if (part === 'claims') {
      await this.document.save('dismiss_guard', {})
      return
    }
    const saved = await this.document.save('update_section', (open) => {
      const value = sectionValue(part, open, this.state.typed)
      this.update({ unanswered: [...this.state.unanswered, fieldsAfter(open, part, value)] })
      return { section: part, value }
    })
    this.update({ stored: fieldsOf(saved), unanswered: [] })
    if (!this.isOpen) this.#tellOtherPages()
  }

  /** What is typed stays, unless somebody else has changed that very field. */
  #show(resume: Resume, before: Resume | undefined) {
    const now = fieldsOf(resume)
    const { typed, stored, unanswered: sent } = this.state
    // What the AI has done there, though its answer got lost, is nobody else's change.
    const own = this.actions.isRunUnseen ? [...sent, now] : sent
    const { fields, isOverwritten } = fieldsBeside(now, { typed, stored, unanswered: own })
    const removedClaims = this.autosave.isUnsaved('claims') ? [] : resume.removedClaims
    // What was sent for an older version can't be stored any more.
    const unanswered = before && before.version !== resume.version ? [] : sent
    this.update({ typed: fields, stored: now, unanswered, removedClaims })
    if (isOverwritten && this.isOpen) {
      showToast(copyText('این بخش جای دیگری تغییر کرده بود؛ آخرین نسخه آورده شد.'), 'warning')
    }
    for (const section of new Set(changedFields(fields, now).map(sectionOf))) {
      if (!this.autosave.isUnsaved(section)) this.autosave.change(section)
    }
  }

  async #takeResult(run: AiToolRun | undefined, action: string) {
    // It may have changed the resume all the same.
    if (!run || isFailedResult(run.result.action)) return this.document.reload().catch(unlessRefused)
    const { resume, guardNotes, questions, quality, outputText } = ResumeRunResult.fromRun(run)
    const name = action.replace(/:.*/, '')
    const isOther = resume !== null && resume.id !== this.resumeId
    if (name === 'achievement_questions')
      this.update({ questions: { ref: action.slice(name.length + 1), texts: questions } })
    else if (name === 'review') this.update({ review: quality ?? undefined })
    else if (isOther) this.update({ madeId: resume.id })
    else if (!(await this.document.take(run, resume))) return
    // Also of another resume, such as why it was free.
    if (resume && outputText && this.isOpen) showToast(copyText(outputText), 'info')
    this.update({ run, ...(guardNotes.length > 0 && !isOther && { removedClaims: guardNotes }) })
  }

  /** It worked on this resume before it had that version. */
  #isOlder(run: AiToolRun, version: number): boolean {
    const { resume } = ResumeRunResult.fromRun(run)
    if (!resume?.hasContent || resume.id !== this.resumeId) return false
    return resume.version < version
  }

  /** What the AI still makes, such as a translation, is a resume of its own in the other pages. */
  async #tellOnceMade() {
    const { run } = this.actions.state
    if (!run) return
    const stop = new AbortController()
    const stopListening = onSignOut(this.container, () => stop.abort())
    await AiRunFollower.resume(this.container, run.runId, { signal: stop.signal }).catch(unlessRefused)
    stopListening()
    this.#tellOtherPages()
  }

  /** They would show the name of before. */
  #tellOtherPages() {
    const { paths } = this.state.config
    this.container.invalidate(resumesProvider(paths.resumes))
    this.container.invalidate(careerProfileProvider(paths.profile))
  }
}
