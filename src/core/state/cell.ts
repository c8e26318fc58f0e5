type Listener = () => void

let changesUnderWay = 0
const dueListeners = new Set<Listener>()

/** Makes several changes one: whoever watches hears of them when all are done. */
export function batch(change: () => void) {
  changesUnderWay++
  try {
    change()
  } finally {
    changesUnderWay--
    if (changesUnderWay === 0) {
      const due = [...dueListeners]
      dueListeners.clear()
      for (const listener of due) listener()
    }
  }
}

/** How long an unwatched value waits at least before it is dropped: a page may be drawn well before it subscribes. */
const dropDelay = 100

export interface KeepOptions {
  /** Stays once it is built, watched or not. */
  readonly keep?: boolean
  /** How long it stays while nobody watches it, in milliseconds. */
  readonly keepFor?: number
}

/** A value that is built when somebody first asks for it, and anew once what it was built from has changed. */
export class Cell<T> {
  /** `unsure`: something it was built from may have changed. */
  #state: 'fresh' | 'unsure' | 'stale' = 'stale'
  #value: T | undefined
  #build: Build<T> | undefined
  #dropTimer: ReturnType<typeof setTimeout> | undefined
  readonly #listeners = new Set<Listener>()
  /** The cells built from this one. They are outdated first, so that no listener sees half a change. */
  readonly #followers = new Set<Listener>()

  constructor(
    private readonly make: (build: Build<T>) => T,
    private readonly options: KeepOptions,
    private readonly onDrop: () => void,
  ) {}

  get(): T {
    if (this.#state === 'unsure') this.#state = this.#build?.isOutdated() ? 'stale' : 'fresh'
    if (this.#state === 'stale') this.#rebuild()
    return this.#value as T
  }

  #rebuild() {
    this.#build?.end()
    const build = new Build(this, this.#value)
    this.#build = build
    const value = this.make(build)
    if (this.#build !== build) return
    this.#value = value
    this.#state = 'fresh'
  }

  set(value: T) {
    if (Object.is(value, this.#value)) return
    this.#value = value
    this.#tell()
  }

  /** Sets a value learned elsewhere; what this build still waits for no longer counts. */
  replace(value: T) {
    if (!this.#build) return
    this.#build.isAnswered = true
    this.#state = 'fresh'
    this.set(value)
  }

  outdate(state: 'unsure' | 'stale') {
    const wasFresh = this.#state === 'fresh'
    if (wasFresh || state === 'stale') this.#state = state
    if (wasFresh) this.#tell()
  }

  #tell() {
    batch(() => {
      for (const outdate of [...this.#followers]) outdate()
      for (const listener of this.#listeners) dueListeners.add(listener)
    })
  }

  subscribe(listener: Listener): () => void {
    return this.#join(this.#listeners, listener)
  }

  follow(outdate: Listener): () => void {
    return this.#join(this.#followers, outdate)
  }

  #join(group: Set<Listener>, member: Listener): () => void {
    group.add(member)
    return () => {
      group.delete(member)
      this.dropWhenIdle()
    }
  }

  get #isWatched(): boolean {
    return this.#listeners.size > 0 || this.#followers.size > 0
  }

  dropWhenIdle() {
    if (this.options.keep || this.#isWatched) return
    clearTimeout(this.#dropTimer)
    this.#dropTimer = setTimeout(() => {
      if (!this.#isWatched) this.drop()
    }, this.options.keepFor ?? dropDelay)
  }

  drop() {
    clearTimeout(this.#dropTimer)
    this.#build?.end()
    this.#build = undefined
    this.#state = 'stale'
    this.onDrop()
  }
}

/** One time that a cell's value is made, with what it was made from. */
export class Build<T> {
  isAnswered = false
  #over = false
  readonly #sources: { hasChanged: () => boolean; unsubscribe: () => void }[] = []
  readonly #cleanups: (() => void)[] = []

  constructor(
    private readonly cell: Cell<T>,
    readonly previous: T | undefined,
  ) {}

  watch<V, Part>(source: Cell<V>, select: (value: V) => Part): Part {
    const seen = select(source.get())
    if (!this.#over) {
      this.#sources.push({
        hasChanged: () => !Object.is(select(source.get()), seen),
        unsubscribe: source.follow(() => this.cell.outdate('unsure')),
      })
    }
    return seen
  }

  set(value: T) {
    if (!this.#over && !this.isAnswered) this.cell.set(value)
  }

  onDispose(cleanup: () => void) {
    if (this.#over) cleanup()
    else this.#cleanups.push(cleanup)
  }

  isOutdated() {
    return this.#sources.some((source) => source.hasChanged())
  }

  end() {
    this.#over = true
    for (const cleanup of this.#cleanups) cleanup()
    for (const source of this.#sources) source.unsubscribe()
  }
}
