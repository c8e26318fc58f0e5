import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { Autosave } from '#features/ai/hub/texts/autosave.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { educationRepositoryProvider } from '../records/education-repository.ts'
import { isExam, isOpen, type QuizAttempt } from '../records/quiz-attempt.ts'
import {
  isAnswered,
  type QuizAnswer,
  type QuizQuestion,
  takesTypedAnswer,
  withSavedAnswer,
} from '../records/quiz-question.ts'
import { type ReadAttempt, readAttempt } from './begin-attempt.ts'
import { answerOn, type GivenAnswers, sentAnswer, withEntry } from './given-answers.ts'

interface OpenAttemptValues {
  readonly attempt?: QuizAttempt
  /** Why there is nothing to show. */
  readonly failure?: ApiException
  /** When the time is up; without it there is no clock. */
  readonly until?: Date
  /** It is, and the server has yet to say what came of it: no answer counts any more. */
  readonly isTimeUp?: boolean
  readonly given: GivenAnswers
  /** Typed texts as they stand in their fields, also those that are stored. */
  readonly texts: ReadonlyMap<string, string>
  /** Options that are ticked but not handed in: those don't count before the end. */
  readonly ticked: ReadonlyMap<string, readonly string[]>
  /** The question whose answer is on its way. */
  readonly saving?: string
}

const isOver = (failure: unknown) =>
  failure instanceof ApiException && ['expired', 'submitted'].includes(failure.outcomeCode ?? '')

const isGiven = (answer: QuizAnswer) => isAnswered({ answer: sentAnswer(answer) })

/** The page that answers an attempt now: one that was left may still try to save, and must not bring back older answers. */
const latestPages = new Map<string, OpenAttempt>()

/**
 * One attempt on a quiz, with its answers. Each is kept on the phone until the server has it, so neither a bad network nor
 * a reload loses one. The server alone decides when the attempt is over.
 */
export class OpenAttempt extends DraftNotifier<OpenAttemptValues> {
  readonly #autosave: Autosave<string>
  readonly #end = new AbortController()
  #following = new AbortController()
  /** Counts what is asked and stored, so that a late answer changes nothing newer. */
  #turn = 0
  #takenTurn = 0
  readonly #storedTurns = new Map<string, number>()
  #saveFailure: ApiException | undefined
  #ending: Promise<void> | undefined
  #isSubmitting = false

  constructor(
    container: Container,
    private readonly id: string,
    begun: ReadAttempt | undefined,
  ) {
    super(container, { given: new Map(), texts: new Map(), ticked: new Map() })
    this.keepDraft(`attempt/${id}`, ({ given, ticked }) => ({ given, ticked }))
    this.#autosave = new Autosave(container, { save: (question) => this.#save(question) })
    if (begun) this.#take(begun, 0)
  }

  protected override onOpen() {
    latestPages.set(this.id, this)
    this.#autosave.open()
    if (this.state.attempt) this.#begin()
    else void this.load()
  }

  protected override onClose() {
    this.#following.abort()
    this.#autosave.close()
  }

  async load() {
    this.update({ failure: undefined })
    try {
      await this.#read()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      return this.update({ failure })
    }
    if (this.isOpen) this.#begin()
  }

  /** Chooses an option, or whether a sentence is right. */
  choose({ id }: QuizQuestion, answer: QuizAnswer) {
    this.#give(id, answer)
    void this.#autosave.flush()
  }

  tick({ id, answer }: QuizQuestion, option: string) {
    const before = this.state.ticked.get(id) ?? (Array.isArray(answer) ? answer : [])
    const ticked = before.includes(option) ? before.filter((key) => key !== option) : [...before, option]
    this.update({ ticked: withEntry(this.state.ticked, id, ticked) })
  }

  type({ id }: QuizQuestion, text: string) {
    const { attempt, given, texts } = this.state
    this.update({ texts: withEntry(texts, id, text), given: withEntry(given, id, text) })
    // Elsewhere the answer brings the verdict: users say when they are done.
    if (attempt && isExam(attempt)) this.#autosave.change(id)
  }

