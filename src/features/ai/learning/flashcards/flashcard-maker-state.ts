/*
 * Keeps the form for a new deck, sends it to be made and holds the finished deck until it has been
 * opened. The constructor starts from firstForm, lets keepForm bring back what was typed earlier,
 * then fits the result to the tool's config. User changes go through fill, and generate checks the
 * form before handing it to the document input. A run that ended well comes back through the
 * ending callback into #take, which sets made. A shared file waits in #sharedFile until the config
 * allows uploads, so onOpen and onToolChanged both try to take it.
 */
import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { DocumentInput } from '#features/ai/hub/actions/document-input.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isFailedResult } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { sharedFiles } from '#platform/shared-items.ts'
import { canUploadDocument, FlashcardToolConfig } from '../records/flashcard-config.ts'
import { FlashcardRunResult, flashcardFailureText } from '../records/flashcard-deck.ts'
import { decksProvider, type MadeDeck } from './decks.ts'
import {
  bilingualForm,
  firstForm,
  fittedForm,
  formProblem,
  linkedSource,
  type MakerForm,
  type MakerStart,
  toMakerRequest,
} from './maker/maker-form.ts'

interface FlashcardMakerValues {
  readonly config: FlashcardToolConfig
  readonly form: MakerForm
  /** The form shows though there are decks. */
  readonly isComposing: boolean
  /** A new deck that waits to be opened. */
  readonly made?: MadeDeck
}

export const guestInvitation =
  'با ورود به حساب، از PDF و جزوه فلش‌کارت بسازید، کارت‌هایتان نگه داشته می‌شوند و مرور روزانه دارید.'

/** Makes decks with the user. */
export class FlashcardMakerState extends ToolState<FlashcardMakerValues> {
  readonly actions: ToolActions
  readonly file: DocumentInput
  /** Guests have no files: theirs waits for them to sign in. */
  #sharedFile: SharedFile | undefined

