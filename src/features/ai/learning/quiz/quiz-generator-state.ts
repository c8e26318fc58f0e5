import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { DocumentInput } from '#features/ai/hub/actions/document-input.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { type BegunAttempt, beginAttempt } from '../attempt/begin-attempt.ts'
import { EducationToolConfig } from '../records/education-config.ts'
import { educationRepositoryProvider } from '../records/education-repository.ts'
import { isPending, type Quiz, QuizRunResult, type QuizVerification } from '../records/quiz.ts'
import type { QuizAttemptSummary } from '../records/quiz-attempt.ts'
import type { QuizQuestion } from '../records/quiz-question.ts'
import { solverFailureText } from '../records/solved-question.ts'
import { firstForm, fittedForm, formProblem, type QuizForm, toQuizRequest } from './form/quiz-form.ts'

/** What the generator is opened with. */
export interface GeneratorStart {
  readonly quizId?: string
  /** One that has just been made elsewhere. */
  readonly quiz?: Quiz
  /** Solved questions to make one from. */
  readonly questionIds: readonly string[]
  readonly prefill?: string
}

interface QuizGeneratorValues {
  readonly config: EducationToolConfig
  readonly form: QuizForm
  /** The form shows though a quiz is open. */
  readonly isComposing: boolean
  /** Earlier ones on the open quiz. */
  readonly attempts: readonly QuizAttemptSummary[]
  /** Of the last run, which may have added only a few questions. */
  readonly verification?: QuizVerification | null
  /** The last run that has finished. */
  readonly run?: AiToolRun
}

const nothingOfAQuiz = { attempts: [], verification: undefined, run: undefined }

/** It is shown with its answers, to be changed; a quiz to study always comes with them. */
export const isAnswerKey = ({ hasAnswers, mode }: Quiz): boolean => hasAnswers && mode !== 'study'

