import { changeEventsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { LatestAnswer } from '#core/state/latest-answer.ts'
import { searchRepositoryProvider } from './providers.ts'
import type { SearchResults } from './search-results.ts'

/** Holds what was found for the newest text. */
export class GlobalSearchState extends LatestAnswer<SearchResults> {
  #text = ''
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly firstText: string,
  ) {
    super()
  }

  protected override onOpen() {
    // The phone is back in the network, or in the user's hand.
    const retry = () => this.state.error !== undefined && this.retry()
    this.#stopListening = this.container.read(changeEventsProvider).follow(['all'], () => void retry())
    void this.#search(this.firstText)
  }

  protected override onClose() {
    super.onClose()
    this.#stopListening()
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
    await this.ask((signal) => this.container.read(searchRepositoryProvider).suggest(this.#text, signal))
  }
}
