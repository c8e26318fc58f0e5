import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { CreditWatch, isShortOfCredits } from '../credits/credit-watch.ts'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import { isLost } from '../runs/start-ai-tool-run.ts'

/** What a running action gets. */
export interface ActionWork {
  /** Ends when the page closes or the user signs out. */
  readonly signal: AbortSignal
  /** Says what happens now, under the busy label. */
  readonly onStage: (label?: string) => void
  /** Shows how far the run is that the action waits for. */
  readonly onRun: (run: AiToolRun) => void
}

export interface ToolError {
  readonly text: string
  /** Nothing was refused, so the same may be asked for again: it tells whether a run has started. */
  readonly isLost?: boolean
  /** Such as "guest_limit" or "insufficient_credits": `useToolGates` knows which have a way out. */
  readonly code?: string
  /** Buttons that the server offers. */
  readonly actions: readonly JsonMap[]
  /** Has the last request sent again, of which nobody knows whether it was done. */
  readonly onAgain?: () => void
}

interface ActionValues {
  /** The one action that runs; while it does, everything else waits. */
  readonly action?: string
  /** It is a run, which goes on without the page: `letGo` frees the screen for something else. */
  readonly isRun?: boolean
  /** An earlier page has begun it: what the form says now may have been typed since. */
  readonly isResumed?: boolean
  readonly onCallOff?: () => void
  /** The open text that this run works on; without one it does what the form says. */
  readonly textId?: string
  readonly busyLabel?: string
  readonly stageLabel?: string
  /** The followed run as last read: its stage, progress and whatever else a screen looks for. */
  readonly run?: AiToolRun
  readonly error?: ToolError
  /** As the last run told it; before that the tool's definition knows. */
  readonly guestRemaining?: number
}

export interface PerformOptions {
  readonly busyLabel?: string
  readonly isRun?: boolean
  readonly isResumed?: boolean
  readonly textId?: string
  /** Ends a call that takes long, for whoever doesn't want to wait for its answer. */
  readonly onCallOff?: () => void
  /** A refusal goes there and not into the error card. */
  readonly onRefused?: (error: ApiException) => void
}

/** Has one thing done at a time, and tells why it came to nothing. It ends with the page and with the session. */
export abstract class OneAction extends Notifier<ActionValues> {
  readonly #credits
  /** When the present action has begun, on the phone's clock. */
  begunAt = 0
  #cancel = new AbortController()
  #stopListening = () => {}

  constructor(
    protected readonly container: Container,
    protected readonly slug: string,
  ) {
    super({})
    this.#credits = new CreditWatch(container, () => this.clearError())
  }

  /** Gives nothing once it was refused, or the page or its user have gone. */
  async perform<Result>(
    action: string,
    work: (work: ActionWork) => Promise<Result>,
    { busyLabel, isRun, isResumed, textId, onCallOff, onRefused }: PerformOptions = {},
  ): Promise<Result | undefined> {
    if (!this.isOpen || this.state.action !== undefined) return undefined
    this.onAction()
    this.begunAt = Date.now()
    this.#credits.stop()
    const { signal } = this.#cancel
    const tell = (news: Pick<ActionValues, 'stageLabel' | 'run'>) => {
      if (!signal.aborted) this.update(news)
    }
    const { guestRemaining } = this.state
    this.state = { guestRemaining, action, isRun, isResumed, textId, busyLabel, onCallOff }
    // The notice of a failure would stand over the success. What was only told may still be read.
    if (toastQueue.current?.tone !== 'info') toastQueue.hide()
    try {
      const result = await work({
        signal,
        onStage: (stageLabel) => tell({ stageLabel }),
        onRun: (run) => tell({ run }),
      })
      return signal.aborted ? undefined : result
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (signal.aborted || failure.kind === 'CANCELLED') return undefined
      if (onRefused) onRefused(failure)
      else this.showRefusal(failure)
      return undefined
    } finally {
      if (!signal.aborted) {
        const { guestRemaining, error } = this.state
        this.state = { guestRemaining, error }
      }
    }
  }

  /** Has something small done while a run goes on. Gives nothing where `perform` gives nothing. */
  async beside<Result>(
    work: () => Promise<Result>,
    onRefused: (error: ApiException) => void,
  ): Promise<Result | undefined> {
    const { signal } = this.#cancel
    try {
      const result = await work()
      return signal.aborted ? undefined : result
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (!signal.aborted) onRefused(failure)
      return undefined
    }
  }

  /** Shows an error, also one that the screen found itself. */
  refuse(text: string, code?: string, { actions = [], ...more }: Partial<ToolError> = {}) {
    if (code === 'guest_limit') {
      this.container.read(analyticsProvider).track('guest_limit_reached', { tool: this.slug })
    }
    if (isShortOfCredits(code)) this.#credits.start()
    this.update({ error: { ...more, text, code, actions } })
  }

  clearError() {
    this.#credits.stop()
    this.update({ error: undefined })
  }

  protected showRefusal(failure: ApiException) {
    const { firstMessage, outcomeCode, kind, actions } = failure
    this.refuse(copyText(firstMessage), outcomeCode ?? kind, { actions, isLost: isLost(failure) })
  }

  /** One begins. */
  protected onAction() {}

  /** The screen can do something else. */
  protected free() {
    const { guestRemaining } = this.state
    this.end()
    this.state = { guestRemaining }
  }

  protected end() {
    this.#credits.stop()
    this.#cancel.abort()
    this.#cancel = new AbortController()
    this.state = {}
  }

  protected override onOpen() {
    this.#cancel = new AbortController()
    this.#stopListening = onSignOut(this.container, () => this.end())
  }

  protected override onClose() {
    this.#stopListening()
    this.end()
  }
}
