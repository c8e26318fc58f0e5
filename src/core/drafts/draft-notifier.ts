import { draftsProvider, sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { draftFromJson, draftToJson, restored } from './draft-json.ts'
import type { DraftOptions, DraftPlace } from './drafts.ts'

interface KeepDraftOptions extends DraftOptions {
  /** What the page was opened with, such as a shared text: it begins with that and not with an older draft. */
  readonly startedWith?: string
}

/** Some members of a state, and of those all or some. */
export type Typed<State> = { readonly [Name in keyof State]?: Partial<State[Name]> }

interface Draft<State> {
  readonly place: DraftPlace
  typed(state: State): Typed<State>
  readonly startedWith: string | undefined
}

/** A notifier in whose page users type: what it names with `keepDraft` outlives the page. */
export abstract class DraftNotifier<State> extends Notifier<State> {
  #draft: Draft<State> | undefined
  #lastSeen = ''
  /** The page before anything was typed. */
  #blank = ''
  /** What the server has. */
  #sent = ''
  #stopListening = () => {}

  constructor(
    protected readonly container: Container,
    initial: State,
  ) {
    super(initial)
  }

  /**
   * Begins with what the user had typed in this place, and keeps what they type from now on. For the constructor:
   * `this.keepDraft('support/new', ({ subject, text }) => ({ subject, text }))`.
   * Leave out files, which can't be kept. Whoever changes what stands in the lists of `typed` renames the place.
   */
  protected keepDraft(
    place: string,
    typed: (state: State) => Typed<State>,
    { startedWith, isSecret }: KeepDraftOptions = {},
  ) {
    const opened = this.container.read(draftsProvider).open(place, { isSecret })
    this.#draft = { place: opened, typed, startedWith: startedWith || undefined }
    this.#blank = this.#json()
    this.#lastSeen = this.#blank
    this.subscribe(() => this.#keep())
    this.#restore()
  }

  /** The server has what stood here when it was sent. Also for an answer that comes when the page is closed. */
  protected endDraft(sent: State = this.state) {
    if (!this.#draft) return
    const { place } = this.#draft
    this.#sent = this.#json(sent)
    if (place.text === this.#sent) place.keep(undefined)
  }

  /** What the server has had is asked for once more: it is a draft again until that has come to something. */
  protected renewDraft() {
    if (!this.#draft) return
    this.#sent = ''
    this.#lastSeen = ''
    this.#keep()
  }

  /** What is typed here belongs to another place now, such as a conversation that has just begun. */
  protected moveDraft(place: string) {
    if (!this.#draft) return
    const { text } = this.#draft.place
    this.#draft.place.keep(undefined)
    this.#draft = { ...this.#draft, place: this.container.read(draftsProvider).open(place) }
    this.#draft.place.keep(text)
  }

  override open() {
    super.open()
    if (this.#draft) this.#stopListening = this.container.listen(sessionCounterProvider, () => this.#takeBack())
  }

  override close() {
    this.#stopListening()
    super.close()
  }

  #json(state = this.state): string {
    const draft = this.#draft!
    return draftToJson({ startedWith: draft.startedWith, typed: draft.typed(state) })
  }

  #keep() {
    const json = this.#json()
    if (json === this.#lastSeen) return
    this.#lastSeen = json
    this.#draft!.place.keep(json === this.#blank || json === this.#sent ? undefined : json)
  }

  #restore() {
    const draft = this.#draft!
    const { text } = draft.place
    if (text === undefined) return
    const { startedWith, typed } = draftFromJson(text)
    if (draft.startedWith !== undefined && draft.startedWith !== startedWith) return
    this.update(restored(this.state, typed) as State)
  }

  /** A user has signed in while the page stayed open. */
  #takeBack() {
    if (this.#json() === this.#blank) this.#restore()
  }
}