  /** Hands in what was typed or ticked. */
  async handIn(question: QuizQuestion) {
    const { id } = question
    const { attempt, given } = this.state
    const isTyped = takesTypedAnswer(question)
    const answer = isTyped ? given.get(id) : this.#tickedOf(question)
    if (answer !== undefined) this.#give(id, answer)
    await this.#autosave.flush()
    const isStored = !this.#autosave.isUnsaved(id) && this.state.attempt && isOpen(this.state.attempt)
    if (this.isOpen && isStored && isTyped && attempt && isExam(attempt)) {
      showToast(copyText('جواب ذخیره شد.'), 'success')
    }
  }

  /** Aborted once the attempt is over. */
  get end(): AbortSignal {
    return this.#end.signal
  }

  /** As they count when an exam ends: whoever has ticked something means it, also without having pressed its button. */
  get answersAtEnd(): GivenAnswers {
    const { attempt, given } = this.state
    if (!attempt || !isExam(attempt)) return given
    const answers = new Map(given)
    for (const question of attempt.questions) {
      const keys = this.#tickedOf(question)
      if (keys.length > 0 && `${keys}` !== `${answerOn(question, given)}`) answers.set(question.id, keys)
    }
    return answers
  }

  /** Ends the attempt once every answer is stored, or fails with the reason why it goes on. */
  async submit() {
    this.#isSubmitting = true
    try {
      await this.#submit()
    } finally {
      this.#isSubmitting = false
    }
  }

  /** Its written answers have been graded; without the outcome it is read. */
  async showGraded(attempt: QuizAttempt | null) {
    this.#turn += 1
    if (attempt) this.#take({ attempt, askedAt: Date.now() }, this.#turn)
    else await this.#readEnd()
  }

