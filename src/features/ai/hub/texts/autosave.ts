import { ApiException } from '#core/api/api-exception.ts'
import { changeEventsProvider } from '#core/api/providers.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { unsavedWorkProvider } from '#core/api/session/unsaved-work.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { tellRefusal } from '../actions/tell-refusal.ts'

/** `waiting`: something typed isn't stored yet. */
export type AutosaveStatus = 'untouched' | 'waiting' | 'saving' | 'saved' | 'failed'

interface AutosaveOptions<Part> {
  /**
   * Sends a part as it is when its turn comes. Somebody else's change has it called once more: the newer text has to be
   * there by then, as `VersionedDocument.save` sees to. Leave the signal of `ToolActions` out of the call: leaving the
   * page must not cancel it.
   */
  readonly save: (part: Part) => Promise<unknown>
  /** How long users pause before what they typed is sent. */
  readonly pause?: number
}

/** Nobody has to try again themselves. */
const isOffline = 'هنوز ذخیره نشده است؛ با برگشتن اینترنت، خودکار ذخیره می‌شود.'

const firstRetry = 5000
const lastRetry = 80_000

/**
 * Stores what users type without being asked: after a pause, and at once when they leave the page or the application.
 * One save follows the other. A part is unsaved until that very text is stored; while the server can't be reached it is
 * sent again, also after its page has closed.
 */
export class Autosave<Part = 'all'> extends Notifier<AutosaveStatus> {
  /** Each with a mark that every change replaces. */
  readonly #unsaved = new Map<Part, symbol>()
  #timer?: ReturnType<typeof setTimeout>
  #retryIn = firstRetry
  #triesAgain = false
  /** The last failure had nothing to do with the text. */
  #isUnreachable = false
  #saving = Promise.resolve(true)
  #stopListening = () => {}
  readonly #store = () => this.flush()

  constructor(
    private readonly container: Container,
    private readonly options: AutosaveOptions<Part>,
  ) {
    super('untouched')
  }

  /** The user has changed this part. */
  change(part: Part) {
    this.#unsaved.set(part, Symbol())
    this.container.read(unsavedWorkProvider).add(this.#store)
    this.state = 'waiting'
    this.#sendIn(this.options.pause ?? 1000)
  }

  /** An answer that holds older text must not replace this part. */
  isUnsaved(part: Part): boolean {
    return this.#unsaved.has(part)
  }

  /** Sends at once what waits, such as before an action that works on it. True when everything is stored. */
  flush(): Promise<boolean> {
    return this.#send(true)
  }

  /** Another text takes the place of what was typed. */
  forget() {
    clearTimeout(this.#timer)
    this.#unsaved.clear()
    this.#tellStored()
    this.state = 'untouched'
  }

  protected override onOpen() {
    // It may still be sending for the page before.
    this.#stopListening()
    const leaveLifecycle = appLifecycle.listen((state) => state === 'paused' && void this.flush())
    const leaveSession = onSignOut(this.container, () => this.forget())
    const leaveEvents = this.container.read(changeEventsProvider).follow(['all'], () => this.#resend())
    this.#stopListening = () => {
      leaveEvents()
      leaveLifecycle()
      leaveSession()
    }
  }

  protected override onClose() {
    void this.flush()
  }

  /** The user is back, or their network, maybe long after the last try. */
  #resend() {
    if (this.state !== 'failed' || !this.#isUnreachable) return
    this.#retryIn = firstRetry
    void this.flush()
  }

  #sendIn(time: number) {
    clearTimeout(this.#timer)
    this.#timer = setTimeout(() => void this.#send(false), time)
  }

  #send(isUrgent: boolean): Promise<boolean> {
    clearTimeout(this.#timer)
    const saveAll = async () => {
      const isStored = await this.#saveAll(isUrgent)
      if (!this.isOpen && !this.#triesAgain) this.#stopListening()
      return isStored
    }
    // A fault of the application in one save must not end all later ones.
    this.#saving = this.#saving.then(saveAll, saveAll)
    return this.#saving
  }

  async #saveAll(isUrgent: boolean): Promise<boolean> {
    this.#triesAgain = false
    let failure: ApiException | undefined
    do {
      for (const [part, change] of [...this.#unsaved]) {
        if (this.#unsaved.get(part) !== change) continue
        this.state = 'saving'
        const refusal = await this.#save(part)
        // Changed again meanwhile, or forgotten.
        if (this.#unsaved.get(part) !== change) continue
        if (!refusal) this.#unsaved.delete(part)
        else failure = refusal
        if (failure && mayPass(failure)) break
      }
    } while (isUrgent && !failure && this.#unsaved.size > 0)
    if (failure) this.#fail(failure)
    else {
      this.#retryIn = firstRetry
      if (this.#unsaved.size > 0) this.state = 'waiting'
      else if (this.state !== 'untouched') this.state = 'saved'
    }
    if (this.#unsaved.size > 0) return false
    this.#tellStored()
    return true
  }

  #tellStored() {
    this.container.read(unsavedWorkProvider).delete(this.#store)
  }

  async #save(part: Part): Promise<ApiException | undefined> {
    for (let isRepeated = false; ; isRepeated = true) {
      try {
        await this.options.save(part)
        return undefined
      } catch (failure) {
        if (!(failure instanceof ApiException)) throw failure
        // The text that it belongs to is no longer open.
        if (failure.kind === 'CANCELLED') return undefined
        if (isRepeated || failure.outcomeCode !== 'conflict') return failure
      }
    }
  }

  #fail(failure: ApiException) {
    this.state = 'failed'
    if (this.#retryIn === firstRetry && failure.category === 'network') showToast(copyText(isOffline), 'warning')
    else if (this.#retryIn === firstRetry || !mayPass(failure)) tellRefusal(failure)
    this.#isUnreachable = mayPass(failure)
    this.#triesAgain = this.#isUnreachable && this.#retryIn <= lastRetry
    if (!this.#triesAgain) return
    this.#sendIn(this.#retryIn)
    this.#retryIn *= 2
  }
}

/** Nothing is wrong with the text itself. */
const mayPass = ({ category, outcomeCode }: ApiException) =>
  category === 'network' || category === 'server' || outcomeCode === 'busy'
