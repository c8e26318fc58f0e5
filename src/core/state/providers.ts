/**
 * Providers: named values that a container builds when they are first needed, from other providers,
 * and drops when nobody watches them any more.
 */

export interface Provider<T> {
  readonly name: string
  readonly build: (ref: Ref, own: Own<T>) => T
  /** Stays once it is built, watched or not. */
  readonly keep: boolean
}

/** A builder's way to other providers. */
export interface Ref {
  readonly container: Container
  /** Reads a provider and builds this one again when that value, or the selected part of it, changes. */
  watch<V>(provider: Provider<V>): V
  watch<V, Part>(provider: Provider<V>, select: (value: V) => Part): Part
  /** Reads a provider without following it. */
  read<V>(provider: Provider<V>): V
  /** Runs when this build is over: the provider is built again or dropped. */
  onDispose(cleanup: () => void): void
}

/** A builder's way to its own value. */
interface Own<T> {
  /** The value before this build, if there was one. */
  readonly previous: T | undefined
  /** Replaces the value later on. Does nothing once this build is over. */
  set(value: T): void
}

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

/** How long an unwatched value waits before it is dropped: a page may be drawn well before it subscribes. */
const dropDelay = 100

/** One provider's value in one container. */
class Cell<T> {
  /** `unsure`: something it was built from may have changed. */
  #state: 'fresh' | 'unsure' | 'stale' = 'stale'
  #value: T | undefined
  #build: Build<T> | undefined
  readonly #listeners = new Set<Listener>()
  /** The cells built from this one. They are outdated first, so that no listener sees half a change. */
  readonly #followers = new Set<Listener>()

  constructor(
    readonly provider: Provider<T>,
    readonly container: Container,
    readonly onDrop: () => void,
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
    const value = this.provider.build(build, build)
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
    if (this.provider.keep || this.#isWatched) return
    setTimeout(() => {
      if (!this.#isWatched) this.drop()
    }, dropDelay)
  }

  drop() {
    this.#build?.end()
    this.#build = undefined
    this.#state = 'stale'
    this.onDrop()
  }
}

/** One run of a provider's builder, with what it watched. */
class Build<T> implements Ref, Own<T> {
  isAnswered = false
  #over = false
  readonly #sources: { hasChanged: () => boolean; unsubscribe: () => void }[] = []
  readonly #cleanups: (() => void)[] = []

  constructor(
    readonly cell: Cell<T>,
    readonly previous: T | undefined,
  ) {}

  get container() {
    return this.cell.container
  }

  watch<V>(provider: Provider<V>, select: (value: V) => unknown = (value) => value): any {
    const source = this.container.cell(provider)
    const seen = select(source.get())
    if (!this.#over) {
      this.#sources.push({
        hasChanged: () => !Object.is(select(source.get()), seen),
        unsubscribe: source.follow(() => this.cell.outdate('unsure')),
      })
    }
    return seen
  }

  read<V>(provider: Provider<V>): V {
    return this.container.read(provider)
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

export class Container {
  readonly #cells = new Map<Provider<any>, Cell<any>>()
  readonly #overrides = new Map<Provider<any>, Provider<any>>()

  /** Gives a provider its value from outside; to be called before anyone reads it. */
  override<T>(target: Provider<T>, value: T): this {
    this.#overrides.set(
      target,
      provider(target.name, () => value),
    )
    return this
  }

  cell<T>(target: Provider<T>): Cell<T> {
    let cell = this.#cells.get(target)
    if (!cell) {
      cell = new Cell<T>(this.#overrides.get(target) ?? target, this, () => this.#cells.delete(target))
      this.#cells.set(target, cell)
    }
    return cell
  }

  read<T>(target: Provider<T>): T {
    const cell = this.cell(target)
    const value = cell.get()
    cell.dropWhenIdle()
    return value
  }

  /** Calls the listener after the value has changed, once for all changes made in one go. */
  listen<T>(target: Provider<T>, listener: (value: T) => void): () => void {
    const cell = this.cell(target)
    let seen = cell.get()
    let waiting = false
    let listening = true
    const unsubscribe = cell.subscribe(() => {
      if (waiting) return
      waiting = true
      queueMicrotask(() => {
        waiting = false
        if (!listening) return
        const value = cell.get()
        if (Object.is(value, seen)) return
        seen = value
        listener(value)
      })
    })
    return () => {
      listening = false
      unsubscribe()
    }
  }

  /** Has a provider built again, at once when someone watches it. */
  invalidate(target: Provider<any>) {
    this.#cells.get(target)?.outdate('stale')
  }

  /** Hands a watched provider a newer value than its own load would bring, such as the answer to a change. */
  replace<T>(target: Provider<T>, value: T) {
    this.#cells.get(target)?.replace(value)
  }

  /** The value of a provider that loads, once it has loaded. */
  load<T>(target: Provider<AsyncValue<T>>): Promise<T> {
    return new Promise((resolve, reject) => {
      const cell = this.cell(target)
      const look = () => {
        const { loading, error, value } = cell.get()
        if (loading) return
        unsubscribe()
        if (error === undefined) resolve(value as T)
        else reject(error)
      }
      const unsubscribe = cell.subscribe(look)
      look()
    })
  }

  /** Loads a provider anew and gives its new value. */
  reload<T>(target: Provider<AsyncValue<T>>): Promise<T> {
    this.invalidate(target)
    return this.load(target)
  }

  dispose() {
    for (const cell of [...this.#cells.values()]) cell.drop()
  }
}

/** A service or a value derived from others. */
export function provider<T>(name: string, build: Provider<T>['build'], { keep = true } = {}): Provider<T> {
  return { name, build, keep }
}

/** What only start-up can supply, with `override`. */
export function suppliedProvider<T>(name: string): Provider<T> {
  return provider<T>(name, () => {
    throw new Error('overridden in bootstrap')
  })
}

/** A value that loads. While it loads again, and after that fails, the last value stays. */
export interface AsyncValue<T> {
  readonly loading: boolean
  readonly value?: T
  readonly error?: unknown
}

export function asyncProvider<T>(
  name: string,
  load: (ref: Ref) => Promise<T>,
  { keep = false } = {},
): Provider<AsyncValue<T>> {
  return provider<AsyncValue<T>>(
    name,
    (ref, own) => {
      const value = own.previous?.value
      load(ref).then(
        (loaded) => own.set({ loading: false, value: loaded }),
        (error: unknown) => own.set({ loading: false, value, error }),
      )
      return { loading: true, value }
    },
    { keep },
  )
}

/** One provider for each argument, the same one every time. */
export function family<Argument extends string | number, P>(
  make: (argument: Argument) => P,
): (argument: Argument) => P {
  const made = new Map<Argument, P>()
  return (argument) => {
    if (!made.has(argument)) made.set(argument, make(argument))
    return made.get(argument) as P
  }
}
