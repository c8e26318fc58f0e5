import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import type { JsonMap } from '#core/api/json.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { PerformOptions } from '../actions/one-action.ts'
import { tellRefusal } from '../actions/tell-refusal.ts'
import type { RunOptions, ToolActions } from '../actions/tool-actions.ts'
import { type AiToolRun, isFailedResult } from '../runs/ai-tool-run.ts'

interface VersionedDocumentOptions<Item> {
  /** Reads one as the screen needs it now. */
  readonly read: (id: string) => Promise<Item>
  /**
   * Sends one change to that version; the server refuses it where there is a newer one. Leave the signal of
   * `ToolActions` out of the call: leaving the page would cancel what the user has just saved. Only what the AI does can
   * be called off, by the signal that comes along.
   */
  readonly patch: (open: Item, operation: string, fields: JsonMap, signal?: AbortSignal) => Promise<Item>
  /** What `rework` calls its id, such as "quiz_id". */
  readonly idField?: string
  /** Whether there is anything to see: an answer may only name what was made, or stored in place of `before`. */
  readonly isWhole?: (item: Item, before?: Item) => boolean
  /** The server still works on it: it is read again until that has ended. */
  readonly isUnfinished: (open: Item) => boolean
  /** True once it has been led to another screen, where it belongs; it then doesn't show here. */
  readonly showsElsewhere?: (item: Item) => boolean
  /** `before` only when it is the same document. */
  readonly onShow?: (open: Item, before: Item | undefined) => void
  /** It was deleted elsewhere: the user has been told, and nothing is open any more. */
  readonly onGone?: () => void
  /** What users read once somebody else's newer text has been loaded; without it the server's own words. */
  readonly conflictText?: string
}

/** What a change sends; as a function, made from the version that it is sent for. */
type Fields<Item> = JsonMap | ((open: Item) => JsonMap)

interface EditOptions<Item> {
  /**
   * Whether a text has the change already. An earlier attempt may have stored it whose answer was lost, and then the
   * next one is refused as too old: that is no conflict with anybody.
   */
  readonly isStored: (latest: Item) => boolean
  /** For a change that the AI makes: what it does meanwhile. It takes long, so the user may call it off. */
  readonly thinkingLabel?: string
  readonly onRefused?: (error: ApiException) => void
}

const rereadAfter = 3000

/**
 * One open text that the server keeps in versions. An answer counts only while that text is still open, and only if
 * nothing was shown, asked for or changed since.
 */
export class VersionedDocument<Item extends { readonly id: string; readonly version: number }> extends Notifier<
  Item | undefined
