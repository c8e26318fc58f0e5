import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { ToolActions } from '../actions/tool-actions.ts'

interface VersionedDocumentOptions<Item> {
  /** Reads it again, as the screen needs it now. */
  readonly read: (open: Item) => Promise<Item>
  /** The server still works on it: it is read again until that has ended. */
  readonly isUnfinished: (open: Item) => boolean
  /** `before` only when it is the same document. */
  readonly onShow?: (open: Item, before: Item | undefined) => void
  /** What users read once somebody else's newer text has been loaded; without it the server's own words. */
  readonly conflictText?: string
}

interface EditOptions<Item> {
  /**
   * Whether a text has the change already. An earlier attempt may have stored it whose answer was lost, and then the
   * next one is refused as too old: that is no conflict with anybody.
   */
  readonly isStored?: (open: Item) => boolean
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

  async reload(): Promise<void> {
    const open = this.state
    if (!open) return
    this.#turn += 1
    const turn = this.#turn
    const answer = await this.options.read(open)
    if (turn === this.#turn && answer.version >= open.version) this.show(answer)
  }

  /** One after another, each with the version of its turn, beside whatever action runs. The screen keeps what it shows. */
  save(patch: (open: Item) => Promise<Item>): Promise<Item> {
    const saved = this.#saving.then(async () => {
      const open = this.state
      if (!open) throw new ApiException('CANCELLED', '')
      const stored = await patch(open)
      this.#turn += 1
      if (this.state?.id === stored.id) this.state = stored
      return stored
    })
    this.#saving = saved.catch(() => {})
    return saved
  }

  /**
   * True once it is stored. After a conflict the server's text is there before the user is told. Leave the signal of
   * `ToolActions` out of the call: leaving the page would cancel what the user has just saved.
   */
  async edit(
    operation: string,
    patch: (open: Item) => Promise<Item>,
    { isStored, onRefused = (refusal) => this.#showRefusal(refusal) }: EditOptions<Item> = {},
  ): Promise<boolean> {
    const before = this.state
    const stored = await this.actions.perform(
      `edit:${operation}`,
      async () => {
        try {
          return await this.save(patch)
        } catch (failure) {
          if (!isStale(failure)) throw failure
          await this.reload().catch(unlessRefused)
          const latest = this.state
          if (latest && latest.version !== before?.version && isStored?.(latest)) return latest
          throw failure
        }
      },
      { busyLabel: copyText('در حال ذخیره…'), onRefused },
    )
    if (stored && this.state?.id === stored.id) this.options.onShow?.(stored, before)
    return stored !== undefined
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

  /** What somebody else has changed is no failure. */
  #showRefusal(refusal: ApiException) {
    const { conflictText } = this.options
    const message = refusal.outcomeCode === 'conflict' && conflictText ? conflictText : refusal.firstMessage
    showToast(copyText(message), isStale(refusal) ? 'warning' : 'danger')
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
    } catch (failure) {
      // Gone, or no longer the user's: what is shown stays, nobody asks again.
      if (!(failure instanceof ApiException)) throw failure
    }
  }
}

/** Somebody else has changed the text, or the server is still at it. */
const isStale = (failure: unknown): failure is ApiException =>
  failure instanceof ApiException && ['conflict', 'busy'].includes(failure.outcomeCode ?? '')
