import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { reloadAiCredits } from '../account/providers.ts'
import { isShortOfCredits } from '../credits/credit-watch.ts'
import { AiRunFollower } from '../runs/ai-run-follower.ts'
import { AiToolRun, aiRunFailureText, isFailedResult } from '../runs/ai-tool-run.ts'
import { aiToolsRepositoryProvider } from '../runs/ai-tools-repository.ts'
import { isRecent, RunRecord, type StartedRun, sentFor } from '../runs/run-record.ts'
import { isLost } from '../runs/start-ai-tool-run.ts'
import { unlessGone } from '../runs/unless-gone.ts'
import { type ActionWork, OneAction, type PerformOptions } from './one-action.ts'
import { tellRefusal } from './tell-refusal.ts'

/** What a run gets, and whoever follows it. */
export interface ToolWork extends ActionWork {
  /** Milliseconds between two reads of a run, where that isn't as usual. */
  readonly interval?: number
}

interface ToolActionsOptions {
  /** Where its last run is remembered, for one of several screens of a tool; otherwise the tool's slug. */
  readonly place?: string
  /** Why a run has failed; for `copyText`. */
  readonly failureText?: (code?: string | null) => string
  /**
   * Shows what has come of a run before the lock opens, also of one that was started before the page was opened. Gets
   * nothing after a failed run; not called after a cancelled one.
   */
  readonly ending?: (run: AiToolRun | undefined, action: string) => unknown
  /** Opens the text again that such a run works on. */
  readonly openText?: (id: string) => Promise<unknown>
  /** Which results lie in no history: the last one is there again until something new is typed or asked for. */
  readonly keepsResult?: (run: AiToolRun) => boolean
}

export interface RunOptions {
  /** Another tool than the screen's own. */
  readonly slug?: string
  /** Another way to have the run done than to start it and read it again until it has finished. */
  readonly follow?: (
    container: Container,
    slug: string,
    input: JsonMap,
    work: ToolWork,
  ) => Promise<AiToolRun | undefined>
  /** Milliseconds between two reads of the run. */
  readonly interval?: number
  /** The open text that it works on. */
  readonly textId?: string
  /** The user wants it beside what they asked for before, not in its place: an answer that got lost is no reason to ask. */
  readonly isFurther?: boolean
}

const unanswered =
  'پاسخ درخواست قبلی شما نرسیده است. می‌توانید نتیجه‌اش را بگیرید؛ اگر انجام نشده باشد، همین حالا انجام می‌شود و هزینه‌اش از اعتبار یا سهمیهٔ شما کم می‌شود.'
const paidBefore =
  'درخواست قبلی شما انجام شده و هزینه‌اش از اعتبار یا سهمیهٔ شما کم شده است. نتیجه‌اش را بگیرید؛ اگر درخواست تازه را هم می‌خواهید، دکمه‌اش را دوباره بزنید.'
const paidInVain =
  'نتیجه نرسید، اما اعتبار آن کسر شده است. پیش از تلاش دوباره، تاریخچه را ببینید یا به پشتیبانی بگویید.'

/** For a call that a server need not have. */
function unlessUnable(failure: unknown): undefined {
  if (!(failure instanceof ApiException) || isLost(failure)) throw failure
}

/**
 * What the user has a tool's screen do: one action at a time, each seen through until its result shows. It ends with the
 * page and with the session, but what a guest has begun goes on when they sign in. A run goes on in any case: it is
 * remembered until its result has shown. Labels and texts are handed in as the user reads them.
 */
export class ToolActions extends OneAction {
  /** While it is told what has come of a run that has cost credits. */
  #isPaid = false
  /** Of the run that has come to nothing here: who had put the phone away reads that later. */
  #failed: RunRecord | undefined
  /** The page was opened with nothing new, and has done nothing since. */
  #isUnused = false
  /** Nothing was done or shown here yet. */
  #isBlank = true
  /** Of the run that was last followed or shown here, unless the user has left it for something else. */
  #ownKey: string | undefined
  /** The form says something else by now than what was last asked for. */
  isTypedSince = () => false