> {
  #turn = 0
  /** Which version the last run has brought. */
  #brought = 0
  #saving: Promise<unknown> = Promise.resolve()
  #following = new AbortController()
  #stopListening = () => {}

  constructor(
    private readonly actions: ToolActions,
    private readonly options: VersionedDocumentOptions<Item>,
  ) {
    super(undefined)
  }

  show(next: Item | undefined) {
    const before = this.state?.id === next?.id ? this.state : undefined
    this.#turn += 1
    this.state = next
    if (next) this.options.onShow?.(next, before)
    if (!before) this.#follow()
  }

  /** Opens one that the server keeps. Gives it once it shows here. */
  async load(id: string): Promise<Item | undefined> {
    const read = async () => {
      // What was typed into the one before goes there first.
      await this.#saving
      return this.options.read(id)
    }
    const item = await this.actions.perform('open', read, { busyLabel: copyText('در حال باز کردن…') })
    if (!item || this.options.showsElsewhere?.(item)) return undefined
    this.show(item)
    return item
  }

  /** Shows the text that a run has brought, before its action ends. False where nothing came: the user is told so. */
  async take(run: AiToolRun | undefined, text: Item | null | undefined): Promise<boolean> {
    if (!run || [run.result.action, run.result.status].some(isFailedResult)) {
      // What it tried to change may have changed all the same.
      await this.reload().catch(unlessRefused)
      return false
    }
    const hasCome = await this.#showBrought(text)
    if (!hasCome) this.actions.tellNothingCame()
    return hasCome
  }

  /**
   * Has a run change the open text as it stands now. The same request brings what was done earlier if the answer to that
   * got lost: where the text has changed since, it is done once more.
   */
  async rework(
    action: string,
    fields: JsonMap,
    busyLabel: string,
    options: Pick<RunOptions, 'isFurther'> = {},
  ): Promise<AiToolRun | undefined> {
    if (!this.state) return undefined
    const { id, version } = this.state
    const { idField = 'id' } = this.options
    const run = () => this.actions.run(action, { ...fields, [idField]: id }, busyLabel, { ...options, textId: id })
    this.#brought = version
    const done = await run()
    const { error } = this.actions.state
    if (!done && error && !error.isLost) await this.#closeIfGone()
    return done && this.#brought < version ? run() : done
  }

  async reload(): Promise<void> {
    const open = this.state
    if (!open) return
    this.#turn += 1
    const turn = this.#turn
    const answer = await this.options.read(open.id)
    if (turn === this.#turn && answer.version >= open.version) this.show(answer)
  }

  /**
   * One after another, each with the version of its turn, beside whatever action runs. The screen keeps what it shows,
   * unless somebody else has changed the text: then that shows before this fails.
   */
  save(operation: string, fields: Fields<Item>, signal?: AbortSignal): Promise<Item> {
    const id = this.state?.id
    const saved = this.#saving.then(async () => {
      const open = this.state
      if (!open || open.id !== id) throw new ApiException('CANCELLED', '')
      const stored = await this.#send(open, operation, typeof fields === 'function' ? fields(open) : fields, signal)
      this.#turn += 1
      if (this.state?.id === stored.id) this.state = stored
      return stored
    })
    this.#saving = saved.catch(() => {})
    return saved
  }

  /** What the user changes by hand: true once it is stored. */
  edit(operation: string, fields: Fields<Item>, options: EditOptions<Item>): Promise<boolean> {
    const { isStored, thinkingLabel, onRefused } = options
    const before = this.state
    const thinking = thinkingLabel === undefined ? undefined : new AbortController()
    const store = async () => {
      try {
        return await this.save(operation, fields, thinking?.signal)
      } catch (failure) {
        const latest = this.state
        if (isStale(failure) && latest && latest.version !== before?.version && isStored(latest)) return latest
        throw failure
      }
    }
    const onCallOff = () => {
      thinking?.abort()
      // It may have been done just then.
      void this.reload().catch(unlessRefused)
    }
    return this.#perform(operation, store, {
      onRefused,
      ...(thinking && { busyLabel: thinkingLabel, onCallOff }),
    })
  }

  /** Brings an earlier version back. What it replaces is kept like all others, so nobody's newer text is in its way. */
  restore(version: number): Promise<boolean> {
    const store = () => this.save('restore', { version })
    return this.#perform('restore', () =>
      store().catch((failure) => (isStale(failure) ? store() : Promise.reject(failure))),
    )
  }

  protected override onOpen() {
    let wasBusy = false
    this.#stopListening = this.actions.subscribe(() => {
      const isBusy = this.actions.state.action !== undefined
      if (isBusy === wasBusy) return
      wasBusy = isBusy
      this.#follow()
    })
    this.#follow()
  }

  protected override onClose() {
    this.#stopListening()
    this.#following.abort()
  }

  async #perform(
    operation: string,
    store: () => Promise<Item>,
    {
      busyLabel = copyText('در حال ذخیره…'),
      onRefused = (refusal) => this.#showRefusal(refusal),
      onCallOff,
    }: PerformOptions = {},
  ): Promise<boolean> {
    const before = this.state
    const stored = await this.actions.perform(`edit:${operation}`, store, { busyLabel, onRefused, onCallOff })
    if (stored && this.state?.id === stored.id) this.options.onShow?.(stored, before)
    return stored !== undefined
  }

  /** A refusal for a newer text becomes the reason why that could not be read, if it couldn't. */
  async #send(open: Item, operation: string, fields: JsonMap, signal?: AbortSignal): Promise<Item> {
    const { isWhole = () => true } = this.options
    try {
      const stored = await this.options.patch(open, operation, fields, signal)
      return isWhole(stored, open) || !isWhole(open) ? stored : await this.options.read(open.id)
    } catch (failure) {
      if (!isStale(failure)) throw failure
      const latest = await this.options.read(open.id)
      if (this.state?.id === latest.id && latest.version >= this.state.version) this.show(latest)
      throw failure
    }
  }

  /** What somebody else has changed is no failure. */
  #showRefusal(refusal: ApiException) {
    const { conflictText } = this.options
    if (!isStale(refusal)) return tellRefusal(refusal)
    const message = refusal.outcomeCode === 'conflict' && conflictText ? conflictText : refusal.firstMessage
    showToast(copyText(message), 'warning')
  }

  /**
   * Whoever doesn't see what they have paid for has it made again: so what an answer only names is read until it is
   * there. False where nothing came.
   */
  async #showBrought(brought: Item | null | undefined): Promise<boolean> {
    if (!brought?.id) {
      // It may have changed the open text all the same.
      const before = this.state?.version
      await this.reload().catch(unlessRefused)
      return this.state?.version !== before
    }
    const { isWhole = () => true, isUnfinished, showsElsewhere } = this.options
    const isThere = (item: Item) => isWhole(item) || isUnfinished(item)
    const item = isThere(brought) ? brought : await this.#readPaid(brought.id)
    this.#brought = item.version
    // A run that ended long ago brings the text as it was then.
    if (this.state?.id === item.id && item.version < this.state.version) await this.reload().catch(unlessRefused)
    else if (!showsElsewhere?.(item)) this.show(item)
    return isThere(item)
  }

  /** As long as the action lasts that has brought it. */
  async #readPaid(id: string): Promise<Item> {
    const { action } = this.actions.state
    const stop = new AbortController()
    const stopListening = this.actions.subscribe(() => this.actions.state.action !== action && stop.abort())
    const wait = (reads: number) => (reads === 0 ? 0 : rereadAfter)
    try {
      const reads = followRecord(() => this.options.read(id), { isActive: () => false, wait, signal: stop.signal })
      for await (const item of reads) return item
      throw new ApiException('CANCELLED', '')
    } finally {
      stopListening()
    }
  }

  /** While the server still works on it, and no action of the user's does. */
  #follow() {
    this.#following.abort()
    const { isUnfinished } = this.options
    if (!this.isOpen || !this.state || !isUnfinished(this.state) || this.actions.state.action !== undefined) return
    this.#following = new AbortController()
    void this.#reread(this.#following.signal)
  }

  async #reread(signal: AbortSignal) {
    const isActive = () => this.state !== undefined && this.options.isUnfinished(this.state)
    const reads = followRecord(() => this.reload(), { isActive, wait: () => rereadAfter, signal })
    try {
      for await (const _ of reads);
      // What was refused meanwhile can be done now.
      if (!signal.aborted && this.actions.state.error?.code === 'busy') this.actions.clearError()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      // With the session the whole page ends.
      if (failure.category !== 'auth') this.#closeGone()
    }
  }

  /** Nobody can do again what was tried with a text that was deleted meanwhile. */
  async #closeIfGone() {
    try {
      await this.reload()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (failure.kind !== 'NOT_FOUND' || !this.state) return
      this.actions.clearError()
      this.#closeGone()
    }
  }

  #closeGone() {
    this.show(undefined)
    showToast(copyText('دیگر در دسترس نیست؛ شاید جای دیگری حذف شده باشد.'), 'warning')
    this.options.onGone?.()
  }
}

/** Somebody else has changed the text, or the server is still at it. */
const isStale = (failure: unknown): failure is ApiException =>
  failure instanceof ApiException && ['conflict', 'busy'].includes(failure.outcomeCode ?? '')
