import type { Navigator } from './navigator.ts'

/** What the mirror needs of the browser's history. */
export interface HistoryPort {
  /** What was stored with the entry that the browser stands on. */
  readonly state: unknown
  readonly location: string
  push(state: unknown, location: string): void
  replace(state: unknown, location: string): void
  go(steps: number): void
  /** Calls back after the browser has moved to another entry. */
  onMove(listener: () => void): void
}

export const browserHistory = (): HistoryPort => ({
  get state() {
    return history.state
  },
  get location() {
    // An address that begins with "//" would name another host.
    return location.pathname.replace(/^\/+/, '/') + location.search
  },
  push: (state, location) => history.pushState(state, '', location),
  replace: (state, location) => history.replaceState(state, '', location),
  go: (steps) => history.go(steps),
  onMove: (listener) => addEventListener('popstate', listener),
})

export interface HistoryEntry {
  /** How many of our entries lie before this one. */
  depth: number
  /** The pages that a reload opens again, the shown one last. */
  locations: string[]
}

/** Browsers keep 50 entries. What is deeper shares the last one. */
const maxDepth = 40

/**
 * Gives the browser one history entry for everything that its back action can close, and its address the shown
 * page's. Only the entry shown now is kept right: one that the user comes back to is rewritten then.
 */
export class HistoryMirror {
  readonly #navigator: Navigator
  readonly #history: HistoryPort
  #depth = 0
  #isBusy = false
  #arrive: (() => void) | undefined

  /** While something covers the whole application, "back" leaves it and closes nothing that can't be seen. */
  constructor(
    navigator: Navigator,
    history: HistoryPort,
    private readonly isCovered: () => boolean = () => false,
  ) {
    this.#navigator = navigator
    this.#history = history
    const entry = history.state as HistoryEntry | null
    this.#depth = entry?.depth ?? 0
    const [first, ...rest] = entry?.locations ?? [history.location]
    // A way back leads here, so the entry that a link opened has to be known as ours.
    if (!entry) history.replace({ depth: 0, locations: [first] }, history.location)
    if (first && first !== '/') navigator.replace(first)
    for (const location of rest) navigator.push(location)
    history.onMove(() => this.#moved())
    navigator.subscribe(() => void this.#follow())
    void this.#follow()
  }

  #moved() {
    const before = this.#depth
    // An entry that is not ours was opened from the shown one, by a link to a place within the page.
    this.#depth = depthOf(this.#history) ?? before + 1
    if (this.#arrive) {
      this.#arrive()
      return
    }
    if (this.isCovered()) {
      if (this.#depth < before) this.#history.go(-1 - this.#depth)
      return
    }
    for (let step = this.#depth; step < before; step++) this.#navigator.back()
    void this.#follow()
  }

  /** Runs once for all changes made in one go, one step of the browser after the other. */
  async #follow() {
    if (this.#isBusy) return
    this.#isBusy = true
    await Promise.resolve()
    for (;;) {
      const wanted = Math.min(this.#navigator.depth, maxDepth)
      if (this.#depth <= wanted) {
        this.#write(wanted)
        break
      }
      await new Promise<void>((resolve) => {
        this.#arrive = resolve
        this.#history.go(wanted - this.#depth)
      })
      this.#arrive = undefined
    }
    this.#isBusy = false
  }

  #write(depth: number) {
    const { tab, pages } = this.#navigator.state
    const locations = [tab, ...pages].map((page) => page.location)
    const address = locations.at(-1)!
    const shown = this.#history.state as HistoryEntry | null
    if (shown?.depth === depth && `${shown.locations}` === `${locations}`) return
    if (this.#depth === depth) this.#history.replace({ depth, locations }, address)
    for (let next = this.#depth + 1; next <= depth; next++) this.#history.push({ depth: next, locations }, address)
    // Browsers ignore calls that come too fast.
    this.#depth = depthOf(this.#history) ?? 0
  }
}

const depthOf = ({ state }: HistoryPort) => (state as HistoryEntry | null)?.depth
