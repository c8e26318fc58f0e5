import { authStateProvider, draftsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { draftFromJson, draftToJson, filesIn, lacksFiles, restored } from './draft-json.ts'
import { type DraftOptions, type DraftPlace, placeBefore } from './drafts.ts'

interface KeepDraftOptions extends DraftOptions {
  /** What the page was opened with, such as a shared text: it begins with that and not with an older draft. */
  readonly startedWith?: string
}

/** Some members of a state, and of those all or some. */
export type Typed<State> = { readonly [Name in keyof State]?: Partial<State[Name]> }

interface Draft<State> extends KeepDraftOptions {
  readonly name: string
  typed(state: State): Typed<State>
}

/** A notifier in whose page users type: what it names with `keepDraft` outlives the page. */
export abstract class DraftNotifier<State> extends Notifier<State> {
  #draft: Draft<State> | undefined
  #place: DraftPlace | undefined
  /** What this page has last read or written there. */
  #kept: string | undefined
  #lastSeen = ''
  /** The page before anything was typed; none where it was opened with something. */
  #blank: string | undefined
  /** What the server has. */
  #sent: string | undefined
  #lacksFiles = false
  #stopListening = () => {}

  constructor(
    readonly container: Container,
    initial: State,
  ) {
    super(initial)
  }

  /**
   * Begins with what the user had typed in this place, and keeps what they type from now on. For the constructor:
   * `this.keepDraft('support/new', ({ subject, text }) => ({ subject, text }))`.
   * Files outlive the page, but no restart; a record that has one as its `file` goes with it. Whoever changes what stands
   * in the lists of `typed` renames the place.
   */
  protected keepDraft(place: string, typed: (state: State) => Typed<State>, options: KeepDraftOptions = {}) {
    this.#draft = { name: place, typed, ...options }
    this.#lastSeen = this.#json()
    if (!options.startedWith) this.#blank = this.#lastSeen
    this.subscribe(() => this.#follow())
    this.#restore(this.#draft)
  }

  /**
   * What stands here is on its way to the server, maybe once more: it is a draft until that has come to something. Before,
   * a text that was only handed over is not kept.
   */
  protected holdDraft() {
    this.#sent = undefined
    if (this.#draft) this.#keep(this.#json(), { isHeld: true })
  }

  /** What stands here was not sent after all. */
  protected releaseDraft() {
    if (this.#draft) this.#keep(this.#json())
  }

  protected get hasDraft(): boolean {
    return this.#place?.text !== undefined
  }

  protected get draftName(): string | undefined {
    return this.#draft?.name
  }

  /** What is typed here, to compare it with what another page at the same place has sent. */
  protected get draftText(): string {
    return this.#json()
  }

  /** Nothing was typed since `holdDraft`, also when the page was left meanwhile. */
  protected get isDraftHeld(): boolean {
    return readDraft(this.#place).isHeld === true
  }

  /** The server has what stood here when it was sent. Also for an answer that comes when the page is closed. */
  protected endDraft(sent: State = this.state) {
    if (!this.#draft) return
    this.#sent = this.#json(sent)
    // The same place may be open once more, and say something else by now.
    const { typed } = readDraft(this.#place)
    if (typed && draftToJson(typed) === this.#sent) this.#write(undefined)
  }

  /** What is typed here belongs to another place now, such as a conversation that has just begun. */
  protected moveDraft(name: string) {
    if (!this.#draft || name === this.#draft.name) return
    this.#draft = { ...this.#draft, name }
    const { text, files } = this.#place ?? {}
    this.#write(undefined)
    this.#goTo(this.#openPlace(name))
    this.#write(text, files)
  }

  /** For a page that stays open when the session changes: `forget` empties it, and what stood there stays with its user. */
  protected changeDraftOwner(forget: () => void) {
    this.#place = undefined
    forget()
    if (this.#draft) this.#restore(this.#draft)
  }

  /** Makes a change that nobody has typed, such as to what a form still offers: one that says nothing yet goes on doing so. */
  protected changeUntyped(change: () => void) {
    const isBlank = this.#draft !== undefined && this.#json() === this.#blank
    change()
    if (!isBlank) return
    this.#blank = this.#json()
    this.#keep(this.#blank)
  }

  override open() {
    super.open()
    if (!this.#draft) return
    this.#stopListening = this.container.listen(authStateProvider, () => this.#takeBack())
    if (this.#lacksFiles) this.#tellOfLostFiles()
  }

  override close() {
    this.#stopListening()
    super.close()
  }

  /** A phone that runs short of memory ends the application, mostly while its camera is open. */
  #tellOfLostFiles() {
    this.#lacksFiles = false
    this.#keep(this.#json(), { isHeld: this.isDraftHeld })
    toastQueue.add(copyText('با بسته شدن برنامه، پیوست‌ها پاک شدند. لطفاً دوباره پیوستشان کنید.'), 'warning')
  }

  #json(state = this.state): string {
    return draftToJson(this.#draft!.typed(state))
  }

  #follow() {
    const json = this.#json()
    if (json === this.#lastSeen) return
    this.#lastSeen = json
    this.#keep(json)
  }

  #keep(json: string, { isHeld = false } = {}) {
    const { startedWith = null, typed } = this.#draft!
    const isOver = json === this.#blank || json === this.#sent
    const hasAnotherWritten = this.#place?.text !== this.#kept
    // That is not for a page that is empty or closed to take away.
    if (hasAnotherWritten && (isOver || !this.isOpen)) return
    const text = `{"startedWith":${JSON.stringify(startedWith)},"isHeld":${isHeld},"typed":${json}}`
    this.#write(isOver ? undefined : text, filesIn(typed(this.state)))
  }

  #write(text: string | undefined, files?: readonly File[]) {
    this.#kept = text
    this.#place?.keep(text, files)
  }

  #openPlace(name: string): DraftPlace {
    return this.container.read(draftsProvider).open(name, this.#draft)
  }

  #goTo(place: DraftPlace) {
    this.#place = place
    this.#kept = place.text
  }

  #restore({ name, startedWith }: Draft<State>) {
    // What goes on from something else has a place of its own: the usual draft comes back once that is sent.
    const continued = this.#openPlace(placeBefore(name))
    const isContinued = startedWith || this.#saysMore(continued)
    const place = isContinued ? continued : this.#openPlace(name)
    this.#goTo(place)
    const kept = readDraft(place)
    if (kept.typed && (!startedWith || startedWith === kept.startedWith)) {
      const state = restored(this.state, kept.typed) as State
      this.#lacksFiles = lacksFiles(place.text, place.files)
      // Until the user hears of it the draft goes on naming what is gone: the page may be begun more than once.
      if (this.#lacksFiles) this.#lastSeen = this.#json(state)
      this.update(state)
      if (kept.isHeld) this.holdDraft()
    }
  }

  #saysMore(place: DraftPlace): boolean {
    const { typed } = readDraft(place)
    return typed !== undefined && this.#json(restored(this.state, typed) as State) !== this.#blank
  }

  /** A user has signed in while the page stayed open. */
  #takeBack() {
    if (!this.#draft || this.container.read(authStateProvider) !== 'signedIn') return
    if (this.#json() === this.#blank) return this.#restore(this.#draft)
    // What was typed before the sign-in may have moved, since the user has another text here.
    const continued = this.#openPlace(placeBefore(this.#draft.name))
    if (draftToJson(readDraft(continued).typed) === this.#json()) this.#goTo(continued)
  }
}

const readDraft = (place?: DraftPlace) => draftFromJson(place?.text, place?.files)
