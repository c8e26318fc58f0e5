/*
 * Searches one category's catalog as the seller types. Each keystroke updates the text and
 * restarts the debouncer; each search cancels the pending run and aborts the request before it, so
 * only the newest request may change results, spinner or toast.
 */
import { failureMessageOrOffline } from '#core/api/failures.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { Debouncer } from '#ui/fields/debouncer.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { CatalogProduct } from './offer-form-data.ts'
import { offerFormRepositoryProvider } from './offer-form-repository.ts'

interface CatalogSearchValues {
  readonly text: string
  /** None before anything was looked for. */
  readonly results: readonly CatalogProduct[] | null
  readonly searching: boolean
}

/**
 * Counted after trimming: "a " is too short and clears the results, "ab" is sent.
 */
const shortestQuery = 2

/** Looks for products of one category while the seller types. */
export class CatalogSearchState extends Notifier<CatalogSearchValues> {
  readonly #debouncer = new Debouncer()
  #question = new AbortController()

  constructor(
    private readonly container: Container,
    private readonly category: string,
  ) {
    super({ text: '', results: null, searching: false })
  }

  /**
   * Stops both the waiting run and the running request, so neither touches a closed notifier.
   */
  protected override onClose() {
    this.#debouncer.cancel()
    this.#question.abort()
  }

  write(text: string) {
    this.update({ text })
    this.#debouncer.run(() => void this.search())
  }

  async search() {
    this.#debouncer.cancel()
    this.#question.abort()
    const query = this.state.text.trim()
    if (query.length < shortestQuery) {
      this.update({ results: null, searching: false })
      return
    }
    const { signal } = (this.#question = new AbortController())
    this.update({ searching: true })
    try {
      const results = await this.container
        .read(offerFormRepositoryProvider)
        .searchSellerCatalog(query, this.category || undefined, signal)
      // The text may have moved on during the pause before the next search: results for "app" are
      // dropped once "appl" is typed.
      if (!signal.aborted && this.state.text.trim() === query) this.update({ results })
    } catch (failure) {
      if (!signal.aborted) showToast(copyText(failureMessageOrOffline(failure)), 'danger')
    } finally {
      // An aborted search leaves the flag alone, as it now belongs to the newer search.
      if (!signal.aborted) this.update({ searching: false })
    }
  }
}
