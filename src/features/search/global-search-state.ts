import { LatestAnswer } from '#core/state/latest-answer.ts'
import type { SearchRepository } from './search-repository.ts'
import type { SearchResults } from './search-results.ts'

/** Holds what was found for the newest text. */
export class GlobalSearchState extends LatestAnswer<SearchResults> {
  #text = ''

  constructor(
    private readonly repository: Pick<SearchRepository, 'suggest'>,
    private readonly firstText: string,
  ) {
    super()
  }

  protected override onOpen() {
    void this.#search(this.firstText)
  }

  /** The same text is not searched twice, whatever came of it. */
  async runSearch(text: string) {
    if (text.trim() !== this.#text) await this.#search(text)
  }

  async retry() {
    await this.#search(this.#text)
  }

  async #search(text: string) {
    this.#text = text.trim()
    await this.ask((signal) => this.repository.suggest(this.#text, signal))
  }
}
