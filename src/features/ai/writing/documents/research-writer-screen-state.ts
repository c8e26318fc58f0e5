import type { JsonMap } from '#core/api/json.ts'
import { readMapOrNull } from '#core/api/json.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ToolActions, type ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { leaveOutline, takeLeftOutline } from '#features/ai/hub/texts/left-outline.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import { type AiToolDefinition, findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { type EditedOutline, editableOutline, noOutline, outlineFromEditor } from './outline/edited-outline.ts'
import { ResearchWriterConfig } from './records/research-writer-config.ts'
import { writingRepositoryProvider } from './records/writing-repository.ts'
import { hasOutline, isBeingWritten, isReady, WritingOutline, WrittenDocument } from './records/written-document.ts'
import { researchWriterRoutePath, writingRunFailureText } from './research-tool.ts'
import { SourceFiles } from './start/source-files.ts'
import { maxLinksOf, type StartForm, settingsInput, sourceLinks, startForm } from './start/start-form.ts'

/** What the writer is opened with. */
export interface WriterStart {
  readonly documentId?: string
  readonly runId?: string
  /** The run whose result is carried over. */
  readonly sourceId?: string
  readonly prefill?: string
}

type ResearchWriterStep = 'start' | 'outline' | 'document'

interface ResearchWriterValues {
  readonly config: ResearchWriterConfig
  readonly step: ResearchWriterStep
  readonly form: StartForm
  readonly outline: EditedOutline
  /** The last run that has brought something. */
  readonly run?: AiToolRun
  /** Where a document shows that belongs to the other writer. */
  readonly elsewhere?: string
}

/** What the parts of the screen share. */
export interface WriterViewProps {
  readonly tool: AiToolDefinition
  readonly config: ResearchWriterConfig
  readonly state: ResearchWriterScreenState
}