  constructor(
    container: Container,
    tool: AiToolDefinition,
    readonly start: MakerStart,
  ) {
    const { prefill, sharedFile } = start
    const config = FlashcardToolConfig.fromTool(tool)
    // Worked out before super because this can't be used until super has returned. The value goes
    // into the first state and is used again after the kept form is back.
    const isComposing = linkedSource(start) !== undefined || prefill !== undefined || sharedFile !== undefined
    super(container, tool, { config, form: firstForm(config, start), isComposing })
    // A form without a text of its own must not stand before what was typed in the usual one.
    const place = linkedSource(start) || sharedFile ? `${tool.slug}/linked` : undefined
    // With place left undefined the form is kept in the usual place. A prefill alone doesn't
    // change that, while a linked source or a shared file leads to the slug followed by /linked.
    this.keepForm(({ form }) => ({ form }), this.#startedWith, place)
    // Else an earlier page has taken it.
    if (!this.state.form.sourceFile) this.#sharedFile = sharedFile
    // Reads the form from the state, not from firstForm, since keepForm may have replaced it by
    // one that was made under an earlier config.
    const form = fittedForm(this.state.form, config, start)
    // A form that came back with a text, a topic or a file counts as begun and is shown. A
    // different count or difficulty alone does not bring it up.
    this.update({ form, isComposing: isComposing || Boolean(form.text || form.topic || form.sourceFile) })
    this.actions = new ToolActions(container, tool.slug, {
      failureText: flashcardFailureText,
      // A missing run or a failed result stops here, so made and isComposing stay as they were.
      ending: (run) => run && !isFailedResult(run.result.action) && this.#take(run),
    })
    this.file = new DocumentInput(container, this.actions, {
      // A function, so that the limits are read from the state when they are asked for and follow
      // a config that onToolChanged has replaced.
      limits: () => {
        const { fileTypes, maxFileMb, maxFilePages } = this.state.config
        return { types: fileTypes, maxMb: maxFileMb, maxPages: maxFilePages }
      },
      tool: tool.slug,
      onChoose: (sourceFile) => this.fill({ sourceFile }),
      sendsAtOnce: true,
    })
  }

  protected override onOpen() {
    const { prefill, sharedFile } = this.start
    const isShared = prefill !== undefined || sharedFile !== undefined
    this.track('tool_viewed', { screen: 'flashcards', source: isShared ? 'share' : undefined })
    // A shared file and an earlier run exclude each other: with a file in the start, resumeLast is
    // not called.
    if (sharedFile) void this.#takeSharedFile()
    else void this.actions.resumeLast({ startedWith: this.#startedWith })
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    const config = FlashcardToolConfig.fromTool(tool)
    this.update({ config, form: fittedForm(this.state.form, config, this.start) })
    // Has to come after the update, because #takeSharedFile asks the config in the state whether
    // documents can be uploaded. Without a waiting file it does nothing.
    void this.#takeSharedFile()
  }

  compose() {
    this.update({ isComposing: true })
  }

  /** A form that was begun stays, also when older decks turn up. */
  fill(change: Partial<MakerForm>) {
    this.update({ form: { ...this.state.form, ...change }, isComposing: true })
  }

  setSource(source: string) {
    this.fill({ source })
    // A refusal belongs to the source that was chosen before. This also clears the sign_in refusal
    // once a guest's shared file is taken, as that goes through setSource.
    this.actions.clearError()
  }

  setBilingual(isBilingual: boolean) {
    // Switching on needs a whole form from bilingualForm, so that both sides have a language.
    // Switching off lowers only the flag, and the two languages stay in the form.
    this.fill(isBilingual ? bilingualForm(this.state.form, this.state.config) : { isBilingual })
  }

  async generate() {
    const { config, form } = this.state
    // One action at a time: a second press while something is running is dropped without a
    // message.
    if (this.actions.state.action !== undefined) return
    const problem = formProblem(form, config, { isGuest: this.#isGuest })
    if (problem) return this.actions.refuse(problem.text, problem.code)
    const request = toMakerRequest(form, config, this.start)
    // A chosen file stays in the form when the user moves on to a text or a topic, so it is passed
    // on only while the source is the document.
    const file = form.source === 'document' ? form.sourceFile : null
    await this.file.run(file, 'generate', request, this.tool.busyLabel || copyText('در حال ساخت فلش‌کارت…'))
  }

  forgetMade() {
    this.update({ made: undefined })
  }

  get #isGuest(): boolean {
    // The daily limit marks a guest. The comparison is with null, so a limit of 0 still means a
    // guest.
    return this.tool.guestDailyLimit !== null
  }

  get #startedWith(): string | undefined {
    const { questionIds, attemptId, runId, prefill, sharedFile } = this.start
    // The first value that isn't empty wins: the ids q1 and q2 give "q1,q2", and an empty list
    // gives an empty string, which falls through to attemptId. The kept form and the resumed run
    // use the same key.
    return questionIds.join(',') || attemptId || runId || prefill || sharedFile?.path
  }

  #take(run: AiToolRun) {
    const { deck, verification } = FlashcardRunResult.fromRun(run)
    // Comes before the check of the deck, so the list of decks is marked stale even where the
    // result has no deck id and is refused as unusable.
    this.container.invalidate(decksProvider)
    if (!deck?.id) return this.actions.refuse(copyText(flashcardFailureText()), 'unusable')
    this.update({ made: { deck, verification, run }, isComposing: false })
    this.endForm()
  }

  async #takeSharedFile() {
    const shared = this.#sharedFile
    if (!shared) return
    // Returns with #sharedFile still set, which lets a later onToolChanged try again after the
    // guest has signed in.
    if (!canUploadDocument(this.state.config)) {
      return this.#isGuest
        ? this.actions.refuse(copyText(guestInvitation), 'sign_in')
        : this.actions.refuse(copyText('فایل خوانده نشد.'), 'document_failed')
    }
    // Emptied before the first await. A tool change while the file is being opened would otherwise
    // take it a second time.
    this.#sharedFile = undefined
    this.setSource('document')
    try {
      const file = await sharedFiles.open(shared)
      // The page may have been closed while the file was read, so both the file and the failure
      // count only if it is still open.
      if (this.isOpen) this.file.take(file)
    } catch {
      if (this.isOpen) this.actions.refuse(copyText('فایل خوانده نشد.'), 'document_failed')
    }
  }
}
