/*
 * Carries a user through one attempt at a quiz, from loading it to grading and what may follow.
 * The answers and their submission belong to an `OpenAttempt`, while hints, submitting, restarting
 * and server runs all go through one `ToolActions`. Runs started by `#run` end in `#take`, which
 * hands a graded attempt to the document or keeps a newly made quiz in the state. What was begun
 * on the page before is used at once; otherwise the quiz is read on opening.
 */
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isFailedResult } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { EducationToolConfig } from '../records/education-config.ts'
import { educationRepositoryProvider } from '../records/education-repository.ts'
import { type Quiz, QuizRunResult } from '../records/quiz.ts'
import type { QuizQuestion } from '../records/quiz-question.ts'
import { solverFailureText } from '../records/solved-question.ts'
import { type BegunAttempt, beginAttempt } from './begin-attempt.ts'
import { countUnanswered, withEntry } from './given-answers.ts'
import { mistakesCount } from './mistakes-count.ts'
import { OpenAttempt } from './open-attempt.ts'

export interface AttemptStart {
  readonly quizId: string
  readonly attemptId: string
  /** Without it, such as after a reload, both are read. */
  readonly begun?: BegunAttempt
}

interface QuizAttemptValues {
  readonly config: EducationToolConfig
  readonly quiz?: Quiz
  /** By question, those that were asked for here. */
  readonly hints: ReadonlyMap<string, string>
  /** The last run that has finished here. */
  readonly run?: AiToolRun
  /** A new quiz from what went wrong. */
  readonly madeQuiz?: Quiz
}

/** Takes a quiz with the user, from its first question to what comes after the result. */
export class QuizAttemptState extends ToolState<QuizAttemptValues> {
  readonly actions: ToolActions
  override readonly document: OpenAttempt

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: AttemptStart,
  ) {
    const { attemptId, begun } = start
    // A quiz handed over in `begun` goes straight into the state, and that is what lets `onOpen`
    // skip reading it.
    super(container, tool, { config: EducationToolConfig.fromTool(tool), quiz: begun?.quiz, hints: new Map() })
    this.actions = new ToolActions(container, tool.slug, {
      place: `attempt/${attemptId}`,
      failureText: solverFailureText,
      // May be called without a run, which is then passed over. The arrow looks up `this.document`
      // when a run ends, so the field can be assigned after this object is built.
      ending: (run, action) => run && this.#take(run, action),
    })
    this.document = new OpenAttempt(container, attemptId, begun)
  }

  get #repository() {
    return this.container.read(educationRepositoryProvider)
  }

  protected override onOpen() {
    if (!this.state.quiz) void this.#loadQuiz()
    void this.actions.resumeLast({})
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    // The config is derived from the tool, so it has to be rebuilt here or it would still describe
    // the former tool.
    this.update({ config: EducationToolConfig.fromTool(tool) })
    // Whoever was signed out in the middle of it has signed in again.
    if (!this.document.state.attempt) this.reload()
  }

  reload() {
    void this.#loadQuiz()
    void this.document.load()
  }

  async requestHint({ id }: QuizQuestion) {
    // A missing hint becomes an empty string, since `undefined` from `perform` has to keep meaning
    // that there is no result. So null turns into '', passes the check below, and `||` then stores
    // the sentence that says there is no hint.
    const ask = async () => (await this.#repository.fetchAttemptHint(this.start.attemptId, id)) ?? ''
    const hint = await this.actions.perform(`hint:${id}`, ask, { onRefused: tellRefusal })
    if (hint === undefined) return
    this.update({ hints: withEntry(this.state.hints, id, hint || copyText('برای این سؤال راهنمایی نیست.')) })
  }

  async submit() {
    // Does nothing while another action is under way, be it a hint or a run, as they share one
    // `action`.
    if (this.actions.state.action !== undefined) return
    const { attempt } = this.document.state
    if (!attempt) return
    // With 3 unanswered questions the sheet shows two sentences joined by a space. With 0 the
    // first becomes false, is filtered out, and just the warning that answers become final
    // remains.
    const unanswered = countUnanswered(attempt, this.document.answersAtEnd)
    const isConfirmed = await showConfirmSheet({
      title: copyText('ثبت آزمون'),
      message: [
        unanswered > 0 && copyText('{n} سؤال بی‌جواب مانده است.', { n: unanswered }),
        copyText('بعد از ثبت، جواب‌ها تغییر نمی‌کنند.'),
      ]
        .filter(Boolean)
        .join(' '),
      confirmLabel: copyText('ثبت و دیدن نتیجه'),
      signal: this.document.end,
    })
    if (!isConfirmed) return
    await this.actions.perform('submit', () => this.document.submit(), { busyLabel: copyText('در حال ثبت…') })
  }

  /** Another attempt on the same quiz, for a page of its own. */
  restart(): Promise<BegunAttempt | undefined> {
    const begin = async () => {
      // Reads the quiz inside the action if the state has none yet, so a failure of that read is
      // handled by `perform` like one of beginning the attempt.
      const quiz = this.state.quiz ?? (await this.#repository.getQuiz(this.start.quizId))
      return beginAttempt(this.container, quiz)
    }
    return this.actions.perform('restart', begin, { busyLabel: copyText('در حال آماده کردن آزمون…') })
  }

  gradeWritten() {
    return this.#run('grade', { action: 'grade' }, copyText('در حال تصحیح پاسخ‌های تشریحی…'))
  }

  makeQuizFromMistakes() {
    const { result } = this.document.state.attempt ?? {}
    // Before there is an attempt or a result, `mistakesCount` gets undefined and has to settle the
    // count from the config.
    const count = mistakesCount(result?.incorrect, this.state.config)
    const input = { action: 'generate', source_type: 'mistakes', count, mode: 'practice' }
    return this.#run('mistakes', input, copyText('در حال ساخت آزمون از اشتباه‌ها…'))
  }

  async #run(action: string, input: { action: string }, busyLabel: string) {
    const { attemptId } = this.start
    await this.actions.run(action, { ...input, attempt_id: attemptId }, busyLabel, { textId: attemptId })
  }

  /** The attempt tells all that is needed to go on with it. */
  async #loadQuiz() {
    const quiz = await this.#repository.getQuiz(this.start.quizId).catch(unlessRefused)
    // When the read brings no quiz, the one already in the state stays instead of being
    // overwritten with undefined.
    if (quiz) this.update({ quiz })
  }

  async #take(run: AiToolRun, action: string) {
    // A failed result changes nothing here, so the attempt and any earlier run stay as they were.
    if (isFailedResult(run.result.action)) return
    const { attempt, quiz } = QuizRunResult.fromRun(run)
    this.update({ run })
    // Every action but 'mistakes' is taken for grading. A new kind of run needs its own branch
    // before this line, or its result would be shown as a graded attempt.
    if (action !== 'mistakes') return this.document.showGraded(attempt)
    // A run can finish well and still bring no quiz; that is turned into a refusal so the user
    // gets a message.
    if (quiz) this.update({ madeQuiz: quiz })
    else this.actions.refuse(copyText(solverFailureText()), 'unusable')
  }
}
