/*
 * Holds the form, the open question and the student's own work on it, and carries out what the
 * user asks for. Requests that need a run go through `#run`, which sends the photos and leaves the
 * rest to `ToolActions`; when the run ends, `#take` turns its result into new state. Simple reads
 * go through `#fetch` instead. Both ways show a question with `#show`, which also follows one that
 * is still being solved. A new start, the deletion of the open question and closing the page end
 * that following.
 */
import { followRecord } from '#core/api/follow-record.ts'
import type { JsonMap } from '#core/api/json.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ToolActions, type ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { sharedFiles } from '#platform/shared-items.ts'
import { preparePicture } from '#ui/attachments/prepare-picture.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { defaultModeOf, maxImages } from '../records/education-config.ts'
import { educationRepositoryProvider } from '../records/education-repository.ts'
import { type SolvedQuestion, SolveRunResult, solverFailureText } from '../records/solved-question.ts'
import { wrapFormulas } from '../text/wrap-formulas.ts'
import { PhotoUploads } from './input/photo-uploads.ts'
import { questionProblem } from './input/question-problem.ts'
import { solutionText } from './result/solution-text.ts'
import {
  mendableResults,
  nothingOpen,
  noWork,
  offerOf,
  type PhotosChange,
  type QuestionSolverValues,
  type SolverStart,
  type StudentWork,
  workOf,
} from './solver-values.ts'

/**
 * Remembered whole, so that `insist` can send it again with one more field. `action` names the run
 * on this page and may differ from `input.action`, which the server gets: solving question `7` in
 * mode `short` is named `solve:7:short` but sends `solve`.
 */
interface SolverRequest {
  readonly action: string
  readonly input: JsonMap
  readonly busyLabel: string
  readonly photos?: readonly File[]
  /** The open question that it is about. */
  readonly questionId?: string
}

const rereadAfter = 3000

