import { readMapOrNull } from '#core/api/json.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { DocumentInput } from '#features/ai/hub/actions/document-input.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { isShortOfCredits } from '#features/ai/hub/credits/credit-watch.ts'
import { type AiToolRun, aiRunFailureText, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { fileLimitsOf } from '#features/ai/hub/runs/file-limits.ts'
import { leaveOutline, takeLeftOutline } from '#features/ai/hub/texts/left-outline.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { type EditedOutline, editableOutline, noOutline, outlineFromRows } from './outline/edited-outline.ts'
import {
  hasOutline,
  hasSlides,
  isPresentationInProgress,
  Presentation,
  PresentationOutline,
} from './records/presentation.ts'
import {
  offeredSettings,
  PresentationConfig,
  type PresentationSettings,
  settingsJson,
  usualSettings,
} from './records/presentation-config.ts'
import { presentationRepositoryProvider } from './records/presentation-repository.ts'
import { findSelected, firstSlide, type SelectedSlide } from './slides/selected-slide.ts'
import { problemOfStart, type StartForm, sourceInput, startForm } from './start/start-form.ts'

/** What the maker is opened with. */
export interface PresentationStart {
  readonly presentationId?: string
  readonly runId?: string
  /** The run whose result is carried over. */
  readonly from?: string
  readonly prefill?: string
}

type BuilderStep = 'start' | 'outline' | 'slides'

interface PresentationBuilderValues {
  readonly config: PresentationConfig
  readonly step: BuilderStep
  readonly form: StartForm
  readonly settings: PresentationSettings
  /** The result that the user has come with, until they begin something new. */
  readonly sourceId?: string
  readonly outline: EditedOutline
  readonly selected: SelectedSlide
  /** The last run that has brought something. */
  readonly run?: AiToolRun
}

/** What the parts of the screen share. */
export interface BuilderViewProps {
  readonly tool: AiToolDefinition
  readonly config: PresentationConfig
  readonly state: PresentationBuilderState
}

/** From a text, a topic or a file over an outline to slides. */
export class PresentationBuilderState extends ToolState<PresentationBuilderValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<Presentation>
  readonly file: DocumentInput

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: PresentationStart,
  ) {
    const config = PresentationConfig.fromTool(tool)
    const { from: sourceId, prefill } = start
    super(container, tool, {
      config,
      step: 'start',
      form: startForm(tool, { prefill, sourceId }),
      settings: usualSettings(config),
      sourceId,
      outline: noOutline,
      selected: firstSlide,
    })
    this.keepForm(
      ({ form, settings, outline }) => ({ form, settings, ...(outline.isChanged && { outline, step: 'outline' }) }),
      prefill || sourceId,
    )
    this.actions = new ToolActions(container, tool.slug, {
      failureText: presentationFailureText,
      ending: (run, action) => this.#showOutcome(run, action),
      openText: (id) => this.openPresentation(id),
      keepsResult: isGuestRun,
    })
    this.document = new VersionedDocument<Presentation>(this.actions, {
      read: (id) => container.read(presentationRepositoryProvider).fetchPresentation(id),
      patch: (open, op, fields) => container.read(presentationRepositoryProvider).patchPresentation(open, op, fields),
      idField: 'presentation_id',
      isWhole: (item) => hasSlides(item) || hasOutline(item),
      isUnfinished: isPresentationInProgress,
      onGone: () => this.startNew(),
      onShow: (next, before) => this.#onShow(next, before),
      conflictText: 'این ارائه جای دیگری تغییر کرده بود؛ آخرین نسخه بارگذاری شد. دوباره ویرایش کنید.',
    })
    this.file = new DocumentInput(container, this.actions, {
      limits: () => fileLimitsOf(this.tool),
      tool: tool.slug,
      onChoose: (sourceFile) => this.fill({ sourceFile }),
    })
  }

  protected override onOpen() {
    this.track('tool_viewed', { screen: 'presentation', source: this.start.from && 'handoff' })
    this.#openWanted()
  }

  override onToolChanged(tool: AiToolDefinition) {
    const wasGuest = this.#isGuest
    super.onToolChanged(tool)
    this.update({ config: PresentationConfig.fromTool(tool) })
    // It may have taken a sign-in to see it.
    if (!this.document.state && this.state.step === 'start') this.#openWanted()
    if (!wasGuest || this.#isGuest) return
    this.#letGoOfPlan()
  }

  get config(): PresentationConfig {
    return this.state.config
  }

  /** Something runs, or the server still makes what is open: whatever costs or changes it has to wait. */
  get isBusy(): boolean {
    const open = this.document.state
    return this.actions.state.action !== undefined || (open !== undefined && isPresentationInProgress(open))
  }

  get hasPrefill(): boolean {
    return Boolean(this.start.prefill)
  }

  /** A text, a topic or a file. */
  chooseInput(inputType: string) {
    this.actions.clearError()
    this.fill({ inputType })
  }

  fill(change: Partial<StartForm>) {
    this.update({ form: { ...this.state.form, ...change } })
  }

  set(change: Partial<PresentationSettings>) {
    this.update({ settings: { ...this.state.settings, ...change } })
  }

  changeOutline(change: Partial<Pick<EditedOutline, 'title' | 'subtitle' | 'rows'>>) {
    this.update({ outline: { ...this.state.outline, ...change, isChanged: true } })
  }

  goTo(step: BuilderStep) {
    this.update({ step })
  }

  select(index: number) {
    this.update({ selected: findSelected(this.document.state?.slides ?? [], { index }) })
  }

  /** Back to the form, which keeps what was said in it. */
  startNew() {
    this.actions.letGo()
    this.closePresentation()
  }

  /** A run may still be making another one. */
  closePresentation() {
    this.document.show(undefined)
    this.#replaceOutline(noOutline)
    this.update({ step: 'start', selected: firstSlide, run: undefined, sourceId: undefined })
  }

  async openPresentation(id: string) {
    const open = await this.document.load(id)
    if (!open) return
    this.update({ run: undefined })
    this.#goToContent(open)
  }

  /** An outline to be put right, or the slides at once. */
  async startFromSource(action: 'outline' | 'quick') {
    if (this.isBusy) return
    const { form, settings, sourceId } = this.state
    const problem = problemOfStart(this.tool, form, { sourceId })
    if (problem) return this.actions.refuse(problem, 'validation')
    const label = action === 'outline' ? copyText('در حال ساخت ساختار ارائه…') : this.#busyLabel
    const input = {
      action,
      ...sourceInput(form, sourceId),
      ...settingsJson(offeredSettings(this.config, settings)),
    }
    await this.file.run(form.inputType === 'file' ? form.sourceFile : null, action, input, label)
  }

  async generateFromOutline() {
    if (this.isBusy) return
    const outline = outlineFromRows(this.state.outline)
    if (outline.slides.length === 0) {
      return this.actions.refuse(copyText('دست‌کم یک اسلاید با عنوان لازم است.'), 'validation')
    }
    const presentationId = this.document.state?.id ?? this.state.outline.presentationId
    const input = {
      action: 'generate',
      ...(presentationId && { presentation_id: presentationId }),
      outline: PresentationOutline.toJson(outline),
      ...settingsJson(offeredSettings(this.config, this.state.settings)),
    }
    this.holdDraft()
    await this.actions.run('generate', input, this.#busyLabel, { textId: presentationId })
  }

  async rebuildSlide(slideId: string, instruction: string): Promise<AiToolRun | undefined> {
    if (this.isBusy) return undefined
    const input = { action: 'slide', slide_id: slideId, ...(instruction && { instruction }) }
    return this.document.rework('slide', input, copyText('در حال ساخت دوبارهٔ اسلاید…'))
  }

  /** What the page's location names. */
  #openWanted() {
    const { presentationId, runId } = this.start
    if (presentationId) void this.openPresentation(presentationId)
    else if (runId) void this.actions.resume('open', runId, copyText('در حال باز کردن ارائه…'))
    else void this.actions.resumeLast(this.start)
  }

  get #busyLabel(): string {
    return this.tool.busyLabel ?? copyText('در حال ساخت ارائه…')
  }

  get #isGuest(): boolean {
    return this.tool.guestDailyLimit !== null
  }

  /** What a guest has planned is made from what stands here, not from a presentation that was the guest's. */
  #letGoOfPlan() {
    const open = this.document.state
    if (!open || hasSlides(open) || isPresentationInProgress(open)) return
    this.document.show(undefined)
    this.update({ run: undefined })
  }

  async #showOutcome(run: AiToolRun | undefined, action: string) {
    if (!run) return this.#learnFromFailure(action)
    const brought = readMapOrNull(run.result, 'presentation')
    if (await this.document.take(run, brought && Presentation.fromJson(brought))) {
      this.update({ run })
      const open = this.document.state
      if (open && action !== 'slide') this.#showMade(open, action)
    }
    if (action === 'quick' || action === 'generate') this.endForm()
    // A guest has started it and signed in since.
    if (run.guestRemaining !== null && !this.#isGuest) this.#letGoOfPlan()
  }

  #showMade(open: Presentation, action: string) {
    if (action === 'outline') this.#loadOutline(open)
    this.select(0)
    this.#goToContent(open)
  }

  /** The form and the outline stay as they are, for another try. */
  async #learnFromFailure(action: string) {
    if (this.actions.state.error?.isLost) return
    await this.document.reload().catch((failure) => {
      unlessRefused(failure)
      if (action === 'generate' && failure.kind === 'NOT_FOUND') this.#letGoOfDeleted()
    })
  }

  /** Deleted on another device: the next try makes a new one of what was planned here. */
  #letGoOfDeleted() {
    const { outline } = this.state
    this.document.show(undefined)
    this.update({ run: undefined, outline: { ...outline, presentationId: undefined, isChanged: true } })
  }

  /** After the user has asked for it. */
  #goToContent(open: Presentation) {
    if (hasSlides(open)) return this.goTo('slides')
    if (hasOutline(open)) return this.goTo('outline')
    this.goTo('start')
    if (isPresentationInProgress(open) || this.actions.state.error) return
    if (open.status === 'failed') {
      const text = 'ساخت این ارائه ناموفق بود و اسلایدی از آن نمانده است. می‌توانید همین‌جا دوباره بسازید.'
      this.actions.refuse(copyText(text), 'validation')
    } else {
      this.actions.refuse(copyText('این ارائه هنوز ساختار و اسلایدی ندارد. می‌توانید همین‌جا آن را بسازید.'), notBegun)
    }
  }

  /** Also after each new reading, which moves the page only when the first slides have come. */
  #onShow(next: Presentation, before: Presentation | undefined) {
    const { selected, settings, outline } = this.state
    this.update({
      selected: findSelected(next.slides, before ? selected : firstSlide),
      settings: settingsLike(next, settings, this.config),
    })
    const isOwnDraft = outline.isChanged && (before !== undefined || outline.presentationId === next.id)
    if (hasOutline(next)) {
      if (!isOwnDraft && !(before && hasSlides(next))) this.#loadOutline(next, { isOpened: !before })
    } else if (!before && this.actions.state.action !== 'generate') {
      // Another presentation's outline would be written over this one.
      this.#replaceOutline(noOutline)
    }
    if (before && hasSlides(next) && !hasSlides(before)) this.goTo('slides')
    else if (this.state.step === 'slides' && !hasSlides(next)) this.goTo(hasOutline(next) ? 'outline' : 'start')
  }

  #loadOutline(open: Presentation, { isOpened = false } = {}) {
    if (!open.outline) return
    const isGuest = this.#isGuest
    const place = { presentationId: isGuest ? undefined : open.id, isChanged: isGuest && !hasSlides(open) }
    const outline = { ...editableOutline(open.outline), ...place }
    this.#replaceOutline(isOpened ? takeLeftOutline(this.container, open.id, outline) : outline)
  }

  /** What the user has changed and not used yet can be had again. */
  #replaceOutline(next: EditedOutline) {
    const { outline: left } = this.state
    const bringBack = () => {
      this.document.show(undefined)
      this.#replaceOutline(left)
      this.goTo('outline')
    }
    if (this.hasDraft) leaveOutline(this.container, left, { id: left.presentationId, next, bringBack })
    this.update({ outline: next })
  }
}

/** Made anew, a presentation looks and speaks as it did, as far as that is offered. */
function settingsLike(open: Presentation, settings: PresentationSettings, { languages }: PresentationConfig) {
  const { theme, font, aspectRatio, language } = open
  return {
    ...settings,
    theme: theme || settings.theme,
    font: font || settings.font,
    aspectRatio,
    language: languages.some(({ key }) => key === language) ? language : settings.language,
  }
}

/** The code of what is no failure: a presentation of which there is nothing yet. */
export const notBegun = 'not_begun'

/** Why nothing was made; for `copyText`. */
const presentationFailureText = (code?: string | null): string =>
  isShortOfCredits(code)
    ? aiRunFailureText('insufficient_credits')
    : 'انجام نشد. دوباره تلاش کنید؛ بخش‌های انجام‌شده دوباره هزینه ندارند.'
