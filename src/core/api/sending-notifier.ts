import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { ApiException } from './api-exception.ts'
import { failureMessage } from './failures.ts'
import { sessionCounterProvider } from './providers.ts'
import { sameSession } from './session/same-session.ts'
import { SheetCall } from './sheet-call.ts'

/** A flag of the state, such as `saving`; or a set with the keys of what is sent side by side. */
export type Step<State> = {
  [Name in keyof State]-?: State[Name] extends boolean | ReadonlySet<string> ? Name : never
}[keyof State]

interface SendOptions<Answer> {
  /** The answer says that the server has what `keepDraft` names. */
  readonly endsDraft?: boolean
  /** Which one, where the step is a set: answers to several questions may be on their way at once. */
  readonly key?: string
  /** What the answer leads to. The step counts as running until that is done. */
  readonly onDone?: (answer: Answer) => unknown
  /** Shows in place of `showFailure` why the call failed, such as under the fields of a form. It may be a lost answer, too. */
  readonly onRefused?: (refusal: ApiException) => unknown
}

/** A notifier that sends what the user asks for: `saving: false` in its state, `this.send('saving', …)` in an operation. */
export abstract class SendingNotifier<State extends object> extends DraftNotifier<State> {
  /** True for a sheet: one careless tap closes it, so it tells how a call has ended also when it is gone by then. */
  protected readonly isSheet: boolean = false
  /** What the same sheet was still sending when this one was opened. */
  #earlier: SheetCall | undefined
  /** What this sheet has sent last. */
  sheetCall: SheetCall | undefined

  override open() {
    super.open()
    if (this.isSheet && this.draftName) this.#earlier = SheetCall.underWay(this.container, this.draftName)
  }

  /**
   * Makes a call, unless the same step runs already. Its outcome shows only while the page is open and its user there;
   * a `call` of several requests asks `isWanted` before each further one.
   */
  protected async send<Answer>(
    step: Step<State>,
    call: (isWanted: () => boolean) => Promise<Answer>,
    { endsDraft, key, onDone, onRefused }: SendOptions<Answer> = {},
  ): Promise<void> {
    if (this.#isRunning(step, key)) return
    const isSameUser = sameSession(this.container)
    const own = this.#callOfSheet()
    const isWanted = () => (this.isOpen || (this.isSheet && !own?.isTakenOver)) && isSameUser()
    const sent = this.state
    const finish = this.#begin(step, key)
    // The notice of a failure would stand over the success.
    toastQueue.hide()
    try {
      const known = own && this.#earlier && (await this.#answerOfEarlier(this.#earlier, own))
      if (endsDraft && !known) this.holdDraft()
      const answer = known ? (known.value as Answer) : await call(isWanted)
      if (own) own.answer = { value: answer }
      if (endsDraft) this.endDraft(sent)
      if (isWanted()) await onDone?.(answer)
    } catch (failure) {
      const isOfCall = failure instanceof ApiException
      if (isOfCall && failure.kind === 'CANCELLED') return
      if (isWanted()) {
        if (isOfCall && onRefused && this.isOpen) await onRefused(failure)
        else this.showFailure(failure)
      }
      // A fault of the application belongs into the crash reports.
      if (!isOfCall) throw failure
    } finally {
      finish()
      own?.end()
    }
  }

  #callOfSheet(): SheetCall | undefined {
    if (!this.isSheet || !this.draftName) return undefined
    this.sheetCall = new SheetCall(this.container, this.draftName, this.draftText)
    return this.sheetCall
  }

  /** Waits for what the sheet was sending before. Gives its answer where nobody wants both. */
  async #answerOfEarlier(earlier: SheetCall, own: SheetCall): Promise<SheetCall['answer']> {
    this.#earlier = undefined
    if (!earlier.isSameUser()) return undefined
    earlier.isTakenOver = true
    await earlier.ended
    // Whoever has signed in meanwhile would send it in their own name.
    if (!own.isSameUser()) throw new ApiException('CANCELLED', '')
    own.tried = earlier.tried
    return this.isInsteadOfEarlier(own.text, earlier.text) ? earlier.answer : undefined
  }

  /** Whether what is pressed for in a sheet that was opened again is done, once the call before has succeeded. */
  protected isInsteadOfEarlier(text: string, earlier: string): boolean {
    return text === earlier
  }

  /** Says why something could not be done: in a notice, unless the page has a place for it. */
  protected showFailure(failure: unknown) {
    toastQueue.add(copyText(failureMessage(failure)), 'danger')
  }

  #isRunning(step: Step<State>, key?: string): boolean {
    const running = this.state[step] as boolean | ReadonlySet<string>
    return typeof running === 'boolean' ? running : running.has(key!)
  }

  /** Gives the function that ends the step. Whoever signs in meanwhile doesn't wait for a call of the user before. */
  #begin(step: Step<State>, key?: string): () => void {
    this.#mark(step, key, true)
    let isOver = false
    const finish = () => {
      if (isOver) return
      isOver = true
      stopListening()
      this.#mark(step, key, false)
    }
    const stopListening = this.container.listen(sessionCounterProvider, finish)
    return finish
  }

  #mark(step: Step<State>, key: string | undefined, isRunning: boolean) {
    const running = this.state[step] as boolean | ReadonlySet<string>
    if (typeof running === 'boolean') return this.update({ [step]: isRunning } as Partial<State>)
    const others = [...running].filter((each) => each !== key)
    this.update({ [step]: new Set(isRunning ? [...others, key] : others) } as Partial<State>)
  }
}
