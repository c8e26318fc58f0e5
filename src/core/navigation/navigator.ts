import { Notifier } from '#core/state/notifier.ts'
import { withoutHandedTexts } from './hand-off.ts'
import { fetchCodeOf } from './lazy-page.ts'
import { type Route, type RouteMatch, RouteTable } from './route-table.ts'

export interface Page extends RouteMatch {
  readonly id: number
}

/** Something open on a page that the back action closes first: a sheet, a dialog, a step of a form. */
interface Overlay {
  readonly pageId: number
  readonly close: () => unknown
}

interface NavigatorState {
  /** The root of the shown tab, which lies beneath everything else. */
  readonly tab: Page
  /** The pages above it, the shown one last. */
  readonly pages: readonly Page[]
  /** The tab roots opened so far, by position. They stay while another tab is shown. */
  readonly tabs: readonly (Page | undefined)[]
  /** The latest last. */
  readonly overlays: readonly Overlay[]
}

interface NavigatorOptions {
  readonly routes: readonly Route[]
  readonly notFound: Route['build']
  /** The tab where the application starts, and which the back action shows before it leaves. */
  readonly home: string
  /** Where a location leads instead, if it may not be shown now. */
  readonly redirect?: (location: string) => string | undefined
}

/** The stack of pages. All operations take effect at once; the browser's history follows (history-mirror.ts). */
export class Navigator extends Notifier<NavigatorState> {
  readonly #table: RouteTable
  readonly #options: NavigatorOptions
  /** What completes the pushes whose pages are still open, by page. */
  readonly #pushes = new Map<number, (result: unknown) => void>()

  constructor(options: NavigatorOptions) {
    const table = new RouteTable(options.routes, options.notFound)
    const home = pageOf(table.match(options.home).at(-1)!)
    super({ tab: home, pages: [], tabs: [home], overlays: [] })
    this.#table = table
    this.#options = options
  }

  get current(): Page {
    return this.state.pages.at(-1) ?? this.state.tab
  }

  /** How often the back action finds something to close before it leaves the application. */
  get depth(): number {
    const { tab, pages, overlays } = this.state
    return pages.length + overlays.length + (tab.path === this.#options.home ? 0 : 1)
  }

  /** Has the code of a page loaded that will probably be opened at once. */
  prepare(location: string) {
    const page = this.#table.match(this.#options.redirect?.(location) ?? location).at(-1)!
    fetchCodeOf(page.route.build(page))?.catch(() => {})
  }

  /** Puts a page on top. Completes when that page is closed, with the result it was closed with. */
  push<Result = unknown>(location: string, extra?: unknown): Promise<Result | undefined> {
    const asked = this.#table.match(location, extra).at(-1)!
    if (isTab(asked)) this.replace(location, extra)
    else this.#show(this.state.tab, [...this.state.pages, pageOf(asked)])
    const shown = this.current
    if (isTab(shown)) return Promise.resolve(undefined)
    return new Promise((resolve) => this.#pushes.set(shown.id, resolve as (result: unknown) => void))
  }

  /** Shows a location in place of all pages above the tabs, with its parents beneath it. */
  replace(location: string, extra?: unknown) {
    const matches = this.#table.match(location, extra)
    const tab = matches.find(isTab)
    const pages = matches.filter((match) => match !== tab)
    this.#show(
      tab ? this.#tabPage(tab) : this.state.tab,
      pages.map((match, index) => pageOf(match, this.state.pages[index])),
    )
  }

  /** Shows a location in place of the page on top. Who waits for that page to close now waits for this one. */
  replaceTop(location: string, extra?: unknown) {
    const asked = this.#table.match(location, extra).at(-1)!
    const { tab, pages } = this.state
    if (isTab(asked)) {
      this.replace(location, extra)
      return
    }
    const replaced = this.current.id
    const complete = this.#pushes.get(replaced)
    this.#pushes.delete(replaced)
    this.#show(tab, [...pages.slice(0, -1), pageOf(asked, pages.at(-1))])
    if (complete) this.#pushes.set(this.current.id, complete)
  }

  /** Names an open page anew, wherever it lies: what it shows has got a location of its own, to be found after a reload. */
  rename(pageId: number, location: string) {
    const match = this.#table.match(location).at(-1)!
    const pages = this.state.pages.map((page) => (page.id === pageId ? { ...match, id: pageId } : page))
    this.update({ pages })
  }

  /** Closes the page on top. */
  pop(result?: unknown) {
    this.#show(this.state.tab, this.state.pages.slice(0, -1), result)
  }

  /** Closes all pages above the tabs but these. */
  keepPages(isKept: (page: Page) => boolean) {
    this.#show(this.state.tab, this.state.pages.filter(isKept))
  }

  /** Shows a tab as it was left; the one already shown returns to its root. */
  selectTab(position: number) {
    const kept = this.state.tabs[position]
    const root = this.#rootOf(position)
    if (kept && kept !== this.state.tab) this.#show(kept, [])
    else if (root) this.replace(root.path)
  }

  /** Loads the code of a tab that is about to be selected. */
  prepareTab(position: number) {
    const root = this.#rootOf(position)
    if (root) this.prepare(root.path)
  }

  #rootOf(position: number) {
    return this.#options.routes.find(({ tab }) => tab === position)
  }

