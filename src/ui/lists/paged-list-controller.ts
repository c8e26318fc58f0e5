import type { ChangeScope } from '#core/api/event-bus.ts'
import type { JsonMap } from '#core/api/json.ts'
import { changeEventsProvider, sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'

/** One page of a list that the server hands out page by page. */
export interface PagedResult<Item> {
  readonly items: readonly Item[]
  readonly hasMore: boolean
  /** The page that was asked for, from 1. */
  readonly page: number
  /** What else came with the page, such as counts. */
  readonly extra?: JsonMap
}

export type FetchPage<Item> = (page: number) => Promise<PagedResult<Item>>

export interface PagedListState<Item> {
  readonly items: readonly Item[]
  readonly page: number
  readonly hasMore: boolean
  readonly loading: boolean
  readonly error?: unknown
}

const nothingAskedYet = { items: [], page: 0, hasMore: true, loading: false }

/** Loads a list page by page; it starts afresh when another user signs in or out. */
export class PagedListController<Item> extends Notifier<PagedListState<Item>> {
  #fetchPage: FetchPage<Item>
  readonly #container: Container
  readonly #reloadOn: readonly ChangeScope[]
  /** Raised by every refresh: answers to older questions are dropped. */
  #generation = 0
  #stopListening = () => {}

  constructor(fetchPage: FetchPage<Item>, container: Container, reloadOn: readonly ChangeScope[] = []) {
    super(nothingAskedYet)
    this.#fetchPage = fetchPage
    this.#container = container
    this.#reloadOn = reloadOn
  }

  protected override onOpen() {
    const refresh = () => this.refresh()
    const leaveSession = this.#container.listen(sessionCounterProvider, refresh)
    const leaveEvents =
      this.#reloadOn.length > 0 ? this.#container.read(changeEventsProvider).follow(this.#reloadOn, refresh) : undefined
    this.#stopListening = () => {
      leaveSession()
      leaveEvents?.()
    }
    this.loadMore()
  }

  protected override onClose() {
    this.#stopListening()
  }

  /** Takes the page loader of the latest drawing, which knows its newest filters. */
  loadWith(fetchPage: FetchPage<Item>) {
    this.#fetchPage = fetchPage
  }

  refresh(): Promise<void> {
    this.#generation++
    this.state = nothingAskedYet
    return this.loadMore()
  }

  async loadMore(): Promise<void> {
    const { loading, hasMore, page, items } = this.state
    if (loading || !hasMore) return
    const generation = this.#generation
    const show = (change: Partial<PagedListState<Item>>) => {
      if (this.isOpen && generation === this.#generation) this.update({ ...change, loading: false })
    }
    this.update({ loading: true, error: undefined })
    try {
      const result = await this.#fetchPage(page + 1)
      const hasMore = result.hasMore && result.items.length > 0
      show({ items: [...items, ...result.items], page: result.page, hasMore })
    } catch (error) {
      show({ error })
    }
  }

  /** The end of the list came near. After a failure only the user asks again. */
  reachEnd() {
    if (this.state.error === undefined) this.loadMore()
  }
}