  #handInTicked() {
    const { given } = this.state
    for (const [id, answer] of this.answersAtEnd) if (answer !== given.get(id)) this.#give(id, answer)
  }

  #tickedOf({ id, options }: QuizQuestion): string[] {
    const ticked = this.state.ticked.get(id)
    return options.map(({ key }) => key).filter((key) => ticked?.includes(key))
  }

  #give(id: string, answer: QuizAnswer) {
    this.update({ given: withEntry(this.state.given, id, answer) })
    this.#autosave.change(id)
  }

  /** From here on time runs, and what an earlier page could not save is sent. */
  #begin() {
    const { attempt, given, until } = this.state
    if (!attempt || !isOpen(attempt)) return
    for (const question of attempt.questions) {
      if (given.has(question.id) && (isExam(attempt) || !takesTypedAnswer(question))) this.#autosave.change(question.id)
    }
    void this.#autosave.flush()
    if (until) void this.#awaitEnd()
  }

  /** Reads the attempt when its time is up, and whenever the application comes back to the front. */
  async #awaitEnd() {
    this.#following.abort()
    this.#following = new AbortController()
    const timeLeft = () => (this.state.until?.getTime() ?? 0) - Date.now()
    const read = () => {
      if (timeLeft() > 0) void this.#autosave.flush()
      else this.#endAnswers()
      return this.#read()
    }
    const wait = (reads: number) => {
      if (timeLeft() > 0) return timeLeft()
      // The server waits a little for answers that are on their way.
      return reads === 0 ? 1000 : 3000
    }
    try {
      for await (const _ of followRecord(read, { isActive: isOpen, wait, signal: this.#following.signal }));
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (failure.category !== 'auth') this.update({ failure, attempt: undefined })
    }
  }

  async #read(): Promise<QuizAttempt> {
    this.#turn += 1
    const turn = this.#turn
    const read = await readAttempt(() => this.#repository.getAttempt(this.id))
    this.#take(read, turn)
    return read.attempt
  }

  get #repository() {
    return this.container.read(educationRepositoryProvider)
  }

  #take({ attempt, askedAt }: ReadAttempt, turn: number) {
    const { attempt: shown, given } = this.state
    const wasOpen = !shown || isOpen(shown)
    // The end counts whenever it is heard; nothing opens a finished attempt again.
    const isEnd = wasOpen && !isOpen(attempt)
    if (!isEnd && (turn < this.#takenTurn || !wasOpen === isOpen(attempt))) return
    this.#takenTurn = Math.max(turn, this.#takenTurn)
    if (!isOpen(attempt)) return this.#showResult(attempt)
    const { secondsLeft } = attempt
    const questions = attempt.questions.map((question) => {
      const isNewerHere = (this.#storedTurns.get(question.id) ?? 0) > turn
      return (isNewerHere && shown?.questions.find(({ id }) => id === question.id)) || question
    })
    const isDecided = (id: string) => questions.some((question) => question.id === id && question.isRevealed)
    this.update({
      attempt: { ...attempt, questions },
      until: secondsLeft === null ? undefined : new Date(askedAt + secondsLeft * 1000),
      isTimeUp: secondsLeft !== null && secondsLeft <= 0,
      given: new Map([...given].filter(([id]) => !isDecided(id))),
    })
  }

  #showResult(attempt: QuizAttempt) {
    const { attempt: shown } = this.state
    this.#following.abort()
    this.#autosave.forget()
    latestPages.delete(this.id)
    this.#end.abort()
    if (shown && isOpen(shown) && !this.#isSubmitting) {
      const isExpired = attempt.status === 'expired'
      const timeIsUp = 'وقت آزمون تمام شد؛ جواب‌هایی که ثبت کرده بودید حساب شد.'
      // Such as on another phone.
      showToast(copyText(isExpired ? timeIsUp : 'این آزمون پیش‌تر ثبت شده است.'), 'warning')
    }
    this.update({ attempt, until: undefined, given: new Map(), texts: new Map(), ticked: new Map() })
  }

  async #save(id: string) {
    const { attempt, given } = this.state
    if (!attempt || !isOpen(attempt) || latestPages.get(this.id) !== this) throw new ApiException('CANCELLED', '')
    const answer = given.get(id)
    // An emptied field leaves the stored answer as it is.
    if (answer === undefined || !isGiven(answer)) return
    this.update({ saving: id })
    try {
      const saved = await this.#repository.saveAttemptAnswer(this.id, id, sentAnswer(answer))
      this.#turn += 1
      this.#storedTurns.set(id, this.#turn)
      this.#showStored(id, answer, (question) => withSavedAnswer(question, sentAnswer(answer), saved))
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (!isOver(failure)) {
        this.#saveFailure = failure
        throw failure
      }
      await this.#readEnd()
      throw new ApiException('CANCELLED', '')
    } finally {
      this.update({ saving: undefined })
    }
  }

  /** In the last moment no answer waits for one that hangs. */
  #endAnswers() {
    this.#handInTicked()
    const { given, saving } = this.state
    this.update({ isTimeUp: true })
    for (const id of given.keys()) if (id !== saving) void this.#save(id).catch(unlessRefused)
  }

  #showStored(id: string, answer: QuizAnswer, change: (question: QuizQuestion) => QuizQuestion) {
    const { attempt, given } = this.state
    if (!attempt || !isOpen(attempt)) return
    const questions = attempt.questions.map((question) => (question.id === id ? change(question) : question))
    this.update({
      attempt: { ...attempt, questions },
      // It may say something else by now.
      given: given.get(id) === answer ? withEntry(given, id, undefined) : given,
    })
  }

  /** After a refusal that says so: the attempt was submitted before, or its time is up. */
  #readEnd(): Promise<void> {
    this.#ending ??= this.#read()
      .then(() => {}, unlessRefused)
      .finally(() => {
        this.#ending = undefined
      })
    return this.#ending
  }

  async #submit() {
    const isRunning = () => this.state.attempt !== undefined && isOpen(this.state.attempt)
    this.#handInTicked()
    for (const [id, answer] of this.state.given) if (isGiven(answer)) this.#autosave.change(id)
    this.#saveFailure = undefined
    const isStored = await this.#autosave.flush()
    // Its time may have run out meanwhile, also under the confirmation.
    if (!isRunning()) return
    if (!isStored) {
      // Whoever submits tells it.
      toastQueue.hide()
      throw this.#saveFailure ?? new ApiException('NETWORK', '')
    }
    this.#turn += 1
    const turn = this.#turn
    try {
      this.#take(await readAttempt(() => this.#repository.submitAttempt(this.id)), turn)
    } catch (failure) {
      // It may be submitted all the same, and only the answer got lost.
      await this.#readEnd()
      if (isRunning()) throw failure
    }
  }
}
