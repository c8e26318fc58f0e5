import { Notifier } from '#core/state/notifier.ts'
import type { AsyncValue } from '#core/state/providers.ts'
import type { SearchRepository } from './search-repository.ts'
import type { SearchResults } from './search-results.ts'

/** Holds what was found for the newest text; a search that is overtaken ends unseen. */
export class GlobalSearchState extends Notifier<AsyncValue<SearchResults>> {
  #text: string | undefined
  #request = new AbortController()

  constructor(
    private readonly repository: Pick<SearchRepository, 'suggest'>,
    private readonly firstText: string,
  ) {
    super({ loading: true })
  }

  protected override onOpen() {
    void this.#search(this.firstText)
  }

  protected override onClose() {
    this.#request.abort()
  }

  /** The same text is not searched twice, whatever came of it. */
  async runSearch(text: string) {
    if (text.trim() !== this.#text) await this.#search(text)
  }

  async retry() {
    await this.#search(this.#text ?? '')
  }

  async #search(text: string) {
    this.#request.abort()
    const { signal } = (this.#request = new AbortController())
    this.#text = text.trim()
    this.state = { loading: true }
    try {
      const value = await this.repository.suggest(this.#text, signal)
      if (!signal.aborted) this.state = { loading: false, value }
    } catch (error) {
      if (!signal.aborted) this.state = { loading: false, error }
    }
  }
}
