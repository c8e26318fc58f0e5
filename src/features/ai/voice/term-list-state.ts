import type { JsonMap } from '#core/api/json.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { changesOf } from '#core/drafts/draft-json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { unlessGone } from '#features/ai/hub/runs/unless-gone.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'

/** The user's own words for one purpose, as the server keeps them. */
export interface TermList<Term> {
  readonly terms: readonly Term[]
  /** 0 is no limit. */
  readonly maxTerms: number
}

interface TermListOptions {
  /** Reads the list again. */
  readonly reload: () => Promise<unknown>
  /** What the server has of a word now, as it is sent. */
  readonly read: (id: string) => Promise<JsonMap | undefined>
  /** Without an id it is a new one. */
  readonly save: (fields: JsonMap, id?: string) => Promise<unknown>
  /** Reads the list again: whether it has a word that says just this. */
  readonly isStored: (fields: JsonMap) => Promise<boolean>
  readonly remove: (id: string) => Promise<void>
  /** Tells that a new one is stored. */
  readonly addedText: string
}

interface TermListValues {
  /** Terms that take no taps until the list was read again: a change is made to what it shows. */
  readonly changing: ReadonlySet<string>
}

/** Changes the words of a `TermListPage`. */
export class TermListState extends SendingNotifier<TermListValues> {
  constructor(
    override readonly container: Container,
    private readonly options: TermListOptions,
  ) {
    super(container, { changing: new Set() })
  }

  /** What a form says, which began with `before`. True once it is stored. */
  save(fields: JsonMap, id?: string, before: JsonMap = {}): Promise<boolean> {
    const doneText = id === undefined ? this.options.addedText : copyText('ذخیره شد.')
    const call = () => (id === undefined ? this.#create(fields) : this.#saveChanges(id, fields, before))
    return this.#change(id, call, doneText)
  }

  /** A switch in the list; with `before` where all of the word has to be sent. */
  async change(id: string, fields: JsonMap, before?: JsonMap): Promise<void> {
    await this.#change(id, () => (before ? this.#saveChanges(id, fields, before) : this.options.save(fields, id)))
  }

  async remove(id: string, question: string): Promise<void> {
    const asked = { title: copyText('حذف واژه'), message: question, confirmLabel: copyText('حذف'), danger: true }
    if (!(await showConfirmSheet(asked)) || !this.isOpen) return
    await this.#change(id, () => this.options.remove(id).catch(unlessGone), copyText('حذف شد.'))
  }

  /** Another phone may have changed the rest of the word. */
  async #saveChanges(id: string, fields: JsonMap, before: JsonMap) {
    await this.options.save({ ...(await this.options.read(id)), ...changesOf(before, fields) }, id)
  }

  /** Where the answer was lost, the next attempt is told that the word is there already. */
  async #create(fields: JsonMap) {
    try {
      await this.options.save(fields)
    } catch (failure) {
      if (!(await this.options.isStored(fields).catch(() => false))) throw failure
    }
  }

  /** Tells as soon as it is done; the term rests until the list is there again. */
  #change(key = 'new', call: () => Promise<unknown>, doneText?: string): Promise<boolean> {
    const reload = () => this.options.reload().catch(unlessRefused)
    return new Promise((resolve) => {
      const onDone = () => {
        if (doneText) showToast(doneText, 'success')
        resolve(true)
        return reload()
      }
      const onRefused = (refusal: Parameters<typeof tellRefusal>[0]) => {
        tellRefusal(refusal)
        resolve(false)
        return reload()
      }
      void this.send('changing', call, { key, onDone, onRefused }).finally(() => resolve(false))
    })
  }
}
