import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { reloadAiCredits } from '../account/providers.ts'
import { AiRunFollower } from '../runs/ai-run-follower.ts'
import { type AiToolRun, aiRunFailureText, isFailedResult } from '../runs/ai-tool-run.ts'

/** What a running action gets. */
export interface ToolWork {
  /** Ends when the page closes or the user signs out. */
  readonly signal: AbortSignal
  /** Says what happens now, under the busy label. */
  readonly onStage: (label?: string) => void
  /** Shows how far the run is that the action waits for. */
  readonly onRun: (run: AiToolRun) => void
}

interface ToolError {
  readonly text: string
  /** Such as "guest_limit" or "insufficient_credits": `useToolGates` knows which have a way out. */
  readonly code?: string
  /** Buttons that the server offers. */
  readonly actions: readonly JsonMap[]
}

interface ToolActionsValues {
  /** The one action that runs; while it does, everything else waits. */
  readonly action?: string
  readonly busyLabel?: string
  readonly stageLabel?: string
  /** The followed run as last read: its stage, progress and whatever else a screen looks for. */
  readonly run?: AiToolRun
  readonly error?: ToolError
  /** As the last run told it; before that the tool's definition knows. */
  readonly guestRemaining?: number
}

/** Shows the result before the lock opens. Gets nothing after a failed run; not called after a cancelled one. */
type Ending = (run: AiToolRun | undefined) => unknown

interface RunOptions {
  /** Another tool than the screen's own. */
  readonly slug?: string
  /** Another way to have the run done than to start it and read it again until it has finished. */
  readonly follow?: (
    container: Container,
    slug: string,
    input: JsonMap,
    work: ToolWork,
  ) => Promise<AiToolRun | undefined>
  readonly ending?: Ending
}

interface PerformOptions {
  readonly busyLabel?: string
  /** A refusal goes there and not into the error card. */
  readonly onRefused?: (error: ApiException) => void
}

/**
 * What the user has a tool's screen do: one action at a time, each seen through until its result shows. It ends with the
 * page and with the session, but what a guest has begun goes on when they sign in. Labels and texts are handed in as the
 * user reads them.
 */
export class ToolActions extends Notifier<ToolActionsValues> {
  #cancel = new AbortController()
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly slug: string,
    private readonly failureText: (code?: string | null) => string = aiRunFailureText,
  ) {
    super({})
  }

  /** Starts a paid run and gives it back once it has completed with a result; `input` may upload something first. */
  run(
    action: string,
    input: JsonMap | ((work: ToolWork) => Promise<JsonMap>),
    busyLabel: string,
    { slug = this.slug, follow = AiRunFollower.run, ending }: RunOptions = {},
  ): Promise<AiToolRun | undefined> {
    const start = async (work: ToolWork) => {
      const body = typeof input === 'function' ? await input(work) : input
      return follow(this.container, slug, body, work)
    }
    return this.#follow(action, busyLabel, start, ending)
  }

  /** The same ending for a run that began earlier. */
  resume(action: string, runId: string, busyLabel: string, ending?: Ending): Promise<AiToolRun | undefined> {
    const follow = (work: ToolWork) => AiRunFollower.resume(this.container, runId, work)
    return this.#follow(action, busyLabel, follow, ending)
  }

  /** Any other call under the same lock. Gives nothing once it was refused, or the page or its user have gone. */
  async perform<Result>(
    action: string,
    work: (work: ToolWork) => Promise<Result>,
    { busyLabel, onRefused }: PerformOptions = {},
  ): Promise<Result | undefined> {
    if (!this.isOpen || this.state.action !== undefined) return undefined
    const { signal } = this.#cancel
    const tell = (news: Pick<ToolActionsValues, 'stageLabel' | 'run'>) => {
      if (!signal.aborted) this.update(news)
    }
    this.state = { guestRemaining: this.state.guestRemaining, action, busyLabel }
    // The notice of a failure would stand over the success.
    toastQueue.hide()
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
      else this.#showRefusal(failure)
      return undefined
    } finally {
      if (!signal.aborted) {
        this.update({ action: undefined, busyLabel: undefined, stageLabel: undefined, run: undefined })
      }
    }
  }

  /** Shows an error, also one that the screen found itself. */
  refuse(text: string, code?: string, actions: readonly JsonMap[] = []) {
    if (code === 'guest_limit') {
      this.container.read(analyticsProvider).track('guest_limit_reached', { tool: this.slug })
    }
    this.update({ error: { text, code, actions } })
  }

  clearError() {
    this.update({ error: undefined })
  }

  /** After a guest's sign-in neither the guest's allowance nor its limit means anything any more. */
  forgetGuest() {
    this.update({ guestRemaining: undefined, error: undefined })
  }

  protected override onOpen() {
    this.#cancel = new AbortController()
    this.#stopListening = onSignOut(this.container, () => this.#end())
  }

  protected override onClose() {
    this.#stopListening()
    this.#end()
  }

  #end() {
    this.#cancel.abort()
    this.#cancel = new AbortController()
    this.state = {}
  }

  #follow(
    action: string,
    busyLabel: string,
    follow: (work: ToolWork) => Promise<AiToolRun | undefined>,
    ending?: Ending,
  ): Promise<AiToolRun | undefined> {
    return this.perform(
      action,
      async (work) => {
        let run: AiToolRun | undefined
        try {
          run = await follow(work)
        } catch (failure) {
          if (!(failure instanceof ApiException) || failure.kind === 'CANCELLED' || work.signal.aborted) throw failure
          this.#showRefusal(failure)
          await ending?.(undefined)
          return undefined
        }
        if (!run || work.signal.aborted) return undefined
        reloadAiCredits(this.container)
        if (run.guestRemaining !== null) this.update({ guestRemaining: run.guestRemaining })
        const isCompleted = run.status === 'completed'
        const isUsable = isCompleted && !isFailedResult(run.result.action) && !isFailedResult(run.result.status)
        if (!isCompleted) this.refuse(copyText(this.failureText(run.failureCode)), run.failureCode ?? 'failed')
        else if (!isUsable) this.refuse(run.output.trim() || copyText(this.failureText()), 'unusable')
        await ending?.(isCompleted ? run : undefined)
        return isUsable ? run : undefined
      },
      { busyLabel },
    )
  }

  #showRefusal(failure: ApiException) {
    this.refuse(copyText(failure.firstMessage), failure.outcomeCode ?? failure.kind, failure.actions)
  }
}
