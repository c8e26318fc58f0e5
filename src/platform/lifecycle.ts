type LifecycleState = 'resumed' | 'paused'

/** Whether the application is in the foreground. Tells each change once. */
export class AppLifecycle {
  #state: LifecycleState = 'resumed'
  readonly #listeners = new Set<(state: LifecycleState) => void>()

  get isPaused(): boolean {
    return this.#state === 'paused'
  }

  readonly listen = (listener: (state: LifecycleState) => void): (() => void) => {
    this.#listeners.add(listener)
    return () => this.#listeners.delete(listener)
  }

  /** For the platform, and for tests. */
  change(state: LifecycleState) {
    if (state === this.#state) return
    this.#state = state
    for (const listener of [...this.#listeners]) listener(state)
  }

  /** For tests: whoever still listens belongs to an earlier one. */
  forgetAll() {
    this.#listeners.clear()
    this.#state = 'resumed'
  }
}

export const appLifecycle = new AppLifecycle()

function followPage(page: Document) {
  const look = () => appLifecycle.change(page.visibilityState === 'hidden' ? 'paused' : 'resumed')
  page.addEventListener('visibilitychange', look)
  look()
}

if (globalThis.document) followPage(document)