/** Has questions solved, from a text or photos, and keeps the one that is open. */
export class QuestionSolverState extends ToolState<QuestionSolverValues> {
  readonly actions: ToolActions
  readonly #uploads: PhotoUploads
  #lastRequest: SolverRequest | undefined
  /** Waits here until whoever has shared it may have photos read. */
  #sharedImage: SharedFile | undefined
  /**
   * Replaced each time following begins, since an aborted controller stays aborted.
   */
  #following = new AbortController()
  /** The question that was asked for last and could not be read. */
  #missingId: string | undefined

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: SolverStart,
  ) {
    const offer = offerOf(tool)
    const { prefill = '', sharedImage } = start
    const mode = defaultModeOf(offer.config)
    super(container, tool, { ...offer, ...nothingOpen, input: 'text', text: prefill, photos: [], mode })
    this.keepForm(
      ({ input, text, photos, mode, subject, level, work }) => ({ input, text, photos, mode, subject, level, work }),
      prefill || sharedImage?.path,
    )
    // Has to come after `keepForm`, because a form taken over from an earlier page may hold a mode
    // or a kind of input that the tool doesn't offer now.
    this.#fitOffer()
    // Else an earlier page has taken it.
    if (this.state.photos.length === 0) this.#sharedImage = sharedImage
    this.#uploads = new PhotoUploads(container)
    // Ties the runner to this state: an ended run goes to `#take`, and a text that is to be opened
    // is read only if it isn't the open question already.
    this.actions = new ToolActions(container, tool.slug, {
      failureText: solverFailureText,
      ending: (run, action) => run && this.#take(run, action),
      openText: async (id) => this.state.question?.id === id || this.openQuestion(id),
      keepsResult: isGuestRun,
    })
  }

  get repository() {
    return this.container.read(educationRepositoryProvider)
  }

  protected override onOpen() {
    const { questionId, prefill, sharedImage } = this.start
    this.track('tool_viewed', { screen: 'question_solver', source: prefill || sharedImage ? 'share' : undefined })
    // A question named at the start is read first; without one, the last run is taken up at once.
    // The shared image waits for neither.
    if (questionId) void this.#reopen(questionId)
    else void this.actions.resumeLast(this.start)
    void this.#takeSharedImage()
  }

  /** The page is named after what it shows, so after a reload something may still be under way. */
  async #reopen(questionId: string) {
    await this.openQuestion(questionId)
    // The page may have been closed during the read, and then nothing is to be resumed.
    if (this.isOpen) await this.actions.resumeLast({})
  }

  protected override onClose() {
    this.#following.abort()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    // The new offer must be in the state first, since `#fitOffer` and `#takeSharedImage` read it
    // from there. An image held back from a guest is thus added once photos are offered.
    this.update(offerOf(tool))
    this.#fitOffer()
    void this.#takeSharedImage()
    // It may belong to whoever has signed in now.
    if (this.#missingId) void this.openQuestion(this.#missingId)
  }

  /**
   * A corrected text keeps `readId`, so `solve` still names the question it was read from; only an
   * empty one drops it.
   */
  fill(change: Partial<Pick<QuestionSolverValues, 'text' | 'mode' | 'subject' | 'level' | 'isComposing'>>) {
    // Whoever empties the field writes a question of their own.
    this.update({ ...change, ...(change.text === '' && { readId: undefined }) })
  }

  setInput(input: 'photo' | 'text') {
    this.update({ input })
    this.actions.clearError()
  }

  addPhotos(picked: readonly File[]) {
    // Picking nothing must not switch the form to photos.
    if (picked.length === 0) return
    this.changePhotos((photos) => [...photos, ...picked].slice(0, maxImages(this.state.config)))
    this.setInput('photo')
  }

  /**
   * Takes a function, so that a change arriving late applies to the photos of that moment and not
   * to an older list.
   */
  changePhotos(change: PhotosChange) {
    this.update({ photos: change(this.state.photos) })
    this.actions.clearError()
  }

  fillWork(change: Partial<Pick<StudentWork, 'text' | 'photos'>>) {
    this.update({ work: { ...workOf(this.state), ...change } })
  }

  /**
   * Lets go of the action and stops following before the fields are emptied, so that neither goes
   * on working for the question being left. `replaceTyped` also learns which texts and photos
   * count as the user's own, those of the question and of the work alike.
   */
  startNew() {
    this.actions.letGo()
    this.#missingId = undefined
    this.#following.abort()
    this.replaceTyped(
      { text: '', readId: undefined, photos: [], work: noWork },
      ({ text, work }) => text + work.text,
      ({ photos, work }) => [...photos, ...work.photos],
    )
    this.update(nothingOpen)
  }

  async solve() {
    const { input, text, photos, mode, subject, level, readId } = this.state
    // Checked before the form is, so a second press during a run neither sends anything nor shows
    // a problem.
    if (this.actions.state.action !== undefined) return
    const problem = questionProblem(this.state, this.tool.guestDailyLimit !== null)
    if (problem) return this.actions.refuse(problem.text, problem.code)
    // The other field may still be filled, so only the chosen kind is sent: either photos, or the
    // trimmed text with the id of the question it was read from.
    const isPhoto = input === 'photo'
    await this.#run({
      action: 'solve',
      input: {
        action: 'solve',
        ...(!isPhoto && { text: text.trim(), ...(readId && { question_id: readId }) }),
        ...(mode && { mode }),
        ...(subject && { subject }),
        ...(level && { level }),
      },
      photos: isPhoto ? photos : [],
      busyLabel: isPhoto ? copyText('در حال خواندن سؤال از عکس…') : this.#solvingLabel,
    })
  }

  /** What was read from a photo goes into the form: a wrong digit would bring a wrong answer. */
  async choose({ id, sourceText }: Pick<SolvedQuestion, 'id' | 'sourceText'>) {
    // With no text to correct, or when the open question isn't from a photo, solving starts at
    // once.
    if (sourceText === null || !this.state.question?.isFromPhoto) return this.solveKnown(id)
    this.setInput('text')
    // The id goes in together with the text: `solve` sends it as `question_id`, and the form shows
    // its warning and scrolls into view because of it.
    this.update({ text: sourceText, readId: id, isComposing: true })
  }

  /** Solves one that the server has: found on a photo, or to be solved in another mode. */
  async solveKnown(questionId: string, mode?: string) {
    if (mode) this.update({ mode })
    // The name tells runs on different questions and modes apart; without a mode, question `7`
    // gives `solve:7:`. It never equals plain `solve`, the name for which `#take` ends the form.
    const action = `solve:${questionId}:${mode ?? ''}`
    await this.#runOn(questionId, { action, input: { action: 'solve' }, busyLabel: this.#solvingLabel }, mode)
  }

  async makeSimilar({ id }: SolvedQuestion) {
    const busyLabel = copyText('در حال ساخت سؤال مشابه…')
    await this.#runOn(id, { action: 'similar', input: { action: 'similar' }, busyLabel })
  }

  async checkWork({ id }: SolvedQuestion) {
    const { text, photos } = workOf(this.state)
    const student_work = text.trim()
    // `#take` looks at `isDraftHeld` when a resumed check ends, to decide whether the written work
    // may be emptied.
    this.holdDraft()
    await this.#runOn(id, {
      action: 'check_work',
      input: { action: 'check_work', ...(student_work && { student_work }) },
      photos,
      busyLabel: copyText('در حال بررسی راه‌حل شما…'),
    })
  }

  /** The user wants a photo read that the server has found too poor. It has that photo already. */
  async insist() {
    const refused = this.#lastRequest
    // The photos are the same `File` objects, whose ids `#run` has kept while the error offers
    // `insist`, so they aren't uploaded again. Without an earlier request nothing happens.
    if (refused) await this.#run({ ...refused, input: { ...refused.input, insist: true } })
  }

  async showHint({ id }: SolvedQuestion) {
    // The answer is a whole question, which takes the place of the open one.
    await this.#fetch('hint', () => this.repository.fetchHint(id), copyText('در حال آوردن راهنمایی…'))
  }

  async showAnswer({ id }: SolvedQuestion) {
    await this.#fetch('answer', () => this.repository.fetchAnswer(id), copyText('در حال آوردن جواب…'))
  }

  async openQuestion(id: string) {
    const isOpen = await this.#fetch('open', () => this.repository.getQuestion(id), copyText('در حال باز کردن…'))
    // A failed read leaves the id here, and `onToolChanged` tries it again.
    this.#missingId = isOpen ? undefined : id
    // The run belonged to what was open before, so it goes, and the form is folded away.
    if (isOpen) this.update({ run: undefined, isComposing: false })
  }

  /** True once it is gone. */
  async deleteQuestion({ id }: SolvedQuestion): Promise<boolean> {
    const isDeleted = await deleteKept(this.actions, {
      question: { title: copyText('حذف'), message: copyText('این سؤال و راه‌حلش حذف شود؟') },
      call: () => this.repository.deleteQuestion(id),
      id,
    })
    // The list of earlier questions can also delete one that isn't open; the open one then stays.
    if (isDeleted && this.state.question?.id === id) {
      this.#following.abort()
      this.update(nothingOpen)
    }
    return isDeleted
  }

  async copySolution(question: SolvedQuestion) {
    this.track('rewrite_copied')
    await ClipboardCopier.copy(solutionText(question))
  }

  get #solvingLabel() {
    return this.tool.busyLabel || copyText('در حال حل سؤال…')
  }

  /** A question stays in the mode that it was solved in, unless another one is asked for. */
  #runOn(questionId: string, request: SolverRequest, asked?: string) {
    // If the open question was solved in `short` and the form says `full`, a similar question is
    // asked for in `short`. Only an `asked` mode overrides that, and the form's mode counts when
    // there is no solution yet.
    const mode = asked ?? this.state.question?.solution?.mode ?? this.state.mode
    const input = { ...request.input, question_id: questionId, ...(mode && { mode }) }
    // `#run` remembers this completed input, so insisting keeps the question and the mode.
    return this.#run({ ...request, input, questionId })
  }

  async #run(request: SolverRequest) {
    const { action, input, photos = [], busyLabel, questionId } = request
    this.#lastRequest = request
    // Runs inside the action, so the upload obeys its signal and shows its own stage. Without
    // photos the input goes out as it is, with no `attachment_ids`.
    const send = async ({ signal, onStage }: ToolWork) => {
      if (photos.length === 0) return input
      onStage(copyText('در حال ارسال عکس…'))
      const attachment_ids = await this.#uploads.send(photos, signal)
      onStage()
      return { ...input, attachment_ids }
    }
    await this.actions.run(action, send, busyLabel, { textId: questionId })
    // Whoever insists goes on with what the server has.
    const mayInsist = this.actions.state.error?.actions.some(({ action }) => action === 'insist')
    // Comes after the run, when its error is known. Without forgetting, the next try would name
    // the same ids, since `PhotoUploads` sends a photo only once.
    if (this.actions.needsFilesAgain && !mayInsist) this.#uploads.forget()
  }

  /** True once what the server answers shows here. */
  async #fetch(action: string, read: () => Promise<SolvedQuestion>, busyLabel: string): Promise<boolean> {
    const question = await this.actions.perform(action, read, { busyLabel })
    if (question) this.#show(question)
    return question !== undefined
  }

  /**
   * The order of the steps matters: the question is shown first, so it is there even if the result
   * is then refused. Work that was read, failures, refusals and choices each return early, and
   * only what is left counts as a finished run that may end the form.
   */
  #take(run: AiToolRun, action: string) {
    const { action: outcome, output, question, readWork } = SolveRunResult.fromRun(run)
    if (question) this.#show(question)
    // Work read from photos becomes text that the user can correct. The photos go, so the next
    // check sends the text alone.
    if (readWork !== null) return this.fillWork({ text: readWork, photos: [] })
    // `ToolActions` has told already.
    if (outcome === 'failed') return
    if (!question || mendableResults.includes(outcome)) {
      // The run before brought another question than the one that shows now.
      if (question) this.update({ run: undefined })
      // The card shows the server's own words if there are any, else the general failure text. A
      // missing question with any other outcome gets the code `unusable`.
      const code = mendableResults.includes(outcome) ? outcome : 'unusable'
      return this.actions.refuse(wrapFormulas(output.trim()) || copyText(solverFailureText()), code)
    }
    this.#missingId = undefined
    // Several questions on a page are left for the user to choose from; without such a list, the
    // question itself counts as chosen.
    if (outcome === 'choose' && question.pageQuestions.length === 0) return void this.choose(question)
    // An earlier page may have asked for this, and more was written since.
    const isAsTyped = !this.actions.state.isResumed || this.isDraftHeld
    const isChecked = action === 'check_work' && isAsTyped
    // Read before the update below clears `readId`, which `hasMore` still needs.
    const { input, photos, readId } = this.state
    this.update({ run, isComposing: false, readId: undefined, ...(isChecked && { work: noWork }) })
    // Photos of another question still wait for their turn.
    const hasMore = input === 'text' && photos.length > 0 && !readId
    // A typed question with two photos waiting turns the form to those photos and empties the
    // text; with none waiting, the form is ended. After a resumed run whose draft isn't held, the
    // text stays.
    if (action === 'solve' && !hasMore) this.endForm()
    else if (action === 'solve' && isAsTyped) this.update({ input: 'photo', text: '' })
  }

  #show(question: SolvedQuestion) {
    // Must stop first, or later reads of the earlier question would overwrite this one.
    this.#following.abort()
    this.update({ question })
    if (question.status === 'solving') void this.#awaitSolution(question.id)
  }

  /** Of one that is being solved since before it was opened here. */
  async #awaitSolution(id: string) {
    this.#following = new AbortController()
    const reads = followRecord(() => this.repository.getQuestion(id), {
      isActive: ({ status }) => status === 'solving',
      wait: () => rereadAfter,
      signal: this.#following.signal,
    })
    const follow = async () => {
      // Updates directly, because `#show` would abort this very following.
      for await (const question of reads) this.update({ question })
    }
    await follow().catch(unlessRefused)
  }

  async #takeSharedImage() {
    const shared = this.#sharedImage
    if (!shared) return
    if (!this.state.offersPhotos) return this.#refuseSharedImage()
    // Cleared before the first wait, so that a call from `onToolChanged` in the meantime can't add
    // the same photo twice. Until photos are offered it is kept for another try.
    this.#sharedImage = undefined
    const photo = await sharedFiles
      .open(shared)
      .then(preparePicture)
      .catch(() => undefined)
    if (!this.isOpen) return
    if (photo) this.addPhotos([photo])
    else showToast(copyText('عکس خوانده نشد.'), 'danger')
  }

  #refuseSharedImage() {
    // Only these two kinds of access get a message; for others the image waits silently.
    const access = toolAccess(this.container, this.tool)
    if (access === 'guest') {
      this.actions.refuse(copyText('برای حل سؤال از روی عکس وارد حساب کاربری شوید.'), 'sign_in')
    } else if (access === 'customer') {
      this.actions.refuse(copyText('حل سؤال از روی عکس فعلاً در دسترس نیست.'), 'unavailable')
    }
  }

  /**
   * Brings `input` and `mode` back within the offer: text when photos aren't offered, and the
   * default when the chosen mode is not in `config.modes`.
   */
  #fitOffer() {
    const { config, offersPhotos, mode } = this.state
    if (!offersPhotos) this.update({ input: 'text' })
    if (!config.modes.some(({ key }) => key === mode)) this.update({ mode: defaultModeOf(config) })
  }
}