  constructor(
    container: Container,
    slug: string,
    private readonly options: ToolActionsOptions = {},
  ) {
    super(container, slug)
  }

  /** Starts a paid run and gives it back once it has completed with a result; `input` may upload something first. */
  run(
    action: string,
    input: JsonMap | ((work: ToolWork) => Promise<JsonMap>),
    busyLabel: string,
    { slug = this.slug, follow = AiRunFollower.run, interval, textId, isFurther }: RunOptions = {},
  ): Promise<AiToolRun | undefined> {
    const start = async (work: ToolWork, record: RunRecord) => {
      const body = typeof input === 'function' ? await input(work) : input
      const run = { tool: slug, input: body, action, busyLabel, textId: textId ?? null, isGuests: !this.#isSignedIn }
      if (!isFurther && (await this.#hasPaidBefore(run))) {
        const onAgain = () => void this.resumeLast({})
        if (!work.signal.aborted) this.refuse(copyText(paidBefore), 'unanswered', { isLost: true, onAgain })
        return undefined
      }
      // Whoever has left or let go of it meanwhile must not find it started later.
      if (work.signal.aborted) return undefined
      const request = record.requestFor(run)
      this.#ownKey = record.latest?.key
      return follow(this.container, slug, request, { ...work, interval })
    }
    return this.#follow(action, busyLabel, start, { textId })
  }

  /** Sees a run through that began earlier. */
  resume(
    action: string,
    runId: string,
    busyLabel: string,
    options: Pick<PerformOptions, 'textId'> = {},
  ): Promise<AiToolRun | undefined> {
    const follow = (work: ToolWork, record: RunRecord) => {
      const { unseen } = record
      if (unseen?.runId === runId) {
        record.follow(unseen)
        this.#ownKey = unseen.key
      }
      return AiRunFollower.resume(this.container, runId, work)
    }
    return this.#follow(action, busyLabel, follow, { ...options, isResumed: true })
  }

  /** The user has waited long enough: the server gives a run up, and charges nothing for it. */
  async callOff() {
    const { run, action = '', busyLabel = '', textId, onCallOff } = this.state
    if (onCallOff) {
      this.free()
      return onCallOff()
    }
    if (!run) return
    const { runId } = run
    let goesOn = false
    const giveUp = async () => {
      goesOn = !(await this.#giveUp(runId))
      if (!goesOn) await this.options.ending?.(undefined, action)
    }
    const onRefused = (refusal: ApiException) => {
      goesOn = true
      tellRefusal(refusal)
    }
    this.free()
    await this.perform('call-off', giveUp, { busyLabel: copyText('در حال لغو…'), onRefused })
    if (goesOn) await this.resume(action, runId, busyLabel, { textId })
  }

  /** False where the run has finished: what has come by now is paid for. */
  async #giveUp(runId: string): Promise<boolean> {
    const repository = this.container.read(aiToolsRepositoryProvider)
    /** Nothing where it is gone. */
    const read = () => repository.fetchAiToolRun(runId).catch(unlessGone)
    const latest = await read()
    if (latest && !latest.isActive) return false
    if (latest) await unlessDone(repository.callOffRun(runId), async () => (await read()) === undefined)
    this.letGoOf(runId)
    reloadAiCredits(this.container)
    return true
  }

  /**
   * For a page that opens: shows what has come of the user's last run here, or will. Nothing comes over what the page was
   * opened with, such as a text or an id.
   */
  async resumeLast(openedWith: object) {
    if (Object.values(openedWith).some(Boolean) || this.state.action !== undefined) return
    const record = this.#record()
    const { unseen, latest } = record
    const hasRoomForResult = this.#isBlank && !this.isTypedSince()
    this.#isBlank &&= !latest
    this.#isUnused = !unseen
    if (!latest || (latest.result && !hasRoomForResult)) return
    this.#ownKey = latest.key
    const { action, textId, runId, result } = latest
    if (textId) await this.options.openText?.(textId)
    if (result) return void this.options.ending?.(AiToolRun.fromJson(result), action)
    if (runId || this.#isStillWanted(latest)) return this.#resume(latest)
    // Nobody knows whether it ever reached the server: sending it again may begin it, and cost.
    record.follow(latest)
    record.recordTold()
    this.refuse(copyText(unanswered), 'unanswered', { onAgain: () => void this.#resume(latest) })
  }

  /**
   * Whoever was told that a request got lost, and then changed it, doesn't want to pay for both: the one before is called
   * off. True where that comes too late; then it waits to be shown.
   */
  async #hasPaidBefore(request: Pick<StartedRun, 'tool' | 'input'>): Promise<boolean> {
    const record = this.#record()
    const lost = record.lostBefore(request)
    if (!lost) return false
    const repository = this.container.read(aiToolsRepositoryProvider)
    const run = await repository.callOffRequest(lost.key).catch(unlessUnable)
    if (run === undefined) return false
    record.follow(lost)
    if (run) record.recordRun(run)
    else record.forget()
    return run !== null
  }

  async #resume(latest: StartedRun) {
    const { action, busyLabel, textId, runId, tool } = latest
    const follow = async (work: ToolWork, record: RunRecord) => {
      record.follow(latest)
      // Its answer was lost. The file that it reads may be gone from the phone, so nobody could ask for the same again.
      if (!runId) return AiRunFollower.run(this.container, tool, sentFor(latest), work)
      try {
        const run = await AiRunFollower.resume(this.container, runId, work)
        // Its user has deleted what it made.
        return run?.failureCode === 'cancelled' ? undefined : run
      } catch (failure) {
        unlessGone(failure)
        return undefined
      }
    }
    await this.#follow(action, busyLabel, follow, { textId: textId ?? undefined, isResumed: true })
  }

  /** Whether the user has asked for just this and left before they heard what came of it. */
  isAwaited(input: JsonMap): boolean {
    const awaited = this.#record().awaitedFor({ tool: this.slug, input })
    return awaited !== undefined && this.#isStillWanted(awaited)
  }

  /** Nobody has seen yet what came of the user's last run here. */
  get isRunUnseen(): boolean {
    return this.#record().unseen !== undefined
  }

  /** After a refusal the server may have dropped the files that it was given; but credits are bought without losing them. */
  get needsFilesAgain(): boolean {
    const { error } = this.state
    return error !== undefined && !error.isLost && !isShortOfCredits(error.code)
  }

  /** The user looks at something else meanwhile. The run shows again when the page is opened next. */
  leaveRun() {
    if (!this.state.run) return
    this.#ownKey = undefined
    this.free()
  }

  /** Something new was typed: what has shown before makes room for that. */
  forgetResult() {
    this.#record().forgetResult()
  }

  /**
   * The user wants something else: the run that is followed here, or still waited for, is forgotten. One that goes on
   * without this page isn't meant, and who asks for the same again has paid already.
   */
  letGo() {
    const record = this.#record()
    if (record.latest?.key === this.#ownKey) {
      if (this.state.isRun && !this.#isSignedIn) void this.#callOffUnseen(record)
      record.letGo()
    }
    this.free()
  }

  /** Guests have no history to find it in, and only a few runs a day. */
  async #callOffUnseen({ unseen }: RunRecord) {
    // What got lost before this keeps its key, for who asks for the same again.
    if (!unseen || unseen.isLost) return
    const repository = this.container.read(aiToolsRepositoryProvider)
    if (unseen.runId) await repository.deleteAiToolRun(unseen.runId).catch(unlessRefused)
    else await repository.callOffRequest(unseen.key).catch(unlessRefused)
  }

  /** The user has deleted a text, or a run: what still works on that ends with it, also where it was left to itself. */
  letGoOf(id: string) {
    const { textId, run } = this.state
    const record = this.#record()
    const { unseen } = record
    if ([unseen?.textId, unseen?.runId].includes(id)) record.letGo()
    if ([textId, run?.runId].includes(id)) this.free()
  }

  /** The usual texts say that nothing was charged. */
  override refuse(text: string, code?: string, more?: Parameters<OneAction['refuse']>[2]) {
    if (code === 'unusable' && this.#isPaid) super.refuse(copyText(paidInVain), 'paid_in_vain', more)
    else super.refuse(text, code, more)
  }

  /** A run has ended well, and brought nothing all the same. */
  tellNothingCame() {
    this.refuse(this.#failureText(), 'unusable')
  }

  /** The user has read it, and wants nothing done about it. */
  closeError() {
    if (this.state.error?.onAgain) this.#record().setAside()
    this.clearError()
  }

  /** After a guest's sign-in neither the guest's allowance nor its limit means anything any more. */
  forgetGuest() {
    this.update({ guestRemaining: undefined, error: undefined })
    // Whose session the server had ended finds their run again.
    if (this.#isUnused) void this.resumeLast({})
  }

  protected override onAction() {
    this.#failed?.recordTold()
    this.#failed = undefined
    this.#isUnused = false
    this.#isBlank = false
  }

  get #isSignedIn(): boolean {
    return this.container.read(authStateProvider) === 'signedIn'
  }

  /** And costs no more than when it was asked for. */
  #isStillWanted(run: StartedRun): boolean {
    const wasFree = run.isGuests && this.#isSignedIn
    return isRecent(run) && !wasFree && !this.isTypedSince()
  }

  #record(): RunRecord {
    return new RunRecord(this.container, this.options.place ?? this.slug)
  }

  #failureText(code?: string | null): string {
    const { failureText = aiRunFailureText } = this.options
    return copyText(failureText(code))
  }

  #follow(
    action: string,
    busyLabel: string,
    follow: (work: ToolWork, record: RunRecord) => Promise<AiToolRun | undefined>,
    options: Pick<PerformOptions, 'textId' | 'isResumed'> = {},
  ): Promise<AiToolRun | undefined> {
    const see = async (work: ToolWork) => {
      const record = this.#record()
      const onRun = (run: AiToolRun) => {
        record.recordRun(run)
        work.onRun(run)
      }
      try {
        const run = await follow({ ...work, onRun }, record)
        if (run) record.recordRun(run)
        if (work.signal.aborted) return undefined
        const result = run ? await this.#show(run, action) : undefined
        if (work.signal.aborted) return result
        if (result && this.options.keepsResult?.(result)) record.keepResult(result)
        else record.forget()
        return result
      } catch (failure) {
        if (!(failure instanceof ApiException)) throw failure
        const isShown = !work.signal.aborted
        record.recordFailure(failure, { isTold: isShown && !appLifecycle.isPaused })
        if (failure.kind === 'CANCELLED' || !isShown) throw failure
        this.#failed = record
        this.showRefusal(failure)
        await this.options.ending?.(undefined, action)
        return undefined
      } finally {
        reloadAiCredits(this.container)
      }
    }
    return this.perform(action, see, { ...options, busyLabel, isRun: true })
  }

  /** Gives the run back if it has brought something. */
  async #show(run: AiToolRun, action: string): Promise<AiToolRun | undefined> {
    if (run.guestRemaining !== null) this.update({ guestRemaining: run.guestRemaining })
    const isCompleted = run.status === 'completed'
    this.#isPaid = Number(run.chargedCredits ?? 0) > 0
    const isUsable = isCompleted && !isFailedResult(run.result.action) && !isFailedResult(run.result.status)
    const { failureCode, failureMessage } = run
    const why = failureMessage ? copyText(failureMessage) : this.#failureText(failureCode)
    if (!isCompleted) this.refuse(why, failureCode ?? 'failed')
    else if (!isUsable) this.refuse(run.output.trim() || this.#failureText(), 'unusable')
    await this.options.ending?.(isCompleted ? run : undefined, action)
    this.#isPaid = false
    return isUsable ? run : undefined
  }
}
