/** What one side said, as the server gets it. */
export type TranscriptEntry = { readonly role: 'user' | 'assistant'; readonly text: string }

/** What one side said, as it shows. */
export interface TranscriptItem extends TranscriptEntry {
  /** The text still grows. */
  readonly partial: boolean
}

/** What is said in a call, for the screen and for the server. */
export class CallTranscript {
  items: readonly TranscriptItem[] = []
  #answer = { id: '', text: '' }
  /** The provider goes on telling of an answer that was cut short. */
  #finishedId = ''

  constructor(
    /** What the server has not got yet. */
    public pending: readonly TranscriptEntry[] = [],
  ) {}

  addUserTurn(text: string) {
    this.pending = [...this.pending, { role: 'user', text }]
    this.#show({ role: 'user', text, partial: false })
  }

  growAnswer(id: string, delta: string) {
    if (this.#isFinished(id)) return
    this.#answer = { id, text: this.#answer.text + delta }
    this.#show({ role: 'assistant', text: this.#answer.text, partial: true })
  }

  /** Ends an answer; without its whole text, as far as it has come. */
  finishAnswer(id = this.#answer.id, wholeText = '') {
    if (this.#isFinished(id)) return
    const text = (wholeText || this.#answer.text).trim()
    this.#answer = { id: '', text: '' }
    if (id) this.#finishedId = id
    if (!text) return
    this.pending = [...this.pending, { role: 'assistant', text }]
    this.#show({ role: 'assistant', text, partial: false })
  }

  takePending(): readonly TranscriptEntry[] {
    const entries = this.pending
    this.pending = []
    return entries
  }

  /** What could not be delivered goes with the next report. */
  putBack(entries: readonly TranscriptEntry[]) {
    this.pending = [...entries, ...this.pending]
  }

  #isFinished = (id: string) => id !== '' && id === this.#finishedId

  #show(item: TranscriptItem) {
    const last = this.items.at(-1)
    const grows = last?.partial && last.role === item.role
    this.items = [...(grows ? this.items.slice(0, -1) : this.items), item]
  }
}