  /** What pages were handed, in memory or as a text in their location, was for whoever opened them. */
  forgetHandOffs() {
    for (const { id, location } of this.state.pages) this.rename(id, withoutHandedTexts(location))
  }

  /** Asks again whether the shown page may be shown. */
  refresh() {
    this.#show(this.state.tab, this.state.pages)
  }

  /** The back action of the phone or the browser. False when nothing is left to close. */
  back(): boolean {
    const { tab, pages, overlays } = this.state
    const overlay = overlays.findLast(({ pageId }) => pageId === this.current.id)
    if (overlay) {
      if (overlay.close() !== false) this.#forget(overlay)
    } else if (pages.length > 0) this.pop()
    else if (tab.path !== this.#options.home) this.replace(this.#options.home)
    else return false
    return true
  }

  /**
   * Has the back action call `close` before it closes the page; `close` answers false to stay open.
   * An overlay belongs to a page: it is closed with it, and waits while another page lies above it.
   * Returns what to call once the overlay has closed in any other way.
   */
  openOverlay(close: () => unknown, pageId = this.current.id): () => void {
    const overlay: Overlay = { pageId, close }
    this.update({ overlays: [...this.state.overlays, overlay] })
    return () => this.#forget(overlay)
  }

  #forget(closed: Overlay) {
    const { overlays } = this.state
    if (overlays.includes(closed)) this.update({ overlays: overlays.filter((overlay) => overlay !== closed) })
  }

  #tabPage(match: RouteMatch): Page {
    return pageOf(match, this.state.tabs[match.route.tab!])
  }

  #show(wantedTab: Page, wantedPages: readonly Page[], result?: unknown) {
    const before = this.state
    const top = this.current.id
    const { tab, pages } = this.#admitted(wantedTab, wantedPages)
    const stays = (id: number) => id === tab.id || pages.some((page) => page.id === id)
    this.state = {
      tab,
      pages,
      tabs: withTab(before.tabs, tab),
      overlays: before.overlays.filter(({ pageId }) => stays(pageId)),
    }
    for (const { pageId, close } of before.overlays.toReversed()) if (!stays(pageId)) close()
    for (const { id } of before.pages.toReversed()) {
      if (stays(id)) continue
      this.#pushes.get(id)?.(id === top ? result : undefined)
      this.#pushes.delete(id)
    }
  }

  /** Follows the redirect of the page on top. The pages beneath that may not be shown either are closed too. */
  #admitted(tab: Page, pages: readonly Page[]): Pick<NavigatorState, 'tab' | 'pages'> {
    const redirect = (page: Page) => this.#options.redirect?.(page.location)
    const target = redirect(pages.at(-1) ?? tab)
    if (target === undefined) return { tab, pages }
    const asked = this.#table.match(target).at(-1)!
    if (isTab(asked)) return { tab: this.#tabPage(asked), pages: [] }
    return { tab, pages: [...pages.filter((page) => redirect(page) === undefined), pageOf(asked)] }
  }
}

const isTab = ({ route }: RouteMatch) => route.tab !== undefined

let lastId = 0

/** The page that is open in that place if it is the same one, with what it is told now; else a fresh page. */
function pageOf(match: RouteMatch, open?: Page): Page {
  const isSame = open?.route === match.route && open.identity === match.identity
  return { ...match, id: isSame ? open.id : ++lastId }
}

function withTab(tabs: NavigatorState['tabs'], tab: Page): NavigatorState['tabs'] {
  const position = tab.route.tab!
  return tabs[position] === tab ? tabs : Object.assign([...tabs], { [position]: tab })
}