/** Makes quizzes with the user, and keeps the one that is open. */
export class QuizGeneratorState extends ToolState<QuizGeneratorValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<Quiz>
  readonly file: DocumentInput
  /** The quiz that was asked for last and could not be read. */
  #missingId: string | undefined

  constructor(
    container: Container,
    tool: AiToolDefinition,
    readonly start: GeneratorStart,
  ) {
    const { questionIds, prefill } = start
    const config = EducationToolConfig.fromTool(tool)
    super(container, tool, {
      ...nothingOfAQuiz,
      config,
      form: firstForm(config, questionIds, prefill),
      isComposing: false,
    })
    // A form without a text of its own must not stand before what was typed in the usual one.
    const place = questionIds.length > 0 ? `${tool.slug}/linked` : undefined
    this.keepForm(({ form }) => ({ form }), prefill || questionIds.join(','), place)
    this.update({ form: fittedForm(this.state.form, config, questionIds) })
    this.actions = new ToolActions(container, tool.slug, {
      failureText: solverFailureText,
      ending: (run, action) => run && this.#take(run, action),
      openText: async (id) => this.document.state?.id === id || this.openQuiz(id),
      keepsResult: isGuestRun,
    })
    this.document = new VersionedDocument<Quiz>(this.actions, {
      read: (id) => this.repository.getQuiz(id, { withAnswers: this.#showsKeyOf(id) }),
      patch: (open, op, fields) => this.repository.editQuiz(open, op, fields),
      idField: 'quiz_id',
      isWhole: ({ id, hasAnswers, questions, questionCount }) =>
        questions.length >= questionCount && (hasAnswers || !this.#showsKeyOf(id)),
      isUnfinished: isPending,
      onGone: () => this.update(nothingOfAQuiz),
      onShow: (open, before) => {
        if (!before) this.update(nothingOfAQuiz)
        if (!before || isPending(before)) void this.#loadAttempts(open.id)
      },
    })
    this.file = new DocumentInput(container, this.actions, {
      limits: () => {
        const { fileTypes, maxFileMb, maxFilePages } = this.state.config
        return { types: fileTypes, maxMb: maxFileMb, maxPages: maxFilePages }
      },
      tool: tool.slug,
      onChoose: (sourceFile) => this.fill({ sourceFile }),
      sendsAtOnce: true,
    })
  }

  get repository() {
    return this.container.read(educationRepositoryProvider)
  }

  protected override onOpen() {
    const { quizId, quiz, prefill, questionIds } = this.start
    this.track('tool_viewed', { screen: 'quiz_generator', source: prefill ? 'share' : undefined })
    if (quiz) this.document.show(quiz)
    else if (quizId) void this.#reopen(quizId)
    else void this.actions.resumeLast({ prefill, question: questionIds[0] })
  }

  /** The page is named after what it shows, so after a reload something may still be under way. */
  async #reopen(quizId: string) {
    await this.openQuiz(quizId)
    if (this.isOpen) await this.actions.resumeLast({})
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    const config = EducationToolConfig.fromTool(tool)
    this.update({ config, form: fittedForm(this.state.form, config, this.start.questionIds) })
    // It may belong to whoever has signed in now.
    if (this.#missingId) void this.openQuiz(this.#missingId)
  }

  fill(change: Partial<QuizForm>) {
    this.update({ form: { ...this.state.form, ...change } })
  }

  setSource(source: string) {
    this.fill({ source })
    this.actions.clearError()
  }

  /** One kind of question always stays chosen. */
  toggleType(key: string) {
    const { types } = this.state.form
    if (!types.includes(key)) this.fill({ types: [...types, key] })
    else if (types.length > 1) this.fill({ types: types.filter((other) => other !== key) })
  }

  compose() {
    this.update({ isComposing: true })
  }

  startNew() {
    this.actions.letGo()
    this.#missingId = undefined
    this.document.show(undefined)
    this.update({ ...nothingOfAQuiz, isComposing: false })
  }

  /** True once there is a quiz to look at. */
  async generate(): Promise<boolean> {
    const { config, form } = this.state
    if (this.actions.state.action !== undefined) return false
    const problem = formProblem(form, config, { isGuest: this.tool.guestDailyLimit !== null })
    if (problem) {
      this.actions.refuse(problem.text, problem.code)
      return false
    }
    const request = toQuizRequest(form, config, this.start.questionIds)
    const file = form.source === 'document' ? form.sourceFile : null
    const busyLabel = this.tool.busyLabel || copyText('در حال ساخت آزمون و بررسی سؤال‌ها…')
    const run = await this.file.run(file, 'generate', request, busyLabel)
    return run !== undefined && !this.actions.state.error
  }

  async openQuiz(id: string) {
    const quiz = await this.document.load(id)
    this.#missingId = quiz ? undefined : id
    if (quiz) this.update({ isComposing: false })
  }

  async showAnswerKey() {
    const open = this.document.state
    if (!open) return
    const read = () => this.repository.getQuiz(open.id, { withAnswers: true })
    const quiz = await this.actions.perform('key', read, { busyLabel: copyText('در حال باز کردن…') })
    if (quiz && this.document.state?.id === quiz.id) this.document.show(quiz)
  }

  /** The attempt to go on with, for a page of its own. */
  async startAttempt(): Promise<BegunAttempt | undefined> {
    const open = this.document.state
    if (!open) return undefined
    const begin = () => beginAttempt(this.container, open)
    return this.actions.perform('start', begin, { busyLabel: copyText('در حال آماده کردن آزمون…') })
  }

  /** The user has come back from an attempt: its result belongs to the earlier ones now. */
  async comeBack() {
    const open = this.document.state
    if (open) await this.#loadAttempts(open.id)
  }

  addMissingQuestions() {
    return this.document.rework('add', { action: 'add' }, copyText('در حال ساخت سؤال‌های کم‌شده…'))
  }

  regenerateQuestion({ id }: QuizQuestion) {
    const input = { action: 'regenerate', question_id: id }
    return this.document.rework(`regenerate:${id}`, input, copyText('در حال ساخت دوبارهٔ سؤال…'))
  }

  async removeQuestion({ id }: QuizQuestion) {
    const isConfirmed = await showConfirmSheet({
      title: copyText('حذف سؤال'),
      message: copyText('این سؤال از آزمون حذف شود؟'),
      confirmLabel: copyText('حذف'),
      danger: true,
    })
    if (!isConfirmed) return
    const isStored = ({ questions }: Quiz) => !questions.some((question) => question.id === id)
    if (await this.document.edit('remove', { question_id: id }, { isStored })) {
      // The quiz counts anew what was checked.
      this.update({ verification: undefined })
      showToast(copyText('سؤال حذف شد.'), 'success')
    }
  }

  /** True once it is gone. */
  async deleteQuiz({ id }: Pick<Quiz, 'id'>): Promise<boolean> {
    const isDeleted = await deleteKept(this.actions, {
      question: { title: copyText('حذف آزمون'), message: copyText('این آزمون و نتیجه‌هایش حذف شود؟') },
      call: () => this.repository.deleteQuiz(id),
      id,
    })
    if (isDeleted && this.document.state?.id === id) {
      this.document.show(undefined)
      this.update({ ...nothingOfAQuiz, isComposing: false })
    }
    return isDeleted
  }

  #showsKeyOf(id: string): boolean {
    const open = this.document.state
    return open?.id === id && isAnswerKey(open)
  }

  async #take(run: AiToolRun, action: string) {
    const { quiz, verification } = QuizRunResult.fromRun(run)
    if (!(await this.document.take(run, quiz))) return
    this.#missingId = undefined
    this.update({ run, verification, isComposing: false })
    if (action === 'generate') this.endForm()
  }

  async #loadAttempts(id: string) {
    const attempts = await this.repository.listQuizAttempts(id).catch(unlessRefused)
    if (attempts && this.document.state?.id === id) this.update({ attempts })
  }
}
