import type { ChangeEvent, ChangeScope } from '#core/api/event-bus.ts'
import type { JsonMap } from '#core/api/json.ts'
import { changeEventsProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { isOutdated } from '#core/api/shared-data.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'

/** One page of a list that the server hands out page by page. */
export interface PagedResult<Item> {
  readonly items: readonly Item[]
  readonly hasMore: boolean
  /** The page that was asked for, from 1. */
  readonly page: number
  /** What the next page is asked by, in lists that go on by cursor; null after the last one. */
  readonly cursor?: string | null
  /** What else came with the page, such as counts. */
  readonly extra?: JsonMap
}

/** `cursor` is the one that came with the page before. */
export type FetchPage<Item> = (page: number, cursor?: string) => Promise<PagedResult<Item>>

export interface ListOptions<Item> {
  /** Loads again when one of these has changed elsewhere. */
  readonly reloadOn?: readonly ChangeScope[]
  /** What tells an item from the others; its `id` unless given. */
  readonly keyOf?: (item: Item) => string | undefined
}

export interface PagedListState<Item> {
  readonly items: readonly Item[]
  readonly page: number
  readonly cursor?: string
  readonly hasMore: boolean
  /** How many pages in a row brought nothing new. */
  readonly repeats: number
  readonly loading: boolean
  readonly error?: unknown
}

const nothingAskedYet = { items: [], page: 0, hasMore: true, repeats: 0, loading: false }

/** A server that gives the same page again and again would be asked for ever. */
const mostRepeats = 3

const idOf = (item: unknown) => (item as { readonly id?: string }).id

/** Loads a list page by page; it starts afresh when another user signs in or out. */
export class PagedListController<Item> extends Notifier<PagedListState<Item>> {
  #fetchPage: FetchPage<Item>
  readonly #container: Container
  readonly #reloadOn: readonly ChangeScope[]
  /** Nothing for items that can't be told apart. */
  readonly keyOf: (item: Item) => string | undefined
  /** Raised by every refresh: answers to older questions are dropped. */
  #generation = 0
  #askedAt = 0
  #isReloading = false
  #isReloadDue = false
  #stopListening = () => {}

  constructor(
    fetchPage: FetchPage<Item>,
    container: Container,
    { reloadOn = [], keyOf = idOf }: ListOptions<Item> = {},
  ) {
    super(nothingAskedYet)
    this.keyOf = keyOf
    this.#fetchPage = fetchPage
    this.#container = container
    this.#reloadOn = reloadOn
  }

  protected override onOpen() {
    const leaveSession = this.#container.listen(sessionCounterProvider, () => this.refresh())
    const leaveEvents = this.#container.read(changeEventsProvider).listen((event) => {
      if (this.#mayHaveChanged(event)) this.#reloadSoon()
    })
    this.#stopListening = () => {
      leaveSession()
      leaveEvents()
    }
    void this.reload()
  }

  protected override onClose() {
    this.#stopListening()
  }

  /** Takes the page loader of the latest drawing, which knows its newest filters. */
  loadWith(fetchPage: FetchPage<Item>) {
    this.#fetchPage = fetchPage
  }

  /** Shows an item as it is now in place of what the list holds of it. */
  replace(item: Item) {
    const key = this.keyOf(item)
    this.update({ items: this.state.items.map((held) => (this.keyOf(held) === key ? item : held)) })
    // What is on its way may be older.
    if (this.#isReloading) void this.reload()
  }

  /** For an item that is gone now. A list that goes on after it goes on after the one before. */
  remove(item: Item) {
    const key = this.keyOf(item)
    const items = this.state.items.filter((held) => this.keyOf(held) !== key)
    const last = items.at(-1)
    const { cursor } = this.state
    this.update({ items, cursor: cursor === key ? last && this.keyOf(last) : cursor })
    if (this.#isReloading) void this.reload()
  }

  /** Begins again at the top: for another question, and for who asks for it. */
  refresh(): Promise<void> {
    this.#generation++
    this.#isReloading = false
    this.#askedAt = Date.now()
    this.state = nothingAskedYet
    return this.loadMore()
  }

  async loadMore(): Promise<void> {
    const { loading, hasMore, page, cursor } = this.state
    if (loading || !hasMore || this.#isReloading) return
    const generation = this.#generation
    const show = (change: Partial<PagedListState<Item>>) => {
      if (this.isOpen && generation === this.#generation) this.update({ ...change, loading: false })
    }
    this.update({ loading: true, error: undefined })
    try {
      const next = await this.#fetchPage(page + 1, cursor)
      show(this.#withPage(this.state, next))
    } catch (error) {
      show({ error })
    }
  }

  #mayHaveChanged(event: ChangeEvent): boolean {
    if (this.#reloadOn.some((scope) => event.matches(scope))) return true
    return event.scope === 'all' && (this.state.error !== undefined || isOutdated(this.#askedAt))
  }

  /** A push message may tell of several changes at once: one load shows them all. */
  #reloadSoon() {
    if (this.#isReloadDue) return
    this.#isReloadDue = true
    queueMicrotask(() => {
      this.#isReloadDue = false
      if (this.isOpen) void this.reload()
    })
  }

  /** Loads the pages that are there anew. They stay until all have come, so that whoever reads them keeps their place. */
  async reload(): Promise<void> {
    const { items, page: lastPage } = this.state
    if (items.length === 0) return this.refresh()
    const generation = ++this.#generation
    this.#isReloading = true
    this.#askedAt = Date.now()
    let next: PagedListState<Item> = nothingAskedYet
    try {
      for (let page = 1; page <= lastPage && next.hasMore; page++) {
        next = this.#withPage(next, await this.#fetchPage(page, next.cursor))
        if (generation !== this.#generation) return
      }
    } catch {
      next = { ...this.state, loading: false }
    }
    if (!this.isOpen || generation !== this.#generation) return
    this.#isReloading = false
    this.state = next
  }

  /** What was added at the top since the page before pushes some of its items onto this one: they count once. */
  #withPage({ items, ...last }: PagedListState<Item>, next: PagedResult<Item>): PagedListState<Item> {
    const known = new Set(items.map(this.keyOf))
    const added = next.items.filter((item) => {
      const key = this.keyOf(item)
      const isNew = !key || !known.has(key)
      known.add(key)
      return isNew
    })
    const repeats = added.length > 0 ? 0 : last.repeats + 1
    return {
      items: [...items, ...added],
      page: next.page,
      cursor: next.cursor ?? undefined,
      hasMore: next.hasMore && next.items.length > 0 && next.cursor !== null && repeats < mostRepeats,
      repeats,
      loading: false,
    }
  }

  /** The end of the list came near. After a failure only the user asks again. */
  reachEnd() {
    if (this.state.error === undefined) this.loadMore()
  }
}