/** From a topic over its outline to a text with sources: the screen of the research and of the article writer. */
export class ResearchWriterScreenState extends ToolState<ResearchWriterValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<WrittenDocument>
  readonly files: SourceFiles

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: WriterStart,
  ) {
    const config = ResearchWriterConfig.fromTool(tool)
    super(container, tool, { config, step: 'start', form: startForm(config, start.prefill), outline: noOutline })
    this.keepForm(
      ({ form, outline }) => ({ form, ...(outline.isChanged && { outline, step: 'outline' }) }),
      start.prefill || start.sourceId,
    )
    this.actions = new ToolActions(container, tool.slug, {
      failureText: (code) => writingRunFailureText(code, config.isResearch),
      ending: (run, action) => this.#showOutcome(run, action),
      openText: (id) => this.openDocument(id),
      keepsResult: isGuestRun,
    })
    this.document = new VersionedDocument<WrittenDocument>(this.actions, {
      read: (id) => container.read(writingRepositoryProvider).fetchDocument(id),
      patch: (open, op, fields) => container.read(writingRepositoryProvider).patchDocument(open, op, fields),
      idField: 'written_document_id',
      isWhole: (item, before) => isReady(item) || (hasOutline(item) && !(before && isReady(before))),
      isUnfinished: isBeingWritten,
      showsElsewhere: (item) => this.#showElsewhere(item),
      onGone: () => this.startNew(),
      onShow: (next, before) => this.#onShow(next, before),
      conflictText: 'این نوشته جای دیگری تغییر کرده بود؛ آخرین نسخه بارگذاری شد. دوباره ویرایش کنید.',
    })
    this.files = new SourceFiles(container, this.actions, {
      limits: () => ({ types: this.tool.fileTypes, maxMb: this.tool.fileMaxMb, maxFiles: this.config.maxFiles }),
      tool: tool.slug,
      change: (edit) => this.fill({ files: edit(this.state.form.files) }),
    })
  }

  protected override onOpen() {
    this.track('tool_viewed', { screen: 'writing', source: this.start.sourceId && 'handoff' })
    this.#openWanted()
  }

  override onToolChanged(tool: AiToolDefinition) {
    const wasGuest = this.#isGuest
    super.onToolChanged(tool)
    this.update({ config: ResearchWriterConfig.fromTool(tool) })
    // It may have taken a sign-in to see it.
    if (!this.document.state && this.state.step === 'start') this.#openWanted()
    if (!wasGuest || this.#isGuest) return
    this.#letGoOfPlan()
    // What a guest could only read has versions and files now.
    void this.document.reload().catch(unlessRefused)
  }

  get config(): ResearchWriterConfig {
    return this.state.config
  }

  /** Something was carried over from elsewhere. */
  get hasHandOff(): boolean {
    return Boolean(this.start.prefill || this.start.sourceId)
  }

  /** The server itself takes over the result that the user comes from. */
  get continuesResult(): boolean {
    return this.start.sourceId !== undefined && !this.start.prefill
  }

  fill(change: Partial<StartForm>) {
    this.update({ form: { ...this.state.form, ...change } })
  }

  changeOutline(change: Partial<Pick<EditedOutline, 'title' | 'rows'>>) {
    this.update({ outline: { ...this.state.outline, ...change, isChanged: true } })
  }

  goTo(step: ResearchWriterStep) {
    this.update({ step })
  }

  /** Back to the form, which keeps what was said in it. */
  startNew() {
    this.actions.letGo()
    this.closeDocument()
  }

  /** A run may still be writing another one. */
  closeDocument() {
    this.document.show(undefined)
    this.#replaceOutline(noOutline)
    this.update({ step: 'start', run: undefined })
  }

  async openDocument(id: string) {
    const open = await this.document.load(id)
    if (!open) return
    this.update({ run: undefined })
    this.#goToText(open)
    const { step, form } = this.state
    // What came to nothing can be asked for anew.
    if (step === 'start' && !isBeingWritten(open) && !form.topic && !form.sourceText) this.fill({ topic: open.title })
  }

  /** A research, an article at once, or its outline first. */
  async startFromSources(action: 'research' | 'quick' | 'outline') {
    if (this.actions.state.action !== undefined) return
    const problem = this.#problemOfForm()
    if (problem) return this.actions.refuse(problem, 'validation')
    const { form } = this.state
    const label = action === 'outline' ? copyText('در حال ساخت ساختار مقاله…') : this.#busyLabel
    await this.actions.run(action, (work) => this.#startInput(work, action, form), label)
  }

  async generateFromOutline() {
    if (this.actions.state.action !== undefined) return
    const outline = outlineFromEditor(this.state.outline)
    if (outline.sections.length === 0) {
      return this.actions.refuse(copyText('دست‌کم یک بخش با عنوان لازم است.'), 'validation')
    }
    const documentId = this.document.state?.id ?? this.state.outline.documentId
    const { form } = this.state
    // Planned from a text alone, or from files that are gone since.
    const planned = { ...form, topic: form.topic.trim() || outline.title }
    const input = async (work: ToolWork) => ({
      ...(documentId
        ? { action: 'generate', written_document_id: documentId }
        : await this.#startInput(work, 'generate', planned)),
      outline: WritingOutline.toJson(outline),
    })
    this.holdDraft()
    await this.actions.run('generate', input, this.#busyLabel, { textId: documentId })
  }

  async rewriteSection(sectionId: string, instruction: string): Promise<AiToolRun | undefined> {
    const input = { action: 'section', section_id: sectionId, ...(instruction && { instruction }) }
    const run = await this.document.rework('section', input, copyText('در حال نگارش دوبارهٔ بخش…'))
    if (run) showToast(copyText('بخش دوباره نوشته شد؛ نسخهٔ قبلی در «نسخه‌ها» هست.'))
    return run
  }

  /** What the page's location names. */
  #openWanted() {
    const { documentId, runId } = this.start
    const action = this.config.isResearch ? 'research' : 'generate'
    if (documentId) void this.openDocument(documentId)
    else if (runId) void this.actions.resume(action, runId, this.#busyLabel)
    else void this.actions.resumeLast(this.start)
  }

  get #busyLabel(): string {
    return this.tool.busyLabel ?? copyText(this.config.isResearch ? 'در حال تحقیق…' : 'در حال نگارش مقاله…')
  }

  get #isGuest(): boolean {
    return this.tool.guestDailyLimit !== null
  }

  /** What a guest has planned is written from what stands here, not from a document that was the guest's. */
  #letGoOfPlan() {
    const open = this.document.state
    if (open && !isReady(open) && !isBeingWritten(open)) this.document.show(undefined)
  }

  async #showOutcome(run: AiToolRun | undefined, action: string) {
    if (!run) return this.#learnFromFailure()
    const brought = readMapOrNull(run.result, 'document')
    if (await this.document.take(run, brought && WrittenDocument.fromJson(brought))) {
      this.update({ run })
      const open = this.document.state
      if (open && action !== 'section') this.#goToText(open)
    }
    if (action !== 'outline' && action !== 'section') this.endForm()
    // A guest has started it and signed in since.
    if (run.guestRemaining !== null && !this.#isGuest) this.#letGoOfPlan()
  }

  /** The form and the outline stay as they are, for another try. */
  async #learnFromFailure() {
    if (this.actions.state.error?.isLost) return
    if (this.actions.needsFilesAgain) this.files.forgetUploads(this.state.form.files)
    await this.document.reload().catch(unlessRefused)
  }

  /** Each of the two writers has its own texts. */
  #showElsewhere({ id, tool }: WrittenDocument): boolean {
    const path = researchWriterRoutePath(tool)
    if (!tool || path === researchWriterRoutePath(this.tool.slug)) return false
    this.update({ elsewhere: `${path}?d=${encodeURIComponent(id)}` })
    return true
  }

  /** After the user has asked for it. */
  #goToText(next: WrittenDocument) {
    if (isReady(next)) this.goTo('document')
    else if (!this.config.isResearch && hasOutline(next)) this.goTo('outline')
    // There is nothing to read there yet.
    else if (this.state.step === 'document') this.goTo('start')
  }

  /** Also after each new reading, which moves the page only when the text has just become ready. */
  #onShow(next: WrittenDocument, before: WrittenDocument | undefined) {
    const isNewText = isReady(next) && !(before && isReady(before))
    const { isChanged, documentId } = this.state.outline
    const mayLoad = before ? !isReady(next) && !isChanged : !isChanged || documentId !== next.id
    const { action, error } = this.actions.state
    if (next.outline && hasOutline(next)) {
      if (mayLoad) {
        const isGuest = this.#isGuest
        const place = { documentId: isGuest ? undefined : next.id, isChanged: isGuest && !isReady(next) }
        const outline = { ...editableOutline(next.outline), ...place }
        this.#replaceOutline(before ? outline : takeLeftOutline(this.container, next.id, outline))
      }
    } else if (!before && action !== 'generate') {
      // Another text's outline would be written over this one.
      this.#replaceOutline(noOutline)
    }
    if (before && isNewText) this.goTo('document')
    const hasFailed = next.failureCode !== null && !isBeingWritten(next) && !isReady(next)
    if (hasFailed && action === undefined && !error) {
      const text = writingRunFailureText(next.failureCode, this.config.isResearch)
      this.actions.refuse(copyText(text), next.failureCode!)
    }
  }

  /** What the user has changed and not used yet can be had again. */
  #replaceOutline(next: EditedOutline) {
    const { outline: left } = this.state
    const bringBack = () => {
      this.document.show(undefined)
      this.#replaceOutline(left)
      this.goTo('outline')
    }
    if (this.hasDraft) leaveOutline(this.container, left, { id: left.documentId, next, bringBack })
    this.update({ outline: next })
  }

  #problemOfForm(): string | undefined {
    const { isResearch, maxSourceLength } = this.config
    const { topic, sourceText, links, files } = this.state.form
    const source = sourceText.trim()
    const hasSource = files.length > 0 || sourceLinks(links).length > 0 || source || this.start.sourceId
    if (!hasSource && countCharacters(topic.trim()) < Math.max(findTextInput(this.tool)?.minChars ?? 3, 1)) {
      return copyText(isResearch ? 'پرسش یا موضوع تحقیق را بنویسید.' : 'موضوع مقاله را بنویسید.')
    }
    if (maxSourceLength > 0 && countCharacters(source) > maxSourceLength) {
      return copyText('متن منبع بیشتر از {n} نویسه است.', { n: maxSourceLength })
    }
    return undefined
  }

  async #startInput(work: ToolWork, action: string, form: StartForm): Promise<JsonMap> {
    const documentIds = await this.files.uploadSourceFiles(form.files, work)
    const links = sourceLinks(form.links).slice(0, maxLinksOf(this.config))
    const text = form.sourceText.trim()
    const { sourceId } = this.start
    return {
      action,
      ...settingsInput(this.config, form),
      ...(text && { text }),
      ...(links.length > 0 && { source_urls: links }),
      ...(documentIds.length > 0 && { source_document_ids: documentIds }),
      ...(sourceId && { source_run: sourceId }),
    }
  }
}
